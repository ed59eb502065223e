// Beards made of locks, on faces as in leader_faces.mjs.
import {xy} from '../lib/draw.mjs';

import {strip, tonesOf} from './locks.mjs';

/** Locks of a beard from its edge to its middle: points, width, tone. */
const BEARD = [
  [xy([-42, 2, -46, 22, -36, 46, -24, 62]), 9, 1],
  [xy([38, 0, 42, 22, 32, 46, 14, 64]), 10, 1],
  [xy([-34, 20, -34, 40, -24, 58, -14, 76]), 10, 2],
  [xy([30, 18, 28, 40, 18, 58, 4, 78]), 10, 2],
  [xy([-24, 32, -22, 50, -14, 66, -8, 84]), 9, 1],
  [xy([16, 32, 14, 50, 6, 66, -2, 86]), 9, 1],
  [xy([-6, 34, -6, 52, -6, 72, -4, 92]), 10, 2],
];
export function beardLocks(cut, look) {
  const tones = tonesOf(look);
  cut(
    'M-46 -12C-50 18 -46 44 -32 60C-20 74 10 74 22 60C38 44 44 18 42 -18C40 0 32 12 20 14C6 8 -24 8 -34 15C-42 10 -45 2 -46 -12Z',
    tones[1],
    {shadow: 6},
  );
  for (const [way, wide, tone] of BEARD) {
    cut(strip(way, wide), tones[tone], {shadow: 4, rim: 0});
    cut(strip(way.slice(0, 3).map(([x, y]) => [x - 3, y + 4]), 1.6), tones[3], {shadow: 0, alpha: 0.5}); // prettier-ignore
  }
}
/** The skin around the mouth that a beard leaves free. */
export const AROUND_MOUTH = 'M-17 -2C-12 -10 12 -10 17 -2C16 12 8 16 0 16C-8 16 -16 12 -17 -2Z';
/** Hair between nose and mouth: points and width of each half. */
const MOUSTACHE = [
  [xy([-9, 10, -20, 7, -34, 14, -45, 30]), 6.5],
  [xy([-10, 10, 4, 6, 20, 12, 33, 28]), 6.5],
];
/** place: of the face. Call this after the mouth is drawn. */
export function moustache(picture, place, look) {
  const [, , tone, bright] = tonesOf(look);
  for (const [way, wide] of MOUSTACHE) {
    picture.fill(strip(way, wide), tone, {place, shadow: 4 * Math.abs(place.sx)});
    const light = way.slice(0, 3).map(([x, y]) => [x, y - 2]);
    picture.fill(strip(light, 1.6), bright, {place, alpha: 0.6});
  }
}
