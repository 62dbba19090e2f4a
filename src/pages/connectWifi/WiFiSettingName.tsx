/*
 * Takes a name for the device, saves it in the cloud, and then swaps the setup steps for the
 * device's panel. The field starts with the name the device came with, so it can be accepted as it
 * is. A failed save leaves the screen and the typed text as they were.
 */
import { useState } from 'react';
import { ConnectField } from './ConnectField';
import { ConnectPage } from './ConnectPage';
import { ConnectTitle } from './ConnectTitle';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { GetdeviceRouter } from '../../navigation/deviceRouter';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

/** Names the new device, then opens its panel over the screen where adding it began. */
export default function WiFiSettingName() {
  const { deviceData = {}, deviceIcon } = useParams<'WiFiSettingName'>();
  const { deviceId = '', deviceName = '', attributeTypeName } = deviceData;
  const { closeWith, push } = useNavigation();
  const [name, setName] = useState(deviceName);

  const next = async () => {
    if (!name) return Toast.show('设备名称不能为空');
    if (!(await callCloud('saveDevice', { id: deviceId, name }, { spinner: true })).ok) return;
    // Reached only after a successful save. The steps are closed before the panel is pushed, so
    // that going back from the panel doesn't lead into them.
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    closeWith('WiFiGuide');
    // A type without a panel ends the flow at the screen to which the steps were closed. Otherwise
    // the panel gets the new name as its title, since `deviceData` may still hold the old one.
    const panel = GetdeviceRouter(attributeTypeName);
    if (panel) push(panel, { title: name, deviceData: { ...deviceData, deviceId } });
  };

  return (
    <ConnectPage verb="下一步" onPress={() => void next()}>
      <ConnectTitle uri={deviceIcon} title="设备命名" line="查找设备更快捷" />
      <ConnectField
        label="设备名称"
        value={name}
        onChangeText={setName}
        maxLength={16}
        placeholder="请输入设备名称"
        returnKeyType="done"
      />
    </ConnectPage>
  );
}
