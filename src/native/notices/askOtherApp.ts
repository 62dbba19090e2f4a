import { AppState } from 'react-native';
import { watchReturns } from './useReturnFromBackground';

/** Milliseconds to wait after the return: the other app may still be asking its own cloud for the account. */
const PATIENCE = 5000;

let forget = () => {};

/** Ends the waiting for another app, because the person does something else now. A later answer is ignored. */
export const forgetOtherApp = () => forget();

/**
 * Waits for what the person decides in another app; undefined after `forgetOtherApp`. No app reports people who come
 * back without a decision. So `onDoubt` runs some seconds after the return: the answer may still come, or never.
 */
export function askOtherApp<Answer>(ask: (tell: (answer: Answer) => void) => void, onDoubt: () => void) {
  forgetOtherApp();
  return new Promise<Answer | undefined>((resolve) => {
    let patience: ReturnType<typeof setTimeout> | undefined;
    const stop = watchReturns(() => {
      clearTimeout(patience);
      // The person may have gone to the other app again.
      patience = setTimeout(() => AppState.currentState !== 'background' && onDoubt(), PATIENCE);
    });
    const end = (answer?: Answer) => {
      clearTimeout(patience);
      stop();
      resolve(answer);
    };
    forget = end;
    ask(end);
  });
}
