import { createContext, useContext, useState } from 'react';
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
      <View style={[isOutdated && styles.faint, style]} {...rest} />
    </Outdated>
  );
}

/** A drawing that takes what room there is. With next to none, as on a low phone, it would look broken, so it hides. */
export function Drawing({ style, ...rest }: ViewProps) {
  const [isTiny, setTiny] = useState(false);
  return (
    <Reported
      onLayout={({ nativeEvent }) => setTiny(nativeEvent.layout.height < 32)}
      style={[style, isTiny && styles.hidden]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ faint: { opacity: 0.45 }, hidden: { opacity: 0 } });
