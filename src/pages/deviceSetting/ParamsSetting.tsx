/*
 * Shows a device's parameters as rows and sends a newly chosen value to the cloud. The device's
 * type picks one of two components, as relays and outdoor units have different requests and
 * answers. Both follow the same path: offer the values, send the chosen one, and on success write
 * it into the loaded answer so that the row changes without another fetch.
 */
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { CardButton, Row, Rows } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { fit } from '../../network/answers';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { RelayParameter, UnitParameter } from '../../contract/device/parameters';
import { chooseOne } from '../../utils/choose';
import { sameId } from '../../utils/ids';
import { numberOf, parseJson } from '../../utils/json';
import { Alert, Toast } from '../../utils/overlays';

/** Parameters that the cloud describes, of a relay or of an outdoor unit. */
export default function ParamsSetting() {
  const { deviceData: { id = '', attributeTypeName } = {} } = useParams<'Setting_ParamsSetting'>();
  // Two components and not one with a condition, because each calls its own request hook, and
  // hooks must not be called conditionally.
  return attributeTypeName === 'out-air-condition' ? <UnitParameters id={id} /> : <RelayParameters id={id} />;
}

/**
 * The relay's lists arrive as JSON text inside the answer. A missing text gives an empty list.
 */
const readList = <Entry,>(text?: string) => fit(parseJson<Entry[]>(text, [])) as Entry[];

/** From `min` in steps of 1; `max` is always the last, also when no step meets it. */
function levels(min: number, max: number) {
  // From 1 to 3.5 this gives 1, 2, 3 and 3.5. If min equals max, the loop adds nothing and that
  // one value is left.
  const values = [];
  for (let value = min; value < max; value++) values.push(value);
  return [...values, max].map((value) => ({ text: String(value), value }));
}

function RelayParameters({ id }: { id: Id }) {
  const { status, reason, result, change, reload } = useAnswer('getRelay1pInfo', { deviceId: id });
  // Drops parameters without a numeric range, since choose builds its list of levels from both
  // ends.
  const parameters = readList<RelayParameter>(result?.relay1pDefaultConfig).filter(
    ({ min, max }) => numberOf(min) !== undefined && numberOf(max) !== undefined,
  );
  const values = readList<{ type: Id; value: Id }>(result?.relay1pConfig);
  // The configured value wins, and the parameter's default fills in when none is stored. The types
  // are compared with sameId because the two lists may write the same id as a number or as text.
  const valueOf = (parameter: RelayParameter) =>
    numberOf(values.find(({ type }) => sameId(type, parameter.type))?.value) ?? parameter.default;

  const choose = async (parameter: RelayParameter) => {
    const { type, name, min, max } = parameter;
    const value = await chooseOne(name, levels(Number(min), Number(max)), valueOf(parameter));
    if (value === undefined) return;
    if (!(await callCloud('controlCommon', { type, value, id }, { spinner: true })).ok) return;
    // Starts from the latest answer and not from the values of this render, so a change made
    // meanwhile is kept. The old entry of this type is taken out before the new one is added,
    // which leaves one per type, and the list goes back to text as readList expects.
    change((now) => {
      const others = readList<{ type: Id }>(now?.relay1pConfig).filter((each) => !sameId(each.type, type));
      return { ...now, relay1pConfig: JSON.stringify([...others, { type, value }]) };
    });
  };
  // For commands that carry no value of their own, hence the 0. It loads again afterwards because
  // the effect on the parameters cannot be worked out here.
  const command = async (type: 7 | 8, question: string) => {
    if (!(await Alert.confirm(question))) return;
    if (!(await callCloud('controlCommon', { type, value: 0, id }, { spinner: true })).ok) return;
    Toast.show('指令已下发');
    reload();
  };
  return (
    <Page title="参数配置" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Rows>
          {parameters.map((parameter) => (
            <Row
              key={parameter.type}
              label={parameter.name}
              value={`${valueOf(parameter) ?? '--'}${parameter.unit ?? ''}`}
              onPress={() => void choose(parameter)}
            />
          ))}
        </Rows>
        <CardButton label="电量清零" onPress={() => void command(8, '确定将电量清零?')} />
        <CardButton label="恢复出厂设置" danger onPress={() => void command(7, '确定恢复出厂设置?')} />
      </AnswerArea>
    </Page>
  );
}

function UnitParameters({ id }: { id: Id }) {
  const { status, reason, result = [], change, reload } = useAnswer('outAirSettingInfo', { deviceId: id });

  // Texts and values are two lists matched by position.
  const choose = async ({ key, text, cmdText = [], cmdValue = [], currentValue }: UnitParameter) => {
    // Gaps are skipped inside flatMap, not filtered out beforehand, so the index still points at
    // the right text. With values 0, undefined and 2, the last keeps the third text. A value
    // without a text shows itself.
    const entries = cmdValue.flatMap((value, index) =>
      value === undefined ? [] : { text: cmdText[index] ?? String(value), value },
    );
    const value = await chooseOne(text, entries, currentValue);
    if (value === undefined) return;
    // Here the parameter's key is the name of the field sent, unlike the relay's pair of type and
    // value.
    if (!(await callCloud('controlCommon', { [key]: value, id }, { spinner: true })).ok) return;
    change((now = []) => now.map((each) => (each.key === key ? { ...each, currentValue: value } : each)));
  };
  // Each row looks up its current value among the possible ones and shows the text at that
  // position. A value that is not found gives -1, and so an empty value.
  return (
    <Page title="参数配置" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} isEmpty={!result.length} onRetry={reload}>
        <Rows>
          {result.map((parameter) => (
            <Row
              key={parameter.key}
              label={parameter.text}
              value={parameter.cmdText?.[parameter.cmdValue?.indexOf(parameter.currentValue ?? '') ?? -1]}
              onPress={() => void choose(parameter)}
            />
          ))}
        </Rows>
      </AnswerArea>
    </Page>
  );
}
