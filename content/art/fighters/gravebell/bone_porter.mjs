// Bone Porter: he runs with a skeleton on his back, and it shows him where to attack. Evolved, the skeleton carries
// him in a basket.
import {bodyOnLegs} from '../acting.mjs';
import {blend, fighter, line} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {bone, boneHand, skull} from './things.mjs';

const SKIN = '#ffc8a0';
const person = faceOf(SKIN, {hasLashes: false});
const COAT = '#12a894';
const CAP = '#ffb422';
const RED = '#f0344c';
const SHOE = '#a8482c';
const WICKER = '#d08a3c';

function porter(own, {isEvolved, isHurt}) {
  own('M-78 -30C-80 -90 84 -94 88 -30C92 20 70 60 10 60C-50 60 -76 20 -78 -30Z', SKIN, {shadow: 9});
  own('M-84 -10C-60 10 -20 14 14 10C50 14 80 6 94 -16C104 60 70 112 16 114C-44 112 -92 60 -84 -10Z', '#e0702c', {shadow: 7}); // prettier-ignore
  person.cheeks(own, [-54, 6, 78, 2], 16);
  person.mouth(own, {at: [22, 54], size: 0.84, kind: 'laughs'}, {isHurt});
  person.eyes(own, {at: [-20, -28, 52, -30], r: [28, 25], anger: isEvolved ? -0.2 : 0.1, brow: '#a8441c'}, {isHurt});
  person.nose(own, [24, 2], [24, 18]);
  own('M-88 -52C-90 -128 92 -134 96 -58C60 -80 -40 -78 -88 -52Z', CAP, {shadow: 7});
  own(line([-84, -54, 4, -76, 94, -60], 24, 26, 24), '#e8741c', {shadow: 5});
}

function bones(own, {isHurt, isEvolved}) {
  skull(own, {jaw: isEvolved ? 18 : 26, lids: 0.2, anger: isEvolved ? -0.4 : 0.9}, {isHurt});
  own('M-72 -70C-70 -140 66 -146 72 -76Z', RED, {shadow: 6});
  own(line([-122, -50, 0, -84, 124, -60], 20, 34, 20), blend(RED, '#ffffff', 0.12), {shadow: 7});
}

function carried(own, how) {
  limb(own, [-40, 150, -90, 176, -110, 208], [50, 44, 38], blend(COAT, '#1c1050', 0.35));
  boot(own, {at: [-122, 228], tone: '#a8482c', turn: 0.4});
  limb(own, [30, 150, 66, 180, 56, 214], [52, 46, 40], COAT);
  boot(own, {at: [56, 240], tone: '#a8482c'});
  bone(own, [-70, 30, -40, -60], 50);
  bone(own, [-20, -60, 70, -104, 140, -120], 26);
  boneHand(own, {at: [150, -122], turn: 0.5, size: 1.1});
  bones(own.in({at: [-60, -142], size: 0.84, turn: 0.05}), how);
  own('M-90 70C-80 10 70 10 84 60C96 110 80 160 62 178H-62C-90 150 -100 110 -90 70Z', COAT, {shadow: 10});
  porter(own.in({at: [44, 6], size: 0.95, turn: 0.06}), how);
  bone(own, [-90, 40, -60, 110, 0, 150], 28);
  limb(own, [-64, 84, -70, 140, -10, 150], [46, 44, 40], blend(COAT, '#ffffff', 0.14));
  fist(own, {at: [6, 146], turn: -0.2, skin: SKIN, size: 0.95});
}

/** The skeleton has it on its back, and the porter stands in it. */
function basket(own) {
  own('M-160 20H20L0 158C-40 172 -100 172 -140 158Z', WICKER, {shadow: 10});
  for (const y of [70, 116])
    own(line([-146, y, -70, y + 10, 6, y], 14, 14), blend(WICKER, '#4c1c30', 0.3), {shadow: 3});
  own(line([-162, 22, -70, 34, 22, 22], 32, 32), blend(WICKER, '#fff0c0', 0.3), {shadow: 6});
}

function carrying(own, how) {
  bone(own, [-20, 130, -70, 160, -76, 200], 32);
  boot(own, {at: [-80, 240], tone: SHOE});
  bone(own, [30, 130, 64, 160, 56, 200], 34);
  boot(own, {at: [54, 240], tone: SHOE});
  limb(own, [-120, 10, -190, -10, -206, -70], [46, 42, 36], blend(COAT, '#1c1050', 0.3));
  fist(own, {at: [-210, -92], turn: -1.7, skin: SKIN});
  own('M-130 30C-130 -50 -10 -50 10 10C20 70 -10 110 -50 114C-100 112 -130 80 -130 30Z', COAT, {shadow: 9});
  porter(own.in({at: [-82, -140], turn: -0.14, size: 1.04}), how);
  bone(own, [50, 60, 30, 130], 56);
  basket(own);
  bones(own.in({at: [88, 20], size: 0.9, turn: 0.05}), how);
  bone(own, [64, 100, 130, 150, 186, 100], 26);
  boneHand(own, {at: [196, 86], turn: 0.6});
}

/** The porter lunges, and the skeleton on his back claws and bites. Evolved, it is the other way round. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: how.isEvolved ? '#fff4de' : COAT, shoe: SHOE}, how);
  const far = {sleeve: blend(COAT, '#1c1050', 0.3), skin: SKIN};
  if (how.isEvolved) {
    bone(own, [16, 60, 8, 120], 56);
    for (const y of [84, 118]) bone(own, [-46, y, 10, y + 16, 68, y], 22);
    arm(own, [-120, 10, -190, 0, -216, -50], far);
    own('M-130 30C-130 -50 -10 -50 10 10C20 70 -10 110 -50 114C-100 112 -130 80 -130 30Z', COAT, {shadow: 9});
    porter(own.in({at: [-82, -130], turn: -0.2}), how);
    basket(own);
    bone(own, [-10, 70, 70, 150, 170, 120], 26);
    boneHand(own, {at: [186, 114], turn: 1.3});
    bones(own.in({at: [100, 30], size: 0.86}), how);
    arm(own, [-30, 0, 70, -90, 170, -116], {sleeve: blend(COAT, '#ffffff', 0.14), skin: SKIN, size: 1.9});
    return;
  }
  bone(own, [-70, 60, -60, -80, 40, -140], 50);
  bone(own, [-50, -70, -150, -90, -150, -180], 28);
  boneHand(own, {at: [-150, -194], turn: -0.1, size: 1.2});
  own('M-90 70C-80 10 70 10 84 60C96 110 80 160 62 178H-62C-90 150 -100 110 -90 70Z', COAT, {shadow: 10});
  bone(own, [70, -20, 130, 20, 220, -20], 28);
  porter(own.in({at: [10, 20], size: 0.95}), how);
  bones(own.in({at: [86, -140], size: 0.9, turn: -0.1}), how);
  boneHand(own, {at: [234, -24], turn: 1.4, size: 1.2, flip: -1});
  arm(own, [-64, 90, -60, 150, 10, 150], {sleeve: blend(COAT, '#ffffff', 0.14), skin: SKIN});
}

/** They come apart. */
function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: COAT, shoe: SHOE}, how);
  bone(own, [-60, 60, -130, -30, -120, -110], 40);
  bone(own, [-130, -20, -210, 0, -230, 70], 26);
  boneHand(own, {at: [-232, 84], turn: -2.8});
  own('M-90 70C-80 10 70 10 84 60C96 110 80 160 62 178H-62C-90 150 -100 110 -90 70Z', COAT, {shadow: 10});
  const sleeves = {sleeve: blend(COAT, '#ffffff', 0.14), skin: SKIN, open: true};
  arm(own, [60, 80, 140, 50, 160, -30], sleeves);
  porter(own.in({at: [34, 6]}), how);
  arm(own, [-50, 100, -90, 150, -130, 170], sleeves);
  bone(own, [-60, -60, 40, -130, 70, -210], 26);
  boneHand(own, {at: [76, -224], turn: 0.2});
  bones(own.in({at: [-90, -150], size: 0.88, turn: -0.4}), how);
}

export default fighter((own, how) => {
  if (how.strikes) striking(own, how);
  else if (how.isHurt) falling(own, how);
  else if (how.isEvolved) carrying(own, how);
  else carried(own, how);
});
