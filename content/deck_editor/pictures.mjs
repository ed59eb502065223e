// Pictures of the deck editor: each class has its land, leader, ribbon, wagon and carriers. They share the signs of the
// toolbar.
import {outline} from '../art/card_frames.mjs';
import {CLASSES} from '../art/goods.mjs';
import {within} from '../art/paper.mjs';
import {atlasOf, button, SCALE} from '../art/ui.mjs';
import {blend, circle, down, Picture, polygon, rect, star, stroke, xy} from '../lib/draw.mjs';
import {carrier, CARRIERS} from './carriers.mjs';
import {leader} from './leader.mjs';
import {ribbon} from './ribbon.mjs';
import {CLOUD, CORNER_BOARD, DENSITY} from './sizes.mjs';
import {stage} from './stage.mjs';
import {grain, wagon, WOOD} from './wagon.mjs';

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
/** Buttons like the common ones, in brighter colours. The code knows them by the same names. */
const VIOLET = ['#7c5cd0', '#4a3494'];
const low = (...colors) => button(...colors, false, 160, 88);
/**
 * The board in each of the upper corners: a dark slate in a wooden frame, which comes in from the screen's left edge.
 * plank: the height of the lowest one, which may have room for a line of text
 */
function board(plank) {
  const [w, h] = CORNER_BOARD.map((v) => Math.round(v * DENSITY));
  const p = new Picture(w, h);
  const [left, top, right, foot] = [-30, 8, w - 10, h - 12];
  const wide = 13;
  const frame = (by) => rect(left, top + by, right - left - by, foot - top - 2 * by, 16 - by);
  p.fill(frame(0), WOOD[3], {shadow: 12}).fill(frame(1.5), down(top, foot, ...WOOD.slice(0, 3)));
  grain(p, [0, top + 2, w, wide], 2, 0.3);
  grain(p, [0, foot - plank, w, plank], 4, 0.3);
  p.fill(frame(1.5) + frame(3), '#ffd8a0', {place: {holes: true}, alpha: 0.5});
  const slate = (by) =>
    rect(left, top + wide + by, right - left - wide - by, foot - top - wide - plank - 2 * by, 9 - by);
  p.fill(slate(-2.5), down(top, foot, '#a8703c', '#ffe0a0')).fill(slate(0), '#140a30');
  p.fill(slate(0), down(top, foot, '#221650', '#3a2878'));
  for (const y of [top + 16, foot - 18])
    p.fill(circle(right - 13, y, 5), down(y - 5, y + 5, '#ffe6ae', '#a9743c'), {shadow: 4});
  return {picture: p};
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
/** The highest bar of the chart of costs. Its lines count the cards. */
function bar(w = 52, cards = 15, high = 6) {
  const p = new Picture(w, cards * high);
  p.fill(rect(0, 0, w, p.height), {from: [0, 0], to: [w, 0], stops: xy([0, '#ffe48c', 0.3, '#ffc84a', 1, '#ee9a2c'])});
  for (let i = 1; i < cards; i++) p.fill(rect(0, i * high - 1, w, 1), '#a8540c', {alpha: 0.4});
  return {picture: p};
}
/** The edge of the wagon's shelf, before the feet of the cards. */
function shelf(w = 64, h = 56) {
  const p = new Picture(w, h);
  p.fill(rect(0, 0, w, h - 8), down(0, h - 8, WOOD[0], WOOD[1], WOOD[2]));
  p.fill(rect(0, 0, w, 3), '#ffd8a0').fill(rect(0, h - 11, w, 3), '#1c0a18', {alpha: 0.6});
  return {picture: p.fill(rect(0, h - 8, w, 8), down(h - 8, h, '#0c0412b0', '#0c041200'))};
}
/** A paper label on the shelf below a card: how many copies are there. */
function label(w = 72, h = 44) {
  const p = new Picture(w, h);
  const sheet = (by) => outline('field', [4 + by, 3 + by, w - 4 - by, h - 7 - by], 8, 0);
  p.fill(sheet(0), '#8a5a3c', {shadow: 5}).fill(sheet(1.2), down(3, h - 7, '#fff0d0', '#ecc998'));
  return {picture: p, border: [18, 18, 18, 18]};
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
    input: plate(['#1c0e30', '#26143e', '#341c4c'], '#f0c080'),
    badge: plate(['#5a48a8', '#3c2e80', '#2a2060'], '#f4c880'),
    count: plate(['#ffe290', '#fcbc48', '#e08c2c'], '#fff4cc'), // of a card's copies in the deck
    label: label(),
    plate: plate(['#2a2260', '#211a50', '#19133e'], '#c09c90'),
    btn_common_01_m_off: button(...VIOLET, false, 272, 104), // with a seam
    btn_common_01_s_off: low(...VIOLET),
    btn_common_02_s_off: low('#42a4dc', '#2464ac'), // while it is chosen
    btn_common_03_s_off: low('#e6b155', '#b8782f'), // while its filter is active
  })),
  atlas('DeckBoard', () => ({board: board(36), board_tools: board(13), ...signs()})),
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
