// The toy theatre in card details, on which the card's figure stands: a painted cloth for each class, the front with its
// curtains, and the lights and the audience before it. Places are in units of the screen, from the middle of the
// theatre's foot.
import {circle, color, down, mix, Picture, polygon, random, rect, star, xy} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {cutter, flat, GOLD, many} from './card_scenes/kit.mjs';
import {SETS, turnColor, turnSheets} from './table/sets.mjs';

const SCALE = 1.6; // pixels for each unit. Sheets have whole numbers of both
const LIGHT = {tint: '#ffe6b0', way: [-0.5, -0.8], strong: 0.8, wide: 3, shade: '#1a0c48'};
const PAPER = {isSmooth: true, depth: 0.6};

/** What is painted between these edges. The layout of card details has the same sizes. */
const FRONT = {left: -255, top: -320, right: 255, bottom: 0};
const CLOTH = {left: -205, top: -272, right: 205, bottom: -37};
const PIT = {left: -255, top: -85, right: 255, bottom: 0};

const sheetOf = ({left, top, right, bottom}) => new Picture((right - left) * SCALE, (bottom - top) * SCALE);
const placeOf = ({left, top}) => ({x: -left * SCALE, y: -top * SCALE, scale: SCALE});
const both = (draw) => draw(-1) + draw(1);

/**
 * By class: a set of the battle's stages, how far its colours are turned, and what of it is in the middle. The first is
 * for neutral cards.
 */
const LANDS = [
  ['harbour', 0],
  ['forest', 0],
  ['circus', 0, 1000],
  ['observatory', 0],
  ['volcano', 0],
  ['village', 0],
  ['castle', 36],
  ['castle', 0],
  ['circus', 210, 1000],
];
const FLOOR = -86; // where the stage ends at the cloth
const EVENING = [0.92, 0.87, 1]; // how much of red, green and blue the cloth keeps, so that figures stand out

function cloth([name, turn, middle = 930]) {
  const p = sheetOf(CLOTH);
  const place = placeOf(CLOTH);
  const {sky, draw} = SETS[name];
  const [horizon, air, dark] = sky.map((tone) => turnColor(tone, turn));
  const size = 0.43;
  p.fill(rect(0, 0, p.width, p.height), down(0, (FLOOR - CLOTH.top) * SCALE, dark, air, horizon));
  paintOn(p, {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    const cut = cutter(sheet, place, LIGHT);
    draw(turnSheets(cut.in({at: [-middle * size, FLOOR + 8 - 352 * size], size}), turn));
  });
  for (let i = 0; i < p.data.length; i++) p.data[i] *= EVENING[i % 4] ?? 1;
  stage(p, place);
  return p;
}
/** The boards of the stage, and the light on them and on the cloth. */
function stage(p, place) {
  const wide = (y) => 260 + (y - FLOOR) * 1.4;
  const part = (from, to) =>
    polygon([
      [from * wide(FLOOR), FLOOR],
      [to * wide(FLOOR), FLOOR],
      [to * wide(-30), -30],
      [from * wide(-30), -30],
    ]);
  p.fill(part(-1, 1), down(FLOOR, -34, '#a8583c', '#e08c50', '#ffc070'), {place, shadow: 12});
  const next = random(5);
  for (let i = -9; i < 9; i++) {
    p.fill(part(i / 9, (i + 1) / 9), next() < 0.5 ? '#fff0c0' : '#5a1838', {place, alpha: 0.05 + 0.12 * next()});
    p.fill(part(i / 9 - 0.0025, i / 9 + 0.0025), '#5c2038', {place, alpha: 0.7});
  }
  const {scale, x: middle, y: foot} = place;
  // It is brightest behind the figure, and dark below the curtains.
  p.each((x, y) => {
    const [u, v] = [(x - middle) / scale, (y - foot) / scale];
    const away = Math.hypot(u / 215, (v + 140) / 170);
    return [0.1, 0.03, 0.3, 0.62 * Math.min(1, Math.max(0, away - 0.5) * 1.7)];
  });
  p.each(
    (x, y) => {
      const [u, v] = [(x - middle) / scale, (y - foot) / scale];
      return [1, 0.82, 0.5, 0.2 * Math.exp(-((u / 120) ** 2) - ((v + 130) / 90) ** 2)];
    },
    {add: true},
  );
}

const [FOLD, BODY, BRIGHT, WARM] = ['#4a0830', '#a81c3c', '#e8404c', '#ff9468'].map(color);
/** A curtain, drawn aside and tied. side: -1 for the left one */
function curtain(p, place, side) {
  const [top, tie, foot] = [-270, -128, -46];
  const widthAt = (y) => {
    const t = y < tie ? (tie - y) / (tie - top) : (y - tie) / (foot - tie);
    return y < tie ? 24 + 76 * t ** 1.7 : 24 + 22 * t ** 0.6;
  };
  const edge = 204;
  const line = Array.from({length: 61}, (_, i) => {
    const y = top + ((foot - top) * i) / 60;
    return [side * (edge - widthAt(y)), y];
  });
  const shape = polygon([[side * edge, top], ...line, [side * edge, foot]]);
  const mask = p.cover(shape, place, 40);
  p.paint(p.blur(mask, 14), '#12042c', {alpha: 0.8, down: 4});
  p.paint(mask, (x, y) => {
    const v = (y - place.y) / place.scale;
    const w = widthAt(v);
    const u = (edge - Math.abs(x - place.x) / place.scale) / w;
    const wave = 0.5 + 0.5 * Math.cos(u * 24 + 0.5 * Math.sin(v / 30));
    let c = mix(FOLD, BODY, (0.2 + 0.8 * wave) * (0.45 + 0.55 * u));
    c = mix(c, BRIGHT, wave ** 2 * u * 0.75);
    c = mix(c, WARM, wave ** 4 * Math.max(0, u - 0.5) * 0.9);
    if ((1 - u) * w < 4) c = mix(color('#ffdc84'), color('#c87a34'), 0.5 + 0.5 * Math.sin(v * 1.6));
    return [...c.slice(0, 3), 1];
  });
}

const [WOOD, PANEL] = ['#2e2078', '#44309c']; // the front is as dark as the evening around it
/** A column of the front, with stars on its panel. */
function column(cut, side) {
  const own = cut.in({at: [side * 222, 0]});
  own(rect(-21, -274, 42, 274), GOLD, {shadow: 9});
  own(rect(-18, -274, 36, 274), WOOD, {shadow: 3});
  own(rect(-10, -236, 20, 170, 10), PANEL, {shadow: 3});
  for (const [y, r] of xy([-206, 7, -151, 11, -96, 7])) own(star(0, y, r, r * 0.38, 4), '#ffe9a0', {shadow: 2});
  for (const [y, high] of xy([-282, 16, -56, 58])) {
    own(rect(-27, y, 54, high, 5), GOLD, {shadow: 6});
    own(rect(-27, y + 4, 54, high - 7, 3), PANEL, {shadow: 2});
  }
}
/** The short red cloth below the cornice. */
function pelmet(cut) {
  const [bows, half, top] = [8, 204, -274];
  const wide = (2 * half) / bows;
  const bow = (drop) => (i) => {
    const x = -half + i * wide;
    return `M${x} ${top}H${x + wide}V${top + 18}C${x + wide * 0.8} ${top + drop} ${x + wide * 0.2} ${top + drop} ${x} ${top + 18}Z`;
  };
  cut(many(bows, bow(52)), GOLD, {shadow: 9});
  cut(many(bows, bow(45)), '#b01e3e', {shadow: 3});
  for (let i = 1; i < bows; i++) cut(circle(-half + i * wide, top + 24, 5.5), GOLD, {shadow: 3});
}
/** The sun of paper on top. */
function crest(cut) {
  const own = cut.in({at: [0, -283]});
  const fan = (count, r, size) =>
    many(count, (i) => {
      const turn = Math.PI * (1 + (i + 0.5) / count);
      return circle(Math.cos(turn) * r * 1.7, Math.sin(turn) * r, size);
    });
  own(fan(9, 24, 11), '#d88a34', {shadow: 6});
  own(fan(7, 15, 11), GOLD, {shadow: 5});
  own(circle(0, -12, 16), '#7a52e0', {shadow: 5});
  own(star(0, -12, 12, 5.2, 5), '#fff0b0', {shadow: 3});
}
function front() {
  const p = sheetOf(FRONT);
  const place = placeOf(FRONT);
  for (const side of [-1, 1]) curtain(p, place, side);
  return paintOn(p, {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    const cut = cutter(sheet, place, LIGHT);
    for (const s of [-206, 206])
      cut(`M${s} -140Q${s * 0.94} -118 ${s * 0.87} -128V-119Q${s * 0.94} -107 ${s} -129Z`, GOLD, {shadow: 4});
    pelmet(cut);
    for (const side of [-1, 1]) column(cut, side);
    crest(cut);
    cut(rect(-254, -294, 508, 18, 6), GOLD, {shadow: 7});
    cut(rect(-251, -290, 502, 10, 4), PANEL, {shadow: 2});
    for (const side of [-1, 1]) cut(circle(side * 222, -302, 9), '#ffd878', {shadow: 4});
  });
}

/** Heads of the audience, about 50 wide. Their middle is at 0, 0. */
const HEADS = {
  bear: [both((s) => circle(s * 19, -19, 9.5)), circle(0, 0, 27, 25)],
  cat: [both((s) => polygon(xy([s * 25, -6, s * 24, -34, s * 5, -20]))), circle(0, 1, 27, 23)],
  wizard: [
    circle(0, 4, 25, 24),
    'M-36 -8C-20 -18 20 -18 36 -8C20 0 -20 0 -36 -8Z',
    'M-22 -12C-16 -30 -6 -44 14 -50C8 -38 18 -28 22 -12Z',
  ],
  sprout: [circle(0, 1, 26, 24), 'M0 -20C-2 -34 -12 -40 -24 -38C-22 -26 -12 -20 0 -20ZM0 -20C2 -36 14 -44 28 -40C24 -26 14 -20 0 -20Z'], // prettier-ignore
};
/** What is before the stage: the rail with its lamps, the audience, seen from behind, and the theatre's foot. */
function pit() {
  const p = sheetOf(PIT);
  const place = placeOf(PIT);
  const lamps = Array.from({length: 7}, (_, i) => -168 + i * 56);
  p.each((x, y) => {
    const [u, v] = [(x - place.x) / SCALE, (y - place.y) / SCALE];
    const near = Math.min(...lamps.map((at) => Math.abs(u - at)));
    return [1, 0.82, 0.42, Math.exp(-((near / 17) ** 2) - ((v + 48) / 18) ** 2)];
  });
  paintOn(p, {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    const cut = cutter(sheet, place, LIGHT);
    cut(rect(-198, -38, 396, 40), '#7a1c48', {shadow: 6});
    const scallop = (drop) => (i) => `M${-196 + i * 56} -36h56v6c-8 ${drop} -48 ${drop} -56 0Z`;
    cut(many(7, scallop(27)), GOLD, {shadow: 4});
    cut(many(7, scallop(21)), '#c42a48', {shadow: 2});
    cut(rect(-200, -43, 400, 9, 4), GOLD, {shadow: 4});
    for (const x of lamps) {
      cut(`M${x - 12} -42C${x - 12} -58 ${x + 12} -58 ${x + 12} -42Z`, '#fff2b8', {
        shadow: 0,
        glow: 5,
        glowColor: '#ff9c3a',
      });
      cut(`M${x - 13} -40C${x - 11} -51 ${x + 11} -51 ${x + 13} -40Z`, '#e0a040', {shadow: 2});
    }
  });
  const places = [
    ['bear', -182, -27],
    ['wizard', -119, -21],
    ['sprout', 121, -23],
    ['cat', 182, -26],
  ];
  for (const [name, x, y] of places) {
    const shapes = [...HEADS[name], `M-40 60C-40 30 -22 22 0 22C22 22 40 30 40 60Z`];
    const at = {x: place.x + x * SCALE, y: place.y + y * SCALE, scale: SCALE};
    for (const shape of shapes) p.fill(shape, '#ffb45c', {place: {...at, y: at.y - 2.4}, shadow: 5});
    for (const shape of shapes)
      p.fill(shape, down(at.y - 40 * SCALE, at.y + 16 * SCALE, '#3a2474', '#120930'), {place: at});
  }
  return paintOn(p, {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    const cut = cutter(sheet, place, LIGHT);
    cut(rect(-254, -15, 508, 14, 5), GOLD, {shadow: 7});
    cut(rect(-251, -12, 502, 8, 3), PANEL, {shadow: 2});
  });
}

const path = (name) => `app/Images/CardPages/theatre_${name}.png`;
export const PICTURES = {
  [path('front')]: front,
  [path('pit')]: pit,
  ...Object.fromEntries(LANDS.map((land, clan) => [path(clan), () => cloth(land)])),
};
