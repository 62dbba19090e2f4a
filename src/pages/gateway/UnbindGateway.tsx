/*
 * Warns which scenes and automations use the devices, then sends the ids to confirm. The type
 * parameter picks an entry of operations, which supplies the words, the events to emit and the
 * closing message. ConsequencesPage gets the known devices, a way to draw them and usesOf to tell
 * their uses apart; its confirmation goes through send. After success, finish tells the rest of
 * the app and leaves the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ConsequencesPage } from '../../components/page/ConsequencesPage';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import type { AffectedDevice } from '../../contract/gateway/gateway';
import type { Placed } from '../../contract/places';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

/**
 * Type 3 emits all four of these, type 1 leaves out the room event, and type 2 emits the first
 * alone.
 */
const {
  kSmartListChangeNotification,
  kDeviceStatusNotification,
  kRoomInfoNotification,
  kSceneInfoNotification,
} = NotificationKeys;

/** By the `type` that the screen is opened with. */
const operations = {
  1: {
    verb: '停用',
    // Takes no count because it speaks of a single device; the page calls it with one all the
    // same, and it is ignored.
    warning: () => '该设备关联有场景或智能,停用后该设备将会从智能或场景中移除。',
    done: '设备已停用',
    changed: [kSmartListChangeNotification, kDeviceStatusNotification, kSceneInfoNotification],
  },
  2: {
    verb: '停用',
    // A count of 3 reads "您所选的设备中有3个设备…".
    warning: (count: number) =>
      `您所选的设备中有${count}个设备关联有场景或智能,停用后这些设备将会从智能或场景中移除。`,
    done: '所选设备已停用',
    changed: [kSmartListChangeNotification],
  },
  3: {
    verb: '解绑',
    warning: (count: number) =>
      `该网关下有${count}个设备关联有场景或智能,解绑后这些设备将会从智能或场景中移除。`,
    done: '网关解绑成功',
    changed: [
      kSmartListChangeNotification,
      kDeviceStatusNotification,
      kRoomInfoNotification,
      kSceneInfoNotification,
    ],
  },
} as const;

/** Only what the page shows counts: the rest, such as the signed address of a picture, may differ in each answer. */
const usesOf = ({ deviceId, scene = [], intelligent = [] }: AffectedDevice) =>
  [
    [],
    ...scene.map(({ name, floorText, roomName }) => ['scene', name, floorText, roomName]),
    ...intelligent.map(({ name }) => ['intelligent', name]),
  ].map((use) => [deviceId, ...use].join('\n'));

/** Shows what scenes and automations would lose, and only then disables devices or unbinds a gateway. */
export default function UnbindGateway() {
  // Without a type the screen acts as type 1, and missing lists become empty ones, so the page can
  // be drawn before any device is known.
  const {
    title,
    type = 1,
    deviceData = [],
    ids = [],
    ask,
    isFromManager,
    callBack,
  } = useParams<'UnbindGateway'>();
  const { pop } = useNavigation();
  const { verb, warning, done, changed } = operations[type];

  // The events and callBack go out before pop, while this screen is still on the stack. Type 2
  // then closes two screens, as does type 1 when isFromManager is set; type 1 without it and type
  // 3 close three.
  const finish = () => {
    changed.forEach((name) => eventBus.emit(name));
    callBack?.();
    // Closes this screen and those below it that show the removed device or gateway.
    pop(type === 2 || (type === 1 && isFromManager) ? 2 : 3);
    Toast.show(done);
  };
  // The ids handed over at confirmation take precedence over those the screen was opened with. An
  // empty list among them counts too, since ?? falls back on null and undefined alone.
  const send = useSave('confirmUnBindDevice', finish);

  return (
    <ConsequencesPage
      title={title}
      warning={(count) => `警告: ${warning(count)}`}
      verb={verb}
      known={deviceData}
      row={(device) => <AffectedCard key={device.deviceId} device={device} />}
      partsOf={usesOf}
      ask={ask}
      confirm={(now) => send({ ids: now.ids ?? ids })}
      onDone={finish}
    />
  );
}

/**
 * Needs both parts: '一楼' and '客厅' give '一楼 客厅'. If either is missing or empty, that falsy value
 * itself comes back, so the result has to be tested before it is drawn.
 */
const placeText = ({ floorText, roomName }: Placed) => floorText && roomName && `${floorText} ${roomName}`;

function AffectedCard({ device }: { device: AffectedDevice }) {
  const { tones } = useTheme();
  // Each card folds by itself and starts open, so the uses can be read without a tap.
  const [isFolded, setFolded] = useState(false);
  return (
    <Card style={styles.card}>
      <Touchable
        aria-expanded={!isFolded}
        label={device.deviceName}
        onPress={() => setFolded(!isFolded)}
        style={styles.heading}
      >
        <NameAndPlace kind="row" name={device.deviceName} place={placeText(device)} />
        <Icon name={isFolded ? 'keyboard_arrow_down' : 'keyboard_arrow_up'} size={22} color={tones.quiet} />
      </Touchable>
      {!isFolded && (
        <>
          <Users caption="所在场景:" users={device.scene} />
          <Users caption="所在智能:" users={device.intelligent} />
        </>
      )}
    </Card>
  );
}

interface UsersProps {
  caption: string;
  users?: ({ name: string } & Placed)[];
}

/** The scenes or the automations that use a device. */
function Users({ caption, users = [] }: UsersProps) {
  const { tones } = useTheme();
  // Leaves out the caption as well, so a device used by scenes alone shows one section.
  if (!users.length) return null;
  return (
    <>
      <Text kind="extra" color={tones.second} style={styles.caption}>
        {caption}
      </Text>
      <View style={styles.tiles}>
        {users.map((user, index) => {
          // May be an empty string, which React Native does not accept as a bare child of a View;
          // hence the choice of null below instead of &&.
          const place = placeText(user);
          return (
            // Two scenes may have the same name.
            <View key={index} style={[styles.tile, { backgroundColor: tones.well }]}>
              <Text numberOfLines={2}>{user.name}</Text>
              {place ? (
                <Text kind="caption" numberOfLines={1} color={tones.second}>
                  {place}
                </Text>
              ) : null}
            </View>
          );
        })}
      </View>
    </>
  );
}

/**
 * Two tiles take 96% of the width, so space.row has to fit into the remaining 4%, or they would no
 * longer share a line.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  // The card's own padding leaves enough room above and below.
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: -9 },
  caption: { marginTop: 16, marginBottom: 8 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.row },
  // Two to a line, also where there is only one.
  tile: {
    width: '48%',
    minHeight: 56,
    justifyContent: 'center',
    borderRadius: 8,
    paddingHorizontal: 12,
  },
});
