// Eyes of fighters that are animals or things. kit.mjs explains `own` and `how`.
import {hex} from '../../lib/draw.mjs';
import {iris, onto} from '../leader_heads/faces.mjs';

import {blend, circle, flat, INK, line, polygon, xy} from './kit.mjs';

const WHITE = '#fff6ea';
const AMBER = '#d8862c';
const LIP = '#4a0e2c';
const HALF_WIDTH = 27; // of each eye, before it is scaled
const HALF_HEIGHT = 29; // of an eye that is wide open

/** The iris fills the whole eye. pupil: its half width and half height, relative to r */
const animalEye = (...pupil) => ({
  white: (tone) => blend(tone, '#5c1430', 0.3),
  draw(paint, [x, y], r, tone) {
    paint(circle(x * 0.5, y * 0.5, 23, 25), tone, 1, 2);
    paint(circle(x * 0.5, y + r * 0.7, r * 0.8, r * 0.5), blend(tone, '#fff4b0', 0.6), 0.8, 4);
    paint(circle(x, y, ...pupil.map((half) => r * half)), INK);
  },
});

/**
 * What is inside an eye
 *   draw(paint, [x, y], r, tone)  x, y: the middle of the iris; r: half of its width; tone: its colour
 *   white(tone)                   returns the colour of what is around it. Without this function, it is white
 */
const KINDS = {
  /** Like those of leaders */
  round: {draw: iris},
  /** Dogs, bears and horses: large and dark, hardly any white is seen */
  dark: {
    draw(paint, [x, y], r, tone) {
      paint(circle(x, y, r * 1.2, r * 1.26), blend(tone, INK, 0.72));
      paint(circle(x, y + r * 0.34, r * 0.98, r * 0.84), tone, 1, 2);
      paint(circle(x, y - r * 0.04, r * 0.64, r * 0.7), INK);
    },
  },
  /** Birds and wild animals */
  wild: animalEye(0.5, 0.54),
  /** Cats, foxes and snakes */
  slit: animalEye(0.3, 0.96),
  /** Machines: a lamp behind dark glass */
  lamp: {
    white: (tone) => blend(tone, '#1c0c34', 0.86),
    draw(paint, [x, y], r, tone) {
      paint(circle(x, y, r * 1.3), tone, 0.5, 6);
      paint(circle(x, y, r * 0.84, r * 0.88), tone);
      paint(circle(x, y, r * 0.6, r * 0.64), blend(tone, '#ffffe8', 0.75), 1, 2);
      paint(circle(x, y, r * 0.3, r * 0.34), blend(tone, INK, 0.86));
    },
  },
  /** Toys and things of wood or paper: a pupil that somebody has painted */
  painted: {
    draw(paint, [x, y], r, tone) {
      paint(circle(x, y, r * 0.72, r * 0.96), blend(tone, INK, 0.8));
    },
  },
};

/** Two numbers from 0 to 1, which make the eyes of each figure a little different. The same eyes always get the same. */
function varietyOf(at, r) {
  const part = (by) => Math.abs(Math.sin((at[0] * 7 + at[1] * 3 + r[0] * 5) * by)) % 1;
  return [part(1.7), part(2.9)];
}

/**
 * Two round eyes that look at the opponent.
 *   at, r       the places of both, from left to right (x, y, x, y), and their radii
 *   kind        one of KINDS
 *   look, iris  where they look ([aside, down], each from -1 to 1), and their colour
 *   lids, skin  how far the upper lids are closed, from 0 to 1, and their colour. Without `skin`, it is that of the face
 *   anger       how steep brows and lids are, from -1 (afraid) to 1; null: there are no brows
 *   brow        their colour
 */
export function eyes(own, {at, r, anger = 0.6, brow = INK, ...look}, {isHurt} = {}) {
  const both = xy(at).map(([x, y], i) => ({x, y, wide: r[i], side: i ? 1 : -1}));
  const variety = varietyOf(at, r);
  for (const eye of both)
    if (isHurt) squeezedEye(own, eye);
    else openEye(own, eye, {anger: anger ?? 0, variety, ...look});
  if (anger === null) return;
  for (const {x, y, wide, side} of both) {
    const up = y - wide * (isHurt ? 0.95 : 1.3) + Math.max(0, anger) * 0.25 * wide;
    const steep = (isHurt ? -0.6 : anger) * 0.55 * wide;
    const points = [x + side * wide * 1.15, up - steep, x, up - wide * 0.16, x - side * wide * 0.95, up + steep];
    own(line(points, 0.16 * wide, 0.36 * wide, 0.26 * wide), brow, flat);
  }
}
function squeezedEye(own, {x, y, wide, side}) {
  const put = own.in({at: [x, y], size: wide / HALF_WIDTH, flip: side});
  put(line([23, -19, 2, -9, -16, 1, 3, 8, 24, 17], 3, 7, 9, 7, 3), INK, flat);
}

/** The colour that a place has so far. */
function toneAt(own, at) {
  const {data, width} = own.picture;
  const {x, y} = own.in({at}).place;
  const pixel = (Math.round(y) * width + Math.round(x)) * 4;
  return hex([...data.subarray(pixel, pixel + 3), 1]);
}

const ACROSS = Array.from({length: 17}, (_, i) => -Math.cos((i / 16) * Math.PI)); // from one corner to the other
/** How far an open eye reaches above and below its middle. u: one of ACROSS */
const highAt = (u) => HALF_HEIGHT * Math.max(0, 1 - Math.abs(u) ** 2.3) ** (1 / 2.3);
/** A way for `line` along an edge. by: how much lower it is */
const along = (points, by) => points.filter((_, i) => i % 2 === 0).flatMap(([x, y]) => [x, y + by]);

function openEye(own, {x, y, wide, side}, {anger, variety, kind = 'round', look, iris: tone = AMBER, lids, skin}) {
  const {draw, white = () => WHITE} = KINDS[kind];
  const isTired = lids === undefined && anger >= 0 && variety[1] > 0.4;
  if (isTired) lids = 0.1 + 0.24 * variety[0];
  const [aside, down] = look ?? [0.84, 0.5 * variety[1] - 0.2];
  const put = own.in({at: [x, y], size: wide / HALF_WIDTH});
  const fierce = Math.max(0, anger);
  const lidMiddle = Math.max(2 * (lids ?? 0) - 1, 0.4 * fierce - 1.08); // from -1 (open) to 1 (shut)
  /** An angry lid lies low at the nose. */
  const lidAt = (u) => HALF_HEIGHT * (lidMiddle - side * u * 0.42 * fierce + 0.1 * u * u);
  const upper = ACROSS.map((u) => [u * HALF_WIDTH, Math.min(highAt(u), Math.max(-highAt(u), lidAt(u)))]);
  const lower = ACROSS.map((u) => [u * HALF_WIDTH, highAt(u)]);
  if (lids) {
    const fold = ACROSS.map((u) => [u * 30, -highAt(u) * 1.1]);
    const lidTone = skin ?? blend(toneAt(own, [x, y - wide]), '#4a1440', 0.14);
    put(polygon([...fold, ...[...upper].reverse()]), lidTone, {shadow: 4});
  }
  const shape = polygon([...upper, ...lower.reverse()]);
  put(shape, white(tone), flat);
  const paint = onto(put, shape);
  paint(line(along(upper, 4), 10, 13, 10), blend(white(tone), '#5c2c9c', 0.5), 0.6, 1); // the lid's shade
  const r = (anger < 0 ? 16 : 18.4) + 3.4 * variety[0]; // fear makes it small
  const [irisX, irisY] = [aside * 7, down * 7 + (lidMiddle + 1) * 6];
  draw(paint, [irisX, irisY], r, tone);
  paint(circle(irisX + r * 0.34, irisY - r * 0.38, r * 0.26), '#ffffff');
  put(line(along(lower, 0), 1, 2.4, 1), LIP, {...flat, alpha: 0.5});
  const lashes = [1, 5, 7, 8.4, 9, 9, 8, 6, 2].map((by) => by * Math.min(1, 36 / wide)); // strongest at the outer side
  put(line(along(upper, -1), ...(side > 0 ? lashes : lashes.reverse())), INK, flat);
}
