// Tin Fox: it has lost a cogwheel, and throws it at the opponent. Evolved, the cogwheel is back in its belly, and both
// howl.
import {leaning, legs, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, INK} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {BRASS, cog, gear, THREAD} from './things.mjs';

const TIN = '#ff7a2c';
const DARK = blend(TIN, '#7a1040', 0.4);
const CREAM = '#fff2dc';

function tail(own) {
  limb(own, [0, 0, -90, 10, -130, -70], [44, 76, 70], TIN);
  limb(own, [-122, -50, -132, -90, -110, -150], [72, 60, 12], CREAM);
}

/** It is bent from sheets of tin, so it has corners. */
function head(own, {isEvolved, strikes, isHurt}) {
  for (const [x, turn] of [
    [-70, -0.2],
    [62, 0.2],
  ]) {
    const ear = own.in({at: [x, -70], turn});
    ear('M-50 20L-14 -108L50 20Z', TIN, {shadow: 9});
    ear('M-24 16L-10 -62L26 16Z', THREAD, {shadow: 3});
  }
  own('M-100 -70L-20 -96L84 -78L124 -10L178 20L150 66L60 108L-60 104L-136 60L-116 30Z', TIN, {shadow: 13});
  own('M-136 60L-70 30L-10 44L70 6L178 20L150 66L60 108L-60 104Z', CREAM, {shadow: 5});
  own(circle(-88, 4, 13) + circle(-84, -46, 13), BRASS, {shadow: 5});
  mouth(
    own,
    {at: [62, 66], size: isEvolved ? 1 : 0.8, turn: -0.14, kind: isEvolved ? 'roars' : strikes ? 'roars' : 'smirks'},
    {isHurt},
  );
  eyes(
    own,
    {
      kind: 'lamp',
      at: [-26, -22, 70, -30],
      r: [40, 36],
      lids: isEvolved ? 0 : 0.34,
      skin: DARK,
      anger: 0.8,
      brow: THREAD,
      iris: '#a4f06c',
    },
    {isHurt},
  );
  own(circle(166, 18, 27, 22), INK, {shadow: 5});
  brush(own)(circle(172, 10, 9, 5), '#ffffff', 2, 0.8);
}

const ARMS = {sleeve: TIN, skin: THREAD, wide: 42, size: 1.05};

/** The elbows and hands, and the head. */
const HOWLS = {
  stands: {rear: [-140, 60, -160, 0], front: [140, 70, 166, 10], face: {at: [0, -82], turn: -0.2}},
  strikes: {rear: [-150, 40, -180, -30], front: [130, 100, 190, 110], face: {at: [70, -60], turn: -0.06, size: 1.16}},
  falls: {rear: [-150, 30, -180, -40], front: [150, 50, 180, -20], face: {at: [-6, -82], turn: -0.2}},
};
function howls(own, how) {
  const {rear, front, face} = poseOf(HOWLS, how);
  arm(own, [-60, 60, ...rear], ARMS);
  body(own);
  cog(own.in({at: [4, 118], size: 0.62}), {kind: 'roars'}, how);
  head(own.in(face), how);
  arm(own, [70, 70, ...front], ARMS);
}

/** The elbows and hands, and the cogwheel. */
const THROWS = {
  stands: {rear: [-130, 100, -160, 70], front: [110, 110, 150, 110], wheel: {at: [-180, -46], turn: -0.3}},
  strikes: {rear: [-150, 50, -180, 0], front: [150, 80, 190, 30], wheel: {at: [250, -10], turn: 0.6, size: 1}},
  falls: {rear: [-150, 40, -190, -20], front: [150, 60, 180, 0], wheel: {at: [-180, -90], turn: -0.9}},
};
/** What it throws is afraid. */
function throws(own, how) {
  const {rear, front, wheel} = poseOf(THROWS, how);
  const missile = () => cog(own.in({size: 0.78, ...wheel}), {kind: 'wails', anger: -1});
  if (!how.strikes) missile();
  arm(own, [-60, 70, ...rear], ARMS);
  body(own);
  own(gear(52, 8), THREAD, {at: [4, 118], shadow: 3});
  head(own.in({at: [0, -82]}), how);
  if (how.strikes) missile();
  arm(own, [70, 70, ...front], ARMS);
}
function body(own) {
  own('M-70 20L-90 170H90L76 20Z', TIN, {shadow: 12});
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = all.in({at: [strikes ? -90 : 20, 0]});
  tail(cut.in({at: [-60, 150], turn: strikes ? -0.5 : 0}));
  legs(cut, {tone: TIN, shoe: THREAD, wide: 48}, how);
  (isEvolved ? howls : throws)(strikes ? leaning(cut, 0.3) : cut, how);
});
