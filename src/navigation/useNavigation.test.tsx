/*
 * Runs the navigation actions in real navigators, because their outcome depends on the state that
 * the library keeps. Screens hand their `Navigation` object to the test, which calls it later,
 * even after the screen was covered or closed. What is open is then read from the rendered text,
 * where covered screens still count because they stay mounted.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { expect, test } from 'vitest';
import { useNavigation, useParams, type Navigation } from './useNavigation';

const Stack = createStackNavigator();

test('a covered screen can’t open the same screen twice', async () => {
  let list!: Navigation;
  const List = () => ((list = useNavigation()), null);
  const Panel = () => 'panel';
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Device" component={List} />
        <Stack.Screen name="SwitchPannel" component={Panel} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const tap = (deviceId: number) =>
    act(async () =>
      list.push('SwitchPannel', { deviceData: { deviceId, deviceName: '', attributeTypeName: '' } }),
    );
  // The first tap comes from the screen in front, so it opens the panel. At the second, `list`
  // belongs to a covered screen and the top has the same name and params, so `push` returns early.
  await tap(1);
  await tap(1);
  expect(screen.getAllByText('panel')).toHaveLength(1);
  // Another `deviceId` makes the params differ as JSON, so this opens a second panel although the
  // caller is covered.
  await tap(2);
  expect(screen.getAllByText('panel')).toHaveLength(2);
});

test('a covered screen can be replaced, a closed one not', async () => {
  const opened: Navigation[] = [];
  const Screen = () => {
    const navigation = useNavigation();
    // The effect adds each screen once, in the order of opening: 0 is Home, 1 RobotCall, 2
    // TimingManager. Adding during render could repeat an entry and shift these places.
    useEffect(() => void opened.push(navigation), [navigation]);
    return useRoute().name;
  };
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {['Home', 'RobotCall', 'TimingManager', 'RobotLocation'].map((name) => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => opened[0].push('RobotCall'));
  await act(async () => opened[1].push('TimingManager'));
  // RobotCall lies under TimingManager here. The action names it as its source, so the screen in
  // front stays.
  await act(async () => opened[1].replace('RobotLocation'));
  expect(document.body.textContent).toBe('HomeRobotLocationTimingManager');
  // The key of RobotCall has left the state, so `replace` dispatches nothing.
  await act(async () => opened[1].replace('RobotCall'));
  expect(document.body.textContent).toBe('HomeRobotLocationTimingManager');
});

test('another tab returns to an open screen only if its params match', async () => {
  const Tabs = createBottomTabNavigator();
  let home!: Navigation;
  const Home = () => ((home = useNavigation()), null);
  const Editor = () => `[${useParams<'AddSmart'>().title}]`;
  const Smarts = () => (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Smart">{() => null}</Stack.Screen>
      <Stack.Screen name="AddSmart" component={Editor} />
    </Stack.Navigator>
  );
  const Homes = () => (
    <Stack.Navigator>
      <Stack.Screen name="Home" component={Home} />
    </Stack.Navigator>
  );
  render(
    <NavigationContainer>
      <Tabs.Navigator tabBar={() => null} screenOptions={{ headerShown: false }}>
        <Tabs.Screen name="Home" component={Homes} />
        <Tabs.Screen name="Smart" component={Smarts} />
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  const open = (title: string) => act(async () => home.switchTab('Smart', 'AddSmart', { title }));
  // The Smart tab hasn't been visited and has no stack state yet, so the screen travels with
  // `jumpTo`.
  await open('设置智能');
  // Now the stack exists but no open screen has this title, so a second editor is pushed.
  await open('新增智能');
  expect(document.body.textContent).toContain('[设置智能][新增智能]');
  // The stack holds Smart and two editors. The match is at place 1 of 3, so 3 - 1 - 1 = 1 screen
  // is popped.
  await open('设置智能');
  expect(document.body.textContent).not.toContain('[新增智能]');
});
