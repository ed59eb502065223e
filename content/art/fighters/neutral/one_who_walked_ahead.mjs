// One Who Walked Ahead: he doesn't stop for opponents, he steps over them. Evolved, he has arrived, and it is bright
// there.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, line, many, rect} from '../kit.mjs';
import {arm, leg, restingArm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#a8603c';
const person = faceOf(SKIN, {hasLashes: false});
const COAT = '#d8343c';
const PACK = '#f0782c';
const HAT = '#8a5034';
const SCARF = '#ffd02c';
const WHITE = '#ffffff';

function head(own, {isEvolved, strikes, isHurt}) {
  own('M-100 -50C-130 0 -120 60 -84 76L-50 -40Z', WHITE, {shadow: 8});
  if (isHurt) {
    own(
      many(7, (i) => circle(8 + 92 * Math.cos(2.9 + i * 0.58), -50 + 84 * Math.sin(2.9 + i * 0.58), 36)),
      WHITE,
      {shadow: 8},
    );
  }
  const top = isHurt ? -152 : -90; // a hat in the air shows the whole head
  own(`M-86 -50C-86 ${top} 100 ${top} 102 -50C108 50 60 84 8 84C-52 84 -92 40 -86 -50Z`, SKIN, {shadow: 9});
  person.cheeks(own, [-50, 26, 84, 22]);
  person.mouth(
    own,
    {at: [24, 60], size: isEvolved || strikes ? 0.8 : 0.5, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'oh'},
    {isHurt},
  );
  const look = isEvolved ? {anger: 0} : {anger: null, lids: strikes ? 0 : 0.36, skin: blend(SKIN, '#3a1450', 0.4)};
  person.eyes(own, {at: [-20, -18, 62, -22], r: [35, 32], ...look, brow: WHITE}, {isHurt});
  own(line([26, 34, -20, 34, -74, 66], 30, 40, 8), WHITE, {shadow: 7});
  own(line([26, 34, 72, 32, 120, 58], 30, 40, 8), WHITE, {shadow: 7});
  person.nose(own, [28, 16], [38, 26]);
  const hat = own.in(isHurt ? {at: [-46, -76], turn: -0.34} : {at: [0, -22], turn: isEvolved ? -0.1 : 0.04});
  hat('M-80 -60C-80 -160 -40 -166 10 -150C60 -166 96 -150 94 -60Z', HAT, {shadow: 9});
  hat(line([-82, -66, 8, -76, 96, -66], 34, 34, 34), SCARF, {shadow: 6});
  hat('M-156 -40C-100 -70 120 -76 170 -46C160 -14 110 -22 70 -28C10 -36 -80 -20 -116 -16C-140 -12 -160 -24 -156 -40Z', HAT, {shadow: 10}); // prettier-ignore
}

function pack(own) {
  own(rect(-80, -90, 160, 190, 40), PACK, {shadow: 11});
  own(rect(-86, -96, 172, 80, 34), blend(PACK, '#7a1c3c', 0.3), {shadow: 8});
  own(line([-84, -124, 84, -124], 66, 66), '#2cb0b8', {shadow: 9});
}

function lantern(own) {
  own(line([-30, -50, 0, -90, 30, -50], 12, 14, 12), HAT, {shadow: 6});
  own(rect(-42, -50, 84, 96, 14), '#ffe04a', {shadow: 9});
  own('M2 -34C24 -6 26 26 0 30C-26 26 -22 -6 2 -34Z', '#fffbe0', {shadow: 3});
  own(rect(-54, -64, 108, 26, 10), HAT, {shadow: 7});
  own(rect(-54, 36, 108, 26, 10), HAT, {shadow: 7});
}

const coat = (own) => {
  own('M-70 40C-90 100 -96 130 -90 160H90C96 130 90 90 80 40Z', COAT, {shadow: 11});
};
const headAndScarf = (own, how) => {
  head(own.in({at: [10, -70]}), how);
  own(line([-74, 30, 10, 56, 90, 26], 40, 46, 40), SCARF, {shadow: 9});
};

const LEGS = {tone: '#3c3478', shoe: '#5a78d8', wide: 46, size: 1.4};
const ARMS = {sleeve: COAT, skin: SKIN, wide: 50, size: 1.1};

/** He puts his boot on somebody, or swings his lantern. */
function strike(cut, how) {
  const own = cut.in({at: [-80, 0], turn: how.isEvolved ? 0.18 : -0.2});
  pack(own.in({at: [-104, 60], turn: -0.2, size: 0.86}));
  if (how.isEvolved) legs(cut.in({at: [-70, 0]}), LEGS, how);
  else {
    leg(cut, [-110, 140, -120, 168], LEGS);
    arm(own, [60, 74, 130, 50, 144, -10], {...ARMS, open: true});
  }
  coat(own);
  if (!how.isEvolved) leg(own, [30, 140, 110, 120, 170, 110], {...LEGS, wide: 90, size: 2.7, turn: -1.1});
  headAndScarf(own, how);
  if (!how.isEvolved) return arm(own, [-50, 80, -60, 150, -130, 130], ARMS);
  restingArm(own, [-62, 80, -134, 92, -94, 126], ARMS);
  lantern(own.in({at: [264, 50], turn: -0.9, size: 1.3}));
  arm(own, [70, 80, 130, 90, 180, 40], ARMS);
}

function fall(cut, how) {
  pack(cut.in({at: [-104, 60], turn: -0.14, size: 0.92}));
  if (how.isEvolved) lantern(cut.in({at: [210, -70], turn: 0.7, size: 0.9}));
  legs(cut, LEGS, how);
  raisedArms(cut, ARMS);
  coat(cut);
  headAndScarf(cut, how);
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) return fall(cut, how);
  if (strikes) return strike(cut, how);
  pack(cut.in({at: [-104, 60], turn: -0.14, size: 0.92}));
  leg(cut, [-30, 140, -56, 168], LEGS);
  if (isEvolved) leg(cut, [40, 140, 60, 168], LEGS);
  else arm(cut, [60, 74, 124, 84, 166, 54], ARMS);
  coat(cut);
  if (!isEvolved) leg(cut, [30, 140, 90, 120, 120, 130], {...LEGS, size: 1.8, turn: -0.7});
  headAndScarf(cut, how);
  if (!isEvolved) return arm(cut, [-60, 80, -70, 130, -10, 130], ARMS);
  restingArm(cut, [-62, 80, -134, 92, -94, 126], ARMS);
  lantern(cut.in({at: [206, 66]}));
  arm(cut, [70, 80, 140, 70, 180, 10], {...ARMS, size: 1});
});
