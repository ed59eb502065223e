// Cold Draft: an icy wind comes through a keyhole and freezes a soldier.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const ICE = '#a8e4ff';

function door(cut) {
  for (let i = 0; i < 6; i++) cut(rect(-16 + i * 70, -20, 66, 580, 4), i % 2 ? '#5a3a5c' : '#6a4464', {shadow: 5});
  for (const y of [70, 400]) {
    cut(rect(-10, y, 404, 26), '#2c2450', {shadow: 8});
    cut(
      many(7, (i) => circle(20 + i * 58, y + 13, 5)),
      '#8a84b8',
      {shadow: 2},
    );
  }
  cut(rect(14, 176, 70, 110, 14), GOLD, {shadow: 10});
  cut(circle(49, 218, 15) + 'M42 222H56L62 262H36Z', '#0c0a28', {shadow: 2});
}

function wind(cut) {
  cut(
    ribbon(xy([48, 222, 90, 240, 96, 300, 40, 330, 20, 400, 110, 440, 210, 410]), 6, 22, 40, 50, 56, 60, 40),
    '#6ac0f4',
    {glow: 16, glowColor: '#2a8af0', alpha: 0.9, ...flat},
  );
  cut(ribbon(xy([48, 222, 100, 214, 120, 190]), 5, 34, 90), ICE, {glow: 20, glowColor: '#2a8af0', ...flat});
  const own = cut.in({at: [154, 142], turn: -0.06, size: 1.06});
  own(
    'M-76 20C-90 -50 -40 -92 16 -84C50 -100 90 -96 116 -70C96 -72 88 -62 94 -48C118 -44 126 -22 122 0C108 -14 98 -14 90 -2C92 44 50 78 6 74C-36 74 -70 54 -76 20Z',
    '#d4f2ff',
    {glow: 26, glowColor: '#3a9af0'},
  );
  own(
    'M-48 -14C-44 -36 -14 -38 -4 -18C-14 -4 -38 0 -48 -14ZM26 -18C36 -38 68 -36 72 -14C60 0 36 -4 26 -18Z',
    '#ffffff',
    {shadow: 3},
  );
  own(circle(-18, -16, 9, 10) + circle(56, -16, 9, 10), '#2a6ad0', flat);
  own(circle(-17, -15, 4.6, 6) + circle(57, -15, 4.6, 6), INK, flat);
  own(stroke(xy([-54, -44, -8, -30]), 9) + stroke(xy([78, -42, 30, -30]), 9), '#3a7ad0', {shadow: 3});
  own(circle(-40, 14, 14, 9) + circle(68, 14, 14, 9), '#7ab8ff', {alpha: 0.7, ...flat});
  own(circle(24, 34, 16, 18), '#1c3a8c', flat);
  // its breath
  for (const [way, wide] of [
    [xy([190, 190, 232, 226, 262, 280]), 30],
    [xy([174, 196, 204, 250, 236, 300]), 18],
    [xy([200, 182, 262, 206, 292, 260]), 16],
  ])
    cut(ribbon(way, 6, wide * 0.7, wide), '#f0fbff', {alpha: 0.8, glow: 8, ...flat});
}

function freezingSoldier(cut) {
  const own = cut.in({at: [266, 332], turn: 0.05, size: 1.36});
  own('M-62 150C-62 80 -42 50 0 48C42 50 62 80 62 150Z', '#4a68b0', {shadow: 11});
  own('M-50 -2C-52 -58 52 -58 50 -2C52 36 28 54 0 54C-28 54 -52 36 -50 -2Z', '#a8b8f0', {shadow: 9});
  own('M-55 -4C-62 -78 62 -78 55 -4C26 -22 -26 -22 -55 -4Z', '#8090cc', {shadow: 6});
  own(
    'M-50 -30C-44 -70 44 -74 50 -34C40 -30 34 -46 24 -38C14 -30 6 -48 -6 -38C-18 -28 -26 -46 -36 -34C-42 -28 -46 -28 -50 -30Z',
    '#ffffff',
    {shadow: 4},
  );
  own(circle(-19, 4, 13, 15) + circle(19, 4, 13, 15), '#ffffff', flat);
  own(circle(-22, 0, 5, 6.4) + circle(16, 0, 5, 6.4), INK, flat);
  own(circle(0, 20, 12, 10), '#5a7af0', {shadow: 3});
  own('M-5 28L0 54L5 28ZM-44 30L-38 58L-32 32ZM34 32L39 56L44 30Z', '#e8faff', {shadow: 4});
  own(ribbon(xy([-18, 38, -11, 33, -4, 39, 3, 33, 10, 39, 17, 34]), 3, 4, 4, 3), '#2a2a6c', flat);
  own(
    ribbon(xy([-48, 84, -20, 104, 16, 92]), 30, 24, 18) + ribbon(xy([48, 84, 20, 112, -18, 106]), 30, 24, 18),
    '#5a7ac8',
    {shadow: 8},
  );
  for (const s of [-1, 1])
    for (const r of [0, 1])
      own(ribbon(xy([s * (70 + r * 12), -10, s * (76 + r * 12), 4, s * (70 + r * 12), 18]), 2, 4, 2), '#e8faff', flat);
}

export default cardScene({
  face: {x: 150, y: 160, radius: 80},
  isFlat: true,
  light: {tint: '#d8f4ff', way: [-0.7, -0.6], strong: 1, wide: 3.4, shade: '#0c0c3c'},
  sky: ['#1c1644', '#33265c', '#4a3468'],
  behind(cut, next) {
    door(cut);
    cut(...shine([50, 222], 190, '#8ae0ff', 'c0'), {add: true, ...flat});
    cut(
      many(22, () => star(next() * 384, next() * 420, 3 + next() * 6, 1, 6)),
      '#e8faff',
      {alpha: 0.9, ...flat},
    );
  },
  hero: wind,
  before(cut, next) {
    freezingSoldier(cut);
    const blownOutCandle = cut.in({at: [56, 470]});
    blownOutCandle(rect(-14, -60, 28, 100, 4), '#f4e8dc', {shadow: 7});
    blownOutCandle(ribbon(xy([0, -64, 8, -86, -6, -106, 6, -128]), 4, 9, 7, 2), '#c8d4f0', {alpha: 0.8, ...flat});
    cut(
      many(14, () => circle(140 + next() * 230, 240 + next() * 200, 2 + next() * 3)),
      '#ffffff',
      {shadow: 2},
    );
  },
});
