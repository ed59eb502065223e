// Heavy Noon: the sun sits on a warrior's head, and his sword melts.
import {circle, polygon, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {DROP} from './things.mjs';

function exhaustedWarrior(cut) {
  cut('M100 500C92 410 116 354 192 348C268 354 292 410 284 500Z', '#7a86b8', {shadow: 12});
  cut(ribbon(xy([122, 382, 84, 430, 70, 500]), 44, 36, 30), '#98a4d0', {shadow: 8});
  const own = cut.in({at: [192, 304]});
  own('M-58 -14C-92 -8 -112 8 -116 36C-94 24 -72 26 -52 20ZM58 -14C92 -8 112 8 116 36C94 24 72 26 52 20Z', '#fff0d0', {
    shadow: 8,
  });
  own(circle(0, 10, 62, 48), '#e8906a', {shadow: 9});
  own('M-66 2C-64 -44 64 -44 66 2C30 -10 -30 -10 -66 2Z', '#8a96c8', {shadow: 6});
  for (const s of [-1, 1]) {
    own(circle(s * 24, 10, 14, 12), '#fffaf0', flat);
    own(circle(s * 21, 14, 6, 6), INK, flat);
    own(`M${s * 24 - 16} 11C${s * 24 - 14} -7 ${s * 24 + 14} -7 ${s * 24 + 16} 11Z`, '#c8684a', {shadow: 2});
    own(circle(s * 44, 28, 11, 7), '#e0343a', {alpha: 0.5, ...flat});
  }
  own('M-18 34C-8 28 8 28 18 34C10 42 -10 42 -18 34Z', '#7a1f34', flat);
  own('M-2 35C10 32 14 38 13 50C12 62 -2 62 -3 50Z', '#f07a8a', {shadow: 3});
}

function heavySun(cut) {
  const sun = cut.in({at: [192, 172], size: 1.06});
  const ray = (a) => [
    [Math.cos(a - 0.13) * 112, Math.sin(a - 0.13) * 96],
    [Math.cos(a) * 154, Math.sin(a) * 136],
    [Math.cos(a + 0.13) * 112, Math.sin(a + 0.13) * 96],
  ];
  sun(
    many(13, (i) => polygon(ray(Math.PI * (0.94 + (i * 1.12) / 12)))),
    '#ff8a2a',
    {shadow: 8},
  );
  sun('M-126 66C-146 -60 -70 -112 0 -112C70 -112 146 -60 126 66C112 112 -112 112 -126 66Z', '#ffc83a', {shadow: 14});
  sun(circle(-78, 30, 22, 15) + circle(78, 30, 22, 15), '#ff7a3a', {alpha: 0.6, ...flat});
  sun(ribbon(xy([-62, 0, -42, 12, -20, 2]), 3, 9, 3) + ribbon(xy([20, 2, 42, 12, 62, 0]), 3, 9, 3), '#8a3418', flat);
  sun(stroke(xy([-64, -26, -24, -30]), 8) + stroke(xy([24, -30, 64, -26]), 8), '#e07a1a', flat);
  sun(ribbon(xy([-22, 42, 0, 50, 22, 42]), 3, 8, 3), '#8a3418', flat);
}

export default cardScene({
  face: {x: 192, y: 300, radius: 60},
  light: {tint: '#fff8c8', way: [0, -1], strong: 0.9, wide: 3.6, shade: '#6a1c34'},
  sky: ['#ffe890', '#ffd060', '#ff9a4a'],
  behind(cut) {
    cut(...shine([192, 150], 340, '#fffbe0', 'd0'), {add: true, ...flat});
    cut('M-10 372C80 340 150 366 220 350C290 338 340 356 394 344V560H-10Z', '#e8843c', {shadow: 8});
    cut('M-10 430C100 400 260 410 394 424V560H-10Z', '#c85a34', {shadow: 8});
    // a limp cactus
    cut(ribbon(xy([46, 400, 44, 340, 60, 318, 80, 340]), 24, 24, 22, 18), '#5a9a58', {shadow: 8});
    // the warrior's shadow, asleep on the ground
    const shade = cut.in({at: [300, 452]});
    shade('M-90 16C-80 -10 40 -24 76 -6C96 10 60 26 -90 16Z', '#7a2c40', {shadow: 3});
    shade(circle(66, -8, 24, 18), '#7a2c40', flat);
    shade(
      ribbon(xy([56, -8, 62, -4, 68, -8]), 1, 4, 1) + ribbon(xy([74, -8, 79, -4, 84, -8]), 1, 4, 1),
      '#ffd0a0',
      flat,
    );
  },
  hero(cut) {
    exhaustedWarrior(cut);
    heavySun(cut);
  },
  before(cut) {
    // the melted sword
    cut(ribbon(xy([280, 410, 282, 350, 298, 290, 334, 278, 354, 320, 352, 392]), 24, 30, 30, 32, 30, 14), '#e8ecff', {
      shadow: 9,
    });
    cut(ribbon(xy([284, 380, 290, 326, 304, 298, 334, 288, 348, 322]), 2, 5, 5, 5, 2), '#98a4d8', flat);
    cut(stroke(xy([246, 406, 314, 412]), 13), GOLD, {shadow: 6});
    cut(circle(276, 436, 24), '#98a4d0', {shadow: 6});
    for (const [x, y, size] of [
      [352, 428, 1],
      [118, 284, 0.9],
      [262, 280, 0.8],
      [96, 352, 0.7],
    ])
      cut(DROP, '#8ae0ff', {at: [x, y], size, shadow: 4});
  },
});
