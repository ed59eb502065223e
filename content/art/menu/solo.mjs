// The tab "Story" at home.
import {polygon, rect, stroke, xy} from '../../lib/draw.mjs';
import {edge} from '../paper.mjs';
import {setting} from '../places.mjs';
import {lantern, PALETTES, ridge, sky} from '../scenery.mjs';

import {dragon, fire} from './beings.mjs';
import {act, clasp, furred, grip, open, reach, someone} from './cast.mjs';
import {beams, blade, clash, glow, H, shine, solid, sparks, W} from './stage.mjs';

/** Its layers, from back to front. towers: [middle, top, half the width]; wall: [left, right, top] */
const PAPER_CASTLE = [
  {towers: [[0, -112, 14]], tones: ['#fff4cc', '#ffb45a'], wall: [-40, 40, -62], wallTones: ['#fff2cc', '#f0a850']},
  {
    towers: [
      [-36, -78, 11],
      [36, -84, 11],
    ],
    tones: ['#fffae4', '#ffc46a'],
    wall: [-64, 64, -34],
    wallTones: ['#fffbe8', '#ffc878'],
  },
  {
    towers: [
      [-62, -46, 9],
      [62, -46, 9],
    ],
    tones: ['#fffdf2', '#ffd08a'],
  },
];
const paperTower = ([middle, top, half]) => rect(middle - half, top, 2 * half, -top);
const paperRoof = ([middle, top, half]) =>
  `M${middle - half - 6} ${top + 2}L${middle} ${top - half * 2.6}L${middle + half + 6} ${top + 2}Z`;
const battlements = ([left, right, top]) =>
  `M${left} 0` +
  Array.from({length: (right - left) / 8}, (_, i) => `V${top + (i % 2) * 7}H${left + i * 8 + 8}`).join('') +
  'V0Z';

/** The castle that rises from the pages. */
function paperCastle(p, x, y, scale) {
  const place = {x, y, scale, sx: scale * 1.16, sy: scale};
  const sheet = (path, [tone, shade], glow = 0) => {
    const paint = {
      from: [x - 60 * scale, 0],
      to: [x + 60 * scale, 0],
      stops: [
        [0, tone],
        [1, shade],
      ],
    };
    p.fill(path, paint, {place, shadow: 7, glow, glowColor: '#ffb45a'});
  };
  PAPER_CASTLE.forEach(({towers, tones, wall, wallTones}, i) => {
    sheet(towers.map(paperTower).join(''), tones, i ? 0 : 30);
    sheet(towers.map(paperRoof).join(''), ['#ff8a5a', '#b02c3c']);
    if (wall) sheet(battlements(wall), wallTones);
  });
  const windows = [
    [-4, -98, 8, 15, 4],
    [-39, -66, 6, 12, 3],
    [33, -70, 6, 12, 3],
    [-4, -80, 8, 10, 4],
  ];
  p.fill(windows.map((window) => rect(...window)).join('') + 'M-11 0V-16C-11 -30 11 -30 11 -16V0Z', '#ff9a2a', {
    place,
    glow: 6,
    glowColor: '#ff7a2a',
  });
}

/** Golden light from the pages, on all figures that were already drawn. */
const gleam = (p, alpha) =>
  p.paint(
    solid(p),
    {
      from: [0, 500],
      to: [0, 60],
      stops: [
        [0, '#ffb03a'],
        [0.4, '#ff9a3a90'],
        [0.8, '#ff8a3a30'],
        [1, '#ff8a3a00'],
      ],
    },
    {add: true, alpha},
  );
function book(p) {
  p.fill(
    polygon(xy([150, 460, 20, 60, 500, 60, 370, 460])),
    {
      from: [0, 460],
      to: [0, 70],
      stops: [
        [0, '#ffd27a'],
        [0.4, '#ffb04a80'],
        [1, '#ffa03a00'],
      ],
    },
    {add: true, alpha: 0.55},
  );
  shine(p, 260, 430, 230, '#ffb04a', 0.9);
  paperCastle(p, 260, 462, 1.66);
  const place = {x: 260, y: 486, scale: 1.9};
  p.fill('M-92 -22L0 4L92 -22V8L0 36L-92 8Z', '#a83a34', {place, shadow: 12});
  p.fill(
    'M-86 -30C-54 -42 -22 -32 0 -10C22 -32 54 -42 86 -30V2C54 -8 22 4 0 24C-22 4 -54 -8 -86 2Z',
    {
      center: [260, 450],
      radius: 190,
      stops: [
        [0, '#fffef4'],
        [0.5, '#fff0c0'],
        [1, '#ffc878'],
      ],
    },
    {place, shadow: 6, glow: 26, glowColor: '#ffc45a'},
  );
  p.fill(
    [-1, 1].flatMap((s) => [0, 1, 2].map((i) => stroke(xy([s * 20, i * 8 - 12, s * 74, i * 8 - 18]), 1.6))).join(''),
    '#b0643c',
    {place, alpha: 0.55},
  );
  sparks(p, 262, 300, 200, {count: 34, color: '#fff0b8', seed: 15, size: 9});
}
const TELLER = someone({
  colors: ['#2a1c54', '#5a4a9a', '#3a2a6c', '#f0b84a'],
  jaw: 'long',
  nose: 'straight',
  hasGlasses: true,
  skin: '#8a5a3c',
  hair: '#f2eef6',
  eye: '#a8682c',
  cut: 'long',
  dress: 'robe scarf',
  shoulder: 'puff',
  wears: 'hood',
});
const CAT = furred(
  'cat black wide',
  {colors: ['#1c1a3c', '#3a3468', '#b8a8e8', '#f0b84a'], dress: 'fur ruff scarf', number: 2, shoulder: 'none'},
  {turned: [12, -7], gaze: [1, -0.6]},
);
const FOX = furred(
  'fox red wide',
  {colors: ['#4a2420', '#d9683a', '#fff0da', '#4fa85a'], dress: 'fur ruff scarf', number: 1, shoulder: 'none'},
  {turned: [-12, -6], gaze: [-1, -0.6]},
);
/** Stories: listeners sit around a book, and the story rises from its pages. */
export const story = {
  lamp: {at: [258, 400], reach: 310, dark: '#4a3f88', tint: '#ffb45a', warmth: 1},
  back: (p) => {
    setting(p, 'library night', PALETTES.dusk, 21);
    p.fill(rect(0, 0, W, H), {
      center: [260, 400],
      radius: 420,
      stops: [
        [0, '#2a0f2a60'],
        [0.5, '#1c0c2cb0'],
        [1, '#0c0822f0'],
      ],
    });
    shine(p, 260, 400, 330, '#ff9b4a', 0.75);
    beams(p, 260, 430, {count: 15, far: 520, from: -2.9, to: -0.25, color: '#ffd27a', alpha: 0.5, seed: 4});
  },
  layers: [
    {
      draw: (p) => {
        const teller = {
          who: TELLER,
          at: {x: 258, y: 148, scale: 0.92},
          face: ['open', 'up', 'laugh'],
          turned: [0, 6],
          gaze: [0, 1],
          hold: [360, 268],
          free: [156, 268],
        };
        act(p, teller);
        for (const s of [-1, 1]) {
          open(p, [258 + s * 150, 196], '#8a5a3c', {turn: s * 2.6, scale: 1.1, side: s});
          reach(
            p,
            xy([62, 234, 104, 268, 134, 246, 148, 206]).map(([x, y]) => [258 + s * x, y]),
            '#6a54b4',
            {end: 26},
          );
        }
        grip(p, teller, 'mantle');
        gleam(p, 0.5);
      },
      out: rect(130, 0, 260, 90),
    },
    {draw: book, isLight: true},
    {
      draw: (p) => {
        act(p, {who: CAT, at: {x: 92, y: 410, scale: 0.7}, free: [40, 540], hold: [166, 478, 0, 1]});
        clasp(p, [166, 470], '#5a5484', {turn: 0.3, scale: 0.9, isPaw: true});
        gleam(p, 0.12);
        glow(p, 190, 480, 110, '#ff9a2a', 0.22);
      },
      out: rect(0, 200, 64, 252),
    },
    {
      draw: (p) => {
        act(p, {who: FOX, at: {x: 430, y: 406, scale: 0.72}, hold: [482, 540], free: [354, 478, 0, -1]});
        clasp(p, [354, 470], '#d9683a', {turn: -0.3, scale: 0.9, isPaw: true});
        gleam(p, 0.08);
        glow(p, 334, 480, 110, '#ff9a2a', 0.14);
      },
      out: rect(456, 200, 64, 250),
    },
  ],
};

/** A castle with lit windows on its hill. x, y: the middle of its foot. */
function castle(p, x, y, scale) {
  const at = {x, y, scale};
  const wall = {
    from: [x - 90 * scale, 0],
    to: [x + 80 * scale, 0],
    stops: [
      [0, '#fff0c8'],
      [0.45, '#e0a27c'],
      [1, '#7a4470'],
    ],
  };
  const tower = (u, w, top) => `M${u - w} 0V${top}H${u - w - 5}V${top - 12}H${u + w + 5}V${top}H${u + w}V0Z`;
  const roof = (u, w, top, high) => `M${u - w - 10} ${top - 12}L${u} ${top - high}L${u + w + 10} ${top - 12}Z`;
  p.fill(tower(-44, 13, -96) + tower(46, 12, -84), wall, {place: at, shadow: 6});
  p.fill(roof(-44, 13, -96, 62) + roof(46, 12, -84, 56), '#8a3a5c', {place: at, shadow: 4});
  p.fill(`${tower(0, 22, -138)}M-62 0V-52H-50V-60H-38V-52H-26V-60H-14V-52H14V-60H26V-52H38V-60H50V-52H62V0Z`, wall, {
    place: at,
    shadow: 7,
  });
  p.fill(roof(0, 22, -138, 92), '#b8405a', {place: at, shadow: 5});
  p.fill('M0 -230V-262L36 -250L0 -238ZM-44 -158V-180L-70 -171L-44 -163ZM46 -140V-160L72 -151L46 -145Z', '#ffb43a', {
    place: at,
    shadow: 3,
  });
  p.fill(
    rect(-6, -118, 12, 22, 6) +
      rect(-6, -82, 12, 20, 6) +
      rect(-48, -80, 8, 15, 4) +
      rect(42, -70, 8, 14, 4) +
      rect(-11, -32, 22, 32, 11),
    '#fff2b0',
    {place: at, glow: 9, glowColor: '#ff9b3d'},
  );
}
const HEROINE = someone({
  colors: ['#2a3a5c', '#2f8f8a', '#fff0d0', '#ffb43a'],
  jaw: 'round',
  nose: 'broad',
  mark: 'freckles',
  eyes: [1.3, 1.3, 0],
  brow: [1.7, -3, 0],
  skin: '#f2c8a0',
  hair: '#d8682c',
  eye: '#3f78c0',
  cut: 'bob',
  dress: 'vest scarf',
  shoulder: 'none',
  sleeve: '#f0dcb8',
  wears: 'boat',
});
const DOG = furred(
  'dog sand wide',
  {colors: ['#2c2a58', '#b8383c', '#fff0d0', '#ffb43a'], dress: 'fur scarf', number: 1, wears: 'pot'},
  {turned: [-5, -9], gaze: [-0.4, -1]},
);
const BREATH = xy([342, 172, 378, 188, 414, 184, 444, 200, 470, 190]);
/** Quests: somebody with only a lantern and a dog comes to save a castle. */
export const quest = {
  lamp: {at: [390, 260], reach: 290, dark: '#6a5aa4', tint: '#ff9a4a', warmth: 0.7},
  back: (p) => {
    sky(
      p,
      {sky: ['#141648', '#4a2a86', '#e0604c'], light: '#ffc890'},
      {seed: 9, moon: [330, 150, 96], stars: 110, clouds: 0.2, horizon: 0.62, shine: 0.5},
    );
    ridge(p, '#7a3f78', {seed: 4, base: 0.5, height: 0.14, rough: 0.8, shadow: 8});
  },
  layers: [
    {
      draw: (p) => {
        dragon(p, 336, 262, 1.22, {skin: '#7a3ca8', belly: '#ffb07a', wing: '#54259a', spread: 0.68});
        edge(p, solid(p), '#ff9a3a', 8, [-0.7, 0.7], 0.9);
        glow(p, 190, 200, 170, '#ff7a2a', 0.5);
      },
      isTurned: true,
      out: rect(0, 0, W, 270),
      isLight: true,
    },
    {
      draw: (p) => {
        shine(p, 440, 240, 190, '#ff8a3a', 0.9);
        p.fill('M230 440C300 376 350 364 400 364C450 364 490 370 540 400V680H200Z', '#5a2c60', {shadow: 12});
        castle(p, 414, 378, 0.76);
        glow(p, 430, 200, 190, '#ff8a3a', 0.5);
      },
      isLight: true,
    },
    {draw: (p) => fire(p, BREATH, 46), out: rect(460, 120, 60, 200), isLight: true},
    {
      draw: (p) => act(p, {who: DOG, at: {x: 394, y: 446, scale: 0.7}, hold: [470, 580], free: [338, 580]}),
      out: rect(460, 330, 60, 160),
    },
    {
      draw: (p) => {
        const girl = {
          who: HEROINE,
          at: {x: 158, y: 352, scale: 1.02},
          face: ['open', 'angry', 'smile'],
          turned: [9, -9],
          gaze: [0.9, -1.5],
          tilt: -0.12,
          lean: 0.06,
          hold: [302, 366],
          free: [58, 340, -2.8],
        };
        act(p, girl, (q, [x, y]) => lantern(q, x, y + 64, 96, PALETTES.ember));
        glow(p, 50, 390, 110, '#ffb48a', 0.5);
      },
      out: rect(0, 262, 60, 220),
    },
  ],
};
const PUPIL = someone({
  colors: ['#3a2a5c', '#3f7ac0', '#fff0d0', '#ff7a4a'],
  jaw: 'round',
  nose: 'small',
  eyes: [1.3, 1.26, 0],
  skin: '#f0c8a0',
  hair: '#e8a83c',
  eye: '#3f9a6a',
  cut: 'long',
  dress: 'coat plate scarf',
  wears: 'helm',
});
const MASTER = furred(
  'bear brown',
  {colors: ['#4a1a2c', '#b8383c', '#ffe6b8', '#ffc23a'], dress: 'robe scarf', wears: 'band'},
  {turned: [13, 4], gaze: [1.4, 0.3]},
);
const TEACHES = {
  who: MASTER,
  at: {x: 116, y: 236, scale: 1},
  lean: 0.14,
  tilt: -0.06,
  hold: [202, 402],
  free: [40, 440],
};
/** Small flags on a sagging line. */
function pennants(p, [x, y], [toX, toY], sag) {
  const at = (t) => [x + (toX - x) * t, y + (toY - y) * t + sag * 4 * t * (1 - t)];
  p.fill(
    stroke(
      Array.from({length: 21}, (_, i) => at(i / 20)),
      2,
    ),
    '#4a2040',
  );
  for (let i = 0; i < 12; i++) {
    const [left, right] = [at((i + 0.15) / 12), at((i + 0.85) / 12)];
    p.fill(
      polygon([left, right, [(left[0] + right[0]) / 2, (left[1] + right[1]) / 2 + 34]]),
      ['#ffc24a', '#e8505a', '#5a9ad8'][i % 3],
      {shadow: 5},
    );
  }
}
/** Practice: a pupil learns from the best. */
export const practice = {
  lamp: {at: [262, 310], reach: 260, dark: '#64508c'},
  back: (p) => {
    setting(p, 'village dusk', PALETTES.ember, 17, {sun: 1.5});
    p.fill('M-9 380C140 350 380 350 529 380V689H-9Z', '#5a2f50', {shadow: 12});
    shine(p, 262, 280, 320, '#ffb45a', 0.7);
    pennants(p, [-10, 84], [530, 60], 60);
    pennants(p, [-10, 150], [530, 170], 40);
  },
  layers: [
    {
      draw: (p) => {
        act(p, TEACHES, (q, hand) => blade(q, hand, [376, 66]));
        grip(p, TEACHES, 'head', 'hat');
      },
      isTurned: true,
      out: rect(460, 60, 60, 154),
    },
    {
      draw: (p) =>
        act(
          p,
          {
            who: PUPIL,
            at: {x: 114, y: 306, scale: 0.96},
            face: ['open', 'angry', 'laugh'],
            turned: [9, -4],
            gaze: [0.9, -0.6],
            lean: 0.18,
            tilt: -0.08,
            hold: [198, 420],
            free: [36, 470],
          },
          (q, hand) => blade(q, hand, [336, 22]),
        ),
      out: rect(0, 0, W, 220),
    },
    {draw: (p) => clash(p, 250, 278, 58), isLight: true},
  ],
};
