// Losaria as players meet her first: a small paper figure who turns to the cards, to which her lantern's light runs. She
// is cut from sheets with hard shade and bright edges, as the beings on cards are. Her hair, face and clothes are those of
// leader_heads/losaria.mjs and of the stories, but seen from the side.
import {blend, circle, star} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {losaria, onto} from '../leader_heads/losaria.mjs';
import {moved, without} from '../paper.mjs';

const BLUE = '#3f62d0';
const LINEN = '#fbeeda';
const NIGHT = '#3a2078';
const WOOD = '#96592f';
const INK = '#4a2030';
const ROSE = '#f4685c';
const {hair: HAIR} = losaria;
const SKIN = blend(losaria.skin, '#f09064', 0.26); // flat sheets get brighter
const SKIN_SHADE = '#e08a72';
const LIGHT = {tint: '#ffe8b8', way: [0.88, -0.48], strong: 0, shade: '#2a1450'};
/** The middle of her lantern, from that of her face. */
export const LAMP = [176, -22];

/**
 * Lays a sheet with a sharp shade on the side that looks away from the lantern, and a bright edge on the other one.
 * shade, edge: how wide they are. Returns `onto` for it
 */
function cut(
  own,
  shape,
  tone,
  {shade = 9, edge = 2.4, dark = blend(tone, NIGHT, 0.36), bright = '#fff0b4', shadow = 6} = {},
) {
  own(shape, tone, {shadow});
  const {picture, place} = own;
  const sheet = picture.cover(shape, place);
  const side = (far, color, alpha) => {
    const [x, y] = LIGHT.way.map((v) => v * far * Math.abs(place.sy));
    const beside = picture.cover(shape, {...place, x: place.x + x, y: place.y + y});
    picture.paint(without(sheet, beside), color, {isFlat: true, alpha});
  };
  if (shade) side(shade, dark, 0.85);
  if (edge) side(-edge, bright, 0.9);
  return onto(own, shape);
}
const hem = (own, way, wide = 6) => {
  own(line(way, wide, wide, wide), GOLD, {shadow: 3});
  own(line(way.map((v, i) => (i % 2 ? v - wide * 0.2 : v)), 1, wide * 0.3, 1), '#fff2c0', flat); // prettier-ignore
};
const LINEN_SHADE = '#c3a5d2';
const linen = (own, shape, {folds = [], ...more} = {}) => {
  const paint = cut(own, shape, LINEN, {dark: LINEN_SHADE, shade: 13, ...more});
  for (const fold of folds) paint(fold, LINEN_SHADE, 0.75);
};

// ---- clothes
const robe = (own) => {
  linen(own, 'M-44 100C-56 150 -52 196 -50 228C-58 300 -92 370 -150 430L-150 470L74 470C82 380 58 310 42 228C50 190 48 140 32 100Z', {
    shade: 20,
    folds: [
      'M-36 246C-46 320 -80 390 -116 470L-84 470C-66 400 -38 330 -36 246Z',
      'M34 246C46 320 62 390 70 470L56 470C52 400 44 330 34 246Z',
    ],
  }); // prettier-ignore
  cut(own, 'M-6 120L30 120C32 180 30 220 30 238C40 300 48 350 46 396L14 420L-18 392C-8 340 -8 290 -6 238Z', BLUE, {shade: 8}); // prettier-ignore
  hem(own, [-6, 238, -8, 290, -18, 392, 14, 420, 46, 396, 42, 310, 30, 238], 4);
  own(star(14, 312, 20, 8.4, 5), '#fff0b8', {shadow: 3});
  cut(own, 'M-51 218C-24 234 20 236 43 220L45 240C20 256 -24 254 -53 238Z', '#a5623a', {shade: 5});
  cut(own, circle(12, 238, 13), GOLD, {shade: 4, shadow: 3});
  own(circle(12, 238, 6), '#a5623a', flat);
};
const cape = (own) => {
  // its back swings away from the lantern
  const back = 'M6 76C-30 74 -58 86 -70 112C-84 142 -106 172 -136 188C-112 206 -86 198 -66 204C-42 212 -14 202 10 190Z';
  const paint = cut(own, back, BLUE, {shade: 15});
  paint('M-40 104C-50 140 -66 172 -88 198L-70 202C-54 174 -42 140 -40 104Z', blend(BLUE, NIGHT, 0.5), 0.9);
  hem(own, [-136, 188, -112, 203, -88, 197, -66, 203, -40, 206, -14, 199, 10, 189], 6);
  cut(own, 'M2 78C30 74 48 84 56 106C64 130 68 152 70 176C50 190 28 194 8 188Z', BLUE, {shade: 0});
  hem(own, [70, 175, 50, 189, 28, 193, 8, 188], 6);
  for (const [x, y, size, turn] of [
    [48, 142, 11, 0.2],
    [24, 170, 5, 0],
  ])
    own(star(x, y, size, size * 0.42, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 2.4});
};
const throat = (own) => {
  own('M-22 40L20 40L22 92L4 116L-20 92Z', SKIN_SHADE, flat);
  cut(own, 'M-20 74C-40 78 -50 90 -50 102C-34 116 -12 124 8 126C-2 108 -12 92 -20 74Z', '#fff6e8', {shade: 6, dark: LINEN_SHADE}); // prettier-ignore
  cut(own, 'M22 74C36 78 44 88 46 98C36 112 24 122 8 126C12 108 18 92 22 74Z', '#fff6e8', {shade: 0});
  hem(own, [-50, 102, -34, 115, -12, 123, 8, 126, 24, 121, 36, 111, 46, 98], 4);
  cut(own, circle(8, 127, 10), GOLD, {shade: 3, shadow: 4});
  own(star(8, 127, 7, 3, 4), '#fffbe0', flat);
};

// ---- arms
const finger = (own, way, wide = 9) =>
  cut(own, line(way, wide * 0.94, wide, wide), SKIN, {shade: 2.6, edge: 1, dark: '#cf7460', shadow: 3});
/** Reaches to the pole. The wide sleeve has slid down from the wrist. */
const reaching = (own) => {
  linen(own, line([34, 112, 62, 150, 84, 196], 40, 44, 42), {shade: 11});
  own('M112 142C132 150 142 182 134 222C116 214 100 166 112 142Z', blend(BLUE, NIGHT, 0.6), {shadow: 3}); // the lining
  cut(own, line([104, 182, 132, 152, 160, 124], 22, 19, 16), SKIN, {shade: 5, dark: SKIN_SHADE, shadow: 4});
  linen(own, 'M70 180C82 174 98 158 111 141C108 168 118 200 134 223C112 234 84 228 68 212C62 202 62 188 70 180Z', {
    folds: ['M84 196C98 200 112 210 122 224L108 228C102 214 94 204 84 196Z'],
  });
  hem(own, [111, 141, 108, 168, 118, 200, 134, 223], 6);
};
const palm = (own) => cut(own, 'M154 100C164 92 184 94 190 104C194 116 192 134 186 141C174 146 158 144 152 134C147 122 148 108 154 100Z', SKIN, {dark: SKIN_SHADE, shade: 4}); // prettier-ignore
/** They come around the pole, and the thumb lies on them. */
const fingers = (own) => {
  for (const [y, end] of [[138, 170], [128.6, 167], [119, 167], [109.6, 170]]) finger(own, [194, y - 2, 184, y - 2, end, y], 10.6); // prettier-ignore
  finger(own, [154, 116, 164, 104, 180, 100], 11.4);
};
/** The cape lies on the near shoulder. */
const shoulder = (own) => {
  linen(own, line([-58, 112, -80, 160, -84, 208], 40, 42, 38), {shade: 12});
  const sheet =
    'M-18 75C-48 77 -68 92 -80 116C-88 132 -98 146 -108 156C-90 174 -62 176 -44 164C-40 130 -30 100 -18 75Z';
  cut(own, sheet, BLUE, {shade: 10, edge: 0});
  hem(own, [-108, 156, -90, 171, -66, 174, -44, 164], 6);
  own(star(-68, 132, 12, 5, 5, -1.9), '#fff0b8', {shadow: 2.4});
};
/** This hand lies on her heart. */
const onHeart = (own) => {
  own('M-26 168C-12 176 -12 214 -26 240C-40 222 -40 184 -26 168Z', blend(BLUE, NIGHT, 0.6), {shadow: 3});
  cut(own, line([-46, 204, -24, 190, -6, 178], 22, 20, 18), SKIN, {shade: 4, dark: SKIN_SHADE, shadow: 3});
  linen(
    own,
    'M-98 192C-84 190 -50 182 -27 167C-36 190 -36 218 -26 241C-52 248 -84 238 -100 222C-108 210 -106 198 -98 192Z',
    {folds: ['M-78 212C-62 216 -48 226 -40 240L-56 240C-62 228 -70 218 -78 212Z']},
  );
  hem(own, [-27, 167, -36, 190, -36, 218, -26, 241], 6);
  const on = own.in({at: [4, 170], turn: -0.5});
  finger(on, [0, 12, 14, 12, 24, 10], 9.6);
  finger(on, [0, 4, 16, 4, 29, 3], 10);
  finger(on, [0, -5, 16, -5, 29, -5], 10);
  finger(on, [0, -13, 12, -14, 24, -14], 9.6);
  finger(on, [-10, -10, -2, -22, 8, -27], 10);
  cut(on, 'M-18 -10C-12 -18 2 -20 8 -16C12 -8 12 8 8 16C0 19 -12 16 -18 10C-20 4 -20 -4 -18 -10Z', SKIN, {shade: 3, edge: 0, dark: SKIN_SHADE, shadow: 0}); // prettier-ignore
};

const pole = (own) => own(line([176, 470, 176, 200, 176, 30], 9, 9, 9), WOOD, {shadow: 4});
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

// ---- her head, in units of leader_heads
const DEEP = blend(HAIR, '#a8482c', 0.5);
const DIM = blend(HAIR, '#c05a20', 0.26);
const GLEAM = blend(HAIR, '#fff8d0', 0.7);
const lock = (own, tone, way, ...wide) => {
  const shape = line(way, ...wide);
  const paint = cut(own, shape, tone, {shade: 8, edge: 3, dark: blend(tone, '#8a2c50', 0.42), shadow: 5});
  paint(line(way.map((v, i) => (i % 2 ? v - 5 : v + 4)), ...wide.map((v) => v * 0.13)), GLEAM, 0.7); // prettier-ignore
};
const backHair = (own) => {
  lock(own, DEEP, [84, -70, 106, 0, 92, 64, 84, 112, 118, 152], 30, 40, 42, 32, 2);
  own('M70 -130C10 -164 -92 -146 -116 -60C-130 0 -110 70 -70 110C-30 130 30 120 60 90Z', DEEP, {shadow: 8});
  lock(own, DEEP, [-40, 40, -52, 96, -34, 136, -58, 172], 50, 52, 36, 2);
  lock(own, DIM, [-70, 0, -96, 66, -76, 122, -112, 168], 56, 60, 42, 2);
  lock(own, HAIR, [-80, -50, -108, 0, -114, 50, -124, 98, -172, 136], 60, 64, 58, 40, 2);
  lock(own, DIM, [-80, -90, -124, -50, -136, 0, -148, 42, -188, 66], 54, 58, 54, 38, 2);
  lock(own, HAIR, [-40, -122, -104, -112, -140, -70, -154, -26, -192, -6], 40, 54, 52, 36, 2);
};
const FACE =
  'M-74 -30C-80 -98 -40 -126 14 -126C62 -126 90 -98 89 -58C88 -42 83 -30 84 -18C86 -4 97 12 96 32C94 62 68 98 38 103C8 107 -38 86 -60 54C-74 32 -72 0 -74 -30Z';
const NEAR_HAIR =
  'M58 -120C44 -92 2 -70 -34 -56C-48 -40 -44 -8 -50 20C-54 48 -66 70 -88 84C-116 60 -128 -10 -112 -66C-94 -128 -44 -158 14 -154C46 -152 64 -138 58 -120Z';
const FAR_HAIR =
  'M42 -126C54 -100 70 -78 90 -64C100 -46 96 -16 112 6C126 -30 122 -82 104 -112C88 -138 56 -154 20 -150Z';
const eye = (own, place, look) => {
  const on = own.in(place);
  const shape = 'M-23 4C-24 -18 -13 -31 1 -31C15 -31 24 -18 23 4C20 15 11 20 0 20C-12 20 -21 15 -23 4Z';
  on(shape, '#fffaf2', flat);
  const paint = onto(on, shape);
  paint(circle(look, -3, 18, 24), '#6a3418');
  paint(circle(look, 3, 15, 18), '#a85a1e');
  paint(circle(look, 12, 11, 8), '#f0a840');
  paint(circle(look, -4, 10, 14), '#2c1020');
  paint(circle(look + 6, -13, 6.6), '#ffffff');
  paint(circle(look - 6, 9, 3.2), '#ffffff');
  on(line([-34, -12, -24, -12, -14, -28, 1, -33, 15, -28, 24, -8], 1, 6, 8, 8.4, 7, 2), INK, flat);
};
const face = (own) => {
  const paint = cut(own, FACE, SKIN, {shade: 0, edge: 4, bright: '#fff2d0', shadow: 8});
  paint('M-90 -130L-40 -130C-52 -60 -44 10 -14 50C4 74 24 86 52 88L40 120L-90 120Z', SKIN_SHADE, 0.5);
  paint(circle(-12, 42, 20, 13), ROSE, 0.5);
  paint(circle(86, 36, 13, 12), ROSE, 0.5);
  eye(own, {at: [4, 0], size: 1.08}, 8);
  eye(own, {at: [67, -1], size: 1.02, flip: 0.66}, 8);
  own(line([45, 24, 54, 30, 51, 37, 43, 38], 1.6, 4.6, 4.6, 1.6), '#c8604c', flat);
  const mouth = 'M18 56C32 62 50 62 68 53C70 72 60 84 45 84C31 84 20 74 18 56Z';
  own(mouth, '#8c2036', flat);
  onto(own, mouth)(circle(46, 86, 17, 11), '#f4766c');
  onto(own, mouth)('M18 50L70 46L66 61C50 67 34 67 20 62Z', '#fff6ea');
};
const frontHair = (own) => {
  const shadow = onto(own, FACE);
  for (const sheet of [NEAR_HAIR, FAR_HAIR]) shadow(moved(sheet, -3, 10), SKIN_SHADE, 0.8);
  cut(own, FAR_HAIR, DIM, {shade: 0, edge: 4});
  const paint = cut(own, NEAR_HAIR, HAIR, {shade: 16, edge: 0, dark: blend(HAIR, '#b04a40', 0.4)});
  paint(line([50, -132, 0, -108, -56, -78, -74, -20, -82, 60], 2, 8, 11, 9, 2), DIM, 1);
  paint(line([40, -144, -20, -128, -76, -90, -94, -20], 2, 13, 14, 2), GLEAM, 0.9);
  paint(line([52, -122, 14, -92, -24, -72, -42, -58], 1, 6, 6, 1), GLEAM, 0.9);
  for (const [at, turn, flip] of [
    [[0, -55], -0.1, 1],
    [[70, -53], 0.16, 0.66],
  ])
    // prettier-ignore
    own(line([-22, 6, -8, -4, 8, -5, 22, 3], 2, 7, 7.4, 3), '#9a5622', {at, turn, flip, ...flat});
};

/** Far from the lantern, everything gets darker and more violet. at: its place; unit: the size of a unit in pixels */
function dim({width, height, data}, at, unit) {
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      if (!data[k + 3]) continue;
      const far = Math.max(0, Math.min(1, (Math.hypot(x - at.x, y - at.y) / unit - 150) / 240));
      [0.26, 0.38, 0.1].forEach((less, c) => (data[k + c] *= 1 - less * far));
    }
}

/** Draws her with the face at x, y of `place`. */
export const showing = (picture, {x, y, scale}) => {
  const size = scale * 0.74;
  paintOn(picture, {light: LIGHT, face: {x, y, radius: 900 * scale}, size: scale, grain: 0.9}, (sheet) => {
    sheet.depth = 0.16; // sheets are flat
    const own = cutter(sheet, {x, y: y + 4 * scale, scale}, LIGHT);
    const head = cutter(sheet, {x, y, scale: size, turn: 0.05}, LIGHT);
    backHair(head);
    robe(own);
    reaching(own);
    palm(own);
    pole(own);
    lantern(own);
    fingers(own);
    cape(own);
    shoulder(own);
    throat(own);
    onHeart(own);
    face(head);
    frontHair(head);
    dim(sheet, own.in({at: LAMP}).place, scale);
    losaria.hat(head.in({at: [-14, -14]}));
  });
};
