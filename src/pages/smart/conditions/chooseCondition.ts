import type { IconName } from '../../../components/art/Icon';
import type { ConditionOption, SmartCondition, SmartConditionType } from '../../../contract/smart/smart';
import { CustomPicker, type WheelEntry } from '../../../utils/overlays';

interface WeatherKind {
  conditionType: SmartConditionType;
  name: string;
  icon: IconName;
  /** Under which name the cloud keeps its picture; at night with "_dark". */
  picture: string;
}

/** What can be asked of the weather outdoors. */
export const weatherKinds: WeatherKind[] = [
  { conditionType: 10, name: '室外天气', icon: 'partly_cloudy_day', picture: 'outdoor_weather' },
  { conditionType: 11, name: '日出|日落', icon: 'wb_twilight', picture: 'outdoor_sunrise' },
  { conditionType: 13, name: '室外温度', icon: 'device_thermostat', picture: 'outdoor_temp' },
  { conditionType: 14, name: '室外湿度', icon: 'humidity_mid', picture: 'outdoor_humi' },
  { conditionType: 15, name: '室外PM2.5', icon: 'air', picture: 'outdoor_pm25' },
];

/** In place of a value where there is nothing to choose. */
const none = '-';

const titleOf = ({ conditionText = '', title = '' }: ConditionOption) => conditionText + title;

const valuesOf = ({ value, conditionUnit = '' }: ConditionOption): WheelEntry[] =>
  value?.length
    ? value.map((each) => ({ text: `${each}${conditionUnit}`, value: String(each) }))
    : [{ text: none, value: none }];

/**
 * Asks on two wheels for a condition about a device or the weather. Returns the matching fields of a `SmartCondition`;
 * the wheels start at those of `before`.
 *
 *     const chosen = await chooseCondition(deviceName, options);
 *     if (chosen) callBack({ conditionType: 4, deviceId, name: deviceName, ...chosen });
 */
export async function chooseCondition(
  title: string,
  options: ConditionOption[],
  before: Partial<SmartCondition> = {},
) {
  const choice = await CustomPicker.open({
    title,
    columns: {
      tree: options.map((option, index) => ({ text: titleOf(option), value: index, next: valuesOf(option) })),
    },
    selected: [
      options.findIndex((option) => titleOf(option) === before.conditionTitle),
      before.conditionValue,
    ],
  });
  if (!choice) return;
  const [index, value] = choice.values as [number, string];
  const { conditionId, conditionUnit, panelButtonId } = options[index];
  return {
    conditionId,
    conditionTitle: titleOf(options[index]),
    conditionValue: value,
    conditionUnit,
    ...(panelButtonId !== undefined && { panelButtonId }),
  };
}

/** "温度高于 25℃" */
export function conditionWords({
  conditionTitle = '',
  conditionValue = '',
  conditionUnit = '',
}: SmartCondition) {
  const value = String(conditionValue);
  return value && value !== none ? `${conditionTitle} ${value}${conditionUnit}` : conditionTitle;
}
