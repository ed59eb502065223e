// Unfinished Whale: its back is missing, and so are its brakes. Evolved, it wears the stop sign as a hat.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {fighter, line, polygon} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {rivets, wood} from '../materials.mjs';
import {BRASS, cog, TEAL, THREAD} from './things.mjs';

const WOOD = '#c88850';
const DARK = '#94563c';
const CREAM = '#ecdcc0';

function stopSign(own) {
  limb(own, [0, 40, 0, 130], [22, 22], DARK);
  const corners = (r) =>
    polygon(Array.from({length: 8}, (_, i) => [0, 1].map((k) => r * Math.sin(i * 0.7854 + 0.3927 + k * 1.5708))));
  wood(own, corners(74), '#b87848');
  const paint = onto(own, corners(70)); // somebody has painted it by hand
  paint(line([-54, -46, 60, -44], 30, 34) + line([-62, -18, 62, -16], 34, 32) + line([-60, 12, 62, 12], 32, 36) + line([-52, 42, 54, 40], 34, 28), '#c83434', 0.94); // prettier-ignore
  paint(line([-44, 4, 0, -4, 46, -2], 20, 26, 16), CREAM);
  rivets(own, [-52, -52, 52, -52], 6, '#9ca0b4');
}

function tail(own) {
  limb(own, [-100, 120, -170, 90, -180, -10], [110, 70, 44], WOOD);
  own('M-180 10C-240 0 -250 -60 -230 -100C-200 -90 -184 -70 -178 -50C-166 -76 -140 -96 -110 -96C-104 -50 -130 0 -180 10Z', DARK, {shadow: 9}); // prettier-ignore
}

/** Where planks are missing, one sees who rows. */
function hold(own, how) {
  own('M-170 60C-160 -60 -60 -120 40 -120V190C-60 196 -170 160 -170 60Z', '#5a1c4c', {shadow: 12});
  cog(own.in({at: [-74, 40], size: 0.7}), {kind: 'grits'}, how);
  for (const points of [[-134, -30, -150, 60, -120, 150], [-20, -110, -30, 40, -16, 180]]) limb(own, points, [24, 28, 24], CREAM); // prettier-ignore
  limb(own, [-150, -6, -90, -90, 20, -120], [26, 32, 32], CREAM);
}

function front(own, {isEvolved, isHurt}) {
  wood(own, 'M-6 -132C120 -150 216 -70 212 50C210 150 130 200 0 196L24 150L-8 110L20 60L-10 10L18 -40L-12 -84Z', WOOD, 14); // prettier-ignore
  own('M14 120C80 140 170 120 212 50C212 150 130 200 0 196L24 150Z', CREAM, {shadow: 5});
  mouth(own, {at: [122, 96], size: 1.1, turn: -0.1, kind: isEvolved ? 'laughs' : 'wails'}, {isHurt});
  eyes(own, {at: [62, -10, 150, -12], r: [46, 38], anger: isEvolved ? 0.3 : -1, brow: THREAD, iris: TEAL}, {isHurt});
  rivets(own, [30, 100, 34, -84, 26, 34], 10, BRASS);
}

/** Where it is, and its sign, which is a hat if it is evolved. */
const POSES = {
  stands: {place: {at: [10, -14], turn: 0.08}, sign: {at: [-50, 146], turn: -0.8, size: 0.86}},
  strikes: {place: {at: [-60, 10], turn: 0.4}, sign: {at: [262, 20], turn: -0.3, size: 1.1}},
  falls: {place: {at: [10, -14], turn: -0.2}, sign: {at: [-50, 166], turn: -1.4, size: 0.86}},
  evolved: {
    stands: {place: {at: [10, 28], turn: -0.24, size: 0.92}, sign: {at: [90, -186], turn: 0.3}},
    strikes: {place: {at: [-70, 10], turn: 0.3, size: 0.92}, sign: {at: [240, -70], turn: 1.2, size: 1.3}},
    falls: {place: {at: [10, 28], turn: -0.3, size: 0.92}, sign: {at: [30, -196], turn: -0.4}},
  },
};

export default fighter((cut, how) => {
  const {isEvolved, strikes} = how;
  const {place, sign} = poseOf(POSES, how);
  const own = cut.in(place);
  if (isEvolved) stopSign(own.in(sign));
  tail(own);
  hold(own, how);
  front(own, how);
  if (!isEvolved) stopSign(own.in(sign));
  limb(own, strikes ? [50, 160, 10, 200, -60, 190] : [50, 160, 44, 196, 0, 220], [60, 52, 24], DARK);
});
