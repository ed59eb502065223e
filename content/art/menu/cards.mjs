// Home's tabs "Cards" and "Shop".
import {circle, Picture, polygon, random, rect} from '../../lib/draw.mjs';
import {sleeve} from '../goods.mjs';
import {lay, stamp} from '../paper.mjs';
import {setting} from '../places.mjs';
import {land, PALETTES, ridge, sky} from '../scenery.mjs';
import {pack} from '../shop.mjs';

import {dragon, feather, fire, splash, whale} from './beings.mjs';
import {act, furred, someone} from './cast.mjs';
import {beams, friend, H, realCard, shine, sparks, W} from './stage.mjs';

const night = (palette, seed, moon) => (p) => {
  sky(p, palette, {seed, moon, stars: 120, clouds: 0.7, shine: 0.7});
  land(p, palette, {seed, low: 0.66, trees: 7, rough: 0.6});
};
const HOARD = {
  id: 940,
  clan: 4,
  art: 'tower / pass fire near'
};

/** The best card of a deck can't be held by it. */
export const deck = {
  lamp: {at: [130, 250], reach: 300, dark: '#5c4a90', tint: '#ff9a4a'},
  back: (p) => {
    sky(p, {sky: ['#161040', '#4a3a8c', '#c88ab8'], light: '#fbe2ff'},
        {seed: 5, moon: [336, 176, 118], stars: 130, clouds: 0.7, shine: 0.8});
    ridge(p, '#54458f', {seed: 8, base: 0.62, height: 0.3, rough: 1, shadow: 10});
    ridge(p, '#33286c', {seed: 3, base: 0.74, height: 0.2, rough: 0.9, shadow: 14});
    shine(p, 140, 260, 330, '#ff8a4a', 0.7);
  },
  layers: [
    {draw: (p) => stamp(p, friend(1), {x: 142, y: 372, scale: 1.02, turn: -0.3})},
    {draw: (p) => stamp(p, friend(4), {x: 410, y: 366, scale: 1.02, turn: 0.26})},
    {draw: (p) => stamp(p, realCard(HOARD, 3, [7, 7, 7]), {x: 284, y: 384, scale: 1.3, turn: -0.03})},
    {
      draw: (p) => {
        const beast = new Picture(W, H);
        dragon(beast, 290, 314, 1.08, {skin: '#e2542e', belly: '#ffd28a', wing: '#b02a4c'});
        lay(p, beast, p.cover(rect(0, 0, W, 530)));
      },
      out: rect(0, 0, W, 330)
    },
    {
      draw: (p) => {
        fire(p, 154, 230, 0.8);
        sparks(p, 110, 230, 130, {count: 40, color: '#ffd27a', seed: 12, size: 9});
      },
      out: rect(0, 0, 260, 420),
      isLight: true
    },
  ]
};

/** The sea of a card, by night. */
function depths() {
  const p = new Picture(384, 512);
  sky(p, {sky: ['#101a5a', '#3a4ab0', '#b0a0e8'], light: '#fff0d0'},
      {seed: 3, moon: [250, 170, 84], stars: 50, clouds: 0.5});
  ['#4a74d0', '#2c52a8', '#1a357c'].forEach(
      (tone, i) => ridge(p, tone, {seed: i + 2, base: 0.72 + i * 0.1, height: 0.05, rough: 0.3, shadow: 10}));
  return p;
}
export const cards = {
  lamp: {at: [262, 260], reach: 270, dark: '#5a5aa0', tint: '#ffe0a0'},
  back: (p) => {
    setting(p, 'library night', PALETTES.rune, 12);
    p.fill(rect(0, 0, W, H), {center: [260, 300], radius: 420, stops: [[0, '#1c1a4a80'], [1, '#0a0a2ce0']]});
    shine(p, 262, 300, 330, '#ffd27a', 0.8);
    beams(p, 262, 300, {count: 22, far: 560, alpha: 0.35, seed: 5});
  },
  layers: [
    {
      draw: (p) => [[5, 112, 236, -0.26], [2, 410, 236, 0.26], [3, 116, 420, -0.12], [0, 408, 420, 0.12]].forEach(
          ([i, x, y, turn]) => stamp(p, friend(i), {x, y, scale: 0.84, turn}))
    },
    {draw: (p) => p.fill(rect(0, 0, W, H), '#140c3a', {alpha: 0.35}), isLight: true},
    {draw: (p) => stamp(p, realCard(depths(), 3, [7, 5, 7]), {x: 262, y: 350, scale: 1.4}), isLight: true},
    {
      draw: (p) => {
        const beast = new Picture(W, H);
        whale(beast, {x: 284, y: 212, scale: 1.18, turn: -1});
        lay(p, beast, p.cover(rect(0, 0, W, 440)));
        splash(p, 226, 448);
      },
      out: rect(0, 0, W, 300)
    },
    {
      draw: (p) => sparks(p, 262, 280, 230, {count: 50, color: '#fff4c8', seed: 9, size: 10}),
      isLight: true,
      out: rect(0, 0, W, 200)
    },
  ]
};

const PACK = {
  x: 260,
  y: 446,
  scale: 1.36
};
const tear = (way) => {
  const next = random(9),
        teeth = Array.from({length: 25}, (_, i) => [i * 24 - 30, 290 + (i % 2 ? -8 : 8) + next() * 8]);
  return polygon([...teeth, [W + 40, way], [-40, way]]);
};
/** The best moment: it tears open. */
export const packs = {
  lamp: {at: [260, 280], reach: 290, dark: '#7a5a9a', tint: '#ffd27a'},
  back: (p) => {
    night(PALETTES.ember, 14, [260, 260, 100])(p);
    shine(p, 260, 280, 400, '#ffb45a', 0.9);
    beams(p, 260, 280, {count: 26, far: 640, alpha: 0.6, seed: 21});
  },
  layers: [
    {
      draw: (p) => [[4, 132, 208, -0.32], [5, 388, 208, 0.32], [2, 260, 154, 0]].forEach(
          ([i, x, y, turn]) => stamp(p, friend(i), {x, y, scale: turn ? 0.94 : 1.06, turn})),
      out: rect(0, 0, W, 330),
      isLight: true
    },
    {
      draw: (p) => {
        shine(p, 260, 292, 190, '#fff4c8', 1);
        beams(p, 260, 300, {count: 15, far: 250, from: -3, to: -0.14, color: '#fffbe0', alpha: 0.55, seed: 8});
      },
      isLight: true
    },
    {
      draw: (p) => {
        const whole = new Picture(W, H), top = new Picture(W, H);
        pack(whole, {...PACK, palette: 'rune', art: 'lantern tall', zoom: 0.56});
        lay(p, whole, p.cover(tear(H)));
        lay(top, whole, p.cover(tear(0)));
        stamp(p, top.part(110, 226, 300, 84), {x: 420, y: 312, scale: 0.7, turn: 0.7, shadow: 0});
      },
      out: rect(460, 200, 60, 200)
    },
    {
      draw: (p) => {
        shine(p, 260, 292, 90, '#fffbe8', 0.9);
        sparks(p, 260, 240, 240, {count: 70, color: '#fff4c8', seed: 31, size: 11});
      },
      out: rect(0, 0, W, 200),
      isLight: true
    },
  ]
};

const SEEKER = furred(
    'cat sand wide', {colors: ['#3a2a5c', '#cfa468', '#fff0cc', '#e8508a'], dress: 'fur ruff scarf', number: 1},
    {turned: [9, -10], gaze: [0.6, -1]});
/** Deep in a cave somebody has found what shines there. */
export const crystal = {
  lamp: {at: [300, 270], reach: 270, dark: '#4a4a98', tint: '#7ac8ff', rim: '#e8b0ff'},
  back: (p) => {
    p.fill(rect(0, 0, W, H), {
      center: [300, 270],
      radius: 420,
      stops: [[0, '#c8ecff'], [0.3, '#6a8ae8'], [0.65, '#3a2f8c'], [1, '#1a1248']]
    });
    beams(p, 300, 270, {count: 22, far: 560, color: '#d8f0ff', alpha: 0.4, seed: 3});
  },
  layers: [
    ...['#4a3c9c', '#352a7c', '#221a58'].map(
        (tone, i) => ({draw: (p) => p.fill(cave(i), tone, {place: {holes: true}, shadow: 16})})),
    {
      draw: (p) => {
        for (const [x, y, size, turn, tones] of [
                 [196, 420, 84, -0.46, 1], [424, 430, 92, 0.42, 1], [246, 410, 128, -0.2, 2], [376, 410, 142, 0.22, 2],
                 [308, 420, 236, 0.02, 0]])
          shard(p, x, y, size, turn, tones);
      },
      out: rect(0, 0, W, 200),
      isLight: true
    },
    {
      draw: (p) => {
        p.fill(
            'M0 440C80 400 160 420 230 410C320 396 420 420 520 396V680H0Z',
            {center: [310, 400], radius: 260, stops: [[0, '#8ab0ff'], [0.4, '#4a48b8'], [1, '#241a60']]}, {shadow: 14});
        for (const [x, y, size, turn, tones] of [
                 [452, 560, 96, 0.3, 1], [500, 570, 130, 0.12, 2], [404, 566, 52, -0.3, 0], [250, 520, 34, 0.4, 2]])
          shard(p, x, y, size, turn, tones);
      }
    },
    {
      draw: (p) => act(p, {who: SEEKER, at: {x: 134, y: 408, scale: 0.86}, hold: [222, 424], free: [60, 520]}),
      out: rect(0, 200, 60, 230)
    },
    {
      draw: (p) => sparks(p, 300, 270, 230, {count: 60, color: '#e8f8ff', seed: 5, size: 11}),
      out: rect(0, 0, W, 200),
      isLight: true
    }
  ]
};
/** A cave's mouth, seen from within; i: how near it is. */
function cave(i) {
  const next = random(i + 5), n = 16, rx = 236 - i * 4, ry = 250 + i * 34;
  return rect(-40, -40, W + 80, H + 80) + polygon(Array.from({length: n}, (_, k) => {
           const a = k / n * 6.283, r = (k % 2 ? 0.8 : 1) + next() * 0.14 - 0.05 + i * 0.06;
           return [290 + Math.sin(a) * rx * r, 290 - Math.cos(a) * ry * r];
         }));
}
const FACETS = [
  ['#f4fcff', '#8ac8ff', '#4a7ae0', '#c8a0ff'], ['#ffe8f8', '#f09ad8', '#9a4ac0', '#8ad0ff'],
  ['#ece4ff', '#a892ff', '#5a48c8', '#ffa8e0']
];
/** A crystal that grows from x, y; each face takes the light in its own way. */
function shard(p, x, y, size, turn, tones) {
  const place = {x, y, scale: size / 100, turn}, [bright, clear, deep, tinge] = FACETS[tones],
        face = (points, tone) => p.fill(polygon(points), tone, {place});
  p.fill(
      polygon([[-30, 0], [-36, -110], [-8, -170], [34, -118], [30, 0]]), clear,
      {place, shadow: 14, glow: 16, glowColor: clear});
  face([[-30, 0], [-36, -110], [-10, -96], [-8, 0]], bright);
  face([[-36, -110], [-8, -170], [-10, -96]], '#ffffff');
  face([[-8, -170], [34, -118], [12, -92], [-10, -96]], clear);
  face([[-8, 0], [-10, -96], [12, -92], [12, 0]], tinge);
  face([[12, 0], [12, -92], [34, -118], [30, 0]], deep);
}

const edged = (sheet) => new Picture(sheet.width + 4, sheet.height + 4).put(sheet, 2, 2);
/** What else is for sale, in the dim. */
function shelves(p) {
  const next = random(12);
  for (const y of [210, 320, 430]) {
    for (let x = 44; x < 480; x += 30 + next() * 14) {
      const tone = ['#d8738a', '#8a6ac8', '#e0a458', '#5a9ab0'][Math.floor(next() * 4)], high = 30 + next() * 34;
      p.fill(
          next() < 0.5 ? rect(x, y - high, 20, high, 4) :
                         circle(x + 10, y - 16, 14, 16) + rect(x + 6, y - high, 8, high),
          tone, {shadow: 5, alpha: 0.75});
    }
    p.fill(rect(0, y, W, 10), '#4a2448', {shadow: 8});
  }
}
/** The stall's striped cloth. */
function awning(p) {
  for (let i = 0; i < 9; i++) {
    const x = 30 + i * 52, end = x + 52;
    p.fill(
        `M${x} 40H${end}V104C${end} 134 ${x} 134 ${x} 104Z`, {
          from: [0, 40],
          to: [0, 130],
          stops: i % 2 ? [[0, '#c9a070'], [1, '#fff0cc']] : [[0, '#7a2444'], [1, '#d0485a']]
        },
        {shadow: 9});
  }
}
/** Everything a player may adorn himself with; who sells it holds up a feather. */
function shopOf(palette, seller, looks, light) {
  const [top, middle, low] = PALETTES[palette].sky;
  const shows = {
    who: seller,
    at: {x: 258, y: 252, scale: 1.12},
    face: ['open', 'doubt', 'smile'],
    turned: [6, 0],
    gaze: [0.7, -0.1],
    tilt: 0.05,
    hold: [392, 330],
    free: [130, 400]
  };
  const places = [[122, 320, -0.36], [402, 320, 0.36], [182, 200, -0.14], [340, 200, 0.14]];
  return {
    lamp: {at: [262, 330], reach: 300, dark: '#74589c', tint: light},
    back: (p) => {
      p.fill(rect(0, 0, W, H), {center: [262, 260], radius: 420, stops: [[0, low], [0.4, middle], [1, top]]});
      shelves(p);
      shine(p, 262, 280, 340, light, 0.7);
      awning(p);
    },
    layers: [
      {
        draw: (p) =>
            places.forEach(([x, y, turn], i) => stamp(p, edged(sleeve(looks[i]).half()), {x, y, scale: 0.96, turn}))
      },
      {
        draw: (p) => act(p, shows, (q, [x, y]) => feather(q, {x, y, scale: 1, turn: 0.2}, light)),
        out: rect(0, 0, W, 140)
      }
    ]
  };
}
const SELLER = {
  dress: 'gown scarf',
  jaw: 'sharp',
  nose: 'sharp',
  eyes: [1.2, 1.04, 0.1],
  skin: '#eec3a2',
  hair: '#2b2350',
  eye: '#8a4fd0',
  cut: 'bob',
  wears: 'crane',
  behind: 'fan'
};
export const supply =
    shopOf('dusk', someone({...SELLER, colors: ['#3a0f45', '#b03a86', '#ffeaf1', '#ffc94f']}), [0, 7, 5, 9], '#ffb0c8');
export const supplySpecial = shopOf(
    'ember', someone({
      ...SELLER,
      colors: ['#4a1430', '#c8402f', '#fff0cc', '#ffb02e'],
      skin: '#b87a52',
      eye: '#f0902a',
      wears: 'horns'
    }),
    [4, 8, 6, 10], '#ffd27a');
