/*
 * Shows a remote for a television box and turns its keys into commands. `usePanel` supplies the
 * state, `keypadOf` draws the keys from it, and the position of a pressed key selects an entry of
 * `commands`. The channel key is the exception: it opens a list first and sends only what was
 * chosen there.
 */
import { Keypad } from '../../../components/keypad/Keypad';
import { power, sign, type Keypad as KeypadRow } from '../../../components/keypad/keypads';
import { flag, text, texts } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { vibrateButton } from '../../../native/touch/vibrateButton';
import { chooseOne } from '../../../utils/choose';
import { isSet } from '../../../utils/json';

interface Box {
  muted: boolean;
  on: boolean;
  channel: string;
  /**
   * The names on offer; a name is also the value that is sent.
   */
  channels: string[];
}

const box: PanelSpec<Box> = {
  fields: {
    muted: flag('mute'),
    on: flag('power'),
    channel: text('channel'),
    channels: texts('iptvchannel'),
  },
  unreadable: '网络错误',
};

/**
 * One past the last index of `commands`, which run from 0 to 5. A further command would take this
 * number, so it has to move along.
 */
const CHANNEL = 6;

/** The first argument of each key is its index in `commands`. */
const keypadOf = ({ muted, on, channel }: Box): KeypadRow => ({
  rows: [
    [
      sign(0, muted ? 'volume_off' : 'volume_up', muted ? '取消静音' : '静音'),
      { ...power(1), text: on ? '关闭电源' : '打开电源', isFaint: !on },
    ],
    [
      {
        ring: [undefined, 2, 3, 4, 5],
        ok: 'none',
        signs: [
          { text: '频道加', icon: 'keyboard_arrow_up' },
          { text: '音量减', icon: 'remove' },
          { text: '频道减', icon: 'keyboard_arrow_down' },
          { text: '音量加', icon: 'add' },
        ],
        size: 225,
        centre: 0.5,
      },
    ],
    [{ position: CHANNEL, text: channel || '选择频道', isChoice: true, size: [225, 54] }],
  ],
});

/** A box that receives television over the network. */
export default function IPTVController() {
  const panel = usePanel(box);
  const { state, send, device } = panel;

  // Leaving the list without a choice gives undefined, and then nothing is sent.
  const choose = async () => {
    const entries = state.channels.map((name) => ({ text: name, value: name }));
    const channel = await chooseOne('请选择频道', entries, state.channel);
    if (channel !== undefined) command({ channel });
  };
  const command = (values: Parameters<typeof send>[0]) => {
    if (isSet(device?.isVibration)) vibrateButton();
    // A chosen channel stays on display even if the command fails.
    void send(values, { stays: 'channel' in values });
  };
  // Built anew on each render, so that the first two reverse the state on display. The other four
  // follow the ring counterclockwise from the top and send steps of one: position 3, on the left,
  // sends `volumeAdjust: -1`.
  const commands = [
    { muted: !state.muted },
    { on: !state.on },
    { channelAdjust: 1 },
    { volumeAdjust: -1 },
    { channelAdjust: -1 },
    { volumeAdjust: 1 },
  ];
  return (
    <Panel panel={panel}>
      <Keypad
        keypad={keypadOf(state)}
        onPress={({ position }) => (position === CHANNEL ? void choose() : command(commands[position]))}
      />
    </Panel>
  );
}
