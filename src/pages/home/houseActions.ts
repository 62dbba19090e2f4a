/*
 * Leads from the dashboard, its alerts and the phone's shortcuts to the screens about houses,
 * members, scenes and devices. What a screen needs is gathered at the moment of the press, from
 * the cloud or the store, and travels along as route parameters.
 */
import type { Navigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { store } from '../../store';
import type { ShortcutEvent } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';
import { refreshAllInfos } from '../../utils/refreshAllInfos';
import type { OutsideWays } from './outsideWays';

/** Opens the form of the current house, to enter its address. */
export async function requestHouseAddress({ push }: Navigation): Promise<void> {
  const answer = await callCloud('houseAddress', {}, { spinner: true, whenLeft: 'end' });
  if (!answer.ok) return;
  // The call succeeded but brought no house, so there is nothing to fill the form with.
  if (!answer.result) return Toast.show('网络错误');
  const { id, name, city, address, longitudeLatitude, remark } = answer.result;
  push('AddHouse', { title: '房屋设置', id, name, city, address, location: longitudeLatitude, remark });
}

/** Ways to the houses and members, for the dashboard and its alerts. */
export function houseActions(navigation: OutsideWays) {
  // Leaves the old screens first, then reloads the data. The house list gets this same function as
  // `refreshAllInfos`, so a switch made there ends the same way.
  function startAnew(houseName?: string) {
    navigation.startAnew();
    refreshAllInfos(houseName);
  }
  return {
    startAnew,
    openHouses() {
      // Read on each press, so a changed user is noticed. `Number` lets a platform of '2' match as
      // well as 2.
      const isAfterSaleStaff = Number(store.getState().userInfo.platform) === 2;
      const title = isAfterSaleStaff ? '授权房屋' : '我的房屋';
      navigation.navigate('MyHouse', { isAfterSaleStaff, title, refreshAllInfos: startAnew });
    },
    openMembers: () =>
      navigation.switchTab('User', 'Member', { isHouseHolder: store.getState().userInfo.isHouseHolder }),
  };
}

/**
 * Nothing is switched or run here: for the two 'excute' types the id, name and status are passed
 * on, and the device screen acts on them when it mounts. Those spellings are compared as they
 * stand and must match the event's. An unknown type does nothing.
 */
export function openShortcut({ navigate }: OutsideWays, { type, ...what }: ShortcutEvent): void {
  const { sceneId, sceneName, deviceId, deviceName, status } = what;
  switch (type) {
    case 'scene':
      return navigate('Scene', { title: '全部场景' });
    case 'device':
      return navigate('Device', { title: '全部设备' });
    case 'excuteScene':
      return navigate('Scene', {
        title: '全部场景',
        shortCutsSceneId: sceneId,
        shortCutsSceneName: sceneName,
      });
    case 'excuteDevice':
      return navigate('Device', {
        title: '全部设备',
        shortCutsDeviceId: deviceId,
        shortCutsDeviceName: deviceName,
        shortCutsStatus: status,
      });
  }
}
