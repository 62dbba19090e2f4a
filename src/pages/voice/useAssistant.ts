/*
 * Runs the course of a command: press, record, release, upload, reply. Typed commands skip the
 * recording and join at the upload. Refs hold what running async steps must see at once, such as
 * the current press and recording, while state holds what the page shows. A reply is added to the
 * list, spoken if it has sound, and may cause the area to be loaded again. Aborting the signal
 * silences the sound and ends a running recording without sending it.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { askConsent } from '../../components/ask/askConsent';
import { useAnswer } from '../../components/loading/useAnswer';
import type { SpeechReply } from '../../contract/voice/speech';
import { playSound, useRecorder, type Clip } from '../../native/sound';
import { callCloud, upload } from '../../network/callCloud';
import { UserTokenStore } from '../../network/userTokenStore';
import { isSet, numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { useTextLine } from './textLine';

const purpose = [
  '此操作会调取您的麦克风进行录音，现需要征求您的同意',
  '1.目的: 用于获取语音指令控制家居设备',
  '2.方式: 使用麦克风录取您的声音后,发送语音文件至服务器识别您的意图,达到控制设备的目的',
  '3.范围: 获取本地录音权限',
]
  .map((line) => `${line} \r\n`)
  .join('');

/** Recordings shorter than this (ms) hold no words: somebody has only tapped the microphone. */
const SHORTEST = 300;

/** One conversation with the speech service. After `left` is aborted, nothing is recorded, sent or spoken any more. */
export function useAssistant(left: AbortSignal, close: () => void) {
  /** False from a change of the area until the new one has loaded. */
  const isAreaKnown = useRef(false);
  // Set by the answer itself, so a command can tell a current area from an old one that is still
  // displayed.
  const area = useAnswer('speechControllArea', {}, { onAnswer: () => void (isAreaKnown.current = true) });
  const settings = useAnswer('getSpeechSetting', {});
  const [replies, setReplies] = useState<SpeechReply[]>([]);
  const [line, setLine] = useTextLine();
  const [isAllowed, setAllowed] = useState(true);
  const [isListening, setListening] = useState(false);
  const [isPlaying, setPlaying] = useState(false);
  const recorder = useRecorder();
  /** A new object for each press of the microphone, until the finger is lifted. */
  const held = useRef<object>(undefined);
  /** Set from the press until the recorded clip is ready. */
  const recording = useRef<{ since: number; started: Promise<void>; isEnding?: true }>(undefined);
  const stopSound = useRef<() => void>(undefined);

  const reloadArea = () => {
    isAreaKnown.current = false;
    area.reload();
  };

  // Safe to call when nothing plays. It runs before each new sound, recording and typed command,
  // so replies never overlap them.
  const hush = () => {
    stopSound.current?.();
    stopSound.current = undefined;
    setPlaying(false);
  };
  const speak = (address: string) => {
    hush();
    stopSound.current = playSound(address, {
      onStart: () => setPlaying(true),
      onEnd(hasFailed) {
        stopSound.current = undefined;
        setPlaying(false);
        if (hasFailed) Toast.show('播放失败');
      },
    });
  };

  // With a clip it sends speech, without one the typed line. Either way the area is settled before
  // the upload.
  const ask = async (clip?: Clip) => {
    const accountId = (await UserTokenStore.get())?.id;
    if (accountId === undefined) return Toast.show('获取用户id失败');
    const options = { spinner: true, signal: left, whenLeft: 'goOn' } as const;
    // A command must not reach further than the person has allowed.
    const where = isAreaKnown.current
      ? { ok: true, result: area.result }
      : await callCloud('speechControllArea', {}, options);
    // Without a known area nothing is sent, rather than a command for the whole house.
    if (!where.ok) return;
    // The area fetched above served this command only, so the displayed one is loaded as well.
    if (!isAreaKnown.current) area.reload();
    const { floorName, areaNames } = where.result ?? {};
    // Empty values are left out of the body altogether: for the whole house there is no floor, and
    // without room names no rooms.
    const answer = await upload(
      'uploadVoice',
      {
        ...(line.text && { text: line.text }),
        ...(numberOf(floorName) && { floor: floorName }),
        ...(areaNames && { rooms: areaNames }),
        broadcastSwitch: isSet(settings.result?.isSpeechBroadcast) ? 1 : 0,
        accountId,
      },
      clip && { path: clip.path, type: 'multipart/form-data', filename: 'voice.aac' },
      { ...options, timeout: 30 },
    );
    if (!answer.ok) return;
    const reply = answer.result;
    if (!reply) return Toast.show('服务异常，请稍后重试');
    setReplies((before) => [...before, reply]);
    // Cleared only after a reply, so a failed command keeps its text for another try.
    setLine((now) => ({ ...now, text: '' }));
    // A new recording may have begun while the answer was on its way, and the reply would be
    // recorded along with it.
    if (reply.broadcast_url && !recording.current) speak(reply.broadcast_url);
    if (reply.intent === 'CHANGE_ROOM') reloadArea();
  };

  const listen = async () => {
    hush();
    // Compared by identity further down, to tell whether this same press still lasts.
    const press = (held.current = {});
    if (!isAllowed) {
      // The permission may have been given in the phone's settings since.
      const isNow = await recorder.allow();
      if (left.aborted) return;
      setAllowed(isNow);
      if (!isNow) return Toast.show('无法录音，请授予权限');
      // The finger was lifted during the wait for permission. Recording now would have no release
      // to end it.
      if (held.current !== press) return;
    }
    // The last clip may still be on its way to being finished, even though the finger is already
    // up.
    if (recording.current) return Toast.show('正在录音中');
    setListening(true);
    const started = recorder.start();
    // Stored without waiting for the start, so that even a very quick release finds a recording to
    // end.
    recording.current = { since: Date.now(), started };
    started.catch(() => {
      recording.current = undefined;
      setListening(false);
      Toast.show('录音错误');
    });
  };

  const hear = async () => {
    held.current = undefined;
    const now = recording.current;
    // Releasing and leaving can both end up here; the mark lets only the first of them stop the
    // recorder.
    if (!now || now.isEnding) return;
    now.isEnding = true;
    setListening(false);
    // Measured at the release, before the wait for the recorder. A tap of 200 ms is refused, a
    // press of exactly 300 ms is sent.
    const isLong = Date.now() - now.since >= SHORTEST;
    // Stopping waits for the start to finish. If either fails, there is no clip and the message
    // below appears.
    const clip = await now.started.then(recorder.stop).catch(() => undefined);
    recording.current = undefined;
    // Whichever way this goes, the clip's file is removed; when it is sent, only after the upload
    // has ended, well or badly.
    if (left.aborted) clip?.remove();
    else if (clip && isLong) await ask(clip).finally(clip.remove);
    else {
      clip?.remove();
      Toast.show('录音错误，或录音时间过短');
    }
  };

  // An effect event sees the latest close without being a dependency, so the effect below doesn't
  // ask for consent again on each render.
  const start = useEffectEvent(async () => {
    if (!(await askConsent('kAppVoicePermission', purpose))) return close();
    if (!left.aborted) setAllowed(await recorder.allow());
  });
  const leave = useEffectEvent(() => {
    hush();
    // The signal is already aborted here, so hear removes the clip instead of sending it.
    void hear();
  });
  useEffect(() => {
    void start();
    left.addEventListener('abort', () => leave());
  }, [left]);

  return {
    area,
    reloadArea,
    settings,
    replies,
    isListening,
    isPlaying,
    getLoudness: recorder.getLoudness,
    hush,
    listen,
    hear,
    line,
    setLine,
    send() {
      if (!line.text) return Toast.show('指令不能为空');
      // Hides the field but keeps the text, which ask still has to read.
      setLine({ ...line, isOpen: false });
      hush();
      void ask();
    },
  };
}

export type Assistant = ReturnType<typeof useAssistant>;
