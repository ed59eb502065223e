// Keeper of Springs: "Drink first!" Her jug shoots at the opponent's mouth. Evolved, she pours the whole spring over
// them.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, many, xy} from '../kit.mjs';
import {fist, limb, restingArm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#7c4a32';
const person = faceOf(SKIN);
const ORANGE = '#ff8a1f';
const SLEEVE = blend(ORANGE, '#ffffff', 0.16);
const HAIR = '#4c2440';
const RED = '#d83a3c';
const WATER = '#3ac8ff';
const JUG = '#2a6ad8';

/** Its opening points to the right. */
function jug(own) {
  own(line([-30, -50, -10, -104, 50, -92, 60, -36], 18, 18, 18), blend(JUG, '#140c50', 0.3), {shadow: 8});
  own('M70 -34C40 -36 30 -80 -30 -80C-90 -80 -120 -40 -120 0C-120 40 -90 80 -30 80C30 80 40 36 70 34Z', JUG, {shadow: 12}); // prettier-ignore
  own(line([-46, -62, -36, 0, -46, 62], 26, 32, 26), GOLD, flat);
  own(circle(74, 0, 24, 46), blend(JUG, '#ffffff', 0.3), {shadow: 6});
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
/** Water that shoots out of the jug, and sprays to all sides where it hits the opponent. */
const jet = (own) => {
  own('M60 -40C130 -60 170 -56 200 -50C180 -110 226 -150 246 -100C270 -150 326 -110 296 -60C340 -50 338 10 298 14C330 50 300 100 264 72C250 120 200 110 204 60C160 64 110 54 60 40Z', WATER, {shadow: 10}); // prettier-ignore
  brush(own)(line([90, -10, 180, -14, 250, -30], 10, 24, 16), '#ffffff', 4, 0.9);
};

/** The splash, the jug, and her elbow and hand. */
const SHOOTS = {
  stands: {splashAt: {}, jugAt: {at: [70, 122], turn: -0.1}, hand: [-30, 150, 60, 160]},
  strikes: {jugAt: {at: [20, 132], turn: -0.04, size: 1.04}, hand: [-10, 170, 70, 180]},
  falls: {splashAt: {at: [0, -40], turn: -0.3}, jugAt: {at: [100, 60], turn: -0.7}, hand: [20, 130, 90, 130]},
};
function shoots(own, how) {
  const {splashAt, jugAt, hand} = poseOf(SHOOTS, how);
  const she = own.in({at: [how.strikes ? -130 : -50, 0]});
  const upper = how.strikes ? leaning(she, 0.26, [0, 230]) : she;
  dress(upper, how);
  head(upper.in({at: [0, -54], turn: -0.05}), how);
  const held = own.in({size: 0.94, ...jugAt});
  if (how.strikes) jet(held);
  else splash(own.in(splashAt));
  jug(held);
  // the other hand holds the jug from behind
  for (const [x, y] of xy([-14, -80, 2, -75, 17, -67, 31, -57]))
    held(line([x + 3, y - 8, x - 3, y + 16], 17, 16), SKIN, {shadow: 4});
  limb(upper, [-40, 74, ...hand], [48, 46, 42], SLEEVE);
  fist(upper, {at: [hand[2] + 26, hand[3] - 4], skin: SKIN, size: 0.95});
}

function pours(own, how) {
  const she = own.in({at: [-90, 0]});
  dress(she, how);
  own('M120 -170C240 -190 260 -60 256 60C256 120 290 150 310 200C320 240 280 244 250 240H110C80 244 60 220 84 190C130 130 130 -20 110 -110Z', WATER, {shadow: 12}); // prettier-ignore
  brush(own)(line([150, -130, 196, -40, 190, 160], 8, 22, 12) + line([220, 20, 226, 190], 8, 14), '#ffffff', 5, 0.85);
  restingArm(she, [-46, 76, -128, 112, -92, 150], {sleeve: SLEEVE, skin: SKIN});
  head(she.in({at: [0, -50], turn: 0.04}), how);
  limb(she, [44, 74, 130, 50, 140, -60], [48, 46, 42], SLEEVE);
  jug(own.in({at: [60, -174], turn: 0.3, size: 1.06}));
  fist(she, {at: [142, -96], turn: -1.5, skin: SKIN});
}

/** The spring and its jug land on the opponent's head. */
function drowns(own, how) {
  const she = leaning(own.in({at: [-120, 0]}), 0.3, [0, 230]);
  limb(she, [-40, 74, -130, 40, -160, -30], [48, 46, 42], SLEEVE);
  fist(she, {at: [-164, -56], turn: -1.5, skin: SKIN});
  dress(she, how);
  head(she.in({at: [0, -50], turn: 0.04}), how);
  const held = own.in({at: [166, -76], turn: 1.24, size: 0.98});
  jet(held);
  jug(held);
  limb(she, [44, 74, 130, 20, 200, -90], [48, 46, 42], SLEEVE);
  fist(she, {at: [212, -110], turn: -0.8, skin: SKIN});
}

export default fighter((cut, how) => {
  if (how.isHurt || !how.isEvolved) shoots(cut, how);
  else if (how.strikes) drowns(cut, how);
  else pours(cut, how);
});
