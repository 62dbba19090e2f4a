import type { PanelButtonRecord, PanelDetailRecord } from '../../contract/switchPanel/wiredPanel';
import { sameId } from '../../utils/ids';

/** The ways of pressing a key, by their numbers. */
export const ways = ['长按', '单击', '双击', '三击'];

/** The ways that are set up for a key, in the order in which they were chosen. */
export const pressesOf = ({ pressType }: PanelButtonRecord) =>
  String(pressType ?? '')
    .split(',')
    .filter(Boolean);

/** The panel with `key` in place of its former record. */
export function withKey(panel: PanelDetailRecord | undefined, key: PanelButtonRecord) {
  const among = (keys?: PanelButtonRecord[]) =>
    keys?.map((each) => (sameId(each.buttonId, key.buttonId) ? key : each));
  return (
    panel && {
      ...panel,
      buttons: among(panel.buttons),
      buttonsGroup: panel.buttonsGroup?.map((group) => ({ ...group, buttons: among(group.buttons) })),
    }
  );
}
