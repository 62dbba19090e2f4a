import { useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useEvent } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';

/** The gateway that the screen was opened for, with its current name, and a function that opens its settings. */
export function useGateway({ isMultiGateway }: { isMultiGateway?: boolean } = {}) {
  const { getwayData = { id: '', name: '' }, title, callBack } = useParams<'GroupManageList'>();
  const { navigate } = useNavigation();
  const [name, setName] = useState(title ?? getwayData.name);
  const gateway = { ...getwayData, name };
  // After a gateway was added, another screen opens its settings over this one, and they may rename it.
  useEvent(NotificationKeys.kDeviceStatusNotification, (change) => {
    const renamed = change?.renamed;
    if (renamed && sameId(renamed.id, gateway.id)) setName(renamed.name);
  });
  const openSettings = () => navigate('GatewaySetting', { getwayData: gateway, isMultiGateway, callBack });
  return { gateway, openSettings };
}
