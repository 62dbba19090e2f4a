import { StyleSheet, View } from 'react-native';
import { Icon } from '../art/Icon';

/** Marks a key that a tap deletes, in its upper right corner. */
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
