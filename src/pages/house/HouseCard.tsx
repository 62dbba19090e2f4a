/*
 * Draws one house as a card: a badge for the account's role, the name, and the numbers of devices,
 * rooms and members. The card of the house that the app shows has a blue ground with two ridges,
 * and its text is white. The others keep the theme's plain background and text colours. What a
 * press does is left to the caller.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ridge } from '../../components/art/shapes';
import { useRowActions } from '../../components/cards/SwipeRow';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { inkOf, radius, textOn } from '../../config/look';
import type { HouseRecord } from '../../contract/house/house';
import { useTheme } from '../../store/hooks';

/**
 * Also the height of the drawing's `viewBox`. The ridges below are written for 104, so their
 * numbers have to change along with it.
 */
export const CARD_HEIGHT = 104;

/**
 * `V104Z` goes down to the bottom edge and closes the outline, so the fill covers everything under
 * the ridge. The drawing is 343 wide and is stretched to the card's width, with its height
 * unchanged.
 */
const far = `${ridge('130 104, 215 54 26, 250 66 14, 284 20 24, 343 50')}V104Z`;
const near = `${ridge('170 104, 240 76 30, 300 58 40, 343 78')}V104Z`;

interface Role {
  text: string;
  color: string;
}

/**
 * Used for every serviced house, whatever role its record holds.
 */
const servicing: Role = { text: '售后', color: '#5271E7' };

/** The role of the account in a house. */
function roleIn({ householder, memberType }: HouseRecord): Role | undefined {
  // Comes first: a householder gets this badge whatever `memberType` says.
  if (householder) return { text: '户', color: '#1DCAD3' };
  const roles: Record<string, Role> = {
    1: { text: '管理', color: '#5271E7' },
    2: { text: '成', color: '#FF9F23' },
  };
  // `String` lets the number 1 and the text '1' find the same role. Any type besides 1 and 2, or
  // none, leaves the card without a badge.
  return roles[String(memberType)];
}

interface Props {
  house: HouseRecord;
  /** The house that the app shows. */
  isDefault: boolean;
  isServiced?: boolean;
  onPress: () => void;
}

export function HouseCard({ house, isDefault, isServiced, onPress }: Props) {
  const { colors, tones, isDark } = useTheme();
  // Spread after `onPress` on the touchable, so a property of the same name in here would win.
  const rowActions = useRowActions();
  const role = isServiced ? servicing : roleIn(house);
  // A count that is undefined is left out together with its label, while 0 is shown: the check
  // below is for undefined, not for a falsy value.
  const counts = [
    { label: '设备数:  ', count: house.deviceCount },
    { label: '房间数:  ', count: house.roomCount },
    { label: '成员数:  ', count: house.memberCount },
  ];
  // The theme's text colours are meant for the plain background; on the blue ground the text has
  // to be white in both themes.
  const main = isDefault ? colors.white : colors.themeText;
  const second = isDefault ? 'rgba(255,255,255,0.86)' : tones.second;
  return (
    <Touchable
      accessibilityState={{ selected: isDefault }}
      onPress={onPress}
      {...rowActions}
      style={[styles.card, { backgroundColor: colors.themeBg }, tones.card]}
    >
      {isDefault && (
        <LinearGradient
          colors={isDark ? ['#3D6BE8', '#1E3FA8'] : ['#4A84FF', '#2650D7']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={styles.ground}
        >
          <Svg width="100%" height="100%" viewBox={`0 0 343 ${CARD_HEIGHT}`} preserveAspectRatio="none">
            <Path d={far} fill="#FFFFFF" fillOpacity={0.1} />
            <Path d={near} fill={colors.newTheme} fillOpacity={0.4} />
          </Svg>
        </LinearGradient>
      )}
      <View style={styles.line}>
        {role && (
          <View style={[styles.badge, { backgroundColor: isDefault ? colors.white : role.color }]}>
            <Text kind="extra" bold color={isDefault ? inkOf('#1DCAD3', false) : textOn(role.color)}>
              {role.text}
            </Text>
          </View>
        )}
        <Text kind="dialog" bold numberOfLines={1} color={main} style={styles.name}>
          {house.name}
        </Text>
      </View>
      <View style={[styles.line, styles.counts]}>
        {counts.map(
          ({ label, count }) =>
            count !== undefined && (
              <Text key={label} kind="extra" numberOfLines={1} color={second}>
                {label}
                <Figure size={18} color={main}>
                  {count}
                </Figure>
              </Text>
            ),
        )}
      </View>
    </Touchable>
  );
}

/**
 * `ground` fills the card without taking part in its column, so the two lines stay centred with or
 * without it. It comes first in the card, which puts the text on top, and it clips the ridges at
 * the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    height: CARD_HEIGHT,
    justifyContent: 'center',
    gap: 14,
    borderRadius: radius.card,
    paddingHorizontal: 16,
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: radius.card, overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { height: 22, justifyContent: 'center', borderRadius: 11, paddingHorizontal: 9 },
  name: { flexShrink: 1 },
  counts: { gap: 20 },
});
