// River Trader: its hat stays above the water. Below, it gets two fish for one, and they are old.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {flat, INK, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {eye} from './things.mjs';

const GREY = '#b4c4e4';
const BILL = '#ffaa38';
const SURFACE = 208;

/** A fish that hangs by its tail. It has seen better days, and says so. */
function oldFish(cut, at, turn, tone, isLater) {
  const own = cut.in({at, turn, size: 1.12});
  own('M0 8C-10 -8 -22 -16 -24 -26C-8 -24 8 -24 24 -26C22 -16 10 -8 0 8Z', tone, {shadow: 6});
  own('M0 0C32 22 38 66 22 92C12 104 -12 104 -22 92C-38 66 -32 22 0 0Z', tone, {shadow: 10, glow: 0});
  own(
    many(3, (i) => ribbon(xy([-14 - i * 3, 22 + i * 11, 0, 30 + i * 11, 14 + i * 3, 22 + i * 11]), 2, 4, 2)),
    '#fff4c8',
    {alpha: 0.7, ...flat},
  );
  own('M28 40L50 54L27 62ZM-28 40L-50 54L-27 62Z', tone, {shadow: 4});
  for (const s of [-1, 1]) {
    own(circle(s * 12, 68, 10), '#fffaf0', {shadow: 2});
    own(circle(s * 12 + 3, isLater ? 65 : 70, 5), INK, flat);
    own(ribbon(xy([s * 3, 55, s * 13, 52, s * 25, 57]), 3, 8, 3), '#ffffff', {shadow: 2});
    own(ribbon(xy([0, 84, s * 14, 84, s * 30, 98]), 9, 10, 2), '#ffffff', {shadow: 3});
  }
  own('M-14 92C-12 122 -4 132 0 138C4 132 12 122 14 92C6 98 -6 98 -14 92Z', '#ffffff', {shadow: 5});
}

/** What it gave for them. */
function bones(cut) {
  const own = cut.in({at: [338, 404], turn: 0.7, size: 0.86});
  const ribs = many(4, (i) => stroke(xy([-15 + i * 2, -4 + i * 11, 15 - i * 2, -4 + i * 11]), 4));
  own(stroke(xy([0, -10, 0, 40]), 5) + ribs + 'M0 34L15 54H-15Z', '#e8f4ec', {shadow: 4});
  own('M-17 -12C-17 -34 -6 -42 0 -42C6 -42 17 -34 17 -12Z', '#e8f4ec', {shadow: 4});
  own(stroke(xy([-9, -28, -1, -20]), 3) + stroke(xy([-1, -28, -9, -20]), 3), INK, flat);
}

function river(cut, next) {
  const deep = {
    from: [0, SURFACE],
    to: [0, 500],
    stops: [
      [0, '#4ad0c4'],
      [0.45, '#1c82a4'],
      [1, '#0c2a64'],
    ],
  };
  cut(
    `M-10 540V${SURFACE}C60 ${SURFACE + 8} 120 ${SURFACE - 8} 192 ${SURFACE}C260 ${SURFACE + 8} 330 ${SURFACE - 8} 394 ${SURFACE}V540Z`,
    deep,
    flat,
  );
  const shafts = many(
    6,
    (i) => `M${20 + i * 60} ${SURFACE + 6}h${14 + next() * 20}l${60 + i * 8} 300h${-50 - next() * 30}Z`,
  );
  cut(shafts, '#d8fff0', {alpha: 0.18, ...flat});
  cut('M-10 540V470C60 450 120 476 200 462C280 450 340 470 394 456V540Z', '#1a4a6c', {shadow: 9});
  for (const [x, tall] of xy([16, 150, 40, 96, 372, 130, 354, 70, 236, 50]))
    cut(ribbon(xy([x, 500, x + 14, 500 - tall * 0.5, x - 6, 500 - tall]), 15, 12, 2), '#1c7a70', {shadow: 5});
}

/** The bird above and below the water. */
function bird(cut) {
  for (const x of [306, 340]) cut(ribbon(xy([x, 180, x + 6, 330, x - 4, 490]), 13, 10, 11), BILL, {shadow: 5});
  cut('M222 150C236 96 330 92 410 130V206C340 226 250 214 222 150Z', GREY, {shadow: 12});
  cut('M268 136C310 108 370 120 420 148V190C360 200 300 190 268 136Z', '#5a74b0', {shadow: 8});
  cut(ribbon(xy([262, 170, 256, 112, 204, 100, 184, 160, 196, 236, 236, 282]), 58, 46, 38, 36, 36, 42), GREY, {
    shadow: 11,
  });
  const own = cut.in({at: [240, 288], size: 1.1});
  own('M14 -26C50 -40 80 -20 96 -50C98 -8 60 12 24 2Z', '#26305e', {shadow: 6});
  own('M-24 4L-166 22L-24 26Z', BILL, {shadow: 8});
  own('M-24 16L-166 22L-24 27Z', '#c86c2c', flat);
  own('M-42 4C-44 -40 42 -44 44 0C44 34 16 42 -6 40C-28 38 -42 26 -42 4Z', GREY, {shadow: 9});
  eye(own, [-8, 0], 19, [-0.9, 0.5], '#ffb02e');
  own('M-28 -6C-22 -26 6 -26 12 -6C0 -14 -16 -14 -28 -6Z', '#7a8cc0', {shadow: 3});
}

function hat(cut) {
  const own = cut.in({at: [96, SURFACE - 4], turn: -0.12, size: 1.1});
  own('M-40 2C-46 -54 -20 -62 0 -50C20 -62 46 -54 40 2Z', '#8a3c5c', {shadow: 8});
  own('M-41 -2C-20 6 20 6 41 -2L41 -17C20 -8 -20 -8 -41 -17Z', '#ffc848', {shadow: 2});
  own('M-74 0C-40 -12 40 -12 74 0C40 18 -40 18 -74 0Z', '#a84c6c', {shadow: 8});
}

export default cardScene({
  face: {x: 226, y: 290, radius: 80},
  isFlat: true,
  moves: true,
  light: {tint: '#f0ffe0', way: [-0.5, -0.8], strong: 0.95, wide: 3.6, shade: '#0a1c58'},
  sky: ['#4a2c6c', '#f07a64', '#ffd488'],
  behind(cut, next, isLater) {
    cut(circle(60, 150, 44), '#fff0b8', {glow: 40, glowColor: '#ff9a4a', ...flat});
    cut('M-10 230V190C80 168 160 196 394 176V230Z', '#8a3c6c', {shadow: 5});
    river(cut, next);
    if (!isLater) return;
    const swim = (x, y) => `M${x} ${y}c10 -12 30 -12 42 0l14 -10v20l-14 -10c-12 12 -32 12 -42 0Z`;
    cut(
      many(22, () => swim(next() * 360, 250 + next() * 200)),
      '#ffd87a',
      {shadow: 5},
    );
  },
  hero(cut, {isLater}) {
    bird(cut);
    oldFish(cut, [106, 306], 0.1, '#ff8a4a', isLater);
    oldFish(cut, [172, 304], -0.1, '#f4c440', isLater);
  },
  before(cut, next) {
    hat(cut);
    bones(cut);
    const wave = xy([-10, 210, 60, 216, 130, 204, 200, 212, 270, 216, 330, 206, 394, 212]);
    cut(ribbon(wave, 4, 7, 4, 8, 4, 7, 4), '#f0fff4', {alpha: 0.85, ...flat});
    const bubbles = many(16, (i) => circle(210 - next() * 60 + i * 5, 230 + next() * 190, 2 + next() * 6));
    cut(bubbles, '#e0fff8', {alpha: 0.55, ...flat});
  },
});
