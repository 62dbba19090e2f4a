/*
 * Shows the notification settings and sends each change to the cloud together with the other
 * settings loaded before. What is shown and what is saved are worked out apart: the switches use
 * values with defaults, `save` the loaded config. The shown config changes only after the cloud
 * agrees, so a refused change leaves the switch where it was.
 */
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { Row, Rows, SwitchRow } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import type { MessageConfig } from '../../contract/message/pushSetting';
import { numberEntries } from '../../utils/choose';
import { CustomPicker } from '../../utils/overlays';

/**
 * Whatever Number does not turn into 1 counts as off: '1' and true give 1, while '0', 2 and
 * undefined give 0.
 */
const flag = (value: unknown): 0 | 1 => (Number(value) === 1 ? 1 : 0);
const hours = numberEntries(0, 23, ':00');

/** Which notifications the person gets, and the hours without any. Every change is saved at once. */
export default function MessageSetting() {
  const { navigate } = useNavigation();
  const { status, reason, result: config, change, reload } = useAnswer('getConfig', {});
  // Without saved hours the row reads 23:00-7:00, a span over midnight. The switch for these hours
  // sends them along with its own change, so from then on they are saved ones.
  const { dndTimeStart: start = 23, dndTimeEnd: end = 7 } = config ?? {};
  const jpushSystematic = flag(config?.jpushSystematic);
  // Missing means on here and for `isDnd`, but off for `jpushSystematic`.
  const jpushAlarm = flag(config?.jpushAlarm ?? 1);
  const isDnd = flag(config?.isDnd ?? 1);

  const save = async (changes: MessageConfig) => {
    // Missing fields show their defaults, but these are not saved, since nobody has chosen them.
    const { jpushSystematic, jpushAlarm, isDnd, dndTimeStart, dndTimeEnd } = { ...config, ...changes };
    // Picks these five fields, so anything else in the loaded config is not sent back.
    const next = { jpushSystematic, jpushAlarm, isDnd, dndTimeStart, dndTimeEnd };
    // The cloud gets `isDnd` as a boolean, while the config here keeps 0 or 1. Undefined stays
    // undefined, or a setting nobody has made would be sent as false.
    const sent = { ...next, isDnd: isDnd === undefined ? undefined : flag(isDnd) === 1 };
    const { ok } = await callCloud('setConfig', sent, { spinner: true });
    // Merges into the value handed in rather than into `config` of this render, which may be older
    // by the time the answer comes.
    if (ok) change((now) => ({ ...now, ...changes }));
    return ok;
  };
  const chooseHours = async () => {
    const choice = await CustomPicker.open<[number, number]>({
      title: '请选择免打扰时间段',
      columns: [hours, hours],
      selected: [start, end],
    });
    // Nothing is saved when the picker gives no choice.
    if (choice) void save({ dndTimeStart: choice.values[0], dndTimeEnd: choice.values[1] });
  };
  return (
    <Page title="消息设置" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} isEmpty={!config} onRetry={reload}>
        <Rows>
          <SwitchRow
            label="系统通知"
            value={jpushSystematic}
            onPress={() => void save({ jpushSystematic: jpushSystematic ? 0 : 1 })}
          />
          <SwitchRow
            label="设备通知"
            value={jpushAlarm}
            onPress={() => void save({ jpushAlarm: jpushAlarm ? 0 : 1 })}
          />
          <Row
            label="设备通知管理"
            onPress={() =>
              navigate('DeviceMessageManage', {
                jpushAlarm,
                // Returns the promise of `save`, so the other page can learn whether the cloud
                // took the change.
                callBack: (jpushAlarm) => save({ jpushAlarm }),
              })
            }
          />
          <SwitchRow
            label="消息免打扰"
            value={isDnd}
            onPress={() => void save({ isDnd: isDnd ? 0 : 1, dndTimeStart: start, dndTimeEnd: end })}
          />
          {isDnd === 1 && (
            <Row label="免打扰时段" value={`${start}:00-${end}:00`} onPress={() => void chooseHours()} />
          )}
        </Rows>
      </AnswerArea>
    </Page>
  );
}
