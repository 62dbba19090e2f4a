/*
 * Opens a dialog with one tile for each related device and returns without waiting for it to be
 * closed; a missing list gives a dialog without tiles.
 */
import { ItemPicture } from '../../components/art/ItemPicture';
import type { DeviceSettingRecord } from '../../contract/device/deviceSetting';
import { openView } from '../../utils/overlays';
import { ListDialog, Tile } from './ListDialog';

export const showRelatedDevices = (devices: DeviceSettingRecord['relationDevices'] = []) =>
  void openView({
    mustAnswer: true,
    render: (close) => (
      <ListDialog title="关联的设备" onClose={close}>
        {devices.map(({ img, ...device }, index) => (
          <Tile key={index} picture={<ItemPicture uri={img} size={40} />} {...device} />
        ))}
      </ListDialog>
    ),
  });
