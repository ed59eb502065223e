// Losaria as players meet her first: she leans forward, and swings the light of her lantern towards a card. Her head is
// that of losaria_near.mjs. The middle of her face is at 0, 0.
import {blend, circle, Picture, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {hand} from '../hands.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {lay} from '../paper.mjs';

import {lightFrom} from './lamp_light.mjs';
import {face, hairBehind, halo, SKIN} from './losaria_near.mjs';

const BLUE = '#4870e0';
const SKY = '#9cc0ff'; // blue cloth in the light
const DEEP = '#221f80';
const LINEN = '#fff0dc';
const VIOLET = '#8a62c4'; // the shade of linen
const PALE_VIOLET = '#b49ad8';
const WARM = '#fff2cc'; // linen in the lantern's light
const WOOD = '#54281f';
const TRIM = blend(GOLD, '#ffb820', 0.6);
const LIGHT = {tint: '#ffe8b0', way: [0.75, -0.55], shade: '#2a1450', strong: 0.6};

/** The middle of her lantern. */
export const LAMP = [352, -74];
const SHOULDERS = xy([-100, 180, 64, 166]); // the near one, and that of the arm with the lantern
const GRIP = [298, 98]; // her hand on the lantern's pole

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

/** A tunic with a blue panel at its front. It trails behind her, because she leans forward. */
const tunic = (own) => {
  const cloth =
    'M-40 190C-86 220 -118 270 -128 318C-156 390 -206 460 -262 540H84C62 450 34 380 12 318C22 270 48 210 64 150Z';
  folded(own, cloth, LINEN, [
    [[-118, 330, -160, 420, -232, 540], VIOLET, 36],
    [[-92, 330, -120, 420, -168, 540], PALE_VIOLET, 20],
    [[-8, 330, 24, 420, 48, 540], WARM, 24],
    [[-100, 210, -112, 250, -122, 310], VIOLET, 30],
    [[-120, 240, -40, 262, 60, 216], '#6a48a8', 34],
  ]);
  const panel = 'M-70 316C-84 380 -108 460 -140 540H-6C-12 450 -20 380 -22 316Z';
  folded(own, panel, BLUE, [
    [[-62, 330, -78, 420, -112, 540], DEEP, 26],
    [[-34, 330, -38, 420, -44, 540], SKY, 14],
  ]);
  own(line([-72, 316, -92, 410, -140, 540], 7, 8, 9) + line([-22, 316, -16, 410, -6, 540], 7, 8, 9), TRIM, {shadow: 4});
  stars(own, [-62, 400, 25]);
  onto(own, cloth)(line([-150, 310, -56, 342, 40, 316], 27, 29, 27), '#5a2a5c', 0.5, 4);
  const belt = 'M-128 293C-90 314 -30 318 10 296L16 322C-24 346 -96 342 -134 318Z';
  own(belt, '#a8583c', {shadow: 4});
  onto(own, belt)(line([-128, 300, -60, 322, 10, 302], 3, 5, 3), '#e89a6c', 0.9, 1);
  own(circle(-46, 326, 21), TRIM, {shadow: 6});
  own(circle(-46, 326, 12), '#ffe9a0', {shadow: 3});
};
/** Her short cape opens at its front, and flies behind her. */
const cape = (own) => {
  const near = 'M4 184C-16 150 -40 128 -62 118C-100 126 -136 162 -158 204C-140 212 -128 214 -116 230C-98 230 -84 240 -70 258C-46 256 -28 264 -10 258C-2 234 4 210 4 184Z'; // prettier-ignore
  folded(own, near, BLUE, [
    [[-60, 134, -100, 170, -136, 218], DEEP, 30],
    [[-40, 140, -62, 190, -92, 246], DEEP, 22],
    [[-24, 150, -34, 200, -44, 262], SKY, 16],
    [[-52, 136, -82, 180, -112, 230], SKY, 12],
  ]);
  own(line([-158, 204, -140, 212, -116, 230, -98, 232, -70, 258, -46, 256, -10, 258], 8, 10, 10, 10, 8), TRIM, {
    shadow: 4,
  });
  stars(own, [-88, 198, 18, -38, 230, 11, -122, 200, 8]);
  const far = 'M4 184C16 150 36 126 54 116C88 118 112 136 126 164C118 188 106 206 92 224C60 236 26 252 -10 258C-2 234 4 210 4 184Z'; // prettier-ignore
  folded(own, far, BLUE, [
    [[30, 150, 26, 200, 12, 250], DEEP, 22],
    [[60, 130, 68, 180, 62, 234], SKY, 20],
    [[92, 136, 104, 170, 100, 214], '#c4dcff', 12],
  ]);
  own(line([126, 164, 118, 188, 92, 224, 60, 236, 26, 250, -10, 258], 8, 10, 10, 8), TRIM, {shadow: 4});
  stars(own, [66, 196, 17]);
};
const collar = (own) => {
  for (const [shape, way, hem] of [
    [
      'M-44 92C-66 104 -82 124 -88 142C-70 168 -34 186 4 194C0 164 -14 126 -44 92Z',
      [-52, 100, -54, 140, -14, 186],
      [-88, 142, -70, 168, -34, 186, 4, 194],
    ],
    [
      'M44 88C62 98 76 114 80 132C64 160 36 182 4 194C4 164 16 122 44 88Z',
      [44, 98, 42, 136, 16, 184],
      [80, 132, 64, 160, 36, 182, 4, 194],
    ],
  ]) {
    folded(own, shape, LINEN, [[way, PALE_VIOLET, 14]]);
    own(line(hem, 5, 6, 6, 5), TRIM, {shadow: 3});
  }
  own(circle(4, 196, 15), TRIM, {shadow: 6});
  own(circle(8, 191, 5), '#fff8d8', flat);
};

/** A golden cuff around a wrist, which is at 0, 0 below the hand */
const cuff = (own) => {
  own('M-33 -13C-16 -5 16 -5 33 -13L32 12C16 19 -16 19 -32 12Z', TRIM, {shadow: 7});
  own(line([-31, 4, 0, 11, 31, 4], 3.4, 4, 3.4), '#fff4c8', flat);
};
/** Draws an arm in its sleeve, from the shoulder over the elbow to the wrist. folds: those at the elbow */
function sleeve(own, [shoulder, elbow, wrist], folds) {
  const at = (from, to, t) => from.map((v, i) => v + (to[i] - v) * t);
  const way = [shoulder, at(shoulder, elbow, 0.75), elbow, at(elbow, wrist, 0.25), wrist].flat();
  const shape = line(way, 66, 60, 56, 58, 64);
  own(shape, LINEN, {shadow: 10});
  const paint = onto(own, shape);
  const moved = (by) => way.map((v, i) => (i % 2 ? v + by : v + by * 0.3));
  paint(line(moved(25), 20, 24, 28, 26, 20), VIOLET, 0.75, 5);
  paint(line(moved(-22), 14, 14, 12, 16, 18), WARM, 0.95, 4);
  for (const fold of folds) paint(line(fold, 13, 8, 1), VIOLET, 0.6, 3);
  const [x, y] = wrist.map((v, i) => v - elbow[i]);
  cuff(own.in({at: wrist, turn: Math.atan2(y, x) + Math.PI / 2}));
}
/** It reaches forward. */
const lampArm = (own) =>
  sleeve(
    own,
    [SHOULDERS[1], [176, 204], [262, 122]],
    [
      [176, 176, 168, 196, 150, 216],
      [184, 178, 190, 200, 196, 222],
      [232, 124, 240, 142, 256, 152],
    ],
  );
/** It hangs down, and its hand holds the card's lower edge. */
const cardArm = (own) =>
  sleeve(
    own,
    [SHOULDERS[0], [-154, 258], [-190, 308]],
    [
      [-128, 256, -140, 240, -140, 218],
      [-146, 276, -160, 262, -176, 256],
    ],
  );

const neck = (own) => {
  const shape = 'M-36 60C-34 100 -42 130 -62 150C-20 200 40 190 66 146C48 128 46 100 50 60Z';
  own(shape, SKIN, {shadow: 6});
  onto(own, shape)('M-64 40H40V92C30 130 0 150 -60 150Z', '#8a2c60', 0.66, 8);
};

/** Its pole leans forward. */
const lantern = (own) => {
  const [[x, y], [u, v]] = [LAMP, GRIP];
  const turn = Math.atan2(u - x, v - y);
  const on = own.in({at: LAMP, turn: -turn, size: 1.4});
  const pole = line([0, 40, 0, 250], 10, 10);
  on(pole, '#c08a58', {shadow: 6});
  onto(on, pole)(line([-4, 40, -4, 250], 4, 4), '#7a4840', 0.7, 1);
  const glass = 'M-24 -36H24C34 -14 32 16 20 36H-20C-32 16 -34 -14 -24 -36Z';
  on(glass, '#ffb83c', {glow: 26, glowColor: '#ff9c38', ...flat});
  onto(on, glass)(circle(0, 4, 18, 29), '#fffbe0', 1, 6);
  on(line([-11, -36, -15, 0, -9, 36], 3, 3, 3) + line([11, -36, 15, 0, 9, 36], 3, 3, 3), WOOD, flat);
  on(line([-24, -36, -31, -2, -20, 36], 4, 4, 4) + line([24, -36, 31, -2, 20, 36], 4, 4, 4), WOOD, {shadow: 2});
  on('M-24 34H24L18 48H-18Z', WOOD, {shadow: 4});
  on('M-36 -33L0 -72L36 -33Z', WOOD, {shadow: 5});
};
const lampHand = (own) => hand(own, 'fist', {skin: SKIN, at: GRIP, size: 2.2, turn: 0.14});

const LEAN = 0.2; // of her body
const TILT = -0.1; // her chin is in front
/** place: {x, y, scale} of the middle of her face */
export const drawLosaria = (picture, {x, y, scale}) => {
  const lamp = cutter(picture, {x, y, scale}).in({at: LAMP}).place;
  const layer = (draws, turn = 0) => {
    const sheet = new Picture(picture.width, picture.height);
    const place = {x, y, turn, scale};
    paintOn(sheet, {light: LIGHT, face: {x, y, radius: 100 * scale}, size: scale, grain: 0.3}, (on) => {
      for (const draw of draws) draw(cutter(on, place, LIGHT));
    });
    return sheet;
  };
  const lit = (sheet) => {
    lightFrom(sheet, {at: [lamp.x, lamp.y], reach: 760 * scale, unit: scale});
    lay(picture, sheet);
  };
  lit(layer([hairBehind], TILT));
  lit(layer([(own) => tunic(own.in({turn: LEAN})), cardArm, lampArm, neck, cape, collar]));
  lit(layer([face], TILT));
  lay(picture, layer([halo], TILT));
  lay(picture, layer([lantern]));
  lit(layer([lampHand]));
};

/**
 * Draws the hand that holds a thing's lower edge from below: the fingers are in front of it, and the thumb is behind it.
 * place: of the edge. The wrist is on the right
 */
export const drawCardHand = ({picture, place}) => {
  const scale = Math.abs(place.sy);
  paintOn(picture, {light: LIGHT, size: scale, grain: 0.3}, (sheet) => {
    const own = cutter(sheet, {...place, scale}, LIGHT);
    own(line([78, -4, 58, 10, 24, 18, -20, 14], 30, 42, 42, 30), SKIN, {shadow: 8});
    const fingers = [
      [-22, 10, -36, -8, -42, -24],
      [-2, 14, -17, -14, -23, -34],
      [20, 14, 6, -16, 0, -38],
      [42, 10, 30, -14, 25, -34],
    ];
    for (const way of fingers) {
      const shape = line(way, 27, 25, 19);
      own(shape, SKIN, {shadow: 6});
      const [x, y] = way.slice(-2);
      onto(own, shape)(circle(x - 1, y - 3, 6, 6.4), '#ffdcc4', 0.8, 1); // its nail
    }
    cuff(own.in({at: [90, -14], turn: 0.9}));
  });
};
