// Candle Acolyte: a candle with legs runs, and a snail overtakes him. Evolved, he rides on the snail.
import {blend, circle, stroke, xy} from '../../../lib/draw.mjs';
import {head, ROBE, snail, TROUSERS, WAX} from '../../fighters/lumenary/candle_acolyte.mjs';
import {arm, beams, FLAME, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const DRIPS = '#fffaf0'; // his collar is of molten wax
const ARM = {wide: 22, sleeve: blend(ROBE, '#ffffff', 0.14), cuff: DRIPS, skin: WAX, size: 1.1};
const BOOT = '#e8844c';

const hisHead = (cut, place, isEvolved) => head(cut.in({size: 0.7, ...place}), {isEvolved});

function burningCup(own) {
  own(...shine([0, -20], 80, '#ffb04a', 'd0'), {add: true, ...flat});
  own('M0 -72C28 -40 26 -10 0 -2C-26 -10 -28 -40 0 -72Z', '#ffb43c', {glow: 30, glowColor: FLAME, ...flat});
  own('M0 -40C12 -24 11 -8 0 -4C-11 -8 -12 -24 0 -40Z', '#fffbe0', flat);
  own('M-38 -6C-34 28 34 28 38 -6C20 4 -20 4 -38 -6Z', GOLD, {shadow: 8});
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
      cut(ribbon(xy([150, 384, 128, 426, 84, 436]), 50, 44, 34), TROUSERS, {shadow: 8});
      cut(ribbon(xy([204, 384, 240, 410, 214, 446]), 50, 44, 34), TROUSERS, {shadow: 8});
      cut('M92 414L58 404C44 424 44 452 54 462L72 456L86 452Z', BOOT, {shadow: 7});
      cut('M194 440H230C254 444 262 458 258 472H194Z', BOOT, {shadow: 7});
    }
    cut(
      'M118 252C124 236 228 236 234 252C246 300 262 350 270 394C230 414 130 414 86 394C92 350 104 300 118 252Z',
      ROBE,
      {shadow: 13},
    );
    cut(
      'M104 262C120 280 118 330 130 332C142 332 136 290 150 286C164 286 160 350 172 350C184 350 180 292 194 288C208 288 206 318 216 318C226 316 224 280 248 262V246H104Z',
      DRIPS,
      {at: [32, 45], size: 0.82, shadow: 6},
    );
    hisHead(cut, {at: [174, 186], turn: 0.06}, false);
  },
  before(cut) {
    burningCup(cut.in({at: [300, 262], turn: 0.12}));
    arm(cut, xy([112, 268, 50, 300, 42, 352]), {...ARM, hand: 'open', side: 1});
    arm(cut, xy([240, 268, 300, 318, 304, 284]), {...ARM, hand: 'fist', side: -1});
    const own = cut.in({at: [304, 420], size: 1.14});
    snail(cut.in({at: [292, 482], size: 0.54}), {isEvolved: false});
    for (const y of [-20, 0, 20])
      own(ribbon(xy([-70, y, -100, y + 2, -134, y]), 6, 4, 1), '#ffffff', {alpha: 0.85, ...flat});
    // drops of wax behind him
    cut(
      many(4, (i) => circle(60 + i * 34, 470 + (i % 2) * 8, 13, 5)),
      DRIPS,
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
    hero(cut) {
      cut('M164 254C172 238 284 238 292 254L312 380H150Z', ROBE, {shadow: 13});
      cut(
        'M156 262C172 276 170 318 182 320C194 320 188 284 202 282C216 282 212 336 224 336C236 336 232 286 246 284C260 284 258 310 268 310C278 308 280 280 300 262V246H156Z',
        DRIPS,
        {at: [41, 45], size: 0.82, shadow: 6},
      );
      hisHead(cut, {at: [230, 190], turn: 0.04, flip: -1}, true);
    },
    before(cut) {
      snail(cut.in({at: [222, 490], size: 0.98, flip: -1}), {isEvolved: true});
      cut(ribbon(xy([206, 366, 168, 384, 164, 430]), 48, 42, 34), TROUSERS, {shadow: 8});
      cut('M184 424H148C126 430 118 444 122 458H184Z', BOOT, {shadow: 7});
      burningCup(cut.in({at: [78, 186], turn: -0.1, size: 1.2}));
      arm(cut, xy([186, 274, 118, 300, 80, 212]), {...ARM, hand: 'fist', side: 1});
      arm(cut, xy([272, 274, 316, 326, 262, 352]), {...ARM, hand: 'palm', side: -1});
    },
  },
});
