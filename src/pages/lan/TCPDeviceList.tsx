/*
 * Lists the devices that one gateway reports over the local network and opens the control panel
 * for a tapped one. The gateway's id selects the list, while its type picks both picture and
 * panel, so the devices of one list share them.
 */
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import type { LanRow } from '../../network/lan';
import { ControllerPicture, controllerOf } from './controllers';
import { LanList, LostBanner } from './LanList';
import { useLanList } from './useLan';

/** The devices of one gateway. */
export default function TCPDeviceList() {
  const { order, gateId, type, gateName } = useParams<'TCPDeviceList'>();
  const { navigate } = useNavigation();
  const { rows, load } = useLanList('dlist', gateId);
  const open = ({ id, name }: LanRow<'dlist'>) => {
    // A type without an entry in `controllers` has no panel, so the tap does nothing; type '2'
    // opens `AirConditioner`.
    const panel = controllerOf(type)?.panel;
    if (panel)
      navigate(panel, { title: name, isTCP: true, tcpOrder: order, tcpDeviceId: id, tcpDeviceType: type });
  };
  return (
    <Page backTitle={gateName}>
      <LostBanner />
      <LanList
        entries={rows?.map((device) => ({
          id: device.id,
          name: device.name,
          picture: <ControllerPicture type={type} />,
          onPress: () => open(device),
        }))}
        text="暂无设备"
        emptyPicture="noDevice"
        onRetry={load}
      />
    </Page>
  );
}
