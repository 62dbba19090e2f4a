import { useRef, useState, type ComponentProps, type ReactNode } from 'react';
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
  loaded: Pick<Answer, 'status' | 'reason' | 'reload'>;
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

/** Milliseconds within which a second tap belongs to the first. */
const doubleTap = 400;

/** Sets up a remote: how it looks, which keys it has, and each of them. */
export function KeypadEditor({
  looks,
  loaded: { status, reason, reload },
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
  const lastDeleted = useRef({ position: -1, at: 0 });

  /** The next key moves to where the deleted one was: the second half of a double tap must not take that, too. */
  const deleteOnce = (key: KeyPress) => {
    const { position, at } = lastDeleted.current;
    const now = Date.now();
    if (key.position === position && now - at < doubleTap) return;
    lastDeleted.current = { position: key.position, at: now };
    onDelete(key);
  };
  return (
    <Page hiddenBorder {...page}>
      {looks && <HeaderTabs {...looks} />}
      <AnswerArea status={status} reason={reason} isEmpty={!keypad} onRetry={reload}>
        {keypad && (
          <Keypad
            keypad={keypad}
            keys={keys}
            customKeys={customKeys}
            onPress={(key) => (isDeleting && key.custom ? deleteOnce : onPress)(key)}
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
