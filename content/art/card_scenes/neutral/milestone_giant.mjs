// Milestone Giant: a stone giant holds a traveller in his hand, and counts travellers on his chest. Evolved, he carries
// the last one home at night.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {stars} from '../backdrops.mjs';
import {FLAME, flat, hand, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir, folk, house} from '../things.mjs';
import {leaf} from './things.mjs';

const STONE = '#a8a890';

/** His body, which is a milestone. count: the lines on his chest. */
function milestone(cut, {count, isGlad}) {
  cut('M62 480C58 320 54 190 84 118C108 66 236 62 264 118C294 190 290 320 286 480Z', STONE, {shadow: 16});
  cut('M232 82C296 130 292 320 286 480H250C262 330 262 180 232 82Z', '#6e6e84', {alpha: 0.5, ...flat});
  cut(
    'M78 136C78 52 264 46 272 132C256 150 244 122 226 138C208 154 194 122 174 138C156 152 142 126 124 142C106 156 90 150 78 136Z',
    '#5aa04a',
    {shadow: 8},
  );
  for (const turn of [-0.5, 0.4]) cut(leaf, '#8ad05a', {at: [172, 74], turn, size: 0.9, shadow: 5});
  for (const s of [-1, 1]) {
    const own = cut.in({at: [174, 0], flip: s});
    own(circle(42, 184, 23, 21), '#fffaf0', {shadow: 4});
    own(circle(42 + s * 9, 188, 12, 13), '#3a7ab0', flat);
    own(circle(42 + s * 10, 189, 6, 8), INK, flat);
    own(circle(42 + s * 7, 183, 3.4), '#ffffff', flat);
    own(ribbon(xy([16, 156, 40, 146, 70, 156]), 6, 13, 5), '#4a8a3c', {shadow: 4});
    own(circle(72, 218, 18, 12), '#f08a6a', {alpha: 0.5, ...flat});
  }
  cut('M160 178L188 178L198 226C190 238 160 238 152 226Z', '#b8b8a0', {shadow: 5});
  const mouth = isGlad
    ? 'M134 246C158 256 192 256 216 246C212 284 138 284 134 246Z'
    : ribbon(xy([142, 252, 174, 264, 206, 252]), 4, 8, 4);
  cut(mouth, '#4a3a5c', flat);
  cut(rect(112, 312, 124, 92, 12), '#8c8c86', {shadow: 3});
  const marks = many(Math.min(count, 4), (i) => stroke(xy([134 + i * 26, 328, 134 + i * 26, 384]), 10));
  cut(marks + (count > 4 ? stroke(xy([122, 374, 226, 338]), 9) : ''), '#3a3a5c', flat);
}

export default cardScene({
  face: {x: 174, y: 172, radius: 90},
  light: {tint: '#fff4c0', way: [-0.75, -0.6], strong: 0.95, wide: 3.8, shade: '#2a2a5c'},
  sky: ['#5a9ad8', '#b8dce0', '#ffe4b0'],
  behind(cut) {
    cut(...shine([50, 90], 250, '#fffbe0', 'e0'), {add: true, ...flat});
    cut('M-10 330L60 220L110 280L190 170L270 280L330 210L394 290V400H-10Z', '#8aa0d0', {shadow: 6});
    cut('M-10 360C80 320 170 350 250 334C310 324 350 336 394 326V560H-10Z', '#7ab060', {shadow: 8});
    cut(
      'M250 334C300 350 250 380 190 400C120 424 60 460 40 560H220C200 480 260 440 320 400C350 376 330 344 270 332Z',
      '#f0d8a0',
      {shadow: 4},
    );
    cut(
      [
        [24, 352, 22],
        [52, 346, 17],
        [360, 338, 24],
        [382, 346, 18],
      ]
        .map((f) => fir(...f))
        .join(''),
      '#3a7a58',
      {shadow: 4},
    );
  },
  hero(cut, {isBare}) {
    if (!isBare) cut(ribbon(xy([90, 300, 20, 360, 50, 440]), 76, 64, 60), '#8e8e84', {shadow: 12});
    milestone(cut, {count: 3});
  },
  before(cut, next) {
    // a traveller on his hand
    const own = cut.in({at: [298, 342]});
    folk(own, {at: [4, -52], size: 1.26, coat: '#d8483c', hat: '#3a6ab0', isSurprised: true});
    own(rect(30, -78, 30, 46, 9), '#a8683c', {shadow: 6});
    own(stroke(xy([-18, -18, -44, -56]), 14) + stroke(xy([26, -18, 42, -34]), 14), '#e8584c', {shadow: 4});
    own(circle(-46, -62, 10) + circle(46, -38, 10), '#f0c098', {shadow: 3});
    own(ribbon(xy([30, 70, 90, 130, 60, 220]), 66, 74, 80), '#9a9a88', {shadow: 13});
    hand(own, 'curl', {skin: STONE, fold: '#6e6e84', at: [16, 40], turn: 1.7, size: 3, flip: -1});
    cut(
      many(
        24,
        (i) => `M${i * 17 - 8} 520L${i * 17 + 2 + (next() - 0.5) * 12} ${452 + next() * 26}L${i * 17 + 10} 520Z`,
      ),
      '#4a8a4c',
      {shadow: 5},
    );
  },
  later: {
    face: {x: 202, y: 214, radius: 62},
    light: {tint: '#dce8ff', way: [0.75, -0.6], strong: 0.95, wide: 3.6, shade: '#141450'},
    sky: ['#0c1450', '#2a4aa0', '#8a9ae0'],
    behind(cut, next) {
      stars(cut, next, 70, 300);
      cut(circle(292, 172, 84), '#fff8dc', {glow: 40, glowColor: '#8ab0ff', ...flat});
      cut('M-10 380L60 290L120 350L190 270L270 350L330 300L394 360V540H-10Z', '#3a54a8', {shadow: 6});
      cut('M-10 540V400C80 370 300 370 394 390V540Z', '#2a6a8c', {shadow: 8});
    },
    hero(cut, {isBare}) {
      if (!isBare) {
        cut(ribbon(xy([244, 330, 286, 352, 296, 420]), 54, 46, 44), '#7e7e90', {shadow: 9});
        cut('M262 400C300 392 328 404 334 434H256Z', '#8e8e98', {shadow: 7});
        cut(ribbon(xy([262, 262, 314, 286, 326, 340]), 42, 36, 32), '#8e8e98', {shadow: 9});
        cut(circle(328, 348, 24), '#8e8e98', {shadow: 6});
      }
      milestone(cut.in({at: [94, 92], size: 0.62, turn: 0.02}), {count: 5, isGlad: true});
      if (isBare) return;
      cut(ribbon(xy([158, 350, 122, 366, 120, 430]), 60, 52, 50), STONE, {shadow: 11});
      cut('M78 446C80 414 118 404 156 418L154 448Z', STONE, {shadow: 8});
      hand(cut, 'open', {skin: STONE, fold: '#6e6e84', at: [60, 196], turn: Math.PI - 0.2, size: 1.7});
      cut(ribbon(xy([144, 262, 84, 280, 64, 222]), 46, 40, 34), STONE, {shadow: 11});
    },
    before(cut) {
      const rider = cut.in({at: [190, 116], size: 0.9});
      rider(...shine([-52, -30], 90, '#ffc050', 'ff'), {add: true, ...flat});
      folk(rider, {at: [0, 0], size: 1, coat: '#d8483c', hat: '#3a6ab0'});
      rider(stroke(xy([-20, 18, -50, -44]), 6), '#6a4030', {shadow: 4});
      rider(rect(-62, -46, 22, 28, 4), '#fff0a0', {glow: 24, glowColor: FLAME, ...flat});
      rider(stroke(xy([-18, 26, -32, 4]), 11) + stroke(xy([18, 26, 40, -6]), 11), '#e8584c', {shadow: 4});
      rider(circle(-34, -3, 8) + circle(42, -11, 8), '#f0c098', {shadow: 3});
      cut('M-10 540V440C60 420 120 450 200 436C280 424 340 446 394 430V540Z', '#1a3a70', {shadow: 8});
      for (const [x, y, size] of [
        [40, 450, 0.8],
        [214, 450, 0.9],
        [356, 446, 0.7],
      ])
        house(cut, [x, y], size, '#2a2458');
      cut(
        [
          [84, 474, 20],
          [172, 470, 17],
          [262, 472, 22],
          [312, 470, 17],
        ]
          .map((f) => fir(...f))
          .join(''),
        '#123058',
        {shadow: 3},
      );
    },
  },
});
