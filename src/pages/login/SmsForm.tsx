/*
 * Lays out a phone field, a code field with a button that asks for the code, and below them
 * whatever the screen adds. It holds no state: both texts come in as props and edits go back
 * through callbacks, so the calling screen owns the values and the request. Props that the form
 * doesn't take for itself go on to the page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Hills } from '../../components/art/Hills';
import { Field } from '../../components/form/Field';
import type { HeaderProps } from '../../components/page/header';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { isNarrow } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

interface Props extends HeaderProps {
  hint?: string;
  phone: string;
  onPhone: (phone: string) => void;
  phonePlaceholder?: string;
  phoneFixed?: boolean;
  code: string;
  onCode: (code: string) => void;
  /** Asks for a code; its label counts down. */
  sms: { label: string; request: () => void };
  /**
   * Placed in the same column as the two fields, so it gets the same gap of 12.
   */
  children: ReactNode;
}

/** The form of all screens that verify a phone number by an SMS code. */
export function SmsForm({
  hint,
  phone,
  onPhone,
  phonePlaceholder = '请输入11位手机号',
  phoneFixed,
  code,
  onCode,
  sms,
  children,
  ...header
}: Props) {
  const { colors, tones, isDark } = useTheme();
  // The header props are spread last, so one of the same name would win over the page's own. The
  // form limits only lengths, 11 characters for the phone and 6 for the code; other checks are up
  // to the caller.
  return (
    <Page
      scroll
      background={isDark ? colors.themeBaseBg : colors.themeBg}
      backdrop={<Hills isDark={isDark} />}
      {...header}
    >
      <View style={styles.form}>
        {hint ? (
          <Text kind="extra" color={tones.second}>
            {hint}
          </Text>
        ) : null}
        <Field
          icon="mobile"
          figures
          value={phone}
          onChangeText={onPhone}
          placeholder={phonePlaceholder}
          keyboardType="number-pad"
          maxLength={11}
          editable={!phoneFixed}
          autoComplete="tel"
        />
        <Field
          icon="sms"
          figures
          value={code}
          onChangeText={onCode}
          placeholder="请输入验证码"
          keyboardType="number-pad"
          maxLength={6}
          autoComplete="one-time-code"
        >
          <Touchable onPress={sms.request} hitSlop={12} style={[styles.ask, { borderColor: tones.line }]}>
            <Text color={tones.link}>{sms.label}</Text>
          </Touchable>
        </Field>
        {children}
      </View>
    </Page>
  );
}

/**
 * Evaluated once, when the module loads, so the padding doesn't follow a later change of width.
 */
const styles = StyleSheet.create({
  // On a narrow phone the placeholder beside "获取验证码" needs the room.
  form: { paddingHorizontal: isNarrow ? space.page : space.signIn, paddingTop: 20, gap: 12 },
  ask: { minWidth: 88, alignItems: 'flex-end', borderLeftWidth: 1, paddingLeft: 12, paddingVertical: 2 },
});
