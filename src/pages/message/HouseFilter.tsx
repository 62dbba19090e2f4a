/*
 * Shows the chosen house's name and, when pressed, offers the account's houses in a chooser. The
 * houses are fetched at the first press and kept for later ones. The choice itself belongs to the
 * parent, which passes `houseId` in and is told of a new one through `onChoose`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { HouseRecord } from '../../contract/house/house';
import { useTheme } from '../../store/hooks';
import { chooseOne } from '../../utils/choose';
import { sameId } from '../../utils/ids';

interface Props {
  /** Null until a house is picked; 0 is all houses. */
  houseId: Id | null;
  onChoose: (houseId: Id) => void;
  from?: 'houseList' | 'serviceHouse';
  question?: object;
}

/** Narrows a list to one of the account's houses. */
export function HouseFilter({ houseId, onChoose, from = 'houseList', question = {} }: Props) {
  const { tones } = useTheme();
  // Undefined until a fetch brings houses. Until then, and for null or 0, no name is found and the
  // label reads "全部房屋".
  const [known, setKnown] = useState<HouseRecord[]>();

  const choose = async () => {
    let houses = known;
    if (!houses) {
      const answer = await callCloud(from, question, { spinner: true, whenLeft: 'end' });
      houses = answer.ok ? answer.result?.listhouse : undefined;
      // A failure or an empty list isn't kept, so the next press asks again.
      if (!houses?.length) return;
      setKnown(houses);
    }
    // The entry for all houses comes first with id 0, which is also what null is shown as in the
    // chooser.
    const entries = [{ id: 0, name: '全部房屋' }, ...houses].map(({ id, name }) => ({
      text: name,
      value: id,
    }));
    const chosen = await chooseOne<Id>('房屋筛选', entries, houseId ?? 0);
    // Must compare with undefined, because 0 is a valid choice.
    if (chosen !== undefined) onChoose(chosen);
  };
  return (
    <Touchable onPress={() => void choose()} style={styles.filter}>
      <Text kind="row" bold numberOfLines={1} style={styles.name}>
        {known?.find(({ id }) => sameId(id, houseId))?.name ?? '全部房屋'}
      </Text>
      <Icon name="keyboard_arrow_down" size={20} color={tones.second} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  filter: { height: 44, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
});
