/*
 * Opens one screen of the running app, waits until it has settled, and collects what it says and
 * where its texts stand. `visiting` binds the phone's tools once; each call of the function it
 * returns then runs a whole visit, from closing leftover overlays to popping back to the first
 * screen. Views are gathered before the screen goes, but the texts are placed only when the caller
 * asks with a slack.
 */
import type { RouteName } from '../src/navigation/routes';
import { componentsAround, given, isDrawing, type drawing, type Drawn, type Navigation } from './drawing';
import type { Memory } from './nativeModules';
import type { places } from './places';
import { textsOf } from './seen';
import { unpadded } from './unpadded';

interface Phone {
  memory: Memory;
  screen: ReturnType<typeof drawing>;
  until: (what: string, look: () => boolean) => Promise<unknown>;
  open: (name: RouteName, params: object) => Promise<Navigation>;
  views: ReturnType<typeof places>;
  tap: (words: string) => Promise<void>;
  rest: () => Promise<unknown>;
}

/** The components that show a message in place of content. */
const standIns = ['ListError', 'ListNoContent', 'ListLoading'];

const isContent = (node: Drawn) =>
  (node.props.text ? /\S/.test(String(node.props.text)) : /Image|Svg|Input|WebView/.test(node.name)) &&
  !componentsAround(node).includes('Header');

export function visiting({ memory, screen, until, open, views, tap, rest }: Phone) {
  /** The sheets and dialogs that cover the screens. */
  const overlays = () => {
    // Several nodes can belong to one overlay, so the set keeps each object once.
    const above = new Set(screen.front().flatMap((node) => given(node, 'overlay') ?? []));
    return [...above].filter(({ kind }) => kind !== 'toast');
  };
  const isOf = (name: RouteName) => (node: Drawn) => given(node, 'route')?.name === name;

  /**
   * Opens a screen, confirms its questions, waits until everything has loaded, and leaves it. Returns its texts, and
   * the messages that it shows in place of content. @param button Opens something over it, whose texts count instead.
   */
  return async function visit(name: RouteName, params: object, button?: string) {
    overlays().forEach(({ close }) => close());
    memory.refusals = [];
    const said = new Set<string>();
    const way = await open(name, params);
    let quiet = 0;
    await until(`The end of what ${name} waits for`, () => {
      const above = overlays();
      for (const { kind, options, close } of above) {
        // An alert is answered with its last button. Only one without a choice counts as a
        // message.
        if (kind === 'alert') {
          const { message = '', buttons = [] } = options;
          if (buttons.length < 2) said.add(message);
          close(buttons.length - 1);
        } else if (kind !== 'spinner') close();
      }
      const own = screen.front().filter(isOf(name));
      const isAwaited = own.some(({ props }) => props.text === '数据加载中...');
      // Counts looks in a row without anything pending; a single busy look starts again at 0. A
      // spinner isn't closed above, so it holds the count at 0 until it goes. With content the
      // third quiet look ends the wait, without any the 51st.
      quiet = memory.asking || isDrawing() || above.length || isAwaited ? 0 : quiet + 1;
      return quiet > (own.some(isContent) ? 2 : 50);
    });

    const own = screen.front().filter(isOf(name));
    if (!own.some(isContent)) throw new Error(`${name} draws nothing of its own`);
    memory.refusals.forEach((refusal) => said.add(refusal));
    for (const node of own)
      if (node.props.text && componentsAround(node).some((component) => standIns.includes(component)))
        said.add(String(node.props.text));

    if (button) {
      await tap(button);
      await rest();
    }
    const [above] = overlays();
    if (button && !above) throw new Error(`${button} opens nothing over ${name}`);
    const nodes = screen.nodes();
    // React forgets what was around a view once it's gone.
    const wanted = new Set(
      screen.all().filter(button ? (node) => given(node, 'overlay') === above : isOf(name)),
    );
    const texts = (slack: number) => textsOf(views.place(nodes, slack), views, (node) => wanted.has(node));
    overlays().forEach(({ close }) => close());
    // Looked up while the views still have their surroundings, but thrown only after the screen
    // has been left.
    const [fault] = own.flatMap(unpadded);
    way.popToTop();
    // Popping keeps the first screen of the stack, so waiting for that one to vanish would never
    // end.
    const isFirst = way.getState().routes[0].name === name;
    await until(`The end of ${name}`, () => isFirst || !screen.all().some(isOf(name)));
    const [left] = overlays();
    if (left) throw new Error(`${name} leaves its ${left.kind} over the next screen`);
    if (fault) throw new Error(`${name} ${fault}`);
    return { said: [...said], texts };
  };
}
