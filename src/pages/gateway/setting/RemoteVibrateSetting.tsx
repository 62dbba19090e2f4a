/*
 * Edits the vibration, wavelength and sender addresses of a gateway, starting from values in the
 * route parameters. Each change goes separately through `configure`, which sends it, then tells
 * the opening page and the device lists. The text fields hold drafts that are sent when the
 * keyboard's done key is pressed. The wavelength in use isn't loaded with the page: people ask the
 * gateway's value by hand, and it is kept apart from the draft.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { ActionRow, FieldRow, Row, Rows, SwitchRow } from '../../../components/form/Rows';
import { Page } from '../../../components/page/Page';
import { NotificationKeys } from '../../../config/constants';
import type { RemoteGatewayChange } from '../../../contract/protocoler/remoteGateway';
import { useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { eventBus } from '../../../utils/eventBus';
import { sameId } from '../../../utils/ids';
import { Toast } from '../../../utils/overlays';

/**
 * Upper limit for the typed wavelength, also named in the field's placeholder.
 */
const longestWave = 20_000;
/**
 * A label's position is the `arraryIndex` that is sent for its address, so reordering would mix up
 * the addresses. The length sets how many fields there are.
 */
const addressLabels = ['Mac地址一', 'Mac地址二', 'Mac地址三'];

/** Settings of a gateway that transmits for remote controls. Each field is sent when its editing ends. */
export default function RemoteVibrateSetting() {
  const { getwayData, macAddresses, callBack, ...params } = useParams<'RemoteVibrateSetting'>();
  const deviceId = getwayData?.id ?? '';
  const [isVibration, setVibration] = useState(params.isVibration ?? false);
  const [wavelength, setWavelength] = useState('');
  const [present, setPresent] = useState('');
  // Addresses are matched by `arraryIndex`, not by their place in the list, and gaps become empty
  // texts. If only index 1 is known, as 'A1', the fields start as '', 'A1', ''.
  const [addresses, setAddresses] = useState(() =>
    addressLabels.map((_, index) =>
      String((macAddresses ?? []).find(({ arraryIndex }) => sameId(arraryIndex, index))?.senMac ?? ''),
    ),
  );

  // `change` holds only what is to be altered, so the other settings aren't sent along.
  const configure = async (change: RemoteGatewayChange) => {
    const answer = await callCloud('updateRemoteGatewayConfig', { deviceId, ...change }, { spinner: true });
    if (!answer.ok) return;
    // The switch moves after the cloud has accepted, not on the tap. Changes to the wavelength or
    // an address lack this key and must leave the switch alone.
    if ('isVibration' in change) setVibration(change.isVibration);
    callBack?.();
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    if (answer.msg) Toast.show(answer.msg);
  };
  const saveWavelength = () => {
    Keyboard.dismiss();
    // An empty draft is skipped silently. '0' is a non-empty text and is sent.
    if (wavelength) void configure({ wavelength });
  };
  // Sends the one address whose field was submitted; drafts in the other fields stay unsent.
  const saveAddress = (arraryIndex: number) => {
    Keyboard.dismiss();
    const senMac = addresses[arraryIndex];
    if (senMac) void configure({ macAddresses: [{ arraryIndex, senMac }] });
    else Toast.show(`${addressLabels[arraryIndex]}不能为空`);
  };
  const ask = async () => {
    const answer = await callCloud(
      'queryWavelength',
      { deviceId },
      { spinner: true, whenLeft: 'end', timeout: 60 },
    );
    // A missing result becomes an empty text, which keeps the query button in place. A result of 0
    // becomes '0' and is shown.
    if (answer.ok) setPresent(String(answer.result ?? ''));
  };
  return (
    <Page backTitle="配置设备" scroll>
      <Rows>
        <SwitchRow
          label="按键震动"
          value={isVibration}
          onPress={() => void configure({ isVibration: !isVibration })}
        />
      </Rows>
      <Rows title="波长设置">
        <FieldRow
          label="波长时间"
          value={wavelength}
          onChangeText={(text) => {
            // Drops everything but digits, then caps the number: '12a5' becomes '125' and '25000'
            // becomes '20000'. An emptied field stays empty rather than turning into 0.
            const digits = text.replace(/\D/g, '');
            setWavelength(Number(digits) > longestWave ? String(longestWave) : digits);
          }}
          placeholder={`请输入0~${longestWave}区间`}
          keyboardType="numeric"
          returnKeyType="done"
          onSubmitEditing={saveWavelength}
        />
        {present ? (
          <Row label="查询波长" value={present} onPress={() => void ask()} />
        ) : (
          <ActionRow label="查询波长" verb="查询" onPress={() => void ask()} />
        )}
      </Rows>
      <Rows title="Mac地址">
        {addressLabels.map((label, index) => (
          <FieldRow
            key={label}
            label={label}
            value={addresses[index]}
            onChangeText={(text) =>
              setAddresses((before) => before.map((each, place) => (place === index ? text : each)))
            }
            placeholder={`请输入${label}`}
            returnKeyType="done"
            onSubmitEditing={() => saveAddress(index)}
          />
        ))}
      </Rows>
    </Page>
  );
}
