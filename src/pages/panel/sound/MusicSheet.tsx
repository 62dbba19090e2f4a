/*
 * Draws a titled sheet with a list of radio rows, or a substitute when there are none. The caller
 * owns the choice: it says which row is chosen, draws the content of a row and gets the tap.
 * Nothing here closes the sheet or remembers the tapped row.
 */
import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { RowLine } from '../../../components/form/Rows';
import { SheetFrame } from '../../../components/SheetFrame';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius } from '../../../config/look';
import { BottomSafeMargin, deviceHeight } from '../../../native/screen/screen';

/**
 * Rows need no id, because they are keyed by their index. Equal rows may therefore appear twice.
 */
interface Props<Row> {
  title: string;
  rows: Row[];
  isChosen: (row: Row) => boolean;
  draw: (row: Row, index: number, isChosen: boolean) => ReactNode;
  onChoose: (row: Row, index: number) => void;
  /**
   * Without it, a sheet with no rows shows its title alone.
   */
  empty?: ReactElement;
}

/** A sheet to choose one row of a list that may be long. */
export function MusicSheet<Row>({ title, rows, isChosen, draw, onChoose, empty }: Props<Row>) {
  return (
    <SheetFrame label={title} style={styles.sheet}>
      <Text kind="dialog" bold center style={styles.title}>
        {title}
      </Text>
      {rows.length > 0 ? (
        <FlatList
          data={rows}
          keyExtractor={(_, index) => String(index)}
          getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
          initialNumToRender={9}
          renderItem={({ item, index }) => (
            <Touchable
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen(item) }}
              onPress={() => onChoose(item, index)}
              style={styles.row}
            >
              {index > 0 && <RowLine />}
              {draw(item, index, isChosen(item))}
            </Touchable>
          )}
          contentContainerStyle={styles.rows}
        />
      ) : (
        empty
      )}
    </SheetFrame>
  );
}

/**
 * Must stay the true height of a row, since the list computes positions from it instead of
 * measuring: row 10 starts at 560. The line between rows is drawn inside the row and adds nothing.
 */
const rowHeight = 56;

const styles = StyleSheet.create({
  sheet: {
    height: deviceHeight * 0.57,
    borderTopLeftRadius: radius.panel,
    borderTopRightRadius: radius.panel,
  },
  title: { paddingTop: 18, paddingBottom: 14 },
  rows: { paddingBottom: BottomSafeMargin },
  row: { height: rowHeight, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
});
