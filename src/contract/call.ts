/** One request of the cloud's API: what is sent (without `token` and `sourceType`) and the `result` of code 0. */
export interface Call<Body = object, Result = unknown> {
  body: Body;
  result: Result;
}

/** Ids arrive as numbers or as digit texts; compare them with `sameId`. */
export type Id = number | string;

/** Flags that arrive as 0 and 1, sometimes as text. */
export type Flag = 0 | 1 | '0' | '1' | boolean;

/** A list in which the position of a row has a meaning, so a missing row leaves a gap. */
export type Places<Row> = (Row | undefined)[];

export interface Page<Row> {
  list?: Row[];
  totalPageNum?: Id;
  curPage?: Id;
}

/** One of the pictures on offer for rooms or gateways, in a light and a dark version. */
export interface PictureRecord {
  id: Id;
  /** The usual name of a room or gateway with this picture. */
  name: string;
  dayImg: string;
  nightImg: string;
}
