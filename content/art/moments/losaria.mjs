// Losaria as players meet her first: a small paper figure who turns to the cards, to which her lantern's light runs. That
// light lies warm and soft on what is near, and the evening's violet on the far side. Her hair, face and clothes are those
// of leader_heads/losaria.mjs and of the stories, but seen from the side. A wide sleeve and her cape hide her hands.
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
const lining = (own) => {
  cut(own, 'M184 94C206 92 220 116 221 146C222 180 232 204 227 224C222 242 208 250 194 246Z', blend(BLUE, NIGHT, 0.5), {
    shade: 0,
    warm: 10,
    lit: CAPE_LIT,
  });
  hem(own, [190, 94, 208, 102, 219, 124, 221, 146, 223, 180, 229, 208, 224, 232, 210, 245, 194, 246], 5);
};
/** It covers the hand that holds the pole, and hangs down from there. */
const sleeve = (own) => {
  const shape =
    'M20 92C52 88 72 104 94 114C118 122 136 108 152 97C166 89 188 89 197 101C204 112 200 126 199 140C200 164 210 178 210 198C210 218 204 234 194 246C172 240 152 222 134 204C118 192 92 202 68 194C44 184 20 160 20 92Z';
  const paint = cut(own, shape, LINEN, {dark: LINEN_SHADE, shade: 26, warm: 22});
  fold(
    paint,
    LINEN_SHADE,
    [[148, 134, 146, 156, 142, 180, 136, 206], 14, 0.8],
    [[164, 146, 166, 170, 164, 198, 168, 230], 15, 0.8],
    [[184, 146, 188, 176, 188, 206, 190, 236], 11, 0.7],
    [[98, 112, 104, 132, 98, 150, 84, 166], 12, 0.5], // the elbow
    [[112, 118, 116, 134, 114, 146, 108, 156], 8, 0.5],
    [[144, 110, 150, 132, 172, 143, 198, 136], 10, 0.85], // below the fist
  );
  paint(circle(176, 110, 17, 11), '#fffbe6', 0.8, 7);
  hem(own, [186, 94, 197, 101, 202, 116, 199, 140, 201, 164, 210, 196, 206, 226, 194, 246], 7);
};
/** Her other hand holds it closed from inside. */
const cape = (own) => {
  const far = 'M10 78C34 74 58 82 72 100C84 118 90 142 90 164C72 178 44 188 10 190Z';
  const over = cut(own, far, BLUE, {shade: 0, warm: 22, lit: CAPE_LIT});
  fold(over, CAPE_SHADE, [[24, 110, 36, 140, 42, 190], 12]);
  hem(own, [90, 163, 72, 177, 44, 187, 10, 190], 6);
  own(star(62, 138, 12, 5, 5, -1.3), '#fff0b8', {shadow: 2.4});
  const near =
    'M-14 76C-46 76 -72 90 -84 116C-98 150 -112 196 -152 238C-126 256 -104 244 -82 252C-58 262 -36 250 -14 254C6 258 22 250 34 240C36 206 26 160 8 122Z';
  const paint = cut(own, near, BLUE, {shade: 34, warm: 18, lit: CAPE_LIT});
  fold(
    paint,
    CAPE_SHADE,
    [[10, 176, -14, 190, -36, 216, -44, 256], 16],
    [[16, 186, 4, 206, -4, 230, -6, 256], 10],
    [[2, 164, -30, 166, -60, 186, -84, 250], 18],
    [[-62, 110, -78, 150, -96, 200, -122, 244], 18],
  );
  fold(
    paint,
    '#86a4ff',
    [[-34, 96, -52, 120, -62, 150, -74, 190], 13, 0.5],
    [[4, 200, -18, 214, -24, 230, -26, 250], 8, 0.5],
  );
  hem(own, [-152, 238, -126, 253, -104, 245, -82, 252, -58, 259, -36, 251, -14, 254, 10, 255, 34, 240], 7);
  hem(own, [8, 124, 20, 154, 30, 196, 34, 240], 5);
  for (const [x, y, size, turn] of [
    [-44, 140, 14, 0.2],
    [-92, 208, 9, -0.3],
    [-26, 222, 10, 0.1],
  ])
    own(star(x, y, size, size * 0.42, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 2.4});
};

const pole = (own) => {
  own(line([176, 470, 176, 200, 176, 30], 12, 12, 12), WOOD, {shadow: 4});
  own(line([178, 150, 178, 90, 178, 30], 3, 4, 5), '#ffc46a', flat);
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
  'M-74 -30C-80 -98 -40 -126 14 -126C62 -126 90 -98 89 -58C88 -42 83 -30 84 -18C86 -4 97 12 96 32C94 62 68 98 38 103C8 107 -38 86 -60 54C-74 32 -72 0 -74 -30Z';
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
  const paint = cut(own, FACE, SKIN, {shade: 0, warm: 26, edge: 3, shadow: 8});
  paint('M-100 -140L-20 -140C-40 -60 -40 10 -14 50C4 74 24 86 60 88L40 130L-100 130Z', SKIN_SHADE, 0.36, 16);
  paint('M-100 -140L-56 -140C-64 -60 -60 10 -40 60C-20 84 0 96 30 104L20 130L-100 130Z', '#a0508c', 0.5, 14);
  paint(circle(-12, 42, 21, 14), ROSE, 0.6, 7);
  paint(circle(84, 36, 14, 13), ROSE, 0.55, 6);
  paint(circle(48, -88, 34, 16), '#fff0c0', 0.7, 12);
  paint(circle(84, 4, 20, 70), '#ffc464', 0.75, 14);
  eye(own, {at: [4, 0], size: 1.08}, 8);
  eye(own, {at: [67, -1], size: 1.02, flip: 0.66}, 8);
  own(line([42, 33, 48, 39, 56, 34], 1.6, 5, 1.6), '#c8604c', flat);
  const mouth = 'M18 56C32 62 50 62 68 53C70 72 60 84 45 84C31 84 20 74 18 56Z';
  own(mouth, '#8c2036', flat);
  onto(own, mouth)(circle(46, 86, 17, 11), '#f4766c');
  onto(own, mouth)('M18 50L70 46L66 61C50 67 34 67 20 62Z', '#fff6ea');
};
const FRINGE = [
  [DIM, [[40, -134], [74, -114], [96, -74], [100, -20], [92, 34], [104, 66]], [14, 44, 40, 28, 16, 2]],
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
    [[70, -53], 0.16, 0.66],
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
    lining(own);
    pole(own);
    sleeve(own);
    cape(own);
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
