// Undergrowth Runner: a wolf in a purple cloak is so glad to see the opponent that it jumps up at them. Evolved, it has
// a leaf in each paw, which tickles.
import {poseOf} from '../acting.mjs';
import {ear, happyEyes, hindPaw, strikingPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, GOLD, INK, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';
import {leaf} from './things.mjs';

const FUR = '#8aa4d0';
const PALE = '#f2f6ff';
const CLOAK = '#8a3ad0';
const PAWS = ['#ccd4ee', PALE]; // far, near

function jaws(own, how) {
  own('M4 30C60 22 130 10 168 2C176 40 130 104 60 106C20 100 0 70 4 30Z', '#5c1030', {shadow: 5});
  own('M60 70C80 50 120 44 134 56C150 96 146 140 118 144C90 142 66 110 60 70Z', '#ff8a94', {shadow: 5});
  if (how.isHurt) mouth(own, {at: [84, 56], size: 0.9}, how);
}

function head(own, how) {
  ear(own, {at: [-66, -62], turn: -0.7, tone: FUR, lining: '#4a3a7c'});
  ear(own, {at: [14, -82], turn: -0.3, tone: FUR, lining: '#4a3a7c'});
  fur(own, 'M-96 -10C-90 -90 50 -106 84 -44C120 -34 176 -30 180 -4C176 26 120 34 70 40C60 80 20 104 -30 100L-60 84L-84 92L-92 66L-118 62C-104 40 -100 20 -96 -10Z', FUR, {from: [90, 0]}); // prettier-ignore
  jaws(own, how);
  own('M-40 38C0 10 60 10 100 -2C130 -14 176 -26 180 -4C176 26 120 34 70 40C40 46 10 54 -10 90C-40 90 -54 60 -40 38Z', PALE, {shadow: 5}); // prettier-ignore
  const both = {at: [-18, -26, 56, -36], r: [30, 26]};
  if (how.strikes) happyEyes(own, both, '#3a3a7c');
  else eyes(own, {kind: 'wild', ...both, anger: -0.2, brow: '#3a3a7c', iris: '#ffc02c'}, how);
  own(circle(172, -18, 24, 20), INK, {shadow: 5});
  brush(own)(circle(178, -26, 8, 5), '#ffffff', 2, 0.8);
  own('M-92 -50C-60 -96 50 -108 84 -62L80 -42C40 -80 -50 -72 -92 -26Z', GOLD, {shadow: 6});
}

/** Both hind legs from hip to ankle, both forelegs, and how far the paws are turned. */
const POSES = {
  stands: {hind: [[-40, 180, -84, 210], [-130, 190, -176, 214]], fore: [[124, 90, 140, 126], [110, 54, 150, 62]], turn: [0.3, 0.2, 0.5, 0.1]}, // prettier-ignore
  strikes: {hind: [[-100, 170, -190, 196], [-180, 130, -268, 130]], fore: [[150, 120, 196, 160], [150, 60, 232, 60]], turn: [1.3, 1.7, 0.7, 0]}, // prettier-ignore
  falls: {hind: [[40, 190, 110, 176], [-40, 220, 30, 240]], fore: [[140, 40, 190, -40], [-30, -40, -150, -70]], turn: [-0.9, -0.7, -1, -2.7]}, // prettier-ignore
};

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const {hind, fore, turn} = poseOf(POSES, how);
  const cut = strikes ? all.in({at: [-10, -30], turn: 0.2}) : all;
  const hindLeg = (i, hip, tone) => {
    limb(cut, [...hip, ...hind[i]], [64 + i * 14, 54, 42], tone);
    hindPaw(cut, {at: [hind[i][2] + 5, hind[i][3] + 19], turn: turn[i], tone: PAWS[i]});
  };
  const foreleg = (i, shoulder, tone) => {
    const [, , x, y] = fore[i];
    limb(cut, [...shoulder, ...fore[i]], [58, 52, 45], tone);
    if (isEvolved) leaf(cut, {at: [x + 12, y + 8], turn: turn[2 + i] + 1.2, size: 1.3}, i ? undefined : '#6ac83c');
    strikingPaw(cut, {at: [x + 7, y + 3], turn: turn[2 + i], size: strikes ? 1.3 : 1.1, tone: PAWS[i]});
  };
  cut(line([-110, 130, -180, 120, -200, 50], 50, 66, 16), FUR, {shadow: 9});
  cut('M20 20C-60 -40 -130 -60 -206 -60C-180 -30 -200 0 -220 14C-190 30 -170 70 -130 110L40 110Z', CLOAK, {shadow: 10});
  hindLeg(0, [-60, 130], blend(FUR, '#2a2060', 0.3));
  foreleg(0, [60, 60], blend(FUR, '#2a2060', 0.25));
  fur(cut, 'M-130 70C-90 10 40 -10 80 30C110 80 70 130 0 150C-50 180 -110 190 -140 160C-156 130 -150 100 -130 70Z', FUR, {step: 52}); // prettier-ignore
  cut('M-100 164C-40 150 60 120 88 66C110 100 70 130 0 150C-40 172 -80 182 -100 164Z', PALE, {shadow: 3});
  hindLeg(1, [-110, 130], FUR);
  foreleg(1, [30, 70], FUR);
  head(cut.in(strikes ? {at: [66, -50], turn: -0.1, size: 1.16} : {at: [20, -70], turn: -0.08, size: 1.06}), how);
});
