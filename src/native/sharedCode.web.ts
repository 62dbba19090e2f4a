// What several screens share is a file of its own, and grows with every screen. The first one does without it, so it
// comes with the first screen that is opened from there: the build writes its address into the page.
type Load = (path: string) => Promise<void>;

const scope = globalThis as { __loadBundleAsync?: Load };
const shared = globalThis.document?.documentElement.dataset.shared;
const load = scope.__loadBundleAsync;
let loading: Promise<void> | undefined;

if (shared && load) {
  scope.__loadBundleAsync = async (path) => {
    loading ??= load(shared);
    try {
      await Promise.all([loading, load(path)]);
    } catch (failure) {
      loading = undefined;
      throw failure;
    }
  };
}

export {};
