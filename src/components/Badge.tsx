/*
 * Draws a pill whose text, icon and background all derive from one color: the given one, or the
 * theme's link tone.
 */
import { StyleSheet, View } from 'react-native';
import { inkOf } from '../config/look';
import { useTheme } from '../store/hooks';
import { Icon, type IconName } from './art/Icon';
import { Text } from './Text';

interface Props {
  text: string;
  icon?: IconName;
  /**
   * Needs the form #RRGGBB, since two hex digits of opacity are appended for the background: '17'
   * is 23/255, about 9%, and '24' is 36/255, about 14%, in the dark theme.
   */
  color?: string;
}

/** A small label after a thing's name, such as a role. */
export function Badge({ text, icon, color }: Props) {
  const { tones, isDark } = useTheme();
  const ink = color ? inkOf(color, isDark) : tones.link;
  return (
    <View style={[styles.badge, { backgroundColor: `${color ?? tones.link}${isDark ? '24' : '17'}` }]}>
      {icon && <Icon name={icon} size={14} color={ink} />}
      <Text kind="caption" color={ink}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    borderRadius: 10,
    paddingHorizontal: 8,
  },
});
