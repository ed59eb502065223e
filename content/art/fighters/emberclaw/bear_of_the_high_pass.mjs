// Bear of the High Pass: "Mine!" He holds his cheese, and shows his claws. Evolved, the cheese is hot, and he throws
// it.
import {leaning, poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, many} from '../kit.mjs';
import {fur, furryLimb, shaggy} from '../materials.mjs';

const FUR = '#b0683c';
const PALE = '#ecc890';
const CHEESE = '#ffd02a';
const RIND = '#f0503c';
const SNOW = '#ffffff';

const paw = (own, place, tone = FUR) => {
  const put = own.in(place);
  put(
    many(3, (i) => `M${-50 + i * 34} -20L${-36 + i * 36} -72L${-18 + i * 34} -20Z`),
    SNOW,
    {shadow: 5},
  );
  put(circle(0, 0, 56, 48), tone, {shadow: 8});
  put(circle(0, 8, 26, 20), blend(tone, '#4a1430', 0.5), flat);
};

function cheese(own, isHot) {
  own(circle(0, 0, 104), RIND, {shadow: 12});
  own(circle(4, -4, 88), CHEESE, {shadow: 4});
  own(circle(-34, -34, 21, 18) + circle(36, -12, 26, 22) + circle(-22, 38, 24, 20), '#e8961c', flat);
  if (isHot) own('M-88 40C-90 130 -70 150 -56 130C-46 110 -50 96 -36 100C-20 104 -30 190 -8 190C14 190 4 110 20 104C36 100 34 150 50 146C70 140 60 80 84 30C40 70 -40 80 -88 40Z', '#ffe05a', {shadow: 8}); // prettier-ignore
}

function head(own, how) {
  const {isEvolved} = how;
  for (const x of [-88, 88]) {
    own(circle(x, -72, 42), FUR, {shadow: 8});
    own(circle(x, -68, 22), PALE, flat);
  }
  fur(own, shaggy([0, -102, 58, -94, 100, -62, 122, -14, 126, 34, 104, 76, 60, 100, 0, 106, -58, 100, -100, 76, -124, 34, -120, -14, -98, -62, -56, -94], 18), FUR, {from: [30, 20]}); // prettier-ignore
  own('M-86 -66C-90 -120 -30 -140 10 -134C60 -134 96 -110 86 -64C60 -50 50 -76 24 -72C0 -66 -10 -50 -34 -62C-50 -72 -66 -50 -86 -66Z', SNOW, {shadow: 8}); // prettier-ignore
  cheeks(own, [-80, 30, 106, 26], 24);
  own(shaggy([32, -12, 74, -6, 100, 20, 104, 52, 82, 84, 32, 98, -18, 84, -42, 52, -36, 20, -10, -6], 8), PALE, {
    shadow: 7,
  });
  mouth(own, {at: [36, 62], size: isEvolved ? 1.05 : 0.86, kind: isEvolved ? 'laughs' : 'roars'}, how);
  eyes(
    own,
    {kind: 'dark', iris: '#9a5a2c', at: [-36, -22, 62, -26], r: [36, 34], anger: isEvolved ? 0.5 : 1, brow: '#5a2434'},
    how,
  );
  own(circle(42, 10, 34, 24), '#3a1c3c', {shadow: 6});
  brush(own)(circle(50, 2, 11, 6), '#ffffff', 2, 0.9);
}

function body(own) {
  own(circle(-76, 214, 66, 30) + circle(76, 214, 66, 30), blend(FUR, '#4a1430', 0.3), {shadow: 8});
  fur(own, shaggy([-60, -10, 60, -10, 114, 30, 146, 90, 148, 150, 124, 204, 60, 228, -60, 228, -124, 204, -148, 150, -146, 90, -114, 30], 17), FUR, {step: 52}); // prettier-ignore
  fur(own, circle(10, 140, 84, 76), PALE, {step: 50, shadow: 3});
}

const DARK = blend(FUR, '#4a1430', 0.25);
const PALER = blend(FUR, '#ffffff', 0.08);

/** An arm to its paw. */
function reach(own, points, pawAt, tone) {
  furryLimb(own, points, [96, 84, 66], tone, 50);
  paw(own, pawAt, blend(tone, FUR, 0.5));
}

/** The arm with the claws, its paw, and the cheese. */
const GUARDS = {
  stands: {claws: [-180, 40, -180, -50], clawsAt: {at: [-182, -78], turn: -0.1}, cheeseAt: {at: [120, 110], turn: 0.2}},
  strikes: {
    claws: [140, 10, 200, 20],
    clawsAt: {at: [236, 30], turn: 1.6, size: 1.4},
    cheeseAt: {at: [90, 130], turn: 0.2},
  },
  falls: {claws: [-190, 20, -210, -50], clawsAt: {at: [-216, -78], turn: -0.3}, cheeseAt: {at: [150, 60], turn: 0.8}},
};
function guards(own, how) {
  const {claws, clawsAt, cheeseAt} = poseOf(GUARDS, how);
  if (!how.strikes) reach(own, [-100, 50, ...claws], clawsAt, DARK);
  body(own);
  head(own.in({at: [0, -90]}), how);
  cheese(own.in(cheeseAt));
  reach(own, [-90, 90, -70, 190, 70, 170], {at: [86, 162], turn: 1.4}, PALER);
  if (how.strikes) reach(own, [50, 60, ...claws], clawsAt, DARK);
}

/** The elbows and wrists, and the cheese. */
const THROWS = {
  stands: {rear: [-180, 70, -196, -10], front: [180, 110, 190, 30], cheeseAt: {at: [186, -94]}},
  strikes: {rear: [-190, 30, -210, -50], front: [170, 40, 200, 0], cheeseAt: {at: [250, 20], turn: -0.5, size: 1.1}},
  falls: {rear: [-190, 30, -210, -50], front: [180, 70, 200, 0], cheeseAt: {at: [150, -130], turn: -0.5}},
};
function throws(own, how) {
  const {rear, front, cheeseAt} = poseOf(THROWS, how);
  const aboveHand = ([x, y]) => [x + 4, y - 28];
  reach(own, [-100, 50, ...rear], {at: aboveHand(rear.slice(-2)), turn: -0.2}, DARK);
  body(own);
  head(own.in({at: [-10, -80]}), how);
  cheese(own.in(cheeseAt), true);
  reach(own, [100, 60, ...front], {at: aboveHand(front.slice(-2)), turn: how.strikes ? 1.3 : 0}, PALER);
}

export default fighter((cut, how) => {
  const own = how.strikes ? leaning(cut.in({at: [-90, 0]}), 0.3, [60, 230]) : cut;
  (how.isEvolved ? throws : guards)(own, how);
});
