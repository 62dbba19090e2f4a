import type { AttributeChoice } from '../../components/actions/ActionPage';
import type { ActionWords } from '../../components/actions/useEditAction';
import type { Id } from '../../contract/call';
import type { TemplateSlot } from '../../contract/smart/templates';
import { writeActions } from '../../utils/actions';
import { storeyText } from '../../utils/placeText';

/** A place of a recommended scene, with the device in it and what that does. */
export interface Slot {
  picture?: string;
  /** Of the device that belongs here. */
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

/** In words stands what the first attribute does, if it does anything. */
export function wordsOfChoices(choices: AttributeChoice[]): ActionWords {
  const [conditionValue, conditionTitle] = (choices.find(({ index }) => index === 0) ?? choices[0]).data;
  return { conditionValue, conditionTitle, conditionUnit: '' };
}
