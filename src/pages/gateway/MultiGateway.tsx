/*
 * Shows the controllers of one gateway as cards that fold. An answer is split in two: the list
 * keeps controllers with the ids of their devices, while the devices go into a RowStore that the
 * cards share. Reports about a device in that store renew the list.
 */
import { useState } from 'react';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { useDeviceReports } from '../../components/gateway/useDeviceReports';
import { useGateway } from '../../components/gateway/useGateway';
import { ListView } from '../../components/list/ListView';
import { RowStore } from '../../components/list/rowStore';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { space } from '../../config/look';
import { ControllerCard, type Controller, type Driven } from './ControllerCard';

/** The controllers of a multi-function gateway, each with its devices. */
export default function MultiGateway() {
  const { gateway, openSettings } = useGateway();
  // The initializer runs once, so the cards keep one and the same store through later renders.
  const [devices] = useState(() => new RowStore<Driven>(({ deviceId }) => deviceId));
  const list = useCloudList('getChildrenList', () => ({ deviceId: gateway.id }), {
    idOf: ({ deviceId }: Controller) => deviceId,
    read: (controllers = []) => ({
      rows: controllers.map(({ children = [], ...controller }): Controller => ({
        ...controller,
        devices: children.map(({ deviceId }) => deviceId),
      })),
      pages: 1,
    }),
    // The fold is set on this screen, so it is carried over from the row held before; otherwise a
    // renewed list would unfold.
    keep: (controller, { isFolded }) => ({ ...controller, isFolded }),
    onAsk: (isAsking) => devices.ask(isAsking),
    onAnswer: (controllers = []) => {
      const driven = controllers.flatMap(({ children = [] }) => children);
      // A status of 1 or '1' gives value 1; 0, '0' or a missing status gives 0.
      devices.set(driven.map((device) => ({ ...device, value: Number(Number(device.status) === 1) })));
    },
  });
  // Ids that are not in the device store are no concern of this list.
  useDeviceReports((id) => devices.get(id) !== undefined, list.renew);
  return (
    <Page backTitle={gateway.name} buttonArrays={[{ text: '设置', onPress: openSettings }]}>
      <ListView
        list={list}
        gap={space.group}
        row={(controller) => (
          <ControllerCard
            controller={controller}
            devices={devices}
            onFold={() =>
              list.store.update(controller.deviceId, (now) => ({ ...now, isFolded: !controller.isFolded }))
            }
            onRenamed={list.reload}
          />
        )}
        skeleton={<ItemSkeleton columns={1} height={70} picture={44} />}
        empty={<ListNoContent picture="noController" text="暂无控制器" />}
      />
    </Page>
  );
}
