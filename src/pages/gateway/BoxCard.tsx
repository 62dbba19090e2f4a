/*
 * Shows an electricity box as a card with its gateways, which can be opened, or ticked while
 * gateways are being chosen. The card holds no state: folding and ticking go to its owner through
 * change, as functions that turn the present box into a new one. The helpers here build those new
 * boxes and keep the tick of a box in step with the ticks of its gateways.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { SwipeRow, useRowActions, type SwipeAction } from '../../components/cards/SwipeRow';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { radius } from '../../config/look';
import type { ElectricityBox, GatewayRecord } from '../../contract/gateway/gateway';
import { useTheme } from '../../store/hooks';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

interface Ticked {
  isSelected?: boolean;
}

/** A box and its state on the screen. Loading the list again unfolds all boxes and clears their ticks. */
export interface Box extends ElectricityBox, Ticked {
  devices?: (GatewayRecord & Ticked)[];
  isFolded?: boolean;
}

/**
 * Ticking a box passes the same tick to all its gateways, so the two can't disagree. Objects are
 * copied, never altered.
 */
export const tickBox = (box: Box, isSelected: boolean): Box => ({
  ...box,
  isSelected,
  devices: box.devices?.map((gateway) => ({ ...gateway, isSelected })),
});

/** A box is ticked as long as all its gateways are. An empty one stays as the person left it. */
function tickGateways(box: Box, isTicked: (gateway: GatewayRecord & Ticked) => boolean | undefined): Box {
  // isTicked decides for each gateway. After a reload asBefore looks up the old tick here, so a
  // gateway that is new gets undefined, and its box then loses its tick.
  const devices = box.devices?.map((each) => ({ ...each, isSelected: isTicked(each) }));
  // The length is checked because every() is true for an empty list, which would tick each empty
  // box by itself. Ticks of true and false give false; no gateways leave box.isSelected as it is.
  const isSelected = devices?.length ? devices.every((each) => each.isSelected) : box.isSelected;
  return { ...box, devices, isSelected };
}

/**
 * The new tick is the opposite of the one on the gateway passed in, which is the one the person
 * saw when tapping. The others keep theirs.
 */
const tickGateway = (box: Box, { id, isSelected }: GatewayRecord & Ticked) =>
  tickGateways(box, (each) => (sameId(each.id, id) ? !isSelected : each.isSelected));

/** A box after an automatic reload, folded and ticked as before. */
export const asBefore = (box: Box, { isFolded, isSelected, devices = [] }: Box): Box => ({
  ...tickGateways(
    { ...box, isSelected },
    ({ id }) => devices.find((each) => sameId(each.id, id))?.isSelected,
  ),
  isFolded,
});

interface Props {
  box: Box;
  /** Gateways are being chosen. */
  isChoosing: boolean;
  /**
   * Offered by swiping the heading, and only while no gateways are being chosen.
   */
  actions: SwipeAction[];
  /**
   * Gets a function instead of a finished box, so that the owner can apply it to the latest state
   * and changes made in quick succession don't undo each other.
   */
  change: (to: (box: Box) => Box) => void;
  open: (gateway: GatewayRecord) => void;
}

/** An electricity box with the gateways in it. */
export function BoxCard({ box, isChoosing, actions, change, open }: Props) {
  const { tones } = useTheme();
  const { devices = [], isFolded } = box;
  // A box without gateways has nothing to fold, so a tap explains that instead of changing its
  // state.
  const fold = () =>
    devices.length
      ? change((now) => ({ ...now, isFolded: !isFolded }))
      : Toast.show('该控制器暂未连接任何设备');
  // Built once for both layouts: beside the checkbox while choosing, otherwise inside the
  // SwipeRow.
  const heading = <Heading box={box} onPress={fold} />;
  return (
    <Card style={styles.card}>
      {isChoosing ? (
        <View style={styles.choosing}>
          <Touchable
            accessibilityRole="checkbox"
            accessibilityState={{ checked: Boolean(box.isSelected) }}
            label={`全选${box.name ?? ''}`}
            onPress={() => change((now) => tickBox(now, !box.isSelected))}
            style={styles.tick}
          >
            <Tick on={box.isSelected} />
          </Touchable>
          {heading}
        </View>
      ) : (
        <View style={styles.swiped}>
          <SwipeRow actions={actions} width={72}>
            {heading}
          </SwipeRow>
        </View>
      )}
      {!isFolded &&
        devices.map((gateway) => (
          <View key={gateway.id}>
            <View style={[styles.line, { backgroundColor: tones.line }]} />
            <GatewayRow
              gateway={gateway}
              isChoosing={isChoosing}
              onPress={() => (isChoosing ? change((now) => tickGateway(now, gateway)) : open(gateway))}
            />
          </View>
        ))}
    </Card>
  );
}

function Heading({ box, onPress }: { box: Box; onPress: () => void }) {
  const { colors, tones } = useTheme();
  // Spread after onPress on the Touchable, so a prop of the same name in here would win.
  const rowActions = useRowActions();
  // An empty box is never announced as expanded, even though its isFolded is unset.
  const isOpen = !box.isFolded && Boolean(box.devices?.length);
  return (
    <Touchable
      aria-expanded={isOpen}
      label={box.name}
      onPress={onPress}
      {...rowActions}
      style={[styles.heading, { backgroundColor: colors.themeBg }]}
    >
      <Text kind="dialog" bold numberOfLines={2} style={styles.name}>
        {box.name}
      </Text>
      <Icon name={box.isFolded ? 'keyboard_arrow_up' : 'keyboard_arrow_down'} size={22} color={tones.quiet} />
    </Touchable>
  );
}

interface GatewayRowProps extends Pick<Props, 'isChoosing'> {
  gateway: GatewayRecord & Ticked;
  onPress: () => void;
}

function GatewayRow({ gateway, isChoosing, onPress }: GatewayRowProps) {
  const { tones } = useTheme();
  // The default makes a gateway that was never ticked report an unticked checkbox instead of no
  // state at all.
  const { name, gatewayNumber, dayIcon, nightIcon, isSelected = false } = gateway;
  return (
    <Touchable
      accessibilityRole={isChoosing ? 'checkbox' : 'button'}
      accessibilityState={{ checked: isChoosing ? isSelected : undefined }}
      label={name}
      onPress={onPress}
      style={styles.gateway}
    >
      {isChoosing && <Tick on={isSelected} />}
      <ItemPicture uri={[dayIcon, nightIcon]} size={40} />
      <NameAndPlace kind="row" bold={false} name={name} place={gatewayNumber} />
      {!isChoosing && <Icon name="chevron_right" size={20} color={tones.quiet} />}
    </Touchable>
  );
}

/**
 * The card has no padding, so that the heading reaches its edges; swiped cuts off what slides
 * beneath it at the same rounded corners.
 */
const styles = StyleSheet.create({
  card: { padding: 0 },
  swiped: { borderRadius: radius.card, overflow: 'hidden' },
  choosing: { flexDirection: 'row', alignItems: 'center' },
  tick: { height: 56, justifyContent: 'center', paddingLeft: 16 },
  heading: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: radius.card,
    paddingHorizontal: 16,
  },
  name: { flex: 1 },
  line: { height: 1, marginHorizontal: 16 },
  gateway: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
});
