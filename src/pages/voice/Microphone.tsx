/*
 * Turns a held finger into a recording: the press calls listen and the release calls hear, and the
 * assistant decides what becomes of the clip. Two states drive the look. The disc grows as soon as
 * it is held, while the halos wait for the assistant to be listening, which may come later or not
 * at all if permission is lacking.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeldKey } from '../../components/HeldKey';
import { VoiceDisc } from '../../components/voice/VoiceDisc';
import { motion } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { BottomSafeMargin } from '../../native/screen/screen';
import type { Assistant } from './useAssistant';

/**
 * The disc's diameter. The voice page also uses it as the height of the row beside the button.
 */
export const MICROPHONE = 84;
/** Distance from the lower edge of the screen. */
export const MICROPHONE_BELOW = BottomSafeMargin + 16;
/** How far the thumb may slip off the button, since people don't watch it while they speak. */
const SLIP = 20;

/** A button that records while a finger holds it. */
export function Microphone({ assistant: { isListening, listen, hear } }: { assistant: Assistant }) {
  const [isHeld, setHeld] = useState(false);
  const size = {
    transform: [{ scale: isHeld ? 1.14 : 1 }],
    transitionProperty: 'transform',
    transitionDuration: motion.fade,
  } as const;
  return (
    <HeldKey
      label="按住说话"
      onPress={() => void listen()}
      onRelease={() => void hear()}
      onHeld={setHeld}
      style={styles.place}
    >
      <Animated.View style={size}>
        {isListening && (
          <>
            <View style={[styles.halo, styles.wide]} />
            <View style={styles.halo} />
          </>
        )}
        <VoiceDisc size={MICROPHONE} icon="mic" />
      </Animated.View>
    </HeldKey>
  );
}

/**
 * Negative offsets push the edges outwards: 9 makes a halo of 84 + 2 * 9 = 102 around the disc,
 * and 21 makes one of 126.
 */
const around = (by: number) => ({ top: -by, right: -by, bottom: -by, left: -by });

/**
 * The padding widens the touch area by SLIP on each side. The bottom offset is smaller by the same
 * amount, so the disc itself still sits at MICROPHONE_BELOW.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: MICROPHONE_BELOW - SLIP, alignSelf: 'center', padding: SLIP },
  halo: {
    position: 'absolute',
    ...around(9),
    borderRadius: MICROPHONE,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  wide: { ...around(21), backgroundColor: 'rgba(255,255,255,0.08)' },
});
