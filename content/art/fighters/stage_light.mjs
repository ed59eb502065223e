// The light of the stage on a whole figure. Each of its sheets has light and shade already (card_paint.mjs), but only this
// makes one round body of them.
import {color} from '../../lib/draw.mjs';
import {rowAt, soften} from '../grids.mjs';

const CELL = 8; // pixels of a square for which light is computed, if the figure is as large as on its card
const SUN = [0.62, -0.78]; // the way to it: to the upper right
const SHADE = color('#805cc7'); // of the evening, at the lower left
const GLOW = color('#ffdb99');
const RIM = color('#ffe6ad'); // the bright edge towards the sun
const RIM_WIDTH = 10;

/** How much of each square the figure covers. */
function coverOf({width, height, data}, cell) {
  const [wide, high] = [width, height].map((side) => Math.ceil(side / cell) + 1);
  const cover = new Float32Array(wide * high);
  for (let y = 0, k = 3; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) cover[Math.floor(y / cell) * wide + Math.floor(x / cell)] += data[k];
  return {wide, high, cover: cover.map((sum) => sum / cell ** 2)};
}

/** The light on each square, from -1 to 1: a figure is thought to be as round as its outline. */
function lightOf({wide, high, cover}) {
  const rows = Array.from({length: high}, (_, y) => y).filter((y) =>
    cover.subarray(y * wide, (y + 1) * wide).some(Boolean),
  );
  const [top, tall] = [rows[0], rows.length];
  const light = new Float32Array(wide * high);
  for (let y = 0; y < high; y++) light.fill(0.22 - (0.5 * (y - top)) / tall, y * wide, (y + 1) * wide); // feet are darker
  for (const [radius, strength] of [
    [5, 10],
    [2, 3],
  ]) {
    const round = cover.slice();
    soften(round, wide, high, radius);
    for (let y = 1; y < high - 1; y++)
      for (let x = 1, i = y * wide + 1; x < wide - 1; x++, i++) {
        const slope = (round[i + 1] - round[i - 1]) * SUN[0] + (round[i + wide] - round[i - wide]) * SUN[1];
        light[i] -= (slope * strength) / 2;
      }
  }
  return light;
}

/**
 * Returns a function that lights a picture of the figure, or of a part of it that is at left, top.
 *   figure   the whole one, cut out
 *   size     relative to its size on the card
 *   shade, glow   how strong shade and light are
 *   edge     how bright the edge towards the sun is
 */
export function stageLight(figure, size, {shade = 1, glow = 1, edge = 0.9} = {}) {
  const {width, height, data: whole} = figure;
  const cell = Math.round(CELL * size);
  const squares = coverOf(figure, cell);
  const light = lightOf(squares);
  const row = new Float32Array(squares.wide);
  const steps = [0.3, 0.5, 0.7, 1].map((part) =>
    SUN.map((way) => Math.round(way * part * RIM_WIDTH * size)).reduce((x, y) => y * width + x),
  );
  const alphas = new Float32Array(width * height);
  for (let i = 0; i < alphas.length; i++) alphas[i] = whole[i * 4 + 3];
  return (picture, left = 0, top = 0) => {
    const {data} = picture;
    for (let y = 0, k = 0; y < picture.height; y++) {
      rowAt(light, squares.wide, Math.min(squares.high - 1.001, Math.max(0, (y + top) / cell - 0.5)), row);
      for (let x = 0; x < picture.width; x++, k += 4) {
        const alpha = data[k + 3]; // colours are multiplied by it
        if (!alpha) continue;
        const at = Math.min(squares.wide - 1.001, Math.max(0, (x + left) / cell - 0.5));
        const square = Math.floor(at);
        const here = Math.max(-1, Math.min(1, row[square] + (row[square + 1] - row[square]) * (at - square)));
        const grey = (data[k] + data[k + 1] + data[k + 2]) / 3 / alpha;
        const pixel = (y + top) * width + x + left;
        const open = steps.reduce((sum, step) => sum + 1 - (alphas[pixel + step] ?? 0), 0) / steps.length;
        const rim = open * Math.max(0, Math.min(1, grey * 3 - 0.35)) * edge;
        for (let c = 0; c < 3; c++) {
          let tone = data[k + c];
          if (here < 0) tone *= 1 + here * shade * (1 - SHADE[c]);
          else tone += (alpha - tone) * GLOW[c] * 0.42 * glow * here * Math.min(1, grey * 1.6);
          data[k + c] = tone + (RIM[c] * alpha - tone) * rim;
        }
      }
    }
    return picture;
  };
}
/** picture: a figure that is cut out, which is changed. size: relative to its size on the card */
export const lightOnStage = (picture, size) => stageLight(picture, size)(picture);
