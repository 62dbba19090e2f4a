import { AppState } from 'react-native';
import { watchReturns } from './useReturnFromBackground';

/** Milliseconds to wait after the return: the other app may still be asking its own cloud for the account. */
const PATIENCE = 5000;

/** Gives up the previous request: a person decides in one app at a time. */
let giveUp = () => {};

/**
 * Waits for what the person decides in another app. If they come back without a decision, no app reports that: then the
 * result is undefined, and a later answer is ignored.
 */
export function askOtherApp<Answer>(ask: (tell: (answer: Answer) => void) => void) {
  giveUp();
  return new Promise<Answer | undefined>((resolve) => {
    let patience: ReturnType<typeof setTimeout> | undefined;
    const stop = watchReturns(() => {
      clearTimeout(patience);
      // The person may have gone to the other app again.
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
