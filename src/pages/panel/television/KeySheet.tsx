/*
 * Lays out extra keys of a remote in a sheet, three to a row, and reports the number of the one
 * pressed. `AnswerArea` gets the loading status, the reason and the retry, with the keys or an
 * empty notice as its content. A gap counts as an entry, so a list made only of gaps shows blank
 * places instead of the notice. Names of a single character are drawn large.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { KeyButton } from '../../../components/keypad/KeyButton';
import { useKeyColors } from '../../../components/keypad/Keypad';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { ListNoContent } from '../../../components/loading/listStates';
import type { AnswerStatus } from '../../../components/loading/useAnswer';
import { SheetFrame } from '../../../components/SheetFrame';
import { radius } from '../../../config/look';
import type { TVButtonRecord } from '../../../contract/voice/television';
import { BottomSafeMargin, deviceHeight } from '../../../native/screen/screen';

/**
 * With only a title and `onPress`, the sheet counts as loaded and shows the empty notice.
 */
interface Props {
  /**
   * Handed to the frame as the label of the sheet.
   */
  title: string;
  /** Three to a row; undefined leaves a gap. */
  keys?: (TVButtonRecord | undefined)[];
  /** Whether the keys are loaded. */
  status?: AnswerStatus;
  /**
   * Goes to `AnswerArea` together with `status`.
   */
  reason?: string;
  onRetry?: () => void;
  /** The sheet stays open, since people often press several keys. */
  onPress: (number: number) => void;
}

/** Further keys, for which the remote has no room. */
export function KeySheet({ title, keys = [], status = 'ready', reason, onRetry, onPress }: Props) {
  const keyColors = useKeyColors(false);
  return (
    <SheetFrame label={title} style={styles.sheet}>
      <AnswerArea status={status} reason={reason} onRetry={onRetry}>
        {keys.length ? (
          <ScrollView contentContainerStyle={styles.keys}>
            {keys.map((key, place) => (
              <View key={place} style={styles.place}>
                {key && (
                  <View style={styles.key}>
                    <KeyButton
                      text={String(key.buttonName ?? '')}
                      isLarge={String(key.buttonName).length === 1}
                      colors={keyColors}
                      onPress={() => onPress(key.buttonNumber)}
                    />
                  </View>
                )}
              </View>
            ))}
          </ScrollView>
        ) : (
          <ListNoContent text="暂无按钮" />
        )}
      </AnswerArea>
    </SheetFrame>
  );
}

/**
 * Each place takes a third of the width even when it is empty, which keeps the keys after a gap in
 * their columns. `flexGrow` with centred content puts a few rows in the middle of the sheet, and
 * the bottom padding includes the safe margin so that the last row can scroll clear of the
 * screen's edge.
 */
const styles = StyleSheet.create({
  sheet: { height: deviceHeight * 0.6 },
  keys: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    rowGap: 20,
    padding: 20,
    paddingBottom: BottomSafeMargin + 20,
  },
  place: { width: '33.333%', alignItems: 'center' },
  key: { width: 88, height: 64, borderRadius: radius.round, overflow: 'hidden' },
});
