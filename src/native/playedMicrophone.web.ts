import { addToPhone } from './playedPhone.web';

/** The words of the next recorded clip, since the stand-in cloud can't recognize speech. */
export const microphone = { said: '' };

addToPhone({ say: (words: string) => void (microphone.said = words) });
