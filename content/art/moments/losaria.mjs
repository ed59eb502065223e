// Losaria as players meet her first: as small as a toy beside the creatures that her lantern wakes. Her head is that of
// losaria_near.mjs. She holds her lantern and a card, and looks at the creature that wakes in it.
import {blend, circle, Picture, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {lay} from '../paper.mjs';

import {face, hairBehind, SKIN} from './losaria_near.mjs';

const COAT = '#4c80ff';
const CAPE_TONE = '#3440c4';
const DEEP = '#221f80';
const LINEN = '#fff0dc';
const FUR = '#fff0e4';
const WOOL = '#e8443c'; // of her mittens
const WOOD = '#a5623a';
const TRIM = blend(GOLD, '#ffb820', 0.6);
const LIGHT = {tint: '#ffe8b0', way: [-0.7, -0.6], shade: '#2a1450', strong: 0.7};
/** The middle of her lantern, from that of her face. */
export const LAMP = [-166, -172];

/** Draws a sheet with folds. folds: the points of each, its tone, and its width where it ends */
function folded(own, shape, tone, folds) {
  own(shape, tone, {shadow: 10});
  const paint = onto(own, shape);
  for (const [way, shade, wide] of folds) paint(line(way, 2, wide * 0.6, wide), shade, 0.75, wide * 0.2);
}

/** Golden stars on cloth: the middle and the size of each */
const stars = (own, all) => {
  for (let i = 0; i < all.length; i += 3) {
    const [x, y, size] = all.slice(i, i + 3);
    own(star(x, y, size, size * 0.46, 5, 0.2 * (-1) ** i - Math.PI / 2), '#ffe9a0', {shadow: 3});
  }
};
/** Her cape hangs behind her arms, and the wind lifts its left half. */
const CAPE =
  'M-50 96C-112 112 -150 200 -182 290C-206 350 -236 392 -284 420L-270 520H240C226 400 196 300 168 220C150 150 120 108 70 96Z';
const cape = (own) => {
  folded(own, CAPE, CAPE_TONE, [
    [[-70, 130, -130, 290, -196, 500], DEEP, 44],
    [[-50, 130, -96, 300, -130, 500], DEEP, 40],
    [[-60, 120, -128, 270, -230, 450], '#6a84f8', 20],
    [[-50, 130, -112, 300, -164, 500], '#6a84f8', 16],
    [[100, 130, 134, 270, 160, 500], DEEP, 40],
    [[90, 120, 156, 260, 196, 500], '#6a84f8', 18],
  ]);
  own(line([-110, 150, -150, 210, -182, 290, -222, 370, -284, 420], 6, 12, 14, 14), TRIM, {shadow: 5});
  own(line([130, 130, 168, 220, 208, 340, 236, 500], 8, 13, 14), TRIM, {shadow: 5});
  stars(own, [-176, 352, 19, -226, 402, 12, 146, 344, 15]);
};
const coat = (own) => {
  const skirt = 'M-70 250C-100 350 -116 430 -124 520H150C132 430 112 350 84 250Z';
  folded(own, skirt, LINEN, [
    [[-20, 280, -30, 390, -40, 520], '#b48ad0', 24],
    [[20, 280, 28, 390, 32, 520], '#d8a4b8', 24],
  ]);
  const cloth =
    'M-66 110C-84 180 -74 230 -84 280C-108 360 -126 430 -138 520H-58C-40 430 -16 350 2 286C26 350 56 430 76 520H164C146 430 118 350 98 280C90 230 98 180 84 110Z';
  folded(own, cloth, blend(COAT, DEEP, 0.22), [
    [[-56, 280, -82, 390, -100, 520], DEEP, 24],
    [[66, 280, 96, 390, 120, 520], DEEP, 26],
    [[-66, 290, -100, 400, -120, 520], '#9cc0ff', 14],
  ]);
  own(line([-58, 520, -36, 420, 2, 290, 44, 420, 76, 520], 13, 12, 9, 12, 13), TRIM, {shadow: 5});
  own(line([-84, 256, 6, 276, 98, 256], 27, 29, 27), '#b8483c', {shadow: 7});
  own(circle(6, 272, 24), TRIM, {shadow: 6});
  own(star(6, 272, 17, 8, 5), '#fffbe0', {shadow: 3});
};
const brooch = (own) => {
  own(circle(13, 176, 23), TRIM, {shadow: 6});
  own(circle(13, 176, 15), '#ff4a58', {shadow: 3});
  own(circle(8, 170, 4.8), '#fff0e0', flat);
};
/** The front half of a ring of fur around 0, 0. wide, high: half the ring's size; thick: the size of the tufts */
function fur(own, [wide, high], thick, count) {
  /** A point of the ring: t is 0 at its left end and 1 at its right one. out: how far the point is outside */
  const at = (t, out = 0) => {
    const [x, y] = [-Math.cos(t * Math.PI), Math.sin(t * Math.PI)];
    return [x * (wide + out), y * high + (0.5 + y / 2) * out];
  };
  const arc = (out) => [0, 0.2, 0.4, 0.6, 0.8, 1].flatMap((t) => at(t, out));
  const strand = (t, from, long) => {
    const [x, y] = at(t, from + long);
    return [...at(t, from), ...at(t, from + long / 2), x + long * 0.2, y];
  };
  const tufts = Array.from({length: count}, (_, i) =>
    line(strand((i + 0.5) / count, thick * 0.1, thick * [0.95, 0.75, 1.1, 0.8][i % 4]), thick * 0.8, thick * 0.6, 2),
  );
  const shape = line(arc(0), thick * 0.9, thick * 1.2, thick * 1.2, thick * 0.9) + tufts.join('');
  own(shape, FUR, {shadow: 9});
  const paint = onto(own, shape);
  paint(line(arc(thick * 0.7), thick * 0.5, thick * 0.6, thick * 0.5), '#a878d0', 0.42, thick * 0.2);
  for (let i = 0; i < count * 2; i++) {
    const way = strand((i + 0.5) / count / 2, thick * [-0.3, 0.3, 0, 0.45][i % 4], thick * 0.4);
    paint(line(way, 1, thick * 0.1, 1), '#b884c4', 0.6, 1);
  }
}
const collar = (own) => {
  const on = own.in({at: [8, 98]});
  fur(on, [88, 50], 50, 9);
  fur(on, [72, 24], 44, 7);
};
/** A cuff of fur around a wrist. turn: where the hand points */
const cuff = (own, at, turn) => fur(own.in({at, turn: turn + Math.PI / 2}), [26, 8], 30, 5);

/** A sleeve from the shoulder over the elbow to the wrist. folds: the points of each, and its width */
function sleeve(own, [shoulder, elbow, wrist], folds) {
  const shape = line([...shoulder, ...elbow], 68, 74) + line([...elbow, ...wrist], 74, 58);
  own(shape, COAT, {shadow: 12});
  const paint = onto(own, shape);
  for (const [fold, wide] of folds) {
    paint(line(fold, 1, wide, wide * 1.2, 1), DEEP, 0.6, 4);
    const beside = fold.map((v, i) => v - [3, 9][i % 2]);
    paint(line(beside, 1, wide * 0.6, wide * 0.7, 1), '#b4d0ff', 0.6, 2.5);
  }
}
const FIST = 'M-40 -20C-40 -42 -18 -44 4 -42C32 -42 42 -26 40 -2C40 24 28 36 2 36C-26 36 -40 22 -40 -20Z';
/** It holds the lantern's pole. */
const farArm = (own) => {
  sleeve(own, [[-50, 156], [-112, 258], [-140, 222]], [[[-108, 204, -96, 222, -78, 230], 9], [[-112, 210, -108, 232, -96, 246], 7]]); // prettier-ignore
  stars(own, [-66, 206, 12, -118, 266, 11]);
  const fist = own.in({at: [-141, 172]});
  fist(FIST, WOOL, {shadow: 8});
  onto(fist, FIST)(line([-40, 30, 0, 36, 36, 20], 14, 22, 14), '#8a1238', 0.4, 7);
  const thumb = line([34, -6, 14, -24, -10, -27], 30, 29, 25);
  fist(thumb, WOOL, {shadow: 6});
  onto(fist, thumb)(line([-12, -33, 6, -34, 20, -26], 2, 7, 2), '#ffb088', 0.7, 2);
  stars(fist, [-6, 10, 14]);
  cuff(own, [-141, 212], -Math.PI / 2);
};
/** `drawHand` draws its hand. */
const nearArm = (own) => {
  sleeve(own, [[78, 150], [74, 274], [142, 246]], [[[112, 226, 96, 236, 72, 234], 9], [[116, 234, 104, 250, 84, 260], 7]]); // prettier-ignore
  stars(own, [70, 204, 13, 70, 284, 11]);
};

const lantern = (own) => {
  const [x] = LAMP;
  own(line([x + 12, 524, x + 4, 200, x, -110], 17, 17, 17), WOOD, {shadow: 6}); // its pole
  own(line([x - 13, -92, x + 13, -92], 13, 13), TRIM, {shadow: 4});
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
const LEAN = 0.13; // towards the cards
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
  const [behind, inFront] = [0, 1].map(() => new Picture(picture.width, picture.height));
  const sheets = (layer, draws, {turn, down = 0}) =>
    paintOn(layer, {light: LIGHT, face: {x, y, radius: 100 * scale}, size: scale, grain: 0.3}, (sheet) => {
      const own = cutter(sheet, {x, y: y + down * scale, turn, scale}, LIGHT);
      for (const draw of draws) draw(own);
    });
  const head = {turn: TILT};
  const body = {turn: LEAN, down: 14};
  const lamp = cutter(behind, {x, y, scale}).in({at: LAMP}).place;
  sheets(behind, [cape], body);
  sheets(behind, [hairBehind], head);
  lightUp(behind, lamp, scale);
  lay(picture, behind);
  drawLantern(picture, {x, y, scale});
  sheets(inFront, [coat, nearArm, farArm, neck, collar, brooch], body);
  sheets(inFront, [face], head);
  lightUp(inFront, lamp, scale);
  lay(picture, inFront);
};

/** Draws her mitten on the left edge of what she holds. Its fingers are behind that. place: where the edge is */
export const drawHand = ({picture, place}) => {
  const scale = Math.abs(place.sy);
  paintOn(picture, {light: LIGHT, size: scale, grain: 0.3}, (sheet) => {
    const own = cutter(sheet, {...place, scale}, LIGHT);
    const thumb = line([-24, 6, 4, -6, 28, -18], 44, 42, 38);
    own(thumb, WOOL, {shadow: 8}); // only its shadow will be seen
    const hand = thumb + 'M-7 -42C-30 -52 -58 -42 -64 -10C-70 20 -66 48 -46 56C-28 62 -8 58 1 44Z';
    own(hand, WOOL, {shadow: 1});
    const paint = onto(own, hand);
    paint(line([-6, -50, -6, -28], 12, 12), '#7a1040', 0.6, 5); // the thing's shade on its fingers
    paint(line([-6, 20, -6, 60], 14, 14), '#7a1040', 0.6, 5);
    paint(line([-30, 30, -12, 24, 6, 16, 30, 4], 1, 7, 8, 2), '#8a1238', 0.7, 3); // below the thumb
    paint(line([-22, -20, -6, -24, 4, -29], 1, 5, 1), '#8a1238', 0.6, 2);
    paint(line([0, -12, 16, -21, 30, -28], 3, 9, 5), '#ffb088', 0.7, 3);
    stars(own, [-36, 0, 15]);
    cuff(own, [-62, 30], -0.24);
  });
};
