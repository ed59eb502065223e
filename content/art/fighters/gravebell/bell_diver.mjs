// Bell Diver: he stamps ashore in his helmet, and swings the bell like a club. Evolved, his helmet is off, and he
// rings.
import {bodyOnLegs, poseOf} from '../acting.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SUIT = '#f4742c';
const FAR_SUIT = blend(SUIT, '#5c1040', 0.3);
const BRASS = '#ffc436';
const SKIN = '#ffc0a0';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#f6f2ff';

/** The bell hangs down from its handle at 0, 0. */
function bell(own) {
  own(circle(0, 128, 24), '#a8501c', {shadow: 5});
  own('M-24 10C-20 -8 20 -8 24 10C44 34 40 80 74 112C40 128 -40 128 -74 112C-40 80 -44 34 -24 10Z', BRASS, {shadow: 9});
  own(line([-72, 108, 0, 122, 72, 108], 18, 20, 18), '#e88a1c', {shadow: 4});
  own(star(4, 62, 26, 10, 4), '#fffbe0', flat);
}

function face(own, {isEvolved, isHurt}) {
  own(circle(4, 4, 88, 90), SKIN, {shadow: 8});
  person.cheeks(own, [-46, 30, 76, 26]);
  person.mouth(own, {at: [24, 56], size: isEvolved ? 0.86 : 0.7, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-20, -20, 54, -24], r: [30, 27], anger: isEvolved ? 0 : 0.8, brow: '#b8a8dc'}, {isHurt});
  beard(own, 'M22 20C-2 10 -34 22 -52 48C-28 50 6 50 22 38C40 48 72 46 92 38C74 16 44 12 22 20Z', HAIR, [22, 4], 6);
  person.nose(own, [26, 10], [23, 18]);
}

function helmet(own, how) {
  own(circle(0, 0, 126, 122), BRASS, {shadow: 10});
  own(circle(12, 4, 104, 100), '#b8561c', {shadow: 3});
  own(circle(12, 4, 92, 90), '#1c4c9c', flat);
  face(own.in({at: [12, 6], size: 0.9}), how);
  brush(own)(line([-62, -60, -20, -96, 30, -100], 4, 12, 4), '#ffffff', 4, 0.9);
}

function bareHead(own, how) {
  for (const side of [-1, 1])
    own('M60 -60L110 -66L100 -36L126 -20L102 0L112 28L76 30Z', HAIR, {flip: side, at: [4, 0], shadow: 7});
  face(own, how);
  // wild strands, which no cap has
  for (const [x, y, turn] of [[-84, -44, -0.9], [-58, -72, -0.5], [-26, -88, -0.25], [10, -92, 0.1], [44, -88, 0.4], [72, -76, 0.7]]) own('M-24 24C-26 -14 -12 -34 8 -58C8 -36 26 -10 22 22C8 34 -10 34 -24 24Z', HAIR, {at: [x, y], turn, shadow: 6}); // prettier-ignore
}

/** The arm with the bell, and where it hangs. If he is hurt, it lands on his head. */
const RINGS = {
  stands: {points: [-50, 50, -140, 40, -146, -40], bellAt: {at: [-150, -76], turn: 2.6, size: 1.02}},
  strikes: {points: [-40, 60, 50, -10, 140, -10], bellAt: {at: [164, -10], turn: -1.4, size: 1.15}},
  falls: {points: [-50, 70, -130, 70, -180, 10], bellAt: {at: [-24, -300], turn: -0.14, size: 1.2}},
  evolved: {
    stands: {points: [60, 60, 150, 50, 184, -60], bellAt: {at: [200, -96], turn: -0.5}},
    strikes: {bellAt: {at: [164, -10], turn: -1.4, size: 1.4}},
  },
};
function ringingArm(own, how) {
  const {points, bellAt} = poseOf(RINGS, how);
  bell(own.in(bellAt));
  arm(own, points, {sleeve: FAR_SUIT, skin: SKIN, wide: 52});
}

function standingLegs(cut, {isEvolved}) {
  const own = cut.in({at: [isEvolved ? -50 : 50, 0]});
  limb(own, [-34, 150, -70, 190, -80, 214], [60, 54, 50], FAR_SUIT);
  boot(own, {at: [-92, 236], tone: BRASS, turn: 0.2, size: 1.15});
  limb(own, [34, 150, 56, 190, 54, 214], [62, 56, 52], SUIT);
  boot(own, {at: [52, 240], tone: BRASS, size: 1.15});
  return own;
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const own = strikes || isHurt ? bodyOnLegs(cut, {tone: SUIT, shoe: BRASS, wide: 60}, how) : standingLegs(cut, how);
  if (!strikes && !isHurt) ringingArm(own, how);
  own('M-76 40C-70 0 76 0 84 40C100 100 92 160 70 182H-66C-92 160 -92 90 -76 40Z', SUIT, {shadow: 10});
  if (isEvolved) bareHead(own.in({at: [-6, -82], size: 1.12, turn: -0.04}), how);
  else helmet(own.in({at: [6, -104], turn: -0.04}), how);
  own(line([-76, 30, 4, 50, 84, 26], 34, 38, 34), GOLD, {shadow: 7});
  const light = blend(SUIT, '#ffffff', 0.12);
  if (isHurt) arm(own, [60, 70, 150, 60, 180, -20], {sleeve: light, skin: SKIN, wide: 48, open: true});
  else {
    limb(own, [-62, 74, -70, 130, -6, 136], [48, 46, 42], light);
    fist(own, {at: [14, 132], turn: -0.2, skin: SKIN});
  }
  if (strikes || isHurt) ringingArm(own, how);
});
