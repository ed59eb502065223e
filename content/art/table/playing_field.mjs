// The playing field that is painted on the boards of the stage: a half for each side, and a golden border between them.
import {color, mix, noise2} from '../../lib/draw.mjs';

import {smooth} from './smooth.mjs';

const [WIDE, DEEP, ROUND] = [645, 335, 250]; // half its size, and the radius of its corners
const MIDDLE = -38; // on the table
const FORESHORTENED = 1.5; // the field is painted flatter than it is, so that it looks deep
const BETWEEN = 118; // where the halves meet, seen from the middle of the field
const FRAME = 44;
const MOTIFS = 16; // of the frame, in each quarter of it

// The colours are deep, because the warm light of the stage makes them paler.
const [OURS, THEIRS, WINE, GOLD] = ['#1a2f52', '#35204e', '#6c1038', '#ffdc84'].map(color);

/** How much of a place a line covers. distance: from its middle. */
const line = (distance, width) => smooth((width - Math.abs(distance)) / 2.5 + 0.5);
/** A star with four points. */
const spark = (x, y, size) => smooth((size - (Math.sqrt(Math.abs(x)) + Math.sqrt(Math.abs(y))) ** 2) / 7 + 0.5);
/** The distance to the middle of the nearest motif in a row of them. */
const repeated = (at, step) => at - step * Math.round(at / step);

const CORNER = (ROUND * Math.PI) / 2; // lengths along the edge
const QUARTER = WIDE + DEEP - 2 * ROUND + CORNER;
/** How far a place is inside the field's edge, and how far along this edge, from the middle of a long side. */
function edgeAt(x, y) {
  const [cx, cy] = [Math.abs(x) - WIDE + ROUND, Math.abs(y) - DEEP + ROUND];
  if (cx > 0 && cy > 0) return {inside: ROUND - Math.hypot(cx, cy), along: WIDE - ROUND + ROUND * Math.atan2(cx, cy)};
  return cx > cy
    ? {inside: ROUND - cx, along: WIDE - ROUND + CORNER - cy}
    : {inside: ROUND - cy, along: WIDE - ROUND + cx};
}

/** A half's colour with a fine pattern, which is calm because cards stand on it. */
function halfAt(x, y) {
  const own = mix(OURS, THEIRS, smooth((y - BETWEEN) / 4 + 0.5));
  const step = 92;
  const [a, b] = [repeated(x + y, step), repeated(x - y, step)];
  const lattice = Math.max(line(a, 1.2), line(b, 1.2));
  const stars = spark(repeated(x, step), repeated(y - step / 2, step), 26);
  return mix(own, GOLD, 0.11 * lattice + 0.17 * stars);
}
/** The golden parts of the border between the halves: two lines with stars, and a sun in the middle. */
function borderAt(x, y) {
  const up = y - BETWEEN;
  const far = Math.hypot(x, up);
  if (far < 96) {
    const rays = smooth(3 * Math.cos(16 * Math.atan2(up, x)));
    return Math.max(line(far - 92, 3), line(far - 32, 3), spark(x, up, 30), far > 42 && far < 80 ? 0.6 * rays : 0);
  }
  return Math.max(line(Math.abs(up) - 17, 2), spark(repeated(x, 66), up, 22));
}

/** Returns the paint at a place on the table. Its alpha is how much of the wood it covers. */
export function playingField() {
  const wear = noise2(12);
  return (tableX, tableY) => {
    const [x, y] = [tableX / (1 - 0.0004 * tableY), (tableY - MIDDLE) * FORESHORTENED];
    const {inside, along} = edgeAt(x, y);
    if (inside <= 0) return [0, 0, 0, 0];
    const isFrame = inside < FRAME;
    const step = QUARTER / MOTIFS;
    const gold = isFrame
      ? Math.max(line(inside - 5, 4), line(inside - FRAME, 3), spark(repeated(along, step), inside - 24, 24))
      : Math.max(line(inside - FRAME, 3), borderAt(x, y));
    const paint = mix(isFrame ? WINE : halfAt(x, y), GOLD, 0.92 * gold);
    const worn = smooth((wear((x / WIDE) * 46, tableY / 120, 2) - 0.35) * 1.8); // along the boards
    return [...paint.slice(0, 3), smooth(inside / 3) * (0.9 - 0.24 * worn)];
  };
}
