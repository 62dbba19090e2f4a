/*
 * Lets a person edit the values chosen for a device's attributes without keeping a copy of them. A
 * tap opens a picker and a swipe offers clearing; both build a new map and pass it to `onChange`,
 * and the lines change once the parent hands it back as `value`. `keyOf` ties an attribute to its
 * entry in that map and to its row.
 */
import { View } from 'react-native';
import type { Id } from '../network/contract/call';
import type { ActionOption, ExecuteAttribute } from '../network/contract/actions';
import { useTheme } from '../store/hooks';
import type { Actions } from '../utils/actions';
import { sameId } from '../utils/ids';
import { CustomPicker } from '../utils/overlays';
import { SwipeRow, useRowActions } from './cards/SwipeRow';
import { Row, Rows } from './Rows';
import { Text } from './Text';

interface Props {
  attributes: ExecuteAttribute[];
  /**
   * Keyed by `keyOf`; a missing entry means that nothing is chosen.
   */
  value: Actions;
  /** How long after: chosen beside each value. */
  delays?: ActionOption[];
  onChange: (value: Actions) => void;
}

/** The only attribute of some devices has no key. */
export const keyOf = ({ executeKey = 'status' }: ExecuteAttribute) => executeKey;

const entriesOf = (options: ActionOption[]) => options.map(({ id, text }) => ({ text, value: id }));
/**
 * Gives an empty string if nothing is chosen or the id is no longer among the options.
 */
const textOf = (options: ActionOption[], chosen?: Id) =>
  options.find(({ id }) => sameId(id, chosen))?.text ?? '';

/** What a device is to do, a line for each of its attributes: a tap chooses, a swipe clears. */
export function AttributeLines({ attributes, value, delays, onChange }: Props) {
  const { colors } = useTheme();

  const choose = async (attribute: ExecuteAttribute) => {
    const key = keyOf(attribute);
    // An attribute without an entry yields undefined for both, so the picker opens with no
    // selection.
    const { value: chosen, delay } = value[key] ?? {};
    const options = entriesOf(attribute.value ?? []);
    const choice = await CustomPicker.open<Id[]>({
      title: attribute.text,
      columns: delays ? [entriesOf(delays), options] : [options],
      selected: delays ? [delay, chosen] : [chosen],
    });
    // The value is in the last column with or without delays: [30, 1] gives value 1 and delay 30,
    // [1] gives value 1 and no delay. A dismissed picker gives undefined and changes nothing,
    // while an id of 0 still counts as a choice.
    const to = choice?.values.at(-1);
    if (to !== undefined) onChange({ ...value, [key]: { value: to, delay: delays && choice?.values[0] } });
  };

  const clear = (key: string) => {
    // Removes the key itself from a copy, leaving the parent's object untouched.
    const { [key]: cleared, ...others } = value;
    onChange(others);
  };

  return (
    <Rows>
      {attributes.map((attribute) => {
        const key = keyOf(attribute);
        return (
          <SwipeRow
            key={key}
            width={100}
            actions={[{ text: '清空', danger: true, onPress: () => clear(key) }]}
          >
            <View style={{ backgroundColor: colors.themeBg }}>
              <AttributeLine
                label={attribute.text}
                delay={textOf(delays ?? [], value[key]?.delay)}
                value={textOf(attribute.value ?? [], value[key]?.value)}
                onPress={() => void choose(attribute)}
              />
            </View>
          </SwipeRow>
        );
      })}
    </Rows>
  );
}

interface LineProps {
  label: string;
  delay: string;
  value: string;
  onPress: () => void;
}

/**
 * A component of its own because `useRowActions` has to run inside a `SwipeRow`, and a hook can't
 * be called within the `map` above.
 */
function AttributeLine({ label, delay, value, onPress }: LineProps) {
  return (
    <Row label={label} onPress={onPress} {...useRowActions()}>
      {delay ? `${delay}  ` : ''}
      <Text bold>{value}</Text>
    </Row>
  );
}
