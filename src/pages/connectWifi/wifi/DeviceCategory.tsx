import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ListError, ListLoading, ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation } from '../../../navigation/useNavigation';
import { ImagesDark, ImagesLight } from '../../../config/images';
import { radius, space } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import { Picture } from '../../../native/screen/Picture';
import { BottomSafeMargin } from '../../../native/screen/screen';
import type { WifiDeviceType } from '../../../contract/connectWifi/provisioning';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

/** What kind of device is to get the household's Wi-Fi. */
export default function WiFiDeviceCategory() {
  const { colors, tones, isDark } = useTheme();
  const { replace } = useNavigation();
  const { status, result, reload } = useAnswer('getWifiDeviceType', {});
  const [chosen, setChosen] = useState(0);
  const categories = result ?? [];
  const images = isDark ? ImagesDark : ImagesLight;

  const choose = ({ code, name, img, ...instructions }: WifiDeviceType) => {
    if (String(instructions.typeCode) === '310') replace('TTLockScanRemind');
    else if (String(code) === '2')
      replace('WiFiGuide', { ...instructions, deviceName: name, deviceIcon: img });
    else Toast.show('该类型设备将在后续版本集成，敬请期待。', 1500);
  };

  return (
    <Page backTitle="选择设备类型" hiddenBorder>
      {status === 'loading' && <ListLoading />}
      {status === 'failed' && <ListError onPress={reload} />}
      {status === 'ready' && !categories.length && (
        <ListNoContent picture="noDevice" text="暂无可配网的设备类型" />
      )}
      {categories.length > 0 && (
        <View style={styles.columns}>
          <ScrollView
            style={[styles.names, { backgroundColor: colors.themeBg }]}
            contentContainerStyle={styles.end}
          >
            {categories.map(({ id, name }, index) => {
              const isChosen = index === chosen;
              return (
                <Touchable
                  key={id}
                  accessibilityRole="tab"
                  accessibilityState={{ selected: isChosen }}
                  onPress={() => setChosen(index)}
                  style={[styles.name, isChosen && { backgroundColor: colors.themeBaseBg }]}
                >
                  {isChosen && <View style={styles.bar} />}
                  <Text bold={isChosen} numberOfLines={2} color={isChosen ? colors.themeText : tones.second}>
                    {name}
                  </Text>
                </Touchable>
              );
            })}
          </ScrollView>
          <ScrollView key={chosen} style={styles.types} contentContainerStyle={styles.grid}>
            {categories[chosen]?.list?.map((type, index) => (
              <Touchable
                key={index}
                onPress={() => choose(type)}
                style={[styles.type, tones.card, { backgroundColor: colors.themeBg }]}
              >
                <Picture uri={type.img} standIn={images.default} size={60} />
                <Text kind="extra" center numberOfLines={2}>
                  {type.name}
                </Text>
              </Touchable>
            ))}
          </ScrollView>
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  names: { flexGrow: 0, width: '30%' },
  end: { paddingBottom: BottomSafeMargin },
  name: { height: 50, justifyContent: 'center', paddingLeft: 20, paddingRight: 8 },
  bar: { position: 'absolute', left: 0, width: 5, height: 20, backgroundColor: Colors.newBtnBlueBg },
  types: { flex: 1 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.tile,
    padding: space.tile,
    paddingBottom: BottomSafeMargin + space.tile,
  },
  type: {
    width: '47%',
    minHeight: 128,
    borderRadius: radius.card,
    padding: 12,
    gap: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
