// The leaders behind the medal of a new rank. They look out on its left side, and their fingers hold its rim.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {GRAIN} from '../art/leader_heads/index.mjs';
import {Picture} from '../lib/draw.mjs';
import {forLeaders, leaderOf, paint, WARM} from './busts.mjs';
import {fingers, holdingArm} from './holds.mjs';

/** In pixels. The lower edge is behind the clouds, and the right one behind the medal. */
export const PEEK = [780, 800];
const FACE = {x: 400, y: 376, scale: 1.66};
/** Where the medal's rim passes the hand, in pixels, and the rim's direction there. */
const RIM = {at: [556, 566], turn: -0.44};
const LEAN = {body: {turn: -0.16}, head: {turn: 0.1}, gaze: [0.4, 0.1]};
const hold = {
  at: [(RIM.at[0] - FACE.x) / FACE.scale, (RIM.at[1] - FACE.y) / FACE.scale],
  turn: RIM.turn,
  size: 1.14,
  flip: -1,
};
const peek = (id) =>
  paint(PEEK, id, {
    place: FACE,
    pose: LEAN,
    face: ['starry', 'up', 'laugh'],
    front: (own, leader) => holdingArm(own, leader, [[-40, 150], [-30, 190], [0, 190]], hold), // prettier-ignore
  });
const hand = (id) =>
  paintOn(new Picture(...PEEK), {light: WARM, grain: GRAIN, size: 2}, (sheet) =>
    fingers(cutter(sheet, FACE, WARM), leaderOf(id, WARM), hold),
  );

export const PICTURES = forLeaders((id) => ({rank_leader: () => peek(id), rank_hand: () => hand(id)}));
