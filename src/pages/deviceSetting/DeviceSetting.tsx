/*
 * Builds the settings page of one device from the cloud's record and the row descriptions in
 * hubRows. The record decides twice: its showMenu says which keyed rows appear, and its flags say
 * how switches stand. A tap on a link row opens something through the hub, while a tap on a flag
 * row runs through toggle, which asks the cloud first and then updates the record, tells other
 * screens and loads again. Renaming, restoring and disabling follow the same order of cloud first,
 * screen after.
 */
import { useState } from 'react';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { CardButton, Row, Rows, SwitchRow } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSiriOutcome } from '../../components/ask/siri';
import { NotificationKeys } from '../../config/constants';
import { Background } from '../../native/screen/Background';
import { callCloud } from '../../network/callCloud';
import type { DeviceSettingRecord } from '../../contract/device/deviceSetting';
import type { AffectedDevice } from '../../contract/gateway/gateway';
import { useIsJuniorUser } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { hubRows, isOn, type FlagRow, type Hub, type LinkRow } from './hubRows';
import { NameCard } from './NameCard';
import { SceneDialog } from './SceneDialog';

/** Starts anew when the open screen is reused for another device. */
export default function DeviceSetting() {
  const { deviceData } = useParams<'DeviceSetting'>();
  return <Settings key={deviceData?.deviceId} />;
}

/** The settings of a device that the cloud allows this person to see. */
function Settings() {
  const { deviceData, isFromManager, nameCallBack, collectCallBack } = useParams<'DeviceSetting'>();
  const { navigate, push, pop } = useNavigation();
  const isJunior = useIsJuniorUser();
  const [isSceneListOpen, setSceneListOpen] = useState(false);
  const id = deviceData?.deviceId ?? '';
  const { status, reason, result, change, reload } = useAnswer('setDeviceV2', { id });
  // Both events mean that something shown here may have changed elsewhere, so the record is
  // fetched again.
  useEvent(NotificationKeys.kSceneInfoNotification, reload);
  useEvent(NotificationKeys.kSwitchSuccessBidingNotification, reload);
  useSiriOutcome();

  // The order of the spread matters. Defaults come first, so an isCollect of 1 from the cloud
  // replaces the 0 here, and id comes last, so the record keeps the id that the request was made
  // with.
  const record: DeviceSettingRecord = {
    // These flags have a switch even when the cloud leaves them out; any other flag then has none.
    istop: 0,
    isCollect: 0,
    unwindPositive: 0,
    backLightMode: 0,
    attributeTypeName: deviceData?.attributeTypeName,
    ...result,
    id,
  };
  // What the rows get to work with. Pages opened from a row receive the merged record, and reload
  // as their callBack, so a change made there can refresh this page.
  const hub: Hub = {
    record,
    isJunior,
    navigate,
    push,
    page: { deviceData: record, callBack: reload },
    showScenes: () => setSceneListOpen(true),
  };
  // Until the record has loaded there is no showMenu, and nothing is allowed.
  const allows = (key: string) => record.showMenu?.includes(key) ?? false;

  // Puts the new fields into the loaded answer, so the page is right before the reload returns,
  // and then announces the change. With no fields, as after a factory reset, it serves for the
  // announcement.
  const changed = (fields: Partial<DeviceSettingRecord>) => {
    change((now) => ({ ...now, ...fields, id }));
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  };
  const rename = async (name: string) => {
    // A spinner would swallow the tap that has ended the typing.
    if ((await callCloud('saveDevice', { id, name })).ok) {
      changed({ name });
      nameCallBack?.(name);
    }
    // Runs after a refusal as well, so the page returns to the name that the cloud holds.
    reload();
  };
  // Turns a flag over: from off, `to` is 1, and done[1] is the text shown. The switch does not
  // move ahead of the cloud, so a refused call needs no undoing.
  const toggle = async ({ flag, barredBy = {}, ask, done }: FlagRow) => {
    // The first barring flag that is on stops the change before any call, and its text tells the
    // person why.
    const bar = Object.entries(barredBy).find(([other]) => isOn(record[other as FlagRow['flag']]));
    if (bar) return Toast.show(bar[1]);
    const to = isOn(record[flag]) ? 0 : 1;
    if (!(await ask(id, to)).ok) return;
    changed({ [flag]: to });
    Toast.show(done?.[to]);
    if (flag === 'isCollect') collectCallBack?.(to === 1);
    reload();
  };
  const restore = async () => {
    if (!(await Alert.confirm('确定要恢复出厂设置?'))) return;
    const answer = await callCloud('saveDevice', { id, restoreFactory: 1 }, { spinner: true });
    if (!answer.ok) return;
    Toast.show('恢复出厂设置成功!');
    changed({});
    reload();
  };
  const disable = async () => {
    if (!(await Alert.confirm('确认停用该设备?', '停用'))) return;
    // Kept as a function because it is used twice: here, and by UnbindGateway, which gets it to
    // send the same request. Code 1000 is declared as expected, since it is handled below and is
    // not an ordinary failure.
    const ask = () => callCloud('deletDeviceV2', { id, type: 1 }, { spinner: true, expected: 1000 });
    const answer = await ask();
    if (answer.ok) {
      Toast.show('设备已停用');
      eventBus.emit(NotificationKeys.kDeviceStatusNotification);
      // Closes the device's panel, too, unless the settings were opened from a list.
      pop(isFromManager ? 1 : 2);
    } else if (Number(answer.code) === 1000) {
      // With code 1000 the result holds the devices affected, which the next page is given to show
      // before the device is disabled.
      const affected = answer.result as AffectedDevice[];
      push('UnbindGateway', {
        title: '停用设备',
        type: 1,
        isFromManager,
        deviceData: affected,
        ids: [id],
        ask,
      });
    }
  };

  // Returns nothing for a row that is hidden, which React draws as nothing. A row without a key
  // does not depend on showMenu, but its isShown can still hide it.
  const drawRow = (row: LinkRow | FlagRow) => {
    const { key, label, isShown } = row;
    if ((key && !allows(key)) || isShown?.(hub) === false) return;
    if ('open' in row) {
      const { value, isGuarded, open } = row;
      // A junior user still sees a guarded row and its value, but has no way to press it.
      const press = isGuarded && isJunior ? undefined : () => open(hub);
      return <Row key={label} label={label} value={value?.(record)} onPress={press} />;
    }
    const press = () => void toggle(row);
    // A flag missing from the record has no known position, so it gets a plain row instead of a
    // switch. A tap runs toggle all the same.
    if (record[row.flag] === undefined) return <Row key={label} label={label} onPress={press} />;
    return <SwitchRow key={label} label={label} value={isOn(record[row.flag])} onPress={press} />;
  };

  // The dialog stands beside Background, not inside it, so that covering the page leaves the
  // dialog itself reachable. Restoring needs the permission to disable as well as its own.
  return (
    <>
      <Background isCovered={isSceneListOpen}>
        <Page title="设备设置" scroll={status === 'ready'}>
          <AnswerArea status={status} reason={reason} onRetry={reload}>
            <NameCard name={record.name ?? ''} editable={!isJunior} rename={rename} />
            {hubRows.map((group, index) => (
              <Rows key={index}>{group.map(drawRow)}</Rows>
            ))}
            {allows('inactivate') && !isJunior && (
              <>
                {allows('restoreFactory') && <CardButton label="恢复出厂设置" onPress={restore} />}
                <CardButton label="停用" danger onPress={disable} />
              </>
            )}
          </AnswerArea>
        </Page>
      </Background>
      {isSceneListOpen && <SceneDialog scenes={record.sceneList} onClose={() => setSceneListOpen(false)} />}
    </>
  );
}
