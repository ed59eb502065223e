// The stars that fall before the Whale of the Night Sky. When packs are opened, such stars fall behind legendary cards.
import {star, xy} from '../../../lib/draw.mjs';
import {ribbon} from '../../ribbons.mjs';

/** Where each star is, and its size. */
export const FALLING_STARS = [
  [60, 396, 1.1],
  [150, 372, 0.8],
  [316, 350, 1.3],
  [210, 432, 1],
  [356, 240, 0.8],
  [28, 330, 0.7],
];

/** A falling star's sheets of paper, its trail first: shape, colour and options of each. */
export const fallingStar = ([x, y, size]) => [
  [
    ribbon(xy([x + 70 * size, y - 120 * size, x + 34 * size, y - 56 * size, x, y]), 0.6, 4 * size, 10 * size),
    '#fff2b8',
    {alpha: 0.75, glow: 8, glowColor: '#ffc85a', shadow: 0},
  ],
  [star(x, y, 20 * size, 8 * size, 5), '#fffbe0', {glow: 18, glowColor: '#ffc85a', shadow: 0}],
];
