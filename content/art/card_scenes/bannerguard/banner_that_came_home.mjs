// Banner That Came Home: a torn banner with a tired face leans in a doorway. Outside is snow, and inside wait a recruit
// with soup and a dog.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {FLAME, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {snow} from '../things.mjs';
import {CROWN} from './crown.mjs';
import {recruit, RED, WINE} from './things.mjs';

function waitingDog(cut) {
  const dog = cut.in({at: [62, 398], size: 1.05});
  dog('M-34 90C-40 40 -26 20 4 18C32 20 44 44 40 90Z', '#a8683f', {shadow: 9});
  dog('M-30 -8C-32 -44 34 -48 38 -12C52 -8 60 0 58 12C50 26 10 30 -8 26C-24 22 -30 10 -30 -8Z', '#b87848', {shadow: 8});
  dog('M-26 -30C-50 -32 -54 6 -42 18C-30 16 -22 0 -20 -16Z', '#7a4430', {shadow: 5});
  dog(circle(56, 0, 8, 7), INK, flat);
  dog(ribbon(xy([8, -14, 16, -22, 25, -15]), 2, 6, 2), INK, flat);
  dog('M26 20C30 38 46 36 44 18Z', '#f07a8a', {shadow: 3});
}

export default cardScene({
  face: {x: 206, y: 190, radius: 110},
  isFlat: true,
  light: {tint: '#ffdc9a', way: [0.8, 0.3], strong: 0.95, wide: 3.6, shade: '#1c0c3c'},
  sky: ['#1c2460', '#4a4a94', '#a888b8'],
  behind(cut, next) {
    // snow and footprints, seen through the door
    cut('M-10 330C60 300 130 320 260 290V440H-10Z', snow(290, 440), {shadow: 6});
    cut(
      many(8, (i) => circle(104 - i * 11, 400 - i * 13, 7 - i * 0.6, 4)),
      '#8a88b8',
      {alpha: 0.8, ...flat},
    );
    cut(
      many(40, () => circle(next() * 260, next() * 400, 1.4 + next() * 3)),
      '#ffffff',
      flat,
    );
    cut(rect(262, -20, 140, 580), '#7a3a3c', {shadow: 14});
    cut(rect(250, -20, 22, 580), '#c8844c', {shadow: 7});
    cut(...shine([370, 330], 270, '#ffb04a', 'd0'), {add: true, ...flat});
    cut(circle(344, 96, 26), '#ffe8a0', {glow: 30, glowColor: FLAME, ...flat});
    cut(stroke(xy([344, -10, 344, 70]), 4), '#3a1c2c', flat);
  },
  hero(cut) {
    const own = cut.in({at: [170, 196], turn: 0.1});
    own(stroke(xy([-2, -206, 6, 300]), 15), '#8a5238', {shadow: 9});
    own(stroke(xy([-118, -132, 122, -138]), 13), '#8a5238', {shadow: 7});
    own('M-2 -242L14 -214L-2 -190L-18 -214Z', GOLD, {shadow: 7});
    own(
      'M-108 -128L112 -134L108 -34L118 60L86 116L70 92L44 140L20 106L-6 150L-34 110L-58 138L-78 96L-110 120L-102 20Z',
      RED,
      {shadow: 15},
    );
    own('M-108 -128L-64 -129L-62 132L-78 96L-110 120L-102 20Z', WINE, {alpha: 0.5, ...flat});
    own(CROWN, '#fff0c0', {at: [4, -76], size: 0.76, shadow: 5});
    // two holes and a patch
    own(circle(-70, 60, 13, 16) + circle(86, -92, 10), '#2a2454', {shadow: 2});
    own(rect(56, 52, 40, 34, 4), '#4a7ab0', {turn: -0.1, shadow: 5});
    own(
      many(
        4,
        (i) => stroke(xy([58 + i * 11, 46, 58 + i * 11, 56]), 3) + stroke(xy([58 + i * 11, 82, 58 + i * 11, 92]), 3),
      ),
      '#fff0d0',
      flat,
    );
    // a tired face
    for (const s of [-1, 1]) {
      own(circle(s * 34 + 2, 4, 22, 22), '#fffaf0', {shadow: 4});
      own(circle(s * 34 + 4, 12, 9, 9), INK, flat);
      own(`M${s * 34 - 22} 6C${s * 34 - 18} -24 ${s * 34 + 22} -24 ${s * 34 + 26} 6Z`, '#a82438', {shadow: 4});
      own(circle(s * 60 + 2, 32, 14, 9), '#ff8a7a', {alpha: 0.6, ...flat});
    }
    own('M-16 38C-6 50 12 50 22 38C12 42 -6 42 -16 38Z', '#4a0c24', flat);
    own('M-118 -144C-90 -164 -40 -152 0 -158C50 -164 100 -158 122 -146C100 -136 -90 -130 -118 -144Z', '#ffffff', {
      shadow: 4,
    });
  },
  before(cut) {
    // the carpet
    cut('M-10 452H394V560H-10Z', '#6a3434', {shadow: 10});
    cut('M70 440H300L320 480H50Z', '#d8a050', {shadow: 7});
    cut(
      many(9, (i) => stroke(xy([64 + i * 30, 480, 62 + i * 30, 492]), 5)),
      '#f0c878',
      {shadow: 2},
    );
    recruit(cut, [318, 340], 1.16, {spear: false, mood: 'glad', look: [-1, -0.6]});
    const soup = cut.in({at: [272, 392]});
    soup('M-32 -12H32C30 16 14 26 0 26C-14 26 -30 16 -32 -12Z', '#4a8ac0', {shadow: 8});
    soup(circle(0, -12, 32, 9), '#ffb04a', {shadow: 2});
    for (const x of [-12, 8])
      soup(ribbon(xy([x, -20, x - 7, -38, x + 5, -56, x - 3, -74]), 3, 8, 6, 1), '#ffffff', {alpha: 0.75, ...flat});
    waitingDog(cut);
  },
});
