// The leaders behind something large: the champion's card after a battle, or the medal of a new rank. They look out on its
// left side and hold its edge.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {GRAIN} from '../art/leader_heads/index.mjs';
import {Picture} from '../lib/draw.mjs';
import {COOL, forLeaders, leaderOf, paint, WARM} from './busts.mjs';
import {fingers, forearm} from './holds.mjs';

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
    isFurther: true,
    light: WARM,
    face: ['starry', 'up', 'laugh'],
    pose: {body: {turn: -0.16}, head: {turn: -0.06}, gaze: [1.1, -1.1]},
  },
  sad: {light: COOL, face: ['sad', 'sad', 'pout'], pose: {body: {turn: -0.16}, head: {turn: 0.18}}},
};
/** The middle of the hand's picture is on the edge, here on the leader's picture. */
export const GRIP = [571, 526];
export const HAND = [200, 200];
/** After a victory, the champion is the largest. */
const FURTHER = 0.86;
const HOLD = {turn: -0.2, size: 0.86, flip: -1};
const sheetOn = (picture, [x, y], light, draw) =>
  paintOn(picture, {light, grain: GRAIN, size: 2}, (sheet) => draw(cutter(sheet, {x, y, scale: FACE.scale}, light)));
const placeOf = ({isFurther}) =>
  isFurther
    ? {
        x: GRIP[0] + (FACE.x - GRIP[0]) * FURTHER - 34,
        y: GRIP[1] + (FACE.y - GRIP[1]) * FURTHER,
        scale: FACE.scale * FURTHER,
      }
    : FACE;
const peek = (id, mood) =>
  sheetOn(paint(PEEK, id, {place: placeOf(mood), ...mood}), GRIP, mood.light, (own) =>
    forearm(own, leaderOf(id, mood.light)),
  );
const hand = (id) =>
  sheetOn(new Picture(...HAND), HAND.map((side) => side / 2), WARM, (own) => fingers(own, leaderOf(id, WARM), HOLD)); // prettier-ignore

export const PICTURES = forLeaders((id) => ({
  rank_leader: () => peek(id, MOODS.startled),
  title_win: () => peek(id, MOODS.proud),
  title_lose: () => peek(id, MOODS.sad),
  rank_hand: () => hand(id),
}));
