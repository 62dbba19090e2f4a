import { StyleSheet, View } from 'react-native';
import { Icon } from '../art/Icon';

/** On the upper right corner of what a tap deletes. */
export function DeleteBadge() {
  return (
    <View style={styles.badge}>
      <Icon name="remove" size={16} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E0213A',
    pointerEvents: 'none',
  },
});
