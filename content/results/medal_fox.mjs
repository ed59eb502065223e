// A fox that has bitten into the medal of a new rank to see whether it is gold, and now hangs from its rim.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat, INK, ribbon} from '../art/card_scenes/kit.mjs';
import {blend, circle, Picture, stroke, xy} from '../lib/draw.mjs';
import {WARM} from './busts.mjs';

const FUR = '#f0702c';
const CREAM = '#fff0d8';
const SOCK = '#54242e';
const DARK = blend(FUR, SOCK, 0.34);

/** In pixels. The fox holds the rim at BITE. */
export const FOX = [440, 560];
export const BITE = [92, 178];
const SCALE = 1.24;

function paws(cut, way, widths, tone, sock) {
  cut(ribbon(way, ...widths), tone, {shadow: 6});
  const [from, to] = way.slice(-2);
  const paw = cut.in({at: to, turn: Math.atan2(to[1] - from[1], to[0] - from[0])});
  paw('M-20 -10C-8 -14 8 -18 17 -12C25 -7 25 8 17 13C8 18 -8 14 -20 10L-12 0Z', sock, {shadow: 3});
  paw(stroke(xy([10, -5, 20, -5]), 2) + stroke(xy([10, 5, 20, 5]), 2), INK, {...flat, alpha: 0.5});
}
function body(cut) {
  // the tail
  cut(ribbon(xy([112, 168, 150, 196, 186, 180, 196, 138, 186, 104]), 24, 44, 62, 54, 8), FUR, {shadow: 8});
  cut('M166 132L176 144L186 132L196 146L208 134L222 142C226 122 212 100 184 84C170 96 162 112 166 132Z', CREAM, {shadow: 2}); // prettier-ignore
  paws(cut, xy([104, 76, 124, 108, 116, 140]), [34, 28, 20], DARK, SOCK);
  paws(cut, xy([112, 170, 134, 204, 128, 238]), [46, 34, 20], DARK, SOCK);
  cut('M58 34C44 66 40 112 50 152C56 182 84 196 108 186C136 174 138 128 130 92C124 60 112 40 100 28Z', FUR, {
    shadow: 9,
  });
  cut('M56 50C44 82 42 122 52 152C58 168 70 176 80 172C86 140 80 84 72 48Z', CREAM, flat);
  paws(cut, xy([92, 164, 76, 200, 86, 240]), [58, 40, 22], FUR, SOCK);
  paws(cut, xy([74, 70, 40, 92, 8, 82]), [38, 30, 20], FUR, SOCK);
  // a scarf, whose end swings
  cut('M104 36C124 44 142 62 158 58C150 72 152 82 140 88C124 82 106 66 96 50Z', '#2f8f94', {shadow: 5});
  cut('M40 34C62 50 94 48 116 22L126 40C106 70 64 74 38 56Z', '#3fb0ac', {shadow: 6});
}
function head(cut) {
  const ear = 'M-22 6C-20 -34 -4 -66 22 -86C38 -58 42 -26 30 8Z';
  const inEar = 'M-8 -4C-6 -30 4 -50 18 -64C26 -44 28 -22 22 0Z';
  const far = cut.in({at: [50, -40], turn: -0.24, size: 0.86});
  far(ear, DARK, {shadow: 6});
  cut('M66 -52C100 -56 126 -36 132 -6L158 10L138 18L146 36L120 38C106 50 88 54 70 52C40 48 20 30 20 4C18 -28 36 -48 66 -52Z', FUR, {shadow: 9}); // prettier-ignore
  cut('M56 16C82 0 112 8 152 12L138 18L146 36L120 38C106 50 88 54 70 52C52 50 40 44 32 34Z', CREAM, flat);
  const near = cut.in({at: [102, -36], turn: 0.3, size: 0.96});
  near(ear, FUR, {shadow: 6});
  near(inEar, SOCK, flat);
  // The mouth is open around the rim, which hides the lower jaw's tip.
  cut('M6 20L64 14C76 24 74 48 56 54C36 60 14 56 8 48Z', CREAM, {shadow: 5});
  cut('M8 18L58 14C66 24 62 38 50 42C34 46 18 44 8 38Z', '#7a1a34', flat);
  cut('M10 41L16 25L23 43ZM26 44L32 31L38 44Z', '#fffdf4', {shadow: 2});
  cut('M-20 10L-13 36L-4 12ZM-2 12L5 34L13 12ZM16 12L21 26L28 12Z', '#fffdf4', {shadow: 4});
  cut('M50 -18C20 -22 -10 -14 -27 -2C-37 8 -33 19 -19 19C2 19 28 25 52 23C74 21 76 -14 50 -18Z', CREAM, {shadow: 5});
  cut('M50 -18C20 -22 -10 -14 -26 -3C-9 1 14 -2 32 4C46 8 58 6 68 2C66 -6 62 -14 50 -18Z', FUR, flat);
  cut(circle(-29, 1, 13, 11), INK, {shadow: 2});
  cut(circle(-32, -3, 4, 2.4), '#ffffff', {...flat, alpha: 0.8});
  for (const [x, wide, high] of xyz([28, 15, 21, 64, 21, 26])) {
    cut(circle(x, -21, wide, high), '#fffdf4', {shadow: 4});
    cut(circle(x - wide * 0.3, -20, wide * 0.5, high * 0.52), INK, flat);
    cut(circle(x - wide * 0.14, -27, wide * 0.19), '#ffffff', flat);
  }
  cut(ribbon(xy([14, -38, 26, -42, 40, -34]), 4, 9, 4) + ribbon(xy([46, -40, 66, -47, 88, -36]), 4, 10, 4), SOCK, flat);
  cut(circle(84, 14, 13, 9), '#ff6a4a', {...flat, alpha: 0.45});
}
const xyz = (numbers) => Array.from({length: numbers.length / 3}, (_, i) => numbers.slice(3 * i, 3 * i + 3));

export const fox = () =>
  paintOn(new Picture(...FOX), {light: WARM, size: 1.4}, (sheet) => {
    const cut = cutter(sheet, {x: BITE[0], y: BITE[1], scale: SCALE}, WARM);
    body(cut);
    head(cut);
  });
