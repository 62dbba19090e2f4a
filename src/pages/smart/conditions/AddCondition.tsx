/*
 * Offers five kinds of conditions and passes the caller's callback on to the screen that builds
 * the chosen one. Weather, period, device and scene screens close themselves together with this
 * menu, while the time screen leaves closing to the callback given here. Times and periods can
 * carry a reason against them, taken from the relation and the conditions already present.
 */
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { KindMenu } from '../KindMenu';
import { reasonAgainst } from '../rule';

/** The menu of the kinds of conditions that an automation can get. */
export default function AddCondition() {
  const {
    conditionType,
    conditionRelation = 1,
    conditionList,
    callBack,
    ...place
  } = useParams<'AddCondition'>();
  const { push, closeAbove, pop } = useNavigation();
  const pick = { callBack: callBack! };
  // Reasons are looked up only when the menu was opened with `conditionType` 1; otherwise both
  // kinds go without one. A missing relation counts as 1.
  const against = (kind: 1 | 3) =>
    conditionType === 1 ? reasonAgainst(kind, conditionRelation, conditionList) : undefined;
  const addTime = () =>
    push('SmartTiming', {
      title: '添加定时作为条件',
      // The time screen does not pop itself. What lies above the menu is closed first, then the
      // menu, and only then does the caller get the time.
      callBack: (time) => {
        closeAbove();
        pop();
        callBack?.(time);
      },
    });
  return (
    <KindMenu
      title="添加条件"
      heading="如果满足某个条件时"
      kinds={[
        {
          icon: 'partly_cloudy_day',
          text: '室外天气',
          tip: '选择一个室外天气作为执行条件，例: 室外天气是 雨天。',
          onPress: () => push('SmartOutdoorWeather', pick),
        },
        {
          icon: 'schedule',
          text: '定时',
          tip: '选择一个时间点作为执行条件，例：每天9 : 00 ',
          reason: against(3),
          onPress: addTime,
        },
        {
          icon: 'nest_clock_farsight_analog',
          text: '时间段',
          tip: '选择一个时间段作为执行条件，例：每周一至周五 9 : 00 - 12 : 00',
          reason: against(1),
          onPress: () => push('SmartDuring', pick),
        },
        {
          icon: 'home_iot_device',
          text: '全部设备',
          tip: '选择一个设备的属性或数值作为执行条件，例：环境监测PM2.5浓度高于150时',
          onPress: () => push('SmartDevices', { ...place, ...pick }),
        },
        {
          icon: 'wand_stars',
          text: '场景',
          tip: '选择一个场景作为触发条件',
          // The existing conditions go along so that the scene screen can refuse one that was
          // already added.
          onPress: () => push('SmartScene', { ...place, conditionList, ...pick }),
        },
      ]}
    />
  );
}
