import { StyleSheet, View } from 'react-native';
import { useTheme } from '../store/hooks';
import { Icon, type IconName } from './art/Icon';
import { Text } from './Text';

/** A word about a thing, after its name. */
export function Badge({ text, icon }: { text: string; icon?: IconName }) {
  const { tones, isDark } = useTheme();
  return (
    <View style={[styles.badge, { backgroundColor: isDark ? '#008CFF24' : '#2650D717' }]}>
      {icon && <Icon name={icon} size={14} color={tones.link} />}
      <Text kind="caption" color={tones.link}>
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
