// Losaria as players meet her first: half turned to her cards, whose light falls on her.
import {blend, circle, rect, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {soft} from '../leader_heads/faces.mjs';
import {cutHead, onHead} from '../leader_heads/index.mjs';
import {boat, losaria, onto} from '../leader_heads/losaria.mjs';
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

const RED = blend(SKIN, '#b8505c', 0.5);
/**
 * A soft hand that points to the right. back: with the wrist; fingers: the points of each, from back to front, and how
 * wide they are; thumb: the same, behind them
 */
const hand = (own, {back, fingers, thumb}) => {
  const {picture} = own;
  const {depth} = picture;
  const digits = thumb ? [thumb, ...fingers] : fingers;
  const all = back + digits.map((one) => line(...one)).join('');
  picture.depth = depth * 0.3;
  own(all, SKIN, {shadow: 5});
  picture.depth = depth;
  const paint = onto(own, all);
  for (const [way, ...wide] of digits) {
    const moved = (x, y) => way.map((v, i) => v + (i % 2 ? y : x));
    paint(line(moved(-0.6, -1.4), ...wide.map((v) => v + 1.6)), RED, 0.85, 1);
    paint(line(way, ...wide), SKIN, 1);
    paint(line(moved(0, wide[1] * 0.32), 2, wide[1] * 0.4, wide[1] * 0.36, 2), RED, 0.34, 2.4);
    paint(line(moved(0, -wide[1] * 0.18), 1, wide[1] * 0.34, wide[1] * 0.34, 2), '#fff0d4', 0.7, 1.8);
    paint(circle(...way.slice(-2), wide.at(-1) * 0.5), '#f28c78', 0.3, 2.4); // tips are rosy
  }
  if (!back) return paint;
  paint(back, SKIN, 1, 2);
  paint(line([-44, 18, -14, 22, 12, 25, 40, 18], 8, 9, 10, 4), RED, 0.5, 5);
  paint(line([-36, -4, -10, -8, 14, -10, 34, -6], 8, 12, 14, 8), '#fff0d4', 0.6, 6);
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
  'M-44 17C-30 18 -18 20 -4 22C14 25 34 22 44 15C52 8 53 -4 47 -12C38 -20 24 -22 8 -19C-8 -15 -24 -13 -44 -12Z';
const OPEN_HAND = {at: [262, 279], turn: -0.24, size: 1.1};
const POINTING = [[38, -12, 56, -17, 73, -22, 87, -29], 16, 15, 13.6, 10.6];
const THUMB = [[-6, -4, 6, -20, 15, -35, 27, -49], 25, 21, 17.6, 13];
/** The other fingers would shade these, but the cards shine between them. */
const lightFingers = (own) => {
  const on = own.in(OPEN_HAND);
  for (const [way, ...wide] of [POINTING, THUMB])
    onto(on, line(way, ...wide))(line(way, ...wide.map((v) => v - 3)), '#ffd6aa', 0.9, 2);
};
/** The arm that reaches towards the cards. */
const reaching = (own) => {
  own('M250 239C280 236 302 296 278 326C250 304 240 262 250 239Z', blend(BLUE, NIGHT, 0.6), {shadow: 4}); // the lining
  hem(own, [250, 239, 276, 246, 290, 290, 278, 326], 5);
  const paint = hand(own.in(OPEN_HAND), {
    back: PALM,
    fingers: [
      POINTING,
      [[41, -3, 61, -6, 81, -10, 98, -17], 16, 15.4, 14, 11],
      [[40, 7, 60, 6, 79, 3, 95, -4], 15.6, 15, 13.4, 10.6],
      [[35, 15, 52, 17, 68, 15, 81, 10], 14, 13, 11.6, 9.4],
    ],
    thumb: THUMB,
  });
  paint(line([14, 4, 30, 8, 46, 2], 2, 12, 2), RED, 0.4, 5); // the hollow of her hand
  // The upper arm hangs down to the elbow, and the sleeve gets wider towards the wrist.
  const sleeve = 'M66 160C112 166 134 196 142 236C146 254 154 264 168 263C196 261 224 250 250 239C240 262 246 304 278 326C244 325 208 332 176 341C142 350 118 340 112 314C104 284 84 232 66 160Z'; // prettier-ignore
  const paintSleeve = cloth(own, sleeve, LINEN, [
    [160, 268, 146, 290, 124, 312],
    [168, 270, 164, 300, 150, 336],
    [208, 266, 226, 290, 256, 316],
  ], {wide: 12, deep: 0.36}); // prettier-ignore
  paintSleeve(line([84, 240, 106, 300, 136, 344, 190, 340, 270, 326], 14, 18, 20, 16, 8), NIGHT, 0.4, 7);
  paintSleeve(line([70, 250, 110, 256, 150, 246], 12, 16, 12), NIGHT, 0.5, 5); // the cape's shadow
  hem(own, [250, 239, 243, 262, 251, 302, 278, 326], 7);
};
/** Cards that she keeps for later, seen from behind. */
const cards = (own) => {
  for (const [x, y, turn, tone] of [
    [2, 236, -0.24, '#6a3aa0'],
    [22, 232, 0, '#7a44b4'],
    [42, 238, 0.24, '#8a4ec4'],
  ]) {
    const card = own.in({at: [x, y], turn});
    card(rect(-29, -41, 58, 82, 7), GOLD, {shadow: 6});
    card(rect(-25, -37, 50, 74, 4), tone, flat);
    card(rect(-21, -33, 42, 66, 3) + rect(-19.4, -31.4, 38.8, 62.8, 2), GOLD, {holes: true, ...flat});
    card(star(0, -8, 15, 6, 4), '#ffe9a8', {shadow: 2});
  }
};
/** The other hand holds cards at her heart. */
const holding = (own) => {
  own('M-58 262C-34 272 -24 330 -40 372C-66 354 -76 290 -58 262Z', blend(LINEN, NIGHT, 0.5), {shadow: 4});
  const at = {at: [-46, 308], turn: -0.42, size: 1.06};
  hand(own.in(at), {back: '', fingers: [[[4, -6, 16, -20, 30, -30, 48, -36], 26, 24, 20, 14]]}); // the thumb
  cards(own);
  const paint = hand(own.in(at), {
    back: PALM,
    fingers: [
      [[34, 13, 50, 19, 62, 23, 66, 30], 14, 14, 12.6, 10],
      [[41, 5, 60, 9, 74, 14, 78, 22], 15.4, 15.4, 13.6, 11],
      [[43, -4, 63, -3, 78, 2, 83, 10], 16, 16, 14, 11],
      [[38, -12, 58, -14, 74, -10, 80, -2], 15, 15, 13.4, 10.6],
    ],
  });
  for (const [x, y] of xy([34, 12, 40, 4, 42, -5, 37, -12])) paint(circle(x, y, 6, 4.4), '#f08c78', 0.3, 3.4); // knuckles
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
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.2; // or it would get darker than her face
  own(neck, SKIN, {shadow: 5});
  picture.depth = depth;
  const paint = onto(own, neck);
  paint('M-50 30H60V80C40 94 4 98 -50 72Z', '#c05a64', 0.44, 7); // the chin's shadow
  paint(line([-16, 90, -4, 124, 10, 142], 2, 8, 3), '#c8606a', 0.24, 3);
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

// Her face is turned three quarters to the right: its middle runs from the parting over the nose to the chin, and what
// lies beyond is narrower.
const TURNED =
  'M-84 -40C-84 -104 -40 -122 10 -122C58 -122 86 -96 84 -56C83 -42 74 -30 74 -15C75 0 84 8 82 25C79 46 72 62 60 82C50 98 42 110 28 110C4 109 -34 90 -56 62C-76 38 -84 4 -84 -40Z';
const NEAR_EYE = {at: [-21, -4], size: 1.12};
const FAR_EYE = {at: [57, -6], size: 1.06, flip: -0.6};
const eyes = (own, ...more) => losaria.draws.eyes({in: ({flip}) => own.in(flip < 0 ? FAR_EYE : NEAR_EYE)}, ...more);
const brows = (own) => {
  const shape = line([-34, 7, -16, -4, 8, -5, 30, 3], 1.4, 5, 6.6, 4);
  own(shape, '#a8702c', {at: [-23, -49], turn: -0.1, shadow: 1.5});
  own(shape, '#a8702c', {at: [60, -60], turn: 0.04, flip: -0.56, shadow: 1.5}); // she raises it
};
/** A smile that shows her teeth. */
const smile = (own) => {
  const on = own.in({at: [30, 64], size: 0.82});
  const lips = 'M-40 -9C-24 -6 -10 -8 0 -8C4 -6 8 -8 12 -9C18 -9 22 -11 26 -14C27 8 18 23 3 23C-17 22 -37 10 -40 -9Z';
  const opening = 'M-37 -6C-22 -2 10 -2 24 -10C23 5 15 15 2 15C-15 15 -33 7 -37 -6Z';
  on(lips, '#dc7870', {alpha: 0.8, ...flat});
  on(opening, '#8a2c3c', flat);
  onto(on, opening)('M-40 -20H40V-4C24 8 -18 11 -32 0Z', '#fffaf2', 1);
  on(
    line([-43, -11, -37, -6, -20, -2, -2, -1.6, 13, -4.4, 24, -10, 27, -15], 2, 3.4, 2.6, 2, 2.6, 3.4, 2),
    '#8a2c3c',
    flat,
  );
  soft(on, [4, 19.6], [10, 2.6], '#ffd0bc', 0.8);
};
/** The cards' light leaves one side of her face in a soft shade. */
const skin = (own, {face}) => {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.3;
  own(face, SKIN, {shadow: 8});
  picture.depth = depth;
  const paint = onto(own, face);
  paint('M-110 -130H-40C-54 -90 -58 -40 -54 0C-50 34 -26 60 0 82C10 92 22 100 36 116L-60 130L-110 60Z', '#a8405c', 0.34, 9); // prettier-ignore
  soft(own, [-26, 40], [28, 16], '#f0605c', 0.34);
  soft(own, [64, 40], [16, 15], '#f0605c', 0.3);
};
/** Her halo is the sea of a paper boat with a lantern, because she keeps the harbour's. */
const halo = (own) => {
  soft(own, [6, -132], [58, 17], '#fff0a8', 0.9); // its light on her hair
  soft(own, [10, -147], [34, 10], '#ffe480', 1);
  const on = own.in({at: [2, -178], turn: 0.05});
  const arc = (from, to) => {
    const points = Array.from({length: 33}, (_, i) => from + ((to - from) * i) / 32);
    return points.flatMap((t) => [Math.cos(t) * 92, Math.sin(t) * 23]);
  };
  on(line(arc(-2, 4.4), 6, 6, 6), '#ffe08a', {glow: 14, glowColor: '#ffb43c', ...flat});
  on(line(arc(-2, 4.4), 3, 3, 3), '#fffdf0', flat);
  boat(on.in({at: [4, 13], turn: -0.05, size: 1.2}));
  on(line(arc(1.2, 1.9), 6, 6, 6), '#ffe08a', {glow: 4, glowColor: '#ffb43c', ...flat}); // the hull lies in it
  on(line(arc(1.1, 2), 3, 3, 3), '#fffdf0', flat);
};
const FACE = {...losaria, face: TURNED, hat: halo, draws: {...losaria.draws, skin, eyes, brows, mouth: smile}};

/** Draws her with the face at x, y of `place`. */
export const showing = (picture, {x, y, scale}) => {
  const light = {tint: '#ffe8b8', way: [0.8, -0.5], strong: 0.5, wide: 2.4, shade: '#2a1450'};
  const size = scale * 0.76;
  const turn = -0.07;
  paintOn(picture, {light, face: {x, y, radius: 120 * size}, size: scale, grain: 0.2}, (sheet) => {
    const own = cutter(sheet, {x, y, scale}, light);
    const head = cutter(sheet, {x, y: y + 16 * scale, scale: size, turn}, {...light, strong: 0});
    dress(own);
    reaching(own);
    cape(own);
    holding(own);
    cutHead(head, losaria, 'hair');
    throat(own);
    shadeAway(sheet, light.way, 22 * scale, [0.72, 0.62, 0.86]);
    lightFingers(own);
    for (const part of onHead(['open', 'up', 'smile'])) cutHead(head, FACE, part, {gaze: [-0.55, 0.06]});
    lightOutline(sheet, {way: [0.8, -0.3], tint: '#ffdc90', strong: 0.9, wide: 4}, {scale, from: {x: -999, y}, far: 1});
  });
};
