// Finds eyes and mouth of a card's figure among the small shapes that it is made of. Each is a mark: its middle x, y, its
// size, how bright it is, and which part of which step of painting it was.
import {color} from '../lib/draw.mjs';

const MOST_PARTS = 12; // shapes with more are patterns, such as fur
const DARK = 0.3;

export const brightness = ([red, green, blue]) => red * 0.3 + green * 0.59 + blue * 0.11;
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

/** A shape's parts: outlines that could also be shapes of their own. */
export const partsOf = (shape) => shape.match(/M[^M]*/g) ?? [];

/** boxOf: tells where a part is; look: {step, tone, isFlat}. The tone is missing if it isn't a plain colour. */
export function marksOf(shape, boxOf, {step, tone, isFlat}) {
  const parts = partsOf(shape);
  if (parts.length > MOST_PARTS) return [];
  const bright = tone && brightness(color(tone));
  return parts.map((part, i) => markOf(boxOf(part), {step, part: i, bright, isFlat})).filter(({size}) => size);
}

/** Pupils with a light on them, or the white around these. */
function shiningEyes(marks, radius) {
  const eyes = [];
  for (const light of marks) {
    if (!light.isFlat || !(light.bright > 0.85) || light.size > 0.24 * radius) continue;
    const below = marks.filter(({step}) => step <= light.step && step > light.step - 12);
    const pupil = below.findLast(
      (mark) =>
        mark.bright < DARK && mark.size < 0.62 * radius && mark.size > 1.3 * light.size && isWithin(mark, light, 1),
    );
    const white =
      pupil &&
      below.findLast(
        (mark) =>
          mark.step <= pupil.step &&
          mark.bright > 0.68 &&
          mark.size > 1.1 * pupil.size &&
          mark.size < Math.min(1.1 * radius, 4.5 * pupil.size) &&
          isWithin(mark, pupil),
      );
    const eye = white ? {...white, hasWhite: true, doubt: 0} : {...pupil, doubt: 0.35};
    if (pupil && !eyes.some((other) => isWithin(other, eye) || isWithin(eye, other))) eyes.push(eye);
  }
  return eyes;
}

/** Dark spots that may be eyes without a light. */
const darkSpots = (marks, radius, eyes) =>
  marks
    .filter(({isFlat, bright, size}) => isFlat && bright < DARK && size > 0.05 * radius && size < 0.4 * radius)
    .filter((spot) => !eyes.some((eye) => isWithin(eye, spot, 2)))
    .map((spot) => ({...spot, doubt: 0.75}));

const middleOf = (left, right) => ({x: (left.x + right.x) / 2, y: (left.y + right.y) / 2});

/** The two that are most likely eyes of one face: of the same size, side by side, and around its middle. */
function pairOf(eyes, face) {
  let [best, least] = [undefined, Infinity];
  for (const left of eyes)
    for (const right of eyes) {
      const apart = (right.x - left.x) / face.radius;
      const slope = Math.abs(right.y - left.y) / face.radius / apart;
      const unlike = Math.abs(Math.log(left.size / right.size));
      const middle = middleOf(left, right);
      const isTooLow = middle.y > face.y + 0.22 * face.radius;
      if (apart < 0.22 || apart > 1.9 || slope > 0.6 || unlike > 0.5 || isTooLow) continue;
      const doubt = slope + unlike + distance(middle, face) / face.radius + left.doubt + right.doubt;
      if (doubt < least) [best, least] = [[left, right], doubt];
    }
  return best;
}

/** The lines or the hole below two eyes. */
function mouthOf(marks, [left, right], {turn, apart}) {
  const middle = middleOf(left, right);
  const [cos, sin] = [Math.cos(turn) / apart, Math.sin(turn) / apart];
  const isMouth = ({x, y, wide, high, isFlat, bright}) => {
    const aside = (x - middle.x) * cos + (y - middle.y) * sin;
    const below = (y - middle.y) * cos - (x - middle.x) * sin;
    const isWide = wide > 0.12 * apart && wide < 1.3 * apart && wide > 0.65 * high;
    return isFlat && bright < 0.36 && isWide && Math.abs(aside) < 0.42 && below > 0.3 && below < 1.7;
  };
  const lines = marks.filter(isMouth);
  const lowest = Math.max(...lines.map(({y}) => y));
  const parts = lines.filter(({y}) => lowest - y < 0.3 * apart);
  if (!parts.length) return undefined;
  const x = Math.min(...parts.map((part) => part.x - part.wide / 2));
  const y = Math.min(...parts.map((part) => part.y - part.high / 2));
  const width = Math.max(...parts.map((part) => part.x + part.wide / 2)) - x;
  const height = Math.max(...parts.map((part) => part.y + part.high / 2)) - y;
  return markOf({x, y, width, height});
}

function likelyEyes(marks, face) {
  const shining = shiningEyes(marks, face.radius);
  const all = shining.length > 1 ? shining : [...shining, ...darkSpots(marks, face.radius, shining)];
  const largest = shining.filter(({hasWhite}) => hasWhite).sort((a, b) => b.size - a.size);
  return pairOf(all, face) ?? largest.slice(0, 1);
}

/**
 * Returns {eyes, mouth, turn, apart}: one or two eyes from left to right, and perhaps a mouth; how the face is turned, and
 * how far its eyes are from each other. known: places of the eyes, {x, y, size}, if they can't be found
 */
export function faceIn(marks, face, known) {
  const eyes =
    known?.map((eye) => ({wide: eye.size, high: eye.size, ...eye, hasWhite: true})) ?? likelyEyes(marks, face);
  if (eyes.length < 2) return {eyes, turn: 0, apart: 0.9 * face.radius};
  const [left, right] = eyes;
  const look = {turn: Math.atan2(right.y - left.y, right.x - left.x), apart: distance(left, right)};
  return {eyes, mouth: mouthOf(marks, eyes, look), ...look};
}

/** The marks that belong to an eye or a mouth. */
export function marksIn(marks, place) {
  const isLarge = ({size}) => size > 1.42 * place.size;
  // such as the inner edge of glasses
  const isHole = (mark) =>
    marks.some((other) => other.step === mark.step && isLarge(other) && distance(other, mark) < 3);
  return marks.filter((mark) => !isLarge(mark) && isWithin(place, mark, 0.12 * place.size) && !isHole(mark));
}
