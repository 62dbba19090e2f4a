import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { space } from '../config/look';
import { BottomSafeMargin } from '../native/screen/screen';
import { useTheme } from '../store/hooks';
import { Button } from './Button';

/** The room to leave at the `bottom` of a list that the button covers. */
export const FOOT_ROOM = BottomSafeMargin + 92;

interface Props {
  text: string;
  onPress?: () => void;
  disabled?: boolean;
  /** The button is the `footer` of a scrolling page, and covers no list. */
  isFooter?: boolean;
}

/** A page's main button, at the bottom. Content above it fades out behind it. */
export function FootButton({ isFooter, ...button }: Props) {
  const { themeBaseBg } = useTheme().colors;
  return (
    <LinearGradient
      pointerEvents="box-none"
      colors={[`${themeBaseBg}00`, themeBaseBg]}
      locations={[0, 0.5]}
      style={[styles.foot, isFooter ? styles.footer : styles.over]}
    >
      <Button large {...button} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  foot: {
    paddingTop: 24,
    paddingHorizontal: space.page,
    paddingBottom: BottomSafeMargin + 12,
  },
  over: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  footer: { marginTop: -24 },
});
