/*
 * Draws one row with an input for the code and a button beside it. It keeps no state: the text
 * belongs to the caller, while the button's label and action come from useSmsCode.
 */
import { StyleSheet } from 'react-native';
import { Field } from '../../components/form/Field';
import { RowView } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import type { useSmsCode } from '../../components/ask/useSmsCode';
import { useTheme } from '../../store/hooks';

interface Props {
  value: string;
  onChange: (code: string) => void;
  sms: ReturnType<typeof useSmsCode>;
}

/** The code that the other person's phone gets, and the button that sends it. */
export function CodeRow({ value, onChange, sms }: Props) {
  const { tones } = useTheme();
  // A label made only of digits, such as "57", is the countdown and gets the quieter color;
  // wording gets the link color. The button can be pressed in both cases, so holding back a
  // request is up to sms.request.
  return (
    <RowView>
      <Field
        figures
        value={value}
        onChangeText={onChange}
        placeholder="请输入验证码"
        keyboardType="number-pad"
        maxLength={6}
        style={styles.field}
      >
        <Touchable onPress={sms.request} hitSlop={4} style={[styles.ask, { backgroundColor: tones.well }]}>
          <Text color={/^\d+$/.test(sms.label) ? tones.second : tones.link}>{sms.label}</Text>
        </Touchable>
      </Field>
    </RowView>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, backgroundColor: 'transparent', paddingHorizontal: 0 },
  ask: {
    minWidth: 96,
    height: 36,
    borderRadius: 18,
    paddingHorizontal: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
