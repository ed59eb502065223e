// Home's tab "Arena". The upper third of a contest's card is kept free for its dates.
import {circle, rect, ring, star, stroke} from '../../lib/draw.mjs';
import {stadium} from '../arena.mjs';
import {lay, stamp} from '../paper.mjs';
import {setting} from '../places.mjs';
import {lantern, PALETTES, sky} from '../scenery.mjs';

import {act, furred, grip, someone} from './cast.mjs';
import {beams, friend, H, shine, sparks, W} from './stage.mjs';

/** He knows which one he would take. */
const smirk = (cut) => {
  const flat = {shadow: 0};
  cut(circle(18, 26, 12.5, 11.5), '#a49ccc', flat);
  cut('M15 32L24 32L20 42Z', '#fffaf0', flat);
  cut(stroke([[7, 28], [12, 33], [20, 33], [28, 27], [32, 17]], 3.2), '#1f1428', flat);
};
const CAT = furred(
    'cat black cross',
    {colors: ['#2a2458', '#7a4ab0', '#d8c8ff', '#ffc23a'], dress: 'coat ruff scarf', number: 0, wears: smirk},
    {turned: [8, 4], gaze: [0.9, 0.5]});
/** A paw that comes round a card's edge from behind it; way: 1 or -1, to which side its toes point. */
function paw(p, x, y, way, turn) {
  const place = {x, y, turn, scale: 1, sx: way, sy: 1};
  const whole = (by) => [[-22, 0, 27, 38], [2, -24, 22, 14], [2, 24, 22, 14], [8, 0, 23, 14]]
                            .map(([u, v, r, ry]) => circle(u, v, r + by, ry + by))
                            .join('');
  p.fill(whole(3), '#c4b2ff', {place, shadow: 9});
  p.fill(whole(0), '#26223f', {place});
  p.fill([-1, 1].map((s) => stroke([[24, s * 12], [8, s * 13], [-6, s * 11]], 3)).join(''), '#a392e0', {place});
}
const CHOOSES = {
  who: CAT,
  at: {x: 252, y: 180, scale: 1.18},
  tilt: 0.08,
  hold: [446, 372],
  free: [54, 376]
};
/** Which of the two? This one! */
export const challenge = {
  lamp: {at: [330, 320], reach: 300, dark: '#6c5cb0', rim: '#e6d8ff'},
  back: (p) => {
    sky(p, {sky: ['#241a5c', '#6a4aa0', '#e0a0c0'], light: '#f0e0ff'},
        {seed: 27, moon: [250, 190, 130], stars: 120, clouds: 0.8, horizon: 0.9});
    beams(p, 340, 330, {count: 20, far: 560, color: '#ffd08a', alpha: 0.5, seed: 8});
    shine(p, 350, 370, 300, '#ff9a4a', 0.8);
    shine(p, 110, 400, 220, '#6ab0ff', 0.6);
  },
  layers: [
    {
      draw: (p) => {
        act(p, CHOOSES);
        grip(p, CHOOSES, 'head', 'hat');
      },
      out: rect(0, 0, W, 100)
    },
    {draw: (p) => stamp(p, friend(4), {x: 150, y: 404, scale: 0.92, turn: -0.1}), out: rect(0, 240, 60, 280)},
    {draw: (p) => shine(p, 354, 390, 210, '#ffb45a', 0.7), isLight: true}, {
      draw: (p) => stamp(p, friend(5), {x: 354, y: 400, scale: 1, turn: 0.08}),
      out: rect(460, 240, 60, 300),
      isLight: true
    },
    {
      draw: (p) => {
        paw(p, 450, 396, -1, 0.08);
        paw(p, 66, 436, 1, -0.1);
      },
      isLight: true
    },
    {draw: (p) => sparks(p, 354, 360, 210, {count: 40, color: '#fff0d0', seed: 6, size: 9}), isLight: true}
  ]
};

function cup(p, x, y, scale) {
  const place = {x, y, scale}, gold = {
    from: [x - 60 * scale, 0],
    to: [x + 60 * scale, 0],
    stops: [[0, '#fff6d0'], [0.35, '#ffcf5a'], [0.7, '#c8822a'], [1, '#ffe6a0']]
  };
  shine(p, x, y - 20 * scale, 130 * scale, '#ffc45a', 0.45);
  p.fill(
      [-1, 1]
          .map(
              (s) =>
                  `M${s * 48} -50C${s * 78} -84 ${s * 112} -56 ${s * 100} -20C${s * 90} 10 ${s * 60} 28 ${s * 30} 30L${
                      s * 32} 16C${s * 58} 12 ${s * 78} -2 ${s * 84} -26C${s * 90} -50 ${s * 72} -60 ${s * 50} -34Z`)
          .join(''),
      gold, {place, shadow: 8});
  p.fill('M-54 -60H54C54 10 30 36 10 42V64H34V80H-34V64H-10V42C-30 36 -54 10 -54 -60Z', gold, {place, shadow: 12});
  p.fill('M-54 -60H54V-50H-54Z', '#fff6d8', {place});
  p.fill('M-28 64H28L36 84H-36Z', '#7a3a3c', {place, shadow: 6});
  p.fill('M-44 -50H-30C-30 0 -22 24 -8 36C-30 26 -44 0 -44 -50Z', '#ffffff', {place, alpha: 0.55});
  p.fill(star(0, -10, 27, 11, 5), '#fffbe8', {place, glow: 8, glowColor: '#ffb347'});
}
/** Two rivals and the cup that both want. Their cards' upper edge is kept free for a cloth with the dates. */
const contest = (sky, rivals) => {
  const [left, right] = rivals.map((who, i) => ({
                                     who,
                                     at: {x: 98, y: 276, scale: 1.05},
                                     face: ['open', 'angry', ['grin', 'level'][i]],
                                     turned: [11, 2],
                                     gaze: [1.1, 0],
                                     lean: 0.1,
                                     hold: [166, 410, 0, 1],
                                     free: [20, 460]
                                   }));
  return {
    lamp: {at: [260, 370], reach: 240, dark: '#5c4890'},
    back: (p) => {
      lay(p, stadium(W, H, {palette: {sky, light: '#fff0d0'}, moon: [0.5, 0.3, 0.1], seed: 31}));
      p.fill(rect(0, 0, W, H), {center: [260, 400], radius: 460, stops: [[0, `${sky[0]}00`], [1, `${sky[0]}d8`]]});
      shine(p, 260, 360, 300, '#ffb45a', 0.8);
      beams(p, 260, 360, {count: 22, far: 560, color: '#ffd88a', alpha: 0.4, seed: 17});
    },
    layers: [
      {draw: (p) => act(p, left)}, {draw: (p) => act(p, right), isTurned: true},
      {draw: (p) => cup(p, 260, 418, 1.3), isLight: true}, {draw: (p) => grip(p, left, 'hand'), isLight: true},
      {draw: (p) => grip(p, right, 'hand'), isTurned: true, isLight: true},
      {draw: (p) => sparks(p, 260, 350, 200, {count: 40, color: '#ffe9a8', seed: 14, size: 8}), isLight: true}
    ]
  };
};
const rival = (colors, looks) => someone({colors, isBusy: true, ...looks});
export const colosseum = contest(['#2a1240', '#a8486a', '#ffc07a'], [
  rival(['#4a1a2c', '#c23a44', '#fff0cc', '#ffb43a'], {
    jaw: 'square',
    nose: 'straight',
    mark: 'scar',
    brow: [1.6, 1, 0.1],
    skin: '#d99c72',
    hair: '#7a2c24',
    eye: '#6a8f3a',
    dress: 'coat plate scarf',
    wears: 'horns'
  }),
  rival(['#2c3a78', '#5a7ac8', '#f6f8ff', '#f5c94c'], {
    jaw: 'heart',
    nose: 'sharp',
    skin: '#f4d6b8',
    hair: '#f4dfa2',
    eye: '#4a6fc0',
    cut: 'long',
    dress: 'gown scarf',
    wears: 'crown'
  })
]);
export const colosseumSpecial = contest(['#06202e', '#1c6a7a', '#a8e0c0'], [
  rival(['#2c2350', '#3f7a62', '#ffe9b8', '#ff9a4a'], {
    jaw: 'sharp',
    nose: 'small',
    mark: 'leaves',
    skin: '#e2b48c',
    hair: '#c9692f',
    eye: '#7ab03a',
    cut: 'swept',
    dress: 'robe scarf',
    wears: 'leaves',
    ears: true
  }),
  rival(['#2a3358', '#7a94c8', '#f6fbff', '#7fe0d8'], {
    jaw: 'long',
    nose: 'straight',
    mark: 'tear',
    skin: '#eef0f6',
    hair: '#d8e0f4',
    eye: '#5ab0c8',
    cut: 'long',
    dress: 'coat plate scarf',
    wears: 'horns'
  })
]);

const CHAMPION = someone({
  colors: ['#1d2a4c', '#4a76b0', '#f2f7ff', '#d9483f'],
  jaw: 'square',
  nose: 'broad',
  eyes: [1.06, 1, 0],
  brow: [1.8, 0, 0],
  skin: '#e8c0a4',
  hair: '#d8703a',
  eye: '#4a86b8',
  cut: 'short',
  beard: true,
  dress: 'coat plate scarf',
  isBusy: true,
  wears: 'horns'
});
const WINS = {
  who: CHAMPION,
  at: {x: 260, y: 300, scale: 1.08},
  face: ['open', 'up', 'laugh'],
  hold: [346, 428],
  free: [174, 428]
};
export const competition = {
  lamp: {at: [260, 430], reach: 260, dark: '#6a5298', tint: '#ffcf6a'},
  back: (p) => {
    setting(p, 'hall dusk', PALETTES.lumen, 33);
    p.fill(rect(0, 0, W, H), {center: [260, 400], radius: 460, stops: [[0, '#2a104000'], [1, '#2a1040d0']]});
    shine(p, 260, 400, 330, '#ffb45a', 0.6);
    beams(p, 260, 400, {count: 22, far: 640, alpha: 0.45, seed: 4});
  },
  layers: [
    {draw: (p) => act(p, WINS)}, {draw: (p) => cup(p, 260, 452, 1.14), isLight: true},
    {draw: (p) => grip(p, WINS, 'palm', 'hand'), isLight: true},
    {draw: (p) => sparks(p, 260, 330, 250, {count: 60, color: '#ffe9a8', seed: 14, size: 9}), isLight: true}
  ]
};

const HOST = someone({
  colors: ['#3a1c3c', '#8a3048', '#5a2040', '#ffc23a'],
  jaw: 'broad',
  nose: 'broad',
  eyes: [1.24, 1.2, 0],
  skin: '#8a5a3c',
  hair: '#2a1420',
  eye: '#8a5a2c',
  cut: 'bob',
  dress: 'gown scarf',
  isBusy: true,
  wears: 'leaves'
});
const DOG = furred(
    'dog brown wide',
    {colors: ['#2c2a58', '#3f78a8', '#fff0d0', '#7fc46a'], dress: 'robe scarf', wears: 'cap', number: 1},
    {turned: [8, -4], gaze: [0.8, 0]});
const HERON = furred(
    'heron wide', {colors: ['#2c2350', '#7a5ac0', '#fff6e0', '#ff8a9a'], dress: 'coat ruff scarf', number: 2},
    {turned: [-8, -2], gaze: [-0.8, 0.1]});
const LIFTS = {
  who: HOST,
  at: {x: 262, y: 242, scale: 0.92},
  face: ['open', 'up', 'laugh'],
  turned: [0, 4],
  gaze: [0, 0.8],
  hold: [284, 364, 0, 1],
  free: [240, 364, 0, -1]
};
/** Everybody comes to the same light. */
export const gatherings = {
  lamp: {at: [262, 410], reach: 260, dark: '#5a5298', warmth: 0.7},
  back: (p) => {
    setting(p, 'camp night', PALETTES.thorn, 35);
    for (const [x, y, size] of [[96, 190, 40], [424, 170, 46], [346, 196, 26], [180, 166, 24]])
      lantern(p, x, y, size, PALETTES.thorn);
    shine(p, 260, 400, 340, '#ffb45a', 0.85);
  },
  layers: [
    {draw: (p) => act(p, LIFTS)},
    {draw: (p) => act(p, {who: DOG, at: {x: 124, y: 354, scale: 0.82}}), out: rect(0, 150, 60, 260)},
    {draw: (p) => act(p, {who: HERON, at: {x: 412, y: 350, scale: 0.86}}), out: rect(460, 150, 60, 236)},
    {
      draw: (p) => {
        shine(p, 262, 440, 170, '#ff9a3a', 0.4);
        lantern(p, 262, 440, 150, PALETTES.ember);
        p.fill(
            'M-9 -37L-13 0L-9 39H9L13 0L9 -37Z',
            {center: [262, 454], radius: 76, stops: [[0, '#ffc04a'], [0.5, '#f8942e'], [1, '#b8501e']]},
            {place: {x: 262, y: 440, scale: 1.5}});
        p.fill('M262 408C276 434 280 474 262 480C244 474 248 434 262 408Z', '#ffd870', {glow: 8, glowColor: '#ff8a2a'});
        p.fill('M262 438C270 452 272 470 262 475C252 470 254 452 262 438Z', '#fffbe0');
        p.fill(ring(262, 376, 26, 21), '#5a2f22', {shadow: 4});
        grip(p, LIFTS, 'hand', 'palm');
        sparks(p, 262, 340, 190, {count: 40, color: '#ffe0a0', seed: 18, size: 7});
      },
      isLight: true
    },
  ]
};
