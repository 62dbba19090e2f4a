import { useEffect, useState } from 'react';
import { Image, Linking, StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { ConfirmRow } from '../../../components/ConfirmRow';
import { PillTabs } from '../../../components/PillTabs';
import { ConnectPage } from '../ConnectPage';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useReturnFromBackground } from '../../../native/notices/useReturnFromBackground';
import { NotificationKeys } from '../../../config/constants';
import { HotspotPassword } from '../../../config/environment';
import { tonesLight } from '../../../config/look';
import { phoneLocation } from '../../../native/nearby/phoneLocation';
import { airy, deviceWidth } from '../../../native/screen/screen';
import { TevoConnectWifiUtils } from '../../../native/nearby/wifi';
import type { WifiInstructions } from '../../../contract/connectWifi/provisioning';
import { callCloud } from '../../../network/callCloud';
import { eventBus, useEvent } from '../../../utils/eventBus';
import { sameId } from '../../../utils/ids';
import { Alert, Toast } from '../../../utils/overlays';

const ways = { 1: '一键配网', 2: 'AP配网' } as const;
type Way = keyof typeof ways;

/** Phones tell the name of their Wi-Fi only to apps that may know their location. */
async function mayReadWifi(): Promise<boolean> {
  const permission = await phoneLocation.requestPermission();
  if (permission === 'granted') return true;
  const answer = await Alert.open({
    title: '配网功能需要开启定位权限',
    message: '小岫管家需要您开启定位权限后才能使用配网功能。是否同意开启定位权限？',
    buttons: [{ text: '不同意' }, { text: '同意' }],
  });
  if (answer !== 1) return false;
  if (permission === 'refused') return (await phoneLocation.requestPermission()) === 'granted';
  void Linking.openSettings();
  return false;
}

/** Devices that can only be reached by their own hotspot. */
const isHotspotOnly = (typeCode: unknown) => String(typeCode) === '120';

function wayAtFirst({ typeCode, configWifiType }: Partial<WifiInstructions>): Way {
  if (!TevoConnectWifiUtils.isAvailable) return 2;
  return Number(configWifiType || (isHotspotOnly(typeCode) ? 2 : 1)) === 2 ? 2 : 1;
}

/** Shows how to prepare a device for the household's Wi-Fi, and offers the two ways of handing it over. */
export default function WiFiGuide() {
  const given = useParams<'WiFiGuide'>();
  const { push } = useNavigation();
  const [way, setWay] = useState(() => wayAtFirst(given));
  const [listed, setListed] = useState<WifiInstructions>();
  const type = { ...listed, ...given };
  const [isConfirmed, setConfirmed] = useState(false);

  // Closes the push connection, which would tell of the new device before it has a room and a name.
  useEffect(() => {
    eventBus.emit(NotificationKeys.kWebsocketCloseNotification);
    return () => eventBus.emit(NotificationKeys.kWebsocketReconnectNotification);
  }, []);
  // The app opens the push connection again whenever it comes back, here from the phone's settings.
  useReturnFromBackground(() => eventBus.emit(NotificationKeys.kWebsocketCloseNotification));
  useEvent(NotificationKeys.kConnectTypeChangedNoti, () => setWay(2));

  // A scanned code brings only `remark` and `remarkImg`. If the device has a single way, they describe that way.
  const isOnlyWay = isHotspotOnly(type.typeCode) && !type.apRemark;
  const [picture, words] =
    way === 1 || isOnlyWay ? [type.remarkImg, type.remark] : [type.apImg, type.apRemark];

  // The list of device types has the picture and text that a scanned code lacks.
  const isSilent = way === 2 && !picture && !words;
  useEffect(() => {
    if (!isSilent) return;
    const controller = new AbortController();
    const { signal } = controller;
    void callCloud('getWifiDeviceType', {}, { signal }).then((answer) => {
      const categories = (answer.ok && answer.result) || [];
      const types = categories.flatMap(({ list = [] }) => list);
      if (!signal.aborted) setListed(types.find(({ typeCode }) => sameId(typeCode, given.typeCode)));
    });
    return () => controller.abort();
  }, [isSilent, given.typeCode]);

  const choose = (wanted: Way) => {
    if (wanted === 1 && isHotspotOnly(type.typeCode)) Toast.show('该设备暂不支持一键配网。');
    else if (wanted === 1 && !TevoConnectWifiUtils.isAvailable) Toast.show('当前版本暂不支持一键配网');
    else setWay(wanted);
  };
  const confirm = async () => {
    if (await mayReadWifi()) setConfirmed((before) => !before);
  };
  const next = () => {
    if (!isConfirmed) return Toast.show('请先确认上述操作。');
    push('WiFiPassword', {
      wifiDeviceType: type.typeCode,
      connectWifiType: way,
      title: ways[way],
      apName: type.apName || 'APQZ_xxxxxxx',
      apPassword: type.apPassword || HotspotPassword,
      apPrefix: type.apPrefix || 'APQZ_',
      deviceName: type.deviceName,
      deviceIcon: type.deviceIcon,
    });
  };

  return (
    <ConnectPage
      backTitle="设置网络"
      verb="下一步"
      isReady={isConfirmed}
      onPress={next}
      foot={<ConfirmRow center text="已确认上述操作" isOn={isConfirmed} onPress={confirm} />}
    >
      <PillTabs names={Object.values(ways)} chosen={way - 1} onChoose={(index) => choose(index ? 2 : 1)} />
      {picture && <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />}
      {words && (
        <>
          <View style={styles.notice}>
            <Icon name="warning" filled size={20} color={tonesLight.alarm} />
            <Text bold color={tonesLight.alarm}>
              注意
            </Text>
          </View>
          <Text style={styles.words}>{words}</Text>
        </>
      )}
    </ConnectPage>
  );
}

const width = airy(deviceWidth * 0.85);

const styles = StyleSheet.create({
  picture: { width, height: width * 1.1, alignSelf: 'center', marginTop: 4 },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 16 },
  words: { lineHeight: 24, marginTop: 4 },
});
