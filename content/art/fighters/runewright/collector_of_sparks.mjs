// Collector of Sparks: he holds the jar as far from himself as he can, towards the opponent. Evolved, the spark is out,
// and his hair and beard burn.
import {legs, raisedArms} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, rect, star} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';
import {fire} from '../things.mjs';

const SKIN = '#ffc498';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#e8402c';
const GLOVE = '#ffc22a';
const ROBE = '#12a096';

function spark(own, how) {
  own(star(0, 0, 64, 42, 9), '#fff08a', {shadow: 5});
  eyes(own, {at: [-12, -6, 20, -8], r: [14, 13], anger: 1}, how);
  mouth(own, {at: [6, 20], size: 0.36, kind: 'roars'}, how);
}

/** A jar with a spark in it, if there is a `how`. Else its lid is off. */
function jar(own, how) {
  own('M-70 -66C-84 -50 -88 60 -76 84C-60 96 60 96 76 84C88 60 84 -50 70 -66Z', '#ff9a2a', {shadow: 12});
  own(rect(-72, -44, 16, 112, 8), '#ffe6b0', flat);
  if (!how) {
    own(circle(0, -72, 78, 26), '#ffe6b0', {shadow: 6});
    own(circle(0, -74, 60, 16), '#a84a1c', flat);
    return;
  }
  spark(own.in({at: [8, 14]}), how);
  own(rect(-66, -104, 132, 44, 12), '#a8603c', {shadow: 8});
}

const SPIKES = [[-104, 10, -1.5], [-110, -40, -1.1], [-84, -86, -0.7], [-36, -112, -0.3], [20, -116, 0.1], [70, -92, 0.55]]; // prettier-ignore

function head(own, how) {
  const {isEvolved, strikes} = how;
  const isWild = isEvolved || strikes;
  if (isEvolved) {
    for (const [x, y, turn] of SPIKES) fire(own, {at: [x * 0.72, y * 0.6], turn: turn * 0.8, size: 1.6});
  } else
    for (const [x, y, turn] of SPIKES)
      own.in({at: [x * 0.8, y * 0.8], turn})('M-42 26L0 -70L42 26Z', HAIR, {shadow: 8});
  own(circle(0, 0, 98, 92), SKIN, {shadow: 9});
  person.cheeks(own, [-52, 26, 82, 22]);
  beard(own, 'M-94 14C-50 40 -30 30 10 34C50 30 80 30 98 6L104 66L78 70L84 118L46 106L24 156L-6 112L-44 128L-46 84L-86 76Z', isEvolved ? '#ff8a1a' : HAIR, [10, 0], 9); // prettier-ignore
  if (isEvolved) for (const x of [-50, 76]) fire(own, {at: [x, 116], size: 0.9, turn: x / 200});
  person.mouth(own, {at: [26, 72], size: isWild ? 0.95 : 0.72, turn: -0.06, kind: isWild ? 'laughs' : 'grits'}, how);
  if (isWild)
    person.eyes(own, {at: [-24, -18, 60, -22], r: [34, 32], anger: 0.3, brow: '#a01c2c', iris: '#12a096'}, how);
  else {
    person.eyes(own, {at: [-28, -14], r: [32], anger: null}, {isHurt: true}); // he doesn't dare to look with both
    person.eyes(own, {at: [56, -20], r: [34], anger: -1, brow: '#a01c2c', iris: '#12a096'}, how);
  }
  person.nose(own, [22, 16], [26, 20]);
}

const SHOE = '#a8486c';
const robe = (own) => own('M-56 40H58C90 110 100 160 104 204C40 218 -50 218 -110 204C-100 140 -80 90 -56 40Z', ROBE, {shadow: 12}); // prettier-ignore
const SLEEVE = blend(ROBE, '#ffffff', 0.16);

function keepsAway(own, how) {
  const {isEvolved} = how;
  boot(own, {at: [-64, 236], tone: '#8a3a5c'});
  boot(own, {at: [34, 240], tone: SHOE});
  robe(own);
  limb(own, [-46, 80, -112, 90, -112, isEvolved ? 0 : 150], [50, 48, 44], blend(ROBE, '#04304a', 0.3));
  fist(own, {at: [-112, isEvolved ? -20 : 160], turn: isEvolved ? -1.4 : 1.4, skin: GLOVE, size: 1.05});
  head(own.in({at: [-14, -60], turn: isEvolved ? 0 : -0.12}), how);
  limb(own, [44, 92, 100, 120, 150, 90], [50, 48, 42], SLEEVE);
  if (isEvolved) {
    spark(own.in({at: [210, -34], size: 1.5, turn: 0.1}), how);
    palm(own, {at: [194, 74], turn: 0.2, skin: GLOVE, size: 1.05});
    return;
  }
  jar(own.in({at: [218, 60], turn: 0.07, size: 0.94}), how);
  fist(own, {at: [162, 88], skin: GLOVE, size: 1.15});
}

/** The jar opens, or he throws the spark that he has caught. */
function letsGo(own, how) {
  const {isEvolved} = how;
  legs(own, {tone: ROBE, shoe: SHOE, lean: 0.3}, how);
  arm(own, [-46, 80, -120, 80, -160, 20], {sleeve: blend(ROBE, '#04304a', 0.3), skin: GLOVE, open: true});
  robe(own);
  head(own.in({at: [-4, -60], turn: -0.14}), how);
  if (!isEvolved) jar(own.in({at: [176, 10], turn: 1.2, size: 0.86}));
  fire(own, {at: [isEvolved ? 150 : 220, 0], turn: 1.3, size: isEvolved ? 2 : 1.2});
  spark(own.in({at: [isEvolved ? 290 : 304, -20], size: isEvolved ? 1.9 : 1.4, turn: -0.2}), how);
  limb(own, [44, 92, 100, 100, 140, 70], [50, 48, 42], SLEEVE);
  if (isEvolved) palm(own, {at: [160, 52], turn: 1, skin: GLOVE, size: 1.2});
  else fist(own, {at: [154, 60], turn: -0.2, skin: GLOVE, size: 1.15});
}

function falls(own, how) {
  jar(own.in({at: [204, -80], turn: 0.9, size: 0.76}), how);
  raisedArms(own, {sleeve: ROBE, skin: GLOVE});
  legs(own, {tone: ROBE, shoe: SHOE}, how);
  robe(own);
  head(own.in({at: [0, -60]}), how);
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const own = cut.in(isHurt ? {} : strikes ? {at: [-110, 0], turn: 0.3} : {at: [-70, 0], turn: isEvolved ? 0 : -0.07});
  (isHurt ? falls : strikes ? letsGo : keepsAway)(own, how);
});
