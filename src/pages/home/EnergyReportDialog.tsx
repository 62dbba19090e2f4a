/*
 * Shows a card in the middle of the screen, with a picture behind the title and the button, and a
 * round close button below it. It keeps no state: whoever renders it has to take it away when
 * `onClose` runs. The sizes of card, picture and button derive from one width, so that they keep
 * their proportions on every phone.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { ImagesDark, ImagesLight } from '../../config/images';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

/**
 * The button of the card runs both callbacks, the round one below only `onClose`.
 */
interface Props {
  title: string;
  onPress: () => void;
  onClose: () => void;
}

/** Tells that the electricity report of the last month is ready. */
export function EnergyReportDialog({ title, onPress, onClose }: Props) {
  const { colors, isDark } = useTheme();
  return (
    // Fills the screen and takes the taps beside the card: only its buttons and the phone's back button close it.
    <View style={styles.screen}>
      <View role="dialog" aria-label={title} style={styles.card}>
        <Image source={(isDark ? ImagesDark : ImagesLight).reportCard} style={styles.picture} />
        <View>
          <Text kind="dialog" bold center numberOfLines={2}>
            {title}
          </Text>
          <Text kind="extra" center color={colors.themeTextDarkGrey} style={styles.subtitle}>
            快来领取你的用电报告！
          </Text>
        </View>
        <Button
          text="去看看"
          onPress={() => {
            // Closing comes first, so that it can't hit a screen or dialog that `onPress` opens.
            onClose();
            onPress();
          }}
          style={styles.button}
        />
      </View>
      <Touchable label="关闭" hitSlop={8} onPress={onClose} style={styles.close}>
        <Icon name="close" size={20} color="#FFFFFF" />
      </Touchable>
    </View>
  );
}

/**
 * Read once, when the module loads. A screen 400 wide gives a card of 240 by 319.2 and a button
 * 192 wide.
 */
const width = deviceWidth * 0.6;

/**
 * The picture has the same size as the card and is placed absolutely, so it ignores the padding
 * and fills the card to its edges; `overflow` then cuts it at the round corners.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  card: {
    width,
    height: width * 1.33,
    alignItems: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderRadius: 5,
    paddingVertical: 20,
    paddingHorizontal: 12,
  },
  subtitle: { marginTop: 4 },
  picture: { position: 'absolute', top: 0, left: 0, width, height: width * 1.33 },
  button: { width: width * 0.8, height: 40 },
  close: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 20,
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: '#FFFFFF',
  },
});
