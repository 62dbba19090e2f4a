import type { NetPath, NetUrlKey } from '../../src/config/netUrls';
import type { Call } from '../../src/contract/call';
import type { Account } from '../accounts/accounts';
import { Refusal } from '../accounts/refusal';
import type { State } from '../accounts/state';
import type { House } from '../world/house';

export { Refusal };

/** The name that somebody gave to a thing of the house, unless it is blank. */
export function checkedName(name: unknown) {
  if (typeof name !== 'string' || !name.trim()) throw new Refusal('名称不能为空');
  return name;
}

interface OpenRequest<Body> {
  body: Body;
  cloud: State;
  /** The cloud's own address as this app reached it ("http://host:port"), for pictures and pages in answers. */
  origin: string;
}

interface SignedInRequest<Body> extends OpenRequest<Body> {
  account: Account;
  /** The token of the phone's sign-in. */
  token: string;
  /** Replaces the usual message of success. */
  say: (msg: string) => void;
  /** Aborted when the client no longer waits for the answer. */
  left: AbortSignal;
  /** The account's current house, as it may see it. Reading it refuses the request of an account without one. */
  house: House;
  /** The paths of the pictures that were uploaded with the request. Each app needs its own `origin` before them. */
  pictures: string[];
  /** The uploaded recording, for handlers with `hears`. */
  clip?: File;
}

type FieldOf<Body> = Body extends unknown ? keyof Body : never;

type Handler<Body, Result> = {
  /** Fields without which the request is a fault of the client. */
  needs?: FieldOf<Body>[];
  /** The uploaded file is a recording, which isn't stored. */
  hears?: true;
} & (
  | { open: true; answer(request: OpenRequest<Body>): Result | Promise<Result> }
  | { open?: false; answer(request: SignedInRequest<Body>): Result | Promise<Result> }
);

/** The handlers of an API, by the paths of its requests. */
export type HandlersOf<Api> = {
  [Key in keyof Api & NetUrlKey as NetPath<Key>]: Api[Key] extends Call<infer Body, infer Result>
    ? Handler<Body, Result>
    : never;
};

export type AnyHandler = Handler<any, unknown>;

/** The handlers of one subject. Fails to compile if a request of its contract has none. */
export const handlers = <Api>(table: HandlersOf<Api>) => table;
