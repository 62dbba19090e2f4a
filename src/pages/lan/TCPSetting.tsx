/*
 * Connects to a local gateway at a typed address and, once connected, offers the way to its
 * control page. The connection belongs to the shared `lanClient`, whose state is read through
 * `useLanState`; the screen itself holds only the typed address. Mounting fills in the stored
 * address and subscribes to the client, unmounting unsubscribes and disconnects.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Page } from '../../components/page/Page';
import { useNavigation } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { LanHost } from '../../config/environment';
import { space } from '../../config/look';
import { keyValueStore } from '../../native/keyValueStore';
import { BottomSafeMargin } from '../../native/screen/screen';
import { lanClient } from '../../network/lan';
import { useTheme } from '../../store/hooks';
import { parseJson } from '../../utils/json';
import { Alert, Toast } from '../../utils/overlays';
import { AddressForm, readAddress, type TypedAddress } from '../../components/console/AddressForm';
import { ConnectionRow } from './ConnectionRow';
import { useLanState } from './useLan';

/** The last server that answered, as [host, port]. */
const STORED = 'TCPServerHostAndPort';
/**
 * Kept as one object, because the effect below compares by identity to see whether the address was
 * changed.
 */
const initial: TypedAddress = { host: LanHost, port: '1235' };

/** The entrance to the LAN mode: the connection lasts as long as this screen. */
export default function TCPSetting() {
  const { colors, isDark } = useTheme();
  const { navigate, popToTop } = useNavigation();
  const state = useLanState();
  const isConnected = state === 'connected';
  const [typed, setTyped] = useState(initial);

  useEffect(() => {
    void keyValueStore.getItem(STORED).then((stored) => {
      // With nothing stored, both values are undefined and the check below keeps the default
      // address.
      const [host, port] = parseJson<unknown[]>(stored ?? '[]', []);
      if (typeof host !== 'string' || typeof port !== 'string') return;
      // The store answers later than the first render, so an address typed meanwhile, which is
      // another object, is not overwritten.
      setTyped((now) => (now === initial ? { host, port } : now));
    });
    const stops = [
      lanClient.onNotice((text) => Toast.show(text)),
      lanClient.onState((state) => {
        // The address is taken from the client, because `typed` in this closure is still that of
        // the first render. The port is stored as text, such as "1235", since loading accepts only
        // strings.
        const gateway = lanClient.getGateway();
        if (state !== 'connected' || !gateway) return;
        void keyValueStore.setItem(STORED, JSON.stringify([gateway.host, String(gateway.port)]));
      }),
    ];
    return () => {
      // The listeners go first, so that they don't hear of the disconnect that follows.
      stops.forEach((stop) => stop());
      lanClient.disconnect();
    };
  }, []);

  // Asks only while connected. It doesn't disconnect by itself: that is left to the cleanup above,
  // when the screen unmounts.
  const backTCP = async () => {
    const question = '当前TCP正在连接中，确定要断开连接后退出？';
    if (!isConnected || (await Alert.confirm(question, '退出'))) popToTop();
  };
  useWayBack(() => void backTCP());

  // While the client is still connecting or has lost the gateway, `isConnected` is false, so a
  // press connects anew with the typed address.
  const toggle = () => {
    Keyboard.dismiss();
    if (isConnected) {
      lanClient.disconnect();
      return Toast.show('连接已断开');
    }
    const address = readAddress(typed);
    if (address) lanClient.connect(address);
  };

  return (
    <Page
      title="TCP设置"
      bigTitle=""
      buttonArrays={[{ text: '调试', onPress: () => navigate('TCP') }]}
      scroll
      footer={
        <View style={styles.footer}>
          <Button
            text="退出TCP"
            quiet
            large
            onPress={backTCP}
            style={!isDark && { backgroundColor: colors.themeBg }}
          />
        </View>
      }
    >
      <AddressForm value={typed} onChange={setTyped} portLength={5} />
      <ConnectionRow
        isConnected={isConnected}
        isTrying={state === 'connecting' || state === 'lost'}
        button={isConnected ? '断开' : '连接'}
        danger={isConnected}
        onPress={toggle}
      />
      {isConnected && (
        <Button text="进入控制页面" large onPress={() => navigate('TCPHome')} style={styles.enter} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  enter: { marginHorizontal: space.page, marginTop: 24 },
  footer: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
});
