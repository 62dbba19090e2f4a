/*
 * Form parts for after-sales orders: rows that show or take a choice, and a tall text field. They
 * keep no state of their own; the form passes the current value in and gets the new one through
 * `onChoose`.
 */
import type { ComponentProps } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { ChoiceRow, Row, Rows } from '../../components/form/Rows';
import { Text, TextInput } from '../../components/Text';
import { useTheme } from '../../store/hooks';
import { ActionSheet } from '../../utils/overlays';
import { issueTypes, type Table } from './workOrder';

/** A row with the chosen value; a tap on it opens the choice. */
export function ChosenRow({ value, ...row }: Omit<ComponentProps<typeof Row>, 'children'>) {
  const { colors } = useTheme();
  // `row` is spread after the default, so a caller's placeholder wins, even an empty one.
  return (
    <Row placeholder="请选择" {...row}>
      {value && (
        <Text kind="extra" color={colors.themeText}>
          {value}
        </Text>
      )}
    </Row>
  );
}

interface TypeRowProps {
  /** A key of `issueTypes`. */
  type?: string;
  onChoose: (type: string) => void;
}

export function TypeRow({ type = '', onChoose }: TypeRowProps) {
  const choose = async () => {
    Keyboard.dismiss();
    // Keys made of digits come in rising order, wherever they stand in the table.
    const types = Object.entries(issueTypes);
    const items = types.map(([, text = '']) => ({ text }));
    const choice = await ActionSheet.open({ title: '选择问题类型', items });
    // The sheet answers with an index, which leads back to the key in `types`. Index 0 is a valid
    // choice, so only undefined means that nothing was chosen.
    if (choice !== undefined) onChoose(types[choice][0]);
  };
  return <ChosenRow label="问题类型" value={issueTypes[type]} onPress={() => void choose()} />;
}

interface EitherProps {
  title: string;
  /** The entries 1 and 2 are the choices. */
  names: Table<string>;
  chosen: 1 | 2;
  onChoose: (key: 1 | 2) => void;
}

/**
 * `names` must have entries for 1 and 2, as the labels are used unchecked.
 */
export function EitherRows({ title, names, chosen, onChoose }: EitherProps) {
  return (
    <Rows title={title}>
      {([1, 2] as const).map((key) => (
        <ChoiceRow key={key} label={names[key]!} on={key === chosen} onPress={() => onChoose(key)} />
      ))}
    </Rows>
  );
}

/** Room for several sentences. */
export const WordsInput = (props: ComponentProps<typeof TextInput>) => (
  <TextInput multiline textAlignVertical="top" style={styles.words} {...props} />
);

const styles = StyleSheet.create({ words: { minHeight: 120, lineHeight: 24 } });
