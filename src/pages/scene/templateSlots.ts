import type { AttributeChoice } from '../../components/actions/ActionPage';
import type { ActionWords } from '../../components/actions/useEditAction';
import type { Id } from '../../contract/call';
import type { TemplateSlot } from '../../contract/smart/templates';
import { writeActions } from '../../utils/actions';
import { storeyText } from '../../utils/placeText';

/** A slot of a recommended scene, with its device and what that does. */
export interface Slot {
  picture?: string;
  /** The kind of device that belongs in the slot. */
  kind?: string;
  device?: SlotDevice;
}

export interface SlotDevice extends ActionWords {
  deviceId: Id;
  name: string;
  place: string;
  executeJson: string;
}

export function slotOf({ attributeTypeIcon, attributeTypeText, devices: device }: TemplateSlot): Slot {
  const slot = { picture: attributeTypeIcon, kind: attributeTypeText };
  if (!device) return slot;
  const { deviceId, name, floor, roomName, executeKey = 'status', optionValue, delay } = device;
  const isSet = optionValue !== undefined;
  return {
    ...slot,
    device: {
      deviceId,
      name,
      place: floor && roomName ? `${storeyText(floor, 'F')} ${roomName}` : '',
      executeJson: writeActions(isSet ? { [executeKey]: { value: optionValue, delay } } : {}),
      conditionValue: device.delayString,
      conditionTitle: device.optionText,
    },
  };
}

/** The action in words: that of the first attribute if it has one, else of the first choice. */
export function wordsOfChoices(choices: AttributeChoice[]): ActionWords {
  const [conditionValue, conditionTitle] = (choices.find(({ index }) => index === 0) ?? choices[0]).data;
  return { conditionValue, conditionTitle, conditionUnit: '' };
}
