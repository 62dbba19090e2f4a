/*
 * Lists devices by floor and lets the user tick some of them, singly or a whole floor at once. The
 * cloud's groups are flattened into rows that each remember their floor, and the list's heading
 * uses this to draw a tick for the floor. The ticked ids live in the page's own state, apart from
 * the loaded rows, so a new search or place doesn't clear them. Saving either adds the devices to
 * a scene in the cloud or just hands the ids to the previous screen. The switch on a row operates
 * the real device and has nothing to do with the choice.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import type { RowStore } from '../../components/list/rowStore';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { ChosenCount } from '../../components/places/ChosenCount';
import { PICK_NAME, PickRow } from '../../components/places/PickRow';
import { PlaceBar } from '../../components/places/PlaceBar';
import { usePlaces } from '../../components/places/usePlaces';
import { SwitchButton } from '../../components/SwitchButton';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { NetParams } from '../../config/environment';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { FloorDeviceGroup, SceneDeviceRecord } from '../../contract/smart/scene';
import { useTheme } from '../../store/hooks';
import { hasId, toggleId, withoutId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

/**
 * A device together with its floor's group. The rows of one floor share a single group object, so
 * the heading needs no search through the list.
 */
interface Row extends SceneDeviceRecord {
  /** The floor of the device, with the ids of all its devices, which can be chosen at once. */
  group: { floorText: string; ids: Id[] };
}

/** The cloud's groups of devices, one for each floor, as one list. */
const rowsOf = (floors: FloorDeviceGroup[] = []): Row[] =>
  floors.flatMap(({ floorText = '', devices: found }) => {
    // `??` also catches null, which a default in the parameter list would let through. Floors with
    // two, none and three devices give five rows, and the empty floor gets no heading since it has
    // no row.
    const devices = found ?? [];
    const group = { floorText, ids: devices.map(({ deviceId }) => deviceId) };
    return devices.map((device) => ({ ...device, group }));
  });

/**
 * A device with value 1 is switched off, and one with another value is switched on. The row is
 * updated only after the cloud agrees, so a failed call leaves the old state on show.
 */
async function switchDevice(store: RowStore<Row>, { deviceId, value }: Row) {
  const status = Number(value) === 1 ? 0 : 1;
  const options = { spinner: true, timeout: NetParams.networkUserReactTimeoutTime };
  if ((await callCloud('deviceUpdate', { id: deviceId, status }, options)).ok)
    store.update(deviceId, (row) => ({ ...row, value: status }));
}

/** Chooses devices for a scene, or for the screen before. They stay chosen while the list shows another place. */
export default function SelectDevice() {
  const { tones } = useTheme();
  const { pop } = useNavigation();
  // What remains of the parameters in `start` goes to `usePlaces` as its starting point.
  const { sceneId, callBack, rmdSceneCallBack, ...start } = useParams<'SelectDevice'>();
  const places = usePlaces(4, start);
  const [chosen, setChosen] = useState<Id[]>([]);
  const list = useCloudList(
    'sceneSelectDeviceList',
    () => ({ deviceName: places.name, roomid: places.roomId, floor: places.floor }),
    {
      // The same id marks the row in the store, the choice in `chosen` and the target of
      // `switchDevice`, so the three must stay in step.
      idOf: ({ deviceId }: Row) => deviceId,
      // One answer brings the groups of floors together, so it is reported as a single page.
      read: (floors) => ({ rows: rowsOf(floors), pages: 1 }),
      name: places.name,
    },
  );

  // Runs only on the way through the cloud. The previous screen is told before this one closes.
  const add = useSave('addDeviceList', () => {
    Toast.show('添加成功');
    callBack?.();
    pop();
  });
  // With `rmdSceneCallBack` nothing is sent: the ids go back as an array, and the caller decides
  // what to do with them. Otherwise they are joined with commas and sent with the scene's id. An
  // empty choice is refused on both ways.
  const save = () => {
    if (!chosen.length) return Toast.show('请选择您要添加的设备');
    if (!rmdSceneCallBack) return void add({ deviceIds: chosen.join(','), sceneId: sceneId ?? '' });
    rmdSceneCallBack(chosen);
    pop();
  };
  const pick = ({ deviceId }: Row) => setChosen((now) => toggleId(now, deviceId));
  // Clears the floor if all of it was chosen, and otherwise adds only the ids still missing, so
  // none is entered twice. With 1 and 9 chosen, a floor of 1 and 2 gives 1, 9, 2. Pressing again
  // leaves just 9, as other floors aren't touched.
  const chooseAll = (ids: Id[], isAll: boolean) =>
    setChosen(
      isAll ? ids.reduce(withoutId<Id>, chosen) : [...chosen, ...ids.filter((id) => !hasId(chosen, id))],
    );

  return (
    <Page
      backTitle="添加设备"
      hiddenBorder
      buttonArrays={[{ text: '保存', tintColor: tones.link, onPress: save }]}
    >
      <PlaceBar places={places} right={<ChosenCount thing="设备" count={chosen.length} />}>
        <ListView
          list={list}
          joined={PICK_NAME}
          heading={({ group }, before) => {
            // A heading belongs above the first row of each group. If the row before is in the
            // same group, there is none. Comparing ids rather than floor names keeps two groups
            // with the same name apart.
            if (before && hasId(group.ids, before.deviceId)) return null;
            // The tick is worked out from `chosen` on each draw, so unticking a single device also
            // clears the tick of its floor.
            const isAll = group.ids.every((id) => hasId(chosen, id));
            return (
              <Touchable
                accessibilityRole="checkbox"
                accessibilityState={{ checked: isAll }}
                label={`全选${group.floorText}`}
                onPress={() => chooseAll(group.ids, isAll)}
                style={styles.heading}
              >
                <Tick on={isAll} />
                <Text>全选</Text>
                <Text bold style={styles.floor}>
                  {group.floorText}
                </Text>
              </Touchable>
            );
          }}
          row={(device) => (
            <DeviceRow
              device={device}
              store={list.store}
              isChosen={hasId(chosen, device.deviceId)}
              onPick={pick}
            />
          )}
          skeleton={<ItemSkeleton columns={1} height={64} picture={40} />}
          empty={<ListNoContent picture="noDevice" text="暂无设备" />}
        />
      </PlaceBar>
    </Page>
  );
}

interface DeviceRowProps {
  device: Row;
  /** The list that the row belongs to. */
  store: RowStore<Row>;
  isChosen: boolean;
  onPick: (device: Row) => void;
}

/** Memoized, so that ticking one row doesn't draw the others anew. */
const DeviceRow = memo(function DeviceRow({ device, store, isChosen, onPick }: DeviceRowProps) {
  const { deviceName, floorText, roomName } = device;
  const isOn = Number(device.value) === 1;
  // Only devices of type 1 get a switch, and only they turn grey when off. For the others `value`
  // has no effect on the picture.
  const hasSwitch = Number(device.type) === 1;
  return (
    <PickRow
      picture={[device.dayImg, device.nightImg]}
      grey={hasSwitch && !isOn}
      name={deviceName}
      place={floorText && roomName && `${floorText} ${roomName}`}
      isChosen={isChosen}
      onPress={() => onPick(device)}
      right={
        hasSwitch && (
          <SwitchButton
            label={deviceName}
            value={Number(device.value)}
            onPress={() => void switchDevice(store, device)}
          />
        )
      }
    />
  );
});

/**
 * The automatic margin takes up the free space and pushes the floor's name to the right edge.
 */
const styles = StyleSheet.create({
  heading: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  floor: { marginLeft: 'auto' },
});
