/*
 * Offers sign-in through other accounts and turns their approval into a session. Every path checks
 * the agreement first, gets an account from the other app or from Apple, and hands it to
 * `loginWithThird`. The cloud then either signs the person in or reports that no phone number is
 * bound, which leads to the binding page. An approval still awaited from WeChat or QQ is dropped
 * when it no longer fits the screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { ImagesDark, ImagesLight } from '../../config/images';
import { forgetOtherApp } from '../../native/notices/askOtherApp';
import { isIOS } from '../../native/platform';
import { PhoneInfo } from '../../native/phoneInfo';
import { signWithApple } from '../../native/signWithApple';
import { UMShareModule, type OutsideAccount } from '../../native/umShareModule';
import { callCloud } from '../../network/callCloud';
import type { OutsidePlatform } from '../../contract/account/account';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';
import { Alert, Spinner, Toast } from '../../utils/overlays';
import { hasAgreed } from './AgreementRow';
import { completeSignIn, readDeviceParams } from './signIn';

/**
 * The cloud's answer for an outside account that still needs a phone number. It counts as a next
 * step, not as a failure.
 */
const NO_PHONE_BOUND = -2;

/** Signing in with WeChat, QQ and, on an iPhone, Apple. */
export function OutsideAccounts({ isChecked }: { isChecked: boolean }) {
  const { colors, tones, isDark } = useTheme();
  const { teal } = useHues();
  const { navigate } = useNavigation();

  const loginWithThird = async (type: OutsidePlatform, account: OutsideAccount) => {
    // Read once and passed on, so that the binding page sends the same device details as this
    // first attempt.
    const infoParmas = readDeviceParams();
    // `expected` names the one refusal that is handled here, by opening the binding page.
    const answer = await callCloud(
      'thirdLogin',
      { type, jsonString: JSON.stringify(account), ...infoParmas },
      { useToken: false, spinner: true, expected: NO_PHONE_BOUND },
    );
    if (answer.ok) await completeSignIn(answer.result);
    else if (Number(answer.code) === NO_PHONE_BOUND)
      navigate('BindPhone', { type, uid: account.uid, infoParmas });
  };

  // An approval may come late. It must not sign in people who have left this page or unticked the agreement meanwhile.
  const isFocused = useIsFocused();
  // `forgetOtherApp` is returned as the cleanup, so it doesn't run on mount but when focus or the
  // tick changes, and on unmount.
  useEffect(() => forgetOtherApp, [isFocused, isChecked]);

  // The buttons pass 2 for WeChat and 0 for QQ; the same number later tells the cloud which
  // platform the account belongs to.
  const authorise = async (type: 0 | 2) => {
    if (!hasAgreed(isChecked)) return;
    // The other app takes a moment to open on Android.
    const uncover = isIOS ? () => {} : Spinner.show(undefined, forgetOtherApp);
    // `auth` gets `uncover` to call when it sees fit. The call after it covers the case where that
    // didn't happen, so `uncover` may run twice.
    const answer = await UMShareModule.auth(type, uncover);
    uncover();
    // No answer means neither an account nor a message, so it ends without a toast.
    if (!answer) return;
    if ('account' in answer) await loginWithThird(type, answer.account);
    else Toast.show(answer.message);
  };

  const authoriseApple = async () => {
    if (!hasAgreed(isChecked)) return;
    // Only the major version counts: '12.4' becomes 12 and is refused, '13.0' becomes 13 and
    // passes.
    if (parseInt(PhoneInfo.getSystemVersion(), 10) < 13)
      return Alert.tell('您的iOS系统版本低于13.0,请更新到最新版本后再试。', '确定');
    // A pending WeChat or QQ approval must not compete with the Apple sign-in that starts now.
    forgetOtherApp();
    const answer = await signWithApple();
    // Of Apple's answer only `uid` goes on, in the same shape of account that the other platforms
    // use.
    if ('account' in answer) await loginWithThird(3, { uid: answer.account.uid, access: 1 });
    else Toast.show(answer.message);
  };

  const face = (label: string, sign: ReactNode) => (
    <View style={styles.account}>
      <View style={[styles.disc, { backgroundColor: colors.themeBg }, tones.card]}>{sign}</View>
      <Text kind="caption" color={tones.second}>
        {label}
      </Text>
    </View>
  );

  const line = (
    <View style={[styles.line, { backgroundColor: isDark ? tones.line : colors.themeInactive }]} />
  );
  return (
    <View>
      <View style={styles.title}>
        {line}
        <Text kind="caption" color={isDark ? colors.themeTextLight2 : tones.second}>
          第三方平台登录
        </Text>
        {line}
      </View>
      <View style={styles.accounts}>
        <Touchable label="微信" onPress={() => authorise(2)}>
          {face('微信', <Icon name="forum" size={24} color={teal} filled />)}
        </Touchable>
        <Touchable label="QQ" onPress={() => authorise(0)}>
          {face('QQ', <Icon name="chat_bubble" size={24} color={tones.link} filled />)}
        </Touchable>
        {isIOS && (
          <Touchable label="Apple" onPress={authoriseApple}>
            {face(
              'Apple',
              <Image source={(isDark ? ImagesDark : ImagesLight).appleLog} style={styles.apple} />,
            )}
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  line: { width: 32, height: 1 },
  accounts: { flexDirection: 'row', justifyContent: 'center', gap: 32, marginTop: 12 },
  account: { alignItems: 'center', gap: 5, width: 48 },
  apple: { width: 24, height: 24 },
  disc: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
});
