// The tab "Other" at home: each button is a photograph on a line, with a small paper object for its topic.
import {blend, circle, Picture, polygon, random, rect, ring, star, stroke, xy} from '../../lib/draw.mjs';
import {cog} from '../motifs_things.mjs';
import {edge} from '../paper.mjs';

const INK = '#2a1a3c';
const CREAM = '#fff3d6';
const GOLD = '#f2b840';
const RED = '#d8483e';
const TEAL = '#2f9c98';
const BLUE = '#4a78c8';
const WOOD = '#a0623c';
const SKIN = '#f4c8a0';
const flat = {shadow: 0};
const both = (path) => [1, -1].map(path).join('');

/** A small head that faces the viewer: ears, the head itself, its light parts, and the position of the nose. */
function head(cut, who, place) {
  const {fur, ears, skull, light, nose} = HEADS[who];
  const at = {at: place};
  cut(ears, blend(fur, INK, 0.12), {...at, shadow: 3});
  cut(skull, fur, at);
  cut(light, CREAM, {...at, ...flat});
  cut(both((s) => circle(s * 10, -4, 3.4, 4.4)) + circle(0, nose, 4, 3), INK, {...at, ...flat});
}
const HEADS = {
  bear: {
    fur: '#a56f42',
    ears: circle(-20, -20, 9) + circle(20, -20, 9),
    skull: circle(0, 0, 27, 25),
    light: circle(0, 10, 11, 9),
    nose: 6,
  },
  fox: {
    fur: '#e0683a',
    ears: 'M-26 -6L-27 -38L-6 -22ZM26 -6L27 -38L6 -22Z',
    skull: 'M0 28C-10 21 -22 16 -34 8C-28 -10 -26 -26 0 -26C26 -26 28 -10 34 8C22 16 10 21 0 28Z',
    light: 'M0 27C-10 21 -22 16 -34 8C-22 4 -10 4 0 14C10 4 22 4 34 8C22 16 10 21 0 27Z',
    nose: 14,
  },
  cat: {
    fur: '#a29ad4',
    ears: 'M-28 -2L-30 -36L-5 -22ZM28 -2L30 -36L5 -22Z',
    skull: circle(0, 0, 30, 25),
    light: circle(-6, 11, 8, 7) + circle(6, 11, 8, 7),
    nose: 6,
  },
};
// Shapes around (0, 0), about 90 wide.
const THINGS = {
  profile: (cut) => {
    cut('M4 -46C26 -56 40 -40 56 -46C54 -26 42 -16 26 -12Z', '#333a86', {shadow: 3});
    cut('M-46 46C-46 26 -34 22 -32 4C-34 -30 -22 -48 2 -48C28 -46 34 -26 32 4C34 22 46 26 46 46Z', BLUE);
    cut(circle(0, 2, 25, 27), SKIN, {shadow: 4});
    cut('M-25 4C-27 -28 27 -28 25 4C18 -10 4 -16 -4 -14C-12 -12 -22 -8 -25 4Z', '#a8522c', {shadow: 2});
    cut(
      both((s) => circle(s * 9, 4, 3.2, 4.4)),
      INK,
      flat,
    );
    cut(
      both((s) => circle(s * 16, 12, 4.6, 3)),
      '#f0706a',
      {...flat, alpha: 0.5},
    );
    cut('M-8 13C-3 17 3 17 8 13C5 23 -5 23 -8 13Z', '#9a2f3e', flat);
    cut('M-28 24C-12 34 12 34 28 24L32 36C12 46 -12 46 -32 36Z', RED, {shadow: 4});
  },
  friends: (cut) => {
    head(cut, 'bear', [18, -10]);
    head(cut, 'fox', [-16, 14]);
  },
  ranking: (cut) => {
    cut(
      both((s) => stroke(xy([s * 22, -32, s * 44, -30, s * 40, -8, s * 18, 2]), 8)),
      '#d8943a',
      {shadow: 3},
    );
    cut('M-30 -44H30C30 -4 16 12 6 16V30H20V44H-20V30H-6V16C-16 12 -30 -4 -30 -44Z', GOLD);
    cut(star(0, -20, 16, 7, 5), CREAM, {shadow: 2});
  },
  options: (cut) => {
    cut(cog(-9, -7, 31, 9), GOLD, {holes: true});
    cut(cog(24, 25, 17, 7), TEAL, {holes: true});
  },
  replays: (cut) => {
    // a small stage
    cut(rect(-44, -36, 88, 76, 6), WOOD);
    cut(rect(-36, -26, 72, 56, 3), '#2c2a68', flat);
    cut('M-14 -20L26 3L-14 26Z', CREAM, {shadow: 3});
    cut(
      both((s) => `M${s * 44} -40H${s * 14}C${s * 16} -8 ${s * 30} 2 ${s * 34} 32H${s * 44}Z`),
      RED,
      {shadow: 4},
    );
    cut(rect(-48, -46, 96, 12, 4), GOLD, {shadow: 3});
  },
  help: (cut) => {
    // a lifebelt
    cut(ring(0, 0, 44, 21), CREAM, {holes: true});
    for (let i = 0; i < 4; i++) {
      const at = (angle, r) => [Math.cos(angle) * r, Math.sin(angle) * r];
      const a = (i * Math.PI) / 2 + 0.5;
      const arc = (r) => Array.from({length: 7}, (_, k) => at(a + k * 0.095, r));
      cut(polygon([...arc(43.5), ...arc(21.5).reverse()]), RED, flat);
    }
  },
  news: (cut) => {
    // the fox with a megaphone
    head(cut, 'fox', [-18, 4]);
    cut('M-10 14L32 -12V44L-10 28C-16 26 -16 16 -10 14Z', RED);
    cut(circle(32, 16, 8, 29), GOLD, {shadow: 3});
    cut(circle(33, 16, 4.6, 21), '#7a2a34', flat);
    cut(circle(2, 30, 9, 8), HEADS.fox.fur, {shadow: 4});
    cut(stroke(xy([40, -22, 47, -30]), 4.6) + stroke(xy([46, -6, 54, -9]), 4.6), CREAM, flat);
  },
  guide: (cut) => {
    // the bear with a book
    head(cut, 'bear', [0, -14]);
    cut(both((s) => ring(s * 10, -18, 10, 7.4)) + rect(-2, -19, 4, 2.4), GOLD, {holes: true, shadow: 2});
    cut('M-44 4C-30 0 -12 2 0 10C12 2 30 0 44 4V38C30 36 12 38 0 46C-12 38 -30 36 -44 38Z', CREAM, {shadow: 5});
    cut('M-44 9C-30 5 -12 7 0 15C12 7 30 5 44 9V43C30 41 12 43 0 50C-12 43 -30 41 -44 43Z', TEAL, {shadow: 2});
    cut(star(22, 25, 10, 4, 5), GOLD, {shadow: 2});
    cut(
      both((s) => circle(s * 42, 24, 8, 9)),
      HEADS.bear.fur,
      {shadow: 4},
    );
  },
  tickets: (cut) => {
    const ticket = 'M-40 -20H40V-8C32 -8 32 8 40 8V20H-40V8C-32 8 -32 -8 -40 -8Z';
    cut(ticket, TEAL, {at: [4, -13], turn: -0.34});
    cut(ticket, GOLD, {at: [-2, 12], turn: 0.12});
    cut(star(0, 0, 12, 5, 5), CREAM, {at: [-2, 12], turn: 0.12, shadow: 2});
  },
  history: (cut) => {
    // an hourglass
    cut('M-24 -36H24C24 -14 8 -8 5 0C8 8 24 14 24 36H-24C-24 14 -8 8 -5 0C-8 -8 -24 -14 -24 -36Z', '#cfe8f4');
    cut(
      'M-17 -18H17C12 -8 5 -5 2 2L3 18C10 22 18 26 20 34H-20C-18 26 -10 22 -3 18L-2 2C-5 -5 -12 -8 -17 -18Z',
      GOLD,
      flat,
    );
    cut(rect(-33, -47, 66, 12, 5) + rect(-33, 35, 66, 12, 5), WOOD, {shadow: 4});
  },
  data: (cut) => {
    // a parcel with an arrow
    cut('M-44 -12L-6 -22L30 -12V34L-8 46L-44 34Z', '#c88a50');
    cut('M-44 -12L-6 -22L30 -12L-8 0Z', '#eac08a', flat);
    cut('M-8 0L30 -12V34L-8 46Z', '#9a5c38', flat);
    cut('M-30 -16L8 -5V8L2 10L-4 1L-30 -7Z', RED, flat);
    cut('M-6 -38H20V-48L48 -28L20 -8V-18H-6Z', TEAL, {shadow: 5});
  },
  link: (cut) => {
    const link = (x) => ring(x, 0, 26, 15);
    cut(link(-17), GOLD, {holes: true, turn: -0.4});
    cut(link(17), TEAL, {holes: true, turn: -0.4});
  },
  contact: (cut) => {
    cut(rect(-46, -32, 92, 66, 4), CREAM);
    cut('M-46 32L-10 0H10L46 32Z', '#ead2a4', {shadow: 2});
    cut('M-46 -32H46L4 8C2 10 -2 10 -4 8Z', '#fffaf0', {shadow: 5});
    cut(circle(0, 6, 13), RED, {shadow: 3});
    cut(star(0, 6, 8, 3, 4), '#ffd8b0', flat);
  },
  pictures: (cut) => {
    cut(rect(-34, -38, 72, 60, 4), TEAL, {turn: 0.14});
    cut(rect(-44, -28, 80, 66, 4), GOLD, {turn: -0.06});
    cut(rect(-36, -20, 64, 50, 2), '#8ac4e8', {turn: -0.06, ...flat});
    cut('M-36 30V14L-18 -4L-2 14L10 4L28 22V30Z', '#3f8a5a', {turn: -0.06, ...flat});
    cut(circle(14, -8, 7), '#fff0b0', {turn: -0.06, ...flat});
  },
  terms: (cut) => {
    cut('M-30 -44H26C36 -44 36 -30 26 -30V40H-34V-36Z', CREAM);
    cut('M-38 30H22C32 30 32 46 22 46H-30C-42 46 -44 34 -38 30Z', '#ead2a4', {shadow: 4});
    cut([-24, -12, 0, 12].map((y, i) => stroke(xy([-24, y, i === 3 ? 2 : 16, y]), 3.4)).join(''), '#a0784a', flat);
    cut('M12 14L8 34L17 28L26 34L22 14Z', '#a8303c', {shadow: 2});
    cut(circle(17, 12, 11), RED, {shadow: 3});
  },
  code: (cut) => {
    // the cat with a key
    head(cut, 'cat', [2, -10]);
    const key = {at: [0, 27], turn: -0.12};
    cut(ring(-29, 0, 19, 8.4) + rect(-12, -5, 58, 10, 2) + rect(24, 3, 8, 14, 2) + rect(37, 3, 8, 17, 2), GOLD, {
      ...key,
      holes: true,
    });
    cut(circle(-8, 24, 9, 8) + circle(15, 21, 9, 8), HEADS.cat.fur, {shadow: 4});
  },
  achievements: (cut) => {
    cut('M-20 -48H-2L4 -8H-12ZM20 -48H2L-4 -8H12Z', BLUE, {shadow: 4});
    cut(star(0, 14, 33, 27, 12), GOLD);
    cut(star(0, 14, 19, 8, 5), CREAM, {shadow: 3});
  },
  reports: (cut) => {
    cut(rect(-38, -42, 76, 86, 5), WOOD);
    cut(rect(-31, -33, 62, 70, 2), CREAM, {shadow: 2});
    cut(rect(-15, -49, 30, 15, 5), GOLD, {shadow: 4});
    [
      [-24, 20, TEAL],
      [-6, 34, GOLD],
      [12, 50, RED],
    ].forEach(([x, high, tone]) => cut(rect(x, 30 - high, 13, high), tone, {shadow: 2}));
  },
  language: (cut) => {
    cut('M-18 34H18L24 47H-24Z' + stroke(xy([0, 28, 0, 38]), 8), WOOD, {shadow: 3});
    cut(stroke(xy([22, -40, 40, -20, 42, 4, 30, 26, 8, 37]), 6), GOLD, {shadow: 3});
    cut(circle(-2, -7, 34), BLUE);
    cut(
      'M-28 -18C-18 -34 -6 -38 4 -36C2 -26 -8 -24 -6 -14C-12 -8 -20 -2 -24 6C-32 0 -32 -10 -28 -18ZM8 -14C18 -20 26 -16 30 -10C30 4 22 14 12 20C4 14 10 4 4 -2C2 -8 4 -12 8 -14ZM-14 14C-6 12 0 18 -2 25C-8 26 -14 22 -14 14Z',
      '#7ac070',
      {shadow: 2},
    );
  },
  title: (cut) => {
    // the lighthouse
    cut('M8 -30L52 -46V-14ZM-8 -30L-52 -46V-14Z', '#ffe08a', {...flat, alpha: 0.85});
    cut('M-50 46C-34 26 34 26 50 46Z', '#4a8a6a', {shadow: 4});
    cut('M-17 38L-11 -18H11L17 38Z', CREAM);
    cut('M-15.600 26L-14 10H14L15.600 26ZM-12.400 -6L-11 -18H11L12.400 -6Z', RED, flat);
    cut(rect(-9, -38, 18, 18), '#fff0b0', {glow: 12});
    cut('M-15 -36L0 -50L15 -36ZM-15 -22H15V-16H-15Z', '#3a3478', {shadow: 3});
  },
};
/** An object with light on its upper edges. */
function thing(draw) {
  const p = new Picture(116, 116);
  draw((shape, tone, {at: [x, y] = [0, 0], turn = 0, shadow = 6, glow, alpha, holes} = {}) => {
    const place = {x: 58 + x * 1.06, y: 57 + y * 1.06, scale: 1.06, turn, holes};
    const lit = {
      from: [26, 8],
      to: [90, 108],
      stops: [
        [0, blend(tone, '#fff6dc', 0.3)],
        [0.5, tone],
        [1, blend(tone, '#2a1040', 0.3)],
      ],
    };
    p.fill(shape, lit, {place, shadow, alpha, glow, glowColor: '#ffb347'});
    if (shadow > 3) edge(p, p.cover(shape, place, 2), '#fffbe8', 2, [-0.6, -0.8], 0.75);
  });
  return {picture: p};
}

// Backgrounds behind the objects: light and dark colour.
const GROUNDS = [
  ['#e88a6a', '#8a3050'],
  ['#f0bc6a', '#a0582c'],
  ['#7ac8b8', '#235a70'],
  ['#a890e0', '#48307c'],
];
/** A photograph on its paper, with room for its name, and the pegs that hold it on the line. */
function photograph([light, dark], i) {
  const w = 264;
  const h = 288;
  const p = new Picture(w, h);
  const next = random(i * 7 + 3);
  const off = (by) => (next() - 0.5) * by;
  const place = {x: w / 2, y: 160, turn: [-0.012, 0.01, -0.008, 0.014][i]};
  const box = (x, y, by) => polygon(xy([-x, -y, x, -y, x, y, -x, y]).map(([u, v]) => [u + off(by), v + off(by)]));
  const paper = box(121, 119, 5);
  p.fill(
    paper,
    {
      from: [0, 40],
      to: [w, h],
      stops: [
        [0, '#fffaf0'],
        [0.5, '#fdebd0'],
        [1, '#e6c3a2'],
      ],
    },
    {place, shadow: 9},
  );
  edge(p, p.cover(paper, place, 2), '#ffffff', 2.4, [-0.5, -0.8], 0.9);
  p.fill(
    rect(-108, -106, 216, 136, 7),
    {
      center: [w / 2, 110],
      radius: 150,
      stops: [
        [0, blend(light, '#fff0c8', 0.35)],
        [0.45, light],
        [1, dark],
      ],
    },
    {place},
  );
  const stars = Array.from({length: 9}, () => star((next() - 0.5) * 196, -100 + next() * 128, 3 + next() * 5, 1.4, 4));
  p.fill(stars.join(''), '#fff6d8', {place, alpha: 0.7});
  for (const s of [-1, 1]) {
    const peg = {x: w / 2 + s * 74, y: 40, turn: off(0.14)};
    p.fill(
      'M-8 -24C-8 -28 8 -28 8 -24L6 22H-6Z',
      {
        from: [peg.x - 8, 0],
        to: [peg.x + 8, 0],
        stops: [
          [0, '#f4cc94'],
          [1, '#a8683c'],
        ],
      },
      {place: peg, shadow: 4},
    );
    p.fill('M-7.400 -4H7.400V0H-7.400Z', '#6a4a4c', {place: peg});
  }
  return {picture: p};
}
const LINE = 816; // as wide as three photographs
const sags = (x) => 14 + ((80 * x) / LINE) * (1 - x / LINE);
/** The line, from hook to hook. */
function line() {
  const p = new Picture(LINE, 116);
  const cord = Array.from({length: 65}, (_, i) => [((i - 1) * LINE) / 63 + 0.01, sags(((i - 1) * LINE) / 63)]);
  p.fill(stroke(cord, 3.4), '#3a2440', {shadow: 3});
  p.fill(
    stroke(
      cord.map(([x, y]) => [x, y - 1]),
      1,
    ),
    '#e8b080',
    {alpha: 0.7},
  );
  for (const x of [0, LINE]) p.fill(rect(-5, -2, 10, 13, 2), '#4a2c3c', {place: {x, y: sags(x)}});
  return {picture: p};
}
/** Lamps on the line, which hang between the photographs and light them. */
function bulbs() {
  const p = new Picture(LINE, 190);
  for (const part of [1, 3, 5]) {
    const x = (LINE * part) / 6;
    const place = {x, y: sags(x) + 37};
    p.fill(
      circle(0, 24, 76),
      {
        center: [x, place.y + 24],
        radius: 76,
        stops: [
          [0, '#ffa03ac0'],
          [0.35, '#ffa03a70'],
          [1, '#ffa03a00'],
        ],
      },
      {place},
    );
    p.fill(rect(-5, -2, 10, 13, 2), '#4a2c3c', {place});
    p.fill(circle(0, 24, 12, 15), '#ffd87a', {place, glow: 10, glowColor: '#ffc45a'});
    p.fill(circle(0, 24, 8, 11), '#fffbe6', {place});
  }
  return {picture: p};
}
/** An evening sky, so that the lamps stand out. */
function dusk() {
  const p = new Picture(8, 256);
  p.fill(rect(0, 0, 8, 256), {
    from: [0, 0],
    to: [0, 256],
    stops: [
      [0, '#100c48a8'],
      [0.32, '#2a1a6a88'],
      [0.6, '#5a246870'],
      [0.78, '#3c1c6488'],
      [1, '#1c1048b0'],
    ],
  });
  return {picture: p};
}

export const otherSprites = () => ({
  ...Object.fromEntries(Object.entries(THINGS).map(([name, draw]) => [`icon_other_${name}`, thing(draw)])),
  ...Object.fromEntries(GROUNDS.map((ground, i) => [`photograph_${i}`, photograph(ground, i)])),
  line: line(),
  bulbs: bulbs(),
  dusk: dusk(),
});
