// Rally: a soldier blows a trumpet, and two recruits climb out of it.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {arm, beams, FLAME, flat, GOLD, many, profile, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {CROWN} from './crown.mjs';
import {recruit, RED} from './things.mjs';

const SKIN = '#a8643c';

export default cardScene({
  face: {x: 290, y: 196, radius: 70},
  isFlat: true,
  light: {tint: '#fff0b0', way: [-0.75, -0.6], strong: 0.95, wide: 3.4, shade: '#3a0c34'},
  sky: ['#4a2c7c', '#d8505c', '#ffc070'],
  behind(cut, next) {
    cut(...shine([96, 170], 290, '#ffe8a0', 'e0'), {add: true, ...flat});
    cut(beams(next, [200, 220], 640, 11, 2.3, 4.4, 0.06), '#fff6d0', {alpha: 0.5, ...flat});
    cut('M-10 400C100 360 260 370 394 350V560H-10Z', '#7a2c54', {shadow: 8});
    for (const [x, size] of xy([24, 0.9, 70, 0.7, 118, 0.8])) {
      cut('M0 -40L36 14H-36Z', '#f0d8b0', {at: [x, 384], size, shadow: 6});
      cut('M0 -40L8 14H-8Z', '#c83048', {at: [x, 384], size, shadow: 2});
    }
  },
  hero(cut) {
    cut('M210 560C214 430 226 330 262 280C286 256 350 260 372 290C400 350 410 440 414 560Z', RED, {shadow: 13});
    cut(
      many(
        4,
        (i) =>
          stroke(
            [
              [272, 320 + i * 34],
              [330, 316 + i * 34],
            ],
            8,
          ) +
          circle(272, 320 + i * 34, 8) +
          circle(330, 316 + i * 34, 8),
      ),
      GOLD,
      {shadow: 3},
    );
    cut(ribbon(xy([300, 236, 312, 290]), 48, 56), SKIN, {shadow: 5});
    cut(ribbon(xy([262, 284, 312, 306, 364, 286]), 20, 26, 20), GOLD, {shadow: 6});
    const face = profile(cut, {
      at: [290, 196],
      size: 1.1,
      tilt: 0.1,
      skin: SKIN,
      hair: '#2a1424',
      lid: 'shut',
      lips: 'oh',
      brow: -0.2,
    });
    face(circle(-24, 16, 20, 17), '#e0704c', {alpha: 0.75, ...flat}); // full cheeks
    face(
      many(6, (i) => circle(34 + i * 5, 12 + i * 17, 16 - i)),
      '#2a1424',
      {shadow: 5},
    );
    face('M-40 -46C-44 -106 54 -112 58 -34C58 -8 50 8 38 10C38 -12 26 -28 6 -34C-12 -40 -28 -44 -40 -46Z', '#8a9ad0', {
      shadow: 7,
    });
    face('M-42 -44C-18 -52 34 -50 58 -22L56 -10C30 -36 -20 -40 -40 -32Z', GOLD, {shadow: 3});
    face('M-4 -92C-6 -138 54 -146 90 -102C60 -108 36 -98 22 -82Z', '#f0485a', {shadow: 7});
  },
  before(cut, next) {
    // the trumpet
    const own = cut.in({at: [150, 212], turn: -0.05});
    own('M96 -6L-10 -40L-72 -106C-110 -60 -110 74 -72 112L-10 48L96 14Z', GOLD, {shadow: 15});
    own('M96 -6L-10 -40L-60 -94C-40 -60 -10 -20 96 0Z', '#fff0b8', {alpha: 0.8, ...flat});
    own(circle(-78, 3, 32, 108), '#a86a24', {shadow: 6});
    own(circle(-80, 3, 23, 94), '#4a1c2c', {shadow: 2});
    recruit(cut, [64, 176], 1.16, {turn: -0.5, mood: 'glad', look: [-0.7, -0.2], skin: '#f0c8a0', spear: false});
    recruit(cut, [56, 306], 1.22, {turn: 0.2, mood: 'glad', look: [0.5, 0], skin: '#dfa872'});
    cut(ribbon(xy([246, 206, 262, 206]), 17, 20), '#a86a24', {shadow: 4});
    // the trumpet's flag
    own('M0 40L84 16L92 96L66 80L46 112L24 88L4 112Z', RED, {shadow: 9});
    own(CROWN, '#fff0c0', {at: [46, 56], turn: -0.2, size: 0.38, shadow: 3});
    arm(cut, xy([354, 316, 320, 402, 226, 238]), {
      wide: 26,
      sleeve: '#e0485a',
      cuff: GOLD,
      skin: '#fffaf4',
      hand: 'fist',
      grip: 1.3,
      side: -1,
      size: 1.2,
    });
    for (const [x, y, size] of [
      [132, 62, 1.3],
      [36, 64, 1],
      [190, 96, 0.8],
    ]) {
      const note = cut.in({at: [x, y], size, turn: 0.1});
      note(circle(-8, 16, 9, 7) + stroke(xy([0, 16, 0, -18, 16, -10]), 4.4), '#fffbe0', {
        glow: 14,
        glowColor: FLAME,
        ...flat,
      });
    }
    cut(
      many(18, () => rect(next() * 220, 40 + next() * 330, 6, 10, 1)),
      '#ffe070',
      {shadow: 2},
    );
  },
});
