// A library at night: shelves up to the ceiling, armchairs, a tall clock, and a door that opens at the beginning.
import {circle, rect, ring, star} from '../../../lib/draw.mjs';
import {scenery} from '../field.mjs';
import {CLOCK} from '../toys.mjs';

import {across, arch, candles, down, lit, NIGHT, papers, shelf} from './kit.mjs';

const WOOD = ['#b8794a', '#4a2c2a'];
const BRASS = '#f0cf8c';
const clock = [
  200,
  480,
  (p) => {
    p.fill('M30 480V440H44V150H34V120L100 70L166 120V150H156V440H170V480Z', across(200, ...WOOD), {shadow: 12});
    p.fill(circle(100, 146, 44), BRASS, {shadow: 4});
    lit(p, circle(100, 146, 37), 20, '#fff4d0');
    p.fill(
      Array.from({length: 12}, (_, i) =>
        circle(100 + Math.cos(i * 0.5236) * 30, 146 + Math.sin(i * 0.5236) * 30, i % 3 ? 1.5 : 3),
      ).join('') + 'M98 146L96 120H104L102 146ZM99 144L122 152L120 157L98 149Z',
      '#4a2c2a',
    );
    p.fill(rect(64, 210, 72, 200, 6), NIGHT).fill('M97 210H103V340H97Z' + circle(100, 352, 22), BRASS, {shadow: 4});
  },
];
const scene = {
  palette: {
    sky: ['#150f2a', '#453060', '#c08a7a'],
    light: '#ffe9c8',
    land: ['#96705a', '#543a3c', '#1f1520'],
    figure: ['#220b22', '#8f5a40', '#ffe9d0', '#d8704a'],
  },
  wall: {windows: 4, glass: '#8a9ad8', trim: '#b8794a'},
  pieces: {
    tall1: (P) => shelf(P, 5),
    tall2: (P) => shelf(P, 12),
    post: candles,
    house: [
      384,
      340,
      (p, w, h, P) => {
        // the fireside
        const {tone} = papers(P);
        p.fill(rect(50, 90, 284, 250, 4), across(384, tone(0, 0.4), P.land[2]), {shadow: 14});
        p.fill('M24 66H360V94H24Z', across(384, ...WOOD), {shadow: 8});
        p.fill(arch(106, 156, 172, 184), NIGHT);
        lit(
          p,
          'M120 340C120 280 150 270 156 220C176 250 186 240 190 200C214 240 214 262 226 240C250 270 262 300 262 340Z',
          40,
          {
            from: [0, 200],
            to: [0, 340],
            stops: [
              [0, '#ffd27a'],
              [1, '#f0683a'],
            ],
          },
        );
        p.fill('M150 340C152 306 174 300 184 262C204 300 224 300 230 340Z', '#fff4c0');
        p.fill(rect(116, 322, 152, 14, 6), '#4a2c2a', {shadow: 4});
        p.fill(rect(150, 8, 84, 56, 3), BRASS, {shadow: 6})
          .fill(rect(157, 15, 70, 42), across(384, '#4a6a9a', '#2a3054'))
          .fill(circle(206, 30, 7), '#fff4c8');
        for (const x of [60, 310]) {
          p.fill(rect(x - 6, 36, 12, 30, 2), '#fff4dc');
          lit(p, circle(x, 28, 6, 10), 24, '#fff0b0');
        }
      },
    ],
    bush: [
      256,
      150,
      (p) => {
        // an armchair beside some books
        p.fill(
          'M20 150V96C10 60 50 56 56 84V20C60 -6 140 -6 146 20V84C152 56 190 60 180 96V150Z',
          across(256, '#a8483a', '#4a1a2a'),
          {shadow: 10},
        );
        p.fill(rect(54, 90, 94, 30, 8), '#c86a5a', {shadow: 4});
        [
          ['#4a7a8a', 0],
          ['#b8924a', 8],
          ['#6a5a9a', -4],
          ['#5a8a5a', 5],
        ].forEach(([c, d], i) => p.fill(rect(192 + d * 0.5, 132 - i * 17, 56, 16, 3), c, {shadow: 4}));
      },
    ],
    mark: [
      900,
      960,
      (p, w, h, P) => {
        // the gallery with the stairs
        const {tone} = papers(P);
        p.fill(rect(0, 0, 900, 960), down(960, '#38242e', tone(1, 0.04)), {shadow: 18});
        for (let k = 0; k < 2; k++)
          for (let i = 0; i < 6; i++) {
            if (k && (i === 2 || i === 3)) continue;
            const x = 10 + i * 148;
            const y = 60 + k * 460;
            p.fill(rect(x, y, 138, 380, 4), across(900, ...WOOD), {shadow: 8});
            for (let r = 0; r < 4; r++)
              for (let b = 0; b < 9; b++)
                p.fill(
                  rect(
                    x + 10 + b * 13,
                    y + 94 + r * 92 - 40 - ((b * 7 + r * 5 + i) % 5) * 8,
                    11,
                    40 + ((b * 7 + r * 5 + i) % 5) * 8,
                    1,
                  ),
                  ['#b0524a', '#4a7a8a', '#b8924a', '#6a5a9a', '#5a8a5a'][(b * 3 + r + i) % 5],
                );
          }
        lit(p, arch(330, 60, 240, 380), 40, down(440, '#b8c8ff', '#6a6ab8', 40));
        p.fill(rect(446, 30, 8, 410) + rect(330, 220, 240, 7) + ring(450, 180, 54, 47), '#4a2c2a');
        p.fill(
          rect(0, 470, 900, 18, 4) +
            Array.from({length: 30}, (_, i) => rect(6 + i * 30.5, 488, 7, 56)).join('') +
            rect(0, 540, 900, 12, 3),
          across(900, ...WOOD),
          {shadow: 8},
        );
        p.fill(arch(320, 600, 260, 360), BRASS, {shadow: 10}).fill(arch(334, 616, 232, 344), '#2a1a20');
        lit(p, arch(346, 630, 208, 330), 30, down(960, '#ffe0a0', '#c87a4a', 620));
      },
    ],
    leafOfDoor: [
      180,
      420,
      (p) => {
        p.fill(rect(4, 4, 172, 412, 6), across(180, ...WOOD), {shadow: 10});
        for (const y of [30, 160, 290])
          p.fill(rect(24, y, 132, 104, 6), '#3a2226', {alpha: 0.5}).fill(
            rect(32, y + 8, 116, 88, 4),
            across(180, '#a86a44', '#5a3530'),
          );
        p.fill(circle(154, 212, 9), '#ffe3a0', {glow: 6});
      },
    ],
    clock,
    catClock: CLOCK,
    cabinet: [
      150,
      300,
      (p) => {
        p.fill(rect(6, 6, 138, 288, 6), across(150, ...WOOD), {shadow: 8})
          .fill(rect(20, 22, 110, 256, 4), across(150, '#d89a64', '#7a4a3a'))
          .fill(star(75, 150, 34, 12, 8) + ring(75, 150, 48, 45), BRASS, {alpha: 0.8})
          .fill(circle(122, 150, 6), '#ffe3a0');
      },
    ],
  },
  isFramed: true,
  marks: [
    ['mark', 0, 1700, 2610],
    ['tall1', -900, 1050, 1260],
    ['tall2', -1250, 1450, 1320],
    ['tall2', 900, 1050, 1260],
    ['tall1', 1250, 1450, 1320],
    ['clock', -620, 950, 800],
  ],
  toy: {height: 190, piece: 'catClock'},
  parts: {
    door: {piece: 'leafOfDoor', at: [-65, 1690], height: 600, pivot: 'left'},
    shelf_door: {piece: 'cabinet', at: [-960, 420], height: 200, pivot: 'left'},
  },
  systems: {clock_gimic_1: {burst: BRASS}, clock_gimic_2: {fountain: '#fff0b0'}},
  dust: '#FFD8A0',
  spark: '#FFE0A0',
};

export default scene;
export const {PICTURES, ATLASES} = scenery(6, scene); // in the folder of the stage that owns them
