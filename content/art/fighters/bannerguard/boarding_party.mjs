// Boarding Party: three pirates in one coat knock politely. Evolved, they have brought a cake.
import {flyingArms, legs, poseOf} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, of, star} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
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
  of(own, 'hair');
  own(circle(-66, 10, 40, 56), '#5a2a34', {shadow: 8});
  of(own, 'skin');
  own(face, PALE, {shadow: 9});
  person.cheeks(own, [-46, 36, 86, 32]);
  person.mouth(own, {at: [26, 58], size: 0.8, kind: 'laughs'}, how);
  person.eyes(own, {at: [-20, -12, 62, -16], r: [35, 32], anger: 0.5, brow: '#5a2a34'}, how);
  person.nose(own, [28, 18], [26, 18]);
  const hat = onHead(own, how);
  of(hat, 'paper');
  hat('M-150 -50C-120 -60 -100 -90 -90 -130C-40 -176 70 -170 100 -130C110 -100 130 -70 160 -60C100 -20 40 -60 6 -62C-40 -60 -100 -10 -150 -50Z', BLUE, {shadow: 10}); // prettier-ignore
  hat(star(10, -108, 37, 13.5, 4), GOLD, {shadow: 5});
}

function boss(own, how) {
  const person = faceOf(DARK);
  of(own, 'hair');
  own(circle(0, 6, 106, 104), WHITE, {shadow: 9});
  of(own, 'skin');
  own(face, DARK, {shadow: 8});
  person.mouth(own, {at: [26, 56], size: 0.74, kind: how.isEvolved || how.strikes ? 'roars' : 'smirks'}, how);
  person.eyes(own, {at: [-22, -8], r: [37], anger: 0.7, brow: '#4a2434'}, how);
  of(own, 'paper');
  own(line([-70, -60, 60, -10, 104, 10], 9, 11, 9), INK, flat);
  own(circle(62, -10, 38, 36), '#3a2450', {shadow: 6});
  person.nose(own, [26, 20], [19, 15]);
  of(own, 'paper');
  own('M-106 -36C-100 -140 96 -146 108 -40C60 -80 -50 -76 -106 -36Z', RED, {shadow: 8});
}

function cake(own) {
  of(own, 'paper');
  own('M-76 0H76V50C40 66 -40 66 -76 50Z', '#ff9ac0', {shadow: 8});
  own('M-50 -50H50V4C30 14 -30 14 -50 4Z', '#ffd25a', {shadow: 7});
  own(line([-74, 4, 0, 16, 74, 4], 20, 24, 20) + line([-48, -48, 0, -40, 48, -48], 18, 22, 18), WHITE, {shadow: 5});
  own(line([0, -60, 0, -86], 16, 16), '#48b0f0', {shadow: 4});
  own('M0 -134C24 -108 16 -88 0 -88C-16 -88 -24 -108 0 -134Z', '#ffb02e', {shadow: 4});
}

/** The arm that knocks, or has the cake, and how far its fist or the cake is turned. */
const KNOCKS = {
  stands: {elbow: [130, -20], hand: [178, -70], turn: -0.3, size: 1.2},
  strikes: {elbow: [150, -50], hand: [238, -20], turn: -0.1, size: 2},
  evolved: {
    stands: {elbow: [130, -20], hand: [180, -50], turn: 0.06, size: 1},
    strikes: {elbow: [130, -40], hand: [206, -40], turn: 1.3, size: 1.1},
  },
};

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const own = cut.in(strikes ? {turn: 0.3, at: [-90, 10]} : {turn: 0.07, at: [-20, 0]});
  legs(own, {tone: COAT, shoe: '#a84a38', lean: 0.3}, how);
  if (isHurt) flyingArms(own, {sleeve: COAT, skin: PALE});
  else {
    limb(own, [-70, -10, -140, 40, -110, 96], [56, 52, 44], blend(COAT, '#1c0c40', 0.25));
    fist(own, {at: [-100, 108], turn: 0.8, skin: PALE});
  }
  of(own, 'paper');
  own('M-70 -60C-30 -84 50 -84 76 -60C110 20 116 120 110 204C50 224 -60 224 -112 204C-116 110 -104 20 -70 -60Z', COAT, {shadow: 11}); // prettier-ignore
  own('M10 -70L60 -64C80 20 100 120 90 212L-6 216C-26 120 -20 20 10 -70Z', '#2e1a54', {shadow: 4});
  lookout(own.in({at: [-8, isHurt ? -160 : -136], size: 0.86, turn: isHurt ? -0.3 : 0}), how);
  recruitsHead(own.in({at: [56, 160], size: 0.62, turn: 0.1}), isEvolved || strikes ? 'laughs' : 'oh', how);
  boss(own.in({at: [54, 40], size: 0.8, turn: isHurt ? 0.3 : 0.06}), how);
  if (isHurt) return;
  const {elbow, hand, turn, size} = poseOf(KNOCKS, how);
  limb(own, [64, -50, ...elbow, ...hand], [52, 50, 42], blend(COAT, '#ffffff', 0.12));
  if (isEvolved) cake(own.in({at: hand, turn}).in({at: [8, -74], size: 0.9}));
  fist(own, {at: hand, turn: isEvolved ? turn - 1.5 : turn, skin: PALE, size});
});
