// Finds eyes and mouth of a card's figure in the shapes that it is made of.
import {color} from '../lib/draw.mjs';

const luminance = (tone) => {
  const [red, green, blue] = color(tone);
  return red * 0.3 + green * 0.59 + blue * 0.11;
};
const MOST_PARTS = 12; // shapes with more are patterns, such as fur

/** A part of a shape: where it is, in which step it was painted, and how bright it is. */
const markOf = ({x, y, width, height}, more) => ({
  x: x + width / 2,
  y: y + height / 2,
  wide: width,
  high: height,
  size: Math.max(width, height),
  ...more,
});
const isWithin = (mark, {x, y}, margin = 0) =>
  Math.abs(x - mark.x) < mark.wide / 2 + margin && Math.abs(y - mark.y) < mark.high / 2 + margin;
const distance = (a, b) => Math.hypot(a.x - b.x, a.y - b.y);

/** The marks of one shape. picture: where it is painted; tone: its colour */
export function marksOf(picture, {shape, place, step}, tone, isFlat) {
  const parts = shape.match(/M[^M]*/g) ?? [];
  if (parts.length > MOST_PARTS) return [];
  return parts
    .map((part, i) => markOf(picture.boxOf(part, place), {step, part: i, bright: luminance(tone), isFlat}))
    .filter(({size}) => size);
}

/** Eyes with a light on the pupil, and with the white around it if there is any. */
function shiningEyes(marks, radius) {
  const eyes = [];
  const lights = marks.filter(({bright, size, isFlat}) => isFlat && bright > 0.85 && size < 0.24 * radius);
  for (const light of lights) {
    const before = (mark, most) => mark.step <= light.step && mark.step > light.step - most;
    const pupil = marks.findLast(
      (mark) =>
        before(mark, 6) &&
        mark.bright < 0.3 &&
        mark.size < 0.62 * radius &&
        mark.size > 1.3 * light.size &&
        isWithin(mark, light, 1),
    );
    if (!pupil) continue;
    const white = marks.findLast(
      (mark) =>
        before(mark, 12) &&
        mark.step <= pupil.step &&
        mark.bright > 0.68 &&
        mark.size > 1.1 * pupil.size &&
        mark.size < Math.min(1.1 * radius, 4.5 * pupil.size) &&
        isWithin(mark, pupil),
    );
    const eye = {...(white ?? pupil), hasWhite: Boolean(white), last: light.step, faults: white ? 0 : 0.35};
    if (!eyes.some((other) => isWithin(other, eye) || isWithin(eye, other))) eyes.push(eye);
  }
  return eyes;
}

/** The two that are most likely eyes of the same face: of the same size, side by side, and around its middle. */
function pairOf(eyes, face) {
  let [best, least] = [undefined, Infinity];
  for (const left of eyes)
    for (const right of eyes) {
      const apart = right.x - left.x;
      const slope = Math.abs(right.y - left.y) / apart;
      const middle = {x: (left.x + right.x) / 2, y: (left.y + right.y) / 2};
      const unlike = Math.abs(Math.log(left.size / right.size));
      if (apart < 0.22 * face.radius || apart > 1.9 * face.radius || slope > 0.6 || unlike > 0.5) continue;
      if (middle.y > face.y + 0.22 * face.radius) continue;
      const faults = slope + unlike + distance(middle, face) / face.radius + left.faults + right.faults;
      if (faults < least) [best, least] = [[left, right], faults];
    }
  return best;
}

/** The line or hole below the eyes. */
function mouthOf(marks, [left, right]) {
  const apart = distance(left, right);
  const turn = Math.atan2(right.y - left.y, right.x - left.x);
  const middle = {x: (left.x + right.x) / 2, y: (left.y + right.y) / 2};
  const below = (mark) => (mark.y - middle.y) * Math.cos(turn) - (mark.x - middle.x) * Math.sin(turn);
  const aside = (mark) => (mark.x - middle.x) * Math.cos(turn) + (mark.y - middle.y) * Math.sin(turn);
  const lines = marks.filter(
    (mark) =>
      mark.isFlat &&
      mark.bright < 0.36 &&
      Math.abs(aside(mark)) < 0.42 * apart &&
      below(mark) > 0.3 * apart &&
      below(mark) < 1.7 * apart &&
      mark.wide > 0.12 * apart &&
      mark.wide < 1.7 * apart &&
      mark.wide > 0.65 * mark.high,
  );
  if (!lines.length) return undefined;
  const lowest = lines.reduce((a, b) => (b.y > a.y ? b : a));
  const parts = lines.filter((line) => Math.abs(line.y - lowest.y) < 0.3 * apart);
  const edges = (key, way) => parts.map((part) => part[key[0]] + (way * part[key[1]]) / 2);
  const [l, r] = [Math.min(...edges(['x', 'wide'], -1)), Math.max(...edges(['x', 'wide'], 1))];
  const [t, b] = [Math.min(...edges(['y', 'high'], -1)), Math.max(...edges(['y', 'high'], 1))];
  const steps = parts.map(({step}) => step);
  return {...markOf({x: l, y: t, width: r - l, height: b - t}), step: Math.min(...steps), last: Math.max(...steps)};
}

/**
 * Returns {eyes, mouth, turn, apart}: one or two eyes, and perhaps a mouth, each with its place, size and the steps in
 * which it is painted; how the face is turned, and how far its eyes are from each other. Nothing if there are no eyes.
 */
export function faceIn(marks, face) {
  const near = marks.filter((mark) => distance(mark, face) < 1.3 * face.radius);
  const eyes = shiningEyes(near, face.radius);
  if (eyes.length < 2)
    for (const spot of near)
      if (spot.isFlat && spot.bright < 0.3 && spot.size > 0.05 * face.radius && spot.size < 0.4 * face.radius)
        if (!eyes.some((eye) => isWithin(eye, spot, 2))) eyes.push({...spot, last: spot.step, faults: 0.75});
  const pair = pairOf(eyes, face);
  if (pair) {
    const [left, right] = pair;
    const turn = Math.atan2(right.y - left.y, right.x - left.x);
    return {eyes: pair, mouth: mouthOf(near, pair), turn, apart: distance(left, right)};
  }
  const [single] = eyes.filter(({hasWhite}) => hasWhite).sort((a, b) => b.size - a.size);
  return single && {eyes: [single], turn: 0, apart: 0.9 * face.radius};
}
