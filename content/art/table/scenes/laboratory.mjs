// A workshop of brass, glass and bright liquids. A golem guards its books.
import {blend, circle, polygon, random, rect, ring, stroke, xy} from '../../../lib/draw.mjs';
import {scenery} from '../field.mjs';
import {GOLEM} from '../toys.mjs';

import {across, diamond, down, lit, NIGHT, papers, shelf} from './kit.mjs';

const BRASS = ['#ffdf9a', '#8a5a34'];
const GLOW = '#6af0e0';
const gear = (x, y, r, n) =>
  polygon(
    Array.from({length: n * 4}, (_, i) => {
      const a = ((i + 0.5) * Math.PI) / n / 2;
      const d = i % 4 < 2 ? r : r * 0.82;
      return [x + Math.cos(a) * d, y + Math.sin(a) * d];
    }),
  );
const tube = (color) => [
  200,
  440,
  (p, w, h, P) => {
    const {dark} = papers(P);
    const next = random(8);
    p.fill(rect(30, 400, 140, 40, 6) + rect(30, 20, 140, 34, 8), across(200, ...BRASS), {shadow: 10});
    p.fill(rect(42, 52, 116, 350, 14), dark);
    lit(
      p,
      rect(50, 130, 100, 264, 12),
      30,
      down(400, blend(color, '#ffffff', 0.35), blend(color, P.land[2], 0.5), 130),
    );
    for (let i = 0; i < 16; i++)
      p.fill(circle(62 + next() * 76, 150 + next() * 230, 3 + next() * 8), '#ffffff', {alpha: 0.35});
    p.fill(rect(56, 60, 10, 336, 5), '#ffffff', {alpha: 0.3}).fill(
      rect(92, 0, 16, 24) + circle(100, 4, 12),
      across(200, ...BRASS),
    );
  },
];
const golem = [
  420,
  520,
  (p, w, h, P) => {
    const stone = across(420, blend('#9a8ad0', P.light, 0.15), '#2c2a58');
    p.fill(rect(110, 360, 80, 160, 16) + rect(230, 360, 80, 160, 16), stone, {shadow: 12});
    p.fill('M20 200L90 150L110 340L70 400L20 380ZM400 200L330 150L310 340L350 400L400 380Z', stone, {shadow: 12});
    p.fill('M84 150L210 120L336 150L320 350L270 390H150L100 350Z', stone, {shadow: 16});
    p.fill('M140 60L210 34L280 60L290 130L250 160H170L130 130Z', stone, {shadow: 14});
    p.fill(rect(150, 84, 120, 30, 8), NIGHT);
    lit(p, circle(180, 99, 10) + circle(240, 99, 10), 30, GLOW);
    lit(p, diamond(210, 236, 30, 42), 44, GLOW);
    p.fill(ring(210, 236, 62, 54), across(420, ...BRASS), {shadow: 4});
    lit(p, rect(207, 300, 6, 52) + 'M120 200L150 220L146 226L116 206ZM300 200L270 220L274 226L304 206Z', 12, GLOW);
  },
];
const scene = {
  palette: {
    sky: ['#0d1a34', '#2a4a7a', '#a89ad8'],
    light: '#e2f4ff',
    land: ['#5f74a8', '#2c3a6a', '#0e1430'],
    figure: ['#141c3c', '#8a7a5c', '#f3e9d4', '#35d2d0'],
  },
  wall: {windows: 3, glass: '#7ae8e0', trim: '#e8c47a'},
  pieces: {
    tall1: tube(GLOW),
    tall2: (P) => shelf(P, 8),
    post: [
      192,
      448,
      (p) => {
        // a coil
        p.fill('M84 448L90 200H102L108 448ZM58 448H134V428H58Z', across(192, ...BRASS), {shadow: 8});
        p.fill(
          [0, 1, 2, 3, 4].map((i) => rect(66 + i * 3, 340 - i * 30, 60 - i * 6, 12, 6)).join(''),
          across(192, '#d88a5a', '#6a3a3a'),
          {shadow: 4},
        );
        lit(p, circle(96, 168, 34), 70, '#c8fff8');
        p.fill(
          stroke(xy([60, 150, 40, 130, 52, 110, 30, 90]), 3) + stroke(xy([130, 144, 150, 120, 140, 104, 164, 84]), 3),
          GLOW,
          {glow: 8},
        );
      },
    ],
    house: [
      384,
      340,
      (p) => {
        // the furnace
        const brass = across(384, ...BRASS);
        p.fill(rect(70, 100, 244, 240, 30), across(384, '#6a6a94', '#24284e'), {shadow: 14});
        p.fill('M160 100V30H130V10H254V30H224V100Z', brass, {shadow: 8});
        p.fill(ring(192, 220, 82, 66), brass, {shadow: 8});
        lit(p, circle(192, 220, 62), 40, {
          center: [192, 230],
          radius: 66,
          stops: [
            [0, '#fff4c0'],
            [0.6, '#ffb04a'],
            [1, '#c8483a'],
          ],
        });
        p.fill([-40, -20, 0, 20, 40].map((d) => rect(189 + d, 156, 5, 128)).join(''), NIGHT, {alpha: 0.8});
        p.fill(gear(48, 270, 52, 10) + gear(340, 180, 44, 9), brass, {shadow: 8});
        p.fill(rect(90, 120, 204, 8, 4) + rect(90, 312, 204, 8, 4), brass);
      },
    ],
    bush: [
      256,
      128,
      (p) => {
        // flasks
        for (const [x, s, c] of [
          [50, 1, '#ff8ad0'],
          [124, 1.35, GLOW],
          [204, 0.95, '#ffd86a'],
        ]) {
          const y = 128;
          const f = (dx, dy) => `${x + dx * s} ${y + dy * s}`;
          p.fill(
            `M${f(-8, -80)}H${x + 8 * s}V${y - 50 * s}L${f(34, -6)}L${f(28, 0)}H${x - 28 * s}` +
              `L${f(-34, -6)}L${f(-8, -50)}Z`,
            '#c8dcff',
            {alpha: 0.4, shadow: 6},
          );
          lit(p, `M${f(-18, -32)}H${x + 18 * s}L${f(32, -6)}L${f(26, -2)}H${x - 26 * s}L${f(-32, -6)}Z`, 14, c);
          p.fill(rect(x - 11 * s, y - 84 * s, 22 * s, 7 * s, 2), '#e8c47a');
        }
      },
    ],
    mark: [
      900,
      960,
      (p, w, h, P) => {
        // the great machine
        const {tone, dark} = papers(P);
        const brass = across(900, ...BRASS);
        p.fill(rect(0, 0, 900, 960), down(960, '#141c44', tone(1)), {shadow: 18});
        for (const [x, y, r, n] of [
          [190, 230, 180, 18],
          [470, 130, 110, 12],
          [720, 280, 210, 20],
          [470, 420, 130, 14],
        ])
          p.fill(gear(x, y, r, n), across(900, '#8a7ab0', '#2a2a5a'), {shadow: 16}).fill(
            ring(x, y, r * 0.66, r * 0.6),
            brass,
            {alpha: 0.8},
          );
        lit(p, circle(720, 280, 62) + circle(190, 230, 52), 50, GLOW);
        for (const x of [40, 300, 560, 820]) p.fill(rect(x, 0, 34, 960, 6), brass, {shadow: 12});
        for (const [x, c] of [
          [100, GLOW],
          [360, '#c89aff'],
          [620, '#ffd86a'],
        ]) {
          p.fill(rect(x, 540, 170, 380, 20), dark, {shadow: 12});
          lit(
            p,
            rect(x + 12, 600, 146, 306, 14),
            34,
            down(920, blend(c, '#ffffff', 0.3), blend(c, P.land[2], 0.6), 600),
          );
          p.fill(
            Array.from({length: 14}, (_, i) =>
              circle(x + 30 + ((i * 37) % 112), 640 + ((i * 53) % 240), 4 + (i % 4) * 3),
            ).join(''),
            '#ffffff',
            {alpha: 0.35},
          );
          p.fill(rect(x - 8, 530, 186, 26, 8) + rect(x - 8, 906, 186, 30, 8), brass, {shadow: 6});
        }
      },
    ],
    golem,
    paperGolem: GOLEM,
    books: [
      200,
      150,
      (p) =>
        [
          ['#b0524a', 10, 150],
          ['#4a7a8a', 26, 138],
          ['#b8924a', 4, 160],
          ['#6a5a9a', 34, 120],
          ['#5a8a5a', 18, 140],
        ].forEach(([c, x, l], i) =>
          p
            .fill(rect(x, 122 - i * 26, l, 25, 4), across(200, c, blend(c, NIGHT, 0.5)), {shadow: 6})
            .fill(rect(x + 10, 122 - i * 26 + 4, 5, 17) + rect(x + l - 16, 122 - i * 26 + 4, 5, 17), '#f0cf8c'),
        ),
    ],
  },
  isFramed: true,
  marks: [
    ['mark', 0, 1700, 2540],
    ['golem', 640, 1000, 830],
    ['tall1', 900, 1200, 980],
    ['tall2', 1250, 1450, 1090],
    ['tall1', -700, 1050, 980],
    ['tall2', -1100, 1400, 1090],
  ],
  parts: {
    golem: {piece: 'paperGolem', height: 160, toy: true},
    bookfall_1: {piece: 'books', at: [-880, 470], height: 120},
    bookfall_2: {piece: 'books', at: [900, 520], height: 120},
  },
  dust: '#8AF0E8',
  spark: '#A0FFF4',
};

export default scene;
export const {PICTURES, ATLASES} = scenery(7, scene); // in the folder of the stage that owns them
