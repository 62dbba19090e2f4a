/*
 * Shows the types of remote a gateway can take, in the groups that the cloud returns. A tap passes
 * the gateway, the type and the guide flag on to the form for the new remote.
 */
import { TypeCatalogue } from '../../../components/gateway/TypeCatalogue';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { Toast } from '../../../utils/overlays';

/** Asks for the kind of remote to add to a gateway. */
export default function ProtocolerTypeList() {
  const { push } = useNavigation();
  const { getwayData = { id: '', name: '' }, isGuide } = useParams<'ProtocolerTypeList'>();
  const answer = useAnswer('protocolTypeList', { gatewayId: getwayData.id, flag: 2 });
  return (
    <TypeCatalogue
      answer={answer}
      groups={answer.result?.map((group) => ({
        name: group.name,
        types: (group.devices ?? []).map(({ id: typeId, name, img, maxIndex }) => ({
          name,
          picture: img,
          // `maxIndex` may be text or missing: '3' counts as 3, while undefined becomes NaN, fails
          // the comparison and shows the message that no number is free.
          onPress: () =>
            Number(maxIndex) > 0
              ? push('ProtocolerPreSetting', { getwayData, typeId, name, isGuide })
              : Toast.show('暂无可用设备序号'),
        })),
      }))}
    />
  );
}
