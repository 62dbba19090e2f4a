import { addToPhone } from './playedPhone.web';

/** What the next clip will say, for a cloud that recognises no speech. */
export const microphone = { said: '' };

addToPhone({ say: (words: string) => void (microphone.said = words) });
