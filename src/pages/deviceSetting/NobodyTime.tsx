/*
 * Edits one number of seconds, by typing, by steps of one or by jumping to a limit. The field's
 * text is the single state, so that it can be empty while somebody types. It is brought within the
 * cloud's limits on leaving the field, on each step and again on saving. SavePage sends what
 * change returns and then runs onSaved.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { SavePage } from '../../components/page/SavePage';
import { Text, TextInput } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { radius, space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';

/** After how many seconds without motion the sensor reports that nobody is there. */
export default function NobodyTime() {
  const { deviceData, callBack } = useParams<'Setting_NobodyTime'>();
  const { pop } = useNavigation();
  const { colors, tones } = useTheme();
  const limits = useAnswer('getHumanTime', {}, { isEdited: true });
  // Until the limits arrive, or if one is missing, 0 and 3600 stand in for them.
  const [min, max] = [numberOf(limits.result?.minTime) ?? 0, numberOf(limits.result?.maxTime) ?? 3600];
  // The || makes a timeout of 0 start at 3 too, just like one that is missing or not a number.
  const [text, setText] = useState(String(Number(deviceData?.noHumanTimeout) || 3));

  // With limits of 5 and 3600, 2 becomes 5 and 4000 becomes 3600. The result is text because it
  // goes straight into the field.
  const within = (seconds: number) => String(Math.min(Math.max(seconds, min), max));
  // Gives SavePage the fields to send, or nothing if there is no device or the field is empty.
  const change = () => {
    if (!deviceData) return;
    if (!text) return void Toast.show('时间不能为空');
    setText(within(Number(text)));
    // Works the value out again instead of reading the state: setText takes effect with the next
    // render, so `text` still holds what was typed.
    return { id: deviceData.id, noHumanTimeout: Number(within(Number(text))) };
  };
  // An empty field counts as 0 here, so a step from it lands on 1 or -1 and is then brought within
  // the limits.
  const button = (label: string, icon: 'add' | 'remove', by: number) => (
    <Touchable
      label={label}
      onPress={() => setText(within(Number(text) + by))}
      style={[styles.step, { backgroundColor: tones.well }]}
    >
      <Icon name={icon} color={colors.themeText} />
    </Touchable>
  );

  // The field drops everything but digits, so Number never meets a sign, a point or a letter.
  return (
    <SavePage
      title="设置无人时间"
      // If the cloud's limits don't load, the default limits apply.
      loaded={{ ...limits, status: limits.status === 'loading' ? 'loading' : 'ready' }}
      saveTo="saveDevice"
      change={change}
      onSaved={() => {
        // Tells the page that opened this one before closing, so that it can refresh.
        callBack?.();
        pop();
        Toast.show('保存成功');
      }}
    >
      <Card style={styles.card}>
        <Text kind="row">无人移动时间(秒):</Text>
        <View style={styles.line}>
          {button('减少', 'remove', -1)}
          <TextInput
            accessibilityLabel="无人移动时间"
            value={text}
            onChangeText={(typed) => setText(typed.replace(/\D/g, ''))}
            // Not while typing: the 5 of a 50 may be below the limit.
            onBlur={() => text && setText(within(Number(text)))}
            keyboardType="number-pad"
            maxLength={6}
            style={[styles.seconds, text.length > 3 && styles.many]}
          />
          {button('增加', 'add', 1)}
        </View>
        <View style={styles.line}>
          <Button quiet text="最小值" onPress={() => setText(String(min))} style={styles.end} />
          <Button quiet text="最大值" onPress={() => setText(String(max))} style={styles.end} />
        </View>
      </Card>
    </SavePage>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20, marginHorizontal: space.page, marginTop: space.group },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.tile },
  step: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    marginHorizontal: 8,
  },
  seconds: {
    flex: 1,
    minWidth: 0,
    height: 64,
    textAlign: 'center',
    fontFamily: 'Barlow_500Medium',
    fontSize: 56,
  },
  // So that six digits fit on a narrow phone.
  many: { fontSize: 44 },
  end: { flex: 1 },
});
