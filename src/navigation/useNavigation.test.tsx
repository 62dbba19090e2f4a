import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { expect, test } from 'vitest';
import { useNavigation, type Navigation } from './useNavigation';

const Stack = createStackNavigator();

test('a screen that is covered opens the same one only once', async () => {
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
  await tap(1);
  await tap(1);
  expect(screen.getAllByText('panel')).toHaveLength(1);
  await tap(2);
  expect(screen.getAllByText('panel')).toHaveLength(2);
});

test('a screen that is covered gives its place to another one, and a closed one none', async () => {
  const opened: Navigation[] = [];
  const Screen = () => {
    const navigation = useNavigation();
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
  await act(async () => opened[1].replace('RobotLocation'));
  expect(document.body.textContent).toBe('HomeRobotLocationTimingManager');
  await act(async () => opened[1].replace('RobotCall'));
  expect(document.body.textContent).toBe('HomeRobotLocationTimingManager');
});
