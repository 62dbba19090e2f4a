import { createContext, useContext } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

/** Whether a panel shows what its device said before it went offline. */
export const Outdated = createContext(false);

interface Props extends ViewProps {
  /** For an alarm, which counts until the device takes it back. */
  clear?: boolean;
}

/** A reading or a drawing of what a device has reported: faint while the device is offline. Controls stay clear. */
export function Reported({ clear, style, ...rest }: Props) {
  const isOutdated = useContext(Outdated) && !clear;
  return (
    // One within another isn't fainter.
    <Outdated value={false}>
      <View style={[style, isOutdated && styles.faint]} {...rest} />
    </Outdated>
  );
}

const styles = StyleSheet.create({ faint: { opacity: 0.45 } });
