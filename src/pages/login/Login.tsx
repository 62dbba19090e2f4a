/*
 * Shows the sign-in screen and, except on iOS, a privacy dialog above it until consent has been
 * stored. On opening, earlier account numbers, the remembered tick and the last number are read
 * from the phone, each arriving in its own time. A sign-in passes local checks, sends the hashed
 * password to the cloud and leaves the rest to `completeSignIn`. While matching account numbers
 * are offered, their list takes the place of the password field, the agreement row and the
 * buttons.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Hills } from '../../components/art/Hills';
import { Button } from '../../components/Button';
import { Field } from '../../components/form/Field';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { LocalStorageKeys } from '../../config/constants';
import { LanAccessTexts } from '../../config/environment';
import { radius, space } from '../../config/look';
import { keepFocus } from '../../native/touch/keepFocus';
import { keyValueStore } from '../../native/keyValueStore';
import { forgetOtherApp } from '../../native/notices/askOtherApp';
import { Animated } from '../../native/screen/motion';
import { isBrowser, isIOS } from '../../native/platform';
import {
  airy,
  BottomSafeMargin,
  deviceHeight,
  isLow,
  NavigationBarHeight,
  StatusBarHeight,
} from '../../native/screen/screen';
import { UMShareModule } from '../../native/umShareModule';
import { callCloud } from '../../network/callCloud';
import { LaunchUtil } from '../../network/launchUtil';
import { useTheme } from '../../store/hooks';
import { openView, Toast } from '../../utils/overlays';
import { AgreementRow, agreements, hasAgreed } from './AgreementRow';
import { Mark } from './Mark';
import { OutsideAccounts } from './OutsideAccounts';
import { PersonPrivacyModal } from './PersonPrivacyModal';
import { completeSignIn, md5, PASSWORD_LENGTH, readDeviceParams } from './signIn';

/** How far the form moves up for the phone's keyboard, which would cover the fields. Browsers have none. */
const FOCUS_SLIDE = isBrowser ? 0 : isIOS ? 120 : 150;
/**
 * Below 740 the logo area shrinks and the gap for the navigation bar goes: unless `isLow` holds, a
 * height of 700 gives a logo area of 140, and 800 gives 150.
 */
const SHORT = deviceHeight < 740;

/**
 * Asks for privacy consent as long as none is stored. `pending` says that the answer is still
 * owed, and the dialog opens whenever that is so and the screen has focus.
 */
function usePrivacyDialog() {
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  // Starts as false, so no dialog appears while storage is still being read, and none ever on iOS,
  // where the effect below returns early.
  const [pending, setPending] = useState(false);

  useEffect(() => {
    if (isIOS) return;
    void keyValueStore.getItem(LocalStorageKeys.kPrivacyProtocol).then((stored) => setPending(!stored));
  }, []);

  // An effect event sees the latest `navigate` without being a dependency, so a plain re-render
  // can't open a second dialog.
  const ask = useEffectEvent(async () => {
    const answer = await openView<'accepted' | keyof typeof agreements>({
      mustAnswer: true,
      // `close` serves directly as `openAgreement`: a tap on a link closes the dialog with 'user'
      // or 'privacy' as its answer.
      render: (close) => <PersonPrivacyModal callBack={() => close('accepted')} openAgreement={close} />,
    });
    if (answer === 'accepted') {
      // Only acceptance clears this. After a link it stays true, so the return of focus is enough
      // to ask again.
      setPending(false);
      // The version check waits until consent is written. Any non-empty text counts as consent at
      // the next start.
      await keyValueStore.setItem(LocalStorageKeys.kPrivacyProtocol, 'true');
      await LaunchUtil.checkVersion();
    } else if (answer) {
      // When the person comes back from the agreement, the dialog opens again.
      navigate('Protocol', agreements[answer]);
    }
  });
  useEffect(() => {
    if (pending && isFocused) void ask();
  }, [pending, isFocused]);
}

/** Signs in with phone number and password, and links to all other ways of signing in. */
export default function Login() {
  const { colors, isDark, tones } = useTheme();
  const { navigate } = useNavigation();
  const [phoneNumber, setPhoneNumber] = useState('');
  const [pass, setPass] = useState('');
  const [isChecked, setChecked] = useState(false);
  const [phones, setPhones] = useState<string[]>([]);
  const [showAccountExpand, setShowAccountExpand] = useState(false);
  // The field being edited; while there is one, the form is moved up.
  const [editing, setEditing] = useState<'phone' | 'password'>();
  usePrivacyDialog();

  useEffect(() => {
    void LaunchUtil.accountNumbers().then(setPhones);
    void keyValueStore.getItem(LocalStorageKeys.kLoginAgreement).then((stored) => stored && setChecked(true));
    // Storage may answer after typing has begun, so the stored number fills only an empty field: a
    // typed '13' stays, '' is replaced.
    void keyValueStore
      .getItem(LocalStorageKeys.kLastLoginAccount)
      .then((stored) => stored && setPhoneNumber((typed) => typed || stored));
  }, []);

  // Matches anywhere in the number, so '55' also finds it in the middle. The empty text needs its
  // own test, because `includes('')` is true for every string.
  const phoneMatching = phones.filter((each) => phoneNumber !== '' && each.includes(phoneNumber));
  const choosing = showAccountExpand && phoneMatching.length > 0;

  // Checks the input in order and stops at the first problem. Nothing is cleared on failure, so
  // the person can correct the entry and press again.
  const signIn = async () => {
    Keyboard.dismiss();
    // These texts aren't phone numbers but open the TCP settings, so they must be caught before
    // the password and agreement checks.
    if (LanAccessTexts.includes(phoneNumber)) return navigate('TCPSetting');
    if (!phoneNumber) return Toast.show('请输入11位手机号');
    // The length has to be checked before hashing, as an MD5 hash has the same length for every
    // password.
    if (pass.length < PASSWORD_LENGTH.min) return Toast.show('请输入6至16位密码');
    if (!hasAgreed(isChecked)) return;
    // Drops an approval still awaited from another app, which could otherwise arrive during or
    // after this sign-in.
    forgetOtherApp();
    const body = { phone: phoneNumber, pwd: md5(pass), ...readDeviceParams() };
    const answer = await callCloud('login', body, { useToken: false, spinner: true });
    // The typed number goes along with the answer; sign-ins through outside accounts have none to
    // pass.
    if (answer.ok) await completeSignIn(answer.result, phoneNumber);
  };

  // Clears the mark only if it still belongs to the field being left. If the password field gets
  // focus before the phone field reports its blur, `leave('phone')` finds 'password' and keeps it,
  // so the form doesn't slide down and up again.
  const leave = (field: typeof editing) => setEditing((now) => (now === field ? undefined : now));
  return (
    <ScrollView
      style={{ backgroundColor: isDark ? colors.themeBaseBg : colors.themeBg }}
      contentContainerStyle={styles.page}
      keyboardShouldPersistTaps="handled"
      bounces={false}
    >
      <Hills isDark={isDark} near />
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={Keyboard.dismiss}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View
        style={[
          styles.content,
          {
            transform: [{ translateY: editing ? -FOCUS_SLIDE : 0 }],
            transitionProperty: 'transform',
            transitionDuration: 300,
          },
        ]}
      >
        <View style={styles.logo}>
          <Mark size={airy(88)} />
          <Text bold center style={styles.name}>
            小岫管家
          </Text>
        </View>
        <Field
          icon="mobile"
          figures
          value={phoneNumber}
          onChangeText={(text) => {
            // Typing reopens the list, also after a number was chosen from it.
            setPhoneNumber(text);
            setShowAccountExpand(true);
          }}
          placeholder="请输入11位手机号"
          keyboardType="numeric"
          maxLength={11}
          autoComplete="username"
          onFocus={() => setEditing('phone')}
          onBlur={() => {
            // Closing the list on blur brings the password field and the buttons back.
            leave('phone');
            setShowAccountExpand(false);
          }}
        />
        {choosing ? (
          <View
            {...keepFocus}
            style={[styles.accounts, { backgroundColor: colors.themeBg }, tones.card, tones.hairline]}
          >
            <ScrollView keyboardShouldPersistTaps="always">
              {phoneMatching.map((phone) => (
                <Touchable
                  key={phone}
                  onPress={() => {
                    // A chosen number contains itself and so still matches; without the second
                    // call the list would stay open over the password field.
                    setPhoneNumber(phone);
                    setShowAccountExpand(false);
                  }}
                  style={styles.account}
                >
                  <Text kind="row">{phone}</Text>
                </Touchable>
              ))}
            </ScrollView>
          </View>
        ) : (
          <>
            <Field
              icon="lock"
              value={pass}
              onChangeText={setPass}
              placeholder="请输入6至16位密码"
              secureTextEntry
              maxLength={PASSWORD_LENGTH.max}
              autoComplete="current-password"
              onSubmitEditing={signIn}
              onFocus={() => setEditing('password')}
              onBlur={() => leave('password')}
            />
            <AgreementRow
              isChecked={isChecked}
              onPress={() => {
                // Except on iOS, the sharing module is initialised by a tap on the agreement, not
                // by opening the screen. This runs on unticking too.
                if (!isIOS) UMShareModule.init();
                setChecked(!isChecked);
              }}
            />
            <Button text="登录" large onPress={signIn} />
            <View style={styles.links}>
              <Touchable
                hitSlop={12}
                onPress={() => hasAgreed(isChecked) && navigate('LoginByMsg', { phone: phoneNumber })}
              >
                <Text kind="extra" color={tones.link}>
                  验证码登录/注册
                </Text>
              </Touchable>
              <Touchable
                hitSlop={12}
                onPress={() => navigate('ForgetPsw', { title: '忘记密码', phone: phoneNumber })}
              >
                <Text kind="extra" color={tones.second}>
                  忘记密码?
                </Text>
              </Touchable>
            </View>
          </>
        )}
      </Animated.View>
      <View style={styles.outside}>
        <OutsideAccounts isChecked={isChecked} />
      </View>
    </ScrollView>
  );
}

/**
 * The page is at least as tall as the screen, and the automatic margin of `outside` pushes the
 * outside accounts to its bottom. When the content is taller, the page scrolls.
 */
const styles = StyleSheet.create({
  page: { minHeight: deviceHeight },
  content: {
    paddingTop: StatusBarHeight + (SHORT ? 0 : NavigationBarHeight),
    paddingHorizontal: space.signIn,
    gap: 12,
  },
  logo: {
    height: isLow ? 96 : SHORT ? 140 : 150,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: airy(12),
  },
  name: { fontSize: 23, lineHeight: 32, marginTop: airy(15), letterSpacing: 0.5 },
  accounts: { maxHeight: 150, borderRadius: radius.card },
  account: { height: 50, justifyContent: 'center', paddingHorizontal: 18 },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 4 },
  outside: { marginTop: 'auto', paddingTop: airy(24), paddingBottom: BottomSafeMargin + (isLow ? 0 : 30) },
});
