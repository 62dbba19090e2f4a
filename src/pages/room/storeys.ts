/** Where a room can lie; there is no storey 0. */
export const storeys = [-3, -2, -1, 1, 2, 3, 4, 5, 6].map((value) => ({ value, text: `${value}楼` }));
