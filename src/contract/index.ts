/**
 * Every request that the app sends, by its key in `NetUrls`. The client takes its types from here and the
 * stand-in cloud answers the same ones, so a request exists once it is declared. Each subject adds its own:
 * `declare module '..' { interface CloudApi extends RoomApi {} }`.
 */
export interface CloudApi {}

export type CloudKey = keyof CloudApi;
export type BodyOf<Key extends CloudKey> = CloudApi[Key]['body'];
/** Nothing, where a service has left it out or sent something else. */
export type ResultOf<Key extends CloudKey> = CloudApi[Key]['result'] | undefined;
