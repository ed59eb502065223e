// Arms and legs of people. Hands and boots sit at their ends, and point where the limb points.
import {boot, fist, limb, palm} from '../parts.mjs';

const directionOf = (points) => {
  const [x0, y0, x, y] = points.slice(-4);
  return Math.atan2(y - y0, x - x0);
};
const along = ([x, y], angle, far) => [x + Math.cos(angle) * far, y + Math.sin(angle) * far];

/** An arm from the shoulder to the wrist. open: it has an open hand; flip: -1 puts the thumb on the other side */
export function arm(own, points, {sleeve, skin, wide = 44, size = 1, open = false, turn = 0, flip = 1}) {
  const angle = directionOf(points);
  limb(own, points, [wide, wide * 0.9, wide * 0.8], sleeve);
  const at = along(points.slice(-2), angle, (open ? 18 : 22) * size);
  if (open) palm(own, {at, turn: angle + Math.PI / 2 + turn, flip, size, skin});
  else fist(own, {at, turn: angle + turn, flip, size, skin});
}

/** A leg from the hip to the ankle. turn: how far its boot is turned. A boot that stands at y 240 has its ankle at 240 - 50 * size */
export function leg(own, points, {tone, shoe, wide = 50, size = 1, turn = 0}) {
  limb(own, points, [wide, wide * 0.9, wide * 0.8], tone);
  boot(own, {at: along(points.slice(-2), turn + Math.PI / 2, 50 * size), turn, size, tone: shoe});
}
