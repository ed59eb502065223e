// Gull with a Letter: it has read it on the way. Evolved, one sees that it is a map.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {flat, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {wing} from '../things.mjs';
import {both} from './things.mjs';

export default cardScene({
  face: {x: 192, y: 196, radius: 66},
  moves: true,
  light: {tint: '#fff2c8', way: [-0.6, -0.8], strong: 0.95, wide: 3.4, shade: '#1c3a78'},
  sky: ['#3a8ad0', '#8ad0ec', '#ffe8c0'],
  behind(cut, next) {
    cut(...shine([70, 90], 240, '#fffbe0', 'e0'), {add: true, ...flat});
    for (const [x, y, k] of [
      [300, 86, 1],
      [60, 250, 0.7],
    ])
      cut(
        circle(x, y, 30 * k) +
          circle(x + 34 * k, y + 8, 24 * k) +
          circle(x - 32 * k, y + 10, 22 * k) +
          rect(x - 50 * k, y + 6, 104 * k, 26 * k, 13),
        '#ffffff',
        {alpha: 0.85, shadow: 5},
      );
    cut('M-10 380C60 366 130 392 200 378C270 364 330 390 394 376V560H-10Z', '#2a7ab8', {shadow: 7});
    cut('M-10 430C80 410 160 444 240 424C300 412 350 430 394 420V560H-10Z', '#1c5a98', {shadow: 7});
    cut('M40 398L48 322H72L80 398Z', '#fffaf0', {shadow: 5});
    cut('M45 352L43 372H77L75 352ZM50 322L44 300L60 288L76 300L70 322Z', '#d8404c', {shadow: 3});
    cut('M14 404C30 386 96 386 112 404Z', '#4a5a78', {shadow: 5});
  },
  hero(cut, {isBare, isLater}) {
    const own = cut.in({at: [192, 196], turn: isLater ? 0.06 : -0.1});
    if (!isBare)
      for (const s of both)
        wing(own, {
          at: [s * 44, 76],
          flip: s,
          size: 1.02,
          lift: isLater ? 0.1 : 0.5,
          tones: ['#48506c', '#a8b4d0', '#f0f4fc'],
        });
    if (!isBare) own('M-30 190L-46 262L-8 226L0 268L12 226L46 262L30 190Z', '#e0e6f4', {shadow: 7});
    own('M-62 60C-78 130 -50 214 0 216C50 214 78 130 62 60Z', '#ffffff', {shadow: 10});
    own(circle(0, 0, 68, 64), '#ffffff', {shadow: 9});
    own(ribbon(xy([-6, -60, -16, -84, -2, -92]), 9, 9, 3) + ribbon(xy([6, -60, 8, -82, 24, -84]), 9, 8, 3), '#ffffff', {
      shadow: 4,
    });
    for (const s of both) {
      own(circle(s * 27, -10, 25, 26), '#ff9a5a', flat);
      own(circle(s * 27, -10, 21, 22), '#fffef8', {shadow: 2});
      own(circle(s * 27 + 7, isLater ? -14 : -1, 10, 12), INK, flat);
      own(circle(s * 27 + 4, isLater ? -19 : -6, 4), '#ffffff', flat);
      own(
        `M${s * 27 - 24} -12C${s * 27 - 20} -40 ${s * 27 + 20} -40 ${s * 27 + 24} -12C${s * 27 + 12} ${isLater ? -30 : -18} ${s * 27 - 12} ${isLater ? -30 : -18} ${s * 27 - 24} -12Z`,
        '#d4dcec',
        {shadow: 2},
      );
      own(circle(s * 52, 20, 12, 8), '#ff8a7a', {alpha: 0.5, ...flat});
      if (!isBare)
        own(
          many(3, (i) =>
            ribbon(
              [
                [s * 26, 208],
                [s * 26 + (i - 1) * 13, 228],
                [s * 26 + (i - 1) * 17, 240],
              ],
              7,
              6,
              3,
            ),
          ),
          '#f08a3a',
          {shadow: 4},
        );
    }
  },
  before(cut, next, isLater) {
    const own = cut.in({at: [192, 196], turn: isLater ? 0.06 : -0.1});
    own('M-26 22C-16 4 16 4 26 22C18 36 8 46 0 58C-8 46 -18 36 -26 22Z', '#ffb02a', {shadow: 7});
    own('M-10 42C-4 46 4 46 10 42L0 58Z', '#e0504a', flat);
    const letter = own.in({at: [0, isLater ? 104 : 88], turn: 0.1, size: isLater ? 1.16 : 1});
    if (isLater) {
      letter('M-92 -50L-32 -60L30 -48L92 -60V52L30 62L-32 50L-92 60Z', '#fff0cc', {shadow: 12});
      letter('M-32 -60L30 -48V62L-32 50Z', '#e8d0a0', {alpha: 0.6, ...flat});
      letter(
        many(7, (i) => circle(-70 + i * 19, 30 - 26 * Math.sin(i * 0.8), 4.4)),
        '#d8404c',
        flat,
      );
      letter(stroke(xy([58, -26, 78, -6]), 7) + stroke(xy([78, -26, 58, -6]), 7), '#d8404c', flat);
      letter('M-76 -12L-58 -40L-40 -12Z', '#5a9a6a', {shadow: 2});
    } else {
      letter(rect(-62, -36, 124, 80, 4), '#fff6e0', {shadow: 12});
      letter(stroke(xy([-60, -34, 0, 12, 60, -34]), 3.4), '#c8ac80', flat);
      letter('M0 34C-28 12 -16 -12 0 4C16 -12 28 12 0 34Z', '#e0344a', {shadow: 4});
    }
    cut(
      many(9, () =>
        ribbon(
          [
            [next() * 380, next() * 500],
            [next() * 380, next() * 500],
          ].map(([x, y], i, [[ax, ay]]) => (i ? [ax + 50, ay - 8] : [x, y])),
          1,
          3,
          1,
        ),
      ),
      '#ffffff',
      {alpha: 0.6, ...flat},
    );
  },
});
