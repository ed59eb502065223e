// Ship's Drummer: he is about to strike his drum, and the recruit in it beats time. Evolved, they row it at the
// opponent.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {circle, fighter, GOLD, line} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';
import {recruitsHead} from './recruit.mjs';

const SKIN = '#e8935c';
const person = faceOf(SKIN, {hasLashes: false});
const BEARD = '#ff6a1c';
const BLUE = '#2c5cc8';
const RED = '#e2303c';
const WHITE = '#fffaf0';
const WOOD = '#b8642e';
const BOOT = '#8a3c30';

function head(own, how) {
  own('M-84 -30C-50 -76 74 -80 92 -34C110 20 98 60 24 70C-46 70 -98 40 -84 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-50, 28, 88, 24]);
  beard(own, 'M-92 -16C-70 30 -30 34 26 28C70 34 90 10 98 -20C128 50 110 130 60 156L30 120L0 164C-60 150 -120 80 -92 -16Z', BEARD, [20, 0], 9); // prettier-ignore
  person.mouth(own, {at: [32, 64], size: 0.84, kind: how.isEvolved ? 'laughs' : 'roars'}, how);
  person.eyes(own, {at: [-20, -14, 64, -18], r: [36, 33], anger: 0.5, brow: '#b83c10'}, how);
  person.nose(own, [32, 20], [28, 22]);
  const hat = onHead(own, how);
  hat('M-80 -80C-120 -110 -150 -90 -150 -50C-130 -60 -100 -50 -84 -44Z', BLUE, {shadow: 8});
  hat('M-100 -46C-96 -150 90 -156 104 -50C50 -80 -50 -76 -100 -46Z', BLUE, {shadow: 9});
  hat(line([-100, -44, 0, -76, 104, -50], 32, 36, 32), WHITE, {shadow: 6});
}

const shirt = (own) => {
  own('M-96 20C-40 -10 60 -10 100 20C120 80 116 140 100 190H-96C-116 140 -116 80 -96 20Z', WHITE, {shadow: 11});
  for (const y of [66, 116, 166]) own(line([-102, y - 10, 0, y + 6, 106, y - 10], 20, 24, 20), RED, {shadow: 3});
};

function barrel(own) {
  own('M-96 -50C-60 -30 60 -30 96 -50C110 0 106 50 88 84C40 104 -40 104 -88 84C-106 50 -110 0 -96 -50Z', WOOD, {shadow: 11}); // prettier-ignore
  own(line([-98, -46, 0, -22, 98, -46], 24, 26, 24) + line([-96, 56, 0, 78, 96, 56], 24, 26, 24), GOLD, {shadow: 7});
}

function mallet(own) {
  own(line([0, 60, 0, -70], 22, 22), '#ffe26a', {shadow: 6});
  own(circle(0, -96, 56, 50), WHITE, {shadow: 8});
}

function atDrum(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {at: [-110, 0], turn: 0.2} : {at: [-30, 0]});
  boot(own, {at: [-70, 240], tone: '#7a3430'});
  boot(own, {at: [40, 240], tone: BOOT});
  if (!strikes) limb(own, [70, 60, 170, 50, 204, 110], [56, 52, 44], WHITE);
  shirt(own);
  head(own.in({at: [0, -76], turn: 0.06}), how);
  if (!strikes) {
    limb(own, [-80, 50, -150, 30, -160, -50], [56, 52, 44], WHITE);
    mallet(own.in({at: [-166, -110], turn: -0.3}));
    fist(own, {at: [-162, -72], turn: -1.7, skin: SKIN});
  }
  if (strikes) {
    arm(own, [-76, 56, -150, 70, -176, 20], {sleeve: WHITE, skin: SKIN, wide: 54});
    limb(own, [70, 30, 150, -40, 190, -120], [56, 52, 44], WHITE);
    mallet(own.in({at: [262, -104], turn: 1.7, size: 1.2}));
    fist(own, {at: [200, -124], turn: 0.3, skin: SKIN, size: 1.1});
  }
  const front = own.in({at: [104, 146], turn: 0.1, size: 0.96});
  recruitsHead(front.in({at: [0, -100], size: 0.72}), 'laughs');
  barrel(front);
  if (!strikes) fist(own, {at: [204, 124], turn: 1.9, skin: SKIN, size: 0.9});
}

function oar(own) {
  own(line([0, 90, 0, -80], 22, 22), '#ffe26a', {shadow: 6});
  own('M-18 -70C-50 -110 -46 -170 0 -196C46 -170 50 -110 18 -70Z', RED, {shadow: 8});
}

/** The recruit sits in the boat. */
function passenger(own) {
  own('M-60 70C-30 50 40 50 64 70C70 100 60 130 40 150H-40C-60 130 -70 100 -60 70Z', BLUE, {shadow: 8});
  recruitsHead(own, 'laughs');
}

function inBoat(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {turn: 0.16, at: [-100, 0]} : {turn: -0.08});
  if (strikes) limb(own, [50, 50, 130, 40, 176, -30], [56, 52, 44], WHITE);
  const x = strikes ? -10 : -56;
  shirt(own.in({at: [x + 8, 10], size: 0.9}));
  head(own.in({at: [x, -74], turn: 0.04}), how);
  if (!strikes) {
    limb(own, [-104, 56, -180, 50, -196, -10], [56, 52, 44], WHITE);
    oar(own.in({at: [-206, -40], turn: -0.16}));
    fist(own, {at: [-200, -24], turn: -1.7, skin: SKIN});
  }
  const side = strikes ? -1 : 1; // his other hand holds on to the boat
  limb(own, [side * 60 + x, 56, side * 130, 26, side * 158, 56], [54, 50, 44], WHITE);
  passenger(own.in({at: strikes ? [-84, -4] : [76, -2], size: 0.64, turn: 0.06}));
  barrel(own.in({at: [6, 108], size: 1.36}));
  fist(own, {at: [side * 152, 76], turn: Math.PI / 2, flip: side, skin: SKIN, size: 0.9});
  own('M-190 214C-160 150 -130 210 -90 204C-50 176 -20 214 20 208C60 180 90 214 130 200C160 170 190 170 186 120C230 160 220 236 170 246H-150C-180 248 -196 234 -190 214Z', '#8ad0ff', {shadow: 9}); // prettier-ignore
  if (!strikes) return;
  oar(own.in({at: [240, -42], turn: 1.7, size: 1.1}));
  fist(own, {at: [190, -46], turn: 0.1, skin: SKIN, size: 1.1});
}

function falls(own, how) {
  (how.isEvolved ? oar : mallet)(own.in({at: [200, -100], turn: 0.5}));
  raisedArms(own, {sleeve: WHITE, skin: SKIN});
  legs(own, {tone: BLUE, shoe: BOOT}, how);
  shirt(own);
  head(own.in({at: [0, -76]}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.isEvolved ? inBoat : atDrum)(cut, how));
