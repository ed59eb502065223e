// Pictures of the deck editor: the stage of each class with its leader, the counter with the collection, and the signs
// of the buttons for the deck.
import {CLASSES} from '../art/goods.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, color, down, mix, noise2, Picture, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';
import {figure, stage} from './stage.mjs';

/** The wooden counter below the cloth, in soft lamplight. */
function counter(w = 1700, h = 370) {
  const p = new Picture(w, h);
  const grain = noise2(5);
  const wood = ['#74483a', '#472a2b', '#211319'].map(color);
  const board = 71;
  p.each((x, y) => {
    const row = Math.floor(y / board);
    const vein = grain(x / 110 + row * 37, y / 3.5, 1) - 0.5;
    const isSeam = y % board < 2;
    const far = Math.hypot((x - w / 2) / (w * 0.36), (y - 70) / (h * 0.9));
    const [from, to, t] = far < 0.6 ? [wood[0], wood[1], far / 0.6] : [wood[1], wood[2], Math.min(1, far / 0.6 - 1)];
    const light = (1 + vein * 0.16) * (isSeam ? 0.8 : 1);
    return mix(from, to, t).map((part, i) => (i < 3 ? part * light : 1));
  });
  return p.fill(rect(0, 0, w, 44), down(0, 44, '#0c0410f0', '#0c041090', '#0c041000')); // the cloth's shadow
}

const CLOTHS = ['#2f8a52', '#c0323a', '#6a48c8', '#d0562a', '#5a5aa8', '#b02858', '#c08a24', '#1f8a94'];
const BLEED = 2; // drawn on both sides of the cloth, so that repeated pieces have no seams
/** The festive cloth on which the deck lies, as wide as a card's place. It is repeated along the whole row. */
function cloth(tone, w = 214, h = 144) {
  const p = new Picture(w + 2 * BLEED, h);
  const place = {x: BLEED, y: 0};
  const scallops = (by) => {
    const foot = h - 34 - by;
    const arcs = [-1, 0, 1, 2].map((i) => {
      const [from, to] = [i, i + 1].map((n) => (n * w) / 2);
      return `C${from + 8} ${foot + 28} ${to - 8} ${foot + 28} ${to} ${foot}`;
    });
    return `M${-w / 2} ${2 + by}V${foot}${arcs.join('')}V${2 + by}Z`;
  };
  p.fill(scallops(0), '#ffe9a8', {place, shadow: 8});
  p.fill(scallops(4), down(0, h, blend(tone, '#ffffff', 0.12), tone, blend(tone, '#1a0620', 0.25)), {place});
  p.fill(scallops(10) + scallops(12.4), '#ffe9a8', {place: {...place, holes: true}, alpha: 0.8});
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
/** Lies behind the sign of an active filter. */
function disc(...tones) {
  const p = new Picture(92, 92);
  p.fill(circle(46, 45, 41), '#0c0618', {shadow: 7});
  p.fill(circle(46, 45, 40), down(4, 88, '#f0cc84', '#8a6258'));
  return {picture: p.fill(circle(46, 45, 37.6), down(4, 88, ...tones))};
}
/** Darkens the stage behind the cards, so that these shine. */
function dusk(w = 8, h = 256) {
  const p = new Picture(w, h);
  const soft = (t) => t * t * (3 - 2 * t);
  return {picture: p.each((_, y) => [0.045, 0.02, 0.08, 0.86 * soft(Math.min(1, y / (h * 0.72)))])};
}

export const ATLASES = {
  'app/Atlas/DeckTools': () => {
    const {picture, sprites} = atlasOf({
      dusk: dusk(),
      ...Object.fromEntries(CLOTHS.map((tone, i) => [`cloth_${i + 1}`, cloth(tone)])),
      btn_common_01_s_off: {picture: new Picture(92, 92)}, // signs of other buttons have no ground
      btn_common_03_s_off: disc('#d89a48', '#8a5a24'),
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
