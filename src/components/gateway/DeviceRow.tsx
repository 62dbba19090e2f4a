import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius, space } from '../../config/look';
import type { GatewayDevice } from '../../contract/gateway/gatewayDevices';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Card } from '../Card';
import { ItemPicture } from '../art/ItemPicture';
import { ROW_TEXT } from '../cards/ItemCard';
import { useRowActions } from '../cards/SwipeRow';
import { NameAndPlace } from '../NameAndPlace';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { placeText } from '../../utils/placeText';

interface LineProps {
  device: Omit<GatewayDevice, 'deviceId'>;
  /** For a device that is off or offline. */
  grey?: boolean;
  /** Shown after the name. */
  badge?: ReactNode;
  onPress?: () => void;
  /** A control for the device, at the right end. */
  children?: ReactNode;
}

/** A device of a gateway, as a row in a shared card. */
export function DeviceLine({ device, grey, badge, onPress, children }: LineProps) {
  const { tones } = useTheme();
  const rowActions = useRowActions();
  const { name, floorText, roomName, islock, dayIcon, nightIcon } = device;
  return (
    <View style={styles.line}>
      <Touchable label={name} onPress={onPress} {...rowActions} style={styles.body}>
        <ItemPicture uri={[dayIcon, nightIcon]} size={44} grey={grey} />
        <NameAndPlace
          kind="row"
          name={name}
          badge={Number(islock) ? <Icon name="lock" filled size={16} color={tones.quiet} /> : badge}
          place={roomName && placeText(floorText, roomName)}
        />
      </Touchable>
      {children}
    </View>
  );
}

interface Props extends Omit<LineProps, 'children'> {
  control?: ReactNode;
  /** Shown below the name. */
  strip?: ReactNode;
  /** Shown below everything else, as wide as the card. */
  children?: ReactNode;
}

/** A device of a gateway in its own card. */
export function DeviceRow({ control, strip, children, ...line }: Props) {
  return (
    <Card style={styles.card}>
      <DeviceLine {...line}>{control}</DeviceLine>
      {strip && <View style={styles.strip}>{strip}</View>}
      {children}
    </Card>
  );
}

/** The state of a device that can't be controlled from the list. */
export function StatusPill({ text }: { text?: string }) {
  const { tones } = useTheme();
  if (!text) return null;
  return (
    <View style={[styles.pill, { backgroundColor: tones.well }]}>
      <Text kind="extra" numberOfLines={1} color={tones.second}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0 },
  line: { minHeight: 70, flexDirection: 'row', alignItems: 'center', paddingRight: space.page },
  body: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 12,
    paddingRight: 8,
  },
  strip: { marginTop: -10, paddingLeft: ROW_TEXT, paddingRight: space.page, paddingBottom: 4 },
  pill: {
    maxWidth: '45%',
    height: 32,
    justifyContent: 'center',
    borderRadius: radius.alert,
    paddingHorizontal: 12,
  },
});
