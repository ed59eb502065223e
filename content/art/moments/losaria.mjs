// Losaria as players meet her first: as small as a toy beside the creatures that her lantern wakes. Her head is that of
// leader_heads/losaria.mjs. Her cape hides both arms, and only her fingers come around the lantern's pole.
import {blend, circle, noise2, Picture, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {onHead, paintHead} from '../leader_heads/index.mjs';
import {losaria, onto} from '../leader_heads/losaria.mjs';
import {lay} from '../paper.mjs';

const BLUE = '#3d5ee6';
const DEEP = '#221f80';
const LINING = '#7a4ad0';
const LINEN = '#fff0dc';
const WOOD = '#a5623a';
const BOOT = '#a8503c';
const TRIM = blend(GOLD, '#ffb820', 0.6);
const LIGHT = {tint: '#ffe8b0', way: [0.8, -0.5], shade: '#2a1450', strong: 0.7};
/** The middle of her lantern, from that of her face. */
export const LAMP = [172, -74];
const POLE = LAMP[0];
const HOLD = 246; // the y of her hand on the pole

/** Lays a sheet with folds: points of each, its tone, and its width where it ends. */
function folded(own, shape, tone, folds, shadow = 10) {
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  for (const [way, shade, wide] of folds) paint(line(way, 2, wide * 0.6, wide), shade, 0.75, wide * 0.2);
}

const robe = (own) => {
  for (const x of [-40, 56]) {
    own(circle(x, 500, 42, 34), BOOT, {shadow: 8});
    own(line([x - 34, 478, x, 486, x + 34, 478], 14, 16, 14), '#fff4e0', {shadow: 4});
  }
  const shape =
    'M-66 130C-78 200 -70 240 -78 270C-100 340 -116 410 -128 470C-104 488 -78 486 -58 474C-38 490 -10 490 10 476C30 490 60 490 78 474C100 486 124 482 142 466C128 400 108 330 88 270C80 240 86 200 76 130Z';
  folded(own, shape, LINEN, [
    [[-40, 280, -58, 370, -74, 480], '#b48ad0', 26],
    [[-8, 280, -14, 380, -20, 480], '#c89ad0', 22],
    [[30, 280, 42, 380, 46, 480], '#d8a4b8', 24],
    [[58, 280, 84, 370, 104, 480], '#e8b49c', 20],
    [[8, 140, 4, 190, 6, 250], '#e0b0b8', 12],
  ]);
  own(line([-128, 466, -90, 478, -58, 470, -22, 482, 10, 472, 44, 482, 78, 470, 110, 476, 142, 462], 13, 13, 13), TRIM, {shadow: 4}); // prettier-ignore
  own(line([-84, 254, 4, 272, 92, 254], 27, 29, 27), BOOT, {shadow: 7});
  own(line([-84, 246, 4, 264, 92, 246], 3, 3, 3), '#ffb080', flat);
  own(circle(8, 270, 23), TRIM, {shadow: 6});
  own(star(8, 270, 17, 8, 5), '#fffbe0', {shadow: 3});
};
/** Both halves of her cape, which is open in front, and its lining between them. */
const FAR_HALF =
  'M-40 96C-104 112 -140 190 -166 290C-178 340 -188 380 -198 420C-176 440 -150 436 -130 420C-112 440 -84 440 -64 420C-58 350 -44 240 8 140Z';
const NEAR_HALF =
  'M24 140C70 190 90 260 98 404C116 424 140 420 156 402C168 408 180 404 188 394C172 300 150 180 116 136C96 112 76 100 54 96Z';
const cape = (own) => {
  own('M-30 120C-60 220 -76 330 -76 410L-30 400C-40 300 -16 200 20 134Z', LINING, {shadow: 8});
  own('M30 134C74 210 86 300 90 396L72 390C70 300 50 200 14 140Z', LINING, {shadow: 6});
  folded(own, NEAR_HALF, BLUE, [
    [[72, 130, 112, 240, 128, 420], DEEP, 26],
    [[92, 130, 140, 240, 158, 410], '#a0c0ff', 14],
    [[50, 130, 92, 230, 108, 410], '#a0c0ff', 10],
  ]);
  folded(own, FAR_HALF, BLUE, [
    [[-58, 120, -120, 250, -156, 430], DEEP, 34],
    [[-30, 130, -82, 260, -98, 430], DEEP, 28],
    [[-44, 130, -100, 260, -126, 430], '#86a8ff', 18],
    [[-6, 140, -56, 260, -74, 430], '#86a8ff', 14],
    [[-84, 130, -150, 270, -186, 430], '#6a8cff', 14],
  ]);
};
const STARS = [
  [-136, 330, 19, 0.2],
  [-82, 236, 14, -0.2],
  [-92, 372, 13, 0.1],
  [136, 340, 15, 0.3],
];
/** What shines on the cape has no shade. */
const trims = (own) => {
  own(line([-198, 418, -176, 436, -150, 432, -130, 418, -112, 436, -84, 436, -64, 418, -56, 330, -36, 226, 8, 140], 14, 14, 13, 11), TRIM, {shadow: 5}); // prettier-ignore
  own(line([188, 392, 172, 406, 156, 400, 140, 418, 116, 420, 98, 402, 90, 270, 66, 190, 24, 140], 13, 13, 12, 11), TRIM, {shadow: 5}); // prettier-ignore
  for (const [x, y, size, turn] of STARS)
    own(star(x, y, size, size * 0.46, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 4});
};
/** A collar of fur, whose tufts hang over each other in two layers. */
const collar = (own) => {
  const layer = (count, [wide, high], long, thick, tone) => {
    const tufts = Array.from({length: count}, (_, i) => {
      const t = ((i + 0.5) / count) * 2 - 1; // from the far shoulder to the near one
      const [x, y] = [8 + t * wide, 96 + Math.sqrt(1 - t * t) * high];
      const far = long * [1, 0.8, 1.12, 0.9][i % 4];
      return [x - t * 20, y - 16, x + t * far * 0.5, y + far * 0.4, x + t * far * 1.1 + 7, y + far * (1 - 0.5 * t * t)];
    });
    const shape = line([8 - wide, 92, 8 - wide * 0.6, 92 + high * 0.7, 8, 98 + high, 8 + wide * 0.6, 92 + high * 0.7, 8 + wide, 92], 8, 44, 46, 44, 8); // prettier-ignore
    const whole = shape + tufts.map((way) => line(way, thick, thick * 0.9, 3)).join('');
    own(whole, tone, {shadow: 8});
    const paint = onto(own, whole);
    for (const [, , x, y, u, v] of tufts)
      for (const [by, at] of xy([-0.3, 0.2, 0.1, 0.62, 0.36, 0.1])) {
        const [tx, ty] = [x + (u - x) * at + by * thick, y + (v - y) * at];
        paint(line([tx - 3, ty - 9, tx + 1, ty, tx + (u - x) * 0.2, ty + 10], 1, 5, 1), '#b080c0', 0.6, 1);
      }
  };
  layer(7, [92, 40], 46, 50, '#f2d8e4');
  layer(5, [76, 16], 44, 54, '#fffaf2');
  own(circle(13, 172, 22), TRIM, {shadow: 6});
  own(circle(13, 172, 14), '#ff4a58', {shadow: 3});
  own(circle(9, 167, 4.6), '#fff0e0', flat);
};

const lantern = (own) => {
  own(line([POLE, 524, POLE, 200, POLE, -30], 17, 17, 17), WOOD, {shadow: 6});
  const on = own.in({at: LAMP, size: 1.5});
  const glass = 'M-24 -36H24C34 -14 32 16 20 36H-20C-32 16 -34 -14 -24 -36Z';
  on(glass, '#ffd874', {glow: 26, glowColor: '#ff9c38', ...flat});
  onto(on, glass)(circle(0, 4, 17, 28), '#fffbe0', 1, 6);
  on(line([-11, -36, -15, 0, -9, 36], 3, 3, 3) + line([11, -36, 15, 0, 9, 36], 3, 3, 3), WOOD, flat);
  on(line([-24, -36, -31, -2, -20, 36], 4, 4, 4) + line([24, -36, 31, -2, 20, 36], 4, 4, 4), WOOD, {shadow: 2});
  on('M-24 34H24L18 48H-18Z', WOOD, {shadow: 4});
  on('M-34 -34C-18 -42 -8 -54 0 -68C8 -54 18 -42 34 -34Z', blend(WOOD, '#c04a3c', 0.4), {shadow: 5});
  on(circle(0, -70, 6), GOLD, {shadow: 3});
};
/** Fingers around the pole, from the little one to the index finger: height, where the tip is, and turn. They overlap. */
const FINGERS = [
  [19, 11, 0.16],
  [7, 16, 0.05],
  [-6, 16, -0.06],
  [-18, 11, -0.18],
];
const FINGER = 'M-21 -8C-8 -9 4 -8 11 -5.5C18 -3.5 18 4 11 5.5C4 8 -8 9 -21 8Z';
/** Her sleeve, and a hand whose fingers lie around the pole. */
const holding = (own) => {
  const sleeve = `M64 196C92 178 118 196 ${POLE - 52} ${HOLD - 24}L${POLE - 50} ${HOLD + 34}C110 304 74 290 58 262C52 236 54 212 64 196Z`;
  folded(own, sleeve, LINEN, [
    [[70, 214, 96, 240, 104, 290], '#d09ac0', 13],
    [[84, 204, 110, 232, 114, 276], '#e0a8b0', 9],
  ]);
  // the cape lies over the upper arm
  const fold = 'M26 146C62 126 106 146 122 182C92 186 70 216 66 282C58 236 46 190 26 146Z';
  folded(own, fold, BLUE, [[[54, 140, 78, 170, 76, 220], '#a0c0ff', 9]]);
  for (const edge of [
    [122, 181, 92, 190, 72, 224, 66, 282],
    [22, 142, 43, 184, 56, 230, 66, 284],
  ])
    own(line(edge, 10, 12, 12, 11), TRIM, {shadow: 5});
  const hand = own.in({at: [POLE, HOLD], size: 1.1});
  const palm = 'M-50 -13C-38 -16 -28 -28 -8 -28V27C-20 31 -36 25 -50 17Z';
  hand(palm, losaria.skin, {shadow: 6});
  onto(hand, palm)(line([-8, -34, -13, 0, -8, 38], 9, 12, 9), '#c03c40', 0.5, 4);
  hand(line([-47, -27, -41, 2, -47, 33], 13, 15, 13), TRIM, {shadow: 5});
  for (const [y, tip, turn] of FINGERS) {
    const one = hand.in({at: [tip - 14, y], turn});
    one(FINGER, losaria.skin, {shadow: 4});
    onto(one, FINGER)(line([-18, 7, 0, 7.4, 13, 5], 3, 4, 2), '#d8604c', 0.55, 1.4);
    one('M15 -3C12 -4.5 9 -4.5 7 -4C8 -1 8 1 8 2C11 3 14 2 16 1Z', '#fff0e4', {...flat, alpha: 0.7}); // the nail
  }
  // the thumb lies along the pole
  const thumb = line([-26, -16, -12, -32, 1, -42], 17, 15, 10);
  hand(thumb, losaria.skin, {shadow: 5});
  onto(hand, thumb)(line([-20, -12, -6, -28, 6, -38], 3, 4, 2), '#d8604c', 0.5, 1.4);
};

const strokes = noise2(11);
// How much red, green and blue the violet shade (far) and the lantern (near, rim) take away and add.
const TAKEN = {far: [0.2, 0.46, 0.1], near: [0, 0.1, 0.4]};
const ADDED = {near: [0.22, 0.07, 0], rim: [1, 0.8, 0.4], far: [0.04, 0, 0.16]};
/**
 * Near the lantern, she is warm and bright, and has a bright edge. Far from it, she lies in violet shade. All of her
 * gets the strokes of a dry brush. at: the lantern, in pixels; unit: pixels for each unit of her drawing
 */
function light({width, height, data}, at, unit) {
  const edge = Math.round(7 * unit);
  const alphas = Float32Array.from({length: width * height}, (_, i) => data[i * 4 + 3]);
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const alpha = data[k + 3];
      if (!alpha) continue;
      const [u, v] = [(x - at.x) / unit, (y - at.y) / unit];
      const away = Math.hypot(u, v);
      const near = Math.max(0, 1 - away / 300) ** 1.3;
      const far = Math.max(0, Math.min(1, (-u - 150 + v * 0.1) / 210)) ** 1.2;
      const beside = Math.min(width - 1, x + edge) + Math.max(0, y - (edge >> 1)) * width;
      const rim = Math.max(0, alpha - alphas[beside]) * Math.max(0, 1 - away / 420) * 0.6;
      const dry = 1 + (strokes(u * 0.02 + v * 0.012 + 90, v * 0.13 - u * 0.07 + 90, 2) - 0.5) * 0.07;
      for (let c = 0; c < 3; c++) {
        const own = data[k + c] * dry * (1 - TAKEN.far[c] * far) * (1 - TAKEN.near[c] * near);
        data[k + c] = own + (alpha - own) * (ADDED.near[c] * near + ADDED.rim[c] * rim + ADDED.far[c] * far);
      }
    }
}

/** She has one brow up and a crooked grin, because she knows what the cards will do. */
const brows = (own) => {
  own(line([-28, 12, -14, -5, 6, -10, 26, 0], 3, 10, 11, 4), '#7c3c18', {at: [-32, -68], turn: -0.02, ...flat});
  own(line([-24, 4, -6, 0, 10, -4, 25, 2], 5, 11, 9, 3), '#4c1c10', {at: [62, -46], turn: 0.06, ...flat});
};
const GRIN = 'M-28 -6C-10 0 18 -6 40 -24C43 4 27 28 5 29C-14 29 -27 14 -28 -6Z';
const mouth = (own) => {
  const on = own.in({at: [26, 62]});
  on(GRIN, '#8c2036', flat);
  const paint = onto(on, GRIN);
  paint(circle(6, 26, 19, 12), '#f4766c');
  paint('M-34 -14L46 -34V-12C28 2 0 9 -34 4Z', '#fffaf0');
};
const FEATURES = {...losaria, draws: {...losaria.draws, brows, mouth}};
const LEAN = 0.07; // towards the cards
/** Draws her with the face at x, y of `place`. */
export const drawLosaria = (picture, {x, y, scale}) => {
  const her = new Picture(picture.width, picture.height);
  const head = cutter(her, {x, y, turn: 0.09, scale}, LIGHT);
  const sheets = (draws, turn = 0) =>
    paintOn(her, {light: LIGHT, face: {x, y, radius: 100 * scale}, size: scale, grain: 0.3}, (sheet) => {
      const own = cutter(sheet, {x, y, turn, scale}, LIGHT);
      for (const draw of draws) draw(own);
    });
  paintHead(head, losaria, ['hair']);
  sheets([robe, cape, collar], LEAN);
  paintHead(head, FEATURES, onHead(['glad', 'doubt', 'laugh']), {gaze: [2.2, -0.9]});
  const lamp = cutter(her, {x, y, scale}).in({at: LAMP}).place;
  light(her, lamp, scale);
  sheets([trims], LEAN);
  sheets([lantern, holding]);
  lay(picture, her);
  const fading = xy([0, '#ff9c3870', 0.12, '#ff9c3848', 0.3, '#ff9c3822', 0.55, '#ff9c380e', 1, '#ff9c3800']);
  const glow = {center: LAMP, radius: 440, stops: fading};
  cutter(picture, {x, y, scale})(circle(...LAMP, 440), glow, {add: true, ...flat});
};
