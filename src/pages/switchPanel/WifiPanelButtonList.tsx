/*
 * Lists the keys of a panel and leads to what can be done with each: rename it, bind it, or open
 * its timers. The rows come from the gateway's device list, and the panel kind from the route
 * parameters decides which binding screen opens and whether timers are offered. A successful
 * rename or binding runs one shared step that informs the opening screen and reloads the list, so
 * both show the new state.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { SwipeRow, useRowActions } from '../../components/cards/SwipeRow';
import { useGatewayDevices } from '../../components/gateway/useGatewayDevices';
import { ListView } from '../../components/list/ListView';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import type { Id } from '../../contract/call';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { sameId } from '../../utils/ids';
import { numberOf, parseJson } from '../../utils/json';

/** Whether the key only switches the load that is wired to it. */
const isWired = ({ bindingButtonType }: GatewayChildRow) => sameId(bindingButtonType, 1);

/** The keys of a Wi-Fi or Zigbee panel, and what they do. */
export default function WifiPanelButtonList() {
  // If the gateway data is missing, the id falls back to an empty string, so the destructuring
  // does not fail.
  const {
    getwayData: { id, attributeTypename } = { id: '', name: '' },
    title,
    attributeType: kind,
    showSetting,
    callBack,
  } = useParams<'WifiPanelButtonList'>();
  const { push, closeAbove } = useNavigation();
  const isJuniorUser = useIsJuniorUser();
  const list = useGatewayDevices(id);
  const isZigbee = kind === 'zigbee-panel';

  // Shared by renaming and by both binding screens, which receive it as their callBack.
  const changed = () => {
    callBack?.();
    list.reload();
  };
  const rename = ({ deviceId, name }: GatewayChildRow) =>
    push('ReName', {
      title: '重命名',
      name,
      // Called by the rename screen with the new name. The screens above are closed first, so the
      // spinner of the request belongs to this list. After a failure nothing is reloaded and the
      // old name stays.
      async callBack(to) {
        closeAbove();
        const { ok } = await callCloud('saveDevice', { id: deviceId, name: to }, { spinner: true });
        if (ok) changed();
      },
    });
  // Splits the row into what both binding screens need and the rest. The key's deviceId is passed
  // on as buttonId and its name as the title.
  const bind = ({ deviceId: buttonId, name, ...key }: GatewayChildRow) => {
    const common = { title: name, buttonId, callBack: changed };
    // The Zigbee screen gets no existing binding; the Wi-Fi screen below gets the bound device or
    // scene with its action, so that it can mark it and ask before replacing it.
    if (isZigbee) return push('ZigbeePanelBindDevice', common);
    const { bindingDeviceId, bindingSceneId, bindingDeviceExcuteKey, bindingDeviceExcuteKeyText } = key;
    push('WifiButtonBind', {
      ...common,
      bindingDeviceId,
      bindingSceneId,
      bindingDeviceExcuteKey,
      bindingDeviceExcuteKeyText,
    });
  };
  const openTimers = ({ deviceId }: GatewayChildRow) =>
    push('Setting_TimingList', { deviceData: { id: deviceId }, isJuniorUser });
  const openSettings = () =>
    push('PanelRGBSetting', { title: '面板设置', deviceId: id, attributeType: attributeTypename });
  // The settings button appears only if the route asked for it; otherwise the array holds false in
  // its place.
  return (
    <Page backTitle={title} buttonArrays={[Boolean(showSetting) && { text: '设置', onPress: openSettings }]}>
      <ListView
        list={list}
        row={(key, index) => {
          // A wired key has no onBind, and its row then shows no binding button. Tapping the row
          // itself renames the key in either case.
          const row = (
            <KeyRow
              data={key}
              index={index}
              onPress={() => rename(key)}
              onBind={isWired(key) ? undefined : () => bind(key)}
            />
          );
          // Timers are offered for keys of a Zigbee panel that switch their own wired load. Other
          // rows are returned without the swipe wrapper.
          if (!isZigbee || !isWired(key)) return row;
          return (
            <SwipeRow
              width={100}
              actions={[{ text: '定时', icon: 'schedule', onPress: () => openTimers(key) }]}
            >
              {row}
            </SwipeRow>
          );
        }}
        skeleton={<ItemSkeleton columns={1} height={84} picture={44} />}
        empty={<ListNoContent picture="noDevice" text="暂无设备" />}
      />
    </Page>
  );
}

interface KeyRowProps {
  data: GatewayChildRow;
  index: number;
  onPress: () => void;
  onBind?: () => void;
}

/**
 * One row: the key's number, its name, up to two lines of detail, and the binding button if there
 * is a handler. That button is a sibling of the touchable body rather than a child, so tapping it
 * does not also rename the key.
 */
function KeyRow({ data, index, onPress, onBind }: KeyRowProps) {
  const { tones } = useTheme();
  const { name, deviceStatus, bindingMsg, roomMsg } = data;
  // The status is JSON text. Without a usable panelButtonIndex in it, the row's index in the list
  // is shown as the number.
  const status = parseJson<{ panelButtonIndex?: Id }>(deviceStatus, {});
  return (
    <Card style={styles.card}>
      <Touchable label={name} onPress={onPress} {...useRowActions()} style={styles.body}>
        <View style={styles.number}>
          <View style={[styles.disc, { backgroundColor: tones.link }]} />
          <Figure size={20} color={tones.link}>
            {numberOf(status.panelButtonIndex) ?? index}
          </Figure>
        </View>
        <View style={styles.texts}>
          <Text kind="row" bold numberOfLines={1}>
            {name}
          </Text>
          {[bindingMsg, roomMsg].map((text, line) =>
            text ? (
              <Text key={line} kind="caption" numberOfLines={line ? 1 : 2} color={tones.second}>
                {text}
              </Text>
            ) : null,
          )}
        </View>
      </Touchable>
      {onBind && (
        <Touchable label={`绑定${name}`} onPress={onBind} style={styles.bind}>
          <Text kind="extra" color={tones.link}>
            绑定
          </Text>
          <Icon name="chevron_right" size={20} color={tones.quiet} />
        </Touchable>
      )}
    </Card>
  );
}

/**
 * The disc fills the 44 by 44 box behind the number, and its radius of 22 makes it a circle. The
 * opacity sits on the disc alone, so the number in front keeps its full colour.
 */
const styles = StyleSheet.create({
  card: { minHeight: 84, flexDirection: 'row', padding: 0 },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
  },
  number: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: { ...StyleSheet.absoluteFill, borderRadius: 22, opacity: 0.12 },
  texts: { flex: 1, gap: 2 },
  bind: { flexDirection: 'row', alignItems: 'center', gap: 2, paddingLeft: 12, paddingRight: 12 },
});
