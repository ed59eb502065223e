// Drummer of the Line: she storms forward behind her drum, and raises a drumstick like a club. The heart on the drum is
// as angry as she is. Evolved, she beats it with both.
import {legs, raisedArms} from '../acting.mjs';
import {blend, brush, circle, fighter, GOLD, line, many} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#8a5238';
const person = faceOf(SKIN);
const HAIR = '#3a1a30';
const RED = '#e0343c';
const BLUE = '#2f62c0';

const stick = (own, from, to, size = 1) => {
  own(line([...from, ...to], 9 * size, 13 * size), '#ffe26a', {shadow: 6});
  own(circle(...to, 21 * size), '#fff2d8', {shadow: 6});
};

function head(own, {isEvolved, isHurt}) {
  own(
    many(13, (i) => circle(Math.cos(i * 0.483) * 104, -46 + Math.sin(i * 0.483) * 66, 42)) + circle(0, -46, 112, 76),
    HAIR,
    {shadow: 10},
  );
  brush(own)(circle(44, -96, 60, 22), '#b0567c', 16, 0.5);
  own('M-74 -40C-60 -76 70 -80 92 -38C110 10 96 74 30 88C-34 90 -86 50 -84 8C-84 -12 -80 -26 -74 -40Z', SKIN, {shadow: 9}); // prettier-ignore
  person.cheeks(own, [-44, 30, 82, 26]);
  person.mouth(
    own,
    {at: [22, 52], size: isEvolved ? 0.95 : 0.8, turn: -0.06, kind: isEvolved ? 'laughs' : 'roars'},
    {isHurt},
  );
  person.eyes(own, {at: [-20, -10, 58, -14], r: [30, 27], anger: isEvolved ? 0.2 : 0.8, brow: HAIR}, {isHurt});
  person.nose(own, [24, 14], [20, 15]);
  own('M-96 -50C-60 -92 70 -98 104 -52L98 -26C60 -66 -50 -62 -92 -22Z', RED, {shadow: 7});
}

function drum(own) {
  own('M-84 -40C-80 60 -60 84 0 88C60 84 80 60 84 -40Z', BLUE, {shadow: 10});
  own(line([-82, 46, -56, -20, -28, 74, 0, -8, 28, 74, 56, -20, 82, 46], 5, 5), '#fff2d8', {shadow: 3});
  own(circle(0, -40, 90, 44), GOLD, {shadow: 9});
  own(circle(0, -42, 78, 35), '#fff6e4', {shadow: 3});
  own('M0 -14C-44 -34 -40 -66 -18 -64C-6 -64 0 -54 0 -52C0 -54 6 -64 18 -64C40 -66 44 -34 0 -14Z', RED, {shadow: 3});
}

const SLEEVE = blend(BLUE, '#ffffff', 0.16);
const body = (own) => {
  own('M-66 40C-60 10 70 10 78 40C92 90 84 150 70 172H-62C-80 140 -80 90 -66 40Z', BLUE, {shadow: 10});
};

/** Her arm with a stick, from the shoulder to the stick's end. */
function beatingArm(own, points, end, size = 1) {
  const hand = points.slice(-2);
  limb(own, points, [44, 40, 34], SLEEVE);
  stick(own, hand, end, size);
  fist(own, {at: hand, turn: Math.atan2(end[1] - hand[1], end[0] - hand[0]), skin: SKIN, size: 0.9 * size});
}

function storms(own, how) {
  limb(own, [-30, 150, -74, 180, -92, 216], [44, 40, 34], blend(BLUE, '#1c0c40', 0.3));
  boot(own, {at: [-104, 232], tone: RED, turn: 0.35});
  limb(own, [26, 150, 54, 186, 50, 216], [46, 42, 36], BLUE);
  boot(own, {at: [52, 240], tone: RED});
  beatingArm(own, [-50, 64, -130, 40, -146, -62], how.isEvolved ? [-190, -130] : [-180, -170]);
  body(own);
  head(own.in({at: [6, -72], turn: -0.06}), how);
  drum(own.in({at: [56, 128], turn: 0.16, size: 0.92}));
  beatingArm(own, [-34, 66, -40, 116, 12, 117], [94, 70]);
}

/** She beats the opponent like a drum, evolved with both sticks. */
function beats(own, how) {
  legs(own, {tone: BLUE, shoe: RED, lean: 0.3}, how);
  if (how.isEvolved) beatingArm(own, [50, 50, 150, 40, 196, -40], [280, -110], 1.3);
  body(own);
  head(own.in({at: [6, -72], turn: -0.14}), how);
  drum(own.in({at: [0, 138], turn: 0.1, size: 0.92}));
  if (how.isEvolved) beatingArm(own, [62, 66, 100, 130, 172, 116], [280, 130], 1.4);
  else {
    beatingArm(own, [-50, 64, -130, 50, -160, -20], [-220, -90]);
    beatingArm(own, [62, 62, 120, 70, 180, 20], [290, 50], 1.4);
  }
}

function falls(own, how) {
  stick(own, [-180, -20], [-230, -90]);
  drum(own.in({at: [200, -80], turn: 0.9, size: 0.8}));
  raisedArms(own, {sleeve: BLUE, skin: SKIN});
  legs(own, {tone: BLUE, shoe: RED}, how);
  body(own);
  head(own.in({at: [6, -72]}), how);
}

export default fighter((cut, how) => {
  const own = cut.in(how.strikes ? {turn: 0.3, at: [-90, 0]} : {turn: 0.08});
  (how.isHurt ? falls : how.strikes ? beats : storms)(own, how);
});
