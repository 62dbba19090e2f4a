/*
 * Lists the light keys of an LED panel and lets the user choose the type of light for each. The
 * keys come from the `panelDetail` answer, out of the group whose `groupType` is 1. A choice goes
 * to the cloud first; once that succeeds, the answer held here is changed in place and the
 * opener's callback runs, so that the opener can bring its own data up to date.
 */
import { Row, Rows } from '../../components/form/Rows';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { useAnswer } from '../../components/loading/useAnswer';
import { Page } from '../../components/page/Page';
import type { PanelButtonRecord, PanelDetailRecord } from '../../contract/switchPanel/wiredPanel';
import { useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { chooseOne } from '../../utils/choose';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { withKey } from './presses';

const lightTypes = [
  { text: '直开灯', value: 0 },
  { text: '调光灯', value: 2 },
  { text: '冷暖灯', value: 3 },
  { text: 'RGB灯', value: 4 },
];

/** The cloud passes the change on to the panel, which may take long. */
const options = { spinner: true, timeout: 60, whenLeft: 'goOn' } as const;

/**
 * A type that is missing or not in the list counts as the first entry, so the row and the chooser
 * both have something to show.
 */
const typeOf = ({ type }: PanelButtonRecord) =>
  lightTypes.find(({ value }) => sameId(value, type)) ?? lightTypes[0];

/**
 * The default covers the time before the first answer, when `result` is undefined.
 */
const lightsOf = ({ buttonsGroup }: PanelDetailRecord = {}) =>
  buttonsGroup?.find(({ groupType }) => sameId(groupType, 1));

/** What kind of light each key of an LED panel is for. */
export default function LedButtonSetting() {
  const { title, deviceData, callBack } = useParams<'LedButtonSetting'>();
  const deviceId = deviceData?.deviceId ?? '';
  const { status, reason, result, change, reload } = useAnswer('panelDetail', { deviceId });
  const buttons = lightsOf(result)?.buttons ?? [];

  const choose = async (button: PanelButtonRecord) => {
    const { buttonId } = button;
    const type = await chooseOne('请选择灯光类型', lightTypes, typeOf(button).value);
    // Compared with undefined because 0 is a real choice, which a plain truth test would drop.
    if (type === undefined) return;
    const body = { deviceId, lights: [{ buttonId, type }] };
    if (!(await callCloud('setLightType', body, options)).ok) return;
    // Starts from the current answer rather than the one seen when the chooser opened, as it may
    // have changed during the wait.
    change((now) => withKey(now, { ...button, type }));
    callBack?.();
    Toast.show('设置成功');
  };
  return (
    <Page backTitle={title} scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} isEmpty={!buttons.length} onRetry={reload}>
        <Rows>
          {buttons.map((button) => (
            <Row
              key={button.buttonId}
              label={button.name}
              value={typeOf(button).text}
              onPress={() => void choose(button)}
            />
          ))}
        </Rows>
      </AnswerArea>
    </Page>
  );
}
