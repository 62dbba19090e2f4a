/*
 * Shows a picture of a wall panel above a searchable list of scenes or devices, one tab each. Both
 * tabs share the settings in `common` and differ in the request, the names of its search fields
 * and the type of the records read. `look` brings both kinds of record to one shape, telling them
 * apart by whether they have a `deviceId`. Tapping an entry shows a message and changes nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readPage } from '../../components/list/useCloudList';
import { Panel } from '../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../components/panel/usePanel';
import { PickList } from '../../components/places/PickPage';
import { useRooms } from '../../components/places/usePlaces';
import { motion, space } from '../../config/look';
import type { DeviceRecord } from '../../contract/device/device';
import type { SceneRecord } from '../../contract/smart/scene';
import { Animated } from '../../native/screen/motion';
import { deviceHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { SwitchPicture } from './SwitchPicture';

/**
 * The order counts: index 0 is the scene tab, which the drawing below tests for, and the same
 * texts are passed on as `thing`.
 */
const things = ['场景', '设备'] as const;

/**
 * Stands outside the component, so `usePanel` gets the same object at each drawing.
 */
const panelOnWall: PanelSpec<object> = { fields: {} };

/** Scenes and devices have different names for the same fields. */
const look = (thing: SceneRecord | DeviceRecord) =>
  'deviceId' in thing
    ? { id: thing.deviceId, name: thing.deviceName, dayIcon: thing.dayImg, nightIcon: thing.nightImg }
    : { id: thing.id, name: thing.name, dayIcon: thing.dayIconOn, nightIcon: thing.nightIconOn };

/** A panel on the wall, with the scenes and devices for its keys. They cannot be bound yet. */
export default function PanelButtonBind() {
  const panel = usePanel(panelOnWall);
  const { colors } = useTheme();
  // The empty object keeps this from failing while there is no device; the room fields are then
  // undefined.
  const { roomId, floorText, roomName } = panel.device ?? {};
  const places = useRooms({ roomId, floorText, roomName });
  const [tab, setTab] = useState(0);
  const [isTyping, setTyping] = useState(false);
  // Made anew at each drawing, as it depends on the chosen tab. `chosen` has no ids, so no entry
  // is marked.
  const common = {
    places,
    thing: things[tab],
    tabs: { names: things, chosen: tab, onChoose: setTab },
    chosen: { thing: things[tab], ids: [] },
    isOnly: true,
    look,
    onTyping: setTyping,
    onPick: () => Toast.show('功能待开发，敬请期待。'),
  };
  // The picture's stage shrinks to height 0 instead of being removed, because a height that
  // changes can be animated. In the two questions the room is spelled `roomId` for scenes but
  // `roomid` for devices, and the typed name goes into `sceneName` or `deviceName`: the requests
  // have different fields, so the questions can't be shared.
  return (
    <Panel panel={panel} surface="header">
      <Animated.View
        style={[
          styles.stage,
          // Hidden while the keyboard is open, which leaves too little room for the panel's picture.
          {
            height: isTyping ? 0 : deviceHeight * 0.3,
            transitionProperty: 'height',
            transitionDuration: motion.enter,
          },
        ]}
      >
        <SwitchPicture size={deviceHeight * 0.2} />
      </Animated.View>
      <View style={[styles.edge, { backgroundColor: colors.themeBg }]} />
      {tab === 0 ? (
        <PickList
          {...common}
          request="sceneList"
          question={({ name = '', roomId }, page) => ({ roomId, sceneName: name, page })}
          read={readPage<SceneRecord>}
        />
      ) : (
        <PickList
          {...common}
          request="deviceList"
          question={({ name = '', roomId }, page) => ({
            roomid: roomId,
            deviceName: name,
            page,
            showRobot: 1,
          })}
          read={readPage<DeviceRecord>}
        />
      )}
    </Panel>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  /** Keeps the search field off the upper edge of its bar. */
  edge: { height: space.row },
});
