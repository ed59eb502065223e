// Lighthouse Sister: four hundred steps, twice a night, have made her legs strong. Evolved, she dazzles the opponent.
import {blend, fighter, flat, line, of} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {lamp} from './lights.mjs';

const SKIN = '#a0623e';
const person = faceOf(SKIN);
const BLUE = '#2c6ee0';
const WHITE = '#fffaf6';

function head(own, {isEvolved, isHurt, strikes}) {
  of(own, 'paper');
  own('M20 -130C110 -130 130 -40 108 50L40 110H-60C-120 130 -170 150 -220 110C-170 100 -150 60 -140 0C-130 -90 -70 -130 20 -130Z', BLUE, {shadow: 10}); // prettier-ignore
  own('M14 -96C84 -96 112 -40 104 30C96 90 50 112 10 112C-50 110 -92 60 -88 0C-84 -60 -50 -96 14 -96Z', WHITE, {
    shadow: 7,
  });
  of(own, 'skin');
  own('M-64 -20C-40 -72 70 -76 90 -24C102 26 88 80 30 88C-34 86 -76 40 -64 -20Z', SKIN, {shadow: 6});
  person.cheeks(own, [-32, 40, 80, 36], 15);
  person.mouth(own, {at: [32, 58], size: 0.74, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  person.eyes(own, {at: [-10, -8, 62, -12], r: [36, 33], anger: 0.7, brow: '#4a2434'}, {isHurt});
  person.nose(own, [34, 22], [20, 16]);
}

/** A leg with a thick thigh and calf. points: hip, knee, ankle */
function strongLeg(own, [hip, knee, ankle], tone) {
  of(own, 'skin');
  own(line([...hip, ...knee], 80, 108, 66), tone, {shadow: 8});
  own(line([...knee, ...ankle], 54, 104, 40), tone, {shadow: 7});
}

const FAR_SKIN = blend(SKIN, '#4a1c50', 0.2);
const [SLEEVE, FAR] = [blend(BLUE, '#ffffff', 0.14), blend(BLUE, '#1c0c40', 0.2)];

function top(own, headAt, how) {
  of(own, 'paper');
  own('M-70 10C-30 -10 50 -10 74 10C90 40 96 70 88 96C40 116 -50 120 -104 104C-104 70 -90 40 -70 10Z', BLUE, {shadow: 11}); // prettier-ignore
  head(own.in(headAt), how);
  own('M-64 10C-30 0 40 0 70 10C60 50 -50 54 -64 10Z', WHITE, {shadow: 6});
}
function beam(own) {
  of(own, 'paper');
  own('M170 40L350 -80C380 -20 380 80 350 150L170 70Z', '#ffe45a', {shadow: 8});
  own('M180 48L356 -26C364 20 364 50 356 92L180 62Z', '#fffbd0', flat);
}

/** Four hundred steps end in one kick. Evolved, in a jump with both legs. */
function striking(all, how) {
  const {isEvolved} = how;
  const own = all.in({at: [-40, isEvolved ? -10 : 0], turn: isEvolved ? -0.2 : -0.36});
  strongLeg(own, isEvolved ? [[0, 110], [130, 150], [226, 130]] : [[-34, 90], [-20, 150], [-90, 206]], FAR_SKIN); // prettier-ignore
  boot(own, isEvolved ? {at: [254, 136], turn: -1.4, tone: '#3a4ab0'} : {at: [-100, 236], turn: 0.36, tone: '#3a4ab0'});
  lamp(own.in({at: [-176, 60], turn: 0.5}));
  arm(own, [-60, 40, -130, 20, -170, 50], {sleeve: FAR, skin: SKIN});
  strongLeg(own, [[30, 80], [150, 70], [260, 40]], SKIN); // prettier-ignore
  boot(own, {at: [296, 40], turn: -1.5, tone: '#4a5cd0', size: 1.3});
  top(own, {at: [0, -96], turn: 0.3}, how);
  arm(own, [60, 40, 100, 10, 140, -30], {sleeve: SLEEVE, skin: SKIN});
}

function falling(own, how) {
  strongLeg(own, [[-30, 90], [40, 190], [116, 226]], FAR_SKIN); // prettier-ignore
  boot(own, {at: [140, 240], turn: -1.1, tone: '#3a4ab0'});
  strongLeg(own, [[30, 80], [150, 120], [224, 80]], SKIN); // prettier-ignore
  boot(own, {at: [252, 66], turn: -2, tone: '#4a5cd0'});
  arm(own, [-60, 40, -130, 80, -180, 50], {sleeve: FAR, skin: SKIN, open: true});
  top(own, {at: [0, -96]}, how);
  lamp(own.in({at: [-10, -330], turn: -0.1}));
  arm(own, [60, 30, 130, 0, 150, -80], {sleeve: SLEEVE, skin: SKIN, open: true});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  const own = cut.in({at: [isEvolved ? -70 : -30, 0]});
  strongLeg(own, [[-34, 90], [-80, 144], [-84, 214]], FAR_SKIN); // prettier-ignore
  boot(own, {at: [-86, 240], tone: '#3a4ab0', size: 0.95});
  limb(own, [-60, 40, -140, 50, -160, 90], [50, 46, 40], FAR);
  fist(own, {at: [-162, 102], turn: 1.4, skin: SKIN});
  const step = isEvolved ? [[40, 90], [84, 144], [62, 214]] : [[30, 90], [132, 84], [128, 166]]; // prettier-ignore
  strongLeg(own, step, SKIN);
  boot(own, {at: isEvolved ? [60, 240] : [132, 194], turn: isEvolved ? 0 : -0.2, tone: '#4a5cd0', size: 0.95});
  top(own, {at: [0, -96], turn: 0.05}, how);
  limb(own, [66, 40, 120, 40, 156, -10], [50, 46, 40], SLEEVE);
  if (isEvolved) beam(own);
  lamp(own.in({at: [170, -26], size: 1.06}));
  fist(own, {at: [164, -16], turn: -0.8, skin: SKIN});
});
