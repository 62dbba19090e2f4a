/**
 * Stands before what the played microphone heard, at the end of its clip: the stand-in cloud recognises no speech, and
 * looks for the same.
 */
export const SAID = '\u0000said:';
