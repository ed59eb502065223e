// Lantern Spirit: a small flame that has armed itself in the kitchen. Evolved, it sledges at the opponent on its
// shield.
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const FIRE = '#ff9a1c';
const BRIGHT = '#fff0a4';
const STEEL = '#6a90e8';
const WOOD = '#b8642e';

const hand = (own, at) => {
  own(circle(0, 0, 30, 28), '#ffc42e', {at, shadow: 6});
};
const foot = (own, at) => {
  own('M-40 0C-44 -40 0 -50 20 -44C50 -40 60 -20 56 0Z', '#f0641c', {at, shadow: 7});
};

function lid(own) {
  own(circle(0, 0, 92, 100), '#3c58b8', {shadow: 10});
  own(circle(4, -2, 78, 86), STEEL, {shadow: 5});
  own(circle(12, -2, 26, 28), '#3a2a5c', {shadow: 7});
}

function spoon(own) {
  own(line([0, 70, 0, -80], 24, 24), WOOD, {shadow: 6});
  own(circle(0, -118, 46, 56), WOOD, {shadow: 8});
  own(circle(4, -118, 28, 38), blend(WOOD, '#3a1030', 0.4), flat);
}

function spirit(own, {isEvolved, isHurt}) {
  own('M-20 -190C30 -150 100 -130 124 -40C150 60 120 180 20 190C-90 190 -140 80 -120 -30C-100 -110 -20 -130 -20 -190Z', FIRE, {shadow: 11}); // prettier-ignore
  own('M0 -100C70 -90 110 -40 110 20C110 90 70 120 20 120C-40 120 -84 80 -84 20C-84 -40 -50 -90 0 -100Z', BRIGHT, {shadow: 4}); // prettier-ignore
  cheeks(own, [-44, 50, 92, 46], 24);
  mouth(own, {at: [28, 72], size: 0.94, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(
    own,
    {at: [-22, -2, 70, -6], r: [42, 38], anger: isEvolved ? 0.4 : 1, brow: '#d8501c', iris: '#7a44c8'},
    {isHurt},
  );
  own(line([100, -120, 196, -146], 24, 28), '#4a2a4c', {shadow: 6});
  own('M-112 -66C-120 -150 -60 -180 10 -180C80 -180 130 -150 126 -74C60 -110 -50 -104 -112 -66Z', STEEL, {shadow: 10});
  own(line([-118, -60, 0, -102, 132, -70], 28, 32, 28), '#a8c4ff', {shadow: 7});
  own('M-26 -170C-30 -206 0 -210 -6 -250C40 -220 50 -190 40 -170Z', FIRE, {shadow: 7});
}

const sledge = (own) => {
  own('M-180 186C-100 210 120 210 200 176C220 180 214 214 180 226C80 246 -90 246 -160 226C-190 214 -194 190 -180 186Z', STEEL, {shadow: 9}); // prettier-ignore
};

/** The spoon hits. Evolved, the sledge hits first. */
function striking(cut, how) {
  const own = cut.in(how.isEvolved ? {at: [-110, -10], turn: -0.24} : {at: [-60, 10], turn: 0.36});
  if (how.isEvolved) sledge(own.in({at: [20, -20], size: 1.1}));
  foot(own, [how.isEvolved ? -60 : -110, 204]);
  foot(own, [60, 200]);
  limb(own, [-90, 70, -160, 60, -190, 110], [48, 44, 40], FIRE);
  hand(own, [-192, 114]);
  spirit(own.in({size: 0.96}), how);
  spoon(own.in({at: [226, 24], turn: 1.6, size: 1.15}));
  limb(own, [40, 120, 130, 120, 196, 30], [50, 46, 42], '#ffb02e');
  hand(own, [206, 24]);
}

/** The lid and both feet fly. */
function falling(own, how) {
  limb(own, [60, 120, 130, 180, 180, 160], [50, 46, 42], FIRE);
  foot(own.in({at: [176, 160], turn: -1.4}), [0, 30]);
  limb(own, [90, 90, 170, 90, 210, 50], [50, 46, 42], FIRE);
  foot(own.in({at: [206, 56], turn: -1.7}), [0, 30]);
  lid(own.in({at: [-190, 90], turn: -0.5, size: 0.9}));
  limb(own, [-80, 60, -140, 90, -180, 80], [48, 44, 40], FIRE);
  hand(own, [-184, 80]);
  spirit(own.in({size: 0.94}), how);
  spoon(own.in({at: [176, -70], turn: 0.6, size: 0.9}));
  limb(own, [100, 40, 160, 20, 172, -40], [48, 44, 40], '#ffb02e');
  hand(own, [174, -48]);
}

function guards(cut, how) {
  const own = cut.in({turn: 0.05, at: [-20, 0]});
  foot(own, [-64, 240]);
  foot(own, [46, 240]);
  limb(own, [-90, 100, -160, 80, -166, 20], [48, 44, 40], FIRE);
  spoon(own.in({at: [-176, 0], turn: -0.3}));
  hand(own, [-168, 20]);
  spirit(own.in({at: [0, 32]}), how);
  lid(own.in({at: [156, 148], turn: 0.1, size: 0.92}));
}

function sledges(cut, how) {
  const own = cut.in({turn: 0.16});
  own('M-220 206C-230 150 -180 150 -160 176C-150 140 -100 140 -90 180H-40V220H-190Z', '#e8f0ff', {shadow: 8});
  sledge(own);
  foot(own, [-60, 200]);
  foot(own, [60, 200]);
  limb(own, [-90, 70, -160, 50, -176, -10], [48, 44, 40], FIRE);
  spoon(own.in({at: [-186, -30], turn: -0.3}));
  hand(own, [-178, -12]);
  spirit(own.in({at: [0, 0], turn: -0.06, size: 0.96}), how);
  limb(own, [100, 60, 160, 60, 194, 20], [48, 44, 40], '#ffb02e');
  hand(own, [198, 14]);
}

export default fighter((own, how) => {
  if (how.strikes) striking(own, how);
  else if (how.isHurt) falling(own, how);
  else if (how.isEvolved) sledges(own, how);
  else guards(own, how);
});
