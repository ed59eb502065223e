// Toymender's Cart: she has room for one more, and the opponent is coming with her. Evolved, she rides on the largest
// passenger.
import {leaning, poseOf} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {circle, fighter, flat, GOLD, line} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {clothHead, TEAL, THREAD, wheels} from './things.mjs';

const SKIN = '#f0a878';
const person = faceOf(SKIN);
const HAIR = '#4a1c3c';
const GREEN = '#3cb044';
const SWEATER = '#ff8a24';
const STEEL = '#cfd6f4';

function head(own, {isEvolved, isHurt}) {
  for (const side of [-1, 1])
    limb(own, [4 + side * 90, 0, 4 + side * 126, 60, 4 + side * 116, 120], [44, 50, 26], HAIR);
  own(circle(4, -16, 114, 98), HAIR, {shadow: 8});
  own('M-90 -30C-80 -70 90 -74 100 -30C114 44 70 94 8 94C-60 94 -102 44 -90 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-56, 38, 80, 34], 26);
  person.mouth(own, {at: [20, 56], size: 0.94, kind: isEvolved ? 'roars' : 'laughs'}, {isHurt});
  person.eyes(own, {at: [-32, -10, 58, -14], r: [39, 36], anger: 0.5, brow: HAIR, iris: '#3ca050'}, {isHurt});
  person.nose(own, [18, 20], [17, 13]);
  own('M-114 -36C-116 -160 120 -164 118 -42C60 -74 -50 -72 -114 -36Z', GREEN, {shadow: 9});
  own(circle(6, -102, 26), GOLD, {shadow: 6});
}

function upperBody(own, how) {
  own('M-70 0C-90 60 -90 110 -80 130H84C94 110 94 60 74 0Z', SWEATER, {shadow: 10});
  head(own.in({at: [2, -80]}), how);
}

function cart(own) {
  own('M-176 70H176L146 176H-146Z', TEAL, {shadow: 13});
  limb(own, [-180, 70, 180, 70], [32, 32], '#ffd45c');
  wheels(own);
}

function bear(own, how) {
  own(circle(-42, -46, 22), '#b85c30', {shadow: 6});
  own(circle(0, 0, 64, 58), '#c86c38', {shadow: 9});
  own(circle(6, 22, 30, 22), '#ffd8a8', {shadow: 4});
  own(circle(10, 12, 13, 9), THREAD, {shadow: 3});
  eyes(own, {kind: 'dark', iris: '#6a3a1c', at: [-20, -14, 24, -16], r: [17, 16], anger: null}, how);
}

function flag(own) {
  limb(own, [0, 90, 0, -120], [20, 20], '#9a4a2c');
  own('M4 -116C50 -140 80 -90 130 -112C120 -80 124 -50 132 -24C84 -4 50 -50 4 -26Z', TEAL, {shadow: 10});
}

/** It is held at 0, 0. */
function spanner(own) {
  own(line([0, 50, 0, -66], 19, 19), STEEL, {shadow: 5});
  own('M-14 -60C-40 -70 -42 -104 -20 -118L-14 -90H14L20 -118C42 -104 40 -70 14 -60Z', STEEL, {shadow: 5});
  own(circle(0, 56, 20), STEEL, {shadow: 5});
  own(circle(0, 56, 8), THREAD, flat);
}

const ARMS = {sleeve: SWEATER, skin: SKIN, wide: 46};

/** The flag, her elbows and hands, and the colossus on which she rides. */
const RIDES = {
  stands: {flagAt: {at: [150, -20], turn: 0.1}, rear: [-130, 60, -140, 0], front: [110, 90, 140, 60], mount: {}},
  strikes: {
    flagAt: {at: [270, 20], turn: 1.2, size: 1.4},
    rear: [-140, 40, -170, -30],
    front: [130, 70, 190, 40],
    mount: {at: [44, -10], turn: 0.4},
  },
  falls: {
    flagAt: {at: [170, -60], turn: 0.6},
    rear: [-140, 30, -170, -40],
    front: [130, 60, 150, 20],
    mount: {turn: 0.2},
  },
};
function rides(all, how) {
  const {flagAt, rear, front, mount} = poseOf(RIDES, how);
  const cut = how.strikes ? all.in({at: [-70, 0]}) : all;
  const own = cut.in({at: [how.strikes ? 30 : 0, -116], turn: how.strikes ? 0.3 : 0, size: 0.74});
  if (!how.strikes) flag(own.in(flagAt));
  arm(own, [-60, 60, ...rear], {...ARMS, size: 1.1, open: true});
  upperBody(own, how);
  if (how.strikes) flag(own.in(flagAt));
  arm(own, [60, 60, ...front], {...ARMS, size: 1.1});
  const kind = how.strikes ? 'roars' : 'laughs';
  clothHead(cut.in({at: [0, 84], size: 1.12}).in(mount), {kind, anger: 0.4}, how);
  wheels(cut.in({at: [0, 70], size: 0.72}));
}

/** The bear, she, her arm, and how large its hand is. */
const GRABS = {
  stands: {friend: {at: [-136, 10]}, she: {turn: 0.1}, hand: [70, 40, 120, 66, 180, 62], size: 1.3},
  strikes: {
    friend: {at: [-150, -20], turn: -0.4},
    she: {at: [30, -10], turn: 0.34},
    hand: [90, 30, 160, 10, 210, 10],
    size: 1.7,
  },
  falls: {
    friend: {at: [-150, -10], turn: -0.4},
    she: {at: [-10, -50], turn: -0.2},
    hand: [50, 10, 120, 60, 176, 56],
    size: 1.2,
  },
};
function grabs(all, how) {
  const {friend, she, hand, size} = poseOf(GRABS, how);
  const cut = how.strikes ? leaning(all.in({at: [-100, 0]}), 0.2, [100, 240]) : all.in({at: [-36, 0]});
  bear(cut.in(friend), how);
  upperBody(cut.in(she), how);
  cart(cut);
  const [x0, y0, x, y] = hand.slice(-4);
  const angle = Math.atan2(y - y0, x - x0);
  spanner(cut.in({at: [x + Math.cos(angle) * 24 * size, y + Math.sin(angle) * 24 * size], turn: angle, size}));
  arm(cut, hand, {...ARMS, wide: 54, size});
}

export default fighter((cut, how) => (how.isEvolved ? rides : grabs)(cut, how));
