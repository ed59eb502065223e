// Clothes that the leaders of each class wear over their cloaks. shoulder: drawn on the right shoulder over the arm,
// and mirrored on the left; trim: on the breast, around the middle of the body.
import {blend, circle, polygon, star, stroke, xy} from '../lib/draw.mjs';

import {mirror, moved} from './paper.mjs';

const GOLD = '#e6bd62';
const PALE = '#fff1cc';
const flat = {shadow: 0};
const both = (path) => path + mirror(path);
const LEAF = 'M0 0C13 8 14 28 0 46C-14 28 -13 8 0 0Z';
const VEIN = 'M-1 3L1 3L0.5 39L-0.5 39Z';
/** Leaves or feathers in two overlapping rows. */
const plumes = (tones, vein) => (cut) => {
  cut('M30 -71C62 -68 92 -48 99 -20C84 -8 66 -8 50 -14C48 -34 42 -56 30 -71Z', tones[0], {shadow: 7});
  for (const [x, y, turn, size, tone] of [
    [84, -38, -0.62, 0.88, 1],
    [72, -40, -0.34, 0.92, 0],
    [60, -40, -0.12, 0.92, 1],
    [48, -38, 0.08, 0.86, 0],
    [70, -58, -0.85, 0.92, 3],
    [60, -64, -0.52, 0.96, 2],
    [50, -68, -0.22, 0.96, 3],
    [39, -70, 0.02, 0.9, 2],
  ]) {
    cut(moved(LEAF, x, y, turn, size), tones[tone], {shadow: 4});
    cut(moved(VEIN, x, y, turn, size), vein, flat);
  }
};
/** A cape that ends above the elbow. */
export const cape = (cut, c) => {
  cut('M30 -70C62 -66 94 -46 101 -14C88 -4 66 -4 50 -12C48 -32 42 -54 30 -70Z', c.dark, {shadow: 7});
  cut('M101 -14C88 -4 66 -4 50 -12L49 -20C66 -12 86 -12 99 -22Z', c.accent, flat);
};

const SCALE = 'M-11 -6C-4 -9 4 -9 11 -6C11 5 5 11 0 13C-5 11 -11 5 -11 -6Z';
const CRESCENT = 'M5 -10C-9 -9 -9 9 5 10C-2 4 -2 -4 5 -10Z';
export const WARDROBE = {
  thorn: {
    shoulder: (cut, c) =>
      plumes(
        [blend(c.dark, c.middle, 0.6), blend(c.dark, c.middle, 0.8), c.middle, blend(c.middle, c.light, 0.35)],
        blend(GOLD, c.light, 0.3),
      )(cut),
    trim: (cut, c) => {
      cut(stroke(xy([0, -16, 7, 4, -6, 28, 7, 52, -6, 76, 5, 100, 0, 116]), 2.8), GOLD, flat);
      cut(
        [
          [4, 2, -1.1],
          [-4, 26, 1.1],
          [5, 50, -1.1],
          [-4, 74, 1.1],
          [4, 98, -1.1],
        ]
          .map(([x, y, turn]) => moved(LEAF, x, y, turn, 0.42))
          .join(''),
        c.middle,
        {shadow: 2},
      );
    },
  },
  banner: {
    shoulder: (cut) => {
      for (const [by, tone] of [
        [16, '#8d97b4'],
        [0, '#cdd4e4'],
      ]) {
        cut(`M32 -72C66 -74 100 -54 ${104 + by * 0.2} ${by - 24}C88 ${by - 12} 66 ${by - 12} 50 ${by - 20}Z`, tone, {
          shadow: 6,
        });
        cut(
          `M${104 + by * 0.2} ${by - 24}C88 ${by - 12} 66 ${by - 12} 50 ${by - 20}L49 ${by - 26}C66 ${by - 19} 86 ${
            by - 19
          } 102 ${by - 31}Z`,
          GOLD,
          flat,
        );
      }
      cut(star(76, -44, 9, 4, 5), GOLD, {shadow: 2});
    },
    trim: (cut, c) => {
      cut('M-44 -40C-20 -24 20 -24 44 -40L46 10C40 34 18 46 0 54C-18 46 -40 34 -46 10Z', '#cdd4e4', {shadow: 7});
      cut('M0 -28C16 -27 32 -32 44 -40L46 10C40 34 18 46 0 54Z', '#7f89a8', {shadow: 0, alpha: 0.6});
      cut('M-14 -10L14 -10L14 22L0 32L-14 22Z', c.accent, {shadow: 3});
      cut(star(0, 6, 10, 4.2, 5), PALE, flat);
    },
  },
  rune: {
    shoulder: (cut, c) => {
      cape(cut, c);
      cut(star(76, -40, 10, 3, 4) + star(60, -30, 5, 1.6, 4) + star(90, -26, 5, 1.6, 4), PALE, {
        glow: 8,
        glowColor: c.accent,
      });
    },
    trim: (cut, c) => {
      cut(both(stroke(xy([22, -30, 26, 30, 30, 116]), 2.4)), c.accent, flat);
      cut(
        xy([-1, 0, 1, 56])
          .map(([s, y]) => moved(s < 0 ? CRESCENT : mirror(CRESCENT), 0, y))
          .join('') + circle(0, 28, 9.5),
        c.middle,
        {shadow: 2},
      );
      cut(star(0, 84, 9, 3, 4), c.middle, flat);
    },
  },
  ember: {
    shoulder: (cut, c) => {
      const fur = 'M28 -74C64 -76 100 -52 109 -16L97 -18L94 0L82 -9L73 5L63 -9L53 1L49 -14C47 -34 40 -56 28 -74Z';
      cut(fur, '#7a4a34', {shadow: 7});
      cut(moved(fur, 7, -16, 0, 0.8), '#c99a68', {shadow: 4});
      cut(moved(LEAF, 66, -58, 2.5, 0.8), PALE, {shadow: 4, glowColor: c.accent});
    },
    trim: (cut, c) => {
      for (let row = 5; row >= 0; row--)
        for (const x of row % 2 ? [-11, 11] : [-22, 0, 22])
          cut(moved(SCALE, x, row * 16 - 18), blend(GOLD, c.middle, row % 2 ? 0.2 : 0.5), {shadow: 3});
      cut('M-64 76C-20 90 20 90 64 76L67 92C20 106 -20 106 -67 92Z', '#5a3020', {shadow: 4});
      cut(circle(0, 94, 13), GOLD, {shadow: 3});
    },
  },
  bell: {
    shoulder: (cut, c) =>
      [
        [14, c.dark],
        [0, c.middle],
        [-16, blend(c.middle, c.light, 0.55)],
      ].forEach(([by, tone]) => {
        const k = 1 + by * 0.008;
        cut(
          moved(
            'M30 -64C62 -64 92 -42 100 -14C94 -4 84 -4 80 -12C76 -2 64 -2 62 -12C58 -6 50 -6 46 -14C44 -32 38 -50 30 -64Z',
            34 * (1 - k),
            -60 * (1 - k) + by * 0.5,
            0,
            k,
          ),
          tone,
          {shadow: 5},
        );
      }),
    trim: (cut, c) => {
      cut(stroke(xy([-48, -22, -26, 2, 0, 10, 26, 2, 48, -22]), 3), GOLD, {shadow: 2});
      for (const [x, y] of xy([-27, 4, 0, 12, 27, 4])) {
        cut(moved('M0 0C9 0 9 10 13 19L-13 19C-9 10 -9 0 0 0Z', x, y), GOLD, {shadow: 3});
        cut(circle(x, y + 21, 3.4), '#8a6030', flat);
      }
      cut(star(0, 66, 14, 4, 4), c.accent, {glow: 8});
    },
  },
  dusk: {
    shoulder: (cut, c) => {
      cut('M28 -74C60 -72 96 -74 126 -62C108 -46 102 -26 100 -8C86 -16 66 -14 50 -10C48 -32 42 -56 28 -74Z', c.dark, {
        shadow: 7,
      });
      cut(
        'M126 -62C108 -46 102 -26 100 -8C86 -16 66 -14 50 -10L49 -16C66 -20 82 -22 95 -16C96 -30 100 -46 112 -58Z',
        GOLD,
        flat,
      );
      cut('M72 -50L82 -38L72 -26L62 -38Z', c.accent, {glow: 7});
    },
    trim: (cut, c) => {
      cut(both('M34 -58L86 -98C90 -70 76 -44 52 -36Z'), c.dark, {shadow: 7});
      cut(both('M38 -58L78 -88C80 -68 68 -48 50 -42Z'), c.accent, flat);
      for (const [y, wide] of xy([44, 20, 24, 26, 2, 30]))
        cut(
          `M0 ${y - 34}L${wide} ${y}C${wide * 0.7} ${y + 12} ${wide * 0.4} ${y + 2} ${wide * 0.3} ${y + 8}C${
            wide * 0.1
          } ${y + 14} ${-wide * 0.1} ${y + 14} ${-wide * 0.3} ${y + 8}C${-wide * 0.4} ${y + 2} ${
            -wide * 0.7
          } ${y + 12} ${-wide} ${y}Z`,
          '#fff6f2',
          {shadow: 4},
        );
      cut(circle(0, -16, 10), c.accent, {glow: 7});
    },
  },
  lumen: {
    shoulder: plumes(['#d9cfae', '#ece2c2', '#f6efd8', '#fffdf4'], GOLD),
    trim: (cut, c) => {
      cut(both('M24 -50C40 -42 46 -40 54 -44L61 114L48 121L36 114Z'), PALE, {shadow: 5});
      cut(both(stroke(xy([31, -38, 41, 112]), 2.4) + stroke(xy([50, -38, 56, 112]), 2.4)), c.accent, flat);
      cut(both(star(43, -4, 10, 5, 8) + star(46, 40, 10, 5, 8) + star(49, 84, 10, 5, 8)), GOLD, {shadow: 2});
    },
  },
  cog: {
    shoulder: (cut) => {
      cut('M30 -72C62 -70 94 -50 101 -18C88 -8 66 -8 50 -14C48 -34 42 -56 30 -72Z', '#7a4a30', {shadow: 7});
      cut('M98 -24C86 -15 66 -14 50 -20L49 -23C66 -17 84 -18 97 -28Z', '#e0b080', flat);
      cut(star(74, -42, 17, 12, 9), GOLD, {shadow: 4});
      cut(circle(74, -42, 7), '#7a4a30', flat);
    },
    trim: (cut, c) => {
      cut('M-40 4L40 4L55 106C40 122 -40 122 -55 106Z', '#8a5a3a', {shadow: 6});
      cut(both('M30 -56L42 -50L40 12L26 12Z'), '#6a4028', {shadow: 4});
      cut(both(circle(33, 12, 6)), GOLD, {shadow: 2});
      cut('M-24 44L24 44L22 80C10 88 -10 88 -22 80Z', '#6a4028', {shadow: 4});
      cut(polygon(xy([-12, 26, -6, 26, -6, 52, -12, 52])), c.accent, flat);
      cut(polygon(xy([2, 20, 16, 24, 14, 30, 10, 29, 6, 52, 0, 51])), '#cdd4e4', {shadow: 2});
    },
  },
};
