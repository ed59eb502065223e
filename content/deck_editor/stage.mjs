// Who and what is behind a deck: the land of its class in the evening, and the leader, who presents the deck's best card.
import {PaintedPicture} from '../art/card_paint.mjs';
import {dressedArm} from '../art/gestures.mjs';
import {openHand, sparks} from '../art/host_cards.mjs';
import {edge, lay, mirror, moved} from '../art/paper.mjs';
import {placesOf} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {setBack} from '../art/set_back.mjs';
import {dressed} from '../art/story_looks.mjs';
import {drawPart, solidOf} from '../art/story_parts.mjs';
import {backdrop} from '../art/story_places.mjs';
import {CLASSES} from '../art/goods.mjs';
import {blend, circle, color, Picture, random} from '../lib/draw.mjs';

const DENSITY = 1920 / 1138; // pixels per unit of the layout
export const STAGE = [1138, 376];
export const FIGURE = [506, 320];
/** The leader's light: the card above the hand, and the sun or moon behind it. From the stage's middle and foot. */
export const LIGHT = [-70, 160];

/** The place of each class, and how far down its sun, moon or lamp is, as part of its height. */
const PLACES = [
  ['wood', 0.36],
  ['hill', 0.52],
  ['tower', 0.28],
  ['forge', 0.4],
  ['fog', 0.34],
  ['dusk', 0.52],
  ['lamps', 0.5],
  ['clock', 0.37],
];
export const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));
const ZOOM = 1.22; // the place is wider than the stage, because its light isn't in the stage's middle

/** How bright the light's beams are, which spread up and to the sides. */
function beams(dx, dy) {
  const turn = Math.atan2(dy, dx) * 13;
  const wave = Math.sin(turn + 1.3 * Math.sin(turn * 0.3));
  return smooth(0.5 + wave) * smooth((Math.hypot(dx, dy) - 60) / 260) * smooth(-dy / 110);
}

/** The land, with its light behind the card. The right side is dark and calm, because the deck's panel is on it. */
export function stage(clan) {
  const [width, height] = STAGE.map((v) => Math.round(v * DENSITY));
  const [place, level] = PLACES[clan - 1];
  const {sky, light} = PALETTES[CLASSES[clan - 1]];
  const [x, y] = [width / 2 + LIGHT[0] * DENSITY, height - LIGHT[1] * DENSITY];
  const wide = Math.round(width * ZOOM);
  const tall = (wide * 9) / 16;
  const whole = backdrop(place, wide, height, Math.max(0, level - y / tall));
  const p = whole.part(Math.round(wide / 2 - x), 0, width, height);
  setBack(p);
  const shine = {center: [x, y], radius: 620, stops: [0, 0.3, 1].map((t, i) => [t, light + ['48', '1c', '00'][i]])};
  p.fill(circle(x, y, 620), shine, {add: true});
  const next = random(clan);
  for (let i = 0; i < 44; i++) {
    // dust in the light, near and far
    const [turn, far, size] = [next() * Math.PI * 2, 90 + next() * 620, 1.5 + next() ** 4 * 9];
    const at = [x + Math.cos(turn) * far, y + Math.sin(turn) * far * 0.5];
    p.fill(circle(...at, size), light, {alpha: size > 5 ? 0.22 : 0.6, glow: size > 5 ? 0 : 6});
  }
  const [near, dusk] = [blend(light, sky[2], 0.5), sky[1]].map((tone) => {
    const parts = color(tone).slice(0, 3);
    return parts.map((part) => part / Math.max(...parts));
  });
  for (let py = 0, i = 0; py < height; py++)
    for (let px = 0; px < width; px++, i += 4) {
      const far = smooth((Math.hypot(px - x, (py - y) * 1.3) / width - 0.05) / 0.46);
      const beam = beams(px - x, py - y) * (1 - far);
      for (let c = 0; c < 3; c++)
        p.data[i + c] =
          Math.min(1, p.data[i + c]) * (near[c] ** 1.3 * (1 - far) + 0.55 * dusk[c] * far) + 0.2 * near[c] * beam;
    }
  return p;
}

/**
 * How each class's leader looks at the card: eyes, brows and mouth, and
 *   size   those with high hats are smaller than others
 *   lean   how far the head is tilted
 *   reach  those with broad things hold them nearer, because a button is beside them
 */
const POSES = [
  {face: ['open', 'up', 'merry'], lean: 0.08},
  {face: ['open', 'doubt', 'grin'], size: 0.94, lean: 0.08},
  {face: ['open smile', 'doubt', 'grin'], size: 0.92, lean: 0.08},
  {face: ['open', 'angry', 'laugh'], size: 0.95, lean: 0.05, reach: 66},
  {face: ['open', 'up', 'smile'], lean: 0.07},
  {face: ['open', 'doubt', 'fang'], lean: 0.06},
  {face: ['open', 'up', 'laugh'], lean: 0.08},
  {face: ['open', 'up', 'laugh'], lean: 0.05, reach: 64},
];
const LAMPLIGHT = {
  tint: '#ffe3a8',
  way: [0.85, -0.4],
  strong: 1,
  wide: 4.4,
  sides: ['#c8a4d0', '#fffaf0'],
  shade: '#5a4a9c',
};
// parts behind and before the face
const BEHIND = ['aura', 'wings', 'hair', 'cloak', 'item'];
const BEFORE = ['fringe', 'hat', 'mantle'];
const GROWTH = 1.12; // how much larger the leader is than in stories
const CHIN = 136; // above the picture's foot
const TILT = -0.1; // of the thing in the other hand
const REACH = 100; // how far the other hand is from its shoulder
const PALM = [150, 60]; // the open hand, from the middle of the picture's foot, in units of the layout
/** An open hand that faces up, with its fingers to the right. turn: the forearm's */
const offering = (turn) => (skin) => {
  const layers = [];
  openHand((path, tone, {shadow, alpha}) => {
    layers.push([moved(mirror(path), 0, 0, -turn, 1.1), tone, {shadow, alpha}]);
  }, skin);
  return layers;
};

/** Light along a figure's outline. */
function backlight(p, tone) {
  const {solid} = solidOf(p);
  const sheet = {x: 0, y: 0, width: p.width, height: p.height, data: solid};
  edge(p, sheet, tone, 5, [0.9, -0.5], 0.8);
}

/** The leader of a class, from the hat to the belt. A card of the deck floats above one hand. */
export function figure(clan) {
  const [width, height] = FIGURE.map((v) => Math.round(v * DENSITY));
  const p = new Picture(width, height);
  const turned = [11, 1];
  const look = dressed(clan, turned);
  const {face, size = 1, lean, reach = REACH} = POSES[clan - 1];
  const scale = size * GROWTH;
  const place = {x: width * 0.42, y: height - CHIN * DENSITY - 62 * scale, scale};
  const body = {turn: 0.5 * lean};
  const pose = {turned, gaze: [0.9, 0.1], lit: LAMPLIGHT, body, head: {turn: lean}, hand: {turn: 2.36 + TILT}};
  const {head, hand, free, arm: shoulder} = placesOf(look, place, pose);
  const add = (draw) => {
    const layer = new PaintedPicture(width, height, LAMPLIGHT, {...head, radius: 90 * scale});
    draw(layer);
    lay(p, layer.finish());
  };
  const held = {...place, x: place.x + free.x - reach * scale - hand.x, y: place.y + free.y - 10 * scale - hand.y};
  const parts = ['head', ...['eyes', 'brows', 'mouth'].map((kind, i) => `${kind}_${face[i]}`)];
  for (const name of [...BEHIND, ...parts, ...BEFORE])
    add((layer) => drawPart(layer, look, name === 'item' ? held : place, pose, face, name));
  const arm = (joint, by, more) =>
    add((layer) => dressedArm(layer, look, place, {joint, light: LAMPLIGHT, body, by, ...more}));
  arm('free', [-0.56 * reach, 66, -reach, -10], {hand: 'fist', grip: TILT});
  const hx = (width / 2 + PALM[0] * DENSITY - shoulder.x) / scale;
  const hy = (height - PALM[1] * DENSITY - shoulder.y) / scale;
  const [ex, ey] = [hx * 0.4, hy + 34];
  arm('arm', [ex, ey, hx, hy], {hand: offering(Math.atan2(hy - ey, hx - ex) - Math.PI / 2)}); // hands point down
  backlight(p, PALETTES[look.palette].light);
  sparks(p, {x: width / 2 + (PALM[0] + 42) * DENSITY, y: height - (PALM[1] + 5) * DENSITY, scale: 1.25});
  // The air around the leader is darker, so that pale clothes stand out from the light.
  const outline = {x: 0, y: 0, width, height, data: p.data.filter((_, i) => i % 4 === 3)};
  const air = new Picture(width, height);
  return lay(air.paint(air.blur(outline, 30), blend(PALETTES[look.palette].sky[0], '#3a1230', 0.4), {alpha: 0.5}), p);
}
