// Black rock above rivers of fire. A stone with a glowing heart floats above it.
import {blend, circle, polygon, random, xy} from '../../../lib/draw.mjs';
import {scenery} from '../field.mjs';

import {across, brazier, lit, NIGHT, papers, rocks} from './kit.mjs';

const LAVA = '#ffb04a';
const spike = (seed) => [
  256,
  440,
  (p, w, h, P) => {
    const next = random(seed);
    const {dark} = papers(P);
    for (const [x, foot, top, k] of [
      [70, 60, 200, 0.05],
      [190, 58, 150, 0.1],
      [128, 84, 20, 0.22],
    ]) {
      const d = (next() - 0.5) * 30;
      p.fill(
        `M${x - foot} 440L${x - foot * 0.5} ${top + 150}L${x + d - 8} ${top}` +
          `L${x + d + 14} ${top + 60}L${x + foot * 0.5} ${top + 190}L${x + foot} 440Z`,
        across(256, blend('#7a4a44', P.light, k), dark),
        {shadow: 12},
      );
      p.fill(
        `M${x + d - 8} ${top}L${x + d + 2} ${top + 160}L${x - 10} 440H${x - foot}L${x - foot * 0.5} ${top + 150}Z`,
        P.light,
        {alpha: 0.08},
      );
      lit(
        p,
        `M${x + d} ${top + 120}L${x + 8} ${top + 200}L${x - 6} ${top + 260}L${x + 8} 440` +
          `H${x + 2}L${x - 14} ${top + 262}L${x} ${top + 200}Z`,
        14,
        LAVA,
      );
    }
  },
];
const scene = {
  palette: {
    sky: ['#1d0a12', '#7a2520', '#ffae58'],
    light: '#ffe0a3',
    land: ['#8a4636', '#4a2222', '#1c0b10'],
    figure: ['#2e1014', '#c4562e', '#ffe0a8', '#ffcf3f'],
  },
  rough: 0.95,
  rooted: true,
  pieces: {
    tall1: spike(4),
    tall2: spike(9),
    post: brazier,
    bush: (P) => rocks(P, LAVA),
    house: [
      384,
      340,
      (p) => {
        // a dragon's skull
        const bone = across(384, '#f0d8b8', '#7a4a44');
        p.fill('M44 60C20 20 10 6 6 0C60 10 100 40 122 90ZM340 60C364 20 374 6 378 0C324 10 284 40 262 90Z', bone, {
          shadow: 8,
        });
        p.fill(
          'M70 120C90 60 294 60 314 120C330 180 300 220 274 240L262 330L232 300L212 336L192 304L172 336L152 300L122 330L110 240C84 220 54 180 70 120Z',
          bone,
          {shadow: 16},
        );
        p.fill(
          'M100 150L166 168L150 206L112 194ZM284 150L218 168L234 206L272 194ZM180 228L192 212L204 228L198 250H186Z',
          NIGHT,
        );
        lit(p, circle(136, 180, 12) + circle(248, 180, 12), 30, LAVA);
      },
    ],
    mark: [
      900,
      900,
      (p, w, h, P) => {
        // the mountain
        const {dark} = papers(P);
        for (const [x, y, r, a] of [
          [470, 120, 130, 0.5],
          [350, 80, 90, 0.35],
          [590, 60, 100, 0.35],
        ])
          p.fill(
            circle(x, y, r, r * 0.7),
            {
              center: [x, y + 40],
              radius: r * 1.3,
              stops: [
                [0, '#ff9a4a'],
                [0.5, '#8a3a34'],
                [1, '#8a3a3400'],
              ],
            },
            {alpha: a},
          );
        lit(
          p,
          'M430 250C420 170 400 130 380 90C430 120 450 140 462 170C470 110 466 60 480 20C500 80 504 130 500 180C520 140 550 120 580 110C550 160 530 200 524 250Z',
          50,
          LAVA,
        );
        p.fill(
          'M0 900L180 620L300 480L400 246L440 262L480 240L530 252L560 244L670 470L760 640L900 900Z',
          across(900, blend('#a05a44', P.light, 0.1), dark),
          {shadow: 26},
        );
        p.fill('M400 246L440 262L420 420L360 560L300 900H0L180 620L300 480Z', P.light, {alpha: 0.07});
        for (const way of [
          xy([440, 262, 430, 340, 470, 430, 430, 540, 480, 680, 440, 900]),
          xy([530, 252, 540, 350, 590, 440, 580, 560, 660, 700, 690, 900]),
          xy([480, 244, 470, 320, 420, 430, 350, 560, 310, 700, 230, 900]),
        ]) {
          const right = way.map(([x, y]) => [x + 5 + (y - 240) * 0.035, y]);
          lit(p, polygon([...way, ...right.reverse()]), 24, LAVA);
        }
      },
    ],
    heart: [
      300,
      300,
      (p, w, h, P) => {
        p.fill('M150 10L226 60L280 150L220 246L150 292L74 240L22 146L78 54Z', across(300, '#e07848', '#6c2434'), {
          shadow: 16,
        });
        p.fill('M150 10L150 130L22 146L78 54Z', P.light, {alpha: 0.14});
        lit(p, 'M150 84L196 130L186 196L150 226L112 190L106 130Z', 44, '#fff0b0');
        lit(
          p,
          'M150 84L140 30L154 60ZM196 130L262 146L200 146ZM186 196L210 240L176 206ZM112 190L80 226L104 180ZM106 130L50 110L110 122Z',
          14,
          LAVA,
        );
      },
    ],
  },
  marks: [
    ['mark', 480, 1900, 2180],
    ['tall1', 1300, 1500, 860],
    ['tall2', -420, 1300, 710],
    ['tall1', -1100, 1500, 920],
  ],
  // The model has its own units, with y up.
  space: {scale: 300, right: [-1, 0, 0], up: [0, 0, -1], at: [-343, -155, 176]},
  parts: {obj1: {piece: 'heart', own: [1.308078, 0.5299267, -0.4518712], height: 130, toy: true}},
  toy: {height: 120, lift: 12, piece: 'heart'}, // for stages that use this scene
  systems: {
    pillar1: {fountain: LAVA, at: [-1500, 500, 300]},
    pillar2: {fountain: LAVA, at: [-1000, 1200, 300]},
    pillar3: {fountain: LAVA, at: [-1700, -300, 300]},
  },
  dust: '#FF9A4A',
  spark: '#FFB04A',
};

export default scene;
export const {PICTURES, ATLASES} = scenery(3, scene); // in the folder of the stage that owns them
