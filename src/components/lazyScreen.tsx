import { useEffect, useState, type ComponentType } from 'react';
import type { RouteName } from '../config/routes';
import { ListError } from './listStates';
import { Page } from './Page';

type Load = () => Promise<{ default: ComponentType }>;

/** The screens of a page folder, loaded when they are first opened. */
export type RouteTable = Partial<Record<RouteName, Load>>;

/** A screen that is fetched when it opens; when that fails, a tap tries again. */
export function lazyScreen(load: Load): ComponentType {
  const cache: { Screen?: ComponentType } = {};
  return function LazyScreen() {
    const [state, setState] = useState<'loading' | 'ready' | 'failed'>(cache.Screen ? 'ready' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      load().then(
        (module) => {
          cache.Screen = module.default;
          setState('ready');
        },
        () => setState('failed'),
      );
    }, [state]);

    if (state === 'ready' && cache.Screen) return <cache.Screen />;
    return <Page>{state === 'failed' && <ListError onPress={() => setState('loading')} />}</Page>;
  };
}
