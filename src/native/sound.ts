import {
  AudioQuality,
  createAudioPlayer,
  IOSOutputFormat,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
  useAudioRecorder,
  type AudioRecorder,
  type RecordingOptions,
} from 'expo-audio';
import { File } from 'expo-file-system';
import { useEffect, useMemo } from 'react';

/** A recording. Its receiver must call `remove` once it is sent. */
export interface Clip {
  path: string;
  remove: () => void;
}

export interface Recorder {
  /** Whether the app may use the microphone. The first time, the phone asks the person. */
  allow: () => Promise<boolean>;
  /** Opens the microphone until `stop`, or until the screen closes. */
  start: () => Promise<void>;
  /** Rejects when nothing was recorded. */
  stop: () => Promise<Clip>;
  /** The current loudness, from 0 to 1. */
  getLoudness: () => number;
}

const options: RecordingOptions = {
  extension: '.aac',
  sampleRate: 22050,
  numberOfChannels: 1,
  bitRate: 32000,
  isMeteringEnabled: true,
  android: { outputFormat: 'aac_adts', audioEncoder: 'aac' },
  ios: { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.MEDIUM },
  web: {},
};

function remove(path: string | null) {
  const file = path && new File(path);
  if (file && file.exists) file.delete();
}

const recorderOn = (phone: AudioRecorder): Recorder => ({
  async allow() {
    const { granted } = await requestRecordingPermissionsAsync();
    if (granted) await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
    return granted;
  },
  async start() {
    // Not earlier: an iPhone starts a prepared recording by itself when a call ends or the app comes back.
    await phone.prepareToRecordAsync(options);
    phone.record();
  },
  async stop() {
    await phone.stop();
    const path = phone.uri;
    if (path && new File(path).size) return { path, remove: () => remove(path) };
    remove(path);
    throw new Error('Nothing was recorded');
  },
  // `metering` is in decibels below the maximum; speech lies within the upper 50.
  getLoudness: () => Math.min(Math.max(1 + (phone.getStatus().metering ?? -50) / 50, 0), 1),
});

export function useRecorder(): Recorder {
  const phone = useAudioRecorder(options);
  useEffect(() => () => void setAudioModeAsync({ allowsRecording: false, playsInSilentMode: false }), []);
  return useMemo(() => recorderOn(phone), [phone]);
}

interface SoundEvents {
  onStart: () => void;
  /** Not called when the sound was stopped. */
  onEnd: (hasFailed: boolean) => void;
}

/** Plays the sound at an address once. Returns the function that stops it. */
export function playSound(uri: string, { onStart, onEnd }: SoundEvents): () => void {
  const player = createAudioPlayer({ uri });
  const listener = player.addListener('playbackStatusUpdate', ({ playing, didJustFinish, error }) => {
    if (error || didJustFinish) {
      stop();
      onEnd(Boolean(error));
    } else if (playing) onStart();
  });
  const stop = () => {
    listener.remove();
    player.remove();
  };
  player.play();
  return stop;
}
