// A fox that wants to know whether the medal of a new rank is gold. Its teeth are in the rim, its feet stand against the
// rim, and its whole body pulls.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat, INK, ribbon} from '../art/card_scenes/kit.mjs';
import {blend, circle, Picture, stroke, xy} from '../lib/draw.mjs';
import {WARM} from './busts.mjs';

const FUR = '#f0702c';
const CREAM = '#fff0d8';
const SOCK = '#54242e';
const DARK = blend(FUR, SOCK, 0.34);

/** The size of the picture, and where on it the teeth are in the rim. The feet stand on the rim below. */
export const FOX = [560, 540];
export const BITE = [110, 190];
const SCALE = 1.34;

/** A leg from the body to the paw, whose sole is flat on the rim. */
function leg(cut, way, widths, tone, turn) {
  cut(ribbon(way, ...widths), tone, {shadow: 6});
  const [x, y] = way.at(-1);
  const paw = cut.in({at: [x, y], turn});
  paw('M-11 -26C-2 -34 10 -28 14 -16L26 -13V13L12 16C8 24 -4 26 -11 20C-17 8 -17 -14 -11 -26Z', SOCK, {shadow: 4});
  paw(stroke(xy([-13, -11, -2, -12]), 2.4) + stroke(xy([-14, 3, -3, 3]), 2.4), '#c8707c', {...flat, alpha: 0.7});
}
function body(cut) {
  // the tail flies behind
  cut(ribbon(xy([196, 148, 232, 164, 268, 146, 284, 106, 282, 62]), 24, 46, 64, 54, 6), FUR, {shadow: 8});
  cut('M255 96L268 108L279 95L291 109L306 98C314 74 302 52 278 30C260 48 250 70 255 96Z', CREAM, {shadow: 2});
  leg(cut, xy([186, 144, 130, 142, 80, 158, 19, 164]), [52, 46, 32, 23], DARK, 0.1);
  leg(cut, xy([136, 62, 104, 92, 70, 98, 34, 92]), [42, 34, 26, 20], DARK, -0.06);
  cut('M92 18C82 50 96 92 124 126C146 160 178 184 206 172C234 158 232 118 212 86C194 54 168 26 138 8Z', FUR, {shadow: 9}); // prettier-ignore
  cut('M92 28C86 54 98 92 124 124C138 144 154 160 172 166C176 138 160 108 142 84C126 62 112 42 108 20Z', CREAM, flat);
  leg(cut, xy([204, 150, 146, 178, 82, 212, -5, 226]), [80, 62, 38, 25], FUR, 0.2);
  // a scarf, whose ends fly behind
  cut('M132 4C164 -4 190 12 222 -6C218 12 226 20 218 32C190 40 160 28 134 24Z', '#2f8f94', {shadow: 5});
  cut('M78 40C104 52 134 34 146 2L160 18C150 56 108 80 80 62Z', '#3fb0ac', {shadow: 6});
}
/** Teeth along a jaw, which point to `side`: each has a place and a size. */
const teeth = (cut, side, all) => {
  for (const [x, y, size] of all) {
    const tooth = (by) =>
      `M${x - size * 0.42 - by} ${y}L${x} ${y + side * (size + 2 * by)}L${x + size * 0.42 + by} ${y}Z`;
    cut(tooth(2.4), '#5c2008', flat);
    cut(tooth(0), '#ffffff', flat);
  }
};
function head(cut) {
  const ear = 'M-22 6C-20 -34 -4 -66 22 -86C38 -58 42 -26 30 8Z';
  const inEar = 'M-8 -4C-6 -30 4 -50 18 -64C26 -44 28 -22 22 0Z';
  const far = cut.in({at: [66, -42], turn: 0.1, size: 0.86});
  far(ear, DARK, {shadow: 6});
  // the rim is between the jaws
  cut('M70 12L24 14C12 26 12 40 26 50L76 52Z', '#7a1a34', {shadow: 3});
  teeth(cut, -1, [
    [-19, 53, 22],
    [-1, 54, 20],
    [16, 54, 17],
  ]);
  cut('M78 26C62 42 36 46 8 45C-12 44 -28 46 -31 55C-32 68 -12 74 10 74C46 76 82 68 98 44Z', CREAM, {shadow: 6});
  cut('M66 -52C100 -56 126 -36 132 -6L158 10L138 18L146 36L120 38C110 50 96 56 82 54C62 50 58 34 56 14C30 4 36 -48 66 -52Z', FUR, {shadow: 9}); // prettier-ignore
  cut('M60 12C82 0 112 8 152 12L138 18L146 36L120 38C110 50 96 56 82 54C66 50 60 34 60 12Z', CREAM, flat);
  const near = cut.in({at: [108, -34], turn: 0.62, size: 0.96});
  near(ear, FUR, {shadow: 6});
  near(inEar, SOCK, flat);
  teeth(cut, 1, [
    [-28, 10, 29],
    [-10, 13, 24],
    [7, 15, 21],
    [23, 15, 17],
  ]);
  cut('M50 -20C20 -24 -10 -18 -33 -8C-45 2 -42 14 -28 15C-4 17 28 21 56 22C80 20 80 -16 50 -20Z', CREAM, {shadow: 6});
  cut('M50 -20C20 -24 -10 -18 -32 -8C-12 -3 14 -4 32 3C46 8 58 6 70 2C68 -8 62 -16 50 -20Z', FUR, flat);
  for (const x of [-10, 4, 18]) cut(ribbon(xy([x, -14, x + 3, -9, x + 2, -3]), 1, 3, 1), SOCK, {...flat, alpha: 0.6}); // a wrinkled nose
  cut(circle(-37, -7, 14, 12), INK, {shadow: 2});
  cut(circle(-40, -11, 4.4, 2.6), '#ffffff', {...flat, alpha: 0.8});
  for (const [x, wide, high] of [
    [28, 17, 23],
    [68, 24, 30],
  ]) {
    cut(circle(x, -30, wide, high), '#fffdf4', {shadow: 4});
    cut(circle(x - wide * 0.4, -21, wide * 0.46, high * 0.46), INK, flat);
    cut(circle(x - wide * 0.28, -28, wide * 0.17), '#ffffff', flat);
  }
  // frowning brows
  cut(ribbon(xy([4, -56, 20, -59, 40, -49]), 4, 10, 5) + ribbon(xy([52, -54, 74, -68, 98, -64]), 5, 11, 4), SOCK, flat);
  cut(circle(90, 16, 14, 10), '#ff6a4a', {...flat, alpha: 0.5});
}
/** The rim cracks above and below the teeth. */
function cracks(cut) {
  const below = 'M-14 62L4 82L-6 88L10 106L2 110L14 132L-6 112L2 106L-16 88L-7 84L-26 62Z';
  const above = 'M-30 -8L-40 -30L-34 -34L-52 -50L-47 -54L-68 -74L-56 -52L-62 -48L-46 -32L-52 -28L-44 -8Z';
  for (const crack of [below, above]) {
    cut(crack, '#fff2b0', {at: [2.6, 1], ...flat});
    cut(crack, '#5c2008', flat);
  }
}

export const fox = () =>
  paintOn(new Picture(...FOX), {light: WARM, size: 1.4}, (sheet) => {
    const cut = cutter(sheet, {x: BITE[0], y: BITE[1], scale: SCALE}, WARM);
    cracks(cut);
    body(cut);
    head(cut);
  });
