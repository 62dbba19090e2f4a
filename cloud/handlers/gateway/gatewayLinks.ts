/*
 * Links gateways of a house with each other, lists the links and removes them. Every link is
 * stored twice, once in the set of either gateway, so a query from any side needs just its own
 * set. Linking and unlinking must therefore change both sets together. Gateways are addressed by
 * serial number in requests, but the sets hold their ids.
 */
import type { GatewayLinksApi } from '../../../src/contract/gateway/gatewayLinks';
import { managed } from '../../accounts/membership';
import { gatewayRecord, gatewaysOf, type Gateway } from '../../world/gateway/gateways';
import { isNamed } from '../../world/lists';
import { part } from '../../world/part';
import { handlers, Refusal } from '../handler';
import { gatewayBy } from '../switchPanel/wiredPanel';

/** The ids of the gateways linked to this one, each of which also lists this one. */
const linksOf = part((_gateway: Gateway) => new Set<number>());

export const gatewayLinksHandlers = handlers<GatewayLinksApi>({
  '/panel/gateway/querylink': {
    needs: ['serialNumber', 'type'],
    answer({ body, house, account, origin }) {
      const gateway = gatewayBy(managed(house, account), body.serialNumber);
      const links = linksOf(gateway);
      // Type 2 lists the gateways already linked. Any other type lists candidates for linking,
      // which excludes the gateway itself and its present links, and narrows the rest by name.
      return gatewaysOf(house)
        .filter((each) =>
          body.type === 2
            ? links.has(each.id)
            : each !== gateway && !links.has(each.id) && isNamed(each, body.linkGatewayName),
        )
        .map((each) => {
          const { serialNumber, name: gatewayName, number: gatewayNumber } = each;
          const uri = gatewayRecord(each, origin).dayIcon;
          return { serialNumber, gatewayName, gatewayNumber, uri };
        });
    },
  },
  '/panel/gateway/link': {
    needs: ['serialNumber', 'linkSerialNumbers'],
    answer({ body, house, account }) {
      const gateway = gatewayBy(managed(house, account), body.serialNumber);
      const others = body.linkSerialNumbers.map((serialNumber) => gatewayBy(house, serialNumber));
      // Tested after all serial numbers are resolved and before the first link is stored, so a
      // refused request leaves no partial links.
      if (others.includes(gateway)) throw new Refusal('网关不能与自己关联');
      for (const other of others) {
        // Linking gateway 5 with 7 puts 7 in the set of 5 and 5 in the set of 7. Repeating it
        // changes nothing, as a set holds an id once.
        linksOf(gateway).add(other.id);
        linksOf(other).add(gateway.id);
      }
    },
  },
  '/panel/gateway/deletelink': {
    needs: ['serialNumber', 'linkSerialNumber'],
    answer({ body, house, account }) {
      const gateway = gatewayBy(managed(house, account), body.serialNumber);
      const other = gatewayBy(house, body.linkSerialNumber);
      // Both directions go, or the other gateway would still list this one. Deleting an id that is
      // not in the set has no effect.
      linksOf(gateway).delete(other.id);
      linksOf(other).delete(gateway.id);
    },
  },
});
