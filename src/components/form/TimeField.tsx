/*
 * Edits a time held by the parent as a string, in one of two forms chosen by platform. On iOS the
 * wheels report each change at once; elsewhere a row shows the time and opens a chooser. Neither
 * form keeps a copy of the time, so the parent must pass the new `value` back.
 */
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { isIOS } from '../../native/platform';
import { useTheme } from '../../store/hooks';
import { chooseTime, timeColumns } from '../../utils/choose';
import { Card } from '../Card';
import { Wheel, WheelBand } from '../overlays/Wheel';
import { Row, Rows } from './Rows';
import { Figure } from '../Text';

interface Props {
  /** "HH:mm". */
  value: string;
  onChange: (value: string) => void;
}

/** Sets a time of day in the usual way of the phone: with wheels on the page, or a row that opens them. */
export function TimeField(props: Props) {
  return isIOS ? <TimeWheels {...props} /> : <TimeRow {...props} />;
}

function TimeRow({ value, onChange }: Props) {
  // When the chooser gives no time, `onChange` still runs, with the value as it was when the row
  // was tapped.
  const choose = async () => onChange((await chooseTime('选择时间', value)) ?? value);
  return (
    <Rows>
      <Row label="选择时间" onPress={() => void choose()}>
        <Figure size={18}>{value}</Figure>
      </Row>
    </Rows>
  );
}

function TimeWheels({ value, onChange }: Props) {
  const { colors, tones } = useTheme();
  // Each part serves as a position in its column: "07:30" puts the wheels at entries 7 and 30, so
  // the entries must start at zero and leave no gaps. Turning the second wheel replaces that part
  // alone, so an entry with the value "45" gives "07:45".
  const parts = value.split(':');
  return (
    <Card style={styles.card}>
      <View style={styles.wheels}>
        <WheelBand color={tones.well}>
          {timeColumns.map((entries, wheel) => (
            <Wheel
              key={wheel}
              texts={entries.map(({ text }) => text)}
              position={Number(parts[wheel])}
              onChange={(to) =>
                onChange(parts.map((part, index) => (index === wheel ? entries[to].value : part)).join(':'))
              }
              color={colors.themeText}
              faint={tones.second}
              figures
            />
          ))}
        </WheelBand>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group, paddingHorizontal: 0, paddingVertical: 8 },
  wheels: { width: 264, alignSelf: 'center' },
});
