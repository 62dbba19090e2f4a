/*
 * Answers two kinds of map queries, the address of a point and suggestions for typed words, from
 * the list in `places`. `mapService` checks the key, calls the function that belongs to the path
 * and wraps what it returns in `status` and `info`. Both functions report bad input by throwing,
 * and the message of the error becomes the `info` of the failed answer.
 */
import type { FastifyInstance } from 'fastify';
import { places, regionOf, type Place } from './places';

type Query = Record<string, string | undefined>;

/**
 * Metres in a degree of latitude, roughly.
 */
const metres = 111_000;
/**
 * The radius for nearby places, in metres, when the query gives none.
 */
const near = 500;

/** The real map service sends an empty list in place of an empty text. */
const orList = (text: string) => text || [];
const locationOf = ({ longitude, latitude }: Place) => `${longitude.toFixed(6)},${latitude.toFixed(6)}`;

/** All places, the nearest first. */
function around(longitude: number, latitude: number) {
  // Degrees of longitude shrink towards the poles: at latitude 30 one is about 96,000 metres wide
  // instead of 111,000.
  const east = metres * Math.cos((latitude / 180) * Math.PI);
  return places
    .map((place) => ({
      place,
      distance: Math.hypot((place.longitude - longitude) * east, (place.latitude - latitude) * metres),
    }))
    .sort((a, b) => a.distance - b.distance);
}

function reverseGeocode({ location = '', radius }: Query) {
  const [longitude, latitude] = location.split(',').map(Number);
  // An absent location gives 0 and undefined, and words give NaN; all of them end here.
  if (!longitude || !latitude) throw new Error('INVALID_PARAMS');
  const found = around(longitude, latitude).filter(({ distance }) => distance < 20_000);
  // The nearest place within 20 km names the area. Further out all four texts are empty and go out
  // as lists.
  const { province = '', city = '', district = '', citycode = '' } = found[0]?.place.area ?? {};
  return {
    regeocode: {
      addressComponent: {
        province: orList(province),
        city: orList(city),
        district: orList(district),
        citycode: orList(citycode),
      },
      pois: found
        .filter(({ distance }) => distance < Number(radius ?? near))
        .slice(0, 30)
        .map(({ place }) => ({
          name: place.name,
          address: orList(place.address),
          location: locationOf(place),
        })),
    },
  };
}

function inputTips({ keywords = '', city }: Query) {
  const words = keywords.split(/\s+/).filter(Boolean);
  if (!words.length) throw new Error('MISSING_REQUIRED_PARAMS');
  const matches = places.filter(({ name, address, area }) =>
    words.every((word) => (regionOf(area) + address + name).includes(word)),
  );
  const isNear = ({ area }: Place) => area.citycode === city;
  // Matches in the asked city move to the front, so they survive the cut to ten below; within both
  // halves the order stays.
  const found = [...matches.filter(isNear), ...matches.filter((place) => !isNear(place))];
  // A street is suggested by its name, without a location.
  const streets = new Set(
    found.flatMap(({ area }) => area.streets.filter((street) => words.includes(street))),
  );
  return {
    tips: [
      ...[...streets].map((name) => ({ name, district: [], address: [], location: [] })),
      ...found.slice(0, 10).map((place) => ({
        name: place.name,
        district: regionOf(place.area),
        address: orList(place.address),
        location: locationOf(place),
      })),
    ],
  };
}

/** The map service: it finds a few hundred places, for any key of the right form. */
export function mapService(app: FastifyInstance) {
  const services = { '/v3/geocode/regeo': reverseGeocode, '/v3/assistant/inputtips': inputTips };
  for (const [path, answer] of Object.entries(services)) {
    app.get<{ Querystring: Query }>(`/map${path}`, async ({ query }) => {
      try {
        if (!/^[0-9a-f]{32}$/.test(query.key ?? '')) throw new Error('INVALID_USER_KEY');
        return { status: '1', info: 'OK', ...answer(query) };
      } catch (error) {
        // Failures are told in the body under HTTP status 200, so callers have to look at
        // `status`.
        return { status: '0', info: (error as Error).message };
      }
    });
  }
}
