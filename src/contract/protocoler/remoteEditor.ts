import type { Call, Flag, Id } from '../call';

export interface RemoteEditorApi {
  /** The layouts that the remote can have. */
  templateList: Call<{ deviceId: Id }, { id: Id }[] | undefined>;
  /** Sets the layout, which can't be changed later. */
  remotePanelBind: Call<{ deviceId: Id; templateId: Id }>;
  /** Changes keys by their ids. */
  remoteButtonConfig: Call<{ buttons: ({ id: Id } & ({ name: string } | { isHidden: Flag }))[] }>;
  /** Adds a key, or deletes the key `delButtonId`. Only keys that people have added can be deleted. */
  customButton: Call<{ deviceId: Id } & ({ isAddButton: true } | { isAddButton: false; delButtonId: Id })>;
  /** Answers once the gateway has received a key of the old remote, whose code this key then sends. */
  remoteStudy: Call<{ deviceId: Id; index: Id }>;
  /** Deletes the code that the key has learned. */
  remoteClear: Call<{ deviceId: Id; index: Id }>;
}

declare module '..' {
  interface CloudApi extends RemoteEditorApi {}
}
