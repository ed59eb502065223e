// Village Crier: his voice is the weapon. Evolved, he rings the bell, too.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#d88a54';
const person = faceOf(SKIN, {hasLashes: false});
const RED = '#e0344c';
const BLUE = '#2f72e8';
const HAIR = '#5c2c2c';

/** It hangs from 0, 0. */
function bell(own) {
  own(circle(6, 150, 26), HAIR, {shadow: 6});
  own('M-26 0C10 -14 30 0 34 20C44 90 70 100 90 140C50 164 -50 164 -86 140C-60 100 -40 70 -26 0Z', GOLD, {shadow: 12});
  own(line([-84, 136, 2, 154, 88, 136], 22, 24, 22), blend(GOLD, '#d8501c', 0.35), {shadow: 5});
}

function head(own, {isHurt}) {
  own('M-92 -90C-76 -132 108 -132 118 -90C128 -20 116 62 76 96C48 114 -14 114 -44 98C-92 66 -106 -10 -92 -90Z', SKIN, {
    shadow: 10,
  });
  person.mouth(own, {at: [26, 50], size: 0.9, turn: -0.08, kind: 'roars'}, {isHurt});
  person.eyes(own, {at: [-26, -66, 66, -70], r: [31, 28], look: [0.6, -0.3], anger: 0.6, brow: HAIR}, {isHurt});
  own(line([34, -10, -20, -14, -66, 4, -104, -24], 26, 38, 26, 6), HAIR, {shadow: 7});
  own(line([34, -10, 84, -16, 120, -2, 152, -34], 26, 38, 26, 6), HAIR, {shadow: 7});
  person.nose(own, [32, -32], [34, 25]);
  const hat = onHead(own, {isHurt});
  hat('M-40 -140C-80 -210 -150 -210 -190 -160C-160 -150 -110 -120 -70 -100Z', '#ffc02c', {shadow: 8});
  hat('M-80 -100C-80 -180 100 -186 104 -104Z', BLUE, {shadow: 9});
  hat(line([-120, -92, 10, -112, 140, -100], 26, 34, 26), blend(BLUE, '#1c1468', 0.3), {shadow: 8});
}

/**
 * What he shouts: waves that leave his mouth, which is at 0, 0, and notes. The notes join the waves, because what isn't
 * joined to a figure of cardboard falls off.
 */
function shout(own) {
  ['#ffe04c', '#ffc02c', '#ff9a2c'].forEach((tone, i) => {
    const far = 118 + i * 62;
    const at = (a) => [Math.cos(a * 0.2) * far, Math.sin(a * 0.2) * far];
    own(line([-3, -2, -1, 0, 1, 2, 3].flatMap(at), 24, 26, 26, 26, 26, 26, 24), tone, {shadow: 4});
  });
  for (const [far, angle, turn] of [
    [150, -0.3, 0],
    [212, 0.16, 0.2],
  ]) {
    const note = own.in({at: [Math.cos(angle) * far, Math.sin(angle) * far], turn, size: 1.1});
    note(line([19, 0, 19, -74, 50, -50], 14, 17, 14), '#f0346c', {shadow: 5});
    note(circle(0, 0, 30, 23), '#f0346c', {shadow: 5});
  }
}

const coat = (own) => {
  own('M-70 50C-96 110 -100 150 -96 186H110C110 150 100 110 90 50Z', RED, {shadow: 11});
  limb(own, [12, 90, 14, 180], [16, 16], GOLD);
};

const ARMS = {sleeve: RED, skin: SKIN, wide: 52, size: 1.1};
const LEGS = {tone: '#4a74d0', shoe: '#4a2c6c', wide: 46};

/** He shouts somebody down, or hits them with the bell. */
function strike(cut, how) {
  const {isEvolved} = how;
  const own = cut.in({at: [-90, 0], turn: 0.2});
  legs(cut.in({at: [-80, 0]}), LEGS, how);
  if (!isEvolved) bell(own.in({at: [-150, 50], turn: -0.1, size: 0.84}));
  arm(own, [-60, 90, -120, 90, -150, 50], ARMS);
  coat(own);
  head(own.in({at: [0, -44]}), how);
  if (!isEvolved) {
    shout(own.in({at: [40, 6], turn: -0.34}));
    return arm(own, [76, 100, 130, 134, 176, 120], {...ARMS, open: true});
  }
  bell(own.in({at: [170, 10], turn: -1, size: 1.2}));
  arm(own, [76, 90, 120, 100, 150, 40], ARMS);
}

function fall(cut, how) {
  bell(cut.in({at: [186, -50], turn: -0.5, size: 0.8}));
  legs(cut, LEGS, how);
  raisedArms(cut, ARMS);
  coat(cut);
  head(cut.in({at: [0, -44]}), how);
}

export const draw = (cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) return fall(cut, how);
  if (strikes) return strike(cut, how);
  legs(cut, LEGS, how, {rear: [-30, 160, -76, 178], front: [40, 160, 56, 190], turns: [0.5, 0]});
  if (isEvolved) arm(cut, [-60, 90, -130, 90, -150, 30], ARMS);
  else {
    arm(cut, [-60, 90, -120, 80, -150, 60], ARMS);
    bell(cut.in({at: [-160, 50], turn: 0.3, size: 0.84}));
  }
  coat(cut);
  head(cut.in({at: [0, -44]}), how);
  if (isEvolved) bell(cut.in({at: [150, 30], turn: -0.2}));
  arm(cut, isEvolved ? [76, 90, 120, 100, 140, 60] : [76, 100, 140, 120, 166, 70], {...ARMS, open: !isEvolved});
};
export default fighter(draw);
