import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { navigationActions } from '../../navigation/useNavigation';
import { dismissOverlays } from '../../utils/overlays';

const clearing = <Way extends (...given: never[]) => void>(way: Way) =>
  ((...given) => {
    dismissOverlays();
    way(...given);
  }) as Way;

/**
 * For what comes from outside the app, be it a tapped notification or a change of the house on another phone: it finds
 * the person anywhere, and nothing that lies over their screen may cover the one that opens. `home` is the navigation of
 * the Home tab's own screen.
 */
export function outsideWays(home: NavigationProp<ParamListBase>) {
  const { navigate, switchTab, startAnew } = navigationActions(home);
  return { navigate: clearing(navigate), switchTab: clearing(switchTab), startAnew: clearing(startAnew) };
}

export type OutsideWays = ReturnType<typeof outsideWays>;
