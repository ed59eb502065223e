// What several fighters of the cogwrought cards have: cogwheels with a face, the heads of colossi, keys and wheels.
import {gear} from '../../card_scenes/cogwrought/things.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, flat, line, many} from '../kit.mjs';
import {limb} from '../limbs.mjs';

export {gear} from '../../card_scenes/cogwrought/things.mjs';

export const BRASS = '#ffb82c';
export const SACK = '#f0b46c';
export const TEAL = '#1cb0ac';
export const BRICK = '#e8442c';
export const THREAD = '#6a1c30';

/** A cogwheel with a face, 224 wide. */
export function cog(own, {kind = 'laughs', anger = 0.6, look, tone = BRASS}, how = {}) {
  own(gear(112, 9), tone, {shadow: 10});
  own(circle(0, 0, 82), blend(tone, '#a02c1c', 0.6), flat);
  own(circle(0, 0, 76), '#fff0d4', {shadow: 4});
  cheeks(own, [-46, 18, 60, 14], 15);
  mouth(own, {at: [12, 38], size: 0.62, kind}, how);
  eyes(own, {at: [-25, -14, 40, -18], r: [28, 26], anger, look, brow: THREAD}, how);
}

/** Stitches across a seam from one point to another. */
export function seam(own, [x0, y0], [x, y], count) {
  const [dx, dy] = [(y0 - y) / Math.hypot(x - x0, y - y0), (x - x0) / Math.hypot(x - x0, y - y0)];
  own(
    many(count, (i) => {
      const part = (i + 0.5) / count;
      const [u, v] = [x0 + (x - x0) * part, y0 + (y - y0) * part];
      return line([u - dx * 13, v - dy * 13, u + dx * 13, v + dy * 13], 8, 8);
    }),
    THREAD,
    flat,
  );
}

/** The head of a colossus, 240 wide and 220 high: patched cloth, and a button for an eye. */
export function clothHead(own, {kind = 'grits', anger = 0.8}, how) {
  own('M-116 100C-126 30 -124 -60 -108 -96C-60 -116 60 -116 110 -98C126 -40 126 40 114 102C60 118 -60 118 -116 100Z', SACK, {shadow: 13}); // prettier-ignore
  own('M20 -112C60 -112 92 -106 110 -98C120 -60 124 -20 123 14L22 8Z', TEAL, {shadow: 5});
  own('M-121 34L-68 40L-66 100L-116 98Z', BRICK, {shadow: 5});
  seam(own, [20, -108], [22, 4], 4);
  mouth(own, {at: [16, 58], size: 0.96, kind}, how);
  eyes(own, {at: [-44, -26, 70, -30], r: [40, 34], anger, brow: THREAD, iris: '#f08c1c'}, how);
  if (how.isHurt) return;
  own(circle(70, -24, 40), BRASS, {shadow: 8});
  own(circle(57, -24, 8) + circle(83, -24, 8), THREAD, flat);
}

/** A key that winds up toys. Its end is at 0, 0, its bow is 180 wide, and `long` above that. */
export function key(own, long = 100) {
  limb(own, [0, 0, 0, -long], [32, 30], blend(BRASS, '#a02c1c', 0.4));
  for (const x of [-44, 44]) {
    own(circle(x, -long - 16, 46), BRASS, {shadow: 9});
    own(circle(x, -long - 16, 20), blend(BRASS, '#8a1c30', 0.7), {shadow: 3});
  }
}

/** Two cogwheels on which a cart stands. */
export function wheels(own) {
  for (const x of [-100, 98]) {
    own(gear(62, 9), BRASS, {at: [x, 180], turn: 0.2, shadow: 10});
    own(circle(x, 180, 23), THREAD, {shadow: 4});
  }
}
