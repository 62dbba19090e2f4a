/*
 * Offers two rows of three buttons, one for the lock and one for the state after a power cut. A
 * static table pairs each button with the change it stands for, and the same pair serves to mark
 * the current choice and to report a new one. The sheet keeps no state: a mark moves only when the
 * parent passes new `modes`. A choice doesn't close it, only the button in its frame calls
 * `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { AlwaysLight } from '../../../components/page/AlwaysLight';
import { Sheet } from '../../../components/Sheet';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius } from '../../../config/look';
import { Colors, ColorsLight } from '../../../config/palettes';

export interface RelayModes {
  /** 1 locked on, 0 locked off, -1 not locked. */
  lock: number;
  /** The state when power comes back: 1 on, 0 off, 2 as before. */
  powerOnReset: number;
}

interface Choice {
  text: string;
  icon: IconName;
  /**
   * Holds exactly one attribute, as the orders to the relay are made from one at a time.
   */
  mode: Partial<RelayModes>;
}

/**
 * Each inner list is one radio group, so its entries must all set the same attribute.
 */
const rows: Choice[][] = [
  [
    { text: '锁定开', icon: 'toggle_on', mode: { lock: 1 } },
    { text: '锁定关', icon: 'toggle_off', mode: { lock: 0 } },
    { text: '解除锁定', icon: 'lock_open_right', mode: { lock: -1 } },
  ],
  [
    { text: '上电开', icon: 'power', mode: { powerOnReset: 1 } },
    { text: '上电关', icon: 'power_off', mode: { powerOnReset: 0 } },
    { text: '上电记忆', icon: 'history', mode: { powerOnReset: 2 } },
  ],
];

interface Props {
  /** As far as they are known. */
  modes: Partial<RelayModes>;
  /**
   * Gets the `mode` of the pressed button as it stands in `rows`, even if it is already chosen.
   */
  onChoose: (mode: Partial<RelayModes>) => void;
  onClose: () => void;
}

/** Locks the relay, and sets its state after a power cut. */
export function RelaySheet({ modes, onChoose, onClose }: Props) {
  return (
    <AlwaysLight>
      <Sheet title="锁定和上电" done="关闭" onDone={onClose}>
        {rows.map((row, index) => (
          <View key={index} role="radiogroup" style={[styles.row, index > 0 && styles.line]}>
            {row.map(({ text, icon, mode }) => {
              // The cast only satisfies the type checker; `name` may also be `powerOnReset`. With
              // a lock of -1 and a `powerOnReset` of 2, the last button of each row is marked. An
              // unknown mode is undefined and equals no value, so its row has no mark.
              const chosen = Object.entries(mode).every(([name, value]) => modes[name as 'lock'] === value);
              // True only in the power-up row, while the relay is locked or its lock is unknown.
              // The chosen button there turns grey instead of blue, but it can still be pressed.
              const isMuted = mode.lock === undefined && modes.lock !== -1;
              // White is for the filled button, blue or grey; the others have dark text without a
              // fill.
              const color = chosen ? Colors.white : ColorsLight.themeText;
              return (
                <Touchable
                  key={text}
                  accessibilityRole="radio"
                  accessibilityState={{ checked: chosen }}
                  onPress={() => onChoose(mode)}
                  style={[styles.button, chosen && (isMuted ? styles.muted : styles.chosen)]}
                >
                  <Icon name={icon} size={32} color={color} />
                  <Text bold color={color}>
                    {text}
                  </Text>
                </Touchable>
              );
            })}
          </View>
        ))}
      </Sheet>
    </AlwaysLight>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 20, marginHorizontal: 20, paddingVertical: 28 },
  line: { borderTopWidth: 1, borderColor: ColorsLight.split },
  button: {
    flex: 1,
    height: 116,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    borderWidth: 1,
    borderColor: Colors.borderLightGray,
    borderRadius: radius.alert,
  },
  chosen: { backgroundColor: Colors.newBtnBlueBg, borderColor: Colors.newBtnBlueBg },
  muted: { backgroundColor: Colors.middleGray, borderColor: Colors.middleGray },
});
