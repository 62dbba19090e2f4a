/*
 * Draws a keypad for a television and sends a press as a number together with the brand in force.
 * The brand comes from the panel state until one is picked here, and it also decides which extra
 * keys are asked for. Positions from 0 up go straight to `send`; the negative ones open the brand
 * picker or a sheet of keys, and both sheets send through the same `send`.
 */
import { useState } from 'react';
import { libraryOf } from '../../../components/gateway/libraryOf';
import { Keypad } from '../../../components/keypad/Keypad';
import { mute, power, sign, steps, type Keypad as KeypadRow } from '../../../components/keypad/keypads';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useView } from '../../../components/overlays/useView';
import { text, texts } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { NetParams } from '../../../config/environment';
import type { TVButtonRecord } from '../../../contract/voice/television';
import { vibrateButton } from '../../../native/touch/vibrateButton';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { chooseOne } from '../../../utils/choose';
import { isSet, numberOf } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { KeySheet } from './KeySheet';

const timeout = NetParams.networkUserReactTimeoutTime;

const remote: PanelSpec<{ brands: string[]; setTo: string }> = {
  fields: { brands: texts('brandList'), setTo: text('brand') },
  async load(deviceId, options) {
    const answer = await callCloud('getTVBrand', { deviceId }, { ...options, timeout });
    if (!answer.ok) return answer;
    // The brands come as one string split at commas. Splitting an empty string gives one empty
    // name, so the filter turns it into an empty list; 'a,,b' becomes 'a' and 'b'.
    const { brandList = '', brand } = answer.result ?? {};
    const brands = String(brandList).split(',').filter(Boolean);
    // A brand that the answer names is kept even when the list lacks it; without one the first of
    // the list is used. An empty list gives an empty result, whatever `brand` says.
    return { ok: true, result: brands.length ? { brandList: brands, brand: brand || brands[0] } : {} };
  },
  push: () => undefined,
};

/** What some keys open, in place of sending a number. */
const BRANDS = -1;
/**
 * These are negative because 0 to 24 are numbers that keys send.
 */
const DIGITS = -2;
const OTHERS = -3;

/** The first argument of all other keys is the number that they send. */
const keypadOf = (brand: string): KeypadRow => ({
  rows: [
    [
      { position: BRANDS, text: brand, isChoice: true, size: [144, 54] },
      sign(10, 'input', '信号源'),
      power(11),
    ],
    [
      sign(12, 'home', '主页'),
      sign(13, 'menu', '菜单'),
      { position: DIGITS, text: '123' },
      sign(14, 'undo', '返回上级'),
    ],
    [{ ring: [24, 20, 23, 22, 21], size: 188, centre: 0.5 }],
    [steps('频道', 15, 16, 'CH'), steps('音量', 17, 18, 'VOL')],
    [sign(OTHERS, 'more_horiz', '更多按键'), mute(19)],
  ],
});

/**
 * The gap at index 9 puts 0 at index 10, which in rows of three is the middle of the last row,
 * under 8.
 */
const digits = [1, 2, 3, 4, 5, 6, 7, 8, 9, undefined, 0].map((digit): TVButtonRecord | undefined =>
  digit === undefined ? undefined : { buttonName: String(digit), buttonNumber: digit },
);

const hasNumber = ({ buttonNumber }: TVButtonRecord) => numberOf(buttonNumber) !== undefined;

/** The remote of a television that is set to its brand, whose own keys come from the cloud. */
export default function TVRemoteController() {
  const panel = usePanel(remote);
  const { state, device } = panel;
  const { navigate } = useNavigation();
  const [chosen, setChosen] = useState<string>();
  // An empty brand means that none is known yet: no extra keys are asked for, and `send` passes
  // null.
  const brand = chosen ?? state.setTo;
  const { deviceId } = device ?? {};
  const own = useAnswer('getTVButtonByBrand', deviceId && brand ? { deviceId, brand } : undefined, {
    timeout,
  });

  // Reads the brand at the time of the press, so digits and extra keys also go out with the brand
  // that is chosen now.
  const send = (number: number) => {
    if (isSet(device?.isVibration)) vibrateButton();
    void panel.send({ number, brand: brand || null });
  };
  const openDigits = useView({
    from: 'bottom',
    render: () => <KeySheet title="数字键" keys={digits} onPress={send} />,
  });
  // Without a brand there is no request to wait for, so the sheet is told 'ready' in place of the
  // status of the answer.
  const openOthers = useView({
    from: 'bottom',
    render: () => (
      <KeySheet
        title="更多按键"
        keys={own.status === 'ready' ? own.result?.filter(hasNumber) : undefined}
        status={brand ? own.status : 'ready'}
        reason={own.reason}
        onRetry={own.reload}
        onPress={send}
      />
    ),
  });
  const chooseBrand = async () => {
    if (!state.brands.length) return Toast.show('暂无更多品牌');
    const entries = state.brands.map((name) => ({ text: name, value: name }));
    // An empty choice keeps the earlier one. If there was none, `chosen` stays undefined and the
    // brand still follows the panel state.
    setChosen((await chooseOne('请选择电视品牌', entries, brand)) ?? chosen);
  };
  const press = (position: number) => {
    if (position === BRANDS) void chooseBrand();
    else if (position === DIGITS) openDigits();
    else if (position === OTHERS) openOthers();
    else send(position);
  };

  const library = libraryOf(device?.attributeTypeName);
  const about = { name: device?.deviceName ?? device?.name, deviceId };
  // Undefined together with `library`, so the header button appears in just those cases where
  // sharing is hidden.
  const openLibrary = library && (() => navigate('PlerAirConditionSetting', { ...about, ...library }));
  return (
    <Panel
      panel={panel}
      hideShare={library !== undefined}
      buttons={openLibrary && [{ icon: 'library_books', label: '红外码库', onPress: openLibrary }]}
    >
      <Keypad keypad={keypadOf(brand)} onPress={({ position }) => press(position)} />
    </Panel>
  );
}
