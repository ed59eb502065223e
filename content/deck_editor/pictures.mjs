// Pictures of the deck editor: the stage of each class with its leader, the cloth with pockets for the deck's cards, the
// table below it, and the banner with the deck's numbers.
import {CLASSES} from '../art/goods.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, color, down, mix, noise2, Picture, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';
import {many} from '../art/ribbons.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {figure, LIGHT, smooth, stage} from './stage.mjs';

const CLOTHS = ['#2a8450', '#b8303a', '#6040c0', '#c44c22', '#50509c', '#a42450', '#b07a1e', '#1a8088'];
const [GOLD, BRONZE, DARK] = ['#fff2c8', '#a86c30', '#1a0620'];
/** A seam of thread: stitches along a line. */
const seam = (from, to, stitch) =>
  many(Math.floor((to - from) / 18), (i) => stitch(from + i * 18 + (((to - from) % 18) + 8) / 2));

/** The colour of the table below each class's cloth: calm, and unlike the cloth. */
const TABLES = ['#4a5a86', '#34618a', '#2f6c72', '#3a6284', '#3f6a68', '#2f6274', '#3c5c92', '#54568e'];
/**
 * The light on the table, which falls on it from above, past the leader. It is so soft that one pixel for 2.5 units is
 * enough.
 */
function page(clan, w = 680, h = 172) {
  const {light} = PALETTES[CLASSES[clan - 1]];
  const tone = TABLES[clan - 1];
  const tones = [
    blend(blend(tone, '#ffffff', 0.2), light, 0.6),
    blend(blend(tone, '#ffffff', 0.08), light, 0.16),
    blend(tone, '#10183a', 0.34),
    '#141c3c',
  ].map(color);
  return new Picture(w, h).each((px, py) => {
    const [x, y] = [2.5 * (px + 0.5 - w / 2), 2.5 * (py + 0.5)]; // from the middle of the cloth's edge
    const far = Math.min(2.99, 3 * Math.hypot((x - LIGHT[0]) / 820, (y + 30) / 460));
    const i = Math.floor(far);
    return mix(tones[i], tones[i + 1], smooth(far - i) * 0.5 + (far - i) * 0.5);
  });
}
/** The table's painted boards, as light and shade. */
function boards(w = 1700, h = 430) {
  const [grain, age] = [noise2(5), noise2(8)];
  const high = 86; // of a board
  const [bright, dark] = ['#ffffff', '#060a1c'].map(color);
  return new Picture(w, h).each((x, y) => {
    const n = Math.floor(y / high);
    const at = y % high;
    const fibre = grain(x / 90 + n * 31, y / 2.2, 3) - 0.5;
    const worn = age(x / 260 + n * 17, y / 60, 2) - 0.5;
    const gap = at < 2.4 ? -0.55 : at < 4 ? 0.22 : -0.14 * smooth((at - high + 12) / 12);
    const level = Math.round(24 * (0.16 * fibre + 0.2 * worn + gap + 0.05 * ((n * 7) % 3) - 0.05)) / 24;
    const [r, g, b] = level > 0 ? bright : dark;
    return [r, g, b, Math.min(1, Math.abs(level))];
  });
}
/** The table's front edge: a beam like the banner's pole. It carries the buttons of the collection. */
function foot(w = 1920, h = 96) {
  const p = new Picture(w, h);
  p.fill(rect(-20, 12, w + 40, h), '#1c1014', {shadow: 22});
  p.fill(rect(0, 12, w, h), down(12, h, '#8a5a3e', '#5c3a2c', '#3c2620', '#2a1a18'));
  return p.fill(rect(0, 12, w, 3), '#ffd9a0', {alpha: 0.8});
}

const POCKET = 174; // how far below the cloth's edge its pockets start
const SHADE = 14; // above a pocket
const BLEED = 2; // drawn on both sides of repeated pieces, so that they have no seams
const PIECE = 220; // the width of a card's place
/** The front of a card's pocket. A card sticks in it, so it throws a shadow up. */
function pocketFront(p, tone, y) {
  const place = {x: BLEED, y};
  const [w, h] = [PIECE, 112]; // from the rim's ends to the seam below
  const shape = (by) => `M${-w} ${by}H0Q${w / 2} ${26 + by} ${w} ${by}H${2 * w}V${h}H${-w}Z`;
  p.fill(shape(0), '#f6cf86', {place, shadow: 14});
  const lit = [blend(tone, '#ffd9a0', 0.22), tone, blend(tone, DARK, 0.28)];
  p.fill(shape(5), down(y, y + h, ...lit), {place});
  const thread = blend(tone, '#ffe0a0', 0.6);
  for (const x of [0, w]) {
    p.fill(rect(x - 1.5, 6, 3, h - 6), blend(tone, DARK, 0.6), {place, alpha: 0.7});
    const sides = [-1, 1].map((s) => seam(14, h - 4, (at) => rect(x + 7 * s - 1.25, at, 2.5, 9, 1.2)));
    p.fill(sides.join(''), thread, {place, alpha: 0.6});
  }
}
/**
 * The cloth before the leader, as wide as a card's place, with an empty pocket. Light falls on its upper edge, and the
 * lower one ends in scallops.
 */
function cloth(tone, w = PIECE, h = 336) {
  const p = new Picture(w + 2 * BLEED, h);
  const place = {x: BLEED, y: 0};
  const shape = (by, from = 0) => {
    const foot = 298 - by;
    const arcs = [-1, 0, 1, 2].map((i) => {
      const [from, to] = [i, i + 1].map((n) => (n * w) / 2);
      return `C${from + 14} ${foot + 24} ${to - 14} ${foot + 24} ${to} ${foot}`;
    });
    return `M${-w / 2} ${from}V${foot}${arcs.join('')}V${from}Z`;
  };
  p.fill(shape(0), '#f6cf86', {place, shadow: 20});
  const back = [blend(tone, DARK, 0.3), blend(tone, DARK, 0.5), blend(tone, DARK, 0.62)];
  p.fill(shape(4.5), down(0, 200, ...back), {place});
  pocketFront(p, tone, POCKET);
  p.fill(shape(4.5, 286), down(284, 312, blend(tone, '#ffc890', 0.24), blend(tone, DARK, 0.3)), {place});
  p.fill(rect(0, 0, w + 2 * BLEED, 6), down(0, 6, GOLD, BRONZE));
  return {picture: p};
}
/** The front of a pocket alone, which covers a card. */
function pocket(tone) {
  const p = new Picture(PIECE + 2 * BLEED, SHADE + 112);
  pocketFront(p, tone, SHADE);
  return {picture: p};
}

const BANNER = [500, 216];
/** The banner of the camp with the deck's numbers, which hangs from a pole. */
function banner(clan) {
  const density = 1920 / 1138;
  const [w, h] = BANNER;
  const p = new Picture(Math.round(w * density), Math.round(h * density));
  const place = {x: 0, y: 0, scale: density};
  const [left, right, top, foot] = [14, w - 14, 8, 203];
  const shape = (by) => {
    const [l, r, f] = [left + by, right - by, foot - by];
    const step = (r - l) / 12;
    const arcs = many(
      12,
      (i) => `C${r - i * step - 6} ${f + 9} ${r - (i + 1) * step + 6} ${f + 9} ${r - (i + 1) * step} ${f}`,
    );
    return `M${l} ${top}H${r}V${f}${arcs}Z`;
  };
  p.fill(shape(0), '#f0c47c', {place, shadow: 16});
  const night = blend(TABLES[clan - 1], '#0c1230', 0.62);
  const [dark, plain, lit] = [blend(night, '#05020c', 0.4), night, blend(night, TABLES[clan - 1], 0.4)].map(color);
  const cloth = (x, y) => {
    // soft folds, which are deeper at the pole, lit from the left
    const fold = Math.sin(x / 34 + Math.sin(x / 90) * 1.4) * (0.4 - 0.3 * (y / p.height));
    const light = fold + 0.35 * (1 - x / p.width) - 0.45 * (1 - Math.min(1, y / 70));
    return mix(plain, light < 0 ? dark : lit, Math.min(1, Math.abs(light)));
  };
  p.fill(shape(2), cloth, {place});
  const wood = down(1 * density, 11 * density, '#e0a870', '#9a5c38', '#4a2420');
  p.fill(rect(6, 1.5, w - 12, 8.5, 4.2), wood, {place, shadow: 8});
  for (const x of [7, w - 7])
    p.fill(circle(x, 6.8, 6.4), down(1 * density, 13 * density, GOLD, '#e0a850', BRONZE), {place, shadow: 4});
  return p;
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
/** A bar of the chart of costs. */
function bar(w = 48, h = 80) {
  const p = new Picture(w, h, down(0, h, '#ffe9a0', '#ffc24e', '#e8923a'));
  return {picture: p.fill(rect(0, 0, 6, h), '#ffffff', {alpha: 0.35})};
}
export const ATLASES = {
  'app/Atlas/DeckTools': () => {
    const {picture, sprites} = atlasOf({
      bar: bar(),
      ...Object.fromEntries(
        CLOTHS.flatMap((tone, i) => [
          [`cloth_${i + 1}`, cloth(tone)],
          [`pocket_${i + 1}`, pocket(tone)],
        ]),
      ),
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
      [`app/Images/DeckEditor/leader_0${i + 1}.png`, () => figure(i + 1)],
    ]),
  ),
};
