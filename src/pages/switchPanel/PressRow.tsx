import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { SwipeRow, useRowActions } from '../../components/cards/SwipeRow';
import { RowLine } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useTheme } from '../../store/hooks';

interface Props {
  picture?: ReactNode;
  /** Where the name begins in the row above, to which this one belongs. */
  indent?: number;
  label: string;
  /** Shown in small type after the label. */
  note?: string;
  /** The device or scene to which the key is bound. */
  value: string;
  onPress: () => void;
  onUnbind: () => void;
}

/** A key, or one way of pressing it, in a card with others. */
export function PressRow({ onUnbind, ...body }: Props) {
  return (
    <SwipeRow width={100} actions={[{ text: '解绑', danger: true, onPress: onUnbind }]}>
      <Body {...body} />
    </SwipeRow>
  );
}

function Body({ picture, indent = 16, label, note, value, onPress }: Omit<Props, 'onUnbind'>) {
  const { colors, tones } = useTheme();
  return (
    <Touchable
      {...useRowActions()}
      onPress={onPress}
      style={[styles.row, { paddingLeft: indent, backgroundColor: colors.themeBg }]}
    >
      <RowLine left={indent} />
      {picture}
      <View style={styles.label}>
        <Text kind="row" bold numberOfLines={1} style={{ flexShrink: note ? 0 : 1 }}>
          {label}
        </Text>
        {note ? (
          <Text kind="caption" numberOfLines={1} color={tones.second} style={styles.cut}>
            {note}
          </Text>
        ) : null}
      </View>
      <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.value}>
        {value}
      </Text>
      <Icon name="chevron_right" size={20} color={tones.quiet} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 16 },
  label: { maxWidth: '42%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  cut: { flexShrink: 1 },
  value: { flex: 1, textAlign: 'right' },
});
