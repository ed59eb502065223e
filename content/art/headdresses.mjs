// Headdresses that leaders only wear in battles and at home. The others are in puppets.mjs and story_looks.mjs.
import {blend, circle, star, xy} from '../lib/draw.mjs';

/** Leaves in two rows, with berries between them. */
export const wreath = (cut, c) => {
  const leaf = 'M0 4C13 -7 13 -25 0 -40C-13 -25 -13 -7 0 4Z';
  const vein = 'M-1 0H1L0.4 -33H-0.4Z';
  const put = (at, turn, tone) => {
    cut(leaf, tone, {at, turn, shadow: 5});
    cut(vein, blend(tone, '#f6ffc0', 0.6), {at, turn, shadow: 0, alpha: 0.8});
  };
  for (const [x, y, turn] of [
    [-48, -52, -1.4],
    [48, -52, 1.4],
    [-38, -66, -0.9],
    [38, -66, 0.9],
    [-21, -76, -0.45],
    [21, -76, 0.45],
    [0, -80, 0],
  ])
    put([x, y], turn, blend(c.middle, c.dark, 0.42));
  for (const [x, y, turn] of [
    [-46, -56, -1.1],
    [46, -56, 1.1],
    [-31, -69, -0.7],
    [31, -69, 0.7],
    [-12, -76, -0.24],
    [12, -76, 0.24],
  ])
    put([x, y], turn, blend(c.middle, '#d8f08a', 0.22));
  cut(
    xy([-41, -57, -24, -69, 24, -69, 41, -57])
      .map(([x, y]) => circle(x, y, 4))
      .join(''),
    '#ffc25a',
    {shadow: 4},
  );
  cut(star(0, -73, 13, 6.5, 5), '#fff0c0', {shadow: 5});
  cut(circle(0, -73, 4.4), c.accent, {shadow: 0});
};
/** Five large leaves. */
export const leafCrown = (cut, c) => {
  const leaf = 'M0 8C26 -8 28 -44 0 -70C-28 -44 -26 -8 0 8Z';
  for (const [x, y, turn, tone] of [
    [-42, -52, -1.25, 0.35],
    [44, -54, 1.25, 0.35],
    [-24, -70, -0.62, 0],
    [27, -71, 0.62, 0],
    [1, -74, 0, -0.3],
  ]) {
    const at = {at: [x, y], turn};
    cut(leaf, tone < 0 ? blend(c.middle, '#d8f08a', -tone) : blend(c.middle, c.dark, tone), {...at, shadow: 7});
    cut('M-2 4H2L0.6 -58H-0.6Z', blend(c.middle, '#f6ffc0', 0.6), {...at, shadow: 0, alpha: 0.8});
  }
  cut(circle(1, -70, 11), '#e8483c', {shadow: 5});
};
/** A pointed hat whose tip has fallen over. A higher one would reach the buttons. */
export const foldedHat = (cut, c) => {
  cut('M-104 -46C-56 -78 56 -78 108 -40C60 -34 -56 -34 -104 -46Z', c.dark, {shadow: 9});
  cut('M-50 -58C-46 -100 -20 -130 18 -132C56 -134 92 -112 104 -70C84 -92 62 -98 46 -90C50 -80 52 -68 52 -56C20 -70 -20 -70 -50 -58Z', c.middle); // prettier-ignore
  cut('M46 -90C36 -104 20 -112 2 -110C22 -104 36 -92 42 -74Z', c.dark, {shadow: 0, alpha: 0.4});
  cut('M-50 -60C-18 -74 18 -74 52 -58L50 -72C18 -88 -16 -88 -46 -74Z', c.accent, {shadow: 2});
  cut(star(-12, -100, 14, 5, 4), '#fff2c4', {glow: 12, glowColor: c.accent});
};
