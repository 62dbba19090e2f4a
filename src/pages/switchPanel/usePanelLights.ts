import { useRef, useState } from 'react';
import { useAnswer } from '../../components/loading/useAnswer';
import type { Id } from '../../contract/call';
import type {
  IndicatorLightMode,
  PanelLightEntry,
  WifiPanelRGBWRecord,
} from '../../contract/switchPanel/panelConfig';
import { callCloud } from '../../network/callCloud';
import { numberOf, parseJson } from '../../utils/json';
import { noted, retold, type News } from '../../utils/news';
import { Toast } from '../../utils/overlays';

/** The states in which an indicator light has its own color; `field` is its name in the record of a Wi-Fi panel. */
export const lightModes: { name: string; mode: IndicatorLightMode; field: keyof WifiPanelRGBWRecord }[] = [
  { name: '灯开', mode: 'OnVal', field: 'rgbw_0' },
  { name: '灯关', mode: 'OffVal', field: 'rgbw_1' },
  { name: '待机开', mode: 'StandbyOnVal', field: 'rgbw_2' },
  { name: '待机关', mode: 'StandbyOffVal', field: 'rgbw_3' },
];

/** Red, green and blue. A Wi-Fi panel adds further values, which are sent back to it. */
export type Colour = Id[];

/** Red, green and blue alone, as numbers. */
export const channelsOf = (colour: Colour = []) => [0, 1, 2].map((channel) => numberOf(colour[channel]) ?? 0);

function ofGateway(entries: PanelLightEntry[] = []) {
  return lightModes.map(({ mode }): Colour | undefined => {
    const { r, g, b } = entries.find((entry) => entry.mode === mode) ?? {};
    const colour = [r, g, b].flatMap((channel) => numberOf(channel) ?? []);
    return colour.length === 3 ? colour : undefined;
  });
}

function ofWifi(text: string | undefined) {
  const record = parseJson<Partial<WifiPanelRGBWRecord>>(text, {});
  const colours = lightModes.map(({ field }) => record[field]);
  // All colors are saved together, so none is used unless all are known.
  return colours.map((colour) => (colours.includes(undefined) ? undefined : String(colour).split(',')));
}

/** The colors of a panel's indicator lights, in the order of `lightModes`; undefined where one is unknown. */
export function usePanelLights(deviceId: Id, isWired: boolean) {
  const [colours, setColours] = useState<(Colour | undefined)[]>([]);
  /** The same for callbacks of a slider: the finger may be lifted before its last movement is drawn. */
  const latest = useRef(colours);
  const put = (next: typeof colours) => {
    latest.current = next;
    setColours(next);
  };
  const news = useRef<News<typeof colours>>(undefined);
  const onAsk = () => void (news.current = []);
  const paint = (mode: number, colour: Colour) => {
    const painted = (all: typeof colours) =>
      lightModes.map((_, index) => (index === mode ? colour : all[index]));
    news.current = noted(news.current, painted);
    put(painted(latest.current));
  };
  /** What an answer leaves out stays as it was. */
  const learn = (answered: typeof colours) => {
    const whole = answered.map((each, mode) => each ?? latest.current[mode]);
    put(retold(whole, news.current));
    news.current = undefined;
  };
  const gateway = useAnswer('panelLight', isWired ? { deviceId } : undefined, {
    onAsk,
    onAnswer: (result, isUnasked) => isUnasked || learn(ofGateway(result?.panelLightList)),
  });
  const wifi = useAnswer('getWifiPanelRGBW', isWired ? undefined : { deviceId }, {
    onAsk,
    onAnswer: (result) => learn(ofWifi(result)),
    isEdited: true,
  });
  const { status, reason, isAsking, reload } = isWired ? gateway : wifi;

  return {
    // A Wi-Fi panel saves all colors together, so without them there is nothing to change.
    status: !isWired && status === 'ready' && !colours.some(Boolean) ? 'failed' : status,
    reason,
    isAsking,
    reload,
    colours,
    paint,
    /** Changes red, green or blue alone. */
    mix(mode: number, channel: number, to: number) {
      const colour = latest.current[mode];
      const mixed = channelsOf(colour).map((value, index) => (index === channel ? to : value));
      paint(mode, [...mixed, ...(colour?.slice(3) ?? [])]);
    },
    buttons: gateway.result?.panelButtonList ?? [],
    changeButtons: gateway.change,
    /** Saves the colors, and returns whether that was done. */
    async keep() {
      const all = latest.current;
      const options = { spinner: true, timeout: isWired ? 60 : undefined, whenLeft: 'goOn' } as const;
      if (isWired) {
        const panelLightList = all.flatMap((colour, index) => {
          const [r, g, b] = channelsOf(colour);
          return colour ? { r, g, b, mode: lightModes[index].mode, isSave: true as const } : [];
        });
        if (!panelLightList.length) {
          Toast.show('请先设置灯光颜色');
          return false;
        }
        const body = { deviceId, businessType: 6 as const, panelLightList };
        const { ok } = await callCloud('panelConfigSet', body, options);
        if (ok) {
          news.current = noted(news.current, () => all);
          put(all);
        }
        return ok;
      }
      const [rgbw_0, rgbw_1, rgbw_2, rgbw_3] = all.map(String);
      const body = { deviceId, isSave: true as const, rgbw_0, rgbw_1, rgbw_2, rgbw_3 };
      return (await callCloud('setWifiPanelRGBW', body, options)).ok;
    },
    /** Has a Wi-Fi panel show a color without saving it. */
    async preview(mode: number) {
      const colour = latest.current[mode] ?? [];
      return (await callCloud('setWifiPanelRGBW', { deviceId, isSave: false, rgbw_debug: colour.join() })).ok;
    },
  } as const;
}
