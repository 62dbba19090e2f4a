import { useEffect, useState, type ComponentType } from 'react';
import type { RouteName } from '../config/routes';
import { ListError } from './listStates';
import { Page } from './Page';
import { Rescue } from './Rescue';

type Load = () => Promise<{ default: ComponentType }>;

/** The screens of a page folder, loaded when they are first opened. */
export type RouteTable = Partial<Record<RouteName, Load>>;

const loaded = new Map<Load, ComponentType>();

/** Fetches a screen's code ahead, so that it stands at once when it opens. */
export async function loadScreen(load: Load): Promise<void> {
  loaded.set(load, (await load()).default);
}

/** A screen that is fetched when it opens; when that fails, a tap tries again. */
export function lazyScreen(load: Load): ComponentType {
  return function LazyScreen() {
    const [Screen, setScreen] = useState(() => loaded.get(load));
    const [hasFailed, setFailed] = useState(false);
    useEffect(() => {
      if (Screen || hasFailed) return;
      loadScreen(load).then(
        () => setScreen(() => loaded.get(load)),
        () => setFailed(true),
      );
    }, [Screen, hasFailed]);

    if (Screen) {
      return (
        <Rescue>
          <Screen />
        </Rescue>
      );
    }
    return <Page>{hasFailed && <ListError onPress={() => setFailed(false)} />}</Page>;
  };
}
