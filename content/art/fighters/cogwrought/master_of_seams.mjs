// Master of Seams: she fences with a needle. Evolved, she has sewn a shield that laughs.
import {leaning, legs, poseOf} from '../acting.mjs';
import {glasses} from '../faces.mjs';
import {circle, fighter, flat, line, many, rect} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {BRICK, clothHead, TEAL, THREAD} from './things.mjs';

const SKIN = '#98583c';
const person = faceOf(SKIN);
const HAIR = '#fff8ff';
const STEEL = '#dce8ff';
const TAPE = '#ffe03c';
const ORANGE = '#ff9a2c';
const WOOD = '#f0c080';

/** It points up from 0, 0. */
function needle(own) {
  own('M-13 40C-16 -60 -10 -130 0 -200C10 -130 16 -60 13 40Z', STEEL, {shadow: 8});
  own(circle(0, 44, 24, 46) + circle(0, 44, -10, 30), STEEL, {shadow: 8});
  own(line([0, 44, 30, 84, 76, 64, 64, 10, 110, -30], 16, 18, 18, 18, 16), ORANGE, {shadow: 5});
}

/** A spool as large as her head, with the thread's end. */
function spool(own) {
  own(line([50, 40, 96, 56, 84, 104, 120, 130], 14, 16, 16, 12), ORANGE, {shadow: 5});
  own(rect(-50, -56, 100, 112, 16), ORANGE, {shadow: 9});
  own(
    many(4, (i) => line([-48, -30 + i * 22, 0, -24 + i * 22, 48, -34 + i * 22], 4, 7, 4)),
    '#b8481c',
    flat,
  );
  for (const y of [-64, 64]) own(rect(-68, y - 15, 136, 30, 13), WOOD, {shadow: 7});
}

function head(own, {isEvolved, strikes, isHurt}) {
  for (const turn of [-0.7, 0.7]) own(line([0, 66, 0, -76], 16, 16), BRICK, {at: [6, -140], turn, shadow: 5});
  own(circle(6, -132, 60, 48), HAIR, {shadow: 9});
  own(circle(4, -24, 108, 92), HAIR, {shadow: 9});
  own('M-88 -20C-70 -74 84 -78 98 -20C108 40 60 96 10 98C-46 96 -98 40 -88 -20Z', SKIN, {shadow: 9});
  person.cheeks(own, [-54, 44, 78, 40], 20);
  person.mouth(own, {at: [20, 64], size: 0.76, kind: isEvolved ? 'laughs' : strikes ? 'roars' : 'grits'}, {isHurt});
  const face = {at: [-34, -6, 58, -10], r: [36, 34]};
  person.eyes(
    own,
    {...face, lids: isEvolved ? 0 : 0.4, skin: '#7a3c38', anger: 0.7, brow: HAIR, iris: TEAL, look: [0.7, 0.1]},
    {isHurt},
  );
  glasses(own, face, '#2ce0d0');
  person.nose(own, [16, 28], [18, 15]);
  limb(own, [-96, -48, 0, -86, 106, -52], [28, 32, 28], BRICK);
}

function dress(own) {
  own('M-60 10C-80 80 -110 150 -116 206H120C112 150 86 80 68 10Z', TEAL, {shadow: 12});
  const tape = [-40, 140, -44, 40, 6, 58, 56, 40, 52, 170];
  limb(own, tape, [34, 34, 34, 34, 34], TAPE);
  for (const [x, low] of [[-41, 130], [53, 160]]) own(many(4, (i) => line([x - 14, low - i * 22, x + 2, low - i * 22], 6, 6)), THREAD, flat); // prettier-ignore
}

const ARMS = {sleeve: '#3cd0c4', skin: SKIN, wide: 48, size: 1.1};

/** The elbows and hands, the spool, and the shield. */
const SHIELDS = {
  stands: {
    rear: [-130, 90, -160, 40],
    spoolAt: {at: [-172, -58], turn: -0.14},
    front: [120, 70, 180, 60],
    shield: {at: [110, 140], turn: 0.08},
  },
  strikes: {
    rear: [-140, 50, -180, 0],
    spoolAt: {at: [-196, -98], turn: -0.3},
    front: [130, 60, 200, 60],
    shield: {at: [210, 50], turn: 0.1, size: 1.1},
  },
  falls: {
    rear: [-130, 50, -170, 0],
    spoolAt: {at: [-190, -94], turn: -0.5},
    front: [120, 60, 160, 0],
    shield: {at: [170, 10], turn: 0.5},
  },
};
/** Her shield laughs. */
function shields(own, how) {
  const {rear, spoolAt, front, shield} = poseOf(SHIELDS, how);
  spool(own.in({size: 0.9, ...spoolAt}));
  arm(own, [-56, 60, ...rear], ARMS);
  dress(own);
  head(own.in({at: [-6, -62]}), how);
  arm(own, [50, 60, ...front], ARMS);
  clothHead(own.in({size: 0.84, ...shield}), {kind: 'laughs', anger: 0.3}, {});
}

/** The elbows and hands, and the needle. */
const FENCES = {
  stands: {rear: [-120, 60, -116, 0], front: [90, 110, 130, 100], needleAt: {at: [150, 92], turn: 0.9}},
  strikes: {rear: [-140, 50, -170, -20], front: [130, 70, 200, 20], needleAt: {at: [222, 10], turn: 1.24, size: 1.15}},
  falls: {rear: [-140, 40, -180, -20], front: [130, 60, 160, 0], needleAt: {at: [170, -20], turn: 0.3}},
};
function fences(own, how) {
  const {rear, front, needleAt} = poseOf(FENCES, how);
  arm(own, [-50, 60, ...rear], {...ARMS, open: true});
  dress(own);
  head(own.in({at: [6, -62], turn: 0.08}), how);
  needle(own.in(needleAt));
  arm(own, [56, 60, ...front], ARMS);
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = all.in({at: [strikes ? -110 : isEvolved ? 0 : -70, 0]});
  const stance = isEvolved
    ? {rear: [-46, 180, -56, 190], front: [46, 180, 40, 190]}
    : {rear: [-40, 180, -70, 190], front: [60, 170, 116, 190]};
  legs(cut, {tone: THREAD, shoe: BRICK, wide: 46}, how, stance);
  (isEvolved ? shields : fences)(strikes ? leaning(cut, 0.3) : cut, how);
});
