/*
 * Draws the keys of a virtual remote and sends a key's number as `status` when it is pressed.
 * `usePanel` supplies the device and the sending, `VirtualKeys` receives that panel and calls
 * `draw` for a key, and this screen adds only the look and the press.
 */
import { StyleSheet } from 'react-native';
import { usePanel } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { vibrateButton } from '../../../native/touch/vibrateButton';
import { useTheme } from '../../../store/hooks';
import { isSet } from '../../../utils/json';
import { VirtualKeys, virtualRemote } from './VirtualKeys';

/** A remote whose keys start what a Bluetooth device has stored under them. */
export default function NewVirtualRemoteControl() {
  const panel = usePanel(virtualRemote);
  const { colors, tones } = useTheme();
  return (
    <VirtualKeys
      panel={panel}
      draw={({ number, name }) => (
        <Touchable
          onPress={() => {
            // The vibration confirms the touch, not the result, so it comes before the command.
            // Without a loaded device there is no setting to read, hence the `?.`.
            if (isSet(panel.device?.isVibration)) vibrateButton();
            void panel.send({ status: number });
          }}
          style={[styles.key, { backgroundColor: colors.themeBg, borderColor: colors.split }]}
        >
          <Text center numberOfLines={2} color={tones.second}>
            {name}
          </Text>
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  key: {
    minHeight: 44,
    borderWidth: 1,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
  },
});
