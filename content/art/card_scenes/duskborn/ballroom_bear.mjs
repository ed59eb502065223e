// Ballroom Bear: a masked bear dances with a knight. Evolved, she turns out to be an acrobat, and leaps over it.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {beams, FLAME, flat, GOLD, INK, many, ribbon} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {confetti, soldiersHead} from './things.mjs';

const FUR = '#9a5c3c';

function tailcoat(cut) {
  cut('M-96 330C-120 200 -90 84 0 76C90 84 120 200 96 330Z', FUR, {shadow: 14});
  cut('M-70 92C-40 120 40 120 70 92C96 150 100 230 92 340H40L8 170L-30 340H-92C-100 230 -96 150 -70 92Z', '#2a2468', {
    shadow: 9,
  });
  cut('M-22 100L0 128L22 100L16 230H-16Z', '#fffaf0', {shadow: 4});
  cut('M-30 96L0 110L30 96L28 128L0 114L-28 128Z', '#e8304a', {shadow: 5});
  cut(
    many(3, (i) => circle(0, 142 + i * 26, 5)),
    GOLD,
    {shadow: 2},
  );
}

function bearsHead(cut, isGlad = false) {
  for (const s of [-1, 1]) {
    cut(circle(s * 60, -60, 25), FUR, {shadow: 7});
    cut(circle(s * 60, -58, 13), '#e8a88a', {shadow: 2});
  }
  cut(circle(0, 0, 82, 76), '#a8683f', {shadow: 12});
  cut(circle(0, 30, 38, 31), '#f4d4a8', {shadow: 4});
  cut('M-15 14C-8 5 8 5 15 14C11 29 -11 29 -15 14Z', INK, {shadow: 3});
  cut(
    isGlad ? 'M-18 44C-6 50 6 50 18 44C14 62 -14 62 -18 44Z' : ribbon(xy([-14, 44, 0, 52, 14, 44]), 3, 6, 3),
    '#6a1430',
    flat,
  );
  // its mask
  cut(
    'M-72 -22C-50 -48 -18 -42 0 -28C18 -42 50 -48 72 -22C68 12 26 18 4 2C0 0 0 0 -4 2C-26 18 -68 12 -72 -22Z',
    '#e8304a',
    {shadow: 6},
  );
  for (const s of [-1, 1]) cut(ribbon(xy([s * 18, -8, s * 34, -20, s * 50, -8]), 3, 8, 3), '#fffaf0', flat);
  cut(
    many(5, (i) => circle(-56 + i * 28, i % 2 ? -36 : -38, 4)),
    GOLD,
    {shadow: 2},
  );
}

function ballroom(cut, next) {
  cut(beams(next, [300, -40], 640, 4, 1.5, 2.4, 0.08), '#fff2d0', {alpha: 0.4, ...flat});
  for (const x of [24, 124, 260, 360]) {
    cut(`M${x - 34} 330V130C${x - 34} 70 ${x + 34} 70 ${x + 34} 130V330Z`, '#4a1c5c', {shadow: 7});
    cut(`M${x - 26} 322V132C${x - 26} 84 ${x + 26} 84 ${x + 26} 132V322Z`, '#ffc88a', {
      glow: 12,
      glowColor: FLAME,
      ...flat,
    });
  }
  cut('M-10 390C100 366 280 366 394 390V560H-10Z', '#6a2c54', {shadow: 8});
  cut(circle(192, 446, 170, 34), '#ffd0a8', {alpha: 0.4, ...flat});
  cut(
    many(16, () => circle(next() * 384, next() * 330, 2 + next() * 4)),
    '#fff0c8',
    {glow: 8, ...flat},
  );
}

function dancing(cut, {isBare}) {
  const own = cut.in({at: [168, 160], turn: -0.08});
  if (!isBare) tailcoat(own);
  bearsHead(own);
}

const SHIRT = '#ff5c9c';
const SLEEVES = '#ffd84c';
const HAIR = '#8c4424';

/** The knight's head, with a feather in her hair */
function partnersHead(own, mood) {
  own(ribbon(xy([10, -52, 30, -92, 78, -88]), 14, 24, 8), '#f0344c', {shadow: 5});
  own(circle(0, -10, 50, 52), HAIR, {shadow: 7});
  soldiersHead(own, {mood, isBald: true});
  own('M-46 2C-52 -66 52 -66 46 2C36 -26 4 -34 -16 -32C-30 -28 -40 -16 -46 2Z', HAIR, {shadow: 4});
}

/** The knight in the bear's arms, her sword on the floor, and notes in the air. */
function dancePartner(cut) {
  const knight = cut.in({at: [292, 300], size: 1.08, turn: 0.1});
  knight('M-58 130C-58 70 -40 42 0 40C40 42 58 70 58 130Z', SHIRT, {shadow: 10});
  partnersHead(knight, 'glad');
  cut(ribbon(xy([84, 262, 40, 210, 60, 140]), 56, 48, 42), '#38308a', {shadow: 11});
  cut(circle(62, 130, 28), FUR, {shadow: 7});
  cut(ribbon(xy([238, 268, 260, 350, 320, 374]), 58, 52, 48), '#38308a', {shadow: 11});
  cut(circle(330, 378, 29, 26), FUR, {shadow: 7});
  const sword = cut.in({at: [330, 462], turn: 1.5});
  sword('M-7 0L-7 -90L0 -112L7 -90L7 0Z', '#e8eefc', {shadow: 6});
  sword(rect(-20, -4, 40, 9, 4), GOLD, {shadow: 4});
  for (const [x, y, size] of [
    [30, 60, 1.2],
    [326, 66, 1],
    [352, 214, 0.8],
  ]) {
    const note = cut.in({at: [x, y], size, turn: 0.1});
    note(circle(-8, 16, 9, 7) + stroke(xy([0, 16, 0, -18, 16, -10]), 4.4), '#fff6c8', {
      glow: 10,
      glowColor: FLAME,
      ...flat,
    });
  }
}

/** She leaps by herself, with a ribbon. Her hips are at 0, 0. */
function acrobat(cut) {
  cut(ribbon(xy([74, -124, 120, -140, 136, -96, 104, -70, 136, -36, 168, -50]), 5, 11, 12, 11, 11, 3), '#ff6ab0', {shadow: 5}); // prettier-ignore
  for (const [s, up, tone] of [
    [-1, 10, '#18a89c'],
    [1, -8, '#20c4b4'],
  ]) {
    cut(ribbon(xy([s * 100, up, s * 136, up - 6]), 18, 5), '#f0344c', {shadow: 4});
    cut(ribbon(xy([s * 8, 4, s * 56, 16, s * 108, up]), 32, 28, 18), tone, {shadow: 6});
    cut(circle(s * 74, -124, 11), '#f0c0a0', {shadow: 4});
    cut(ribbon(xy([s * 18, -56, s * 50, -84, s * 70, -114]), 22, 19, 16), SLEEVES, {shadow: 6});
  }
  cut('M-27 -66C-10 -74 10 -74 27 -66C28 -40 18 -20 24 4H-24C-18 -20 -28 -40 -27 -66Z', SHIRT, {shadow: 8});
  cut('M-22 -10C-8 -16 8 -16 22 -10C44 0 58 14 62 26C36 18 20 30 0 24C-20 30 -36 18 -62 26C-58 14 -44 0 -22 -10Z', SLEEVES, {shadow: 6}); // prettier-ignore
  partnersHead(cut.in({at: [0, -92], size: 0.66}), 'glad');
}

/** Its paws are open below her. */
function catching(cut, {isBare}) {
  const own = cut.in({at: [196, 284], size: 0.82});
  if (!isBare) {
    tailcoat(own);
    acrobat(cut.in({at: [192, 160], size: 0.96, turn: -0.05}));
    for (const s of [-1, 1]) {
      cut(ribbon(xy([196 + s * 62, 366, 196 + s * 136, 330, 196 + s * 130, 246]), 54, 50, 40), '#38308a', {shadow: 11});
      const paw = cut.in({at: [196 + s * 130, 230], turn: s * 0.16});
      paw(circle(-20, -20, 11) + circle(0, -28, 11) + circle(20, -20, 11), FUR, {shadow: 4});
      paw(circle(0, 0, 28, 26), FUR, {shadow: 5});
      paw(circle(0, 4, 14, 11) + circle(-18, -19, 5) + circle(0, -26, 5) + circle(18, -19, 5), '#f0b090', flat);
    }
  }
  bearsHead(own, true);
}

/** A stage with a spotlight. */
function stage(cut, next) {
  cut('M130 -60H250L390 540H-6Z', '#d8f8ff', {alpha: 0.4, ...flat});
  cut('M160 -60H220L320 540H64Z', '#ffffff', {alpha: 0.3, ...flat});
  for (const s of [-1, 1]) {
    const curtain = cut.in({at: [192, 0], flip: s});
    curtain('M210 -60H120C126 120 116 260 150 430L210 460Z', '#284ca8', {shadow: 13});
    curtain('M176 -60H152C158 140 150 280 176 440L186 444C170 300 178 140 176 -60Z', '#14286c', {alpha: 0.7, ...flat});
  }
  cut('M-10 430C100 406 280 406 394 430V560H-10Z', '#1c2c74', {shadow: 8});
  cut(circle(192, 470, 150, 34), '#e0fbff', {alpha: 0.6, ...flat});
  confetti(cut, next, ['#ffe080', '#ff7a9a', '#ffffff'], {count: 12, low: 440});
}

export default cardScene({
  face: {x: 168, y: 152, radius: 80},
  light: {tint: '#ffdcb0', way: [0.4, -0.9], strong: 0.95, wide: 3.6, shade: '#1c0838'},
  sky: ['#3a1450', '#7a2c6c', '#e07a7c'],
  behind: ballroom,
  hero: dancing,
  before: dancePartner,
  later: {
    face: {x: 196, y: 278, radius: 72},
    down: 24,
    light: {tint: '#e8fcff', way: [0, -0.95], strong: 1, wide: 3.6, shade: '#0c0c44'},
    sky: ['#0c1450', '#1c4094', '#4a98d0'],
    behind: stage,
    hero: catching,
    before() {},
  },
});
