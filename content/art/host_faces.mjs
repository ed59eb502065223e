// How leaders at home look at the animal whose tail burns because of them. Positions are those in leader_faces.mjs.
import {blend, circle, xy} from '../lib/draw.mjs';

import {browOf, INK, LINE} from './faces.mjs';
import {layWhite} from './leader_faces.mjs';
import {moved, within} from './paper.mjs';
import {ribbon} from './ribbons.mjs';

const TEETH = '#fff6e4';
const TONGUE = '#f0746c';
const WAIL = 'M-11 -8C-7 -15 8 -16 12 -9C17 3 14 19 2 19C-12 19 -17 5 -11 -8Z';
const GRIMACE = 'M-19 -7C-8 -5 8 -7 18 -12C23 -9 23 2 18 7C8 12 -8 13 -17 9C-23 6 -24 -4 -19 -7Z';
const GRIN = 'M-21 -6C-8 -4 8 -6 20 -12C24 2 16 12 1 12C-13 12 -24 6 -21 -6Z';
const ALL_TEETH = [circle(0, 0, 30), TEETH]; // they fill the mouth
/**
 * By class. lid: how far the upper lid is down; lift: how high the brows are; worry: how much their inner ends are raised;
 * mouth: its opening, and what is inside
 */
const REACTIONS = {
  // "Oops!"
  thorn: {
    lid: 0,
    lift: 3,
    worry: 0.56,
    mouth: [GRIMACE, ALL_TEETH, [ribbon(xy([-24, 0, -12, 3, -4, 1, 5, 2.6, 12, -1, 24, -3]), 1.8, 1.8), LINE]],
  },
  // pulls as hard as she can
  banner: {
    lid: 9,
    lift: -3,
    worry: -0.3,
    mouth: [GRIN, ALL_TEETH, [ribbon(xy([-22, 2, 0, 4, 22, -2]), 2, 2.4, 2), LINE]],
  },
  // can't believe it
  rune: {
    lid: 0,
    lift: 3,
    worry: 0.34,
    mouth: [WAIL, [circle(1, 18, 9, 8), TONGUE], ['M-14 -18H16V-8.4C6 -10.4 -4 -10 -14 -7Z', TEETH]],
  },
};

const WHITE = 'M-17 1C-17 -13 -10 -19 1 -19C13 -19 18 -11 18 1C17 12 9 17 0 17C-10 17 -17 12 -17 1Z';
const LID =
  'M-15 -14C-11 -21 -5 -23.5 2 -23C12 -22.5 18 -17 20.5 -10L28 -12C26 -5 23 -1 18.5 0C18 -11 11 -18.5 1 -18.5C-5 -18.5 -11 -17 -15 -14Z';
const GAZE = [-7.6, 4]; // to the animal, past the dragon
/** An eye, whose outer corner is on the right. lid: how far the upper one is down */
function eye(picture, place, lid, iris, skin) {
  const inside = layWhite(picture, place, WHITE);
  const side = Math.sign(place.sx); // eyes are mirrored, but their highlights aren't
  const [x, y] = [GAZE[0] * side, GAZE[1]];
  inside(circle(x, y, 10.8, 12), blend(iris, '#0c1430', 0.3));
  inside(circle(x, y + 3, 8.2, 7.6), blend(iris, '#e8ff9a', 0.4));
  inside(circle(x, y, 6.8, 8.2), INK);
  inside(circle(x + 3.4 * side, y - 5, 3.6), '#ffffff');
  if (lid) inside(moved('M-24 -40H26V-19C10 -23 -12 -19 -24 -15Z', 0, lid), blend(skin, '#8a3a4a', 0.24));
  picture.fill(moved(LID, 0, lid * 0.5), INK, {place});
}
export function eyes(picture, at, {eye: iris, palette, skin}) {
  const {lid, worry} = REACTIONS[palette];
  const turn = worry * 0.3;
  eye(picture, at([14, -10], {turn, wide: 1.02, tall: 1.04}), lid, iris, skin);
  eye(picture, at([-25, -9], {turn: -turn, wide: -0.82, tall: 1.02}), lid, iris, skin);
}
export function brows(picture, at, leader) {
  const {hair, palette, brow: [thick] = [1]} = leader;
  const {lift, worry} = REACTIONS[palette];
  const shape = browOf(leader);
  const tone = blend(hair, '#20140c', 0.74);
  const tall = 1 + 0.4 * thick;
  picture.fill(shape, tone, {place: at([14, -36 - lift], {turn: worry, wide: 1.2, tall})});
  picture.fill(shape, tone, {place: at([-25, -33 - lift], {turn: -worry, wide: -0.94, tall})});
}
export function mouth(picture, at, {palette}) {
  const place = at([-9, 23], {turn: -0.03, wide: 1.06, tall: 1.06});
  const [opening, ...more] = REACTIONS[palette].mouth;
  picture.fill(opening, LINE, {place});
  const inside = picture.cover(moved(opening, 0, 0, 0, 0.89), place);
  for (const [shape, tone] of more) picture.paint(within(picture.cover(shape, place), inside), tone);
}
