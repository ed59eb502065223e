// Pictures of the deck editor: each class has its land, leader, ribbon, wagon and carriers. They share the signs of the
// toolbar.
import {outline} from '../art/card_frames.mjs';
import {CLASSES} from '../art/goods.mjs';
import {within} from '../art/paper.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, down, Picture, polygon, random, rect, star, stroke, xy} from '../lib/draw.mjs';
import {carrier, CARRIERS} from './carriers.mjs';
import {leader} from './leader.mjs';
import {ribbon} from './ribbon.mjs';
import {CLOUD, CORNER_CLOUD, DENSITY} from './sizes.mjs';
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
/** A plate of lacquer with a fine golden edge. */
function plate([top, middle, foot], edge = '#e8b878') {
  const size = 80;
  const p = new Picture(size, size);
  const sheet = (by) => rect(4 + by, 4 + by, size - 8 - 2 * by, size - 12 - 2 * by, 18 - by);
  p.fill(sheet(0), down(4, size - 8, blend(edge, '#fff4d8', 0.3), blend(edge, '#6c3c50', 0.45)), {shadow: 6});
  p.fill(sheet(2.4), down(6, size - 10, blend(foot, '#04020c', 0.5), foot));
  p.fill(sheet(4), down(8, size - 12, top, middle, foot));
  p.fill(sheet(4) + sheet(5.4), down(8, size / 2, '#fff0ff70', '#fff0ff00'), {place: {holes: true}});
  return {picture: p, border: [27, 27, 27, 27]};
}
/** Buttons. The code knows them by the names of common ones. */
const tool = () => plate(['#2a2260', '#211a50', '#19133e'], '#7c6884');
const chosen = () => plate(['#5e4ca4', '#4a3a8c', '#382a6c'], '#c09c90');
const active = () => plate(['#c48c3c', '#a06c2c', '#7c4c24'], '#ffe4a8'); // while its filter is active
/** The board in each of the upper corners: a paper cloud that comes in from the screen's left edge. */
function board() {
  const [w, h] = CORNER_CLOUD.map((v) => Math.round(v * DENSITY));
  const puffs = [
    [0, 68, 56], [88, 74, 54], [176, 66, 58], [268, 74, 54], [356, 64, 56], [440, 72, 54], [512, 84, 50], [548, 124, 48],
    [8, 152, 56], [100, 166, 48], [188, 156, 58], [290, 164, 50], [380, 154, 58], [470, 160, 50],
  ]; // prettier-ignore
  const cloud = (by) => rect(-20, 78, 530, 80) + puffs.map(([x, y, size]) => circle(x, y, size - by)).join('');
  const p = new Picture(w, h);
  p.fill(cloud(0), down(0, h, '#7450c0', '#8c58b4'), {shadow: 12});
  return {picture: p.fill(cloud(4), down(0, h, '#46309a', '#3c2888'), {shadow: 3})};
}
/** A button on a board: a tag of dark paper with a light edge. */
function boardButton(w = 96, h = 68) {
  const p = new Picture(w, h);
  const tag = (by) => outline('field', [4, 4, w - 4, h - 4], 13, by);
  p.fill(tag(0), '#180a4c', {alpha: 0.72}); // not quite opaque: while it is unavailable, it isn't black
  return {picture: p.fill(tag(0) + tag(2.4), '#f4cc90', {place: {holes: true}}), border: [22, 22, 22, 22]};
}
const signs = () => Object.fromEntries(Object.entries(SIGNS).map(([name, parts]) => [name, sign(parts)]));
/** Around the row in which a dragged card will land: a fine line whose light falls inward. */
function landing(size = 112) {
  const p = new Picture(size, size);
  const ring = (wide) => rect(4, 4, size - 8, size - 8, 24) + rect(4 + wide, 4 + wide, size - 8 - 2 * wide, size - 8 - 2 * wide, 24 - wide); // prettier-ignore
  const place = {holes: true};
  p.paint(within(p.blur(p.cover(ring(12), place), 10), p.cover(rect(4, 4, size - 8, size - 8, 24))), '#ffffff', {alpha: 0.5}); // prettier-ignore
  return {picture: p.fill(ring(3), '#ffffff', {place}), border: [40, 40, 40, 40]};
}
/** The highest bar of the chart of costs: a stack of as many paper cards as it counts. */
function bar(w = 48, cards = 15, high = 5) {
  const p = new Picture(w, cards * high);
  const next = random(3);
  for (let i = 0; i < cards; i++) {
    const x = 1 + 4 * next();
    p.fill(rect(x, i * high, w - 6, high), '#a85414').fill(rect(x, i * high, w - 6, high - 1.5), '#ffcc48');
  }
  return {picture: p};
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
    ground: plate(['#241c52', '#1e1748', '#18123c']),
    shelf: shelf(),
    landing: landing(),
    input: plate(['#0e0a2c', '#130e38', '#181244'], '#a88078'),
    badge: plate(['#5a48a8', '#3c2e80', '#2a2060'], '#f4c880'),
    count: plate(['#3a2a78', '#2a1e60', '#1e1548'], '#e8b878'), // of a card's copies
    btn_common_01_s_off: tool(),
    btn_common_02_s_off: chosen(), // while it is chosen
    btn_common_03_s_off: active(),
  })),
  atlas('DeckBoard', () => ({
    board: board(),
    btn_common_01_s_off: boardButton(),
    btn_common_03_s_off: active(),
    ...signs(),
  })),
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
