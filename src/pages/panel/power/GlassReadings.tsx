import { StyleSheet, View, type FlexStyle, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Reported } from '../../../components/panel/Reported';
import { Figure, Text } from '../../../components/Text';
import { radius, space, tonesLight } from '../../../config/look';
import { Colors } from '../../../config/palettes';

interface GlassReading {
  name: string;
  value: number | string;
  unit?: string;
  /** Shown in place of the name. */
  icon?: IconName;
  /** Marks the value in red. */
  alarm?: boolean;
}

interface Props {
  readings: GlassReading[];
  columns: number;
  title?: string;
  /** In which direction the value follows the name. */
  direction?: FlexStyle['flexDirection'];
  style?: ViewStyle;
}

/** The readings of a device in a translucent box, for pages with a colored background. */
export function GlassReadings({ readings, columns, title, direction = 'row', style }: Props) {
  const share = `${100 / columns}%` as const;
  return (
    <View style={[styles.glass, style]}>
      {title && (
        <Text kind="row" bold color={Colors.white} style={styles.title}>
          {title}
        </Text>
      )}
      <View style={styles.cells}>
        {readings.map(({ name, value, unit, icon, alarm }) => (
          <Reported
            key={name}
            clear={alarm}
            accessible={icon !== undefined}
            aria-label={icon && `${name} ${value}${unit}`}
            // A long value widens its cell, which moves the next one.
            style={[
              styles.cell,
              { flexDirection: direction },
              icon ? { minWidth: share, gap: 6, paddingRight: 8 } : { width: share },
            ]}
          >
            {icon ? (
              <Icon name={icon} size={20} color={Colors.white} />
            ) : (
              <Text kind="caption" color={Colors.white} style={styles.name}>
                {name}
              </Text>
            )}
            <View style={[styles.value, alarm && styles.alarm]}>
              {icon || direction !== 'row' ? (
                <Figure size={20} unit={unit} numberOfLines={1} color={Colors.white}>
                  {value}
                </Figure>
              ) : (
                <Text kind="extra" bold color={alarm ? tonesLight.alarm : Colors.white}>
                  {value}
                </Text>
              )}
            </View>
          </Reported>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  glass: {
    marginTop: 16,
    marginHorizontal: space.page,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: radius.alert,
    backgroundColor: 'rgba(4,52,58,0.34)',
  },
  title: { padding: 6 },
  // Without padding: phones count the least width of what wraps by the whole parent's.
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { minHeight: 36, alignItems: 'center' },
  name: { flexShrink: 0 },
  value: { flexShrink: 1 },
  // Red cannot be read on the page's own colour.
  alarm: { marginRight: 6, paddingHorizontal: 6, borderRadius: 10, backgroundColor: Colors.white },
});
