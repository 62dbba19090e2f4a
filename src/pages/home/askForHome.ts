import { askAhead } from '../../network/callCloud';

/** What the Home tab asks first, word for word: the answers come while it is still being made. */
export function askForHome(): void {
  askAhead('homeCustomerList', { type: 2, isSort: 1 });
  askAhead('houseInfo', {});
  askAhead('homePage', {});
  askAhead('homeExtend', {});
  askAhead('natural_classification', { type: 1 });
}
