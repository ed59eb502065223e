// What fighters are made of. All strokes are broad, because figures are small. kit.mjs explains `own`. Shapes have no
// relative commands.
import {onto} from '../leader_heads/faces.mjs';

import {blend, circle, flat, GOLD, line, many, polygon, xy} from './kit.mjs';

/**
 * An outline with tufts of fur or moss that hang down. numbers: the places between them (x, y, x, y), clockwise; long: the
 * tufts' length
 */
export function shaggy(numbers, long) {
  const points = xy(numbers);
  return (
    points
      .map(([x, y], i) => {
        const [u, v] = points[(i + 1) % points.length];
        const far = Math.hypot(u - x, v - y);
        const [dx, dy] = [(u - x) / far, (v - y) / far];
        /** A place that is so far along the way to the next point, and so far outside of it */
        const at = (along, out) =>
          `${(x + dx * along + dy * out).toFixed(1)} ${(y + dy * along - dx * out).toFixed(1)}`;
        const isDownwards = dy >= 0; // the tuft hangs at the way's lower end
        const tip = at(isDownwards ? far + long * 0.3 : -long * 0.3, long * 0.55);
        const outer = at(isDownwards ? far * 0.3 : far * 0.7, long * 0.6); // how the tuft's two sides bend
        const inner = at(isDownwards ? far : 0, long * 0.2);
        const [first, second] = isDownwards ? [outer, inner] : [inner, outer];
        return `${i ? '' : `M${x} ${y}`}C${first} ${first} ${tip}C${second} ${second} ${u} ${v}`;
      })
      .join('') + 'Z'
  );
}

/** Strokes in staggered rows within a box: [left, top, wide, high]. way(x, y) returns the direction of each. */
function strokes([left, top, wide, high], step, way, widths) {
  const columns = Math.ceil(wide / step);
  const rows = Math.ceil(high / (step * 0.7));
  return many(columns * rows, (i) => {
    const row = Math.floor(i / columns);
    const x = left + ((i % columns) + (row % 2) / 2 + 0.2 * Math.sin(i * 5.3)) * step;
    const y = top + (row + 0.2 * Math.sin(i * 3.7)) * step * 0.7;
    const [dx, dy] = way(x, y).map((by) => by * step * 0.7);
    return line([x, y, x + dx * 0.5 + dy * 0.1, y + dy * 0.5 - dx * 0.1, x + dx, y + dy], ...widths);
  });
}

/** Left, top, width and height of a shape */
function boxOf(shape) {
  const [xs, ys] = [[], []];
  for (const [, command, numbers] of shape.matchAll(/([A-Y])([^A-Z]*)/g))
    numbers.match(/-?[\d.]+/g).forEach((number, i) => {
      const isDown = command === 'V' || (command !== 'H' && i % 2);
      (isDown ? ys : xs).push(Number(number));
    });
  const [left, top] = [Math.min(...xs), Math.min(...ys)];
  return [left, top, Math.max(...xs) - left, Math.max(...ys) - top];
}

/** Lays a sheet with fur. from: the place from which all hairs point away; step: from one hair to the next */
export function fur(own, shape, tone, {from: [fx, fy] = [0, -300], step = 46, shadow = 12} = {}) {
  const way = (x, y) => {
    const far = Math.hypot(x - fx, y - fy) || 1;
    return [(x - fx) / far, (y - fy) / far];
  };
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  const [left, top, wide, high] = boxOf(shape);
  paint(strokes([left, top, wide, high], step, way, [1, 7, 1]), blend(tone, '#1c0c50', 0.5), 0.34);
  paint(strokes([left + step * 0.4, top - 5, wide, high], step, way, [1, 6, 1]), blend(tone, '#ffffff', 0.6), 0.4);
}
/** An arm or a leg with fur, through points from the body outwards, with its widths */
export const furryLimb = (own, points, widths, tone, step) =>
  fur(own, line(points, ...widths), tone, {from: points.slice(0, 2), step, shadow: 9});

/** Lays a beard or a moustache, whose locks spread from a place above it. */
export function beard(own, shape, tone, [x, y], shadow = 9) {
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  const lock = (angle, bend, from, ...widths) => {
    const at = (far, by) => [x + far * Math.cos(angle + by), y + far * Math.sin(angle + by)];
    return line([at(from, 0), at(110, bend), at(230, 0)].flat(), ...widths);
  };
  paint(
    many(9, (i) => lock(i * 0.39, 0.1 * Math.cos(i * 0.39), 34, 1, 8, 5)),
    blend(tone, '#4a1c5c', 0.5),
    0.5,
  );
  paint(
    many(8, (i) => lock(0.2 + i * 0.39, 0, 50, 1, 9, 3)),
    blend(tone, '#fff0d0', 0.4),
    0.5,
  );
}

/** Lays a sheet of coarse cloth, as sacks have it. */
export function cloth(own, shape, tone, shadow = 12) {
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  const [left, top, wide, high] = boxOf(shape);
  const [deep, pale] = [blend(tone, '#7a2c3c', 0.5), blend(tone, '#fff4d8', 0.6)];
  paint(
    many(Math.ceil(high / 15), (i) => line([left, top + i * 15, left + wide, top + i * 15 + 4], 4, 4)),
    deep,
    0.2,
  );
  paint(
    many(Math.ceil(wide / 15), (i) => line([left + i * 15, top, left + i * 15 + 5, top + high], 4, 4)),
    pale,
    0.24,
  );
}

/** Lays a board with long veins. They run along its longer side. */
export function wood(own, shape, tone, shadow = 9) {
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  const [left, top, wide, high] = boxOf(shape);
  const [long, across] = [Math.max(wide, high), Math.min(wide, high)];
  const veins = Math.max(2, Math.round(across / 20));
  const at = (u, v) => (wide >= high ? [left + u, top + v] : [left + v, top + u]);
  paint(
    many(veins, (i) => {
      const v = (i + 0.5) * (across / veins);
      const bend = 6 * Math.sin(i * 2.3);
      return line([at(0, v), at(long * 0.35, v + bend), at(long * 0.7, v - bend), at(long, v)].flat(), 2, 5, 3, 1);
    }),
    blend(tone, '#4a1424', 0.6),
    0.45,
  );
}

/** Lays a sheet of old stone, with chips and cracks. */
export function stone(own, shape, tone, shadow = 12) {
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  const [left, top, wide, high] = boxOf(shape);
  const [deep, pale] = [blend(tone, '#2c1c5c', 0.5), blend(tone, '#fffaf0', 0.7)];
  const at = (points) => points.map((part, i) => (i % 2 ? top + part * high : left + part * wide));
  const chips = (by) =>
    many(14, (i) => {
      const [x, y] = at([i % 2 ? 0.8 + 0.16 * Math.sin(i * 2.1) : 0.16 + 0.14 * Math.sin(i * 1.7), (i + 0.6) / 15]);
      const r = 15 + 6 * Math.sin(i * 3.1);
      return polygon([[x - r + by, y + by], [x - r * 0.2 + by, y - r * 0.8 + by], [x + r + by, y - r * 0.2 + by], [x + r * 0.3 + by, y + r * 0.7 + by]]); // prettier-ignore
    });
  paint(chips(4), pale, 0.6);
  paint(chips(0), deep, 0.46);
  const crack = (points) => line(at(points), 2, 8, 5, 7, 1);
  paint(
    crack([0, 0.3, 0.1, 0.36, 0.08, 0.46, 0.17, 0.52]) + crack([1, 0.6, 0.9, 0.66, 0.93, 0.76, 0.84, 0.84]),
    deep,
    0.8,
  );
}

/** Lays a sheet of used tin: it is dented and scratched, and worn at its lower end. */
export function tin(own, shape, tone, shadow = 12) {
  own(shape, tone, {shadow});
  const paint = onto(own, shape);
  const [left, top, wide, high] = boxOf(shape);
  const [deep, pale] = [blend(tone, '#2c1040', 0.56), blend(tone, '#fff4e0', 0.6)];
  const at = (x, y) => [left + x * wide, top + y * high];
  paint(
    line([at(-0.05, 0.92), at(0.5, 1.04), at(1.05, 0.92)].flat(), high * 0.2, high * 0.26, high * 0.2),
    deep,
    0.5,
    8,
  );
  for (const [x, y] of xy([0.12, 0.5, 0.2, 0.2, 0.88, 0.36, 0.84, 0.7, 0.24, 0.8, 0.7, 0.12])) {
    const [u, v] = at(x, y);
    paint(line([u - 12, v + 5, u, v - 4, u + 12, v + 3], 2, 9, 2), deep, 0.5);
    paint(line([u - 10, v + 11, u + 2, v + 4, u + 13, v + 10], 1, 6, 1), pale, 0.6);
  }
  for (const [x, y] of xy([0.06, 0.66, 0.78, 0.24, 0.92, 0.54])) {
    const [u, v] = at(x, y);
    paint(line([u, v, u + 26, v - 18], 1, 4, 1) + line([u + 8, v + 6, u + 26, v - 6], 1, 3, 1), pale, 0.7);
  }
}

/** A boulder with moss, 230 wide and 170 high, whose middle is at 0, 0. Faces fit on its front. */
export function boulder(own, tone = '#8e94b8') {
  const shape = 'M-110 34C-116 18 -108 -22 -98 -38L-62 -70C-50 -78 24 -86 40 -82L88 -56C98 -50 116 -6 114 8L104 56C100 70 84 78 70 80L-40 84C-60 84 -88 78 -96 68Z'; // prettier-ignore
  own(shape, tone, {shadow: 12});
  const paint = onto(own, shape);
  const [deep, pale] = [blend(tone, '#2c1c5c', 0.6), blend(tone, '#fff4e4', 0.6)];
  paint('M-130 24L-84 6L-70 50L-30 70L60 66L86 30L130 -6V110H-130Z', deep, 0.44);
  paint('M-62 -90L-74 -30L-112 -20V-90ZM40 -90L88 -30L130 -20V-90Z', pale, 0.4);
  paint(line([-110, -8, -88, 2, -92, 20, -76, 34, -80, 48], 2, 8, 5, 7, 1) + line([106, 22, 88, 34, 92, 52], 2, 7, 1), deep, 0.9); // prettier-ignore
  paint(
    many(7, (i) => circle(-70 + i * 25 + 7 * Math.sin(i * 4), 66 + 8 * Math.sin(i * 2.4), 5 + (i % 3))),
    deep,
    0.6,
  );
  const moss = '#7a9c3c';
  const cap = shaggy([-84, -52, -62, -80, -20, -94, 26, -94, 62, -80, 86, -52, 60, -58, 36, -66, 8, -62, -22, -68, -54, -56], 15); // prettier-ignore
  own(cap, moss, {shadow: 5});
  onto(own, cap)(
    many(9, (i) => line([-70 + i * 17, -84 - 9 * Math.sin(i * 0.4), -72 + i * 18, -66], 2, 6, 1)),
    '#c4e06c',
    0.6,
  );
}

/** The head of a rivet or a nail at each place */
export function rivets(own, places, r, tone) {
  for (const [x, y] of xy(places)) {
    own(circle(x + 1, y + 2, r * 1.16), blend(tone, '#2c0c30', 0.6), flat);
    own(circle(x, y, r), tone, flat);
    own(circle(x + r * 0.24, y - r * 0.3, r * 0.36), blend(tone, '#ffffff', 0.7), flat);
  }
}

/** A dented helmet for a head whose eyes are at 0. It reaches from -116, -30 to 130, -182. */
export function ironHat(own) {
  const bowl = 'M-112 -40C-124 -130 -60 -178 12 -182C88 -178 138 -128 126 -44C60 -70 -50 -68 -112 -40Z';
  own(bowl, '#a8b0cc', {shadow: 11});
  const paint = onto(own, bowl);
  paint(line([-104, -60, -84, -130, -20, -172], 26, 34, 16), '#5c5c90', 0.5, 8);
  paint(line([56, -160, 92, -124, 102, -78], 6, 22, 7), '#ffffff', 0.9, 1.5);
  paint(line([-58, -88, -54, -120, -30, -146], 3, 10, 3), '#ffffff', 0.7, 1.5);
  paint(line([-82, -86, -70, -98], 7, 2) + line([60, -84, 70, -98], 6, 2), '#5c5c90', 0.8); // dents
  own(line([10, -178, 16, -120, 18, -66], 20, 24, 26), GOLD, {shadow: 5});
  own(line([-116, -38, -50, -60, 18, -66, 80, -62, 130, -42], 22, 26, 28, 26, 22), GOLD, {shadow: 7});
  rivets(own, [-84, -48, -34, -62, 70, -64, 110, -50], 6, '#f8dc8c');
}
