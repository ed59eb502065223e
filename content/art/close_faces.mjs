// What only shows when a face fills much of the screen: nose, lids, lips and chin, and single hairs.
import {blend, circle, xy} from '../lib/draw.mjs';

import {BROWS, INK} from './faces.mjs';
import {many, ribbon} from './ribbons.mjs';
import {OPENED, SMILING} from './turned_faces.mjs';

const SHADE = '#8a2440';
const SHUT = ['shut', 'smile']; // eyes
// how wide and long noses are
const FORMS = {
  bulb: [1.5, 1.5],
  broad: [1.4, 1.3],
  hook: [1.1, 1.4],
  sharp: [0.84, 1.24],
  straight: [0.96, 1.16],
  button: [1.1, 0.86],
  small: [0.86, 0.9],
};
/** How narrow a side of the face is that turns away. s: -1 or 1 */
const narrowed = (s, aside) => 1 - Math.max(0, s * aside) * 0.024;

/** A bridge, a round tip and the shade below it. at(x, y): a place on the nose; side: where the light is */
function formNose(put, at, side, tint) {
  const way = (...numbers) => xy(numbers).map(([x, y]) => at(x, y));
  put(ribbon(way(-side * 8, -19, -side * 5, -10, -side * 5, -1, -side * 7.4, 6), 2, 4, 4, 5), SHADE, 2.4, 0.26);
  put(ribbon(way(side, -14, side * 1.4, 0), 2.4, 3.6), tint, 1.8, 0.4);
  put(ribbon(way(-8, 4.6, -7.2, 8.4, -3.6, 9.4, 0, 11.2, 3.6, 9.4, 7.2, 8.4, 8, 4.6), 0.8, 2.2, 2.6, 2.2, 2.6, 2.2, 0.8), SHADE, 0.7, 0.62); // prettier-ignore
  put(circle(...at(-3.9, 9.2), 1.9, 1.1) + circle(...at(3.9, 9.2), 1.9, 1.1), '#4a0c24', 0.6, 0.5);
  put(circle(...at(side * 1.4, 3.6), 4, 3.6), tint, 1.8, 0.5);
  put(circle(...at(side * 2, 2.4), 1.4, 1.1), '#fffaf0', 0.7, 0.6);
}
/** Lips around the line of a mouth, and the chin. */
function formLips(put, mouth, [aside, down], side) {
  const opened = OPENED[mouth] ?? 0;
  const low = down + 27 + opened;
  if (opened) {
    // cheeks are pushed aside, and the jaw is lower
    for (const s of [-1, 1]) {
      const at = (x, y) => [s * x * narrowed(s, aside) + aside * 1.1, y + down];
      if (SMILING.includes(mouth))
        put(ribbon([at(11, 8), at(19, 13), at(22, 22), at(19, 30)], 0.6, 2, 2, 0.6), SHADE, 1.4, 0.2);
      put(circle(...at(25, 9), 8, 6), '#ff6a54', 4, 0.4);
      put(circle(...at(25, 5), 5, 3), '#fff0d0', 2.4, 0.5);
    }
  } else {
    const lip = xy([-10, 20, -5, 24.6, 0, 25.6, 5, 24.6, 10, 20]).map(([x, y]) => [x * 0.88 + aside, y + down - x * (aside < 0 ? -0.07 : 0.07)]); // prettier-ignore
    put(ribbon(lip, 1, 4, 7, 4, 1), '#e0405a', 1, 0.36);
  }
  if (!opened) {
    put(circle(aside, low, 8.4, 2.4), '#e8485c', 1.2, 0.5);
    put(circle(aside + side * 2.4, low + 0.2, 3, 0.8), '#ffe8dc', 0.6, 0.8);
  }
  put(circle(aside * 1.1, low + 5.6, 7, 1.2), SHADE, 1.8, 0.24);
}
/**
 * Soft forms below eyes, brows and mouth. canvas: has the head; place: of the head, in its own units; face: eyes, brows
 * and mouth
 */
export function formCloseUp(canvas, place, [aside, down], [eyes, , mouth], {beard, nose}) {
  const [wide, long] = FORMS[nose] ?? [1, 1];
  const side = Math.cos(place.turn) * canvas.light.way[0] >= 0 ? 1 : -1;
  const {tint} = canvas.light;
  const put = (shape, tone, soft, alpha) => canvas.touch(shape, tone, place, soft, alpha);
  const onNose = (x, y) => [x * wide + aside * 1.2, (y - 4) * long + 4 + down];
  if (wide > 1.2) put(circle(...onNose(0, 5), 9 * wide, 6.4 * wide), '#f0503c', 3, 0.4);
  formNose(put, onNose, side, tint);
  for (const s of [-1, 1]) {
    const at = (x, y) => [s * x * narrowed(s, aside) + aside, y + down];
    if (SHUT.includes(eyes)) {
      put(circle(...at(20, -11), 11, 5), tint, 3, 0.4); // a lid is round
      put(ribbon([at(8, -14), at(17, -20), at(27, -19), at(34, -12)], 0.6, 1.6, 1.6, 0.6), SHADE, 0.7, 0.5);
    }
    put(ribbon([at(38, 6), at(30, 16), at(20, 23)], 7, 7, 3), SHADE, 4, 0.15); // below the cheek
  }
  if (!beard) formLips(put, mouth, [aside, down], side);
}

/** Lashes, and hairs in the brows. cut: in the head's own units */
export function drawHairs(
  cut,
  [aside, down],
  [eyes, brows],
  {brow = [1.1, 0, 0], eyes: size = [1.22, 1.22, 0], beard, hair},
) {
  const [thick, up, slant] = brow;
  const [wide, tall, eyeSlant] = size;
  const [dy, turn, otherDy = dy, otherTurn = turn] = BROWS[brows];
  for (const s of [-1, 1]) {
    const narrow = narrowed(s, aside);
    if (eyes === 'shut' && !beard) {
      const lid = cut.in({at: [s * 19.5 * narrow + aside, down - 8], turn: -s * eyeSlant, flip: s, size: 0.6});
      const on = (x, y) => [x * wide * narrow, y * tall];
      const lash = ([x, y, dx, dy]) =>
        ribbon([on(x, y), on(x + dx * 0.6, y + dy * 0.4), on(x + dx, y + dy)], 2.8, 2, 0.3);
      lid(xy([19, -1, 14, 3, 8, 5.6, 2, 6.4]).map(([x, y], i) => lash([x, y, 8 - i * 2, 4 + i * 1.4])).join(''), INK, {shadow: 0}); // prettier-ignore
    }
    const [more, by] = s === -1 ? [dy, turn] : [otherDy, otherTurn];
    const at = [s * 19.5 * narrow + aside, down - 28 + more + up];
    const high = 0.55 + thick * 0.4;
    const single = (i) =>
      ribbon(xy([-12 + i * 2, 1.4 - i * 0.6, -5 + i * 1.6, -3.8 + i * 0.8, 3 + i * 1.6, -4.8 + i, 10 + i, -1.6 + i * 0.8]).map(([x, y]) => [x * narrow, y * high]), 0.2, 0.7, 0.6, 0.2); // prettier-ignore
    const tone = blend(hair, '#ffe8d8', 0.4);
    cut.in({at, turn: -s * (by + slant), flip: s})(many(5, single), tone, {shadow: 0, alpha: 0.34});
  }
}
