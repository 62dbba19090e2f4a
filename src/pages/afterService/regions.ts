import { areaList } from '@vant/area-data';
import type { WheelEntry } from '../../utils/overlays';

const { province_list: provinces, city_list: cities, county_list: districts } = areaList;

/** The code of a district begins with two digits of its province, then two of its city. */
const pathOf = (code: string) => [`${code.slice(0, 2)}0000`, `${code.slice(0, 4)}00`, code];

/** Some entries of `cities` only group the districts of a province: addresses leave them out. */
const isNamed = (city: string, province: string) => city !== province && !/^县$|直辖/.test(city);

/** Province, city and district, as an address names them. */
export function regionNames([province, city, district]: string[]): string[] {
  const names = [provinces[province], cities[city], districts[district]];
  return names.filter((name, index) => index !== 1 || isNamed(name, names[0]));
}

/** Entries for the picker, with the codes as their values. */
export function regionTree(): WheelEntry[] {
  const entries: Record<string, WheelEntry> = {};
  const add = (names: Record<string, string>, length: number) =>
    Object.entries(names).map(([value, text]) => {
      const entry: WheelEntry = { text, value, next: [] };
      entries[value.slice(0, length)] = entry;
      entries[value.slice(0, length - 2)]?.next?.push(entry);
      return entry;
    });
  const tree = add(provinces, 2);
  add(cities, 4);
  add(districts, 6);
  return tree;
}

/** Codes where the picker opens for a region, which may be written in one text: undefined when it's unknown. */
export function regionCodes(names: string[]) {
  const text = names.join('');
  const paths = Object.keys(districts).map(pathOf);
  return (
    paths.find((path) => regionNames(path).join('').startsWith(text)) ??
    // Some addresses name the groups of districts that `regionNames` leaves out.
    paths.find(
      ([province, , district]) => text.startsWith(provinces[province]) && text.endsWith(districts[district]),
    )
  );
}
