// Cook of the Lost Galley: he winds up with his pan. Evolved, he serves a wisp that is much too fresh.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, line} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {wisp} from './things.mjs';

const SKIN = '#b86c40';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#fffaf6';
const COAT = '#1c8cb4';
const RED = '#f4343c';
const NAVY = '#2c48b0';
const IRON = '#4a4a8c';

/** The pan's handle begins at 0, 0 and points to its round part, upwards. */
function pan(own) {
  own(line([0, 30, 0, -70], 24, 20), '#a8502c', {shadow: 7});
  own(circle(0, -142, 88, 90), IRON, {shadow: 10});
  own(circle(0, -142, 66, 68), '#7c7cc8', {shadow: 3});
}

function head(own, {isEvolved, isHurt}) {
  own('M-100 -50C-104 -90 104 -94 108 -50C120 10 110 84 10 88C-96 84 -112 10 -100 -50Z', SKIN, {shadow: 9});
  person.cheeks(own, [-66, 20, 88, 16]);
  person.mouth(own, {at: [24, 60], size: isEvolved ? 1 : 0.8, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-34, -26, 58, -30], r: [29, 27], anger: isEvolved ? -0.2 : 0.9, brow: '#f4eef8'}, {isHurt});
  own('M22 18C-10 2 -60 18 -92 52C-50 62 0 60 22 38C48 60 96 56 128 42C100 10 52 2 22 18Z', WHITE, {shadow: 7});
  person.nose(own, [24, 8], [30, 24]);
  own(circle(-8, -156, 24), RED, {shadow: 6});
  own('M-100 -74C-150 -96 -136 -138 -80 -146C-30 -156 40 -156 92 -146C146 -136 156 -96 106 -76Z', NAVY, {shadow: 9});
  own('M-104 -48C-50 -76 60 -78 112 -52L108 -90C50 -110 -50 -108 -100 -86Z', WHITE, {shadow: 6});
}

const FAR_COAT = blend(COAT, '#1c0c58', 0.3);
const LIGHT = blend(COAT, '#ffffff', 0.14);

const body = (own) => {
  own('M-90 30C-60 0 70 0 100 30C150 90 146 180 100 204H-96C-146 180 -146 90 -90 30Z', COAT, {shadow: 10});
  own('M-30 40H86C124 100 116 176 90 200H-20C-50 160 -50 90 -30 40Z', WHITE, {shadow: 6});
};
const scarf = (own) => {
  own('M-74 26C-30 50 50 50 96 22L90 52L34 66L44 108L6 100L4 66L-66 54Z', RED, {shadow: 6});
};
const flatPan = (own) => {
  own(line([60, 128, 130, 100], 24, 24), '#a8502c', {shadow: 6});
  own('M98 40C150 62 260 58 314 26C318 100 280 142 214 144C144 144 104 110 98 40Z', IRON, {shadow: 9});
};

/** His pan comes down. Evolved, the wisp jumps out of it first. If he is hurt, it lands on his head. */
function acting(cut, how) {
  const own = bodyOnLegs(cut, {tone: FAR_COAT, shoe: '#6c3cb4'}, how);
  body(own.in({size: 0.9, at: [0, 10]}));
  if (how.strikes && how.isEvolved) {
    head(own.in({at: [0, -54], size: 0.96}), how);
    scarf(own);
    wisp(own.in({at: [270, -110], size: 0.96, turn: 0.9}), {kind: 'roars', anger: 1, lean: -90}, how);
    flatPan(own.in({at: [-10, 40], turn: -0.3}));
    arm(own, [-70, 80, -50, 150, 30, 140], {sleeve: LIGHT, skin: SKIN, wide: 56});
  } else if (how.strikes) {
    head(own.in({at: [0, -54], size: 0.96}), how);
    scarf(own);
    pan(own.in({at: [170, 0], turn: 1.7, size: 1.1}));
    arm(own, [-60, 70, 40, 100, 130, 20], {sleeve: LIGHT, skin: SKIN, wide: 56});
  } else {
    arm(own, [-80, 60, -150, 70, -190, 10], {sleeve: FAR_COAT, skin: SKIN, wide: 56, open: true});
    head(own.in({at: [0, -54], size: 0.96}), how);
    scarf(own);
    pan(own.in({at: [-160, -160], turn: 1.3, size: 1.1}));
    arm(own, [70, 80, 160, 70, 180, 0], {sleeve: LIGHT, skin: SKIN, wide: 56, open: true});
  }
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({at: [isEvolved ? -30 : 50, 0]});
  boot(own, {at: [-70, 238], tone: '#6c3cb4', turn: 0.12});
  boot(own, {at: [52, 240], tone: '#6c3cb4'});
  if (isEvolved) limb(own, [-80, 60, -150, 70, -170, 10], [60, 54, 44], FAR_COAT);
  else {
    pan(own.in({at: [-158, -20], turn: -0.35, size: 0.95}));
    limb(own, [-80, 60, -160, 70, -160, 10], [60, 54, 44], FAR_COAT);
  }
  fist(own, {at: isEvolved ? [-174, -14] : [-158, -14], turn: -1.4, skin: SKIN});
  body(own);
  head(own.in({at: [0, -54], turn: 0.04, size: 0.96}), how);
  scarf(own);
  if (isEvolved) {
    wisp(own.in({at: [204, -16], size: 0.84, turn: 0.12}), {kind: 'laughs', anger: 0.6}, how);
    flatPan(own);
  }
  limb(own, [-70, 80, -60, 150, 24, 146], [56, 52, 46], LIGHT);
  fist(own, {at: [46, 140], turn: -0.3, skin: SKIN, size: 1.1});
});
