// One bundle, loaded with the first of these screens: code that several bundles share would be loaded at startup.
export { VoiceControlPage } from './VoiceControlPage';
export { VoiceOverlay } from './VoiceOverlay';
export { VoiceQuestion } from './VoiceQuestion';
export { VoiceSetting } from './VoiceSetting';
