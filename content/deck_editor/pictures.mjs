// Pictures of the deck editor: each class has its land, leader, ribbon, wagon and carriers. They share the signs of the
// toolbar.
import {CLASSES} from '../art/goods.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, down, Picture, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';
import {carrier, CARRIERS} from './carriers.mjs';
import {leader} from './leader.mjs';
import {ribbon} from './ribbon.mjs';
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
/** A quiet plate with a thin edge. */
function plate(tones, alpha, edge = '#b08c7c') {
  const size = 64;
  const p = new Picture(size, size);
  const sheet = (by) => rect(3 + by, 3 + by, size - 6 - 2 * by, size - 8 - 2 * by, 16 - by);
  p.fill(sheet(0) + sheet(2), down(3, size - 5, edge, blend(edge, '#2a1c50', 0.4)), {place: {holes: true}, shadow: 3});
  return {picture: p.fill(sheet(2), down(5, size - 7, ...tones), {alpha}), border: [24, 24, 24, 24]};
}
/** Behind the deck's numbers. */
const ground = () => plate(['#241c52', '#1a1444'], 0.8, '#40386c');
/** A button. The code knows it by the name of a common one. */
const tool = (tone = '#2c245c', edge = '#40386c') => plate([blend(tone, '#8c80d8', 0.1), tone], 0.94, edge);
const active = () => tool('#a06c2c', '#ffd890'); // while its filter is active
const signs = () => Object.fromEntries(Object.entries(SIGNS).map(([name, parts]) => [name, sign(parts)]));
/** A bar of the chart of costs. */
function bar(w = 48, h = 80) {
  return {picture: new Picture(w, h, down(0, h, '#d8ccf4', '#9c8cc8'))};
}
/** The edge of the wagon's shelf. */
function shelf(w = 64, h = 56) {
  const p = new Picture(w, h);
  p.fill(rect(0, 0, w, h - 8), down(0, h - 8, '#2c2454', '#201a44', '#161034'));
  p.fill(rect(0, 0, w, 3), down(0, 3, '#8c78a0', '#5c4c80')).fill(rect(0, h - 11, w, 3), '#180a3c', {alpha: 0.6});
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
    ground: ground(),
    shelf: shelf(),
    btn_common_01_s_off: tool(),
    btn_common_02_s_off: tool('#5c4ca8', '#d8c0b0'), // while it is chosen
    btn_common_03_s_off: active(),
  })),
  atlas('DeckBoard', () => ({
    btn_common_01_s_off: {picture: new Picture(64, 64), border: [24, 24, 24, 24]},
    btn_common_03_s_off: active(),
    ...signs(),
  })),
  ...CLASSES.map((_, i) => atlas(`DeckCarriers_${i + 1}`, () => carriers(i + 1))),
]);
/** The code calls the ribbon a banner. */
export const PICTURES = Object.fromEntries(
  Object.entries({stage, banner: ribbon, leader, wagon}).flatMap(([name, draw]) =>
    CLASSES.map((_, i) => [`app/Images/DeckEditor/${name}_0${i + 1}.png`, () => draw(i + 1)]),
  ),
);
