// An open hand that faces up, with the sparks of a card above it.
import {blend, star, xy} from '../lib/draw.mjs';

import {ribbon} from './ribbons.mjs';

// The fingers of an open hand that faces up, from the index finger to the little one, which is in front.
const FINGERS = [
  xy([-6, 0, -29, -4, -45, -12, -55, -24]),
  xy([-8, 5, -33, 2, -51, -6, -62, -19]),
  xy([-8, 11, -32, 11, -50, 4, -60, -8]),
  xy([9, 18, -22, 19, -40, 14, -49, 5]),
];
/** An open hand that faces up. Its fingers point to the left, and the wrist comes from the lower right. */
export function openHand(cut, skin) {
  const shade = (by) => blend(skin, '#8a3a4a', by);
  const tone = shade(0.03);
  const fold = {shadow: 0, alpha: 0.7};
  cut(ribbon(xy([20, 20, 16, 2, 7, -11, -3, -20]), 15, 15, 11.6, 8.4), shade(0.12), {shadow: 4, rim: 1.6});
  const fingers = FINGERS.map((way) => ribbon(way, 12.4, 12, 10.6, 7.8));
  fingers.slice(0, 3).forEach((one) => cut(one, tone, {shadow: 3.4, rim: 1.3}));
  const palm = ribbon(xy([27, 46, 22, 27, 11, 13, -2, 8, -12, 9]), 23, 22, 26, 27, 19);
  cut(palm + fingers[3], tone, {shadow: 3.4, rim: 1.3});
  // covers the edges of the palm between the fingers
  cut(ribbon(xy([2, 6.4, -12, 6, -19, 6]), 18, 19, 17), tone, {shadow: 0});
  const lines = [xy([-29, -3.6, -20, -2, -11, 0]), xy([-29, 4.6, -20, 5, -11, 6]), xy([-29, 12.8, -18, 12.8, -7, 11])];
  cut(lines.map((way) => ribbon(way, 1.4, 1.7, 0.5)).join(''), shade(0.42), fold);
  cut(ribbon(xy([3, -3, 9, 3, 12, 11, 10, 18]), 0.6, 1.7, 1.7, 0.6), shade(0.42), fold);
}
/** Stars that rise from the hand to the cards. */
export function sparks(picture, {x, y, scale}) {
  for (const [u, v, r] of [
    [-20, -20, 9],
    [-50, -34, 5],
    [12, -36, 5],
    [-70, -44, 3.4],
  ])
    picture.fill(star(x + u * scale, y + v * scale, r * scale, r * scale * 0.26, 4), '#fffbe6', {
      glow: 6 * scale,
      glowColor: '#ffc860',
    });
}
