/*
 * Lets a person choose a running time, either from fixed presets or from a picker of hours and
 * minutes. Both ways end in one number of minutes, which is sent when the save button is pressed.
 * A text kept beside it marks the choice as custom, and while it is set no preset is shown as
 * chosen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Rows, RowView } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { numberEntries } from '../../utils/choose';
import { numberOf } from '../../utils/json';
import { CustomPicker } from '../../utils/overlays';
import { ChoicePage } from './ChoicePage';
import { longestOpenText } from './hubRows';
import { useSaveDevice } from './useSaveDevice';

const presets = [
  { text: '永久开启', value: 0 },
  ...[1, 3, 5, 10, 15].map((value) => ({ text: `${value}分钟`, value })),
];

/**
 * The minutes offered depend on the hour. Under 0 hours they begin at 1, because a total of 0
 * would mean no limit, which is a preset of its own; under the other hours they begin at 0.
 */
const hours = numberEntries(0, 10, '小时').map((entry) => ({
  ...entry,
  next: numberEntries(entry.value ? 0 : 1, 59, '分钟'),
}));

/** After how long the device switches itself off. */
export default function MaxOpening() {
  const params = useParams<'Setting_Maxopenning'>();
  const { deviceData, longstopenText, callBack } = params;
  /** A device without a limit stays on for ever, as with 0. */
  const [minutes, setMinutes] = useState(Math.max(Math.floor(numberOf(deviceData?.longestopen) ?? 0), 0));
  // A stored 5 matches a preset and leaves this undefined, while a stored 90 matches none and gets
  // a text, the one from the route if there is one.
  const [custom, setCustom] = useState(
    presets.some(({ value }) => value === minutes) ? undefined : (longstopenText ?? longestOpenText(minutes)),
  );
  const [picked, setPicked] = useState<number[]>([]);
  const { tones } = useTheme();
  const save = useSaveDevice(params, { done: '保存成功' });

  // Clearing the custom text is what lets the preset show as chosen.
  const choose = (value: number) => {
    setMinutes(value);
    setCustom(undefined);
    callBack?.();
  };
  const pick = async () => {
    const choice = await CustomPicker.open<number[]>({
      title: '选择时间',
      columns: { tree: hours },
      selected: picked,
    });
    if (!choice) return;
    // 1 hour and 30 minutes give 90.
    const total = choice.values[0] * 60 + choice.values[1];
    // Kept so that the picker opens at the same place next time.
    setPicked(choice.values);
    setMinutes(total);
    // Set even if the total equals a preset: 0 hours and 5 minutes stay marked as custom, not as
    // the preset of 5.
    setCustom(longestOpenText(total));
  };

  return (
    <ChoicePage
      title="最长开启"
      buttonArrays={[{ text: '保存', onPress: () => void save({ longestopen: minutes }) }]}
      choices={presets}
      chosen={custom ? undefined : minutes}
      onChoose={choose}
    >
      <Text kind="extra" color={tones.second} style={styles.hint}>
        {'从设备打开时开始计算，\n到设定时间后自动执行关闭动作'}
      </Text>
      <Rows>
        <Touchable
          accessibilityRole="radio"
          accessibilityState={{ checked: Boolean(custom) }}
          onPress={() => void pick()}
        >
          <RowView>
            <Text kind="row" style={styles.label}>
              自定义时间
            </Text>
            <Text kind="extra" bold color={tones.link}>
              {custom}
            </Text>
            {custom ? (
              <Icon name="check" size={22} color={tones.link} />
            ) : (
              <Icon name="chevron_right" size={20} color={tones.quiet} />
            )}
          </RowView>
        </Touchable>
      </Rows>
    </ChoicePage>
  );
}

const styles = StyleSheet.create({
  hint: { marginTop: 16, marginHorizontal: 32 },
  label: { flex: 1 },
});
