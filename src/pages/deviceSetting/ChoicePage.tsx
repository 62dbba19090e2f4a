/*
 * Lays out a list of choices with a tick at the current one and reports a tap to its caller,
 * saving nothing itself. Props it does not use go on to the page's header.
 */
import type { ReactNode } from 'react';
import { AnswerArea } from '../../components/loading/AnswerArea';
import type { HeaderProps } from '../../components/page/header';
import { Page } from '../../components/page/Page';
import { ChoiceRow, Rows } from '../../components/form/Rows';
import type { Answer } from '../../components/loading/useAnswer';
import type { Id } from '../../contract/call';
import { sameId } from '../../utils/ids';

interface Props<Value extends Id> extends HeaderProps {
  /** Where the choices come from the cloud. */
  loaded?: Pick<Answer, 'status' | 'reason' | 'reload'>;
  /**
   * The value also serves as the row's key, so no two choices may share one.
   */
  choices: readonly { text: string; value: Value }[];
  chosen?: Id;
  onChoose: (value: Value) => void;
  /** Above the choices. */
  children?: ReactNode;
}

/** Ticks one of several values. */
export function ChoicePage<Value extends Id>({
  loaded,
  choices,
  chosen,
  onChoose,
  children,
  ...header
}: Props<Value>) {
  // Choices that need no loading count as ready, with neither a reason nor a way to retry. An
  // empty list is still shown as empty.
  const { status, reason, reload }: Partial<Answer> = loaded ?? { status: 'ready' };
  return (
    <Page {...header} scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} isEmpty={!choices.length} onRetry={reload}>
        {children}
        <Rows>
          {choices.map(({ text, value }) => (
            <ChoiceRow key={value} label={text} on={sameId(value, chosen)} onPress={() => onChoose(value)} />
          ))}
        </Rows>
      </AnswerArea>
    </Page>
  );
}
