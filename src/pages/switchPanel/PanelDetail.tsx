/*
 * Shows a panel's picture and its keys, laid out by the kind of panel: LED panels list groups that
 * open a page of their own, temperature panels list keys with one binding, and switch panels list
 * keys that unfold into their ways of pressing. All of it comes from one `panelDetail` answer.
 * Bindings are made through `useKeyBinding`, which reports a changed key to `learn`; the page of
 * an LED group gets the same `learn` as its callback. Changes on the settings pages come back
 * through `reload`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Row, Rows } from '../../components/form/Rows';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { useAnswer } from '../../components/loading/useAnswer';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { ImagesDark, ImagesLight } from '../../config/images';
import type { Id } from '../../contract/call';
import type { PanelButtonRecord } from '../../contract/switchPanel/wiredPanel';
import { Picture } from '../../native/screen/Picture';
import { deviceWidth } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { hasId, sameId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { pressesOf, ways, withKey } from './presses';
import { PressRow } from './PressRow';
import { bindingText, getBindData, useKeyBinding } from './useKeyBinding';

/** How far a key's name is from the edge of its row. */
const KEY_NAME = 64;

/** A panel on the wall, and what its keys do. */
export default function PanelDetail() {
  const { title, deviceData = { deviceId: '' } } = useParams<'PanelDetail'>();
  const { push } = useNavigation();
  // A state of its own, because the settings page can rename the device through `nameCallBack`
  // while this page stays open below it.
  const [name, setName] = useState(title);
  /** Keys that were folded or unfolded by hand. At first those are unfolded that have ways of pressing. */
  const [turned, setTurned] = useState<Id[]>([]);
  // An answer that was asked for sets the folding back to its start; one marked `isUnasked` leaves
  // alone what the user has folded.
  const {
    status,
    reason,
    result: panelData,
    change,
    reload,
  } = useAnswer(
    'panelDetail',
    { deviceId: deviceData.deviceId },
    { onAnswer: (_, isUnasked) => isUnasked || setTurned([]) },
  );
  /** Shows the new binding at once, then loads whatever else it has changed, which may fail. */
  const learn = (button: PanelButtonRecord) => {
    // Goes before the reload, so the page has the new binding even if the reload brings nothing.
    change((now) => withKey(now, button));
    reload();
  };
  const binding = useKeyBinding(deviceData.deviceId, learn);

  // The settings page needs the loaded data to know the kind of panel. Without it, a failed
  // request is started again and the user is told to wait; one that is still running is left to
  // finish.
  const configBtnClick = () => {
    if (panelData) return push('PanelConfig', { deviceData, panelData, callBack: reload });
    if (status === 'failed') reload();
    Toast.show('数据加载中，请稍后');
  };
  const { subAttributeTypeName: kind, buttons, buttonsGroup } = panelData ?? {};
  // Only a missing list counts as empty: an empty array is truthy, so the picture still shows for
  // a panel without keys. LED panels keep their keys in groups, so for them the groups are tested.
  const isEmpty = !(kind === 'led_control_panel' ? buttonsGroup : buttons);
  // A switch key is open when exactly one of two things holds: it has a `pressType`, or its id is
  // in `turned`. With a `pressType` it starts open (true, not turned) and a tap folds it (true,
  // turned); without one it starts folded and a tap opens it. That way `turned` needs to hold just
  // the keys that differ from their start.
  return (
    <Page
      backTitle={name}
      scroll={status === 'ready'}
      buttonArrays={[
        { icon: 'tune', label: '面板配置', onPress: configBtnClick },
        {
          icon: 'settings',
          label: '设置',
          onPress: () => push('DeviceSetting', { deviceData, nameCallBack: setName }),
        },
      ]}
    >
      <AnswerArea status={status} reason={reason} isEmpty={isEmpty} onRetry={reload}>
        <PanelPicture day={panelData?.backImage} night={panelData?.backImageNight} />
        {kind === 'led_control_panel' && (
          <Rows>
            {buttonsGroup?.map(({ groupName, buttons: buttonList }, index) => (
              <Row
                key={index}
                label={groupName}
                onPress={() =>
                  push('LedPanelButtonList', { title: groupName, deviceData, buttonList, callBack: learn })
                }
              />
            ))}
          </Rows>
        )}
        {kind === 'temp_control_panel' && (
          <Rows>
            {buttons?.map((button) => {
              // These keys have a single way of pressing, number 1, so the binding is looked up
              // for that one.
              const press = { button, pressType: 1, binding: getBindData(button.bindList, 1) };
              return (
                <PressRow
                  key={button.buttonId}
                  picture={<ItemPicture uri={button.backImage} size={40} />}
                  label={button.name}
                  value={press.binding ? (press.binding.businessName ?? '') : '去绑定'}
                  onPress={() =>
                    binding.choose(press, {
                      listType: 1,
                      currentType: 1,
                      naturalClassification: button.refAttributeTypeName,
                    })
                  }
                  onUnbind={() => void binding.unbind(press)}
                />
              );
            })}
          </Rows>
        )}
        {kind === 'switch_control_panel' &&
          buttons?.map((button) => (
            <SwitchKey
              key={button.buttonId}
              button={button}
              isOpen={Boolean(button.pressType) !== hasId(turned, button.buttonId)}
              onFold={() => setTurned(toggleId(turned, button.buttonId))}
              binding={binding}
            />
          ))}
      </AnswerArea>
    </Page>
  );
}

/**
 * The frame keeps its full square size without a picture too, so the keys below don't jump when
 * one arrives.
 */
function PanelPicture({ day, night }: { day?: string; night?: string }) {
  const { colors, tones, isDark } = useTheme();
  const uri = isDark ? night : day;
  // Leaves 20 free on each side, as the frame is centered.
  const size = deviceWidth - 40;
  return (
    <View style={[styles.panel, tones.card, { width: size, height: size, backgroundColor: colors.themeBg }]}>
      {uri && <Picture uri={uri} standIn={(isDark ? ImagesDark : ImagesLight).default} size={size} />}
    </View>
  );
}

/**
 * The key doesn't know whether it is open: the page works that out and passes it in, so that a new
 * answer can set all keys back together.
 */
interface SwitchKeyProps {
  button: PanelButtonRecord;
  isOpen: boolean;
  onFold: () => void;
  /**
   * Shared by all keys of the page, so their changes end up in the same `learn`.
   */
  binding: ReturnType<typeof useKeyBinding>;
}

/** A key with the ways of pressing it, in the order in which they were chosen. */
function SwitchKey({ button, isOpen, onFold, binding }: SwitchKeyProps) {
  const { tones } = useTheme();
  const { name, backImage, bindList, pressTypeBindList, refAttributeTypeName } = button;
  // Each entry has what `choose` and `unbind` need, plus the name of the way for display. A press
  // type that `ways` doesn't know gets an empty name instead of failing.
  const presses = pressesOf(button).map((pressType) => ({
    button,
    pressType,
    way: ways[Number(pressType)] ?? '',
    binding: getBindData(bindList, pressType),
  }));
  // Folded, the header sums up the names of the ways in one line; unfolded, each way has its own
  // row, so the summary is left out. The note under a way comes from `pressTypeBindList`, looked
  // up by press type, apart from the binding itself.
  return (
    <Card style={styles.card}>
      <Touchable aria-expanded={isOpen} label={name} onPress={onFold} style={styles.key}>
        <ItemPicture uri={backImage} size={40} />
        <Text kind="row" bold numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {!isOpen && (
          <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.cut}>
            {presses.map(({ way }) => way).join('   ')}
          </Text>
        )}
        <Icon name={isOpen ? 'keyboard_arrow_up' : 'keyboard_arrow_down'} size={22} color={tones.quiet} />
      </Touchable>
      {isOpen &&
        presses.map((press) => (
          <PressRow
            key={press.pressType}
            indent={KEY_NAME}
            label={press.way}
            note={
              pressTypeBindList?.find(({ pressType }) => sameId(pressType, press.pressType))?.refBusinessName
            }
            value={press.binding ? bindingText(press.binding) : ' '}
            onPress={() =>
              binding.choose(press, {
                pressType: press.pressType,
                naturalClassification: refAttributeTypeName,
              })
            }
            onUnbind={() => void binding.unbind(press)}
          />
        ))}
    </Card>
  );
}

/**
 * In a key's header, the padding of 12, the picture of 40 and the gap of 12 add up to 64, which is
 * `KEY_NAME`: the rows below are indented by it to line up with the name. If one of these changes,
 * the constant has to follow.
 */
const styles = StyleSheet.create({
  panel: { alignSelf: 'center', marginTop: 15, marginBottom: 3, borderRadius: 28, overflow: 'hidden' },
  card: { padding: 0, marginHorizontal: 16, marginTop: 12, overflow: 'hidden' },
  key: { height: 64, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  name: { flexGrow: 1, flexShrink: 1 },
  cut: { flexShrink: 1 },
});
