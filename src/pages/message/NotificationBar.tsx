/*
 * Fills the shared NoticeBar with a text, `ignore` as its closing handler and a button that opens
 * the settings, and draws nothing while notifications are allowed.
 */
import { StyleSheet } from 'react-native';
import { NoticeBar } from '../../components/NoticeBar';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNotices } from '../../native/notices/useNotices';
import { useTheme } from '../../store/hooks';

/**
 * Holds the colours of the button alone; none is passed for the bar.
 */
const looks = {
  light: { button: '#C75A00', text: '#FFFFFF' },
  dark: { button: '#FFB340', text: '#1E1E1E' },
};

/** Leads to the phone's settings while these forbid notifications. */
export function NotificationBar() {
  const { isDark } = useTheme();
  const { areAllowed, openSettings, ignore } = useNotices();
  // Comes after both hooks, so their order stays the same when the permission changes.
  if (areAllowed) return null;
  const look = looks[isDark ? 'dark' : 'light'];
  return (
    <NoticeBar text="开启消息通知，实时接收信息" onClose={ignore}>
      <Touchable onPress={openSettings} hitSlop={7} style={[styles.button, { backgroundColor: look.button }]}>
        <Text kind="extra" bold color={look.text}>
          立即开启
        </Text>
      </Touchable>
    </NoticeBar>
  );
}

/**
 * With the hitSlop of 7 above and below, 30 gives 44 to touch.
 */
const styles = StyleSheet.create({
  button: { height: 30, justifyContent: 'center', borderRadius: 15, paddingHorizontal: 14 },
});
