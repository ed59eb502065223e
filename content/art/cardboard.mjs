// Cuts figures for the stage of a battle out of cardboard, with a fine dark edge around them.
import {Picture} from '../lib/draw.mjs';

import {soften} from './grids.mjs';

const EDGE = 2.6; // its width, if the figure is as large as on its card
const FADE = 1.5; // over how many pixels the edge fades
const EDGE_TONE = '#2c1238';
const SIDE_TONE = '#1c0a26'; // of the cardboard's thickness, which is seen below the figure
const TINT = 0.34; // how much of the figure's colour beside it is added to the edge
const CELL = 10; // pixels of a square that has one tint
/** Pixels that cover less are light and shadows, not the figure. */
export const SOLID = 0.72;
const LEAST_PART = 0.006; // of the largest part. Smaller ones are sparks and dust
const FAR = 1e6;

/** How much of a pixel the figure covers. On the outline, this leaves out the shadow that lies around the figure. */
function coverAt({width, data}, i) {
  const alpha = data[i * 4 + 3];
  const around = [i - 1, i + 1, i - width, i + width].map((next) => data[next * 4 + 3]);
  if (alpha <= SOLID && Math.max(...around) <= SOLID) return 0;
  const shadow = Math.min(...around);
  return shadow > SOLID ? alpha : Math.max(0, (alpha - shadow) / (1 - shadow));
}
/** The pixel that has a pixel's colour without shadow: itself, or on the outline the most solid one beside it. */
function colourOf({width, data}, i) {
  if (data[i * 4 + 3] > SOLID) return i;
  return [i - 1, i + 1, i - width, i + width].reduce((a, b) => (data[b * 4 + 3] > data[a * 4 + 3] ? b : a));
}

/** The solid part of a picture as a mask, with `margin` empty pixels around it. */
function solidPart(picture, margin) {
  const {width, height, data} = picture;
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = margin; y < height - margin; y++)
    for (let x = margin; x < width - margin; x++) {
      if (data[(y * width + x) * 4 + 3] <= SOLID) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  const mask = {x: left - margin, y: top - margin, width: right - left + 1 + 2 * margin};
  mask.height = bottom - top + 1 + 2 * margin;
  mask.data = new Float32Array(mask.width * mask.height);
  for (let y = margin - 1; y <= mask.height - margin; y++)
    for (let x = margin - 1; x <= mask.width - margin; x++)
      mask.data[y * mask.width + x] = coverAt(picture, (mask.y + y) * width + mask.x + x);
  return mask;
}

/** Removes connected parts that are smaller than `least` of the largest one. The mask's border must be empty. */
function removeCrumbs({width, data}, least) {
  const part = new Int32Array(data.length);
  const sizes = [0];
  const open = new Int32Array(data.length);
  for (let first = 0; first < data.length; first++) {
    if (!data[first] || part[first]) continue;
    const id = sizes.length;
    let count = 0;
    const reach = (i) => {
      if (!data[i] || part[i]) return;
      part[i] = id;
      open[count++] = i;
    };
    reach(first);
    for (let at = 0; at < count; at++) {
      const i = open[at];
      reach(i - 1);
      reach(i + 1);
      reach(i - width);
      reach(i + width);
    }
    sizes.push(count);
  }
  const limit = least * Math.max(...sizes);
  for (let i = 0; i < data.length; i++) if (sizes[part[i]] < limit) data[i] = 0;
}

/** How far each pixel is from the mask, about. */
function distances({width, data}) {
  const far = new Float32Array(data.length);
  for (let i = 0; i < far.length; i++) far[i] = data[i] ? 1 - data[i] : FAR;
  const pass = (from, to, step) => {
    const above = step * width;
    for (let i = from; i !== to; i += step) {
      const straight = Math.min(far[i - step], far[i - above]) + 1;
      const aslant = Math.min(far[i - above - 1], far[i - above + 1]) + Math.SQRT2;
      far[i] = Math.min(far[i], straight, aslant);
    }
  };
  pass(width + 1, data.length, 1);
  pass(data.length - width - 2, -1, -1);
  return far;
}

/** The piece of cardboard: the figure and an edge around it. What isn't joined to the largest piece falls off. */
function pieceAround(figure, edge) {
  const piece = {...figure, data: distances(figure)};
  const {width, height, data} = piece;
  for (let i = 0; i < data.length; i++) data[i] = Math.min(data[i], 2 * edge + 2);
  soften(data, width, height, Math.max(1, Math.round(edge / 4)));
  for (let i = 0; i < data.length; i++) data[i] = Math.max(0, Math.min(1, (edge - data[i]) / FADE + 0.5));
  removeCrumbs(piece, 1);
  return piece;
}

/** Returns a function for the softened colour of a figure at x, y, where c is 0 to 2 for red, green and blue. */
function coloursOf({width, height, data}, cell) {
  const [wide, high] = [width, height].map((side) => Math.ceil(side / cell));
  const channels = [0, 1, 2, 3].map(() => new Float32Array(wide * high));
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const cover = data[k + 3];
      if (cover <= SOLID) continue;
      const i = Math.floor(y / cell) * wide + Math.floor(x / cell);
      for (let c = 0; c < 3; c++) channels[c][i] += data[k + c] * cover;
      channels[3][i] += cover;
    }
  for (const channel of channels) soften(channel, wide, high, 1);
  return (x, y, c) => {
    const i = Math.floor(y / cell) * wide + Math.floor(x / cell);
    return channels[3][i] ? channels[c][i] / channels[3][i] : 0;
  };
}

/** Gives the edge some colour of the figure beside it. */
function tintEdge(out, picture, figure, piece, size) {
  const colour = coloursOf(picture, Math.round(CELL * size));
  for (let y = 0, i = 0; y < piece.height; y++)
    for (let x = 0; x < piece.width; x++, i++) {
      if (!piece.data[i] || figure.data[i] === 1) continue;
      const at = ((piece.y + y) * out.width + piece.x + x) * 4;
      for (let c = 0; c < 3; c++) out.data[at + c] += colour(piece.x + x, piece.y + y, c) * TINT * piece.data[i];
    }
}
/** Puts the figure on its piece of cardboard, without the shadow around it. */
function putFigure(out, picture, figure, piece) {
  for (let y = 0, i = 0; y < figure.height; y++)
    for (let x = 0, at = (figure.y + y) * out.width + figure.x; x < figure.width; x++, i++, at++) {
      const cover = figure.data[i];
      if (!cover || !piece.data[i]) continue;
      const from = colourOf(picture, at) * 4;
      const part = cover / picture.data[from + 3];
      for (let c = 0; c < 3; c++)
        out.data[at * 4 + c] = picture.data[from + c] * part + out.data[at * 4 + c] * (1 - cover);
    }
}

/** Returns the figure of a picture, cut out. size: relative to its size on the card */
export function cutFromCardboard(picture, size) {
  const edge = EDGE * size;
  const figure = solidPart(picture, Math.ceil(2 * edge));
  removeCrumbs(figure, LEAST_PART);
  const piece = pieceAround(figure, edge);
  const out = new Picture(picture.width, picture.height);
  out.paint(piece, SIDE_TONE, {down: Math.round(2.4 * size)}).paint(piece, EDGE_TONE);
  tintEdge(out, picture, figure, piece, size);
  putFigure(out, picture, figure, piece);
  return out;
}
