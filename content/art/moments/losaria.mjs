// Losaria as players meet her first: half turned to her cards, whose light falls on her.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {cutHead, onHead} from '../leader_heads/index.mjs';
import {losaria, onto} from '../leader_heads/losaria.mjs';
import {lightOutline, shadeAway} from '../story_parts.mjs';

const BLUE = '#3c5cc0';
const LINEN = '#f0e2d2';
const NIGHT = '#3a2070';
const WARM = '#ffe0a0';
const SKIN = losaria.skin;

/** Lays cloth with folds. folds: the points of each, from where the cloth is held to where it falls */
function cloth(own, shape, tone, folds, {wide = 14, deep = 0.6, shadow = 8} = {}) {
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  const ridge = tone === BLUE ? '#7ea2ff' : WARM;
  for (const way of folds) {
    const beside = (by) => way.map((v, i) => (i % 2 ? v : v + by));
    paint(line(beside(-wide * 0.5), 2, wide, wide * 1.3), NIGHT, deep, wide * 0.4);
    paint(line(beside(wide * 0.45), 1, wide * 0.5, wide * 0.7), ridge, deep * 0.8, wide * 0.26);
  }
  return paint;
}
const hem = (own, way, wide = 6) => {
  const above = way.map((v, i) => (i % 2 ? v - wide * 0.2 : v));
  own(line(way, wide, wide, wide), GOLD, {shadow: 3});
  own(line(above, 1, wide * 0.3, 1), '#fff2c0', flat);
};

const RED = blend(SKIN, '#a8405c', 0.5);
/**
 * A hand with tapering fingers, which points to the right. back: with the wrist; fingers: the points of each, from back to
 * front; thumb: in front of them, or behind
 */
const hand = (own, {back, fingers, thumb, isThumbBehind}) => {
  const {picture} = own;
  const {depth} = picture;
  const ways = fingers.map((way, i) => [way, ...[13, 11.6, 9.6, 4.8].map((wide) => wide * [1, 1.03, 0.97, 0.85][i])]);
  const thumbs = [thumb, 17, 14, 11, 5.4];
  const all = back + [...ways, thumbs].map((one) => line(...one)).join('');
  picture.depth = depth * 0.3;
  own(all, SKIN, {shadow: 5});
  picture.depth = depth;
  const paint = onto(own, all);
  const digit = ([way, ...wide]) => {
    const moved = (x, y) => way.map((v, i) => v + (i % 2 ? y : x));
    paint(line(moved(-1.4, -1.6), ...wide.map((v) => v + 1.6)), RED, 0.9, 0.8);
    paint(line(way, ...wide), SKIN, 1);
    paint(line(moved(0, wide[1] * 0.36), 2, wide[1] * 0.4, wide[1] * 0.3, 1), RED, 0.5, 1.6);
    paint(line(moved(1, -wide[1] * 0.2), 1, wide[1] * 0.3, wide[1] * 0.3, 1), '#fff0d4', 0.7, 1.2);
  };
  if (isThumbBehind) digit(thumbs);
  ways.forEach(digit);
  paint(back, SKIN, 1, 2);
  if (!isThumbBehind) digit(thumbs);
  return paint;
};

const dress = (own) => {
  cloth(own, 'M-96 150C-104 220 -86 280 -78 330C-96 400 -130 470 -150 560H170C150 480 116 400 96 330C104 270 112 210 96 150Z', LINEN, [
    [-50, 350, -70, 430, -96, 540],
    [-20, 350, -30, 430, -40, 540],
    [66, 350, 84, 430, 110, 540],
    [-66, 250, -62, 290, -58, 326],
    [74, 250, 74, 290, 70, 326],
  ], {wide: 22, deep: 0.34}); // prettier-ignore
  cloth(own, 'M-14 200H52L58 470L22 500L-16 470Z', BLUE, [[6, 350, 2, 410, 0, 470], [36, 350, 40, 410, 42, 470]], {wide: 13, shadow: 5}); // prettier-ignore
  for (const way of [
    [-12, 200, -12, 330, -13, 468],
    [50, 200, 52, 330, 55, 468],
  ])
    hem(own, way, 4);
  own(star(21, 412, 22, 9, 5), '#fff0b8', {shadow: 3});
  cloth(own, 'M-80 322C-30 338 50 338 97 322L99 346C50 362 -30 362 -82 346Z', '#9a5c34', [], {shadow: 5});
  own(circle(21, 345, 14), GOLD, {shadow: 4});
  own(circle(21, 345, 8), '#9a5c34', flat);
};

const PALM =
  'M-44 16C-32 15 -20 13 -8 13C8 14 30 20 46 17C57 13 60 0 56 -11C48 -19 32 -21 14 -16C0 -12 -20 -12 -44 -8Z';
/** The arm that reaches towards the cards. */
const reaching = (own) => {
  own('M244 232C268 244 274 300 250 344C226 330 218 260 244 232Z', blend(LINEN, NIGHT, 0.5), {shadow: 4});
  const paint = hand(own.in({at: [246, 282], turn: -0.24, size: 1.1}), {
    back: PALM,
    fingers: [
      [48, -12, 72, -19, 90, -28, 102, -41],
      [52, -6, 78, -10, 99, -18, 114, -31],
      [51, 3, 76, 2, 96, -5, 110, -17],
      [44, 11, 66, 12, 82, 7, 94, -3],
    ],
    thumb: [8, -4, 26, -20, 42, -33, 52, -46],
    isThumbBehind: true,
  });
  paint(line([14, 4, 30, 8, 46, 2], 2, 12, 2), RED, 0.4, 5); // the hollow of her hand
  cloth(own, 'M70 160C120 168 150 200 176 222C200 236 226 236 246 230C230 262 232 308 250 345C214 360 160 352 128 326C96 300 76 240 70 160Z', LINEN, [
    [150, 232, 172, 280, 214, 334],
    [130, 236, 136, 280, 156, 326],
    [194, 244, 208, 272, 232, 304],
  ], {wide: 15, deep: 0.42}); // prettier-ignore
  hem(own, [246, 230, 234, 262, 236, 306, 250, 345], 8);
};
/** The other hand lies on her heart. */
const onHeart = (own) => {
  own('M-58 262C-34 272 -24 330 -40 372C-66 354 -76 290 -58 262Z', blend(LINEN, NIGHT, 0.5), {shadow: 4});
  const paint = hand(own.in({at: [-46, 304], turn: -0.5, size: 1.06}), {
    back: PALM,
    fingers: [
      [44, 11, 64, 17, 80, 20, 92, 24],
      [50, 4, 74, 8, 93, 11, 107, 16],
      [51, -4, 77, -3, 98, 0, 113, 6],
      [47, -12, 72, -14, 92, -12, 106, -6],
    ],
    thumb: [4, -6, 22, -22, 42, -32, 60, -36],
  });
  for (const [x, y] of xy([50, 10, 53, 1, 50, -9])) paint(circle(x, y, 4, 3), '#e88a7c', 0.5, 1.6);
  const paintSleeve = cloth(own, 'M-145 254C-150 280 -158 306 -160 326C-160 344 -148 352 -130 353C-104 356 -74 366 -40 372C-54 340 -62 296 -58 262C-72 272 -82 276 -92 268C-112 269 -130 264 -145 254Z', LINEN, [
    [-100, 276, -122, 306, -150, 330],
    [-94, 284, -100, 316, -126, 346],
    [-76, 284, -74, 320, -66, 360],
    [-132, 262, -142, 290, -152, 312],
  ], {wide: 14, deep: 0.42}); // prettier-ignore
  paintSleeve(line([-150, 262, -110, 278, -80, 278], 10, 16, 8), NIGHT, 0.6, 5); // the cape's shadow
  hem(own, [-58, 262, -62, 296, -54, 338, -40, 372], 8);
  hem(own, [-147, 256, -130, 263, -110, 268, -86, 269]); // of the cape, which lies on this sleeve
};

const cape = (own) => {
  const far = 'M4 116C40 112 82 124 106 154C122 180 130 214 128 244C94 258 44 254 14 236Z';
  cloth(own, far, BLUE, [[46, 140, 66, 190, 72, 250], [74, 146, 96, 190, 106, 244], [26, 150, 34, 200, 38, 246]], {wide: 13}); // prettier-ignore
  hem(own, [127, 242, 96, 254, 48, 251, 15, 234]);
  const near = 'M-2 116C-46 114 -96 126 -120 156C-140 184 -149 222 -148 258C-108 273 -40 268 14 236Z';
  cloth(own, near, BLUE, [[-40, 136, -58, 190, -64, 264], [-72, 140, -96, 190, -106, 264], [-14, 150, -22, 200, -26, 256]], {wide: 15}); // prettier-ignore
  hem(own, [-147, 256, -108, 269, -40, 265, 13, 234]);
  for (const [x, y, size, turn] of [
    [-90, 208, 17, -0.2],
    [82, 196, 15, 0.2],
    [-44, 236, 8, 0],
    [-124, 234, 8, 0],
    [50, 226, 7, 0],
    [-62, 162, 7, 0],
  ])
    own(star(x, y, size, size * 0.42, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 2.4});
};
const throat = (own) => {
  const neck = 'M-32 40C-28 80 -30 104 -44 124L12 170L58 122C42 108 36 90 36 60Z';
  own(neck, SKIN, {shadow: 5});
  const paint = onto(own, neck);
  paint('M-50 30H60V86C40 104 4 108 -50 78Z', '#a0304c', 0.5, 7); // the chin's shadow
  paint(line([-16, 90, -4, 124, 10, 142], 2, 8, 3), '#a8405c', 0.36, 3);
  paint(line([36, 90, 30, 120, 16, 142], 2, 6, 3), '#fff0cc', 0.6, 2);
  const [left, right] = [
    'M-34 92C-56 104 -66 116 -74 132C-58 152 -34 170 -8 184L12 160C-10 140 -28 118 -34 92Z',
    'M40 92C58 102 70 114 76 128C64 150 44 168 26 182L12 160C28 140 38 118 40 92Z',
  ];
  cloth(own, left, LINEN, [[-44, 108, -36, 130, -12, 160]], {wide: 8, shadow: 5, deep: 0.3});
  cloth(own, right, '#fff4e0', [], {shadow: 5});
  hem(own, [-74, 132, -56, 152, -34, 169, -8, 184], 4);
  hem(own, [76, 128, 64, 149, 45, 167, 26, 182], 4);
  own(circle(11, 176, 14), GOLD, {shadow: 4});
  own(star(11, 176, 9, 4, 4), '#fffbe0', flat);
};

/** Draws her with the face at x, y of `place`. */
export const showing = (picture, {x, y, scale}) => {
  const light = {tint: '#ffe8b8', way: [0.8, -0.5], strong: 0.5, wide: 2.4, shade: '#2a1450'};
  const size = scale * 0.76;
  const turn = 0.05;
  paintOn(picture, {light, face: {x, y, radius: 120 * size}, size: scale, grain: 0.2}, (sheet) => {
    const own = cutter(sheet, {x, y, scale}, light);
    const head = cutter(sheet, {x, y, scale: size, turn}, {...light, strong: 0});
    dress(own);
    reaching(own);
    cape(own);
    onHeart(own);
    cutHead(head, losaria, 'hair');
    throat(own);
    shadeAway(sheet, light.way, 22 * scale, [0.72, 0.62, 0.86]);
    for (const part of onHead(['open', 'level', 'smile'])) cutHead(head, losaria, part, {gaze: [0.9, 0.1]});
    lightOutline(sheet, {way: [0.8, -0.3], tint: '#ffdc90', strong: 0.9, wide: 4}, {scale, from: {x: -999, y}, far: 1});
  });
};
