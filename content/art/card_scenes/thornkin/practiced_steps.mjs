// Practiced Steps: under the moon, an owl dances with two Moss Lights. The steps glow on the ground.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {wing} from '../things.mjs';
import {LEAF, mossLight, toadstool, tufts} from './things.mjs';

function owlFace(own) {
  for (const s of [-1, 1]) {
    own(circle(s * 38, 124, 43, 45), '#f8e8c0', {shadow: 6});
    own(circle(s * 38, 126, 27, 29), GOLD, {shadow: 3});
    own(circle(s * 38 + 5, 130, 14, 17), INK, flat);
    own(circle(s * 38, 121, 6), '#ffffff', flat);
    own(
      ribbon(
        [
          [s * 8, 84],
          [s * 44, 66],
          [s * 84, 74],
        ],
        5,
        15,
        6,
      ),
      '#7a4a34',
      {shadow: 4},
    );
    own(circle(s * 62, 176, 15, 10), '#f07a5a', {alpha: 0.5, ...flat});
  }
  own('M-14 146C-6 138 6 138 14 146L0 178Z', '#f0a03a', {shadow: 5});
}

function owl(cut) {
  const brown = ['#7a4a34', '#a86c44', '#d89a5c'];
  for (const s of [-1, 1])
    wing(cut, {at: [192 + s * 56, 262], flip: s, size: 0.72, lift: s > 0 ? 0.9 : -0.1, tones: brown});
  const own = cut.in({at: [192, 0]});
  own(
    ribbon(xy([-24, 370, -28, 400, -26, 432]), 12, 11, 12) + ribbon(xy([26, 366, 66, 372, 84, 338]), 13, 12, 12),
    '#f0a03a',
    {shadow: 6},
  );
  own(
    many(3, (i) => stroke(xy([-26, 430, -42 + i * 16, 442]), 7)) +
      many(3, (i) => stroke(xy([84, 340, 76 + i * 13, 322 + i * 3]), 7)),
    '#f0a03a',
    {shadow: 4},
  );
  own('M-76 200C-96 300 -66 376 0 380C66 376 96 300 76 200Z', '#a86c44', {shadow: 13});
  own('M-44 220C-56 300 -40 350 0 352C40 350 56 300 44 220Z', '#f4dcb0', {shadow: 4});
  own(
    many(9, (i) => `M${-30 + (i % 3) * 24} ${256 + Math.floor(i / 3) * 24}l6 9l6 -9Z`),
    '#a86c44',
    flat,
  );
  own('M-86 96L-94 26L-44 58C-16 48 16 48 44 58L94 26L86 96C98 176 60 226 0 228C-60 226 -98 176 -86 96Z', '#b87a4c', {
    shadow: 13,
  });
  owlFace(own);
  for (let i = 0; i < 7; i++)
    own(LEAF, i % 2 ? '#5ab04a' : '#8ad05a', {
      at: [-66 + i * 22, 62 - 12 * Math.sin((i * Math.PI) / 6)],
      turn: -0.7 + i * 0.23,
      size: 0.72,
      shadow: 5,
    });
}

export default cardScene({
  face: {x: 192, y: 170, radius: 80},
  isFlat: true,
  light: {tint: '#f0ffb0', way: [0, 0.95], strong: 0.9, wide: 3.4, shade: '#1c1448'},
  sky: ['#141848', '#2a4a7c', '#4a9a84'],
  behind(cut) {
    cut(circle(192, 130, 122), '#fff6d0', {glow: 34, glowColor: '#8ae0a0', ...flat});
    for (const [x, wide] of xy([8, 70, 384, 80, 66, 30, 326, 34]))
      cut(ribbon(xy([x, -20, x + 6, 240, x - 8, 460]), wide * 0.8, wide * 0.7, wide * 1.3), '#122a48', {shadow: 8});
    cut(...shine([192, 420], 260, '#a8ff7a', 'a0'), {add: true, ...flat});
    cut('M-10 410C80 380 300 380 394 410V560H-10Z', '#2a7a5c', {shadow: 9});
    // the steps
    for (const [i, [x, y, turn]] of [
      [70, 440, -0.5],
      [130, 458, 0.1],
      [250, 458, -0.1],
      [314, 440, 0.5],
    ].entries()) {
      const own = cut.in({at: [x, y], turn, size: 1.1, flip: i % 2 ? 1 : -1});
      own(circle(0, 0, 11, 16) + circle(0, 22, 8, 8), '#d8ff8a', {glow: 10, glowColor: '#6ad03a', ...flat});
    }
  },
  hero(cut) {
    owl(cut);
  },
  before(cut, next) {
    // the Moss Lights, each with a hand for the owl
    mossLight(cut, [52, 304], 0.94, -0.24);
    mossLight(cut, [340, 214], 0.86, 0.3);
    for (const [x, y, s] of [
      [52, 304, 1],
      [340, 214, -1],
    ])
      cut(
        ribbon(
          [
            [x + s * 44, y + 6],
            [x + s * 62, y - 8],
            [x + s * 74, y + 4],
          ],
          12,
          9,
          11,
        ),
        '#c8f56e',
        {glow: 8, ...flat},
      );
    toadstool(cut, [28, 470], 0.9);
    toadstool(cut, [360, 474], 1.1, '#e8a03a');
    cut(tufts(next, 500, 26), '#164a44', {shadow: 6});
    // notes of music
    for (const [x, y, size] of [
      [90, 96, 1],
      [304, 66, 1.2],
      [118, 214, 0.8],
    ]) {
      const own = cut.in({at: [x, y], size, turn: 0.1});
      own(circle(-8, 16, 8, 6) + stroke(xy([-1, 16, -1, -16, 14, -10]), 4), '#fff6c0', {
        glow: 10,
        glowColor: '#8ae03a',
        ...flat,
      });
    }
  },
});
