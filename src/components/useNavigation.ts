import {
  CommonActions,
  StackActions,
  TabActions,
  useNavigation as useLibraryNavigation,
  useRoute,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';
import { useMemo } from 'react';
import type { ParamsOf, RouteName, TabName } from '../config/routes';

type Params<Name extends RouteName> = undefined extends ParamsOf<Name>
  ? [params?: ParamsOf<Name>]
  : [params: ParamsOf<Name>];

export function navigationActions(navigation: NavigationProp<ParamListBase>) {
  return {
    /** Returns to the screen when it is open already. */
    navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
      navigation.dispatch(CommonActions.navigate(name, params, { pop: true }));
    },
    /** Always a new screen. */
    push<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
      navigation.dispatch(StackActions.push(name, params));
    },
    replace<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
      navigation.dispatch(StackActions.replace(name, params));
    },
    /** Closes this screen, or this one and some below it. */
    pop(count = 1) {
      navigation.dispatch(StackActions.pop(count));
    },
    popToTop() {
      navigation.dispatch(StackActions.popToTop());
    },
    goBack() {
      if (navigation.canGoBack()) navigation.goBack();
    },
    /** Switches the tab; with a route, opens it over the tab's own screen. */
    switchTab<Name extends RouteName>(tab: TabName, name?: Name, ...[params]: Params<Name>) {
      navigation.dispatch(
        TabActions.jumpTo(tab, name && { screen: name, params, initial: false, pop: true }),
      );
    },
  };
}

export type Navigation = ReturnType<typeof navigationActions>;

/** Moves between screens by route name; what a route takes is declared in `RouteParams`. */
export function useNavigation(): Navigation {
  const navigation = useLibraryNavigation<NavigationProp<ParamListBase>>();
  return useMemo(() => navigationActions(navigation), [navigation]);
}

/** What the screen was opened with. */
export function useParams<Name extends RouteName>(): Partial<NonNullable<ParamsOf<Name>>> {
  return useRoute().params ?? {};
}
