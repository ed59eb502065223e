// Light and grounds behind the evolved forms of the gravebell cards.
import {circle} from '../../../lib/draw.mjs';
import {beams, flat, many, shine} from '../kit.mjs';

/** A sun or moon, with its light over the whole picture. */
export const disc = (cut, at, radius, tone, glowColor) => {
  cut(...shine(at, radius * 4, tone, 'd0'), {add: true, ...flat});
  cut(circle(...at, radius), tone, {glow: radius / 2, glowColor, ...flat});
};

/** Light that spreads from a place over the whole picture. */
export const burst = (cut, next, at, tone, {far = 300, count = 14, alpha = 0.34} = {}) => {
  cut(...shine(at, far, tone, 'e0'), {add: true, ...flat});
  cut(beams(next, at, 700, count, 0, 2 * Math.PI, 0.06), tone, {alpha, ...flat});
};

export const cloud = (cut, [x, y], size, tone = '#ffffff') =>
  cut(
    many(5, (i) => circle(x + (i - 2) * 27 * size, y - (i % 2) * 18 * size, (i === 2 ? 34 : 26) * size)),
    tone,
    {shadow: 8},
  );
