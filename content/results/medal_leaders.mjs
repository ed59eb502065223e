// The leaders behind the medal of a new rank. They look out on its left side, and their fingers hold its rim.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {GRAIN} from '../art/leader_heads/index.mjs';
import {Picture} from '../lib/draw.mjs';
import {forLeaders, leaderOf, paint, WARM} from './busts.mjs';
import {fingers} from './holds.mjs';

/** In pixels. The lower edge is behind the clouds, and the right one behind the medal. */
export const PEEK = [780, 800];
const FACE = {x: 400, y: 376, scale: 1.66};
const LEAN = {body: {turn: -0.16}, head: {turn: 0.1}, gaze: [0.4, 0.1]};
/** The middle of the hand's picture is on the medal's rim, here on the leader's picture. */
export const GRIP = [529, 535];
export const HAND = [200, 200];
const peek = (id) => paint(PEEK, id, {place: FACE, pose: LEAN, face: ['starry', 'up', 'laugh']});
const hand = (id) =>
  paintOn(new Picture(...HAND), {light: WARM, grain: GRAIN, size: 2}, (sheet) => {
    const cut = cutter(sheet, {x: HAND[0] / 2, y: HAND[1] / 2, scale: FACE.scale}, WARM);
    fingers(cut, leaderOf(id, WARM), {turn: -0.3, flip: -1});
  });

export const PICTURES = forLeaders((id) => ({rank_leader: () => peek(id), rank_hand: () => hand(id)}));
