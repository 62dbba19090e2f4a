/*
 * Tells which hotspot to join and with which password, and watches the phone's Wi-Fi until a
 * matching name turns up. Until then the button opens the system's Wi-Fi list; afterwards it leads
 * on to the connecting screen. The household's network and password only pass through here, since
 * the phone itself has to be in the device's hotspot for the next step.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { ConnectPage } from '../ConnectPage';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { HotspotPassword } from '../../../config/environment';
import { radius, tonesLight } from '../../../config/look';
import { Colors, ColorsLight } from '../../../config/palettes';
import { isIOS } from '../../../native/platform';
import { airy, deviceWidth } from '../../../native/screen/screen';
import { TevoConnectWifiUtils, watchWifi } from '../../../native/nearby/wifi';

/** Widths of the bars that stand for the names of other networks. */
const others = isIOS ? [72, 96] : [72, 96, 60];

/** A picture of the phone's Wi-Fi settings, joined to the device's hotspot. */
function SystemSettings({ ssid, apName }: { ssid: string; apName: string }) {
  // Hidden from screen readers, because the hotspot's name already stands as text above the
  // picture. The grey bars use their width as key, so the widths in `others` have to differ from
  // each other.
  return (
    <View aria-hidden style={styles.phone}>
      <Text bold center={isIOS} style={styles.heading}>
        {isIOS ? '无线局域网' : 'WLAN'}
      </Text>
      <View style={styles.list}>
        <View style={styles.network}>
          <Text kind="extra" bold numberOfLines={1} color={Colors.newBtnBlueBg} style={styles.name}>
            {apName}
          </Text>
          <Icon name="check" size={18} color={Colors.newBtnBlueBg} />
        </View>
        <View style={styles.network}>
          <Text kind="extra" numberOfLines={1} color={tonesLight.second} style={styles.name}>
            {ssid}
          </Text>
        </View>
        {others.map((width) => (
          <View key={width} style={styles.network}>
            <View style={[styles.other, { width }]} />
          </View>
        ))}
      </View>
    </View>
  );
}

/** Waits until the phone has joined the device's own hotspot. */
export default function WiFiUDPPrepare() {
  // `ssid` is the household's network that the device is to join, not the hotspot. The hotspot's
  // own name, password and prefix are used up here and are not handed on.
  const { apName = '', apPassword, apPrefix = '', deviceName, ...journey } = useParams<'WiFiUDPPrepare'>();
  const { ssid = '', password = '', wifiDeviceType, deviceIcon } = journey;
  const { replace } = useNavigation();
  // Only ever set to true, so the button keeps leading on even if the phone drops out of the
  // hotspot later.
  const [canGoNext, setCanGoNext] = useState(false);

  const take = useEffectEvent((joined: string) => {
    // A part of the name is enough, since devices may add their own ending: with the prefix
    // 'APQZ_', a network called 'APQZ_12ab' counts as joined.
    if (joined.includes(apPrefix)) setCanGoNext(true);
  });
  // Subscribes once and hands the result of watchWifi to React as the cleanup. `take` is an effect
  // event, so it reads the current prefix without being a dependency.
  useEffect(() => watchWifi(({ ssid: joined }) => take(joined)), []);

  return (
    <ConnectPage
      backTitle="AP配网"
      verb={canGoNext ? '下一步' : '去设置'}
      onPress={() => {
        // Replaces this screen, so that a failure in the next one, which pops once, lands on the
        // password form.
        if (canGoNext) replace('WiFiUDPConnecting', { ssid, password, wifiDeviceType, deviceIcon });
        else TevoConnectWifiUtils.gotoSystemWifiList();
      }}
    >
      <View style={styles.words}>
        <Text kind="row" center>
          请连接{deviceName || '设备'}发出的热点:
        </Text>
        <Text kind="title" bold center selectable color={Colors.newBtnBlueBg}>
          {`"${apName}"`}
        </Text>
        <Text kind="row" center selectable>{`密码:  ${apPassword || HotspotPassword}`}</Text>
        <Text kind="row" center>
          并在连接成功后返回APP
        </Text>
      </View>
      <SystemSettings ssid={ssid} apName={apName} />
    </ConnectPage>
  );
}

/**
 * The width is a share of the screen's width, the height a multiple of the picture's own width. On
 * a screen 400 wide, iOS gives 260 by 270.4 and other phones 240 by 355.2, before `airy` adjusts
 * the height.
 */
const [width, height] = isIOS ? [0.65, 1.04] : [0.6, 1.48];

const styles = StyleSheet.create({
  words: { gap: 8, marginTop: airy(20), marginBottom: airy(28) },
  phone: {
    width: deviceWidth * width,
    height: airy(deviceWidth * width * height),
    alignSelf: 'center',
    padding: 14,
    borderRadius: radius.panel,
    borderWidth: 5,
    borderColor: '#DCE4F3',
    backgroundColor: ColorsLight.themeBaseBg,
    overflow: 'hidden',
  },
  heading: { marginTop: 8, marginBottom: 12 },
  list: { borderRadius: radius.card, backgroundColor: ColorsLight.themeBg, paddingHorizontal: 12 },
  network: { height: isIOS ? 36 : 44, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  other: { height: 8, borderRadius: 4, backgroundColor: ColorsLight.split },
});
