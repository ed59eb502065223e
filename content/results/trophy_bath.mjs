// After a victory, the fox takes a bath in the trophy. It holds up the champion's card, which is behind this picture.
// All places are on a screen of 1280 x 720, from its top left corner.
import {line} from '../art/brushes.mjs';
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat} from '../art/card_scenes/kit.mjs';
import {foxHead} from '../art/counting_fox.mjs';
import {onto} from '../art/leader_heads/faces.mjs';
import {drop} from '../art/tears.mjs';
import {circle, Picture, star, xy} from '../lib/draw.mjs';

/** The picture's left, top, right and lower edge. */
export const BOX = [336, 20, 926, 556];
/** The card: its middle, its turn in degrees, and its size. */
export const PRIZE = {at: [904, 171], turn: 10, size: 1.06};
/** Foam that has run over, on both sides of the title: its size, and its middle on each side. */
export const SUDS = {size: [240, 124], at: xy([222, 592, 1056, 604])};
const SHARP = 1.5; // pixels for each unit
const LIGHT = {tint: '#fff0b8', way: [-0.5, -0.8], strong: 0.9, wide: 3, shade: '#4a1c5c'};

const FUR = '#f47a28';
const SOCK = '#7a2c40';
const FOAM = '#f2f6ff';

/** Polished metal around a standing form, from its left to its right side. */
const polished = (left, right) => ({
  from: [left, 0],
  to: [right, 0],
  stops: xy([0, '#9a3e0c', 0.05, '#e8841c', 0.12, '#ffc038', 0.2, '#ffeb94', 0.27, '#fffbe0', 0.33, '#ffdc5c', 0.5, '#ffb52c', 0.68, '#f08e1c', 0.83, '#b04c10', 0.9, '#a03c18', 0.95, '#f0a050', 1, '#c86a30']), // prettier-ignore
});

// ---- the trophy. Its middle is at 0, 0, at the height of its rim
const BOWL = 'M-186 4C-184 96 -122 168 -34 186L-26 260H26L34 186C122 168 184 96 186 4C120 44 -120 44 -186 4Z';
const HANDLE = [-160, 42, -196, 22, -230, 24, -251, 54, -246, 90, -216, 114, -146, 122];
const SMOOTH = {alpha: 0.999}; // without the strokes of a brush, which only opaque sheets have
function handle(own, flip) {
  const side = own.in({flip});
  const tube = line(HANDLE, 22, 30, 35, 37, 35, 30, 22);
  side(tube, {from: [-250, 0], to: [-190, 140], stops: xy([0, '#ffe070', 0.45, '#fbb02c', 0.8, '#d8741a', 1, '#b0500e'])}, {shadow: 8, ...SMOOTH}); // prettier-ignore
  const paint = onto(side, tube);
  paint(line([-160, 50, -214, 38, -230, 68, -208, 96, -150, 106], 8, 10, 12, 10, 8), '#9a3c0c', 0.55, 4);
  paint(line([-160, 136, -226, 130, -262, 84], 10, 14, 4), '#8a3014', 0.5, 5);
  paint(line([-176, 32, -222, 10, -256, 46, -252, 84], 3, 10, 9, 2), '#fffbe4', 0.95, 1.2);
}
function bowl(own) {
  own(BOWL, polished(-190, 190), {shadow: 12, ...SMOOTH});
  const paint = onto(own, BOWL);
  paint(line([-190, 30, -90, 62, 0, 70, 90, 62, 190, 30], 10, 14, 16, 14, 10), '#8a3c0a', 0.5, 7); // the rim's shade
  paint(line([-60, 200, 40, 190, 150, 130, 200, 40], 20, 40, 40, 20), '#7a2c30', 0.45, 14);
  paint(line([-148, 40, -132, 96, -86, 142], 9, 16, 4), '#fffdf0', 0.9, 1.5);
  paint(line([-180, 84, -90, 128, 0, 138, 90, 128, 180, 84], 4, 4, 4), '#a8480c', 0.55, 1);
  paint(line([-180, 88, -90, 132, 0, 142, 90, 132, 180, 88], 3, 3, 3), '#fff0a0', 0.6, 1);
  own(star(8, 99, 40, 18, 5), '#e8901c', {shadow: 3});
  own(star(6, 96, 37, 17, 5), '#fff0a0', {shadow: 5});
  const lip = line([-192, 0, -150, 22, -76, 33, 0, 36, 76, 33, 150, 22, 192, 0], 20, 24, 26, 27, 26, 24, 20);
  own(lip, polished(-200, 200), {shadow: 8, ...SMOOTH});
  onto(own, lip)(line([-190, -5, -150, 14, -76, 25, 0, 28, 76, 25, 150, 14, 190, -5], 4, 5, 5, 5, 5, 5, 4), '#fffbe0', 0.9, 1); // prettier-ignore
}

// ---- foam and water
/** Puffs that lie on each other. Each row, from behind to the front, has places and radii: x, y, r, and so on. */
function foam(own, ...rows) {
  for (const numbers of rows) {
    const row = Array.from({length: numbers.length / 3}, (_, i) => numbers.slice(3 * i, 3 * i + 3));
    const heap = row.map((puff) => circle(...puff)).join('');
    own(heap, FOAM, {shadow: 6});
    const paint = onto(own, heap);
    for (const [x, y, r] of row) {
      paint(circle(x + r * 0.3, y + r * 0.42, r * 0.74), '#a8a4f0', 0.4, r * 0.22);
      paint(circle(x - r * 0.14, y - r * 0.2, r * 0.72), '#ffffff', 0.95, r * 0.2);
    }
  }
}
function bubble(own, [x, y], r) {
  own(circle(x, y, r), {center: [x, y], radius: r, stops: xy([0, '#bfe8ff18', 0.7, '#b8dcff40', 0.92, '#ffffffc0', 1, '#ffffffe0'])}, flat); // prettier-ignore
  own(line([x - r * 0.62, y + r * 0.05, x - r * 0.5, y - r * 0.42, x - r * 0.1, y - r * 0.64], 1, r * 0.2, 1), '#ffffff', flat); // prettier-ignore
  own(circle(x + r * 0.42, y + r * 0.42, r * 0.12), '#ffd0f0', flat);
}
const WAVE =
  'M506 392C500 340 492 300 474 270C456 240 426 226 398 232C384 236 382 250 392 255C402 259 414 257 424 264C434 272 438 282 440 292C422 280 396 280 380 294C370 304 374 319 387 320C398 320 406 312 418 315C434 319 442 332 446 346C432 338 414 340 408 352C404 364 413 372 424 369C438 366 448 376 454 394Z';
/** It leaps over the rim, at the leader. */
function splash(own) {
  own(WAVE, '#38a4f4', {shadow: 7});
  own(WAVE, {from: [430, 240], to: [470, 392], stops: xy([0, '#a8ecff', 0.35, '#58c4fc', 1, '#2a78e0'])}, {...flat, alpha: 0.9}); // prettier-ignore
  const paint = onto(own, WAVE);
  paint(line([392, 240, 436, 240, 474, 286, 496, 386], 5, 9, 9, 2), '#ffffff', 0.95, 1);
  paint(line([382, 304, 412, 292, 446, 312, 466, 380], 5, 8, 7, 1), '#eafcff', 0.95, 1);
  paint(line([414, 358, 434, 350, 452, 366, 462, 388], 4, 6, 5, 1), '#eafcff', 0.9, 1);
  for (const [x, y, size] of [[350, 262, 1.1], [364, 222, 0.8], [352, 344, 1], [394, 204, 1], [420, 186, 0.7]]) drop(own, [x, y], size); // prettier-ignore
}

// ---- a rubber duck
function duck(own) {
  own('M-44 6C-52 -2 -54 -14 -48 -22C-38 -14 -28 -12 -16 -14C0 -18 34 -18 40 4C40 26 22 34 -4 34C-28 34 -42 24 -44 6Z', '#ffd62e', {shadow: 6}); // prettier-ignore
  own('M-26 6C-14 -4 6 -4 14 6C8 20 -18 22 -26 6Z', '#ffb81c', {shadow: 4});
  own('M46 -32C58 -36 68 -30 70 -24C62 -16 52 -14 42 -18Z', '#ff6a2a', {shadow: 4});
  own(circle(26, -28, 25), '#ffd62e', {shadow: 6});
  own(circle(33, -33, 6.6, 8), '#2a1030', flat);
  own(circle(35, -36, 2.6), '#ffffff', flat);
  own(circle(22, -18, 6, 4), '#ff8a3a', {...flat, alpha: 0.6});
}

// ---- the fox
function raisedArm(own) {
  const limb = line([690, 430, 782, 384, 860, 314], 78, 66, 52);
  own(limb, FUR, {shadow: 9});
  const paint = onto(own, limb);
  paint(line([710, 464, 806, 414, 890, 324], 20, 24, 14), '#a8243c', 0.55, 7);
  paint(line([700, 396, 764, 362, 836, 300], 6, 12, 8), '#ffc060', 0.75, 4);
  own(line([852, 322, 870, 302], 54, 54), SOCK, {shadow: 5});
}
/** The toes of this arm are in front of the card. */
function raisedPaw(own) {
  own(circle(873, 300, 34, 28), SOCK, {shadow: 6});
  for (const [x, y] of xy([852, 285, 873, 277, 895, 283])) own(circle(x, y, 12.5, 17), SOCK, {shadow: 5});
}
/** The other arm rests on the rim. */
function restingArm(own) {
  const limb = line([560, 372, 520, 360, 494, 388], 50, 52, 44);
  own(limb, FUR, {shadow: 8});
  own(line([504, 380, 492, 396], 47, 46), SOCK, {shadow: 4});
  for (const [x, y] of xy([476, 402, 492, 409, 509, 408])) own(circle(x, y, 11, 15), SOCK, {shadow: 5});
}

function bath(cut) {
  const cup = cut.in({at: [650, 380]});
  cup(circle(0, 0, 192, 30), '#a8500e', {shadow: 8}); // its inside
  for (const flip of [1, -1]) handle(cup, flip);
  foam(cut, [480, 366, 20, 520, 356, 24, 700, 350, 30, 744, 352, 26, 822, 364, 20]);
  splash(cut);
  raisedArm(cut);
  raisedPaw(cut);
  cut('M496 430C496 350 530 320 600 320C676 320 716 350 716 430Z', FUR, {shadow: 8});
  const head = cut.in({at: [604, 238], size: 0.8, turn: -0.07});
  foxHead(head, 'bathing');
  // wet, with foam on its head
  foam(head, [-92, -112, 22, -64, -128, 26, -30, -128, 20], [-78, -104, 20, -48, -110, 17]);
  for (const [x, y] of xy([168, 116, 120, -70])) drop(head, [x, y], 1.5);
  duck(cut.in({at: [728, 352], turn: -0.06, size: 0.86}));
  bowl(cup);
  foam(
    cut,
    [
      474, 374, 19, 532, 378, 25, 572, 372, 30, 620, 374, 32, 668, 374, 30, 710, 376, 26, 752, 378, 27, 790, 378, 24,
      824, 374, 18,
    ],
    [550, 394, 24, 588, 396, 28, 634, 396, 29, 680, 396, 27, 728, 394, 20, 780, 390, 24],
    [562, 416, 20, 566, 440, 13, 724, 414, 18, 784, 408, 15],
  );
  for (const [x, y, r] of [
    [500, 434, 20],
    [884, 404, 17],
  ])
    cut(star(x, y, r, r * 0.16, 4), '#ffffff', {...flat, glow: 6, glowColor: '#ffe08a'});
  restingArm(cut);
  foam(cut, [562, 366, 17, 584, 380, 22], [566, 396, 20, 592, 402, 21]);
  bubble(cut, [448, 164], 15);
  bubble(cut, [428, 140], 8);
  bubble(cut, [760, 214], 14);
  bubble(cut, [774, 184], 8);
}

/** left, top: the place in the picture's corner */
const painted = ([width, height], [left, top], draw) =>
  paintOn(
    new Picture(Math.round(width * SHARP), Math.round(height * SHARP)),
    {light: LIGHT, grain: 0.3, size: SHARP},
    (sheet) => draw(cutter(sheet, {x: -left * SHARP, y: -top * SHARP, scale: SHARP}, LIGHT)),
  );
export const suds = () => ({
  picture: painted(SUDS.size, [0, 0], (cut) =>
    foam(
      cut,
      [44, 82, 22, 76, 58, 27, 118, 38, 31, 164, 42, 29, 204, 60, 25],
      [26, 100, 15, 56, 92, 23, 98, 78, 29, 144, 74, 30, 188, 86, 26, 220, 98, 15],
      [80, 106, 14, 120, 102, 18, 166, 104, 17],
    ),
  ),
});
export const PICTURES = {
  'app/Images/Results/trophy_bath.png': () => {
    const [left, top, right, foot] = BOX;
    return painted([right - left, foot - top], [left, top], bath);
  },
};
