import { callCloud } from '../../network/callCloud';
import { Alert, type AlertOptions } from '../../utils/overlays';

interface Actions {
  openHouses: () => void;
  openMembers: () => void;
  /** Leaves every screen of the old house for the dashboard of the new one. */
  startAnew: () => void;
}

/** Names and messages arrive unchecked from the cloud. */
const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/**
 * The alerts about the house and its people. They come one at a time, however fast their messages do, and a message
 * that waits, is on screen or was put off does not come again.
 */
export function createHouseAlerts({ openHouses, openMembers, startAnew }: Actions) {
  const known = new Set<string>();
  let last = Promise.resolve();
  let isOver = false;

  /** Runs `show` after the alerts before it. Its promise must last until the alert is gone. */
  function inTurn(show: () => Promise<void>) {
    last = last.then(async () => {
      if (!isOver) await show();
    });
  }

  /** `react` gets the index of the pressed button, and returns true when the person has put the matter off. */
  function ask(message: string, options: AlertOptions, react: (pressed?: number) => boolean | void) {
    if (known.has(message)) return;
    known.add(message);
    inTurn(async () => {
      let pressed: number | undefined;
      // An alert that must be answered opens again if something else has closed it.
      do pressed = await Alert.open(options);
      while (options.mustAnswer && pressed === undefined && !isOver);
      if (!isOver && !react(pressed)) known.delete(message);
    });
  }

  async function requestTransferOwn(result: 0 | 1) {
    const answer = await callCloud('homeOwnerFeedback', { result }, { spinner: true });
    if (answer.ok && result === 1) startAnew();
  }

  return {
    inTurn,

    showNewHouseAlert() {
      const message = '该房屋没有任何设备，是否切换房屋？';
      ask(
        'new_house',
        { title: '提示', message, buttons: [{ text: '取消' }, { text: '去切换' }] },
        (pressed) => {
          if (pressed === 1) openHouses();
        },
      );
    },

    houseBeChanged(text: string) {
      const options = { title: '系统通知', message: text, buttons: [{ text: '确定' }], mustAnswer: true };
      ask('change_house', options, () => startAnew());
    },

    transferOwn(houseName: unknown) {
      const message = `您已成为${isText(houseName) ? houseName : ''}的新户主，可切换房屋查看`;
      const buttons = [{ text: '我知道了' }, { text: '立即查看' }];
      ask(message, { title: '系统通知', message, buttons, mustAnswer: true }, (pressed) => {
        void requestTransferOwn(pressed === 1 ? 1 : 0);
        return pressed !== 1;
      });
    },

    newMemberJoin(message: unknown) {
      if (!isText(message)) return;
      const buttons = [{ text: '稍后再说' }, { text: '去分配' }];
      ask(message, { title: '系统通知', message, buttons }, (pressed) => {
        if (pressed === 1) openMembers();
        return pressed !== 1;
      });
    },

    /** Called at sign-out: no more alerts open. */
    end() {
      isOver = true;
    },
  };
}

export type HouseAlerts = ReturnType<typeof createHouseAlerts>;
