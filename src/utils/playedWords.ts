/** Stands before what the played microphone heard, at the end of its clip: the stand-in cloud recognises no speech. */
export const SAID = '\u0000said:';
