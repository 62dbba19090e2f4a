/*
 * Opens a placeholder page for voice control as an overlay outside the navigator's screens, so the
 * page brings its own background, title bar and close button, and goes away through the callback
 * that the overlay hands to it.
 */
import { StyleSheet, View } from 'react-native';
import { StatusBarHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { openView } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { ListNoContent } from '../loading/listStates';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

function VoicePage({ onClose }: { onClose: () => void }) {
  const { colors } = useTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.themeBaseBg }]}>
      <View style={styles.bar}>
        <Text kind="title" bold>
          语音控制
        </Text>
        <Touchable label="关闭" onPress={onClose} style={styles.close}>
          <Icon name="close" size={24} color={colors.themeText} />
        </Touchable>
      </View>
      <ListNoContent picture="noRecord" text="功能建设中，敬请期待" />
    </View>
  );
}

/** The voice overlay slides in over the whole window. */
export const VoiceAnimateView = {
  // The wrapper around `close` keeps the touch event of the button from reaching it as an
  // argument.
  open: () => void openView({ from: 'right', render: (close) => <VoicePage onClose={() => close()} /> }),
};

/**
 * The status bar's height is in both `height` and `paddingTop`, which leaves 56 points for the
 * title. The close button is 44 high, so `bottom: 6` centers it there: (56 - 44) / 2.
 */
const styles = StyleSheet.create({
  bar: {
    height: StatusBarHeight + 56,
    paddingTop: StatusBarHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  close: {
    position: 'absolute',
    right: 8,
    bottom: 6,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
