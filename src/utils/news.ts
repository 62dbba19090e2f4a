/**
 * Changes since a request was sent, oldest first. The cloud may have written its answer before they happened, so they
 * are applied to that answer, too. Undefined while no request is under way: the next answer includes all earlier
 * changes.
 *
 *     let news: News<Lamp> = [];                              // sends a request
 *     news = noted(news, (lamp) => ({ ...lamp, status: 1 })); // a command, a push, a star
 *     show(retold(answer, news));
 */
export type News<State> = readonly ((state: State) => State)[] | undefined;

export const noted = <State>(news: News<State>, change: (state: State) => State): News<State> =>
  news && [...news, change];

export const retold = <State>(answer: State, news: News<State> = []): State =>
  news.reduce((state, change) => change(state), answer);
