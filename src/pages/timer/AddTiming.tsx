/*
 * Lets a person set the time and repetition of a timer, and for a device also the attributes it
 * sets, then saves or deletes it. A scene gets the bare `TimingForm`; a device goes through
 * `DeviceTiming`, which loads the attributes, holds the chosen values and hands both to the same
 * form. When the form is saved, `change` checks the input and builds the body of the request.
 * After a save or a deletion the opener's `callBack` runs and the page closes.
 */
import { useState, type ReactNode } from 'react';
import { AttributeLines, keyOf } from '../../components/actions/AttributeLines';
import { removeTimer } from '../../components/ask/removeTimer';
import { RepeatField } from '../../components/form/RepeatField';
import { CardButton } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { TimeField } from '../../components/form/TimeField';
import { useAnswer, type Answer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { writeActions, type ExecuteActionMap } from '../../utils/actions';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { readRepeat } from '../../utils/repeat';
import formatTime from '../../utils/timeLabels';

/** Makes or changes a timer. One for a device also sets its attributes; one for a scene only has a time. */
export default function AddTiming() {
  const { sceneId } = useParams<'Setting_AddTiming'>();
  return sceneId ? <TimingForm /> : <DeviceTiming />;
}

function DeviceTiming() {
  const { deviceId = '', deviceStatus = {} } = useParams<'Setting_AddTiming'>();
  // Until the answer comes there are no attributes, so `power` is an empty key and nothing counts
  // as switched off.
  const loaded = useAnswer('getExecuteByDeviceId', { deviceId, type: 2 }, { isEdited: true });
  const [actions, setActions] = useState(deviceStatus);
  /** The values that decide which lines are shown. Clearing the switch keeps the lines until the next choice. */
  const [decided, setDecided] = useState(deviceStatus);

  const attributes = loaded.result ?? [];
  const power = attributes.length ? keyOf(attributes[0]) : '';
  // Only a first attribute labelled 开关 can hide the others. With `decided` at `{ status: { value:
  // '0' } }` and `status` as its key, just the switch line stays.
  const isOff = attributes[0]?.text === '开关' && sameId(decided[power]?.value, 0);
  return (
    <TimingForm loaded={loaded} actions={actions}>
      <AttributeLines
        // Lines that are hidden keep their values, which are saved, too.
        attributes={isOff ? attributes.filter(({ text }) => text === '开关') : attributes}
        value={actions}
        onChange={(next) => {
          setActions(next);
          // If the switch was cleared, its key is missing from `next` and the earlier decision
          // stands. Otherwise, clearing an "off" would bring the hidden lines back at once.
          if (power in next) setDecided(next);
        }}
      />
    </TimingForm>
  );
}

interface FormProps {
  /**
   * Absent for a scene, which has no attributes to wait for.
   */
  loaded?: Answer<'getExecuteByDeviceId'>;
  /** What the timer sets on a device. */
  actions?: ExecuteActionMap;
  children?: ReactNode;
}

function TimingForm({ loaded, actions, children }: FormProps) {
  const { title, sceneId, deviceId = '', ...timer } = useParams<'Setting_AddTiming'>();
  const { timerId, uuid, status, callBack } = timer;
  const { pop } = useNavigation();
  // An invalid date gives NaN here, which falls through to the present time just as a missing date
  // does.
  const [time, setTime] = useState(() => formatTime(timer.currentDate?.getTime() || Date.now(), 'hh:mm'));
  const [repeat, setRepeat] = useState(() => readRepeat({ type: timer.type, cyclic: timer.selects }, 1));

  // Returns the body to save, or shows a message and returns undefined. A time of "08:05" is sent
  // as the numbers 8 and 5. Type 5 is the repetition that needs chosen days. The check for
  // attributes applies only where `actions` is given, so a scene passes it and sends null as
  // `deviceStatus`.
  const change = () => {
    const [hour, minute] = time.split(':').map(Number);
    if (repeat.type === 5 && !repeat.cyclic) return void Toast.show('请选择重复周期');
    if (actions && !Object.keys(actions).length) return void Toast.show('至少添加一个属性');
    const owner = sceneId
      ? ({ businessType: 2, businessId: sceneId, operation: 1 } as const)
      : ({ businessType: 1, businessId: deviceId, operation: null } as const);
    const deviceStatus = actions ? writeActions(actions) : null;
    return { ...owner, id: timerId, uuid, status, hour, minute, ...repeat, deviceStatus };
  };

  const remove = async () => {
    // Without a `uuid`, or if `removeTimer` does not report success, the page stays open and the
    // opener is not told.
    if (!uuid || !(await removeTimer(uuid))) return;
    callBack?.();
    pop();
    Toast.show('该定时器已删除');
  };

  return (
    <SavePage
      backTitle={title}
      hiddenBorder
      loaded={loaded}
      saveTo="createTimer"
      change={change}
      onSaved={(msg) => {
        callBack?.();
        pop();
        Toast.show(msg);
      }}
    >
      {children}
      <TimeField value={time} onChange={setTime} />
      <RepeatField value={repeat} onChange={setRepeat} />
      {timerId !== undefined && <CardButton label="删除" danger onPress={() => void remove()} />}
    </SavePage>
  );
}
