import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Button } from '../Button';
import { ConfirmRow } from '../ConfirmRow';
import { Page } from './Page';
import { Text } from '../Text';

interface Props {
  title?: string;
  warning: string;
  /** The text of the button that acts, once the person has confirmed the warning. */
  verb: string;
  onConfirm: () => void;
  /** The things that would be affected. */
  children: ReactNode;
}

/** Shows what else an action would affect, and lets the person confirm it. */
export function ConsequencesPage({ title, warning, verb, onConfirm, children }: Props) {
  const { colors, tones } = useTheme();
  const [isConfirmed, setConfirmed] = useState(false);
  return (
    <Page
      backTitle={title}
      hiddenBorder
      scroll
      footer={
        <View style={[styles.footer, { backgroundColor: colors.themeBaseBg }]}>
          <ConfirmRow
            center
            text="已确认上述操作"
            isOn={isConfirmed}
            onPress={() => setConfirmed(!isConfirmed)}
          />
          <Button large text={verb} disabled={!isConfirmed} onPress={onConfirm} />
        </View>
      }
    >
      <View style={styles.warning}>
        <Icon name="warning" filled size={20} color={tones.alarm} />
        <Text bold color={tones.alarm} style={styles.words}>
          {warning}
        </Text>
      </View>
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  warning: { flexDirection: 'row', gap: 8, paddingHorizontal: space.page, paddingTop: 12 },
  words: { flex: 1 },
  footer: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
});
