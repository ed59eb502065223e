// Opener of Old Doors: he knocks on his opponent, very politely, with a giant key at hand. Evolved, somebody has
// opened.
import {bodyOnLegs} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, line, ring} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#b0683c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#fbf6ff';
const ROBE = '#d4306c';
const GREEN = '#14c49c';

/** Its shaft begins at 0, 0, and its bit is at the upper end. */
function key(own) {
  own('M0 -170H64V-136H46V-120H64V-86H0Z', '#ffc42c', {shadow: 7});
  own(line([0, 30, 0, -170], 28, 28), '#ffc42c', {shadow: 7});
  own(ring(0, 62, 50, 24), '#ffc42c', {shadow: 7, holes: true});
}

function head(own, {isEvolved, isHurt, strikes}) {
  // wild strands at both sides of a bald head
  own('M-50 -96L-116 -122L-98 -88L-154 -84L-116 -54L-164 -30L-116 -16L-146 22L-92 18L-60 40Z', HAIR, {shadow: 7});
  own('M66 -92L118 -116L108 -82L146 -72L116 -46L142 -18L102 -8L70 10Z', HAIR, {shadow: 7});
  own('M-84 -40C-84 -138 94 -140 98 -40C104 30 74 86 14 90C-50 86 -90 30 -84 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-48, 24, 80, 20]);
  beard(own, 'M-30 60C-10 34 50 32 74 54C76 110 50 150 24 170C-4 150 -30 110 -30 60Z', HAIR, [24, 20], 7);
  person.mouth(own, {at: [24, 56], size: 0.7, kind: isEvolved || strikes ? 'laughs' : 'smirks'}, {isHurt});
  person.eyes(own, {at: [-24, -16, 56, -20], r: [31, 28], anger: isEvolved ? -0.5 : -0.3, brow: HAIR}, {isHurt});
  person.nose(own, [26, 16], [18, 24]);
}

/** Two big eyes look out of it. */
function door(own, how) {
  own('M-150 236V-90C-150 -290 150 -290 150 -90V236Z', '#c4642c', {shadow: 10});
  own('M-118 236V-86C-118 -248 118 -248 118 -86V236Z', '#1c3c74', {shadow: 4});
  own('M-116 236V-100C-100 -220 90 -220 110 -90V236Z', blend(GREEN, '#0c4c7c', 0.3), {shadow: 6});
  eyes(own, {at: [-46, -172, 40, -176], r: [37, 35], iris: '#ffc42c', look: [0.5, 0.3], anger: null}, how);
}

const robe = (own) => {
  own('M-66 20H66C96 90 112 150 122 208C60 222 -60 222 -122 208C-112 150 -96 90 -66 20Z', ROBE, {shadow: 10});
  own(line([-60, 22, 4, 44, 64, 20], 32, 36, 32), '#fff4e4', {shadow: 6});
};

const LIGHT = blend(ROBE, '#ffffff', 0.14);
const FAR_ROBE = blend(ROBE, '#1c0848', 0.3);
const SHOE = '#5c44c0';

/** The arm of who lives behind the door. */
function monsterArm(own, points) {
  limb(own, points, [70, 68, 60], GREEN);
  const [x, y] = points.slice(-2);
  for (const by of [-26, 0, 26]) own(`M${x + 40} ${y + by - 14}L${x + 88} ${y + by}L${x + 40} ${y + by + 14}Z`, '#fff0c8', {shadow: 4}); // prettier-ignore
  own(circle(x + 16, y, 46, 46), GREEN, {shadow: 7});
}

/** He knocks with all his might. Evolved, who lives behind the door helps him. */
function striking(cut, how) {
  if (how.isEvolved) door(cut.in({at: [-196, 0], turn: 0.06, size: 0.98}), how);
  const own = bodyOnLegs(cut, {tone: FAR_ROBE, shoe: SHOE}, how);
  if (how.isEvolved) monsterArm(own, [-60, -120, 110, -230, 250, -130]);
  robe(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [4, -84], size: 1.02}), how);
  if (how.isEvolved) {
    key(own.in({at: [160, 40], turn: 1.35, size: 0.95}));
    arm(own, [-40, 70, 20, 120, 130, 50], {sleeve: LIGHT, skin: SKIN, wide: 54, holds: 1.35});
  } else arm(own, [-40, 70, 60, 110, 200, 20], {sleeve: LIGHT, skin: SKIN, wide: 56, size: 2});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: FAR_ROBE, shoe: SHOE}, how);
  key(own.in({at: [-180, 20], turn: -0.9}));
  arm(own, [-50, 60, -120, 80, -160, 30], {sleeve: FAR_ROBE, skin: SKIN, wide: 52});
  robe(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [4, -84], size: 1.02}), how);
  arm(own, [50, 70, 130, 70, 170, -10], {sleeve: LIGHT, skin: SKIN, wide: 54, open: true});
}

export default fighter((own, how) => {
  if (how.strikes) return striking(own, how);
  if (how.isHurt) return falling(own, how);
  if (how.isEvolved) {
    door(own.in({at: [-106, 4]}), how);
    const him = own.in({at: [76, 0]});
    for (const x of [-62, 40]) boot(him, {at: [x, 240], tone: SHOE});
    key(him.in({at: [156, -20], turn: 0.2, size: 0.9}));
    robe(him);
    head(him.in({at: [0, -28]}), how);
    monsterArm(own, [-196, 40, -170, 130, -40, 136]);
    limb(him, [56, 70, 120, 90, 152, 20], [54, 50, 42], LIGHT);
    fist(him, {at: [156, 0], turn: -1.2, skin: SKIN});
    return;
  }
  for (const x of [-62, 40]) boot(own, {at: [x - 20, 240], tone: SHOE});
  key(own.in({at: [-150, 10], turn: -0.3}));
  limb(own, [-60, 60, -140, 110, -148, 40], [54, 50, 42], FAR_ROBE);
  fist(own, {at: [-150, 14], turn: -1.4, skin: SKIN});
  robe(own.in({at: [-20, 0]}));
  head(own.in({at: [-4, -92], turn: 0.1, size: 1.06}), how);
  limb(own, [40, 60, 60, 130, 140, 70], [56, 52, 44], LIGHT);
  fist(own, {at: [164, 42], turn: -0.5, skin: SKIN, size: 1.4});
});
