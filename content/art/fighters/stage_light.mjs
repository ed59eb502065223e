// The light of the stage on a whole figure. Each of its sheets has light and shade already (card_paint.mjs), but only this
// makes one round body of them.
import {color} from '../../lib/draw.mjs';
import {rowAt, soften} from '../grids.mjs';

const CELL = 8; // pixels of a square for which light is computed, if the figure is as large as on its card
const SUN = [0.62, -0.78]; // its direction: the upper right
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

/** The light on each square, from -1 to 1. The figure is lit as if its body were as round as its outline. */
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
 * Returns a function that lights a picture in place: the figure's own, or that of a part whose corner is at left, top.
 *   figure   the whole one, cut out
 *   size     relative to its size on the card
 *   glow     how strong the light is
 *   shade    how dark the other side is
 *   edge     how bright the edge towards the sun is
 */
export function stageLight(figure, size, {glow = 1, shade = 1, edge = 0.9} = {}) {
  const {width, height, data: whole} = figure;
  const cell = Math.round(CELL * size);
  const squares = coverOf(figure, cell);
  const light = lightOf(squares);
  const row = new Float32Array(squares.wide);
  // Four places between a pixel and the sun, as steps in the list of all pixels. Where they are empty, the edge is near.
  const towardsSun = [0.3, 0.5, 0.7, 1].map((part) => {
    const [x, y] = SUN.map((way) => Math.round(way * part * RIM_WIDTH * size));
    return y * width + x;
  });
  const alphas = new Float32Array(width * height);
  for (let i = 0; i < alphas.length; i++) alphas[i] = whole[i * 4 + 3];
  return (picture, left = 0, top = 0) => {
    const {data} = picture;
    for (let y = 0, k = 0; y < picture.height; y++) {
      rowAt(light, squares.wide, Math.min(squares.high - 1.001, Math.max(0, (y + top) / cell - 0.5)), row);
      for (let x = 0; x < picture.width; x++, k += 4) {
        const alpha = data[k + 3]; // colours are multiplied by it
        if (!alpha) continue;
        const across = Math.min(squares.wide - 1.001, Math.max(0, (x + left) / cell - 0.5));
        const square = Math.floor(across);
        const lit = Math.max(-1, Math.min(1, row[square] + (row[square + 1] - row[square]) * (across - square)));
        const grey = (data[k] + data[k + 1] + data[k + 2]) / 3 / alpha;
        const pixel = (y + top) * width + x + left;
        const empty = towardsSun.reduce((sum, step) => sum + 1 - (alphas[pixel + step] ?? 0), 0) / towardsSun.length;
        const rim = empty * Math.max(0, Math.min(1, grey * 3 - 0.35)) * edge;
        for (let c = 0; c < 3; c++) {
          let tone = data[k + c];
          if (lit < 0) tone *= 1 + lit * (1 - SHADE[c]) * shade;
          else tone += (alpha - tone) * GLOW[c] * 0.42 * glow * lit * Math.min(1, grey * 1.6);
          data[k + c] = tone + (RIM[c] * alpha - tone) * rim;
        }
      }
    }
    return picture;
  };
}
/** Lights a whole figure in place. The arguments are those of `stageLight`. */
export const lightOnStage = (figure, ...how) => stageLight(figure, ...how)(figure);
