import { Linking } from 'react-native';

/** Opens the phone's dialler with that number; false when it has none. */
export async function dial(number: string): Promise<boolean> {
  const address = `tel:${number}`;
  if (!(await Linking.canOpenURL(address))) return false;
  await Linking.openURL(address);
  return true;
}
