// What people in stories do with their arms. Places are relative to the shoulder, in units of a puppet. The free arm is
// on the left, and the other one may hold a thing.
import {Picture, xy} from '../lib/draw.mjs';

import {cutter} from './card_scenes/kit.mjs';
import {lay, moved} from './paper.mjs';
import {placesOf} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {drawPart} from './story_parts.mjs';
import {drawArm} from './arms.mjs';

/** Elbow and hand, and how the hand is drawn. */
export const GESTURES = {
  rest: {by: [-30, 82, -12, 168], hand: 'palm'},
  hip: {by: [-74, 52, -10, 112], hand: 'closed', grip: 0.4},
  breast: {by: [-38, 80, 42, 50], hand: 'palm'},
  chin: {by: [-22, 84, 26, -8], hand: 'point', grip: -0.36},
  cheek: {by: [-48, 70, -12, -28], hand: 'open', grip: 0.1},
  mouth: {by: [-20, 84, 40, -10], hand: 'palm', grip: -0.3},
  out: {by: [-58, 64, -122, 8], hand: 'open', grip: 0.2, thumb: -1},
  up: {by: [-74, 44, -96, -44], hand: 'open', grip: 0.24, thumb: -1},
  point: {by: [-68, 54, -80, -36], hand: 'point', grip: 0.1, thumb: -1},
  fist: {by: [-70, 52, -72, -34], hand: 'fist'},
  halt: {by: [-62, 60, -74, -28], hand: 'palm', grip: 0.1, thumb: -1},
  salute: {by: [-84, 4, -16, -60], hand: 'palm', grip: 0.3},
};
/** The same for the hand with a thing. */
export const HOLDING = {
  high: [50, 70, 78, -12],
  low: [52, 70, 94, 6],
  near: [52, 70, 54, -18],
  aside: [34, 80, 108, 8],
};
const USUAL = {
  idle: 'rest',
  plain: 'out',
  smile: 'breast',
  happy: 'up',
  surprised: 'cheek',
  sad: 'breast',
  crying: 'mouth',
  hurt: 'halt',
  thinking: 'chin',
  doubt: 'hip',
  stern: 'point',
};
/** The gesture of the free arm for a mood, or "idle". */
export const gestureOf = (look, mood) => look.gestures?.[mood] ?? USUAL[mood];
export const gesturesOf = (look) =>
  look.isCaped ? [] : [...new Set(Object.keys(USUAL).map((mood) => gestureOf(look, mood)))];

const SHOULDER = [66, -33]; // in the units of the clothes on it
const HANGING = 0.3; // the angle of an arm for which these clothes are drawn
/** Clothes of one shoulder only, turned around it. */
function onOneSide(shoulder, joint, turn) {
  const [x, y] = SHOULDER;
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  const lean = (path) => moved(path, x - x * cos + y * sin, y - x * sin - y * cos, turn);
  const sides = ['arm', 'free']; // the order in which a puppet draws them
  return (cut, colors) => {
    if (sides.shift() === joint) shoulder((path, ...more) => cut(lean(path), ...more), colors);
  };
}
/**
 * Draws the clothes on a shoulder. If they lie on it like a pad, they turn with the upper arm (`leans`: how far).
 * Others cover both shoulders. elbow: relative to the shoulder; covered: where they are seen. Without it, everywhere.
 */
export function drawShoulder(picture, look, place, {joint, elbow, light, body = {}}, covered) {
  const clothes = picture.like?.('sleeve') ?? new Picture(picture.width, picture.height);
  const angle = elbow ? Math.atan2(joint === 'free' ? -elbow[0] : elbow[0], elbow[1]) : HANGING;
  const shoulder = look.leans ? onOneSide(look.shoulder, joint, look.leans * (HANGING - angle)) : look.shoulder;
  drawPart(clothes, {...look, shoulder}, place, {lit: light, body}, 'mantle');
  lay(picture, clothes, covered);
}

/** Draws an arm below the clothes on its shoulder. joint: "free" or "arm"; by: places of elbow and hand. */
export function dressedArm(picture, look, place, {joint, by, light, body = {}, ...hand}) {
  const {x, y, scale} = placesOf(look, place, {body})[joint];
  const [, middle, , accent] = look.colors ?? PALETTES[look.palette].figure;
  const cut = cutter(picture, {x, y, scale}, light);
  const cloth = {sleeve: look.sleeve ?? middle, cuff: accent, skin: look.skin, ...look.arms};
  const dress = (all, aboveArm) => {
    const covered = look.leans ? all : aboveArm;
    drawShoulder(picture, look, place, {joint, elbow: by.slice(0, 2), light, body}, covered);
  };
  const start = [0, 7]; // low enough for the clothes to cover it when the arm is raised
  drawArm(cut, [start, ...xy(by)], {...cloth, ...hand, dress});
}
