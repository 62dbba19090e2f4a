/*
 * Draws the tab bar and switches tabs on a press. It keeps no state: which tab is chosen, its
 * picture and its colors follow from `current` and the theme, so each first screen passes its own
 * name. A tab with an `event` also sends its frame over the event bus at every layout, for
 * listeners that need its place.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '../components/Text';
import { Touchable } from '../components/Touchable';
import { NotificationKeys } from '../config/constants';
import { tabImages } from '../config/images';
import type { TabName } from '../navigation/routes';
import { BottomSafeMargin, screen } from '../native/screen/screen';
import { useTheme } from '../store/hooks';
import { eventBus } from '../utils/eventBus';

/**
 * The order here is the order on screen. `as const` keeps the entries' exact shapes, so `'event'
 * in tab` narrows to those that have one.
 */
const tabs = [
  { name: 'Home', label: '收藏', event: NotificationKeys.BottomViewCollect },
  { name: 'Room', label: '房间' },
  { name: 'Smart', label: '智能', event: NotificationKeys.BottomViewSmart },
  { name: 'User', label: '我的' },
] as const satisfies { name: TabName; label: string; event?: string }[];

/**
 * The bar's bottom padding takes the margin up again: with a margin of 34 the bar is 84 high, and
 * 50 remain for the top border and the tabs.
 */
export const TABBAR_HEIGHT = 50 + BottomSafeMargin;

/** Part of each tab's first screen, so that it slides away and back together with that screen. */
export function MainTabBar({ current }: { current: TabName }) {
  const { colors, tones, isDark } = useTheme();
  // This is the navigation of the surrounding stack; a tab name that the stack doesn't hold passes
  // up to the tab navigator.
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return (
    <View role="tablist" style={[styles.bar, { backgroundColor: colors.themeBg, borderColor: tones.line }]}>
      {tabs.map((tab) => {
        const chosen = tab.name === current;
        // The chosen Home tab shows a 40 by 37 picture without text; its label then remains only
        // for accessibility.
        const large = chosen && tab.name === 'Home';
        return (
          <Touchable
            key={tab.name}
            accessibilityRole="tab"
            accessibilityState={{ selected: chosen }}
            label={tab.label}
            onPress={() => !chosen && navigation.navigate(tab.name)}
            onLayout={({ nativeEvent }) => 'event' in tab && eventBus.emit(tab.event, nativeEvent.layout)}
            style={styles.tab}
          >
            <Image
              source={tabImages[tab.name][isDark ? 'dark' : 'light'][chosen ? 'active' : 'inactive']}
              resizeMode="contain"
              style={large ? styles.large : styles.icon}
            />
            {!large && (
              <Text
                kind="caption"
                numberOfLines={1}
                color={chosen ? colors.themeText : isDark ? tones.quiet : colors.tabInactive}
                style={styles.label}
              >
                {tab.label}
              </Text>
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: TABBAR_HEIGHT, paddingBottom: BottomSafeMargin, flexDirection: 'row', borderTopWidth: 1 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  large: { width: 40, height: 37 },
  label: { marginTop: 2, fontSize: screen.tabLabelFontSize },
});
