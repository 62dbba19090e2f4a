import {
  CommonActions,
  StackActions,
  TabActions,
  useNavigation as useLibraryNavigation,
  useRoute,
  type NavigationProp,
  type ParamListBase,
  type StackActionType,
} from '@react-navigation/native';
import { useMemo } from 'react';
import type { ParamsOf, RouteName, TabName } from './routes';

type Params<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/** Whether an open screen has this name and these params. Functions in them don't count. */
const isFor = (open: { name: string; params?: object } | undefined, name: RouteName, params: object = {}) =>
  open?.name === name && JSON.stringify(open.params ?? {}) === JSON.stringify(params);

/** `screen`: the key of the screen that uses the actions. */
export function navigationActions(navigation: NavigationProp<ParamListBase>, screen?: string) {
  const isOpen = () => !screen || navigation.getState().routes.some(({ key }) => key === screen);
  /** Applies an action to the calling screen, even when another one is in front. */
  const byThis = (action: StackActionType) =>
    screen ? { ...action, source: screen, target: navigation.getState().key } : action;
  /** Closes this screen, or with a `count` also screens below it. Does nothing if this screen is closed already. */
  const pop = (count = 1) => {
    if (isOpen()) navigation.dispatch(byThis(StackActions.pop(count)));
  };
  return {
    /** False once this screen is closed: it still gets taps while it slides away, and answers after that. */
    isOpen,
    pop,
    /** Closes all screens above this one. Returns false if there are none, or if this one is closed. */
    closeAbove(): boolean {
      const { routes } = navigation.getState();
      const place = routes.findIndex(({ key }) => key === screen);
      const count = routes.length - 1 - place;
      if (place < 0 || !count) return false;
      navigation.dispatch(StackActions.pop(count));
      return true;
    },
    /** Closes the topmost screen of that name and all screens above it. */
    closeWith(name: RouteName) {
      const { routes } = navigation.getState();
      pop(routes.length - routes.findLastIndex((route) => route.name === name));
    },
    /** Opens a screen, or returns to it if it is open already. */
    navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
      navigation.dispatch(CommonActions.navigate(name, params, { pop: true }));
    },
    /** Opens a new screen, but only one for a double tap, whose second half comes from a covered screen. */
    push<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
      const top = navigation.getState().routes.at(-1);
      const isCovered = screen && top?.key !== screen;
      if (isCovered && isFor(top, name, params)) return;
      navigation.dispatch(StackActions.push(name, params));
    },
    /** Puts another screen in the place of this one, even if it is covered. Does nothing once it is closed. */
    replace<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
      if (isOpen()) navigation.dispatch(byThis(StackActions.replace(name, params)));
    },
    popToTop() {
      navigation.dispatch(StackActions.popToTop());
    },
    /** Switches the tab. With a route, returns to that screen if it is open with the same params, or else opens it. */
    switchTab<Name extends RouteName>(tab: TabName, name?: Name, ...[params]: Params<Name>) {
      const tabs = navigation.getParent();
      const stack = tabs?.getState().routes.find((route) => route.name === tab)?.state;
      if (!name || !stack?.key) {
        navigation.dispatch(TabActions.jumpTo(tab, name && { screen: name, params, initial: false }));
        return;
      }
      // A stack that exists already ignores the screen given to `jumpTo`, so the stack itself gets the action.
      tabs?.dispatch(TabActions.jumpTo(tab));
      const place = stack.routes.findLastIndex((route) => isFor(route, name, params));
      const above = stack.routes.length - 1 - place;
      tabs?.dispatch({
        ...(place < 0 ? StackActions.push(name, params) : StackActions.pop(above)),
        source: stack.routes.at(-1)?.key,
        target: stack.key,
      });
    },
    /** After a change of the house: closes all open screens in every tab and shows the dashboard. */
    startAnew() {
      const tabs = navigation.getParent();
      for (const { state } of tabs?.getState().routes ?? []) {
        if (state?.index) tabs?.dispatch({ ...StackActions.popToTop(), target: state.key });
      }
      tabs?.dispatch(TabActions.jumpTo('Home'));
    },
  };
}

export type Navigation = ReturnType<typeof navigationActions>;

/** Moves between screens by route name; what a route takes is declared in `RouteParams`. */
export function useNavigation(): Navigation {
  const navigation = useLibraryNavigation<NavigationProp<ParamListBase>>();
  const { key } = useRoute();
  return useMemo(() => navigationActions(navigation, key), [navigation, key]);
}

/** The params with which the screen was opened. */
export function useParams<Name extends RouteName>(): Partial<NonNullable<ParamsOf<Name>>> {
  return useRoute().params ?? {};
}
