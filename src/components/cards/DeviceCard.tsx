import { useState } from 'react';
import type { DeviceRecord } from '../../contract/device/device';
import { useTheme } from '../../store/hooks';
import { Alert } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';
import { Icon } from '../art/Icon';
import type { RowStore } from '../list/rowStore';
import { Touchable } from '../Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { ItemPicture } from '../art/ItemPicture';
import { ItemCard, ItemSkeleton } from './ItemCard';
import { reportOf, wholePart } from './mergeDeviceStatus';
import { openDevice } from './openDevice';
import { LevelSlider, QuickControl, RowSwitch } from './quickControls';
import { Star } from './Star';
import { useCommands, type Send } from './useCommands';

/** Heights by the number of columns: a row with its slider closed, and a tile. */
export const deviceCardHeight = { 1: 70, 2: 180 } as const;

const pictureSize = { 1: 44, 2: 56 } as const;

const starless = ['robot', 'wifi-485-panel'];

/** Devices whose safety may depend on being off, so the card shows a command only after the cloud has confirmed it. */
const circuits = ['relay-1p', 'air-switch', 'out-air-condition', 'iot-zigbee-socket-fivehole'];

const switchable = ['switch', 'slider', 'number', 'media'];

/** Other devices may have a `status` that doesn't mean on or off. */
const isOff = ({ status, itemType = '', attributeTypeName }: DeviceRecord) =>
  status != null &&
  status <= 0 &&
  (switchable.includes(itemType) || attributeTypeName === 'relay-light-read');

function valueText({ value, itemType, status, unit = '' }: DeviceRecord): string {
  if (value == null || itemType === 'media') return '';
  const shown = itemType === 'switch' && status !== 1 ? 0 : value;
  return `${shown}${unit}`;
}

interface Props {
  device: DeviceRecord;
  store: RowStore<DeviceRecord>;
  /** 1 for a row, 2 for a tile. */
  columns?: 1 | 2;
  /** Runs after the cloud accepted a changed star, which the card shows already. */
  collectClick?: (isAdd: boolean) => void;
}

/** A device with its quick control. Commands change its row in `store`. */
export function DeviceCard({ device: row, store, columns = 1, collectClick }: Props) {
  const { colors, isDark } = useTheme();
  const navigation = useNavigation();
  const [asked, send] = useCommands(store, row.deviceId, {
    isReport: (message, before, field) => field in reportOf(before ?? row, message),
  });
  const isLit = Number(row.value) > 0;
  const [wasLit, setWasLit] = useState(isLit);
  const [strip, setStrip] = useState<'open' | 'closing' | 'closed'>(isLit ? 'open' : 'closed');
  /** The device was switched off with the slider, which then stays open, since a finger may still be on it. */
  const [isSlidOff, setSlidOff] = useState(false);
  if (isLit !== wasLit) {
    setWasLit(isLit);
    setSlidOff(false);
    if (isLit || !isSlidOff) setStrip(isLit ? 'open' : 'closed');
  }

  const device = {
    ...row,
    deviceName: row.deviceName ?? '',
    controllerStatus: wholePart(row.controllerStatus),
    status: wholePart(row.status),
    ...(circuits.includes(row.attributeTypeName) ? undefined : asked),
  };
  const { deviceId, deviceName, itemType, isCollect, floorText } = device;
  const tile = columns === 2;
  const online = Boolean(device.controllerStatus);
  const slides = !tile && online && !device.islock && itemType === 'slider';

  const slide: Send = (command) => {
    setSlidOff(command.value === 0);
    return send(command);
  };
  const toggleStrip = async () => {
    if (strip !== 'open') return setStrip('open');
    setStrip('closing');
    const done = await send({ value: 0 });
    setStrip((now) => (now === 'closing' ? (done ? 'closed' : 'open') : now));
  };

  const warning = itemType === 'reportError' && online && (
    <Touchable
      label="查看警告"
      onPress={() => void Alert.tell(device.warnDetailDesc ?? '')}
      style={{ padding: 11 }}
    >
      <Icon name="error" size={22} filled color={colors.red} />
    </Touchable>
  );
  return (
    <ItemCard
      columns={columns}
      height={deviceCardHeight[columns]}
      picture={
        <ItemPicture
          uri={[device.dayImg, device.nightImg]}
          size={pictureSize[columns]}
          grey={!online || isOff(device)}
        />
      }
      pictureTop={16}
      name={deviceName}
      place={placeText(floorText, device.roomName)}
      value={valueText(device)}
      offline={!online}
      onPress={() => void openDevice(row, navigation, isDark)}
      left={
        !device.ishidden &&
        !starless.includes(device.attributeTypeName) && (
          <Star
            store={store}
            id={deviceId}
            type={1}
            name={deviceName}
            isCollect={isCollect}
            collectClick={collectClick}
          />
        )
      }
      right={warning}
      control={
        slides ? (
          <RowSwitch value={strip === 'open'} label={deviceName} onPress={() => void toggleStrip()} />
        ) : (
          <QuickControl device={device} tile={tile} send={send} />
        )
      }
      strip={slides && strip !== 'closed' && <LevelSlider device={device} tile={false} send={slide} />}
    />
  );
}

export function DeviceCardSkeleton({ columns = 1 }: Pick<Props, 'columns'>) {
  return (
    <ItemSkeleton
      columns={columns}
      height={deviceCardHeight[columns]}
      picture={pictureSize[columns]}
      pictureTop={16}
    />
  );
}
