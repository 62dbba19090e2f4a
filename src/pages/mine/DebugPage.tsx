/*
 * Shows the servers in use and, in one environment only, lets a tester replace them.
 * `ServerEditor` writes new servers to `CustomHostStore`, has the page read them again through
 * `onChange`, and then keeps them in device storage. The page holds its own copy of the servers
 * for display, so a change in the store shows only after that callback. The other buttons clear a
 * stored key or open demo screens.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Field } from '../../components/form/Field';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useNavigation } from '../../navigation/useNavigation';
import { LocalStorageKeys } from '../../config/constants';
import { CurrentEnv, NetParams, OtherServers } from '../../config/environment';
import { space } from '../../config/look';
import { keyValueStore } from '../../native/keyValueStore';
import { CustomHostStore, type CustomNetworkParams } from '../../network/hosts';
import { useTheme } from '../../store/hooks';
import { Alert, Toast } from '../../utils/overlays';

/**
 * Guards both the editor and the reading of `CustomHostStore`, so in other environments the page
 * shows the built-in servers whatever the store holds.
 */
const isChoosable = CurrentEnv === 'inner_ip';

/**
 * A custom `host` decides for all three lines: with it, a missing `wsHost` shows as 空 and not as
 * the built-in address. Without it, all three are built-in.
 */
function serversInUse(): (string | undefined)[] {
  const { host, wsHost, speechHost } = CustomHostStore;
  if (isChoosable && host) return [host, wsHost || '空', speechHost || '空'];
  return [NetParams.baseUrl, NetParams.wsBaseUrl, NetParams.speechHost];
}

/** For developers and testers: which servers the app talks to, and some drawings to try. */
export default function DebugPage() {
  const { colors, isDark } = useTheme();
  const { navigate } = useNavigation();
  // The function itself is passed, so React calls it for the first drawing only; later values come
  // through `setServers`.
  const [servers, setServers] = useState(serversInUse);
  return (
    <Page backTitle="调试页面" hiddenBorder scroll background={isDark ? undefined : colors.themeBg}>
      <Section>
        <Text bold>当前网络环境:</Text>
        {servers.map((server, place) => (
          <Text key={place} selectable>
            {server}
          </Text>
        ))}
      </Section>
      <Section>
        <Button
          quiet
          text="清除个人信息指引弹框的Key"
          onPress={() => void keyValueStore.removeItem(LocalStorageKeys.kPrivacyProtocol)}
        />
      </Section>
      {isChoosable && <ServerEditor onChange={() => setServers(serversInUse())} />}
      <Section>
        <Button quiet text="SVGDemo" onPress={() => navigate('SVGDemo')} />
        <Button quiet text="ScrollViewEnable" onPress={() => navigate('ScrollViewEnable')} />
      </Section>
    </Page>
  );
}

/**
 * The children arrive through the spread of `props`.
 */
function Section(props: { children: ReactNode }) {
  const { tones } = useTheme();
  return <View style={[styles.section, { borderColor: tones.line }]} {...props} />;
}

type Name = keyof CustomNetworkParams;
/** Scheme, address and port. */
type Parts = [string, string, string];

/**
 * The trimmed label also begins the accessibility label of each field: 'host:  ' with 'ip' gives
 * 'host:ip'.
 */
const rows: [Name, label: string][] = [
  ['host', 'host:  '],
  ['wsHost', 'wsHost: '],
  ['speechHost', 'speechHost:  '],
];
/**
 * In the order of `Parts`, as one index picks both the part and its placeholder.
 */
const placeholders = ['协议名', 'ip', '端口号'];
/**
 * The fields start from these values, not from the servers in use.
 */
const developing: Record<Name, Parts> = {
  host: ['http', '192.168.1.10', '8080'],
  wsHost: ['ws', '192.168.1.10', '8080'],
  speechHost: ['http', '192.168.1.10', '8080'],
};

/**
 * Port '8080' ends the address with ':8080'; an empty port leaves out the colon too.
 */
const addressOf = ([scheme, address, port]: Parts) => `${scheme}://${address}${port && `:${port}`}`;

function ServerEditor({ onChange }: { onChange: () => void }) {
  const { tones } = useTheme();
  const [parts, setParts] = useState(developing);

  // The store must be set before `onChange`, which reads it to redraw the page. The message comes
  // last, so it shows only once the storage has taken the servers.
  const apply = async (servers: CustomNetworkParams) => {
    CustomHostStore.init(servers);
    onChange();
    await keyValueStore.setItem(LocalStorageKeys.kCustomNetworkParamsInfo, JSON.stringify(servers));
    Toast.show('保存成功');
  };
  // Goes the same way as `apply`, with the store emptied first. The text in the fields stays, so
  // it can be saved again.
  const clear = async () => {
    CustomHostStore.clear();
    onChange();
    await keyValueStore.removeItem(LocalStorageKeys.kCustomNetworkParamsInfo);
    Toast.show('清除成功');
  };
  // Replaces one part of one server and copies the rest, since React needs a new object to notice
  // the change. Spaces around the text are dropped while typing.
  const change = (name: Name, place: number, text: string) =>
    setParts({
      ...parts,
      [name]: parts[name].map((part, each) => (each === place ? text.trim() : part)),
    });
  // Checks the typed servers before `apply`; the two preset buttons skip these checks. The host
  // needs an address. The websocket address needs the scheme ws or wss and a name with at least
  // one dot, so 'localhost' is refused.
  const save = async () => {
    const wsHost = addressOf(parts.wsHost);
    if (!parts.host[1]) return Toast.show('BaseUrl 不能为空');
    if (!/wss?:\/\/[\w-]+(\.[\w-]+)+/.test(wsHost)) return Alert.tell('websocket 地址不合法');
    await apply({ host: addressOf(parts.host), wsHost, speechHost: addressOf(parts.speechHost) });
  };
  return (
    <Section>
      {rows.map(([name, label]) => (
        <View key={name} style={styles.row}>
          <Text kind="extra" color={tones.second} style={styles.label}>
            {label}
          </Text>
          {parts[name].map((part, place) => (
            <Field
              key={place}
              accessibilityLabel={label.trim() + placeholders[place]}
              placeholder={placeholders[place]}
              autoCapitalize="none"
              autoCorrect={false}
              value={part}
              onChangeText={(text) => change(name, place, text)}
              style={[styles.field, place === 1 && styles.address]}
            />
          ))}
        </View>
      ))}
      <Button text="清除" quiet onPress={() => void clear()} />
      <Button text="保存" onPress={() => void save()} />
      <Button text="测试环境" quiet onPress={() => void apply(OtherServers.test)} />
      <Button text="生产环境" quiet onPress={() => void apply(OtherServers.production)} />
    </Section>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.group, padding: space.page, borderBottomWidth: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  label: { width: '100%' },
  field: { flex: 1, height: 44, paddingHorizontal: 10 },
  address: { flex: 2 },
});
