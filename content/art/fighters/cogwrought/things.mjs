// What several fighters of the cogwrought cards have: cogwheels with a face, the heads of colossi, keys and wheels.
import {gear} from '../../card_scenes/cogwrought/things.mjs';
import {onto} from '../../leader_heads/faces.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, flat, line, many, polygon, rect, ring} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {cloth, rivets} from '../materials.mjs';

export {gear} from '../../card_scenes/cogwrought/things.mjs';

export const BRASS = '#f0ac34';
export const SACK = '#dca86c';
export const TEAL = '#1cb0ac';
export const BRICK = '#e8442c';
export const THREAD = '#6a1c30';

/** A cogwheel with a face, 224 wide. */
export function cog(own, {kind = 'laughs', anger = 0.6, look, tone = BRASS}, how = {}) {
  own(gear(112, 9), tone, {shadow: 10});
  own(circle(0, 0, 85), blend(tone, '#8a2c24', 0.62), flat);
  const plate = circle(0, 0, 77);
  own(plate, '#f0dcb8', {shadow: 4});
  const paint = onto(own, plate);
  paint(ring(0, 0, 84, 66), blend(tone, '#8a2c24', 0.3), 0.5);
  paint(
    many(6, (i) => line([-80, -62 + i * 26, 0, -70 + i * 26, 80, -60 + i * 26], 1, 4, 1)),
    '#a8704c',
    0.24,
  ); // brushed tin
  const teeth = Array.from({length: 9}, (_, i) => [98 * Math.cos(i * 0.698), 98 * Math.sin(i * 0.698)]);
  rivets(own, teeth.flat(), 6, blend(tone, '#fff0b0', 0.3));
  cheeks(own, [-46, 20, 60, 16], 13);
  mouth(own, {at: [12, 38], size: 0.62, kind}, how);
  eyes(own, {kind: 'painted', at: [-25, -14, 40, -18], r: [28, 26], anger, look, brow: THREAD, iris: '#7a3418'}, how);
}

/** Stitches across a seam from one point to another. */
export function seam(own, [x0, y0], [x, y], count, size = 1) {
  const [dx, dy] = [(y0 - y) / Math.hypot(x - x0, y - y0), (x - x0) / Math.hypot(x - x0, y - y0)];
  own(
    many(count, (i) => {
      const part = (i + 0.5) / count;
      const [u, v] = [x0 + (x - x0) * part, y0 + (y - y0) * part];
      const [a, b] = [dx * 13 * size, dy * 13 * size];
      return line([u - a, v - b, u + a, v + b], 8 * size, 8 * size);
    }),
    THREAD,
    flat,
  );
}

/** A mouth that is sewn shut */
function sewnMouth(own, place) {
  const put = own.in(place);
  put(line([-56, 10, -20, -4, 24, -6, 60, 6], 7, 10, 10, 7), THREAD, flat);
  put(
    many(6, (i) => line([-48 + i * 20, -16 + Math.abs(i - 2.6) * 3, -44 + i * 20, 16], 8, 7)),
    THREAD,
    flat,
  );
}

/** A patch with stitches along its edges. points: its corners */
export function patch(own, points, tone) {
  cloth(own, polygon(points), tone, 4);
  points.forEach((from, i) => seam(own, from, points[(i + 1) % points.length], 2, 0.7));
}

/** The head of a colossus, 240 wide and 220 high: patched cloth, and a button for an eye. */
export function clothHead(own, {kind = 'grits', anger = 0.8}, how) {
  const sack = 'M-116 100C-126 30 -124 -60 -108 -96C-60 -116 60 -116 110 -98C126 -40 126 40 114 102C60 118 -60 118 -116 100Z'; // prettier-ignore
  cloth(own, sack, SACK, 13);
  cloth(own, 'M20 -112C60 -112 92 -106 110 -98C120 -60 124 -20 123 14L22 8Z', TEAL, 5);
  patch(own, [[-120, 34], [-66, 42], [-70, 100], [-114, 96]], BRICK); // prettier-ignore
  seam(own, [20, -108], [22, 4], 4);
  seam(own, [24, 11], [120, 16], 4);
  if (kind === 'grits' && !how.isHurt) sewnMouth(own, {at: [16, 62], size: 0.9});
  else mouth(own, {at: [16, 58], size: 0.96, kind}, how);
  eyes(own, {kind: 'dark', at: [-44, -26, 70, -30], r: [40, 34], anger, brow: THREAD, iris: '#b8641c'}, how);
  if (how.isHurt) return;
  own(circle(70, -24, 41), blend(BRASS, '#8a2c24', 0.24), {shadow: 8});
  own(circle(70, -24, 29), BRASS, {shadow: 3});
  own(line([58, -36, 82, -12], 8, 8) + line([58, -12, 82, -36], 8, 8), THREAD, flat); // the thread that holds it
}

/** A key that winds up toys. Its end is at 0, 0. Its bow is a flat clover leaf, 170 wide, and `long` above that. */
export function key(own, long = 100) {
  own(rect(-13, -long, 26, long, 3), '#9cb4e0', {shadow: 6});
  own(rect(-24, -24, 48, 24, 3), '#9cb4e0', {shadow: 4});
  const bow = own.in({at: [0, -long - 40]});
  bow('M0 -26C-10 -90 -92 -84 -84 -30C-82 -14 -70 -4 -56 0C-70 4 -82 14 -84 30C-92 84 -10 90 0 26C10 90 92 84 84 30C82 14 70 4 56 0C70 -4 82 -14 84 -30C92 -84 10 -90 0 -26Z', BRASS, {shadow: 6}); // prettier-ignore
  bow('M0 -24L24 0L0 24L-24 0Z', blend(BRASS, '#8a1c30', 0.7), flat);
}

/** Two cogwheels on which a cart stands. */
export function wheels(own) {
  for (const x of [-100, 98]) {
    own(gear(62, 9), BRASS, {at: [x, 180], turn: 0.2, shadow: 10});
    own(circle(x, 180, 23), THREAD, {shadow: 4});
  }
}
