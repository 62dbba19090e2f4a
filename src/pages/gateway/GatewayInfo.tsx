/*
 * Shows the details of one controller and, for the types listed in `protections`, a card that
 * reads and writes its settings. The details in `info` are requested for the page itself, while
 * the settings in `config` are fetched only when the user presses a query button. The three cards
 * share `useConfig` for both directions. `Temperature` and `Current` put their texts and checks
 * into a `LimitCard`, which passes a typed value on only if it has no fault; `Channels` sends its
 * set of ticks as a whole.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { Field } from '../../components/form/Field';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import { Row, Rows } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { isIOS } from '../../native/platform';
import { callCloud } from '../../network/callCloud';
import type { BodyOf } from '../../contract';
import type { Id } from '../../contract/call';
import type { ControllerConfig, ControllerInfo } from '../../contract/gateway/gatewayDevices';
import { useTheme } from '../../store/hooks';
import { hasId, toggleId } from '../../utils/ids';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { currentFault, temperatureFault } from './protection';

/** The cloud sends 0 for an unknown value. */
const known = (value?: Id) => (value && Number(value) !== 0 ? String(value) : '');
/**
 * 45 with '℃' gives '45℃'; 0, '0', an empty text and undefined give '-'.
 */
const reading = (value: Id | undefined, unit: string) => (known(value) ? `${value}${unit}` : '-');

/** A controller of a multi-function gateway, with the limits that protect it. */
export default function GatewayInfo() {
  const { deviceId = '', title } = useParams<'GatewayInfo'>();
  const { status, reason, result: info = {}, reload } = useAnswer('contronInfo', { deviceId });
  // A type sent as the text '2' finds `Current`. Before the answer the type is undefined, which
  // becomes NaN and finds nothing, so no card is drawn. The capital letter is needed for JSX to
  // take it as a component.
  const Protection = protections[Number(info.type)];
  return (
    <Page backTitle={title} hiddenBorder scroll footer={<FootButton isFooter disabled text="升级" />}>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Rows>
          <Row label="序列号" value={info.controllerSerialNumber} />
          <Row label="控制器名称" value={info.controllerName} />
          <Row label="版本号" value={info.controllerVersion} />
          <Row label="序号" value={known(info.index)} />
        </Rows>
        {Protection && <Protection deviceId={deviceId} info={info} />}
      </AnswerArea>
    </Page>
  );
}

interface Props {
  deviceId: Id;
  info: ControllerInfo;
}

/**
 * The body without the two fields that `distribute` fills in, so that a card names just the
 * setting it changes.
 */
type Setting = BodyOf<'contronDistribute'> extends infer Body ? Omit<Body, 'deviceId' | 'type'> : never;

/** The settings stored in the controller; `config` is undefined until `query` has asked for them. */
function useConfig({ deviceId, info: { type = 0 } }: Props) {
  const [config, setConfig] = useState<ControllerConfig>();
  // Stores the settings and also returns them, because `config` in the running closure stays old
  // after `setConfig`. Undefined means that the request failed; settings from an earlier query are
  // then kept.
  const query = async () => {
    const answer = await callCloud(
      'contronQuery',
      { deviceId, type },
      { spinner: true, whenLeft: 'end', timeout: 60 },
    );
    if (!answer.ok) return undefined;
    // An answer without a result becomes {}, which still counts as asked: the cards then show '-'
    // for their readings and not an empty space.
    setConfig(answer.result ?? {});
    return answer.result ?? {};
  };
  // Leaves `config` alone, so the readings on the card are those of the last query until the user
  // asks again.
  const distribute = async (setting: Setting) => {
    const body = { deviceId, type, ...setting } as BodyOf<'contronDistribute'>;
    const answer = await callCloud('contronDistribute', body, { spinner: true });
    if (answer.ok) Toast.show('操作成功');
  };
  return { config, query, distribute };
}

interface LimitProps {
  /** Texts of the buttons that set the limit and ask the controller for it. */
  setText: string;
  queryText: string;
  unit: string;
  /**
   * Shown as the placeholder only; checking against it is up to `faultOf`.
   */
  limit?: string;
  /** Returns why a text can't be set. */
  faultOf: (text: string) => string | undefined;
  /**
   * Gets the text exactly as typed, and only after `faultOf` has returned nothing.
   */
  onSet: (text: string) => void;
  onQuery: () => void;
  /** The values that the controller has answered. */
  children: ReactNode;
}

/**
 * Knows neither the request nor the meaning of the value: the caller supplies texts, unit, check
 * and both actions. The typed text stays in the field after it has been set.
 */
function LimitCard({ setText, queryText, unit, limit, faultOf, onSet, onQuery, children }: LimitProps) {
  const { tones } = useTheme();
  const [text, setTyped] = useState('');
  // An empty field is handed to `faultOf` like any other text; there is no separate test for it
  // here.
  const save = () => {
    const fault = faultOf(text);
    if (fault) Toast.show(fault);
    else onSet(text);
  };
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Button text={setText} onPress={save} style={styles.button} />
        <Field
          accessibilityLabel={setText}
          value={text}
          onChangeText={setTyped}
          placeholder={limit}
          maxLength={5}
          // The numeric keyboard of iPhones has no minus sign.
          keyboardType={isIOS ? 'numbers-and-punctuation' : 'numeric'}
          figures
          style={[styles.field, { backgroundColor: tones.well }]}
        />
        <Text kind="row">{unit}</Text>
      </View>
      <View style={styles.line}>
        <Button quiet text={queryText} onPress={onQuery} style={styles.button} />
        <View style={styles.readings}>{children}</View>
      </View>
    </Card>
  );
}

/**
 * `temperatureLimit` is used twice, as the placeholder and for the check, so the user sees the
 * same limit that the text is checked against. The readings appear after the first successful
 * query.
 */
function Temperature(props: Props) {
  const { config, query, distribute } = useConfig(props);
  const { temperatureLimit } = props.info;
  return (
    <LimitCard
      setText="保护温度设置"
      queryText="查询温度"
      unit="℃"
      limit={temperatureLimit}
      faultOf={(text) => temperatureFault(text, temperatureLimit)}
      onSet={(temperature) => void distribute({ temperature })}
      onQuery={() => void query()}
    >
      {config && (
        <>
          <Text kind="extra">保护温度:{reading(config.temperature, '℃')}</Text>
          <Text kind="extra">两侧温度:{reading(config.sidesTemperature, '℃')}</Text>
        </>
      )}
    </LimitCard>
  );
}

function Current(props: Props) {
  const { config, query, distribute } = useConfig(props);
  const { currentLimit } = props.info;
  // The placeholder has to be text, hence `toString`, while the check takes the limit as it came.
  // `overloadCurrentOne` and `overloadCurrentTwo` are shown as sent, without a unit, and are left
  // out when empty.
  return (
    <LimitCard
      setText="过载电流设置"
      queryText="查询电流"
      unit="A"
      limit={currentLimit?.toString()}
      faultOf={(text) => currentFault(text, currentLimit)}
      onSet={(overloadCurrent) => void distribute({ overloadCurrent })}
      onQuery={() => void query()}
    >
      {config && (
        <>
          <Text kind="extra">过载电流:{reading(config.overloadCurrent, 'A')}</Text>
          {config.overloadCurrentOne ? <Text kind="extra">{config.overloadCurrentOne}</Text> : null}
          {config.overloadCurrentTwo ? <Text kind="extra">{config.overloadCurrentTwo}</Text> : null}
        </>
      )}
    </LimitCard>
  );
}

/**
 * Indices 0 to 15, as they are sent to the controller; the grid labels them 1 to 16.
 */
const channels = Array.from({ length: 16 }, (_, index) => index);

/** All channels are written at once: none can be changed before the controller has told their state. */
function Channels(props: Props) {
  const { tones } = useTheme();
  const { config, query, distribute } = useConfig(props);
  // Indices of the ticked channels, which are the reset switches. Each successful query replaces
  // them, along with ticks that weren't saved.
  const [resets, setResets] = useState<number[]>([]);
  const ask = async () => {
    const answer = await query();
    // An index for which `numberOf` gives no value becomes [], which `flatMap` drops. A missing
    // list clears all ticks.
    if (answer) setResets((answer.checkList ?? []).flatMap(({ index }) => numberOf(index) ?? []));
  };
  // Goes through `channels` and not `resets`, so the entries are in ascending order whatever the
  // order of ticking: [5, 0] is sent as index 0, then 5. Unticked channels are simply absent, and
  // with no ticks the list is empty.
  const save = () =>
    void distribute({
      checkList: channels.filter((index) => hasId(resets, index)).map((index) => ({ index })),
    });
  // Saving is disabled until `config` exists, because a list sent before that would overwrite
  // channels whose state is unknown. In the legend, the position in the array serves as the tick:
  // 0 draws the empty one for an ordinary switch, 1 the ticked one for a reset switch.
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Button quiet text="类型查询" onPress={() => void ask()} style={styles.half} />
        <Button text="类型配置" disabled={!config} onPress={save} style={styles.half} />
      </View>
      {config && (
        <>
          <View style={styles.grid}>
            {channels.map((index) => (
              <Touchable
                key={index}
                accessibilityRole="checkbox"
                accessibilityState={{ checked: hasId(resets, index) }}
                onPress={() => setResets(toggleId(resets, index))}
                style={styles.channel}
              >
                <Text>{index + 1}</Text>
                <Tick on={hasId(resets, index)} />
              </Touchable>
            ))}
          </View>
          {['表示普通开关', '表示复位开关'].map((text, isReset) => (
            <View key={text} style={styles.legend}>
              <Tick on={Boolean(isReset)} size={18} />
              <Text kind="extra" color={tones.second}>
                {text}
              </Text>
            </View>
          ))}
        </>
      )}
    </Card>
  );
}

/** By the controller's `type`. */
const protections: Partial<Record<number, (props: Props) => ReactNode>> = {
  1: Temperature,
  2: Current,
  3: Channels,
};

/**
 * Both buttons of a `LimitCard` are 140 wide, so the field and the readings start at the same
 * place. A `channel` takes a quarter of the width, which puts the 16 channels in four rows of
 * four.
 */
const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: space.page, marginTop: space.group },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { width: 140, paddingHorizontal: 8 },
  half: { flex: 1 },
  field: { flex: 1, height: 44, paddingHorizontal: 12 },
  readings: { flex: 1, gap: 4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  channel: { width: '25%', height: 64, alignItems: 'center', justifyContent: 'center', gap: 6 },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
