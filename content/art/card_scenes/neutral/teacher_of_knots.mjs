// Teacher of Knots: an old sailor ties a knot, and his pupil hangs upside down in the rope. Evolved, both swing on it
// across the sunset.
import {circle, rect, ring, stroke, xy} from '../../../lib/draw.mjs';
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

const HAIR = '#e8e8f2';
const SLEEVE = {wide: 25, sleeve: '#fffaf0', cuff: '#3a5ab0', skin: SKIN, size: 1.2};

const hisHead = (cut, pose) =>
  head(cut, {
    ...pose,
    skin: SKIN,
    hair: HAIR,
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

/** His head is at 0, 0. */
function pupil(own, mouth) {
  own('M-44 120C-46 60 -30 40 0 38C30 40 46 60 44 120Z', '#f0a03a', {shadow: 9});
  own(circle(0, 0, 42, 42), '#f0c8a0', {shadow: 8});
  own('M-44 -4C-50 -60 50 -60 44 -4C30 -26 16 -16 0 -28C-14 -14 -30 -26 -44 -4Z', '#7a3424', {shadow: 5});
  own(circle(-15, 6, 5.6, 8) + circle(15, 6, 5.6, 8), INK, flat);
  own(circle(-27, 18, 8, 5) + circle(27, 18, 8, 5), '#f0605e', {alpha: 0.5, ...flat});
  own(mouth, '#8a2438', flat);
}

export default cardScene({
  face: {x: 140, y: 180, radius: 60},
  light: {tint: '#fff0c0', way: [0.7, -0.7], strong: 0.95, wide: 3.4, shade: '#0c2050'},
  sky: ['#3a9ac8', '#8ad0d8', '#ffe8b8'],
  behind(cut) {
    cut(...shine([320, 110], 260, '#fff4c8', 'e0'), {add: true, ...flat});
    cut('M-10 330H394V560H-10Z', '#2a78a8', {shadow: 5});
    cut('M-10 20C120 60 240 20 330 -20H-10Z', '#fff4dc', {shadow: 10}); // a sail above
    cut(stroke(xy([-10, 58, 404, 16]), 14), '#9a5c3c', {shadow: 8});
    cut(stroke(xy([300, 26, 394, 360]), 4) + stroke(xy([340, 22, 394, 210]), 4), '#7a4a3a', {shadow: 3});
  },
  hero(cut, {isBare}) {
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
    const face = hisHead(cut, {
      at: [140, 180],
      size: 0.8,
      tilt: 0.08,
      turned: [7, 0],
      gaze: [0.9, 0.1],
      face: ['open', 'doubt', 'smile'],
    });
    face.behind();
    face.front();
    cut(ring(98, 200, 9, 6), GOLD, {shadow: 3});
    cut(
      many(7, (i) => circle(92 - i * 2 + (i % 2) * 8, 214 + i * 18, 12 - i * 0.6)),
      HAIR,
      {shadow: 5},
    ); // a braid like a rope
  },
  before(cut) {
    const boy = cut.in({at: [304, 226], turn: 2.94, size: 1.12});
    boy('M-38 112H-6L-8 160H-36ZM38 112H6L8 160H36Z', '#4a5a9a', {shadow: 6});
    pupil(boy, ribbon(xy([-10, 26, -4, 21, 3, 27, 10, 22]), 3, 4, 3));
    for (let i = 0; i < 5; i++) rope(boy, xy([-52, 58 + i * 15, 0, 66 + i * 15 + (i % 2) * 5, 52, 54 + i * 15]), 12);
    rope(cut, xy([278, 46, 296, 70, 318, 100]), 13);
    arm(cut, xy([196, 290, 276, 350, 236, 352]), {...SLEEVE, hand: 'fist', side: -1, grip: 1.2});
    arm(cut, xy([86, 290, 20, 370, 92, 346]), {...SLEEVE, hand: 'pinch', side: -1});
    rope(
      cut,
      xy([274, 178, 250, 240, 246, 330, 200, 356, 160, 386, 130, 360, 160, 326, 198, 350, 176, 392, 100, 350]),
      15,
    );
  },
  later: {
    face: {x: 150, y: 196, radius: 60},
    light: {tint: '#ffe0a0', way: [0.8, -0.5], strong: 0.95, wide: 3.4, shade: '#24105c'},
    sky: ['#3a2090', '#e0688a', '#ffc878'],
    behind(cut, next) {
      cut(...shine([330, 300], 300, '#ffe8a0', 'ff'), {add: true, ...flat});
      cut(circle(322, 330, 66), '#fff8d0', {glow: 30, glowColor: '#ffa050', ...flat});
      cut('M-10 370H394V560H-10Z', '#5a3a94', {shadow: 5});
      cut(
        many(26, () => rect(220 + next() * 150, 376 + next() * 110, 20 + next() * 50, 3)),
        '#ffd890',
        {alpha: 0.7, ...flat},
      );
    },
    hero(picture, {isBare}) {
      const cut = picture.in({at: [214, 190], turn: 0.2});
      if (!isBare) {
        rope(cut, xy([0, -300, 0, 0, 4, 270]), 15);
        cut(
          many(6, (i) => circle(-108 - i * 17, 40 - i * 5 + (i % 2) * 7, 11 - i * 0.6)),
          HAIR,
          {shadow: 5},
        );
        cut(ribbon(xy([-96, 200, -120, 270, -190, 300]), 50, 42, 34), '#2a4a98', {shadow: 8});
        cut(ribbon(xy([-60, 200, -66, 290, -130, 330]), 50, 42, 34), '#3a5ab8', {shadow: 8});
        cut('M-118 214C-128 150 -124 100 -100 82H-30C-6 100 -14 150 -34 214Z', '#fffaf0', {shadow: 12});
        cut(
          many(4, (i) =>
            ribbon(xy([-118 + i, 120 + i * 28, -70, 128 + i * 28, -16 - i * 4, 120 + i * 28]), 12, 13, 12),
          ),
          '#3a5ab0',
          {shadow: 2},
        );
      }
      neck(cut, [-64, 44], [-64, 86], 34, SKIN);
      cut('M-104 84C-84 66 -44 66 -24 84C-30 116 -98 116 -104 84Z', '#d8404c', {shadow: 7});
      const face = hisHead(cut, {
        at: [-64, 10],
        size: 0.78,
        tilt: -0.1,
        turned: [6, 2],
        gaze: [0.8, 0.1],
        face: ['open', 'up', 'laugh'],
      });
      face.behind();
      face.front();
    },
    before(picture) {
      const cut = picture.in({at: [214, 190], turn: 0.2});
      const boy = cut.in({at: [74, 66], turn: -0.1, size: 0.9});
      for (const x of [-22, 20])
        boy(ribbon(xy([x, 110, x + 10, 162, x - 46, 196]), 30, 27, 22), '#4a5a9a', {shadow: 6});
      cut(circle(4, 244, 21, 18), ROPE, {shadow: 7}); // the knot that holds them
      pupil(boy, 'M-13 18C-5 22 5 22 13 18C11 36 -11 36 -13 18Z');
      for (const y of [40, 84]) cut(ribbon(xy([60, 124, 30, y + 50, 2, y]), 18, 16, 17), '#f0c8a0', {shadow: 6});
      arm(cut, xy([-30, 110, 34, 30, 0, -70]), {...SLEEVE, hand: 'fist', wide: 22, side: -1});
      arm(cut, xy([-112, 110, -160, 130, -176, 50]), {...SLEEVE, hand: 'open', wide: 22, side: 1});
    },
  },
});
