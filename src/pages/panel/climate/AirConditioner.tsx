/*
 * Shows one panel for several types of air conditioner. The type name from the route picks a
 * variant, which supplies both the panel's field specification and the rules for the mode, fan and
 * swing buttons. The panel then holds the state: the buttons and the temperature go through its
 * turn method and the power switch through send. The temperature offset takes a path of its own, a
 * separate cloud call whose result is written back into the panel.
 */
import { StyleSheet, View } from 'react-native';
import { AlwaysLight } from '../../../components/page/AlwaysLight';
import { Icon } from '../../../components/art/Icon';
import { PanelHills } from '../../../components/art/PanelHills';
import { PanelShade } from '../../../components/art/PanelShade';
import { libraryOf } from '../../../components/gateway/libraryOf';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { SignButton } from '../../../components/panel/SignButton';
import { StepButtons } from '../../../components/panel/StepButtons';
import { usePanel } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { Colors, ColorsLight } from '../../../config/palettes';
import { airy, isLow } from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';
import { chooseOne, numberEntries } from '../../../utils/choose';
import { Toast } from '../../../utils/overlays';
import { coldest, hottest, signOf, variantOf } from './airConditioners';
import { TemperatureDial } from './TemperatureDial';

const offsets = numberEntries(-5, 5).reverse();

/** Power, temperature, mode, fan and swing of every kind of air conditioner. */
export default function AirConditioner() {
  const { navigate } = useNavigation();
  const type = useParams<'AirConditioner'>().deviceData?.attributeTypeName;
  // What remains beside the specification are the button rules, keyed by field name. That is why
  // one name, such as 'mode', serves to find the sign, the next value and the panel field alike.
  const { panel: spec, ...buttons } = variantOf(type);
  const panel = usePanel(spec);
  // A value in known can be undefined, which the texts show as '-'. Where a control needs a number
  // to start from, as the step buttons and the offset chooser do, state is used instead.
  const { state, known, send, set, device, isTCP } = panel;
  const sign = (name: keyof typeof buttons) => signOf(buttons[name], known[name]);
  // Passes the rule rather than a finished value, so the panel works out the next value from the
  // one it holds.
  const goOn = (name: keyof typeof buttons) => panel.turn(name, buttons[name].next);

  // A swing value that isn't known is taken to mean that the device has no swing, so a message
  // appears and nothing is sent.
  const swing = () => (known.swing === undefined ? Toast.show('设备不支持该操作') : goOn('swing'));

  // The new offset is shown only once the cloud has accepted it; after a refusal the old one
  // stays. The check against undefined matters because 0 is a valid choice, while undefined means
  // that nothing was chosen.
  const chooseOffset = async () => {
    const offset = await chooseOne('温度偏移量(℃)', offsets, state.offset);
    if (offset === undefined || !device) return;
    const answer = await callCloud('tempOffset', { deviceId: device.deviceId, value: offset });
    if (answer.ok) set({ offset });
  };
  const library = libraryOf(type);
  const about = { name: device?.deviceName ?? device?.name, deviceId: device?.deviceId };
  // Stays undefined for a type without a code library, and then the header gets no button for it.
  // With a library the button appears and sharing is hidden.
  const openCodes = library && (() => navigate('PlerAirConditionSetting', { ...about, ...library }));
  return (
    <Panel
      panel={panel}
      color={Colors.themeBG}
      backdrop={
        <>
          <PanelHills high />
          <PanelShade />
        </>
      }
      hideShare={library !== undefined}
      buttons={openCodes && [{ icon: 'build', label: '码库', onPress: openCodes }]}
    >
      <AlwaysLight>
        <View style={styles.stage}>
          <Space share={24} />
          <TemperatureDial temperature={known.temperature} icon={sign('mode').icon} />
          <Space share={26} />
          {!isTCP && type !== 'ri-air-condition' && (
            <Reported>
              <Text>
                {'当前室温： '}
                <Text bold>{`${state.room || '-'}°C `}</Text>
              </Text>
            </Reported>
          )}
          {!isTCP && type === 'air-condition' && (
            <Touchable onPress={chooseOffset} style={styles.offset}>
              <Text kind="extra">{`当前温度偏移量： ${known.offset ?? '-'}°C `}</Text>
              <Icon name="keyboard_arrow_down" size={20} color={ColorsLight.themeText} />
            </Touchable>
          )}
          <Space share={32} />
          <StepButtons
            label="温度"
            value={state.temperature}
            range={[coldest, hottest]}
            ends={['温度不能低于下限', '温度不能高于上限']}
            onChange={(next) => panel.turn('temperature', () => next)}
            size={46}
            style={styles.bar}
          >
            <Text kind="row" bold>
              温度
            </Text>
          </StepButtons>
          <Space share={40} />
        </View>
        <PanelSheet>
          <View style={styles.row}>
            <SignButton label="模式" sign={sign('mode')} onPress={() => goOn('mode')} />
            <SignButton label="风速" sign={sign('speed')} onPress={() => goOn('speed')} />
            <SignButton label="扫风" sign={sign('swing')} onPress={swing} />
          </View>
          <View style={styles.power}>
            <BigSwitch look="red" on={state.on} onPress={() => void send({ on: !state.on })} />
          </View>
        </PanelSheet>
      </AlwaysLight>
    </Panel>
  );
}

/** Takes up `share` parts of the height that the controls leave free. */
function Space({ share }: { share: number }) {
  // The four spaces on the stage have 24, 26, 32 and 40 parts, 122 in all. If 244 points are free,
  // they get 48, 52, 64 and 80, so the proportions hold on any screen height.
  return <View style={{ flex: share }} />;
}

/**
 * Low screens give up the bottom padding of the power switch and get a little under the stage
 * instead.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', paddingBottom: isLow ? 8 : 0 },
  offset: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: airy(10),
    paddingLeft: 16,
    paddingRight: 12,
    borderRadius: 18,
    backgroundColor: 'rgba(255,255,255,0.28)',
  },
  bar: {
    width: '80%',
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 4,
    borderWidth: 1,
    borderColor: '#FFFFFF',
    borderRadius: 28,
  },
  row: { flexDirection: 'row', justifyContent: 'space-around', marginHorizontal: 12, marginTop: -4 },
  power: { alignItems: 'center', marginTop: airy(24), marginBottom: isLow ? 0 : 15 },
});
