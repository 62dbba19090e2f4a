/*
 * Lets the user choose the lowest and highest color temperature of a lamp in a bottom sheet. The
 * caller's scope text becomes the starting range, the slider changes it locally, and saving sends
 * it to the cloud as text. The promise gives `true` after the cloud has accepted the range.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RangeSlider } from '../../../components/RangeSlider';
import { Sheet } from '../../../components/Sheet';
import { callCloud } from '../../../network/callCloud';
import type { Id } from '../../../contract/call';
import { useTheme } from '../../../store/hooks';
import { kelvinRange } from '../../../utils/kelvin';
import { openView } from '../../../utils/overlays';

interface Lamp {
  deviceId: Id;
  scope: string;
}

function WhitesSheet({ deviceId, scope, close }: Lamp & { close: (isSaved: true) => void }) {
  const { colors, tones } = useTheme();
  // Only the first render's range counts; a later change of `scope` does not move the thumbs.
  const [range, setRange] = useState(kelvinRange(scope));
  const save = async () => {
    // Thumbs at 1000 and 5900 give `1000-5900`.
    const value = `${range.min}-${range.max}`;
    const answer = await callCloud('setDeviceProperties', { deviceId, type: 1, value }, { spinner: true });
    // After a refusal the sheet stays open with the chosen range, so saving can be tried again.
    if (answer.ok) close(true);
  };
  // If the slider reports no `max`, `min` stands in for it, so that both ends are set when saving.
  return (
    <Sheet title="自定义色温值" done="保存" onDone={save} low>
      <RangeSlider
        {...range}
        minimumValue={1000}
        maximumValue={10000}
        step={100}
        onChange={({ min, max = min }) => setRange({ min, max })}
        labels={['最低色温', '最高色温']}
        textOf={(kelvin) => `${kelvin}K`}
        colors={{
          inside: colors.themeButton,
          outside: tones.well,
          thumbs: [colors.newTheme, colors.themeButton],
        }}
        style={styles.slider}
      />
    </Sheet>
  );
}

/** Sets the lamp's range of color temperatures; returns true once it has changed. */
export const chooseWhites = (lamp: Lamp) =>
  openView<true>({ from: 'bottom', render: (close) => <WhitesSheet {...lamp} close={close} /> });

const styles = StyleSheet.create({ slider: { marginTop: 24, marginBottom: 40, marginHorizontal: 28 } });
