// One piece, which comes when the first of them opens: what several pieces share, all would fetch at the start.
export { VoiceControlPage } from './VoiceControlPage';
export { VoiceOverlay } from './VoiceOverlay';
export { VoiceQuestion } from './VoiceQuestion';
export { VoiceSetting } from './VoiceSetting';
