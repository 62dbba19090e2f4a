import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { navigationActions } from '../../navigation/useNavigation';
import { dismissOverlays } from '../../utils/overlays';

const clearing = <Way extends (...given: never[]) => void>(way: Way) =>
  ((...given) => {
    dismissOverlays();
    way(...given);
  }) as Way;

/**
 * Navigation for what comes from outside the app, such as a tapped notification or a change of the house on another
 * phone. It first closes all overlays, which would cover the screen that opens. `home` is the navigation of the Home
 * tab's own screen.
 */
export function outsideWays(home: NavigationProp<ParamListBase>) {
  const { navigate, switchTab, startAnew } = navigationActions(home);
  return { navigate: clearing(navigate), switchTab: clearing(switchTab), startAnew: clearing(startAnew) };
}

export type OutsideWays = ReturnType<typeof outsideWays>;
