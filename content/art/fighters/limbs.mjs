// Arms and legs of fighters that are people. kit.mjs explains `own`.
import {of} from '../brushes.mjs'; // only matters on the story's stills, which have some of these parts, too

import {blend, circle, line} from './kit.mjs';

/** An arm or a leg through points, with its widths. */
export function limb(own, points, widths, tone) {
  of(own, 'sleeve');
  own(line(points, ...widths), tone, {shadow: 9});
}

const directionOf = (points) => {
  const [x0, y0, x, y] = points.slice(-4);
  return Math.atan2(y - y0, x - x0);
};
const along = ([x, y], angle, far) => [x + Math.cos(angle) * far, y + Math.sin(angle) * far];

/**
 * An arm from the shoulder to the wrist, with a hand that continues its direction.
 *   sleeve, skin  colours of the arm and the hand
 *   wide          the arm's width at the shoulder
 *   open          the hand is open, else it is a fist
 *   size, turn    of the hand, from its usual size and direction
 *   flip          -1 puts the thumb on the other side
 *   holds         the turn of a stick in the fist, 0 for an upright one. The fingers go around it
 */
export function arm(own, points, {sleeve, skin, wide = 44, size = 1, open = false, turn = 0, flip = 1, holds}) {
  const angle = directionOf(points);
  limb(own, points, [wide, wide * 0.9, wide * 0.8], sleeve);
  const at = along(points.slice(-2), angle, (open ? 18 : 22) * size);
  if (open) palm(own, {at, turn: angle + Math.PI / 2 + turn, flip, size, skin});
  else fist(own, {at, turn: holds ?? angle + turn, flip, size, skin});
}

/** An arm like the one above, whose fist rests on a hip or a belly: its back is seen, and the sleeve covers the wrist. */
export function restingArm(own, points, {sleeve, skin, wide = 44, size = 1}) {
  const angle = directionOf(points);
  const put = own.in({at: along(points.slice(-2), angle, 28 * size), turn: angle, size});
  of(own, 'skin');
  for (const y of [-22, -7, 8, 22]) put(line([0, y, 20 - Math.abs(y) / 4, y], 17, 18), skin, {shadow: 4}); // fingers
  put(circle(-6, 0, 27, 30), skin, {shadow: 4});
  limb(own, points, [wide, wide * 0.9, wide * 0.8], sleeve);
}

/**
 * A leg from the hip to the ankle. turn: how far its boot is turned. A boot that stands at y 240 has its ankle at
 * 240 - 50 * size
 */
export function leg(own, points, {tone, shoe, wide = 50, size = 1, turn = 0}) {
  limb(own, points, [wide, wide * 0.9, wide * 0.8], tone);
  boot(own, {at: along(points.slice(-2), turn + Math.PI / 2, 50 * size), turn, size, tone: shoe});
}

/**
 * The fingers of a raised fist lie across it, around a stick that it may hold. If they pointed up, one of them and the stick
 * would be a rude sign.
 */
function acrossIfRaised(turn) {
  const isBehind = Math.cos(turn) < 0; // no blow goes there
  return Math.sin(turn) < (isBehind ? -0.2 : -0.75) ? turn + Math.PI / 2 : turn;
}

/** A fist like a boxing glove. The knuckles look to the right; turn it to where the blow goes. */
export function fist(own, {at, size = 1, turn = 0, flip = 1, skin}) {
  const put = own.in({at, size, turn: acrossIfRaised(turn), flip});
  of(own, 'skin');
  put(circle(-8, 0, 32, 36), skin, {shadow: 7});
  for (const y of [26, 9, -8, -25]) put(line([-4, y, 28, y], 20, 21), skin, {shadow: 3}); // fingers
  // The thumb lies across two of them. Between two fingers, it would be a rude sign in many countries.
  put(line([-30, -8, -16, -22, 4, -22, 19, -9], 22, 24, 22, 18), blend(skin, '#ffffff', 0.1), {shadow: 6});
}
/** An open hand with thick fingers that point up. */
export function palm(own, {at, size = 1, turn = 0, flip = 1, skin}) {
  const put = own.in({at, size, turn, flip});
  for (const [x, y, by] of [
    [-26, -42, -0.3],
    [-9, -54, -0.06],
    [10, -54, 0.12],
    [27, -42, 0.34],
  ])
    put(line([x * 0.6, -6, x * 0.8 + by * 4, y * 0.6, x + by * 6, y], 17, 19, 15), skin, {shadow: 5});
  put(line([-12, 10, -34, 4, -50, -14], 20, 19, 14), skin, {shadow: 5});
  put(circle(0, 4, 31, 28), skin, {shadow: 3});
}
/** A fist whose index finger points to the right. */
export function pointingHand(own, {at, size = 1, turn = 0, flip = 1, skin}) {
  const put = own.in({at, size, turn, flip});
  put(circle(-8, 0, 32, 36), skin, {shadow: 7});
  for (const y of [27, 10, -7]) put(line([-4, y, 26, y], 20, 21), skin, {shadow: 3});
  put(line([-6, -24, 80, -26], 25, 22), skin, {shadow: 5});
  put(line([-28, -24, -8, -6, 18, 2], 20, 23, 19), blend(skin, '#ffffff', 0.14), {shadow: 6}); // the thumb
}

/** A heavy boot. Its toe points to the right, and its sole is at y 0. */
export function boot(own, {at, size = 1, turn = 0, flip = 1, tone, sole = '#2a1430'}) {
  const put = own.in({at, size, turn, flip});
  put('M-30 -54C-14 -62 14 -62 24 -54L28 -34C52 -34 68 -20 66 -4H-32C-36 -20 -34 -40 -30 -54Z', tone, {shadow: 8});
  put('M-34 -9H67C68 2 62 4 56 4H-28C-34 4 -36 -2 -34 -9Z', sole, {shadow: 4});
}
