// Sovereign of the Red Banner: an old queen leads her army into the morning, and looks back to see who follows. Evolved,
// she storms ahead: see sovereign_charge.mjs.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {armour, fur, holdingArm, neck, pauldron, queenHead, upperArm} from './sovereign.mjs';
import {storming} from './sovereign_charge.mjs';

const RED = '#c8283a';
const DEEP = '#6c1030';
const CLOAK = '#2e2c70';
const FOLD = '#5a58b8';

/** A soldier far away against the light, with a spear or a flag. */
function soldier(cut, next, tone) {
  const lean = next() * 0.16 - 0.04;
  const tall = 70 + next() * 46;
  const spear = cut.in({at: [13, 20], turn: lean});
  spear(stroke(xy([0, 40, 0, -tall]), 2.6) + `M0 ${-tall - 20}L5 ${-tall}H-5Z`, tone, flat);
  if (next() < 0.4)
    spear(
      `M0 ${4 - tall}C-16 ${-6 - tall} -26 ${14 - tall} -48 ${2 - tall}L-40 ${18 - tall}L-46 ${32 - tall}C-26 ${38 - tall} -14 ${24 - tall} 0 ${30 - tall}Z`,
      '#d8343c',
      flat,
    );
  cut('M-24 90C-26 34 -16 14 0 14C16 14 26 34 24 90Z' + circle(0, 0, 13, 15), tone, {shadow: 3});
  cut('M0 -12C-8 -30 -26 -26 -34 -14C-24 -18 -16 -10 -10 -4Z', next() < 0.5 ? '#d8343c' : tone, flat);
}

// The banner's pole, from the ground to its tip.
const POLE = xy([14, 560, 98, 14]);
const LEAN = Math.atan2(POLE[1][0] - POLE[0][0], POLE[0][1] - POLE[1][1]);
/** The place on the pole at a height. */
const onPole = (y) => [POLE[0][0] + (POLE[0][1] - y) * Math.tan(LEAN), y];

function drawPole(cut) {
  cut(stroke(POLE, 13), '#8a5432', {shadow: 8});
  cut('M0 -34L13 -6L0 10L-13 -6Z', GOLD, {shadow: 4, at: POLE[1], turn: LEAN});
}

/** It flies behind her head like a wave. */
function banner(cut) {
  cut('M94 34C150 -10 210 44 276 24C330 8 360 -14 420 -2V262C366 240 330 286 276 290C200 296 130 240 58 272Z', RED, {
    shadow: 14,
  });
  for (const fold of [
    'M156 12C128 90 122 180 138 254C160 258 180 264 200 272C172 190 178 90 204 24C188 18 172 12 156 12Z',
    'M300 16C336 80 340 190 306 284C326 278 342 264 358 256C380 180 372 70 342 2C328 6 314 12 300 16Z',
  ])
    cut(fold, DEEP, {alpha: 0.55, ...flat});
  cut(
    'M58 272C130 240 200 296 276 290C330 286 366 240 420 262V242C366 220 330 266 276 270C200 276 130 222 61 252Z',
    GOLD,
    {shadow: 3},
  );
}

/** The wind lifts her cloak. */
function cloak(cut) {
  cut('M280 308C316 300 350 336 404 308V560H300C318 480 318 400 280 308Z', CLOAK, {shadow: 14});
  for (const fold of [
    'M304 316C338 350 346 440 328 560H346C360 470 356 390 326 320Z',
    'M350 324C372 380 370 460 352 560H382C392 470 392 390 378 320Z',
  ])
    cut(fold, FOLD, {alpha: 0.6, ...flat});
  cut(ribbon(xy([280, 308, 310, 390, 316, 470, 302, 560]), 9, 9, 9), GOLD, {shadow: 6});
}

/** She calls her army to follow. */
function leading(cut, {isBare}) {
  if (!isBare) {
    banner(cut);
    drawPole(cut);
  }
  const face = queenHead(cut, {at: [190, 206], size: 1.34, turn: 0.13, mouth: 'grin', gaze: [0.5, 0.1]});
  face.behind();
  neck(cut, xy([206, 246, 218, 284, 226, 318]));
  if (!isBare) upperArm(cut, xy([164, 356, 124, 442]));
  armour(cut.in({at: [228, 318], turn: 0.04}));
  pauldron(cut.in({at: [164, 354], turn: 0.4, size: 1.1}));
  if (isBare) pauldron(cut.in({at: [292, 354], turn: -0.42, size: 0.94}));
  else {
    cloak(cut);
    holdingArm(cut, [124, 442], {at: onPole(334), turn: LEAN});
  }
  fur(cut, xy([166, 308, 200, 330, 246, 332, 296, 304]));
  face.front();
}

/** Her army at sunset. */
function army(cut, next) {
  const sun = [70, 330];
  cut(...shine(sun, 290, '#ffdc8c', 'e0'), {add: true, ...flat});
  cut(beams(next, sun, 620, 14, -2.4, 0.6, 0.035), '#ffe8a0', {alpha: 0.3, ...flat});
  for (const [y, size, apart, tone] of [
    [356, 0.4, 17, '#e2824a'],
    [382, 0.56, 24, '#b8563e'],
    [414, 0.78, 33, '#8c3440'],
    [456, 1.06, 44, '#64203a'],
  ]) {
    for (let x = -10 + next() * 10; x < 400; x += apart * (0.8 + next() * 0.5))
      soldier(cut.in({at: [x, y + next() * 8], size}), next, tone);
    cut(`M-10 ${y + 40 * size}H394V540H-10Z`, tone, flat);
  }
  cut(...shine(sun, 170, '#ffd88a', '90'), {add: true, ...flat});
}

/** The morning that she runs towards. */
function morning(cut, next) {
  cut(...shine([0, 350], 300, '#ffd870', 'b0'), {add: true, ...flat});
  cut(beams(next, [0, 350], 640, 14, -1.5, 0.5, 0.035), '#ffffff', {alpha: 0.2, ...flat});
  for (const [x, y, size, tone] of [
    [20, 366, 0.5, '#58a8a8'],
    [56, 372, 0.56, '#58a8a8'],
    [4, 400, 0.8, '#2c7488'],
    [62, 396, 0.76, '#2c7488'],
  ])
    soldier(cut.in({at: [x, y], size, turn: -0.2}), next, tone);
  cut('M-10 440C90 410 230 400 394 350V540H-10Z', '#24607c', {shadow: 6});
}

export default cardScene({
  face: {x: 186, y: 204, radius: 86},
  light: {tint: '#ffd68c', way: [-0.85, -0.35], strong: 1, wide: 3.6, shade: '#2a0c3c'},
  sky: ['#4a1c40', '#d8603a', '#ffd27a'],
  behind: army,
  hero: leading,
  before(cut, next) {
    const sparks = many(34, () => {
      const [x, y, size] = [next() * 384, 80 + next() * 420, 0.8 + next() * 1.8];
      return Math.hypot(x - 186, y - 204) < 94 ? '' : circle(x, y, size); // none on her face
    });
    cut(sparks, '#ffe6a0', {glow: 5, glowColor: '#ff9a3a'});
  },
  later: {
    face: {x: 202, y: 180, radius: 84},
    down: 30,
    light: {tint: '#fff2c0', way: [-0.85, -0.35], strong: 1, wide: 3.6, shade: '#12205c'},
    sky: ['#12488c', '#3aa0c8', '#fff0b0'],
    behind: morning,
    hero: storming,
    before() {},
  },
});
