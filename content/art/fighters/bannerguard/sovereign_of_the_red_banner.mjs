// Sovereign of the Red Banner: she kicks the opponent off the stage, and doesn't spill her tea. Evolved, she stirs up a
// storm in the cup.
import {CROWN} from '../../card_scenes/bannerguard/crown.mjs';
import {legs, poseOf, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, polygon, xy} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffc8a8';
const person = faceOf(SKIN);
const CURLS = '#f6f0ff';
const RED = '#e02a3a';
const GLOVE = '#fbf8ff';
const LIDS = '#d49ad0';
const CUP = '#3f9ce8';
const BOOT = '#c02450';
const BREECHES = '#4a64e0';
const LINING = '#7c1440';

function head(own, {isEvolved, isHurt}) {
  own(circle(0, -50, 104, 66), CURLS, {shadow: 9});
  for (const [x, y, r] of [
    [-92, -14, 38],
    [-96, 42, 32],
    [104, -20, 30],
  ])
    own(circle(x, y, r), CURLS, {shadow: 7});
  own('M-78 -40C-50 -76 74 -80 92 -40C112 20 100 92 30 102C-44 100 -94 40 -78 -40Z', SKIN, {shadow: 8});
  person.cheeks(own, [-46, 46, 88, 42]);
  const [at, r] = [[-20, -6, 66, -10], [38, 34]]; // prettier-ignore
  person.eyes(own, {at, r, look: [0.8, 0.35], anger: null, lids: isEvolved ? 0.34 : 0.46, skin: LIDS}, {isHurt});
  own(line([-62, -56, -22, -72, 14, -54], 6, 15, 9) + line([42, -58, 72, -76, 98, -60], 9, 15, 6), '#8a5ca8', flat);
  person.mouth(own, {at: [34, 66], size: 0.66, kind: isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  person.nose(own, [36, 26], [20, 17]);
  const hat = onHead(own, {isHurt});
  hat(polygon(xy([-66, -92, -92, -170, -46, -136, 6, -196, 50, -138, 100, -176, 78, -94])), GOLD, {shadow: 9});
  hat(circle(-92, -170, 15) + circle(6, -196, 18) + circle(100, -176, 15), '#ffe9a0', {shadow: 5});
  hat(circle(6, -122, 20, 24), RED, {shadow: 4});
}

function banner(own) {
  own(line([0, 150, 0, -250], 18, 18), '#c88a3c', {shadow: 6});
  own('M0 -226C-40 -246 -70 -204 -118 -226L-98 -156L-118 -84C-70 -64 -40 -106 0 -86Z', RED, {shadow: 9});
  own(CROWN, GOLD, {at: [-54, -154], size: 0.8, shadow: 4});
  own('M-20 -236L0 -284L20 -236Z', GOLD, {shadow: 5});
}

function cup(own, isStormy) {
  if (isStormy) {
    own('M-16 -30C-40 -60 -60 -90 -66 -130C-80 -160 -90 -190 -84 -214C-30 -240 50 -240 100 -214C100 -170 80 -130 70 -110C60 -80 30 -50 16 -30Z', '#3f9ce8', {shadow: 8}); // prettier-ignore
    own(
      line([-36, -72, 0, -60, 42, -78], 14, 26, 14) +
        line([-62, -124, 0, -104, 70, -130], 18, 32, 18) +
        line([-84, -190, 0, -160, 96, -196], 24, 42, 24),
      '#fffdf6',
      {shadow: 6},
    );
  }
  own(circle(50, 4, 24) + circle(50, 4, -12), CUP, {holes: true, shadow: 6});
  own('M-50 -30H50C50 20 28 40 0 40C-28 40 -50 20 -50 -30Z', CUP, {shadow: 8});
  own(circle(0, -30, 50, 14), '#fff8ea', {shadow: 3});
  own(circle(0, -28, 38, 8), '#a8542c', flat);
}

const body = (own) => {
  own('M-84 20C-50 -10 60 -10 90 20C120 90 130 160 120 206C50 224 -60 224 -116 206C-124 150 -112 80 -84 20Z', RED, {shadow: 11}); // prettier-ignore
  own('M14 10H64C74 80 80 150 78 214L20 218C24 140 20 80 14 10Z', '#fff8f4', {shadow: 5});
  own(
    many(3, (i) => circle(46 + i * 3, 80 + i * 46, 8, 14)),
    '#3a1a4c',
    flat,
  );
  own(line([-84, 32, 0, 52, 92, 30], 44, 50, 44), '#fff8f4', {shadow: 8});
};

/**
 * How she leans, and the arm with her cup, which she empties over the opponent once she has a storm in it.
 */
const POSES = {
  stands: {lean: {at: [10, 0]}, cupArm: {elbow: [136, 84], hand: [152, 22], cupAt: {at: [168, -20], turn: 0.06}}},
  strikes: {
    lean: {turn: -0.3, at: [-40, 0]},
    cupArm: {elbow: [140, 50], hand: [160, -10], cupAt: {at: [176, -52], turn: 0.2}},
  },
  falls: {lean: {}},
  evolved: {
    strikes: {
      lean: {turn: 0.2, at: [-90, 0]},
      cupArm: {elbow: [140, 60], hand: [180, -10], cupAt: {at: [196, 0], turn: 1.2}},
    },
  },
};

export default fighter((cut, how) => {
  const {isEvolved, isHurt, strikes} = how;
  const kicks = strikes && !isEvolved;
  const {lean, cupArm} = poseOf(POSES, how);
  const own = cut.in(lean);
  banner(own.in({at: [-140, 60], turn: -0.04}));
  if (isHurt) {
    raisedArms(own, {sleeve: RED, skin: GLOVE});
    legs(own, {tone: BREECHES, shoe: BOOT}, how);
  } else {
    boot(own, {at: [-56, 240], tone: '#a01c44', turn: kicks ? 0.2 : 0});
    if (!kicks) boot(own, {at: [44, 240], tone: '#a01c44'});
    limb(own, [-80, 40, -130, 70, -146, 50], [60, 54, 46], blend(RED, '#40103c', 0.25));
    fist(own, {at: [-146, 44], turn: -1.6, skin: GLOVE});
  }
  if (kicks) {
    own('M60 90L150 100L176 150L110 216H60Z', LINING, {shadow: 6}); // her coat is open at its side
    limb(own, [60, 160, 166, 112], [78, 70], BREECHES);
    limb(own, [166, 112, 240, 144], [68, 52], BREECHES);
    boot(own, {at: [310, 168], turn: -1.2, size: 1.8, tone: BOOT});
  }
  body(own);
  head(own.in({at: [0, -70], turn: isEvolved ? 0.04 : -0.04}), how);
  if (isHurt) {
    cup(own.in({at: [200, -60], turn: 1.3, size: 0.9}), how.isEvolved);
    return;
  }
  const {elbow, hand, cupAt} = cupArm;
  limb(own, [84, 60, ...elbow, hand[0], hand[1] + 18], [58, 52, 44], blend(RED, '#ffffff', 0.1));
  cup(own.in(cupAt), isEvolved);
  fist(own, {at: hand, turn: -1.2, skin: GLOVE, size: 0.9});
});
