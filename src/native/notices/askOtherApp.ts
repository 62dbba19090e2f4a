import { AppState } from 'react-native';
import { watchReturns } from './useReturnFromBackground';

/** Milliseconds: a person may be back before the answer, since that app still asks its own cloud for the account. */
const PATIENCE = 5000;

/** Ends what was asked before: nobody decides in two apps at once. */
let giveUp = () => {};

/**
 * What the person decides in another app. Some come back without having decided, and no app tells that: then it is
 * nothing, and what comes later counts no more.
 */
export function askOtherApp<Answer>(ask: (tell: (answer: Answer) => void) => void) {
  giveUp();
  return new Promise<Answer | undefined>((resolve) => {
    let patience: ReturnType<typeof setTimeout> | undefined;
    const stop = watchReturns(() => {
      clearTimeout(patience);
      // They may have gone there again.
      patience = setTimeout(() => AppState.currentState !== 'background' && end(), PATIENCE);
    });
    const end = (answer?: Answer) => {
      clearTimeout(patience);
      stop();
      resolve(answer);
    };
    giveUp = end;
    ask(end);
  });
}
