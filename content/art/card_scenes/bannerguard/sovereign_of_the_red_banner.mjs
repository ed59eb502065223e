// Sovereign of the Red Banner: an old queen raises her banner, and her shield protects a recruit. Evolved, she storms
// ahead: see sovereign_charge.mjs.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {armour, braid, fur, holdingArm, neck, pauldron, queenHead, upperArm} from './sovereign.mjs';
import {storming} from './sovereign_charge.mjs';
import {recruit} from './things.mjs';

const RED = '#c8283a';
const DEEP = '#6c1030';
const CLOAK = '#2e2c70';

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
const POLE = xy([310, 520, 365, 2]);
const leanOf = ([[x, y], [tipX, tipY]]) => Math.atan2(tipX - x, y - tipY);
/** The place on a pole at a height. */
const onPole = ([[x, y], [tipX, tipY]], at) => [x + ((y - at) / (y - tipY)) * (tipX - x), at];

function drawPole(cut, pole) {
  cut(stroke(pole, 13), '#8a5432', {shadow: 8});
  cut('M0 -34L13 -6L0 10L-13 -6Z', GOLD, {shadow: 4, at: pole[1], turn: leanOf(pole)});
}

function banner(cut) {
  cut(
    'M363 24C316 2 272 62 212 52C150 42 112 18 62 42C30 56 0 52 -20 42V250C10 276 50 262 92 248C140 234 172 264 222 264C272 262 300 222 342 222Z',
    RED,
    {shadow: 14},
  );
  for (const fold of [
    'M212 52C186 110 186 200 222 264C246 262 262 252 278 242C238 190 236 110 256 46Z',
    'M62 42C36 100 40 190 60 260C80 254 100 244 124 243C90 190 88 100 104 31Z',
  ])
    cut(fold, DEEP, {alpha: 0.55, ...flat});
  cut(
    'M342 222C300 222 272 262 222 264C172 264 140 234 92 248C50 262 10 276 -20 250V232C10 258 50 244 92 230C140 216 172 246 222 246C272 244 300 204 344 204Z',
    GOLD,
    {shadow: 3},
  );
  cut(star(98, 182, 40, 16, 5), '#ffe9b0', {shadow: 6});
}

function shield(cut, place) {
  const own = cut.in(place);
  own(circle(0, 0, 82, 86), GOLD, {shadow: 14});
  own(circle(0, 0, 72, 76), CLOAK, {shadow: 4});
  own(star(0, 0, 46, 19, 5), GOLD, {shadow: 6});
}

/** The recruit looks over her shield. */
function shelter(cut) {
  recruit(cut, [86, 322], 1.04, {skin: '#dfa872', look: [0.9, -0.9], spear: false, turn: 0.1});
  shield(cut, {at: [100, 434], turn: -0.08});
  for (const at of xy([56, 367, 122, 362])) cut(circle(...at, 11, 10), '#dfa872', {shadow: 4});
}

/** The wind lifts her cloak. */
function cloak(cut) {
  cut('M196 290C176 350 150 440 120 530H300C320 500 350 478 404 470V318C370 322 340 300 306 286Z', CLOAK, {shadow: 14});
  for (const fold of [
    'M300 290C340 330 366 340 404 344V384C362 384 330 350 300 290Z',
    'M296 300C320 370 350 404 404 416V450C350 440 312 400 296 300Z',
    'M286 320C300 400 320 440 340 474C326 480 314 490 304 506C290 450 284 400 286 320Z',
  ])
    cut(fold, '#5a58b8', {alpha: 0.6, ...flat});
  cut(ribbon(xy([292, 536, 312, 506, 346, 482, 410, 470]), 9, 9, 9), GOLD, {shadow: 6});
}

/** Her cloak lies over the shoulder and the raised arm. Only the glove is seen. */
function drape(cut) {
  cut(
    'M286 290C304 284 326 288 338 306C344 322 350 336 362 340C376 342 390 338 404 330V540H296C312 480 314 420 304 372C298 342 290 316 286 290Z',
    CLOAK,
    {shadow: 14},
  );
  for (const fold of [
    'M312 290C322 330 336 356 372 344C350 380 328 372 318 350C312 330 310 310 312 290Z',
    'M372 344C352 400 340 460 346 540H322C326 470 338 400 372 344Z',
    'M382 342C372 400 368 470 376 540H404V334Z',
  ])
    cut(fold, '#5a58b8', {alpha: 0.6, ...flat});
  cut(ribbon(xy([288, 292, 304, 348, 312, 410, 306, 480, 294, 540]), 8, 8, 8), GOLD, {shadow: 5});
}

function sheltering(cut, {isBare}) {
  if (!isBare) {
    banner(cut);
    drawPole(cut, POLE);
    cloak(cut);
  }
  const face = queenHead(cut, {
    at: [224, 204],
    size: 1.04,
    tilt: -0.1,
    turned: [-9, 2],
    gaze: [-0.8, 0.5],
    face: ['open', 'level', 'smile'],
  });
  face.behind();
  neck(cut, xy([234, 216, 246, 252, 250, 286]));
  if (!isBare) upperArm(cut, xy([190, 322, 150, 400]));
  pauldron(cut.in({at: [186, 322], turn: 0.4}));
  armour(cut.in({at: [250, 290]}));
  if (isBare) pauldron(cut.in({at: [312, 322], turn: -0.42, size: 0.94}));
  else {
    holdingArm(cut, [366, 398], {at: onPole(POLE, 262), turn: leanOf(POLE)});
    drape(cut);
    shelter(cut);
  }
  fur(cut, xy([192, 286, 222, 302, 262, 304, 302, 282]));
  braid(cut, xy([272, 208, 286, 232, 294, 260, 292, 286, 282, 308]));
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
  face: {x: 226, y: 192, radius: 70},
  light: {tint: '#ffd68c', way: [-0.85, -0.35], strong: 1, wide: 3.6, shade: '#2a0c3c'},
  sky: ['#4a1c40', '#d8603a', '#ffd27a'],
  behind: army,
  hero: sheltering,
  before(cut, next) {
    const sparks = many(34, () => {
      const [x, y, size] = [next() * 384, 80 + next() * 420, 0.8 + next() * 1.8];
      return Math.hypot(x - 226, y - 192) < 84 ? '' : circle(x, y, size); // none on her face
    });
    cut(sparks, '#ffe6a0', {glow: 5, glowColor: '#ff9a3a'});
  },
  later: {
    face: {x: 126, y: 150, radius: 70},
    down: 62,
    light: {tint: '#fff2c0', way: [-0.85, -0.35], strong: 1, wide: 3.6, shade: '#12205c'},
    sky: ['#12488c', '#3aa0c8', '#fff0b0'],
    behind: morning,
    hero: storming,
    before() {},
  },
});
