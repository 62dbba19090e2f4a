/*
 * Turns the laid-out views of phones into one HTML page that a browser can draw without running
 * the app. `pictureOf` gives each phone an iframe, whose document comes from `pageOf`: it starts
 * at the views without a parent and goes down the tree, with one absolutely placed div for each
 * view. `styleOf` translates the props of a view, while texts, pictures, gradients and vector
 * drawings get markup of their own. Fonts and the names of the app's images are collected once,
 * when the module loads, and the files are embedded as data.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { CSSProperties } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { isField, isText, type Placed } from './layout';
import type { Model } from './models';
import type { places } from './places';
import { colorOf, Drawing, propsOf, stopsOf, type Props } from './svg';
import { digitsOf, fontFiles, fontOf } from './text';

const embed = (file: string, type: string) => `data:${type};base64,${readFileSync(file, 'base64')}`;

/**
 * The range of weights makes the browser use this one file for whatever weight a text asks,
 * instead of thickening the letters itself.
 */
const fonts = Object.entries(fontFiles).map(
  ([name, file]) =>
    `@font-face { font-family: ${name}; font-weight: 1 999; src: url(${embed(file, 'font/ttf')}) }`,
);
/**
 * Iframes share no styles, so the page of each phone carries these. A border is solid and black
 * but has no width until a view sets one. `isolate` keeps the `zIndex` of a view's children from
 * counting outside that view, and `space-all` stops the browser from narrowing full-width
 * punctuation, which would shift the words after it.
 */
const styles = `${fonts.join('\n')}
  div { position: absolute; isolation: isolate; box-sizing: border-box; border: 0 solid #000 }
  img, svg, iframe { position: absolute; width: 100%; height: 100%; border: 0; border-radius: inherit }
  text { white-space: pre; text-spacing-trim: space-all }
  body::before { position: fixed; z-index: 1; top: 14px; left: 28px; color: #888; content: '9:41' }
  body::after { position: fixed; inset: auto 35% 8px; border: solid #888; border-radius: 4px; content: '' }`;

/** What browsers call the same. */
const shared = [
  ...['display', 'opacity', 'overflow', 'zIndex', 'mixBlendMode', 'backgroundColor', 'borderStyle'],
  ...['', 'Top', 'Right', 'Bottom', 'Left'].flatMap((side) => [`border${side}Width`, `border${side}Color`]),
  ...['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'].map((corner) => `border${corner}Radius`),
];
/**
 * Only numbers get a unit, so [10, '50%'] becomes '10px 50%'.
 */
const lengths = (values: unknown[]) =>
  values.map((value) => (typeof value === 'number' ? `${value}px` : value)).join(' ');

function styleOf(props: Props): CSSProperties {
  const { transform = [], transformOrigin = [], boxShadow = [], borderRadii = [] } = props;
  const style: Props = {};
  // Absent keys must stay out of `style`, because it is spread over the derived values below: an
  // undefined `borderRadius` would wipe out the one made from `borderRadii`.
  for (const key of shared.filter((key) => key in props))
    style[key] = key.endsWith('Color') ? colorOf(props[key]) : props[key];
  // Keeps the order of the steps, on which the result depends. [{ translateX: 10 }, { rotate:
  // '45deg' }] becomes 'translateX(10px) rotate(45deg)', while the number of a scale must stay
  // without a unit.
  const steps = transform
    .flatMap(Object.entries)
    .map(
      ([step, value]: [string, unknown]) =>
        `${step}(${/^(translate|perspective)/.test(step) ? lengths([value]) : value})`,
    );
  const shadows = boxShadow.map(
    ({ inset, offsetX, offsetY, blurRadius = 0, spreadDistance = 0, color }: Props) =>
      `${inset ? 'inset ' : ''}${lengths([offsetX, offsetY, blurRadius, spreadDistance])} ${colorOf(color)}`,
  );
  // Later entries win, so a covered screen stays hidden whatever its own `display` says. Radii of
  // [8, 8, 8, 8, 0, 0, 0, 0] become '8px 8px 0px 0px', which rounds the upper corners.
  return {
    transform: steps.join(' '),
    transformOrigin: lengths(transformOrigin),
    boxShadow: shadows.join(),
    // Two numbers a corner, of gradients only.
    borderRadius: lengths(borderRadii.filter((_: number, index: number) => index % 2)),
    ...style,
    // Screens that others cover.
    ...(props.activityState === 0 && { display: 'none' }),
  };
}

/** The app's own pictures. Android drops some characters from their names. */
const plain = (file: string) => file.toLowerCase().replace(/[^a-z\d]/g, '');
const images = join(__dirname, '../src/images');
/**
 * The keys lose their slashes, dots and capitals too, so 'tab/Home-1.png' is found under
 * 'srcimagestabhome1png'. Names that differ only in such characters would share a key, and the
 * last would win.
 */
const pictures = new Map(
  readdirSync(images, { recursive: true, encoding: 'utf8' }).map((file) => [
    plain(`src/images/${file}`),
    join(images, file),
  ]),
);

function Picture({ source: [{ uri }], resizeMode = 'cover', tintColor }: Props) {
  const own = pictures.get(plain(uri.replace(/^file:\/\/\/.*?\//, '')));
  const address = own ? embed(own, 'image/png') : uri;
  if (!tintColor) return <img src={address} style={{ objectFit: resizeMode }} />;
  // A tint replaces the picture's own colors: the picture serves as a mask, and the background
  // shows through wherever it is opaque.
  const mask = `url(${address}) center / ${resizeMode} no-repeat`;
  return <div style={{ inset: 0, mask, background: colorOf(tintColor) }} />;
}

function Gradient({ id, colors, locations, startPoint = [0.5, 0], endPoint = [0.5, 1] }: Props) {
  // Without points the line runs from 50% 0% to 50% 100%, straight down.
  const [x1, y1, x2, y2] = [...startPoint, ...endPoint].map((part) => `${100 * part}%`);
  // Three colors without locations stand at 0, 0.5 and 1.
  const evenly = colors.map((_: number, index: number) => index / (colors.length - 1));
  // The `id` must be unique within a page, since the fill finds its gradient by it.
  // `userSpaceOnUse` measures the points on the whole drawing, so the bands of color stay at right
  // angles to the line even if the view isn't square.
  return (
    <svg>
      <linearGradient id={id} gradientUnits="userSpaceOnUse" x1={x1} y1={y1} x2={x2} y2={y2}>
        {stopsOf(locations ?? evenly, colors)}
      </linearGradient>
      <rect width="100%" height="100%" fill={`url(#${id})`} />
    </svg>
  );
}

/** A text, or what is in a field, in the lines that the phone makes of it. */
function Words({ node, text, inner, width, height, isIOS }: Placed & { isIOS: boolean }) {
  const { textAlign, multiline } = node.props;
  const room = { wide: width - inner.left - inner.right, high: height - inner.top - inner.bottom };
  // The part of the spare room that goes to the left of a line: a centered line of 60 in a room of
  // 100 starts at 20. Other alignments count as left.
  const share = { center: 0.5, right: 1 }[String(textAlign)] ?? 0;
  // A field with a single line centers it, so a text 20 high in a room of 40 starts 10 lower.
  // Other texts begin at the top.
  const top = inner.top + (isField(node) && !multiline ? (room.high - text!.height) / 2 : 0);
  // Letters may reach beyond the view, and an svg would cut them off by default.
  return (
    <svg overflow="visible">
      {text!.lines.map((line) => (
        <text
          key={line.top}
          x={inner.left + (room.wide - line.width) * share}
          y={top + line.top + line.baseline}
        >
          {line.runs.map(({ text, style }, index) => (
            <tspan
              key={index}
              fill={colorOf(Number(style.color ?? 0xff000000))}
              style={{
                font: fontOf(style, isIOS),
                fontVariantNumeric: digitsOf(style),
                letterSpacing: style.letterSpacing,
                textDecoration: style.textDecorationLine,
              }}
            >
              {text}
            </tspan>
          ))}
        </text>
      ))}
    </svg>
  );
}

interface Phone {
  views: ReturnType<typeof places>;
  model: Model;
}

/** Writes what a phone shows as a page. */
function pageOf({ views: { all, scrollOf }, model: { isIOS } }: Phone) {
  // Draws one view and, through itself, those inside it. Texts, fields, vector drawings, images
  // and web pages end the descent, because their own component draws all of their content.
  function View({ place }: { place: Placed }) {
    const { node, parent, x, y, width, height } = place;
    const props = propsOf(node);
    const around = parent ? propsOf(parent.node) : {};
    // Scrolling isn't part of the layout, so each child is shifted here by what its parent has
    // scrolled.
    const scroll = parent ? scrollOf(parent.node) : { x: 0, y: 0 };
    // Browsers count from within the border.
    const left = x - scroll.x - (around.borderLeftWidth ?? around.borderWidth ?? 0);
    const top = y - scroll.y - (around.borderTopWidth ?? around.borderWidth ?? 0);
    // A gradient comes before the children and therefore lies beneath them.
    return (
      <div style={{ left, top, width, height, ...styleOf(props) }}>
        {node.name.includes('Gradient') && <Gradient {...props} id={`gradient${node.tag}`} />}
        {isText(node) || isField(node) ? (
          <Words {...place} isIOS={isIOS} />
        ) : node.name.includes('SVGSvgView') ? (
          <Drawing node={node} />
        ) : node.name === 'RCTImageView' ? (
          <Picture {...props} />
        ) : node.name === 'RNCWebView' ? (
          <iframe src={props.newSource.uri} srcDoc={props.newSource.html} />
        ) : (
          node.children.map((child) => <View key={child.tag} place={all().get(child.tag)!} />)
        )}
      </div>
    );
  }
  const roots = [...all().values()].filter(({ parent }) => !parent);
  return renderToStaticMarkup(
    <html>
      <style dangerouslySetInnerHTML={{ __html: styles }} />
      <body style={{ margin: 0, font: fontOf({}, isIOS) }}>
        {roots.map((place) => (
          <View key={place.node.tag} place={place} />
        ))}
      </body>
    </html>,
  );
}

/** Writes a page that shows phones side by side, for a browser to draw. */
export const pictureOf = (phones: Phone[]) =>
  renderToStaticMarkup(
    <main style={{ display: 'flex', width: 'max-content', padding: 12, background: '#8A93A6' }}>
      {phones.map((phone, index) => (
        <iframe
          key={index}
          srcDoc={pageOf(phone)}
          width={phone.model.width}
          height={phone.model.height}
          style={{ margin: 12, border: 0 }}
        />
      ))}
    </main>,
  );
