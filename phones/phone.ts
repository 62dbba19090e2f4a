import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';
import type { RouteName } from '../src/navigation/routes';
import { drawing, given, isDrawing, scheduler } from './drawing';
import { expoGlobal } from './expoModules';
import { models } from './models';
import { nativeModules, type Memory } from './nativeModules';
import { places } from './places';
import { watchViews } from './steadyViews';
import { visiting } from './visiting';

export type Platform = 'android' | 'ios';

/** Milliseconds; longer than any answer takes on a busy machine. */
const PATIENCE = 30_000;

/** A module that has the `known` functions and answers nothing to all others. */
const module = (known: Record<string, unknown> = {}, nothing: () => unknown = () => undefined) =>
  new Proxy(known, {
    get(_, key) {
      if (typeof key === 'symbol' || key === 'then' || key === 'toJSON') return undefined;
      return known[key] ?? (key === 'getConstants' ? () => ({}) : nothing);
    },
  });

/** Runs the exported app on a phone without any data. @param host The cloud's address. */
export function takePhone(build: string, platform: Platform, host: string) {
  const model = models[platform];
  const callable: Record<string, () => any> = {};
  const memory: Memory = {
    stored: new Map(),
    files: new Map(),
    asking: 0,
    refusals: [],
    restarts: 0,
    emit: (event, payload) => callable.RCTDeviceEventEmitter().emit(event, payload),
  };
  const failures: Error[] = [];
  const faultsOf = watchViews();
  const screen = drawing((nodes) => {
    failures.push(...faultsOf(nodes).map((fault) => new Error(fault)));
    views.changed();
  });
  const views = places(build, model, screen);
  const modules = nativeModules(memory, model);
  modules.NativeDOMCxx = views.questions;

  // A context of its own, without Node's globals, most of which a phone's engine lacks.
  const world: Record<string, unknown> = {};
  createContext(world);
  // Made inside the context, because some packages check that an object comes from their own.
  const empty: () => object = runInContext('() => ({})', world);
  Object.assign(world, {
    global: world,
    window: world,
    self: world,
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    queueMicrotask,
    TextEncoder,
    performance: { now: () => performance.now() },
    requestAnimationFrame: (draw: (now: number) => void) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook: () => {},
    /** Also gets the errors of components, and every `console.error`. */
    RN$handleException(failure: Error & { isComponentError?: boolean }, isFatal: boolean) {
      if (isFatal || failure.isComponentError) failures.push(failure);
      return true;
    },
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, get: () => unknown) => (callable[name] = get),
    // Expo's modules are reached through the `expo` global instead.
    __turboModuleProxy: (name: string) => (name.startsWith('Expo') ? null : module(modules[name])),
    // Those of other makers are absent at first, as in builds without them.
    nativeModuleProxy: new Proxy({}, { get: (_, name: string) => modules[name] && module(modules[name]) }),
    nativeFabricUIManager: module({ ...screen.manager, dispatchCommand: views.dispatchCommand }),
    nativeRuntimeScheduler: scheduler,
    __workletsModuleProxy: module({}, empty),
    __reanimatedModuleProxy: module({ getSettledUpdates: () => [] }, empty),
    _REANIMATED_IS_REDUCED_MOTION: true,
    expo: expoGlobal(memory),
  });

  async function until<Found>(
    what: string,
    look: () => Found | undefined | false,
    patience = PATIENCE,
  ): Promise<Found> {
    for (const start = Date.now(); Date.now() < start + patience; await sleep(20)) {
      const found = look();
      if (failures.length) throw failures.shift();
      if (found) return found;
    }
    throw new Error(
      `${what} is not there, but ${screen
        .front()
        .flatMap(({ props }) => props.text ?? props.accessibilityLabel ?? [])
        .join('|')}`,
    );
  }
  /** The view drawn last with this text, or else with this accessibility label. */
  const find = (words: string) => {
    const front = screen.front();
    return (
      front.findLast(({ children }) => children.some(({ props }) => props.text === words)) ??
      front.findLast(({ props }) => props.accessibilityLabel === words)
    );
  };
  /** The navigation of the stack that has this screen. A tab's stack exists once the tab was opened. */
  const wayTo = (name: string) => {
    for (const node of screen.all()) {
      const navigation = given(node, 'navigation');
      if (navigation?.push && navigation.getState().routeNames.includes(name)) return navigation;
    }
  };
  async function open(name: RouteName, params: object) {
    const way = await until(`The way to ${name}`, () => wayTo(name));
    // `navigate` also switches to the screen's tab, which `push` wouldn't.
    way.navigate(name, params);
    return way;
  }

  async function tap(words: string, patience?: number) {
    screen.touch(await until(words, () => find(words), patience));
  }
  /** Waits until it has loaded and drawn everything, and nothing follows for a moment. */
  function rest() {
    let quiet = 0;
    return until('The end of what loads', () => {
      quiet = memory.asking || isDrawing() ? 0 : quiet + 1;
      return quiet > 15;
    });
  }

  return {
    files: memory.files,
    /** Its native modules. A test may add those of other makers before the start. */
    modules,
    emit: memory.emit,
    restarts: () => memory.restarts,
    /** @param stored What an earlier run of the app has left on it. */
    start(stored: Record<string, string> = {}) {
      for (const [key, value] of Object.entries(stored)) memory.stored.set(key, value);
      const folder = join(build, '_expo/static/js', platform);
      const [file] = readdirSync(folder);
      const program = readFileSync(join(folder, file), 'utf8').replaceAll('https://cloud.example', host);
      runInContext(program, world, { filename: file });
      callable.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {} });
    },
    sees: (words: string) => until(words, () => find(words)),
    /** Waits for a native view of that type. */
    shows: (type: string) => until(type, () => screen.front().find(({ name }) => name === type)),
    tap,
    /** Presses and holds for a moment, for buttons that work while they are held. */
    async hold(words: string) {
      screen.activate(await until(words, () => find(words)));
    },
    misses: (words: string) => until(`The end of ${words}`, () => !find(words)),
    open,
    rest,
    views,
    visit: visiting({ memory, screen, until, open, views, tap, rest }),
  };
}
