/*
 * Shows the consent dialog with links to both agreements, a button to accept and a way out of the
 * app. It stores nothing and doesn't close itself: accepting and opening a link are reported
 * through the two callbacks, and the caller decides what follows. Leaving calls neither of them,
 * so no consent is recorded and the question returns at the next start.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { radius } from '../../config/look';
import { backButton } from '../../native/touch/backButton';
import { deviceHeight, deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { agreements } from './AgreementRow';

interface Props {
  /**
   * Called on acceptance only.
   */
  callBack: () => void;
  /**
   * Receives the key of the agreement, not its title or route parameters.
   */
  openAgreement: (name: keyof typeof agreements) => void;
}

/** Asks for consent at the first start on Android. It's drawn above the navigator, so its caller opens the links. */
export function PersonPrivacyModal({ callBack, openAgreement }: Props) {
  const { colors, tones } = useTheme();
  // A nested `Text` flows within the sentence around it, which a separate touchable would
  // interrupt.
  const link = (name: keyof typeof agreements) => (
    <Text accessibilityRole="link" color={tones.link} style={styles.text} onPress={() => openAgreement(name)}>
      {`《${agreements[name].title}》`}
    </Text>
  );
  return (
    <View
      role="dialog"
      aria-label="个人信息保护指引"
      style={[styles.box, { backgroundColor: colors.themeBg }, tones.hairline]}
    >
      <Text kind="dialog" bold center>
        个人信息保护指引
      </Text>
      <ScrollView style={styles.scroll}>
        <Text color={tones.offline} style={styles.text}>
          {'      尊敬的用户，欢迎使用小岫管家。我们将通过'}
          {link('user')}和{link('privacy')}
          {'帮助你了解我们为您提供的服务，及收集和处理个人信息的方式。\r\n'}
          {
            '      经您确认后，本用户协议和隐私权政策即在您和本应用之间产生法律效力。请您务必在使用之前认真阅读全部服务协议内容。'
          }
        </Text>
      </ScrollView>
      <Button text="同意并继续" onPress={callBack} />
      <Touchable onPress={backButton.exitApp} style={styles.leave}>
        <Text kind="extra" color={tones.second}>
          暂时不使用
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The box takes half the screen's height but at least 400: a height of 700 gives 400, and 900
 * gives 450. The text scrolls in whatever the title and buttons leave over.
 */
const styles = StyleSheet.create({
  box: {
    width: deviceWidth * 0.8,
    height: Math.max(deviceHeight * 0.5, 400),
    borderRadius: radius.alert,
    padding: 20,
    paddingTop: 24,
    paddingBottom: 6,
  },
  scroll: { flex: 1, marginVertical: 12 },
  text: { lineHeight: 26 },
  leave: { height: 44, alignItems: 'center', justifyContent: 'center' },
});
