// Truffle Prophet: he meditates, but one eye is already on his opponent, and a truffle is ready to be thrown. Evolved,
// a Moss Light has enlightened him.
import {leaning, legs, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';
import {mossLight} from './things.mjs';

const FUR = '#d8703c';
const SNOUT = '#ff9a8a';
const ROBE = '#2fa04c';
const TUSK = '#fff6e0';

function truffle(own, place) {
  const put = own.in(place);
  put('M-50 10C-60 -20 -40 -30 -30 -48C-10 -60 10 -50 26 -52C46 -44 40 -24 54 -8C56 16 40 24 30 42C10 54 -10 42 -30 44C-48 36 -44 20 -50 10Z', '#6a4470', {shadow: 9}); // prettier-ignore
  brush(put)(circle(-12, -18, 13, 9) + circle(18, -26, 9, 6) + circle(20, 6, 12, 9), '#c8a0d8', 3, 0.8);
}

function hoof(own, [x, y], turn) {
  const put = own.in({at: [x, y], turn});
  for (const y of [-15, 15]) put(line([-14, y * 0.9, 24, y], 36, 30), '#5a3050', {shadow: 6});
}

function head(own, how) {
  const {isHurt} = how;
  const isAwake = how.isEvolved || how.strikes;
  own('M-140 30C-150 -90 -70 -160 10 -160C90 -160 160 -90 150 30C140 120 -130 120 -140 30Z', ROBE, {shadow: 10});
  for (const side of [-1, 1]) own('M-30 20C-50 -30 -20 -60 20 -70C40 -40 40 0 20 24Z', FUR, {at: [8 + side * 74, -78], flip: side, turn: side * 0.3, shadow: 8}); // prettier-ignore
  fur(own, 'M-106 10C-106 -70 -60 -108 10 -108C80 -108 126 -70 122 10C116 80 70 104 10 104C-56 104 -106 80 -106 10Z', FUR, {from: [20, 20]}); // prettier-ignore
  mouth(own, {at: [34, 78], size: 0.9, kind: isAwake ? 'roars' : 'smirks'}, how);
  const both = [-36, -26, 68, -30];
  if (isAwake || isHurt)
    eyes(own, {kind: 'dark', iris: '#a8642c', at: both, r: [36, 34], look: [0.7, 0], anger: 0.7, brow: '#7a2c34'}, how);
  else {
    eyes(own, {kind: 'dark', iris: '#a8642c', at: both.slice(2), r: [36], look: [0.8, 0], anger: null}, how);
    own(line([-70, -30, -36, -12, -4, -30], 7, 14, 7), '#4a1c3c', flat);
    own(line([30, -86, 66, -96, 104, -84], 8, 17, 8), '#7a2c34', flat);
  }
  own('M-30 34C-30 4 100 0 102 32C104 64 80 70 36 70C-6 70 -32 62 -30 34Z', SNOUT, {shadow: 9});
  own(circle(16, 36, 10, 15) + circle(58, 34, 10, 15), '#8a2c4c', flat);
  for (const side of [-1, 1]) own('M-14 20C-22 -10 -14 -36 10 -54C16 -30 18 0 14 20Z', TUSK, {at: [36 + side * 70, 68], flip: side, shadow: 6}); // prettier-ignore
}

/** The arms without their shoulders, how far their hooves are turned, the truffle, and the Moss Light. */
const POSES = {
  stands: {rear: [-170, 80, -178, -6, -1.57], truffle: [-186, -62], front: [170, 90, 190, 12, -1.4]},
  strikes: {rear: [-180, 60, -220, 0, -2.2], truffle: [284, 50], front: [160, 60, 222, 50, 0]},
  falls: {rear: [-170, 40, -216, -30, -2], truffle: [-250, -80], front: [160, 40, 206, -40, -1], light: [240, -120]},
  evolved: {
    stands: {
      rear: [-170, 80, -178, -6, -1.57],
      truffle: [-186, -62],
      front: [170, 90, 190, -6, -1.4],
      light: [186, -88],
    },
    strikes: {rear: [20, 130, 130, 140, 0.1], truffle: [206, 140], front: [150, 10, 206, 10, 0], light: [282, 6]},
  },
};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const pose = poseOf(POSES, how);
  const cut = strikes ? leaning(all.in({at: [-70, 0]}), 0.26, [60, 230]) : all;
  if (isHurt) legs(cut.in({at: [30, 20]}), {tone: FUR, shoe: '#5a3050', wide: 60}, how);
  cut('M-90 40C-40 10 60 10 100 40C150 110 160 170 186 222C80 246 -80 246 -180 222C-160 170 -140 110 -90 40Z', ROBE, {shadow: 12}); // prettier-ignore
  cut('M-180 222C-130 180 -60 190 0 208C60 190 130 180 186 222C100 246 -90 246 -180 222Z', blend(ROBE, '#ffffff', 0.16), {shadow: 8}); // prettier-ignore
  cut(line([-128, 150, 0, 172, 134, 150], 22, 24, 22), '#ffe0a0', {shadow: 6});
  const arms = () => {
    truffle(cut, {at: pose.truffle, size: strikes ? 1.4 : 1.1});
    [pose.rear, pose.front].forEach(([u, v, x, y, turn], i) => {
      limb(cut, [i ? 96 : -86, 80, u, v, x, y + 16], [62, 58, 50], blend(ROBE, '#ffffff', 0.12));
      hoof(cut, [x, y], turn);
    });
  };
  if (!strikes) arms();
  head(cut.in({at: [0, -60], turn: 0.05}), how);
  if (strikes) arms();
  if (isEvolved) mossLight(cut, {at: pose.light, size: strikes ? 1.5 : 1.1}, {kind: 'laughs', anger: 0.2}, how);
});
