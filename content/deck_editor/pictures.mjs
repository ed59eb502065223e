// Pictures of the deck editor: each class has its land, leader, banner, wagon and carriers. They share the signs of the
// toolbar.
import {CLASSES} from '../art/goods.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, down, Picture, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';
import {banner} from './banner.mjs';
import {carrier, CARRIERS} from './carriers.mjs';
import {leader} from './leader.mjs';
import {stage} from './stage.mjs';
import {wagon} from './wagon.mjs';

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
/** A plate with a fine golden edge and soft light on its upper half. */
function plate(tones, alpha, size = 64) {
  const p = new Picture(size, size);
  const sheet = (by) => rect(3 + by, 3 + by, size - 6 - 2 * by, size - 8 - 2 * by, 14 - by);
  p.fill(sheet(0) + sheet(3), down(3, size - 5, '#ffdf90', '#f0b850', '#c88432'), {place: {holes: true}, shadow: 3});
  p.fill(sheet(3), down(5, size - 7, ...tones), {alpha});
  p.fill(rect(10, 7, size - 20, 15, 7), down(7, 22, '#fff0ff60', '#fff0ff00'));
  return {picture: p, border: [24, 24, 24, 24]};
}
/** Behind the deck's numbers. */
const ground = () => plate(['#5a44a0', '#34206c', '#2a1858'], 0.86);
/** A button. The code knows it by the name of a common one. It is violet, unless it has a tone. */
const tool = (tone = '#5c48a4') => plate([blend(tone, '#fff0e0', 0.24), tone, blend(tone, '#1c0c48', 0.4)], 1);
/** Behind the number of copies. */
function count(size = 76) {
  const p = new Picture(size, size);
  const c = size / 2;
  p.fill(circle(c, c, 32), down(6, size - 6, '#fff0c0', '#e8b458', '#a4682c'), {shadow: 6});
  return {picture: p.fill(circle(c, c, 27), down(11, size - 11, '#7a4cc0', '#46247c', '#2c1458'))};
}
/** A bar of the chart of costs. */
function bar(w = 48, h = 80) {
  return {picture: new Picture(w, h, down(0, h, '#f0dcc0', '#c8a49c'))};
}
/** The edge of the wagon's shelf. */
function shelf(w = 64, h = 56) {
  const p = new Picture(w, h);
  p.fill(rect(0, 0, w, h - 8), down(0, h - 8, '#4a3a78', '#362860', '#241848'));
  p.fill(rect(0, 0, w, 5), down(0, 5, '#ffe9a8', '#c88a3c')).fill(rect(0, h - 11, w, 3), '#180a3c', {alpha: 0.6});
  return {picture: p.fill(rect(0, h - 8, w, 8), down(h - 8, h, '#0c0412b0', '#0c041200'))};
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
    count: count(),
    ground: ground(),
    shelf: shelf(),
    btn_common_01_s_off: tool(),
    btn_common_02_s_off: tool('#9c78e8'), // while it is chosen
    btn_common_03_s_off: tool('#b07c34'), // while its filter is active
    ...Object.fromEntries(Object.entries(SIGNS).map(([name, parts]) => [name, sign(parts)])),
  })),
  ...CLASSES.map((_, i) => atlas(`DeckCarriers_${i + 1}`, () => carriers(i + 1))),
]);
export const PICTURES = Object.fromEntries(
  Object.entries({stage, banner, leader, wagon}).flatMap(([name, draw]) =>
    CLASSES.map((_, i) => [`app/Images/DeckEditor/${name}_0${i + 1}.png`, () => draw(i + 1)]),
  ),
);
