/*
 * Edits the auto-lock time as a switch and a delay, which are joined into one number again on
 * saving: the delay if on, -1 if off. A successful save refreshes the panel before this page
 * closes.
 */
import { useState } from 'react';
import { FootButton } from '../../../../components/FootButton';
import { Row, Rows, SwitchRow } from '../../../../components/form/Rows';
import { AnswerArea } from '../../../../components/loading/AnswerArea';
import { useAnswer } from '../../../../components/loading/useAnswer';
import { useSave } from '../../../../components/loading/useSave';
import { Page } from '../../../../components/page/Page';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { chooseDelay, delayText } from '../../../../utils/choose';
import { numberOf } from '../../../../utils/json';
import { Toast } from '../../../../utils/overlays';

/** Whether a lock locks itself again, and after how many seconds: 0 means at once, a negative number never. */
export default function WifiDoorLockSetting() {
  const { deviceId = '', autoLockTime, _onRefresh } = useParams<'WifiDoorLockSetting'>();
  const { pop } = useNavigation();
  const { status, reason, result, reload } = useAnswer('getWifiLockDetail', { deviceId }, { isEdited: true });
  // The cloud's value wins over the one passed by the panel, which serves until the answer comes
  // or if it lacks a time.
  const time = numberOf(result?.autoLockTime) ?? autoLockTime;
  const [chosen, setChosen] = useState<{ isOn?: boolean; delay?: number }>({});
  // Only what the person changed is in chosen; the rest follows the loaded time. A time of 30
  // gives on and 30, while -1 gives off and 0, so switching on and saving sends 0.
  const { isOn = Number(time) >= 0, delay = Math.max(Number(time), 0) } = chosen;

  const chooseTime = async () => {
    const to = await chooseDelay(delay, { maxMinutes: 14 });
    if (to !== undefined) setChosen({ isOn, delay: to });
  };
  const send = useSave('wifiLockSetting', () => {
    Toast.show('修改成功');
    _onRefresh?.();
    pop();
  });
  // With no time the delay would be NaN, so saving stays disabled until one is known.
  const isKnown = time !== undefined;
  return (
    <Page
      backTitle="自动闭锁"
      hiddenBorder
      scroll
      footer={
        <FootButton
          isFooter
          text="保存"
          disabled={!isKnown}
          onPress={() => void send({ deviceId, type: 12, autoLockTime: isOn ? delay : -1 })}
        />
      }
    >
      <AnswerArea status={isKnown ? 'ready' : status} reason={reason} isEmpty={!isKnown} onRetry={reload}>
        <Rows>
          <SwitchRow label="自动闭锁" value={isOn} onPress={() => setChosen({ ...chosen, isOn: !isOn })} />
          {isOn && <Row label="延迟时间" value={delayText(delay)} onPress={() => void chooseTime()} />}
        </Rows>
      </AnswerArea>
    </Page>
  );
}
