// Boarding Party: a pirate and her two small mates knock politely, with a flower. Evolved, they have brought a cake.
import {legs, poseOf, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {recruitsHead} from './recruit.mjs';

const COAT = '#7a3cc0';
const BLUE = '#2c54b8';
const PALE = '#f0a878';
const DARK = '#9a5a3c';
const WHITE = '#fffaf4';
const RED = '#e2303c';

const face = 'M-80 -30C-50 -76 74 -80 92 -34C110 30 90 90 24 92C-46 92 -94 40 -80 -30Z';

function lookout(own, how) {
  const person = faceOf(PALE);
  own(circle(-66, 10, 40, 56), '#5a2a34', {shadow: 8});
  own(face, PALE, {shadow: 9});
  person.cheeks(own, [-46, 36, 86, 32]);
  person.mouth(own, {at: [26, 58], size: 0.8, kind: 'laughs'}, how);
  person.eyes(own, {at: [-20, -12, 62, -16], r: [35, 32], anger: 0.5, brow: '#5a2a34'}, how);
  person.nose(own, [28, 18], [26, 18]);
  const hat = onHead(own, how);
  hat('M-150 -50C-120 -60 -100 -90 -90 -130C-40 -176 70 -170 100 -130C110 -100 130 -70 160 -60C100 -20 40 -60 6 -62C-40 -60 -100 -10 -150 -50Z', BLUE, {shadow: 10}); // prettier-ignore
  hat(star(10, -108, 37, 13.5, 4), GOLD, {shadow: 5});
}

function boss(own, how) {
  const person = faceOf(DARK);
  own(circle(0, -22, 106, 84), WHITE, {shadow: 9});
  own(face, DARK, {shadow: 8});
  person.mouth(own, {at: [26, 56], size: 0.74, kind: how.isEvolved || how.strikes ? 'roars' : 'smirks'}, how);
  person.eyes(own, {at: [-22, -8, 62, -12], r: [37, 34], anger: 0.4, brow: '#4a2434'}, how);
  person.nose(own, [26, 20], [19, 15]);
  own('M-106 -36C-100 -140 96 -146 108 -40C60 -80 -50 -76 -106 -36Z', RED, {shadow: 8});
}

function cake(own) {
  own('M-76 0H76V50C40 66 -40 66 -76 50Z', '#ff9ac0', {shadow: 8});
  own('M-50 -50H50V4C30 14 -30 14 -50 4Z', '#ffd25a', {shadow: 7});
  own(line([-74, 4, 0, 16, 74, 4], 20, 24, 20) + line([-48, -48, 0, -40, 48, -48], 18, 22, 18), WHITE, {shadow: 5});
  own(line([0, -60, 0, -86], 16, 16), '#48b0f0', {shadow: 4});
  own('M0 -134C24 -108 16 -88 0 -88C-16 -88 -24 -108 0 -134Z', '#ffb02e', {shadow: 4});
}

/** A large flower. Its stem is held at 0, 0. */
function flower(own) {
  own(line([-4, 34, 0, -40], 13, 13), '#2cae58', {shadow: 5});
  own(star(4, -66, 52, 34, 8), '#ffc928', {shadow: 7});
  own(circle(4, -66, 20), '#f0703c', {shadow: 4});
}

/** A small mate, who stands at 0, 0 and waves, or holds up a flower. drawHead(cut) draws the head. */
function mate(own, {shirt, skin, tall, hasFlower}, drawHead) {
  for (const x of [-24, 20]) boot(own, {at: [x, 0], tone: '#a84a38', size: 0.56});
  own(`M-34 ${-tall}H38C52 -70 54 -40 48 -20H-46C-52 -40 -48 -70 -34 ${-tall}Z`, shirt, {shadow: 8});
  own(line([-44, -62, 0, -56, 48, -62], 12, 12, 12), WHITE, flat);
  drawHead(own.in({at: [2, -tall - 34]}));
  const look = {sleeve: blend(shirt, '#ffffff', 0.14), skin, wide: 24, size: 0.5};
  if (hasFlower) flower(own.in({at: [92, -24 - tall], turn: 0.1}));
  if (hasFlower) arm(own, [36, 20 - tall, 72, 16 - tall, 86, -8 - tall], look);
  else arm(own, [36, 16 - tall, 66, -2 - tall, 74, -34 - tall], {...look, open: true});
}

/** The arm that knocks, or has the cake, and how far its fist or the cake is turned. */
const KNOCKS = {
  stands: {elbow: [130, -20], hand: [178, -70], turn: -0.3, size: 1.2},
  strikes: {elbow: [150, -80], hand: [232, -96], turn: -0.1, size: 2},
  evolved: {
    stands: {elbow: [130, -20], hand: [180, -50], turn: 0.06, size: 1},
    strikes: {elbow: [130, -70], hand: [206, -90], turn: 1.3, size: 1.1},
  },
};

/** Where both mates stand. */
const MATES = {
  stands: {boss: [-98, 240], recruit: [92, 240]},
  strikes: {boss: [-216, 240], recruit: [96, 240]},
  falls: {boss: [-140, 236], recruit: [-30, 236]},
};

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const own = cut.in(strikes ? {turn: 0.3, at: [-90, 10]} : {turn: 0.04, at: [-10, 0]});
  legs(own, {tone: COAT, shoe: '#a84a38', lean: 0.3}, how);
  if (isHurt) raisedArms(own, {sleeve: COAT, skin: PALE});
  own('M-70 -60C-30 -84 50 -84 76 -60C104 20 110 120 104 204C50 220 -50 220 -100 204C-106 110 -100 20 -70 -60Z', COAT, {shadow: 11}); // prettier-ignore
  for (const y of [30, 84, 138]) own(circle(14, y, 13), GOLD, {shadow: 4});
  own('M-82 20C-92 -50 -60 -88 -4 -88C52 -88 84 -50 76 20Z', BLUE, {shadow: 8}); // her shoulders
  limb(own, [-4, -40, -8, -110], [62, 60], PALE);
  lookout(own.in({at: [-8, -136], size: 0.86, turn: isHurt ? -0.12 : 0}), how);
  const {boss: bossAt, recruit: recruitAt} = poseOf(MATES, how);
  const ground = isHurt ? cut.in({turn: 0.5}) : cut; // they catch her
  mate(ground.in({at: bossAt}), {shirt: RED, skin: DARK, tall: 108, hasFlower: true}, (on) =>
    boss(on.in({size: 0.64}), how),
  );
  mate(ground.in({at: recruitAt}), {shirt: '#28a890', skin: '#ffc09c', tall: 84}, (on) =>
    recruitsHead(on.in({size: 0.56}), 'laughs', how),
  );
  if (isHurt) return;
  const {elbow, hand, turn, size} = poseOf(KNOCKS, how);
  limb(own, [64, -50, ...elbow, ...hand], [52, 50, 42], blend(COAT, '#ffffff', 0.12));
  if (isEvolved) cake(own.in({at: hand, turn}).in({at: [8, -74], size: 0.9}));
  fist(own, {at: hand, turn: isEvolved ? turn - 1.5 : turn, skin: PALE, size});
});
