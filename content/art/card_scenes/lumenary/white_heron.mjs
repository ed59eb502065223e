// White Heron: it drinks the sun's reflection out of a lake. Evolved, it flies with the sun in its belly.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {beams, FLAME, flat, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {wing} from '../things.mjs';

const WHITE = '#fbfbff';

const FEATHERS = ['#6a7ac8', '#c4ccf4', WHITE];

/** It looks to the left. isFull: its eyes are shut. */
function heronHead(own, isFull) {
  own(ribbon(xy([20, -8, 70, -26, 116, -10]), 9, 10, 1) + ribbon(xy([22, 0, 66, -4, 100, 16]), 8, 8, 1), '#2a3478', {
    shadow: 5,
  });
  own('M-34 -12C-26 -40 26 -44 40 -10C42 16 10 28 -16 22C-30 18 -38 4 -34 -12Z', WHITE, {shadow: 8});
  own('M-28 -8L-146 14L-28 18Z', '#f0a03a', {shadow: 6});
  own('M-28 8L-146 14L-28 18Z', '#b8603a', flat);
  own('M-38 -12C-20 -26 14 -28 38 -12C20 -10 -10 -6 -38 -12Z', '#2a3478', flat);
  if (isFull) own(ribbon(xy([-16, 0, -5, 7, 6, 0]), 2, 6, 2), INK, flat);
  else {
    own(circle(-4, 0, 9, 9), '#ffd040', {shadow: 2});
    own(circle(-6, 1, 5, 6), INK, flat);
    own(circle(-8, -2, 2), '#ffffff', flat);
  }
}

export default cardScene({
  face: {x: 150, y: 176, radius: 66},
  isFlat: true,
  light: {tint: '#ffe8a8', way: [-0.5, 0.85], strong: 0.95, wide: 3.4, shade: '#1c2a78'},
  sky: ['#3a3a94', '#c07aa8', '#ffc890'],
  behind(cut, next) {
    cut(...shine([120, 330], 300, '#ffd890', 'd0'), {add: true, ...flat});
    cut('M-10 290C60 262 130 276 200 266C270 256 330 272 394 258V330H-10Z', '#6a4a94', {shadow: 7});
    cut('M-10 318H394V560H-10Z', '#3a4a9c', {shadow: 5});
    cut(
      many(24, () => rect(next() * 360 - 10, 326 + next() * 170, 24 + next() * 70, 2.4)),
      '#ffd0b0',
      {alpha: 0.5, ...flat},
    );
  },
  hero(cut) {
    wing(cut, {at: [256, 250], size: 1.04, lift: 0.5, turn: -0.2, tones: FEATHERS});
    cut(
      ribbon(xy([290, 330, 296, 400, 288, 500]), 9, 7, 7) + ribbon(xy([252, 330, 226, 372, 256, 404]), 9, 8, 7),
      '#e8903a',
      {shadow: 5},
    );
    cut(
      'M190 250C220 216 300 216 350 262C380 290 396 320 410 350C340 356 250 360 206 326C182 304 176 274 190 250Z',
      WHITE,
      {shadow: 12},
    );
    wing(cut, {at: [236, 256], size: 0.98, lift: 0.2, turn: -0.42, tones: FEATHERS});
    // its neck
    cut(ribbon(xy([222, 272, 168, 300, 142, 240, 172, 176, 138, 158]), 76, 50, 40, 34, 38), WHITE, {shadow: 10});
    heronHead(cut.in({at: [126, 166], turn: -0.94}), false);
  },
  before(cut) {
    cut(circle(66, 342, 72, 22), '#ffe8a0', {glow: 34, glowColor: FLAME, ...flat});
    cut(circle(66, 342, 40, 12), '#fffdf0', flat);
    for (const r of [96, 126])
      cut(ribbon(xy([66 - r, 344, 66, 344 + r * 0.34, 66 + r, 344]), 1, 5, 1), '#fff0c8', {alpha: 0.8, ...flat});
    cut(circle(288, 500, 50, 9), '#c8d0f8', {alpha: 0.5, ...flat});
    for (const [x, tall, lean] of [
      [356, 150, -12],
      [374, 210, 8],
      [336, 100, 10],
    ]) {
      cut(stroke(xy([x, 540, x + lean, 540 - tall]), 5), '#1c2c5c', {shadow: 5});
      cut(rect(x + lean - 8, 520 - tall, 16, 46, 8), '#7a3a34', {shadow: 6});
    }
  },
  later: {
    face: {x: 160, y: 202, radius: 62},
    light: {tint: '#ffe8a0', way: [0.2, 0.95], strong: 0.95, wide: 3.4, shade: '#141c64'},
    sky: ['#060a30', '#14246c', '#3a4aa0'],
    behind(cut, next) {
      cut(
        many(60, () => circle(next() * 384, next() * 400, 0.8 + next() * 2)),
        '#ffffff',
        {alpha: 0.9, ...flat},
      );
      cut(...shine([224, 300], 300, '#ffb84a', 'f0'), {add: true, ...flat});
      cut(beams(next, [224, 300], 520, 18, 0, 6.283, 0.04), '#ffe8a0', {alpha: 0.14, ...flat});
      cut('M-10 450C60 430 130 452 200 440C280 428 340 446 394 434V540H-10Z', '#0c1450', {shadow: 6});
    },
    hero(cut) {
      wing(cut, {at: [250, 268], size: 1.1, lift: 0.9, turn: -0.3, tones: FEATHERS});
      wing(cut, {at: [206, 276], size: 0.86, flip: -1, lift: -0.1, turn: 0.2, tones: FEATHERS});
      cut(
        ribbon(xy([290, 350, 350, 400, 410, 430]), 9, 7, 6) + ribbon(xy([276, 356, 326, 414, 380, 452]), 9, 7, 6),
        '#e8903a',
        {shadow: 5},
      );
      cut(
        'M160 286C176 236 250 230 296 290C330 330 350 360 384 384C320 400 230 400 188 360C166 338 154 312 160 286Z',
        WHITE,
        {shadow: 12},
      );
      cut(ribbon(xy([200, 320, 128, 330, 116, 270, 178, 246, 170, 204]), 76, 50, 40, 36, 38), WHITE, {shadow: 10});
      cut(circle(226, 318, 44), '#ffe080', {glow: 44, glowColor: FLAME, ...flat}); // the sun
      cut(circle(226, 318, 28), '#fffbe0', flat);
      heronHead(cut.in({at: [164, 200], turn: 0.08, size: 1.08}), true);
    },
    before() {},
  },
});
