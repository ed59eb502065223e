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
  rest: {by: [-24, 64, -8, 134], hand: 'palm'},
  hip: {by: [-56, 46, -4, 92], hand: 'closed', grip: 0.4},
  breast: {by: [-32, 62, 38, 40], hand: 'palm'},
  chin: {by: [-12, 66, 22, 4], hand: 'point', grip: -0.36},
  cheek: {by: [-36, 56, -10, -14], hand: 'open', grip: 0.1},
  mouth: {by: [-22, 62, 34, 12], hand: 'palm', grip: -0.3},
  out: {by: [-48, 48, -100, 2], hand: 'open', grip: 0.2, thumb: -1},
  up: {by: [-54, 30, -76, -42], hand: 'open', grip: 0.24, thumb: -1},
  point: {by: [-50, 42, -58, -30], hand: 'point', grip: 0.1, thumb: -1},
  fist: {by: [-50, 42, -52, -28], hand: 'fist'},
  halt: {by: [-44, 50, -52, -22], hand: 'palm', grip: 0.1, thumb: -1},
  salute: {by: [-60, -2, -12, -60], hand: 'palm', grip: 0.3},
};
/** The same for the hand with a thing. */
export const HOLDING = {high: [36, 56, 68, -8], low: [40, 54, 78, 10], near: [40, 56, 42, -14]};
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
export const gesturesOf = (look) => [...new Set(Object.keys(USUAL).map((mood) => gestureOf(look, mood)))];

const SHOULDER = [66, -33]; // in the units of the clothes on it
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
export function drawShoulder(picture, look, place, {joint, elbow: [x, y] = [0, 1], light, body = {}}, covered) {
  const clothes = new Picture(picture.width, picture.height);
  const raised = Math.atan2(joint === 'free' ? -x : x, y); // 0 if the arm hangs down
  const shoulder = look.leans ? onOneSide(look.shoulder, joint, -look.leans * (raised - 0.3)) : look.shoulder;
  drawPart(clothes, {...look, shoulder}, place, {lit: light, body}, undefined, 'mantle');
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
  drawArm(cut, [[0, 0], ...xy(by)], {...cloth, ...hand, dress});
}
