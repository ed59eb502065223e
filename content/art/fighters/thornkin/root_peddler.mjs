// Root Peddler: she lifts a carrot over her head to throw it, and it can't wait to bite somebody. Evolved, she has one
// for each hand.
import {leaning, legs, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, line} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {leaf, spots} from './things.mjs';

const SKIN = '#f8bc98';
const person = faceOf(SKIN);
const HAIR = '#c8683c';
const RED = '#e8383c';
const GREEN = '#1f9a80';
const APRON = '#ffe9bc';

/** A root with a face. Its tip points to the right. */
function root(own, tone, turned, how) {
  for (const turn of [-1.1, -2.1, -1.6])
    leaf(own, {at: [-92, 0], turn, size: 0.94}, turn === -1.6 ? '#6ac83c' : '#2f9a4a');
  own('M-100 -34C-80 -62 -10 -62 40 -42C90 -24 130 -8 168 4C130 20 90 40 40 50C-10 62 -80 62 -100 34C-108 12 -108 -12 -100 -34Z', tone, {shadow: 10}); // prettier-ignore
  brush(own)(line([84, -26, 96, -8], 3, 6) + line([112, 24, 118, 8], 3, 5), blend(tone, '#5a1020', 0.6), 1, 0.9);
  const face = own.in({at: [-16, 0], turn: turned});
  mouth(face, {at: [6, 26], size: 0.5}, how);
  eyes(face, {at: [-24, -16, 30, -18], r: [20, 18], anger: 1}, how);
}

function head(own, how) {
  own(circle(-52, -104, 44, 40), HAIR, {shadow: 8});
  own('M-92 -20C-84 -90 84 -92 98 -20C116 30 96 84 8 86C-84 86 -104 40 -92 -20Z', SKIN, {shadow: 9});
  person.cheeks(own, [-54, 30, 84, 26], 24);
  person.mouth(own, {at: [24, 44], size: 0.86, kind: how.isEvolved ? 'laughs' : how.strikes ? 'roars' : 'grits'}, how);
  person.eyes(own, {at: [-24, -10, 60, -14], r: [29, 27], anger: 0.8, brow: '#8a3a28'}, how);
  person.nose(own, [24, 12], [22, 18]);
  own('M-104 -14C-116 -96 -50 -112 10 -110C76 -108 112 -70 106 -22C70 -60 -50 -62 -104 -14Z', RED, {shadow: 8});
  spots(own, [-72, -62, -26, -84, 28, -88, 74, -64], 10, '#fff4e4');
}

/** Both hands, and the roots that she has if she is plain and evolved. */
const POSES = {
  stands: {
    hands: [[-122, -142], [112, -150]],
    roots: [{at: [-16, -196], turn: -0.05, size: 1.16, face: 0}],
  },
  strikes: {
    hands: [[142, -8], [178, 50]],
    roots: [{at: [232, 62], turn: 0.84, size: 1.2, face: -0.6}],
  },
  falls: {
    hands: [[-190, 10], [190, -10]],
    roots: [{at: [30, -206], turn: 2.7, size: 1.16, face: -2.6}],
  },
  evolved: {
    stands: {
      hands: [[-170, -40], [178, -30]],
      roots: [{at: [-176, -118], turn: -1.74, size: 0.94, face: 1.8}, {at: [186, -110], turn: -1.36, size: 0.94, face: 1.3}],
  },
  strikes: {
    hands: [[120, 100], [166, -40]],
    roots: [{at: [210, 118], turn: 0.2, size: 1, face: 0}, {at: [248, -22], turn: 0.2, size: 1, face: 0}],
  },
  falls: {
    hands: [[-190, 10], [190, -10]],
    roots: [{at: [-206, -60], turn: -2.3, size: 0.94, face: 2.2}, {at: [226, -80], turn: -0.8, size: 0.94, face: 0.8}],
  },
  },
}; // prettier-ignore

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const {hands, roots} = poseOf(POSES, how);
  legs(all, {tone: '#6a3a7c', shoe: '#b0502c'}, how);
  const cut = strikes ? leaning(all.in({at: [-64, 0]}), 0.3) : all;
  cut('M-80 50C-60 20 60 20 80 50C116 110 120 160 104 200C50 216 -60 216 -108 200C-122 160 -116 110 -80 50Z', GREEN, {shadow: 10}); // prettier-ignore
  cut('M-30 60C0 50 60 50 76 64C96 110 98 150 92 186C50 200 0 200 -36 190C-46 150 -42 100 -30 60Z', APRON, {shadow: 6});
  const arms = () =>
    hands.forEach(([x, y], i) => {
      const elbow = strikes ? [60 + i * 40, 40 - i * 30] : [i ? 142 : -142, 40];
      limb(cut, [i ? 70 : -70, 78, ...elbow, x, y + 24], [52, 48, 42], blend(GREEN, '#ffffff', 0.14));
    });
  if (!strikes) arms();
  head(cut.in({at: [0, isEvolved ? -44 : -16], size: isEvolved ? 1.1 : 0.96}), how);
  if (strikes) arms();
  roots.forEach(({face, ...place}, i) => root(cut.in(place), i || !isEvolved ? '#ff7a1c' : '#d0449a', face, how));
  hands.forEach(([x, y], i) => fist(cut, {at: [x, y], turn: strikes ? 0 : -1.5, skin: SKIN, flip: i ? 1 : -1}));
});
