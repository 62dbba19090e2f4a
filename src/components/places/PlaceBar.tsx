/*
 * Puts tabs, a search field and a row of filters above a list, and lets a panel with a filter's
 * choices drop over that list. The filters and their choices come from `places`, which the caller
 * also uses for its requests, so a tap or a search here acts on `places` and never on the list
 * itself. Local state holds just the typed text and which filter is open.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { Background } from '../../native/screen/Background';
import { isNarrow } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { AnswerArea } from '../loading/AnswerArea';
import { Icon } from '../art/Icon';
import { Chip } from '../Chip';
import { DropPanel, useFolding } from '../DropPanel';
import { SearchField } from '../form/SearchField';
import { Tabs } from '../Tabs';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { useWithoutVoiceButton } from '../voice/voiceButton';
import type { PlaceFilter, Places } from './usePlaces';

interface Props {
  places: Places;
  /** Tabs for kinds of things, each with its own floors and rooms. */
  tabs?: Pick<ComponentProps<typeof Tabs>, 'names' | 'chosen' | 'onChoose'>;
  /** Shown at the end of the bar, such as the number of selected things. */
  right?: ReactNode;
  /** Tells whether the search field has the focus. */
  onTyping?: (isTyping: boolean) => void;
  /** The list that is filtered. */
  children: ReactNode;
}

/** A search field, and filters for floor and room, above a list. */
export function PlaceBar({ places, tabs, right, onTyping, children }: Props) {
  useWithoutVoiceButton();
  const { colors, tones } = useTheme();
  // The text stays here while it is typed, and reaches `places` when the field loses the focus.
  const [text, setText] = useState('');
  // A single label instead of a flag per filter, so opening one replaces the other.
  const [open, setOpen] = useState<PlaceFilter['label']>();
  // The panel's content depends on `unfolded`, but its `isOpen` on `open`. With `open` for both,
  // the panel would be removed in the same render that tells it to close.
  const unfolded = useFolding(open);
  // Looked up again in each render, so the chips follow the current filters. Undefined means that
  // no panel is drawn, while an empty list draws one with the hint to choose a floor first.
  const choices = places.filters.find(({ label }) => label === unfolded)?.choices;

  // A plain function that returns an element, not a component, so it may read the state above and
  // is called by `map`. The filter's own `open` is renamed to `ask` because the state already has
  // that name.
  const filter = ({ label, shown, open: ask }: PlaceFilter) => {
    // Compares with `open` rather than `unfolded`, so the arrow and color change back as soon as
    // closing begins.
    const isOpen = open === label;
    return (
      <Touchable
        key={label}
        label={shown}
        aria-expanded={isOpen}
        onPress={() => {
          // This takes the focus from the search field, whose `onBlur` then searches for the text
          // typed so far.
          Keyboard.dismiss();
          // A filter that brings its own `open` handles the tap itself, and no panel is opened
          // here.
          if (ask) ask();
          else setOpen(label);
        }}
        // Only long names shrink, since a short one would be unreadable when cut.
        style={[styles.filter, shown.length > 4 && styles.shrinks]}
      >
        <Text numberOfLines={1} bold={isOpen} color={isOpen ? tones.link : undefined} style={styles.name}>
          {shown}
        </Text>
        <Icon
          name={isOpen ? 'keyboard_arrow_up' : 'keyboard_arrow_down'}
          size={18}
          color={isOpen ? tones.link : tones.second}
        />
      </Touchable>
    );
  };
  return (
    <>
      <View style={{ backgroundColor: colors.themeBg }}>
        <View style={styles.top}>
          {tabs && (
            <Tabs
              {...tabs}
              style={styles.tabs}
              onChoose={(position) => {
                // A tap on the current tab must not reset the chosen filters.
                if (position === tabs.chosen) return;
                // The open choices belong to the tab being left, so the panel closes along with
                // the switch.
                setOpen(undefined);
                places.startOver();
                tabs.onChoose(position);
              }}
            />
          )}
          <SearchField
            value={text}
            onChangeText={setText}
            onFocus={() => onTyping?.(true)}
            onBlur={() => {
              onTyping?.(false);
              // Searches once per visit to the field rather than at each letter.
              places.search(text);
            }}
            style={styles.field}
          />
        </View>
        <View style={styles.filters}>
          {places.filters.map(filter)}
          <View style={styles.right}>{right}</View>
        </View>
      </View>
      <View style={styles.list}>
        <Background isCovered={Boolean(open)}>{children}</Background>
        {unfolded && choices && (
          <DropPanel label={unfolded} isOpen={Boolean(open)} onClose={() => setOpen(undefined)}>
            <AnswerArea status={places.status} reason={places.reason} onRetry={places.reload} height={220}>
              <ScrollView style={styles.scroll} contentContainerStyle={styles.chips}>
                {choices.map(({ name, isChosen, choose }, index) => (
                  <Chip
                    key={`${index}${name}`}
                    text={name}
                    on={isChosen}
                    onPress={() => {
                      choose();
                      // One tap finishes the choice, so the panel closes without a separate
                      // confirmation.
                      setOpen(undefined);
                    }}
                  />
                ))}
                {!choices.length && <Text color={tones.second}>请先选择楼层</Text>}
              </ScrollView>
            </AnswerArea>
          </DropPanel>
        )}
      </View>
    </>
  );
}

/**
 * The automatic left margin of `right` pushes it to the end of the bar, and it keeps its width, so
 * long filter names give way: a name of 5 characters may shrink, one of 4 may not. `list` takes
 * the remaining height.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center' },
  tabs: { height: 40, flexGrow: 0, flexShrink: 0 },
  field: { flex: 1, marginHorizontal: space.page },
  filters: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: isNarrow ? 8 : 24,
    paddingHorizontal: space.page,
  },
  filter: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinks: { flexShrink: 1 },
  name: { flexShrink: 1 },
  right: { marginLeft: 'auto', flexShrink: 0 },
  list: { flex: 1 },
  scroll: { flexGrow: 0 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    paddingHorizontal: space.page,
    paddingBottom: 20,
  },
});
