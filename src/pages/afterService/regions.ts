import { areaList } from '@vant/area-data';
import type { WheelEntry } from '../../utils/overlays';

const { province_list: provinces, city_list: cities, county_list: districts } = areaList;

/** Codes begin with those of what they lie in. */
const pathOf = (code: string) => [`${code.slice(0, 2)}0000`, `${code.slice(0, 4)}00`, code];

/** Some cities only stand between a province and its districts: addresses leave them out. */
const isNamed = (city: string, province: string) => city !== province && !/^县$|直辖/.test(city);

/** Province, city and district, as an address names them. */
export function regionNames([province, city, district]: string[]): string[] {
  const names = [provinces[province], cities[city], districts[district]];
  return names.filter((name, index) => index !== 1 || isNamed(name, names[0]));
}

/** The wheels, with the codes as their values. */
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

/** Where the wheels stand for a region that may be written in one text: nothing when there is none such. */
export function regionCodes(names: string[]) {
  const text = names.join('');
  const paths = Object.keys(districts).map(pathOf);
  return (
    paths.find((path) => regionNames(path).join('').startsWith(text)) ??
    // Others name the cities that are left out here.
    paths.find(
      ([province, , district]) => text.startsWith(provinces[province]) && text.endsWith(districts[district]),
    )
  );
}
