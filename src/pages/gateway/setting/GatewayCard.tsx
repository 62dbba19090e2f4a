import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { useHues } from '../../../store/hues';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { space } from '../../../config/look';
import { deviceWidth } from '../../../native/screen/screen';
import type { GatewayDetail } from '../../../contract/gateway/gatewaySetting';
import { useTheme } from '../../../store/hooks';
import { isSet } from '../../../utils/json';

const signals: { label: string; icon: IconName }[] = [
  { label: '弱', icon: 'wifi_1_bar' },
  { label: '中', icon: 'wifi_2_bar' },
  { label: '强', icon: 'wifi' },
];

/** The model and numbers of a gateway, and whether it's online. */
export function GatewayCard({ detail, onPress }: { detail: GatewayDetail; onPress: () => void }) {
  const { tones } = useTheme();
  const { teal } = useHues();
  const facts = {
    产品型号: detail.producerCode,
    序列号: detail.serialNumber,
    网关编号: String(detail.serialNumber ?? '').split('_')[1],
    厂商: detail.producerName,
    MAC: detail.mac,
  };
  const isOffline = isSet(detail.offline);
  const signal = Number(detail.gatewayType) === 2 ? signals[Number(detail.rssi) - 1] : undefined;
  return (
    <Card style={styles.card}>
      <Touchable onPress={onPress} style={styles.look}>
        <ItemPicture uri={[detail.dayIcon, detail.nightIcon]} size={deviceWidth * 0.4} />
        <Text kind="title" bold center>
          {detail.name}
        </Text>
      </Touchable>
      {Object.entries(facts).map(([name, fact]) =>
        fact ? (
          <Text key={name} kind="extra" selectable style={styles.fact}>
            <Text kind="extra" color={tones.second}>{`${name}: `}</Text>
            {fact}
          </Text>
        ) : null,
      )}
      <View style={[styles.state, { borderColor: tones.line }]}>
        <Text kind="extra" color={tones.second}>
          设备状态
        </Text>
        <View style={[styles.dot, { backgroundColor: isOffline ? tones.quiet : '#2DBE60' }]} />
        <Text kind="extra" bold>
          {isOffline ? '离线' : '在线'}
        </Text>
        {signal && (
          <>
            <Text kind="extra" color={tones.second} style={styles.signal}>
              网络信号
            </Text>
            <View role="img" aria-label={signal.label}>
              <View style={styles.missing}>
                <Icon name="wifi" size={22} color={teal} />
              </View>
              <Icon name={signal.icon} size={22} color={teal} />
            </View>
          </>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  look: { alignItems: 'center', gap: 12, paddingVertical: 4, marginBottom: 16 },
  fact: { lineHeight: 24 },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderTopWidth: 1,
    paddingTop: 12,
    marginTop: 12,
  },
  dot: { width: 8, height: 8, borderRadius: 4, marginLeft: 4 },
  signal: { marginLeft: 16 },
  missing: { position: 'absolute', opacity: 0.3 },
});
