// Pictures of the deck editor: the stage of each class with its leader, the cloth on the table, the album before it,
// and the banner with the deck's numbers.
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

const rays = noise2(11);
/**
 * The album with the collection, in the evening light that falls on it from above, past the leader. It is so soft that
 * one pixel for 2.5 units is enough.
 */
function page(clan, w = 680, h = 172) {
  const {sky, light} = PALETTES[CLASSES[clan - 1]];
  const warm = blend(light, sky[1], 0.35);
  const tones = [
    blend('#d0705c', warm, 0.5),
    blend('#a04a5e', warm, 0.24),
    blend('#5c3266', sky[1], 0.2),
    '#362156',
    '#21153e',
  ].map(color);
  const [beam, fold] = [warm, '#0e0822'].map(color);
  return new Picture(w, h).each((px, py) => {
    const [x, y] = [2.5 * (px + 0.5 - w / 2), 2.5 * (py + 0.5)]; // from the upper end of the fold
    const [dx, dy] = [x - LIGHT[0], y + 250]; // from the sun
    const far = Math.min(3.99, 4 * Math.hypot(dx / 1050, y / 520));
    const i = Math.floor(far);
    const ray = smooth((rays(Math.atan2(dy, dx) * 6 + 9, 1, 1) - 0.4) / 0.3) * smooth((850 - Math.hypot(dx, dy)) / 600);
    const near = Math.abs(x);
    const bent = 1 + 0.22 * Math.exp(-(((near - 60) / 40) ** 2)); // the pages rise beside the fold
    const shade = 0.55 * Math.exp(-near / 3) + 0.4 * Math.exp(-near / 22);
    const tone = mix(mix(tones[i], tones[i + 1], far - i), beam, 0.3 * ray);
    return mix(tone, fold, shade).map((v, k) => (k < 3 ? v * bent : 1));
  });
}
/** The album's lower edge with its many pages, and the table before it. */
function foot(w = 1920, h = 80) {
  const p = new Picture(w, h);
  const edge = 'M-960 80V0H-170C-60 -1 -14 9 0 9C14 9 60 -1 170 0H960V80Z';
  for (const [i, tone] of ['#c8a0a0', '#3a2248', '#a88090', '#321c40', '#86647c', '#2a1838'].entries())
    p.fill(edge, tone, {place: {x: w / 2, y: 4 + 2 * i}});
  return p.fill(edge, down(12, h, '#0c0614', '#2a1826', '#1e111e'), {place: {x: w / 2, y: 16}});
}

const BLEED = 2; // drawn on both sides of the cloth, so that repeated pieces have no seams
/**
 * The cloth on the table, as wide as a card's place, which is embroidered on it. Light falls on its far edge, and its
 * near one hangs down in scallops.
 */
function cloth(tone, w = 220, h = 388) {
  const p = new Picture(w + 2 * BLEED, h);
  const place = {x: BLEED, y: 0};
  const shape = (by, from = 0) => {
    const foot = 352 - by;
    const arcs = [-1, 0, 1, 2].map((i) => {
      const [from, to] = [i, i + 1].map((n) => (n * w) / 2);
      return `C${from + 14} ${foot + 24} ${to - 14} ${foot + 24} ${to} ${foot}`;
    });
    return `M${-w / 2} ${from}V${foot}${arcs.join('')}V${from}Z`;
  };
  p.fill(shape(0), '#f6cf86', {place, shadow: 20});
  const lit = [blend(tone, '#ffd9a0', 0.16), tone, blend(tone, DARK, 0.42), blend(tone, DARK, 0.5)];
  p.fill(shape(4.5), down(0, 334, ...lit), {place});
  // the table's edge, and the cloth that hangs before it
  p.fill(shape(4.5, 334), down(332, 362, blend(tone, '#ffc890', 0.2), blend(tone, DARK, 0.3)), {place});
  const middle = {x: BLEED + w / 2, y: 144};
  const thread = blend(tone, '#ffe0a0', 0.55);
  p.fill(rect(-95, -128, 190, 256, 14), blend(tone, DARK, 0.5), {place: middle, alpha: 0.3});
  const sides = [-1, 1].map(
    (s) =>
      seam(-84, 84, (x) => rect(x, s * 122 - 1.5, 10, 3, 1.5)) +
      seam(-116, 116, (y) => rect(s * 89 - 1.5, y, 3, 10, 1.5)),
  );
  p.fill(sides.join('') + star(0, 0, 30, 9, 4), thread, {place: middle, alpha: 0.55});
  p.fill(rect(0, 0, w + 2 * BLEED, 6), down(0, 6, GOLD, BRONZE));
  return {picture: p};
}

const BANNER = [500, 196];
/** The banner of the camp with the deck's numbers, which hangs from a pole. Its hem is the ground of the buttons. */
function banner(clan) {
  const density = 1920 / 1138;
  const [w, h] = BANNER;
  const tone = CLOTHS[clan - 1];
  const p = new Picture(Math.round(w * density), Math.round(h * density));
  const place = {x: 0, y: 0, scale: density};
  const [left, right, top, hem, foot] = [14, w - 14, 8, 153, 181];
  const shape = (by, from = top) => {
    const [l, r, f] = [left + by, right - by, foot - by];
    const step = (r - l) / 12;
    const arcs = many(
      12,
      (i) => `C${r - i * step - 6} ${f + 9} ${r - (i + 1) * step + 6} ${f + 9} ${r - (i + 1) * step} ${f}`,
    );
    return `M${l} ${from}H${r}V${f}${arcs}Z`;
  };
  p.fill(shape(0), '#f0c47c', {place, shadow: 16});
  const night = blend(tone, '#170c2c', 0.62);
  const [dark, plain, lit] = [
    blend(night, '#05020c', 0.45),
    night,
    blend(blend(night, tone, 0.4), '#ffc890', 0.14),
  ].map(color);
  const cloth = (x, y) => {
    // soft folds, which are deeper at the pole, lit from the left
    const fold = Math.sin(x / 34 + Math.sin(x / 90) * 1.4) * (0.5 - 0.3 * (y / p.height));
    const light = fold + 0.35 * (1 - x / p.width) - 0.45 * (1 - Math.min(1, y / 70));
    return mix(plain, light < 0 ? dark : lit, Math.min(1, Math.abs(light)));
  };
  p.fill(shape(2), cloth, {place});
  p.fill(shape(2, hem), blend(night, '#07030f', 0.45), {place});
  p.fill(rect(left + 2, hem - 0.6, right - left - 4, 1.2), '#f0c47c', {place, alpha: 0.7});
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
/** A button on the banner's hem. It is almost invisible until its filter is active. */
function key(alpha, ...tones) {
  const p = new Picture(96, 64);
  return {picture: p.fill(rect(3, 3, 90, 58, 14), down(0, 64, ...tones), {alpha}), border: [24, 24, 24, 24]};
}

export const ATLASES = {
  'app/Atlas/DeckTools': () => {
    const {picture, sprites} = atlasOf({
      bar: bar(),
      ...Object.fromEntries(CLOTHS.map((tone, i) => [`cloth_${i + 1}`, cloth(tone)])),
      btn_common_01_s_off: key(0.06, '#fff0d8', '#fff0d8'),
      btn_common_03_s_off: key(1, '#d89a48', '#8a5a24'),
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
  'app/Images/DeckEditor/foot.png': () => foot(),
  ...Object.fromEntries(
    CLASSES.flatMap((_, i) => [
      [`app/Images/DeckEditor/stage_0${i + 1}.png`, () => stage(i + 1)],
      [`app/Images/DeckEditor/banner_0${i + 1}.png`, () => banner(i + 1)],
      [`app/Images/DeckEditor/page_0${i + 1}.png`, () => page(i + 1)],
      [`app/Images/DeckEditor/leader_0${i + 1}.png`, () => figure(i + 1)],
    ]),
  ),
};
