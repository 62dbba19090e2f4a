/*
 * Draws a panel's keys as tiles in two columns and sends a command when one is tapped. Zigbee
 * panels use other cloud calls than the rest, both for loading the keys and for the command, but
 * both answers are read as the same PanelKeys. That answer also brings the gatewayId, which the
 * key settings in the footer need. Those settings get reload as their callBack, so that they can
 * have the keys loaded again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { useAnswer } from '../../components/loading/useAnswer';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { Colors } from '../../config/palettes';
import type { PanelKey, PanelKeys } from '../../contract/switchPanel/wallKey';
import { BottomSafeMargin, deviceHeight } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { Glass } from './Glass';

/** The keys of a Wi-Fi or Zigbee panel: a tap does what a press on the wall would do. */
export default function SmartPanel() {
  const { title, deviceData } = useParams<'SmartPanel'>();
  const { deviceId = '', deviceName = '', attributeTypeName } = deviceData ?? {};
  const { push, isOpen } = useNavigation();
  const { colors, tones } = useTheme();
  // Undefined until the settings screen reports a new name through nameCallBack. From then on it
  // wins over the title and deviceName, which are still those from the time of opening.
  const [renamed, setName] = useState<string>();
  const isZigbee = attributeTypeName === 'zigbee-panel';
  // Both hooks run in each render, as React requires the same hooks in the same order. The one
  // that doesn't fit the panel gets undefined for its parameters, and its answer is not used.
  const zigbee = useAnswer('getCurrentZigbeePanelButtonList', isZigbee ? { id: deviceId } : undefined);
  const wifi = useAnswer('getDeviceStatus', isZigbee ? undefined : { deviceId });
  const { status, reason, result, reload } = isZigbee ? zigbee : wifi;
  // Before an answer is there, this gives no keys and no gatewayId, and openKeys relies on the
  // latter.
  const { ledList = [], gatewayId } = (result ?? {}) as PanelKeys;

  const press = async ({ id }: PanelKey) => {
    const { ok } = await callCloud(isZigbee ? 'controlCommon' : 'panelLedOperation', { id });
    // The person may have left during the wait, so the toast depends on isOpen as it is after the
    // answer.
    if (ok && isOpen()) Toast.show('指令发送成功');
  };
  // The footer can be tapped in any state of loading. Without a gatewayId there is nothing to
  // open, so the tap ends in a toast and the person has to tap again later.
  const openKeys = () => {
    if (gatewayId === undefined) {
      // A request that is under way is left to finish. After a failure, the tap itself starts a
      // new one.
      if (status !== 'loading') reload();
      return Toast.show('数据加载中,请稍后');
    }
    const name = renamed ?? deviceName;
    push('WifiPanelButtonList', {
      getwayData: { id: gatewayId, name },
      title: name,
      showSetting: !isZigbee,
      attributeType: attributeTypeName,
      callBack: reload,
    });
  };
  return (
    <Page
      backTitle={renamed ?? title}
      scroll={status === 'ready'}
      buttonArrays={[
        {
          icon: 'settings',
          label: '设置',
          onPress: () => push('DeviceSetting', { deviceData, nameCallBack: setName }),
        },
      ]}
      footer={
        <Touchable onPress={openKeys} style={[styles.settings, { backgroundColor: colors.themeBg }]}>
          <Icon name="tune" size={22} color={colors.themeText} />
          <Text kind="row" bold>
            按键设置
          </Text>
          <Icon name="chevron_right" size={20} color={tones.quiet} />
        </Touchable>
      }
    >
      <AnswerArea status={status} reason={reason} isEmpty={!ledList.length} onRetry={reload}>
        <Glass style={styles.panel}>
          {ledList.map((key, index) => (
            <Tile
              key={key.id}
              name={key.name}
              isRight={index % 2 === 1}
              isLast={index >= ledList.length - 2}
              onPress={() => void press(key)}
            />
          ))}
        </Glass>
      </AnswerArea>
    </Page>
  );
}

interface TileProps {
  name: string;
  /**
   * In the right column the tile is mirrored: the dot sits at the outer edge and the name is
   * aligned towards it.
   */
  isRight: boolean;
  /**
   * True for the last two tiles, which have no tile below them and so need no line. With five keys
   * these are indexes 3 and 4: the fifth stands alone in its row, under index 2.
   */
  isLast: boolean;
  onPress: () => void;
}

/**
 * Keeps track of the finger itself to tint the background, because an activeOpacity of 1 leaves no
 * fading to show the press.
 */
function Tile({ name, isRight, isLast, onPress }: TileProps) {
  const { isDark } = useTheme();
  const [isHeld, setHeld] = useState(false);
  return (
    <Touchable
      activeOpacity={1}
      onPress={onPress}
      onPressIn={() => setHeld(true)}
      onPressOut={() => setHeld(false)}
      style={[
        styles.tile,
        isRight && styles.right,
        isHeld && { backgroundColor: isDark ? 'rgba(255,255,255,.08)' : 'rgba(38,80,215,.06)' },
      ]}
    >
      <View style={styles.dot} />
      <Text kind="row" bold numberOfLines={2} style={[styles.name, isRight && styles.flush]}>
        {name}
      </Text>
      {!isLast && (
        <View
          style={[
            styles.line,
            isRight ? styles.lineRight : styles.lineLeft,
            { backgroundColor: isDark ? '#3F434B' : '#DCE3F0' },
          ]}
        />
      )}
    </Touchable>
  );
}

/**
 * The width of 50% and the wrapping put two tiles in a row, and isRight and isLast count on that.
 * A tile takes 14% of the screen height up to 116: 112 on a height of 800, but 116 on 900, where
 * 14% would be 126.
 */
const styles = StyleSheet.create({
  panel: { flexDirection: 'row', flexWrap: 'wrap', margin: 24, marginTop: 28, overflow: 'hidden' },
  tile: {
    width: '50%',
    height: Math.min(deviceHeight * 0.14, 116),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 24,
  },
  right: { flexDirection: 'row-reverse' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.newTheme },
  name: { flex: 1 },
  flush: { textAlign: 'right' },
  line: { position: 'absolute', bottom: 0, height: 1 },
  lineLeft: { left: 24, right: 12 },
  lineRight: { left: 12, right: 24 },
  settings: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    borderRadius: 28,
    marginHorizontal: 24,
    marginTop: 12,
    marginBottom: BottomSafeMargin + 24,
  },
});
