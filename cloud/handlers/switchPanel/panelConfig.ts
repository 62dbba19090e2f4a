/*
 * Reads and changes the settings of wired panels and the indicator colours of Wi-Fi panels. Wired
 * panels are looked up with wiredPanel, Wi-Fi panels among the gateways, and both keep their
 * colours in the object that lightsOf returns, which is changed in place. Requests that change
 * something pass the house through managed before the panel is looked up. Numbers go through
 * checked and colours through colour, which throw a Refusal for bad input.
 */
import type {
  IndicatorLightMode,
  PanelConfigApi,
  PanelConfigItem,
  PanelLightEntry,
  WifiPanelRGBWRecord,
} from '../../../src/contract/switchPanel/panelConfig';
import { managed } from '../../accounts/membership';
import { devicesUnder, gatewayOf, gatewaysOf } from '../../world/gateway/gateways';
import { lightsOf } from '../../world/gateway/panelLights';
import { isLit, isWired, keysOf, panelOf, type Press } from '../../world/keys/wiredPanels';
import { find, type Device, type House } from '../../world/house';
import { picture } from '../../world/records';
import { Refusal, handlers } from '../handler';
import { wiredPanel } from './wiredPanel';

/** The modes in the order of a panel's `colours`. */
const modes: IndicatorLightMode[] = ['OnVal', 'OffVal', 'StandbyOnVal', 'StandbyOffVal'];

/**
 * The other wired panels under the same gateway. The panel itself is left out, and a panel without
 * a gateway has no neighbours.
 */
const neighbours = (house: House, panel: Device) => {
  const gateway = gatewayOf(house, panel);
  return gateway ? devicesUnder(house, gateway).filter((each) => each !== panel && isWired(each)) : [];
};

/** A whole number within these bounds. */
function checked(value: unknown, max: number, refusal: string, min = 0) {
  // Number('') is 0, so blank text is turned into NaN to be refused instead of passing as zero.
  // '12' gives 12; '1.5' and 'abc' are refused.
  const number = String(value).trim() ? Number(value) : NaN;
  if (!Number.isInteger(number) || number < min || number > max) throw new Refusal(refusal);
  return number;
}

/**
 * Takes three or four channels and joins them with commas: 1, 2 and 3 become '1,2,3'. One bad
 * channel refuses the whole colour.
 */
function colour(...channels: unknown[]) {
  if (channels.length < 3 || channels.length > 4) throw new Refusal('颜色有误');
  return channels.map((channel) => checked(channel, 255, '颜色有误')).join();
}

/**
 * Searches this panel's keys only, so a key of another panel is refused even though it exists.
 */
function keyOf(panel: Device, id: unknown) {
  const key = find(keysOf(panel), id);
  if (!key) throw new Refusal('按键不存在');
  return key;
}

/**
 * Each item changes one setting, chosen by its businessType. Type 3 is accepted without changing
 * anything, and a type with no branch, such as 5, is refused. Values are checked before they are
 * assigned, so a refusal leaves the old setting in place.
 */
function configure(house: House, panel: Device, item: PanelConfigItem) {
  const { settings } = panelOf(panel);
  if (item.businessType === 1) {
    const address = checked(item.value, 247, '地址位应为1~247', 1);
    // The panel is not among its own neighbours, so saving its present address again is no clash.
    if (neighbours(house, panel).some((each) => panelOf(each).settings.address === address))
      throw new Refusal('该地址位已被占用');
    settings.address = address;
  } else if (item.businessType === 2) {
    settings.standby = checked(item.value, 200, '待机时间应为0~200秒');
  } else if (item.businessType === 4) {
    settings.noticesPeople = item.value === 1;
  } else if (item.businessType === 6) {
    const { colours } = lightsOf(panel);
    // Modes that are not sent keep their colour, and the result is put back in the order of modes.
    // If only 'OffVal' is given, entry 1 changes and the other three stay; if a mode is given
    // twice, the last one counts.
    const given = new Map(item.panelLightList.map(({ mode, r, g, b }) => [mode, colour(r, g, b)]));
    lightsOf(panel).colours = modes.map((mode, index) => given.get(mode) ?? colours[index]);
  } else if (item.businessType !== 3) throw new Refusal('不支持该配置');
}

/**
 * The id must be that of a gateway, because a Wi-Fi panel's lights are kept on its gateway.
 */
function wifiPanel(house: House, id: unknown) {
  const panel = find(gatewaysOf(house), id);
  if (!panel) throw new Refusal('面板不存在');
  return panel;
}

export const panelConfigHandlers = handlers<PanelConfigApi>({
  '/panel/config/detail': {
    needs: ['deviceId'],
    answer({ body, house, origin }) {
      const panel = wiredPanel(house, body.deviceId);
      const { index, settings } = panelOf(panel);
      return {
        panelAddress: settings.address,
        panelStandby: settings.standby,
        panelIoSend: settings.noticesPeople ? 1 : 0,
        deviceIndex: index,
        version: '1.4.2',
        serialNumber: `${gatewayOf(house, panel)?.serialNumber ?? 'GW'}_${index}`,
        panelAddressSetBackImage: picture(origin, 'guide/key', 'day'),
        panelAddressSetbackImageNight: picture(origin, 'guide/key', 'night'),
      };
    },
  },
  '/panel/config/save': {
    needs: ['deviceId', 'businessType'],
    answer: ({ body, house, account }) =>
      configure(house, wiredPanel(managed(house, account), body.deviceId), body),
  },
  '/panel/buttons/set': {
    needs: ['deviceId', 'pattern', 'buttons'],
    answer({ body, house, account }) {
      const panel = wiredPanel(managed(house, account), body.deviceId);
      // Everything is worked out and checked before any key is touched, so one bad entry leaves
      // all keys as they were. '1,3' gives the presses 1 and 3, a missing pressType gives none,
      // and an empty or zero relay becomes undefined.
      const changes = body.buttons.map(({ buttonId, pressType, subRelayAddress }) => ({
        key: keyOf(panel, buttonId),
        presses: String(pressType ?? '')
          .split(',')
          .filter(Boolean)
          .map((press) => checked(press, 3, '按键交互有误') as Press),
        relay: checked(subRelayAddress || 0, 4, '继电器地址有误') || undefined,
      }));
      // Keys without a relay drop out first, so several of them do not count as duplicates. Relays
      // 2 and 2 make a set of one, smaller than the list of two, and are refused.
      const relays = changes.flatMap(({ relay }) => relay ?? []);
      if (new Set(relays).size < relays.length) throw new Refusal('继电器地址不能重复');
      // Object.assign also copies an undefined relay, which is how a key loses the relay it had.
      for (const { key, ...change } of changes) Object.assign(key, change);
      panelOf(panel).settings.toggles = Number(body.pattern) === 1;
    },
  },
  '/panel/buttons/setLightType': {
    needs: ['deviceId', 'lights'],
    answer({ body, house, account }) {
      const panel = wiredPanel(managed(house, account), body.deviceId);
      for (const { buttonId, type } of body.lights) {
        if (![0, 2, 3, 4].includes(type)) throw new Refusal('灯光类型有误');
        keyOf(panel, buttonId).lightType = type;
      }
    },
  },

  '/panel/light': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const panel = wiredPanel(house, body.deviceId);
      return {
        panelLightList: modes.map((mode, index): PanelLightEntry => {
          // Colours are stored as text in the order of modes, so the index links the two:
          // '10,20,30' becomes r 10, g 20, b 30. A fourth channel, if stored, is ignored.
          const [r, g, b] = lightsOf(panel).colours[index].split(',').map(Number);
          return { mode, r, g, b };
        }),
        panelButtonList: keysOf(panel).map((key) => ({
          id: key.id,
          name: key.name,
          value: isLit(house, key) ? 1 : 0,
        })),
      };
    },
  },
  '/panel/light/sync': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      const panel = wiredPanel(managed(house, account), body.deviceId);
      // Each neighbour gets its own copy of the list; a shared array would let a change to one
      // panel's entries show up on the others.
      for (const each of neighbours(house, panel)) lightsOf(each).colours = [...lightsOf(panel).colours];
    },
  },

  '/device/getWifiPanelRGBW': {
    needs: ['deviceId'],
    answer({ body, house }) {
      // Zero is appended and the text then cut to four channels, so both '1,2,3' and a stored
      // '1,2,3,0' come out as '1,2,3,0'.
      const entries = lightsOf(wifiPanel(house, body.deviceId)).colours.map((rgb, index) => [
        `rgbw_${index}`,
        // The fourth channel, white, is always 0.
        `${rgb},0`.split(',').slice(0, 4).join(),
      ]);
      // The result is a JSON text, not an object, so the receiver has to parse it.
      return JSON.stringify(Object.fromEntries(entries));
    },
  },
  '/device/setWifiPanelRGBW': {
    needs: ['deviceId', 'isSave'],
    answer({ body, house, account }) {
      const lights = lightsOf(wifiPanel(managed(house, account), body.deviceId));
      if (body.isSave) {
        const names: (keyof WifiPanelRGBWRecord)[] = ['rgbw_0', 'rgbw_1', 'rgbw_2', 'rgbw_3'];
        // All four colours must be sent: a missing one has a single channel, 'undefined', and is
        // refused before the list is replaced.
        lights.colours = names.map((name) => colour(...String(body[name]).split(',')));
      }
      // Saving ends the trial; trying a colour sets only the preview and leaves the saved colours
      // alone.
      lights.preview = body.isSave ? undefined : colour(...body.rgbw_debug.split(','));
    },
  },
});
