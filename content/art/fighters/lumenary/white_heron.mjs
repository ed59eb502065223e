// White Heron: it stands on one leg and takes aim. Evolved, it has swallowed the sun, and flies.
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, line, many} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const WHITE = '#f8f6ff';
const BLUE = '#4a6cf0';
const BEAK = '#ff9a1c';
const LEG = '#ff7a3c';

function head(own, {isEvolved, isHurt, strikes}) {
  own('M-20 -60C-60 -110 -130 -110 -180 -70C-140 -70 -110 -50 -90 -30C-120 -30 -150 -20 -166 0C-110 0 -70 0 -40 10Z', BLUE, {shadow: 8}); // prettier-ignore
  own(circle(0, 0, 92, 84), WHITE, {shadow: 10});
  own('M20 14C60 -20 160 0 250 46C170 56 90 60 40 50C16 46 8 30 20 14Z', BEAK, {shadow: 8});
  if (isEvolved || isHurt || strikes)
    own('M30 54C80 66 130 64 190 60C140 90 80 100 46 84C30 76 26 62 30 54Z', '#e8641c', {shadow: 6});
  else own(line([40, 36, 110, 36, 200, 44], 3, 6, 3), '#a83c1c', flat);
  const [at, r] = [[-20, -16, 54, -22], [38, 34]]; // prettier-ignore
  eyes(
    own,
    {
      kind: 'wild',
      iris: '#ffc42c',
      at,
      r,
      look: [0.8, 0.1],
      anger: 0.9,
      brow: BLUE,
      lids: isEvolved ? 0 : 0.3,
      skin: BLUE,
    },
    {isHurt},
  );
}

/** A wing that points to the upper left. */
function wing(own, tone) {
  const feather = (i) => line([0, 0, -60 - i * 16, -50 + i * 30, -150 + i * 4, -130 + i * 54], 50, 62, 26);
  own(many(4, feather), BLUE, {shadow: 8});
  own('M40 30C-10 50 -80 30 -110 -50C-60 -50 20 -50 50 -10Z', tone, {shadow: 7});
}

const foot = (own) => {
  own(line([0, 0, 56, 10], 26, 18) + line([0, 0, 8, 14, 20, 18], 26, 22, 18) + line([0, 0, -40, 12], 26, 18), LEG, {
    shadow: 5,
  });
};

function sun(own, at) {
  own(circle(...at, 56), '#ffd23c', {shadow: 6});
  own(circle(...at, 36), '#fff6b0', flat);
}
const body = (own) => {
  own('M-150 150C-120 60 -40 20 40 40C100 60 100 140 50 170C-10 196 -100 180 -190 190C-180 176 -166 166 -150 150Z', WHITE, {shadow: 11}); // prettier-ignore
};
const neck = (own, points) => own(line(points, 92, 76, 68, 70), WHITE, {shadow: 9});

/** Its neck shoots forward. Evolved, it spits the sun. */
function striking(cut, how) {
  const own = cut.in({at: [-110, 16], size: 0.92});
  limb(own, [-40, 150, -110, 170, -180, 214], [34, 26, 24], LEG);
  foot(own.in({at: [-186, 216], turn: 0.6}));
  limb(own, [20, 150, 90, 170, 80, 222], [36, 28, 24], LEG);
  foot(own.in({at: [80, 224]}));
  wing(own.in({at: [20, 60], turn: 0.9, size: 1.1}), blend(WHITE, BLUE, 0.2));
  body(own);
  neck(own, [30, 100, 80, 60, 120, 20, 170, 10]);
  wing(own.in({at: [-50, 90], turn: 0.3, size: 1.1}), WHITE);
  if (how.isEvolved) sun(own.in({size: 1.7}), [210, 70]);
  head(own.in({at: [190, 10], turn: 0.2, size: 0.94}), how);
}

/** Its long legs are in the air, and feathers fly. */
function falling(own, how) {
  wing(own.in({at: [50, 60], flip: -1, turn: 0.1}), blend(WHITE, BLUE, 0.2));
  limb(own, [0, 150, 90, 210, 170, 190], [34, 26, 24], LEG);
  foot(own.in({at: [174, 188], turn: -1.4}));
  limb(own, [30, 130, 140, 130, 200, 60], [36, 28, 24], LEG);
  foot(own.in({at: [204, 56], turn: -1.9}));
  body(own);
  neck(own, [30, 90, 70, 20, -10, 10, -20, -70]);
  wing(own.in({at: [-60, 110], turn: -0.7}), WHITE);
  head(own.in({at: [-20, -110], turn: 0.3}), how);
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  const own = cut.in({at: [-60, 0]});
  if (isEvolved) wing(own.in({at: [60, 40], flip: -1, turn: 0.2, size: 1.1}), blend(WHITE, BLUE, 0.2));
  limb(own, isEvolved ? [-30, 150, -90, 190, -150, 190] : [0, 150, 4, 190, 0, 222], [34, 26, 24], LEG);
  foot(own.in(isEvolved ? {at: [-156, 190], turn: 2.6} : {at: [0, 224]}));
  if (!isEvolved) {
    limb(own, [30, 140, 110, 124, 130, 176], [36, 28, 24], LEG);
    foot(own.in({at: [132, 180], turn: 0.5, size: 0.9}));
  }
  body(own);
  neck(own, [30, 90, 90, 40, 40, -20, 30, -80]);
  if (isEvolved) sun(own, [16, 118]);
  wing(own.in({at: [-50, isEvolved ? 70 : 110], turn: isEvolved ? 0.1 : -0.45, size: isEvolved ? 1.15 : 0.86}), WHITE);
  head(own.in({at: [40, -124], turn: isEvolved ? -0.16 : 0.12}), how);
});
