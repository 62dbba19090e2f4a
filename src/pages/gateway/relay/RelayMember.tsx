/*
 * Draws one device of a relay gateway as a row that can be swiped to change its remark or remove
 * it. The type of the device decides the control: a switch, a dimmer or a plain status. Switching
 * works on the level kept with the list's store, whereas a remark or removal goes to the cloud and
 * then has the owner of the list renew it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { SwipeRow } from '../../../components/cards/SwipeRow';
import { DeviceRow, StatusPill } from '../../../components/gateway/DeviceRow';
import { DimmerRow } from '../../../components/gateway/DimmerRow';
import { useLevel } from '../../../components/gateway/useLevel';
import type { RowStore } from '../../../components/list/rowStore';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import type { MultiFunctionMember } from '../../../contract/gateway/relayGateway';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

interface Props {
  device: MultiFunctionMember;
  store: RowStore<MultiFunctionMember>;
  /** Runs after the device was removed from the gateway, or its remark changed. */
  onChange: () => void;
}

/** A device of a relay gateway, with the household's remark about it. */
export function RelayMember({ device, store, onChange }: Props) {
  const { navigate, closeAbove } = useNavigation();
  const { id, multiRemark } = device;
  // Takes a call that is already under way. A refusal leaves the list as it is, since onChange
  // runs after a success alone.
  const change = async (answer: ReturnType<typeof callCloud>) => {
    if ((await answer).ok) onChange();
  };
  const note = () =>
    navigate('ReName', {
      title: '修改备注',
      name: multiRemark,
      maxLength: 16,
      isAllowEmpty: true,
      callBack: (remark) => {
        // The editor closes before the cloud answers, whatever the answer turns out to be. An
        // empty remark is allowed and is sent like another.
        closeAbove();
        void change(callCloud('saveDevice', { id, multiRemark: remark }, { spinner: true }));
      },
    });
  const remove = () => void change(callCloud('removeMultiDevice', { id }, { spinner: true }));
  const open = () => navigate('DeviceSetting', { deviceData: { deviceId: id }, isFromManager: true });

  // Made a number so that '1' and 1 both select the switch. An absent type becomes NaN and gets
  // the status row.
  const type = Number(device.type);
  // What the three kinds of row have in common. The strip with the remark opens the same screen as
  // the row itself.
  const row = { device, onPress: open, children: <Remark text={multiRemark} onPress={open} /> };
  return (
    <SwipeRow
      width={90}
      actions={[
        { text: '修改备注', onPress: note },
        { text: '移除', danger: true, onPress: remove },
      ]}
    >
      {type === 1 ? (
        <SwitchedRow store={store} {...row} />
      ) : type === 2 ? (
        <DimmerRow id={id} store={store} {...row} />
      ) : (
        <DeviceRow
          grey={Number(device.value) === 0}
          control={<StatusPill text={device.statusText} />}
          {...row}
        />
      )}
    </SwipeRow>
  );
}

interface SwitchedProps extends Pick<Props, 'device' | 'store'> {
  onPress: () => void;
  children: ReactNode;
}

function SwitchedRow({ device, store, onPress, children }: SwitchedProps) {
  const { colors, tones } = useTheme();
  const [level, send] = useLevel(store, device.id, device);
  const isOn = level > 0;
  // An islock of '0' or none at all lets the tap through, as Number gives 0 or NaN, while '1'
  // brings the toast. A level of 0 sends 1, and another level sends 0.
  const toggle = () => (Number(device.islock) ? Toast.show('当前设备被锁定') : send(level ? 0 : 1));
  // Both looks colour the border and neither removes it, so the frame is 1 wide whether the device
  // is on or off.
  const look = isOn
    ? { backgroundColor: colors.themeButton, borderColor: colors.themeButton }
    : { borderColor: tones.quiet };
  return (
    <DeviceRow
      device={device}
      grey={!isOn}
      onPress={onPress}
      control={
        <Touchable
          label={`${device.name}${isOn ? '已开启' : '开启'}`}
          hitSlop={6}
          onPress={toggle}
          style={[styles.button, look]}
        >
          <Text kind="extra" bold={isOn} color={isOn ? colors.white : undefined}>
            {isOn ? '已开启' : '开启'}
          </Text>
        </Touchable>
      }
    >
      {children}
    </DeviceRow>
  );
}

/**
 * The text takes the width left between label and arrow and is cut to one line, so a long remark
 * does not push the arrow out.
 */
function Remark({ text, onPress }: { text?: string; onPress: () => void }) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={[styles.remark, { borderColor: tones.line }]}>
      <Text kind="extra" color={tones.second}>
        备注
      </Text>
      <Text kind="extra" numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      <Icon name="chevron_right" size={20} color={tones.quiet} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 72,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 1,
    paddingHorizontal: 12,
  },
  remark: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    borderTopWidth: 1,
  },
  text: { flex: 1, textAlign: 'right' },
});
