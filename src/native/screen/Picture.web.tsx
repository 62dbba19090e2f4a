import type { PictureProps } from './Picture';

/** Addresses of pictures that have loaded before, so that they need no stand-in. */
const seen = new Set<string>();

/** An SVG filter that draws a picture in one color and keeps its transparency. Made once for each color. */
function tinted(color: string): string {
  const id = `tint-${color.replace(/\W/g, '')}`;
  if (!document.getElementById(id)) {
    const flood = `<feFlood flood-color="${color}"/><feComposite in2="SourceAlpha" operator="in"/>`;
    const svg = `<svg width="0" height="0" style="position:absolute"><filter id="${id}">${flood}</filter></svg>`;
    document.body.insertAdjacentHTML('beforeend', svg);
  }
  return `url(#${id})`;
}

/** A plain `img`: React Native's `Image` measures itself in browsers, which costs a long list a third of its frames. */
export function Picture({ uri, standIn, size, tint, opacity }: PictureProps) {
  return (
    <img
      // A new element for each address, because the handlers below change it.
      key={uri}
      alt=""
      draggable={false}
      src={uri || String(standIn)}
      width={size}
      height={size}
      onLoad={({ currentTarget }) => {
        seen.add(currentTarget.src);
        currentTarget.style.background = 'none';
      }}
      onError={({ currentTarget }) => {
        if (!currentTarget.src.endsWith(String(standIn))) currentTarget.src = String(standIn);
        // The stand-in failed, too: show nothing instead of the browser's sign for a broken picture.
        else currentTarget.removeAttribute('src');
      }}
      style={{
        background: !uri || seen.has(uri) ? undefined : `url(${standIn}) center / contain`,
        filter: tint && tinted(tint),
        opacity,
      }}
    />
  );
}
