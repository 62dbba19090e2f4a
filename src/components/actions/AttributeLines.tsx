import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { ActionOption, ExecuteAttribute } from '../../contract/smart/actions';
import { useTheme } from '../../store/hooks';
import type { ExecuteActionMap } from '../../utils/actions';
import { chooseOne } from '../../utils/choose';
import { SwipeRow, useRowActions } from '../cards/SwipeRow';
import { chooseColour } from '../ask/chooseColour';
import { Row, Rows } from '../form/Rows';
import { Text } from '../Text';
import { colourForms, isColour, isColourLine, isReadable, otherColour } from './colours';
import { chooseTimed, entriesOf, optionOf, type TimedChoice } from './wheels';

interface Props {
  attributes: ExecuteAttribute[];
  value: ExecuteActionMap;
  /** Delays to choose from. With them, each value gets a delay, and a color can also be a custom one. */
  delays?: ActionOption[];
  /** Missing for people who may only look. */
  onChange?: (value: ExecuteActionMap) => void;
}

/** Some devices have only one attribute, which has no key. */
export const keyOf = ({ executeKey = 'status' }: ExecuteAttribute) => executeKey;

/** The texts of a delay and a value. The cloud has none for a custom color, so that is shown as it is. */
export function wordsOf(
  attribute: ExecuteAttribute,
  { delay, value = '' }: Partial<ExecuteActionMap[string]> = {},
  delays: ActionOption[] = [],
) {
  const known = optionOf(attribute.value ?? [], value)?.text;
  return {
    delay: optionOf(delays, delay)?.text ?? '',
    value: known ?? (isColourLine(attribute) ? String(value) : ''),
  };
}

const ownColour = (text: string): ActionOption => ({ id: text, text });

/** One line for each attribute of a device: a tap sets its value, a swipe clears it. */
export function AttributeLines({ attributes, value, delays, onChange }: Props) {
  const { colors } = useTheme();
  const [ownColours, setOwnColours] = useState(() =>
    value.color ? [ownColour(String(value.color.value))] : [],
  );
  /** The texts of the last choice, at which a line without a value starts. */
  const start = useRef<[delay?: string, value?: string]>([]);

  const optionsOf = (attribute: ExecuteAttribute): ActionOption[] => {
    const known = attribute.value ?? [];
    if (!delays || !isColourLine(attribute)) return known;
    return [...known, ...ownColours.filter(({ id }) => !optionOf(known, id)), otherColour];
  };
  const askTimed = async (attribute: ExecuteAttribute): Promise<TimedChoice | undefined> => {
    const chosen = await chooseTimed({
      title: attribute.text,
      delays: delays ?? [],
      options: optionsOf(attribute),
      start: start.current,
    });
    if (chosen?.option !== otherColour) return chosen;
    const colour = await chooseColour(colourForms);
    if (colour === '') return askTimed(attribute);
    if (!colour) return;
    if (!optionOf(ownColours, colour)) setOwnColours([...ownColours, ownColour(colour)]);
    return { ...chosen, option: ownColour(colour) };
  };
  const choose = async (attribute: ExecuteAttribute) => {
    const key = keyOf(attribute);
    const take = (choice: ExecuteActionMap[string]) => onChange?.({ ...value, [key]: choice });
    if (!delays) {
      const chosen = await chooseOne(attribute.text, entriesOf(optionsOf(attribute)), value[key]?.value);
      if (chosen !== undefined) take({ value: chosen });
      return;
    }
    const words = wordsOf(attribute, value[key], delays);
    if (words.delay && words.value) start.current = [words.delay, words.value];
    else if (key === 'temperature') start.current = ['立即', '26°C'];
    const chosen = await askTimed(attribute);
    if (!chosen) return;
    start.current = [chosen.delay.text, chosen.option.text];
    take({ value: chosen.option.id, delay: chosen.delay.id });
  };
  const clear = (key: string) => {
    const { [key]: cleared, ...others } = value;
    onChange?.(others);
  };

  return (
    <Rows>
      {attributes.map((attribute) => {
        const key = keyOf(attribute);
        const line = (
          <AttributeLine
            label={attribute.text}
            {...wordsOf(attribute, value[key], delays)}
            isTimed={delays !== undefined}
            onPress={onChange && (() => void choose(attribute))}
          />
        );
        if (!onChange) return <View key={key}>{line}</View>;
        return (
          <SwipeRow
            key={key}
            width={100}
            actions={[{ text: '清空', danger: true, onPress: () => clear(key) }]}
          >
            <View style={{ backgroundColor: colors.themeBg }}>{line}</View>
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
  /** The line has a delay, and stays empty until both the delay and the value are set. */
  isTimed: boolean;
  onPress?: () => void;
}

function AttributeLine({ label, delay, value, isTimed, onPress }: LineProps) {
  const isDrawn = isColour(value);
  const isShown = !isTimed || isDrawn || Boolean(delay && value);
  return (
    <Row label={label} onPress={onPress} {...useRowActions()}>
      {isShown && delay ? `${delay}  ` : ''}
      {isShown && (isDrawn ? <ColourText colour={value} /> : <Text bold>{value}</Text>)}
    </Row>
  );
}

/** A color's name in that color, or with only a colored dot if the name would be unreadable. */
function ColourText({ colour }: { colour: string }) {
  const { isDark, tones } = useTheme();
  const edge = { textShadowColor: tones.quiet, textShadowRadius: 1 };
  return (
    <>
      <Text color={colour} style={edge}>
        ●
      </Text>{' '}
      <Text bold color={isReadable(colour, isDark) ? colour : undefined}>
        {colour}
      </Text>
    </>
  );
}
