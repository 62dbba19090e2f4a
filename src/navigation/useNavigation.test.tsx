import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react';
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
