// Pictures of the deck editor: each class has its land, leader, ribbon, wagon and carriers. They share the signs of the
// toolbar.
import {CLASSES} from '../art/goods.mjs';
import {within} from '../art/paper.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {circle, down, Picture, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';
import {carrier, CARRIERS} from './carriers.mjs';
import {leader} from './leader.mjs';
import {ribbon} from './ribbon.mjs';
import {CLOUD, DENSITY} from './sizes.mjs';
import {stage} from './stage.mjs';
import {wagon, WOOD} from './wagon.mjs';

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
/** A plain plate: one dark colour with a fine edge, so that the cards are the brightest. */
function plate([top, foot], edge, radius = 15) {
  const size = 72;
  const p = new Picture(size, size);
  const sheet = (by) => rect(6 + by, 5 + by, size - 12 - 2 * by, size - 12 - 2 * by, radius - by);
  p.fill(sheet(0), edge, {shadow: 5}).fill(sheet(1.6), down(6, size - 8, top, foot));
  return {picture: p, border: [26, 26, 26, 26]};
}
const QUIET = ['#2e2756', '#241d48'];
const EDGE = '#5b5288';
const signs = () => Object.fromEntries(Object.entries(SIGNS).map(([name, parts]) => [name, sign(parts)]));
/** Around the row in which a dragged card will land: a fine line whose light falls inward. */
function landing(size = 112) {
  const p = new Picture(size, size);
  const ring = (wide) => rect(4, 4, size - 8, size - 8, 24) + rect(4 + wide, 4 + wide, size - 8 - 2 * wide, size - 8 - 2 * wide, 24 - wide); // prettier-ignore
  const place = {holes: true};
  p.paint(within(p.blur(p.cover(ring(12), place), 10), p.cover(rect(4, 4, size - 8, size - 8, 24))), '#ffffff', {alpha: 0.5}); // prettier-ignore
  return {picture: p.fill(ring(3), '#ffffff', {place}), border: [40, 40, 40, 40]};
}
/** The shade at an end of the row. It is darkest at the right. */
function shade(w = 100, h = 200) {
  const p = new Picture(w, h);
  return {picture: p.paint(p.blur(p.cover(rect(46, 20, 200, h - 40), undefined, 60), 18), '#160a3c')};
}
/** The highest bar of the chart of costs. Its lines count the cards. */
function bar(w = 52, cards = 15, high = 6) {
  const p = new Picture(w, cards * high);
  p.fill(rect(0, 0, w, p.height), {from: [0, 0], to: [w, 0], stops: xy([0, '#f4d48c', 1, '#d8a45c'])});
  for (let i = 1; i < cards; i++) p.fill(rect(0, i * high - 1, w, 1), '#5a3420', {alpha: 0.4});
  return {picture: p};
}
/** The edge of the wagon's shelf, before the feet of the cards. */
function shelf(w = 64, h = 56) {
  const p = new Picture(w, h, down(0, h, WOOD[1], WOOD[2]));
  return {picture: p.fill(rect(0, 0, w, 2), WOOD[0])};
}
/** The carriers of a class, and their hands. */
function carriers(clan) {
  const list = {};
  for (let number = 1; number <= CARRIERS; number++) {
    const {body, hands} = carrier(clan, number);
    list[`carrier_${number}`] = {picture: body};
    list[`hands_${number}`] = {picture: hands};
  }
  return list;
}
const atlas = (name, draw) => [
  `app/Atlas/${name}`,
  () => {
    const {picture, sprites} = atlasOf(draw());
    return {png: picture.png(), index: {texture: `Atlas/${name}_image`, scale: SCALE, sprites}};
  },
];
export const ATLASES = Object.fromEntries([
  atlas('DeckTools', () => ({
    bar: bar(),
    ground: plate(['#1f1944', '#1a143a'], EDGE),
    shelf: shelf(),
    shade: shade(),
    landing: landing(),
    input: plate(['#120c26', '#171030'], '#40386a'),
    badge: plate(['#2a2250', '#1f1840'], '#8c80bc'),
    count: plate(['#2a1c4c', '#1c1238'], '#c9a878', 12), // of a card's copies
    plate: plate(['#1c153e', '#150f30'], '#3a3264', 20),
    // The code knows these buttons by the same names as the common ones.
    btn_common_01_m_off: plate(QUIET, EDGE),
    btn_common_01_s_off: plate(QUIET, EDGE),
    btn_common_02_s_off: plate(['#5c52a0', '#4a4088'], '#b4a8e8'), // while it is chosen
    btn_common_03_s_off: plate(['#7a5a34', '#5e4228'], '#f0c070'), // while its filter is active
    btn_common_04_s_off: plate(['#c8485c', '#a03048'], '#f0a0a8'), // cards will be gone
    btn_common_03_m_off: plate(['#f2ac3c', '#d07a20'], '#ffe2a0'), // the most important one
  })),
  atlas('DeckSigns', signs),
  ...CLASSES.map((_, i) => atlas(`DeckCarriers_${i + 1}`, () => carriers(i + 1))),
]);
/** Light and rays around a card that is dragged. */
function light(w = 280, h = 340) {
  const p = new Picture(w, h);
  const [x, y] = [w / 2, h / 2];
  const fade = (color, alphas) => ({
    center: [x, y],
    radius: w / 2,
    stops: alphas.map((alpha, i) => [i / (alphas.length - 1), color + alpha]),
  });
  const ray = (i) => {
    const at = (way) => [x + h * Math.sin(way), y - h * Math.cos(way)];
    const way = (i / 16) * 2 * Math.PI;
    return polygon([[x, y], at(way - 0.09), at(way + 0.09)]);
  };
  p.fill(Array.from({length: 16}, (_, i) => ray(i)).join(''), fade('#ffb45c', ['80', '80', '50', '18', '00']));
  const card = p.cover(rect(x - 42, y - 72, 84, 144, 10), undefined, 80);
  return p.paint(p.blur(card, 26), '#ff9c3c', {alpha: 0.75}).paint(p.blur(card, 7), '#ffdc94', {alpha: 0.9});
}
/** A golden paper cloud behind a card that is dragged. */
function cloud() {
  const [w, h] = CLOUD.map((v) => Math.round(v * DENSITY));
  const p = new Picture(w, h);
  const places = [-3, -2, -1, 0, 1, 2, 3].flatMap((i) => [[-85, i * 51], [85, i * 51]]); // prettier-ignore
  for (const x of [-43, 0, 43]) places.push([x, -157], [x, 157]);
  const puffs = (size) =>
    places.map(([x, y]) => circle(w / 2 + x * DENSITY, h / 2 + y * DENSITY, size * DENSITY)).join('');
  p.fill(puffs(42), down(0, h, '#ffc050', '#f09434'), {shadow: 24});
  return p.fill(puffs(28), down(0, h, '#fff2c0', '#ffd880'), {shadow: 12});
}
/** The code calls the ribbon a banner. */
export const PICTURES = Object.fromEntries([
  ['app/Images/DeckEditor/light.png', () => light()],
  ['app/Images/DeckEditor/cloud.png', () => cloud()],
  ...Object.entries({stage, banner: ribbon, leader, wagon}).flatMap(([name, draw]) =>
    CLASSES.map((_, i) => [`app/Images/DeckEditor/${name}_0${i + 1}.png`, () => draw(i + 1)]),
  ),
]);
