import type { Memory } from './nativeModules';

class EventEmitter {
  /**
   * Listeners by event name. As they are kept in sets, a listener added twice is called once and
   * removed by one `remove`.
   */
  private heard: Record<string, Set<(...given: unknown[]) => void>> = {};
  addListener(name: string, listener: (...given: unknown[]) => void) {
    (this.heard[name] ??= new Set()).add(listener);
    return { remove: () => this.heard[name].delete(listener) };
  }
  emit(name: string, ...given: unknown[]) {
    this.heard[name]?.forEach((listener) => listener(...given));
  }
}

class SharedObject extends EventEmitter {
  release() {}
}

/**
 * Answers every permission question alike, without asking anybody.
 */
const allowed = async () => ({ granted: true, status: 'granted', canAskAgain: true });

/** The phone is in the demo house. */
const position = { longitude: 120.207457, latitude: 30.210737 };

/**
 * Each step returns the same kind of object for the same address, so a chain of `resize` and
 * `crop` ends with the source picture unchanged.
 */
const drawing = (uri: string) => ({
  resize: () => drawing(uri),
  crop: () => drawing(uri),
  renderAsync: async () => ({ width: 1200, height: 1200, uri, saveAsync: async () => ({ uri }) }),
});

/** Expo's `fetch` module, which returns a response object before the request fills it. */
function httpModule(memory: Memory) {
  class NativeResponse extends SharedObject {
    /**
     * Filled by `NativeRequest.start`. The getters and `text` fail before that has finished.
     */
    given!: Response;
    get status() {
      return this.given.status;
    }
    get statusText() {
      return this.given.statusText;
    }
    get url() {
      return this.given.url;
    }
    get _rawHeaders() {
      return [...this.given.headers];
    }
    async text() {
      // `start` stops counting when the headers are there, so reading the body is counted
      // separately.
      memory.asking += 1;
      const text = await this.given.text().finally(() => (memory.asking -= 1));
      // Matches only bodies that begin with a `code` not starting with 0:
      // `{"code":401,"msg":"no"}` yields `no`, while `{"code":0,"msg":"ok"}` yields nothing. The
      // text itself is passed on unchanged.
      const [, refusal] = text.match(/^\{"code":[^0].*?"msg":"(.*?)"/) ?? [];
      if (refusal) memory.refusals.push(refusal);
      return text;
    }
    arrayBuffer() {
      return this.given.arrayBuffer();
    }
  }
  class NativeRequest extends SharedObject {
    /**
     * Its signal goes to `fetch`, so `cancel` ends a running request, which then rejects in
     * `start`.
     */
    private readonly ended = new AbortController();
    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(url: string, { method, headers }: RequestInit, body?: Uint8Array<ArrayBuffer>) {
      memory.asking += 1;
      // The count must fall for failed and cancelled requests too, or the phone would seem to wait
      // for ever. The error still reaches the caller.
      try {
        this.response.given = await fetch(url, { method, headers, body, signal: this.ended.signal });
      } finally {
        memory.asking -= 1;
      }
    }
    cancel() {
      this.ended.abort();
    }
  }
  return { NativeRequest, NativeResponse };
}

/**
 * A key with this value is still `in` the table, so the lookup in `expoGlobal` returns undefined
 * for it instead of making a silent module.
 */
const absent = undefined;

/** The start of an AAC file without any speech. */
const silence = Uint8Array.of(0xff, 0xf1, 0x5c, 0x40);

function audioModule({ files }: Memory) {
  class AudioRecorder extends SharedObject {
    private static count = 0;
    uri = '';
    async prepareToRecordAsync() {
      this.uri = `file:///cache/${++AudioRecorder.count}.aac`;
    }
    record() {
      // The file exists from here on, not from `prepareToRecordAsync`, which must have set the
      // address before.
      files.set(this.uri, silence);
    }
    async stop() {}
    getStatus() {
      return { metering: -20 };
    }
  }
  class AudioPlayer extends SharedObject {
    play() {
      this.emit('playbackStatusUpdate', { playing: true });
    }
    remove() {}
  }
  return {
    AudioRecorder,
    AudioPlayer,
    requestRecordingPermissionsAsync: allowed,
    setAudioModeAsync: async () => {},
  };
}

/** The Expo modules that the app needs an answer from. All others answer nothing. */
function expoModules(memory: Memory): Record<string, unknown> {
  const { stored, files } = memory;
  return {
    ExpoUpdates: absent,
    ExpoGo: absent,
    NativeModulesProxy: absent,
    ExponentConstants: { manifest: '{}', executionEnvironment: 'bare' },
    ExpoFetchModule: httpModule(memory),
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => stored.get(key) ?? null,
      // The value comes before the key here, the other way round from `Map.set`.
      setValueWithKeyAsync: async (value: string, key: string) => void stored.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void stored.delete(key),
    },
    ExpoDevice: { brand: 'Phone', modelName: 'P1', deviceName: '我的手机' },
    ExpoApplication: {
      nativeApplicationVersion: '1.0.0',
      androidId: '1',
      getIosIdForVendorAsync: async () => '1',
    },
    ExponentImagePicker: {
      requestCameraPermissionsAsync: allowed,
      launchImageLibraryAsync: async () => ({
        assets: [...files.keys()].map((uri) => ({ uri, mimeType: 'image/png' })),
      }),
    },
    ExpoImageManipulator: {
      Context: SharedObject,
      Image: SharedObject,
      manipulate: (source: string | { uri: string }) =>
        drawing(typeof source === 'string' ? source : source.uri),
    },
    ExpoLocation: {
      requestForegroundPermissionsAsync: allowed,
      getCurrentPositionAsync: async () => ({ coords: position }),
    },
    PhonePosition: { find: async () => position },
    ExpoAudio: audioModule(memory),
    ExpoCamera: { getCameraPermissionsAsync: allowed, requestCameraPermissionsAsync: allowed },
    FileSystem: {
      FileSystemFile: class extends SharedObject {
        constructor(readonly uri: string) {
          super();
        }
        validatePath() {}
        bytes = async () => files.get(this.uri);
        /**
         * Looks the file up at each call, so an object made earlier notices when its file is
         * written or deleted.
         */
        get exists() {
          return files.has(this.uri);
        }
        get size() {
          return files.get(this.uri)?.length ?? 0;
        }
        delete() {
          files.delete(this.uri);
        }
      },
      FileSystemDirectory: class extends SharedObject {
        validatePath() {}
      },
      cacheDirectory: 'file:///cache/',
      documentDirectory: 'file:///documents/',
    },
  };
}

/** Stands in for all other modules: classes are empty, functions answer nothing. */
const silentModule = () =>
  new Proxy(new EventEmitter(), {
    get(own, key) {
      if (key in own) return own[key as keyof EventEmitter];
      // If `then` were a function, `await` would take the module for a promise and wait for ever,
      // as nothing would call back.
      if (typeof key !== 'string' || key === 'then') return undefined;
      // A capital letter is taken as the sign of a class, which callers can extend or construct.
      // Any other name gives a function that resolves to null.
      return /^[A-Z]/.test(key) ? class extends SharedObject {} : async () => null;
    },
  });

/** The global object through which Expo's packages reach native code. */
export function expoGlobal(memory: Memory): object {
  const modules = expoModules(memory);
  return {
    EventEmitter,
    SharedObject,
    SharedRef: class extends SharedObject {},
    NativeModule: class extends EventEmitter {},
    // Only counts the wish; nothing is restarted here.
    reloadAppAsync: async () => void (memory.restarts += 1),
    getViewConfig: () => ({
      validAttributes: { colors: true, locations: true, startPoint: true, endPoint: true, borderRadii: true },
      directEventTypes: {},
    }),
    modules: new Proxy(modules, {
      // A silent module is stored when first asked for, so later lookups get the same object with
      // its listeners. Symbols are looked up but never create a module.
      get: (all, name) =>
        name in all || typeof name === 'symbol' ? all[name as string] : (all[name] = silentModule()),
    }),
  };
}
