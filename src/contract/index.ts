/**
 * All requests of the app, by their keys in `NetUrls`. Both the client and the stand-in cloud take their types from
 * here. Each subject adds its own requests: `declare module '..' { interface CloudApi extends RoomApi {} }`.
 */
export interface CloudApi {}

export type CloudKey = keyof CloudApi;
export type BodyOf<Key extends CloudKey> = CloudApi[Key]['body'];
/** Undefined if the service has left the result out or sent one of another type. */
export type ResultOf<Key extends CloudKey> = CloudApi[Key]['result'] | undefined;
