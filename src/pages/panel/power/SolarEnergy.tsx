/*
 * Shows what the cloud reports of one charger as labelled rows and sends it start and stop
 * commands. One table, `readings`, gives the labels, their order and the fields to read, so the
 * panel's state is keyed by the very labels on screen. A press goes through `charge`, which sends
 * the command and, once that is accepted, loads the status anew. The commanded `status` is not
 * among the readings, so nothing is changed locally in between.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { gone, reading } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius, space } from '../../../config/look';
import { BottomSafeMargin, deviceHeight } from '../../../native/screen/screen';
import { useNavigation } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

/** Readings by their labels, in display order. */
const readings = {
  充电模式: reading('wChgMode'),
  输入电压: reading('wPvVolt'),
  实时电池电压: reading('wrealBatVolt'),
  实时充电电流: reading('wrealBatCurr'),
  '实时 Load 电压': reading('wLoadVolt'),
  '实时 Load 电流': reading('wLoadCurr'),
  实时充电功率: reading('wrealPower'),
  '实时 Load 功率': reading('wLoadPower'),
  实时电池温度: reading('wBatTemp'),
  实时内部温度: reading('wInnerTemp'),
  电池电量: reading('wBatCap'),
  'CO2 减排': reading('dwCO2'),
  故障信息详细: reading('wFault'),
};

/**
 * `fields` and `without` both come from `readings`, so a new row needs one new line there and
 * nothing here. The device's id travels as `deviceId`, as in `{ deviceId: 12, status: 0 }`.
 */
const charger: PanelSpec<Record<keyof typeof readings, string>> = {
  fields: readings,
  without: gone(readings),
  needsText: true,
  every: 10,
  send: sendCommand('deviceId'),
};

/**
 * `status` is the value sent to the charger. `text` is also the React key, so it must stay unique.
 */
const buttons = [
  { text: '停止充电', icon: 'stop', color: '#E0213A', status: 0 },
  { text: '开始充电', icon: 'play_arrow', color: '#16806A', status: 1 },
] as const;

/** The readings of a solar charger, and the buttons that start and stop charging. */
export default function SolarEnergy() {
  const panel = usePanel(charger);
  const { isOpen } = useNavigation();
  const { colors, tones } = useTheme();
  const charge = async (status: number) => {
    // `isOpen` is asked after the wait, since the page may have been left meanwhile; the toast
    // would then appear over another page. A command that fails ends here too, without a reload.
    if (!(await panel.send({ status })) || !isOpen()) return;
    Toast.show('操作成功');
    void panel.reload();
  };
  // The labels are not integer-like keys, so `Object.entries` keeps the order of the table.
  // `clear` is set on the fault row alone, and there only for a real text: "电池过压" sets it, "-" and
  // "无" don't.
  return (
    <Panel panel={panel}>
      <View style={[styles.frame, { backgroundColor: colors.themeBg, borderColor: colors.sktBg }]}>
        <ScrollView contentContainerStyle={styles.list}>
          {Object.entries(panel.state).map(([name, value], index) => (
            <Reported
              key={name}
              clear={name === '故障信息详细' && value !== '-' && value !== '无'}
              style={[styles.row, index > 0 && { borderTopWidth: 1, borderColor: tones.line }]}
            >
              <Text>{`${name} : `}</Text>
              <Text kind="row" bold numberOfLines={2} style={styles.value}>
                {value}
              </Text>
            </Reported>
          ))}
        </ScrollView>
      </View>
      <View style={styles.buttons}>
        {buttons.map(({ text, icon, color, status }) => (
          <Touchable
            key={text}
            onPress={() => void charge(status)}
            style={[styles.button, { backgroundColor: color }]}
          >
            <Icon name={icon} filled size={22} color="#FFFFFF" />
            <Text kind="dialog" bold color="#FFFFFF">
              {text}
            </Text>
          </Touchable>
        ))}
      </View>
    </Panel>
  );
}

/**
 * The frame asks for 60% of the screen's height but may shrink, so the buttons keep their minimum
 * on a low screen. Of that minimum, 76 is for the 52 high buttons, which leaves 12 above and
 * below, and the bottom margin is added as padding.
 */
const styles = StyleSheet.create({
  frame: {
    flexShrink: 1,
    height: deviceHeight * 0.6,
    marginTop: deviceHeight * 0.05,
    marginHorizontal: space.page,
    borderWidth: 3,
    borderRadius: radius.alert,
  },
  list: { paddingHorizontal: 16, paddingVertical: 6 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  value: { maxWidth: '60%', textAlign: 'right' },
  buttons: {
    flexGrow: 1,
    minHeight: 76 + BottomSafeMargin,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tile,
    paddingHorizontal: space.page,
    paddingBottom: BottomSafeMargin,
  },
  button: {
    flex: 1,
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 26,
  },
});
