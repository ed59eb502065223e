// Losaria as players meet her first: as small as a toy beside the creatures that her lantern wakes. Her head is that of
// leader_heads/losaria.mjs. Her cape hides both arms, and only her fingers come around the lantern's pole.
import {blend, circle, Picture, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD, ribbon} from '../card_scenes/kit.mjs';
import {onHead, paintHead} from '../leader_heads/index.mjs';
import {losaria, onto} from '../leader_heads/losaria.mjs';
import {lay} from '../paper.mjs';

const BLUE = '#3f62e0';
const DEEP = '#2a2f96';
const LINEN = '#fbeeda';
const WOOD = '#a5623a';
const TRIM = blend(GOLD, '#ffb820', 0.6);
const LIGHT = {tint: '#ffe8b0', way: [0.8, -0.5], shade: '#2a1450', strong: 0.7};
/** The middle of her lantern, from that of her face. */
export const LAMP = [188, -86];
const POLE = LAMP[0];

const robe = (own) => {
  for (const x of [-34, 50]) own(circle(x, 520, 36, 20), WOOD, {shadow: 7});
  const shape =
    'M-70 250C-92 330 -112 420 -142 500C-118 516 -92 514 -70 504C-48 520 -14 522 8 508C32 522 64 520 86 504C108 514 132 512 152 498C126 420 108 330 88 250Z';
  own(shape, LINEN, {shadow: 10});
  const paint = onto(own, shape);
  for (const [x, low] of xy([-54, -70, 4, 8, 58, 86])) paint(line([x, 300, (x + low) / 2, 420, low, 512], 4, 14, 24), '#a884d0', 0.7, 7); // prettier-ignore
};
/** A bell with a golden hem. */
const CAPE =
  'M-58 98C-104 130 -150 240 -172 356C-148 376 -122 372 -98 360C-72 382 -40 384 -16 368C10 386 46 386 68 366C92 380 124 378 152 352C142 240 112 130 72 98Z';
const HEM = xy([
  -172, 356, -148, 376, -122, 372, -98, 360, -72, 382, -40, 384, -16, 368, 10, 386, 46, 386, 68, 366, 92, 380, 124, 378,
  152, 352,
]);
/** Folds of the cape, dark and bright ones by turns, and its stars: x, y, size, turn. */
const FOLDS = [
  [-40, 130, -84, 240, -98, 360],
  [-60, 140, -112, 250, -134, 360],
  [4, 130, -8, 250, -16, 368],
  [22, 150, 24, 250, 26, 370],
  [46, 130, 62, 240, 68, 366],
  [66, 130, 100, 240, 112, 360],
];
const STARS = [
  [-100, 290, 17, 0.2],
  [-44, 220, 12, -0.2],
  [34, 310, 18, 0],
  [96, 250, 13, 0.3],
];
const cape = (own) => {
  own(CAPE, BLUE, {shadow: 12});
  const paint = onto(own, CAPE);
  FOLDS.forEach((way, i) => (i % 2 ? paint(line(way, 2, 14, 22), '#86a8ff', 0.6, 6) : paint(line(way, 2, 16, 34), DEEP, 0.7, 7))); // prettier-ignore
};
/** What shines on the cape has no shade. */
const trims = (own) => {
  own(ribbon(HEM, ...HEM.map(() => 11)), TRIM, {shadow: 5});
  for (const [x, y, size, turn] of STARS)
    own(star(x, y, size, size * 0.44, 5, turn - Math.PI / 2), '#fff0b8', {shadow: 4});
};
const collar = (own) => {
  own('M-70 92C-40 74 56 74 84 92C98 108 90 132 76 138C40 154 -26 154 -62 138C-78 130 -84 106 -70 92Z', '#fff8ee', {shadow: 8}); // prettier-ignore
  own(circle(12, 148, 17), TRIM, {shadow: 5});
  own(star(12, 148, 11, 4.6, 4), '#fffbe0', flat);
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
/** A short piece of her sleeve, and fingers that lie around the pole. */
const holding = (own) => {
  own('M108 206C126 200 150 206 166 214L162 262C144 268 122 264 106 254Z', LINEN, {shadow: 7});
  own(line([164, 212, 169, 238, 162, 264], 11, 12, 11), TRIM, {shadow: 4});
  for (const [y, long] of xy([258, 20, 244, 24, 229, 25, 214, 22]))
    own(line([POLE - 14, y, POLE, y - 1, POLE - 12 + long, y], 17, 17, 15), losaria.skin, {shadow: 4});
};

/** Near the lantern, she is warm and bright; far from it, darker and more violet. unit: her size in pixels */
function light({width, height, data}, at, unit) {
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const alpha = data[k + 3];
      if (!alpha) continue;
      const away = Math.hypot(x - at.x, y - at.y) / unit;
      const near = Math.max(0, 1 - away / 300) ** 1.3;
      const far = Math.max(0, Math.min(1, (away - 190) / 300));
      for (let c = 0; c < 3; c++) {
        const own = data[k + c] * (1 - [0.18, 0.28, 0.06][c] * far) * (1 - [0, 0.1, 0.4][c] * near);
        data[k + c] = own + (alpha - own) * [0.4, 0.16, 0][c] * near;
      }
    }
}

/** Draws her with the face at x, y of `place`. */
export const showing = (picture, {x, y, scale}) => {
  const her = new Picture(picture.width, picture.height);
  const head = cutter(her, {x, y, turn: -0.06, scale}, LIGHT);
  const sheets = (draws) =>
    paintOn(her, {light: LIGHT, face: {x, y, radius: 100 * scale}, size: scale, grain: 0.3}, (sheet) => {
      const own = cutter(sheet, {x, y, scale}, LIGHT);
      for (const draw of draws) draw(own);
    });
  paintHead(head, losaria, ['hair']);
  sheets([robe, cape, collar]);
  paintHead(head, losaria, onHead(['open', 'up', 'laugh']), {gaze: [1.7, -1.3]});
  const lamp = head.in({at: LAMP, turn: 0.06}).place;
  light(her, lamp, scale);
  sheets([trims, lantern, holding]);
  lay(picture, her);
  const fading = xy([0, '#ff9c3880', 0.12, '#ff9c3860', 0.3, '#ff9c3836', 0.55, '#ff9c3814', 1, '#ff9c3800']);
  const glow = {center: LAMP, radius: 440, stops: fading};
  cutter(picture, {x, y, scale})(circle(...LAMP, 440), glow, {add: true, ...flat});
};
