// Unfinished Whale: some of its planks are missing, and it has no brakes yet, which worries it. Evolved, it wears a
// worker's helmet and enjoys the ride.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {rivets, wood} from '../materials.mjs';
import {BRASS} from './things.mjs';

const WOOD = '#d08c50';
const DARK = '#94563c';
const SEAM = '#7a4030';
const CREAM = '#f4e0bc';
const HOLD = '#5c2440';
const FACE = '#4a1420'; // its mouth and brow

/** All of it, from the tail's root at the upper left to the head at the right */
const BODY =
  'M-146 -84C-124 -10 -86 -30 -30 -72C80 -132 214 -74 218 56C220 170 120 226 10 226C-116 226 -206 120 -204 -70Z';
/** Where planks are missing. The gap ends in steps. */
const GAP =
  'M-170 -22L-128 -22L-128 -8L-20 -8L-20 32L6 32L6 72L-22 72L-22 112L-150 112L-150 72L-176 72L-176 32L-160 32Z';
const BELLY =
  'M-206 -10C-176 90 -110 146 -10 148C80 150 160 130 216 84C208 176 112 226 10 226C-116 226 -208 120 -206 -10Z';

function tail(own) {
  limb(own, [-164, -130, -176, -80, -166, 10], [46, 62, 80], DARK);
  wood(own, 'M-150 -72C-196 -56 -266 -92 -270 -190C-222 -196 -188 -168 -176 -134C-160 -176 -120 -206 -66 -198C-66 -132 -100 -82 -150 -72Z', DARK); // prettier-ignore
}

/** Two ribs are seen where planks are missing. */
function gap(own) {
  own(GAP, HOLD, {shadow: 0});
  const paint = onto(own, GAP);
  for (const x of [-116, -54]) {
    paint(line([x + 6, -40, x - 10, 40, x + 16, 130], 28, 30, 28), '#2c0c30', 0.6, 4);
    paint(line([x, -40, x - 16, 40, x + 10, 130], 20, 24, 20), CREAM);
  }
}

function mouth(own, {isEvolved, strikes, isHurt}) {
  if (!strikes && !isHurt) {
    const way = isEvolved ? [56, 70, 84, 110, 140, 118, 214, 74] : [70, 122, 96, 96, 150, 92, 212, 96];
    return own(line(way, 9, 14, 13, 8), FACE, flat);
  }
  const opening = 'M66 96C110 84 170 76 214 60C222 120 190 176 132 178C92 176 64 140 66 96Z';
  own(opening, '#5c1030', flat);
  onto(own, opening)(circle(140, 172, 50, 34), '#ec6a70');
  own(line([56, 94, 110, 84, 170, 76, 218, 58], 8, 12, 12, 8), FACE, flat);
}

function body(own, how) {
  const {isEvolved, isHurt} = how;
  own(BODY, WOOD, {shadow: 14});
  const paint = onto(own, BODY);
  for (const y of [-48, -8, 32, 72, 112]) paint(line([-220, y, 60, y - 5, 230, y + 8], 6, 6), SEAM, 0.8);
  for (const [x, y] of [
    [36, -48],
    [44, 32],
    [30, 72],
  ])
    paint(line([x, y, x + 2, y + 38], 6, 6), SEAM, 0.8);
  gap(own);
  rivets(own, [-2, -28, 26, 52, 0, 92], 8, BRASS);
  own(BELLY, CREAM, {shadow: 7});
  const onBelly = onto(own, BELLY);
  for (const y of [0, 26]) onBelly(line([-190, 50 + y, -110, 150 + y, 10, 176 + y, 150, 156 + y], 3, 7, 7, 3), blend(CREAM, '#a0583c', 0.6), 0.9); // prettier-ignore
  mouth(own, how);
  eyes(own, {at: [112, 4], r: [50], kind: 'painted', look: [0.6, 0], anger: isEvolved ? 0.4 : -0.9, brow: FACE, iris: '#5c2c1c'}, {isHurt}); // prettier-ignore
}

/** A helmet with a lamp */
function helmet(own) {
  own('M-84 6C-84 -92 84 -92 84 6Z', '#ffc82c', {shadow: 10});
  own(line([-100, 8, 0, 0, 112, 10], 22, 26, 20), '#f0a01c', {shadow: 6});
  own(circle(34, -38, 27), SEAM, {shadow: 5});
  own(circle(36, -38, 19), '#fff8c8', {shadow: 0});
}

const POSES = {
  stands: {place: {at: [26, 32], turn: 0.36, size: 0.9}, fin: [20, 160, -10, 206, -66, 224]},
  strikes: {place: {at: [-10, -10], turn: 0.34}, fin: [20, 160, -30, 190, -100, 176]},
  falls: {place: {at: [20, 18], turn: -0.16, size: 0.92}, fin: [30, 160, 60, 214, 116, 226]},
  evolved: {stands: {place: {at: [22, 34], turn: 0.22, size: 0.9}, fin: [20, 160, -20, 200, -80, 196]}},
};

export default fighter((cut, how) => {
  const {place, fin} = poseOf(POSES, how);
  const own = cut.in(place);
  tail(own);
  body(own, how);
  if (how.isEvolved) helmet(own.in({at: [84, -92], turn: 0.12}));
  limb(own, fin, [64, 56, 22], DARK);
});
