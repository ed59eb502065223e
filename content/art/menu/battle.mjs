// The tab "Battle" at home.
import {circle, Picture, polygon, rect, star, xy} from '../../lib/draw.mjs';
import {puff} from '../motifs_things.mjs';
import {stamp} from '../paper.mjs';
import {setting} from '../places.mjs';
import {lantern, PALETTES} from '../scenery.mjs';

import {act, clasp, furred, grip, HATS, reach, someone} from './cast.mjs';

import {beams, blade, clash, friend, H, shine, W} from './stage.mjs';

const GOLD = '#e6bd62';
const KING = {
  palette: 'ember',
  colors: ['#4a1230', '#c2304a', '#fff0cc', '#ffc23a'],
  jaw: 'broad',
  nose: 'broad',
  eyes: [1.04, 0.9, 0.1],
  brow: [0.01, 5, 0],
  skin: '#d89a72',
  hair: '#f4f0ff',
  eye: '#3a78c0',
  cut: 'bob',
  beard: true,
  mark: 'scar',
  wears: HATS.king,
  sleeve: '#c2304a',
  // cloak and hair trail behind
  behind: (cut) => {
    cut(
      'M30 -60C-50 -84 -110 -60 -150 -104C-150 -50 -176 -30 -206 -16C-170 6 -176 50 -190 84C-150 84 -140 110 -140 150H70Z',
      '#7c1838',
      {shadow: 12},
    );
    cut(
      'M10 -50C-50 -60 -90 -40 -128 -66C-124 -26 -140 -4 -160 10C-132 26 -134 60 -142 92C-112 92 -100 116 -96 150H60Z',
      '#b02a48',
      {shadow: 8},
    );
    cut(
      'M20 -214C-40 -226 -76 -196 -128 -214C-116 -180 -140 -160 -170 -152C-136 -136 -146 -104 -166 -84C-120 -76 -90 -76 -40 -60Z',
      '#f4f0ff',
      {shadow: 9},
    );
    cut('M-30 -190C-70 -186 -90 -170 -130 -176C-104 -156 -112 -132 -142 -112C-104 -110 -80 -104 -50 -96Z', '#c4b8ea', {
      shadow: 0,
      alpha: 0.8,
    });
  },
  dress: (cut, c) => {
    cut('M-38 -66C-88 -56 -84 30 -112 130L-140 420H140L112 130C84 40 88 -56 38 -66C18 -48 -18 -48 -38 -66Z', c.middle, {
      shadow: 12,
    });
    cut('M-60 -20L0 -44L60 -20L46 48L0 70L-46 48Z', GOLD, {shadow: 8});
    cut('M0 -44L60 -20L46 48L0 70Z', '#b07a30', {shadow: 0, alpha: 0.55});
    cut(star(0, 8, 26, 10, 5), c.light, {shadow: 4});
    cut('M-34 56L0 78L34 56L60 130L80 420H-80L-60 130Z', c.light, {shadow: 6});
    cut('M-48 -72C-20 -44 20 -44 48 -72L58 -50C24 -20 -24 -20 -58 -50Z', c.accent, {shadow: 5});
  },
  shoulder: (cut) => {
    cut('M32 -72C70 -78 108 -52 112 -16L86 -2L60 -12C56 -38 46 -58 32 -72Z', GOLD, {shadow: 7});
    cut('M60 -12L86 -2L112 -16L111 -25L86 -12L59 -22Z', '#fff0c8', {shadow: 0});
    cut(star(82, -38, 12, 5, 4), '#c2304a', {shadow: 3});
  },
  holds: () => {},
};
const RIVAL = {
  palette: 'dusk',
  colors: ['#1c1644', '#4a429a', '#b8b0ee', '#8a5cf0'],
  skin: '#5a52a4',
  hair: '#221a48',
  sleeve: '#4a429a',
  cut: '',
  wears: () => {},
  head: (cut) => {
    // a crest of paper feathers, blown backwards
    cut(
      'M3 -65C1 -98 -21 -118 -48 -114L-41 -107C-54 -108 -66 -101 -73 -88L-62 -89C-73 -81 -77 -68 -74 -52L-66 -62C-66 -49 -62 -39 -54 -30L-30 -53Z',
      '#b8a8f4',
      {shadow: 8},
    );
    cut(
      'M-1 -66C-7 -86 -23 -98 -41 -95L-34 -88C-46 -88 -56 -81 -60 -69L-49 -71C-53 -61 -53 -52 -49 -45L-30 -55Z',
      '#8a5cf0',
      {shadow: 4},
    );
    cut('M-50 14C-62 -104 62 -104 50 14L30 46L0 58L-30 46Z', '#7068c0', {shadow: 9});
    cut('M0 -78C50 -78 56 -30 50 14L30 46L0 58Z', '#2c246a', {shadow: 0, alpha: 0.55});
    cut('M-46 -24L0 -8L46 -24L42 8L0 22L-42 8Z', '#0e0828', {shadow: 0});
    cut('M-38 -13L-9 -3L-12 8L-35 1ZM38 -13L9 -3L12 8L35 1Z', '#ffe08a', {glow: 12, glowColor: '#ff7a3a'});
    cut('M-5 -78H5V-8L0 0L-5 -8Z', GOLD, {shadow: 3});
    cut('M-17 26L-12 24V40L-17 38ZM-3 30H3V48H-3ZM17 26L12 24V40L17 38Z', '#0e0828', {shadow: 0});
  },
  dress: (cut, c) => {
    cut('M-44 -66C-110 -60 -104 40 -116 130L-140 420H140L116 130C104 40 110 -60 44 -66Z', c.middle, {shadow: 12});
    cut('M-60 -40L0 -58L60 -40L48 60L0 90L-48 60Z', '#7068c0', {shadow: 8});
    cut('M0 -58L60 -40L48 60L0 90Z', c.dark, {shadow: 0, alpha: 0.5});
    cut('M0 -32L20 8L0 48L-20 8Z', c.accent, {glow: 10});
  },
  holds: () => {},
};
/** Ranked matches: two opponents, and neither gives way. */
export const rank = {
  lamp: {at: [270, 310], reach: 290, dark: '#6c5aa8', rim: '#b8c8ff'},
  back: (p) => {
    for (const [tones, half, seed] of [
      [['#3a1038', '#b8304a', '#ffb060'], xy([-9, -9, 336, -9, 204, H + 9, -9, H + 9]), 5],
      [['#100c34', '#3a3290', '#8aa0ff'], xy([336, -9, W + 9, -9, W + 9, H + 9, 204, H + 9]), 9],
    ]) {
      p.fill(polygon(half), {
        center: [270, 322],
        radius: 400,
        stops: [
          [0, tones[2]],
          [0.4, tones[1]],
          [1, tones[0]],
        ],
      });
      const rays = new Picture(W, H);
      beams(rays, 270, 322, {count: 24, far: 620, color: tones[2], alpha: 0.5, seed});
      p.paint(
        p.cover(polygon(half)),
        (x, y) => {
          const k = (y * W + x) * 4;
          return [rays.data[k], rays.data[k + 1], rays.data[k + 2], 1];
        },
        {add: true},
      );
    }
    p.fill(polygon(xy([330, -9, 342, -9, 210, H + 9, 198, H + 9])), '#fff0c8', {glow: 16, glowColor: '#ffb45a'});
  },
  layers: [
    {
      draw: (p) =>
        act(
          p,
          {
            who: RIVAL,
            at: {x: 122, y: 262, scale: 1.1},
            turned: [7, 3],
            lean: 0.2,
            tilt: -0.1,
            hold: [200, 432],
            free: [24, 452],
          },
          (q, hand) => blade(q, hand, [348, 26], {steel: '#d8d2ff', shade: '#5a52a4', guard: '#b0a8dc', wide: 18}),
        ),
      isTurned: true,
      out: polygon(xy([0, 0, 240, 0, 240, 90, W, 90, W, 250, 460, 250, 460, 90, 0, 90])),
    },
    {
      draw: (p) =>
        act(
          p,
          {
            who: KING,
            at: {x: 112, y: 248, scale: 1.14},
            face: ['open', 'angry', 'frown'],
            turned: [9, 1],
            gaze: [1, 0.1],
            lean: 0.2,
            tilt: -0.12,
            hold: [200, 432],
            free: [24, 452],
          },
          (q, hand) => blade(q, hand, [348, 26], {steel: '#fffaf0', shade: '#e0b080', wide: 18}),
        ),
      out: rect(90, 0, W, 90),
    },
    {draw: (p) => clash(p, 262, 330, 116), isLight: true},
  ],
};

/** Arms around a card whose middle is at x, y. half: half its width. */
const embrace = (p, {who, at}, [x, y], half) =>
  [-1, 1].forEach((s) => {
    const shoulder = [at.x + s * 64 * at.scale, at.y + 92 * at.scale];
    reach(p, [shoulder, [x + s * (half + 22), y - 34], [x + s * (half + 6), y + 14]], who.sleeve, {wide: 23, end: 17});
  });
/** Hands that hold a card by its sides. */
const holdSides = (p, {who}, [x, y], half) =>
  [-1, 1].forEach((s) =>
    clasp(p, [x + s * (half - 2), y + 14], who.skin, {turn: -s * 1.4, scale: 0.86, isPaw: who.isPaw}),
  );
const PLAYER = someone({
  colors: ['#5a2a3c', '#e0703a', '#ffe0a0', '#3f8a6a'],
  jaw: 'round',
  nose: 'broad',
  skin: '#a06a48',
  hair: '#3a1a24',
  eye: '#4a8f5a',
  cut: 'wild',
  dress: 'jersey scarf',
  shoulder: 'none',
  isBusy: true,
  wears: 'cap',
});
const FOX = furred(
  'fox red merry',
  {colors: ['#1c3a4c', '#2f9a94', '#fff0da', '#ffc23a'], dress: 'coat ruff scarf', number: 1, shoulder: 'none'},
  {turned: [-12, 3], gaze: [-1.1, 0.2]},
);
const FRIENDS = [
  {
    who: PLAYER,
    at: {x: 140, y: 210, scale: 1},
    face: ['open', 'up', 'laugh'],
    turned: [8, 2],
    gaze: [1.1, 0.2],
    lean: 0.04,
    hold: [216, 430, 0, -1],
    free: [64, 430, 0, 1],
  },
  {who: FOX, at: {x: 390, y: 200, scale: 0.94}, lean: -0.04, hold: [460, 430, 0, -1], free: [312, 430, 0, 1]},
];
/** Free matches: two friends, each with a favourite card. */
export const free = {
  lamp: {at: [262, 320], reach: 260, dark: '#6a62ac'},
  back: (p) => {
    setting(p, 'meadow dusk', PALETTES.thorn, 31);
    p.fill(rect(0, 0, W, H), {
      center: [262, 330],
      radius: 420,
      stops: [
        [0, '#2a1a5a00'],
        [1, '#1c1248d0'],
      ],
    });
    shine(p, 262, 330, 300, '#ffb45a', 0.7);
    beams(p, 262, 330, {count: 20, far: 460, alpha: 0.25, seed: 12});
    ['#2f6a5a', '#1f4a4a'].forEach((tone, i) =>
      p.fill(
        Array.from({length: 8}, (_, k) => puff(k * 76 - 6 + i * 30, 36 - i * 34 + (k % 3) * 14, 46)).join(''),
        tone,
        {shadow: 12},
      ),
    );
    for (const [x, y, size] of [
      [246, 122, 44],
      [178, 98, 30],
      [300, 90, 28],
    ]) {
      p.fill(rect(x - 1, 30, 2, y - 30 - size * 0.5), '#3a2430');
      lantern(p, x, y, size, PALETTES.ember);
    }
  },
  layers: [
    {
      draw: (p) => {
        for (const [i, card, x, y, turn] of [
          [0, 'professor', 146, 424, -0.06],
          [1, 'golem', 384, 420, 0.06],
        ]) {
          act(p, FRIENDS[i]);
          embrace(p, FRIENDS[i], [x, y], 72);
          stamp(p, friend(card), {x, y, scale: 0.76, turn});
          holdSides(p, FRIENDS[i], [x, y], 72);
        }
        grip(p, FRIENDS[1], 'head');
      },
      out: polygon(xy([0, 0, 200, 0, 200, 60, W, 60, W, 260, 460, 260, 460, 170, 0, 170])),
    },
    {draw: (p) => clash(p, 262, 330, 46), isLight: true},
  ],
};
const GUEST = someone({
  colors: ['#26305c', '#3f6ab0', '#fff3da', '#d8483e'],
  jaw: 'broad',
  nose: 'broad',
  eyes: [1.02, 0.96, 0],
  brow: [2.8, 0, 0],
  skin: '#e0a07c',
  hair: '#e8e4ee',
  eye: '#3f78a0',
  cut: 'short',
  beard: true,
  dress: 'vest scarf',
  shoulder: 'none',
  isBusy: true,
  wears: 'captain',
});
const WIZARD = furred(
  'bear brown wide',
  {colors: ['#16343c', '#2f6f7c', '#f3e3c4', '#ffb43a'], dress: 'robe ruff scarf', wears: 'hat', number: 2},
  {turned: [-8, 8], gaze: [-0.7, 1]},
);
const SEATS = [
  {
    who: GUEST,
    at: {x: 134, y: 206, scale: 0.96},
    face: ['open', 'doubt', 'smile'],
    turned: [8, 7],
    gaze: [0.6, 1],
    hold: [196, 388, 0, 1],
    free: [70, 394, 0, -1],
  },
  {who: WIZARD, at: {x: 388, y: 232, scale: 0.9}, hold: [450, 394, 0, 1], free: [326, 390, 0, -1]},
];
/** Rooms: two players think at a table with a candle. */
export const room = {
  lamp: {at: [262, 310], reach: 250, dark: '#54448c', tint: '#ffae5a', warmth: 0.9},
  back: (p) => {
    setting(p, 'hearth lamp', PALETTES.rune, 3);
    p.fill(rect(0, 0, W, H), {
      center: [260, 340],
      radius: 430,
      stops: [
        [0, '#1c0c2c00'],
        [0.55, '#1c0c2c80'],
        [1, '#0c0822e0'],
      ],
    });
    shine(p, 260, 330, 330, '#ffb45a', 0.7);
  },
  layers: [
    {
      draw: (p) => {
        SEATS.forEach((seat) => act(p, seat));
        p.fill(
          'M20 376H500L540 530H-20Z',
          {
            center: [262, 390],
            radius: 290,
            stops: [
              [0, '#ffc884'],
              [0.5, '#b8703f'],
              [1, '#6a3c40'],
            ],
          },
          {shadow: 16},
        );
        p.fill('M-20 530H540V690H-20Z', '#5a3038');
        p.fill('M-20 524H540V534H-20Z', '#e8a860');
        embrace(p, SEATS[0], [132, 412], 69);
        embrace(p, SEATS[1], [388, 414], 69);
      },
      out: rect(0, 0, W, 130),
    },
    {
      draw: (p) =>
        [
          ['tinker', 132, 412, -0.05],
          ['cat', 388, 414, 0.05],
        ].forEach(([who, x, y, turn]) => stamp(p, friend(who), {x, y, scale: 0.72, turn, shadow: 6})),
      isLight: true,
    },
    {
      draw: (p) => {
        holdSides(p, SEATS[0], [132, 412], 69);
        holdSides(p, SEATS[1], [388, 414], 69);
      },
    },
    {
      draw: (p) => {
        shine(p, 262, 270, 230, '#ff8a2a', 0.42);
        candle(p, 262, 420);
      },
      isLight: true,
    },
  ],
};
/** A candle on x, y that has burnt for a while. */
function candle(p, x, y) {
  const place = {x, y};
  p.fill(circle(0, 0, 46, 13), '#b8803c', {place, shadow: 8});
  p.fill(circle(0, -4, 38, 10), '#f0c070', {place});
  p.fill(
    'M-22 -4V-88C-10 -98 12 -98 22 -86V-4C12 4 -12 4 -22 -4Z',
    {
      from: [x, y - 96],
      to: [x, y],
      stops: [
        [0, '#fffbe8'],
        [0.5, '#ffdca0'],
        [1, '#d88a58'],
      ],
    },
    {place, shadow: 6},
  );
  p.fill(
    'M-22 -88C-10 -98 12 -98 22 -86V-58C16 -50 14 -72 8 -72C2 -72 4 -34 -4 -34C-12 -34 -8 -68 -14 -68C-20 -68 -18 -60 -22 -62Z',
    '#fffdf0',
    {place, shadow: 3},
  );
  p.fill('M0 -168C22 -136 20 -104 0 -100C-20 -104 -22 -136 0 -168Z', '#ffc04a', {
    place,
    glow: 30,
    glowColor: '#ff9b3d',
  });
  p.fill('M0 -140C11 -124 10 -106 0 -103C-10 -106 -11 -124 0 -140Z', '#fffbe0', {place});
  shine(p, x, y - 130, 150, '#ffe6a0', 0.8);
}
