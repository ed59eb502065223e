// Patchwork Colossus: the baker's hand, the smith's, the tailor's and the guard's. Evolved, they all wave.
import {rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, hand, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {BRICK, colossus, SACK, TEAL} from './things.mjs';
import {house} from '../things.mjs';

function armsOf(isLater) {
  return [
    // shoulder, elbow, hand; sleeve, skin
    [
      [
        [112, 290],
        [38, 262],
        [50, 150],
      ],
      '#fffaf0',
      '#f0c8a4',
      'baker',
    ],
    [
      [
        [272, 290],
        [346, 262],
        [334, 150],
      ],
      '#7a4434',
      '#8a5638',
      'smith',
    ],
    [
      [
        [106, 360],
        [28, 400],
        [70, isLater ? 296 : 330],
      ],
      '#8a5ad0',
      '#c88a60',
      'tailor',
    ],
    [
      [
        [278, 360],
        [356, 400],
        [316, isLater ? 296 : 350],
      ],
      '#5a74b8',
      '#e8b48c',
      'guard',
    ],
  ];
}

function tool(own, trade) {
  if (trade === 'baker') own(stroke(xy([0, 40, 0, -40]), 8) + rect(-11, -84, 22, 56, 11), '#e8b878', {shadow: 7});
  if (trade === 'smith') {
    own(stroke(xy([0, 40, 0, -50]), 9), '#8a5a3c', {shadow: 6});
    own(rect(-34, -80, 68, 34, 6), '#b8c4e4', {shadow: 8});
  }
  if (trade === 'tailor') {
    own('M-5 30L-2 -66L2 -66L5 30Z', '#f0f4ff', {shadow: 5});
    own(ribbon(xy([0, -60, 30, -40, 22, 10, 44, 40]), 3, 3, 3), BRICK, flat);
  }
}

function guardsShield(cut) {
  const shield = cut.in({at: [306, 398], turn: 0.06});
  shield('M-52 -64C-18 -50 18 -50 52 -64C62 10 42 62 0 84C-42 62 -62 10 -52 -64Z', GOLD, {shadow: 13});
  shield('M-42 -50C-16 -40 16 -40 42 -50C50 8 34 50 0 70C-34 50 -50 8 -42 -50Z', '#fffaf0', {shadow: 3});
  shield('M0 -42V70C-34 50 -50 8 -42 -50C-28 -44 -14 -42 0 -42Z', BRICK, flat);
  shield(star(0, 6, 22, 9, 5), GOLD, {shadow: 4});
}

export default cardScene({
  face: {x: 192, y: 176, radius: 88},
  moves: true,
  light: {tint: '#ffe8b0', way: [-0.6, -0.8], strong: 0.95, wide: 3.6, shade: '#2a1450'},
  sky: ['#4a3a9c', '#c8608c', '#ffc08a'],
  behind(cut, next) {
    cut(...shine([192, 180], 290, '#ffe0a0', 'd0'), {add: true, ...flat});
    cut(beams(next, [192, 190], 640, 14, 0, 6.283, 0.05), '#fff4d0', {alpha: 0.35, ...flat});
    cut('M-10 400C100 370 280 370 394 400V560H-10Z', '#6a4a8c', {shadow: 8});
    for (const [x, k] of xy([34, 1.1, 350, 1.2, 78, 0.8, 312, 0.8])) house(cut, [x, 402], k, '#4a3070');
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare) {
      cut('M84 560C80 420 90 320 116 282C150 258 234 258 268 282C294 320 304 420 300 560Z', SACK, {shadow: 14});
      cut('M192 262C226 262 256 270 268 282C294 320 304 420 300 560H192Z', TEAL, {shadow: 5});
      cut(
        many(8, (i) =>
          stroke(
            [
              [180, 290 + i * 30],
              [204, 288 + i * 30],
            ],
            6,
          ),
        ),
        '#5a2c24',
        flat,
      );
      cut('M104 380L160 372L164 430L100 438Z', BRICK, {shadow: 5});
      cut('M0 18C-28 -4 -16 -28 0 -12C16 -28 28 -4 0 18Z', '#e8304a', {at: [236, 350], size: 1.2, shadow: 6}); // somebody gave it one
    }
    colossus(cut, {at: [192, 176], size: 0.9, mood: isLater ? 'glad' : 'stern', gaze: isLater ? [0, 3] : [4, 2]});
  },
  before(cut, next, isLater) {
    const arms = armsOf(isLater);
    for (const [way, sleeve, skin, trade] of arms) {
      const at = way[2];
      const s = at[0] < 192 ? -1 : 1;
      const own = cut.in({at, turn: s * 0.08});
      if (!isLater) tool(own, trade);
      cut(ribbon(way, 52, 42, 36), sleeve, {shadow: 11});
      cut(
        many(3, (i) =>
          stroke(
            [
              [way[0][0] + s * (4 + i * 15), way[0][1] - 24],
              [way[0][0] + s * (2 + i * 15), way[0][1] - 8],
            ],
            4,
          ),
        ),
        '#5a2c24',
        flat,
      );
      hand(cut, isLater ? 'open' : 'curl', {
        skin,
        at: [at[0], at[1] - 12],
        turn: isLater ? Math.PI - s * 0.1 : 3.1,
        size: 1.3,
        flip: isLater ? s : -s,
      });
    }
    if (isLater) {
      cut(
        many(14, () => star(next() * 384, 30 + next() * 330, 5 + next() * 8, 2, 4)),
        '#fff0b0',
        {glow: 8, ...flat},
      );
      return;
    }
    guardsShield(cut);
  },
});
