/*
 * Shows the form that calls a robot: a pickup and a delivery station, a waiting time at each, and
 * whether the box needs a code. The stations are loaded once for the page, and a choice is kept as
 * a place in that list, so the station itself is looked up again on each render. Tapping a field
 * opens a picker whose choice goes into `stops`, and the footer button checks the whole form
 * before it sends `createRobotTask`. A successful call leaves the form, for the new order if its
 * id is known.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { FootButton } from '../../../components/FootButton';
import { useAnswer } from '../../../components/loading/useAnswer';
import { Page } from '../../../components/page/Page';
import { SwitchButton } from '../../../components/SwitchButton';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius, space } from '../../../config/look';
import type { Id } from '../../../contract/call';
import { useNavigation } from '../../../navigation/useNavigation';
import { chooseOne, numberEntries } from '../../../utils/choose';
import { CustomPicker, Toast } from '../../../utils/overlays';
import { CodeBoxes } from './CodeBoxes';
import { stationAt, stationTree, type StationPlace } from './stations';
import { useRobotOrder } from './useRobotOrder';

/**
 * Index 0 is the pickup and index 1 the delivery; `stops` and `[from, to]` use the same order, so
 * the three must stay in step.
 */
const ends = [
  { name: '取物站点', title: '请选择取物站点并设置停留时间', placeholder: '请选择取物点' },
  { name: '送物站点', title: '请选择送物站点并设置停留时间', placeholder: '请选择送物点' },
] as const;

interface Stop {
  /**
   * Positions of the floor, room and station in the loaded list, missing until one is chosen.
   */
  place?: StationPlace;
  /**
   * Minutes to wait; the number 5 at first, and a string once the user has picked a value.
   */
  wait: Id;
}

/** Sends a robot from one station to another. */
export default function RobotCall() {
  const { pop, replace } = useNavigation();
  // `isEdited`: the chosen stations are positions in this list, which must not change meanwhile.
  const stations = useAnswer('getRobotStation', {}, { isEdited: true });
  const [stops, setStops] = useState<Stop[]>([{ wait: 5 }, { wait: 5 }]);
  // On means that the box opens without a code, so the code boxes are hidden at first.
  const [codeSwitch, setCodeSwitch] = useState(true);
  const [verifiCodeText, setVerifiCodeText] = useState('');
  const call = useRobotOrder('createRobotTask', (result) => {
    Toast.show('召唤成功');
    // Replacing the form keeps the user from coming back to it from the order; without an id there
    // is no order to show, so the page just closes.
    if (result?.taskId === undefined) pop();
    else replace('RobotOrderDetail', { orderId: result.taskId });
  });

  // Merges into the latest state, so changing the wait of one stop keeps its place and leaves the
  // other stop alone.
  const change = (index: number, to: Partial<Stop>) =>
    setStops((now) => now.map((stop, each) => (each === index ? { ...stop, ...to } : stop)));
  const chooseStation = async (index: number) => {
    const tree = stationTree(stations.result);
    // Still counts after the reload below: `stations` is the value of this render, so its
    // `isAsking` does not yet show the new request.
    const hasFailed = stations.status === 'failed';
    if (hasFailed) stations.reload();
    // A list that failed to refresh but still has stations gets past this line and opens the
    // picker.
    if (!tree.length) return Toast.show(hasFailed || stations.isAsking ? '数据加载中，请稍后' : '暂无数据');
    const choice = await CustomPicker.open({
      title: ends[index].name,
      columns: { tree },
      widths: [1, 2, 3],
      selected: stops[index].place,
    });
    // Closing the picker without a choice keeps the former station. The positions also count
    // floors and rooms that the picker leaves out, as `stationAt` reads the unfiltered list.
    if (choice) change(index, { place: choice.values as StationPlace });
  };
  const chooseWait = async (index: number) => {
    const wait = await chooseOne(
      `${ends[index].name}停留时间`,
      numberEntries(1, 10, 'min'),
      stops[index].wait,
    );
    // Tests for undefined, which means that nothing was picked.
    if (wait !== undefined) change(index, { wait: String(wait) });
  };

  // Either one is undefined until its place is chosen, which the checks in `submit` and the
  // placeholders rely on.
  const [from, to] = stops.map(({ place }) => stationAt(stations.result, place));
  const submit = () => {
    // The checks run from the top of the form down and stop at the first gap, so one notice is
    // shown at a time.
    if (!from) return Toast.show('请选择取物站点');
    if (!to) return Toast.show('请选择送物站点');
    // Compares ids, since different stations can bear the same name.
    if (from.stationId === to.stationId) return Toast.show('取物站点不能与送物站点相同');
    if (!codeSwitch && !verifiCodeText) return Toast.show('请输入取件验证码');
    if (!codeSwitch && verifiCodeText.length < 4) return Toast.show('请输入4位取件验证码');
    // A code typed before the switch was turned on stays in the state but is sent as an empty
    // string.
    void call({
      fromStationId: from.stationId,
      fromWaitTime: stops[0].wait,
      toStationId: to.stationId,
      toWaitTime: stops[1].wait,
      toNotVerify: codeSwitch,
      toOpenCode: codeSwitch ? '' : verifiCodeText,
    });
  };

  return (
    <Page disableNight scroll title="召唤信息" footer={<FootButton isFooter text="召唤" onPress={submit} />}>
      {ends.map(({ name, title, placeholder }, index) => (
        <Card key={name} style={styles.card}>
          <Text kind="row" bold>
            {title}
          </Text>
          <View style={styles.fields}>
            <Touchable
              label={`${name}：${[from, to][index]?.stationName ?? placeholder}`}
              onPress={() => void chooseStation(index)}
              style={[styles.field, styles.station]}
            >
              <Text numberOfLines={1} color={[from, to][index] ? undefined : '#666666'} style={styles.text}>
                {[from, to][index]?.stationName ?? placeholder}
              </Text>
              <Icon name="keyboard_arrow_down" size={20} color="#8A8F99" />
            </Touchable>
            <Touchable
              label={`${name}停留时间：${stops[index].wait}min`}
              onPress={() => void chooseWait(index)}
              style={[styles.field, styles.wait]}
            >
              <Figure size={20}>{stops[index].wait}</Figure>
              <Text kind="extra" style={styles.unit}>
                min
              </Text>
              <Icon name="keyboard_arrow_down" size={20} color="#8A8F99" />
            </Touchable>
          </View>
        </Card>
      ))}
      <Card style={styles.card}>
        <View style={styles.switch}>
          <Text kind="row" bold style={styles.text}>
            无验证码取件
          </Text>
          <SwitchButton
            label="无验证码取件"
            value={codeSwitch}
            onPress={() => setCodeSwitch(!codeSwitch)}
            style={styles.knob}
          />
        </View>
        <Text kind="extra" color="#666666">
          开启后，取件时无需输入验证码即可开箱取物
        </Text>
        {!codeSwitch && <CodeBoxes value={verifiCodeText} onChange={setVerifiCodeText} />}
      </Card>
    </Page>
  );
}

/**
 * The negative margin of `switch` takes 8 off the gap of the card, which brings the explanation
 * closer to its switch.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group, gap: space.group },
  fields: { flexDirection: 'row', gap: 8 },
  field: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.card,
    paddingLeft: 16,
    paddingRight: 14,
    backgroundColor: '#F6F6F6',
  },
  station: { flex: 1, gap: 8 },
  wait: { width: 96, gap: 3 },
  text: { flex: 1 },
  unit: { flex: 1 },
  switch: { flexDirection: 'row', alignItems: 'center', marginBottom: -8 },
  knob: { paddingVertical: 4 },
});
