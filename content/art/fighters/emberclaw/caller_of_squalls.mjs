// Caller of Squalls: she whistles, and the storm comes running, like a dog. Evolved, she rides on it, and it has fetched
// a tree.
import {legs, poseOf} from '../acting.mjs';
import {happyEyes, panting} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, line, many, ring} from '../kit.mjs';
import {arm, fist, leg, limb, restingArm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#b8764c';
const person = faceOf(SKIN);
const HAIR = '#eef0ff';
const YELLOW = '#ffc81f';
const RED = '#f0463c';
const CLOUD = '#7a9af8';
const PUFF = '#b4ccff';

function head(own, how) {
  const {isEvolved} = how;
  own('M-60 -50C-120 -40 -130 20 -156 30C-140 60 -130 60 -120 60C-136 90 -156 100 -156 100C-110 130 -60 110 -30 80Z', HAIR, {shadow: 10}); // prettier-ignore
  own(circle(0, 4, 94, 88), SKIN, {shadow: 9});
  person.cheeks(own, [-44, 40, 80, 36], isEvolved ? 20 : 28);
  person.mouth(
    own,
    {at: isEvolved ? [26, 56] : [50, 54], size: isEvolved ? 0.9 : 0.7, kind: isEvolved ? 'laughs' : 'oh'},
    how,
  );
  person.eyes(own, {at: [-16, -4, 62, -8], r: [33, 30], anger: 0.7, brow: '#8a8ab8', iris: '#2a8af0'}, how);
  person.nose(own, [30, 24], [18, 14]);
  own('M-84 -44C-90 -130 -50 -156 4 -156C70 -156 100 -120 92 -50Z', YELLOW, {shadow: 10});
  own('M-136 -10C-110 -80 90 -100 134 -52C110 -34 60 -36 20 -36C-40 -36 -90 -14 -136 -10Z', YELLOW, {shadow: 9});
}

function coat(own) {
  own('M-50 30H54C80 100 100 160 104 208C40 220 -50 220 -108 208C-96 150 -76 90 -50 30Z', YELLOW, {shadow: 12});
  own(line([-54, 46, 4, 66, 60, 44], 30, 36, 30), RED, {shadow: 6});
}

/** The storm is a dog of clouds that looks to the right. */
function dog(own, how) {
  const shade = blend(CLOUD, '#3a2ca0', 0.35);
  own(circle(-178, 10, 34) + circle(-206, -12, 28), PUFF, {shadow: 8});
  for (const x of [-110, 50]) limb(own, [x, 60, x + 14, 130], [56, 44], shade);
  own(
    many(6, (i) => circle(-140 + i * 40, 20 + (i % 2) * 20, 62)),
    CLOUD,
    {shadow: 12},
  );
  for (const x of [-80, 84]) limb(own, [x, 60, x, 130], [60, 48], PUFF);
  const face = own.in({at: [96, -50]});
  face('M-60 -40C-110 -60 -120 10 -100 50C-70 50 -50 10 -40 -10Z', shade, {shadow: 8});
  face('M-74 0C-80 -80 40 -100 64 -44C110 -50 140 -20 130 14C130 60 60 90 -10 80C-60 74 -74 40 -74 0Z', PUFF, {
    shadow: 12,
  });
  if (how.isHurt) mouth(face, {at: [52, 48], size: 0.84}, how);
  else panting(face, {at: [52, 44], size: how.strikes ? 1.1 : 0.84});
  const both = {at: [-24, -26, 38, -30], r: [28, 26]};
  if (how.strikes) happyEyes(face, both, '#2c2a8a');
  else eyes(face, {...both, anger: -0.2, brow: '#2c2a8a', iris: '#ffd03a'}, how);
  face(circle(112, -8, 28, 22), '#3a2c8a', {shadow: 8});
  face(circle(-40, -70, 34) + circle(0, -84, 36) + circle(34, -66, 28), '#ffffff', {shadow: 6});
}

/** Where she and the dog are, and her arms without their shoulders. */
const CALLS = {
  stands: {
    sheAt: {at: [-116, 0]},
    dogAt: {at: [128, 134], size: 0.8},
    rear: [-140, 112, -96, 146],
    front: [116, 100, 140, 40],
  },
  strikes: {
    sheAt: {at: [-184, 0]},
    dogAt: {at: [140, 112], turn: -0.06, size: 0.94},
    rear: [-130, 60, -140, -10],
    front: [100, 100, 140, 70],
  },
  falls: {
    sheAt: {at: [-76, -10], turn: -0.1},
    dogAt: {at: [150, 118], turn: -0.24, size: 0.8},
    rear: [-120, 80, -150, 10],
    front: [110, 80, 130, 10],
  },
};
/** Her whistle sends the dog. */
function calls(own, how) {
  const {sheAt, dogAt, rear, front} = poseOf(CALLS, how);
  const she = own.in(sheAt);
  legs(she, {tone: YELLOW, shoe: RED}, how);
  coat(she);
  head(she.in({at: [0, -54], turn: -0.08}), how);
  dog(own.in(dogAt), how);
  const look = {sleeve: blend(YELLOW, '#ffffff', 0.2), skin: SKIN};
  const rearArm = how.strikes || how.isHurt ? arm : restingArm;
  rearArm(she, [-48, 70, ...rear], {...look, open: true, flip: -1});
  arm(she, [48, 70, ...front], {...look, open: true});
}

/** The dog carries it in its mouth. */
function tree(own) {
  own(circle(120, -34, 48) + circle(158, 6, 52) + circle(120, 44, 46), '#2fb85a', {shadow: 10});
  own('M-150 -14L128 -21C142 -20 142 20 128 21L-150 38Z', '#c8703c', {shadow: 10});
  own(circle(-150, 12, 17, 27), '#ffd8a8', {shadow: 4});
  for (const r of [19, 9]) own(ring(-150, 12, r, r - 4), '#b8622c', flat);
}

/** Where she, the dog, and its tree are. */
const RIDES = {
  stands: {sheAt: {at: [-116, -68], turn: -0.08}, dogAt: {at: [-34, 100]}, treeAt: {at: [150, 8], turn: -0.08}},
  strikes: {
    sheAt: {at: [-140, -80], turn: 0.2},
    dogAt: {at: [-60, 90], turn: 0.1},
    treeAt: {at: [216, 30], turn: 0.24, size: 1.1},
  },
  falls: {sheAt: {at: [-116, -90], turn: -0.3}, dogAt: {at: [-34, 100]}, treeAt: {at: [160, -20], turn: -0.7}},
};
function rides(own, how) {
  const {sheAt, dogAt, treeAt} = poseOf(RIDES, how);
  const she = own.in({size: 0.84, ...sheAt});
  limb(she, [-44, 70, -150, 60, -170, -20], [46, 44, 40], blend(YELLOW, '#a0402c', 0.25));
  fist(she, {at: [-172, -46], turn: -1.4, skin: SKIN});
  coat(she);
  head(she.in({at: [0, -54]}), how);
  const ridden = own.in({size: 1.02, ...dogAt});
  dog(ridden, how);
  leg(ridden, [-76, -20, -20, 20, -34, 70], {tone: YELLOW, shoe: RED, size: 0.9});
  arm(she, [44, 70, 110, 90, 150, 30], {sleeve: blend(YELLOW, '#ffffff', 0.2), skin: SKIN, open: true});
  tree(ridden.in({size: 0.84, ...treeAt}));
}

export default fighter((cut, how) => (how.isEvolved ? rides : calls)(cut, how));
