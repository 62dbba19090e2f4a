import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer,
  useNavigationState,
  useRoute,
  type ParamListBase,
  type Theme,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import {
  use,
  useEffect,
  useMemo,
  useState,
  type ComponentType,
  type ReactElement,
  type ReactNode,
} from 'react';
import { Easing, StyleSheet, View } from 'react-native';
import { lazyScreen, loadScreen } from './lazyScreen';
import { useWithoutVoiceButton, VOICE_TOP } from '../components/voice/voiceButton';
import { motion } from '../config/look';
import type { RouteName, StackName, TabName } from '../navigation/routes';
import { backButton } from '../native/touch/backButton';
import { LowerEdge } from '../native/screen/lowerEdge';
import { Shield } from '../native/touch/Shield';
import { useTheme } from '../store/hooks';
import { MainTabBar, TABBAR_HEIGHT } from './MainTabBar';
import { screens, screensIn } from './screens';

const components = new Map<RouteName, ComponentType>();

/** One component per route, shared by all stacks that hold it. */
function screenOf(name: RouteName): ComponentType {
  const known = components.get(name);
  if (known) return known;
  const component = lazyScreen(screens[name].load);
  components.set(name, component);
  return component;
}

/** Screens that keep the voice button, as the first ones of the tabs do. On others it would cover controls. */
const underVoiceButton: string[] = ['Device', 'RoomDetail', 'Scene'] satisfies RouteName[];

/**
 * Ignores touches for a moment after a screen appears, so that the second half of a double tap doesn't press something
 * on it. `isOnTop` must be a prop: when this component read it with `useNavigationState` itself, React could skip the
 * effect, and the screen never took touches again.
 */
function Steady({
  isFirst,
  isOnTop,
  children,
}: {
  isFirst?: boolean;
  isOnTop: boolean;
  children: ReactNode;
}) {
  const [isSteady, setSteady] = useState(isFirst);
  useEffect(() => {
    if (!isOnTop) return;
    const timer = setTimeout(() => setSteady(true), motion.steady);
    return () => {
      clearTimeout(timer);
      setSteady(false);
    };
  }, [isOnTop]);
  return <Shield isUp={!isOnTop || !isSteady}>{children}</Shield>;
}

function SteadyScreen({ isFirst, children }: { isFirst?: boolean; children: ReactNode }) {
  const { key, name } = useRoute();
  const isUnderVoiceButton = underVoiceButton.includes(name);
  useWithoutVoiceButton(!isFirst && !isUnderVoiceButton);
  const edge = use(LowerEdge);
  const isOnTop = useNavigationState(({ routes }) => routes.at(-1)?.key === key);
  return (
    <LowerEdge value={isUnderVoiceButton ? VOICE_TOP : edge}>
      <Steady isFirst={isFirst} isOnTop={isOnTop}>
        {children}
      </Steady>
    </LowerEdge>
  );
}

/** Not the default spring: it creeps over the last few points while taps are still ignored. */
const slide = {
  animation: 'timing',
  config: { duration: motion.slide, easing: Easing.out(Easing.cubic) },
} as const;

type Layout = (props: { children: ReactElement }) => ReactElement;

// The library calls a layout as a plain function, so hooks must be in a component inside it.
const pushed: Layout = ({ children }) => <SteadyScreen>{children}</SteadyScreen>;
const first: Layout = ({ children }) => <SteadyScreen isFirst>{children}</SteadyScreen>;

function makeStack(name: StackName, firstScreenLayout = first) {
  const { Navigator, Screen } = createStackNavigator<ParamListBase>();
  const entries = screensIn(name).map((route) => (
    <Screen
      key={route}
      name={route}
      component={screenOf(route)}
      layout={route === name ? firstScreenLayout : pushed}
    />
  ));
  return function Stack() {
    return (
      <Navigator
        initialRouteName={name}
        // Without `cardStyle`, a screen in a browser could grow beyond the window.
        screenOptions={{
          headerShown: false,
          animation: 'slide_from_right',
          transitionSpec: { open: slide, close: slide },
          cardStyle: styles.fill,
        }}
      >
        {entries}
      </Navigator>
    );
  };
}

const withTabBar = (tab: TabName): Layout =>
  function FirstScreen({ children }) {
    return (
      <View style={styles.fill}>
        <LowerEdge value={VOICE_TOP - TABBAR_HEIGHT}>{first({ children })}</LowerEdge>
        <MainTabBar current={tab} />
      </View>
    );
  };

const LoginStack = makeStack('Login');
const tabStacks: Record<TabName, ComponentType> = {
  Home: makeStack('Home', withTabBar('Home')),
  Room: makeStack('Room', withTabBar('Room')),
  Center: screenOf('Home'),
  Smart: makeStack('Smart', withTabBar('Smart')),
  User: makeStack('User', withTabBar('User')),
};

const MainTabs = createBottomTabNavigator<ParamListBase>();

function Container({ children }: { children: ReactNode }) {
  const { colors, isDark } = useTheme();
  const container = useMemo(() => createNavigationContainerRef(), []);
  const theme = useMemo<Theme>(
    () => ({
      ...DefaultTheme,
      dark: isDark,
      colors: {
        ...DefaultTheme.colors,
        background: colors.themeBaseBg,
        card: colors.themeBg,
        text: colors.themeText,
      },
    }),
    [colors, isDark],
  );
  useEffect(
    () =>
      backButton.on(() => {
        if (!container.isReady() || !container.canGoBack()) return false;
        container.goBack();
        return true;
      }),
    [container],
  );
  return (
    <NavigationContainer ref={container} theme={theme} documentTitle={{ enabled: false }}>
      {children}
    </NavigationContainer>
  );
}

/** The screens of somebody who is signed out. */
export function LoginControler() {
  return (
    <Container>
      <LoginStack />
    </Container>
  );
}

/** Loads the first screens of the other tabs once the first tab had time to show, so that they open at once. */
function useOtherTabs() {
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const name of ['Room', 'Smart', 'User'] as const) {
        // On failure the screen loads again when it opens.
        loadScreen(screens[name].load).catch(() => {});
      }
    }, 2000);
    return () => clearTimeout(timer);
  }, []);
}

/** The tabs, each with a stack of its own that is made when the tab is first chosen. */
export function MainControler() {
  useOtherTabs();
  return (
    <Container>
      <MainTabs.Navigator
        initialRouteName="Home"
        backBehavior="none"
        tabBar={() => null}
        // The library creates a header even where `headerShown` is false.
        screenOptions={{ headerShown: false, header: () => null, lazy: true, animation: 'none' }}
      >
        {Object.entries(tabStacks).map(([name, component]) => (
          <MainTabs.Screen key={name} name={name} component={component} />
        ))}
      </MainTabs.Navigator>
    </Container>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
