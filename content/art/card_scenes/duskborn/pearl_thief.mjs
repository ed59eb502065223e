// Pearl Thief: in through the window, and the pearls get warm. Evolved, it is morning, and she brings them back.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {arm, FLAME, flat, GOLD, head, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';

const SKIN = '#c88a68';
const VIOLET = '#4a2a7c';

export default cardScene({
  face: {x: 190, y: 164, radius: 60},
  moves: true,
  light: {tint: '#d8e4ff', way: [0.6, -0.8], strong: 0.95, wide: 3.4, shade: '#0c0a38'},
  sky: ['#141a50', '#2c3a84', '#5a6ab4'],
  behind(cut, next, isLater) {
    if (isLater) {
      cut(
        rect(-10, -20, 404, 560),
        {
          from: [0, 0],
          to: [0, 400],
          stops: [
            [0, '#f08a7a'],
            [1, '#ffe0a0'],
          ],
        },
        flat,
      );
      cut(circle(300, 210, 56), '#fff6d0', {glow: 40, glowColor: FLAME, ...flat});
    } else {
      cut(circle(290, 92, 66), '#f4f8ff', {glow: 34, glowColor: '#6a9af0', ...flat});
      cut(circle(272, 80, 12) + circle(312, 108, 8) + circle(300, 68, 6), '#c8d4f4', flat);
    }
    cut(
      many(7, (i) => `M${-20 + i * 62} 340V${250 + (i % 3) * 26}l30 -26l30 26V340Z`),
      isLater ? '#b8607a' : '#1c2460',
      {shadow: 5},
    );
    // the window
    cut(rect(-10, -20, 58, 420) + rect(336, -20, 60, 420), '#6a3a6c', {shadow: 12});
    cut(rect(30, -20, 18, 420) + rect(336, -20, 18, 420), '#a8648c', {shadow: 6});
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare) {
      cut(
        'M92 250C40 280 20 340 10 420C40 396 60 400 84 420C100 396 130 396 150 420H250C270 396 300 400 320 420C330 396 356 396 376 416C362 330 340 270 288 250Z',
        VIOLET,
        {shadow: 12},
      );
      cut(ribbon(xy([150, 330, 90, 330, 70, 400]), 54, 44, 32), '#221a4c', {shadow: 9}); // over the sill
    }
    cut('M116 250C140 222 240 222 264 250C270 310 262 350 252 400H128C118 350 110 310 120 262Z', '#2a2258', {
      shadow: 10,
    });
    cut('M162 226C172 276 208 276 218 226Z', SKIN, {shadow: 3});
    neck(cut, [190, 200], [190, 232], 28, SKIN);
    const face = head(cut, {
      at: [190, 164],
      size: 0.76,
      tilt: -0.1,
      turned: [-3, 4],
      gaze: isLater ? [0, 0.4] : [-0.3, 0.7],
      face: isLater ? ['open smile', 'up', 'smile'] : ['open', 'doubt', 'smile'],
      skin: SKIN,
      hair: '#d8502c',
      eye: '#3ab07a',
      jaw: 'heart',
      cut: 'bob',
      eyes: [1.24, 1, 0.16],
      wears: (put) => {
        put('M-50 -44C-20 -70 20 -70 50 -44C56 -84 20 -104 0 -104C-20 -104 -56 -84 -50 -44Z', VIOLET, {shadow: 7});
        put('M-34 -86L-48 -124L-12 -100ZM34 -86L48 -124L12 -100Z', VIOLET, {shadow: 5});
        put(ribbon(xy([-50, -46, 0, -67, 50, -46]), 7, 9, 7), GOLD, {shadow: 3});
      },
    });
    face.behind();
    face.front();
    // a mask leaves her eyes free
    const mask = cut.in({at: [188, 160], turn: -0.1, size: 0.76});
    mask(
      'M-56 -14C-40 -34 -14 -30 0 -20C14 -30 40 -34 56 -14C52 14 20 18 2 2C-14 18 -52 14 -56 -14ZM-36 -10C-32 4 -12 6 -6 -6C-14 -20 -30 -20 -36 -10ZM8 -6C14 6 34 4 38 -10C30 -20 16 -20 8 -6Z',
      '#1a1240',
      {holes: true, shadow: 3},
    );
  },
  before(cut, next, isLater) {
    const look = {wide: 22, sleeve: '#3a2f74', cuff: GOLD, skin: SKIN, size: 1.1};
    // the bed, and who sleeps in it
    cut('M-10 400H394V560H-10Z', '#e8ecfc', {shadow: 14});
    cut('M-10 452C90 420 200 440 394 426V560H-10Z', isLater ? '#f0a0a8' : '#6a7ac8', {shadow: 8});
    const lady = cut.in({at: [96, 404], turn: -0.2});
    lady('M-90 30C-96 -10 96 -20 96 26C90 60 -84 64 -90 30Z', '#fffaff', {shadow: 8});
    lady(circle(-14, -4, 50, 46), '#f4d0bc', {shadow: 8});
    lady('M-64 -8C-72 -66 42 -70 38 -8C10 -36 -36 -36 -64 -8Z', '#f0a0b8', {shadow: 6});
    lady(circle(-12, -56, 11), '#fff0f4', {shadow: 4});
    lady(ribbon(xy([-40, 2, -30, 8, -20, 2]), 2, 5, 2) + ribbon(xy([-2, 2, 8, 8, 18, 2]), 2, 5, 2), '#4a2438', flat);
    lady(isLater ? 'M-22 18C-14 28 -4 28 4 18C-4 21 -14 21 -22 18Z' : circle(-8, 22, 5, 5), '#a8384a', flat);
    lady(circle(-40, 14, 8, 5) + circle(22, 14, 8, 5), '#f0606e', {alpha: 0.5, ...flat});
    const pearls = isLater
      ? xy([292, 318, 300, 350, 270, 378, 232, 360, 236, 322])
      : xy([142, 424, 190, 436, 250, 400, 290, 330, 282, 254]);
    const count = 21;
    for (let i = 0; i < count; i++) {
      // along the string
      const t = (i / count) * (pearls.length - 1);
      const [a, b] = [pearls[Math.floor(t)], pearls[Math.floor(t) + 1]];
      const at = [0, 1].map((k) => a[k] + (b[k] - a[k]) * (t % 1));
      cut(circle(...at, 9), i > 9 || isLater ? '#ffd0c0' : '#f4f8ff', {shadow: 4});
      if (i > 9 || isLater) cut(circle(...at, 5), '#ff7a6a', {glow: 9, ...flat});
      cut(circle(at[0] - 3, at[1] - 3, 2.4), '#ffffff', flat);
    }
    if (isLater) arm(cut, xy([252, 268, 322, 300, 270, 312]), {...look, hand: 'pinch', side: -1});
    else arm(cut, xy([252, 268, 334, 302, 298, 232]), {...look, hand: 'pinch', side: 1});
    if (isLater) arm(cut, xy([126, 268, 62, 258, 70, 190]), {...look, hand: 'open', side: -1});
    else arm(cut, xy([126, 262, 82, 306, 162, 250]), {...look, hand: 'point', side: 1, grip: 0.5}); // hush
    if (!isLater)
      cut(
        many(2, (i) =>
          stroke(
            xy([
              30 + i * 26,
              300 - i * 30,
              46 + i * 26,
              300 - i * 30,
              30 + i * 26,
              318 - i * 30,
              46 + i * 26,
              318 - i * 30,
            ]),
            4,
          ),
        ),
        '#ffffff',
        {alpha: 0.85, ...flat},
      );
  },
});
