// Queen of Small Doors: her tree is at home to nobody, least of all to her opponent. Evolved, she has come out, with
// the key to all doors.
import {leaning, legs, poseOf, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, of, ring} from '../kit.mjs';
import {arm, fist, limb, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {crownOfLeaves, spots} from './things.mjs';

const SKIN = '#b8703c';
const person = faceOf(SKIN);
const HAIR = '#5a2a3a';
const GREEN = '#2f9a4c';
const RED = '#e0343c';
const BARK = '#c07a40';

function head(own, how) {
  of(own, 'hair');
  own(
    'M-100 -30C-100 -110 110 -110 112 -30C130 40 128 90 110 116L62 116C72 84 60 60 8 60C-40 60 -60 84 -52 116L-96 116C-120 80 -120 30 -100 -30Z',
    HAIR,
    {shadow: 9},
  );
  of(own, 'skin');
  own('M-76 -40C-50 -84 66 -84 88 -40C106 16 86 84 10 92C-66 84 -94 16 -76 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-46, 34, 74, 30]);
  spots(own, [-52, 22, -34, 30, 62, 18, 80, 22], 4, '#7a3420');
  person.mouth(own, {at: [20, 56], size: 0.76, turn: 0.1, kind: how.strikes ? 'roars' : 'smirks'}, how);
  person.eyes(own, {at: [-26, -6, 54, -10], r: [30, 28], look: [0.8, 0], anger: 0.7, brow: HAIR, iris: '#3ab85a'}, how);
  person.nose(own, [18, 18], [18, 14]);
  of(own, 'hair');
  own('M-84 0C-90 -70 -40 -90 8 -92C60 -92 104 -60 96 0C80 -40 50 -62 6 -66C-40 -62 -70 -40 -84 0Z', HAIR, {shadow: 6});
  crownOfLeaves(own, {at: [6, -78], wide: 74, size: 0.7});
  of(own, 'paper');
  own(
    many(5, (i) => circle(-66 + i * 36, -72 - (i % 4 ? 14 : 0), 17)),
    '#ff9ab8',
    {shadow: 5},
  );
}

const SLEEVE = blend(GREEN, '#ffffff', 0.14);

function tree(own) {
  of(own, 'paper');
  own('M-146 -200C-130 -60 -140 120 -190 208C-204 240 -180 244 -150 238C-120 228 -104 230 -90 240H110C124 228 140 228 170 240C206 244 220 230 204 208C156 120 156 -60 168 -200Z', BARK, {shadow: 12}); // prettier-ignore
  own(circle(11, -202, 158, 38), '#ffe0a4', {shadow: 6});
  own(circle(11, -202, 116, 26), BARK, flat);
  own(circle(11, -202, 98, 20), '#ffe0a4', flat);
  own('M-104 206V-50C-104 -190 126 -190 126 -50V206Z', '#6a2440', flat);
  own('M-70 206C-60 60 80 60 94 206Z', GREEN, {shadow: 6});
}
/** An open door on the left. */
function door(own) {
  of(own, 'paper');
  own('M-216 -40C-220 -130 -170 -150 -104 -110V206L-216 180Z', RED, {shadow: 9});
  own(circle(-192, 70, 17), GOLD, {shadow: 5});
}

function atHome(all, how) {
  const {strikes, isHurt} = how;
  const cut = strikes ? leaning(all.in({at: [-70, 0]}), 0.22, [100, 236]) : all;
  tree(cut);
  if (strikes) {
    door(cut.in({at: [30, -10], size: 1.1, flip: -1}));
    arm(cut, [40, 120, 110, 110, 150, 60], {sleeve: SLEEVE, skin: SKIN, open: true, size: 1.1});
  } else if (isHurt) {
    door(cut.in({at: [-60, 20], turn: 0.3}));
    raisedArms(cut.in({at: [12, 50]}), {sleeve: SLEEVE, skin: SKIN});
  } else {
    door(cut);
    fist(cut, {at: [-86, 110], turn: 3, skin: SKIN, flip: -1});
    limb(cut, [40, 130, 110, 130, 150, 84], [48, 46, 42], SLEEVE);
    pointingHand(cut, {at: [166, 70], turn: -0.1, skin: SKIN});
  }
  head(cut.in({at: [12, -16], turn: 0.06}), how);
}

function key(own) {
  of(own, 'paper');
  own(line([0, 60, 0, -150], 30, 30), GOLD, {shadow: 8});
  own('M0 60H66V20H40V2H66V-34H0Z', GOLD, {shadow: 8, at: [0, -110]});
  own(ring(0, 110, 62, 28), GOLD, {shadow: 8});
}

/** Where the key is, and the arms without their shoulders. */
const POSES = {
  stands: {key: {at: [172, -74], turn: 0.14}, rear: [-106, 110, -46, 150], front: [126, 90, 168, -4]},
  strikes: {key: {at: [190, 50], turn: 1.4, size: 1.1}, rear: [-10, 110, 90, 70], front: [120, 40, 160, 56]},
  falls: {key: {at: [196, -110], turn: 0.7}, rear: [-134, 40, -180, -40], front: [140, 40, 176, -50]},
};

function onHerWay(all, how) {
  const {strikes} = how;
  const {key: place, rear, front} = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-80, 0]}) : all;
  const cut = strikes ? leaning(still, 0.26) : still;
  of(cut, 'paper');
  cut('M-70 20C-120 60 -180 130 -196 226C-120 250 80 250 120 226L70 30Z', RED, {shadow: 10});
  legs(still, {tone: HAIR, shoe: BARK}, how);
  of(cut, 'paper');
  cut('M-60 30C-30 6 50 6 76 30C100 100 110 150 118 206C50 222 -40 222 -96 206C-90 150 -84 90 -60 30Z', GREEN, {shadow: 10}); // prettier-ignore
  key(cut.in(place));
  limb(cut, [-50, 60, ...rear], [52, 48, 44], SLEEVE);
  fist(cut, {at: rear.slice(2), turn: 0.2, skin: SKIN, size: 0.9});
  limb(cut, [60, 60, ...front], [52, 48, 44], SLEEVE);
  fist(cut, {at: front.slice(2), turn: -0.2, skin: SKIN});
  of(cut, 'paper');
  cut(line([-84, 40, 6, 72, 96, 38], 40, 46, 40), '#fff6ec', {shadow: 7});
  head(cut.in({at: [4, -78], turn: 0.04, size: 1.1}), how);
}

export default fighter((cut, how) => (how.isEvolved ? onHerWay : atHome)(cut, how));
