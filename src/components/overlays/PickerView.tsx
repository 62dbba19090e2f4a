/*
 * Shows wheels side by side in a sheet from the bottom and hands the choice back when the person
 * confirms. The positions, one number per wheel, are the only state: the entries are worked out
 * from them on each render, and a turned wheel reports its new position, from which `turnWheel`
 * makes the next positions. The choice is read from them only at the right button; the left one
 * closes without a value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { BottomSafeMargin, deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import type { Overlay } from '../../utils/overlays';
import { startPositions, turnWheel, wheelChoice, wheelEntries } from '../../utils/wheels';
import { SheetFrame } from '../SheetFrame';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { Layer } from './Layer';
import { Wheel, WheelBand } from './Wheel';

/** The width of all wheels. In the dark look a sheet has an edge of one point. */
const room = deviceWidth - 2 * (space.page + 1);

export function PickerView({ open, options, close }: Overlay<'picker'>) {
  const { colors, tones } = useTheme();
  const { columns, title, widths } = options;
  // The function runs only on the first render, so options that change while the sheet is open
  // don't reset the positions.
  const [positions, setPositions] = useState(() => startPositions(options));
  const wheels = wheelEntries(columns, positions);
  // Widths are relative, and a missing one counts as 1. With `widths` of [2] for three wheels the
  // shares are 2, 1 and 1, so a `room` of 400 points gives 200, 100 and 100.
  const shares = wheels.map((_, wheel) => widths?.[wheel] ?? 1);
  const share = room / shares.reduce((sum, each) => sum + each, 0);

  const button = (text: string, onPress: () => void) => (
    <Touchable onPress={onPress} hitSlop={8} style={styles.button}>
      <Text kind="row" bold color={tones.link}>
        {text}
      </Text>
    </Touchable>
  );

  return (
    <Layer open={open} from="bottom" onBackdrop={close}>
      <SheetFrame label={title} style={styles.sheet}>
        <View style={styles.bar}>
          {button('取消', () => close())}
          <Text kind="row" bold center numberOfLines={1} color={colors.themeText} style={styles.title}>
            {title}
          </Text>
          {button('确定', () => close(wheelChoice(columns, positions)))}
        </View>
        <WheelBand color={tones.well}>
          {wheels.map((entries, wheel) => (
            <Wheel
              key={wheel}
              width={shares[wheel] * share}
              texts={entries.map(({ text }) => text)}
              position={positions[wheel]}
              onChange={(to) => setPositions((now) => turnWheel(columns, now, wheel, to))}
              color={colors.themeText}
              faint={tones.second}
            />
          ))}
        </WheelBand>
      </SheetFrame>
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingBottom: BottomSafeMargin + 12 },
  bar: { height: 64, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  button: { height: 32, justifyContent: 'center' },
  title: { flex: 1, marginHorizontal: 8 },
});
