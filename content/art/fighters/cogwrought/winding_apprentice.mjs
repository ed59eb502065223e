// Winding Apprentice: she is about to wind up the opponent. Evolved, she is so tall that she has wound up the moon.
import {onto} from '../../leader_heads/faces.mjs';
import {leaning, legs, poseOf} from '../acting.mjs';
import {brush, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {BRICK, key, TEAL} from './things.mjs';

const SKIN = '#ffc8a0';
const person = faceOf(SKIN);
const HAIR = '#9a50f0';
const BLUE = '#2f62d8';
const WHITE = '#ffffff';

function goggles(own) {
  limb(own, [-100, -50, 0, -84, 108, -54], [26, 28, 26], '#6a2c40');
  for (const x of [-34, 54]) {
    own(circle(x, -84, 38), GOLD, {shadow: 8});
    own(circle(x, -84, 24), '#7af0f4', {shadow: 3});
  }
}

/** It hangs from 0, 0, and ends in a ribbon. */
function braid(own) {
  own('M6 96C-12 120 -10 136 2 150C8 140 14 140 20 148C32 134 34 116 26 94Z', HAIR, {shadow: 6});
  for (const [x, y, r] of [
    [22, 80, 23],
    [24, 50, 27],
    [18, 16, 30],
  ]) {
    const lock = circle(x, y, r, r * 0.86);
    own(lock, HAIR, {shadow: 6});
    onto(own, lock)(line([x - r, y - r * 0.4, x, y + r * 0.1, x + r * 0.4, y + r * 0.8], 1, 7, 2), '#5c1c9c', 0.6);
  }
  own(line([4, 100, 30, 98], 15, 15), BRICK, {shadow: 4});
}

function head(own, {isEvolved, strikes, isHurt}) {
  for (const side of [-1, 1]) braid(own.in({at: [4 + side * 104, 0], flip: side}));
  own(circle(2, -22, 116, 104), HAIR, {shadow: 10});
  own('M-92 -30C-80 -70 90 -74 102 -30C116 40 76 92 8 92C-62 92 -104 42 -92 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-58, 40, 82, 36], 24);
  person.mouth(own, {at: [20, 56], size: 0.86, kind: isEvolved ? 'laughs' : strikes ? 'roars' : 'smirks'}, {isHurt});
  person.eyes(
    own,
    {
      at: [-32, -8, 58, -12],
      r: [38, 35],
      lids: isEvolved ? 0 : 0.3,
      skin: '#e89080',
      anger: isEvolved ? 0.2 : 0.6,
      brow: '#6a2cb0',
      iris: TEAL,
    },
    {isHurt},
  );
  person.nose(own, [18, 20], [15, 12]);
  goggles(own);
}

/** It has a key in its front, as a toy has. */
function moon(own, how) {
  const shape = circle(0, 0, 96);
  own(shape, '#f8e08c', {shadow: 12});
  const paint = onto(own, shape);
  paint(line([-84, -50, -78, 40, -20, 90, 60, 80], 14, 50, 50, 14), '#c47c5c', 0.6, 10);
  for (const [x, y, r] of [
    [-52, -30, 20],
    [-26, 52, 25],
    [52, 46, 17],
    [-66, 26, 11],
    [12, -66, 14],
  ]) {
    paint(circle(x, y, r, r * 0.9), '#c8944c', 0.8);
    paint(circle(x - r * 0.16, y + r * 0.2, r * 0.76, r * 0.66), '#ecc870');
  }
  paint(circle(14, 0, 22), '#5c3048');
  key(own.in({at: [14, 2], turn: how.isHurt ? 1.2 : 0.5, size: 0.86}), 74);
}

function body(own) {
  own('M-50 0C-90 30 -84 130 -76 172H78C86 130 92 30 56 0Z', WHITE, {shadow: 11});
  own('M-46 10H-22V66H30V10H54L60 90L80 174H-78L-54 90Z', BLUE, {shadow: 7});
  brush(own)(line([-30, 100, -36, 150], 6, 10), '#9cc4ff', 5, 0.6);
}

const ARMS = {sleeve: WHITE, skin: SKIN, wide: 44, size: 1.1};

/** Her elbows and hands, and the moon. */
const LIFTS = {
  stands: {rear: [-130, 50, -140, -10], front: [60, 150, 110, 180], load: {at: [140, 76]}},
  strikes: {rear: [-140, 40, -170, -30], front: [110, 110, 160, 90], load: {at: [220, 20], turn: 0.3, size: 1.2}},
  falls: {rear: [-140, 40, -170, -30], front: [110, 110, 140, 80], load: {at: [170, 10], turn: 0.4}},
};
/** She throws the moon. */
function lifts(own, how) {
  const {rear, front, load} = poseOf(LIFTS, how);
  arm(own, [-60, 60, ...rear], ARMS);
  body(own);
  head(own.in({at: [0, -86], turn: -0.08}), how);
  arm(own, [56, 70, ...front], {...ARMS, flip: -1});
  moon(own.in(load), how);
}

/** Her elbows and hands, the key, and how far it is turned if both hands hold it. */
const WINDS = {
  stands: {rear: [-40, 130, 50, 130], front: [100, 120, 130, 70], keyAt: {at: [76, 166], turn: 0.5}, holds: 0.5},
  strikes: {rear: [-10, 130, 80, 64], front: [100, 110, 150, 42], keyAt: {at: [88, 66], turn: 1.2}, holds: 1.2},
  falls: {rear: [-140, 40, -170, -20], front: [96, 96, 140, 64], keyAt: {at: [122, 116], turn: 0.5}},
};
function winds(own, how) {
  const {rear, front, keyAt, holds} = poseOf(WINDS, how);
  body(own);
  head(own.in({at: [10, -86], turn: 0.08}), how);
  key(own.in({size: 1.2, ...keyAt}), 160);
  arm(own, [-56, 70, ...rear], {...ARMS, holds});
  arm(own, [56, 60, ...front], {...ARMS, holds: keyAt.turn});
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = all.in({at: [strikes ? -110 : -50, 0]});
  legs(cut, {tone: BLUE, shoe: BRICK, wide: 50}, how);
  (isEvolved ? lifts : winds)(strikes ? leaning(cut, 0.28) : cut, how);
});
