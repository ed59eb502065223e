// Losaria as players meet her first: as small as a toy beside the creatures that her lantern wakes. Her head is that of
// losaria_near.mjs. She holds a card with one hand, and looks at the creature that wakes in it.
import {blend, circle, Picture, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {lay} from '../paper.mjs';

import {face, hairBehind, SKIN} from './losaria_near.mjs';

const BLUE = '#3d5ee6';
const DEEP = '#221f80';
const LINING = '#7a4ad0';
const LINEN = '#fff0dc';
const WOOD = '#a5623a';
const BOOT = '#a8503c';
const TRIM = blend(GOLD, '#ffb820', 0.6);
const LIGHT = {tint: '#ffe8b0', way: [-0.7, -0.6], shade: '#2a1450', strong: 0.7};
/** The middle of her lantern, from that of her face. */
export const LAMP = [-126, -176];

/** Draws a sheet with folds. folds: the points of each, its tone, and its width where it ends */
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
  own(line([-80, 226, 4, 244, 88, 226], 27, 29, 27), BOOT, {shadow: 7});
  own(line([-80, 218, 4, 236, 88, 218], 3, 3, 3), '#ffb080', flat);
  own(circle(8, 242, 22), TRIM, {shadow: 6});
  own(star(8, 242, 16, 7.6, 5), '#fffbe0', {shadow: 3});
};
// Both halves of her cape, which is open in front. Between them, its lining is seen.
const FAR_HALF =
  'M-40 96C-104 112 -140 190 -166 290C-178 340 -188 380 -198 420C-176 440 -150 436 -130 420C-112 440 -84 440 -64 420C-58 350 -44 240 8 140Z';
const NEAR_HALF =
  'M20 132C40 106 60 98 80 100C132 100 166 124 186 184C204 250 212 350 224 416C206 438 186 436 170 420C154 438 132 438 116 422C104 436 92 434 80 420C84 320 66 210 20 132Z';
const cape = (own) => {
  own('M-30 120C-60 220 -76 330 -76 410L-30 400C-40 300 -16 200 20 134Z', LINING, {shadow: 8});
  own('M30 134C74 210 86 300 90 396L72 390C70 300 50 200 14 140Z', LINING, {shadow: 6});
  folded(own, NEAR_HALF, BLUE, [
    [[120, 130, 158, 270, 190, 430], DEEP, 30],
    [[60, 130, 106, 270, 132, 430], DEEP, 26],
    [[90, 120, 134, 260, 162, 430], '#86a8ff', 18],
    [[40, 130, 88, 260, 106, 430], '#86a8ff', 12],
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
  [118, 246, 12, -0.1],
  [140, 330, 16, 0.1],
];
/** What shines on the cape. It is drawn after `lightUp`, so that it lies in no shade. */
const trims = (own) => {
  own(line([-198, 418, -176, 436, -150, 432, -130, 418, -112, 436, -84, 436, -64, 418, -56, 330, -36, 226, 4, 164], 14, 14, 13, 11), TRIM, {shadow: 5}); // prettier-ignore
  own(line([224, 414, 206, 434, 186, 432, 170, 418, 154, 434, 132, 434, 116, 420, 104, 432, 92, 430, 80, 418], 14, 14, 13), TRIM, {shadow: 5}); // prettier-ignore
  own(line([80, 420, 82, 320, 62, 236, 26, 166], 13, 13, 12, 11), TRIM, {shadow: 5});
  for (const [x, y, size, turn] of STARS)
    own(star(x, y, size, size * 0.46, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 4});
};
const brooch = (own) => {
  own(circle(13, 172, 23), TRIM, {shadow: 6});
  own(circle(13, 172, 15), '#ff4a58', {shadow: 3});
  own(circle(8, 166, 4.8), '#fff0e0', flat);
};
/** Her near sleeve, from below the collar to the wrist. `drawHand` draws the hand. */
const sleeve = (own) => {
  const shape =
    'M62 130C48 176 20 212 22 246C26 284 60 292 90 282C106 277 118 268 130 258L112 200C108 206 106 210 104 212C128 196 140 172 130 146L100 124Z';
  own(shape, LINEN, {shadow: 12});
  const paint = onto(own, shape);
  paint(line([60, 146, 92, 166, 136, 150], 36, 44, 36), '#5a3aa0', 0.6, 9); // the collar's shadow
  paint(line([30, 276, 60, 298, 100, 294, 142, 274], 20, 34, 34, 22), '#8a4ac0', 0.7, 10);
  paint(line([134, 140, 140, 180, 112, 216], 14, 22, 8), '#ffb840', 0.6, 6); // light of the card
  const fold = (way, wide) => {
    const beside = way.map((v, i) => v - [3, 9][i % 2]);
    paint(line(way, 1, wide, wide * 1.3, 1), '#8a5cc0', 0.55, 3.5);
    paint(line(beside, 1, wide * 0.5, wide * 0.7, 1), '#fffdf0', 0.9, 2.5);
  };
  // folds spread from the crook of the arm, and from the cuff
  fold([112, 220, 88, 222, 62, 212, 40, 214], 8);
  fold([112, 222, 90, 238, 64, 246, 36, 246], 9);
  fold([118, 176, 92, 184, 66, 180, 50, 186], 6);
  fold([130, 236, 112, 240, 98, 250, 84, 266], 6);
  fold([134, 252, 120, 256, 110, 264, 102, 274], 5);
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
    for (let i = 0; i < 34; i++) {
      const t = ((i * 13) % 34) / 17 - 0.97;
      const [x, y] = [8 + t * wide, 74 + Math.sqrt(1 - t * t) * high * (0.5 + ((i * 7) % 10) / 16)];
      paint(line([x, y - 9, x + t * 5 + 1, y, x + t * 12, y + 10], 1, 4.6, 1), '#c890b4', 0.5, 1);
    }
    for (const [, , x, y, u, v] of tufts)
      for (const [by, at] of xy([-0.3, 0.2, 0.1, 0.62, 0.36, 0.1, -0.12, -0.3, 0.2, -0.5, -0.4, 0.7, 0, 0.2])) {
        const [tx, ty] = [x + (u - x) * at + by * thick, y + (v - y) * at];
        paint(line([tx - 3, ty - 9, tx + 1, ty, tx + (u - x) * 0.2, ty + 10], 1, 5, 1), '#b080c0', 0.6, 1);
      }
  };
  layer(7, [96, 58], 44, 46, '#ecc4d4');
  layer(5, [82, 38], 42, 44, '#f4dcd8');
};

const lantern = (own) => {
  const [x] = LAMP;
  own(line([x, 524, x, 200, x, -30], 17, 17, 17), WOOD, {shadow: 6}); // its pole
  const on = own.in({at: LAMP, size: 1.35});
  const glass = 'M-24 -36H24C34 -14 32 16 20 36H-20C-32 16 -34 -14 -24 -36Z';
  on(glass, '#ffd874', {glow: 26, glowColor: '#ff9c38', ...flat});
  onto(on, glass)(circle(0, 4, 17, 28), '#fffbe0', 1, 6);
  on(line([-11, -36, -15, 0, -9, 36], 3, 3, 3) + line([11, -36, 15, 0, 9, 36], 3, 3, 3), WOOD, flat);
  on(line([-24, -36, -31, -2, -20, 36], 4, 4, 4) + line([24, -36, 31, -2, 20, 36], 4, 4, 4), WOOD, {shadow: 2});
  on('M-24 34H24L18 48H-18Z', WOOD, {shadow: 4});
  on('M-34 -34C-18 -42 -8 -54 0 -68C8 -54 18 -42 34 -34Z', blend(WOOD, '#c04a3c', 0.4), {shadow: 5});
  on(circle(0, -70, 6), GOLD, {shadow: 3});
};

// How much red, green and blue is taken away and added:
//   near, nearEdge  by the lantern, on her and on the edges that look towards it
//   far             by violet shade, far from the lantern
//   farEdge         by the cards, on the edges that look towards them
const TAKEN = {far: [0.08, 0.16, 0.02], near: [0, 0.06, 0.18]};
const ADDED = {near: [0.2, 0.08, 0], nearEdge: [1, 0.8, 0.4], far: [0.04, 0, 0.08], farEdge: [0.4, 0.24, 0.5]};
/** Lights what is drawn. at: the lantern, in pixels; unit: pixels for each unit of her drawing */
function lightUp({width, height, data}, at, unit) {
  const edge = Math.round(6 * unit); // width of the lit edges
  const alphas = Float32Array.from({length: width * height}, (_, i) => data[i * 4 + 3]);
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const alpha = data[k + 3];
      if (!alpha) continue;
      const [u, v] = [(x - at.x) / unit, (y - at.y) / unit];
      const away = Math.hypot(u, v);
      const near = Math.max(0, 1 - away / 420) ** 1.3;
      const far = Math.max(0, Math.min(1, (u + v * 0.5 - 260) / 300)) ** 1.2;
      const row = Math.max(0, y - (edge >> 1)) * width;
      const nearEdge = Math.max(0, alpha - alphas[Math.max(0, x - edge) + row]) * Math.max(0, 1 - away / 460) * 0.7;
      const farEdge = Math.max(0, alpha - alphas[Math.min(width - 1, x + edge) + row]) * 0.6;
      for (let c = 0; c < 3; c++) {
        const own = data[k + c] * (1 - TAKEN.far[c] * far) * (1 - TAKEN.near[c] * near);
        const more =
          ADDED.near[c] * near + ADDED.nearEdge[c] * nearEdge + ADDED.far[c] * far + ADDED.farEdge[c] * farEdge;
        data[k + c] = own + (alpha - own) * Math.min(1, more);
      }
    }
}

const neck = (own) => {
  const shape = 'M-30 60C-28 100 -34 130 -56 150C-20 190 40 190 72 150C48 130 44 100 46 60Z';
  own(shape, SKIN, {shadow: 6});
  onto(own, shape)('M-60 40H80V112C50 132 -10 134 -60 108Z', '#a03458', 0.62, 8);
};
const LEAN = 0.05; // towards the cards
const TILT = 0.2; // of her head
/** Draws her lantern, and its glow on what is behind her. */
function drawLantern(picture, place) {
  const sheet = new Picture(picture.width, picture.height);
  paintOn(sheet, {light: LIGHT, size: place.scale, grain: 0.3}, (on) => lantern(cutter(on, place, LIGHT)));
  lay(picture, sheet);
  const fading = xy([0, '#ff9c3870', 0.12, '#ff9c3848', 0.3, '#ff9c3822', 0.55, '#ff9c380e', 1, '#ff9c3800']);
  const glow = {center: LAMP, radius: 440, stops: fading};
  cutter(picture, place)(circle(...LAMP, 440), glow, {add: true, ...flat});
}
/** Draws her and her lantern. x, y: the middle of her face */
export const drawLosaria = (picture, {x, y, scale}) => {
  drawLantern(picture, {x, y, scale});
  const [her, inFront] = [0, 1].map(() => new Picture(picture.width, picture.height));
  const sheets = (layer, draws, {turn, down = 0}) =>
    paintOn(layer, {light: LIGHT, face: {x, y, radius: 100 * scale}, size: scale, grain: 0.3}, (sheet) => {
      const own = cutter(sheet, {x, y: y + down * scale, turn, scale}, LIGHT);
      for (const draw of draws) draw(own);
    });
  const head = {turn: TILT};
  const body = {turn: LEAN, down: 28};
  const lamp = cutter(her, {x, y, scale}).in({at: LAMP}).place;
  sheets(her, [hairBehind], head);
  sheets(her, [robe, cape], body);
  lightUp(her, lamp, scale);
  sheets(her, [trims], body);
  // her arm lies on the cape's trimmings
  sheets(inFront, [sleeve, neck, collar, brooch], body);
  sheets(inFront, [face], head);
  lightUp(inFront, lamp, scale);
  lay(her, inFront);
  lay(picture, her);
};

/** Draws her hand on the left edge of what she holds. Its fingers are behind that. place: where the thumb lies on it */
export const drawHand = ({picture, place}) => {
  const scale = Math.abs(place.sy);
  paintOn(picture, {light: LIGHT, size: scale, grain: 0.3}, (sheet) => {
    const own = cutter(sheet, {...place, scale}, LIGHT);
    const thumb = line([-30, -2, -10, -8, 8, -14, 17, -20], 30, 33, 28, 22);
    own(thumb, SKIN, {shadow: 7}); // only its shadow will be seen
    const hand = thumb + 'M-48 34C-34 38 -14 40 1 36V4L-8 -10C-20 -20 -36 -20 -48 -14Z';
    own(hand, SKIN, {shadow: 1});
    const paint = onto(own, hand);
    paint(line([-52, 38, -20, 38, 6, 32], 14, 18, 14), '#b4304c', 0.34, 7);
    paint(line([-24, 12, -10, 8, 2, 5, 16, -4, 28, -14], 1, 5, 7, 6, 4), '#c03a48', 0.62, 2.4);
    for (const y of [16, 27]) paint(line([-16, y + 3, -6, y, 3, y], 0.6, 2.6, 2.8), '#a02c44', 0.7, 0.6); // between fingers
    paint(line([-38, -10, -16, -20, 2, -25], 2, 6, 3), '#fff0c8', 0.7, 3);
    paint(line([15, -22, 26, -29], 10, 12), '#ffe0cc', 0.75, 1);
    own(line([-46, -24, -42, 6, -48, 38], 15, 18, 15), TRIM, {shadow: 6});
  });
};
