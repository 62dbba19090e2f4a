/*
 * Draws a box over a dimmed backdrop that asks for agreement to two documents. It holds no state:
 * the links, the cross and the button just call the functions they were given, and the caller
 * decides how long the dialog stays mounted. The backdrop has no press handler, so a tap beside
 * the box doesn't close it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { radius } from '../../config/look';
import { Colors } from '../../config/palettes';
import { useTheme } from '../../store/hooks';

/**
 * `close` and `agree` both have to take the dialog away themselves, as pressing its buttons
 * doesn't hide it.
 */
interface Props {
  close: () => void;
  serviceAgreement: () => void;
  privacyPolicy: () => void;
  agree: () => void;
}

/** Drawn in its screen rather than as an overlay, so that the agreements can open above it. */
export function CameraAgreementDialog({ close, serviceAgreement, privacyPolicy, agree }: Props) {
  const { colors, tones } = useTheme();
  // `as const` keeps each pair a tuple; otherwise `open` would have the type of a text or a
  // function, which `onPress` doesn't accept. The names also serve as keys, so they must differ.
  const links = [
    ['《岫川科技摄像头服务协议》', serviceAgreement],
    ['《岫川科技摄像头隐私政策》', privacyPolicy],
  ] as const;
  // Fills its parent, so the caller has to render it after the content it is to cover.
  return (
    <View accessibilityViewIsModal style={styles.backdrop}>
      <View
        role="dialog"
        aria-label="协议政策"
        style={[styles.box, { backgroundColor: colors.themeBg }, tones.hairline]}
      >
        <Text kind="dialog" bold center>
          协议政策
        </Text>
        <Touchable label="关闭" onPress={close} style={styles.close}>
          <Icon name="close" size={22} color={tones.quiet} />
        </Touchable>
        <Text color={tones.second} style={styles.words}>
          请阅读并同意以下协议:
        </Text>
        {links.map(([name, open]) => (
          <View key={name} style={styles.item}>
            <Text>· 同意 </Text>
            <Touchable accessibilityRole="link" hitSlop={6} onPress={open}>
              <Text color={tones.link}>{name}</Text>
            </Touchable>
          </View>
        ))}
        <Button text="确定" onPress={agree} style={styles.button} />
      </View>
    </View>
  );
}

/**
 * The cross gets a touch area of 44 by 44 around an icon of 22, which leaves 11 on each side. Its
 * absolute position keeps it out of the layout, so the title stays centered.
 */
const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.translucent,
  },
  box: { width: 300, borderRadius: radius.alert, padding: 20, paddingTop: 24 },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { marginTop: 12, marginBottom: 4 },
  item: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  button: { marginTop: 24 },
});
