// Candle Acolyte: a candle with legs runs, and a snail overtakes him. Evolved, he rides on the snail.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {arm, beams, FLAME, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const WAX = '#fff4e0';
const ARM = {wide: 18, sleeve: '#ffffff', cuff: '#f0dcc0', skin: '#ffe8cc', size: 1.1};
// a flame, and the brighter one inside
const HAIR = [
  'M-44 -22C-66 -70 -30 -92 -12 -120C-6 -150 14 -168 22 -180C16 -140 66 -84 46 -22C30 -50 -24 -52 -44 -22Z',
  'M-24 -42C-34 -74 -8 -88 4 -124C14 -96 36 -74 26 -42C12 -54 -10 -54 -24 -42Z',
];

/** wind: how far his flame leans, in radians. */
const hisHead = (cut, {wind = 0, ...pose}) =>
  head(cut, {
    ...pose,
    skin: '#ffe8cc',
    hair: '#d8843a',
    eye: '#3a9a7a',
    jaw: 'round',
    cut: 'none',
    mark: 'freckles',
    ears: true,
    // `turn` only works together with `at` here
    wears: (put) => {
      put(HAIR[0], '#ff9a2a', {at: [0, 0], turn: wind, glow: 26, glowColor: FLAME, shadow: 0});
      put(HAIR[1], '#ffe070', {at: [0, 0], turn: wind, ...flat});
    },
  });

function burningCup(own) {
  own(...shine([0, -20], 80, '#ffb04a', 'd0'), {add: true, ...flat});
  own('M0 -72C28 -40 26 -10 0 -2C-26 -10 -28 -40 0 -72Z', '#ffb43c', {glow: 30, glowColor: FLAME, ...flat});
  own('M0 -40C12 -24 11 -8 0 -4C-11 -8 -12 -24 0 -40Z', '#fffbe0', flat);
  own('M-38 -6C-34 28 34 28 38 -6C20 4 -20 4 -38 -6Z', GOLD, {shadow: 8});
}

/** It looks to the right. */
function snail(own) {
  own('M-70 34C-74 14 -50 14 -20 16C20 18 40 10 46 -18C50 -40 76 -38 74 -12C72 20 60 34 40 36Z', '#f0c08a', {
    shadow: 9,
  });
  own(ribbon(xy([54, -28, 50, -52, 46, -62]), 7, 6, 5) + ribbon(xy([66, -28, 72, -50, 78, -58]), 7, 6, 5), '#f0c08a', {
    shadow: 4,
  });
  own(circle(46, -64, 10) + circle(79, -60, 10), '#ffffff', {shadow: 3});
  own(circle(44, -63, 5) + circle(77, -59, 5), INK, flat);
  own(circle(-14, -10, 38, 36), '#d8506a', {shadow: 9});
  own(
    ribbon(
      Array.from({length: 16}, (_, i) => [
        -14 + Math.cos(i * 0.7) * 30 * (1 - i / 17),
        -10 + Math.sin(i * 0.7) * 28 * (1 - i / 17),
      ]),
      9,
      7,
      4,
    ),
    '#ffc0b0',
    {shadow: 2},
  );
  own('M50 0C56 8 64 8 70 0C64 3 56 3 50 0Z', '#8a2438', flat);
}

export default cardScene({
  face: {x: 176, y: 182, radius: 64},
  light: {tint: '#ffe4a0', way: [0, -0.95], strong: 0.95, wide: 3.4, shade: '#3a1c5c'},
  sky: ['#3a2a74', '#7a5aa8', '#d8a0b8'],
  behind(cut, next) {
    for (const [x, tone] of [
      [56, '#ffd8a0'],
      [192, '#ffc0b0'],
      [328, '#ffd8a0'],
    ]) {
      cut(`M${x - 42} 330V120C${x - 42} 50 ${x + 42} 50 ${x + 42} 120V330Z`, '#5a4088', {shadow: 8});
      cut(`M${x - 32} 322V122C${x - 32} 64 ${x + 32} 64 ${x + 32} 122V322Z`, tone, {
        glow: 12,
        glowColor: '#ffb07a',
        ...flat,
      });
      cut(
        stroke(xy([x, 70, x, 322]), 4) +
          stroke(xy([x - 32, 170, x + 32, 170]), 4) +
          stroke(xy([x - 32, 250, x + 32, 250]), 4),
        '#5a4088',
        flat,
      );
    }
    cut(beams(next, [330, -40], 640, 6, 1.7, 2.5, 0.05), '#fff6d8', {alpha: 0.3, ...flat});
    cut('M-10 400H394V560H-10Z', '#6a4a8c', {shadow: 8});
    cut(
      many(6, (i) => `M${i * 80 - 40} 400L${i * 80} 400L${i * 110 - 130} 560H${i * 110 - 190}Z`),
      '#8a64a8',
      {alpha: 0.7, ...flat},
    );
    cut(...shine([176, 110], 230, '#ffc060', 'a0'), {add: true, ...flat});
  },
  hero(cut, {isBare}) {
    if (!isBare) {
      cut('M130 396L90 430L66 418L60 434L92 456L152 420ZM206 400L246 424L244 456H272L268 410L222 384Z', '#f0dcc0', {
        shadow: 7,
      });
      cut(
        'M104 250C110 228 242 228 248 250L256 372C262 420 240 400 236 420C232 438 216 434 214 416C206 400 194 424 182 422C166 424 166 402 154 412C146 434 124 430 124 410C104 412 92 400 98 372Z',
        WAX,
        {shadow: 13},
      );
      cut(
        'M104 262C120 280 118 330 130 332C142 332 136 290 150 286C164 286 160 350 172 350C184 350 180 292 194 288C208 288 206 318 216 318C226 316 224 280 248 262V246H104Z',
        '#ffffff',
        {shadow: 4},
      );
    } else cut('M104 250C110 228 242 228 248 250L256 372H98Z', WAX, {shadow: 10});
    const face = hisHead(cut, {
      at: [176, 182],
      size: 0.86,
      tilt: 0.08,
      turned: [7, 2],
      gaze: [1, 0.7],
      face: ['wide', 'sad', 'oh'],
    });
    face.behind();
    face.front();
  },
  before(cut) {
    burningCup(cut.in({at: [300, 262], turn: 0.12}));
    arm(cut, xy([112, 268, 50, 300, 42, 352]), {...ARM, hand: 'open', side: 1});
    arm(cut, xy([240, 268, 300, 318, 304, 284]), {...ARM, hand: 'fist', side: -1});
    const own = cut.in({at: [304, 420], size: 1.14});
    snail(own);
    for (const y of [-20, 0, 20])
      own(ribbon(xy([-70, y, -100, y + 2, -134, y]), 6, 4, 1), '#ffffff', {alpha: 0.85, ...flat});
    // drops of wax behind him
    cut(
      many(4, (i) => circle(60 + i * 34, 470 + (i % 2) * 8, 13, 5)),
      WAX,
      {shadow: 3},
    );
  },
  later: {
    face: {x: 228, y: 190, radius: 64},
    light: {tint: '#ffe4a0', way: [-0.8, -0.5], strong: 0.95, wide: 3.4, shade: '#0c1448'},
    sky: ['#0c1448', '#1c5a9c', '#6ac0c8'],
    behind(cut) {
      cut(...shine([90, 170], 260, '#ffe0a0', 'b0'), {add: true, ...flat});
      cut('M-10 540V330C60 300 130 336 220 312C290 296 340 320 394 306V540Z', '#1c4a84', {shadow: 6});
      cut('M-10 540V426C90 410 290 410 394 426V540Z', '#2a6a8c', {shadow: 8});
      for (const [y, from, long] of [
        [250, 300, 90],
        [350, 330, 80],
        [130, 320, 70],
        [400, 10, 60],
      ])
        cut(ribbon(xy([from, y, from + long / 2, y - 2, from + long, y]), 7, 5, 1), '#d8f4ff', {alpha: 0.8, ...flat});
    },
    hero(cut, {isBare}) {
      if (!isBare) {
        cut('M178 250C190 232 266 232 278 250L300 372H166Z', WAX, {shadow: 13});
        cut(ribbon(xy([190, 340, 150, 352, 142, 392]), 34, 28, 22), '#f0dcc0', {shadow: 7});
      } else cut('M156 254C162 236 294 236 300 254L308 372H148Z', WAX, {shadow: 10});
      const face = hisHead(cut, {
        at: [228, 190],
        size: 0.86,
        tilt: -0.06,
        turned: [-7, 0],
        gaze: [-0.9, 0],
        face: ['open', 'angry', 'grin'],
        wind: 0.42,
      });
      face.behind();
      face.front();
    },
    before(cut) {
      snail(cut.in({at: [216, 420], size: 1.86, flip: -1}));
      burningCup(cut.in({at: [78, 186], turn: -0.1, size: 1.2}));
      arm(cut, xy([186, 274, 118, 300, 80, 212]), {...ARM, hand: 'fist', side: 1});
      arm(cut, xy([272, 274, 316, 326, 262, 352]), {...ARM, hand: 'palm', side: -1});
    },
  },
});
