// The leader of a class, who leans over the banner with the deck's name. The hands are before the cloth, and everything
// else is behind it.
import {dressedArm} from '../art/gestures.mjs';
import {Canvas} from '../art/paint.mjs';
import {paintHairs, paintPart} from '../art/painted_people.mjs';
import {lay} from '../art/paper.mjs';
import {placesOf} from '../art/puppets.mjs';
import {dressed} from '../art/story_looks.mjs';
import {circle, Picture} from '../lib/draw.mjs';
import {GRIP, HEIGHT, MIDDLE, upperEdge, WIDTH} from './banner.mjs';

/**
 * How each leader leans over the banner: eyes, brows and mouth, and
 *   size   of the figure
 *   lean   how far the head is tilted
 */
const POSES = [
  {face: ['open', 'up', 'merry'], lean: 0.05, size: 1.25},
  {face: ['open', 'up', 'laugh'], lean: 0.04, size: 1.25},
  {face: ['open smile', 'doubt', 'grin'], lean: 0.07, size: 1.2},
  {face: ['open', 'angry', 'laugh'], lean: 0.04, size: 1.14},
  {face: ['open', 'up', 'smile'], lean: -0.07, size: 1.2},
  {face: ['open', 'doubt', 'fang'], lean: 0.06, size: 1.2},
  {face: ['open', 'up', 'smile'], lean: 0.08, size: 1.25},
  {face: ['open', 'up', 'laugh'], lean: 0.05, size: 1.2},
];
const RISE = 80; // how far the head is above the cloth, in units of the figure
const TURNED = [8, 1];
// Shade is on one side, because below a face it looks like dirt.
const ON_BODY = {
  tint: '#ffe6b0',
  way: [0.86, -0.3],
  strong: 0.6,
  wide: 4,
  sides: ['#d8b8d4', '#fff6ea'],
  fall: '#2a0830',
};
const ON_ARMS = {tint: '#ffe6b0', way: [0.7, -0.7], strong: 0.5, wide: 5, shade: '#2a1a5c'};

/** Draws everything but the arms. */
function drawBody({look, place, pose, face}) {
  const [sheet, layer] = [new Canvas(WIDTH, HEIGHT), new Canvas(WIDTH, HEIGHT)];
  const draw = (name) => paintPart(layer, look, place, pose, face, name).moveTo(sheet);
  for (const name of ['aura', 'wings', 'hair', 'cloak', 'head']) draw(name);
  ['eyes', 'brows', 'mouth'].forEach((kind, i) => draw(`${kind}_${face[i]}`));
  paintHairs(layer, look, place, pose, face).moveTo(sheet);
  for (const name of ['fringe', 'hat', 'mantle']) draw(name);
  return sheet;
}
/** Draws an arm that comes from behind the cloth and holds its edge. side: -1 for the left, 1 for the right */
function drawArm({look, place, pose}, side) {
  const joint = side < 0 ? 'free' : 'arm';
  const {x, y} = placesOf(look, place, pose)[joint];
  const hand = [(MIDDLE.x + side * GRIP - x) / place.scale, (MIDDLE.y - 15 - y) / place.scale];
  const elbow = [hand[0] * 0.84, hand[1] - 29];
  const {wide = 24, glove} = look.arms;
  const bare = glove && {...glove, long: 20}; // a long glove would hide the bent sleeve
  const sheet = new Canvas(WIDTH, HEIGHT, {light: ON_BODY});
  const more = {light: ON_ARMS, body: pose.body, hand: 'back', thumb: -side, wide: 1.3 * wide, glove: bare};
  dressedArm(sheet, look, place, {joint, by: [...elbow, ...hand], ...more});
  return sheet;
}

export function leader(clan) {
  const {face, size, lean} = POSES[clan - 1];
  const look = dressed(clan, TURNED, face[2]);
  const {head} = placesOf(look, {x: 0, y: 0, scale: size});
  const place = {x: MIDDLE.x - head.x, y: MIDDLE.y - RISE * size - head.y, scale: size};
  const pose = {turned: TURNED, gaze: [0.3, 0.3], lit: ON_BODY, body: {turn: 0}, head: {turn: lean}, isClose: true};
  const figure = {look, place, pose, face};
  const p = new Picture(WIDTH, HEIGHT);
  const behind = p.cover(`M${-WIDTH} -900H${WIDTH}V0${upperEdge(3)}L${-WIDTH} 0Z`, MIDDLE);
  lay(p, drawBody(figure), behind);
  for (const side of [-1, 1]) {
    const hand = p.cover(circle(side * (GRIP + 8), 24, 38, 56), MIDDLE);
    lay(p, drawArm(figure, side), p.union([behind, hand]));
  }
  return p;
}
