/*
 * Lays out the current air readings above a list of advice, and supplies the `Section` and `Gap`
 * that the history charts build on as well. Either part disappears when its list is empty, so with
 * two empty lists nothing is rendered. All data comes in through props; only the theme is read
 * here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReadingGrid } from '../../../components/panel/ReadingGrid';
import { Text } from '../../../components/Text';
import { space } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import type { AirQualityReading } from '../../../contract/device/device';
import { useTheme } from '../../../store/hooks';

/**
 * Both lists must be given, if only empty, because their length is read at once. `time` stands in
 * the heading of the readings and so is hidden along with them.
 */
interface Props {
  readings: AirQualityReading[];
  advice: string[];
  /** When it was measured. */
  time?: string;
}

/** The current air readings, and advice on how to improve them. */
export function AirQuality({ readings, advice, time }: Props) {
  const { tones } = useTheme();
  return (
    <>
      {readings.length > 0 && (
        <Section
          title="当前环境"
          end={
            <Text kind="extra" color={tones.second}>
              {time}
            </Text>
          }
        >
          <ReadingGrid readings={readings.map(({ desc, ...reading }) => ({ ...reading, word: desc }))} />
        </Section>
      )}
      {advice.length > 0 && (
        <>
          <Gap />
          <Section title="建议措施">
            {advice.map((line, index) => (
              <Text key={index} color={tones.second} style={styles.advice}>
                {line}
              </Text>
            ))}
          </Section>
        </>
      )}
    </>
  );
}

/** A band between two sections of a white page. */
export function Gap() {
  const { colors } = useTheme();
  return <View style={[styles.gap, { backgroundColor: colors.themeBaseBg }]} />;
}

interface SectionProps {
  title: string;
  unit?: string;
  /** At the other end of the title's line. */
  end?: ReactNode;
  children: ReactNode;
}

/**
 * The unit's text is rendered even without a unit: its `flex: 1` takes up the free width and so
 * pushes `end` to the far edge. Leaving it out when empty would move `end` next to the title.
 */
export function Section({ title, unit, end, children }: SectionProps) {
  const { tones } = useTheme();
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <View style={styles.bar} />
        <Text kind="dialog" bold style={styles.title}>
          {title}
        </Text>
        <Text kind="caption" color={tones.second} style={styles.unit}>
          {unit}
        </Text>
        {end}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { padding: space.page },
  heading: { flexDirection: 'row', alignItems: 'center', marginBottom: 12 },
  bar: { width: 4, height: 16, borderRadius: 1, backgroundColor: Colors.newBtnBlueBg },
  title: { marginLeft: 8 },
  unit: { flex: 1, marginLeft: 6 },
  gap: { height: 6 },
  advice: { lineHeight: 24 },
});
