import type { PictureProps } from './Picture';

/** Those that need no stand-in any more. */
const seen = new Set<string>();

/** The filter that leaves only a picture's strengths, made once for each colour. */
function tinted(color: string): string {
  const id = `tint-${color.replace(/\W/g, '')}`;
  if (!document.getElementById(id)) {
    const flood = `<feFlood flood-color="${color}"/><feComposite in2="SourceAlpha" operator="in"/>`;
    const svg = `<svg width="0" height="0" style="position:absolute"><filter id="${id}">${flood}</filter></svg>`;
    document.body.insertAdjacentHTML('beforeend', svg);
  }
  return `url(#${id})`;
}

/** The toolkit measures each of its images, which costs a long list a third of its frames. */
export function Picture({ uri, standIn, size, tint, opacity }: PictureProps) {
  return (
    <img
      // What was done to the element holds for this address alone.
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
        // Not even that one came: rather nothing than the browser's sign.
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
