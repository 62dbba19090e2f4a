import { useRef, useState, type ComponentProps, type ReactNode } from 'react';
import { AnswerArea } from '../loading/AnswerArea';
import type { Answer } from '../loading/useAnswer';
import type { HeaderProps } from '../page/header';
import { Page } from '../page/Page';
import { HeaderTabs } from '../page/PageTabs';
import { Keypad, type KeyPress } from './Keypad';
import type { Keypad as KeypadRow } from './keypads';

interface Props extends HeaderProps, Pick<ComponentProps<typeof Keypad>, 'keys' | 'customKeys'> {
  /** Tabs for the remote's possible layouts, if there is a choice. */
  looks?: ComponentProps<typeof HeaderTabs>;
  loaded: Pick<Answer, 'status' | 'reason' | 'reload'>;
  keypad: KeypadRow | undefined;
  /** Opens the settings of a key. */
  onPress: (key: KeyPress) => void;
  /** Adds a custom key. */
  onAdd: () => void;
  /** Deletes a custom key, without asking first. */
  onDelete: (key: KeyPress) => void;
  /** Replaces the mode in which a tap deletes a custom key. */
  onToggleDeleting?: () => void;
  footer?: ReactNode;
}

/** Milliseconds within which a second tap counts as part of a double tap. */
const doubleTap = 400;

/** Sets up a remote: its layout and its keys. */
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

  /** Ignores the second half of a double tap, which would delete the key that moved to the deleted one's place. */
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
