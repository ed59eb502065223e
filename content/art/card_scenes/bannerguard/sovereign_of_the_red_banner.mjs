// Sovereign of the Red Banner: an old queen leads her army into the morning, and looks back to see who follows. Evolved,
// a storm lifts her off the ground: see sovereign_in_the_storm.mjs.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {crown, fur, holdingArm, neck, queenHead, ROBE, STEEL, upperArm} from './sovereign.mjs';
import {inTheStorm, withHerArmy} from './sovereign_in_the_storm.mjs';
import {recruit} from './things.mjs';

const RED = '#c8283a';
const DEEP = '#6c1030';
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
  cut(
    'M94 34C150 -10 210 44 276 24C330 8 380 -20 440 6C500 30 540 20 590 -14L556 110L610 236C540 270 500 230 440 236C366 240 330 286 276 290C200 296 130 240 58 272Z',
    RED,
    {shadow: 14},
  );
  for (const fold of [
    'M156 12C128 90 122 180 138 254C160 258 180 264 200 272C172 190 178 90 204 24C188 18 172 12 156 12Z',
    'M300 16C336 80 340 190 306 284C326 278 342 264 358 256C380 180 372 70 342 2C328 6 314 12 300 16Z',
  ])
    cut(fold, DEEP, {alpha: 0.55, ...flat});
  cut(star(490, 122, 44, 18, 5), '#ffe9b0', {shadow: 6});
  cut(
    ribbon(xy([58, 266, 130, 254, 210, 286, 290, 280, 360, 246, 440, 230, 520, 244, 610, 232]), 12, 13, 13, 13),
    GOLD,
    {shadow: 3},
  );
}

/** It is open over her breastplate. */
function robe(cut) {
  cut('M150 318C120 350 104 430 96 560H330C336 470 330 350 286 312C250 300 190 300 150 318Z', ROBE, {shadow: 14});
  for (const way of [xy([290, 340, 312, 430, 306, 560]), xy([262, 330, 284, 430, 276, 560])])
    cut(ribbon(way, 1, 9, 14), FOLD, {alpha: 0.6, ...flat});
  cut('M192 320C176 400 170 480 170 560H254C256 480 252 400 238 320Z', STEEL, {shadow: 6});
  for (const way of [xy([192, 320, 174, 420, 168, 560]), xy([238, 320, 254, 420, 256, 560])])
    cut(ribbon(way, 12, 12), GOLD, {shadow: 4});
  cut(star(212, 396, 25, 11, 5), RED, {shadow: 4});
}

/** She calls her army to follow. */
function leading(cut, {isBare}) {
  if (!isBare) {
    banner(cut);
    drawPole(cut);
  }
  const look = {gaze: [-0.5, 0.1], mouth: 'smile', lid: 'proud'};
  const face = queenHead(cut, {at: [206, 216], size: 1.26, turn: 0.06, turned: [-10, 2], look});
  face.behind();
  robe(cut);
  if (!isBare) {
    upperArm(cut, xy([150, 350, 122, 426]));
    holdingArm(cut, [122, 426], {at: onPole(346), turn: LEAN});
  }
  neck(cut, xy([208, 262, 211, 280, 213, 298]));
  fur(cut, xy([136, 322, 172, 306, 212, 314, 254, 304, 292, 318]));
  face.front();
  crown(cut.in({at: [218, 124], size: 1.1, turn: 0.12}));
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

/** A windy morning. */
function storm(cut, next) {
  cut(...shine([0, 350], 300, '#ffd870', 'b0'), {add: true, ...flat});
  cut(beams(next, [0, 350], 640, 14, -1.5, 0.5, 0.035), '#ffffff', {alpha: 0.2, ...flat});
  for (const way of [
    xy([396, 196, 300, 176, 200, 212, 100, 190, -12, 214]),
    xy([396, 336, 290, 352, 180, 326, 60, 356, -12, 340]),
    xy([396, 376, 330, 366, 250, 384]),
  ])
    cut(ribbon(way, 1, 8, 7, 1), '#ffffff', {alpha: 0.8, ...flat});
  cut('M-10 440C90 410 230 400 394 380V540H-10Z', '#24607c', {shadow: 6});
}

export default cardScene({
  face: {x: 200, y: 216, radius: 76},
  light: {tint: '#ffd68c', way: [-0.85, -0.35], strong: 1, wide: 3.6, shade: '#2a0c3c'},
  sky: ['#4a1c40', '#d8603a', '#ffd27a'],
  behind: army,
  hero: leading,
  before(cut, next) {
    const sparks = many(34, () => {
      const [x, y, size] = [next() * 384, 80 + next() * 420, 0.8 + next() * 1.8];
      return Math.hypot(x - 206, y - 216) < 94 ? '' : circle(x, y, size); // none on her face
    });
    cut(sparks, '#ffe6a0', {glow: 5, glowColor: '#ff9a3a'});
  },
  later: {
    face: {x: 212, y: 188, radius: 76},
    down: 24,
    light: {tint: '#fff2c0', way: [-0.85, -0.35], strong: 1, wide: 3.6, shade: '#12205c'},
    sky: ['#12488c', '#3aa0c8', '#fff0b0'],
    behind: storm,
    hero: inTheStorm,
    before(cut) {
      recruit(cut, [226, 384], 0.9, {mood: 'oh', look: [-0.9, -0.3], spear: false});
      recruit(cut, [294, 394], 0.9, {mood: 'oh', look: [-1, -0.3], skin: '#dfa872', spear: false});
    },
    // beside the card, there is room for her army
    aftermath: {face: {x: 332, y: 188, radius: 54}, draw: withHerArmy},
  },
});
