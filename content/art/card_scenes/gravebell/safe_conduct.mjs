// Safe Conduct: a child holds up a pass that all the monsters have signed, and two of them let it through.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {FLAME, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {GHOST_LIGHT, lantern} from './things.mjs';

const monster = (cut, {tone, horns, ...place}) => {
  const own = cut.in(place);
  own('M-90 330C-110 160 -96 40 -30 10C40 -16 96 40 92 130C90 220 80 280 80 330Z', tone, {shadow: 14});
  own(horns, '#f0e0c8', {shadow: 7});
  for (const x of [-22, 34]) {
    own(circle(x, 84, 23, 25), '#fff8d0', {glow: 8, glowColor: GHOST_LIGHT, shadow: 4});
    own(circle(x + 8, 94, 9, 13), INK, flat);
    own(`M${x - 27} 78C${x - 20} 48 ${x + 20} 48 ${x + 27} 78Z`, tone, {shadow: 4});
  }
  own(ribbon(xy([-30, 134, 6, 148, 44, 132]), 4, 9, 4), INK, flat);
  own('M-18 140L-10 162L-4 146ZM16 147L24 164L30 142Z', '#ffffff', {shadow: 2});
};

function signedPass(cut) {
  const pass = cut.in({at: [192, 190], turn: -0.04, size: 1.16});
  pass('M-84 -46C-40 -56 40 -38 84 -48L86 44C40 54 -40 36 -86 46Z', '#fff6d8', {glow: 40, glowColor: FLAME});
  pass(stroke(xy([-54, -28, 54, -28]), 8), '#c83050', flat);
  // the signatures
  for (let i = 0; i < 8; i++) {
    const [x, y] = [-66 + (i % 4) * 32, -6 + Math.floor(i / 4) * 24];
    pass(
      ribbon(xy([x, y, x + 5, y - 9, x + 10, y + 4, x + 15, y - 7, x + 23, y]), 2.6, 3, 2),
      ['#3a6ab0', '#2a9a6a', '#c8503c', '#7a3a9c'][i % 4],
      flat,
    );
  }
  pass(circle(62, 22, 17), '#d8304a', {shadow: 5});
  pass('M62 30C50 20 54 10 62 17C70 10 74 20 62 30Z', '#ffd0c8', flat);
}

export default cardScene({
  face: {x: 192, y: 270, radius: 70},
  isFlat: true,
  light: {tint: '#ffe4a0', way: [0, 0.95], strong: 0.95, wide: 3.4, shade: '#0c0834'},
  sky: ['#120c34', '#2c1c5c', '#5a3a84'],
  behind(cut, next) {
    cut(...shine([192, 250], 260, '#ffc870', 'c0'), {add: true, ...flat});
    for (const [x, lean] of xy([40, 20, 344, -20, 150, -8, 240, 10]))
      cut(
        ribbon(xy([x, 420, x + lean, 200, x + lean * 2, -20]), 30, 22, 12) +
          ribbon(xy([x + lean, 170, x + lean - 34, 110, x + lean - 30, 60]), 12, 8, 2),
        '#1c1448',
        {shadow: 6},
      );
    cut(
      many(9, () => circle(next() * 384, next() * 160, 1 + next() * 2)),
      '#ffffff',
      flat,
    );
  },
  hero(cut) {
    monster(cut, {
      at: [74, 120],
      turn: 0.2,
      size: 0.98,
      tone: '#3a6a8c',
      horns: 'M-52 30C-96 10 -100 -30 -84 -58C-70 -30 -48 -18 -22 -6ZM52 4C80 -28 74 -62 56 -80C54 -52 40 -32 22 -14Z',
    });
    monster(cut, {
      at: [312, 112],
      turn: -0.2,
      size: 1,
      flip: -1,
      tone: '#7a3a6c',
      horns: 'M-30 10L-44 -44L-8 -4ZM6 -6L10 -64L34 -2ZM46 14L70 -32L70 34Z',
    });
    // the hats that they have taken off
    for (const [x, y, turn, tone] of [
      [98, 398, -0.3, '#2a1c4c'],
      [304, 404, 0.3, '#8a2c44'],
    ]) {
      const own = cut.in({at: [x, y], turn, size: 1.1});
      own('M-46 6C-20 -6 20 -6 46 6C20 18 -20 18 -46 6Z', tone, {shadow: 8});
      own('M-28 4V-46C-10 -54 10 -54 28 -46V4C10 10 -10 10 -28 4Z', tone, {shadow: 5});
      own('M-28 -6C-10 0 10 0 28 -6V-18C10 -12 -10 -12 -28 -18Z', GOLD, {shadow: 3});
    }
  },
  before(cut) {
    cut('M150 560L168 380H216L250 560Z', '#8a6a94', {shadow: 5});
    const own = cut.in({at: [192, 308], size: 1.3});
    own('M-44 112C-46 56 -30 36 0 34C30 36 46 56 44 112Z', '#2f9a8a', {shadow: 10});
    own(
      ribbon(xy([-34, 54, -58, 0, -40, -62]), 20, 16, 14) + ribbon(xy([34, 54, 58, 0, 40, -62]), 20, 16, 14),
      '#2f9a8a',
      {shadow: 7},
    );
    own(circle(0, 0, 38, 38), '#f0c8a4', {shadow: 8});
    own('M-43 6C-50 -54 50 -54 43 6C32 -14 14 -26 0 -26C-14 -26 -32 -14 -43 6Z', '#f0b43a', {shadow: 6});
    own(circle(-14, 6, 5.6, 8) + circle(14, 6, 5.6, 8), INK, flat);
    own(circle(-16, 2, 2.2) + circle(12, 2, 2.2), '#ffffff', flat);
    own(circle(-25, 17, 7, 5) + circle(25, 17, 7, 5), '#f0605e', {alpha: 0.5, ...flat});
    own('M-9 18C-4 26 4 26 9 18C4 21 -4 21 -9 18Z', '#8a2438', flat);
    signedPass(cut);
    own(circle(-41, -68, 11) + circle(41, -68, 11), '#f0c8a4', {shadow: 4});
    lantern(cut, [34, 436], 0.9);
    lantern(cut, [352, 436], 0.9);
  },
});
