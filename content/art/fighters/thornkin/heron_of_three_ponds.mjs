// Heron of Three Ponds: on one leg, it waits for its opponent like a master of kung fu. Evolved, it has a sword and a
// shield, too.
import {leaning, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, fighter, flat, GOLD, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {leaf} from './things.mjs';

const BLUE = '#5c8ae0';
const NIGHT = '#2a3a8c';
const CREAM = '#fff6e2';
const BEAK = '#ffb42c';

/** A wing, 200 long. Its feathers are the fingers of a hand that points to the right. */
function wing(own, place) {
  const put = own.in(place);
  for (const [x, y] of [[150, 66], [186, 26], [200, -18], [186, -60]]) put(line([60, 10, x * 0.8, y * 0.8, x, y], 50, 46, 26), NIGHT, {shadow: 6}); // prettier-ignore
  put('M-30 -20C10 -60 90 -66 146 -44C160 -10 140 40 96 52C40 60 -10 50 -30 20Z', BLUE, {shadow: 7});
}

const ON_GROUND = [
  [-34, 0],
  [62, 0],
  [30, 2],
]; // the ends of its toes
const KICKING = [
  [-40, 4],
  [66, -24],
  [74, 10],
];

function foot(own, {toes = ON_GROUND, ...place}) {
  const put = own.in(place);
  for (const [x, y] of toes) put(line([0, -14, x, y - 8], 24, 18), BEAK, {shadow: 5}); // prettier-ignore
}

function head(own, how) {
  own('M20 -70C-40 -130 -120 -130 -184 -96C-150 -94 -150 -80 -168 -60C-130 -64 -110 -50 -90 -10Z', NIGHT, {shadow: 9});
  if (how.strikes) {
    own('M50 10C100 20 160 40 200 82C140 92 80 80 30 62Z', blend(BEAK, '#d0401c', 0.5), {shadow: 6});
    own('M50 -34C120 -50 190 -40 226 -12C180 20 110 50 50 56Z', BEAK, {shadow: 8});
  } else {
    own('M60 -30C120 -30 190 -4 220 34C170 46 110 56 56 48Z', BEAK, {shadow: 8});
    own('M70 12C130 14 190 24 220 34C170 46 110 56 56 48Z', blend(BEAK, '#d0401c', 0.5), {shadow: 3});
  }
  own('M-10 -92C54 -96 92 -50 90 0C88 50 50 76 0 76C-50 76 -92 44 -92 -8C-90 -56 -60 -90 -10 -92Z', CREAM, {shadow: 9});
  if (how.isHurt) mouth(own, {at: [36, 50], size: 0.5}, how);
  eyes(
    own,
    {
      kind: 'wild',
      at: [-22, -10, 54, -16],
      r: [34, 30],
      look: [0.8, 0],
      lids: how.isEvolved || how.strikes ? 0 : 0.3,
      skin: BLUE,
      anger: 0.9,
      brow: NIGHT,
      iris: '#ffb83c',
    },
    how,
  );
}

function sword(own) {
  own('M-17 -20V-190L0 -226L17 -190V-20Z', '#e8f4ff', {shadow: 7});
  own('M0 -20V-226L17 -190V-20Z', '#9ac0f0', flat);
  own(line([-46, -14, 46, -14], 24, 24) + line([0, -10, 0, 44], 22, 22), GOLD, {shadow: 6});
}
function shield(own) {
  own('M0 -84C30 -70 60 -68 80 -70C84 20 50 70 0 98C-50 70 -84 20 -80 -70C-60 -68 -30 -70 0 -84Z', GOLD, {shadow: 9});
  own('M0 -64C24 -54 46 -52 62 -54C64 14 38 54 0 76C-38 54 -64 14 -62 -54C-46 -52 -24 -54 0 -64Z', CREAM, {shadow: 3});
  leaf(own, {at: [0, 52], size: 0.96});
}

/**
 * How far it leans, the ankle of the leg on which it stands, the other leg with its foot, both wings, and the sword and
 * the shield that it has if it is evolved. When it kicks, it also has the place of its `body`, which is small then, and the
 * points of both legs begin at the hip. It has a single wing then, so that all its limbs are seen at once.
 */
const POSES = {
  stands: {
    standing: [-26, 228],
    lifted: [100, 130, 108, 196],
    footAt: {at: [110, 210], turn: 0.3},
    rearWing: {at: [-56, 40], turn: -2.1, size: 1.1},
    frontWing: {at: [40, 84], turn: -0.36, size: 0.9},
  },
  strikes: {
    place: {at: [8, -27], size: 0.9},
    lean: -0.24,
    body: {at: [-6, -24], size: 0.84},
    standing: [-24, 112, -42, 170, -48, 288],
    lifted: [24, 104, 136, 56, 244, -12],
    footAt: {at: [251, -17], turn: -1.8, size: 1.3, toes: KICKING},
    rearWing: {at: [-58, 40], turn: -2.5, size: 0.9},
  },
  falls: {
    standing: [60, 206],
    lifted: [120, 120, 180, 50],
    footAt: {at: [192, 40], turn: -1.2},
    rearWing: {at: [-56, 40], turn: -2.6, size: 1.2},
    frontWing: {at: [40, 70], turn: -0.7, size: 1.1},
  },
  evolved: {
    stands: {
      frontWing: {at: [40, 84], turn: -0.2, size: 0.9},
      swordAt: {at: [200, 56], turn: 0.3, size: 0.94},
      shieldAt: {at: [-26, 110], turn: -0.06},
    },
    strikes: {
      lean: 0.3,
      place: {at: [-74, 0]},
      body: undefined,
      standing: [-70, 228],
      lifted: [50, 170, 54, 200],
      footAt: {at: [56, 220]},
      rearWing: {at: [-40, 50], turn: -2.7, size: 1.2},
      frontWing: {at: [20, 84], turn: -0.1, size: 0.96},
      swordAt: {at: [180, 60], turn: 1.5, size: 1.1},
      shieldAt: {at: [-26, 110], turn: -0.06},
    },
    falls: {swordAt: {at: [200, 56], turn: 1, size: 0.94}, shieldAt: {at: [-110, 60], turn: -0.6}},
  },
};

/** A leg with feathers as far as its knee: [hip, knee, ankle] */
function kickersLeg(own, [x, y, ...shin], footAt) {
  limb(own, shin, [40, 34], BEAK);
  foot(own, footAt);
  limb(own, [x, y, shin[0], shin[1]], [104, 52], blend(NIGHT, BLUE, 0.25));
}

export const draw = (all, how) => {
  const {isEvolved, isHurt} = how;
  const {
    place = {at: [0, 0]},
    lean = 0,
    body,
    standing,
    lifted,
    footAt,
    rearWing,
    frontWing,
    swordAt,
    shieldAt,
  } = poseOf(POSES, how);
  const still = all.in(place);
  const cut = leaning(still, lean);
  const trunk = body ? cut.in(body) : cut;
  const ground = {at: [standing.at(-2), standing.at(-1) + 12], turn: isHurt ? -0.9 : 0};
  wing(cut, rearWing);
  if (body) kickersLeg(still, standing, ground);
  else {
    limb(still, [-20, 140, ...standing], [34, 26], BEAK);
    foot(still, ground);
  }
  trunk('M-110 190C-130 120 -90 20 -20 10C60 10 90 70 70 130C50 180 -20 200 -60 180C-80 190 -96 196 -110 190Z', BLUE, {shadow: 10}); // prettier-ignore
  trunk('M-10 14C-66 50 -98 110 -82 160C-64 204 54 192 72 130C92 70 60 10 -10 14Z' + line([0, 70, 30, 20, 0, -40], 96, 76, 76), CREAM, {shadow: 4}); // prettier-ignore
  if (body) kickersLeg(still, lifted, footAt);
  else {
    limb(still, [20, 140, ...lifted], [44, 30, 24], BEAK);
    foot(still, footAt);
  }
  if (isEvolved) sword(cut.in(swordAt));
  if (frontWing) wing(cut, frontWing);
  if (isEvolved) shield(cut.in(shieldAt));
  head(cut.in({at: [-6, -104], turn: -0.04}), how);
};
export default fighter(draw);
