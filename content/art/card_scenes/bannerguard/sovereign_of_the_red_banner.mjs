// Sovereign of the Red Banner: a queen in armour holds a red banner before her army. Evolved, she storms ahead with it,
// and loses her crown.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {armour, armoured, crown, ermine, features, fringe, gauntlet, HAIR, LIGHT_HAIR, shoulder} from './sovereign.mjs';

const RED = '#c62f3a';
const DEEP = '#7c1730';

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

// The banner's pole, from the ground to its tip. It leans a little outwards.
const POLE = [
  [296, 560],
  [346, 30],
];
// The same when she runs: the banner pulls it back, so she needs both hands.
const HEAVY_POLE = [
  [212, 560],
  [66, 26],
];
const leanOf = ([[x, y], [tipX, tipY]]) => Math.atan2(tipX - x, y - tipY);
/** The place on a pole at a height. */
const onPole = ([[x, y], [tipX, tipY]], at) => [x + ((y - at) / (y - tipY)) * (tipX - x), at];

function drawPole(cut, pole) {
  cut(stroke(pole, 11), '#7a4a30', {shadow: 7});
  cut('M0 -34L13 -6L0 10L-13 -6Z', GOLD, {shadow: 4, at: pole[1], turn: leanOf(pole)});
}

/** The wind carries the banner back behind her. */
function banner(cut) {
  cut(
    'M342 66C300 40 262 96 212 92C160 88 128 60 76 76C42 86 18 84 -20 74L-20 292C22 304 44 282 84 280C134 278 160 306 204 292C250 276 276 236 324 250Z',
    RED,
    {shadow: 14},
  );
  for (const fold of [
    'M212 92C186 140 184 230 204 292C226 284 240 270 254 258C226 214 224 140 240 88Z',
    'M76 76C50 124 56 226 84 280C106 278 122 284 138 290C104 236 102 136 112 68Z',
  ])
    cut(fold, DEEP, {alpha: 0.5, ...flat});
  cut(
    'M324 250C276 236 250 276 204 292C160 306 134 278 84 280C44 282 22 304 -20 292V274C22 286 44 264 84 262C134 260 160 288 204 274C250 258 278 220 326 232Z',
    GOLD,
    {shadow: 3},
  );
  cut(star(282, 184, 36, 14.6, 5), '#ffe9b0', {shadow: 5, turn: 0});
}

/** Her cloak and hair, which the wind carries back. */
function behindHer(cut, head) {
  cut('M112 292C70 300 44 346 -20 344V540H270C280 440 262 340 232 290Z', DEEP, {shadow: 14});
  cut('M104 306C84 352 50 388 -20 396V430C60 420 100 374 118 316Z', RED, {shadow: 6});
  head('M-50 -44C-58 -100 62 -100 60 -36C70 4 74 40 62 66C30 84 -20 80 -40 56C-54 20 -54 -10 -50 -44Z', HAIR, {
    shadow: 3,
  });
  for (const [way, tone] of [
    [xy([150, 150, 100, 150, 62, 190, 4, 176]), LIGHT_HAIR],
    [xy([130, 176, 92, 196, 66, 238, 16, 236]), HAIR],
    [xy([128, 210, 98, 240, 80, 282, 34, 292]), LIGHT_HAIR],
    [xy([134, 236, 112, 270, 104, 306, 76, 326]), HAIR],
  ])
    cut(ribbon(way, 40, 36, 22, 2), tone, {shadow: 3});
}

/** The cloak covers her other arm. */
function cloak(cut) {
  cut('M112 294C78 306 58 336 50 384C42 436 52 490 40 540H150C166 470 172 380 158 300Z', RED, {shadow: 12});
  for (const fold of [
    'M96 312C76 360 78 440 70 540H92C96 450 92 370 108 306Z',
    'M134 302C124 370 128 460 116 540H134C146 460 148 380 146 302Z',
  ])
    cut(fold, DEEP, {alpha: 0.5, ...flat});
  cut(ribbon(xy([154, 304, 166, 380, 160, 470, 146, 548]), 8, 9, 9, 9), GOLD, {shadow: 5});
}

function standing(cut, isBare) {
  const head = cut.in({at: [166, 212], size: 1.1, flip: -1, turn: 0.05});
  if (!isBare) banner(cut);
  behindHer(cut, head);
  armour(cut.in({at: [176, 304], turn: 0.07}));
  if (!isBare) {
    const grip = onPole(POLE, 300);
    armoured(cut, [252, 318], [298, 398], grip);
    drawPole(cut, POLE);
    gauntlet(cut.in({at: grip, turn: leanOf(POLE), size: 1.1, flip: -1}), [14, 20]);
  }
  shoulder(cut.in({at: [250, 310], flip: -1, turn: 0.1, size: 1.16}));
  cloak(cut);
  ermine(
    cut,
    xy([78, 312, 116, 288, 172, 306, 226, 284, 262, 292]),
    Array.from({length: 7}, (_, i) => [92 + i * 26, 300 - (i % 2) * 8]),
  );
  features(head);
  fringe(head);
  crown(head);
}

/** The banner streams back over her head. */
function stormingBanner(cut) {
  const [top, low] = [onPole(HEAVY_POLE, 56), onPole(HEAVY_POLE, 214)];
  const edge = `C150 226 186 164 250 176C310 188 340 226 410 190`;
  cut(
    `M${top.join(' ')}C120 20 170 84 236 60C300 36 340 70 410 34V190C340 226 310 188 250 176C186 164 150 226 ${low.join(' ')}Z`,
    RED,
    {shadow: 14},
  );
  cut('M152 60C134 104 140 160 168 196C186 186 200 176 222 174C190 140 186 100 196 66Z', DEEP, {alpha: 0.5, ...flat});
  cut('M300 54C284 90 286 150 310 194C326 200 340 204 352 206C326 160 322 104 338 58Z', DEEP, {alpha: 0.5, ...flat});
  cut(
    `M${low.join(' ')}${edge}V174C340 210 310 172 250 160C186 148 150 210 ${onPole(HEAVY_POLE, 198).join(' ')}Z`,
    GOLD,
    {shadow: 3},
  );
  cut(star(146, 118, 30, 12, 5), '#ffe9b0', {shadow: 5, turn: 0});
}

const FLYING_HAIR = [
  [xy([236, 172, 292, 160, 330, 196, 396, 176]), LIGHT_HAIR],
  [xy([258, 200, 304, 208, 336, 244, 392, 230]), HAIR],
  [xy([262, 236, 300, 252, 326, 290, 376, 282]), LIGHT_HAIR],
  [xy([256, 262, 286, 290, 306, 314, 344, 322]), HAIR],
];

function storming(cut, isBare) {
  const head = cut.in({at: [222, 246], size: 1.02, turn: -0.1});
  if (!isBare) stormingBanner(cut);
  // cloak and hair fly
  cut('M180 330C260 300 330 330 410 300V560H230C210 480 190 400 180 330Z', DEEP, {shadow: 14});
  cut('M270 330C320 340 360 336 410 322V380C360 392 310 380 276 352Z', RED, {shadow: 6});
  head('M-44 -44C-50 -96 60 -104 62 -36C74 4 70 40 56 60C30 76 -14 70 -34 50Z', HAIR, {shadow: 3});
  if (!isBare) FLYING_HAIR.forEach(([way, tone]) => cut(ribbon(way, 42, 38, 24, 2), tone, {shadow: 3}));
  armour(cut.in({at: [226, 332], turn: -0.14}));
  if (!isBare) {
    const [high, low] = [onPole(HEAVY_POLE, 232), onPole(HEAVY_POLE, 400)];
    armoured(cut, [160, 346], [66, 372], high);
    drawPole(cut, HEAVY_POLE);
    armoured(cut, [298, 346], [282, 440], low);
    const turn = leanOf(HEAVY_POLE);
    gauntlet(cut.in({at: high, turn, size: 1.1}), [-14, 20]);
    gauntlet(cut.in({at: low, turn, size: 1.1, flip: -1}), [-14, 20]);
  }
  shoulder(cut.in({at: [156, 340], turn: -0.2, size: 1.1}));
  shoulder(cut.in({at: [298, 338], flip: -1, turn: 0.1, size: 1.16}));
  ermine(
    cut,
    xy([146, 330, 180, 314, 228, 334, 276, 312, 310, 318]),
    Array.from({length: 6}, (_, i) => [164 + i * 25, 326 - (i % 2) * 8]),
  );
  features(head, {isCalling: true});
  fringe(head);
  crown(isBare ? head : cut.in({at: [266, 172], turn: 0.34, size: 0.84})); // battles show no more than her head
}

/** Her army at sunset. */
function army(cut, next) {
  cut(...shine([318, 322], 270, '#ffdc8c', 'd0'), {add: true, ...flat});
  cut(beams(next, [318, 322], 620, 14, 2.2, 5.4, 0.035), '#ffe8a0', {alpha: 0.3, ...flat});
  for (const [y, size, apart, tone] of [
    [336, 0.4, 17, '#e2824a'],
    [362, 0.56, 24, '#b8563e'],
    [396, 0.78, 33, '#8c3440'],
    [440, 1.06, 44, '#64203a'],
  ]) {
    for (let x = -10 + next() * 10; x < 400; x += apart * (0.8 + next() * 0.5))
      soldier(cut.in({at: [x, y + next() * 8], size}), next, tone);
    cut(`M-10 ${y + 40 * size}H394V540H-10Z`, tone, flat);
  }
  cut(...shine([330, 330], 170, '#ffd88a', '90'), {add: true, ...flat});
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
  face: {x: 166, y: 208, radius: 78},
  light: {tint: '#ffd68c', way: [0.85, -0.4], strong: 1, wide: 3.6, shade: '#22061c'},
  sky: ['#4a1c40', '#d8603a', '#ffd27a'],
  behind: army,
  hero: (cut, {isBare}) => standing(cut, isBare),
  before(cut, next) {
    const sparks = many(34, () => {
      const [x, y, size] = [next() * 384, 80 + next() * 420, 0.8 + next() * 1.8];
      return Math.hypot(x - 170, y - 210) < 74 ? '' : circle(x, y, size); // none on her face
    });
    cut(sparks, '#ffe6a0', {glow: 5, glowColor: '#ff9a3a'});
  },
  later: {
    face: {x: 220, y: 242, radius: 74},
    light: {tint: '#fff2c0', way: [-0.85, -0.35], strong: 1, wide: 3.6, shade: '#12205c'},
    sky: ['#12488c', '#3aa0c8', '#fff0b0'],
    behind: morning,
    hero: (cut, {isBare}) => storming(cut, isBare),
    before() {},
  },
});
