/** The drawer itself takes care of that on phones. */
export const awayStyle = (_isAway: boolean) => null;
