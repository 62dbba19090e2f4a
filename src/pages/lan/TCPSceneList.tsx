/*
 * Lists the scenes of a room, asked from the local gateway by `roomId`, and runs a tapped one by
 * writing a request to the shared `lanClient`.
 */
import { Page } from '../../components/page/Page';
import { useParams } from '../../navigation/useNavigation';
import { lanClient, lanSceneRequest } from '../../network/lan';
import { Toast } from '../../utils/overlays';
import { LanList, LostBanner } from './LanList';
import { useLanList } from './useLan';

/** The scenes of a room; a tap runs one. */
export default function TCPSceneList() {
  const { roomId } = useParams<'TCPSceneList'>();
  const { rows, load } = useLanList('slist', roomId);
  const run = (sceneId: string) => {
    // Only a falsy result of `write` is told; otherwise nothing is shown, as no answer is awaited
    // here.
    if (!lanClient.write(lanSceneRequest(sceneId))) Toast.show('控制出错，请检查TCP连接');
  };
  return (
    <Page backTitle="场景">
      <LostBanner />
      <LanList
        entries={rows?.map(({ sceneId, name }) => ({ id: sceneId, name, onPress: () => run(sceneId) }))}
        text="暂无场景"
        emptyPicture="noScene"
        onRetry={load}
        sign="play_arrow"
      />
    </Page>
  );
}
