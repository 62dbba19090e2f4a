import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Slider } from '../../../components/Slider';
import { Figure } from '../../../components/Text';
import { useTheme } from '../../../store/hooks';
import type { Position } from './musicBox';

/** 65 seconds are "01:05", 3725 are "1:02:05". */
export function clockText(time: number): string {
  const [hours, minutes, seconds] = [Math.floor(time / 3600), Math.floor(time / 60) % 60, time % 60];
  const short = [minutes, seconds].map((part) => String(part).padStart(2, '0')).join(':');
  return hours ? `${hours}:${short}` : short;
}

interface Props {
  /** The position that the box reported last. */
  progress: Position;
  duration: number;
  plays: boolean;
  /** Given while the box is off: tells whoever moves the slider. */
  refuse?: () => void;
  /** Returns whether the box has accepted the new position. */
  onSeek: (to: number) => Promise<boolean>;
  /** The song is over, and the box hasn't reported another one. */
  onEnd: () => void;
}

/** The progress of a song, which runs on between reports. Only this component is drawn anew for that. */
export function SongProgress({ progress, duration, plays, refuse, onSeek, onEnd }: Props) {
  const { tones } = useTheme();
  const [known, setKnown] = useState(progress);
  const [position, setPosition] = useState(progress.seconds);
  /** The position under the finger, then the one that the box has not confirmed yet. */
  const [sought, setSought] = useState<number>();
  if (progress !== known) {
    setKnown(progress);
    setPosition(progress.seconds);
  }

  const tick = useEffectEvent(() => {
    const isOver = position >= duration;
    setPosition(isOver ? 0 : position + 1);
    if (isOver) onEnd();
  });
  useEffect(() => {
    if (!plays || !duration) return;
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, [plays, duration, known]);

  const seek = async (to: number) => {
    setSought(to);
    if (await onSeek(to)) setPosition(to);
    setSought((now) => (now === to ? undefined : now));
  };
  if (!duration) return null;
  const shown = sought ?? position;
  return (
    <View>
      <Slider
        label="播放进度"
        textOf={clockText}
        value={shown}
        maximumValue={duration}
        off={Boolean(refuse)}
        refuse={refuse}
        onValueChange={setSought}
        onSlidingComplete={(to) => void seek(to)}
        onCancel={() => setSought(undefined)}
      />
      <View style={styles.times}>
        {[shown, duration].map((time, index) => (
          <Figure key={index} size={14} color={tones.second}>
            {clockText(time)}
          </Figure>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -6 },
});
