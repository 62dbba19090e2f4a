/*
 * Lets a client narrow down the code library level by level and then store the chosen set for a
 * device. Each request first checks that the device uses the library at all; queries read the
 * shared codeSets, and only the final choice changes anything, namely the chosen set in the
 * device's codesOf state.
 */
import type { CodeLibraryApi } from '../../../src/contract/protocoler/codeLibrary';
import { deviceOf, managed } from '../../accounts/membership';
import { categoryOf, codeSets, codesOf } from '../../world/gateway/codeLibrary';
import type { House } from '../../world/house';
import { handlers, Refusal } from '../handler';

/**
 * The category is compared only when one is given; a device whose type has no category is refused
 * either way.
 */
function spokenTo(house: House, id: unknown, category?: unknown) {
  const device = deviceOf(house, id);
  const known = categoryOf(device.type);
  if (!known || (category !== undefined && known !== Number(category))) {
    throw new Refusal('该设备不使用此码库');
  }
  return device;
}

/**
 * The order matters: a level counts as given only if all levels before it are given too.
 */
const levels = ['brandId', 'protocol', 'remote'] as const;

export const codeLibraryHandlers = handlers<CodeLibraryApi>({
  '/device/queryControlConfig': {
    needs: ['deviceId'],
    answer: ({ body, house }) => codesOf(spokenTo(house, body.deviceId)).chosen,
  },
  '/device/queryRemoteCommand': {
    needs: ['deviceId', 'categoryId'],
    answer({ body, house }) {
      spokenTo(house, body.deviceId, body.categoryId);
      // With a brandId but an empty protocol, open is 'protocol' and given is ['brandId']. With
      // all three filled in, open is undefined, slice keeps the whole list, and the answer is the
      // matching sets themselves.
      const open = levels.find((level) => !body[level]);
      const given = levels.slice(0, open && levels.indexOf(open));
      const sets = codeSets.filter(
        (set) =>
          set.category === Number(body.categoryId) &&
          given.every((level) => String(set[level]) === String(body[level])),
      );
      if (!open) return sets.map(({ id, remoteMap }) => ({ id, remoteMap }));
      // Many sets can share a value at the open level, so only the first set with each value
      // stays.
      const first = sets.filter((set, index) => sets.findIndex((each) => each[open] === set[open]) === index);
      return first.map(({ brandId, brandName, [open]: value }) =>
        open === 'brandId' ? { brandId, brandName } : { [open]: value },
      );
    },
  },
  '/device/ifControlConfig': {
    needs: ['deviceId', 'categoryId', 'brandId', 'protocol', 'remote', 'remoteMap', 'remoteId'],
    answer({ body, house, account }) {
      const device = spokenTo(managed(house, account), body.deviceId, body.categoryId);
      const set = codeSets.find(
        ({ id, category }) => id === Number(body.remoteId) && category === Number(body.categoryId),
      );
      // The id alone would find the set, but the other fields must agree with it as well. They are
      // compared as strings because a request may carry numbers as text.
      const isWhole =
        set && [...levels, 'remoteMap' as const].every((name) => String(set[name]) === String(body[name]));
      if (!isWhole) throw new Refusal('码库中没有该遥控');
      codesOf(device).chosen = set;
    },
  },
});
