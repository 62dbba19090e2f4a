/**
 * Builds the HTML frame that the pages share: colours, basic styles and the `send` function. Each
 * colour is a pair of a light and a dark value, which `look` turns into CSS variables for one
 * scheme, so styles write `var(--text)` and needn't know the theme. Title and content go in as
 * HTML, unescaped.
 */
type Colours = Record<string, [light: string, dark: string]>;

/** The app's colours that several pages use. */
const shared: Colours = {
  surface: ['#fff', '#1e1e1e'],
  well: ['#f6f6f6', '#292929'],
  text: ['#1e1e1e', '#fff'],
  'text-light': ['#666', '#8f8f8f'],
  button: ['#2650d7', '#2650d7'],
  link: ['#2650d7', '#008cff'],
};

/**
 * For 'dark' and { text: ['#1e1e1e', '#fff'] } this gives `:root{color-scheme:dark;--text:#fff}`.
 */
function look(scheme: 'light' | 'dark', colours: Colours): string {
  const values = Object.entries(colours).map(
    ([name, pair]) => `--${name}:${pair[scheme === 'dark' ? 1 : 0]}`,
  );
  return `:root{color-scheme:${scheme};${values.join(';')}}`;
}

/**
 * A page that the app opens, in the app's theme unless the request names one. The page's script returns a result to the
 * app with `send(text)`.
 */
export function page(title: string, content: string, own: Colours = {}, asked?: 'light' | 'dark'): string {
  // The page's own colours come last, so they win over shared ones of the same name.
  const colours = { ...shared, ...own };
  // Without an asked theme this rule follows the light one inside a media query and overrides it
  // there, so the order of the two matters.
  const dark = look('dark', colours);
  return `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>
${asked === 'dark' ? dark : look('light', colours)}
${asked ? '' : `@media (prefers-color-scheme:dark){${dark}}`}
* { box-sizing: border-box; margin: 0; -webkit-tap-highlight-color: transparent; }
body { background: var(--surface); color: var(--text); font: 15px/20px system-ui, sans-serif; user-select: none; -webkit-user-select: none; }
button { border: 0; background: none; color: inherit; font: inherit; cursor: pointer; }
:focus-visible { outline: 2px solid var(--link); outline-offset: 3px; }
svg { display: block; }
</style>
<script>
const send = (text) =>
  window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
</script>
</head>
<body>
${content}
</body>
</html>`;
}
