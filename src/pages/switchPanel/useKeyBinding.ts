import type { Id } from '../../contract/call';
import type {
  PanelBindCandidate,
  PanelButtonBinding,
  PanelButtonRecord,
  ThingType,
} from '../../contract/switchPanel/wiredPanel';
import type { ParamsOf } from '../../navigation/routes';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { sameId } from '../../utils/ids';
import { Alert, Toast } from '../../utils/overlays';

/** What a key does when it is pressed in this way. If the cloud lists several bindings, the first one counts. */
export const getBindData = (bindList: PanelButtonBinding[] = [], pressType: Id) =>
  bindList.find((binding) => sameId(binding.pressType, pressType));

const typeOf = ({ businessType }: PanelButtonBinding): ThingType => (Number(businessType) === 2 ? 2 : 1);

export const bindingText = (binding: PanelButtonBinding) =>
  `${typeOf(binding) === 2 ? '场景' : '设备'}: ${binding.businessName ?? ''}`;

/** One way of pressing a key. */
export interface KeyPress {
  button: PanelButtonRecord;
  pressType: Id;
  /** The name of this way of pressing, if the key has several. */
  way?: string;
  binding?: PanelButtonBinding;
}

/** The prefix that removes a binding. If the answer to a new binding left it out, it comes from the panel's record. */
async function prefixOf(deviceId: Id, { button: { buttonId }, pressType, binding }: KeyPress) {
  if (binding?.prefix) return binding.prefix;
  const answer = await callCloud('panelDetail', { deviceId }, { spinner: true, whenLeft: 'end' });
  if (!answer.ok) return undefined;
  const { buttons = [], buttonsGroup = [] } = answer.result ?? {};
  const keys = [...buttons, ...buttonsGroup.flatMap((group) => group.buttons ?? [])];
  const key = keys.find((each) => sameId(each.buttonId, buttonId));
  return getBindData(key?.bindList, pressType)?.prefix ?? '';
}

/** `onChange` gets the key as it is after its binding was changed or removed. */
export function useKeyBinding(deviceId: Id, onChange: (button: PanelButtonRecord) => void) {
  const { push, closeAbove } = useNavigation();

  const tell = ({ button, pressType, binding }: KeyPress, next: PanelButtonBinding[]) => {
    const others = button.bindList?.filter((each) => each !== binding && !sameId(each.pressType, pressType));
    onChange({ ...button, bindList: next.concat(others ?? []) });
  };
  const bind = async (press: KeyPress, thing: PanelBindCandidate, type: ThingType) => {
    const { button, pressType } = press;
    const { id, deviceId, name, deviceName, executeKey } = thing;
    const businessId = (id ?? deviceId)!;
    const answer = await callCloud(
      'panelBtnBind',
      { panelButtonId: button.buttonId, pressType, type, businessId, key: executeKey },
      { spinner: true },
    );
    if (!answer.ok) return;
    closeAbove();
    const businessName = deviceName ?? name;
    const { prefix } = answer.result ?? {};
    tell(press, [{ pressType, businessId, businessName, businessType: type, prefix }]);
  };
  const nameOf = ({ button: { name = '' }, way }: KeyPress) => (way ? `${name} ${way}` : name);

  return {
    /** `narrowed` limits the choice to what the key can control. */
    choose(press: KeyPress, narrowed?: Partial<ParamsOf<'ChooseDeviceAndScene'>>) {
      const { button, binding } = press;
      push('ChooseDeviceAndScene', {
        title: nameOf(press),
        isPanelBtn: true,
        buttonId: button.buttonId,
        selectData: binding && { id: binding.businessId },
        currentType: binding && typeOf(binding),
        ...narrowed,
        callBack: (thing, type) => void bind(press, thing, type),
      });
    },
    async unbind(press: KeyPress) {
      const { button, pressType, way, binding } = press;
      if (!binding) return Toast.show(`该按键未绑定任何设备或场景${way ? '。' : ''}`);
      if (!(await Alert.confirm(`确定要解绑: ${nameOf(press)}?`))) return;
      const bindPrefix = await prefixOf(deviceId, press);
      if (bindPrefix === undefined) return;
      const { ok } = await callCloud(
        'panelBtnUnBind',
        { panelButtonId: button.buttonId, pressType: String(pressType), bindPrefix },
        { spinner: true },
      );
      if (!ok) return;
      tell(press, []);
      Toast.show('解绑成功');
    },
  };
}
