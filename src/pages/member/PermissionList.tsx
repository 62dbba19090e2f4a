/*
 * Turns the cloud's answer into one flat list, lets the user tick rows singly, by section or all
 * at once, and saves the ticked ids as one string. Each row carries its section, from which the
 * headings and the section's button are made. Ids are turned into strings before they are put into
 * a set or looked up there, so that a number and its text count as the same id. Saving first reads
 * the member again, because the request also contains the type and the enabled flag.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemPicture } from '../../components/art/ItemPicture';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import type { CloudKey, BodyOf, ResultOf } from '../../contract';
import type { GrantRecord } from '../../contract/places';
import { useTheme } from '../../store/hooks';
import { hasId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { memberNow } from './memberNow';
import { isOn } from './MemberTile';

export interface Section {
  title: string;
  rows?: GrantRecord[];
}

/**
 * The ids are those of the whole section, so a single row is enough to draw the heading with its
 * count.
 */
interface Row extends GrantRecord {
  section: Section & { ids: string[] };
}

/**
 * A section A with ids 1 and 2 and a section B without rows give two rows, both with the ids ['1',
 * '2']. B leaves no row and therefore gets no heading.
 */
const rowsOf = (sections: Section[]): Row[] =>
  sections.flatMap(({ title, rows = [] }) => {
    const section = { title, ids: rows.map(({ id }) => String(id)) };
    return rows.map((row) => ({ ...row, section }));
  });

/**
 * Key ties the request's name to its body and to the answer that read gets, so a mismatch doesn't
 * compile.
 */
interface Props<Key extends CloudKey> {
  title: string;
  ask: Key;
  question: BodyOf<Key>;
  read: (result: NonNullable<ResultOf<Key>>) => Section[];
  /** Follows a count, such as "个设备". */
  unit: string;
  empty: { picture: 'noDevice' | 'noRoom'; text: string };
  /** Field of the request that saves the chosen ids. */
  field: 'devices' | 'rooms';
}

/**
 * Part of nameStart, too: 16 + 36 + 12 = 64. The 16 and 12 repeat the padding and gap in
 * styles.row and have to change with them.
 */
const picture = 36;
/**
 * This and the heading's height go both to the list and to the styles, so that the drawn rows
 * match what the list reckons with.
 */
const rowHeight = 56;
const headingHeight = 44;
/** Left edge of the names, and of the lines above them. */
const nameStart = 16 + picture + 12;

/** The devices or rooms of the house, in sections: an ordinary member may use those that are ticked and saved. */
export function PermissionList<Key extends CloudKey>(props: Props<Key>) {
  const { title, ask, question, read, unit, empty, field } = props;
  const { pop } = useNavigation();
  // What is left in unsaved includes the type and the enabled state changed in MemberSetting but
  // not saved there; they are undefined if untouched.
  const { memberId = '', phoneNum = '', callBack, ...unsaved } = useParams<'DevicePermission'>();
  const list = useCloudList(ask, () => question, {
    idOf: ({ id }: Row) => id,
    read: (result) => {
      // Without its rows, the list could be saved as if nothing was granted.
      if (!result) throw new Error('an answer without its list');
      // Everything comes in one answer, so there is one page.
      return { rows: rowsOf(read(result)), pages: 1 };
    },
  });
  const { ids, store } = list;
  /** In the order of ticking. */
  const [changed, change] = useState<ReadonlySet<string>>();
  // Before loading, ids is undefined and the set is empty. Once changed exists it wins even when
  // empty, so unticking everything holds.
  const chosen = changed ?? new Set(ids?.filter((id) => isOn(store.get(id)?.member)));

  const save = useSave('createAndUpdate', () => {
    Toast.show('设置成功');
    callBack?.();
    pop();
  });
  const grant = async () => {
    // Without the current record nothing is saved, and the ticks stay for another try.
    const now = await memberNow(memberId);
    if (!now) return;
    // Only ordinary members have permissions.
    const { memberType: type = now.type ?? 2, isEnabled = now.isEnabled } = unsaved;
    // The ids are joined in the set's order: 3 ticked before 1 gives "3,1", and no ticks give ''.
    // An isEnabled of false from MemberSetting stays false, since the default above replaces only
    // undefined.
    await save({ id: memberId, phone: phoneNum, type, isEnabled, [field]: [...chosen].join(',') });
  };
  // Unticks the given ids if all of them are ticked, and otherwise ticks them all. A single row
  // passes just its own id, which makes this a plain switch.
  const toggle = (some: readonly string[]) => {
    // A copy, because React skips the update when it gets the same set again.
    const next = new Set(chosen);
    // delete returns true only for ids that were in the set. With 1 and 2 ticked in a section of
    // 1, 2 and 3, before has two entries, fewer than three, so all three are added. With all three
    // ticked, the lengths match and they stay removed.
    const before = some.filter((id) => next.delete(id));
    if (before.length < some.length) some.forEach((id) => next.add(id));
    change(next);
  };
  // Guards both header buttons: saving before the list is there would send an empty set and take
  // away what was granted.
  const whenLoaded = (act: (all: readonly string[]) => void) => () =>
    ids ? act(ids) : Toast.show('数据加载中，请稍后');
  // 全选 clears the set if every row is ticked already. A heading is drawn only above a row whose
  // predecessor is missing or isn't among the section's ids.
  return (
    <Page
      backTitle={title}
      buttonArrays={[
        {
          text: '全选',
          onPress: whenLoaded((all) => change(new Set(all.every((id) => chosen.has(id)) ? [] : all))),
        },
        {
          text: '保存',
          onPress: whenLoaded(() => void grant()),
        },
      ]}
    >
      <ListView
        list={list}
        joined={nameStart}
        rowHeight={rowHeight}
        headingHeight={headingHeight}
        stickyHeadings
        heading={({ section }, before) =>
          !(before && hasId(section.ids, before.id)) && (
            <SectionTitle {...section} unit={unit} onPress={() => toggle(section.ids)} />
          )
        }
        row={({ id, name, dayImg, nightImg }) => (
          <Touchable
            accessibilityRole="checkbox"
            accessibilityState={{ checked: chosen.has(String(id)) }}
            onPress={() => toggle([String(id)])}
            style={styles.row}
          >
            <ItemPicture uri={[dayImg, nightImg]} size={picture} />
            <Text kind="row" numberOfLines={2} style={styles.name}>
              {name}
            </Text>
            <Tick on={chosen.has(String(id))} />
          </Touchable>
        )}
        skeleton={<ItemSkeleton columns={1} height={rowHeight} picture={picture} />}
        empty={<ListNoContent {...empty} />}
      />
    </Page>
  );
}

interface TitleProps {
  title: string;
  ids: string[];
  unit: string;
  onPress: () => void;
}

/**
 * Headings stick while rows scroll beneath them, so the background is needed to keep the rows from
 * showing through.
 */
function SectionTitle({ title, ids, unit, onPress }: TitleProps) {
  const { colors, tones } = useTheme();
  return (
    <View style={[styles.title, { backgroundColor: colors.themeBaseBg }]}>
      <Text kind="row" bold numberOfLines={1} style={styles.shrink}>
        {title}
      </Text>
      <Text kind="extra" color={tones.second}>{`  (${ids.length}${unit})`}</Text>
      <Touchable label={`全选${title}`} onPress={onPress} style={styles.all}>
        <Text kind="extra" color={tones.link}>
          全选
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * Only the section's name may shrink, so a long one is cut while the count and the button keep
 * their width. The automatic margin pushes the button to the right edge.
 */
const styles = StyleSheet.create({
  row: { height: rowHeight, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  name: { flex: 1 },
  title: { height: headingHeight, flexDirection: 'row', alignItems: 'center' },
  shrink: { flexShrink: 1 },
  all: { height: '100%', justifyContent: 'center', marginLeft: 'auto', paddingLeft: 20 },
});
