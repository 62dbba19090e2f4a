/**
 * What has changed since a question was asked, in this order. Its answer may have been made before, so it is changed in
 * the same way. There is none while no question is on its way: the next answer knows all that was there before it.
 *
 *     let news: News<Lamp> = [];                              // asks
 *     news = noted(news, (lamp) => ({ ...lamp, status: 1 })); // a command, a push, a star
 *     show(retold(answer, news));
 */
export type News<State> = readonly ((state: State) => State)[] | undefined;

export const noted = <State>(news: News<State>, change: (state: State) => State): News<State> =>
  news && [...news, change];

export const retold = <State>(answer: State, news: News<State> = []): State =>
  news.reduce((state, change) => change(state), answer);
