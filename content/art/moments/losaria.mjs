// Losaria as players meet her first: a slender paper figure in profile who looks up at the cards, to which her lantern's
// light runs. That light lies warm and soft on what is near, and the evening's violet on the far side. Her hair and clothes
// are those of leader_heads/losaria.mjs and of the stories. One hand holds the lantern, the other arm hangs down.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, eyeInProfile, flat, GOLD} from '../card_scenes/kit.mjs';
import {GENTLE_BROW} from '../faces.mjs';
import {hand} from '../hands.mjs';
import {losaria, onto} from '../leader_heads/losaria.mjs';
import {within, without} from '../paper.mjs';

const BLUE = '#3f62d0';
const LINEN = '#fbeeda';
const NIGHT = '#3a2078';
const WOOD = '#96592f';
const LEATHER = '#a5623a';
const TRIM = blend(GOLD, '#ffb820', 0.6);
const INK = '#4a2030';
const ROSE = '#f4685c';
const HAIR = blend(losaria.hair, '#ffb41e', 0.4); // evening's violet takes some of its colour
const SKIN = blend(losaria.skin, '#ffa070', 0.2); // flat sheets get brighter
const SKIN_SHADE = '#e08a72';
const LIGHT = {tint: '#ffe8b8', way: [0.88, -0.48], strong: 0, shade: '#2a1450'};
/** The middle of her lantern, from that of her face. */
export const LAMP = [176, -22];

/**
 * Lays a sheet with soft shade on the side that looks away from the lantern, and its warm light on the other one.
 * shade, warm: how far they reach; lit: the colour of that light; edge: how wide the bright outline is. Returns `onto`
 * for it
 */
function cut(
  own,
  shape,
  tone,
  {shade = 18, warm = 12, lit = '#ffb04c', edge = 1.8, dark = blend(tone, NIGHT, 0.5), shadow = 6} = {},
) {
  own(shape, tone, {shadow});
  const {picture, place} = own;
  const size = Math.abs(place.sy);
  const sheet = picture.cover(shape, place, 24 * size);
  const side = (far, color, alpha, soft) => {
    const [x, y] = LIGHT.way.map((v) => v * far * size);
    const beside = picture.cover(shape, {...place, x: place.x + x, y: place.y + y});
    const band = without(sheet, beside);
    picture.paint(soft ? within(picture.blur(band, soft * size), sheet) : band, color, {isFlat: true, alpha});
  };
  if (shade) {
    side(shade, dark, 0.62, shade * 0.6);
    side(shade * 0.4, dark, 0.5, shade * 0.3);
  }
  if (warm) side(-warm, lit, 0.72, warm * 0.6);
  if (edge) side(-edge, '#fff0b4', 0.85);
  return onto(own, shape);
}
const hem = (own, way, wide = 6) => {
  own(line(way, wide, wide, wide), TRIM, {shadow: 3});
  own(line(way.map((v, i) => (i % 2 ? v - wide * 0.2 : v)), 1, wide * 0.3, 1), '#fff2c0', flat); // prettier-ignore
};
const LINEN_SHADE = '#8f68c4';
const CAPE_SHADE = blend(BLUE, NIGHT, 0.66);
const CAPE_LIT = '#a98cff';
/** Soft folds: the points of each, with its greatest width. */
const fold = (paint, tone, ...all) => {
  for (const [way, wide, alpha = 0.6] of all) paint(line(way, 1, wide, wide * 0.8, 2), tone, alpha, wide * 0.36);
};

// ---- clothes
const robe = (own) => {
  const shape =
    'M-44 100C-56 150 -52 196 -50 228C-58 300 -92 370 -150 430L-150 470L74 470C82 380 58 310 42 228C50 190 48 140 32 100Z';
  const paint = cut(own, shape, LINEN, {dark: LINEN_SHADE, shade: 30});
  fold(paint, LINEN_SHADE, [[-36, 246, -50, 340, -100, 470], 26], [[40, 246, 52, 340, 62, 470], 14]);
  cut(
    own,
    'M-6 120L30 120C32 180 30 220 30 238C40 300 48 350 46 396C42 408 28 420 14 420C0 420 -14 408 -18 392C-8 340 -8 290 -6 238Z',
    BLUE,
    {lit: CAPE_LIT},
  );
  hem(own, [-6, 238, -8, 290, -18, 392, 14, 420, 46, 396, 42, 310, 30, 238], 4);
  own(star(14, 312, 20, 8.4, 5), '#fff0b8', {shadow: 3});
  cut(own, 'M-52 214C-24 230 20 232 44 216L46 237C20 253 -24 251 -54 235Z', LEATHER, {shade: 10, warm: 8});
  cut(own, circle(14, 235, 13), TRIM, {shade: 6, warm: 0, shadow: 4});
  own(circle(14, 235, 6), LEATHER, flat);
};
/** It stands around her neck. */
const collar = (own) => {
  const paint = cut(
    own,
    'M-50 62C-26 82 18 84 40 66C50 62 62 90 52 106C24 128 -30 126 -56 100C-62 86 -60 70 -50 62Z',
    '#fff6e8',
    {dark: LINEN_SHADE, shade: 14, warm: 8},
  );
  fold(paint, LINEN_SHADE, [[-50, 78, -10, 100, 50, 82], 6, 0.6]);
  hem(own, [-56, 100, -34, 116, -4, 122, 28, 118, 52, 106], 5);
  cut(own, circle(30, 118, 10), TRIM, {shade: 5, warm: 0, shadow: 4});
  own(star(30, 118, 7, 3, 4), '#fffbe0', flat);
};
/** The arm that reaches to the pole. Its wide sleeve has slipped back to the wrist. */
const reaching = (own) => {
  own('M138 118C152 126 158 156 155 184C153 206 146 222 136 226C122 200 122 144 138 118Z', blend(BLUE, NIGHT, 0.5), {
    shadow: 4,
  });
  hem(own, [139, 118, 152, 132, 157, 160, 155, 190, 147, 216, 136, 227], 4);
  cut(own, line([116, 152, 140, 141, 166, 126], 27, 24, 18), SKIN, {shade: 9, warm: 5, dark: SKIN_SHADE, shadow: 5});
  const shape =
    'M22 92C50 90 64 110 82 124C98 130 118 124 138 117C129 140 127 166 131 190C133 206 135 218 136 227C112 230 92 218 74 204C56 190 36 180 22 160Z';
  const paint = cut(own, shape, LINEN, {dark: LINEN_SHADE, shade: 24, warm: 16});
  fold(
    paint,
    LINEN_SHADE,
    [[84, 128, 88, 146, 82, 160, 70, 172], 12, 0.7], // the elbow
    [[96, 134, 104, 160, 106, 190, 116, 222], 12, 0.7],
    [[118, 130, 116, 156, 118, 184, 126, 216], 8, 0.6],
  );
  hem(own, [138, 118, 129, 142, 127, 168, 131, 194, 136, 226], 6);
};
const HAND = {at: [176, 120], size: 1.12, flip: -1};
const skin = (own, shape, more) =>
  cut(own, shape, SKIN, {shade: 5, warm: 3, edge: 0.9, dark: '#b84e48', shadow: 3, ...more});
const holding = (own) => {
  const {at, size, flip} = HAND;
  hand(own, 'fist', {skin: SKIN, at, size, flip, turn: 0});
  const between = [[-3, 10.5, 6, 10.5, 13, 9.6], [-4, 2, 6, 2.4, 15, 1.4], [0, -7.6, 8, -7.4, 14, -8]]; // prettier-ignore
  own.in(HAND)(between.map((way) => line(way, 0.8, 2.2, 1)).join(''), '#8c3a34', {alpha: 0.8, ...flat});
};
/** Her cape lies on both shoulders, and its back swings away from the lantern. */
const cape = (own) => {
  const far = 'M10 78C34 74 54 82 64 100C72 118 76 138 76 156C60 172 38 180 10 182Z';
  const over = cut(own, far, BLUE, {shade: 0, warm: 20, lit: CAPE_LIT});
  fold(over, CAPE_SHADE, [[24, 110, 34, 140, 38, 182], 12]);
  hem(own, [76, 155, 60, 169, 38, 178, 12, 181], 6);
  hem(own, [12, 181, 14, 162, 12, 144, 8, 124], 5);
  own(star(52, 134, 11, 4.6, 5, -1.3), '#fff0b8', {shadow: 2.4});
};
/** This arm hangs down, with the hand half in its sleeve. */
const resting = (own) => {
  for (const [x, low, wide] of [
    [-98, 305, 10],
    [-91, 312, 11],
    [-83, 314, 11.6],
    [-75, 310, 11],
  ])
    skin(own, line([x + 2, 276, x + 1, 296, x + 4, low], wide + 3, wide, wide * 0.7));
  skin(own, line([-72, 276, -62, 290, -62, 302], 12, 10, 6));
  const shape =
    'M-74 120C-96 150 -106 180 -110 206C-113 236 -117 264 -122 287C-102 298 -70 298 -50 287C-50 260 -48 236 -44 206L-30 130Z';
  const paint = cut(own, shape, LINEN, {dark: LINEN_SHADE, shade: 24, warm: 12, shadow: 10});
  fold(
    paint,
    LINEN_SHADE,
    [[-62, 170, -72, 200, -76, 240, -80, 294], 14, 0.7],
    [[-90, 190, -96, 230, -100, 290], 10, 0.6],
  );
  hem(own, [-122, 287, -102, 297, -70, 297, -50, 287], 6);
};
const nearCape = (own) => {
  const near =
    'M-14 76C-46 76 -70 88 -84 112C-98 140 -118 168 -148 188C-126 206 -104 198 -84 204C-62 212 -42 206 -24 194C-8 184 4 168 10 152L8 122Z';
  const paint = cut(own, near, BLUE, {shade: 30, warm: 16, lit: CAPE_LIT});
  fold(
    paint,
    CAPE_SHADE,
    [[-10, 128, -22, 150, -38, 176, -46, 208], 14],
    [[-64, 108, -78, 140, -92, 170, -112, 202], 16],
  );
  fold(paint, '#86a4ff', [[-34, 96, -50, 120, -62, 150, -72, 190], 13, 0.5]);
  hem(
    own,
    [-148, 188, -126, 203, -104, 198, -84, 203, -62, 209, -42, 204, -24, 194, -6, 182, 6, 164, 10, 150, 8, 124],
    6,
  );
  for (const [x, y, size, turn] of [
    [-42, 140, 13, 0.2],
    [-96, 180, 8, -0.3],
  ])
    own(star(x, y, size, size * 0.42, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 2.4});
};

const pole = (own) => {
  own(line([176, 470, 176, 200, 176, 30], 12, 12, 12), WOOD, {shadow: 4});
  own(line([178, 108, 178, 70, 178, 30], 3, 4, 5), '#ffc46a', flat);
};
const lantern = (own) => {
  const on = own.in({at: LAMP});
  const glass = 'M-24 -36H24C34 -14 32 16 20 36H-20C-32 16 -34 -14 -24 -36Z';
  on(glass, '#ffd874', {glow: 26, glowColor: '#ff9c38', ...flat});
  onto(on, glass)(circle(0, 4, 17, 28), '#fffbe0', 1, 6);
  on(line([-11, -36, -15, 0, -9, 36], 3, 3, 3) + line([11, -36, 15, 0, 9, 36], 3, 3, 3), WOOD, flat);
  on(line([-24, -36, -31, -2, -20, 36], 4, 4, 4) + line([24, -36, 31, -2, 20, 36], 4, 4, 4), WOOD, {shadow: 2});
  on('M-24 34H24L18 48H-18Z', WOOD, {shadow: 4});
  on('M-34 -34C-18 -42 -8 -54 0 -68C8 -54 18 -42 34 -34Z', blend(WOOD, '#c04a3c', 0.4), {shadow: 5});
  on(circle(0, -70, 6), GOLD, {shadow: 3});
};

// ---- her head
const DEEP = blend(HAIR, '#a8482c', 0.5);
const SHADY = blend(HAIR, '#8a3430', 0.74); // behind her face
const DIM = blend(HAIR, '#c05a20', 0.24);
const PALE = blend(HAIR, '#ffe478', 0.6);
const GLEAM = blend(HAIR, '#fff0a0', 0.8);
/** A lock with fine strands, which follow its curve: its points, and its width at each of them. */
const lock = (own, tone, points, wide, shadow = 7) => {
  const shape = line(points.flat(), ...wide);
  const paint = cut(own, shape, tone, {shade: 20, warm: 12, edge: 2, dark: blend(tone, '#a83a34', 0.5), shadow});
  const beside = (by) =>
    points.flatMap(([x, y], i) => {
      const [from, to] = [points[Math.max(0, i - 1)], points[Math.min(points.length - 1, i + 1)]];
      const far = (by * wide[i]) / Math.hypot(to[0] - from[0], to[1] - from[1]);
      return [x - (to[1] - from[1]) * far, y + (to[0] - from[0]) * far];
    });
  const dark = blend(tone, '#a03c30', 0.5);
  for (const [by, thick, color, alpha] of [
    [-0.33, 0.05, dark, 0.5],
    [-0.2, 0.16, GLEAM, 0.5],
    [-0.08, 0.035, dark, 0.5],
    [0.2, 0.05, dark, 0.7],
    [0.27, 0.05, GLEAM, 0.4],
  ])
    paint(line(beside(by), ...wide.map((v, i) => (i ? v * thick : 1))), color, alpha, 1);
};
/** The lantern's warm wind blows it back. */
const backHair = (own) => {
  for (const [tone, points, wide] of [
    [SHADY, [[-10, 10], [-44, 62], [-62, 112], [-104, 152], [-160, 150]], [50, 62, 56, 34, 2]],
    [DEEP, [[-20, -30], [-78, 6], [-108, 54], [-150, 84], [-198, 74]], [50, 62, 54, 32, 2]],
    [DIM, [[-20, 0], [-62, 44], [-84, 88], [-128, 122], [-186, 112]], [50, 58, 50, 30, 2]],
    [DEEP, [[-20, -70], [-82, -62], [-122, -30], [-158, -16], [-196, -36]], [40, 52, 44, 26, 2]],
    [HAIR, [[-20, -40], [-76, -28], [-112, 14], [-158, 36], [-208, 16]], [50, 64, 56, 34, 2]],
  ])
    lock(own, tone, points, wide); // prettier-ignore
};
const FACE =
  'M-27 -68C-37 -58 -43 -46 -42 -34C-42 -28 -40.500 -24 -42 -19C-44 -13 -48 -9 -53 -6.500C-56 -4 -54 1 -47 2C-46 3.500 -46 5 -46.500 6.500' +
  'C-50 8 -50.500 11 -47 12.500C-49.500 14.500 -49 18 -46 19.500C-45 21 -44.500 22 -45 24C-47 30 -44 37 -37 38.500C-24 40 -6 33 8 22' +
  'C16 15 22 6 24 -6C52 -30 40 -84 0 -84C-12 -84 -21 -77 -27 -68Z';
/** In profile, which looks to the left before it is mirrored. */
const face = (own) => {
  cut(own, 'M-10 22C-8 40 -2 56 -4 84H40C32 52 28 24 26 -4Z', blend(SKIN, SKIN_SHADE, 0.5), {shade: 8, warm: 3});
  const paint = cut(own, FACE, SKIN, {shade: 0, warm: 9, edge: 2, shadow: 6});
  paint('M-38 40C-22 35 -8 24 -2 8C2 -4 10 -12 30 -6V44H-38Z', SKIN_SHADE, 0.55, 4);
  paint(circle(-21, 10, 11, 8), ROSE, 0.5, 4);
  own('M-49 1.600C-45 1 -43 -2 -42 -7C-38.500 -2 -39 3.600 -44 3.400Z', SKIN_SHADE, {alpha: 0.7, ...flat});
  eyeInProfile(own, '#f4a42c', 'up');
  own(circle(-26.6, -12.8, 3.8, 2.9), '#f0a030', flat);
  own('M-15 -15C-11 -17 -8 -20 -6 -24C-5 -18 -8 -12 -14 -10Z', INK, flat);
  own(GENTLE_BROW, '#9a5622', {at: [-25, -33], turn: 0.06, size: 0.92, ...flat});
  own(
    'M-49 11.500C-45 10 -41 10.600 -38 11C-39 16 -43 19.600 -47.500 18.600C-48.600 16 -48 14 -49 11.500Z',
    '#d2504a',
    flat,
  );
  own('M-49 12C-42 15.600 -34 12.600 -28 4.600C-31 14 -41 17 -48 14Z', '#7a2838', flat);
  cut(own, 'M14 -14C20 -26 36 -22 32 -6C30 4 24 12 17 8C13 4 12 -6 14 -14Z', SKIN, {
    shade: 3,
    warm: 2,
    edge: 1,
    shadow: 3,
  });
  own('M19 -10C23 -17 29 -14 27 -6C25 0 22 3 20 2Z', '#c0605a', {alpha: 0.7, ...flat});
  own(star(20, 13, 5, 2.2, 4), TRIM, {shadow: 2});
};
/** Combed back, with a lock that starts at her brow. */
const frontHair = (own) => {
  const dark = blend(HAIR, '#a03c30', 0.6);
  const paint = cut(
    own,
    'M-38 -52C-40 -84 -8 -106 30 -94C62 -82 70 -34 62 10C56 30 40 36 28 24C36 6 34 -14 22 -24C10 -24 0 -36 -4 -48C-14 -42 -28 -42 -38 -52Z',
    HAIR,
    {shade: 18, warm: 10, dark: blend(HAIR, '#a83a34', 0.5), shadow: 5},
  );
  for (const way of [
    [-6, -60, 14, -62, 36, -42, 46, 4],
    [2, -44, 18, -38, 36, -22, 42, 16],
    [-22, -78, 10, -88, 42, -66, 56, -20],
  ])
    paint(line(way, 1, 5, 4, 1), GLEAM, 0.7, 0.6);
  for (const way of [
    [-10, -72, 22, -72, 44, -44, 52, 0],
    [10, -46, 28, -32, 40, -12, 40, 18],
  ])
    paint(line(way, 0.6, 3, 2.6, 0.6), dark, 0.6, 0.4);
  cut(own, 'M-38 -52C-30 -70 -8 -80 14 -74C4 -68 -2 -58 -4 -48C-14 -42 -28 -42 -38 -52Z', PALE, {
    shade: 5,
    warm: 4,
    edge: 1.4,
    shadow: 3,
  });
  own(line([-2, -42, 5, -24, 7, -6, 2, 14], 5, 6, 4, 0.6), HAIR, {shadow: 2});
};
/** From her brow and temple, these fly over the others. */
const flyingHair = (own) => {
  for (const [tone, points, wide] of [
    [DIM, [[-44, -30], [-56, 16], [-68, 62], [-104, 100], [-164, 98]], [8, 36, 46, 32, 2]],
    [HAIR, [[2, -62], [-36, -50], [-70, -12], [-100, 28], [-148, 48], [-204, 32]], [4, 28, 46, 48, 32, 2]],
    [PALE, [[25, -72], [-4, -84], [-48, -76], [-98, -44], [-148, -36], [-202, -64]], [4, 28, 46, 48, 32, 2]],
  ])
    lock(own, tone, points, wide, 4); // prettier-ignore
};

/** Near the lantern, everything gets warm and bright; far from it, darker and more violet. unit: its size in pixels */
function light({width, height, data}, at, unit) {
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const alpha = data[k + 3];
      if (!alpha) continue;
      const away = Math.hypot(x - at.x, y - at.y) / unit;
      const near = Math.max(0, 1 - away / 290) ** 1.3;
      const far = Math.max(0, Math.min(1, (away - 130) / 230));
      for (let c = 0; c < 3; c++) {
        const own = data[k + c] * (1 - [0.24, 0.36, 0.06][c] * far) * (1 - [0, 0.08, 0.42][c] * near);
        data[k + c] = own + (alpha - own) * [0.5, 0.2, 0][c] * near;
      }
    }
}

/** Draws her with the face at x, y of `place`. */
export const showing = (picture, {x, y, scale}) => {
  paintOn(picture, {light: LIGHT, face: {x, y, radius: 900 * scale}, size: scale, grain: 0.9}, (sheet) => {
    sheet.depth = 0.4; // sheets are nearly flat
    const own = cutter(sheet, {x, y: y + 4 * scale, scale}, LIGHT);
    const head = own.in({at: [6, 18], size: 1.08, turn: -0.16, flip: -1});
    const body = own.in({flip: 0.84});
    backHair(own.in({at: [0, 14]}));
    robe(body);
    reaching(own);
    pole(own);
    holding(own);
    resting(body);
    face(head);
    cape(body);
    nearCape(body);
    collar(body);
    frontHair(head);
    flyingHair(own);
    light(sheet, own.in({at: LAMP}).place, scale);
    lantern(own);
    losaria.hat(own.in({at: [-26, -12], size: 0.64, turn: -0.1}));
  });
  const fading = xy([0, '#ff9c3880', 0.12, '#ff9c3860', 0.3, '#ff9c3836', 0.55, '#ff9c3814', 1, '#ff9c3800']);
  const glow = {center: LAMP, radius: 300, stops: fading};
  cutter(picture, {x, y, scale})(circle(...LAMP, 300), glow, {add: true, ...flat});
};
