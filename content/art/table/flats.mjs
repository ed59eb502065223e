// The flat at the left of the stage: painted paper with the largest thing of a place. It is calm and pale, because
// stage_theatre.mjs gives it the colour of the stage's light.
import {blend, circle, Picture, polygon, rect, xy} from '../../lib/draw.mjs';
import {paintOn} from '../card_paint.mjs';
import {puffs} from '../card_scenes/emberclaw/things.mjs';
import {cutter, FLAME, flat, many} from '../card_scenes/kit.mjs';

import {coarse, number} from './field.mjs';

const SCALE = 1.2; // pixels for each unit of the drawings below, which are 440 x 430
export const FLAT = [440 * SCALE, 430 * SCALE];
const LIGHT = {tint: '#ffe0c0', way: [0.9, -0.45], strong: 0.8, wide: 3, shade: '#1a0c48'}; // from the right

const [PALE, MIDDLE, DARK] = ['#e4dcf2', '#bcb2d6', '#9086b4'];
const BANK = 'M-20 430V372C60 340 150 352 230 378C310 366 390 396 440 430Z';
const bank = (cut) => cut(BANK, DARK, {shadow: 10});
const windows = (cut, places, [w, h] = [20, 34]) =>
  cut(places.map(([x, y]) => rect(x - w / 2, y, w, h, w / 2)).join(''), '#ffe2a8', {
    glow: 12,
    glowColor: FLAME,
    ...flat,
  });
/** A tower with a pointed roof. at: the middle of its foot. */
const tower = (cut, [x, foot], [wide, high], tone, roof) => {
  const [half, top] = [wide / 2, foot - high];
  cut(rect(x - half, top, wide, high), tone, {shadow: 9});
  cut(polygon(xy([x - half - 10, top + 4, x, top - wide * 1.5, x + half + 10, top + 4])), roof, {shadow: 8});
};
const tree = (cut, x, foot, high, r, tone) => {
  const top = foot - high;
  const trunk = `M${x - r * 0.13} ${top}C${x - r * 0.16} ${foot - 60} ${x - r * 0.2} ${foot - 20} ${x - r * 0.36} ${foot}`;
  cut(
    `${trunk}H${x + r * 0.36}C${x + r * 0.2} ${foot - 20} ${x + r * 0.16} ${foot - 60} ${x + r * 0.13} ${top}Z`,
    DARK,
    {shadow: 9},
  );
  const crown = (by) =>
    many(8, (i) => circle(x + Math.cos(i * 0.785) * r * 0.7, top + Math.sin(i * 0.785) * r * 0.54, r * by)) +
    circle(x, top, r * 0.8);
  cut(crown(0.48), tone, {shadow: 14});
  cut(crown(0.46), blend(tone, '#ffffff', 0.2), {at: [r * 0.1, -r * 0.12], size: 1, shadow: 0});
};

/** By stage. */
const LANDS = {
  1: (cut) => {
    tree(cut, 300, 400, 190, 84, MIDDLE);
    tree(cut, 140, 412, 262, 126, PALE);
  },
  2: (cut) => {
    tower(cut, [280, 410], [64, 190], MIDDLE, DARK);
    cut('M130 410V270H150V256H172V270H196V256H218V270H250V410Z', MIDDLE, {shadow: 8});
    tower(cut, [130, 410], [104, 240], PALE, '#b890c0');
    windows(cut, xy([130, 210]));
  },
  3: (cut) => {
    const smoke = [
      [160, 66, 40],
      [214, 40, 52, 42],
      [284, 24, 58, 40],
    ];
    puffs(cut, smoke, DARK);
    cut('M-60 430L116 128C134 116 186 116 204 128L410 430Z', MIDDLE, {shadow: 12});
    cut(
      'M116 128C134 116 186 116 204 128L222 156C206 176 200 220 186 262C170 286 164 200 152 184C142 214 130 190 102 152Z',
      '#ffb060',
      {glow: 18, glowColor: '#ff6a3a', ...flat},
    );
  },
  4: (cut) => {
    cut(rect(167, 36, 6, 60), DARK, {shadow: 3});
    cut('M173 38C200 30 214 54 244 42L232 60L244 78C214 86 200 62 173 72Z', '#f09aa4', {shadow: 5});
    cut('M170 84C214 160 284 216 352 244V420H-12V244C56 216 126 160 170 84Z', PALE, {shadow: 14});
    for (const [left, right] of xy([284, 326, 214, 250, 126, 90, 56, 14]))
      cut(`M170 84L${left} 244V420H${right}V244Z`, '#e8a0ac', {shadow: 3});
    cut(
      `M170 84C214 160 284 216 352 244${many(6, (i) => `Q${322 - 60 * i} 296 ${292 - 60 * i} 246`)}C56 216 126 160 170 84Z`,
      '#e08c9c',
      {shadow: 8},
    );
  },
  5: (cut) => {
    cut('M26 190L176 84L326 190Z', PALE, {shadow: 10});
    cut(rect(30, 184, 292, 24, 4), MIDDLE, {shadow: 8});
    cut(rect(50, 208, 252, 210), DARK, flat);
    for (const x of [64, 138, 214, 288]) cut(rect(x - 20, 206, 40, 200), PALE, {shadow: 8});
  },
  6: (cut) => {
    const house = (x, wide, high, tone) => {
      const top = 412 - high;
      cut(rect(x - wide / 2, top, wide, high), tone, {shadow: 9});
      cut(polygon(xy([x - wide * 0.62, top + 6, x, top - wide * 0.8, x + wide * 0.62, top + 6])), '#a888b8', {
        shadow: 8,
      });
    };
    cut(rect(276, 130, 28, 90), DARK, {shadow: 6});
    house(262, 130, 170, MIDDLE);
    house(124, 160, 220, PALE);
    windows(cut, xy([94, 234, 154, 234, 262, 282]), [30, 46]);
  },
  7: (cut) => {
    cut('M284 410L292 120H332L342 410Z', MIDDLE, {shadow: 9});
    cut(rect(286, 112, 52, 18, 4), DARK, {shadow: 4});
    cut(rect(40, 206, 216, 210), PALE, {shadow: 10});
    cut('M124 130L226 26L258 58L166 160Z', '#e8c490', {shadow: 7});
    cut('M28 212C42 82 254 82 268 212Z', MIDDLE, {shadow: 9});
    windows(cut, xy([200, 284]), [44, 64]);
  },
  9: (cut) => {
    const tones = [MIDDLE, '#d8bcd0', PALE];
    [
      [290, 140, 100],
      [196, 214, 108],
      [76, 264, 130],
    ].forEach(([x, high, wide], i) => {
      const top = 412 - high;
      cut(rect(x - wide / 2, top, wide, high), tones[i], {shadow: 9});
      cut(polygon(xy([x - wide * 0.62, top + 6, x, top - wide * 0.8, x + wide * 0.62, top + 6])), '#c888a4', {
        shadow: 8,
      });
    });
    windows(cut, xy([196, 232, 290, 300]), [24, 38]);
  },
};

/** The land of a stage. */
export function flatOf(id) {
  const picture = paintOn(new Picture(...FLAT), {light: LIGHT, size: SCALE}, (sheet) => {
    const cut = cutter(sheet, {x: 0, y: 0, scale: SCALE}, LIGHT);
    LANDS[id](cut);
    bank(cut);
  });
  return coarse(picture);
}

export const PICTURES = Object.fromEntries(
  Object.keys(LANDS).map((id) => [`Bg/3DField${number(id)}/flat.png`, () => flatOf(id)]),
);
