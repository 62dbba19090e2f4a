/*
 * Follows one robot on the map of its floor and shows its state, battery, connection and load in a
 * sheet below. The list of robots comes first, and its first entry is shown until the user picks
 * another one. The id of that robot drives `useRobotPlace`, whose `floor` goes to the map and
 * whose `info` fills the four items. The list and the place fail separately, and each has its own
 * way to try again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { useAnswer } from '../../../components/loading/useAnswer';
import { AlwaysLight } from '../../../components/page/AlwaysLight';
import { Page } from '../../../components/page/Page';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius } from '../../../config/look';
import { Colors, ColorsLight } from '../../../config/palettes';
import type { RobotRecord } from '../../../contract/device/robot';
import { airy } from '../../../native/screen/screen';
import { useLowerEdge } from '../../../native/screen/lowerEdge';
import { numberOf } from '../../../utils/json';
import { COVERED, FloorMap } from './FloorMap';
import { chooseRobot } from './RobotPickerModal';
import { useRobotPlace } from './useRobotPlace';

/**
 * A state that is not listed here is shown as the cloud sent it.
 */
const states: Partial<Record<string, string>> = {
  Service: '服务中',
  Shutdown: '关机',
  Maintenance: '维护中',
  Broken: '故障',
};

/** Where a robot is on the map of its floor, and its state. */
export default function RobotLocation() {
  const edge = useLowerEdge();
  const robots = useAnswer('getRobotList', {});
  const list = robots.result?.data ?? [];
  // Holds only what the user picked; while it is undefined, the shown robot is the first of the
  // list.
  const [isSelected, setSelected] = useState<RobotRecord>();
  const robot = isSelected ?? list[0];
  // If the list cannot be loaded, the place is asked for without an id: the cloud may know which robot is meant.
  const isKnown = robot || !robots.isAsking;
  // Undefined holds the request back while the list is still loading, as the robot to ask for is
  // not known yet.
  const { info, floor, retry } = useRobotPlace(isKnown ? { robotId: robot?.robotId } : undefined);
  const { robotStatus = '', serverStatus, locationOrderInfoList } = info ?? {};
  // Undefined when there is no readable number, which shows as a dash and not as 0%.
  const battery = numberOf(info?.battery);

  const choose = async () => {
    const chosen = await chooseRobot({ title: '请选择机器人', isSelected: robot, dataSource: list });
    // Closing the sheet without a choice keeps the robot shown so far.
    if (chosen) setSelected(chosen);
  };
  // An empty text becomes a dash below. The battery may come as a negative number, so -76 reads
  // 76%. The package item stays a dash until `info` is there; after that, a missing or empty order
  // list means that nothing is carried.
  const items: [icon: IconName, text?: string][] = [
    ['smart_toy', states[robotStatus] ?? robotStatus],
    ['battery_horiz_050', battery === undefined ? undefined : `${Math.abs(battery)}%`],
    ['wifi', serverStatus === 'Service' ? '在线' : serverStatus],
    ['package_2', info && (locationOrderInfoList?.length ? '有' : '无')],
  ];
  // With no robot to show once the list has stopped loading, the name row turns into a button that
  // reloads the list; otherwise it opens the picker.
  return (
    <Page backTitle="实时状态" background={ColorsLight.themeBaseBg}>
      <AlwaysLight>
        <FloorMap floor={floor} robotId={robot?.robotId} onRetry={retry} />
        <ScrollView style={styles.sheet} contentContainerStyle={{ paddingBottom: edge }}>
          {!robot && !robots.isAsking ? (
            <Touchable onPress={robots.reload} style={styles.name}>
              <Text kind="row" bold color={ColorsLight.blue}>
                {robots.status === 'failed' ? (robots.reason ?? '网络错误,刷新重试') : '暂无数据'}
              </Text>
            </Touchable>
          ) : (
            <Touchable onPress={() => void choose()} style={styles.name}>
              <View style={styles.dot} />
              <Figure size={22} numberOfLines={1} style={styles.id}>
                {robot?.robotId}
              </Figure>
              <Icon name="keyboard_arrow_down" size={22} color="#8A8F99" />
            </Touchable>
          )}
          <View style={styles.items}>
            {items.map(([icon, text]) => (
              <View key={icon} style={styles.item}>
                <Icon name={icon} size={22} color="#8A8F99" />
                <Text kind="row" bold numberOfLines={1} style={styles.text}>
                  {text || '-'}
                </Text>
              </View>
            ))}
          </View>
        </ScrollView>
      </AlwaysLight>
    </Page>
  );
}

/**
 * The sheet is pulled up by `COVERED`, so its round corners lie over the lower edge of the map.
 * Items are half as wide as the sheet and wrap into two rows of two.
 */
const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    marginTop: -COVERED,
    borderTopLeftRadius: radius.panel,
    borderTopRightRadius: radius.panel,
    paddingHorizontal: 24,
    paddingTop: airy(20),
    backgroundColor: Colors.white,
  },
  name: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.themBgRed },
  id: { flexShrink: 1 },
  items: { flexDirection: 'row', flexWrap: 'wrap' },
  item: { width: '50%', height: airy(54), flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
});
