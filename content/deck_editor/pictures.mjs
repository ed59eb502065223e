// Pictures of the deck editor: the stage of each class with its leader, the table and the tray, and the panel with its
// buttons.
import {CLASSES} from '../art/goods.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, color, down, mix, noise2, Picture, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';
import {many} from '../art/ribbons.mjs';
import {figure, stage} from './stage.mjs';

/** The ground below the table: dark felt, and the table's shadow. */
function counter(w = 850, h = 180) {
  const p = new Picture(w, h, down(0, h, '#191030', '#20143a', '#150d28'));
  return p.fill(rect(0, 0, w, 12), down(0, 12, '#05020ee0', '#05020e00'));
}
/** The place of a card in the tray. Light falls into it from above. */
function slot(w = 128, h = 192) {
  const p = new Picture(w, h);
  const sheet = (by) => rect(3 + by, 3 + by, w - 6 - 2 * by, h - 6 - 2 * by, 14 - by);
  p.fill(sheet(0), down(0, h, '#0a0618', '#5a4480'));
  p.fill(sheet(2), down(0, h, '#0e0820', '#21163c', '#2c1f4e'));
  return {picture: p, border: [30, 60, 30, 60]};
}

const CLOTHS = ['#2a8450', '#b8303a', '#6040c0', '#c44c22', '#50509c', '#a42450', '#b07a1e', '#1a8088'];
const BLEED = 2; // drawn on both sides of the cloth, so that repeated pieces have no seams
/** The cloth on the table, as wide as a card's place, which is embroidered on it. Light falls on its far edge. */
function cloth(tone, w = 220, h = 370) {
  const p = new Picture(w + 2 * BLEED, h, down(0, h, blend(tone, '#ffd9a0', 0.16), tone, blend(tone, '#1a0620', 0.4)));
  const place = {x: BLEED + w / 2, y: 152};
  const thread = blend(tone, '#ffe0a0', 0.55);
  p.fill(rect(-97, -131, 194, 262, 14), blend(tone, '#1a0620', 0.5), {place, alpha: 0.3});
  const stitches = (from, to, at) =>
    many(Math.floor((to - from) / 18), (i) => at(from + i * 18 + (((to - from) % 18) + 8) / 2));
  const sides = [-1, 1].map(
    (s) =>
      stitches(-84, 84, (x) => rect(x, s * 125 - 1.5, 10, 3, 1.5)) +
      stitches(-118, 118, (y) => rect(s * 91 - 1.5, y, 3, 10, 1.5)),
  );
  p.fill(sides.join('') + star(0, 0, 30, 9, 4), thread, {place, alpha: 0.55});
  const cord = (y, high) => {
    p.fill(rect(0, y - 2, w + 2 * BLEED, high + 6), '#1a0620', {alpha: 0.4});
    p.fill(rect(0, y, w + 2 * BLEED, high), down(y, y + high, '#fff2c8', '#f0bc62', '#a86c30'));
  };
  cord(0, 5);
  cord(h - 10, 8);
  return {picture: p};
}

const card = (x, y, turn) => {
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  return polygon(
    xy([-12, -17, 12, -17, 12, 17, -12, 17]).map(([a, b]) => [x + a * cos - b * sin, y + a * sin + b * cos]),
  );
};
const arrow = (s) => polygon(xy([0, -15 * s, 14, 1 * s, 5, 1 * s, 5, 14 * s, -5, 14 * s, -5, 1 * s, -14, 1 * s]));
// Signs around (0, 0), about 44 wide: a shape, and what is cut out of it.
const SIGNS = {
  cards: [card(-7, 1, -0.26) + card(8, 1, 0.2), star(8, 1, 8, 3, 4)],
  filter: ['M-20 -18H20L6 1V19L-6 13V1Z'],
  wand: [
    stroke(xy([-17, 18, 6, -5]), 6) + star(11, -10, 13, 4.6, 4) + star(-11, -9, 8, 2.8, 4) + star(13, 12, 7, 2.4, 4),
  ],
  missing: [card(0, 0, 0), stroke(xy([0, -8, 0, 8]), 4) + stroke(xy([-7, 0, 7, 0]), 4)],
  in: [arrow(1)],
  out: [arrow(-1)],
};
function sign([shape, cut]) {
  const p = new Picture(56, 56);
  const place = {x: 28, y: 27};
  p.fill(shape, down(4, 52, '#fff8e0', '#f0c987'), {place, shadow: 4});
  return {picture: cut ? p.fill(cut, '#2a1a44', {place}) : p};
}
/** A quiet button of the panel. */
function key(...tones) {
  const [w, h] = [96, 64];
  const p = new Picture(w, h);
  p.fill(rect(3, 3, w - 6, h - 8, 12), '#0c0824', {alpha: 0.6, shadow: 3});
  p.fill(rect(3, 3, w - 6, h - 8, 12), down(0, h, ...tones.slice(0, 2)));
  p.fill(rect(5, 5, w - 10, h - 12, 10), down(0, h, ...tones.slice(2)));
  return {picture: p, border: [24, 24, 24, 24]};
}
/** The ground of the deck's numbers: night, in a thin frame of bronze. */
function panel(size = 160) {
  const p = new Picture(size, size);
  const sheet = (by) => rect(6 + by, 4 + by, size - 12 - 2 * by, size - 14 - 2 * by, 18 - by);
  p.fill(sheet(0), '#0a0620', {shadow: 10});
  p.fill(sheet(0), down(0, size, '#f0cc94', '#9a6a54'));
  p.fill(sheet(2.6), down(0, size, '#2c265e', '#1a1742'));
  return {picture: p, border: [40, 40, 40, 40]};
}

/** The tray's front, with the collection's buttons. */
function rail(w = 32, h = 96) {
  const p = new Picture(w, h, down(0, h, '#39306a', '#241f4c', '#141230'));
  p.fill(rect(0, 0, w, 3), '#e8c088').fill(rect(0, 3, w, 2), '#0c0a22', {alpha: 0.5});
  return {picture: p, border: [4, 8, 4, 8]};
}

export const ATLASES = {
  'app/Atlas/DeckTools': () => {
    const {picture, sprites} = atlasOf({
      slot: slot(),
      panel: panel(),
      rail: rail(),
      ...Object.fromEntries(CLOTHS.map((tone, i) => [`cloth_${i + 1}`, cloth(tone)])),
      btn_common_01_s_off: key('#6a60a8', '#4a4284', '#4a4288', '#383070'),
      btn_common_03_s_off: key('#ffe9b0', '#c08a48', '#d89a48', '#8a5a24'),
      ...Object.fromEntries(Object.entries(SIGNS).map(([name, parts]) => [name, sign(parts)])),
    });
    for (const i of CLOTHS.keys()) {
      const {rect} = sprites[`cloth_${i + 1}`];
      rect[0] += BLEED;
      rect[2] -= 2 * BLEED;
    }
    return {png: picture.png(), index: {texture: 'Atlas/DeckTools_image', scale: SCALE, sprites}};
  },
};
export const PICTURES = {
  'app/Images/DeckEditor/counter.png': () => counter(),
  ...Object.fromEntries(
    CLASSES.flatMap((_, i) => [
      [`app/Images/DeckEditor/stage_0${i + 1}.png`, () => stage(i + 1)],
      [`app/Images/DeckEditor/leader_0${i + 1}.png`, () => figure(i + 1)],
    ]),
  ),
};
