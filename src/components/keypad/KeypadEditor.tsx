import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { AnswerArea } from '../loading/AnswerArea';
import type { Answer } from '../loading/useAnswer';
import type { HeaderProps } from '../page/header';
import { Page } from '../page/Page';
import { Tabs } from '../Tabs';
import { Keypad, type KeyPress } from './Keypad';
import type { Keypad as KeypadRow } from './keypads';

interface Props extends HeaderProps, Pick<ComponentProps<typeof Keypad>, 'keys' | 'customKeys'> {
  /** How the remote could look; none where that is settled. */
  looks?: Pick<ComponentProps<typeof Tabs>, 'names' | 'chosen' | 'onChoose'>;
  loaded: Pick<Answer, 'status' | 'reload'>;
  keypad: KeypadRow | undefined;
  /** Opens what sets up that key. */
  onPress: (key: KeyPress) => void;
  /** One more key of their own. */
  onAdd: () => void;
  /** Takes one of these away; no question comes first. */
  onDelete: (key: KeyPress) => void;
  /** In place of the mode in which a press deletes. */
  onToggleDeleting?: () => void;
  footer?: ReactNode;
}

/** Sets up a remote: how it looks, which keys it has, and each of them. */
export function KeypadEditor({
  looks,
  loaded: { status, reload },
  keypad,
  keys,
  customKeys,
  onPress,
  onAdd,
  onDelete,
  onToggleDeleting,
  ...page
}: Props) {
  const { colors } = useTheme();
  const [isDeleting, setDeleting] = useState(false);
  return (
    <Page hiddenBorder {...page}>
      {looks && (
        <View style={{ backgroundColor: colors.themeBg }}>
          <Tabs mark="line" style={styles.looks} {...looks} />
        </View>
      )}
      <AnswerArea status={status} isEmpty={!keypad} onRetry={reload}>
        {keypad && (
          <Keypad
            keypad={keypad}
            keys={keys}
            customKeys={customKeys}
            onPress={(key) => (isDeleting && key.custom ? onDelete : onPress)(key)}
            editing={{
              isDeleting,
              onAdd,
              onToggleDeleting: onToggleDeleting ?? (() => setDeleting(!isDeleting)),
            }}
          />
        )}
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({ looks: { flexGrow: 0, height: 45 } });
