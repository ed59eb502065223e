// The leader of a class, who looks over the ribbon with the deck's name. The fingers on its edge are on the ribbon's
// picture, see ribbon.mjs.
import {paint} from '../results/busts.mjs';
import {DENSITY, LEADER} from './sizes.mjs';

export const LIGHT = {tint: '#ffe6b0', way: [0.3, -0.9], strong: 0.9, wide: 4, shade: '#3a1c5c'};
export const HEAD_SCALE = 0.62;
/** By class: eyes, brows and mouth. */
const MOODS = [
  ['open', 'up', 'smile'],
  ['open', 'up', 'laugh'],
  ['open', 'up', 'smile'],
  ['smile', 'up', 'laugh'],
  ['open', 'up', 'smile'],
  ['open', 'up', 'laugh'],
  ['smile', 'up', 'laugh'],
  ['open', 'up', 'laugh'],
];
export function leader(clan) {
  const size = LEADER.map((v) => Math.round(v * DENSITY));
  return paint(size, clan, {
    place: {x: size[0] / 2, y: size[1] - 121, scale: HEAD_SCALE},
    light: LIGHT,
    face: MOODS[clan - 1],
  });
}
