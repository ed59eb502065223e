// What is behind the figures of several scenes. Also the camera of most evolved forms, and an umbrella.
import {circle, stroke} from '../../lib/draw.mjs';

import {beams, flat, many, shine} from './kit.mjs';
import {house} from './things.mjs';

/** Light that spreads from a place over the whole picture. */
export const burst = (cut, next, at, tone, {far = 300, count = 14, alpha = 0.34} = {}) => {
  cut(...shine(at, far, tone, 'e0'), {add: true, ...flat});
  cut(beams(next, at, 700, count, 0, 2 * Math.PI, 0.06), tone, {alpha, ...flat});
};

export const stars = (cut, next, count, below) =>
  cut(
    many(count, () => circle(next() * 384, next() * below, 0.7 + next() * 1.5)),
    '#ffffff',
    {alpha: 0.85, ...flat},
  );

/** A cloud of five round puffs. */
export const cloud = (cut, [x, y], size, tone = '#ffffff') =>
  cut(
    many(5, (i) => circle(x + (i - 2) * 27 * size, y - (i % 2) * 18 * size, (i === 2 ? 34 : 26) * size)),
    tone,
    {shadow: 8},
  );

/** A small cloud with a flat lower side. */
export const flatCloud = (cut, at, size, tone = '#ffffff') =>
  cut(
    'M-74 18C-92 18 -92 -8 -68 -8C-66 -34 -32 -42 -18 -24C-4 -52 44 -46 44 -14C66 -22 88 -6 78 10C76 16 70 18 62 18Z',
    tone,
    {at, size, shadow: 6},
  );

/** Clouds as you see them from above: from the height y down to the picture's end. size: of their waves. */
export function cloudSea(cut, next, y, tone, {size = 1} = {}) {
  const count = Math.ceil(440 / (46 * size));
  const puff = (i) => {
    const r = (30 + next() * 22) * size;
    return circle(-20 + i * 46 * size, y + r * 0.6 + next() * 16 * size, r, r * 0.8);
  };
  cut(`M-30 ${y + 36 * size}H414V560H-30Z${many(count, puff)}`, tone, {shadow: 10});
}

/** A row of houses from one side to the other. */
export const town = (cut, y, size, tone) => {
  for (let i = 0; i < 9; i++) house(cut, [8 + i * 46, y + (i % 3) * 5], size * (i % 2 ? 1.15 : 0.9), tone);
};

export const firework = (cut, at, far, tone) => {
  const own = cut.in({at});
  const end = (i, part) => [Math.cos(i * 0.524) * far * part, Math.sin(i * 0.524) * far * part];
  own(many(12, (i) => stroke([end(i, 0.4), end(i, 0.85)], 3.4)) + many(12, (i) => circle(...end(i, 1), 4.4)), tone, {
    glow: 10,
    ...flat,
  });
};

/** A sun or moon, with its light over the whole picture. */
export const disc = (cut, at, radius, tone, glowColor) => {
  cut(...shine(at, radius * 4, tone, 'd0'), {add: true, ...flat});
  cut(circle(...at, radius), tone, {glow: radius / 2, glowColor, ...flat});
};

/** An umbrella from the side. Its hem runs between two places; bow: how far each panel's hem hangs down. */
export const canopy = (cut, {top, hem, from, to, tones, bow = -24}) => {
  const middle = (from + to) / 2;
  const wide = (to - from) / tones.length;
  const bend = (x) => middle + (x - middle) * 0.94;
  tones.forEach((tone, i) => {
    const [left, right] = [from + i * wide, from + (i + 1) * wide];
    const panel =
      `M${middle} ${top}Q${bend(left)} ${top + 22} ${left} ${hem}` +
      `Q${(left + right) / 2} ${hem + bow} ${right} ${hem}Q${bend(right)} ${top + 22} ${middle} ${top}Z`;
    cut(panel, tone, {shadow: 8});
  });
};
