// Two-Tone Wing: she swoops down with her fist first. One wing is of feathers, and one of tin. Evolved, she lands,
// and boxes.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, circle, fighter, GOLD, many} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {BRASS, BRICK, TEAL, THREAD} from './things.mjs';

const SKIN = '#8a4c34';
const person = faceOf(SKIN);
const HAIR = '#ff6a1c';
const WHITE = '#ffffff';

/** Wings grow up from 0, 0. */
function feathers(own) {
  ['#a8b4ff', '#ccd6ff', '#eaf0ff', WHITE].forEach(
    (tone, i) =>
    own('M-16 20C-60 -60 -50 -170 0 -220C46 -170 50 -60 20 20Z', tone, {turn: -1.5 + i * 0.42, size: 1 - i * 0.06 + 0.1, shadow: 8}), // prettier-ignore
  );
}
function plates(own) {
  [BRICK, BRASS, TEAL, BRICK].forEach((tone, i) =>
    own('M-14 20L-44 -160L0 -226L44 -160L14 20Z', tone, {turn: 1.5 - i * 0.42, size: 1 - i * 0.06 + 0.1, shadow: 8}),
  );
  own(circle(0, 0, 34), GOLD, {shadow: 7});
}

function head(own, {isEvolved, isHurt}) {
  own(
    many(12, (i) => circle(4 + Math.cos(i * 0.5236) * 96, -48 + Math.sin(i * 0.5236) * 62, 40)) +
      circle(4, -48, 104, 72),
    HAIR,
    {shadow: 10},
  );
  own('M-82 -30C-66 -70 76 -74 92 -30C104 40 62 90 8 92C-50 90 -94 40 -82 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-50, 38, 74, 34], 20);
  person.mouth(own, {at: [20, 56], size: 0.84, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-30, -8, 54, -12], r: [36, 33], anger: 0.8, brow: THREAD, iris: BRASS}, {isHurt});
  person.nose(own, [16, 20], [16, 12]);
  limb(own, [-92, -50, 4, -82, 102, -54], [24, 26, 24], THREAD);
  for (const x of [-30, 46]) {
    own(circle(x, -82, 32), GOLD, {shadow: 7});
    own(circle(x, -82, 19), '#7af0f4', {shadow: 3});
  }
}

function dress(own) {
  own('M-58 10C-80 80 -76 130 -70 150H76C82 130 84 80 64 10Z', WHITE, {shadow: 11});
  own('M4 10H64C84 80 82 130 76 150H4Z', TEAL, {shadow: 4});
  limb(own, [-74, 132, 80, 132], [26, 26], BRASS);
}

const LEGS = {tone: blend('#2f62e0', '#1c1050', 0.3), shoe: BRICK, wide: 46};
const FISTS = {skin: SKIN, wide: 46, size: 1.2};

/** How far both wings are turned, and her elbows and hands. */
const LANDS = {
  stands: {wings: [0.4, -0.4], rear: [-120, 110, -150, 60], front: [100, 120, 134, 90]},
  strikes: {wings: [-0.2, -1], rear: [-130, 70, -160, 0], front: [130, 90, 220, 40]},
  falls: {wings: [0.1, -0.1], rear: [-130, 50, -170, -10], front: [130, 60, 170, 0]},
};
function lands(all, how) {
  const {wings, rear, front} = poseOf(LANDS, how);
  const cut = how.strikes ? all.in({at: [-80, 0]}) : all;
  const own = how.strikes ? leaning(cut, 0.3) : cut;
  feathers(own.in({at: [-40, 50], turn: wings[0], size: 0.92}));
  plates(own.in({at: [44, 50], turn: wings[1], size: 0.92}));
  legs(cut, LEGS, how, {rear: [-30, 140, -50, 190], front: [36, 130, 90, 160], turns: [0, -0.4]});
  arm(own, [-50, 60, ...rear], {...FISTS, open: how.strikes, sleeve: WHITE});
  dress(own);
  head(own.in({at: [0, -62]}), how);
  arm(own, [54, 60, ...front], {...FISTS, size: how.strikes ? 1.7 : 1.2, sleeve: TEAL});
}

/** Her place, the elbow and hand of her rear arm, her front arm, and how large its fist is. */
const SWOOPS = {
  stands: {
    place: {at: [-10, 0], turn: 0.3},
    rear: [-126, 110, -160, 60],
    front: [40, 70, 110, 110, 150, 90],
    size: 1.5,
  },
  strikes: {place: {at: [-40, 0], turn: 1}, rear: [-110, 96, -120, 160], front: [10, 60, 130, 90, 220, 70], size: 2.2},
  falls: {place: {at: [0, 0], turn: 0}, rear: [-130, 60, -170, 0], front: [50, 70, 130, 50, 160, -20], size: 1.5},
};
function swoops(cut, how) {
  const {place, rear, front, size} = poseOf(SWOOPS, how);
  const own = cut.in(place);
  feathers(own.in({at: [-40, 50], turn: 0.1, size: 0.8}));
  plates(own.in({at: [50, 20], turn: -0.5, size: 0.9}));
  const trailing = {rear: [-26, 140, -50, 186], front: [36, 140, 40, 180], turns: [0.4, 0.2]};
  legs(own, LEGS, {isHurt: how.isHurt}, trailing); // they don't lunge, because she flies
  arm(own, [-50, 60, ...rear], {...FISTS, sleeve: WHITE});
  dress(own);
  head(own.in({at: [6, -70], turn: how.strikes ? -0.5 : -0.14}), how);
  arm(cut, front, {...FISTS, size, sleeve: TEAL});
}

export default fighter((cut, how) => (how.isEvolved ? lands : swoops)(cut, how));
