// Rider of the Squall: her horse of clouds goes where it wants, and she is delighted. Evolved, it has become a
// thunderstorm.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, many} from '../kit.mjs';
import {fist, leg, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#e8a878';
const person = faceOf(SKIN);
const HAIR = '#f0482c';
const SUIT = '#ffb01c';
const BOLT = '#ffe03a';

function horsesHead(own, how, [coat, mane]) {
  const {isEvolved} = how;
  own(
    many(5, (i) => circle(-60 - i * 22, -70 + i * 40, 46)),
    mane,
    {shadow: 8},
  );
  own('M-50 -60L-56 -130L-4 -86ZM10 -80L34 -144L62 -74Z', coat, {shadow: 8});
  own('M-80 -20C-80 -84 0 -100 50 -70C110 -40 170 -10 178 40C180 84 130 100 80 86C40 80 0 90 -40 70C-70 50 -80 20 -80 -20Z', coat, {shadow: 12}); // prettier-ignore
  own(circle(150, 24, 9, 12), '#4a3a9a', flat);
  mouth(
    own,
    {at: [104, 66], size: isEvolved ? 0.9 : 0.7, turn: 0.16, kind: isEvolved || how.strikes ? 'roars' : 'grits'},
    how,
  );
  eyes(
    own,
    {
      kind: 'dark',
      at: [-14, -28, 58, -26],
      r: [35, 32],
      anger: isEvolved ? 1 : 0.3,
      brow: '#3a3a9a',
      iris: isEvolved ? BOLT : '#2a8af0',
    },
    how,
  );
  own(circle(-30, -84, 38, 32) + circle(14, -94, 34, 28), mane, {shadow: 8});
}

function ridersHead(own, how) {
  own('M-84 30L-124 10L-92 -20L-120 -60L-76 -66L-80 -116L-34 -94L-6 -134L26 -94L72 -112L70 -66L104 -50L84 0Z', HAIR, {shadow: 10}); // prettier-ignore
  own(circle(0, 6, 86, 80), SKIN, {shadow: 8});
  person.cheeks(own, [-42, 40, 70, 36]);
  person.mouth(own, {at: [22, 50], size: 0.86, kind: 'laughs'}, how);
  person.eyes(own, {at: [-18, 0, 54, -4], r: [29, 27], anger: -0.2, brow: HAIR, iris: '#2a9a5c'}, how);
  person.nose(own, [22, 20], [14, 12]);
  for (const x of [-32, 40]) {
    own(circle(x, -60, 33, 27), GOLD, {shadow: 6});
    own(circle(x, -60, 22, 17), '#5ae0f0', flat);
  }
}

/** The places of the horse, its head and its rider, and its legs that move. */
const POSES = {
  stands: {
    horse: {at: [-30, -6], turn: -0.08},
    neck: {at: [140, -16], turn: 0.06},
    she: {turn: 0.02},
    hind: [-190, 140, -200, 210],
    rear: [160, 130, 170, 196],
    front: [100, 180, 60, 224],
  },
  strikes: {
    horse: {at: [-60, 10], turn: 0.4, size: 0.88},
    neck: {at: [170, -30], turn: -0.1, size: 1.14},
    she: {at: [-90, -120], turn: -0.3},
    hind: [-200, 120, -270, 170],
    rear: [120, 150, 160, 150],
    front: [70, 180, 120, 190],
  },
  falls: {
    horse: {at: [-10, 0], turn: -0.1},
    neck: {at: [130, -30], turn: -0.3},
    she: {at: [-110, -116], turn: -0.5},
    hind: [-190, 140, -200, 210],
    rear: [190, 90, 220, 20],
    front: [130, 170, 200, 130],
  },
  evolved: {stands: {horse: {at: [-30, -6], turn: -0.2}, neck: {at: [140, -16], turn: -0.1}, she: {turn: -0.24}}},
};

/** The rider holds it. In a blow, her horse spits it. */
const bolt = (own) => own('M-150 -150L-70 -160L-104 -84L-50 -90L-170 90L-144 -20L-196 -14Z', BOLT, {shadow: 9});

export default fighter((cut, how) => {
  const {isEvolved} = how;
  const places = poseOf(POSES, how);
  const tones = isEvolved ? ['#7a6af0', '#4a34b0'] : ['#e8f2ff', '#ffffff'];
  const [coat, mane] = tones;
  const shade = blend(coat, '#4a5ac0', 0.4);
  const own = cut.in(places.horse);
  own(circle(-190, 60, 44) + circle(-214, 106, 34), mane, {shadow: 8});
  limb(own, [-110, 110, ...places.hind], [84, 64, 50], shade);
  limb(own, [70, 110, ...places.rear], [80, 62, 48], shade);
  own(
    many(7, (i) => circle(-150 + i * 40, 70 + (i % 2) * 26, 74)),
    coat,
    {shadow: 12},
  );
  limb(own, [-130, 130, -120, 190, -60, 214], [84, 66, 52], coat);
  limb(own, [50, 130, ...places.front], [80, 64, 50], coat);
  const she = own.in({at: [-70, -96], ...places.she});
  if (isEvolved && !how.strikes) bolt(she);
  for (const side of [-1, 1]) {
    limb(
      she,
      [side * 36, 80, side * 120, 66, side * 134, -10],
      [42, 40, 34],
      blend(SUIT, side < 0 ? '#a02c1c' : '#ffffff', 0.2),
    );
    fist(she, {at: [side * 134, -32], turn: -1.5, flip: side, skin: SKIN, size: 0.85});
  }
  she('M-50 60H50L64 170H-64Z', SUIT, {shadow: 10});
  ridersHead(she, how);
  const neck = own.in(places.neck);
  if (isEvolved && how.strikes) bolt(neck.in({at: [290, 20], turn: -1.5}));
  horsesHead(neck, how, tones);
  leg(she, [-40, 146, -62, 184, -56, 220], {tone: blend(SUIT, '#a02c1c', 0.3), shoe: '#c8382c', size: 0.8});
});
