// Losaria as players meet her first: a small paper figure who turns to the cards, to which her lantern's light runs. That
// light lies warm and soft on what is near, and the evening's violet on the far side. Her hair, face and clothes are those
// of leader_heads/losaria.mjs and of the stories, but seen from the side. One hand holds the lantern, the other arm hangs down.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {losaria, onto} from '../leader_heads/losaria.mjs';
import {moved, within, without} from '../paper.mjs';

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
const throat = (own) => {
  own('M-22 40L20 40L22 92L4 116L-20 92Z', SKIN_SHADE, {shadow: 2});
  cut(own, 'M-20 74C-40 78 -50 90 -50 102C-34 116 -12 124 8 126C-2 108 -12 92 -20 74Z', '#fff6e8', {
    dark: LINEN_SHADE,
    warm: 3,
  });
  cut(own, 'M22 74C36 78 44 88 46 98C36 112 24 122 8 126C12 108 18 92 22 74Z', '#fff6e8', {shade: 0});
  hem(own, [-50, 102, -34, 115, -12, 123, 8, 126, 24, 121, 36, 111, 46, 98], 4);
  cut(own, circle(8, 127, 10), TRIM, {shade: 5, warm: 0, shadow: 4});
  own(star(8, 127, 7, 3, 4), '#fffbe0', flat);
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
const HAND = {at: [176, 120], turn: -0.16};
const skin = (own, shape, more) =>
  cut(own, shape, SKIN, {shade: 5, warm: 3, edge: 0.9, dark: '#b84e48', shadow: 3, ...more});
const palm = (own) =>
  skin(own.in(HAND), 'M-20 2C-16 -10 -4 -16 6 -15C14 -12 16 0 14 12C10 20 -2 20 -10 16C-18 14 -22 10 -20 2Z');
/** They come around the pole, each one a little below the next, and the thumb lies on them. */
const fingers = (own) => {
  const on = own.in(HAND);
  for (const [way, ...wide] of [
    [[10, 13, 5, 17, -5, 17], 7, 7.4, 5],
    [[12, 6, 6, 10, -8, 11], 8.4, 8.8, 5.6],
    [[13, -2, 6, 2, -9, 4], 9, 9.4, 6],
    [[12, -9, 6, -6, -6, -3], 8.6, 9, 6],
  ])
    skin(on, line(way, ...wide));
  skin(on, line([-18, 3, -10, -7, 0, -13, 9, -16], 12, 11, 8.6, 5.4), {shadow: 3});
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

// ---- her head, in units of leader_heads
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
  lock(own, SHADY, [[70, -80], [92, -20], [92, 40], [82, 92], [40, 124]], [30, 40, 38, 30, 2]); // prettier-ignore
  own('M70 -130C10 -164 -92 -146 -116 -60C-130 0 -110 70 -70 110C-30 130 30 120 60 90Z', DEEP, {shadow: 8});
  for (const [tone, points, wide] of [
    [DEEP, [[-30, 30], [-60, 90], [-66, 150], [-108, 204], [-174, 214]], [50, 70, 66, 44, 2]],
    [DEEP, [[-60, -40], [-122, 0], [-146, 56], [-182, 88], [-226, 74]], [50, 60, 50, 30, 2]],
    [DIM, [[-60, 0], [-100, 66], [-106, 128], [-148, 174], [-218, 170]], [60, 80, 74, 48, 2]],
    [DIM, [[-40, -122], [-112, -110], [-152, -58], [-186, -20], [-234, -36]], [44, 62, 52, 34, 2]],
    [HAIR, [[-70, -70], [-124, -16], [-134, 54], [-172, 108], [-236, 116]], [60, 84, 76, 50, 2]],
  ])
    lock(own, tone, points, wide); // prettier-ignore
};
const FACE =
  'M-74 -30C-80 -98 -40 -126 14 -126C62 -126 88 -100 90 -64C91 -48 84 -36 84 -22C84 -10 97 6 96 28C95 52 80 74 66 90C57 101 48 108 36 108C14 107 -24 92 -48 62C-66 40 -72 10 -74 -30Z';
/** look: how far it looks to the cards */
const eye = (own, place, look) => {
  const on = own.in(place);
  const shape = 'M-23 4C-23 -16 -13 -28 1 -28C15 -28 24 -16 23 3C19 13 11 17 0 17C-11 17 -20 13 -23 4Z';
  on(shape, '#fffaf2', flat);
  const paint = onto(on, shape);
  paint('M-30 -34H30V-14C12 -24 -12 -24 -30 -10Z', '#b48ab8', 0.5, 3); // the lid's shadow
  paint(circle(look, -6, 16, 22), '#6a3418');
  paint(circle(look, 1, 13, 15), '#a85a1e');
  paint(circle(look, 9, 9, 7), '#f0a840');
  paint(circle(look + 1, -6, 8, 12), '#2c1020');
  paint(circle(look + 6, -14, 5.6), '#ffffff');
  paint(circle(look - 5, 6, 2.6), '#ffffff');
  on(line([-22, 6, -14, 14, 0, 17, 13, 14, 21, 6], 1, 1.8, 2.2, 1.8, 1), '#b8604c', flat);
  on(line([-33, -8, -24, -8, -14, -25, 1, -30, 15, -25, 24, -6], 1, 6, 8, 8.4, 7, 2), INK, flat);
};
const face = (own) => {
  const paint = cut(own, FACE, SKIN, {shade: 0, warm: 22, edge: 3, shadow: 8});
  paint('M-100 -140L-20 -140C-44 -60 -44 0 -22 40C-6 66 14 84 48 96L40 130L-100 130Z', SKIN_SHADE, 0.42, 12);
  paint('M-100 -140L-56 -140C-64 -60 -60 10 -40 56C-20 80 0 94 34 106L20 130L-100 130Z', '#a0508c', 0.5, 10);
  paint(circle(-8, 40, 20, 13), ROSE, 0.55, 6);
  paint(circle(86, 32, 10, 13), ROSE, 0.55, 5);
  paint(circle(50, -88, 32, 16), '#fff0c0', 0.7, 12);
  paint(circle(48, 98, 12, 6), '#fff0c0', 0.5, 4); // the chin
  eye(own, {at: [2, 0], size: 1.1}, 7);
  eye(own, {at: [66, -1], size: 1.04, flip: 0.56}, 5);
  // the nose points to the cards
  paint(circle(47, 25, 10, 9), SKIN_SHADE, 0.5, 4);
  paint(circle(53, 21, 5, 4), '#fff0c8', 0.8, 2);
  own(line([54, 16, 59, 24, 56, 29, 48, 30], 1, 3.4, 4, 1.4), '#b9523f', flat);
  const mouth = 'M18 50C32 57 52 56 68 48C71 64 62 79 46 79C31 79 21 67 18 50Z';
  own(mouth, '#8c2036', flat);
  onto(own, mouth)(circle(47, 80, 16, 11), '#f4766c');
  onto(own, mouth)('M10 40L76 38L68 54C52 62 36 62 20 56Z', '#fff6ea');
  own(line([12, 45, 22, 51, 45, 54, 65, 49, 73, 43], 1, 3.4, 2.4, 3, 1), '#a8443c', flat);
};
const FRINGE = [
  [DIM, [[40, -134], [76, -116], [102, -76], [109, -20], [103, 34], [116, 70]], [14, 44, 38, 26, 16, 2]],
  [DIM, [[40, -126], [-14, -104], [-66, -58], [-84, 4], [-78, 56], [-112, 104]], [16, 52, 62, 52, 36, 2]],
  [HAIR, [[54, -130], [22, -102], [-22, -80], [-58, -50], [-74, -10]], [12, 40, 40, 26, 2]],
  [PALE, [[52, -136], [-4, -136], [-74, -104], [-112, -40], [-112, 24], [-156, 66]], [14, 44, 62, 58, 40, 2]],
]; // prettier-ignore
const frontHair = (own) => {
  const shadow = onto(own, FACE);
  for (const [, points, wide] of FRINGE) shadow(moved(line(points.flat(), ...wide), -3, 12), SKIN_SHADE, 0.7, 4);
  for (const [tone, points, wide] of FRINGE) lock(own, tone, points, wide, 5);
  for (const [at, turn, flip] of [
    [[0, -55], -0.1, 1],
    [[67, -53], 0.16, 0.6],
  ])
    own(line([-22, 6, -8, -4, 8, -5, 22, 3], 2, 7, 7.4, 3), '#9a5622', {at, turn, flip, ...flat});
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
  const size = scale * 0.74;
  paintOn(picture, {light: LIGHT, face: {x, y, radius: 900 * scale}, size: scale, grain: 0.9}, (sheet) => {
    sheet.depth = 0.4; // sheets are nearly flat
    const own = cutter(sheet, {x, y: y + 4 * scale, scale}, LIGHT);
    const head = cutter(sheet, {x, y, scale: size, turn: 0.05}, LIGHT);
    backHair(head);
    robe(own);
    reaching(own);
    palm(own);
    pole(own);
    fingers(own);
    resting(own);
    cape(own);
    nearCape(own);
    throat(own);
    face(head);
    frontHair(head);
    light(sheet, own.in({at: LAMP}).place, scale);
    lantern(own);
    losaria.hat(head.in({at: [-14, -14]}));
  });
  const fading = xy([0, '#ff9c3880', 0.12, '#ff9c3860', 0.3, '#ff9c3836', 0.55, '#ff9c3814', 1, '#ff9c3800']);
  const glow = {center: LAMP, radius: 300, stops: fading};
  cutter(picture, {x, y, scale})(circle(...LAMP, 300), glow, {add: true, ...flat});
};
