// Pictures that fill the screen at the moment of a chapter that players shall remember: "@ still fallen" in a scene.
import {circle, Picture, random, rect, ring, star, stroke, xy} from '../lib/draw.mjs';

import {arm, beams, cutter, flat, INK, many, shine} from './card_scenes/kit.mjs';
import {house} from './card_scenes/things.mjs';
import {puppet} from './puppets.mjs';
import {lantern, PALETTES, ridge, sky} from './scenery.mjs';

const W = 1170;
const H = 720;
const EVENING = {sky: ['#0d1033', '#2c2a70', '#94609a'], light: '#ffe9bd'};
const FIRE = '#ffb04a';
const whole = {x: 0, y: 0, scale: 1};

/** A lamp has fallen out of the river of lamps in the sky, into somebody's hands. */
function fallen(p) {
  const next = random(8);
  sky(p, EVENING, {seed: 4, moon: [0, -900, 1], stars: 170, clouds: 0.4});
  for (let i = 0; i < 74; i++) {
    const t = next();
    const x = t * (W + 60) - 30;
    const y = 40 + Math.sin(t * 3.4 + 0.5) * 110 + (next() + next() - 1) * 90;
    if (Math.hypot(x - 585, y - 130) > 76)
      lantern(p, x, y, 12 + next() ** 2 * 34, PALETTES.neutral, (next() - 0.5) * 0.5);
  }
  const cut = cutter(p, whole, {tint: '#ffd890', way: [0, -1], strong: 0.95, wide: 4});
  rays(cut, next, [585, 350], 24);
  const hand = {wide: 74, sleeve: '#f4ead2', cuff: '#e0a458', skin: '#eac19a', hand: 'palm', bell: 1.5};
  arm(
    cut,
    [
      [190, 860],
      [330, 640],
      [500, 506],
    ],
    {...hand, side: -1},
  );
  arm(
    cut,
    [
      [980, 860],
      [840, 640],
      [670, 506],
    ],
    hand,
  );
  lantern(p, 585, 372, 210, PALETTES.neutral, -0.08);
  const face = cut.in({at: [590, 384], turn: -0.08});
  face(smile(-26, 0, 13) + smile(26, 0, 13) + smile(0, 18, 8), INK, flat);
  face(circle(-42, 16, 11, 7) + circle(42, 16, 11, 7), '#ff7a5a', {...flat, alpha: 0.5});
}
const smile = (x, y, r) =>
  stroke(xy([x - r, y - r * 0.4, x - r * 0.5, y + r * 0.3, x + r * 0.5, y + r * 0.3, x + r, y - r * 0.4]), r * 0.34);
/** Light that fills the air around a place. */
function rays(cut, next, at, count, tone = '#ffe6a8') {
  cut(...shine(at, 460, FIRE, 'b0'), {add: true, ...flat});
  const stops = [
    [0, `${tone}70`],
    [0.6, `${tone}28`],
    [1, `${tone}00`],
  ];
  cut(beams(next, at, 900, count, 0, Math.PI * 2, 0.035), {center: at, radius: 800, stops}, {add: true, ...flat});
}

const CLOCKS = [
  [110, 190, 74, '#5a7a9a'],
  [268, 96, 56, '#8a5a7a'],
  [236, 300, 62, '#b0743f'],
  [428, 176, 48, '#3f7f8c'],
  [1060, 196, 78, '#8a5a7a'],
  [902, 100, 54, '#b0743f'],
  [934, 306, 60, '#5a7a9a'],
  [742, 172, 48, '#8c6a2f'],
  [96, 430, 60, '#8c6a2f'],
  [1082, 432, 62, '#3f7f8c'],
];
/** Somebody reads to the clocks until they fall asleep. */
function reading(p) {
  const next = random(5);
  p.fill(rect(0, 0, W, H), {
    center: [585, 440],
    radius: 760,
    stops: [
      [0, '#8a5a6c'],
      [0.4, '#3f3468'],
      [1, '#141434'],
    ],
  });
  const cut = cutter(p, whole, {tint: '#ffd890', way: [0, 0.8], strong: 0.8, wide: 3});
  rays(cut, next, [585, 470], 18);
  for (const [x, y] of CLOCKS) cut(rect(x - 1.5, 0, 3, y), '#2a1c3c', flat);
  CLOCKS.forEach(([x, y, r, tone], i) => {
    const clock = cut.in({at: [x, y], size: r / 60, turn: (x < 585 ? 1 : -1) * 0.16});
    clock(star(0, 0, 72, 62, 18), tone, {shadow: 12});
    clock(circle(0, 0, 55), '#fff0d0', {shadow: 4});
    clock(
      many(12, (k) => circle(Math.sin(k * 0.5236) * 46, -Math.cos(k * 0.5236) * 46, k % 3 ? 2 : 3.6)),
      '#8a5a4c',
      flat,
    );
    clock(smile(-19, -6, 11) + smile(19, -6, 11), INK, flat);
    clock(circle(-28, 10, 8, 5) + circle(28, 10, 8, 5), '#f0605e', {...flat, alpha: 0.4});
    clock(i % 3 ? circle(0, 18, 6, 7) : smile(0, 16, 8), '#7a2a3c', flat);
    clock(stroke(xy([0, 4, 16, -26]), 4) + stroke(xy([0, 4, -12, 24]), 4), '#5a3a4c', {...flat, alpha: 0.35});
  });
  puppet(
    p,
    500010,
    {x: 585, y: 440, scale: 1.02},
    {lit: {tint: '#ffe3a8', way: [0, 0.9], strong: 1, wide: 4}, turned: [0, 6], gaze: [0, 1], head: {turn: 0.04}},
    'skin_03',
  );
  cut('M-20 640C300 620 870 620 1190 640V740H-20Z', '#5a3040', {shadow: 16});
  const book = cut.in({at: [585, 560], size: 1.5});
  book('M-110 -34L0 -14L110 -34V46L0 70L-110 46Z', '#a83a4a', {shadow: 14});
  book('M-102 -42C-66 -52 -24 -44 0 -24C24 -44 66 -52 102 -42V38C66 32 24 40 0 56C-24 40 -66 32 -102 38Z', '#fff6e0');
  book('M-1.5 -24H1.5V56H-1.5Z', '#c8a880', flat);
}

/** A village at the bottom of a lake, with light in its windows. Its bell still rings. */
function sunken(p) {
  const next = random(12);
  const water = {
    from: [0, 150],
    to: [0, H],
    stops: [
      [0, '#7ad0d8'],
      [0.22, '#2a8aa0'],
      [0.6, '#155070'],
      [1, '#081c40'],
    ],
  };
  sky(
    p,
    {sky: ['#2c2a70', '#94609a', '#f0a878'], light: '#ffe9bd'},
    {seed: 9, moon: [860, 70, 46], stars: 60, clouds: 0.4, horizon: 0.3},
  );
  ridge(p, '#5a3f78', {seed: 3, base: 0.24, height: 0.12, rough: 0.4});
  const cut = cutter(p, whole, {tint: '#c8fff4', way: [0, -1], strong: 0.8, wide: 3});
  cut('M-20 168C160 150 300 176 470 164C640 152 820 178 1190 160V740H-20Z', water, {shadow: 14});
  cut(beams(next, [860, -60], 1100, 9, 1.2, 2.4, 0.05), '#d8fff4', {alpha: 0.13, add: true, ...flat});
  cut('M300 170C330 150 460 150 500 170L470 196H330Z', '#6a3c34', {shadow: 10});
  puppet(
    p,
    500025,
    {x: 400, y: 92, scale: 0.42},
    {gaze: [0, 1], turned: [4, 5], lit: {tint: '#ffd8a8', way: [0.7, -0.6], strong: 0.9, wide: 3}},
    'skin_05',
  );
  cut('M292 158C340 172 460 172 508 158L474 206H326Z', '#8a5040', {shadow: 6});
  ridge(p, '#0e3658', {seed: 21, base: 0.92, height: 0.14, rough: 0.3});
  [
    [150, 610, 1.9],
    [290, 654, 2.3],
    [450, 620, 1.8],
    [760, 640, 2.1],
    [910, 608, 1.8],
    [1050, 660, 2.4],
  ].forEach(([x, y, size], i) => house(cut, [x, y], size, ['#2a5a78', '#345070', '#24506c'][i % 3]));
  const tower = cut.in({at: [605, 660]});
  tower('M-52 20V-190H52V20Z', '#2f5a7a', {shadow: 14});
  tower('M-70 -186L0 -296L70 -186Z', '#8a4a5c', {shadow: 10});
  tower('M-34 -60V-130C-34 -176 34 -176 34 -130V-60Z', '#0c2444', {shadow: 3});
  tower(...shine([0, -110], 210, '#ffd27a', 'd0'), {add: true, ...flat});
  tower('M0 -150C20 -150 22 -126 26 -104L36 -84H-36L-26 -104C-22 -126 -20 -150 0 -150Z', '#ffd87a', {
    glow: 20,
    glowColor: FIRE,
    shadow: 0,
  });
  tower(circle(0, -80, 8), '#c8823a', flat);
  for (let r = 90; r < 330; r += 62)
    tower(ring(0, -110, r + 4, r), '#ffe9bd', {...flat, add: true, alpha: 0.34 - r / 1100});
  ridge(p, '#0a2440', {seed: 31, base: 0.95, height: 0.05, rough: 0.3});
  cut(
    many(46, () => circle(next() * W, 230 + next() * 430, 2 + next() * 6)),
    '#d8fffa',
    {...flat, alpha: 0.4},
  );
}

/** A company that never learned to fall back: only its helmets and spears still stand there. */
function company(p) {
  const next = random(3);
  sky(
    p,
    {sky: ['#1c1440', '#7a2c5c', '#f08a5a'], light: '#ffe0b0'},
    {seed: 14, moon: [585, 300, 210], stars: 60, clouds: 0.6, shine: 0.8},
  );
  ridge(p, '#6a2c58', {seed: 6, base: 0.72, height: 0.12, rough: 0.4});
  const cut = cutter(p, whole, {tint: '#ffc890', way: [0, -1], strong: 0.95, wide: 4});
  const row = (y, size, count, tone) => {
    for (let i = 0; i < count; i++) {
      const x = ((i + 0.5) / count) * (W + 80) - 40 + (next() - 0.5) * 26;
      if (Math.abs(x - 585) < 120 * size + 40) continue;
      const own = cut.in({at: [x, y + (next() - 0.5) * 16], size, turn: (next() - 0.5) * 0.2});
      own(rect(-3, -210, 6, 260), '#5a3038', {shadow: 4});
      own('M0 -262L13 -222L0 -204L-13 -222Z', '#e8dcd8', {shadow: 4});
      own('M-34 -96C-36 -152 36 -152 34 -96L40 -84H-40Z', tone, {shadow: 8});
      own('M-40 -90H40V-78H-40Z', '#e0b04f', {shadow: 3});
      own('M0 -142C22 -176 52 -166 58 -132C42 -146 22 -142 6 -132Z', '#c8383c', {shadow: 4});
    }
  };
  row(500, 0.62, 13, '#8a7088');
  ridge(p, '#43204c', {seed: 11, base: 0.84, height: 0.1, rough: 0.3});
  row(610, 0.9, 9, '#a88c98');
  puppet(
    p,
    500002,
    {x: 585, y: 420, scale: 1},
    {lit: {tint: '#ffc890', way: [0, -1], strong: 1, wide: 4}, turned: [0, -2]},
    'skin_05',
  );
  ridge(p, '#26123a', {seed: 17, base: 0.86, height: 0.06, rough: 0.3});
}

const STILLS = {fallen, company, sunken, reading};
const pathOf = (name) => `Story/Character/Still/pf_st_${name}`;
export const PICTURES = Object.fromEntries(
  Object.entries(STILLS).map(([name, draw]) => [
    `${pathOf(name)}.png`,
    () => {
      const p = new Picture(W, H);
      draw(p);
      return p;
    },
  ]),
);
export const BUNDLED = Object.fromEntries(
  Object.keys(STILLS).map((name) => [
    `Story/Character/pf_st_${name}`,
    () => ({
      children: [
        {name: 'Still', position: [0, 80, 0], Picture: {mainTexture: pathOf(name), width: W, height: H, depth: 6}},
      ],
    }),
  ]),
);
