// Teacher of Knots: lesson one holds the pupil. Evolved, he has learned how to let go.
import {circle, ring, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';

const ROPE = '#f0c888';
const SKIN = '#a86a4c';

/** A rope with its twist. */
const rope = (cut, points, wide = 13) => {
  cut(ribbon(points, wide, wide), ROPE, {shadow: 6});
  points.slice(1).forEach(([x, y], i) => {
    const [ax, ay] = points[i];
    const steps = Math.floor(Math.hypot(x - ax, y - ay) / 15);
    cut(
      many(steps, (k) => circle(ax + ((x - ax) * (k + 0.5)) / steps, ay + ((y - ay) * (k + 0.5)) / steps, 2.4)),
      '#a8703c',
      {alpha: 0.7, ...flat},
    );
  });
};

export default cardScene({
  face: {x: 140, y: 180, radius: 60},
  moves: true,
  light: {tint: '#fff0c0', way: [0.7, -0.7], strong: 0.95, wide: 3.4, shade: '#0c2050'},
  sky: ['#3a9ac8', '#8ad0d8', '#ffe8b8'],
  behind(cut) {
    cut(...shine([320, 110], 260, '#fff4c8', 'e0'), {add: true, ...flat});
    cut('M-10 330H394V560H-10Z', '#2a78a8', {shadow: 5});
    cut('M-10 20C120 60 240 20 330 -20H-10Z', '#fff4dc', {shadow: 10}); // a sail above
    cut(stroke(xy([-10, 58, 404, 16]), 14), '#9a5c3c', {shadow: 8});
    cut(stroke(xy([300, 26, 394, 360]), 4) + stroke(xy([340, 22, 394, 210]), 4), '#7a4a3a', {shadow: 3});
  },
  hero(cut, {isBare, isLater}) {
    const hair = '#e8e8f2';
    if (!isBare) {
      cut('M40 560C40 400 50 310 86 270C110 246 170 246 196 270C232 310 240 400 240 560Z', '#fffaf0', {shadow: 13});
      cut(
        many(6, (i) => ribbon(xy([50 - i * 1, 322 + i * 34, 140, 330 + i * 34, 232 + i, 322 + i * 34]), 13, 14, 13)),
        '#3a5ab0',
        {shadow: 2},
      );
    }
    cut('M84 274C110 246 170 246 198 274C190 320 92 320 84 274Z', '#d8404c', {shadow: 8});
    neck(cut, [140, 210], [140, 256], 36, SKIN);
    const face = head(cut, {
      at: [140, 180],
      size: 0.8,
      tilt: 0.08,
      turned: [7, 0],
      gaze: [0.9, 0.1],
      face: isLater ? ['smile', 'up', 'laugh'] : ['open', 'doubt', 'smile'],
      skin: SKIN,
      hair,
      eye: '#3a9a9a',
      jaw: 'square',
      cut: 'swept',
      nose: 'broad',
      mark: 'lines',
      wears: (put) => {
        put('M-48 -38C-52 -92 52 -92 48 -38C20 -58 -20 -58 -48 -38Z', '#2a4a98', {shadow: 6});
        put('M-50 -36C-20 -58 20 -58 50 -36L48 -22C20 -42 -20 -42 -48 -22Z', '#4a74c8', {shadow: 4});
        put(circle(0, -86, 9), GOLD, {shadow: 3});
      },
    });
    face.behind();
    face.front();
    cut(ring(98, 200, 9, 6), GOLD, {shadow: 3});
    cut(
      many(7, (i) => circle(92 - i * 2 + (i % 2) * 8, 214 + i * 18, 12 - i * 0.6)),
      hair,
      {shadow: 5},
    ); // a braid like a rope
  },
  before(cut, next, isLater) {
    const look = {wide: 25, sleeve: '#fffaf0', cuff: '#3a5ab0', skin: SKIN, size: 1.2};
    const boy = cut.in(isLater ? {at: [296, 288], size: 1.12} : {at: [304, 226], turn: 2.94, size: 1.12});
    boy('M-44 120C-46 60 -30 40 0 38C30 40 46 60 44 120Z', '#f0a03a', {shadow: 9});
    boy('M-38 112H-6L-8 160H-36ZM38 112H6L8 160H36Z', '#4a5a9a', {shadow: 6});
    boy(circle(0, 0, 42, 42), '#f0c8a0', {shadow: 8});
    boy('M-44 -4C-50 -60 50 -60 44 -4C30 -26 16 -16 0 -28C-14 -14 -30 -26 -44 -4Z', '#7a3424', {shadow: 5});
    boy(circle(-15, 6, 5.6, 8) + circle(15, 6, 5.6, 8), INK, flat);
    boy(circle(-27, 18, 8, 5) + circle(27, 18, 8, 5), '#f0605e', {alpha: 0.5, ...flat});
    boy(
      isLater ? 'M-13 18C-5 22 5 22 13 18C11 36 -11 36 -13 18Z' : ribbon(xy([-10, 26, -4, 21, 3, 27, 10, 22]), 3, 4, 3),
      '#8a2438',
      flat,
    );
    if (isLater) {
      // a knot that is a bird as soon as it is free
      const bird = cut.in({at: [290, 132], turn: -0.2, size: 1.1});
      rope(bird, xy([-56, 44, -40, 8, -6, 6, 30, 22, 50, -2]), 12);
      rope(bird, xy([-6, 6, -34, -36, 4, -34, 14, 14]), 12);
      bird('M46 -10L72 -12L52 6Z', '#f08a3a', {shadow: 3});
      bird(circle(42, -6, 3), INK, flat);
      for (const s of [-1, 1])
        boy(ribbon(xy([s * 34, 56, s * 64, 30, s * 54, -20]), 17, 14, 17), '#f0c8a0', {shadow: 6});
      arm(cut, xy([196, 290, 230, 366, 252, 330]), {...look, hand: 'open', side: -1});
    } else {
      for (let i = 0; i < 5; i++)
        rope(
          boy,
          [
            [-52, 58 + i * 15],
            [0, 66 + i * 15 + (i % 2) * 5],
            [52, 54 + i * 15],
          ],
          12,
        );
      rope(cut, xy([278, 46, 296, 70, 318, 100]), 13);
    }
    if (!isLater) arm(cut, xy([196, 290, 276, 350, 236, 352]), {...look, hand: 'fist', side: -1, grip: 1.2});
    arm(cut, isLater ? xy([86, 290, 30, 360, 76, 390]) : xy([86, 290, 20, 370, 92, 346]), {
      ...look,
      hand: isLater ? 'fist' : 'pinch',
      side: isLater ? 1 : -1,
    });
    if (!isLater)
      rope(
        cut,
        xy([274, 178, 250, 240, 246, 330, 200, 356, 160, 386, 130, 360, 160, 326, 198, 350, 176, 392, 100, 350]),
        15,
      );
  },
});
