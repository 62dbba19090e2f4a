/*
 * Shows the weather at the left and, beside it, energy and cameras above a bar of air readings.
 * `SummaryCard` decides which of these parts exist; `Weather`, `Item` and `AirBar` draw them.
 * While the house loads, the parts are all there with placeholders, and afterwards those without
 * values are left out and the others take their room. Nothing is requested here: values come in as
 * props, and taps leave through the callbacks.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { useHues } from '../../store/hues';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { isNarrow } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import type { HouseSummary } from './houseSummary';

/** Smaller on narrow phones, where the camera count would touch the card's edge. */
const disc = isNarrow ? 28 : 32;

/**
 * `house` can also be missing once the loading is over, when the account has none.
 */
interface Props {
  house?: HouseSummary;
  /**
   * Weather and figures show placeholders as long as this is true, even if a house is given
   * already.
   */
  isLoading: boolean;
  /** Only for the owner, who may enter the address of the house. */
  addLocation?: () => void;
  openEnergy: () => void;
  openCameras: () => void;
  openAir: () => void;
}

/** Weather, energy of the day, cameras and air of the house. Its height stays the same even when values are missing. */
export function SummaryCard({ house, isLoading, addLocation, openEnergy, openCameras, openAir }: Props) {
  const { colors, tones } = useTheme();
  const hues = useHues();
  // Without a value the figure is a dash, and the unit is left out so that no "- kWh" appears.
  const energy = house?.totalEnergyDay;
  // Without readings the bar goes and the two items get the full 90 of the card instead of the 54
  // above the bar.
  const hasAir = house && house.monitorList.length > 0;
  // The weather column needs one of three reasons: loading, known weather, or an owner who can add
  // the address. For a member of a house without weather it is missing, and the items move 24
  // instead of 8 from the edge to clear the round corner.
  const hasWeather = isLoading || house?.weather || (house && addLocation);
  return (
    <View style={[styles.card, { backgroundColor: colors.themeBg }, tones.card]}>
      {hasWeather && <Weather house={house} isLoading={isLoading} addLocation={addLocation} />}
      <View style={styles.rest}>
        <View style={[styles.items, !hasWeather && styles.alone]}>
          <Item
            name="日耗能"
            icon="electric_bolt"
            hue={hues.orange}
            isLoading={isLoading}
            onPress={openEnergy}
            unit={energy ? 'kWh' : undefined}
            style={styles.first}
          >
            {energy ?? '-'}
          </Item>
          <Item name="摄像头" icon="speed_camera" hue={hues.blue} isLoading={isLoading} onPress={openCameras}>
            {house?.cameraCount ?? '-'}
          </Item>
        </View>
        {(isLoading || hasAir) && <AirBar house={house} onPress={openAir} />}
      </View>
    </View>
  );
}

/**
 * The order of the cases counts: placeholders, then weather, then the invitation to add the
 * address. The last needs no check of `addLocation`, because the card renders this part without
 * weather only if that callback is there.
 */
function Weather({ house, isLoading, addLocation }: Pick<Props, 'house' | 'isLoading' | 'addLocation'>) {
  const { colors, tones } = useTheme();
  // Shared by the district and the invitation, so that both sit at the same place in the same
  // small type.
  const pin = (text: string) => (
    <View style={styles.place}>
      <Icon name="location_on" size={12} color={tones.second} />
      <Text numberOfLines={2} color={tones.second} style={styles.district}>
        {text}
      </Text>
    </View>
  );
  // The circle is as large as the discs of the items beside it.
  if (isLoading) {
    return (
      <View style={styles.weather}>
        <View style={[styles.disc, { backgroundColor: colors.sktBg }]} />
        <View style={[styles.bone, { backgroundColor: colors.sktBg }]} />
      </View>
    );
  }
  // Both pictures are handed on, for day and for night; the choice between them isn't made here.
  if (house?.weather) {
    const { district, text, day, night } = house.weather;
    return (
      <View style={styles.weather}>
        <ItemPicture uri={[day, night]} size={36} />
        <Text bold numberOfLines={1} style={styles.weatherText}>
          {text}
        </Text>
        {pin(district)}
      </View>
    );
  }
  // The one case in which the weather column reacts to a tap.
  return (
    <Touchable onPress={addLocation} style={styles.weather}>
      <Icon name="sunny" size={36} color={tones.quiet} />
      {pin('添加位置')}
    </Touchable>
  );
}

/**
 * `children` is the figure itself; it isn't rendered while loading.
 */
interface ItemProps {
  name: string;
  icon: IconName;
  hue: string;
  isLoading: boolean;
  onPress: () => void;
  /** Hidden where the figure leaves no room for it. */
  unit?: string;
  style?: ViewStyle;
  children: ReactNode;
}

/**
 * The name stays during loading and only the figure is replaced. The placeholder takes 19 with its
 * margin where the figure takes 21, so the name hardly moves when the value comes.
 */
function Item({ name, icon, hue, isLoading, onPress, unit, style, children }: ItemProps) {
  const { colors, tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={[styles.item, style]}>
      <SymbolDisc icon={icon} size={disc} color={hue} />
      <View style={styles.texts}>
        <Text kind="caption" color={tones.second}>
          {name}
        </Text>
        {isLoading ? (
          <View style={[styles.bone, { backgroundColor: colors.sktBg }]} />
        ) : (
          <View style={styles.value}>
            <Figure size={19} numberOfLines={1} style={styles.figure}>
              {children}
            </Figure>
            {unit && (
              <Figure size={13} style={styles.figure}>
                {unit}
              </Figure>
            )}
          </View>
        )}
      </View>
    </Touchable>
  );
}

/**
 * Each reading brings a separator in front, 1 wide with margins of 7, so 15 in all. The wrapping
 * rows are shifted left by the same 15, which pushes the first separator of every row out of the
 * visible area. Whoever changes the separator's width or margins must change that shift too. The
 * readings use `tag` as their key, so it has to be unique within the list.
 */
function AirBar({ house, onPress }: { house?: HouseSummary; onPress: () => void }) {
  // While the house is awaited the bar is drawn empty and can't be tapped. In a narrow cell the
  // name shrinks and the value stays whole.
  const { colors, isDark } = useTheme();
  return (
    <Touchable label="环境监测" onPress={onPress} disabled={!house}>
      <LinearGradient
        colors={
          isDark
            ? ['rgba(37,202,210,0.2)', 'rgba(38,80,215,0.16)']
            : ['rgba(37,202,210,0.16)', 'rgba(38,80,215,0.055)']
        }
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.air}
      >
        {house?.airRoom ? (
          <View style={[styles.room, { backgroundColor: isDark ? 'rgba(255,255,255,0.12)' : colors.white }]}>
            <Text numberOfLines={1} color={colors.themeTextDarkGrey} style={styles.roomText}>
              {house.airRoom}
            </Text>
          </View>
        ) : null}
        <View style={styles.readings}>
          <View style={styles.lines}>
            {house?.monitorList.map(({ name, tag, value }) => (
              <View key={tag} style={styles.cell}>
                <View
                  style={[
                    styles.line,
                    { backgroundColor: isDark ? 'rgba(255,255,255,0.18)' : 'rgba(0,0,0,0.11)' },
                  ]}
                />
                <Text
                  kind="caption"
                  numberOfLines={1}
                  color={colors.themeTextDarkGrey}
                  style={styles.reading}
                >
                  {name}
                </Text>
                <Text kind="caption" color={colors.themeTextDarkGrey}>
                  {` ${value}`}
                </Text>
              </View>
            ))}
          </View>
        </View>
      </LinearGradient>
    </Touchable>
  );
}

/**
 * The large corner radius is half the height of the card, 45 of 90, and that of the air bar half
 * of its 36, so both must follow a change of height. The first item takes at least half of the
 * row, which keeps the cameras at the same place for short and long energy figures.
 */
const styles = StyleSheet.create({
  card: {
    height: 90,
    marginVertical: 8,
    marginHorizontal: space.page,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: 6,
    borderTopLeftRadius: 45,
  },
  weather: {
    width: isNarrow ? 82 : 94,
    paddingLeft: 6,
    paddingBottom: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  weatherText: { fontSize: 13, lineHeight: 16 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 1, paddingHorizontal: 4 },
  district: { flexShrink: 1, fontSize: 11, lineHeight: 16 },
  rest: { flex: 1 },
  items: { flex: 1, flexDirection: 'row', gap: 6, paddingLeft: 8 },
  /** Keeps the items out of the round corner. */
  alone: { paddingLeft: 24 },
  item: { flexDirection: 'row', alignItems: 'center', gap: isNarrow ? 6 : 8 },
  first: { minWidth: '50%', flexShrink: 1 },
  disc: { width: disc, height: disc, borderRadius: disc / 2 },
  texts: { flexShrink: 1 },
  // A unit that doesn't fit wraps into a second line, which is cut off.
  value: { height: 21, flexDirection: 'row', flexWrap: 'wrap', columnGap: 3, overflow: 'hidden' },
  figure: { lineHeight: 21 },
  bone: { width: 44, height: 14, marginTop: 5, borderRadius: 4 },
  air: { height: 36, flexDirection: 'row', alignItems: 'center', paddingLeft: 8, borderTopLeftRadius: 18 },
  room: {
    height: 20,
    flexShrink: 0,
    maxWidth: '30%',
    justifyContent: 'center',
    borderRadius: 10,
    paddingHorizontal: 8,
    marginRight: 7,
  },
  roomText: { fontSize: 11, lineHeight: 15 },
  readings: { flex: 1, height: 32, justifyContent: 'center', overflow: 'hidden' },
  // Cuts off all lines after the second, and the separator before the first reading of each line.
  lines: { maxHeight: 32, flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden', marginLeft: -15 },
  cell: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  line: { width: 1, height: 12, marginHorizontal: 7 },
  reading: { flexShrink: 1 },
});
