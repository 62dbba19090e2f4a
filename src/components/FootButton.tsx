import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { space } from '../config/look';
import { BottomSafeMargin } from '../native/screen';
import { useTheme } from '../store/hooks';
import { Button } from './Button';

/** The `bottom` of a list that it stands on. */
export const FOOT_ROOM = BottomSafeMargin + 92;

/** What a page is for, within the thumb's reach: the list fades out behind it. */
export function FootButton(props: { text: string; onPress: () => void }) {
  const { themeBaseBg } = useTheme().colors;
  return (
    <LinearGradient
      pointerEvents="box-none"
      colors={[`${themeBaseBg}00`, themeBaseBg]}
      locations={[0, 0.5]}
      style={styles.foot}
    >
      <Button large {...props} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    ...{ left: 0, right: 0, bottom: 0 },
    paddingTop: 24,
    paddingHorizontal: space.page,
    paddingBottom: BottomSafeMargin + 12,
  },
});
