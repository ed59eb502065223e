// Faces that are seen from near are round: when they turn, their outline shows brow, cheek and chin, and a mouth moves
// the jaw.
import {blend, polygon, xy} from '../lib/draw.mjs';

import {lipsOf} from './faces.mjs';
import {moved, within} from './paper.mjs';

/** How far each mouth opens the jaw. */
export const OPENED = {merry: 4, laugh: 4, cry: 4, oh: 6, grin: 2, giggle: 3, wry: 1};
export const SMILING = ['merry', 'laugh', 'grin', 'giggle', 'wry', 'smile', 'smirk'];
const MOUTH = 23; // its height in a face
const pairsOf = (numbers) => xy(numbers.match(/-?[\d.]+/g).map(Number));
const mix = ([ax, ay], [bx, by], t) => [ax + (bx - ax) * t, ay + (by - ay) * t];

/** Points along a path of lines and curves. */
function pointsOf(path) {
  const points = [];
  for (const [, kind, numbers] of path.matchAll(/([MCL])([^MCLZ]*)/g)) {
    const way = pairsOf(numbers);
    const from = points.at(-1);
    if (kind === 'M') points.push(...way);
    else if (kind === 'L') for (let t = 0.125; t <= 1; t += 0.125) points.push(mix(from, way[0], t));
    else
      for (let i = 0; i < way.length; i += 3) {
        const [a, b, c, d] = [points.at(-1), ...way.slice(i, i + 3)];
        for (let t = 0.0625; t <= 1; t += 0.0625) {
          const middle = mix(b, c, t);
          points.push(mix(mix(mix(a, b, t), middle, t), mix(middle, mix(c, d, t), t), t));
        }
      }
  }
  return points;
}
const bump = (y, at, wide) => Math.exp(-(((y - at) / wide) ** 2));

/** The outline of a head that is turned. path: as it is seen from the front */
export function turnedHead(path, [aside], mouth) {
  const turn = Math.max(-1, Math.min(1, aside / 12));
  const drop = OPENED[mouth] ?? 0;
  const cheek = SMILING.includes(mouth) ? 2.6 : 0;
  return polygon(
    pointsOf(path).map(([x, y]) => {
      const low = Math.max(0, Math.min(1, (y - 4) / 34));
      const edge = Math.max(0, Math.min(1, Math.abs(x) / 22 - 0.6)) * Math.sign(x);
      const far = Math.max(0, edge * turn); // how much the place belongs to the side that turns away
      const round = (1 - Math.abs(turn) * Math.sign(x * turn + 0.001)) * 3.4 * bump(y, 24, 13) * Math.sign(x); // the near cheek
      const formed = 2.6 * bump(y, 5, 10) - 3 * bump(y, -16, 10) - 2 * bump(y, 22, 8);
      return [
        x + round + Math.sign(turn) * far * formed + edge * cheek * bump(y, 10, 10) + turn * 5 * low ** 1.5,
        y + drop * low,
      ].map((v) => v.toFixed(2));
    }),
  );
}

/** Draws a mouth with lips, which follows the turn and is a little higher on one side. place: of the head */
export function drawMouth(canvas, place, [aside, down], look, mouth) {
  const turn = Math.max(-1, Math.min(1, aside / 12));
  const size = OPENED[mouth] ? 1.12 : 1.04;
  const bend = (path, grow = 1) =>
    path.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, px, py) => {
      const x = Number(px) * size * (1 - 0.24 * Math.max(0, Math.sign(px) * turn)) * (grow > 1 ? 1.03 : 1);
      const y = Number(py) * size * grow - x * 0.07 * (turn < 0 ? -1 : 1);
      return `${(x + aside * (look.beard ? 0.94 : 1.02)).toFixed(2)} ${(y + MOUTH + down).toFixed(2)}`;
    });
  const shapes = lipsOf(look, mouth);
  if (OPENED[mouth] && !look.beard) {
    const lips = blend(look.skin, '#c8283c', 0.56);
    canvas.touch(bend(shapes[0][0], 1.24), lips, place, 0.7, 0.85);
  }
  const opening = canvas.cover(bend(shapes[0][0]), place);
  canvas.paint(opening, shapes[0][1]);
  for (const [shape, tone] of shapes.slice(1))
    // teeth and tongue
    canvas.paint(within(canvas.cover(moved(bend(shape), 0, mouth === 'cry' ? 2 : 0.4), place), opening), tone);
}
