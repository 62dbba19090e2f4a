/*
 * Shows a tree of floors and rooms beside a grid of the devices in the chosen place. A choice in
 * the tree changes `places`, from which the list builds its request, so the grid follows the tree.
 * What a tap on a device does depends on the `type` of the parameters: 10 hands back the id alone,
 * while 4 first asks for an action and hands back a whole `SmartExecute`. Devices with several
 * attributes go on to another screen, which then calls `callBack` in place of this one.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useEditAction } from '../../../components/actions/useEditAction';
import { Icon } from '../../../components/art/Icon';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { ItemSkeleton } from '../../../components/cards/ItemCard';
import { ListView } from '../../../components/list/ListView';
import { useCloudList } from '../../../components/list/useCloudList';
import { Page } from '../../../components/page/Page';
import { NothingToPick } from '../../../components/places/NothingToPick';
import { usePlaces } from '../../../components/places/usePlaces';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { radius } from '../../../config/look';
import { BottomSafeMargin, deviceWidth, isNarrow } from '../../../native/screen/screen';
import type { ExecuteDeviceRecord } from '../../../contract/smart/actions';
import type { SmartExecute } from '../../../contract/smart/smart';
import { useTheme } from '../../../store/hooks';
import { sameId } from '../../../utils/ids';
import { placeText } from '../../../utils/placeText';

// Wide enough for "全部楼层".
const treeWidth = Math.max(deviceWidth * 0.3, 100);

/** Picks a device by the floor and the room that it is in. */
export default function ExecuteDevice() {
  const params = useParams<'ExecuteDevice'>();
  const { type = 10, floorType = 10, intelligentId = '', roomId } = params;
  const { pop, push } = useNavigation();
  const edit = useEditAction();
  const { colors } = useTheme();
  const places = usePlaces(floorType, {});
  // A place not chosen yet is sent as 0. `??` replaces only a missing id, so a basement such as
  // floor -1 is sent as it is.
  const list = useCloudList(
    'executeTypeV2',
    (page) => ({ type, intelligentId, page, roomId: places.roomId ?? 0, floor: places.floor ?? 0 }),
    {
      idOf: ({ deviceId }: ExecuteDeviceRecord) => deviceId,
      // An answer without content, or without devices, reads as an empty list, which shows
      // `NothingToPick` instead of failing.
      read: ({ deviceOutList = [], totalPageNum } = {}) => ({ rows: deviceOutList, pages: totalPageNum }),
    },
  );

  /** Asks what an automation does with the device, if need be on another screen. */
  const setAction = async (device: ExecuteDeviceRecord, callBack?: (action: SmartExecute) => void) => {
    const {
      deviceId,
      deviceName: title,
      deviceIcon,
      dayIcon,
      nightIcon,
      floor,
      floorText,
      roomName,
    } = device;
    // The picture and the place travel with the action, since its row in the automation is drawn
    // from these fields.
    const look = { dayIcon, nightIcon, floor, floorText, roomName };
    const edited = await edit({ title, deviceId });
    // Nothing comes back when the person gives up, and this screen then stays open for another
    // device.
    if (!edited || !callBack) return;
    // A `list` marks a device with several attributes. `selectItem` is left out, by which the next
    // screen knows that the action is new and closes three screens: itself, this one and the menu.
    if ('list' in edited) return push('ExecuteDeviceList', { ...edited, title, deviceId, ...look, callBack });
    // A new action has its delay in `executeJson` alone.
    const action = { ...edited, delay: undefined };
    // `action` is spread last, so its fields win over those taken from the device.
    callBack({ executeType: 4, deviceId, name: title, icon: deviceIcon, ...look, ...action });
    // Also closes the menu that led here.
    pop(2);
  };
  // The two types expect different arguments in `callBack`: an id for 10, an action for 4. Type 10
  // closes nothing here, so that is up to the caller.
  const pick = (device: ExecuteDeviceRecord) => {
    if (params.type === 10) params.callBack?.(device.deviceId);
    if (params.type === 4) void setAction(device, params.callBack);
  };
  return (
    <Page title="选择设备" hiddenBorder>
      <View style={styles.columns}>
        <PlaceTree places={places} />
        <View style={[styles.grid, { backgroundColor: colors.themeBg }]}>
          <ListView
            list={list}
            columns={2}
            width={deviceWidth - treeWidth}
            rowHeight={148}
            row={(device) => <DeviceTile device={device} onPress={() => pick(device)} />}
            skeleton={<ItemSkeleton columns={2} height={148} picture={60} pictureTop={12} />}
            empty={<NothingToPick thing="设备" isRoom={Boolean(roomId)} />}
          />
        </View>
      </View>
    </Page>
  );
}

/** The floors, and under the chosen one its rooms. */
function PlaceTree({ places }: { places: ReturnType<typeof usePlaces> }) {
  const { colors, tones } = useTheme();
  // `floors` holds what can be chosen, `floor` and `room` what is chosen now. The tree keeps no
  // state of its own, so it can't disagree with the list.
  const { floors, floor, room } = places.choices;
  return (
    <ScrollView style={styles.tree} contentContainerStyle={{ paddingBottom: BottomSafeMargin }}>
      {places.status === 'failed' && (
        <Touchable onPress={places.reload} style={styles.floor}>
          <Icon name="refresh" size={18} color={tones.link} />
          <Text color={tones.link}>重试</Text>
        </Touchable>
      )}
      {floors.map((each) => {
        // The chosen floor is the only one that unfolds, and a tap on it does nothing, so it
        // neither folds up nor chooses the floor again.
        const isChosen = sameId(each.floor, floor.floor);
        return (
          <Fragment key={each.floor}>
            <Touchable
              accessibilityState={{ selected: isChosen }}
              onPress={() => !isChosen && places.chooseFloor(each)}
              style={[styles.floor, isChosen && { backgroundColor: colors.themeBg }]}
            >
              {isChosen && <View style={[styles.mark, { backgroundColor: colors.themeButton }]} />}
              <Text
                bold={isChosen}
                numberOfLines={2}
                color={isChosen ? tones.link : undefined}
                style={styles.floorName}
              >
                {each.floorText}
              </Text>
              {isChosen && <Icon name="keyboard_arrow_up" size={18} color={tones.link} />}
            </Touchable>
            {isChosen &&
              each.room?.map((one) => {
                // The chosen room is tinted by adding `1F` to the button colour, an alpha of
                // 31/255 or about 12%. This needs a colour of the form `#RRGGBB`.
                const isIn = sameId(one.roomId, room.roomId);
                return (
                  <Touchable
                    key={one.roomId}
                    accessibilityState={{ selected: isIn }}
                    onPress={() => !isIn && places.chooseRoom(one)}
                    style={[styles.room, { backgroundColor: colors.themeBg }]}
                  >
                    <View style={[styles.roomName, isIn && { backgroundColor: `${colors.themeButton}1F` }]}>
                      <Text kind="extra" numberOfLines={2} color={isIn ? tones.link : tones.second}>
                        {one.roomName}
                      </Text>
                    </View>
                  </Touchable>
                );
              })}
          </Fragment>
        );
      })}
    </ScrollView>
  );
}

/**
 * The place is written only when both the floor and the room are known; the tile keeps its height
 * without it.
 */
function DeviceTile({ device, onPress }: { device: ExecuteDeviceRecord; onPress: () => void }) {
  const { colors, tones } = useTheme();
  const { deviceName, floorText, roomName } = device;
  return (
    <Touchable onPress={onPress} style={[styles.tile, { borderColor: colors.split }]}>
      <ItemPicture uri={[device.dayIcon, device.nightIcon]} size={60} />
      <Text center numberOfLines={2}>
        {deviceName}
      </Text>
      {floorText && roomName ? (
        <Text kind="caption" center numberOfLines={1} color={tones.second}>
          {placeText(floorText, roomName)}
        </Text>
      ) : null}
    </Touchable>
  );
}

/**
 * The tile's height of 148 must equal the `rowHeight` of the list and the height of the skeleton,
 * or rows would overlap or jump when the devices arrive. The tree has a fixed width because the
 * grid counts on the rest: of 360 points the tree takes 108 and leaves 252, while at 320 its
 * minimum of 100 applies. `flexGrow: 0` keeps the scroll view from taking more.
 */
const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  tree: { width: treeWidth, flexGrow: 0 },
  grid: { flex: 1 },
  floor: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: isNarrow ? 8 : 14,
  },
  floorName: { flexShrink: 1 },
  mark: { position: 'absolute', left: 0, width: 4, height: 20, borderRadius: 2 },
  room: { paddingHorizontal: 8, paddingBottom: 4 },
  roomName: { minHeight: 40, justifyContent: 'center', borderRadius: 8, paddingHorizontal: 10 },
  tile: {
    height: 148,
    alignItems: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: radius.card,
    paddingHorizontal: 6,
    paddingTop: 12,
  },
});
