// Veteran of the Long Road: this is his tree stump, and he won't get up for anybody. Evolved, a sunflower has grown
// on it, and he brings that along.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, star} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {beard, ironHat} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#c8805c';
const person = faceOf(SKIN, {hasLashes: false});
const BEARD = '#f6f2ff';
const CLOAK = '#b82c4c';
const RED = '#e2303c';
const WOOD = '#b0683c';
const LEAF = '#2cb45c';

function robin(own) {
  own('M-40 10C-70 0 -80 -10 -96 -8C-80 20 -50 40 -20 40Z', '#7a4434', {shadow: 6});
  own(circle(0, 10, 46, 38), '#8a5040', {shadow: 7});
  own(circle(16, 18, 30, 28), '#ff7a2c', {shadow: 3});
  own('M40 -4L70 4L42 16Z', GOLD, {shadow: 4});
  own(circle(22, -8, 11), '#ffffff', flat);
  own(circle(25, -8, 6), INK, flat);
}

function head(own, {isEvolved, strikes, isHurt}) {
  own('M-84 -40C-50 -76 74 -80 92 -40C108 20 96 70 24 74C-46 72 -96 30 -84 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-50, 24, 88, 20]);
  beard(own, 'M-96 -30C-80 30 -40 40 30 34C80 40 96 10 98 -24C124 40 130 90 100 140C80 180 40 200 10 214C-50 190 -120 100 -96 -30Z', BEARD, [20, 0], 9); // prettier-ignore
  person.mouth(own, {at: [32, 72], size: 0.76, kind: strikes || isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  const [at, r] = [[-20, -12, 64, -16], [36, 33]]; // prettier-ignore
  person.eyes(own, {at, r, look: [0.7, 0.1], anger: -0.3, brow: BEARD, lids: isEvolved || strikes ? 0 : 0.2}, {isHurt});
  person.nose(own, [36, 18], [30, 26]);
  ironHat(onHead(own, {isHurt}).in({at: [-2, -6], size: 0.9}));
}

function shield(own) {
  own(circle(0, 0, 84, 100), GOLD, {shadow: 10});
  own(circle(2, 0, 70, 86), RED, {shadow: 4});
  own(star(4, 0, 58, 18, 4), BEARD, {shadow: 4});
}

function stump(own) {
  own('M-96 0C-90 50 -100 90 -130 116H130C100 90 90 50 96 0Z', WOOD, {shadow: 10});
  for (const x of [-84, -44, 4]) own(line([x, 30, x - 4, 70, x - 12, 104], 5, 9, 5), blend(WOOD, INK, 0.4), flat);
  own(circle(0, 0, 98, 24), '#f0c080', {shadow: 5});
  own(circle(-8, 0, 72, 15), '#d89a58', flat);
  own(circle(-8, 0, 56, 10), '#f0c080', flat);
  own(line([-86, 24, -116, 10, -122, -14], 10, 10, 8), LEAF, {shadow: 5}); // it sprouts
  own('M-122 -10C-160 -14 -166 -40 -160 -56C-132 -50 -116 -36 -122 -10Z', LEAF, {shadow: 5});
}

function sunflower(own) {
  own(line([0, 200, 0, -60], 36, 36), '#fffdf0', {shadow: 8});
  for (const y of [180, 120, 60, 0]) own(`M-18 ${y}L18 ${y - 20}V${y - 50}L-18 ${y - 30}Z`, LEAF, flat);
  own('M0 20C30 -40 80 -40 110 -20C90 30 40 50 0 20Z', LEAF, {shadow: 6});
  own(star(0, -96, 112, 72, 10), GOLD, {shadow: 10});
  own(circle(0, -96, 48), '#7a3c2c', {shadow: 6});
}

const cloak = (own, low) => {
  own(`M-84 10C-40 -20 60 -20 90 10C120 70 124 ${low - 60} 112 ${low}C50 ${low + 14} -60 ${low + 14} -116 ${low}C-124 ${low - 60} -116 70 -84 10Z`, CLOAK, {shadow: 11}); // prettier-ignore
};

const BOOT = '#8a4a30';
const SLEEVE = blend(CLOAK, '#ffffff', 0.1);

/** He doesn't get up to strike, either. */
function sits(cut, how) {
  const {strikes} = how;
  const own = cut.in({at: [strikes ? -110 : -30, 0]});
  stump(own.in({at: [-50, 124]}));
  const he = strikes ? own.in({at: [20, 10], turn: 0.36}) : own;
  cloak(he, 126);
  limb(own, [-10, 140, 70, 130, 84, 190], [66, 58, 46], blend(CLOAK, '#1c0c40', 0.3));
  boot(own, {at: [84, 238], tone: BOOT, size: 1.1});
  head(he.in({at: [-10, -72], turn: strikes ? -0.12 : 0.04}), how);
  robin(he.in({at: [-10, -262], size: 0.9}));
  if (strikes) {
    limb(he, [-30, 70, 60, 130, 150, 60], [62, 56, 46], SLEEVE);
    shield(he.in({at: [236, 0], turn: -0.2, size: 1.24}));
    fist(he, {at: [162, 46], turn: -0.3, skin: SKIN, size: 1.1});
    return;
  }
  shield(own.in({at: [142, 90], turn: 0.08}));
  limb(own, [-84, 50, -130, 110, -70, 140], [58, 52, 44], SLEEVE);
  fist(own, {at: [-56, 142], turn: 0.3, skin: SKIN});
}

/** He strikes with the whole flower. */
function marches(cut, how) {
  const {strikes} = how;
  const own = strikes ? cut.in({at: [-110, 0], turn: 0.3}) : cut;
  if (strikes) legs(own, {tone: CLOAK, shoe: BOOT, lean: 0.3}, how);
  else {
    sunflower(own.in({at: [-166, -40], turn: -0.12}));
    limb(own, [-30, 170, -70, 190, -70, 214], [54, 50, 42], blend(CLOAK, '#1c0c40', 0.3));
    boot(own, {at: [-76, 240], tone: '#7a3c2c'});
    boot(own, {at: [70, 226], turn: -0.3, tone: BOOT});
  }
  cloak(own, 196);
  head(own.in({at: [10, -76], turn: 0.05}), how);
  robin(own.in({at: [16, -266], size: 0.9}));
  if (strikes) {
    sunflower(own.in({at: [220, -60], turn: 0.9, size: 1.1}));
    limb(own, [-76, 50, -50, 110, 36, 80], [58, 52, 44], SLEEVE);
    fist(own, {at: [56, 70], turn: -0.6, skin: SKIN, size: 1.1});
    limb(own, [80, 50, 130, 70, 134, 30], [58, 52, 44], SLEEVE);
    fist(own, {at: [134, 8], turn: -0.6, skin: SKIN, size: 1.1});
    return;
  }
  limb(own, [-76, 50, -150, 90, -160, 60], [58, 52, 44], SLEEVE);
  fist(own, {at: [-158, 50], turn: -0.2, skin: SKIN, size: 1.1});
  shield(own.in({at: [152, 96], turn: 0.1}));
}

function falls(own, how) {
  shield(own.in({at: [196, -50], turn: 0.4, size: 0.9}));
  raisedArms(own, {sleeve: CLOAK, skin: SKIN});
  legs(own, {tone: CLOAK, shoe: BOOT}, how);
  cloak(own, 190);
  head(own.in({at: [0, -76]}), how);
  robin(own.in({at: [-20, -264], turn: -0.4, size: 0.9}));
}

export default fighter((cut, how) => (how.isHurt ? falls : how.isEvolved ? marches : sits)(cut, how));
