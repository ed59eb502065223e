// Sleeves of one sheet of paper, from the shoulder over the elbow to the wrist. Widths are measured from their middle.
// Arms on cards are made of these (`arm` in card_scenes/kit.mjs). Larger arms have their own sleeves, see arms.mjs.
import {blend, polygon} from '../lib/draw.mjs';

import {edge, within, without} from './paper.mjs';
import {ribbon} from './ribbons.mjs';

const flat = {shadow: 0};
const between = ([ax, ay], [bx, by], t) => [ax + (bx - ax) * t, ay + (by - ay) * t];
const unit = ([ax, ay], [bx, by]) => {
  const long = Math.hypot(bx - ax, by - ay) || 1;
  return [(bx - ax) / long, (by - ay) / long];
};
const LINE = Array.from({length: 11}, (_, i) => i / 10);

// The width of a forearm from the elbow to the wrist, if the elbow's is 1. Its muscles are on the outer side.
const OUTSIDE = [1, 1.1, 1.08, 0.98, 0.85, 0.74, 0.66];
const INSIDE = [0.94, 0.98, 0.94, 0.86, 0.78, 0.71, 0.66];
const widthAt = (widths, t) => {
  const i = Math.min(widths.length - 2, Math.floor(t * (widths.length - 1)));
  return widths[i] + (widths[i + 1] - widths[i]) * (t * (widths.length - 1) - i);
};
/**
 * A forearm's outline. at(x, y): a place beside the wrist, with y towards the hand; outer: the side of its muscles,
 * -1 or 1; bell: how much the sleeve widens.
 */
export function forearmOf(at, long, {elbow, bell = 1, outer = 1}) {
  const side = (way) =>
    LINE.map((t) => {
      const wide = elbow * widthAt(way === outer ? OUTSIDE : INSIDE, t) * (1 + (bell - 1) * t ** 1.6);
      return at(way * wide, -long * (1 - t));
    });
  const end = elbow * OUTSIDE.at(-1) * bell;
  const hem = LINE.map((t) => 2 * t - 1).map((u) => at(u * end, end * 0.28 * (1 - u * u)));
  return {end, path: polygon([...side(-1), ...hem, ...side(1).reverse()])};
}

/** How an elbow is bent. bent: 0 for a straight arm; inside: the direction of its inner side. */
function bendOf([from, elbow, wrist]) {
  const [a, b] = [unit(elbow, from), unit(elbow, wrist)];
  const cos = Math.max(-0.99, Math.min(0.6, a[0] * b[0] + a[1] * b[1]));
  const inside = unit([0, 0], [a[0] + b[0], a[1] + b[1]]);
  return {ways: [a, b], bent: Math.min(1, 1 + cos), inside, crook: Math.sqrt((1 + cos) / (1 - cos))};
}
/**
 * The cloth around a bent elbow, with a corner on its outer side. ways, inside: as `bendOf` returns them; wide: half the
 * sleeve's width.
 */
export function cornerOf(elbow, {ways, inside}, wide) {
  const [[ax, ay], [bx, by]] = ways;
  const beside = ([x, y]) => {
    const side = x * inside[1] - y * inside[0] > 0 ? 1 : -1; // away from the inner side
    return [elbow[0] + y * side * wide, elbow[1] - x * side * wide];
  };
  const long = wide * Math.min(1.3, Math.sqrt(2 / (1 - ax * bx - ay * by)));
  const tip = elbow.map((v, k) => v - inside[k] * long);
  const [one, other] = ways.map(beside);
  const corner = [elbow, one, between(one, tip, 0.6), between(other, tip, 0.6), other];
  const joint = ribbon([elbow, [elbow[0] + bx, elbow[1] + by]], 2 * wide, 2 * wide);
  return joint + polygon(ax * by > ay * bx ? corner : corner.reverse());
}
/** The shapes of a sleeve. `at` and `end`: places and the width at its end, as in `forearmOf`. */
function sleeveOf(way, {shoulder, elbow: wide, bell}) {
  const [from, elbow, wrist] = way;
  const bend = bendOf(way);
  const {inside} = bend;
  const upper = ribbon(
    [from, between(from, elbow, 0.5), elbow],
    1.5 * shoulder,
    1.9 * shoulder,
    shoulder + 1.2 * wide,
    2.2 * wide,
    2 * wide,
  );
  const [dx, dy] = unit(elbow, wrist);
  const at = (x, y) => [wrist[0] + dy * x + dx * y, wrist[1] - dx * x + dy * y];
  const outer = inside[0] * dy - inside[1] * dx > 0 ? -1 : 1;
  const long = Math.hypot(wrist[0] - elbow[0], wrist[1] - elbow[1]);
  const {path, end} = forearmOf(at, long, {elbow: wide, bell, outer});
  return {upper, lower: path + cornerOf(elbow, bend, wide), at, end};
}
/** Whether the forearm lies on the upper arm, and hides all folds. */
export const isClosed = ([[ax, ay], [bx, by]]) => ax * bx + ay * by > 0.82;
/** Folds across both halves of a sleeve. They start at its inner side, where the elbow presses the cloth together. */
function folds(way, wide) {
  const {ways, inside, crook} = bendOf(way);
  if (isClosed(ways)) return '';
  return [
    [0, 0, 1.4],
    [0, 0.7, 0.7],
    [1, 0.3, 0.7],
  ]
    .map(([half, far, long]) => {
      const [dx, dy] = ways[half];
      const aside = Math.sign(inside[0] * -dy + inside[1] * dx) || 1;
      const place = (along, across) => {
        const [x, y] = [wide * (crook * 0.85 + far + along), wide * across * aside];
        return [way[1][0] + dx * x - dy * y, way[1][1] + dy * x + dx * y];
      };
      return ribbon([place(0, 1), place(0.06, 1 - long * 0.5), place(0.3, 1 - long)], wide * 0.42, wide * 0.24, 0.6);
    })
    .join('');
}

/**
 * Draws a sleeve through three points: shoulder, elbow, wrist. shoulder, elbow: its width there; bell: how much it widens
 * towards the hand. Returns what `cuffOn` needs, and the forearm as a mask.
 */
export function drawSleeve(cut, way, {sleeve, ...widths}) {
  const {picture, place, light} = cut;
  const {upper, lower, at, end} = sleeveOf(way, widths);
  const {bent, inside} = bendOf(way);
  const wide = widths.elbow;
  const scale = Math.abs(place.sy);
  const dark = blend(sleeve, '#1a0c38', 0.62);
  cut(upper + lower, sleeve, {shadow: 6});
  const forearm = picture.cover(lower, place, 2);
  if (!forearm.width) return {at, end, forearm};
  // The forearm is in front of the upper arm, and throws a shadow on it.
  const soft = wide * 0.5 * scale;
  const under = cut.in({at: inside.map((v) => v * wide * 0.4)}).place;
  const shadow = picture.blur(picture.cover(lower, under, 2 * soft), soft);
  picture.paint(without(within(shadow, picture.cover(upper, place, 2)), forearm), dark, {alpha: 0.62 * bent});
  const sheet = picture.cover(upper + lower, place, 2);
  const [lx, ly] = light.way ?? [-0.7, -0.7];
  edge(picture, sheet, dark, wide * 0.42 * scale, [-lx, -ly], 0.3);
  picture.paint(within(picture.cover(folds(way, wide * 1.25), place), sheet), dark, {alpha: 0.36 * bent});
  return {at, end, forearm};
}
/** Lays a band around the end of a sleeve. long: of the band; wide: at its upper end, if the sleeve's is 1. */
export function cuffOn(cut, {at, end}, tone, {long = end * 0.8, wide = 1.1} = {}) {
  const line = (y, by) => LINE.map((t) => 2 * t - 1).map((u) => at(u * end * by, y + end * 0.28 * (1 - u * u)));
  const band = (y, low, by, lowBy = by) => polygon([...line(y, by), ...line(low, lowBy).reverse()]);
  cut(band(-long, 2, wide, 1.1), tone, {shadow: 4});
  const hem = 0.16 * end;
  cut(band(hem * 1.2 - long, hem * 2.4 - long, wide * 0.98), blend(tone, '#fff6d8', 0.6), flat);
}
