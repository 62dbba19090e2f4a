/*
 * Shows one room with a summary on top and tabs for its scenes, devices and automations below. The
 * answer to `roomDetail` feeds the summary, the sharing and the place given to new automations,
 * whereas the lists get just the `roomId` and load by themselves. The header leads on to sharing
 * or to a sheet of things to add. Adding devices hands `reload` to the next page, which calls it
 * after saving so that the summary is up to date.
 */
import { useState } from 'react';
import { FilterArea } from '../../components/cards/FilterArea';
import { DeviceListView } from '../../components/cards/DeviceListView';
import { SceneListView } from '../../components/cards/SceneListView';
import { SmartListView } from '../../components/cards/SmartListView';
import { useCategoryFilter } from '../../components/cards/useCategoryFilter';
import { Page } from '../../components/page/Page';
import { columnsButton, PageTabs } from '../../components/page/PageTabs';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { QZTips } from '../../config/constants';
import type { RoomDetailRecord } from '../../contract/house/room';
import { asManager } from '../../store/asManager';
import { numberOf } from '../../utils/json';
import { ActionSheet, Toast } from '../../utils/overlays';
import { RoomSummary } from './RoomSummary';

const pages = ['场景', '设备', '智能'] as const;
/**
 * Indexes into `pages`, so the two lines must keep the same order.
 */
const [SCENES, DEVICES, SMARTS] = [0, 1, 2];

/** One room: its air, its energy, and everything that belongs to it. */
export default function RoomDetail() {
  const { push } = useNavigation();
  const { title, roomId = '', name = '', roomImg } = useParams<'RoomDetail'>();
  const { status, result, reload } = useAnswer('roomDetail', { id: roomId });
  // Empty until the answer is there, so its fields read as undefined and the page can be drawn at
  // once.
  const room: Partial<RoomDetailRecord> = result ?? {};
  const filter = useCategoryFilter({ roomId }, { hidden: true });
  const [page, setPage] = useState(SCENES);
  const [numColumns, setNumColumns] = useState<1 | 2>(2);
  const place = { roomName: room.name, floor: numberOf(room.floor), floorText: room.floorText };

  const share = () => {
    // Comes before the check of `shareInfo`, which is missing during loading too and would then be
    // reported as a lack of permission.
    if (status !== 'ready') return Toast.show('数据获取中，请稍后再试。');
    const { shareInfo: shareData } = room;
    if (!shareData) return Toast.show('您无权限分享此房间。');
    push('Setting_Share', {
      title: '房间分享',
      id: roomId,
      shareType: 3,
      roomData: { roomImg, name },
      shareData,
    });
  };
  const add = async () => {
    filter.close();
    const items = [
      { text: '当前状态生成场景', open: () => push('AutoGenerateScene', { roomId }) },
      { text: '新建房间场景', open: () => push('AddScene', { title: '添加场景', roomId }) },
      { text: '新建房间智能', open: () => push('AddSmart', { title: '新增智能', roomId, ...place }) },
      { text: '添加设备', open: () => push('RoomSelectDevice', { roomId, callBack: reload }) },
    ];
    // Without devices whose state a scene could take over, the first entry makes no sense.
    if (!(Number(room.executeDeviceCount) > 0)) items.shift();
    // The answer is an index into `items` as it was passed, after the first entry may have been
    // dropped. With `executeDeviceCount` 0, index 0 is 新建房间场景. Undefined means that nothing was
    // chosen.
    const chosen = await ActionSheet.open({ items });
    if (chosen !== undefined) items[chosen].open();
  };

  return (
    <Page
      backTitle={title}
      buttonArrays={[
        { icon: 'share', label: '分享房间', onPress: share },
        {
          icon: 'add_circle',
          label: '添加',
          onPress: () => void asManager(QZTips.limitsAddDeviceForRoom, () => void add()),
        },
      ]}
    >
      <RoomSummary room={room} isLoading={status === 'loading'} />
      <PageTabs
        names={pages}
        page={page}
        onChange={(next) => {
          // The filter's button is shown for devices alone, so the choice is emptied with the tab;
          // otherwise it would still be in force on the way back.
          filter.choose([]);
          setPage(next);
        }}
        buttons={[
          page === DEVICES && filter.button,
          page !== SMARTS && columnsButton(numColumns, setNumColumns),
        ]}
      />
      <FilterArea filter={filter}>
        {page === SCENES && <SceneListView roomId={roomId} columns={numColumns} />}
        {page === DEVICES && (
          <DeviceListView
            roomId={roomId}
            columns={numColumns}
            naturalClassification={filter.filterSelected}
            refreshFilter={filter.refreshFilter}
          />
        )}
        {page === SMARTS && <SmartListView roomId={roomId} {...place} />}
      </FilterArea>
    </Page>
  );
}
