// Island That Woke Up: a turtle with a village on its head has opened one eye, and is in no good mood. Evolved, it
// flies.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, INK, line, rect} from '../kit.mjs';
import {fur, shaggy} from '../materials.mjs';

const SKIN = '#4ca890';
const DARK = blend(SKIN, '#143c6c', 0.4);
const GRASS = '#84b040';
const SHELL = '#c8783c';
const RED = '#f0483c';

function house(own, tone) {
  own(rect(-36, -10, 72, 70, 4), '#fff4dc', {shadow: 8});
  own(rect(-14, 14, 28, 46, 12), '#5a3070', {shadow: 0});
  own('M-56 0L0 -60L56 0Z', tone, {shadow: 8});
}

function palm(own) {
  own(line([0, 60, -8, 0, 10, -60], 26, 20, 18), '#b8683c', {shadow: 7});
  for (const to of [
    [-80, -50],
    [-50, -110],
    [40, -124],
    [96, -60],
  ])
    own(line([10, -62, (to[0] + 10) / 2, Math.min(-90, to[1] - 10), ...to], 20, 34, 8), '#24b048', {shadow: 7});
}

function village(own) {
  palm(own.in({at: [96, -34], size: 0.9}));
  house(own.in({at: [-90, -30], turn: -0.14}), RED);
  house(own.in({at: [6, -44], size: 1.1}), '#3c78f0');
  fur(own, shaggy([-140, 0, -70, -26, 0, -32, 80, -26, 146, 0, 180, 62, 140, 56, 100, 68, 60, 56, 20, 68, -24, 56, -66, 68, -106, 56, -140, 68, -178, 62], 13), GRASS, {step: 38, shadow: 9}); // prettier-ignore
}

function head(own, {isEvolved, strikes, isHurt}) {
  const skull = 'M-180 10C-180 -90 -90 -110 0 -110C100 -110 186 -90 184 10C190 110 110 136 4 136C-110 136 -186 100 -180 10Z'; // prettier-ignore
  own(skull, SKIN, {shadow: 13});
  // Its skin is old: large scales at the sides, and wrinkles.
  const paint = onto(own, skull);
  const scales = [[-166, -30, 26], [-136, -74, 22], [-162, 24, 20], [-98, -98, 18], [168, -36, 26], [140, -80, 22], [170, 22, 18], [12, -94, 20], [50, -100, 13], [-30, -100, 13], [-120, 104, 20], [-80, 122, 16], [146, 96, 18]]; // prettier-ignore
  for (const [x, y, r] of scales) {
    paint(circle(x, y, r, r * 0.86), DARK, 0.55);
    paint(circle(x + 3, y - 4, r * 0.7, r * 0.56), blend(SKIN, '#e8f0a0', 0.4), 0.6);
  }

  cheeks(own, [-126, 56, 146, 50], 28);
  mouth(
    own,
    {at: [30, 82], size: isEvolved ? 1.4 : 1.2, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  const at = [-64, -16, 96, -22];
  if (isEvolved || strikes || isHurt)
    return eyes(own, {at, r: [56, 52], anger: 0.5, brow: DARK, iris: '#ffb01c'}, {isHurt});
  eyes(own, {at: at.slice(2), r: [60], anger: null, iris: '#ffb01c', lids: 0.26, skin: DARK});
  own(line([-116, -6, -66, 14, -16, -6], 8, 18, 8), INK, {shadow: 0});
  own(line([20, -60, 90, -90, 160, -96], 20, 34, 20), DARK, {shadow: 6});
  own(line([-120, -56, -70, -62, -20, -46], 20, 34, 20), DARK, {shadow: 6});
}

const flipper = (own) => {
  own('M-40 -30C20 -60 110 -50 170 20C180 50 150 60 120 54C60 60 0 60 -40 40Z', DARK, {shadow: 10});
};

/** It slaps with a flipper. Evolved, it falls from the sky. */
const POSES = {
  stands: {flippers: (flip) => ({at: [flip * 60, 190], flip, size: 0.84})},
  strikes: {place: {at: [-70, 0], turn: 0.26, size: 0.9}, flippers: (flip) => (flip > 0 ? {at: [130, 110], turn: 0.1, size: 1.24} : {at: [-96, 130], flip, turn: 0.5})}, // prettier-ignore
  falls: {place: {size: 0.94}, flippers: (flip) => ({at: [flip * 120, 90], flip, turn: flip * -0.8})},
  evolved: {
    stands: {flippers: (flip) => ({at: [flip * 96, 110], flip, turn: flip * -0.6})},
    strikes: {place: {at: [0, 0], turn: 0.75, size: 0.94}, flippers: (flip) => ({at: [flip * 110, 80], flip, turn: flip * 0.6})}, // prettier-ignore
  },
};

export default fighter((all, how) => {
  const {isHurt} = how;
  const {place = {}, flippers} = poseOf(POSES, how);
  const cut = all.in(place);
  for (const flip of [-1, 1]) flipper(cut.in(flippers(flip)));
  cut('M-150 100C-170 200 -120 240 0 240C120 240 170 200 150 100Z', SHELL, {shadow: 12});
  cut(line([-130, 190, 0, 216, 130, 190], 16, 22, 16), '#ffc86c', {shadow: 4});
  village(cut.in(isHurt ? {at: [-40, -84], turn: -0.2} : {at: [0, -70]}));
  head(cut.in({at: [0, 60]}), how);
});
