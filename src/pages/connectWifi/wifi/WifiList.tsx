/*
 * Shows the networks around the phone with their signal strength and returns the chosen one
 * through the caller's callback. Networks and remembered passwords load side by side, so rows may
 * show a lock until the passwords are there. A new scan covers the screen with a spinner and
 * refreshes only the networks.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { FOOT_ROOM, FootButton } from '../../../components/FootButton';
import { Page } from '../../../components/page/Page';
import { Rows, RowView } from '../../../components/form/Rows';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { nearbyNetworks, type NearbyNetwork } from '../../../native/nearby/wifi';
import { useTheme } from '../../../store/hooks';
import { Spinner } from '../../../utils/overlays';
import { rememberedPasswords } from './wifiPasswords';

/** Icon and label of a signal level in dBm. */
function signal(level: number) {
  // Both limits are exclusive: -49 is strong, -50 and -70 are medium, -71 is weak.
  if (level > -50) return { name: 'wifi', label: '信号强' } as const;
  return level < -70
    ? ({ name: 'wifi_1_bar', label: '信号弱' } as const)
    : ({ name: 'wifi_2_bar', label: '信号中' } as const);
}

/** Hands over one of the networks that the phone sees. */
export default function WiFiList() {
  const { wifiCallback } = useParams<'WiFiList'>();
  const { pop } = useNavigation();
  const { tones } = useTheme();
  const [networks, setNetworks] = useState<NearbyNetwork[]>([]);
  const [known, setKnown] = useState(new Map<string, string>());

  // When it fails, the list stays as it was.
  const load = (again?: boolean) => nearbyNetworks(again).then(setNetworks, () => {});
  useEffect(() => {
    void load();
    void rememberedPasswords().then(setKnown);
  }, []);
  const scan = async () => {
    const uncover = Spinner.show(undefined, () => {});
    // `load` swallows its own failure, so the spinner is taken away after a failed scan too.
    await load(true);
    uncover();
  };

  return (
    <Page backTitle="选择路由器" hiddenBorder>
      <ScrollView contentContainerStyle={styles.list}>
        <Rows title="选择WiFi网络">
          {networks.map(({ SSID, BSSID, level }) => {
            const { name, label } = signal(level);
            // The lock means that no password is remembered for this name, not that the network is
            // encrypted. Access points that share a name share the answer, while their rows stay
            // apart by BSSID.
            const isKnown = Boolean(known.get(SSID));
            return (
              <Touchable
                key={BSSID}
                label={[SSID, !isKnown && '需要密码', label].filter(Boolean).join('，')}
                onPress={() => {
                  // Closes the list first, so that any navigation started by the callback happens
                  // on the screen that opened it.
                  pop();
                  wifiCallback?.(SSID, BSSID);
                }}
              >
                <RowView>
                  <Text kind="row" numberOfLines={1} style={styles.name}>
                    {SSID}
                  </Text>
                  {!isKnown && <Icon name="lock" size={18} color={tones.quiet} />}
                  <Icon name={name} size={22} color={tones.link} />
                </RowView>
              </Touchable>
            );
          })}
        </Rows>
      </ScrollView>
      <FootButton text="重新扫描WiFi" onPress={() => void scan()} />
    </Page>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: FOOT_ROOM }, name: { flex: 1 } });
