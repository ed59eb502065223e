// The stage behind a deck: the land of its class in the evening, and the leader, who stands behind the cards.
import {beams, many} from '../art/card_scenes/kit.mjs';
import {dressedArm, HOLDING} from '../art/gestures.mjs';
import {edge, lay} from '../art/paper.mjs';
import {placesOf} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {setBack} from '../art/set_back.mjs';
import {dressed} from '../art/story_looks.mjs';
import {drawPart, solidOf} from '../art/story_parts.mjs';
import {backdrop} from '../art/story_places.mjs';
import {CLASSES} from '../art/goods.mjs';
import {blend, circle, color, Picture, random} from '../lib/draw.mjs';

const DENSITY = 1920 / 1138; // pixels per unit of the layout
export const STAGE = [1138, 500];
export const FIGURE = [600, 460];

/** The place of each class, and what part of its height is cut off at the top, so that its light is behind the leader. */
const PLACES = [
  ['wood', 0.12],
  ['hill', 0.15],
  ['tower', 0.02],
  ['forge', 0.14],
  ['fog', 0.02],
  ['dusk', 0.12],
  ['lamps', 0.14],
  ['clock', 0.02],
];
const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));

/** Rays from behind the leader, and dust in their light. */
function shineOn(p, at, tone, next) {
  const stops = [
    [0, `${tone}3c`],
    [0.5, `${tone}20`],
    [1, `${tone}00`],
  ];
  p.fill(beams(next, at, 900, 13, 0, Math.PI * 2, 0.07), {center: at, radius: 820, stops}, {add: true});
  const dust = many(60, () => {
    const [turn, far] = [next() * Math.PI * 2, 150 + next() * 560];
    return circle(at[0] + Math.cos(turn) * far, at[1] + Math.sin(turn) * far * 0.6, 1.2 + next() ** 3 * 5);
  });
  p.fill(dust, tone, {alpha: 0.7, glow: 7});
}

/** The land, with its light in the middle. The sides are dark, because texts are on them. */
export function stage(clan) {
  const [width, height] = STAGE.map((v) => Math.round(v * DENSITY));
  const [place, top] = PLACES[clan - 1];
  const {sky, light} = PALETTES[CLASSES[clan - 1]];
  const p = backdrop(place, width, height, top);
  setBack(p);
  shineOn(p, [width / 2, height * 0.44], light, random(clan + 3));
  const dusk = color(blend(sky[0], '#12081f', 0.55)).slice(0, 3);
  return p.each((x, y) => {
    const aside = smooth((Math.abs(x / width - 0.5) - 0.1) / 0.3);
    return [...dusk, aside * 0.62];
  });
}

/**
 * How each class's leader watches the deck: eyes, brows and mouth, and
 *   size      those with high hats are smaller than others
 *   lean      how far the head is tilted
 *   gaze      where the eyes look: 0, 1 is down at the cards
 *   isMusing  with the chin on a hand
 */
const POSES = [
  {face: ['open', 'up', 'smile'], lean: 0.14, gaze: [0.5, 1.8]},
  {face: ['low', 'doubt', 'grin'], lean: 0.14, gaze: [0.6, 1]},
  {face: ['open smile', 'doubt', 'grin'], size: 0.8, lean: 0.12, gaze: [0.5, 1.8], isMusing: true},
  {face: ['open', 'angry', 'laugh'], size: 0.96, lean: 0.08, gaze: [0.5, 1.6]},
  {face: ['low', 'level', 'smile'], size: 0.96, lean: 0.07, gaze: [0.4, 1], isMusing: true},
  {face: ['low', 'doubt', 'smirk'], size: 1.08, lean: -0.08, gaze: [0.6, 1], isMusing: true},
  {face: ['low', 'up', 'smile'], lean: 0.14, gaze: [0.3, 1]},
  {face: ['open', 'up', 'laugh'], size: 1.04, lean: 0.05, gaze: [0.7, 1.6]},
];
const LAMPLIGHT = {
  tint: '#ffe3a8',
  way: [0.75, -0.6],
  strong: 1,
  wide: 3.6,
  sides: ['#d8b8d4', '#fffaf0'],
  shade: '#5a4a9c',
};
// parts behind and before the face
const BEHIND = ['aura', 'wings', 'hair', 'cloak', 'item'];
const BEFORE = ['fringe', 'hat', 'mantle'];
const CHIN = 372; // high enough to show the shoulders above the cards
const RAISED = [26, -44]; // how far the hand with a thing is moved, so that it's beside the face and above the cards
const TILT = 0.2; // of that thing
const CARDS = 485; // their upper edge

/** Light from behind along a figure's outline. */
function backlight(p, tone) {
  const {solid} = solidOf(p);
  const sheet = {x: 0, y: 0, width: p.width, height: p.height, data: solid};
  for (const way of [-0.5, 0.5]) edge(p, sheet, tone, 4, [way, -0.9], 0.6);
}

/** The other arm leans on the cards. */
function leaningArm(layer, look, place, {body, isMusing}) {
  const {free, head} = placesOf(look, place, {body});
  const [aside, up] = [head.x - free.x, head.y - free.y].map((v) => v / place.scale); // from the shoulder to the face
  const edge = (CARDS - free.y) / place.scale;
  const pose = isMusing
    ? {by: [-30, edge + 4, aside - 6, up + 46 * look.build.head + 9], hand: 'closed', grip: -0.5}
    : {by: [-66, edge - 8, 62, edge - 18], hand: 'palm', grip: 0.1};
  dressedArm(layer, look, place, {joint: 'free', light: LAMPLIGHT, body, ...pose});
}

/** The leader of a class, who leans on the cards of the deck. */
export function figure(clan) {
  const [width, height] = FIGURE.map((v) => Math.round(v * DENSITY));
  const p = new Picture(width, height);
  const turned = [11, 4];
  const look = dressed(clan, turned);
  const {face, size = 1, lean, gaze, isMusing} = POSES[clan - 1];
  const scale = 0.99 * size;
  const place = {x: width / 2, y: CHIN - 62 * scale, scale};
  const body = {turn: -0.6 * lean};
  const thing = {turn: 2.36 + TILT};
  const pose = {turned, gaze, lit: LAMPLIGHT, body, head: {turn: 1.6 * lean, dy: -5}, hand: thing};
  const add = (draw) => {
    const layer = new Picture(width, height);
    draw(layer);
    lay(p, layer);
  };
  const [dx, dy] = RAISED.map((v) => v * scale);
  const parts = ['head', ...['eyes', 'brows', 'mouth'].map((kind, i) => `${kind}_${face[i]}`)];
  for (const name of [...BEHIND, ...parts, ...BEFORE]) {
    const at = name === 'item' ? {...place, x: place.x + dx, y: place.y + dy} : place;
    add((layer) => drawPart(layer, look, at, pose, face, name));
  }
  const [ex, ey, hx, hy] = HOLDING[look.holding ?? 'high'];
  const by = [ex + 8, ey - 26, hx + RAISED[0], hy + RAISED[1]];
  add((layer) => dressedArm(layer, look, place, {joint: 'arm', light: LAMPLIGHT, body, by, hand: 'fist', grip: TILT}));
  add((layer) => leaningArm(layer, look, place, {body, isMusing}));
  backlight(p, PALETTES[look.palette].light);
  // The air around the leader is darker, so that pale hair and swords stand out from the light.
  const outline = {x: 0, y: 0, width, height, data: p.data.filter((_, i) => i % 4 === 3)};
  const air = new Picture(width, height);
  return lay(air.paint(air.blur(outline, 34), blend(PALETTES[look.palette].sky[0], '#3a1230', 0.5), {alpha: 0.62}), p);
}
