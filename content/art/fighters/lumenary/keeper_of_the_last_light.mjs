// Keeper of the Last Light: nobody blows out this candle. Evolved, the creatures of the dark are on her side.
import {bodyOnLegs} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, fighter, line, of, polygon, xy} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {candle, fire} from '../things.mjs';

const SKIN = '#8e5034';
const person = faceOf(SKIN);
const HAIR = '#3c2450';
const VEIL = '#f4eeff';
const GREEN = '#2cac54';
const SUN = '#ffc428';
const NIGHT = '#3a3ca8';

function head(own, {isEvolved, isHurt, strikes}) {
  of(own, 'hair');
  own('M-30 -130C50 -150 120 -90 112 0L60 60L-60 120C-100 150 -150 150 -160 130C-110 70 -140 -100 -30 -130Z', HAIR, {shadow: 10}); // prettier-ignore
  of(own, 'hair');
  own('M-84 70C-110 -60 -70 -110 10 -112C90 -110 120 -50 106 70L60 80H-50Z', HAIR, {shadow: 8});
  of(own, 'skin');
  own('M-74 -46C-40 -90 74 -94 94 -48C110 26 94 76 30 90C-36 88 -82 40 -70 -20Z', SKIN, {shadow: 8});
  person.cheeks(own, [-38, 40, 84, 36], 15);
  person.mouth(own, {at: [30, 60], size: 0.7, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  person.eyes(own, {at: [-14, 2, 62, -2], r: [35, 32], look: [0.8, 0], anger: 0.4, brow: '#2c1430'}, {isHurt});
  person.nose(own, [32, 28], [17, 14]);
  of(own, 'hair');
  own('M-84 40C-104 -60 -50 -108 12 -108C80 -108 118 -50 104 30C98 0 98 -40 86 -68C40 -74 0 -74 -48 -68C-70 -40 -74 20 -84 40Z', HAIR, {shadow: 8}); // prettier-ignore
  of(own, 'paper');
  own(polygon(xy([-74, -66, -92, -122, -50, -106, -34, -160, -2, -118, 26, -168, 50, -114, 88, -142, 88, -70, 8, -92])), SUN, {shadow: 8}); // prettier-ignore
}

/** A creature of the dark with pointed ears. */
function creature(own) {
  of(own, 'paper');
  own('M-66 50C-84 0 -80 -50 -78 -116C-50 -100 -32 -82 -22 -68H26C36 -82 54 -100 82 -116C86 -50 88 0 70 50C64 96 -58 96 -66 50Z', NIGHT, {shadow: 9}); // prettier-ignore
  mouth(own, {at: [14, 38], size: 0.62, kind: 'roars'});
  eyes(own, {at: [-22, -10, 38, -12], r: [28, 26], iris: '#6ad0ff', anger: 0.8, brow: '#1c1a5c'});
}

const dress = (own, tone, low) => {
  of(own, 'paper');
  own(`M-66 20C-30 0 50 0 72 20C100 90 116 150 ${low} 204C50 220 -50 220 -${low} 204C-116 150 -96 80 -66 20Z`, tone, {shadow: 11}); // prettier-ignore
};

const LIGHT = blend(GREEN, '#ffffff', 0.12);
const collar = (own) => own(line([-62, 26, 4, 44, 66, 26], 30, 36, 30), SUN, {shadow: 6});

/** Her candle spits fire. Evolved, a creature bites, too. If she is hurt, the candle is out after all. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: VEIL, shoe: '#a05a34'}, how);
  const far = {sleeve: blend(GREEN, '#1c0c40', 0.2), skin: SKIN, open: true};
  arm(own, strikes && isEvolved ? [50, 40, 100, -20, 150, -60] : [-50, 50, -120, 60, -180, 30], far);
  if (strikes && isEvolved) creature(own.in({at: [226, -120], turn: 0.2, size: 1.2}));
  dress(own.in({size: 0.86, at: [0, 14]}), GREEN, 104);
  collar(own);
  head(own.in({at: [0, -70]}), how);
  const near = {sleeve: LIGHT, skin: SKIN, wide: 50};
  if (strikes) {
    fire(own, {at: [200, 50], turn: 1.4, size: 2});
    candle(own, {at: [216, 48], turn: 1.4, wide: 30, tall: 100, isOut: true});
    arm(own, [-50, 60, 10, 130, 110, 70], near);
    return;
  }
  candle(own, {at: [214, -110], turn: 0.4, wide: 28, tall: 110, isOut: true});
  arm(own, [60, 60, 140, 60, 170, 0], near);
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({at: [isEvolved ? -20 : -30, 0], turn: isEvolved ? 0 : 0.07});
  boot(own, {at: [-64, 240], tone: '#8a4a2c'});
  boot(own, {at: [36, 240], tone: '#a05a34'});
  dress(own.in({at: [-22, -4], size: 1.02}), blend(VEIL, '#a890e0', 0.2), 120);
  dress(own, GREEN, 104);
  collar(own);
  if (isEvolved) {
    limb(own, [-60, 56, -120, 70, -150, 50], [50, 46, 40], GREEN);
    creature(own.in({at: [-116, 158], turn: -0.1, size: 0.88}));
    fist(own, {at: [-156, 70], turn: 1.4, skin: SKIN, size: 0.9});
    creature(own.in({at: [118, 142], turn: 0.12, size: 1.06}));
    head(own.in({at: [0, -70], turn: 0.05}), how);
    limb(own, [62, 50, 130, 40, 160, -20], [50, 46, 40], LIGHT);
    candle(own, {at: [181, -146], turn: 0.1, size: 1.5, wide: 15, tall: 60});
    fist(own, {at: [166, -40], turn: -1.4, skin: SKIN});
    return;
  }
  head(own.in({at: [0, -70], turn: 0.08}), how);
  limb(own, [64, 54, 130, 110, 190, 90], [48, 44, 38], blend(GREEN, '#1c0c40', 0.1));
  palm(own, {at: [204, 66], turn: 0.3, flip: -1, skin: SKIN, size: 1.15});
  candle(own, {at: [122, 52], size: 1.8, wide: 15, tall: 50});
  limb(own, [-56, 60, -20, 140, 84, 146], [50, 46, 40], LIGHT);
  fist(own, {at: [112, 142], turn: 0, skin: SKIN});
});
