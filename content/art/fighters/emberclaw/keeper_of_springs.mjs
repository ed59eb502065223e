// Keeper of Springs: "Drink first!" Her watering can shoots at the opponent's mouth. Evolved, she pours the whole spring over
// them.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, many} from '../kit.mjs';
import {fist, limb, restingArm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#7c4a32';
const person = faceOf(SKIN);
const ORANGE = '#ff8a1f';
const SLEEVE = blend(ORANGE, '#ffffff', 0.16);
const HAIR = '#4c2440';
const RED = '#d83a3c';
const WATER = '#3ac8ff';
const CAN = '#2a6ad8';

/** A watering can. Its rose points to the right, and its handle is at -150, 0. */
export function can(own) {
  const deep = blend(CAN, '#140c50', 0.3);
  own(line([-110, -44, -160, -40, -158, 30, -110, 44], 17, 17, 17, 17), deep, {shadow: 8});
  own(line([-104, -60, -84, -108, -36, -108, -16, -60], 15, 15, 15, 15), deep, {shadow: 6});
  own('M-40 58L46 14L70 34V-34L46 -12L-40 16Z', blend(CAN, '#ffffff', 0.16), {shadow: 8});
  own('M-122 -64H-4L6 72H-132Z', CAN, {shadow: 12});
  own(line([-124, -62, -62, -56, -2, -62], 17, 20, 17) + line([-130, 50, -62, 56, 4, 50], 13, 14, 13), GOLD, {shadow: 4}); // prettier-ignore
  own(circle(76, 0, 19, 48), GOLD, {shadow: 6});
  own(
    many(3, (i) => circle(79, -24 + i * 24, 5, 7)),
    deep,
    flat,
  );
}

/** Curls all around her head. */
const curls = (own) =>
  own(many(13, (i) => circle(6 + 118 * Math.cos(2.9 + i * 0.29), -28 + 104 * Math.sin(2.9 + i * 0.29), 44)), HAIR, {shadow: 9}); // prettier-ignore
/** The curls above her forehead, with two flowers in them. */
function fringe(own) {
  own(
    many(6, (i) => circle(-74 + i * 33, -66 - 22 * Math.sin((i * Math.PI) / 5), 36)),
    HAIR,
    {shadow: 7},
  );
  own(many(5, (i) => circle(-60 + i * 34, -106 - 20 * Math.sin((i * Math.PI) / 4), 34)), blend(HAIR, '#c86a8c', 0.2), {shadow: 6}); // prettier-ignore
  for (const [x, y, size] of [
    [84, -84, 1],
    [36, -112, 0.76],
  ]) {
    const flower = own.in({at: [x, y], size});
    flower(
      many(5, (i) => circle(20 * Math.cos(i * 1.257), 20 * Math.sin(i * 1.257), 16)),
      WATER,
      {shadow: 6},
    );
    flower(circle(0, 0, 12), '#ffe27a', {shadow: 3});
  }
}

function head(own, how) {
  curls(own);
  own('M-84 -40C-60 -64 70 -66 94 -40C108 40 70 96 14 96C-46 96 -96 40 -84 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-52, 40, 80, 36], 14);
  person.mouth(
    own,
    {
      at: [28, 56],
      size: how.isEvolved ? 0.95 : 0.74,
      turn: -0.06,
      kind: how.isEvolved || how.strikes ? 'laughs' : 'smirks',
    },
    how,
  );
  person.eyes(own, {at: [-18, -4, 62, -8], r: [34, 31], anger: 0.5, brow: '#2a1030', iris: '#e08a1a'}, how);
  person.nose(own, [28, 24], [20, 14]);
  fringe(own);
}

function dress(own, how) {
  legs(own, {tone: ORANGE, shoe: RED, lean: 0.28}, how);
  own('M-50 30H54C76 90 96 160 100 206C40 220 -40 220 -102 206C-96 160 -76 90 -50 30Z', ORANGE, {shadow: 12});
  own(
    many(5, (i) => circle(-48 + i * 25, 46 + 15 * Math.sin((i * Math.PI) / 4), 16)),
    '#18c0b8',
    {shadow: 5},
  );
}

const splash = (own) => {
  own('M116 100C150 40 200 10 250 34C296 40 304 90 284 112C304 150 276 190 250 180C226 208 190 190 176 170C150 168 126 160 116 136Z', WATER, {shadow: 9}); // prettier-ignore
  brush(own)(line([140, 104, 186, 70, 242, 68], 8, 20, 12), '#ffffff', 4, 0.9);
};
/** Water that shoots out of the can, and sprays to all sides where it hits the opponent. */
const jet = (own) => {
  own('M60 -40C130 -60 170 -56 200 -50C180 -110 226 -150 246 -100C270 -150 326 -110 296 -60C340 -50 338 10 298 14C330 50 300 100 264 72C250 120 200 110 204 60C160 64 110 54 60 40Z', WATER, {shadow: 10}); // prettier-ignore
  brush(own)(line([90, -10, 180, -14, 250, -30], 10, 24, 16), '#ffffff', 4, 0.9);
};

/** She holds the can out in front of her, by its handle. place: of the can; hand: where the handle is then */
function holds(own, she, place, elbow) {
  const {at: [x, y], turn, size} = place; // prettier-ignore
  can(own.in(place));
  const hand = [x - 156 * size * Math.cos(turn), y - 156 * size * Math.sin(turn)];
  limb(own, [...she, ...elbow, ...hand], [48, 46, 42], SLEEVE);
  fist(own, {at: hand, turn: turn - 0.2, skin: SKIN, size: 0.95});
}

/** Where the can is, her shoulder and her elbow. */
const SHOOTS = {
  stands: {place: {at: [120, 84], turn: -0.08, size: 0.82}, shoulder: [-110, 74], elbow: [-90, 150]},
  strikes: {place: {at: [110, 70], turn: 0, size: 0.9}, shoulder: [-120, 80], elbow: [-90, 140]},
  falls: {place: {at: [134, 30], turn: -0.6, size: 0.82}, shoulder: [-110, 74], elbow: [-60, 150]},
};
function shoots(own, how) {
  const {place, shoulder, elbow} = poseOf(SHOOTS, how);
  const she = own.in({at: [how.strikes ? -150 : -70, 0]});
  const upper = how.strikes ? leaning(she, 0.2, [0, 230]) : she;
  dress(upper, how);
  head(upper.in({at: [0, -54], turn: -0.05}), how);
  if (how.strikes) jet(own.in(place).in({at: [20, 0], size: 0.8}));
  else splash(own.in(place).in({at: [-50, -100]}));
  holds(own, shoulder, place, elbow);
}

function pours(own, how) {
  const she = own.in({at: [-110, 0]});
  dress(she, how);
  own('M222 -10C290 -20 306 40 304 110C304 150 320 170 334 200C344 240 310 244 290 240H190C160 244 140 220 164 190C200 150 216 60 222 -10Z', WATER, {shadow: 12}); // prettier-ignore
  brush(own)(line([250, 20, 262, 90, 246, 200], 8, 20, 12), '#ffffff', 5, 0.85);
  restingArm(she, [-46, 76, -128, 112, -92, 150], {sleeve: SLEEVE, skin: SKIN});
  head(she.in({at: [0, -50], turn: 0.04}), how);
  holds(own, [-66, 74], {at: [180, 20], turn: 0.26, size: 0.84}, [10, 100]);
}

/** The whole spring lands on the opponent. */
function drowns(own, how) {
  const she = leaning(own.in({at: [-190, 0]}), 0.3, [0, 230]);
  limb(she, [-40, 74, -130, 40, -160, -30], [48, 46, 42], SLEEVE);
  fist(she, {at: [-164, -56], turn: -1.5, skin: SKIN});
  dress(she, how);
  head(she.in({at: [0, -50], turn: 0.04}), how);
  const place = {at: [126, 10], turn: 0.36, size: 0.84};
  jet(own.in(place).in({at: [20, 0], size: 0.82}));
  holds(own, [-100, 90], place, [-40, 100]);
}

export default fighter((cut, how) => {
  if (how.isHurt || !how.isEvolved) shoots(cut, how);
  else if (how.strikes) drowns(cut, how);
  else pours(cut, how);
});
