// Hailstone Captain: he shuts one eye and aims at a hat. Evolved, he wears it.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, polygon, xy} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#7c4a34';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#ffffff';
const BLUE = '#2a64e8';
const ICE = '#8ae8ff';
const VIOLET = '#9a58e8';

const hail = (own) => {
  own(polygon(xy([-46, -20, -14, -50, 34, -44, 52, -4, 30, 42, -20, 48, -50, 18])), ICE, {shadow: 9});
  own(polygon(xy([-14, -50, 34, -44, 10, -8, -46, -20])), WHITE, flat);
};

function furHat(own) {
  hail(own.in({at: [0, -152], size: 0.9}));
  own('M-86 -70C-90 -140 90 -140 92 -70Z', BLUE, {shadow: 10});
  own(
    many(6, (i) => circle(-90 + i * 37, -58 - 16 * Math.sin((i * Math.PI) / 5), 32)),
    WHITE,
    {shadow: 8},
  );
}
/** The hat that he has shot. The hailstone is still in it. */
function violetHat(own) {
  hail(own.in({at: [50, -142], size: 0.7, turn: 0.3}));
  own('M-80 -60C-86 -156 92 -156 92 -60Z', VIOLET, {shadow: 9});
  own(line([-78, -82, 4, -100, 90, -84], 22, 24, 22), WHITE, {shadow: 4});
  own(line([-124, -50, 4, -70, 130, -54], 22, 34, 22), blend(VIOLET, '#2a0c60', 0.25), {shadow: 7});
}

function head(own, how) {
  const {isEvolved} = how;
  own(circle(0, 0, 94, 88), SKIN, {shadow: 9});
  beard(own, 'M-96 -10C-90 24 -50 28 -20 30C20 24 70 30 98 -14C116 60 90 130 10 150C-70 140 -110 70 -96 -10Z', WHITE, [10, 0], 9); // prettier-ignore
  person.mouth(
    own,
    {at: [28, 70], size: isEvolved ? 0.95 : 0.66, turn: -0.06, kind: isEvolved || how.strikes ? 'laughs' : 'grits'},
    how,
  );
  beard(own, 'M24 28C0 14 -40 24 -62 52C-30 62 0 56 24 46C50 58 90 52 114 32C90 18 50 18 24 28Z', WHITE, [24, 8], 6);
  if (isEvolved) person.eyes(own, {at: [-22, -16, 60, -20], r: [32, 30], anger: 0.2, brow: WHITE}, how);
  else {
    person.eyes(own, {at: [-26, -12], r: [28], anger: null}, {isHurt: true}); // shut for aiming
    person.eyes(own, {at: [58, -18], r: [36], anger: -0.6, brow: WHITE, look: [0.6, 0.1]}, how);
  }
  person.nose(own, [26, 18], [25, 20]);
  if (isEvolved) violetHat(own);
  else furHat(own);
}

function coat(own, how) {
  legs(own, {tone: BLUE, shoe: '#5c3a80', lean: 0.24}, how);
  own('M-66 30H70C96 90 106 160 106 206C40 220 -50 220 -112 206C-110 160 -96 90 -66 30Z', BLUE, {shadow: 12});
  own(circle(14, 140, 13) + circle(16, 184, 13), GOLD, {shadow: 4});
}
/** Its fork is at the top. */
function sling(own) {
  own(line([0, 90, 0, 10, -46, -40, -50, -92], 30, 30, 26, 22) + line([0, 20, 46, -40, 50, -92], 28, 26, 22), '#d8783c', {shadow: 10}); // prettier-ignore
}

const DARK = blend(BLUE, '#140c50', 0.3);
const PALE = blend(BLUE, '#ffffff', 0.16);
const RUBBER = '#ff5a4a';

function aims(own, how) {
  const he = own.in({at: [-50, 0]});
  coat(he, how);
  limb(he, [50, 84, 120, 90, 190, 60], [52, 48, 42], DARK);
  head(he.in({at: [0, -34], size: 0.98}), how);
  sling(own.in({at: [190, 40], turn: 0.1}));
  own(line([150, -48, 40, 76], 12, 12) + line([250, -44, 40, 92], 12, 12), RUBBER, {shadow: 4});
  hail(own.in({at: [44, 84], size: 0.9}));
  fist(own, {at: [188, 76], turn: -0.1, skin: SKIN});
  limb(he, [-56, 84, -124, 110, -104, 146, -10, 116], [52, 50, 48, 42], PALE);
  fist(he, {at: [36, 104], skin: SKIN, size: 0.95});
}

/** The hailstone has just left, and the rubber is still at it. */
function shoots(own, how) {
  const he = leaning(own.in({at: [-120, 0]}), 0.22, [0, 230]);
  limb(he, [-60, 80, -150, 60, -176, -10], [52, 48, 42], PALE);
  fist(he, {at: [-180, -36], turn: -1.4, skin: SKIN});
  coat(he, how);
  head(he.in({at: [0, -34], size: 0.98}), how);
  he(line([130, -96, 300, -30], 14, 14) + line([216, -76, 300, -30], 14, 14), RUBBER, {shadow: 4});
  hail(he.in({at: [310, -30], size: 1.5}));
  sling(he.in({at: [160, 0], turn: 0.24}));
  limb(he, [50, 84, 100, 90, 140, 50], [52, 48, 42], DARK);
  fist(he, {at: [152, 34], turn: -0.1, skin: SKIN});
}

/** He beats the opponent with the slingshot. */
const TRIUMPHS = {
  stands: {rear: [-150, 80, -166, 0], front: [150, 110, 180, 30], slingAt: {at: [190, -50], turn: 0.2, size: 1.1}},
  strikes: {rear: [-160, 50, -180, -30], front: [150, 60, 200, 20], slingAt: {at: [270, 10], turn: 1.5, size: 1.4}},
  falls: {rear: [-150, 50, -180, -20], front: [150, 60, 180, -10], slingAt: {at: [200, -80], turn: 0.6, size: 1.1}},
};
function triumphs(own, how) {
  const {rear, front, slingAt} = poseOf(TRIUMPHS, how);
  const he = how.strikes ? leaning(own.in({at: [-100, 0]}), 0.26, [0, 230]) : own.in({at: [-20, 0]});
  limb(he, [-60, 80, ...rear], [52, 48, 42], DARK);
  fist(he, {at: [rear[2] - 2, rear[3] - 26], turn: -1.4, skin: SKIN});
  coat(he, how);
  limb(he, [60, 90, ...front], [54, 50, 42], PALE);
  head(he.in({at: [0, -34]}), how);
  sling(he.in(slingAt));
  fist(he, {at: [front[2] + 4, front[3] - 24], turn: -0.2, skin: SKIN, size: 1.05});
}

export default fighter((cut, how) => (how.isEvolved || how.isHurt ? triumphs : how.strikes ? shoots : aims)(cut, how));
