// The smallest app with the same libraries: shows what they cost without any code of ours.
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, createSlice } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { TextInput } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { Provider } from 'react-redux';

const Stack = createStackNavigator();
const Tabs = createBottomTabNavigator();
/**
 * Without reducers of its own, the slice returns its empty state for whatever is dispatched, which
 * is enough for a working store.
 */
const { reducer } = createSlice({ name: 'empty', initialState: {}, reducers: {} });
const store = configureStore({ reducer });

/**
 * Uses an animated style, a drawing and a text field at once, so that those libraries run when the
 * screen is drawn and aren't merely imported.
 */
function Empty() {
  const opacity = useSharedValue(1);
  // Reads the shared value inside the worklet, as a real animation would, though nothing here
  // changes it from 1.
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={style}>
      <Svg>
        <Path d="M0 0" />
      </Svg>
      <TextInput accessibilityLabel="field" />
    </Animated.View>
  );
}

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Empty" component={Empty} />
  </Tabs.Navigator>
);

// The order of nesting matters: gestures need their root view around the navigators, and both
// navigators need the one NavigationContainer above them. The tabs lie inside a screen of the
// stack.
registerRootComponent(() => (
  <GestureHandlerRootView>
    <SafeAreaProvider>
      <Provider store={store}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Home" component={Home} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>
  </GestureHandlerRootView>
));
