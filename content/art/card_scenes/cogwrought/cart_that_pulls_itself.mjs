// Cart That Pulls Itself: a cart with a face races downhill, and its horse is the passenger. Evolved, the road has
// ended, and the horse's parasol has become a parachute.
import {circle, rect, ring, stroke, xy} from '../../../lib/draw.mjs';
import {canopy, cloud} from '../backdrops.mjs';
import {flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {fir} from '../things.mjs';
import {BRICK, cogling, TEAL, wheel} from './things.mjs';

const COAT = '#b8683c';
const MANE = '#5a2838';

function parasol(own) {
  own(stroke(xy([96, 10, 84, -196]), 8), '#fff0d0', {shadow: 5});
  for (let i = 0; i < 6; i++) {
    const [from, to] = [-26 + i * 36, 10 + i * 36];
    own(`M84 -232L${from} -166Q${(from + to) / 2} -148 ${to} -166Z`, i % 2 ? '#fff8e8' : BRICK, {shadow: 6});
  }
  own(circle(84, -234, 8), GOLD, {shadow: 4});
}

function horse(own) {
  own('M20 20C20 -40 40 -76 80 -80C120 -76 130 -30 126 20Z', COAT, {shadow: 10});
  own(ribbon(xy([92, -92, 106, -58, 112, -10]), 24, 30, 16), MANE, {shadow: 6});
  own(ribbon(xy([74, -34, 62, -76, 48, -112]), 66, 54, 46), COAT, {shadow: 9});
  own(ribbon(xy([44, -28, 6, -44, -46, -62]), 28, 24, 18), COAT, {shadow: 8});
  own(ribbon(xy([-40, -60, -60, -67]), 22, 20), MANE, {shadow: 5});
  const itsHead = own.in({at: [34, -126], turn: 0.28, size: 1.06});
  itsHead('M32 -42L40 -78L54 -40Z', COAT, {shadow: 6});
  itsHead(
    'M-82 20C-86 -2 -58 -16 -34 -26C-14 -56 26 -60 46 -36C60 -10 50 26 28 40C4 46 -10 36 -34 42C-62 48 -80 40 -82 20Z',
    COAT,
    {shadow: 11},
  );
  itsHead('M-82 20C-86 -2 -66 -12 -48 -18C-38 2 -42 28 -48 44C-68 46 -80 38 -82 20Z', '#ffd8b8', {shadow: 4});
  itsHead(circle(-70, 6, 5, 6), MANE, flat);
  itsHead(ribbon(xy([-76, 28, -58, 34, -40, 26]), 2, 6, 2), MANE, flat);
  itsHead('M-30 -26H12C14 -4 2 4 -10 4C-24 4 -32 -8 -30 -26Z', INK, {shadow: 5});
  itsHead(stroke(xy([10, -20, 44, -14]), 5), INK, flat);
  itsHead('M-22 -20L-8 -20L-18 -6Z', '#ffffff', {alpha: 0.6, ...flat});
  itsHead('M-46 -40C-20 -66 50 -66 74 -34C40 -42 0 -42 -46 -40Z', '#ffd470', {shadow: 7});
  itsHead('M-16 -48C-14 -84 42 -84 46 -46C26 -52 4 -52 -16 -48Z', '#ffe49c', {shadow: 5});
}

/** isFalling: its eyes look down, and its mouth is wide open. */
function cart(own, isFalling) {
  own(stroke(xy([-110, 26, -196, 14]), 9), '#8a5a3c', {shadow: 6});
  own(ring(-194, -6, 33, 21), BRICK, {shadow: 8});
  own('M-128 -26H134L120 58H-108C-122 40 -130 10 -128 -26Z', TEAL, {shadow: 13});
  own(
    many(5, (i) => rect(-34 + i * 36, -20, 3, 74)),
    '#1c6470',
    flat,
  );
  own(rect(-136, -36, 278, 17, 6), '#ffd08a', {shadow: 7});
  for (const x of [-102, -64]) {
    own(circle(x, 2, 19, 21), '#fffaf0', {shadow: 4});
    own(circle(x - 7, isFalling ? 10 : 3, 8, 9), INK, flat);
    own(circle(x - 10, isFalling ? 6 : -1, 3), '#ffffff', flat);
  }
  own(circle(-86, 38, isFalling ? 14 : 9, isFalling ? 13 : 8), '#0c2c3c', flat);
  wheel(own, [-66, 74], 42, 10, GOLD, 0.2);
  wheel(own, [78, 74], 42, 10, GOLD, 0.5);
}

function parachute(cut) {
  const ropes = xy([16, 132, 112, 180, 272, 276, 368, 326]).map(([x, to]) => stroke(xy([x, 132, to, 346]), 3));
  cut(ropes.join(''), '#fff4dc', {shadow: 3});
  const tones = [BRICK, '#fff8e8', BRICK, '#fff8e8', BRICK, '#fff8e8'];
  canopy(cut, {top: 8, hem: 134, from: 6, to: 378, tones, bow: 24});
}

export default cardScene({
  face: {x: 214, y: 190, radius: 76},
  isFlat: true,
  light: {tint: '#fff4b8', way: [-0.75, -0.6], strong: 0.95, wide: 3.8, shade: '#241c5c'},
  sky: ['#2f88d8', '#98dcf0', '#fff0b8'],
  behind(cut) {
    cut(...shine([50, 130], 230, '#fff8c0', 'f0'), {add: true, ...flat});
    cut('M-10 540V380C60 330 110 300 180 330C260 290 330 220 394 230V540Z', '#8ac8b8', {shadow: 6});
    for (const [x, y, size] of xy([372, 268, 330, 292, 386, 300]).map(([x, y], i) => [x, y, 26 + i * 4]))
      cut(fir(x, y, size), '#2c8a7c', {shadow: 6});
    cut('M-10 540V478C120 440 260 380 394 300V540Z', '#6ab468', {shadow: 8});
    cut('M-10 540V500C120 460 270 400 394 326V420C280 470 180 500 120 540Z', '#f4d098', {shadow: 5});
  },
  hero(cut) {
    const own = cut.in({at: [218, 338], turn: -0.3, size: 0.98});
    parasol(own);
    horse(own);
    cart(own, false);
  },
  before(cut, next) {
    cogling(cut, {at: [60, 196], size: 0.74, turn: -0.5, gaze: [3, 4]});
    const wind = many(9, () =>
      stroke(
        [
          [290 + next() * 40, 0],
          [380 + next() * 40, -30],
        ].map(([x, y]) => [x, y + 440 - next() * 8]),
        3,
      ),
    );
    cut(wind, '#ffffff', {alpha: 0.6, ...flat});
    for (let i = 0; i < 9; i++)
      cut(circle(200 + i * 22, 462 - i * 12 + next() * 14, 12 + next() * 12), '#ffe8c0', {shadow: 6});
  },
  later: {
    face: {x: 218, y: 232, radius: 70},
    light: {tint: '#ffe0b0', way: [-0.8, -0.5], strong: 1, wide: 3.8, shade: '#2a1058'},
    sky: ['#3c2c90', '#d8608c', '#ffc07a'],
    behind(cut, next) {
      cut(...shine([40, 330], 280, '#ffe0a0', 'f0'), {add: true, ...flat});
      cut(circle(40, 340, 44), '#fff4c8', {glow: 36, glowColor: '#ff9a5a', ...flat});
      cloud(cut, [350, 260], 0.9, '#f0a0b8');
      cloud(cut, [30, 240], 0.7, '#f0a0b8');
      cut('M-10 540V430C80 390 160 440 240 416C310 396 350 410 394 396V540Z', '#7a3c84', {shadow: 8});
      for (let i = 0; i < 12; i++) cut(fir(10 + i * 33, 452 + next() * 20, 15 + next() * 8), '#4a2468', {shadow: 4});
    },
    hero(cut) {
      const own = cut.in({at: [230, 372], turn: 0.07, size: 0.9});
      horse(own);
      cart(own, true);
    },
    before(cut) {
      parachute(cut);
      cogling(cut, {
        at: [60, 402],
        size: 0.66,
        turn: 0.3,
        mood: 'awed',
        gaze: [0, 8],
        legs: 'M-8 -48L-10 -84H2L8 -48Z',
      });
    },
  },
});
