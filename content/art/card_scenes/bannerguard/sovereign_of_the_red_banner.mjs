// Sovereign of the Red Banner: she carries it into battle herself, and calls her army.
import {blend, circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {drawEye, face as faceOf} from '../../host_faces.mjs';
import {beams, flat, GOLD, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const SKIN = '#d9a077';
const HAIR = '#35182a';
const STEEL = '#e4e9f4';
const SHADE = '#66709a';
const RED = '#c62f3a';
const DEEP = '#7c1730';
const LID = blend(SKIN, '#8a3444', 0.15);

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

/** A steel hand around the pole, which runs upwards through 0, 0. wrist: where the arm comes from. */
function gauntlet(cut, wrist) {
  const back = 'M-17 -12C-20 0 -18 13 -10 18C0 22 11 21 16 15C21 8 21 -8 16 -14C9 -19 -10 -19 -17 -12Z';
  cut(back + ribbon([wrist, [0, 3]], 17, 25), STEEL, {shadow: 5});
  for (const [y, x, wide] of xy3([13, -8, 9.6, 4.6, -12, 10.4, -4.2, -12, 10.6, -12.6, -9, 9.8])) {
    cut(ribbon(xy([14, y - 1, x, y + 1]), wide * 0.9, wide), STEEL, {shadow: 3});
  }
  cut(ribbon(xy([-12, 13, -16, -2, -8, -15, 5, -18]), 11, 12, 10, 7), STEEL, {shadow: 4});
}
const xy3 = (list) => Array.from({length: list.length / 3}, (_, i) => list.slice(3 * i, 3 * i + 3));

/** An arm in armour: overlapping plates, narrow at the elbow and at the wrist. */
function armoured(cut, from, elbow, wrist) {
  const along = ([ax, ay], [bx, by]) => {
    const long = Math.hypot(bx - ax, by - ay);
    return {long, place: cut.in({at: [ax, ay], turn: Math.atan2(by - ay, bx - ax) - Math.PI / 2})};
  };
  const upper = along(from, elbow);
  for (const [start, wide] of xy([0.62, 17, 0.36, 20, 0.1, 22])) {
    const y = upper.long * start;
    upper.place(
      `M${-wide} ${y}C${-wide * 0.5} ${y - 9} ${wide * 0.5} ${y - 9} ${wide} ${y}L${wide * 0.86} ${y + 30}` +
        `C${wide * 0.4} ${y + 38} ${-wide * 0.4} ${y + 38} ${-wide * 0.86} ${y + 30}Z`,
      STEEL,
      {shadow: 6},
    );
  }
  const fore = along(elbow, wrist);
  const end = fore.long - 16;
  fore.place(
    `M-15 -4C-24 ${end * 0.22} -21 ${end * 0.5} -11 ${end}H11C17 ${end * 0.56} 21 ${end * 0.26} 15 -4Z`,
    STEEL,
    {shadow: 7},
  );
  fore.place(`M-2 2C-8 ${end * 0.3} -7 ${end * 0.6} -3 ${end - 8}C1 ${end * 0.6} 3 ${end * 0.3} -2 2Z`, '#ffffff', {
    alpha: 0.5,
    ...flat,
  });
  // the cuff opens towards the arm
  fore.place(
    `M-20 ${end - 24}C-8 ${end - 17} 8 ${end - 17} 20 ${end - 24}L12 ${end + 4}C4 ${end + 8} -4 ${end + 8} -12 ${end + 4}Z`,
    GOLD,
    {shadow: 6},
  );
  // and a shell covers the elbow
  fore.place('M-21 6C-26 -14 -12 -25 2 -24C18 -24 27 -11 21 7C8 1 -8 1 -21 6Z', GOLD, {shadow: 6});
  fore.place('M-15 0C-17 -13 -8 -19 2 -18C13 -18 19 -9 15 1C5 -4 -5 -4 -15 0Z', STEEL, {shadow: 3});
}

function crown(cut) {
  cut('M-47 -50C-26 -62 26 -62 48 -51L58 -94L35 -77L22 -108L3 -80L-15 -109L-29 -78L-53 -93Z', GOLD, {shadow: 6});
  cut('M-47 -50C-26 -62 26 -62 48 -51L50 -60C28 -71 -26 -71 -49 -59Z', '#fff0b8', {shadow: 2});
  cut('M1 -88L9 -75L1 -62L-7 -75Z', '#e0343a', {shadow: 2, glow: 5});
  cut(circle(22, -107, 4) + circle(-15, -108, 4) + circle(58, -93, 3.6) + circle(-53, -92, 3.6), '#fff0b8', {
    shadow: 2,
  });
}

/** She calls her army, and is proud of it. */
function features(cut) {
  const at = (position, {turn = 0, wide = 1, tall = 1} = {}) => {
    const {x, y, turn: all, sx, sy} = cut.in({at: position}).place;
    return {x, y, turn: all + turn * Math.sign(sx * sy), sx: sx * wide, sy: sy * tall};
  };
  faceOf(cut, {skin: SKIN}, {});
  for (const [place, look] of [
    [at([12, -10], {turn: -0.03}), [-2, 0]],
    [at([-27, -9], {wide: -0.78, turn: 0.03}), [2, 0]],
  ]) {
    drawEye(cut.picture, place, '#3f9a5c', look, false);
    // half-closed lids
    const put = (shape, tone) => cut.picture.fill(shape, tone, {place});
    put('M-18 4C-16 -14 -2 -20.500 10 -17C15 -15 18 -10 19 -3C8 -8 -6 -8 -18 4Z', LID);
    put(
      'M-18 4.600C-8 -9.500 8 -10.500 18 -5C21 -6 23 -8 25 -11C25 -5.500 21.500 -1 18 0.500C9 -6.500 -6 -6.500 -18 4.600Z',
      INK,
    );
    put(circle(look[0] - 3.4, -2, 2.8), '#ffffff');
  }
  const brow = 'M-18 1.500C-8 -6 8 -7.500 23 3C9 -2.500 -4 -1 -15 4.500C-18 5 -19.500 3 -18 1.500Z';
  const tone = blend(HAIR, '#140810', 0.4);
  cut.picture.fill(brow, tone, {place: at([13, -35], {turn: 0.05})});
  cut.picture.fill(brow, tone, {place: at([-27, -34], {wide: -0.74, turn: -0.05})});
  // a closed smile
  const lips = cut.in({at: [-9, 25], size: 0.88});
  lips('M-16 -4C-11 -6.500 -6 -8 -2 -6.500C2 -8.500 9 -8 17 -8C10 1 -8 2 -16 -4Z', '#a8323f', flat);
  lips('M-13 -2C-6 1.500 8 1 14 -5C12 4 6 8 -1 8C-8 8 -11 3 -13 -2Z', '#cf5058', flat);
  lips('M-19 -6C-11 -1 8 0 20 -10C14 -0.500 5 2 -2 1.600C-10 1.400 -15 -1.500 -19 -6Z', '#5a1428', flat);
  lips('M-6 5C-2 6.500 4 6 7 3C4 4 -2 4.500 -6 5Z', '#ffd0c4', {alpha: 0.6, ...flat});
  lips('M-7 12.500C-3 14.500 4 14 8 11C5 15.500 -4 16.500 -7 12.500Z', '#8a3a3c', {alpha: 0.4, ...flat});
}

// The banner's pole, from the ground to its tip. It leans a little outwards.
const POLE = [
  [296, 560],
  [346, 30],
];
const LEAN = Math.atan2(POLE[1][0] - POLE[0][0], POLE[0][1] - POLE[1][1]);
/** The place on the pole at a height. */
const onPole = (y) => [POLE[0][0] + ((POLE[0][1] - y) / (POLE[0][1] - POLE[1][1])) * (POLE[1][0] - POLE[0][0]), y];

/** The banner, which the wind carries back behind her. */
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
    cut('M112 292C70 300 44 346 -20 344V540H270C280 440 262 340 232 290Z', DEEP, {shadow: 14});
    cut('M104 306C84 352 50 388 -20 396V430C60 420 100 374 118 316Z', RED, {shadow: 6});
    // hair, too
    head('M-50 -44C-58 -100 62 -100 60 -36C70 4 74 40 62 66C30 84 -20 80 -40 56C-54 20 -54 -10 -50 -44Z', HAIR, {
      shadow: 3,
    });
    for (const [way, tone] of [
      [xy([150, 150, 100, 150, 62, 190, 4, 176]), '#5a2a3c'],
      [xy([130, 176, 92, 196, 66, 238, 16, 236]), HAIR],
      [xy([128, 210, 98, 240, 80, 282, 34, 292]), '#5a2a3c'],
      [xy([134, 236, 112, 270, 104, 306, 76, 326]), HAIR],
    ])
      cut(ribbon(way, 40, 36, 22, 2), tone, {shadow: 3});
    const body = cut.in({at: [176, 304], turn: 0.07});
    body('M-26 -58C-24 -30 -26 -14 -34 4H34C24 -12 22 -32 24 -58Z', blend(SKIN, '#7a2a44', 0.3), {shadow: 3});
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
      const grip = onPole(300);
      armoured(cut, [252, 318], [298, 398], grip);
      cut(stroke(POLE, 11), '#7a4a30', {shadow: 7});
      cut('M0 -34L13 -6L0 10L-13 -6Z', GOLD, {shadow: 4, at: POLE[1], turn: LEAN});
      gauntlet(cut.in({at: grip, turn: LEAN, size: 1.1, flip: -1}), [14, 20]);
    }
    shoulder(cut.in({at: [250, 310], flip: -1, turn: 0.1, size: 1.16}));
    // the cloak covers her other arm
    cut('M112 294C78 306 58 336 50 384C42 436 52 490 40 540H150C166 470 172 380 158 300Z', RED, {shadow: 12});
    for (const fold of [
      'M96 312C76 360 78 440 70 540H92C96 450 92 370 108 306Z',
      'M134 302C124 370 128 460 116 540H134C146 460 148 380 146 302Z',
    ])
      cut(fold, DEEP, {alpha: 0.5, ...flat});
    cut(ribbon(xy([154, 304, 166, 380, 160, 470, 146, 548]), 8, 9, 9, 9), GOLD, {shadow: 5});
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
    const sparks = many(34, () => {
      const [x, y, size] = [next() * 384, 80 + next() * 420, 0.8 + next() * 1.8];
      return Math.hypot(x - 170, y - 210) < 74 ? '' : circle(x, y, size); // none on her face
    });
    cut(sparks, '#ffe6a0', {glow: 5, glowColor: '#ff9a3a'});
  },
});
