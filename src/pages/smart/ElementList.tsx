/*
 * Draws the elements of an automation as rows that can be tapped and swiped, with a row for adding
 * below them. Two parallel arrays feed it: a row is drawn from `shown`, while an edit or a
 * deletion is aimed at the object with the same index in `elements`. The list keeps no copy of its
 * own and hands each change to its owner as a function from the current list to the next. The kind
 * found for an element supplies its symbol, its words and its editor.
 */
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEditAction } from '../../components/actions/useEditAction';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { useHues } from '../../store/hues';
import { ItemPicture } from '../../components/art/ItemPicture';
import { closeRow, SwipeRow, useRowActions } from '../../components/cards/SwipeRow';
import { Rows, RowView } from '../../components/form/Rows';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import type { SmartCondition, SmartExecute } from '../../contract/smart/smart';
import { useTheme } from '../../store/hooks';
import { Alert } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';
import type { ElementKind } from './elementKinds';

/** Rows drawn at once, enough to fill the screen. The others follow a moment later, so that a long list opens fast. */
const FIRST = 6;

interface Props<Element> {
  /** As the cloud sent them, unless they were edited. */
  elements: Element[];
  /** The same without what cannot be shown. */
  shown: Element[];
  /**
   * Gives undefined for a type without an entry. Such a row is still drawn and can be deleted, but
   * a tap does nothing.
   */
  kindOf: (element: Element) => ElementKind<Element> | undefined;
  /** `change` gets the current list, which may have changed since a row was tapped. */
  onChange: (change: (now: Element[]) => Element[]) => void;
  addText: string;
  /** Set when no further element can be added, which a tap on the last row then says. */
  isFull?: boolean;
  onAdd: () => void;
}

/** The conditions or the actions of an automation in a card: a tap changes one, a swipe deletes it, the last row adds. */
export function ElementList<Element extends SmartCondition | SmartExecute>({
  elements,
  shown,
  kindOf,
  onChange,
  addText,
  isFull,
  onAdd,
}: Props<Element>) {
  const { colors, tones } = useTheme();
  const navigation = useNavigation();
  const editAction = useEditAction();
  // False for the first render and true in the deferred one that follows: of 20 elements, 6 are
  // drawn first and then all 20. The row for adding is there from the start.
  const areAllShown = useDeferredValue(true, false);

  // Waits for the kind's editor, which gets both forms of the element. A result replaces the
  // original in the list; no result leaves everything as it was.
  const edit = async (element: Element, known: Element, kind: ElementKind<Element>) => {
    closeRow();
    const changed = await kind.edit?.(known, { ...navigation, editAction }, element);
    // The element is found by identity and not by index, because the list may have changed while
    // the editor was open. If it has been deleted meanwhile, nothing matches and the result is
    // dropped. The owner must therefore keep the objects themselves in its list, not copies.
    if (changed) onChange((now) => now.map((each) => (each === element ? changed : each)));
  };
  const remove = async (element: Element) => {
    // Runs only after a yes, and again compares identity, so that a second element with equal
    // content stays.
    if (await Alert.confirm('确认删除?', '删除')) onChange((now) => now.filter((each) => each !== element));
  };

  return (
    <Rows>
      {(areAllShown ? shown : shown.slice(0, FIRST)).map((known, index) => {
        // This needs `shown` to have the order and length of `elements`. If an entry were missing
        // from `shown` alone, a swipe would delete the neighbour of the row that was touched.
        // Cutting off the end for the first render keeps the indexes right.
        const element = elements[index];
        const kind = kindOf(known);
        // `about` names the field without which the element refers to nothing. When it is empty,
        // the row says so with the kind's `gone` text and takes no tap, but can still be swiped
        // away.
        const isGone = kind?.about && !known[kind.about];
        return (
          <SwipeRow
            key={index}
            width={80}
            actions={[{ text: '删除', danger: true, onPress: () => void remove(element) }]}
          >
            <View style={{ backgroundColor: colors.themeBg }}>
              <ElementRow
                element={known}
                icon={kind?.icon}
                name={known.name || kind?.title}
                words={isGone ? kind.gone : kind?.words(known)}
                onPress={kind?.edit && !isGone ? () => void edit(element, known, kind) : undefined}
              />
            </View>
          </SwipeRow>
        );
      })}
      <RowView style={styles.add}>
        <Touchable onPress={onAdd} style={styles.addButton}>
          <Text kind="row" bold={!isFull} color={isFull ? colors.themeTextLight : tones.link}>
            {addText}
          </Text>
        </Touchable>
      </RowView>
    </Rows>
  );
}

interface RowProps {
  element: SmartCondition | SmartExecute;
  /**
   * Only the type of the icon is wanted here, which is the same for conditions and actions.
   */
  icon?: ElementKind<never>['icon'];
  name?: string;
  words?: string;
  onPress?: () => void;
}

function ElementRow({ element, icon, name, words, onPress }: RowProps) {
  const { tones, isDark } = useTheme();
  const { blue } = useHues();
  const rowActions = useRowActions();
  const { floorText, roomName } = element;
  // The element's own picture comes before the symbol of its kind. The picture of the other theme
  // is not tried: without one for this theme the symbol is drawn, and `ItemPicture` steps in when
  // there is no symbol either.
  const uri = isDark ? element.nightIcon : element.dayIcon;
  return (
    <RowView style={styles.line}>
      <Touchable disabled={!onPress} onPress={onPress} {...rowActions} style={styles.row}>
        {uri || !icon ? (
          <ItemPicture uri={uri} size={30} />
        ) : (
          <SymbolDisc icon={icon} size={30} color={blue} />
        )}
        <NameAndPlace
          name={name}
          place={floorText && roomName && placeText(floorText, roomName)}
          style={styles.texts}
        />
        <Text kind="extra" numberOfLines={2} color={tones.second} style={styles.words}>
          {words}
        </Text>
      </Touchable>
    </RowView>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 0 },
  row: {
    flex: 1,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  texts: { minWidth: 90 },
  words: { flexShrink: 1, maxWidth: '60%', textAlign: 'right' },
  add: { paddingHorizontal: 0 },
  addButton: { flex: 1, height: 52, alignItems: 'center', justifyContent: 'center' },
});
