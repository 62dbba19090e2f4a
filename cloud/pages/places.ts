/*
 * Builds the list of places once, when the module loads: six fixed neighbours, then forty for each
 * of the eight areas, from four streets and ten kinds. `areas` runs parallel to `areaRows`, and
 * the generator uses one index for both. Places of one area share a single `Area` object.
 */
import { noise } from '../world/random';

export interface Place {
  name: string;
  address: string;
  area: Area;
  longitude: number;
  latitude: number;
}

export interface Area {
  province: string;
  /** Empty where the province is a city itself. */
  city: string;
  district: string;
  citycode: string;
  streets: string[];
}

/**
 * `region` holds three parts with single spaces between them, and `streets` is a list separated by
 * spaces.
 */
type AreaRow = [region: string, citycode: string, centre: [number, number], town: string, streets: string];

/** Places are generated around each area's centre, along streets that it really has. */
const areaRows: AreaRow[] = [
  ['浙江省 杭州市 滨江区', '0571', [120.212, 30.2083], '长河街道', '闻涛路 江汉路 长河路 江南大道'],
  ['浙江省 杭州市 萧山区', '0571', [120.2232, 30.1489], '城厢街道', '湘湖路 通惠中路 市心中路 人民路'],
  ['浙江省 杭州市 西湖区', '0571', [120.1356, 30.2621], '北山街道', '曙光路 文三路 古翠路 学院路'],
  ['浙江省 杭州市 上城区', '0571', [120.1712, 30.2455], '清波街道', '延安路 中山中路 解放路 河坊街'],
  ['上海市  浦东新区', '021', [121.5301, 31.2242], '潍坊新村街道', '世纪大道 浦电路 张杨路 商城路'],
  ['北京市  朝阳区', '010', [116.4602, 39.9187], '建外街道', '建国路 光华路 朝阳路 东大桥路'],
  ['广东省 深圳市 南山区', '0755', [113.9318, 22.5351], '粤海街道', '科苑路 后海大道 海德三道 创业路'],
  ['四川省 成都市 武侯区', '028', [104.0553, 30.6401], '玉林街道', '人民南路 科华北路 玉林南路 桐梓林路'],
];

/**
 * For area 1, street 2 and kind 3 the index is 5 + 6 + 3 = 14, which gives 采薇幼儿园 at number 20 +
 * 108 + 4 = 132.
 */
const names = '望江 听涛 白鹭 金桂 春晓 枫林 锦云 清荷 松风 竹里 梅坞 兰亭 雁归 星汉 采薇 鹿鸣'.split(' ');
/**
 * The position also sets the house number and the longitude. With ten kinds, 4.5 is the middle
 * column, so another count would shift the places off their centre.
 */
const kinds = [
  '花园',
  '公寓',
  '小区',
  '幼儿园',
  '大厦A&B座',
  '新村3#楼',
  '雅苑',
  '邻里中心',
  '科技园',
  '名邸',
];

const areas: Area[] = areaRows.map(([region, citycode, , , streets]) => {
  // Two spaces in a row leave the city empty: '上海市  浦东新区' gives '上海市', '' and '浦东新区'.
  const [province, city, district] = region.split(' ');
  return { province, city, district, citycode, streets: streets.split(' ') };
});

/** A place every hundred metres or so along each street. */
const generated = areaRows.flatMap(([, , [longitude, latitude], town], index): Place[] =>
  areas[index].streets.flatMap((street, row) =>
    kinds.map((kind, column) => ({
      name: names[(index * 5 + row * 3 + column) % names.length] + kind,
      address: `${town}${street}${20 + column * 36 + row * 2}号`,
      area: areas[index],
      longitude: longitude + (column - 4.5) * 0.0013 + noise(index, row, column) * 0.0004,
      latitude: latitude + (row - 1.5) * 0.0026 + noise(column, index, row) * 0.0004,
    })),
  ),
);

/** Around the demo house. */
const neighbours = (
  [
    ['云栖花园', '长河街道闻涛路1818号', 0, 0],
    ['云栖花园二期', '长河街道江汉路与闻涛路交叉口东北角', 4, 2],
    ['江岸邻里中心', '长河街道闻涛路1790号', -6, 1],
    ['滨江白鹭幼儿园', '长河街道江汉路88号', 3, -7],
    ['长河街道党群服务中心', '长河街道长河路351号', -8, -5],
    ['滨江青年公寓', '长河街道江汉路1515号', -45, -45],
  ] as const
).map(([name, address, east, north]): Place => ({
  name,
  address,
  area: areas[0],
  longitude: 120.211997 + east / 10_000,
  latitude: 30.208311 + north / 10_000,
}));

/**
 * Suggestions keep this order before they are cut to ten, so the neighbours come ahead of
 * generated places in the same city.
 */
export const places = [...neighbours, ...generated];

export const regionOf = ({ province, city, district }: Area) => province + city + district;
