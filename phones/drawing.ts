import type { AnyOverlay } from '../src/utils/overlays';

/** A native view as React has drawn it. */
export interface Drawn {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  handle: Part;
  children: Drawn[];
}

/** React's internal record of a component. */
export interface Part {
  return: Part | null;
  type: unknown;
  memoizedProps?: Given;
}
interface Given {
  navigation?: Navigation;
  route?: { name: string };
  overlay?: AnyOverlay;
}
export interface Navigation {
  /** Only stack navigators have it. */
  push?: unknown;
  navigate: (name: string, params: object) => void;
  popToTop: () => void;
  getState: () => { routeNames: string[]; routes: { name: string }[] };
}

/** The part itself and all components around it, from the inside out. */
export function* around(part: Part | null) {
  for (; part; part = part.return) yield part;
}

/** The value of this property in the nearest component that has it. */
export function given<Name extends keyof Given>({ handle }: Drawn, name: Name): Given[Name] {
  for (const { memoizedProps } of around(handle)) if (memoizedProps?.[name]) return memoizedProps[name];
}

/** The names of the components around a view. */
export const componentsAround = ({ handle }: Drawn) =>
  [...around(handle)].flatMap(({ type }) => (typeof type === 'function' && type.name) || []);

type Dispatch = (target: Part, event: string, payload: object) => void;

const copy = (node: Drawn, props: object, children: Drawn[]): Drawn => ({
  ...node,
  props: { ...node.props, ...props },
  children: [...children],
});

const isCovered = ({ props }: Drawn) =>
  props.importantForAccessibility === 'no-hide-descendants' || props.accessibilityElementsHidden === true;

const withAllIn = (nodes: Drawn[]): Drawn[] => nodes.flatMap((node) => [node, ...withAllIn(node.children)]);

const inFront = (nodes: Drawn[]): Drawn[] =>
  nodes.flatMap((node) => (isCovered(node) ? [] : [node, ...inFront(node.children)]));

/** Replaces React Native's drawing code. */
export function drawing(onDrawn: (nodes: Drawn[]) => void) {
  let nodes: Drawn[] = [];
  let dispatch: Dispatch;
  const manager = {
    registerEventHandler: (handler: Dispatch) => void (dispatch = handler),
    createNode: (
      tag: number,
      name: string,
      _root: number,
      props: Drawn['props'] | null,
      handle: Part,
    ): Drawn => ({ tag, name, props: props ?? {}, handle, children: [] }),
    cloneNode: (node: Drawn) => copy(node, {}, node.children),
    cloneNodeWithNewChildren: (node: Drawn, children: Drawn[] = []) => copy(node, {}, children),
    cloneNodeWithNewProps: (node: Drawn, props: object) => copy(node, props, node.children),
    cloneNodeWithNewChildrenAndProps: (node: Drawn, ...given: [object] | [Drawn[], object]) =>
      given.length === 2 ? copy(node, given[1], given[0]) : copy(node, given[0], []),
    createChildSet: () => [],
    appendChild: (parent: Drawn, child: Drawn) => (parent.children.push(child), parent),
    appendChildToSet: (set: Drawn[], child: Drawn) => void set.push(child),
    completeRoot(_root: number, set: Drawn[]) {
      nodes = set;
      onDrawn(nodes);
    },
    unstable_getCurrentEventPriority: () => 16,
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
  };
  return {
    manager,
    nodes: () => nodes,
    /** Tells a view's component what happened to it. */
    tell: ({ handle }: Drawn, event: string, payload: object) => dispatch(handle, event, payload),
    all: () => withAllIn(nodes),
    /** The views that a person can reach. */
    front: () => inFront(nodes),
    touch({ tag, handle }: Drawn) {
      const place = { pageX: 0, pageY: 0, locationX: 0, locationY: 0 };
      const finger = { identifier: 0, target: tag, timestamp: performance.now(), ...place };
      dispatch(handle, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
      dispatch(handle, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] });
    },
    /** Activates a view as a screen reader does. */
    activate: ({ handle }: Drawn) => dispatch(handle, 'topAccessibilityAction', { actionName: 'activate' }),
  };
}

interface Task {
  /** Returns the rest of the work, if there is any. */
  run?: (isLate: boolean) => unknown;
}

let waiting = 0;
/** True while React, or the phone's own drawing code, has work left. */
export const isDrawing = () => waiting > 0;

/** Until then the phone counts as drawing. */
export function soon(work: () => void) {
  waiting += 1;
  setImmediate(() => {
    waiting -= 1;
    work();
  });
}

/** Replaces React's scheduler: runs one task after the other, each to its end. */
export const scheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_shouldYield: () => false,
  unstable_requestPaint: () => {},
  unstable_now: () => performance.now(),
  unstable_scheduleCallback(_priority: number, run: Task['run']): Task {
    const task: Task = { run };
    const work = () => {
      const rest = task.run?.(false);
      task.run = typeof rest === 'function' ? (rest as Task['run']) : undefined;
      if (task.run) soon(work);
    };
    soon(work);
    return task;
  },
  unstable_cancelCallback: (task: Task) => void (task.run = undefined),
};
