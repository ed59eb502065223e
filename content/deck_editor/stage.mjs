// The stage behind a deck: the land of its class in the evening, and the leader, who stands behind the cards.
import {beams, many} from '../art/card_scenes/kit.mjs';
import {dressedArm, HOLDING} from '../art/gestures.mjs';
import {lay} from '../art/paper.mjs';
import {leaderOf} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {setBack} from '../art/set_back.mjs';
import {dressed} from '../art/story_looks.mjs';
import {drawPart} from '../art/story_parts.mjs';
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

/** Eyes, brows and mouth of each class's leader. Those with high hats are smaller. */
const FACES = [
  ['open', 'up', 'smile'],
  ['open', 'doubt', 'grin'],
  ['open smile', 'doubt', 'grin', 0.86],
  ['open', 'angry', 'laugh', 0.94],
  ['open', 'level', 'smile', 0.96],
  ['open', 'doubt', 'smirk'],
  ['open', 'up', 'smile'],
  ['open', 'up', 'laugh'],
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
const CHIN = 445; // just above the cards
const RAISED = [8, -34]; // how far the hand with a thing is moved, so that it's beside the face and above the cards
/** The leader of a class, who is proud of the deck. */
export function figure(clan) {
  const [width, height] = FIGURE.map((v) => Math.round(v * DENSITY));
  const p = new Picture(width, height);
  const turned = [6, leaderOf(clan).turned?.[1] ?? 1];
  const look = dressed(clan, turned);
  const [eyes, brows, mouth, size = 1] = FACES[clan - 1];
  const scale = 1.52 * size;
  const place = {x: width / 2, y: CHIN - 62 * scale, scale};
  const add = (draw) => {
    const layer = new Picture(width, height);
    draw(layer);
    lay(p, layer);
  };
  const [dx, dy] = RAISED.map((v) => v * scale);
  const face = ['head', `eyes_${eyes}`, `brows_${brows}`, `mouth_${mouth}`];
  for (const name of [...BEHIND, ...face, ...BEFORE]) {
    const at = name === 'item' ? {...place, x: place.x + dx, y: place.y + dy} : place;
    add((layer) => drawPart(layer, look, at, {turned, gaze: [0.3, 0], lit: LAMPLIGHT}, [eyes, brows, mouth], name));
  }
  const [ex, ey, hx, hy] = HOLDING[look.holding ?? 'high'];
  const by = [ex + 8, ey - 26, hx + RAISED[0], hy + RAISED[1]];
  add((layer) => dressedArm(layer, look, place, {joint: 'arm', light: LAMPLIGHT, by, hand: 'fist'}));
  // The air around the leader is darker, so that pale hair and swords stand out from the light.
  const outline = {x: 0, y: 0, width, height, data: p.data.filter((_, i) => i % 4 === 3)};
  const air = new Picture(width, height);
  return lay(air.paint(air.blur(outline, 34), blend(PALETTES[look.palette].sky[0], '#3a1230', 0.5), {alpha: 0.62}), p);
}
