// Losaria as players meet her first: a small figure with her lantern, whose light runs to the cards.
import {blend, circle, star} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {cutHead, onHead} from '../leader_heads/index.mjs';
import {losaria, onto} from '../leader_heads/losaria.mjs';
import {lightOutline, shadeAway} from '../story_parts.mjs';

const BLUE = '#3f62d0';
const LINEN = '#fbeeda';
const NIGHT = '#4a2c80';
const WOOD = '#96592f';
const {skin: SKIN} = losaria;
/** The middle of her lantern, from that of her face. */
export const LAMP = [172, -14];

/** Lays cloth with a few broad folds. folds: the points of each, from where the cloth is held to where it falls */
function cloth(own, shape, tone, folds = [], {wide = 12, deep = 0.4, shadow = 7} = {}) {
  const {picture} = own;
  const {depth} = picture;
  if (tone === LINEN) picture.depth = depth * 0.5; // white cloth would look dirty
  own(shape, tone, {shadow});
  picture.depth = depth;
  const paint = onto(own, shape);
  for (const way of folds) paint(line(way, 2, wide, wide * 1.5), blend(tone, NIGHT, 0.7), deep, 1.6);
  return paint;
}
const hem = (own, way, wide = 6) => {
  own(line(way, wide, wide, wide), GOLD, {shadow: 3});
  own(line(way.map((v, i) => (i % 2 ? v - wide * 0.2 : v)), 1, wide * 0.3, 1), '#fff2c0', flat); // prettier-ignore
};

const robe = (own) => {
  for (const s of [-1, 1]) own(`M${s * 10} 440H${s * 52}C${s * 74} 452 ${s * 74} 474 ${s * 56} 476H${s * 14}Z`, '#7a4630', {shadow: 5}); // prettier-ignore
  cloth(own, 'M-42 96C-52 150 -50 196 -48 232C-62 300 -92 380 -104 448C-56 468 56 468 104 448C92 380 62 300 48 232C50 196 52 150 42 96Z', LINEN, [
    [-34, 246, -52, 330, -76, 452],
    [36, 246, 52, 330, 74, 452],
  ], {wide: 11}); // prettier-ignore
  hem(own, [-105, 446, -56, 464, 0, 468, 56, 464, 105, 446], 10);
  cloth(own, 'M-21 120H21L30 372L0 396L-30 372Z', BLUE, [], {shadow: 5});
  hem(own, [-21, 120, -25, 246, -30, 372, 0, 396, 30, 372, 25, 246, 21, 120], 4);
  own(star(0, 306, 20, 8.4, 5), '#fff0b8', {shadow: 3});
  cloth(own, 'M-50 222C-20 232 20 232 50 222L51 241C20 252 -20 252 -51 241Z', '#a5623a', [], {shadow: 5});
  own(circle(0, 237, 13), GOLD, {shadow: 4});
  own(circle(0, 237, 6.6), '#a5623a', flat);
};
/** A wide sleeve hangs at her side, and hides the hand. */
const resting = (own) => {
  own('M-114 270C-92 258 -54 266 -42 286C-54 306 -104 298 -114 270Z', blend(BLUE, NIGHT, 0.6), {shadow: 3}); // the lining
  cloth(own, 'M-44 120C-66 136 -86 200 -116 270C-100 292 -62 302 -40 288C-34 240 -32 190 -34 150Z', LINEN, [[-58, 180, -70, 230, -84, 288]], {wide: 10}); // prettier-ignore
  hem(own, [-116, 270, -100, 288, -66, 298, -40, 288], 7);
};
/** The other one reaches up to the pole of her lantern. */
const reaching = (own) => {
  own('M150 122C172 126 176 186 164 220C146 204 138 150 150 122Z', blend(BLUE, NIGHT, 0.6), {shadow: 3});
  cloth(own, 'M38 116C58 122 72 142 84 160C106 156 130 142 151 121C146 154 150 194 164 221C134 228 102 226 80 216C54 204 40 170 38 116Z', LINEN, [
    [92, 166, 112, 186, 142, 216],
  ], {wide: 10}); // prettier-ignore
  hem(own, [151, 121, 146, 156, 152, 194, 164, 221], 7);
};
const fist = (own) => {
  const on = own.in({at: [171, 148], turn: -0.1});
  on('M-18 -12C-16 -22 12 -24 17 -15C21 -6 20 12 15 18C6 23 -12 22 -18 14C-21 6 -21 -4 -18 -12Z', SKIN, {shadow: 4});
  const dark = blend(SKIN, '#a83c40', 0.6);
  for (const y of [-7, 2.4, 11]) on(line([0, y, 8, y, 17, y - 1], 1, 2.4, 1.6), dark, flat);
};
const lantern = (own) => {
  own(line([172, 470, 172, 200, 172, 30], 9, 9, 9), WOOD, {shadow: 4});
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

const cape = (own) => {
  cloth(own, 'M-2 78C32 76 52 88 62 110C72 132 80 158 82 184C56 198 26 198 -2 186Z', BLUE, [[44, 112, 54, 150, 56, 190]]); // prettier-ignore
  hem(own, [83, 182, 56, 196, 26, 197, 0, 187], 6);
  cloth(own, 'M2 78C-32 76 -54 88 -64 110C-76 134 -84 164 -86 192C-58 206 -24 204 4 188Z', BLUE, [[-44, 112, -56, 150, -60, 196]]); // prettier-ignore
  hem(own, [-87, 190, -58, 204, -24, 203, 3, 188], 6);
  for (const [x, y, size, turn] of [
    [-40, 160, 14, -0.2],
    [48, 150, 12, 0.2],
    [-68, 176, 6, 0],
    [22, 174, 6, 0],
  ])
    own(star(x, y, size, size * 0.42, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 2.4});
};
const throat = (own) => {
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.1; // or it would get darker than her face
  own('M-16 40C-15 70 -17 84 -24 92L0 130L24 92C17 84 15 70 16 40Z', SKIN, {shadow: 2});
  picture.depth = depth;
  for (const s of [-1, 1]) {
    own(`M${s * 17} 76C${s * 34} 82 ${s * 44} 92 ${s * 47} 104C${s * 36} 118 ${s * 18} 128 0 132C${s * 4} 112 ${s * 10} 92 ${s * 17} 76Z`, '#fff6e8', {shadow: 5}); // prettier-ignore
    hem(own, [s * 47, 104, s * 36, 117, s * 18, 127, 0, 131], 4);
  }
  own(circle(0, 130, 10), GOLD, {shadow: 4});
  own(star(0, 130, 7, 3, 4), '#fffbe0', flat);
};

/** Draws her with the face at x, y of `place`. */
export const showing = (picture, {x, y, scale}) => {
  const light = {tint: '#ffe8b8', way: [0.8, -0.5], strong: 0.4, wide: 2.4, shade: '#2a1450'};
  const size = scale * 0.7;
  paintOn(picture, {light, face: {x, y, radius: 120 * size}, size: scale, grain: 0.2}, (sheet) => {
    const own = cutter(sheet, {x, y, scale}, light);
    const head = cutter(sheet, {x, y, scale: size, turn: -0.04}, {...light, strong: 0});
    cutHead(head, losaria, 'hair');
    resting(own);
    robe(own);
    reaching(own);
    cape(own);
    throat(own);
    shadeAway(sheet, light.way, 14 * scale, [0.84, 0.77, 0.93]);
    lantern(own);
    fist(own);
    for (const part of onHead(['open', 'up', 'smile'])) cutHead(head, losaria, part, {gaze: [0.7, 0.1]});
    lightOutline(sheet, {way: [0.8, -0.3], tint: '#ffdc90', strong: 0.8, wide: 3}, {scale, from: {x: -999, y}, far: 1});
  });
};
