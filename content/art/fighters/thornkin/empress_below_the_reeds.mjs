// Empress Below the Reeds: with heavy lids, she waves her opponent away. Evolved, she has a lily's bud
// for a sceptre.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, line} from '../kit.mjs';
import {fist, limb, palm, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#8a4a38';
const person = faceOf(SKIN);
const HAIR = '#6ae0d0';
const PINK = '#ff6ab0';
const GREEN = '#1f9a6c';

/** Petals around a place, from left to right. */
function petals(own, {at, count, wide, long, spread, tone}) {
  const order = Array.from({length: count}, (_, i) => i).sort(
    (a, b) => Math.abs(b - (count - 1) / 2) - Math.abs(a - (count - 1) / 2),
  );
  for (const i of order) {
    const turn = ((i / (count - 1)) * 2 - 1) * spread;
    own(`M0 10C${-wide} ${-long * 0.3} ${-wide} ${-long * 0.64} 0 ${-long}C${wide} ${-long * 0.64} ${wide} ${-long * 0.3} 0 10Z`, tone, {at, turn, shadow: 7}); // prettier-ignore
  }
}

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  own('M-96 -50C-140 30 -130 110 -160 166C-110 170 -76 150 -64 100L-50 20H64L78 100C94 150 120 166 160 156C134 110 140 30 108 -50Z', HAIR, {shadow: 10}); // prettier-ignore
  petals(own, {at: [6, -46], count: 7, wide: 44, long: 164, spread: 1.35, tone: PINK});
  petals(own, {at: [6, -46], count: 6, wide: 36, long: 118, spread: 1.1, tone: '#ffc0e0'});
  own('M-78 -50C-50 -88 70 -88 92 -50C108 16 84 84 12 96C-66 84 -94 16 -78 -50Z', SKIN, {shadow: 9});
  person.cheeks(own, [-46, 34, 78, 30]);
  if (isAwake) person.mouth(own, {at: [22, 56], size: 0.84, kind: how.strikes ? 'roars' : 'laughs'}, how);
  else person.mouth(own, {at: [24, 62], size: 0.56, kind: 'smirks', turn: 0.3}, how);
  person.eyes(
    own,
    {
      at: [-26, -8, 56, -12],
      r: [34, 32],
      look: [0.8, 0.3],
      lids: isAwake ? 0.2 : 0.54,
      skin: '#30b8a0',
      anger: isAwake ? 0.6 : 0.2,
      brow: '#e8fff4',
      iris: '#ffb02c',
    },
    how,
  );
  person.nose(own, [20, 20], [16, 13]);
  own('M-84 -44C-50 -92 70 -94 98 -48L90 -28C60 -66 -46 -62 -80 -22Z', '#2cb080', {shadow: 6});
  own(circle(6, -84, 36, 32), '#ffd83c', {shadow: 7});
}

/** The bud of a water lily on its stalk. The hand is at 0, 0. */
function bud(own, place) {
  const put = own.in(place);
  put(line([0, 70, 4, 0, 0, -130], 18, 18, 16), '#58c83c', {shadow: 6});
  put('M0 -120C-84 -150 -70 -220 -34 -262C-10 -230 0 -180 0 -120ZM0 -120C84 -150 70 -220 34 -262C10 -230 0 -180 0 -120Z', PINK, {shadow: 7}); // prettier-ignore
  put('M0 -112C-50 -160 -40 -230 0 -290C40 -230 50 -160 0 -112Z', '#ffc0e0', {shadow: 7});
  put('M0 -100C-50 -104 -72 -140 -70 -180C-40 -170 -14 -150 0 -126C14 -150 40 -170 70 -180C72 -140 50 -104 0 -100Z', '#2cb050', {shadow: 6}); // prettier-ignore
}

const SLEEVE = blend(GREEN, '#ffffff', 0.16);

function gown(own) {
  own('M-50 40C-30 20 40 20 60 40C90 110 130 160 166 214C60 246 -70 246 -170 214C-120 160 -80 110 -50 40Z', GREEN, {shadow: 11}); // prettier-ignore
}
const lilyPad = (own) => own(circle(0, 218, 190, 24), '#7ad04a', {shadow: 8});
const collar = (own) => {
  own(line([-66, 46, 6, 74, 76, 44], 34, 40, 34), '#ffb8dc', {shadow: 7});
};

function reigning(cut, how) {
  const {isEvolved} = how;
  gown(cut);
  lilyPad(cut);
  limb(cut, [-46, 66, -120, 100, -80, 140], [46, 46, 44], SLEEVE);
  fist(cut, {at: [-70, 146], turn: 0.3, skin: SKIN, size: 0.84});
  if (isEvolved) bud(cut, {at: [178, 26], turn: 0.14, size: 0.9});
  limb(cut, [54, 66, 120, 100, 164, 50], [46, 46, 44], SLEEVE);
  if (isEvolved) fist(cut, {at: [178, 26], turn: -0.3, skin: SKIN, size: 0.94});
  else palm(cut, {at: [186, 24], turn: 0.5, skin: SKIN, size: 0.9});
  collar(cut);
  head(cut.in({at: [-2, -70], turn: isEvolved ? 0.03 : -0.06}), how);
}
/** "Go!" says her finger. It points up, because an open palm is an insult in some countries. Evolved, her lily slaps. */
function striking(all, how) {
  const cut = all.in({at: [-50, 0]});
  const own = leaning(cut, 0.36, [0, 210]);
  raisedArms(own, {sleeve: SLEEVE, skin: SKIN, size: 0.84}, [-1]);
  gown(leaning(cut, 0.12, [0, 210]));
  own('M-60 40C-20 -20 60 -30 112 4L104 90L40 130H-70Z', GREEN, {shadow: 0}); // her shoulders
  lilyPad(cut);
  collar(own);
  head(own.in({at: [-2, -70], turn: -0.2}), how);
  if (how.isEvolved) bud(own, {at: [170, -30], turn: 0.3, size: 0.84});
  limb(own, [54, 66, 120, 60, 174, how.isEvolved ? -20 : 20], [50, 50, 46], SLEEVE);
  if (how.isEvolved) fist(own, {at: [174, -30], turn: -0.4, skin: SKIN});
  else pointingHand(own, {at: [204, 0], turn: -1.5, skin: SKIN, size: 1.7});
}
function falling(cut, how) {
  lilyPad(cut.in({at: [-10, 14], turn: -0.3}));
  legs(cut, {tone: SKIN, shoe: PINK, wide: 40}, how);
  raisedArms(cut, {sleeve: SLEEVE, skin: SKIN, size: 0.9});
  gown(cut.in({size: 0.86, at: [0, 10]}));
  collar(cut);
  head(cut.in({at: [-2, -70], turn: -0.14}), how);
}

export default fighter((cut, how) => (how.isHurt ? falling : how.strikes ? striking : reigning)(cut, how));
