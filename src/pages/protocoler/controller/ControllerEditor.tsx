import type { KeyPress } from '../../../components/keypad/Keypad';
import { KeypadEditor } from '../../../components/keypad/KeypadEditor';
import { ProtocolPanelLayouts } from '../../../components/keypad/keypads';
import { useAnswer } from '../../../components/loading/useAnswer';
import type { ResultOf } from '../../../contract';
import type { Id } from '../../../contract/call';
import type { ProtocolButtonRecord } from '../../../contract/protocoler/keys';
import { useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { sameId } from '../../../utils/ids';
import { numberOf } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';

type Load = 'initStyleInstructionProtocol' | 'initStyleCommonProtocol';

export interface EditedKey<Key extends Load> {
  /** None, where the cloud has fewer keys than the keypad. */
  record?: ProtocolButtonRecord;
  isCustom: boolean;
  /** Shows changes that the cloud has accepted. */
  change: (changes: Partial<ProtocolButtonRecord>) => void;
  deviceId: Id;
  style: number;
  set: ResultOf<Key>;
}

interface Props<Key extends Load> {
  load: Key;
  add: 'addProtocolButton' | 'addCommonProtocolButton';
  remove: (key: { deviceId: Id; buttonId: Id; style: number }) => Promise<{ ok: boolean }>;
  /** Opens the sheet of a key. */
  onKey: (key: EditedKey<Key>) => void;
}

/** The styles to choose from. Style 0 is not among them: it only has keys that people add. */
const looks = Object.keys(ProtocolPanelLayouts).map(Number).filter(Boolean);

/** Sets the style of a controller under a gateway, and what its keys do. Every change is saved at once. */
export function ControllerEditor<Key extends Load>({ load, add, remove, onKey }: Props<Key>) {
  const { deviceId = '', gatewayId = '', brand, title } = useParams<'ProtocolControlSetting'>();
  /** Such a controller only has keys that people add, whatever `style` the cloud names. */
  const isFree = brand === 'OTHER';
  const styleOf = (set: ResultOf<Load>) => (isFree ? 0 : (numberOf(set?.style) ?? 0));
  const isUsable = (set: ResultOf<Load>) => isFree || looks.includes(styleOf(set));
  const check = (set: ResultOf<Load>) => {
    if (!isUsable(set)) Toast.show('样式加载出错。');
    return isUsable(set);
  };

  /** Keys that `later` leaves out are gone; anything else stays. */
  const merge = (known: ResultOf<Load>, later: ResultOf<Load>): ResultOf<Load> =>
    isUsable(later) ? { ...known, buttonList: [], customButtonList: [], ...later } : known;
  const answer = useAnswer<Load>(load, { deviceId }, { onAnswer: check, merge });
  const { result: set } = answer;
  const style = styleOf(set);
  const { buttonList = [], customButtonList = [] } = set ?? {};

  const choose = async (position: number) => {
    if (looks[position] === style) return;
    // The request below changes the controller, so it waits until the present style is known.
    if (!set) {
      if (!answer.isAsking) answer.reload();
      return Toast.show('数据加载中，请稍后。');
    }
    const next = await callCloud<Load>(load, { deviceId, style: looks[position] }, { spinner: true });
    if (next.ok && check(next.result)) answer.change((known) => merge(known, next.result));
  };
  const changeCustom = (to: (keys: ProtocolButtonRecord[]) => ProtocolButtonRecord[]) =>
    answer.change((now) => ({ ...now, customButtonList: to(now?.customButtonList ?? []) }));
  const addKey = async () => {
    const { ok, result } = await callCloud(add, { deviceId, gatewayId, style }, { spinner: true });
    const button = ok && result?.button;
    if (!button) return;
    const isNew = (key: ProtocolButtonRecord) => sameId(key.buttonId, button.buttonId);
    changeCustom((keys) => (keys.some(isNew) ? keys : [...keys, button]));
  };
  const removeKey = async ({ position }: KeyPress) => {
    const { buttonId } = customButtonList[position];
    const { ok } = await remove({ deviceId, buttonId, style });
    if (ok) changeCustom((keys) => keys.filter((key) => !sameId(key.buttonId, buttonId)));
  };
  const openKey = ({ position, custom: isCustom }: KeyPress) => {
    const list = isCustom ? 'customButtonList' : 'buttonList';
    const record = set?.[list]?.[position];
    const change = (changes: Partial<ProtocolButtonRecord>) =>
      answer.change((now) => {
        const keys = [...(now?.[list] ?? [])];
        // The key may have moved since, because others before it were deleted.
        const place = isCustom ? keys.findIndex((key) => sameId(key?.buttonId, record?.buttonId)) : position;
        // A later answer may have left the key out meanwhile.
        if (place >= 0) keys[place] = { ...(keys[place] ?? record)!, ...changes };
        return { ...now, [list]: keys };
      });
    onKey({ record, isCustom, change, deviceId, style, set: set as ResultOf<Key> });
  };
  return (
    <KeypadEditor
      backTitle={title}
      looks={
        isFree
          ? undefined
          : {
              names: looks.map((look) => `样式${look}`),
              chosen: looks.indexOf(style),
              onChoose: (position) => void choose(position),
            }
      }
      loaded={answer.status === 'ready' && !isUsable(set) ? { ...answer, status: 'failed' } : answer}
      keypad={ProtocolPanelLayouts[style]}
      keys={buttonList}
      customKeys={customButtonList}
      onPress={openKey}
      onAdd={() => void addKey()}
      onDelete={(key) => void removeKey(key)}
    />
  );
}
