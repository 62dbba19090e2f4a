/*
 * Records and plays sound with the browser's own media interfaces. `start` opens the microphone
 * and collects the recorded parts, `stop` joins them into a blob address, and both `stop` and
 * leaving the screen release the microphone. The clip's address holds its memory until the
 * receiver calls `remove`.
 */
import { useEffect, useState } from 'react';
import { SAID } from '../utils/playedWords';
import { microphone } from './playedMicrophone.web';
import type { playSound as onPhones, Recorder } from './sound';

const openMicrophone = () => navigator.mediaDevices.getUserMedia({ audio: true });

const free = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

class BrowserRecorder implements Recorder {
  private recorder?: MediaRecorder;
  private loudness?: AnalyserNode;
  private parts: Blob[] = [];
  private isLeft = false;

  allow = async () => {
    try {
      // With the permission granted, the microphone isn't opened here, so that the browser doesn't show it in use.
      const known = await navigator.permissions.query({ name: 'microphone' }).catch(() => undefined);
      if (known?.state !== 'granted') free(await openMicrophone());
      return true;
    } catch {
      return false;
    }
  };

  start = async () => {
    const stream = await openMicrophone();
    // The screen may have closed while the browser was still asking for permission. `leave` found
    // no recorder to free then, so the new stream is released here.
    if (this.isLeft) return free(stream);
    this.parts = [];
    this.recorder = new MediaRecorder(stream, { audioBitsPerSecond: 32000 });
    this.recorder.ondataavailable = ({ data }) => this.parts.push(data);
    this.recorder.start();
  };

  stop = async () => {
    const { recorder } = this;
    if (!recorder) throw new Error('Nothing was recorded');
    // A recorder stops by itself when the microphone is taken away, and then sends no 'stop' event any more.
    if (recorder.state !== 'inactive')
      await new Promise((resolve) => {
        // The browser delivers the last `dataavailable` before the `stop` event, so `parts` is
        // complete once this resolves.
        recorder.onstop = resolve;
        recorder.stop();
      });
    this.free();
    // Words left in `microphone` go behind the audio, after `SAID`, and are cleared so that the
    // next clip doesn't carry them too.
    const { said } = microphone;
    microphone.said = '';
    const path = URL.createObjectURL(new Blob(said ? [...this.parts, SAID, said] : this.parts));
    return { path, remove: () => URL.revokeObjectURL(path) };
  };

  getLoudness = () => {
    if (!this.recorder) return 0;
    // Created at the first reading and kept until `free`, so that repeated readings share one
    // audio context.
    if (!this.loudness) {
      const audio = new AudioContext();
      this.loudness = audio.createAnalyser();
      audio.createMediaStreamSource(this.recorder.stream).connect(this.loudness);
    }
    const wave = new Float32Array(this.loudness.fftSize);
    this.loudness.getFloatTimeDomainData(wave);
    // The highest peak of the wave, times 1.5 and capped at 1: a peak of 0.4 gives 0.6, one of 0.8
    // gives 1.
    return Math.min(Math.max(...wave.map(Math.abs)) * 1.5, 1);
  };

  private free() {
    if (this.recorder) free(this.recorder.stream);
    void (this.loudness?.context as AudioContext | undefined)?.close();
    this.recorder = undefined;
    this.loudness = undefined;
  }

  leave = () => {
    this.isLeft = true;
    this.free();
  };
}

export function useRecorder(): Recorder {
  const [recorder] = useState(() => new BrowserRecorder());
  useEffect(() => recorder.leave, [recorder]);
  return recorder;
}

export const playSound: typeof onPhones = (address, { onStart, onEnd }) => {
  const sound = new Audio(address);
  const stop = () => {
    // Taken off before pausing, so that a stopped sound no longer calls `onStart` or `onEnd`.
    sound.onplaying = sound.onended = sound.onerror = null;
    sound.pause();
  };
  const end = (hasFailed: boolean) => () => {
    stop();
    onEnd(hasFailed);
  };
  sound.onplaying = onStart;
  sound.onended = end(false);
  sound.onerror = end(true);
  // `play` also rejects when stopped early, which is no failure, and after a loading error, which `onerror` reports.
  void sound.play().catch(({ name }: Error) => name === 'NotAllowedError' && end(true)());
  return stop;
};
