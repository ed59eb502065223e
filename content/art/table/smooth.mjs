/** Goes from 0 to 1 as t does, but slowly at both ends. */
export const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));
