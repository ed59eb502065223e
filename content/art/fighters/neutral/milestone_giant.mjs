// Milestone Giant: he lifts his foot, and will put it down where the opponent is. Evolved, a traveller on his head
// shows him the way.
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter} from '../kit.mjs';
import {arm as personsArm, fist, leg, limb} from '../limbs.mjs';
import {fur, stone} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const STONE = '#b4b0c8';
const DARK = blend(STONE, '#3a2070', 0.34);
const MOSS = '#74a83c';

function foot(own, tone) {
  own('M-62 -50C-40 -84 44 -84 66 -50C112 -44 126 -20 120 6H-66C-78 -14 -76 -36 -62 -50Z', tone, {shadow: 10});
}

function traveller(own, how) {
  const skin = '#ffc090';
  const person = faceOf(skin);
  const arms = {sleeve: '#f05a54', skin, wide: 30, size: 0.62};
  own('M-46 62C-56 -20 56 -20 50 62Z', '#e8383c', {shadow: 8});
  for (const x of [-22, 26])
    leg(own, [x, 54, x + 6, 66, x + 4, 78], {tone: '#3a5cb8', shoe: '#7a4a34', wide: 32, size: 0.56});
  personsArm(own, [-34, 16, -72, 20, -88, -14], {...arms, open: true, flip: -1});
  personsArm(own, [36, 16, 74, 18, 98, -6], {...arms, open: true});
  own(circle(6, -36, 50, 46), skin, {shadow: 7});
  person.mouth(own, {at: [16, -12], size: 0.34}, how);
  person.eyes(own, {at: [-8, -40, 28, -42], r: [16, 15], anger: null}, how);
  own('M-50 -48C-56 -114 58 -122 60 -54C26 -68 -16 -64 -50 -48Z', '#2f72e0', {shadow: 6});
}

function face(own, {isEvolved, strikes, isHurt}) {
  cheeks(own, [-84, 6, 118, 2], 26);
  mouth(
    own,
    {at: [36, 52], size: isEvolved ? 1.1 : 0.9, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  eyes(
    own,
    {
      at: [-44, -56, 82, -60],
      r: [46, 42],
      lids: isEvolved || strikes ? 0 : 0.34,
      skin: DARK,
      anger: 0.5,
      brow: MOSS,
      iris: '#5a8ae0',
    },
    {isHurt},
  );
  own('M10 -56C24 -62 40 -56 42 -44L66 4C64 28 8 28 4 6Z', blend(STONE, '#ffffff', 0.4), {shadow: 7});
}

/** An arm that ends in a fist of stone. */
function arm(own, points, tone, size = 1.4) {
  const [x, y, u, v] = points.slice(-4);
  limb(own, points, [72, 68, 64], tone);
  fist(own, {at: [u, v], turn: Math.atan2(v - y, u - x), skin: tone, size});
}

/**
 * How his body leans, both ankles with their feet, his arms from the elbow to the fist, and how large the front fist
 * is.
 */
const STANDS = {
  body: {turn: -0.06},
  rearLeg: {ankle: [-66, 200], foot: {at: [-76, 234]}},
  frontLeg: {ankle: [134, 156], foot: {at: [142, 206], turn: -0.42}},
  rearArm: [-176, 30, -180, 130],
  frontArm: [184, 10, 200, -76],
};
const POSES = {
  stands: STANDS,
  strikes: {
    body: {at: [-70, -10], turn: 0.2},
    rearLeg: {ankle: [-150, 196], foot: {at: [-160, 234]}},
    frontLeg: {ankle: [90, 150], foot: {at: [110, 236], size: 1.7}},
    rearArm: [-220, 0, -250, -110],
    frontArm: [170, -20, 210, -120],
  },
  falls: {
    body: {},
    rearLeg: {ankle: [60, 200], foot: {at: [60, 234], turn: -0.9}},
    frontLeg: {ankle: [170, 130], foot: {at: [210, 130], turn: -1.3}},
    rearArm: [-180, 0, -220, -110],
    frontArm: [190, -10, 220, -110],
  },
  evolved: {
    stands: {...STANDS, rearArm: [-176, 30, -180, -90]},
    strikes: {
      body: {at: [-70, -10], turn: 0.2},
      rearLeg: {ankle: [-170, 196], foot: {at: [-180, 234]}},
      frontLeg: {ankle: [10, 180], foot: {at: [0, 236]}},
      rearArm: [-220, 0, -250, -110],
      frontArm: [130, 50, 226, 60],
      fist: 2.8,
    },
  },
};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const pose = poseOf(POSES, how);
  const cut = isEvolved ? all.in({at: [0, 40], size: 0.84}) : all;
  limb(cut, [-60, 140, ...pose.rearLeg.ankle], [96, 90], DARK);
  foot(cut.in(pose.rearLeg.foot), DARK);
  arm(cut, [-110, 30, ...pose.rearArm], DARK);
  const own = cut.in(pose.body);
  stone(own, 'M-140 150C-152 60 -154 -40 -144 -120C-134 -200 -70 -226 10 -226C90 -226 144 -190 150 -110C156 -20 154 60 144 150C60 176 -60 176 -140 150Z', STONE, 14); // prettier-ignore
  face(own, how);
  const hair = isHurt ? {at: [-30, -40], turn: -0.25} : {};
  fur(own.in(hair), 'M-150 -130C-160 -226 -70 -250 10 -250C100 -250 164 -210 156 -126C130 -110 116 -146 86 -150C60 -152 50 -128 20 -130C-10 -132 -14 -156 -50 -154C-90 -152 -106 -112 -150 -130Z', MOSS, {step: 40, shadow: 9}); // prettier-ignore
  limb(cut, [50, 150, 80, 130, ...pose.frontLeg.ankle], [96, 96, 84], STONE);
  foot(cut.in(pose.frontLeg.foot), STONE);
  arm(cut, [strikes ? 60 : 126, 20, ...pose.frontArm], STONE, pose.fist);
  if (isEvolved) traveller(own.in(isHurt ? {at: [-60, -320], turn: -0.5} : {at: [0, -290]}), how);
});
