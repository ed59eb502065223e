// The tabs "Cards" and "Shop" at home.
import {circle, Picture, polygon, random, rect, xy} from '../../lib/draw.mjs';
import {emblem, sleeve} from '../goods.mjs';
import {lay, stamp} from '../paper.mjs';
import {setting} from '../places.mjs';
import {lantern, PALETTES, ridge, sky} from '../scenery.mjs';
import {cardOf, framed} from '../shown_cards.mjs';

import {dragon, fire, octopus, splash, tentacle, whale} from './beings.mjs';
import {act, clasp, furred, grip, reach} from './cast.mjs';
import {beams, glow, H, shine, solid, sparks, sunburst, W} from './stage.mjs';

// Cards that the octopus holds: a card with position and angle, and the arm around it.
const CHOSEN = [
  ['furnace', 92, 204, -0.16, xy([200, 330, 150, 372, 96, 350, 74, 306, 98, 280])],
  ['bear', 428, 204, 0.16, xy([320, 330, 370, 372, 424, 350, 446, 306, 422, 280])],
  ['submarine', 104, 420, -0.1, xy([216, 340, 214, 392, 198, 430, 168, 440, 142, 420])],
  ['moth', 416, 420, 0.1, xy([304, 340, 306, 392, 322, 430, 352, 440, 378, 420])],
];
const IDLE = [
  xy([236, 340, 222, 410, 236, 462, 262, 470, 256, 440]),
  xy([284, 340, 300, 400, 288, 446, 266, 484, 290, 500]),
];
/** Decks: an octopus has enough arms for many cards. */
export const deck = {
  lamp: {at: [260, 330], reach: 320, dark: '#8c84c0', tint: '#ffc27a', warmth: 0.4},
  back: (p) => {
    setting(p, 'library lamp', PALETTES.rune, 15);
    p.fill(rect(0, 0, W, H), {
      center: [260, 280],
      radius: 440,
      stops: [
        [0, '#1c1a4a30'],
        [1, '#0c0a30e0'],
      ],
    });
    shine(p, 260, 280, 330, '#ffb45a', 0.7);
    beams(p, 260, 280, {count: 20, far: 560, alpha: 0.3, seed: 7});
  },
  layers: [
    {
      draw: (p) => {
        p.fill('M214 330H306L296 452H226Z', '#44388c');
        [...IDLE, ...CHOSEN.map(([, , , , arm]) => arm)].forEach((arm) => tentacle(p, arm, 34));
      },
    },
    {draw: (p) => octopus(p, {x: 260, y: 258, scale: 0.96}), out: rect(0, 0, W, 100)},
    {
      draw: (p) => {
        for (const [who, x, y, turn] of CHOSEN) stamp(p, cardOf(who), {x, y, scale: 0.8, turn});
        for (const [, , , , arm] of CHOSEN) tentacle(p, arm, 34, 0.62);
      },
      out: rect(0, 0, W, 540),
      isLight: true,
    },
    {draw: (p) => sparks(p, 260, 260, 240, {count: 40, color: '#ffe9b0', seed: 12, size: 9}), isLight: true},
  ],
};

/** The evening sea inside a card. */
function depths() {
  const p = new Picture(384, 512);
  sky(
    p,
    {sky: ['#4a3a9c', '#a0589c', '#f08a7a'], light: '#ffd8b0'},
    {seed: 3, moon: [90, 130, 44], stars: 20, clouds: 0.3, shine: 0.5},
  );
  ['#4a94d8', '#2c62b8', '#1a3f8c'].forEach((tone, i) =>
    ridge(p, tone, {seed: i + 2, base: 0.66 + i * 0.1, height: 0.05, rough: 0.3, shadow: 10}),
  );
  return p;
}
export const cards = {
  lamp: {at: [262, 260], reach: 270, dark: '#5a5aa0', tint: '#ffe0a0'},
  back: (p) => {
    sunburst(p, [262, 250], ['#fff0c0', '#ffd08a', '#c87a8c', '#3a2a6c'], ['#fff0c0', '#f0a878', '#8a4f8c', '#2c1f5c']);
  },
  layers: [
    {
      draw: (p) =>
        [
          ['fox', 108, 226, -0.26],
          ['cat', 414, 232, 0.26],
          ['golem', 108, 430, -0.14],
          ['sailor', 414, 430, 0.14],
        ].forEach(([who, x, y, turn]) => stamp(p, cardOf(who), {x, y, scale: 0.84, turn})),
      isLight: true,
    },
    {draw: (p) => stamp(p, framed(depths(), 3, [7, 5, 7]), {x: 262, y: 344, scale: 1.4}), isLight: true},
    {
      draw: (p) => {
        splash(p, 286, 384);
        whale(p, {x: 298, y: 236, scale: 1.08, turn: -0.52});
      },
      lift: 8,
      out: rect(0, 0, W, 520),
    },
    {
      draw: (p) => sparks(p, 262, 280, 230, {count: 50, color: '#fff4c8', seed: 9, size: 10}),
      isLight: true,
      out: rect(0, 0, W, 200),
    },
  ],
};

const TEAR = 360;
/** The torn packet of the cards, with a lamp on its front. */
function packet(p) {
  const next = random(9);
  const [left, right] = [146, 374];
  const teeth = Array.from({length: 20}, (_, i) => [left + i * 12, TEAR + (i % 2 ? -7 : 6) + next() * 7]);
  p.fill(
    polygon([...teeth, [right, H], [left, H]]),
    {
      from: [left, 0],
      to: [right, 0],
      stops: [
        [0, '#4a1a9a'],
        [0.12, '#9a4af0'],
        [0.5, '#7a2ad8'],
        [0.85, '#5a1cb0'],
        [1, '#3a1280'],
      ],
    },
    {shadow: 16},
  );
  p.fill(rect(left + 9, TEAR + 14, 4, H) + rect(right - 13, TEAR + 14, 4, H), '#ffd88a');
  p.fill(
    circle(260, 432, 62),
    {
      from: [200, 380],
      to: [320, 510],
      stops: [
        [0, '#fff0c4'],
        [0.5, '#c8924a'],
        [1, '#ffe6a8'],
      ],
    },
    {shadow: 8},
  );
  p.fill(circle(260, 432, 54), {
    center: [260, 432],
    radius: 60,
    stops: [
      [0, '#8a3a8c'],
      [1, '#241050'],
    ],
  });
  lantern(p, 260, 434, 82, PALETTES.ember);
}
const FLYING = [
  ['submarine', 96, 282, 0.5, -0.62],
  ['doll', 446, 296, 0.54, 0.5],
  ['wings', 108, 428, 0.76, -0.24],
  ['fox', 414, 430, 0.76, 0.24],
];
/** Card packs: a pack bursts open, and the creature in it is larger than expected. */
export const packs = {
  lamp: {at: [260, 340], reach: 300, dark: '#8a6ac0', tint: '#ffd27a', warmth: 0.7},
  back: (p) => {
    sky(
      p,
      {sky: ['#1c0f48', '#4a2270', '#8a3a6c'], light: '#ffe6b0'},
      {seed: 14, moon: [262, 190, 150], stars: 90, clouds: 0.4, shine: 0.6},
    );
    beams(p, 260, TEAR, {count: 9, far: 620, from: -2.9, to: -0.24, alpha: 0.4, seed: 21});
    shine(p, 260, TEAR, 330, '#ffa04a', 0.7);
    p.fill(rect(0, 0, W, H), {
      center: [260, 300],
      radius: 420,
      stops: [
        [0, '#1c0f4800'],
        [0.4, '#1c0f4850'],
        [1, '#1c0f48e8'],
      ],
    });
  },
  layers: [
    {
      draw: (p) => {
        const beast = new Picture(W, H);
        dragon(beast, 312, 229, 1.08, {skin: '#1f9a94', belly: '#ffe08a', wing: '#2f5ac0', spread: 0.74, sinks: 84});
        lay(p, beast, p.cover(rect(0, 0, W, TEAR + 20)));
      },
      out: rect(0, 0, W, 330),
    },
    {
      draw: (p) => {
        fire(p, xy([172, 146, 136, 159, 98, 150, 66, 166, 34, 154]), 40, ['#f09a3a', '#ffc45a', '#ffe49a', '#fffdf0']);
        sparks(p, 90, 156, 90, {count: 30, color: '#fff4c8', seed: 4, size: 10});
      },
      out: rect(0, 90, 60, 140),
      isLight: true,
    },
    {
      draw: (p) => FLYING.forEach(([who, x, y, scale, turn]) => stamp(p, cardOf(who), {x, y, scale, turn})),
      out: rect(0, 220, W, 340),
      isLight: true,
    },
    {
      draw: (p) => {
        p.fill(
          polygon(xy([170, TEAR + 10, 90, 120, 430, 120, 350, TEAR + 10])),
          {
            from: [0, TEAR + 10],
            to: [0, 130],
            stops: [
              [0, '#ffe9a8'],
              [0.4, '#ffc45a70'],
              [1, '#ffb45a00'],
            ],
          },
          {add: true, alpha: 0.6},
        );
        shine(p, 260, TEAR, 150, '#fff4c8', 0.7);
      },
      isLight: true,
    },
    {draw: packet},
    {
      draw: (p) => sparks(p, 260, 270, 240, {count: 50, color: '#fff4c8', seed: 31, size: 11}),
      out: rect(0, 0, W, 200),
      isLight: true,
    },
  ],
};

/** Amazed eyes that reflect everything. */
const amazed = (cut) => {
  const flat = {shadow: 0};
  for (const x of [-28, 28]) {
    cut(circle(x, -18, 22, 24), '#fffaf0', {shadow: 3});
    cut(circle(x, -17, 18, 20), '#3a7ae0', flat);
    cut(circle(x, -16, 13, 16), '#1a1240', flat);
    cut(polygon(xy([x, -25, x + 5, -19, x + 3, -12, x - 3, -12, x - 5, -19])), '#a8e4ff', flat);
    cut(polygon(xy([x, -25, x + 5, -19, x + 3, -12, x, -12])), '#ff9ae0', flat);
    cut(circle(x - 8, -28, 4.4), '#ffffff', flat);
  }
  cut(circle(-12, 18, 15, 13) + circle(12, 18, 15, 13), '#ffffff', flat);
  cut('M-19 17C-8 24 8 24 19 17C19 46 -19 46 -19 17Z', '#7a1f4a', flat);
  cut('M-10 36C-5 29 5 29 10 36C5 43 -5 43 -10 36Z', '#f08a9a', flat);
  cut(circle(-46, 12, 11, 7) + circle(46, 12, 11, 7), '#ff8a9a', {...flat, alpha: 0.5});
};
const SEEKER = {
  who: furred('cat white wide', {
    colors: ['#3a2a5c', '#7a5ac8', '#fff0ff', '#e8508a'],
    dress: 'fur ruff scarf',
    shoulder: 'none',
    wears: amazed,
    sleeve: '#c0a8f4',
    number: 1,
  }),
  at: {x: 260, y: 290, scale: 1.12},
  hold: [296, 480, 0, 1],
  free: [224, 462, 0, -1],
};
/** Crystals: somebody hugs a shining crystal deep in a cave. */
export const crystal = {
  lamp: {at: [260, 440], reach: 300, dark: '#5a5ac8', tint: '#ff9ae0', rim: '#8ad0ff', warmth: 0.35},
  back: (p) => {
    p.fill(rect(0, 0, W, H), {
      center: [260, 270],
      radius: 420,
      stops: [
        [0, '#c8ecff'],
        [0.3, '#6a8ae8'],
        [0.65, '#3a2f8c'],
        [1, '#1a1248'],
      ],
    });
    beams(p, 260, 290, {count: 22, far: 560, color: '#d8f0ff', alpha: 0.4, seed: 3});
  },
  layers: [
    ...['#4a3c9c', '#352a7c', '#221a58'].map((tone, i) => ({
      draw: (p) => p.fill(cave(i), tone, {place: {holes: true}, shadow: 16}),
    })),
    {
      draw: (p) => {
        for (const [x, y, size, turn, tones] of [
          [130, 400, 120, -0.62, 1],
          [390, 400, 120, 0.62, 1],
          [176, 400, 176, -0.32, 2],
          [344, 400, 176, 0.32, 2],
          [260, 380, 200, 0, 0],
        ])
          shard(p, x, y, size, turn, tones);
      },
      out: rect(0, 0, W, 200),
      isLight: true,
    },
    {draw: (p) => rocks(p, 420, ['#7a9cf0', '#4a50b8', '#2c2a80'], 3)},
    {
      draw: (p) => {
        act(p, SEEKER);
        p.paint(solid(p), '#a07ae0', {alpha: 0.16});
      },
    },
    {
      draw: (p) => {
        shine(p, 260, 440, 210, '#ff8ae0', 0.6);
        shard(p, 260, 572, 124, 0.04, 3);
      },
      isLight: true,
    },
    {
      draw: (p) => {
        for (const s of [-1, 1]) {
          reach(p, xy([260 + s * 74, 392, 260 + s * 96, 452, 260 + s * 44, 474]), '#c0a0f0', {
            hem: '#a884e0',
            wide: 27,
            end: 22,
          });
          clasp(p, [260 + s * 30, 470], '#ff9ac4', {turn: -s * 1.3, scale: 1.1, isPaw: true});
        }
      },
    },
    {
      draw: (p) => sparks(p, 260, 330, 260, {count: 60, color: '#e8f8ff', seed: 5, size: 11}),
      out: rect(0, 0, W, 200),
      isLight: true,
    },
  ],
};
/** Jagged rocks side by side, with tops near the same height. Each has a lit, a clear and a dark side. */
function rocks(p, top, [lit, clear, dark], seed) {
  const next = random(seed);
  for (let x = -30; x < W + 30;) {
    const wide = 54 + next() * 50;
    const peak = [x + wide * (0.3 + next() * 0.4), top + next() * 56];
    const fold = x + wide * 0.62;
    p.fill(polygon([[x - 16, H], [x - 8, top + 70], peak, [x + wide + 10, top + 84], [x + wide + 18, H]]), clear, {
      shadow: 9,
    });
    p.fill(polygon([[x - 8, top + 70], peak, [peak[0] - 4, top + 96]]), lit);
    p.fill(polygon([peak, [x + wide + 10, top + 84], [x + wide + 18, H], [fold, H], [peak[0] - 4, top + 96]]), dark);
    x += wide * 0.8;
  }
}
/** The mouth of a cave, seen from inside. i: how near it is. */
function cave(i) {
  const next = random(i + 5);
  const n = 16;
  const rx = 236 - i * 4;
  const ry = 250 + i * 34;
  return (
    rect(-40, -40, W + 80, H + 80) +
    polygon(
      Array.from({length: n}, (_, k) => {
        const a = (k / n) * 6.283;
        const r = (k % 2 ? 0.8 : 1) + next() * 0.14 - 0.05 + i * 0.06;
        return [290 + Math.sin(a) * rx * r, 290 - Math.cos(a) * ry * r];
      }),
    )
  );
}
const FACETS = [
  ['#f4fcff', '#8ac8ff', '#4a7ae0', '#c8a0ff'],
  ['#ffe8f8', '#f09ad8', '#9a4ac0', '#8ad0ff'],
  ['#ece4ff', '#a892ff', '#5a48c8', '#ffa8e0'],
  ['#d8fff6', '#4ae0d0', '#1a9ab0', '#a8f4ff'],
];
/** A crystal that grows from x, y. Each facet has a different brightness. */
function shard(p, x, y, size, turn, tones) {
  const place = {x, y, scale: size / 100, turn};
  const [bright, clear, deep, tinge] = FACETS[tones];
  const face = (points, tone) => p.fill(polygon(points), tone, {place});
  p.fill(polygon(xy([-30, 0, -36, -110, -8, -170, 34, -118, 30, 0])), clear, {
    place,
    shadow: 14,
    glow: 16,
    glowColor: clear,
  });
  face(xy([-30, 0, -36, -110, -10, -96, -8, 0]), bright);
  face(xy([-36, -110, -8, -170, -10, -96]), '#ffffff');
  face(xy([-8, -170, 34, -118, 12, -92, -10, -96]), clear);
  face(xy([-8, 0, -10, -96, 12, -92, 12, 0]), tinge);
  face(xy([12, 0, 12, -92, 34, -118, 30, 0]), deep);
}

const edged = (sheet) => new Picture(sheet.width + 4, sheet.height + 4).put(sheet, 2, 2);
/** Sleeves as a fan above a hand. */
const fan = (p, looks, [x, y]) =>
  looks.forEach((look, i) => {
    const turn = (i - (looks.length - 1) / 2) * 0.36 + 0.12;
    stamp(p, edged(sleeve(look).half()), {x: x + Math.sin(turn) * 92, y: y - Math.cos(turn) * 92, scale: 0.66, turn});
  });
/** The striped awning of the stall. */
function awning(p) {
  for (let i = 0; i < 9; i++) {
    const x = 30 + i * 52;
    const end = x + 52;
    p.fill(
      `M${x} 40H${end}V104C${end} 134 ${x} 134 ${x} 104Z`,
      {
        from: [0, 40],
        to: [0, 130],
        stops:
          i % 2
            ? [
                [0, '#c9a070'],
                [1, '#fff0cc'],
              ]
            : [
                [0, '#7a2444'],
                [1, '#d0485a'],
              ],
      },
      {shadow: 9},
    );
  }
}
/** The shop for things that players can wear. The seller, a leader, holds up a sleeve. */
function shopOf(palette, seller, looks, light) {
  const [top, middle, low] = PALETTES[palette].sky;
  const shows = {
    who: seller,
    at: {x: 216, y: 256, scale: 1.12},
    face: ['wink', 'doubt', 'laugh'],
    tilt: -0.05,
    hold: [372, 336],
    free: [80, 426, 0.4, -1],
  };
  return {
    lamp: {at: [262, 330], reach: 300, dark: '#74589c', tint: light, warmth: 0},
    back: (p) => {
      p.fill(rect(0, 0, W, H), {center: [262, 260], radius: 420, stops: xy([0, low, 0.4, middle, 1, top])});
      p.fill(rect(0, 0, W, H), '#1c0c34', {alpha: 0.62});
      shine(p, 262, 280, 300, light, 0.4);
      awning(p);
    },
    layers: [
      {draw: (p) => act(p, shows, (q, hand) => fan(q, looks, hand)), out: rect(0, 0, W, 140) + rect(460, 140, 60, 250)},
      {
        draw: (p) => {
          p.fill(rect(0, 476, W, 14), '#ffd9a0', {shadow: 14});
          p.fill(rect(0, 490, W, H), '#6a2c4c');
          chest(p, 112, 476);
          stamp(p, emblem(4, 130), {x: 420, y: 424, shadow: 9});
          grip(p, shows, 'free', 'lower', 'palm', 'mantle');
        },
      },
      {draw: (p) => sparks(p, 262, 400, 220, {count: 40, color: '#fff0c8', seed: 4, size: 9}), isLight: true},
    ],
  };
}
/** A chest on x, y with shining contents. */
function chest(p, x, y) {
  const place = {x, y};
  const wood = {
    from: [x, y - 90],
    to: [x, y],
    stops: [
      [0, '#c87a48'],
      [1, '#6a3438'],
    ],
  };
  p.fill('M-54 -46C-58 -96 58 -96 54 -46L46 -40H-46Z', '#4a2030', {place, shadow: 10});
  shine(p, x, y - 52, 84, '#ffd27a', 0.9);
  p.fill([-30, -10, 12, 32].map((u, i) => circle(u, -50 - (i % 2) * 7, 13)).join(''), '#ffd870', {place, shadow: 3});
  p.fill('M-56 -48H56L50 0H-50Z', wood, {place, shadow: 8});
  p.fill('M-56 -48H56L55 -38H-55ZM-34 -48H-24L-22 0H-31ZM24 -48H34L31 0H22Z', '#f0c070', {place, shadow: 2});
  p.fill(rect(-9, -42, 18, 20, 4), '#fff0c0', {place, shadow: 3});
}
export const supply = shopOf('dusk', 500011, [14, 11, 9], '#ffb0c8');
export const supplySpecial = shopOf('ember', 500024, [5, 8, 13], '#ffd27a');
