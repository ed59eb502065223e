// The hall of a fallen castle under a violet moon: chains, tapestries, a chest, a gate of iron.
import {blend, circle, rect, ring, star} from '../../../lib/draw.mjs';
import {scenery} from '../field.mjs';
import {CHEST} from '../toys.mjs';

import {across, arch, banner, candles, column, diamond, down, lit, papers, rocks} from './kit.mjs';

/** A chain that hangs from a gallows. */
const chain = [
  220,
  512,
  (p) => {
    p.fill(
      'M40 512V24H58V512ZM20 512V494H80V512ZM30 20H196V38H30ZM58 120L130 38H146L58 138Z',
      across(220, '#7a6a80', '#2a2238'),
      {shadow: 8},
    );
    for (let y = 36; y < 330; y += 44)
      p.fill(ring(180, y + 12, 15, 9) + rect(176, y + 26, 8, 20, 3), across(220, '#d8d4e8', '#6a6484'), {shadow: 4});
    p.fill('M166 350H194L200 392H160Z', across(220, '#c8c4e0', '#4a4468'), {shadow: 5});
  },
];
const scene = {
  palette: {
    sky: ['#0d0a24', '#3a2a62', '#b07aa8'],
    light: '#f3dcff',
    land: ['#6f6596', '#3a3160', '#130f2a'],
    figure: ['#191531', '#6d6494', '#e8e0f4', '#c85a7a'],
  },
  wall: {windows: 4, glass: '#c9a0f0', trim: '#8a80b0'},
  pieces: {
    tall1: (P) => column(P, {gold: '#b0a4d8'}),
    tall2: (P) => column(P, {wear: true}),
    post: candles,
    house: [
      384,
      340,
      (p, w, h, P) => {
        // a crypt
        const {body, dark, tone} = papers(P);
        p.fill('M40 340V150H344V340Z', body(384, 0.2), {shadow: 12});
        p.fill('M20 156L192 40L364 156V172H20Z', tone(0, 0.15), {shadow: 10});
        p.fill('M186 0H198V22H214V34H198V60H186V34H170V22H186Z', '#d8c8f0');
        p.fill(arch(136, 206, 112, 134), dark);
        lit(p, arch(146, 216, 92, 124), 26, down(340, '#d8a8ff', '#5a3a9a', 200));
        p.fill(rect(60, 180, 34, 160, 4) + rect(290, 180, 34, 160, 4), tone(0, 0.35), {shadow: 6});
        p.fill(rect(188, 210, 6, 130) + rect(146, 262, 92, 5), dark);
      },
    ],
    bush: (P) => rocks(P),
    mark: [
      640,
      960,
      (p, w, h, P) => {
        // the keep with its gate
        const {tone, dark, body} = papers(P);
        for (const [x, w2, y] of [
          [20, 130, 300],
          [490, 130, 260],
        ]) {
          p.fill(rect(x, y, w2, 960 - y), body(640, 0.3), {shadow: 20});
          p.fill(`M${x - 14} ${y}L${x + w2 / 2} ${y - 210}L${x + w2 + 14} ${y}Z`, blend('#5a3a6a', P.light, 0.1), {
            shadow: 12,
          });
          lit(p, arch(x + w2 / 2 - 16, y + 90, 32, 90) + arch(x + w2 / 2 - 16, y + 330, 32, 90), 22);
        }
        p.fill(
          'M120 960V360H150V320H190V360H230V320H270V360H310V320H350V360H390V320H430V360H470V320H500V360H520V960Z',
          tone(1, 0.16),
          {shadow: 18},
        );
        p.fill(ring(320, 480, 74, 64), '#b0a4d8');
        lit(p, circle(320, 480, 60), 40, '#c89aff');
        p.fill(rect(317, 420, 6, 120) + rect(260, 477, 120, 6) + star(320, 480, 60, 12, 8), dark, {alpha: 0.75});
        p.fill(arch(206, 620, 228, 340), dark, {shadow: 14});
        lit(p, arch(224, 640, 192, 320), 34, down(960, '#ffc98a', '#7a3a6a', 620));
        p.fill(
          Array.from({length: 6}, (_, i) => rect(236 + i * 32, 620, 7, 340)).join('') +
            [690, 760, 830, 900].map((y) => rect(224, y, 192, 6)).join(''),
          dark,
        );
      },
    ],
    coffin: CHEST,
    sword: [
      96,
      340,
      (p) => {
        p.fill('M40 20L48 0L56 20V236H40Z', across(96, '#f0f0ff', '#7a80a8'), {shadow: 8});
        p.fill('M14 236H82V252H14ZM40 252H56V314H40Z', '#c8954e', {shadow: 5})
          .fill(circle(48, 324, 14), '#ffe3a0')
          .fill(diamond(48, 244, 9, 12), '#d8406a');
      },
    ],
    tapestry: banner('#7a2a52', diamond(100, 170, 44, 70) + ring(100, 170, 24, 17)),
    chain,
    grate: [
      512,
      512,
      (p) => {
        p.fill(
          Array.from(
            {length: 8},
            (_, i) => `M${30 + i * 62} 0H${46 + i * 62}V470L${38 + i * 62} 512L${30 + i * 62} 470Z`,
          ).join('') + [60, 180, 300, 420].map((y) => rect(14, y, 484, 14)).join(''),
          across(512, '#8a86a8', '#2c2844'),
          {shadow: 10},
        );
      },
    ],
  },
  marks: [
    ['mark', 0, 1700, 2390],
    ['tall1', 700, 1050, 1040],
    ['tall1', -700, 1050, 1040],
    ['tall2', 1050, 1450, 920],
    ['tall1', -1050, 1450, 1090],
  ],
  parts: {
    coffin: {piece: 'coffin', height: 116, toy: true},
    sword: {piece: 'sword', at: [-900, 360], height: 210},
    tapestry_a: {piece: 'tapestry', at: [-880, 610], height: 400},
    tapestry_b: {piece: 'tapestry', at: [880, 610], height: 400},
    chain_a: {piece: 'chain', at: [-1060, 400], height: 380},
    chain_b: {piece: 'chain', at: [1060, 400], height: 380},
    chain_c: {piece: 'chain', at: [-330, 880], height: 400},
    chain_d: {piece: 'chain', at: [330, 880], height: 400},
    chain_e: {piece: 'chain', at: [-1250, 60], height: 420},
    grate: {piece: 'grate', at: [0, 1690], height: 520},
  },
  systems: {fog: {smoke: '#8a70c8', at: [0, 700, 280]}, candle: {glow: '#ffcf8a', at: [-850, 500, 60]}},
  dust: '#C8A8FF',
  spark: '#D8A8FF',
};

export default scene;
export const {PICTURES, ATLASES} = scenery(2, scene); // in the folder of the stage that owns them
