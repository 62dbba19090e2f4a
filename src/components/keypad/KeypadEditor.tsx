import { useState, type ComponentProps, type ReactNode } from 'react';
import { AnswerArea } from '../loading/AnswerArea';
import type { Answer } from '../loading/useAnswer';
import type { HeaderProps } from '../page/header';
import { Page } from '../page/Page';
import { HeaderTabs } from '../page/PageTabs';
import { Keypad, type KeyPress } from './Keypad';
import type { Keypad as KeypadRow } from './keypads';

interface Props extends HeaderProps, Pick<ComponentProps<typeof Keypad>, 'keys' | 'customKeys'> {
  /** How the remote could look; none where that is settled. */
  looks?: ComponentProps<typeof HeaderTabs>;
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
  const [isDeleting, setDeleting] = useState(false);
  return (
    <Page hiddenBorder {...page}>
      {looks && <HeaderTabs {...looks} />}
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
