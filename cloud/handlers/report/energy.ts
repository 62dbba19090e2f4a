/*
 * Passes energy requests on to the house's measurements and keeps the two electricity prices.
 * Totals, rankings and the monthly report resolve a house by its id for the account, while the
 * overview and the prices use the current house. The prices are read and written through priceOf.
 */
import type { EnergyApi } from '../../../src/contract/report/energy';
import { handlers } from '../handler';
import { houseOf, managed, seenBy } from '../../accounts/membership';
import {
  energyOverview,
  energyRanking,
  energyTotal,
  monthReport,
  priceOf,
} from '../../world/measures/energy';

export const energyHandlers = handlers<EnergyApi>({
  '/house/energyTotal': {
    needs: ['id'],
    answer: ({ body, account, cloud }) => energyTotal(houseOf(cloud, account, body.id), body),
  },
  '/house/energyTotalRanking': {
    needs: ['id', 'ranking'],
    // The ranking is wrapped in a list field, and it covers the house as seenBy gives it for this
    // account.
    answer: ({ body, account, cloud }) => ({
      list: energyRanking(seenBy(account, houseOf(cloud, account, body.id)), body, body.ranking),
    }),
  },
  '/house/monthEnergyReport': {
    needs: ['houseId'],
    answer: ({ body, account, cloud, origin }) =>
      monthReport(seenBy(account, houseOf(cloud, account, body.houseId)), origin),
  },
  '/account/energy': { needs: ['type'], answer: ({ body, house }) => energyOverview(house, body.type) },
  '/house/electrodetails': {
    answer: ({ house }) => ({ maxPrice: priceOf(house).max, minPrice: priceOf(house).min }),
  },
  '/house/electrovalence': {
    needs: ['maxPrice', 'minPrice'],
    answer({ body, account, house }) {
      const price = priceOf(managed(house, account));
      // Writes into the object that priceOf returns, which is where electrodetails reads both
      // prices. The names are mapped from maxPrice and minPrice to max and min, and texts become
      // numbers.
      Object.assign(price, { max: Number(body.maxPrice), min: Number(body.minPrice) });
    },
  },
});
