import type { Call, Flag, Id } from '../call';

export interface RemoteEditorApi {
  /** How the remote may look. */
  templateList: Call<{ deviceId: Id }, { id: Id }[] | undefined>;
  /** Once for all. */
  remotePanelBind: Call<{ deviceId: Id; templateId: Id }>;
  /** Changes keys by their ids. */
  remoteButtonConfig: Call<{ buttons: ({ id: Id } & ({ name: string } | { isHidden: Flag }))[] }>;
  /** Adds one of their own, or takes the key `delButtonId` away. */
  customButton: Call<{ deviceId: Id } & ({ isAddButton: true } | { isAddButton: false; delButtonId: Id })>;
  /** Answers when the gateway has heard the key of another remote: that key then does the same. */
  remoteStudy: Call<{ deviceId: Id; index: Id }>;
  /** The key has nothing to send any more. */
  remoteClear: Call<{ deviceId: Id; index: Id }>;
}

declare module '..' {
  interface CloudApi extends RemoteEditorApi {}
}
