// More of what fighters are made of: heavy lids, glasses, flames.
import {GOLD, INK, of, polygon, ring, stroke, xy} from './parts.mjs';

export * from './parts.mjs';

const flat = {shadow: 0};

/** Lays a sheet of a material, see `of`. */
export function lay(own, material, shape, tone, shadow = 8) {
  of(own, material);
  own(shape, tone, {shadow});
}
/** Heavy upper lids on eyes of these places and radii. part: how far they are closed, from 0 to 1 */
export function drowsyLids(own, {at, r, skin, part = 0.5}, {isHurt} = {}) {
  if (isHurt) return;
  at.forEach(([x, y], i) => {
    const wide = r[i] + 5;
    const half = Math.acos(1 - 2 * part); // the arc from the top to the lid's edge
    const arc = Array.from({length: 17}, (_, k) => -Math.PI / 2 + half * (k / 8 - 1));
    const edge = arc.map((a) => [x + Math.cos(a) * wide, y + Math.sin(a) * wide * 1.12]);
    lay(own, 'skin', polygon(edge), skin, 3);
    lay(own, undefined, stroke([edge[0], edge[16]], r[i] * 0.2), INK, 0);
  });
}
/** Round glasses on eyes of these places and radii. */
export function glasses(own, {at: [left, right], r}, tone = GOLD) {
  const bridge = [left[0] + r[0] * 1.1, left[1], right[0] - r[1] * 1.1, right[1]];
  lay(own, 'paper', stroke(xy(bridge), 10), tone, 0);
  [left, right].forEach(([x, y], i) => lay(own, 'paper', ring(x, y, r[i] * 1.12 + 11, r[i] * 1.12), tone, 4));
}
/** A flame, 100 high. It stands at `at`. */
export function flame(own, place) {
  const put = own.in(place);
  of(own, undefined);
  put('M0 6C-40 4 -48 -34 -28 -58C-26 -46 -20 -40 -14 -40C-20 -66 -4 -88 10 -100C8 -78 26 -68 30 -50C34 -54 36 -60 36 -66C54 -36 42 4 0 6Z', '#f0401c', flat); // prettier-ignore
  put('M2 4C-26 2 -32 -22 -18 -38C-14 -30 -8 -28 -4 -30C-6 -48 2 -62 12 -72C12 -54 26 -46 28 -26C28 -8 20 4 2 4Z', '#ffa020', flat); // prettier-ignore
  put('M4 2C-10 0 -14 -14 -4 -26C2 -34 8 -38 10 -46C20 -30 22 -4 4 2Z', '#fff0a0', flat);
}
