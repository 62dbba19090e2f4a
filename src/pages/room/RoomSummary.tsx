/*
 * Shows a card with the room's air readings on the left and its energy for one period on the
 * right. The readings are unpacked from the JSON in `room.status`, and those without a value drop
 * out. The period is the one the user tapped to, or else the one that came with the room; a tap
 * moves to the next and reports it to the cloud. Once loading is over, a room with neither
 * readings nor energy gets no card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { inkOf, space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { RoomDetailRecord, RoomEnvironmentStatus } from '../../contract/house/room';
import { useTheme } from '../../store/hooks';
import { numberOf, parseJson } from '../../utils/json';

/**
 * The position is the number that is read from `energyType` and sent back to the cloud, so the
 * order can't be changed freely.
 */
const periods = [
  ['本日', 'daytotalEnergy'],
  ['本周', 'weektotalEnergy'],
  ['本月', 'monthtotalEnergy'],
  ['本年', 'yeartotalEnergy'],
] as const;

/** A reading rounded to `digits` decimals; 0 counts as no reading. */
const reading = (value: unknown, digits: number, unit: string) =>
  numberOf(value) ? `${Number(numberOf(value)!.toFixed(digits))}${unit}` : undefined;

/**
 * Each entry is icon, text and level. Numbers are rounded here, so a temperature of 23.46 shows as
 * 23.5℃ and a humidity of 40.00 as 40%; the last two come as finished texts. The icon also serves
 * as React key and must be unique.
 */
function readingsOf(air: RoomEnvironmentStatus): [IconName, string | undefined, unknown][] {
  return [
    ['device_thermostat', reading(air.temperature, 1, '℃'), air.temperature_label],
    ['humidity_mid', reading(air.humidity, 2, '%'), air.humidity_label],
    ['air', air.PM2_5_text, air.PM2_5_label],
    ['science', air.CH2O_NH3_text, air.CH2O_NH3_label],
  ];
}

interface Props {
  room: Partial<RoomDetailRecord>;
  isLoading: boolean;
}

/** The air in a room and the energy that it used. Shows nothing where nothing is measured. */
export function RoomSummary({ room, isLoading }: Props) {
  const { colors, tones, isDark } = useTheme();
  // Undefined until the first tap. From then on it wins over `energyType`, even when the room is
  // loaded again.
  const [chosen, setChosen] = useState<number>();
  const type = (chosen ?? numberOf(room.energyType) ?? 0) % periods.length;
  // The remainder brings 6 down to 2, but -1 stays -1 and a fraction stays a fraction. Neither has
  // an entry in `periods`, so they fall back to 0, the day.
  const powerType = periods[type] ? type : 0;
  const [period, total] = periods[powerType];

  const air = readingsOf(parseJson<RoomEnvironmentStatus>(room.status, {})).filter(([, value]) => value);
  // Looks at the four periods together, so energy stays visible shortly after midnight, when the
  // day is still at 0 but the month is not.
  const hasEnergy = periods.some(([, field]) => Number(room[field]) > 0);
  // While loading, the card is drawn empty and holds its minimum height of 52.
  if (!air.length && !hasEnergy && !isLoading) return null;

  // The display changes at once and doesn't wait for the cloud; a failed call doesn't turn it
  // back. After index 3, the year, comes 0 again.
  const showNext = () => {
    const type = (powerType + 1) % periods.length;
    setChosen(type);
    void callCloud('energyType', { type });
  };
  // Looked up with `String(level)`, so 1 and '1' give the same colour; an unknown or missing level
  // gets the theme's text colour.
  const levels: Record<string, string> = { 1: colors.lightGreen, 2: colors.yellow, 3: colors.red };
  return (
    <Card style={styles.band}>
      {air.map(([icon, value, level]) => (
        <View key={icon} style={styles.reading}>
          <Icon name={icon} filled size={18} color={colors.themeText} />
          <Text kind="extra" bold color={inkOf(levels[String(level)] ?? colors.themeText, isDark)}>
            {value}
          </Text>
        </View>
      ))}
      {hasEnergy && (
        <View style={[styles.reading, styles.energy]}>
          <Icon name="electric_bolt" size={16} color={colors.themeText} />
          <Text kind="extra" bold>
            {room[total] ?? '-'}kWh
          </Text>
          <Touchable label={`${period}，切换时段`} onPress={showNext} hitSlop={8} style={styles.period}>
            <Text kind="extra" color={tones.link}>
              ({period}
            </Text>
            <Icon name="sync" size={14} color={tones.link} />
            <Text kind="extra" color={tones.link}>
              )
            </Text>
          </Touchable>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  band: {
    minHeight: 52,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 14,
    rowGap: 4,
    marginHorizontal: space.page,
    marginTop: space.group,
    marginBottom: 4,
    paddingVertical: 12,
    paddingHorizontal: 12,
  },
  reading: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  energy: { marginLeft: 'auto' },
  period: { flexDirection: 'row', alignItems: 'center', height: 28, marginVertical: -4, marginLeft: 4 },
});
