import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { space } from '../config/look';
import { BottomSafeMargin, deviceHeight } from '../native/screen/screen';
import { belowField } from '../native/touch/belowField';
import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';
import { SheetFrame } from './SheetFrame';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  title: string;
  /** The text of the button that confirms, or only closes. */
  done: string;
  /** Undefined while something must still be chosen. */
  onDone?: () => void;
  /** Adds a cross that closes the sheet, if `done` does something else. */
  onClose?: () => void;
  /** Only as high as the content. */
  low?: boolean;
  /** Keeps a fixed height while rows come and go. */
  tall?: boolean;
  /** Rows need no card in a sheet. */
  children: ReactNode;
}

/** The content for `openView({ from: 'bottom' })`: half of the screen's height, or more if needed. */
export function Sheet({ title, done, onDone, onClose, low, tall, children }: Props) {
  const { colors, tones } = useTheme();
  return (
    <SheetFrame label={title} style={[styles.sheet, !low && styles.half, tall && styles.tall]}>
      <View style={styles.bar}>
        {onClose && (
          <Touchable label="关闭" onPress={onClose} hitSlop={12}>
            <Icon name="close" size={24} color={colors.themeText} />
          </Touchable>
        )}
        <Text kind="dialog" bold numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Touchable disabled={!onDone} onPress={onDone} hitSlop={8} style={styles.done}>
          <Text kind="row" bold color={onDone ? tones.link : colors.themeTextLight}>
            {done}
          </Text>
        </Touchable>
      </View>
      <ScrollView {...belowField} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: deviceHeight * 0.7 },
  half: { minHeight: deviceHeight / 2 },
  tall: { height: deviceHeight * 0.6 },
  bar: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  title: { flex: 1 },
  done: { height: 32, justifyContent: 'center' },
  content: { paddingHorizontal: space.page / 4, paddingBottom: BottomSafeMargin },
});
