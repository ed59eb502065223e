// Faces of animals and things, made to be seen from afar. People have those of people.mjs. kit.mjs explains `own` and
// `how`. If a fighter is hurt, eyes are squeezed and mouths wail, so pass `how` on to them as the last argument.
import {of} from '../brushes.mjs'; // only matters on the story's stills, which have some of these parts, too

import {blend, brush, circle, flat, GOLD, INK, line, many, polygon, ring, stroke, xy} from './kit.mjs';

const WHITE = '#fffdf6';
const THROAT = '#5c1030';
const TONGUE = '#ec6a70';
const TEETH = '#fff8ea';

/**
 * Two round eyes that look at the opponent.
 *   at, r       the places of both, from left to right (x, y, x, y), and their radii
 *   look, iris  where the pupils are, from -1 to 1, and the colour around them
 *   lids, skin  how far the upper lids are closed, from 0 to 1, and their colour
 *   anger       how steep the brows are, from -1 (afraid) to 1; null: there are none
 *   brow        their colour
 */
export function eyes(own, {at, r, anger = 0.6, brow = INK, ...look}, {isHurt} = {}) {
  const both = xy(at).map(([x, y], i) => ({x, y, wide: r[i], side: i ? 1 : -1}));
  for (const eye of both)
    if (isHurt) squeezedEye(own, eye);
    else openEye(own, eye, look);
  if (anger === null) return;
  for (const {x, y, wide, side} of both) {
    const up = y - wide * (isHurt ? 0.95 : 1.3) + Math.max(0, anger) * 0.25 * wide;
    const steep = (isHurt ? -0.6 : anger) * 0.55 * wide;
    const points = [x + side * wide * 1.15, up - steep, x, up - wide * 0.16, x - side * wide * 0.95, up + steep];
    own(line(points, 0.16 * wide, 0.36 * wide, 0.26 * wide), brow, flat);
  }
}
function squeezedEye(own, {x, y, wide, side}) {
  const [inner, outer] = [x - side * wide * 0.55, x + side * wide * 0.77];
  own(line([outer, y - wide * 0.7, inner, y, outer, y + wide * 0.7], 0.2 * wide, 0.34 * wide, 0.2 * wide), INK, flat);
}
function openEye(own, {x, y, wide}, {look = [0.84, 0], iris, lids = 0, skin}) {
  // The outline is a ring: a negative radius turns the outer circle the other way round.
  own(circle(x, y, wide, wide * 1.12) + circle(x, y, -wide - 5, wide * 1.12 + 5), INK, {holes: true, ...flat});
  own(circle(x, y, wide, wide * 1.12), WHITE, flat);
  const [pupilX, pupilY] = [x + look[0] * wide * 0.5, y + look[1] * wide * 0.6];
  if (iris) own(circle(pupilX, pupilY, wide * 0.56), iris, flat);
  own(circle(pupilX, pupilY, wide * (iris ? 0.36 : 0.46)), INK, flat);
  own(circle(pupilX + wide * 0.16, pupilY - wide * 0.2, wide * 0.15), '#ffffff', flat);
  if (lids) upperLid(own, {x, y, wide}, lids, skin);
}
/** An upper lid with its lashes. closed: from 0 to 1 */
function upperLid(own, {x, y, wide}, closed, skin) {
  const end = Math.asin(2 * closed - 1); // the angle at which the lid ends on the eye's outline
  const onOutline = (angle) => [x + Math.cos(angle) * (wide + 4), y + Math.sin(angle) * (wide + 4) * 1.12];
  const lid = Array.from({length: 17}, (_, i) => onOutline(end - (i / 16) * (Math.PI + 2 * end)));
  own(polygon(lid), skin, {shadow: 4});
  const [right, low] = onOutline(end);
  const lash = Math.min(wide, 44);
  own(line([2 * x - right, low, x, low + 5, right, low], 0.1 * lash, 0.19 * lash, 0.12 * lash), INK, flat);
}

/** Round glasses on eyes of these places and radii. */
export function glasses(own, {at, r}, tone = GOLD) {
  const [left, right] = xy(at);
  const bridge = [left[0] + r[0] * 1.1, left[1], right[0] - r[1] * 1.1, right[1]];
  own(stroke(xy(bridge), 10), tone, flat);
  [left, right].forEach(([x, y], i) => own(ring(x, y, r[i] * 1.12 + 11, r[i] * 1.12), tone, {shadow: 4}));
}

const MOUTHS = {
  // Each has the opening, the tongue and the upper teeth, and is 100 wide.
  laughs: ['M-50 -14C-20 -4 24 -4 50 -18C56 30 30 52 2 52C-26 52 -52 26 -50 -14Z', 'M-26 40C-12 18 22 18 32 34C22 48 10 52 2 52C-8 52 -18 48 -26 40Z', 'M-50 -14C-20 -4 24 -4 50 -18L51 2C24 12 -22 14 -48 4Z'], // prettier-ignore
  roars: ['M-46 -34C-18 -44 26 -46 48 -34C58 0 46 52 4 54C-38 52 -56 6 -46 -34Z', 'M-28 38C-14 14 24 14 34 34C26 48 14 54 4 54C-8 54 -20 48 -28 38Z', 'M-46 -34C-18 -44 26 -46 48 -34L50 -16C24 -24 -22 -22 -50 -14Z'], // prettier-ignore
  wails: ['M-44 20C-44 -30 -20 -40 4 -40C30 -40 48 -28 46 20C40 44 28 22 2 24C-22 22 -38 46 -44 20Z', 'M-22 22C-14 0 22 0 28 20C18 22 10 23 2 24C-8 23 -14 22 -22 22Z', 'M-34 -22C-24 -38 -8 -40 4 -40C18 -40 30 -36 38 -22C20 -26 -14 -26 -34 -22Z'], // prettier-ignore
};
/** kind: laughs, roars, wails, grits, smirks or oh */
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
    put(
      line([-46, 6, 0, -2, 48, 2], 2.4, 3, 2.4) + many(4, (i) => line([-27 + i * 19, -18, -26 + i * 19, 18], 2, 2)),
      THROAT,
      flat,
    );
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
/** Red cheeks. places: x, y, x, y, as for eyes */
export const cheeks = (own, places, r = 22) => {
  const put = brush(own);
  for (const [x, y] of xy(places)) put(circle(x, y, r, r * 0.8), '#ff4a3c', 12, 0.6);
};

/** Cuts what is on a head, such as a hat. It sits askew if the fighter is hurt. */
export const onHead = (own, {isHurt}) => (isHurt ? own.in({at: [-4, -4], turn: -0.1}) : own);
