import { useRef, useState } from 'react';
import { Row, Rows, SwitchRow } from '../../../components/form/Rows';
import { Page } from '../../../components/page/Page';
import type { Id } from '../../../contract/call';
import { useParams } from '../../../navigation/useNavigation';

/** Sends the new value to the device, and returns whether it was accepted. */
type Tell = (value: number) => Promise<boolean>;

export interface BleAirconditionSettingParams {
  deviceId?: Id;
  lock: number;
  sleep: number;
  /** The valve for fresh air, which can only be read. */
  exchange: number;
  lockCb: Tell;
  sleepCb: Tell;
}

/** Rarely changed settings of an air conditioner. `lockCb` and `sleepCb` have its panel send the commands. */
export default function BleAirconditionSetting() {
  const { lock = 0, sleep = 0, exchange, lockCb, sleepCb } = useParams<'BleAirconditionSetting'>();
  return (
    <Page backTitle="配置" hiddenBorder scroll>
      <Rows>
        <Setting label="设备锁定" value={lock} tell={lockCb} />
        <Setting label="睡眠模式" value={sleep} tell={sleepCb} />
        <Row label="通气阀" value={exchange === 1 ? '已开启' : '已关闭'} />
      </Rows>
    </Page>
  );
}

/** Shows the new value at once, and goes back when the device didn't take it. */
function Setting({ label, value, tell }: { label: string; value: number; tell?: Tell }) {
  const [shown, setShown] = useState(value);
  const taken = useRef(value);
  const toggle = async () => {
    const next = shown ? 0 : 1;
    setShown(next);
    if (await tell?.(next)) taken.current = next;
    else setShown((now) => (now === next ? taken.current : now));
  };
  return <SwitchRow label={label} value={shown} onPress={() => void toggle()} />;
}
