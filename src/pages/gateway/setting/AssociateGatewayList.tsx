import { ItemPicture } from '../../../components/art/ItemPicture';
import { ItemCard, ItemSkeleton } from '../../../components/cards/ItemCard';
import { closeRow, SwipeRow } from '../../../components/cards/SwipeRow';
import { ListView } from '../../../components/list/ListView';
import { readAll, useCloudList } from '../../../components/list/useCloudList';
import { ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import type { LinkedGatewayRow } from '../../../contract/gateway/gatewayLinks';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { Alert } from '../../../utils/overlays';

/** The gateways that work with another one. */
export default function AssociateGatewayList() {
  const { title, serialNumber = '' } = useParams<'AssociateGatewayList'>();
  const { push } = useNavigation();
  const list = useCloudList('querylink', () => ({ serialNumber, type: 2 as const }), {
    idOf: (gateway: LinkedGatewayRow) => gateway.serialNumber,
    read: readAll,
  });

  const remove = async ({ gatewayName, serialNumber: linkSerialNumber }: LinkedGatewayRow) => {
    if (!(await Alert.confirm(`确定删除 ${gatewayName}?`, '删除'))) return;
    const { ok } = await callCloud('deletelink', { linkSerialNumber, serialNumber }, { spinner: true });
    if (ok) list.reload();
  };
  const add = () => {
    closeRow();
    push('AddAssociate', { title: '添加网关', serialNumber, callBack: list.reload });
  };
  return (
    <Page backTitle={title} buttonArrays={[{ text: '添加网关', onPress: add }]}>
      <ListView
        list={list}
        row={(gateway) => (
          <SwipeRow
            width={80}
            actions={[{ text: '删除', danger: true, onPress: () => void remove(gateway) }]}
          >
            <ItemCard
              columns={1}
              height={70}
              picture={<ItemPicture uri={gateway.uri} size={44} />}
              name={gateway.gatewayName}
              place={String(gateway.gatewayNumber ?? '')}
            />
          </SwipeRow>
        )}
        skeleton={<ItemSkeleton columns={1} height={70} picture={44} />}
        empty={<ListNoContent picture="noDevice" text="暂无网关" />}
      />
    </Page>
  );
}
