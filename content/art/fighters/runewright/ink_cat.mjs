// Ink Cat: low in front, high behind, it is about to pounce, and ink drips from its tail. Evolved, it has caught a
// spark.
import {strikingPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, line, many, star} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const BLUE = '#3c40c8';
const DARK = '#2a2890';
const PALE = '#8ad8ff';
const SOCK = '#a4b4ff';
const FAR_SOCK = '#7c84e4';
const PINK = '#ff8ab0';
const YELLOW = '#ffd83a';
const CLAWS = '#fff8ea';

const paw = (own, at, tone, turn = 0) => {
  const put = own.in({at, turn});
  put(circle(0, 0, 48, 33), tone, {shadow: 8});
  brush(put)(
    many(2, (i) => line([8 + i * 18, -8, 12 + i * 18, 18], 5, 4)),
    '#12104a',
    1.5,
    0.8,
  );
};

function jaws(own) {
  own('M-72 28C-20 48 60 46 110 20C110 74 64 96 20 96C-34 96 -68 70 -72 28Z', '#5c1030', flat);
  own('M-24 82C-6 56 50 54 66 76C40 96 0 98 -24 82Z', PINK, flat);
  own('M-60 34L-40 68L-22 40ZM52 40L76 66L94 28Z', '#fff8ea', flat);
}

function head(own, how) {
  for (const [x, turn] of [
    [-70, -0.4],
    [72, 0.34],
  ]) {
    const ear = own.in({at: [x, -62], turn});
    ear('M-50 20C-46 -30 -20 -86 0 -104C20 -86 46 -30 50 20Z', BLUE, {shadow: 8});
    ear('M-26 10C-22 -20 -8 -50 0 -62C10 -50 24 -20 26 10Z', PINK, flat);
  }
  own('M-138 10C-126 -70 -74 -96 0 -96C78 -96 128 -70 142 8C140 76 74 106 0 106C-74 106 -140 76 -138 10Z', BLUE, {shadow: 10}); // prettier-ignore
  if (how.isHurt) own('M-36 74C-30 24 60 24 68 70C40 56 -10 58 -36 74Z', '#5c1030', flat);
  else jaws(own);
  eyes(
    own,
    {
      kind: 'slit',
      at: [-40, -22, 66, -26],
      r: [46, 42],
      anger: how.isEvolved ? 0.3 : 1,
      brow: PALE,
      iris: YELLOW,
      look: [0.5, 0.1],
    },
    how,
  );
  own('M0 12H48L24 38Z', PINK, {shadow: 5});
}

function spark(own, how) {
  own(star(0, 0, 128, 84, 9), '#ff9a20', {shadow: 10});
  own(star(0, 0, 94, 66, 9), '#fff08a', flat);
  eyes(own, {at: [0, -10, 52, -10], r: [22, 21], look: [-0.3, -0.7], anger: -1}, how);
  mouth(own, {at: [28, 34], size: 0.5, kind: 'wails'}, how);
}

const tail = (own) => {
  limb(own, [-120, -20, -196, -80, -196, -190, -130, -214, -92, -170], [48, 50, 48, 42, 34], BLUE);
  own('M-92 -226C-60 -190 -48 -170 -52 -148C-58 -118 -110 -114 -122 -142C-128 -170 -112 -196 -92 -226Z', PALE, {shadow: 8}); // prettier-ignore
};
const trunk = (own) => own('M-190 20C-196 -80 -90 -90 -40 -30C20 40 130 80 130 140C120 200 20 200 -50 160C-130 160 -186 110 -190 20Z', BLUE, {shadow: 12}); // prettier-ignore
const LIGHT = blend(BLUE, '#ffffff', 0.06);

function lurks(own, how) {
  tail(own);
  limb(own, [-70, 100, -50, 160, -62, 210], [80, 62, 50], DARK);
  paw(own, [-48, 212], FAR_SOCK);
  trunk(own);
  limb(own, [-130, 70, -190, 130, -160, 204], [110, 74, 52], LIGHT);
  paw(own, [-142, 210], SOCK);
  paw(own, [60, 210], FAR_SOCK);
  if (how.isEvolved) {
    spark(own.in({at: [196, 56], turn: 0.1, size: 0.9}), how);
    head(own.in({at: [24, -60], turn: -0.06}), how);
    limb(own, [20, 100, 60, 150, 120, 116], [70, 60, 54], BLUE);
    paw(own, [136, 104], SOCK, -0.2);
  } else {
    head(own.in({at: [70, 46], turn: 0.08}), how);
    paw(own, [176, 196], SOCK, -0.2);
  }
}

/** It flies at the opponent with all its claws, or with the spark. */
function pounces(cut, how) {
  const own = cut.in({at: [-90, 0], turn: -0.24, size: 0.9});
  tail(own);
  limb(own, [-120, 90, -190, 170, -260, 180], [90, 66, 50], DARK);
  paw(own, [-272, 186], FAR_SOCK, 0.7);
  limb(own, [60, 60, 150, -50, 230, -60], [72, 64, 56], DARK);
  strikingPaw(own, {at: [262, -56], turn: 0.2, size: 1.3, tone: FAR_SOCK, claws: CLAWS});
  trunk(own);
  limb(own, [-100, 90, -130, 190, -210, 230], [110, 74, 52], LIGHT);
  paw(own, [-222, 240], SOCK, 0.7);
  head(own.in({at: [70, 10], turn: 0.26}), how);
  if (how.isEvolved) spark(own.in({at: [330, 60], turn: 0.3}), how);
  limb(own, [90, 140, 170, 160, 236, 110], [72, 64, 56], BLUE);
  strikingPaw(own, {at: [266, 98], turn: 0.1, size: 1.4, tone: SOCK, claws: CLAWS});
}

function falls(own, how) {
  tail(own.in({at: [-30, 40], turn: -0.5}));
  limb(own, [-60, 120, 0, 200, 60, 226], [90, 66, 50], DARK);
  paw(own, [78, 226], FAR_SOCK, -0.8);
  limb(own, [60, 110, 150, 60, 190, 10], [72, 64, 52], DARK);
  paw(own, [196, -6], FAR_SOCK, -1);
  trunk(own);
  limb(own, [60, 140, 150, 150, 204, 100], [80, 66, 52], BLUE);
  paw(own, [216, 88], SOCK, -0.8);
  head(own.in({at: [30, 0], turn: 0.2}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.strikes ? pounces : lurks)(cut, how));
