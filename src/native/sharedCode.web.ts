// What several screens share comes with the first that is opened. The build writes into the page where it is: in two
// files, since the dashboard needs little of it.

// First of all, since it makes the loader that is changed below.
import 'expo';

type Load = (path: string) => Promise<void>;

const scope = globalThis as { __loadBundleAsync?: Load };
const load = scope.__loadBundleAsync;
const { dashboard, early, late } = globalThis.document?.documentElement.dataset ?? {};
let hasAll = false;

function fetchAhead(path: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  document.head.append(link);
}

if (early && late && load) {
  scope.__loadBundleAsync = async (path) => {
    if (!hasAll) {
      fetchAhead(path);
      // A screen that runs before what it needs is there stays broken.
      await Promise.all([load(early), path !== dashboard && load(late)]);
      hasAll ||= path !== dashboard;
    }
    await load(path);
  };
}

export {};
