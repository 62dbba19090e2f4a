/*
 * Shows a bar that asks for notifications while useNotices says that they are not allowed, and
 * nothing otherwise. It holds no state: the cross calls `ignore`, and the bar goes once
 * `areAllowed` turns true.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNotices } from '../../native/notices/useNotices';
import { useTheme } from '../../store/hooks';

/**
 * Button and text colours go in pairs, white on the darker orange and near-black on the brighter
 * one, so change them together.
 */
const looks = {
  light: { bar: '#FFFBE8', button: '#C75A00', text: '#FFFFFF' },
  dark: { bar: '#2B2412', button: '#FFB340', text: '#1E1E1E' },
};

/** Leads to the phone's settings while these forbid notifications. */
export function NoticeBar() {
  const { isDark, tones } = useTheme();
  const { areAllowed, openSettings, ignore } = useNotices();
  // Has to stay below the hooks, since React needs the same hooks in every render.
  if (areAllowed) return null;
  const look = looks[isDark ? 'dark' : 'light'];
  return (
    <View style={[styles.bar, { backgroundColor: look.bar }]}>
      <Touchable label="关闭提示" onPress={ignore} style={styles.close}>
        <Icon name="close" size={18} color={tones.second} />
      </Touchable>
      <Text kind="extra" numberOfLines={1} style={styles.text}>
        开启消息通知，实时接收信息
      </Text>
      <Touchable onPress={openSettings} hitSlop={7} style={[styles.button, { backgroundColor: look.button }]}>
        <Text kind="extra" bold color={look.text}>
          立即开启
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The button is 30 high, and its hitSlop of 7 above and below makes 44, the height of the bar.
 */
const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  close: { width: 42, height: '100%', alignItems: 'flex-end', justifyContent: 'center', paddingRight: 8 },
  text: { flex: 1 },
  button: { height: 30, justifyContent: 'center', borderRadius: 15, paddingHorizontal: 14 },
});
