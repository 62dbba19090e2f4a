import { useNavigationState, useRoute } from '@react-navigation/native';
import { useEffect, useState, type ComponentType, type PropsWithChildren } from 'react';
import { ErrorBoundary } from '../components/ErrorBoundary';
import { ListError } from '../components/loading/listStates';
import { Page } from '../components/page/Page';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const loaded = new Map<unknown, unknown>();

/** Loads a screen's code in advance, so that the screen shows at once when it opens. */
export async function loadScreen<Props>(load: Load<Props>): Promise<void> {
  loaded.set(load, (await load()).default);
}

/** Shown while a screen loads and after it failed, with the back button so that nobody is stuck. */
function EmptyScreen({ children }: PropsWithChildren) {
  const { key } = useRoute();
  const isFirst = useNavigationState(({ routes }) => routes[0].key === key);
  return <Page showBackImg={!isFirst}>{children}</Page>;
}

/** A screen whose code loads when it first opens. Until then, and after a failure, `Empty` shows. */
export function lazyScreen<Props extends object>(
  load: Load<Props>,
  Empty: ComponentType<PropsWithChildren<Props>> = EmptyScreen,
): ComponentType<Props> {
  const known = () => loaded.get(load) as ComponentType<Props> | undefined;
  return function LazyScreen(props) {
    const [Screen, setScreen] = useState(known);
    const [hasFailed, setFailed] = useState(false);
    useEffect(() => {
      if (Screen || hasFailed) return;
      loadScreen(load).then(
        () => setScreen(known),
        () => setFailed(true),
      );
    }, [Screen, hasFailed]);

    if (Screen) {
      return (
        <ErrorBoundary
          fallback={(retry) => (
            <Empty {...props}>
              <ListError text="页面出错了，点击重试" onPress={retry} />
            </Empty>
          )}
        >
          <Screen {...props} />
        </ErrorBoundary>
      );
    }
    return <Empty {...props}>{hasFailed && <ListError onPress={() => setFailed(false)} />}</Empty>;
  };
}
