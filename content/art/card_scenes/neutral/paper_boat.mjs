// Paper Boat: a star with a face races down a gutter in a paper boat. Evolved, the rain is over, and it sails on a
// rainbow.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {cloudSea, flatCloud} from '../backdrops.mjs';
import {FLAME, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const RAISED = [xy([-30, -8, -62, -26, -70, -62]), xy([30, -8, 62, -26, 70, -62])];

/** The wish on board: a star with a face and two arms. */
const wish = (cut, {tone = '#ffd23a', arms = RAISED, ...place}) => {
  const own = cut.in(place);
  for (const way of arms) own(ribbon(way, 14, 11, 13), tone, {shadow: 5});
  own(star(0, 0, 66, 40, 5), tone, {glow: 34, glowColor: FLAME});
  own(star(0, 0, 50, 34, 5), '#ffec9a', flat);
  for (const s of [-1, 1]) {
    own(circle(s * 14, -6, 7, 10), INK, flat);
    own(circle(s * 14 - 2, -10, 2.8), '#ffffff', flat);
    own(circle(s * 27, 8, 8, 5), '#ff7a5a', {alpha: 0.6, ...flat});
  }
  own('M-12 7C-6 4 6 4 12 7C11 26 -11 26 -12 7Z', '#8a2438', flat);
};

function boat(own) {
  own('M-34 -8L0 -70L34 -8L0 62Z', '#c8cce8', {shadow: 8});
  own('M-146 -56L-20 -8L0 62L-84 60Z', '#fffaf0', {shadow: 9});
  own('M158 -48L20 -8L0 62L92 60Z', '#e0e4f8', {shadow: 9});
  own('M-146 -56L0 14L158 -48L92 60H-84Z', '#fffdf6', {shadow: 9});
  own('M0 14L158 -48L92 60H0Z', '#d4daf2', flat);
  own(
    many(3, (i) => stroke(xy([-84 + i * 7, 6 + i * 14, -22, 28 + i * 11]), 3)),
    '#a0a8cc',
    flat,
  );
}

function captainsHat(own) {
  own('M-34 6C-64 -38 64 -38 34 6Z', '#ffffff', {shadow: 7});
  own('M-36 2C-12 -8 12 -8 36 2L34 16C12 6 -12 6 -34 16Z', '#2a4a98', {shadow: 4});
  own(circle(0, -12, 7), GOLD, {shadow: 2});
}

function flag(own) {
  own(stroke(xy([-40, 0, -40, -190]), 6), '#a8683c', {shadow: 5});
  own('M-42 -188C-70 -204 -90 -172 -124 -188V-138C-90 -122 -70 -154 -42 -138Z', '#e8485a', {shadow: 8});
  own('M0 12C-15 0 -11 -11 0 -4C11 -11 15 0 0 12Z', '#ffffff', {at: [-82, -164], size: 1.2, shadow: 2});
}

/** A colour of the rainbow, from the lower left to the upper right. by: how far below the upper edge. */
const band = (by) => xy([-40, 470 + by, 60, 400 + by, 180, 360 + by, 300, 290 + by, 420, 130 + by]);

export default cardScene({
  face: {x: 196, y: 166, radius: 70},
  light: {tint: '#fff4c8', way: [-0.6, -0.8], strong: 0.9, wide: 3.4, shade: '#0a2a68'},
  sky: ['#2a3a78', '#5a88b8', '#c8e0d8'],
  behind(cut, next) {
    cut(...shine([196, 150], 260, '#ffe8a0', 'a0'), {add: true, ...flat});
    // the pavement, far above
    cut('M-10 130L230 0H394V-20H-10Z', '#5a5a88', {shadow: 6});
    cut(
      many(6, (i) => `M${-20 + i * 52} ${132 - i * 28}l46 -25v26l-46 25Z`),
      '#8a88b0',
      {shadow: 5},
    );
    cut(
      many(26, () => {
        const [x, y] = [next() * 400, next() * 330];
        return stroke(xy([x, y, x - 7, y + 26]), 2);
      }),
      '#e0f4ff',
      {alpha: 0.6, ...flat},
    );
    cut('M-10 190C90 190 170 250 250 320C300 360 350 380 394 384V560H-10Z', '#2a78b8', {shadow: 10});
  },
  hero(cut, {isBare}) {
    const own = cut.in({at: [196, 262], turn: 0.3});
    wish(own, {at: [-4, -86], size: 1.14, turn: -0.34});
    if (isBare) return;
    boat(own);
  },
  before(cut, next) {
    // the rapids
    cut('M-10 300C60 290 120 330 190 372C260 410 330 400 394 420V560H-10Z', '#4aa8d8', {shadow: 11});
    cut(ribbon(xy([-10, 304, 60, 300, 130, 340, 200, 380, 280, 404, 394, 418]), 10, 14, 16, 18, 12), '#f4fcff', {
      shadow: 4,
    });
    cut('M-10 390C70 370 140 420 220 440C290 456 340 440 394 460V560H-10Z', '#1c5a9a', {shadow: 10});
    cut(ribbon(xy([-10, 396, 70, 382, 140, 424, 220, 446, 300, 452, 394, 462]), 6, 9, 9, 6), '#a8e0f8', flat);
    for (let i = 0; i < 17; i++) {
      const a = -0.3 - next() * 1.5;
      const far = 30 + next() * 90;
      cut(circle(300 + Math.cos(a) * far * 0.8, 372 + Math.sin(a) * far, 4 + next() * 9), '#f4fcff', {shadow: 4});
    }
    cut('M30 470C40 430 90 420 124 440C110 476 70 488 30 470Z', '#e8783a', {shadow: 8}); // a leaf
    cut(ribbon(xy([22, 476, 60, 456, 116, 442]), 5, 4, 2), '#8a3a24', flat);
  },
  later: {
    face: {x: 214, y: 178, radius: 68},
    light: {tint: '#fff8c8', way: [0.7, -0.7], strong: 0.9, wide: 3.4, shade: '#5a6ad0'},
    sky: ['#1c8ae0', '#8adcf4', '#fff4c8'],
    behind(cut) {
      cut(circle(84, 128, 46), '#fffbd8', {glow: 60, glowColor: '#ffc84a', ...flat});
      flatCloud(cut, [52, 262], 0.7);
      ['#e8485a', '#ff9a3a', '#ffd84a', '#5ac86a', '#3a9ae8', '#8a5ad0'].forEach((tone, i) =>
        cut(ribbon(band(i * 21 + 6), 26, 26), tone, {alpha: 1, shadow: i ? 2 : 9}),
      );
    },
    hero(cut, {isBare}) {
      const own = cut.in({at: [196, 288], turn: -0.42});
      wish(own, {at: [-72, -54], size: 0.72, turn: 0.1, tone: '#ff9ac0'});
      if (!isBare) flag(own);
      wish(own, {
        at: [42, -98],
        size: 1.16,
        turn: 0.36,
        arms: isBare ? [] : [xy([-30, 4, -66, 6, -70, -28]), xy([30, 0, 64, -4, 96, -24])],
      });
      captainsHat(own.in({at: [58, -148], turn: 0.36}));
      if (!isBare) boat(own);
    },
    before(cut, next) {
      cloudSea(cut, next, 468, '#ffffff', {size: 0.8});
    },
  },
});
