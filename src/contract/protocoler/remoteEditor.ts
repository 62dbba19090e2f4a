import type { Call, Id } from '../call';

export interface RemoteEditorApi {
  /** Answers when the gateway has heard the key of another remote: that key then does the same. */
  remoteStudy: Call<{ deviceId: Id; index: Id }>;
  /** The key has nothing to send any more. */
  remoteClear: Call<{ deviceId: Id; index: Id }>;
}

declare module '..' {
  interface CloudApi extends RemoteEditorApi {}
}
