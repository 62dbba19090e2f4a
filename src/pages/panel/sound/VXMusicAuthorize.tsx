/*
 * Lets the user choose which house, which rooms and which devices a music box may control, and
 * submits that choice. The page asks for the present permission and for the list of houses, and
 * passes both to the form, which takes only its starting values from them. The form asks for the
 * rooms of the house in use and keeps the ticked rooms and the open floors as state of its own.
 * What is drawn and what is submitted both come from values derived from that state and the loaded
 * floors. An answer from the cloud leads on to the result page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { Icon } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { FootButton } from '../../../components/FootButton';
import { ChoiceRow, Row, Rows, TickRow } from '../../../components/form/Rows';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { useAnswer } from '../../../components/loading/useAnswer';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { Tick } from '../../../components/Tick';
import { Touchable } from '../../../components/Touchable';
import { NetParams } from '../../../config/environment';
import { radius, space } from '../../../config/look';
import type { Id } from '../../../contract/call';
import type { VXPermissionRecord } from '../../../contract/device/music';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { chooseOne } from '../../../utils/choose';
import { hasId, sameId, toggleId } from '../../../utils/ids';
import { isSet } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';

/**
 * A house from the list, or one put together from the saved permission, which need not be in the
 * list.
 */
interface House {
  id: Id;
  name: string;
}

/** The house that the box may control already, or else the first. */
function houseOf({ houseId, houseName }: VXPermissionRecord, houses: House[]): House | undefined {
  // Both parts are needed, as the id is submitted and the name is shown in the house row.
  const given = houseId && houseName ? { id: houseId, name: houseName } : undefined;
  // The listed entry wins over the saved one, so the row shows the name from the list. With houses
  // 3 and 5 and a permission for 5, the result is the listed 5; with a permission for 8 and its
  // name, it is the saved 8. Without houses and without a complete permission the result is
  // undefined, and the page counts as empty.
  return houses.find(({ id }) => sameId(id, houseId)) ?? given ?? houses[0];
}

/** Codes of answers in which the cloud said nothing: these are no refusals, and worth another try. */
const silences: unknown[] = [undefined, NetParams.networkTimeout];

/** Chooses what a music box may control. */
export default function VXMusicAuthorize() {
  const { deviceId = '' } = useParams<'VXMusicAuthorize'>();
  const permission = useAnswer('vxPermissionQuery', { deviceId }, { isEdited: true });
  const houses = useAnswer('houseByPhone', {}, { isEdited: true });
  // The first question that isn't ready stands for both: its status and reason are shown, and
  // retrying repeats that one alone. The permission comes before the houses. Once both are ready
  // this is undefined, hence the fallback to 'ready' below.
  const asked = [permission, houses].find(({ status }) => status !== 'ready');
  const given = permission.result ?? {};
  const house = houseOf(given, houses.result ?? []);
  return (
    <Page title="授权" hiddenBorder>
      <AnswerArea
        status={asked?.status ?? 'ready'}
        reason={asked?.reason}
        isEmpty={!house}
        onRetry={asked?.reload}
      >
        {house && <Choice given={given} first={house} houses={houses.result ?? []} />}
      </AnswerArea>
    </Page>
  );
}

/**
 * What the form starts from; the rooms are not included, because they depend on the house that is
 * chosen later.
 */
interface ChoiceProps {
  given: VXPermissionRecord;
  first: House;
  houses: House[];
}

function Choice({ given, first, houses }: ChoiceProps) {
  const { isFromQRBind, deviceId, serialNumber = '' } = useParams<'VXMusicAuthorize'>();
  const { replace } = useNavigation();
  const { colors, tones } = useTheme();
  const surface = { backgroundColor: colors.themeBg };
  // React reads this starting value only when the form is mounted, so a later change of `first`
  // does not replace the user's choice.
  const [house, setHouse] = useState(first);
  // Scope 2 stands for single rooms and 1 for the whole house; type 1 stands for all devices and 2
  // for the favourites. The numbers must match those sent in `authorise`.
  const [wantsRooms, setWantsRooms] = useState(sameId(given.scope, 2));
  const [isAll, setAll] = useState(sameId(given.type, 1));
  // Positions in `floors`, not ids. They mean nothing for another house, so they are cleared when
  // the house changes.
  const [open, setOpen] = useState<number[]>([]);
  /** The ids of the ticked rooms, in the order of ticking. */
  const [ticked, setTicked] = useState<Id[]>(() => {
    // The saved rooms are nested in floors; they are flattened first, and a floor without a room
    // list adds nothing.
    const rooms = isSet(given.scope) ? (given.floors ?? []).flatMap((floor) => floor.rooms ?? []) : [];
    return rooms.filter(({ isSelected }) => isSelected).map(({ id }) => id);
  });

  const { status, reason, result = [], reload } = useAnswer('roomList', { type: 2, houseId: house.id });
  const isLoaded = status === 'ready';
  // Floors without rooms are dropped, and the list is empty until the answer is ready. `chosen` is
  // then empty too, so single rooms cannot be submitted before they are loaded.
  const floors = isLoaded ? result.filter(({ listRoom = [] }) => listRoom.length) : [];
  // Needs a finished answer: otherwise a house whose rooms are still loading would pass for one
  // without rooms.
  const hasNone = isLoaded && !floors.length;
  // A house without rooms is treated as a whole house, in the drawing as well as in the
  // submission. The wish itself stays in `wantsRooms`, so it applies again as soon as a house with
  // rooms is chosen.
  const isPart = wantsRooms && !hasNone;
  const idsOf = ({ listRoom = [] }: (typeof floors)[number]) => listRoom.map(({ id }) => id);
  // Whatever is ticked, the box gets no rooms but those of this house.
  const chosen = ticked.filter((id) => hasId(floors.flatMap(idsOf), id));

  const chooseHouse = async () => {
    const id = await chooseOne(
      '房屋筛选',
      houses.map((each) => ({ text: each.name, value: each.id })),
      house.id,
    );
    // An answer that matches no listed house changes nothing. Choosing the present house again
    // does go on, and clears its ticks.
    const next = houses.find((each) => each.id === id);
    if (!next) return;
    setHouse(next);
    setTicked([]);
    setOpen([]);
    reload();
  };
  const toggleFloor = (ids: Id[]) => {
    // Ticks the rest of a floor, or clears it if nothing is missing. With rooms 1, 2 and 3 on the
    // floor and 2 and 9 chosen, the result is 2, 9, 1, 3; a second press leaves only 9, which lies
    // on another floor.
    const missing = ids.filter((id) => !hasId(chosen, id));
    setTicked(missing.length ? [...chosen, ...missing] : chosen.filter((id) => !hasId(ids, id)));
  };
  const authorise = async () => {
    // For single rooms an empty choice is stopped here, before the cloud is called.
    if (isPart && !chosen.length) return Toast.show('至少选择一个区域');
    // Rooms 4 and 7 go out as two objects with the businessId 4 and 7, along with scope 2. For the
    // whole house the list is null, even if rooms are still ticked in the state.
    const answer = await callCloud(
      'vxPermissionSubmit',
      {
        houseId: house.id,
        scope: isPart ? 2 : 1,
        scopes: isPart ? chosen.map((businessId) => ({ businessId })) : null,
        serialNumber,
        type: isAll ? 1 : 2,
      },
      { spinner: true, quiet: true },
    );
    const { ok: isSuccess, msg } = answer;
    // After silence the form stays open with all choices, so the user can press again. A refusal
    // goes to the result page just like a success. The form is replaced, not covered: the result
    // page closes two pages to get back to the box and would otherwise stop at the settings.
    if (!answer.ok && silences.includes(answer.code)) Toast.show(msg);
    else replace('VXMusicAuthSuccess', { deviceId, serialNumber, isFromQRBind, isSuccess, msg });
  };

  const caption = (text: string) => (
    <Text kind="extra" color={tones.second} style={[styles.caption, { backgroundColor: colors.themeBaseBg }]}>
      {text}
    </Text>
  );
  // One of the two radio buttons for the area. They get `isPart` and its opposite, so exactly one
  // of them is on.
  const area = (text: string, on: boolean, choose: () => void) => (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: on }}
      onPress={choose}
      style={styles.area}
    >
      <Tick on={on} />
      <Text kind="row" bold={on}>
        {text}
      </Text>
    </Touchable>
  );
  // The sticky indices count the direct children of the scroll area: the first view is 0, then
  // come two for each floor, its head and its rooms. Two floors have their heads at 1 and 3, and 5
  // is the caption after them. Another child in between would shift these numbers.
  return (
    <>
      <ScrollArea
        // Each floor stays at the top while its rooms scroll by; the last index ends that for the lowest floor.
        stickyHeaderIndices={isPart ? [...floors, null].map((_, index) => 1 + 2 * index) : undefined}
        contentContainerStyle={styles.content}
      >
        <View>
          <Text kind="extra" style={styles.intro}>
            进行授权后,您可使用该设备操控已授权的设备
          </Text>
          <Rows>
            <Row label="房屋" value={house.name} onPress={() => void chooseHouse()} />
          </Rows>
          {caption('选择授权控件范围')}
          <Card accessibilityRole="radiogroup" style={styles.areas}>
            {area('整个房屋', !isPart, () => setWantsRooms(false))}
            {area('局部空间', isPart, () =>
              hasNone ? Toast.show('该房屋暂未创建房间') : setWantsRooms(true),
            )}
          </Card>
          {isPart && !isLoaded && (
            <AnswerArea status={status} reason={reason} height={160} onRetry={reload} />
          )}
        </View>
        {isPart &&
          floors.flatMap((floor, index) => {
            const ids = idsOf(floor);
            const isOpen = open.includes(index);
            // Two siblings instead of one wrapper, because only direct children can stick. The
            // view for the rooms remains while the floor is closed, though empty, so that there
            // are two children for each floor.
            return [
              <FloorHead
                key={`floor ${index}`}
                name={floor.floorText}
                isOpen={isOpen}
                onPress={() => setOpen(isOpen ? open.filter((each) => each !== index) : [...open, index])}
                isTicked={ids.every((id) => hasId(chosen, id))}
                onTick={() => toggleFloor(ids)}
              />,
              <View key={`rooms ${index}`} style={isOpen && [styles.rooms, surface]}>
                {isOpen &&
                  floor.listRoom?.map(({ id, name }) => (
                    <TickRow
                      key={id}
                      label={name}
                      on={hasId(chosen, id)}
                      onPress={() => setTicked(toggleId(chosen, id))}
                    />
                  ))}
              </View>,
            ];
          })}
        {caption('选择授权设备范围')}
        <Rows>
          <ChoiceRow label="所有设备与场景" on={isAll} onPress={() => setAll(true)} />
          <ChoiceRow label="已收藏设备与场景" on={!isAll} onPress={() => setAll(false)} />
        </Rows>
      </ScrollArea>
      <FootButton isFooter text="授权" onPress={() => void authorise()} />
    </>
  );
}

interface FloorProps {
  name?: string;
  isOpen: boolean;
  onPress: () => void;
  /** Whether all rooms of the floor are ticked. */
  isTicked: boolean;
  onTick: () => void;
}

/**
 * The head has two separate touch areas: the name opens or closes the floor, the tick sets all its
 * rooms, which also works while it is closed. The outer view paints the gap above the card, so
 * rooms scrolling by don't show through while the head sticks.
 */
function FloorHead({ name = '', isOpen, onPress, isTicked, onTick }: FloorProps) {
  const { colors, tones } = useTheme();
  return (
    <View style={[styles.floor, { backgroundColor: colors.themeBaseBg }]}>
      <View style={[styles.head, !isOpen && styles.closed, { backgroundColor: colors.themeBg }]}>
        <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.name}>
          <Icon name={isOpen ? 'keyboard_arrow_up' : 'keyboard_arrow_down'} size={22} color={tones.quiet} />
          <Text kind="row" bold numberOfLines={1} style={styles.fill}>
            {name}
          </Text>
        </Touchable>
        <Touchable
          accessibilityRole="checkbox"
          accessibilityState={{ checked: isTicked }}
          label={`${name}所有房间`}
          onPress={onTick}
          style={styles.tick}
        >
          <Tick on={isTicked} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * Rounds whatever ends the card of a floor: the head while it is closed, the list of rooms while
 * it is open.
 */
const round = { borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card };

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  intro: { marginTop: 20, marginHorizontal: 32 },
  caption: { paddingTop: 20, paddingHorizontal: 32, marginBottom: -4 },
  areas: { flexDirection: 'row', padding: 0, marginTop: space.group, marginHorizontal: space.page },
  area: { flex: 1, height: 52, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  floor: { paddingTop: space.group, paddingHorizontal: space.page },
  head: {
    height: 52,
    flexDirection: 'row',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  closed: round,
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 16 },
  fill: { flex: 1 },
  tick: { justifyContent: 'center', paddingHorizontal: 16 },
  // Space for the line above the first room.
  rooms: { ...round, marginHorizontal: space.page, paddingTop: 1, paddingLeft: 30, overflow: 'hidden' },
});
