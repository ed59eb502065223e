// Pictures of the deck editor: the stage of each class with its leader, the cloth with pockets for the deck's cards, the
// table below it, and the banner with the deck's numbers.
import {CLASSES} from '../art/goods.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, color, down, mix, Picture, polygon, random, rect, star, stroke, xy} from '../lib/draw.mjs';
import {many} from '../art/ribbons.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {banner} from './banner.mjs';
import {carrier} from './carriers.mjs';
import {chest} from './chest.mjs';
import {leader} from './leader.mjs';
import {stage} from './stage.mjs';

const CLOTHS = ['#2a8450', '#b8303a', '#6040c0', '#c44c22', '#50509c', '#a42450', '#b07a1e', '#1a8088'];
const [GOLD, BRONZE, DARK] = ['#fff2c8', '#a86c30', '#1a0620'];

/** The colour of the table below each class's cloth: calm, and unlike the cloth. */
const TABLES = ['#4a5a86', '#34618a', '#2f6c72', '#3a6284', '#3f6a68', '#2f6274', '#3c5c92', '#54568e'];
/**
 * The evening light on the table, which falls on it from above, past the leader. It is so soft that one pixel for 2.5
 * units is enough.
 */
function page(clan, w = 680, h = 200) {
  const {light, sky} = PALETTES[CLASSES[clan - 1]];
  const tone = TABLES[clan - 1];
  const tones = [
    [0, blend(light, '#ffb04c', 0.3)],
    [0.2, blend(sky[2], '#f08a3c', 0.3)],
    [0.4, blend(blend(sky[1], sky[2], 0.28), '#b05c54', 0.2)],
    [0.62, blend(tone, '#6a4a96', 0.6)],
    [0.8, blend(tone, '#3c58a0', 0.3)],
    [1, blend(tone, '#16224c', 0.4)],
    [1.6, '#101838'],
    [3, '#0c1230'],
  ].map(([t, c]) => [t, color(c)]);
  return new Picture(w, h).each((px, py) => {
    const [x, y] = [2.5 * (px + 0.5 - w / 2) + 70, 2.5 * (py + 0.5)]; // from the cloth's edge below the light
    const far = Math.hypot(x / 640, (y + 60) / 700);
    const i = tones.findIndex(([t]) => t > far) - 1;
    const [[from, near], [to, next]] = [tones[i], tones[i + 1]];
    return mix(near, next, (far - from) / (to - from));
  });
}
/** The planks of the table, as light and shade with sharp edges, and the shadow of the cloth above them. */
function boards(w = 2868, h = 844) {
  const p = new Picture(w, h);
  const next = random(5);
  const high = 126; // of a plank
  for (let y = -20, n = 0; y < h; y += high, n++) {
    for (let x = -next() * 700; x < w;) {
      const long = 800 + next() * 500;
      p.fill(rect(x, y, long, high), next() < 0.5 ? '#fff0d8' : '#060a1c', {alpha: 0.02 + 0.05 * next()});
      p.fill(rect(x, y, 3, high), '#060a1c', {alpha: 0.4});
      x += long;
    }
    p.fill(rect(0, y, w, 4), '#060a1c', {alpha: 0.45});
    p.fill(rect(0, y + 4, w, 2), '#fff0d8', {alpha: 0.2});
  }
  return p.fill(rect(0, 0, w, 70), down(0, 70, '#0a0618b0', '#0a061800'));
}
/** The table's front edge: a beam like the banner's pole. It carries the buttons of the collection. */
function foot(w = 1920, h = 96) {
  const p = new Picture(w, h);
  p.fill(rect(-20, 12, w + 40, h), '#1c1014', {shadow: 22});
  p.fill(rect(0, 12, w, h), down(12, h, '#8a5a3e', '#5c3a2c', '#3c2620', '#2a1a18'));
  return p.fill(rect(0, 12, w, 3), '#ffd9a0', {alpha: 0.8});
}

const PIECE = 220; // the width of a card's place
const WINDOW = {top: 14, height: 96, side: 6}; // in the cloth, for a card's face
const RIBBON = 118; // how far below the cloth's edge the ribbon with names starts
const FOOT = 174; // the cloth's lower edge
const BLEED = 2; // drawn on both sides of repeated pieces, so that they have no seams
const HEM = 6; // of gold, at the upper edge
/** The scallops of the cloth's lower edge, from the right to the left. */
const scallops = (y) =>
  [3, 2, 1, 0, -1, -2]
    .map((i) => [i + 1, i].map((n) => (n * PIECE) / 2))
    .map(([from, to]) => `C${from - 14} ${y + 13} ${to + 14} ${y + 13} ${to} ${y}`)
    .join('');
const windowShape = (by) => {
  const {top, height, side} = WINDOW;
  return rect(side + by, top + by, PIECE - 2 * (side + by), height - 2 * by, 14 - by);
};
/** The cloth from its hem to its lower edge, as wide as a card's place. It may have a window. y: where it starts */
function weave(p, tone, y, hole = '') {
  const place = {x: BLEED, y: -y, holes: true};
  const w = PIECE;
  const [body, low] = [blend(tone, DARK, 0.5), blend(tone, DARK, 0.58)];
  p.fill(rect(-w, HEM, 3 * w, RIBBON) + hole, down(HEM - y, RIBBON - y, body, low), {place});
  const ribbon = (by) => `M${-w} ${RIBBON + by}H${2 * w}V${FOOT - by}${scallops(FOOT - by)}Z`;
  p.fill(ribbon(0), down(RIBBON - y, FOOT - y, '#e8bc7c', '#c88c50'), {place});
  const lit = [blend(tone, DARK, 0.12), blend(tone, DARK, 0.34)];
  p.fill(ribbon(2.5), down(RIBBON - y, FOOT + 10 - y, ...lit), {place});
}
/** The cloth before the leader. Light falls on its upper edge, and the lower one ends in scallops. */
function cloth(tone, w = PIECE, h = 236) {
  const p = new Picture(w + 2 * BLEED, h);
  p.fill(`M${-w} 0H${2 * w}V${FOOT}${scallops(FOOT)}Z`, DARK, {place: {x: BLEED, y: 0}, shadow: 24});
  weave(p, tone, 0);
  p.fill(rect(0, 0, w + 2 * BLEED, HEM), down(0, HEM, GOLD, BRONZE));
  return {picture: p};
}
/** The place of a missing card. */
function slot(w = PIECE, h = RIBBON) {
  const p = new Picture(w, h);
  p.fill(windowShape(2), '#0c031048');
  return {picture: p.fill(windowShape(0) + windowShape(2), '#ffd9a040', {place: {holes: true}})};
}
/** A card's place in the cloth: its face is behind the window, its name on the ribbon. */
function pocket(tone) {
  const p = new Picture(PIECE + 2 * BLEED, FOOT + 12 - HEM);
  weave(p, tone, HEM, windowShape(0));
  const place = {x: BLEED, y: -HEM, holes: true};
  p.fill(windowShape(0) + windowShape(2), '#f0cf98', {place, alpha: 0.6});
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
/** A round key, named like other buttons: 03 is a filter that is active. */
function key(face, rim, size = 104) {
  const p = new Picture(size, size);
  const c = size / 2;
  p.fill(circle(c, c, c - 6), rim, {shadow: 6});
  return {picture: p.fill(circle(c, c, c - 8.5), down(6, size, ...face))};
}
const KEYS = {
  '01_s_off': [['#3a2f78', '#1a1844'], '#e8bc80'],
  '01_s_on': [['#1a1844', '#141034'], '#b08850'],
  '03_s_off': [['#d89a48', '#94602c'], '#ffe8b0'],
  '03_s_on': [['#94602c', '#6a3f20'], '#f0cf98'],
};
/** Behind the deck's numbers. */
function ground(size = 64) {
  const p = new Picture(size, size);
  const shape = (by) => rect(by, by, size - 2 * by, size - 2 * by, 18 - by);
  p.fill(shape(2), '#17143a', {alpha: 0.82});
  return {picture: p.fill(shape(2) + shape(4.5), '#c89a64', {place: {holes: true}}), border: [24, 24, 24, 24]};
}
/** A bar of the chart of costs. */
function bar(w = 48, h = 80) {
  const p = new Picture(w, h, down(0, h, '#ffe9a0', '#ffc24e', '#e8923a'));
  return {picture: p.fill(rect(0, 0, 6, h), '#ffffff', {alpha: 0.35})};
}
export const ATLASES = {
  'app/Atlas/DeckTools': () => {
    const {picture, sprites} = atlasOf({
      bar: bar(),
      ground: ground(),
      slot: slot(),
      ...Object.fromEntries(
        CLOTHS.flatMap((tone, i) => [
          [`cloth_${i + 1}`, cloth(tone)],
          [`pocket_${i + 1}`, pocket(tone)],
        ]),
      ),
      ...Object.fromEntries(
        CLASSES.flatMap((_, i) =>
          [1, 2, 3, 4, 5, 6].map((n) => [`carrier_${i + 1}_${n}`, {picture: carrier(i + 1, n)}]),
        ),
      ),
      ...Object.fromEntries(Object.entries(KEYS).map(([name, tones]) => [`btn_common_${name}`, key(...tones)])),
      ...Object.fromEntries(Object.entries(SIGNS).map(([name, parts]) => [name, sign(parts)])),
    });
    for (const [name, {rect}] of Object.entries(sprites))
      if (/^(cloth|pocket)/.test(name)) {
        rect[0] += BLEED;
        rect[2] -= 2 * BLEED;
      }
    return {png: picture.png(), index: {texture: 'Atlas/DeckTools_image', scale: SCALE, sprites}};
  },
};
export const PICTURES = {
  'app/Images/DeckEditor/foot.png': () => foot(),
  'app/Images/DeckEditor/boards.png': () => boards(),
  ...Object.fromEntries(
    CLASSES.flatMap((_, i) => [
      [`app/Images/DeckEditor/stage_0${i + 1}.png`, () => stage(i + 1)],
      [`app/Images/DeckEditor/banner_0${i + 1}.png`, () => banner(i + 1)],
      [`app/Images/DeckEditor/page_0${i + 1}.png`, () => page(i + 1)],
      [`app/Images/DeckEditor/leader_0${i + 1}.png`, () => leader(i + 1)],
      [`app/Images/DeckEditor/chest_0${i + 1}.png`, () => chest(i + 1)],
    ]),
  ),
};
