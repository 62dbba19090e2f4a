/*
 * Answers the scene endpoints: it lists, shows, creates, copies, edits, deletes and runs the
 * scenes of a house. A handler first finds its scene with `sceneOf`, and most handlers that change
 * one pass the house through `managed` before that. A scene keeps its actions in an ordered array
 * that is edited in place, so `detailOf` returns the array along with the action it found.
 * Deleting goes through `removeScene`, which also updates the automations and favourites that
 * refer to the scene.
 */
import type { SceneApi } from '../../../src/contract/smart/scene';
import { checkedName, handlers, Refusal } from '../handler';
import { managed, deviceOf, sceneOf } from '../../accounts/membership';
import { attributesOf } from '../../world/attributes';
import { sceneIcons } from '../../world/demo/recommended';
import { deviceAction, deviceWords, firstAction, idOf } from '../../world/smart/editing';
import { addScene } from '../../world/inventory';
import { runScene } from '../../world/control';
import { areaText, find, floorsOf, type House, type Scene } from '../../world/house';
import { byApp } from '../../world/journal';
import { bindingsFor } from '../../world/keys/wirelessSwitches';
import { kinds } from '../../world/kinds';
import { filterDevices, filterScenes, pageOf } from '../../world/lists';
import { card, drawnAs, picture, place, sceneRecord, shareInfo, smartRecord } from '../../world/records';
import { hasPower } from '../../world/settings';
import { timersFor } from '../../world/smart/timers';
import { aliasesOf } from '../device/alias';
import { removeAutomation } from './smart';

/** The scene editor sends only the id of an action, not its scene. */
function detailOf(house: House, id: unknown) {
  // Searches the scenes one by one and stops at the first match. The result holds the scene's own
  // `actions` array, not a copy, because callers splice it to change the scene. A match that isn't
  // a device action is passed over and the search goes on.
  for (const { actions } of house.scenes) {
    const action = actions.find((each) => idOf(each) === Number(id));
    if (action && 'device' in action) return { actions, action };
  }
  throw new Refusal('场景中没有该设备');
}

/** Automations that a scene triggers. One that merely runs the scene isn't among them: its other actions still work. */
const dependents = (house: House, { id }: Scene) =>
  house.automations.filter(({ conditions, children }) =>
    [...conditions, ...children].some(({ businessId }) => Number(businessId) === id),
  );

/**
 * The order matters. Dependent automations go first, so the loop below touches only those that
 * stay, and the scene's name is copied into their actions while the scene is still at hand.
 */
function removeScene(house: House, scene: Scene) {
  // `dependents` returns a new array, so `removeAutomation` can replace `house.automations` during
  // this loop without disturbing it.
  for (const automation of dependents(house, scene)) removeAutomation(house, automation);
  // Automations that ran the scene keep its name, so that their editor shows what is missing.
  for (const action of house.automations.flatMap(({ actions }) => actions))
    if ('scene' in action && action.scene === scene.id)
      action.saved = { ...action.saved, executeType: 3, name: scene.name };
  // This puts a new array in place of the old one. Code that took `house.scenes` earlier would
  // still see the deleted scene.
  house.scenes = house.scenes.filter((each) => each !== scene);
  house.favourites[2] = house.favourites[2].filter((id) => id !== scene.id);
}

/**
 * Icon ids count from 1, as '/scene/getScenePicture' hands them out: id 1 reads `sceneIcons[0]`.
 * An id of 0, one past the end or one that isn't a number gives undefined instead of throwing.
 */
const iconById = (id: unknown) => sceneIcons[Number(id) - 1]?.[1];

export const sceneHandlers = handlers<SceneApi>({
  '/scene/listFloorV2': {
    // A scene may have no room. The empty array makes `flatMap` drop it, so `floorsOf` sees real
    // rooms only.
    answer: ({ house }) => floorsOf(house.scenes.flatMap(({ room }) => room ?? [])),
  },
  '/scene/getScene/v2': {
    needs: ['id'],
    answer({ body, house, origin }) {
      const scene = sceneOf(house, body.id);
      // The floor is taken out of the record because this endpoint sends it under another name,
      // `floorValue`.
      const { floor, ...record } = sceneRecord(house, scene, origin);
      return {
        ...record,
        floorValue: floor,
        istop: scene.pinned ? 1 : 0,
        timerCount: timersFor(house, 2, scene.id).length,
        labelCount: aliasesOf(house, 2, scene.id).length,
        switchbinding: bindingsFor(house, { scene: scene.id }).length,
        shareInfo: shareInfo(house, scene.name, record.dayIconOn),
      };
    },
  },
  '/scene/addScene': {
    // One endpoint serves two purposes: with an `id` it edits that scene, without one it creates a
    // scene. When editing, the presence of a key decides, so a field that wasn't sent keeps its
    // value. Both ways return the scene's id.
    answer({ body, account, house }) {
      // Ordinary members may set only `mistakeLock`, which asks before the scene runs.
      if (!('mistakeLock' in body)) managed(house, account);
      // Undefined means either that no icon was sent or that its id is unknown. An edit then keeps
      // the old picture, while a creation is refused.
      const picture = 'imgId' in body ? iconById(body.imgId) : undefined;
      if ('id' in body) {
        const scene = sceneOf(house, body.id);
        if ('name' in body) scene.name = checkedName(body.name);
        if ('mistakeLock' in body) scene.mistakeLock = Boolean(body.mistakeLock);
        scene.picture = picture ?? scene.picture;
        return scene.id;
      }
      // A new scene needs a name and a known icon, but no room. It starts without actions, and
      // '/scene/updateStatus' refuses to run it until it has some.
      if (!body.name || !picture) throw new Refusal('场景信息不完整');
      return addScene(house, {
        name: checkedName(body.name),
        picture,
        room: find(house.rooms, body.roomId),
        actions: [],
      }).id;
    },
  },
  '/content/getScenePicture': {
    // The position in `sceneIcons` is the id, so reordering that list changes what an `imgId`
    // means. Existing scenes aren't affected, as they store the file name.
    answer: ({ origin }) =>
      sceneIcons.map(([groupName, file], index) => ({
        idIconOn: index + 1,
        groupName,
        dayUrlIconOn: picture(origin, `scene/${file}`, 'day'),
        nightUrlIconOn: picture(origin, `scene/${file}`, 'night'),
      })),
  },
  '/scene/copyScene': {
    needs: ['sceneId'],
    // The actions are cloned deeply because '/scene/addSceneDetail' writes into an action's `set`;
    // with shared actions, editing the copy would change the original too. The room stays the same
    // object on purpose, as both scenes are in it.
    answer({ body, account, house }) {
      const original = sceneOf(managed(house, account), body.sceneId);
      const { name, picture, room, actions, automations, mistakeLock } = original;
      const copy = { name: `${name}副本`, picture, room, mistakeLock, actions: structuredClone(actions) };
      const scene = addScene(house, copy);
      // Links to automations are a flat record of switches, so a shallow copy is enough to let
      // each scene change its own.
      scene.automations = { ...automations };
      return { sceneId: scene.id };
    },
  },
  '/scene/delSceneCheck': {
    needs: ['id'],
    // This is more than a check: a scene without dependent automations is deleted at once.
    // Otherwise the refusal carries their records and nothing is removed.
    answer({ body, account, house, origin }) {
      const scene = sceneOf(managed(house, account), body.id);
      const automations = dependents(house, scene).map((each) => smartRecord(house, each, origin));
      if (automations.length) throw new Refusal('该场景关联有智能', 1000, automations);
      removeScene(house, scene);
      return undefined;
    },
  },
  '/scene/delScene': {
    needs: ['id'],
    // Deletes without asking, together with the automations that the scene triggers.
    answer: ({ body, account, house }) => removeScene(house, sceneOf(managed(house, account), body.id)),
  },

  '/scene/getSceneDetail': {
    needs: ['id'],
    // Actions that aren't on a device, or whose device is no longer in the house, are left out by
    // returning an empty array. The `id` sent here is the one that `detailOf` later looks up.
    answer: ({ body, house, origin }) =>
      sceneOf(house, body.id).actions.flatMap((action) => {
        const device = 'device' in action && find(house.devices, action.device);
        if (!device) return [];
        const [dayImg, nightImg] = (['day', 'night'] as const).map((look) =>
          picture(origin, drawnAs(device), look),
        );
        return {
          id: idOf(action),
          deviceId: device.id,
          deviceName: device.name,
          ...place(device.room),
          icon: dayImg,
          dayImg,
          nightImg,
          attributeCount: attributesOf(device).length,
          ...deviceWords(device, action),
        };
      }),
  },
  '/scene/addSceneDetail': {
    needs: ['sceneId', 'deviceId', 'status'],
    // Without an `id` the action is added at the end. With one, only the settings of the existing
    // action are replaced, and it keeps its device and its place in the order.
    answer({ body: { id, sceneId, deviceId, status }, account, house }) {
      const scene = sceneOf(managed(house, account), sceneId);
      const action = deviceAction(deviceOf(house, deviceId), status);
      // This comes before any change, so a choice with no settings leaves the scene as it was.
      if (!Object.keys(action.set).length) throw new Refusal('请选择至少一条执行条件');
      if (id === undefined) scene.actions.push(action);
      else detailOf(house, id).action.set = action.set;
    },
  },
  '/scene/delSceneDetail': {
    needs: ['id'],
    answer({ body, account, house }) {
      const { actions, action } = detailOf(managed(house, account), body.id);
      actions.splice(actions.indexOf(action), 1);
    },
  },
  '/scene/copySceneDetail': {
    needs: ['id'],
    answer({ body, account, house }) {
      const { actions, action } = detailOf(managed(house, account), body.id);
      // The copy goes right behind its original: copying the first of [A, B] gives [A, A, B]. It
      // is a clone, so that editing one doesn't change the other.
      actions.splice(actions.indexOf(action) + 1, 0, structuredClone(action));
    },
  },
  '/scene/siriList': {
    needs: ['type'],
    answer({ body: { type, floor, roomid }, house, origin }) {
      const pictures = (path: string) => ({
        dayIconOn: picture(origin, path, 'day'),
        nightIconOn: picture(origin, path, 'night'),
      });
      // The type may arrive as text, hence `Number`. 2 asks for devices, anything else for scenes.
      if (Number(type) === 2) {
        return filterDevices(house, { floor, roomId: roomid })
          .filter(hasPower)
          .map((device) => {
            const { id, name, room } = device;
            return { id, name, ...place(room), ...pictures(drawnAs(device)) };
          });
      }
      return filterScenes(house, { floor, roomId: roomid }).map(({ id, name, room, picture: file }) => ({
        id,
        name,
        ...(room && place(room)),
        ...pictures(`scene/${file}`),
      }));
    },
  },
  '/device/listV4': {
    answer({ body: { floor, roomid, deviceName }, house, origin }) {
      // `firstAction` serves as the test here: a device for which it gives nothing can't join a
      // scene, and '/scene/chooseDevice' would refuse it.
      const devices = filterDevices(house, { floor, roomId: roomid, name: deviceName }).filter(firstAction);
      // `map` has made a new array, so sorting it leaves `devices` in its order.
      const rooms = devices.map(({ room }) => room).sort((a, b) => a.floor - b.floor);
      // The `Map` keeps one entry per area text, in the order of first insertion, which is why the
      // rooms are sorted by floor beforehand. Rooms on floors 2, 1 and 2 with two different area
      // texts give two groups, floor 1 first. A device that is offline gets the value 0 whatever
      // its status.
      return [...new Map(rooms.map((room) => [areaText(room), room.floor]))].map(([area, storey]) => ({
        floor: storey,
        floorText: area,
        devices: devices
          .filter(({ room }) => areaText(room) === area)
          .map((device) => ({
            deviceId: device.id,
            deviceName: device.name,
            dayImg: picture(origin, drawnAs(device), 'day'),
            nightImg: picture(origin, drawnAs(device), 'night'),
            floorText: area,
            roomName: device.room.name,
            type: kinds[device.type].motor ? 0 : 1,
            value: device.online ? card(device).status : 0,
          })),
      }));
    },
  },
  '/scene/chooseDevice': {
    needs: ['deviceIds', 'sceneId'],
    answer({ body, house, account }) {
      const scene = sceneOf(managed(house, account), body.sceneId);
      // All actions are worked out before the first is added, so one unsuitable device leaves the
      // scene unchanged. "5,8" gives two actions in that order, and a repeated id gives two for
      // the same device.
      const actions = body.deviceIds.split(',').map((id) => firstAction(deviceOf(house, id)));
      if (actions.includes(undefined)) throw new Refusal('设备无法加入场景');
      scene.actions.push(...actions.flatMap((action) => action ?? []));
    },
  },
  '/scene/list_v3': {
    // `place` is here the rest of the request, used as filters, and hides the imported function of
    // that name.
    answer({ body: { page, sceneName, ...place }, house, origin }) {
      const scenes = filterScenes(house, { name: sceneName, ...place });
      const rows = scenes.map((scene) => sceneRecord(house, scene, origin));
      return pageOf(rows, page, 10);
    },
  },
  '/scene/updateStatus': {
    needs: ['id', 'status'],
    answer({ body, house, account }) {
      const scene = sceneOf(house, body.id);
      // A scene without actions is refused, so that the app doesn't report a run that did nothing.
      if (!scene.actions.length) throw new Refusal('该场景暂无设备');
      runScene(house, scene, byApp(account));
    },
  },
});
