// Faces of animals and things, made to be seen from afar. People have those of people.mjs. kit.mjs explains `own` and
// `how`. If a fighter is hurt, eyes are squeezed and mouths wail, so pass `how` on to them as the last argument.
import {of} from '../brushes.mjs'; // only matters on the story's stills, which have some of these parts, too
import {onto} from '../leader_heads/faces.mjs';

import {blend, brush, circle, flat, GOLD, line, many, ring, stroke, xy} from './kit.mjs';

export {eyes} from './eyes.mjs';

const LIP = '#4a0e2c';
const THROAT = '#8a1c3c';
const TONGUE = '#ec6a70';
const TEETH = '#fff4e2';

/** Round glasses on eyes of these places and radii. */
export function glasses(own, {at, r}, tone = GOLD) {
  const [left, right] = xy(at);
  const bridge = [left[0] + r[0] * 1.1, left[1], right[0] - r[1] * 1.1, right[1]];
  own(stroke(xy(bridge), 10), tone, flat);
  [left, right].forEach(([x, y], i) => own(ring(x, y, r[i] * 1.12 + 11, r[i] * 1.12), tone, {shadow: 4}));
}

const MOUTHS = {
  // Each is 100 wide: [the opening, the upper lip as a way for `line`, how far the teeth reach below it, the tongue's y].
  laughs: ['M-50 -14C-20 -4 24 -4 50 -18C56 30 30 52 2 52C-26 52 -52 26 -50 -14Z', [-55, -18, -28, -9, 2, -7, 30, -10, 55, -23], 11, 46], // prettier-ignore
  roars: ['M-46 -34C-18 -44 26 -46 48 -34C58 0 46 52 4 54C-38 52 -56 6 -46 -34Z', [-48, -30, -24, -39, 2, -42, 28, -40, 50, -30], 13, 48], // prettier-ignore
  wails: ['M-44 20C-44 -30 -20 -40 4 -40C30 -40 48 -28 46 20C40 44 28 22 2 24C-22 22 -38 46 -44 20Z', [-46, 14, -34, -24, 2, -40, 37, -24, 48, 14], 9, 26], // prettier-ignore
};
/** kind: laughs, roars, wails, grits, smirks or oh */
export function mouth(own, {at, size = 1, turn = 0, kind = 'laughs'}, {isHurt} = {}) {
  of(own, undefined);
  const put = own.in({at, size, turn});
  const shown = isHurt ? 'wails' : kind;
  if (MOUTHS[shown]) {
    const [open, lip, teeth, tongue] = MOUTHS[shown];
    put(open, THROAT, flat);
    const paint = onto(put, open);
    const below = (by) => lip.map((v, i) => (i % 2 ? v + by : v));
    paint(line(below(teeth + 6), 8, 34, 34, 34, 8), LIP, 0.9, 5); // the teeth's shade
    paint(circle(4, tongue, 31, 22), TONGUE);
    paint(circle(8, tongue - 8, 18, 7), '#ff9c98', 0.7, 3);
    const row = below(teeth / 2);
    if (shown === 'wails') paint(line(row.slice(2, -2), 2, 2 * teeth, 2), TEETH);
    else paint(line(row, 3, 2 * teeth, 2 * teeth, 2 * teeth, 3), TEETH);
    put(line(lip, 2, 6, 7, 6, 2), LIP, flat);
  } else if (shown === 'grits') {
    const open = 'M-50 -16C-20 -24 24 -26 50 -20C58 -4 54 16 44 24C20 18 -20 20 -42 28C-54 18 -58 0 -50 -16Z';
    put(open, LIP, flat);
    const teeth = 'M-46 -10C-18 -18 24 -20 46 -14C51 -2 49 10 41 17C18 12 -18 14 -39 21C-48 12 -50 0 -46 -10Z';
    put(teeth, TEETH, flat);
    const paint = onto(put, teeth);
    for (const x of [-48, 50]) paint(circle(x, 2, 16, 30), '#a06888', 0.7, 5);
    paint(
      many(4, (i) => line([-27 + i * 19, -20, -26 + i * 19, 20], 2, 2)),
      '#b88a94',
      0.8,
    );
    paint(line([-48, 7, 0, -1, 48, 2], 2, 4, 2), LIP);
  } else if (shown === 'smirks') {
    put(line([-40, 2, -6, 14, 30, 2, 48, -18], 3, 8, 8, 3), LIP, flat);
  } else {
    const open = circle(0, 0, 21, 28);
    put(open, LIP, flat);
    onto(put, open)(circle(1, 20, 17, 15), TONGUE, 0.9, 2);
  }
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
  for (const [x, y] of xy(places)) put(circle(x, y, r * 0.9, r * 0.66), '#f05040', 12, 0.42);
};

/** Cuts what is on a head, such as a hat. It sits askew if the fighter is hurt. */
export const onHead = (own, {isHurt}) => (isHurt ? own.in({at: [-4, -4], turn: -0.1}) : own);
