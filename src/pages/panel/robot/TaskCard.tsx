import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../components/Card';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { space } from '../../../config/look';
import type { RobotTask } from '../../../contract/device/robot';
import { useTheme } from '../../../store/hooks';

/** The floor, room and name of a station on one line. */
export const placeLine = (task: RobotTask, end: 'from' | 'to') =>
  [task[`${end}StationFloor`], task[`${end}StationRoom`], task[`${end}StationName`]]
    .filter(Boolean)
    .join('  ');

/** The code that opens the robot's box. `children` stand beside it, or below it where they don't fit. */
export function BoxCode({ task, children }: { task: RobotTask; children?: ReactNode }) {
  return (
    <View style={styles.code}>
      <Text kind="row">开箱码</Text>
      <Figure size={40} style={styles.figures}>
        {task.fromOpenCode}
      </Figure>
      {children}
    </View>
  );
}

interface Props {
  task: RobotTask;
  /** Shown at the end of the line with the code. */
  aside: ReactNode;
  /** When the order was made. */
  date?: ReactNode;
  onPress: () => void;
  children?: ReactNode;
}

/** An order: the code that opens the robot's box, and the two stations. */
export function TaskCard({ task, aside, date, onPress, children }: Props) {
  const { colors, tones } = useTheme();
  return (
    <Touchable onPress={onPress}>
      <Card>
        <BoxCode task={task}>{aside}</BoxCode>
        {date}
        <View style={[styles.place, styles.start]}>
          <View style={[styles.dot, { backgroundColor: colors.blue }]} />
          <Text kind="row" numberOfLines={1} style={styles.name}>
            {placeLine(task, 'from')}
          </Text>
        </View>
        <View style={styles.way}>
          {[0, 1, 2].map((each) => (
            <View key={each} style={styles.step} />
          ))}
        </View>
        <View style={styles.place}>
          <View style={[styles.dot, styles.end]} />
          <Text kind="row" numberOfLines={1} color={tones.second} style={styles.name}>
            {placeLine(task, 'to')}
          </Text>
        </View>
        {children}
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  code: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  figures: { flexGrow: 1, minHeight: 48, letterSpacing: 4 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  start: { marginTop: space.row },
  dot: { width: 10, height: 10, borderRadius: 5 },
  end: { backgroundColor: '#B7BCC8' },
  name: { flex: 1 },
  way: { width: 10, alignItems: 'center', gap: 2, marginVertical: -3 },
  step: { width: 2, height: 2, borderRadius: 1, backgroundColor: '#A9B8EC' },
});
