// The leaders behind something large: the champion's card after a battle, or the medal of a new rank. They look out on its
// left side and hold its edge.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat, ribbon} from '../art/card_scenes/kit.mjs';
import {GRAIN} from '../art/leader_heads/index.mjs';
import {blend, Picture, xy} from '../lib/draw.mjs';
import {COOL, forLeaders, leaderOf, paint, WARM} from './busts.mjs';
import {armOf, fingers} from './holds.mjs';

/** In pixels. The lower edge is hidden behind a ribbon or clouds. */
export const PEEK = [780, 800];
const FACE = {x: 400, y: 376, scale: 1.66};
/** Eyes, brows and mouth of somebody who can't believe it. */
const gaping = ({brow: [thick, up, tilt], lips, eyeSize = 1}) => ({
  brow: [thick, up + 9, tilt],
  lips: {at: [14, 68], ...lips, size: 1.55},
  eyeSize: eyeSize * 1.1,
});
const MOODS = {
  startled: {
    light: WARM,
    face: ['wide', 'up', 'oh'],
    changed: gaping,
    pose: {body: {turn: -0.24}, head: {turn: 0.1}, gaze: [1.5, -0.2]},
  },
  proud: {
    light: WARM,
    face: ['starry', 'up', 'laugh'],
    pose: {body: {turn: -0.16}, head: {turn: -0.06}, gaze: [1.1, -1.1]},
  },
  sad: {light: COOL, face: ['sad', 'sad', 'pout'], pose: {body: {turn: -0.16}, head: {turn: 0.18}}},
};
/** The middle of the hand's picture is on the edge, here on the leader's picture. */
export const GRIP = [571, 526];
export const HAND = [200, 200];
const HOLD = {turn: -0.2, size: 0.86, flip: -1};
/** A forearm that rises to the hand, whose palm is behind the thing. */
function arm(own, leader) {
  const {sleeve, wide, cuff, skin} = armOf(leader);
  own('M14 -30C-2 -34 -16 -26 -20 -10C-24 6 -24 20 -22 44H4C6 32 14 28 24 24Z', blend(skin, '#8a3c50', 0.1), {
    shadow: 6,
  });
  own(ribbon(xy([-30, 150, -25, 100, -13, 52]), 2.5 * wide, 2.3 * wide, 1.7 * wide), sleeve, {shadow: 8});
  own(ribbon(xy([-14, 140, -10, 100, 0, 56]), 5, 7, 2), blend(sleeve, '#120a34', 0.4), {...flat, alpha: 0.5});
  const wrist = own.in({at: [-11, 42], turn: 0.26, size: wide / 24});
  wrist('M-25 -6C-10 -10 10 -10 25 -6C28 -1 28 5 25 10C10 6 -10 6 -25 10C-28 5 -28 -1 -25 -6Z', cuff, {shadow: 5});
}
const sheetOn = (picture, [x, y], light, draw) =>
  paintOn(picture, {light, grain: GRAIN, size: 2}, (sheet) => draw(cutter(sheet, {x, y, scale: FACE.scale}, light)));
const peek = (id, mood) =>
  sheetOn(paint(PEEK, id, {place: FACE, ...mood}), GRIP, mood.light, (own) => arm(own, leaderOf(id, mood.light)));
const hand = (id) =>
  sheetOn(new Picture(...HAND), HAND.map((side) => side / 2), WARM, (own) => fingers(own, leaderOf(id, WARM), HOLD)); // prettier-ignore

export const PICTURES = forLeaders((id) => ({
  rank_leader: () => peek(id, MOODS.startled),
  title_win: () => peek(id, MOODS.proud),
  title_lose: () => peek(id, MOODS.sad),
  rank_hand: () => hand(id),
}));
