// Long clothes for people that are drawn down to the knees. Their members are those in story_clothes.mjs.
import {blend, circle, star, stroke, xy} from '../lib/draw.mjs';

import {flat, many, ribbon} from './card_scenes/kit.mjs';
import {belt, both, folds, NIGHT} from './cloth.mjs';
import {GOLD} from './leader_looks.mjs';
import {WARDROBE} from './wardrobe.mjs';

/** A bodice with an open neck, a belt, and a skirt of long leaves. */
export const gown = (palette) => (cut, c) => {
  cut('M-42 50C-56 110 -86 190 -104 270H104C86 190 56 110 42 50Z', c.dark, {shadow: 10});
  const leaf = (x, lean, long, tone) => {
    const at = [x, 46];
    const way = {at, turn: lean};
    cut(`M-15 0C-30 50 -30 ${long - 60} 0 ${long}C30 ${long - 60} 30 50 15 0Z`, tone, {...way, shadow: 7});
    cut(`M-1.4 8H1.4L0.6 ${long - 22}H-0.6Z`, blend(tone, '#fff0b0', 0.5), {...way, shadow: 0, alpha: 0.7});
  };
  const pale = blend(c.middle, c.light, 0.3);
  for (const [x, lean, long, tone] of [
    [36, -0.42, 190, c.middle],
    [-36, 0.42, 190, c.middle],
    [24, -0.22, 210, pale],
    [-24, 0.22, 210, pale],
    [0, 0, 226, c.light],
  ])
    leaf(x, lean, long, tone);
  cut(
    'M-12 -96H12L14 -68C18 -62 28 -60 38 -58L0 -10L-38 -58C-28 -60 -18 -62 -14 -68Z',
    blend(c.skin, '#8a3a4a', 0.08),
    {shadow: 0},
  );
  cut('M-12 -90H12L13 -72C4 -64 -6 -64 -13 -74Z', blend(c.skin, '#7a2a4a', 0.5), {shadow: 0, alpha: 0.5});
  cut(
    'M-34 -60C-52 -56 -64 -46 -66 -30C-60 -8 -54 6 -48 22C-43 36 -41 44 -43 56H43C41 44 43 36 48 22C54 6 60 -8 66 -30C64 -46 52 -56 34 -60L0 -14Z',
    c.middle,
    {shadow: 9},
  );
  cut('M-18 -38L0 -14L18 -38L24 56H-24Z', c.light, {shadow: 4});
  WARDROBE[palette].trim(cut, c);
  cut(both('M34 -62L0 -16L0 0L46 -54Z'), c.accent, {shadow: 5});
  cut('M-46 40C-16 50 16 50 46 40L48 57C16 68 -16 68 -48 57Z', blend(c.accent, '#3a1420', 0.35), {shadow: 6});
  cut(circle(0, 55, 13), GOLD, {shadow: 4});
  cut(star(0, 55, 9, 3.4, 4), c.accent, {shadow: 0});
  cut(circle(0, -10, 10), '#ffe7a8', {glow: 9, glowColor: c.accent});
  cut(star(0, -10, 7.5, 3, 4), c.accent, {shadow: 0});
};

/** Petals around a small ghost, with bells on their ends. */
export const petals = {
  dress(cut, c) {
    cut('M-70 190C-50 250 -30 290 -60 330H60C30 290 50 250 70 190Z', c.light, {alpha: 0.5, ...flat});
    cut(
      'M-22 -62C-50 -52 -50 -6 -62 40C-84 110 -138 140 -156 196C-138 218 -116 214 -102 198C-86 224 -58 224 -44 200C-28 226 28 226 44 200C58 224 86 224 102 198C116 214 138 218 156 196C138 140 84 110 62 40C50 -6 50 -52 22 -62Z',
      c.middle,
      {shadow: 12, strands: folds([-30, 20, -130, 9, -10, 40, -60, 9, 10, 40, 60, 9, 30, 20, 130, 9], NIGHT, 0.3)},
    );
    cut(
      'M-18 -58C-40 -30 -40 20 -52 50C-66 96 -96 120 -104 160C-84 176 -64 168 -52 154C-34 178 34 178 52 154C64 168 84 176 104 160C96 120 66 96 52 50C40 20 40 -30 18 -58Z',
      blend(c.middle, c.light, 0.5),
      {shadow: 8, strands: folds([-16, 20, -60, 6, 16, 20, 60, 6], c.middle, 0.6)},
    );
    for (const [x, y] of xy([-129, 210, -73, 216, 0, 218, 73, 216, 129, 210])) {
      cut(`M${x} ${y - 8}C${x + 12} ${y - 8} ${x + 10} ${y + 8} ${x + 16} ${y + 18}H${x - 16}C${x - 10} ${y + 8} ${x - 12} ${y - 8} ${x} ${y - 8}Z`, GOLD, {shadow: 4}); // prettier-ignore
      cut(circle(x, y + 20, 4), '#8a6030', flat);
    }
    cut(ribbon(xy([-34, 8, 0, 18, 34, 8]), 8, 10, 8), c.accent, {shadow: 4});
  },
  shoulder(cut, c) {
    const petal = 'M4 -74C40 -90 84 -66 92 -22C78 -10 66 -16 58 -6C46 -18 34 -12 26 -2C12 -14 4 -44 4 -74Z';
    cut(petal, blend(c.middle, c.light, 0.8), {shadow: 8});
    cut(ribbon(xy([14, -66, 40, -46, 58, -14]), 2, 6, 2) + ribbon(xy([10, -56, 20, -34, 27, -10]), 2, 5, 2), c.middle, {
      alpha: 0.6,
      ...flat,
    });
  },
};

/** Many narrow pleats, and a golden stole. */
export const pleats = {
  leans: 0.5,
  dress(cut, c) {
    const shade = blend(c.light, '#6a5ab0', 0.5);
    const lines = Array.from({length: 9}, (_, i) => [(i - 4) * 11, 10 + Math.abs(i - 4) * 6, (i - 4) * 23, 5]).flat();
    cut(
      'M-26 -66C-58 -60 -66 -20 -54 26C-60 120 -90 230 -112 312H112C90 230 60 120 54 26C66 -20 58 -60 26 -66Z',
      c.light,
      {shadow: 12, strands: folds(lines, shade, 0.44)},
    );
    cut('M-14 -92H14L20 -58C8 -46 -8 -46 -20 -58Z', blend(c.skin, '#8a3a4a', 0.2), {shadow: 2});
    WARDROBE.lumen.trim(cut, c);
    belt(cut, 20, 56, 14, GOLD);
    cut(star(0, 36, 20, 9, 12), '#fff3c0', {glow: 9, glowColor: c.accent});
  },
  shoulder(cut, c) {
    cut('M16 -74C58 -82 92 -60 106 -20C98 -8 88 -12 82 -4C70 -16 56 -12 46 -18C42 -44 30 -62 16 -74Z', GOLD, {
      shadow: 7,
    });
    cut('M20 -70C56 -74 82 -56 94 -26C74 -34 60 -30 50 -32C46 -50 34 -62 20 -70Z', '#fffbea', {shadow: 3});
    cut(circle(74, -46, 7), c.accent, {glow: 7});
  },
};

/** A winter coat with fur along its edges. */
export const furs = {
  dress(cut, c) {
    const shade = blend(c.middle, NIGHT, 0.5);
    cut(
      'M-28 -66C-64 -58 -72 -16 -58 36C-72 140 -112 236 -132 312H132C112 236 72 140 58 36C72 -16 64 -58 28 -66Z',
      c.middle,
      {shadow: 12, strands: folds([-36, 40, -84, 10, -40, 90, -112, 9, 36, 40, 84, 10, 40, 90, 112, 9], shade, 0.4)},
    );
    const flower = (x, y, size) =>
      many(6, (i) => {
        const [cos, sin] = [Math.cos((i * Math.PI) / 3) * size, Math.sin((i * Math.PI) / 3) * size];
        return stroke(xy([x, y, x + cos, y + sin]), 3.4);
      });
    cut(flower(-50, 130, 17) + flower(54, 116, 15) + flower(-70, 190, 14) + flower(78, 184, 18), '#f6fdff', flat);
    const fur = (x, low) => many(32, (i) => circle(x + (i * low) / 31, -30 + i * 11, 14 + (i % 3) * 2));
    cut(fur(-4, -10) + fur(8, 10), '#f8fcff', {shadow: 6});
    belt(cut, 22, 60, 16, c.dark);
    cut(circle(0, 42, 12), c.accent, {glow: 8});
  },
  shoulder(cut) {
    const tufts = xy([
      12, -66, 30, -72, 50, -70, 68, -62, 84, -48, 94, -30, 78, -26, 60, -36, 42, -44, 24, -48, 8, -48,
    ]);
    cut(tufts.map(([x, y], i) => circle(x, y, 17 + (i % 3) * 2)).join(''), '#f4f8ff', {shadow: 8});
    cut(tufts.slice(0, 6).map(([x, y]) => circle(x - 2, y + 1, 9)).join(''), '#ffffff', {alpha: 0.8, ...flat}); // prettier-ignore
  },
};
