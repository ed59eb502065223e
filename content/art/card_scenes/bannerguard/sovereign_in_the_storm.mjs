// The evolved Sovereign of the Red Banner: a storm catches the banner and the queen, who won't let go of it.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, hand, many, ribbon} from '../kit.mjs';
import {crown, foreArm, fur, neck, queenHead, ROBE, STEEL, upperArm} from './sovereign.mjs';
import {RED as SLEEVE, recruit} from './things.mjs';

const RED = '#d62c3c';
const DEEP = '#7c1232';

/** With its pole. It flies to the left. */
function banner(cut) {
  cut(
    'M330 0C270 -34 210 26 130 0C60 -22 0 18 -130 -20L-84 44L-160 104C-60 122 0 90 70 108C150 128 220 92 336 120Z',
    RED,
    {shadow: 14},
  );
  for (const fold of [
    'M230 4C206 40 206 80 232 106C250 104 268 105 282 108C254 80 254 30 272 -10C258 -10 244 -4 230 4Z',
    'M60 -10C36 26 40 74 62 107C78 110 92 114 106 114C78 80 76 34 100 -6C86 -10 72 -10 60 -10Z',
  ])
    cut(fold, DEEP, {alpha: 0.5, ...flat});
  cut(ribbon(xy([-160, 104, -50, 112, 70, 108, 160, 118, 240, 106, 336, 120]), 8, 12, 12, 12), GOLD, {shadow: 4});
  cut(star(0, 48, 34, 14, 5), '#ffe9b0', {shadow: 6});
  cut(ribbon(xy([330, -16, 342, 120, 344, 300, 330, 580]), 14, 15, 16), '#8a5432', {shadow: 8});
  cut('M0 -28L14 -4L0 12L-14 -4Z', GOLD, {shadow: 4, at: [328, -18], turn: -0.1});
}

/** A soldier who holds on to a foot above him. */
function clinging(cut, skin) {
  recruit(cut, [0, 66], 1, {mood: 'oh', skin, spear: false, look: [0, -1]});
  for (const side of [-1, 1]) {
    cut(ribbon(xy([side * 30, 110, side * 44, 60, side * 12, 0]), 18, 15, 13), SLEEVE, {shadow: 5});
    cut(circle(side * 10, -2, 11), skin, {shadow: 4});
  }
}

/** Her robe, and the feet that look out of it. It hangs down from her neck at 0, 0. */
function robe(cut) {
  for (const [x, turn] of xy([-26, 0.16, 26, -0.1])) {
    const leg = cut.in({at: [x, 130], turn});
    leg(stroke(xy([0, 0, 0, 74]), 24), '#fff8ee', {shadow: 6});
    leg(
      many(3, (i) => stroke(xy([-12, 34 + i * 15, 12, 34 + i * 15]), 7)),
      RED,
      flat,
    );
    leg('M-15 70H15V88C34 90 40 102 38 110H-15Z', '#7a3428', {shadow: 6});
  }
  cut('M-40 -14C-66 30 -80 90 -94 140C-50 164 50 164 94 140C80 90 66 30 40 -14Z', ROBE, {shadow: 12});
  for (const x of [-34, 0, 34])
    cut(ribbon(xy([x * 0.5, 20, x, 80, x * 1.3, 146]), 1, 7, 10), '#6a68cc', {alpha: 0.7, ...flat});
  fur(cut, xy([-92, 140, -40, 156, 40, 156, 92, 140]));
}

/** An arm that holds the pole. */
function reach(cut, shoulder, elbow, at) {
  upperArm(cut, [shoulder, elbow]);
  foreArm(cut, [elbow, [at[0] - 16, at[1] + 8]]);
  hand(cut, 'fist', {skin: STEEL, at, turn: 0.1, size: 1.4, flip: -1});
}

/** Returns the place of her robe. turn: how far the wind has lifted it */
function flying(cut, {isBare, turn}) {
  const look = {gaze: [-0.7, -0.7], mouth: 'cheer', lid: 'wide'};
  const face = queenHead(cut, {at: [212, 188], size: 1.24, turn: -0.16, turned: [7, -2], isWindy: true, look});
  if (!isBare) banner(cut);
  const body = cut.in({at: [184, 264], turn});
  if (!isBare) reach(cut, [200, 256], [262, 212], [340, 166]);
  robe(body);
  if (!isBare) face.behind();
  neck(cut, xy([208, 230, 200, 250, 188, 268]));
  if (!isBare) reach(cut, [194, 288], [268, 300], [342, 250]);
  fur(body, xy([-46, -6, -10, 14, 24, 12, 50, -14]));
  face.front();
  return body;
}

export const inTheStorm = (cut, {isBare}) => {
  flying(cut, {isBare, turn: 0.7});
  crown(cut.in({at: [168, 74], size: 0.86, turn: -0.34}));
};

/** Her army holds on to her, and flies, too. */
export function withHerArmy(cut) {
  const own = cut.in({at: [120, 0]});
  const body = flying(own, {turn: 1.58});
  clinging(body.in({at: [-26, 232], size: 0.8, turn: -0.12}), '#dfa872');
  clinging(body.in({at: [8, 366], size: 0.72, turn: 0.14}), '#ecc394');
  crown(own.in({at: [-76, 168], size: 0.86, turn: -0.5}));
}
