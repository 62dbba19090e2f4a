/*
 * Turns names of regions into codes and the codes back into names, so one table checks both
 * directions, the default district and an unknown place.
 */
import { expect, test } from 'vitest';
import { regionCodes, regionNames } from './regions';

test.each([
  [['浙江省杭州市滨江区'], '浙江省,杭州市,滨江区'],
  [['河北省', '张家口市', '桥西区'], '河北省,张家口市,桥西区'],
  [['上海市浦东新区'], '上海市,浦东新区'],
  [['北京市', '市辖区', '朝阳区'], '北京市,朝阳区'],
  [['浙江省杭州市'], '浙江省,杭州市,上城区'],
  [['火星'], undefined],
])('for %j the wheels open on %s', (names, found) => {
  const codes = regionCodes(names);
  expect(codes && regionNames(codes).join()).toBe(found);
});
