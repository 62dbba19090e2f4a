/*
 * Edits the lower and upper voltage limit of a device, together with the switch that puts them to
 * use. The values of `deviceData` only fill the local state once; slider and switch then change
 * that state, and nothing is sent before the save button is pressed. The button passes id, switch
 * and both limits to `save` in one request. The callback given to `useSave` then informs the
 * opener and leaves the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { Page } from '../../components/page/Page';
import { RangeSlider } from '../../components/RangeSlider';
import { SwitchButton } from '../../components/SwitchButton';
import { Text } from '../../components/Text';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';

/** The voltages beyond which the device cuts its circuit. */
export default function Voltage() {
  const { deviceData, callBack } = useParams<'Setting_Voltage'>();
  const { pop } = useNavigation();
  const { colors, tones } = useTheme();
  // Read anew on each render from the parameters, so the line with the current setting keeps the
  // stored limits while the slider moves.
  const [lowest, highest] = [numberOf(deviceData?.minvoltage), numberOf(deviceData?.maxvoltage)];
  const [range, setRange] = useState({ min: lowest ?? 0, max: highest ?? 0 });
  // False if even one limit is missing. The slider then stands at 0 for it, which is no choice
  // anyone made, so saving is refused until the slider has been moved. The switch alone does not
  // change this.
  const [isKnown, setKnown] = useState(lowest !== undefined && highest !== undefined);
  // Kept as it came, number or text, and sent back that way if the switch is not touched; a press
  // replaces it by 0 or 1.
  const [status, setStatus] = useState(deviceData?.voltageStatus);
  const isOn = Number(status) === 1;
  const save = useSave('voltage', () => {
    Toast.show('设置成功');
    callBack?.();
    pop();
  });

  return (
    <Page title="过压/欠压" scroll>
      <Card style={[styles.card, styles.line]}>
        <View style={styles.texts}>
          <Text kind="row">过压/欠压时关闭该电路电源</Text>
          <Text kind="extra" color={tones.second}>{`当前设定 :  ${lowest ?? 0}-${highest ?? 0}(V)`}</Text>
        </View>
        <SwitchButton
          label="过压/欠压"
          value={isOn}
          onPress={() => setStatus(isOn ? 0 : 1)}
          style={styles.switch}
        />
      </Card>
      <Card style={styles.card}>
        <View style={styles.line}>
          {[
            { text: '欠压： ', volts: range.min },
            { text: '过压： ', volts: range.max },
          ].map(({ text, volts }) => (
            <Text key={text}>
              {text}
              <Text bold>{volts}</Text>
              {' V'}
            </Text>
          ))}
        </View>
        <RangeSlider
          {...range}
          minimumValue={0}
          maximumValue={280}
          onChange={({ min, max = min }) => {
            // `max` falls back to `min` if the slider reports a single value, so both limits stay
            // numbers.
            setRange({ min, max });
            setKnown(true);
          }}
          labels={['欠压', '过压']}
          colors={{
            inside: colors.themeButton,
            outside: tones.well,
            thumbs: [colors.themeButton, colors.themeButton],
          }}
          style={styles.slider}
        />
      </Card>
      <Button
        large
        text="保存"
        onPress={() => {
          if (!isKnown) return Toast.show('请选择电压');
          const { min: minvoltage, max: maxvoltage } = range;
          // Without a device there is no id to save under, and the press does nothing.
          if (deviceData) void save({ deviceid: deviceData.id, status, minvoltage, maxvoltage });
        }}
        style={styles.save}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1, gap: 4 },
  switch: { paddingVertical: 8 },
  slider: { marginTop: 20 },
  save: { marginHorizontal: space.page, marginTop: 24 },
});
