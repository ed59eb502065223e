// What fighters are made of. `own` is a cut function, see kit.mjs of card_scenes. Hurt faces squeeze their eyes and cry.
import {blend, circle, polygon, xy} from '../../lib/draw.mjs';
import {many, ribbon} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {brush, line, of} from '../moments/embrace_faces.mjs';

export {blend, circle, polygon, rect, ring, star, stroke, xy} from '../../lib/draw.mjs';
export {GOLD, many, ribbon} from '../card_scenes/kit.mjs';
export {INK} from '../faces.mjs';
export {brush, line, of} from '../moments/embrace_faces.mjs';

const flat = {shadow: 0};
const WHITE = '#fffdf6';
const THROAT = '#5c1030';
const TONGUE = '#ec6a70';
const TEETH = '#fff8ea';

/**
 * Two round eyes that look at the opponent. at: the places of both, from left to right; r: their radii; look: where the
 * pupils are, from -1 to 1; lids: how far the upper lids are closed, from 0 to 1, in the colour `skin`; anger: how steep
 * the brows are, from -1 (afraid) to 1, with `brow` as their colour
 */
export function eyes(own, {at, r, look = [0.5, -0.15], lids = 0, skin, anger = 0.6, brow = INK, iris}, {isHurt} = {}) {
  of(own, undefined);
  at.forEach(([x, y], i) => {
    const wide = r[i];
    const side = i ? 1 : -1;
    if (isHurt) {
      const tip = -side * wide * 0.55;
      own(line([x - tip * 1.4, y - wide * 0.7, x + tip, y, x - tip * 1.4, y + wide * 0.7], 0.2 * wide, 0.34 * wide, 0.2 * wide), INK, flat); // prettier-ignore
      return;
    }
    own(circle(x, y, wide, wide * 1.12) + circle(x, y, -wide - 5, wide * 1.12 + 5), INK, {holes: true, ...flat});
    own(circle(x, y, wide, wide * 1.12), WHITE, flat);
    const [u, v] = [x + look[0] * wide * 0.5, y + look[1] * wide * 0.6];
    if (iris) own(circle(u, v, wide * 0.56), iris, flat);
    own(circle(u, v, wide * (iris ? 0.36 : 0.46)), INK, flat);
    own(circle(u + wide * 0.16, v - wide * 0.2, wide * 0.15), '#ffffff', flat);
    if (lids) own(lidOf(x, y, wide + 4, lids), skin, flat);
  });
  if (anger === null) return;
  at.forEach(([x, y], i) => {
    const wide = r[i];
    const side = i ? 1 : -1;
    const up = y - wide * (isHurt ? 0.95 : 1.3) + Math.max(0, anger) * 0.25 * wide;
    const steep = (isHurt ? -0.6 : anger) * 0.55 * wide;
    own(line([x + side * wide * 1.15, up - steep, x, up - wide * 0.16, x - side * wide * 0.95, up + steep], 0.16 * wide, 0.36 * wide, 0.26 * wide), brow, flat); // prettier-ignore
  });
}
const lidOf = (x, y, r, part) => {
  const edge = Math.asin(2 * part - 1);
  const at = (a) => [x + Math.cos(a) * r, y + Math.sin(a) * r * 1.12];
  return polygon(Array.from({length: 17}, (_, i) => at(edge - (i / 16) * (Math.PI + 2 * edge))));
};

const MOUTHS = {
  // Each is 100 wide: the opening, the tongue, the upper teeth.
  laughs: ['M-50 -14C-20 -4 24 -4 50 -18C56 30 30 52 2 52C-26 52 -52 26 -50 -14Z', 'M-26 40C-12 18 22 18 32 34C22 48 10 52 2 52C-8 52 -18 48 -26 40Z', 'M-50 -14C-20 -4 24 -4 50 -18L51 2C24 12 -22 14 -48 4Z'], // prettier-ignore
  roars: ['M-46 -34C-18 -44 26 -46 48 -34C58 0 46 52 4 54C-38 52 -56 6 -46 -34Z', 'M-28 38C-14 14 24 14 34 34C26 48 14 54 4 54C-8 54 -20 48 -28 38Z', 'M-46 -34C-18 -44 26 -46 48 -34L50 -16C24 -24 -22 -22 -50 -14Z'], // prettier-ignore
  wails: ['M-44 20C-44 -30 -20 -40 4 -40C30 -40 48 -28 46 20C40 44 28 22 2 24C-22 22 -38 46 -44 20Z', 'M-22 22C-14 0 22 0 28 20C18 22 10 23 2 24C-8 23 -14 22 -22 22Z', 'M-34 -22C-24 -38 -8 -40 4 -40C18 -40 30 -36 38 -22C20 -26 -14 -26 -34 -22Z'], // prettier-ignore
};
/** A mouth that one sees from afar. kind: laughs, roars, wails, grits, smirks or oh */
export function mouth(own, {at, size = 1, turn = 0, kind = 'laughs'}, {isHurt} = {}) {
  of(own, undefined);
  const put = own.in({at, size, turn});
  const shown = isHurt ? 'wails' : kind;
  if (MOUTHS[shown]) {
    const [open, tongue, teeth] = MOUTHS[shown];
    put(open, THROAT, flat);
    put(tongue, TONGUE, flat);
    put(teeth, TEETH, flat);
  } else if (shown === 'grits') {
    put('M-50 -16C-20 -24 24 -26 50 -20C58 -4 54 16 44 24C20 18 -20 20 -42 28C-54 18 -58 0 -50 -16Z', THROAT, flat);
    put('M-45 -11C-18 -18 24 -20 46 -14C51 -2 49 10 41 17C18 12 -18 14 -39 21C-48 12 -50 0 -45 -11Z', TEETH, flat);
    put(line([-46, 6, 0, -2, 48, 2], 2.4, 3, 2.4) + many(4, (i) => line([-27 + i * 19, -18, -26 + i * 19, 18], 2, 2)), THROAT, flat); // prettier-ignore
  } else if (shown === 'smirks') {
    put(line([-40, 2, -6, 14, 30, 2, 48, -18], 3, 8, 8, 3), THROAT, flat);
  } else put(circle(0, 0, 22, 30), THROAT, flat);
}

/** A big round nose with a highlight. */
export function nose(own, [x, y], [wide, high], skin) {
  of(own, 'skin');
  own(circle(x, y, wide, high), blend(skin, '#f0503c', 0.36), {shadow: 6});
  brush(own)(circle(x + wide * 0.25, y - high * 0.4, wide * 0.36, high * 0.24), '#fff4e4', 2.4, 0.85);
}
/** Red cheeks. */
export const cheeks = (own, places, r = 22) => {
  const put = brush(own);
  for (const [x, y] of places) put(circle(x, y, r, r * 0.8), '#ff4a3c', 12, 0.6);
};

/** An arm or a leg through points, with its widths. material: "sleeve", "skin" or "paper" */
export function limb(own, points, widths, tone, material = 'sleeve') {
  of(own, material);
  own(ribbon(xy(points), ...widths), tone, {shadow: 9});
}

/** A fist like a boxing glove. The knuckles look to the right; turn it to where the blow goes. */
export function fist(own, {at, size = 1, turn = 0, flip = 1, skin}) {
  const put = own.in({at, size, turn, flip});
  of(own, 'skin');
  put('M-34 -26C-20 -40 16 -40 28 -32C44 -22 44 24 30 34C14 42 -20 40 -34 28C-40 14 -40 -12 -34 -26Z', skin, {shadow: 7}); // prettier-ignore
  brush(put)(
    many(3, (i) => line([12, -16 + i * 16, 40, -17 + i * 17], 2, 5)),
    '#7a1c40',
    1.4,
    0.75,
  );
  put('M-22 -6C-10 -20 14 -20 22 -8C24 4 8 10 -4 10C-18 12 -28 4 -22 -6Z', blend(skin, '#ffffff', 0.14), {shadow: 6});
}
/** An open hand with thick fingers that point up. */
export function palm(own, {at, size = 1, turn = 0, flip = 1, skin}) {
  const put = own.in({at, size, turn, flip});
  of(own, 'skin');
  for (const [x, y, by] of [
    [-26, -42, -0.3],
    [-9, -54, -0.06],
    [10, -54, 0.12],
    [27, -42, 0.34],
  ])
    put(line([x * 0.6, -6, x * 0.8 + by * 4, y * 0.6, x + by * 6, y], 17, 19, 15), skin, {shadow: 5});
  put(line([-12, 10, -34, 4, -50, -14], 20, 19, 14), skin, {shadow: 5});
  put(circle(0, 4, 31, 28), skin, {shadow: 3});
}
/** A heavy boot. Its toe points to the right, and its sole is at y 0. */
export function boot(own, {at, size = 1, turn = 0, flip = 1, tone, sole = '#2a1430'}) {
  const put = own.in({at, size, turn, flip});
  of(own, 'paper');
  put('M-30 -54C-14 -62 14 -62 24 -54L28 -34C52 -34 68 -20 66 -4H-32C-36 -20 -34 -40 -30 -54Z', tone, {shadow: 8});
  put('M-34 -9H67C68 2 62 4 56 4H-28C-34 4 -36 -2 -34 -9Z', sole, {shadow: 4});
}

/** Heavy upper lids with lashes. at, r: as for `eyes`; closed: how far, from 0 to 1. Call it after `eyes`. */
export function lids(own, {at, r, closed, skin}, {isHurt} = {}) {
  if (isHurt) return;
  of(own, 'skin');
  at.forEach(([x, y], i) => {
    const [wide, high] = [r[i] + 5, r[i] * 1.12 + 5];
    const end = Math.asin(2 * closed - 1); // where the lid ends on the eye's outline
    const edge = many(13, (k) => {
      const a = end - ((Math.PI + 2 * end) * k) / 12;
      return `${k ? 'L' : 'M'}${x + Math.cos(a) * wide} ${y + Math.sin(a) * high}`;
    });
    own(`${edge}Z`, skin, {shadow: 4});
    const [half, low] = [Math.cos(end) * wide, y + Math.sin(end) * high];
    own(line([x - half, low, x, low + 5, x + half, low], 5, 9, 6), INK, flat);
  });
}
