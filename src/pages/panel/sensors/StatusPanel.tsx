/*
 * Draws the panel for many kinds of simple devices from a table: the device's attribute type picks
 * a row of `statusRows`, and that row decides what is loaded, which words and icons appear, and
 * whether there is a log or a switch. `RowPanel` passes the row's loading rules to `usePanel` and
 * derives everything shown from `known`, above all from `on`, which may be true, false or still
 * undefined. Presses on the switch go through `toggle`, which decides whether a command may be
 * sent while the status is unknown.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { Battery } from '../../../components/panel/Battery';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import type { Fields } from '../../../components/panel/fields';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { StatusPicture } from '../../../components/panel/StatusPicture';
import { usePanel } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius, space } from '../../../config/look';
import type { Id } from '../../../contract/call';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';
import { statusRows, type Status, type StatusRow } from './statusRows';

/** A picture, a battery and a state: all that many devices have to show. */
export default function StatusPanel() {
  const { deviceData } = useParams<'ZigBeeWarning'>();
  // A type without a row gives undefined here, and then nothing is rendered. `RowPanel` is a
  // component of its own so that its hooks run only when there is a row.
  const row = statusRows[deviceData?.attributeTypeName as keyof typeof statusRows];
  return row && <RowPanel row={row} />;
}

function RowPanel({ row }: { row: StatusRow }) {
  // `icons`, `words` and `signs` are pairs with the text or icon for `on` first and the one for
  // off second; swapping them would show the opposite state. `switches` names the status field
  // that the big switch shows and sends.
  const { fields, load, push, without, icons, words, shows, signs, hasOnline, hasLog, switches } = row;
  const panel = usePanel<Status>({ fields: fields as Fields<Status>, load, push, without, waits: true });
  const { known, device } = panel;
  const { on } = known;
  const { colors, tones } = useTheme();
  // Set by the first press on a power switch that had to load the status again, and kept for as
  // long as the panel is mounted.
  const [hasAskedAgain, setAskedAgain] = useState(false);
  // While the state is unknown, there is no icon where it would tell one, such as a closed door.
  const icon = on === undefined && icons[0] !== icons[1] ? undefined : icons[on ? 0 : 1];
  // Undefined while `on` is unknown, so no alarm is shown before the state has been reported.
  const isAlarm = shows === 'alarm' && on;
  // A device that isn't loaded yet, or has no `controllerStatus`, counts as offline; this matters
  // only for rows with `hasOnline`.
  const isOnline = Boolean(device?.controllerStatus);
  // An alarm stays red and clear even when the device is offline.
  const ownOffline = isAlarm || (shows === 'offline' && on) ? false : hasOnline ? !isOnline : undefined;
  // A row's own `batteryOf` may return nothing, which hides the battery. Without it the battery is
  // drawn even while its percentage is unknown.
  const battery = row.batteryOf ? row.batteryOf(known) : { percent: known.battery };
  // Undefined leaves the state's text in its normal colour and lets the sign choose its own, by
  // whether `on` is set.
  const color = on && row.isRed ? tones.alarm : undefined;

  // With a known state this simply inverts it. If the state is unknown and a retry is offered,
  // `on` is sent as false at once, while another field first reloads and is sent as true on the
  // next press, since its switch was showing off. If no retry is offered, nothing is sent.
  const toggle = (name: NonNullable<typeof switches>) => {
    // A lock must not stay open because its status can't be loaded. A power switch first asks once more.
    const canSwitch = panel.retry && (name === 'on' || hasAskedAgain);
    if (panel.isUnknown(name) && !canSwitch) {
      if (panel.retry) setAskedAgain(true);
      // Loads the status again where that is possible; the return after it keeps this press from
      // sending a command.
      panel.retry?.();
      return Toast.show('正在请求数据，请稍后再试');
    }
    // A lock of unknown state is locked, never opened by mistake. Power follows what its switch shows.
    void panel.send({ [name]: name === 'on' ? known.on === false : !known[name] });
  };

  return (
    <Panel panel={panel} surface={hasLog ? 'page' : 'header'} ownOffline={ownOffline}>
      <StatusPicture icon={icon} alarm={isAlarm} presence={shows === 'presence' && on}>
        <View style={styles.line}>
          {hasOnline && !on && (
            <>
              <View style={[styles.dot, { backgroundColor: isOnline ? '#6DD400' : colors.themeTextLight }]} />
              <Text kind="extra" color={tones.second} style={styles.online}>
                {isOnline ? '在线' : '离线'}
              </Text>
            </>
          )}
          {battery && <Battery {...battery} />}
        </View>
        {fields.time && (
          <Text kind="extra" color={tones.second} style={styles.time}>
            {known.time}
          </Text>
        )}
        <Reported style={styles.state}>
          {signs && on !== undefined && (
            <Icon
              name={signs[on ? 0 : 1]}
              filled
              size={28}
              color={color ?? (on ? tones.quiet : colors.lightGreen)}
            />
          )}
          <Text kind="page" bold color={color}>
            {on === undefined ? '-' : words[on ? 0 : 1]}
          </Text>
        </Reported>
        {fields.light && (
          <Reported style={styles.light}>
            <Text color={tones.second}>{`光照度: ${known.light ?? '-'} lx`}</Text>
          </Reported>
        )}
      </StatusPicture>
      {hasLog && <LogRow id={device?.deviceId} name={panel.title} />}
      {switches && (
        <PanelSheet>
          <View style={styles.switch}>
            <BigSwitch
              look="red"
              icon={row.switchIcon}
              on={Boolean(known[switches])}
              onPress={() => toggle(switches)}
            />
          </View>
        </PanelSheet>
      )}
    </Panel>
  );
}

/**
 * The id is missing until the panel knows its device, so the log is opened with an empty one
 * before that.
 */
function LogRow({ id = '', name }: { id?: Id; name: string }) {
  const { tones } = useTheme();
  const { push } = useNavigation();
  return (
    <Touchable
      onPress={() => push('Setting_Log', { businessId: id, type: 1, name })}
      style={[styles.log, { backgroundColor: tones.well }]}
    >
      <Icon name="history" size={24} color={tones.quiet} />
      <Text kind="row" style={styles.logName}>
        日志
      </Text>
      <Icon name="chevron_right" size={20} color={tones.quiet} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { height: 24, flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  online: { marginLeft: 6, marginRight: 16 },
  // Keeps its height while it is empty, so that nothing below moves when the first time comes.
  time: { minHeight: 20, marginTop: 10, marginBottom: -2 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8 },
  light: { marginTop: 8 },
  switch: { alignItems: 'center' },
  log: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: space.page,
    marginBottom: BottomSafeMargin + 16,
    paddingHorizontal: 16,
    borderRadius: radius.card,
  },
  logName: { flex: 1 },
});
