/*
 * Lists the devices of one gateway, with controls in each row. The gateway's id feeds the list,
 * and rows get the list's store beside their device. Settings can be opened for each gateway,
 * joining just where attributeType is 'zigbee-gateway'.
 */
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { useGateway } from '../../components/gateway/useGateway';
import { useGatewayDevices } from '../../components/gateway/useGatewayDevices';
import { ListView } from '../../components/list/ListView';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { ChildRow } from './ChildRow';

/** The devices under a gateway, controlled in place. */
export default function GroupManageList() {
  const { attributeType } = useParams<'GroupManageList'>();
  const { navigate } = useNavigation();
  const { gateway, openSettings } = useGateway();
  const list = useGatewayDevices(gateway.id);

  // The list's own reload travels along as callBack: the joining screen calls it when an answer
  // holds another number of devices than its first one, so this list is asked for again.
  const openJoining = () => navigate('ZigbeeConfigWifi', { getwayId: gateway.id, callBack: list.reload });
  return (
    <Page
      backTitle={gateway.name}
      buttonArrays={[
        { text: '设置', onPress: openSettings },
        attributeType === 'zigbee-gateway' && { icon: 'add_circle', label: '添加设备', onPress: openJoining },
      ]}
    >
      <ListView
        list={list}
        row={(device) => <ChildRow device={device} store={list.store} />}
        skeleton={<ItemSkeleton columns={1} height={70} picture={44} />}
        empty={<ListNoContent picture="noDevice" text="暂无设备" />}
      />
    </Page>
  );
}
