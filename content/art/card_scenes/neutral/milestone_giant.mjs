// Milestone Giant: one more traveller, and he has to be counted. Evolved, he comes back: that makes two.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {flat, hand, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir} from '../things.mjs';
import {both, folk, leaf} from './things.mjs';

const STONE = '#a8a890';

export default cardScene({
  face: {x: 174, y: 172, radius: 90},
  moves: true,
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
  hero(cut, {isBare, isLater}) {
    if (!isBare) cut(ribbon(xy([90, 300, 20, 360, 50, 440]), 76, 64, 60), '#8e8e84', {shadow: 12});
    cut('M62 480C58 320 54 190 84 118C108 66 236 62 264 118C294 190 290 320 286 480Z', STONE, {shadow: 16});
    cut('M232 82C296 130 292 320 286 480H250C262 330 262 180 232 82Z', '#6e6e84', {alpha: 0.5, ...flat});
    cut(
      'M78 136C78 52 264 46 272 132C256 150 244 122 226 138C208 154 194 122 174 138C156 152 142 126 124 142C106 156 90 150 78 136Z',
      '#5aa04a',
      {shadow: 8},
    );
    for (const turn of [-0.5, 0.4]) cut(leaf, '#8ad05a', {at: [172, 74], turn, size: 0.9, shadow: 5});
    for (const s of both) {
      const own = cut.in({at: [174, 0], flip: s});
      own(circle(42, 184, 23, 21), '#fffaf0', {shadow: 4});
      own(circle(42 + s * 9, isLater ? 190 : 188, 12, 13), '#3a7ab0', flat);
      own(circle(42 + s * 10, isLater ? 191 : 189, 6, 8), INK, flat);
      own(circle(42 + s * 7, 183, 3.4), '#ffffff', flat);
      own(ribbon(xy([16, 156, 40, isLater ? 140 : 146, 70, 156]), 6, 13, 5), '#4a8a3c', {shadow: 4});
      own(circle(72, 218, 18, 12), '#f08a6a', {alpha: 0.5, ...flat});
    }
    cut('M160 178L188 178L198 226C190 238 160 238 152 226Z', '#b8b8a0', {shadow: 5});
    cut(
      isLater
        ? 'M134 246C158 256 192 256 216 246C212 284 138 284 134 246Z'
        : ribbon(xy([142, 252, 174, 264, 206, 252]), 4, 8, 4),
      '#4a3a5c',
      flat,
    );
    // how many went past
    const count = (x, y) => stroke(xy([x, y, x, y + 56]), 10);
    cut(rect(112, 312, 124, 92, 12), '#8c8c86', {shadow: 3});
    cut(
      many(isLater ? 4 : 3, (i) => count(134 + i * 26, 328)) + (isLater ? stroke(xy([122, 374, 226, 338]), 9) : ''),
      '#3a3a5c',
      flat,
    );
  },
  before(cut, next, isLater) {
    // a traveller on his hand
    const own = cut.in({at: [298, isLater ? 330 : 342]});
    folk(own, {at: [4, -52], size: 1.26, coat: '#d8483c', hat: '#3a6ab0', isSurprised: !isLater});
    own(rect(30, -78, 30, 46, 9), '#a8683c', {shadow: 6});
    if (isLater) own(ribbon(xy([-28, -36, -52, -66, -46, -104]), 13, 11, 12), '#d8483c', {shadow: 5});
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
});
