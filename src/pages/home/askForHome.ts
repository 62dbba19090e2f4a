import { askAhead } from '../../network/callCloud';

/** Sends the first questions of the Home tab while the tab is still loading. Their bodies must be the same as there. */
export function askForHome(): void {
  askAhead('homeCustomerList', { type: 2, isSort: 1 });
  askAhead('houseInfo', {});
  askAhead('homePage', {});
  askAhead('homeExtend', {});
  askAhead('natural_classification', { type: 1 });
}
