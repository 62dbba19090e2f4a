/**
 * The stand-in cloud can't recognize speech. So the played microphone adds this mark and the spoken words as text to
 * the end of its clip, and the cloud reads them there.
 */
export const SAID = '\u0000said:';
