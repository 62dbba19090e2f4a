import { useNavigationState, useRoute } from '@react-navigation/native';
import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import type { LoadScreen } from '../navigation/routes';
import { ErrorBoundary } from '../components/ErrorBoundary';
import { ListError } from '../components/loading/listStates';
import { Page } from '../components/page/Page';

const loaded = new Map<LoadScreen, ComponentType>();

/** Fetches a screen's code ahead, so that it stands at once when it opens. */
export async function loadScreen(load: LoadScreen): Promise<void> {
  loaded.set(load, (await load()).default);
}

/** In place of a screen that has not come or has failed: from there, too, the way back is open. */
function EmptyScreen({ children }: { children: ReactNode }) {
  const { key } = useRoute();
  const isFirst = useNavigationState(({ routes }) => routes[0].key === key);
  return <Page showBackImg={!isFirst}>{children}</Page>;
}

/** A screen that is fetched when it opens; when that fails, a tap tries again. */
export function lazyScreen(load: LoadScreen): ComponentType {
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
        <ErrorBoundary
          fallback={(retry) => (
            <EmptyScreen>
              <ListError text="页面出错了，点击重试" onPress={retry} />
            </EmptyScreen>
          )}
        >
          <Screen />
        </ErrorBoundary>
      );
    }
    return <EmptyScreen>{hasFailed && <ListError onPress={() => setFailed(false)} />}</EmptyScreen>;
  };
}
