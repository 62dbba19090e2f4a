/*
 * Shows the scenes of the chosen floor and runs scenes that were started by a shortcut. The floors
 * come from the cloud behind a fixed entry for the whole house; the chosen one is kept by its
 * value and turned into an index at each render. Events load the floors again or run a shortcut,
 * and the menu leads to the pages for adding, logs and recommendations.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { runScene } from '../../components/cards/SceneCard';
import { SceneListView } from '../../components/cards/SceneListView';
import { wholeHouse } from '../../components/page/FloorTabs';
import { Page } from '../../components/page/Page';
import { columnsButton, FloorBar } from '../../components/page/PageTabs';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys, QZTips } from '../../config/constants';
import { isIOS } from '../../native/platform';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { asManager } from '../../store/asManager';
import { useIsJuniorUser } from '../../store/hooks';
import { useEvent, type ShortcutEvent } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { PopMenu } from '../../utils/overlays';

/** Runs a scene without asking, since the person has chosen it outside the app. */
const runShortcut = ({ sceneId, sceneName }: Pick<ShortcutEvent, 'sceneId' | 'sceneName'>) =>
  sceneId && void runScene({ id: sceneId, name: sceneName });

/** Every scene of the house, by floor. */
export default function Scene() {
  const { navigate } = useNavigation();
  const isJuniorUser = useIsJuniorUser();
  const params = useParams<'Scene'>();
  // The parameter only gives the first value; from then on the button in the floor bar decides.
  const [numColumns, setNumColumns] = useState(params.numColumns ?? 1);
  // Holds the value of a floor and not its place in the list, so the choice survives when floors
  // are added or reordered.
  const [chosen, setChosen] = useState(0);
  const { result = [], reload } = useAnswer('sceneFloor', {});
  // The whole house is always first, so the list is never empty and index 0 is valid even before
  // the answer arrives. An unknown floor gives -1, which the maximum turns into 0.
  const floors = [wholeHouse, ...result];
  /** The whole house, if the chosen floor is gone. */
  const currentIndex = Math.max(
    floors.findIndex(({ floor }) => sameId(floor, chosen)),
    0,
  );

  // Goes back to the whole house as well as loading the floors, whereas the event below keeps the
  // chosen floor.
  useEvent(NotificationKeys.kSceneFloorNotification, () => {
    setChosen(0);
    reload();
  });
  useEvent(NotificationKeys.kRoomFloorChangeNotification, reload);
  useEvent(NotificationKeys.kRNShortCutsNotification, (shortcut) => {
    if (isIOS && shortcut.type === 'excuteScene') runShortcut(shortcut);
  });
  // Reads the current parameters without making them a reason for the effect to run again.
  const runGivenShortcut = useEffectEvent(() =>
    runShortcut({ sceneId: params.shortCutsSceneId, sceneName: params.shortCutsSceneName }),
  );
  // The empty list ties this to the opening of the page, so a later render does not run the scene
  // once more. Without a scene id nothing happens.
  useEffect(() => void runGivenShortcut(), []);

  const openMenu = async () => {
    const entries = [
      {
        icon: 'wand_stars',
        title: '添加场景',
        open: () =>
          void asManager(QZTips.limitsCreatScene, () => navigate('AddScene', { title: '添加场景' })),
      },
      {
        icon: 'history',
        title: '场景日志',
        open: () => navigate('Logs', { title: '场景日志', type: 2 }),
      },
      { icon: 'wb_twilight', title: '场景推荐', open: () => navigate('SceneRecommend') },
    ] as const;
    // A junior user gets the first two entries, so the recommendations have to stay last in the
    // list above.
    const items = isJuniorUser ? entries.slice(0, 2) : [...entries];
    const frame = { top: StatusBarHeight + NavigationBarHeight - 4, right: 10, width: 140 };
    const choice = await PopMenu.open({ frame, triangleRight: 15, items });
    // The choice is an index into the items shown. It is compared with undefined because 0, the
    // first entry, would fail a plain truth test.
    if (choice !== undefined) items[choice].open();
  };
  return (
    <Page
      backTitle="全部场景"
      hiddenBorder
      buttonArrays={[
        { icon: 'search', label: '搜索', onPress: () => navigate('SearchPage', { searchType: 'Scene' }) },
        { icon: 'add_circle', label: '添加', onPress: () => void openMenu() },
      ]}
    >
      <FloorBar
        floors={floors}
        currentIndex={currentIndex}
        onClick={setChosen}
        buttons={[columnsButton(numColumns, setNumColumns)]}
      />
      <SceneListView floor={floors[currentIndex].floor} columns={numColumns} onRefresh={reload} />
    </Page>
  );
}
