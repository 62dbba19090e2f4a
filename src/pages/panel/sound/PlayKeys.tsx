import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { Touchable } from '../../../components/Touchable';
import { useTheme } from '../../../store/hooks';

interface Props {
  plays: boolean;
  onPlay: () => void;
  /** -1 for the previous song, 1 for the next one. */
  onStep: (by: -1 | 1) => void;
  /** Color of the page, if it has one: the keys are then white and larger. */
  pageColor?: string;
}

/** The song before, play or pause, the next song. They share the width that they are given. */
export function PlayKeys({ plays, onPlay, onStep, pageColor }: Props) {
  const { colors } = useTheme();
  const size = pageColor ? 84 : 64;
  const step = (by: -1 | 1) => (
    <Touchable label={by < 0 ? '上一首' : '下一首'} onPress={() => onStep(by)} style={styles.step}>
      <Icon
        name={by < 0 ? 'skip_previous' : 'skip_next'}
        filled
        size={pageColor ? 34 : 30}
        color={pageColor ? colors.white : colors.themeText}
      />
    </Touchable>
  );
  return (
    <>
      {step(-1)}
      <View style={pageColor && styles.halo}>
        <Touchable
          label={plays ? '暂停' : '播放'}
          onPress={onPlay}
          style={[
            styles.play,
            { width: size, height: size, backgroundColor: pageColor ? colors.white : colors.themeButton },
          ]}
        >
          <Icon
            name={plays ? 'pause' : 'play_arrow'}
            filled
            size={size * 0.56}
            color={pageColor ?? colors.white}
          />
        </Touchable>
      </View>
      {step(1)}
    </>
  );
}

const styles = StyleSheet.create({
  step: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  halo: { padding: 10, borderRadius: 52, backgroundColor: 'rgba(255,255,255,0.14)' },
  play: { alignItems: 'center', justifyContent: 'center', borderRadius: 42 },
});
