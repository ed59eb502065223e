// The leaders beside the medal of a new rank.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {GRAIN} from '../art/leader_heads/index.mjs';
import {Picture} from '../lib/draw.mjs';
import {forLeaders, leaderOf, paint, WARM} from './busts.mjs';
import {fingers, holdingArm} from './holds.mjs';

/** In pixels. The lower edge is behind the stage. */
export const HUG = [780, 760];
const HUGS = {x: 390, y: 376, scale: 1.62};
/** On the medal's rim, at the lower left. */
const RIM = {at: [124, 118], turn: -0.5, size: 1.3, flip: -1};
const hug = (id) =>
  paint(HUG, id, {
    place: HUGS,
    pose: {head: {turn: 0.12}, gaze: [0.5, 0.1]},
    face: ['starry', 'up', 'laugh'],
    front: (own, leader) => holdingArm(own, leader, [[-52, 126], [-48, 172], [0, 178]], RIM), // prettier-ignore
  });
const hugHand = (id) =>
  paintOn(new Picture(...HUG), {light: WARM, grain: GRAIN, size: 2}, (sheet) =>
    fingers(cutter(sheet, HUGS, WARM), leaderOf(id, WARM), RIM),
  );

export const PICTURES = forLeaders((id) => ({rank_leader: () => hug(id), rank_hand: () => hugHand(id)}));
