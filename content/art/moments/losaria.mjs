// Losaria as players meet her first: as small as a toy beside the creatures that her lantern wakes. Her head is that of
// losaria_near.mjs. She holds her lantern and a card, and looks at the creature that wakes in it.
import {blend, circle, Picture, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {hand} from '../hands.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {lay} from '../paper.mjs';

import {face, hairBehind, RED, SKIN} from './losaria_near.mjs';

const BLUE = '#4870e0';
const DEEP = '#221f80';
const LINEN = '#fff0dc';
const VIOLET = '#8a62c4'; // the shade of linen
const WARM = '#fff2cc'; // linen in the lantern's light
const WOOD = '#54281f';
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
/** A tunic with a blue panel at its front. */
const tunic = (own) => {
  const cloth =
    'M-60 120C-80 190 -66 240 -72 290C-92 370 -116 440 -146 520H166C138 440 112 370 90 290C84 240 96 190 76 120Z';
  folded(own, cloth, LINEN, [
    [[-70, 300, -104, 400, -146, 520], WARM, 26],
    [[-38, 300, -58, 400, -82, 520], WARM, 20],
    [[-54, 300, -84, 400, -122, 520], VIOLET, 20],
    [[76, 300, 108, 400, 146, 520], VIOLET, 26],
    [[58, 300, 76, 400, 100, 520], '#b49ad8', 16],
  ]);
  const panel = 'M-26 270C-32 360 -44 440 -58 520H78C62 440 50 360 42 270Z';
  folded(own, panel, BLUE, [
    [[-8, 300, -14, 400, -24, 520], DEEP, 20],
    [[26, 300, 36, 400, 50, 520], DEEP, 24],
    [[-20, 300, -30, 400, -44, 520], '#9cc0ff', 10],
  ]);
  const hems = line([-26, 280, -34, 380, -58, 520], 7, 8, 9) + line([42, 280, 52, 380, 78, 520], 7, 8, 9);
  own(hems, TRIM, {shadow: 4});
  stars(own, [8, 392, 24]);
  own(line([-74, 296, 8, 314, 92, 296], 25, 27, 25), '#a8583c', {shadow: 7});
  own(circle(8, 312, 21), TRIM, {shadow: 6});
  own(circle(8, 312, 12), '#ffe9a0', {shadow: 3});
};
/** Her short cape opens at its front. */
const cape = (own) => {
  for (const side of [1, -1]) {
    const half = own.in({at: [8, 0], flip: side});
    const shape = 'M0 160C18 140 36 122 54 116C92 124 124 176 132 254C96 284 40 292 0 270Z';
    folded(half, shape, BLUE, [
      [[22, 180, 26, 230, 30, 300], DEEP, 22],
      [[62, 150, 78, 210, 84, 300], DEEP, 20],
      [[44, 160, 54, 220, 58, 290], '#9cc0ff', 12],
      [[92, 150, 110, 200, 116, 280], '#9cc0ff', 10],
    ]);
    half(line([132, 254, 100, 274, 46, 282, 0, 270], 9, 10, 10, 8), TRIM, {shadow: 4});
    half(line([1, 190, 1, 268], 4, 4), TRIM, {shadow: 2});
    stars(half, [76, 222, 17, 34, 246, 9]);
  }
};
const collar = (own) => {
  for (const side of [1, -1]) {
    const half = own.in({at: [8, 0], flip: side});
    const shape = 'M40 92C62 102 78 122 82 140C66 166 36 186 0 196C8 166 18 128 40 92Z';
    folded(half, shape, LINEN, [[[46, 96, 48, 140, 24, 186], '#b49ad8', 14]]);
    half(line([82, 140, 66, 166, 36, 186, 0, 196], 5, 6, 6, 5), TRIM, {shadow: 3});
  }
  own(circle(8, 198, 14), TRIM, {shadow: 6});
  own(circle(4, 194, 4.6), '#fff8d8', flat);
};

/** A golden cuff around a wrist, which is at 0, 0 below the hand */
const cuff = (own) => {
  own('M-35 -12C-16 -5 16 -5 35 -12L33 12C16 19 -16 19 -33 12Z', TRIM, {shadow: 7});
  own(line([-32, 5, 0, 11, 32, 5], 3.4, 4, 3.4), '#fff4c8', flat);
};
/**
 * Draws an arm in its sleeve, from the shoulder over the elbow to the wrist, and returns `own` for its cuff. side: 1 if it
 * bends to the right, or -1
 */
function sleeve(own, side, shoulder, elbow, wrist) {
  own(line([...shoulder, ...elbow], 54, 56), LINEN, {shadow: 8});
  const [x, y] = wrist.map((v, i) => v - elbow[i]);
  const long = Math.hypot(x, y);
  const on = own.in({at: wrist, turn: Math.atan2(y, x) + Math.PI / 2});
  const low = long + 32;
  const shape = `M-31 0H31L30 ${long}Q${28 - side * 4} ${low - 4} ${side * -12} ${low}Q${-28 - side * 4} ${low - 4} -30 ${long}Z`;
  on(shape, LINEN, {shadow: 8});
  const paint = onto(on, shape);
  paint(line([28, 0, 30, long, 0, long + 30], 10, 18, 14), VIOLET, 0.6, 7);
  paint(line([-24, 0, -24, long], 20, 22), WARM, 0.85, 7);
  const crook = [side * 32, long - 16]; // where the elbow presses the cloth together
  for (const fold of [
    [10, -36, -4, -64],
    [0, -10, -22, -20],
    [8, 8, -12, 22],
  ])
    paint(line([...crook, ...fold.map((v, i) => (i % 2 ? long + v : side * v))], 10, 6, 1), VIOLET, 0.6, 2);
  return on;
}
/** It holds the lantern's pole. */
const farArm = (own) => {
  hand(own, 'fist', {skin: SKIN, at: [-143, 177], size: 2.1, flip: -1});
  cuff(sleeve(own, 1, [-60, 160], [-100, 312], [-133, 222]));
};
/** `drawHand` draws its hand and cuff. */
const nearArm = (own) => sleeve(own, -1, [72, 180], [108, 330], [147, 262]);

const lantern = (own) => {
  const [x] = LAMP;
  const pole = line([x + 12, 524, x + 4, 200, x, -110], 13, 13, 13);
  own(pole, '#c08a58', {shadow: 6});
  onto(own, pole)(line([x + 6, 240, x + 10, 524], 30, 30), '#a8705a', 0.6, 20);
  const on = own.in({at: LAMP, size: 1.35});
  const glass = 'M-24 -36H24C34 -14 32 16 20 36H-20C-32 16 -34 -14 -24 -36Z';
  on(glass, '#ffd874', {glow: 26, glowColor: '#ff9c38', ...flat});
  onto(on, glass)(circle(0, 4, 17, 28), '#fffbe0', 1, 6);
  on(line([-11, -36, -15, 0, -9, 36], 3, 3, 3) + line([11, -36, 15, 0, 9, 36], 3, 3, 3), WOOD, flat);
  on(line([-24, -36, -31, -2, -20, 36], 4, 4, 4) + line([24, -36, 31, -2, 20, 36], 4, 4, 4), WOOD, {shadow: 2});
  on('M-24 34H24L18 48H-18Z', WOOD, {shadow: 4});
  on('M-36 -33L0 -72L36 -33Z', WOOD, {shadow: 5});
};

// How much red, green and blue is taken away and added:
//   near, nearEdge  by the lantern, on her and on the edges that look towards it
//   far             by violet shade, far from the lantern
//   farEdge         by the cards, on the edges that look towards them
const TAKEN = {far: [0.08, 0.16, 0.02], near: [0, 0.06, 0.18]};
const ADDED = {near: [0.2, 0.08, 0], nearEdge: [1, 0.8, 0.4], far: [0.04, 0, 0.08], farEdge: [0.4, 0.24, 0.5]};
/** Lights what is drawn. at: the lantern, in pixels; unit: pixels for each unit of her drawing */
function lightUp({width, height, data}, at, unit) {
  const edge = Math.round(9 * unit); // width of the lit edges
  const alphas = Float32Array.from({length: width * height}, (_, i) => data[i * 4 + 3]);
  /** How close an edge is: 1 beside it, and 0 inside. side: -1 for the left one, 1 for the right one */
  const edgeAt = (x, y, side) => {
    const own = alphas[y * width + x];
    let sum = 0;
    for (let far = 1; far <= edge; far++) {
      const column = Math.max(0, Math.min(width - 1, x + side * far));
      sum += Math.max(0, own - alphas[Math.max(0, y - (far >> 1)) * width + column]);
    }
    return sum / edge;
  };
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const alpha = data[k + 3];
      if (!alpha) continue;
      const [u, v] = [(x - at.x) / unit, (y - at.y) / unit];
      const away = Math.hypot(u, v);
      const near = Math.max(0, 1 - away / 420) ** 1.3;
      const far = Math.max(0, Math.min(1, (u + v * 0.5 - 260) / 300)) ** 1.2;
      const nearEdge = edgeAt(x, y, -1) * Math.max(0, 1 - away / 460) * 0.9;
      const farEdge = edgeAt(x, y, 1) * 0.6;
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
  sheets(behind, [hairBehind], head);
  lightUp(behind, lamp, scale);
  lay(picture, behind);
  drawLantern(picture, {x, y, scale});
  sheets(inFront, [tunic, nearArm, farArm, neck, cape, collar], body);
  sheets(inFront, [face], head);
  lightUp(inFront, lamp, scale);
  lay(picture, inFront);
};

/** Fingers from the index finger to the little one, from the knuckle over the edge to the tip, with their widths */
const FINGERS = [
  [[-30, -25, -4, -34, 17, -28], 17, 22, 17],
  [[-38, -6, -2, -13, 22, -8], 22, 23, 18],
  [[-38, 13, -2, 8, 21, 11], 22, 22, 17],
  [[-30, 30, -6, 28, 13, 30], 15, 19, 15],
];
/** Draws her hand, whose fingers hold the left edge of a thing. place: where the edge is */
export const drawHand = ({picture, place}) => {
  const scale = Math.abs(place.sy);
  paintOn(picture, {light: LIGHT, size: scale, grain: 0.3}, (sheet) => {
    const own = cutter(sheet, {...place, scale}, LIGHT);
    const back = 'M-16 -42C-42 -44 -58 -26 -64 0L-86 44L-44 70C-38 56 -30 46 -18 40Z';
    const shape = back + FINGERS.map(([way, ...wide]) => line(way, ...wide)).join('');
    own(shape, SKIN, {shadow: 8});
    for (const [way, ...wide] of [...FINGERS].reverse()) own(line(way, ...wide), SKIN, {shadow: 3});
    const paint = onto(own, shape);
    paint(line([-34, -24, -40, 4, -32, 32], 20, 30, 22), '#ffc294', 0.95, 6); // hides where the fingers start
    for (const [way] of FINGERS) {
      const [x, y] = way.slice(-2);
      paint(circle(x + 1, y - 1, 6, 4.6), '#ffe4d0', 0.7, 1); // its nail
    }
    cuff(own.in({at: [-62, 56], turn: 0.6}));
  });
};
