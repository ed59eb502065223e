// Gatehouse Heron: a heron with a guard's cap bars the way with one leg, which is a barrier. Evolved, it takes
// a visitor home on its back, and their suitcase in its beak.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {stars} from '../backdrops.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {folk} from '../things.mjs';

const WHITE = '#e8f0fa';
const NAVY = '#26305e';
const BILL = '#f49a3a';

function tower(cut, x, wide, top) {
  const teeth = many(4, (i) => rect(x + (i * (wide - 18)) / 3, top - 20, 18, 26));
  cut(`M${x} ${top}H${x + wide}V540H${x}Z`, '#1c2c6c', {shadow: 3});
  cut(teeth, '#1c2c6c', {shadow: 3});
  cut(rect(x + wide / 2 - 8, top + 34, 16, 28, 8), '#ffd87a', {glow: 12, glowColor: '#ff9a3a', ...flat});
}

/** It stands on one. The other one is a striped barrier. */
function legs(cut) {
  cut(ribbon(xy([286, 330, 292, 430, 286, 540]), 22, 15, 17), BILL, {shadow: 8});
  cut(ribbon(xy([262, 326, 276, 366, 236, 378]), 26, 19, 17), BILL, {shadow: 7});
  cut(rect(14, 368, 228, 20, 10), '#ffffff', {shadow: 11});
  cut(
    many(4, (i) => `M${40 + i * 50} 368H${66 + i * 50}L${58 + i * 50} 388H${32 + i * 50}Z`),
    '#e0383c',
    flat,
  );
  cut(ribbon(xy([20, 378, 0, 362, -14, 366]), 11, 9, 5) + ribbon(xy([20, 378, 2, 392, -12, 400]), 11, 9, 5), BILL, {
    shadow: 5,
  });
  cut(stroke(xy([150, 386, 150, 404]), 4), NAVY, flat);
  cut(circle(150, 426, 27), '#fffaf0', {shadow: 9});
  cut(circle(150, 426, 22), '#e0383c', flat);
  cut(rect(135, 421, 30, 10, 2), '#ffffff', flat);
}

function foldedWing(cut) {
  cut(
    'M262 246C312 226 366 258 384 320C392 352 392 386 384 414C366 392 356 402 342 378C326 384 312 364 304 352C276 330 252 286 262 246Z',
    '#6a8ac8',
    {shadow: 11},
  );
  for (const way of [xy([300, 270, 334, 320, 348, 378]), xy([326, 262, 362, 320, 372, 390])])
    cut(ribbon(way, 2, 6, 2), NAVY, {alpha: 0.7, ...flat});
}

function body(cut) {
  cut(
    'M210 268C216 206 300 190 346 234C384 270 392 330 366 372C330 356 268 362 236 338C214 320 206 296 210 268Z',
    WHITE,
    {shadow: 13},
  );
  foldedWing(cut);
  cut(ribbon(xy([240, 290, 296, 220, 282, 150, 196, 148]), 72, 54, 44, 46), WHITE, {shadow: 11});
}

function headOf(own, {hasCrest = true} = {}) {
  if (hasCrest) own('M28 -20C70 -34 106 -18 134 14C98 0 70 2 34 2Z', NAVY, {shadow: 7});
  own('M-32 -8L-160 66L-154 74L-24 34Z', BILL, {shadow: 9});
  own('M-30 14L-157 71L-154 74L-24 34Z', '#b8582c', flat);
  own('M-50 6C-50 -46 50 -52 54 -2C56 34 24 46 -8 40C-34 38 -48 26 -50 6Z', WHITE, {shadow: 9});
  own('M-50 2C-30 -12 10 -8 30 0L56 -6C50 12 20 14 -4 14C-24 16 -44 16 -50 2Z', NAVY, {shadow: 3});
  own(circle(-12, 2, 20, 19), '#fffaf0', {shadow: 3});
  own(circle(-18, 9, 10, 10), '#ffb82e', flat);
  own(circle(-19, 11, 5.4), INK, flat);
  own(circle(-23, 6, 2.4), '#ffffff', flat);
  own('M-35 0C-26 -24 4 -24 11 0C-4 -5 -20 -5 -35 0Z', '#b8c8e4', {shadow: 3});
  own('M-58 -14C-64 -72 48 -82 58 -26C20 -36 -20 -32 -58 -14Z', '#3a58b0', {shadow: 9});
  own('M-92 -2C-70 -30 -36 -34 -6 -30C-30 -22 -54 -12 -64 4C-76 6 -88 4 -92 -2Z', NAVY, {shadow: 6});
  own('M-60 -14C-24 -34 24 -38 60 -24L58 -36C24 -48 -22 -44 -60 -26Z', GOLD, {shadow: 3});
  own(circle(-14, -50, 9), GOLD, {shadow: 4});
}

export default cardScene({
  face: {x: 196, y: 158, radius: 84},
  down: 10,
  light: {tint: '#ffe0a0', way: [-0.8, 0.4], strong: 0.95, wide: 3.8, shade: '#101a50'},
  sky: ['#0c1648', '#2a4c98', '#86b4dc'],
  behind(cut, next) {
    stars(cut, next, 50, 250);
    cut(circle(176, 160, 112), '#fff4cc', {glow: 40, glowColor: '#8ab8ff', ...flat});
    cut(circle(136, 190, 18, 14) + circle(206, 84, 14, 10) + circle(110, 120, 10), '#e8d8b0', {alpha: 0.7, ...flat});
    tower(cut, 318, 90, 210);
    tower(cut, -30, 74, 250);
    cut('M-10 540V400C100 380 280 384 394 398V540Z', '#24386c', {shadow: 8});
    cut('M40 540C70 460 96 420 110 392H190C220 430 280 480 300 540Z', '#8a86b0', {shadow: 4});
    cut(...shine([62, 430], 170, '#ffc060', 'd0'), {add: true, ...flat});
  },
  hero(cut, {isBare}) {
    if (!isBare) legs(cut);
    body(cut);
    headOf(cut.in({at: [192, 150], turn: -0.22, size: 1.06}));
  },
  before(cut) {
    const own = cut.in({at: [76, 438], size: 1.06});
    folk(own, {at: [0, 0], size: 1, coat: '#c8503c', hat: '#3a8a70', isSurprised: true});
    own(stroke(xy([-22, 12, -40, -8]), 11), '#c8503c', {shadow: 4});
    own(rect(-54, -34, 24, 28, 5), '#ffe08a', {glow: 26, glowColor: '#ff9a3a', ...flat});
    own(rect(-57, -38, 30, 6, 2) + rect(-57, -8, 30, 6, 2), '#5a3444', flat);
  },
  later: {
    face: {x: 160, y: 190, radius: 72},
    down: 0,
    light: {tint: '#ffe8a8', way: [0.75, -0.6], strong: 0.95, wide: 3.8, shade: '#2c1458'},
    sky: ['#4a3a9c', '#f07a7c', '#ffd890'],
    behind(cut) {
      cut(circle(300, 300, 74), '#fff4c0', {glow: 60, glowColor: '#ff9a4a', ...flat});
      cut('M-10 540V372C100 350 280 350 394 366V540Z', '#a85a8c', {shadow: 7});
      tower(cut, -34, 96, 210);
    },
    hero(cut, {isBare}) {
      if (!isBare) {
        cut(
          ribbon(xy([112, 400, 108, 450, 112, 540]), 20, 14, 16) +
            ribbon(xy([150, 400, 160, 450, 156, 540]), 20, 14, 16),
          BILL,
          {shadow: 8},
        );
        cut('M130 286C176 300 200 350 184 396C166 430 98 430 78 396C62 350 90 300 130 286Z', WHITE, {shadow: 12});
        foldedWing(cut.in({at: [396, 46], flip: -1}));
      }
      cut(ribbon(xy([130, 356, 96, 300, 104, 230, 152, 190]), 84, 62, 50, 46), WHITE, {shadow: 11});
      headOf(cut.in({at: [156, 190], turn: 0.1, size: 1.06, flip: -1}), {hasCrest: !isBare});
    },
    before(cut) {
      const guest = cut.in({at: [70, 300], turn: -0.1, size: 1.3}); // astride
      guest(ribbon(xy([14, 40, 30, 60, 24, 88]), 15, 14, 12), '#4a3a6c', {shadow: 5});
      for (const s of [-1, 1]) {
        guest(ribbon(xy([s * 20, 8, s * 40, -8, s * 42, -34]), 12, 11, 10), '#c8503c', {shadow: 4});
        guest(circle(s * 42, -42, 8), '#e8b48c', {shadow: 3});
      }
      folk(guest, {at: [0, 0], size: 1, coat: '#c8503c', hat: '#3a8a70'});
      const suitcase = cut.in({at: [306, 274], turn: 0.08});
      suitcase(ribbon(xy([-20, 24, -16, 0, 16, 0, 20, 24]), 8, 8, 8, 8), '#7a3a2c', {shadow: 4});
      suitcase(rect(-54, 20, 108, 78, 10), '#b8683c', {shadow: 11});
      suitcase(rect(-40, 20, 14, 78) + rect(26, 20, 14, 78), GOLD, {shadow: 3});
    },
  },
});
