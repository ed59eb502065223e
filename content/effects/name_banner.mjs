// The banner with an evolved card's name: a strip of torn paper in the colours of its class, which waves in the wind.
import {blend, Picture, polygon, random, xy} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';
import {RAYS} from './halos.mjs';

/** In the card's units. */
export const SIZE = [364, 190];
/** The middle of the name, from the upper left corner. */
export const NAME_AT = [182, 93];
const SHARPNESS = 2;

const PAPER = '#fff2d6';
const WAVES = 8; // how high they are

/** Points of a wave from one end to the other. torn: how rough it is */
const wave = ([x0, y0], [x1, y1], height, torn, next) => {
  const length = Math.hypot(x1 - x0, y1 - y0);
  const [dx, dy] = [(x1 - x0) / length, (y1 - y0) / length];
  const steps = Math.ceil(length / 9);
  return Array.from({length: steps + 1}, (_, i) => {
    const along = (length * i) / steps;
    const off = height * Math.sin((2 * Math.PI * i) / steps) + torn * (next() - 0.5);
    return [x0 + dx * along - dy * off, y0 + dy * along + dx * off];
  });
};
/** corners: of a strip, clockwise from its upper left one. Its long sides wave. */
const strip = ([a, b, c, d], seed) => {
  const next = random(seed);
  return polygon([
    ...wave(a, b, WAVES, 3, next),
    ...wave(b, c, 0, 7, next),
    ...wave(c, d, WAVES, 3, next),
    ...wave(d, a, 0, 7, next),
  ]);
};
const inset = ([a, b, c, d], by) => [
  [a[0] + by, a[1] + by],
  [b[0] - by, b[1] + by],
  [c[0] - by, c[1] - by],
  [d[0] + by, d[1] - by],
];

const FRONT = xy([10, 24, 354, 12, 350, 162, 14, 174]);

/** clan: 0 for neutral cards */
export function nameBanner(clan) {
  const [, , [dark, tone, light]] = RAYS[clan];
  const middle = blend(dark, tone, 0.4);
  const p = new Picture(...SIZE.map((side) => side * SHARPNESS));
  const place = {scale: SHARPNESS};
  const folds = (from, to, ...colors) => ({
    from: from.map((v) => v * SHARPNESS),
    to: to.map((v) => v * SHARPNESS),
    stops: colors.map((color, i) => [i / (colors.length - 1), color]),
  });
  p.fill(strip(FRONT, 1), PAPER, {place, shadow: 14});
  const shades = folds([10, 90], [354, 78], dark, middle, dark, middle, tone, middle, dark);
  p.fill(strip(inset(FRONT, 5), 2), shades, {place});
  const [a, b, c, d] = inset(FRONT, 12);
  for (const [left, right] of [
    [a, b],
    [d, c],
  ]) {
    const hem = wave(left, right, WAVES, 0, () => 0);
    p.fill(polygon([...hem, ...hem.map(([x, y]) => [x, y + 2.5]).reverse()]), light, {place});
  }
  return {png: cutOut(p)};
}
