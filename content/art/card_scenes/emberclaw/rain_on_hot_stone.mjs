// Rain on Hot Stone: a small hot mountain enjoys the rain. In its steam appear a sun, a melon and an ice cream.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, FLAME, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir} from '../things.mjs';
import {DROP} from './things.mjs';

function steam(cut) {
  for (const [x, y, r] of [
    [76, 138, 44],
    [198, 118, 50],
    [314, 138, 46],
  ]) {
    cut(
      ribbon(
        [
          [192 + (x - 192) * 0.5, 250],
          [x + 12, 214],
          [x - 6, y + r],
        ],
        16,
        30,
        50,
      ),
      '#c8d4f0',
      {alpha: 0.75, ...flat},
    );
    cut(
      many(7, (i) => circle(x + Math.cos(i * 0.9) * r * 0.8, y + Math.sin(i * 0.9) * r * 0.66, r * 0.56)),
      '#dce6fa',
      {shadow: 8},
    );
  }
}

function summerThings(cut) {
  const sun = cut.in({at: [76, 138]});
  sun(star(0, 0, 42, 28, 12), '#ffb02a', {glow: 14, glowColor: FLAME});
  sun(circle(0, 0, 25), '#ffe07a', {shadow: 3});
  const melon = cut.in({at: [198, 128], turn: -0.2, size: 1.1});
  melon('M-46 -12H46C42 44 -42 44 -46 -12Z', '#3f9a4c', {shadow: 6});
  melon('M-38 -12H38C34 32 -34 32 -38 -12Z', '#f0506a', {shadow: 2});
  melon(
    many(4, (i) => circle(-21 + i * 14, 2 + (i % 2) * 9, 2.4, 4)),
    '#3a1424',
    flat,
  );
  const ice = cut.in({at: [312, 142], turn: 0.24, size: 1.15});
  ice('M-14 4H14L0 56Z', '#e0a05a', {shadow: 6});
  ice(circle(0, -8, 22), '#ffd0dc', {shadow: 5});
  ice(circle(0, -32, 16), '#a8e8d0', {shadow: 4});
  ice(circle(2, -50, 6), '#e0344a', {shadow: 3});
}

const CRACKS =
  ribbon(xy([60, 420, 96, 400, 104, 436, 90, 480]), 5, 8, 4) +
  ribbon(xy([330, 400, 298, 420, 306, 460, 280, 500]), 4, 9, 4) +
  ribbon(xy([180, 440, 200, 464, 192, 510]), 4, 8, 4);

/** foot: where it ends */
function hotStone(cut, foot, cracks = '') {
  cut(`M20 ${foot}C10 420 50 300 110 250C140 214 236 206 270 246C334 290 376 420 366 ${foot}Z`, '#7a4a5c', {
    shadow: 14,
  });
  cut(
    'M110 250C140 214 236 206 270 246C286 258 300 276 312 298C280 286 260 306 236 290C210 274 190 304 160 288C136 276 110 300 76 296C86 276 98 262 110 250Z',
    '#a8605c',
    {shadow: 5},
  );
  cut(ribbon(xy([270, 262, 262, 286, 280, 306]), 3, 7, 3) + cracks, '#ffb04a', {glow: 14, glowColor: FLAME, ...flat});
  for (const s of [-1, 1]) {
    const own = cut.in({at: [190, 340], flip: s});
    own(ribbon(xy([28, 2, 50, -14, 74, 2]), 4, 10, 4), '#2a1430', flat);
    own(ribbon(xy([24, -36, 50, -48, 76, -38]), 5, 12, 5), '#5a3048', {shadow: 3});
    own(circle(82, 30, 22, 14), '#ff7a5a', {alpha: 0.6, ...flat});
    // a hand at its cheek
    own(ribbon(xy([110, 70, 130, 20, 100, -10]), 44, 38, 34), '#8a5264', {shadow: 9});
    own(
      many(3, (i) => ribbon(xy([100 - i * 2, -6 + i * 15, 82, -10 + i * 16]), 17, 14)),
      '#9a6070',
      {shadow: 5},
    );
  }
  cut('M168 366C180 360 204 360 216 366C214 400 172 400 168 366Z', '#5a1430', flat);
  cut('M178 386C186 376 200 376 208 386C204 400 184 400 178 386Z', '#f07a7a', flat);
}

export default cardScene({
  face: {x: 192, y: 300, radius: 90},
  light: {tint: '#d8f4ff', way: [-0.4, -0.9], strong: 0.9, wide: 3.6, shade: '#1a1040'},
  sky: ['#1c2a5c', '#3f5a94', '#b0a0c0'],
  behind(cut, next) {
    cut('M-10 70C30 20 90 40 120 60C160 20 230 20 262 56C300 24 360 30 394 66V-20H-10Z', '#2a3a70', {shadow: 10});
    cut('M-10 420C60 360 120 390 394 380V560H-10Z', '#3a4a7c', {shadow: 8});
    cut(
      many(7, (i) => fir(20 + i * 58, 410 + (i % 2) * 10, 26 + (i % 3) * 7)),
      '#1c4a5c',
      {shadow: 5},
    );
    cut(
      many(40, () => {
        const [x, y] = [next() * 390, 50 + next() * 330];
        return stroke(xy([x, y, x - 3, y + 20]), 2);
      }),
      '#d8f0ff',
      {alpha: 0.5, ...flat},
    );
    steam(cut);
  },
  hero(cut) {
    cut(...shine([192, 330], 230, '#ff8a3a', 'b0'), {add: true, ...flat});
    hotStone(cut, 520, CRACKS);
  },
  before(cut) {
    summerThings(cut);
    for (const [x, y, size] of [
      [144, 214, 1.1],
      [248, 206, 0.9],
      [30, 250, 1],
      [356, 258, 1.1],
    ])
      cut(DROP, '#8ae0ff', {at: [x, y], size, shadow: 5});
  },
});
