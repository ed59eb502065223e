// A village around a lit stage, under the stars.
import {blend, circle, random, rect, star, xy} from '../../../lib/draw.mjs';
import {scenery} from '../field.mjs';

import {across, lit, papers, post} from './kit.mjs';

const fir = (seed) => [
  256,
  400,
  (p, w, h, P) => {
    const next = random(seed);
    const {tone} = papers(P);
    p.fill('M119 400V250H137V400Z', P.land[2], {shadow: 4});
    for (const [y, wide] of xy([320, 116, 255, 98, 190, 80, 130, 58, 80, 36])) {
      const d = (next() - 0.5) * 10;
      p.fill(
        `M${128 + d} ${y - 96}` +
          `C${136 + d} ${y - 50} ${128 + wide * 0.6} ${y - 20} ${128 + wide} ${y}` +
          `C${128 + wide * 0.5} ${y - 12} ${128 - wide * 0.5} ${y - 12} ${128 - wide} ${y}` +
          `C${128 - wide * 0.6} ${y - 20} ${120 + d} ${y - 50} ${128 + d} ${y - 96}Z`,
        across(256, tone(1, 0.3), blend(P.land[2], '#0c1020', 0.2)),
        {shadow: 9},
      );
      p.fill(
        `M${128 + d} ${y - 96}` +
          `C${120 + d} ${y - 50} ${128 - wide * 0.6} ${y - 20} ${128 - wide} ${y}` +
          `C${128 - wide * 0.4} ${y - 30} ${122 + d} ${y - 60} ${128 + d} ${y - 96}Z`,
        '#ffc98a',
        {alpha: 0.2},
      ); // light of lanterns around it
    }
  },
];
const scene = {
  palette: {
    sky: ['#182552', '#4a6296', '#eec49a'],
    light: '#ffeec4',
    land: ['#4c9088', '#255a66', '#0e2146'],
    figure: ['#22304a', '#7f93ad', '#f2ead8', '#e8a04e'],
  },
  pieces: {
    tall1: fir(3),
    tall2: fir(8),
    post,
    house: [
      384,
      340,
      (p, w, h, P) => {
        const {tone} = papers(P);
        p.fill('M60 340V160L192 60L324 160V340Z', across(384, tone(0, 0.28), P.land[2]), {shadow: 12});
        p.fill('M262 150V52H294V150Z', blend(P.land[1], P.land[2], 0.4), {shadow: 6});
        p.fill('M32 176L192 44L352 176L332 192L192 76L52 192Z', P.figure[3], {shadow: 9});
        p.fill('M32 176L192 44L192 60L44 184Z', '#fff0c8', {alpha: 0.35});
        lit(
          p,
          rect(104, 210, 48, 58, 5) + rect(232, 210, 48, 58, 5) + rect(170, 256, 44, 84, 20) + circle(192, 142, 16),
          24,
        );
        p.fill(
          rect(126, 210, 4, 58) + rect(104, 237, 48, 4) + rect(254, 210, 4, 58) + rect(232, 237, 48, 4),
          P.land[2],
          {alpha: 0.7},
        );
      },
    ],
    bush: [
      256,
      128,
      (p, w, h, P) => {
        const {tone} = papers(P);
        for (const [x, y, r, k] of [
          [60, 96, 44, 0.1],
          [190, 96, 48, 0.05],
          [126, 82, 62, 0.22],
        ])
          p.fill(circle(x, y, r) + rect(x - r, y, 2 * r, 128 - y), across(256, tone(1, k + 0.1), P.land[2]), {
            shadow: 8,
          });
        p.fill(
          xy([60, 70, 100, 56, 150, 44, 196, 74, 130, 90, 84, 96])
            .map(([x, y]) => star(x, y, 7, 3, 5))
            .join(''),
          P.figure[3],
          {glow: 4},
        );
      },
    ],
    mark: [
      256,
      768,
      (p) => {
        // the lighthouse
        p.fill(
          'M78 768L96 190H160L178 768Z',
          {
            from: [78, 0],
            to: [178, 0],
            stops: [
              [0, '#fff1dc'],
              [0.5, '#e6c3b4'],
              [1, '#7d6a9a'],
            ],
          },
          {shadow: 14},
        );
        p.fill('M80 700L84 580H172L176 700ZM89 460L93 330H163L167 460Z', across(256, '#d8594f', '#7c3257'));
        p.fill(
          'M80 176H176V196H80ZM104 110H110V176H104ZM146 110H152V176H146ZM88 110L128 40L168 110ZM125 10H131V44H125Z',
          '#2a2458',
          {shadow: 6},
        );
        p.fill(circle(128, 142, 22), '#fffbe6', {glow: 60, glowColor: '#ffdf8e'});
      },
    ],
  },
  marks: [
    ['mark', 470, 1450, 2180],
    ['house', 130, 1300, 490],
    ['house', -330, 1300, 550],
    ['tall1', -90, 1350, 740],
    ['tall2', -680, 1300, 740],
    ['tall1', 760, 1350, 710],
  ],
  wood: 44,
  dust: '#FFC878',
  spark: '#FFC46A',
};

export default scene;
export const {PICTURES, ATLASES} = scenery(9, scene); // in the folder of the stage that owns them
