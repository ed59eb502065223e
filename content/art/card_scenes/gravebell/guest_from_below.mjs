// Guest from Below: a monster holds a present up through a hatch in the floor. Evolved, it shares a cake.
import {circle, polygon, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {burst} from '../backdrops.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {folk} from '../things.mjs';
import {candle} from './things.mjs';

const FUR = '#2c9c88';
const HORN = '#ffe8c0';

function room(cut) {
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

function openHatch(cut) {
  cut('M62 252L88 122H296L322 252Z', '#8a5040', {shadow: 14});
  for (const x of [140, 192, 244]) cut(stroke(xy([192 + (x - 192) * 0.84, 126, x, 250]), 3), '#5a2c30', flat);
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

/** It looks up. isMerry: it looks down at its cake, and laughs. */
function monstersHead(own, isMerry) {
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
    const down = isMerry ? 18 : 0;
    own(circle(s * 40, -24 + down, 13, 15), INK, flat);
    own(circle(s * 40 - 5, -30 + down, 5), '#ffffff', flat);
    own(circle(s * 72, 24, 16, 10), '#ff7a8a', {alpha: 0.6, ...flat});
  }
  own(
    isMerry ? 'M-44 26C-20 38 20 38 44 26C36 66 -36 66 -44 26Z' : 'M-26 34C-10 44 10 44 26 34C18 54 -18 54 -26 34Z',
    '#0c2c34',
    flat,
  );
  own('M-20 38L-10 40L-16 52ZM20 38L10 40L16 52Z', '#ffffff', flat);
}

function present(own) {
  own(rect(-56, -36, 112, 84, 5), '#a85ae0', {shadow: 13});
  own(rect(-10, -36, 20, 84), '#ffd65c', {shadow: 3});
  own(rect(-63, -54, 126, 26, 5), '#c07af4', {shadow: 8});
  own(rect(-11, -54, 22, 26), '#ffd65c', {shadow: 2});
  own('M0 -54C-40 -92 -62 -60 -44 -52ZM0 -54C40 -92 62 -60 44 -52Z', '#ffd65c', {shadow: 7});
}

function cake(cut) {
  cut('M-10 462H394V560H-10Z', '#8a4cc0', {shadow: 12});
  cut(
    many(11, (i) => `M${-12 + i * 38} 460h38c0 26 -38 26 -38 0Z`),
    '#ffffff',
    {shadow: 5},
  );
  for (const [y, wide, tone] of [
    [428, 128, '#ff9ab8'],
    [380, 90, '#fff0e0'],
  ]) {
    cut(
      `M${192 - wide} ${y - 26}C${192 - wide} ${y - 44} ${192 + wide} ${y - 44} ${192 + wide} ${y - 26}V${y + 40}H${192 - wide}Z`,
      tone,
      {shadow: 11},
    );
    cut(
      many(Math.round(wide / 11), (i) => circle(192 - wide + 12 + i * 22, y - 22, 12, 15)),
      '#ffffff',
      {shadow: 4},
    );
  }
  for (const x of [148, 192, 236]) candle(cut, [x, 322], 0.9, 28);
}

function bunting(cut, next) {
  cut(ribbon(xy([-10, 96, 90, 130, 192, 84, 294, 130, 394, 96]), 3, 3, 3), '#fff4dc', {shadow: 3});
  for (let i = 0; i < 13; i++) {
    const y = 108 - 14 * Math.cos((i / 12) * 4 * Math.PI);
    cut('M-13 0H13L0 26Z', ['#ffd04a', '#6ad0f0', '#ffffff', '#ff7a6a'][i % 4], {at: [4 + i * 31, y], shadow: 5});
  }
  for (let i = 0; i < 44; i++)
    cut(i % 2 ? star(0, 0, 8, 3, 5) : rect(-5, -3, 11, 7, 1), ['#ff7a9a', '#ffd04a', '#6ad0f0', '#ffffff'][i % 4], {
      at: [next() * 384, 60 + next() * 330],
      turn: next() * 6,
      size: 0.7 + next() * 0.7,
      shadow: 4,
    });
}

export default cardScene({
  face: {x: 192, y: 342, radius: 100},
  isFlat: true,
  light: {tint: '#ffe8b0', way: [0.2, -0.95], strong: 0.95, wide: 3.8, shade: '#100c38'},
  sky: ['#3a2450', '#5a3460', '#7a4a68'],
  behind(cut) {
    room(cut);
    cut(...shine([192, 130], 240, '#ffc878', 'a0'), {add: true, ...flat});
    openHatch(cut);
  },
  hero(cut) {
    monstersHead(cut.in({at: [192, 360], size: 0.88}), false);
  },
  before(cut) {
    cut(ribbon(xy([306, 480, 338, 330, 268, 236]), 66, 54, 46), FUR, {shadow: 13});
    cut('M30 432H354L374 540H10Z', '#a86048', {shadow: 12});
    cut(rect(18, 428, 348, 15, 3), '#d89060', {shadow: 7});
    present(cut.in({at: [182, 168], turn: -0.08}));
    cut(ribbon(xy([276, 250, 230, 236, 190, 232]), 56, 52, 40), FUR, {shadow: 9});
    for (let i = 0; i < 4; i++) {
      const x = 134 + i * 28;
      cut(ribbon(xy([x + 8, 240, x, 214, x + 4, 194]), 26, 24, 17), FUR, {shadow: 7});
      cut(`M${x - 5} 196L${x + 5} 174L${x + 13} 196Z`, HORN, {shadow: 3});
    }
    for (const [x, coat, hat] of [
      [40, '#e8a83a', '#d8443c'],
      [348, '#5a8ad8', '#f0c84a'],
    ])
      folk(cut, {at: [x, 220], size: 1, turn: x < 192 ? -0.12 : 0.12, coat, hat, isSurprised: true});
    cut(circle(62, 470, 5) + circle(330, 484, 5) + circle(250, 462, 4), GOLD, {shadow: 3});
  },
  later: {
    face: {x: 192, y: 216, radius: 104},
    light: {tint: '#fff0c0', way: [0, -0.98], strong: 1, wide: 4, shade: '#3c0c50'},
    sky: ['#c83c78', '#ff7a7a', '#ffd08a'],
    behind(cut, next) {
      burst(cut, next, [192, 230], '#ffe8b0', {count: 18, alpha: 0.45});
      bunting(cut, next);
    },
    hero(cut) {
      cut('M20 560C10 420 60 320 192 310C324 320 374 420 364 560Z', FUR, {shadow: 14});
      monstersHead(cut.in({at: [192, 222], size: 1, turn: 0.05}), true);
      const hat = cut.in({at: [196, 126], turn: 0.12});
      hat('M-32 8L0 -76L32 8C12 18 -12 18 -32 8Z', '#6ad0f0', {shadow: 8});
      hat('M-24 -12L-12 -44L24 -12L28 0Z', '#ffd04a', {shadow: 2});
      hat(circle(0, -78, 11), '#ffffff', {shadow: 4});
    },
    before(cut) {
      for (const [x, coat, hat, s] of [
        [46, '#e8a83a', '#d8443c', -1],
        [338, '#5a8ad8', '#f0c84a', 1],
      ]) {
        folk(cut, {at: [x, 366], size: 1.6, turn: s * -0.16, coat, hat});
        // its arms around both guests
        cut(ribbon(xy([192 + s * 190, 330, 192 + s * 200, 420, 192 + s * 116, 424]), 56, 58, 46), FUR, {shadow: 12});
        for (let i = 0; i < 3; i++)
          cut(
            `M${192 + s * 98} ${408 + i * 15}L${192 + s * 76} ${414 + i * 15}L${192 + s * 98} ${420 + i * 15}Z`,
            HORN,
            {shadow: 3},
          );
      }
      cake(cut);
    },
  },
});
