// Submarine Number Nine: it dives into the fight, and its captain shows it where. Evolved, it surfaces, and a cogwheel
// has joined the crew.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {brush, circle, fighter, flat, GOLD, line, many, rect} from '../kit.mjs';
import {arm, limb, pointingHand} from '../limbs.mjs';
import {tin} from '../materials.mjs';
import {faceOf} from '../people.mjs';
import {BRASS, BRICK, cog, THREAD} from './things.mjs';

const SKIN = '#ffc49c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#a84424';
const NAVY = '#2f5ad8';
const RED = '#ff4a34';
const CREAM = '#fff0d4';

function captain(own, {isEvolved, isHurt}) {
  own('M-104 70C-130 -60 -80 -90 4 -90C90 -90 136 -60 112 70Z', HAIR, {shadow: 8});
  own('M-86 -30C-66 -70 80 -74 96 -30C108 44 70 92 8 92C-56 92 -98 44 -86 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-52, 38, 78, 34], 22);
  person.mouth(own, {at: [20, 56], size: 0.86, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-30, -8, 56, -12], r: [37, 34], anger: 0.6, brow: HAIR}, {isHurt});
  person.nose(own, [17, 20], [15, 12]);
  own('M-112 -56C-140 -160 140 -166 120 -60Z', NAVY, {shadow: 9});
  limb(own, [-100, -54, 10, -68, 134, -46], [28, 32, 26], GOLD);
}

function propeller(own) {
  for (const turn of [0.2, 3.34]) own('M-20 0C-40 -50 -30 -100 10 -104C36 -80 30 -30 16 0Z', BRASS, {turn, shadow: 8});
  own(circle(0, 0, 26), THREAD, {shadow: 5});
}

function hull(own, {isEvolved, strikes, isHurt}) {
  propeller(own.in({at: [-200, 90]}));
  own('M-76 20L-64 -40H84L96 20Z', BRICK, {shadow: 8});
  tin(own, 'M-204 90C-160 10 -70 -12 20 -12C130 -12 206 30 210 96C204 164 120 196 20 196C-80 196 -160 170 -204 90Z', RED, 14); // prettier-ignore
  own('M-178 124C-80 150 120 156 208 108C196 168 116 196 20 196C-70 196 -136 176 -178 124Z', CREAM, {shadow: 5});
  brush(own)(line([-130, 50, -70, 18, 10, 10], 5, 16, 5), '#ffd8b0', 6, 0.8);
  own(rect(-136, 40, 88, 88, 20), CREAM, {shadow: 6});
  // It is number nine. Dots, as on dice, can be read on both sides of the stage, but a digit would be mirrored for the opponent.
  own(
    many(9, (i) => circle(-116 + (i % 3) * 24, 60 + Math.floor(i / 3) * 24, 8.6)),
    THREAD,
    flat,
  );
  mouth(own, {at: [88, 142], size: 0.84, kind: isEvolved ? 'laughs' : strikes ? 'roars' : 'grits'}, {isHurt});
  for (const [x, r] of [[46, 50], [144, 46]]) own(circle(x, 66, r, r * 1.08), GOLD, {shadow: 7}); // prettier-ignore
  eyes(own, {kind: 'lamp', at: [46, 66, 144, 66], r: [37, 34], anger: 0.8, brow: THREAD, iris: '#ffe06c'}, {isHurt});
}

const ARMS = {sleeve: NAVY, skin: SKIN, wide: 42};

/** The boat, the cogwheel, and the captain's elbow and hand. */
const SURFACES = {
  stands: {boat: {at: [0, 12], turn: -0.16}, mate: {at: [-132, -34]}, hand: [110, -40, 130, -90]},
  strikes: {boat: {at: [-50, 30], turn: 0.36}, mate: {at: [226, 40], turn: 0.6, size: 0.9}, hand: [130, -60, 180, -80]},
  falls: {boat: {at: [0, 12], turn: -0.1}, mate: {at: [-140, -50], turn: -0.4}, hand: [130, -60, 150, -120]},
};
/** The cogwheel is her mate, and also her saw. */
function surfaces(cut, how) {
  const {boat, mate, hand} = poseOf(SURFACES, how);
  const own = cut.in({size: 0.98, ...boat});
  const saw = () => cog(own.in({size: 0.66, ...mate}), {}, how);
  if (!how.strikes) saw();
  crew(own, how, () => arm(own, [60, -40, ...hand], {...ARMS, size: how.strikes ? 1.5 : 1}));
  hull(own, how);
  if (how.strikes) saw();
}

/** The boat, and the captain in it. */
const DIVES = {
  stands: {boat: {at: [0, 10], turn: 0.08}, place: {at: [4, 0]}},
  strikes: {boat: {at: [30, 30], turn: 0.5}, place: {at: [20, 0], turn: 0.1}},
  falls: {boat: {at: [0, 10], turn: 0}, place: {at: [-30, -16], turn: -0.35}},
};
function dives(cut, how) {
  const {boat, place} = poseOf(DIVES, how);
  const own = cut.in({size: 0.98, ...boat});
  const put = own.in(place);
  crew(put, how, () => {
    if (how.strikes) return arm(put, [50, -40, 130, -40, 190, -70], {...ARMS, size: 1.5});
    limb(put, [50, -40, 100, -26, 130, -40], [42, 40, 36], NAVY);
    pointingHand(put, {at: [150, -48], turn: -0.1, size: 0.9, skin: SKIN});
  });
  hull(own, how);
}
function crew(own, how, drawArm) {
  drawArm();
  own('M-50 -70H60V20H-50Z', NAVY, {shadow: 8});
  captain(own.in({at: [0, -126], size: 0.82}), how);
}

export default fighter((cut, how) => (how.isEvolved ? surfaces : dives)(cut, how));
