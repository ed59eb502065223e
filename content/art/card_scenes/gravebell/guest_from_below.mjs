// Guest from Below: it knocked at the floor, and holds up a present. Evolved, they have opened it.
import {circle, polygon, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {folk} from '../neutral/things.mjs';

const FUR = '#2c9c88';
const HORN = '#ffe8c0';
const GIFT = [182, 168];

function floor(cut) {
  cut('M-10 -10H394V540H-10Z', '#5a3450', flat);
  cut(rect(-10, -10, 404, 220), '#6a3c68', {shadow: 3});
  cut(
    many(7, (i) => rect(10 + i * 60, -10, 24, 216)),
    '#7a4a78',
    flat,
  );
  for (let i = -5; i < 6; i++)
    cut(
      polygon(xy([192 + i * 46, 210, 192 + i * 46 + 44, 210, 192 + (i + 1) * 92 - 4, 540, 192 + i * 92, 540])),
      i % 2 ? '#b8704c' : '#a86048',
      {shadow: 4},
    );
  cut(rect(-10, 200, 404, 14), '#8a4a4c', {shadow: 6});
}

/** The hatch is open. */
function hatch(cut) {
  cut('M62 252L88 122H296L322 252Z', '#8a5040', {shadow: 14});
  for (const x of [140, 192, 244])
    cut(
      stroke(
        [
          [192 + (x - 192) * 0.84, 126],
          [x, 250],
        ],
        3,
      ),
      '#5a2c30',
      flat,
    );
  cut('M54 250H330L372 444H12Z', '#3a1c34', {shadow: 10});
  const dark = {
    center: [192, 350],
    radius: 190,
    stops: [
      [0, '#1c6a64'],
      [0.6, '#0c2c40'],
      [1, '#080c24'],
    ],
  };
  cut('M66 262H318L354 432H30Z', dark, flat);
}

function head(own, isLater) {
  own(
    'M-74 -38C-124 -44 -138 -86 -124 -122C-108 -92 -84 -84 -52 -78ZM74 -38C124 -44 138 -86 124 -122C108 -92 84 -84 52 -78Z',
    HORN,
    {shadow: 8},
  );
  const tufts = many(13, (i) => {
    const a = Math.PI * (1 + i / 12);
    const at = (turn, far) => `${Math.cos(a + turn) * far * 1.12} ${Math.sin(a + turn) * far}`;
    return `M${at(-0.16, 84)}L${at(0, 114)}L${at(0.16, 84)}Z`;
  });
  own(tufts, FUR, {shadow: 6});
  own('M-102 10C-108 -70 -50 -96 0 -96C50 -96 108 -70 102 10C98 70 60 90 0 90C-60 90 -98 70 -102 10Z', FUR, {
    shadow: 10,
  });
  for (const s of [-1, 1]) {
    own(circle(s * 40, -14, 30, 32), '#fff6a8', {glow: 20, glowColor: '#c8e04a', ...flat});
    if (isLater) own(ribbon(xy([s * 40 - 20, -8, s * 40, -26, s * 40 + 20, -8]), 5, 11, 5), INK, flat);
    else {
      own(circle(s * 40, -24, 13, 15), INK, flat);
      own(circle(s * 40 - 5, -30, 5), '#ffffff', flat);
    }
    own(circle(s * 72, 24, 16, 10), '#ff7a8a', {alpha: 0.6, ...flat});
  }
  own(
    isLater ? 'M-44 26C-20 38 20 38 44 26C36 66 -36 66 -44 26Z' : 'M-26 34C-10 44 10 44 26 34C18 54 -18 54 -26 34Z',
    '#0c2c34',
    flat,
  );
  own('M-20 38L-10 40L-16 52ZM20 38L10 40L16 52Z', '#ffffff', flat);
}

function present(cut, next, isLater) {
  const own = cut.in({at: GIFT, turn: -0.08});
  if (isLater) {
    own(beams(next, [0, -30], 240, 9, -2.7, -0.4, 0.09), '#fff0a0', {alpha: 0.7, ...flat});
    own(...shine([0, -40], 120, '#fff0a0', 'f0'), {add: true, ...flat});
    for (let i = 0; i < 22; i++)
      own(i % 2 ? star(0, 0, 10, 4, 5) : rect(-5, -3, 11, 7, 1), ['#ff7a9a', '#ffd04a', '#6ad0f0', '#ffffff'][i % 4], {
        at: [(next() - 0.5) * 300, -40 - next() * 80],
        turn: next() * 6,
        size: 0.8 + next() * 0.6,
        shadow: 4,
      });
  }
  own(rect(-56, -36, 112, 84, 5), '#a85ae0', {shadow: 13});
  own(rect(-10, -36, 20, 84), '#ffd65c', {shadow: 3});
  const lid = isLater ? own.in({at: [70, -74], turn: 0.7}) : own;
  lid(rect(-63, -54, 126, 26, 5), '#c07af4', {shadow: 8});
  lid(rect(-11, -54, 22, 26), '#ffd65c', {shadow: 2});
  lid('M0 -54C-40 -92 -62 -60 -44 -52ZM0 -54C40 -92 62 -60 44 -52Z', '#ffd65c', {shadow: 7});
}

export default cardScene({
  face: {x: 192, y: 342, radius: 100},
  isFlat: true,
  moves: true,
  light: {tint: '#ffe8b0', way: [0.2, -0.95], strong: 0.95, wide: 3.8, shade: '#100c38'},
  sky: ['#3a2450', '#5a3460', '#7a4a68'],
  behind(cut) {
    floor(cut);
    cut(...shine([192, 130], 240, '#ffc878', 'a0'), {add: true, ...flat});
    hatch(cut);
  },
  hero(cut, {isLater}) {
    head(cut.in({at: [192, isLater ? 344 : 360], size: 0.88}), isLater);
  },
  before(cut, next, isLater) {
    cut(ribbon(xy([306, 480, 338, 330, 268, 236]), 66, 54, 46), FUR, {shadow: 13});
    cut('M30 432H354L374 540H10Z', '#a86048', {shadow: 12});
    cut(rect(18, 428, 348, 15, 3), '#d89060', {shadow: 7});
    present(cut, next, isLater);
    cut(ribbon(xy([276, 250, 230, 236, 190, 232]), 56, 52, 40), FUR, {shadow: 9});
    for (let i = 0; i < 4; i++) {
      const x = 134 + i * 28;
      cut(
        ribbon(
          [
            [x + 8, 240],
            [x, 214],
            [x + 4, 194],
          ],
          26,
          24,
          17,
        ),
        FUR,
        {shadow: 7},
      );
      cut(`M${x - 5} 196L${x + 5} 174L${x + 13} 196Z`, HORN, {shadow: 3});
    }
    for (const [x, coat, hat] of [
      [40, '#e8a83a', '#d8443c'],
      [348, '#5a8ad8', '#f0c84a'],
    ])
      folk(cut, {at: [x, 220], size: 1, turn: x < 192 ? -0.12 : 0.12, coat, hat, isSurprised: !isLater});
    cut(circle(62, 470, 5) + circle(330, 484, 5) + circle(250, 462, 4), GOLD, {shadow: 3});
  },
});
