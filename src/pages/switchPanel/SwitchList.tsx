/*
 * Lists the switch bindings of one device or scene, and lets the person add, update or remove
 * them. A scene goes straight to SwitchBinding, while a device first needs a choice among the
 * functions that the cloud offers for it. Changes don't edit the list directly: they emit
 * kSwitchSuccessBidingNotification, on which the list reloads. The binding pages emit the same
 * event, so a new switch shows up here too.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '../../components/Badge';
import { ItemSkeleton, ROW_TEXT } from '../../components/cards/ItemCard';
import { closeRow, SwipeRow } from '../../components/cards/SwipeRow';
import { DeviceRow } from '../../components/gateway/DeviceRow';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { GoAddButton, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import type { Id } from '../../contract/call';
import type { WirelessSwitchBinding } from '../../contract/switchPanel/wirelessSwitch';
import { deviceWidth } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { chooseOne } from '../../utils/choose';
import { eventBus, useEvent } from '../../utils/eventBus';
import { textWidth } from '../../utils/textWidth';
import { Alert, Toast } from '../../utils/overlays';
import { ways } from './presses';

/** "11-07 09:30:15", when the switch was bound. */
const timeOf = ({ prefix = '' }: WirelessSwitchBinding) => {
  // Skips four characters and takes five pairs: "20231107093015" gives 11, 07, 09, 30 and 15.
  // Anything after them is ignored, and a prefix that is too short gives no parts and so an empty
  // text.
  const [, ...parts] = /^.{4}(..)(..)(..)(..)(..)/.exec(prefix) ?? [];
  const [month, day, ...time] = parts;
  return parts.length ? `${month}-${day} ${time.join(':')}` : '';
};

/** The wireless switches that are bound to a device or to a scene. */
export default function SwitchList() {
  const { deviceData, sceneId } = useParams<'SwitchList'>();
  const deviceId = deviceData?.id;
  const { push, isOpen } = useNavigation();
  /** The text of the last choice, where the wheel starts next time. */
  const [chosen, setChosen] = useState<string>();
  const list = useCloudList('bindingList', () => ({ deviceId, sceneId }), {
    idOf: ({ id }: WirelessSwitchBinding) => id,
    read: readAll,
  });
  useEvent(NotificationKeys.kSwitchSuccessBidingNotification, list.reload);

  // Closes a row that is swiped open before going on. With neither a scene nor a device there is
  // nothing to bind to, and the tap has no further effect.
  const add = async () => {
    closeRow();
    if (sceneId !== undefined) return push('SwitchBinding', { sceneId });
    if (deviceId === undefined) return;
    const { ok, result } = await callCloud('bindingOptions', { deviceId });
    // isOpen is asked after each wait, here and after the choice, so that neither the wheel nor
    // the next page opens once the person has left.
    if (!ok || !result?.length || !isOpen()) return;
    // The value of an entry is its position in result, which is how the chosen option is found
    // again below.
    const texts = result.map(({ text }, value) => ({ text, value }));
    // Looks for the text and not the old position, because the options are loaded anew each time.
    // If the text is gone, the wheel gets no starting value.
    const before = texts.find(({ text }) => text === chosen)?.value;
    const place = await chooseOne('选择功能', texts, before);
    // Compared with undefined because 0 is a valid choice, the first option.
    if (place === undefined || !isOpen()) return;
    const { id, text, key } = result[place];
    setChosen(text);
    push('SwitchBinding', { deviceParams: { deviceId, id, text, key } });
  };
  // Shared by updating and unbinding: doing is the text beside the spinner, done the toast at the
  // end. A failed call returns before the event, so nothing reloads.
  const change = async (key: 'bindingUpdate' | 'unbinding', id: Id, doing: string, done: string) => {
    if (!(await callCloud(key, { id }, { spinner: doing })).ok) return;
    // Updates this list, and the screens that show how many switches there are.
    eventBus.emit(NotificationKeys.kSwitchSuccessBidingNotification);
    Toast.show(done);
  };
  const unbind = async (id: Id) => {
    if (await Alert.confirm('确定解绑?', '解绑')) await change('unbinding', id, '正在解绑...', '解绑成功');
  };
  return (
    <Page title="开关列表" buttonArrays={[{ text: '添加功能', onPress: () => void add() }]}>
      <ListView
        list={list}
        row={(binding) => (
          <SwipeRow
            width={90}
            actions={[
              {
                text: '更新',
                onPress: () => void change('bindingUpdate', binding.id, '正在更新...', '更新完成'),
              },
              { text: '解绑', danger: true, onPress: () => void unbind(binding.id) },
            ]}
          >
            <SwitchRow binding={binding} />
          </SwipeRow>
        )}
        skeleton={<ItemSkeleton columns={1} height={70} picture={44} />}
        empty={
          <ListNoContent picture="noDevice" text="暂无设备绑定">
            <GoAddButton text="添加功能" onPress={() => void add()} />
          </ListNoContent>
        }
      />
    </Page>
  );
}

/**
 * Builds the job and time once and places them either at the end of the row or on a line of their
 * own below it, depending on the measured widths.
 */
function SwitchRow({ binding }: { binding: WirelessSwitchBinding }) {
  const { tones } = useTheme();
  // pressType is a position in ways. One that ways doesn't have gives a badge with an empty text.
  const { name = '', dayImg, nightImg, pressType, stext = '', svalueText = '' } = binding;
  const job = (
    <>
      <View style={styles.job}>
        {stext ? (
          <Text kind="extra" numberOfLines={1} color={tones.link} style={styles.cut}>
            {stext}
          </Text>
        ) : null}
        {svalueText ? (
          <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.cut}>
            {svalueText}
          </Text>
        ) : null}
      </View>
      <Text kind="caption" color={tones.second}>
        {timeOf(binding)}
      </Text>
    </>
  );
  // The time stands under the job text in the same block, so the block is at least as wide as the
  // time.
  const jobWidth = Math.max(TIME_WIDTH, textWidth(stext + svalueText, 'extra'));
  // On a screen 390 wide, 216 is left. A name of 100 with a job of 60 counts as 100 + 84 = 184 and
  // fits beside it; a name of 150 with a job of 100 makes 250 and moves the job below.
  const isBeside = textWidth(name, 'row') + jobWidth < deviceWidth - OTHER_WIDTH;
  return (
    <DeviceRow
      device={{ ...binding, dayIcon: dayImg, nightIcon: nightImg }}
      badge={pressType !== undefined && <Badge text={ways[Number(pressType)] ?? ''} />}
      control={isBeside && <View style={styles.end}>{job}</View>}
    >
      {!isBeside && <View style={styles.below}>{job}</View>}
    </DeviceRow>
  );
}

/** Widths beside a switch's name: the binding time; the picture, badge and edges. A long name moves the time below. */
const TIME_WIDTH = 84;
/**
 * Has to follow the sizes of the picture, badge and edges in the row. If it is too small, long
 * names get squeezed instead of moving the job below.
 */
const OTHER_WIDTH = 174;

const styles = StyleSheet.create({
  end: { maxWidth: '45%', alignItems: 'flex-end', gap: 2 },
  below: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: -4,
    paddingLeft: ROW_TEXT,
    paddingRight: space.page,
    paddingBottom: 12,
  },
  job: { maxWidth: '100%', flexShrink: 1, flexDirection: 'row', gap: 6 },
  cut: { flexShrink: 1 },
});
