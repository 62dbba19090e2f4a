import { useState } from 'react';
import { useNavigation, useParams } from '../../navigation/useNavigation';

/** The gateway that the screen was opened for, under its present name, and the way to its settings. */
export function useGateway({ isMultiGateway }: { isMultiGateway?: boolean } = {}) {
  const { getwayData = { id: '', name: '' }, title, callBack } = useParams<'GroupManageList'>();
  const { navigate } = useNavigation();
  const [name, setName] = useState(title ?? getwayData.name);
  const gateway = { ...getwayData, name };
  const openSettings = () =>
    navigate('GatewaySetting', {
      getwayData: gateway,
      isMultiGateway,
      callBack: (changed) => {
        if (changed?.name) setName(changed.name);
        callBack?.();
      },
    });
  return { gateway, openSettings };
}
