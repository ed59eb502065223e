// Sovereign of the Red Banner: she carries it into battle herself, and calls her army.
import {blend, circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {drawEye, face as faceOf} from '../../host_faces.mjs';
import {fist} from '../../limbs.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const SKIN = '#d9a077';
const HAIR = '#35182a';
const STEEL = '#e4e9f4';
const SHADE = '#66709a';
const RED = '#c62f3a';
const DEEP = '#7c1730';
const SHADOW = '#3a0a34';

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

/** Armour on a shoulder: three plates with golden edges, the uppermost on top. */
function shoulder(cut) {
  for (const [x, y, size] of [
    [-9, 24, 0.74],
    [-5, 12, 0.88],
    [0, 0, 1],
  ]) {
    const plate = cut.in({at: [x, y], size});
    plate('M-39 16C-44 -16 -16 -36 12 -31C30 -27 38 -10 36 8C14 -3 -14 2 -39 16Z', GOLD, {shadow: 6});
    plate('M-35 9C-38 -14 -14 -31 11 -27C26 -23 33 -10 32 3C12 -6 -13 -3 -35 9Z', STEEL, {shadow: 3});
  }
}

/** An arm in armour, through shoulder, elbow and wrist. It tapers towards the hand. */
function armoured(cut, from, elbow, wrist) {
  const between = (t) => [0, 1].map((k) => elbow[k] + (wrist[k] - elbow[k]) * t);
  cut(ribbon([from, elbow], 42, 29), STEEL, {shadow: 7});
  cut(ribbon([elbow, wrist], 31, 20), STEEL, {shadow: 7});
  cut(ribbon([between(0.3), between(0.9)], 4, 2), SHADE, {alpha: 0.4, ...flat});
  cut(circle(...elbow, 17), GOLD, {shadow: 5});
  cut(circle(...elbow, 11), STEEL, {shadow: 3});
  cut(ribbon([between(0.76), between(0.98)], 27, 30), GOLD, {shadow: 4});
}

function crown(cut) {
  cut('M-47 -50C-26 -62 26 -62 48 -51L58 -94L35 -77L22 -108L3 -80L-15 -109L-29 -78L-53 -93Z', GOLD, {shadow: 6});
  cut('M-47 -50C-26 -62 26 -62 48 -51L50 -60C28 -71 -26 -71 -49 -59Z', '#fff0b8', {shadow: 2});
  cut('M1 -88L9 -75L1 -62L-7 -75Z', '#e0343a', {shadow: 2, glow: 5});
  cut(circle(22, -107, 4) + circle(-15, -108, 4) + circle(58, -93, 3.6) + circle(-53, -92, 3.6), '#fff0b8', {
    shadow: 2,
  });
}

/** She calls her army: brows down, eyes on the enemy. */
function features(cut) {
  const at = (position, {turn = 0, wide = 1, tall = 1} = {}) => {
    const {x, y, turn: all, sx, sy} = cut.in({at: position}).place;
    return {x, y, turn: all + turn * Math.sign(sx * sy), sx: sx * wide, sy: sy * tall};
  };
  faceOf(cut, {skin: SKIN, palette: 'banner'}, {});
  cut(
    'M43 -46C47 -30 45 -10 39 4C31 21 14 33 -1 41C8 24 16 8 14 -10C12 -30 16 -50 22 -62C34 -60 40 -54 43 -46Z',
    SHADOW,
    {alpha: 0.3, ...flat},
  );
  drawEye(cut.picture, at([12, -9], {turn: -0.05, tall: 0.86}), '#3f9a5c', [-5, -1]);
  drawEye(cut.picture, at([-27, -8], {wide: -0.78, turn: 0.05, tall: 0.86}), '#3f9a5c', [5, -1]);
  const brow = 'M-20 5C-10 -4 4 -8 24 0C8 -1 -5 2 -16 10C-20 11 -22 8 -20 5Z';
  const tone = blend(HAIR, '#140810', 0.4);
  cut.picture.fill(brow, tone, {place: at([13, -26], {turn: -0.34})});
  cut.picture.fill(brow, tone, {place: at([-27, -24], {wide: -0.74, turn: 0.3})});
  const lips = cut.in({at: [-9, 26]});
  lips('M-20 -9C-12 -15 -5 -12 0 -13C6 -13 14 -15 20 -11C22 3 13 16 1 17C-12 17 -22 5 -20 -9Z', '#963040', flat);
  lips('M-17 -7C-9 -11 9 -12 17 -8C18 3 10 13 1 13.5C-9 13 -18 4 -17 -7Z', '#4c1024', flat);
  lips('M-10 9C-5 3 6 3 11 8C7 12 4 13.500 1 13.500C-3 13.500 -7 12 -10 9Z', '#d8606a', flat);
  lips('M-17 -7C-9 -11 9 -12 17 -8L16 -3C8 -6 -8 -6 -16 -2Z', '#fff4e6', flat);
  // the folds beside a mouth that is wide open
  lips(
    ribbon(xy([-21, -18, -26, -8, -24, 3]), 0.6, 2.4, 0.6) + ribbon(xy([21, -19, 27, -10, 26, 0]), 0.6, 2.4, 0.6),
    '#7a2a3c',
    {alpha: 0.5, ...flat},
  );
}

// The banner's pole, from her feet to its tip. It leans forward.
const POLE = [
  [166, 548],
  [338, 58],
];
const LEAN = Math.atan2(POLE[1][0] - POLE[0][0], POLE[0][1] - POLE[1][1]);
/** The place on the pole at a height. */
const onPole = (y) => [POLE[0][0] + ((POLE[0][1] - y) / (POLE[0][1] - POLE[1][1])) * (POLE[1][0] - POLE[0][0]), y];

/** The banner, which the wind carries back over her head. */
function banner(cut) {
  cut(
    'M335 72C292 44 262 92 212 84C160 76 128 44 76 62C42 74 18 66 -20 58L-20 232C22 242 44 222 84 222C134 222 160 250 204 240C244 230 252 202 288 206Z',
    RED,
    {shadow: 14},
  );
  for (const fold of [
    'M212 84C186 120 184 190 204 240C226 236 240 222 252 214C226 176 224 120 240 82Z',
    'M76 62C50 104 56 180 84 222C106 220 122 226 138 232C104 186 102 116 112 58Z',
  ])
    cut(fold, DEEP, {alpha: 0.55, ...flat});
  cut(
    'M288 206C252 202 244 230 204 240C160 250 134 222 84 222C44 222 22 242 -20 232V216C22 226 44 206 84 206C134 206 160 234 204 224C244 214 254 186 293 190Z',
    GOLD,
    {shadow: 3},
  );
  cut(star(46, 140, 36, 14.6, 5), '#ffe9b0', {shadow: 5, turn: 0});
}

export default cardScene({
  face: {x: 166, y: 208, radius: 78},
  moves: true,
  light: {tint: '#ffd68c', way: [0.85, -0.4], strong: 1, wide: 3.6, shade: '#22061c'},
  sky: ['#4a1c40', '#d8603a', '#ffd27a'],
  behind(cut, next, isLater) {
    cut(...shine([318, 322], isLater ? 330 : 270, '#ffdc8c', 'd0'), {add: true, ...flat});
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
  },
  hero(picture, {isBare, isLater}) {
    const cut = picture.in(isLater ? {at: [-6, 6], size: 1.03} : {});
    const head = cut.in({at: [166, 212], size: 1.1, flip: -1, turn: 0.05});
    if (!isBare) banner(cut);
    // the cloak, full of wind
    cut('M112 292C70 300 44 336 -20 330V540H270C280 440 262 340 232 290Z', DEEP, {shadow: 14});
    cut('M104 306C84 352 50 384 -20 392V424C60 416 100 370 118 316Z', RED, {shadow: 6});
    cut('M112 330C100 400 70 450 10 490L30 540C96 480 124 410 128 340Z', RED, {shadow: 6});
    // hair, too
    head('M-50 -44C-58 -100 62 -100 60 -36C70 4 74 40 62 66C30 84 -20 80 -40 56C-54 20 -54 -10 -50 -44Z', HAIR, {
      shadow: 9,
    });
    for (const [way, tone] of [
      [xy([150, 150, 100, 150, 62, 190, 4, 176]), '#5a2a3c'],
      [xy([130, 176, 92, 196, 66, 238, 16, 236]), HAIR],
      [xy([128, 210, 98, 240, 80, 282, 34, 292]), '#5a2a3c'],
      [xy([134, 236, 112, 270, 104, 306, 76, 326]), HAIR],
    ])
      cut(ribbon(way, 40, 36, 22, 2), tone, {shadow: 6});
    const body = cut.in({at: [176, 304], turn: 0.07});
    body('M-26 -58C-24 -30 -26 -14 -34 4H34C24 -12 22 -32 24 -58Z', blend(SKIN, '#7a2a44', 0.3), {shadow: 4});
    // armour: skirt, breastplate and belt
    for (const [y, wide] of [
      [214, 82],
      [180, 72],
      [148, 60],
    ])
      body(
        `M${-wide} ${y - 30}C-20 ${y - 20} 20 ${y - 20} ${wide} ${y - 30}L${wide + 14} ${y + 14}C24 ${y + 28} -24 ${y + 28} ${-wide - 14} ${y + 14}Z`,
        STEEL,
        {shadow: 7},
      );
    body('M-72 6C-40 -14 40 -14 70 4C86 44 70 92 54 132C20 146 -24 146 -56 132C-74 92 -88 46 -72 6Z', STEEL, {
      shadow: 10,
    });
    body('M-72 6C-40 -14 -20 -14 -4 -10C-30 30 -28 96 -8 141C-26 141 -44 138 -56 132C-74 92 -88 46 -72 6Z', SHADE, {
      alpha: 0.5,
      ...flat,
    });
    body('M-78 58C-50 84 -20 82 0 66C20 82 48 82 76 54L74 66C50 94 20 94 0 78C-20 94 -50 96 -77 70Z', GOLD, {
      shadow: 3,
    });
    body(star(0, 40, 20, 8, 5), GOLD, {shadow: 4});
    body('M-58 122C-24 138 24 138 56 122L60 142C24 158 -24 158 -62 142Z', GOLD, {shadow: 6});
    if (!isBare) {
      // both hands carry the banner
      armoured(cut, [246, 316], [328, 382], onPole(244));
      cut(stroke(POLE, 11), '#7a4a30', {shadow: 7});
      cut('M0 -34L13 -6L0 10L-13 -6Z', GOLD, {shadow: 4, at: POLE[1], turn: LEAN});
      armoured(cut, [108, 322], [100, 414], onPole(402));
      for (const [y, flip] of [
        [402, -1],
        [240, 1],
      ]) {
        const hand = cut.in({at: onPole(y), turn: LEAN, size: 1.16, flip});
        fist(hand, {skin: '#cfd6e8'});
      }
    }
    shoulder(cut.in({at: [250, 306], flip: -1, turn: 0.1, size: 1.12}));
    shoulder(cut.in({at: [104, 314], turn: 0.02, size: 1.2}));
    // ermine
    cut(ribbon(xy([78, 312, 116, 288, 172, 306, 226, 284, 262, 292]), 22, 42, 44, 42, 20), '#fff6ea', {shadow: 8});
    cut(
      many(7, (i) => `M${92 + i * 26} ${300 - (i % 2) * 8}l5 13l-8 1Z`),
      '#3a1c30',
      flat,
    );
    features(head);
    head('M-46 -22C-56 -80 -22 -92 4 -90C30 -92 58 -80 52 -20C44 -46 30 -60 6 -62C-18 -62 -38 -48 -46 -22Z', HAIR, {
      shadow: 5,
    });
    head(ribbon(xy([42, -56, 56, -20, 52, 20, 70, 50]), 14, 18, 14, 2), '#5a2a3c', {shadow: 3});
    head(ribbon(xy([-38, -56, -50, -30, -47, -6]), 12, 11, 2), '#5a2a3c', {shadow: 3});
    crown(head);
  },
  before(cut, next) {
    cut(
      many(30, () => circle(next() * 384, 80 + next() * 420, 0.8 + next() * 1.8)),
      '#ffe6a0',
      {glow: 5, glowColor: '#ff9a3a'},
    );
  },
});
