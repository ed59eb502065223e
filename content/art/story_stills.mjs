// Pictures that fill the screen at the moment of a chapter that players shall remember: "@ still fallen" in a scene.
import {circle, polygon, random, rect, ring, stroke, xy} from '../lib/draw.mjs';

import {arm, beams, cutter, flat, INK, many, ribbon, shine} from './card_scenes/kit.mjs';
import {house} from './card_scenes/things.mjs';
import {onHead, paintHead, paintLeader} from './leader_heads/index.mjs';
import {fist} from './limbs.mjs';
import {Canvas, finish} from './paint.mjs';
import {lantern, PALETTES, ridge, sky} from './scenery.mjs';
import {dressed} from './story_looks.mjs';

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
  ribbon(
    xy([x - r, y - r * 0.4, x - r * 0.55, y + r * 0.2, x, y + r * 0.38, x + r * 0.55, y + r * 0.2, x + r, y - r * 0.4]),
    r * 0.26,
    r * 0.4,
    r * 0.26,
  );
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

const SUN = [330, 6];
const TIP = [640, 92]; // of the sundial's fin
const DREAM = {sky: ['#4a6cc0', '#b78fd0', '#ffd3a0'], light: '#fff2c8'};
/** A small clock with a happy face. */
function alarmClock(cut) {
  cut(stroke([[-26, 40], [-36, 60]], 9) + stroke([[26, 40], [36, 60]], 9), '#8a5a3a', {shadow: 4}); // prettier-ignore
  cut(circle(-28, -46, 17) + circle(28, -46, 17), '#e0b04f', {shadow: 4});
  cut(circle(0, 0, 52), '#3f8f9c', {shadow: 10});
  cut(circle(0, 0, 41), '#fff0d0', {shadow: 3});
  cut(smile(-15, -4, 9) + smile(15, -4, 9) + smile(0, 13, 6), INK, flat);
  cut(circle(-24, 9, 7, 4) + circle(24, 9, 7, 4), '#f0605e', {...flat, alpha: 0.45});
}
/** A clock dreams that it is a sundial. Somebody sits in its shade and reads to a smaller clock. */
function reading(p) {
  const next = random(5);
  sky(p, DREAM, {seed: 12, moon: [...SUN, 84], stars: 0, clouds: 0.9, horizon: 0.62, shine: 0.9});
  ridge(p, '#a58fc8', {seed: 8, base: 0.6, height: 0.12, rough: 0.3});
  ridge(p, '#7fa8a4', {seed: 5, base: 0.64, height: 0.08, rough: 0.3, trees: 9});
  ridge(p, '#5f9a74', {seed: 17, base: 0.68, height: 0.05, rough: 0.3});
  const cut = cutter(p, whole, {tint: '#fff0b8', way: [-0.6, -0.8], strong: 0.9, wide: 4, shade: '#3a2a6c'});
  const lit = beams(next, SUN, 1300, 9, 1.05, 2.95, 0.04) + beams(next, SUN, 1300, 2, 0.02, 0.24, 0.03);
  cut(lit, '#fff2c0', {alpha: 0.2, add: true, ...flat});

  // the dial lies in the grass
  const [x, y, wide, high] = [600, 492, 540, 104];
  const around = (turn, far) => [x + Math.cos(turn) * wide * far, y + Math.sin(turn) * high * far];
  cut(circle(x, y + 34, wide, high), '#8a6a8c', {shadow: 18});
  cut(circle(x, y, wide, high), '#f2dcc0', {shadow: 6});
  const hours = many(24, (i) => {
    const turn = (i / 24) * Math.PI * 2;
    return stroke([around(turn, i % 2 ? 0.88 : 0.8), around(turn, 0.95)], i % 2 ? 4 : 9);
  });
  cut(hours, '#a8744c', flat);

  // its fin has the face of the sleeping clock, and throws the shade
  cut(
    polygon([TIP, [1200, 247], [1200, 560], [1090, 540], [655, 500]]),
    {
      from: [640, 0],
      to: [1200, 0],
      stops: [
        [0, '#241c6090'],
        [1, '#241c6000'],
      ],
    },
    flat,
  );
  cut('M650 389C860 396 1120 424 1140 492C1140 510 1130 526 1112 542L655 500Z', '#3a2a70', {...flat, alpha: 0.45});
  cut('M640 92C600 240 470 420 214 492C360 520 520 520 668 500C660 370 652 220 640 92Z', '#e0a450', {shadow: 16});
  cut('M622 196C580 320 470 430 318 482C430 500 540 498 640 486C638 390 632 290 622 196Z', '#f6cc7c', {shadow: 4});
  const face = cut.in({at: [548, 420], turn: -0.08});
  face(smile(-40, -4, 21) + smile(40, -10, 21) + smile(2, 26, 13), '#6a3a3c', flat);
  face(circle(-62, 22, 16, 9) + circle(64, 14, 16, 9), '#f0705e', {...flat, alpha: 0.5});

  reader(cut.in({at: [812, 268], turn: 0.03}));
  alarmClock(cut.in({at: [1010, 438], turn: -0.16}));

  const blades = (count, tone, low) =>
    cut(
      many(count, () => {
        const at = next() * (W + 40) - 20;
        const top = low - 30 - next() * 60;
        return `M${at - 7} ${H}L${at + (next() - 0.5) * 40} ${top}L${at + 7} ${H}Z`;
      }),
      tone,
      {shadow: 3},
    );
  blades(120, '#3f7a62', 640);
  blades(90, '#2a5a54', 690);
}
/** Sits with crossed legs and an open book. The origin is between the eyes. */
function reader(cut) {
  const robe = '#8f2f50';
  const {features} = dressed(500010);
  const {skin} = features;
  const head = cut.in({at: [0, -2], turn: -0.06, size: 0.56});
  paintHead(head, features, ['hair']);
  cut('M-40 56C-92 66 -116 120 -122 190H122C116 120 92 66 40 56Z', '#5a2048', {shadow: 12});
  cut('M-26 56L0 96L26 56L52 190H-52Z', '#ffe3da', {shadow: 4});
  for (const flip of [-1, 1]) {
    const leg = cut.in({flip});
    leg(ribbon(xy([52, 218, 84, 222]), 26, 20), '#e0a458', {shadow: 6}); // a slipper
    leg(ribbon(xy([-40, 176, -128, 178, -150, 198, -80, 208, 40, 214]), 64, 60, 50, 46, 34), robe, {shadow: 9});
  }
  for (const flip of [1, -1]) {
    const side = cut.in({flip});
    side(ribbon(xy([-84, 88, -124, 150, -74, 158]), 50, 50, 34), robe, {shadow: 8});
  }
  cut(...shine([0, 96], 120, '#ffe6a0', 'b0'), {add: true, ...flat});
  cut('M0 126C-22 108 -56 104 -76 112V122L0 140L76 122V112C56 104 22 108 0 126Z', '#fff6e0', {shadow: 4});
  for (const flip of [1, -1]) {
    const side = cut.in({flip});
    side('M0 134L-82 116V176L0 196Z', '#3f6f9c', {shadow: 7});
    side('M-8 144L-72 130V168L-8 184Z', '#5a8fb8', {shadow: 2});
    fist(side.in({at: [-80, 152], flip: -1, size: 0.86}), {skin});
  }
  paintHead(head, features, onHead(['low', 'up', 'smile']));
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
  cut('M300 170C330 150 460 150 500 170L470 196H330Z', '#6a3c34', {shadow: 10});
  const lit = {tint: '#ffd8a8', way: [0.7, -0.6], strong: 0};
  paintLeader(p, 500025, {x: 400, y: 82, scale: 0.42}, {face: ['low', 'sad', 'calm'], light: lit});
  cut('M-20 168C160 150 300 176 470 164C640 152 820 178 1190 160V740H-20Z', water, {shadow: 14});
  cut(beams(next, [860, -60], 1100, 9, 1.2, 2.4, 0.05), '#d8fff4', {alpha: 0.13, add: true, ...flat});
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
  const light = {tint: '#ffc890', way: [0, -1], strong: 0};
  paintLeader(p, 500002, {x: 585, y: 400, scale: 1}, {face: ['sad', 'sad', 'calm'], light});
  ridge(p, '#26123a', {seed: 17, base: 0.86, height: 0.06, rough: 0.3});
}

/** Each picture, and where its light is. */
const STILLS = {
  fallen: [fallen, [585, 372]],
  company: [company, [585, 300]],
  sunken: [sunken, [860, 70]],
  reading: [reading, SUN],
};
const pathOf = (name) => `Story/Character/Still/pf_st_${name}`;
export const PICTURES = Object.fromEntries(
  Object.entries(STILLS).map(([name, [draw, at]]) => [
    `${pathOf(name)}.png`,
    () => {
      const p = new Canvas(W, H, {material: 'paper', light: {at, tint: '#ffe9bd'}});
      draw(p);
      finish(p);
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
