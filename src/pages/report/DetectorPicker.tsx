import { ScrollView, StyleSheet, View } from 'react-native';
import { ItemPicture } from '../../components/cards/ItemCard';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { radius, space } from '../../config/look';
import { BottomSafeMargin, deviceHeight } from '../../native/screen';
import type { Id } from '../../network/contract/call';
import type { AirDetectorRecord } from '../../network/contract/home';
import { useTheme } from '../../store/hooks';
import { sameId } from '../../utils/ids';

interface Props {
  devices?: AirDetectorRecord[];
  chosen?: Id;
  /** With a detector that is not the chosen one. */
  close: (deviceId?: Id) => void;
}

/** Which detector the house's dashboard follows. */
export function DetectorPicker({ devices = [], chosen, close }: Props) {
  const { colors, tones, isDark } = useTheme();
  // An entry with id 0 is no device.
  const detectors = devices.filter(({ deviceId }) => !sameId(deviceId, 0));
  return (
    <View
      role="dialog"
      aria-label="选择空气检测设备"
      style={[styles.sheet, { backgroundColor: colors.themeBg }, tones.hairline]}
    >
      <View style={styles.bar}>
        <Text kind="row" bold center>
          选择空气检测设备
        </Text>
        <Touchable onPress={() => close()} hitSlop={8} style={[styles.done, isDark && styles.pill]}>
          <Text kind="row" bold color={colors.themeButton}>
            完成
          </Text>
        </Touchable>
      </View>
      <ScrollView contentContainerStyle={{ paddingBottom: BottomSafeMargin }}>
        {detectors.map(({ deviceId, deviceName, roomName, floorText = '', icon }) => {
          const isChosen = sameId(deviceId, chosen);
          return (
            <Touchable
              key={deviceId}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              onPress={() => !isChosen && close(deviceId)}
              style={styles.row}
            >
              <ItemPicture uri={icon} size={44} />
              <View style={styles.names}>
                <Text kind="row" bold numberOfLines={1}>
                  {deviceName}
                </Text>
                {roomName ? (
                  <Text kind="caption" numberOfLines={1} color={tones.second}>
                    {`${floorText}  ${roomName}`}
                  </Text>
                ) : null}
              </View>
              <Tick on={isChosen} />
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    height: deviceHeight / 2,
    borderTopLeftRadius: radius.wheel,
    borderTopRightRadius: radius.wheel,
    overflow: 'hidden',
  },
  bar: { height: 60, justifyContent: 'center' },
  done: { position: 'absolute', right: space.page, height: 32, justifyContent: 'center' },
  pill: { backgroundColor: '#FFFFFF', borderRadius: 16, paddingHorizontal: 14 },
  row: { height: 64, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: space.page },
  names: { flex: 1, minWidth: 0 },
});
