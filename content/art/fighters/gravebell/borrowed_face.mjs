// Borrowed Face: a ghost without a face hides behind a cheeky mask. Evolved, it has drawn a face of its own.
import {legs} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, line} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const ROBE = '#7048e8';
const GLOVE = '#f2ecff';
export const RED = '#f4344c';
const CRAYON = '#2474f0';
const MASK = '#8cecc8';
const HAIR = '#ff9a2c';
export const VEST = '#ffc83c';
const LEGS = {tone: '#2c6cc8', shoe: '#e0484c', wide: 46};

function mask(own, {isEvolved, isHurt, strikes}) {
  const person = faceOf(MASK);
  own(line([80, -50, 130, -90, 160, -50], 20, 24, 14) + line([80, -40, 136, -36, 160, 0], 20, 24, 14), RED, {
    shadow: 6,
  });
  own('M-90 -40C-84 -120 84 -124 92 -40C96 40 50 108 4 110C-44 108 -92 40 -90 -40Z', MASK, {shadow: 10});
  person.cheeks(own, [-54, 18, 70, 14]);
  person.mouth(own, {at: [16, 50], size: 0.86, kind: isEvolved && !strikes ? 'smirks' : 'laughs'}, {isHurt});
  person.eyes(own, {at: [-32, -24, 44, -28], r: [32, 29], isShut: !strikes, anger: -0.1, brow: '#2c7c8c'}, {isHurt});
  person.nose(own, [14, 10], [18, 15]);
}

/** Its own face is faint. Evolved, it has drawn a broad smile with its blue crayon. */
function ownFace(own, {isEvolved, isHurt}) {
  if (isHurt) {
    eyes(own, {at: [-34, -26, 46, -28], r: [30, 30], anger: null}, {isHurt});
    if (isEvolved) own(line([-40, 60, -10, 34, 16, 56, 44, 32, 68, 54], 13, 13), CRAYON, flat);
    return;
  }
  for (const x of [-30, 46]) own(circle(x, -26, 14, 19), CRAYON, flat);
  for (const x of [-56, 74]) own(circle(x, 12, 17, 13), '#ffb4c8', flat);
  if (isEvolved) own(line([-50, 24, -24, 54, 10, 62, 44, 52, 68, 20], 12, 15, 12), CRAYON, flat);
  else own(line([-16, 28, 8, 40, 32, 26], 7, 9, 7), CRAYON, flat);
}

/** The tuft at its brow. */
export function tuft(own) {
  own('M-88 -40C-100 -100 -70 -130 -40 -136C-44 -156 -30 -172 -14 -178C-12 -164 -4 -156 8 -154C16 -172 36 -180 54 -176C46 -164 48 -150 54 -140C90 -128 108 -90 98 -44C84 -56 76 -66 72 -80C58 -62 40 -58 24 -60C28 -68 28 -76 26 -84C4 -60 -24 -54 -46 -60C-42 -66 -40 -72 -40 -80C-62 -70 -78 -58 -88 -40Z', HAIR, {shadow: 7}); // prettier-ignore
}

function hood(own) {
  own('M-136 70C-160 -60 -100 -142 4 -142C110 -142 160 -60 138 70C80 110 -80 110 -136 70Z', ROBE, {shadow: 10});
  own('M-106 50C-120 -50 -74 -110 6 -110C84 -110 122 -50 108 50C60 90 -60 90 -106 50Z', '#2a1058', {shadow: 3});
  own('M-84 -30C-80 -106 92 -106 94 -30C96 44 50 96 6 96C-40 96 -86 44 -84 -30Z', '#fffaff', {shadow: 8});
  tuft(own);
}

const crayon = (own) => {
  own(line([0, 40, 0, -66], 44, 44), '#fff4e4', {shadow: 7});
  own('M-24 -54L0 -130L24 -54Z', CRAYON, {shadow: 5});
};

const cape = (own) => {
  own('M-70 20H74C110 80 140 160 156 232C120 246 100 222 66 238C30 246 20 224 -10 238C-50 246 -60 222 -100 236C-120 242 -140 238 -150 228C-130 150 -110 80 -70 20Z', ROBE, {shadow: 10}); // prettier-ignore
};

/** Its clothes, which the open cape shows. */
function clothes(own, how) {
  legs(own, LEGS, how);
  own('M-50 20H56C72 70 78 130 74 172C30 182 -26 182 -68 172C-74 130 -66 70 -50 20Z', VEST, {shadow: 9});
  own(line([-68, 146, 2, 154, 74, 146], 18, 18), RED, {shadow: 4});
}

const LIGHT = blend(ROBE, '#ffffff', 0.16);

/** It slaps its mask into a face. Evolved, it also draws one there. */
function striking(cut, how) {
  cape(cut.in({at: [-60, 10], turn: 0.5, size: 0.9}));
  clothes(cut.in({at: [-30, 0]}), how);
  const own = cut.in({at: [0, 10], turn: 0.2});
  hood(own.in({at: [-30, -70]}));
  ownFace(own.in({at: [-26, -70]}), how);
  arm(own, [-50, 60, 0, 130, 90, 80], {sleeve: LIGHT, skin: GLOVE, wide: 56});
  mask(own.in({at: [182, how.isEvolved ? 90 : 20], turn: 0.16, size: how.isEvolved ? 0.9 : 1.2}), how);
  if (!how.isEvolved) return;
  crayon(own.in({at: [196, -60], turn: 1.5}));
  arm(own, [60, 50, 110, -20, 150, -50], {sleeve: LIGHT, skin: GLOVE, wide: 54});
}

/** The mask slips. Evolved, it comes off. */
function falling(own, how) {
  cape(own.in({at: [40, 10], turn: -0.5, size: 0.9}));
  clothes(own, how);
  hood(own.in({at: [-20, -60]}));
  ownFace(own.in({at: [-16, -60]}), how);
  arm(own, [60, 60, 150, 60, 180, -20], {sleeve: LIGHT, skin: GLOVE, wide: 56, open: true});
  arm(own, [-60, 60, -150, 60, -190, 0], {sleeve: LIGHT, skin: GLOVE, wide: 56, open: true});
  mask(own.in(how.isEvolved ? {at: [-30, -220], turn: -0.5, size: 0.8} : {at: [0, -76], turn: -0.24}), how);
}

export default fighter((own, how) => {
  if (how.strikes) return striking(own, how);
  if (how.isHurt) return falling(own, how);
  cape(own.in({size: 0.9}));
  clothes(own, how);
  if (how.isEvolved) {
    hood(own.in({at: [0, -76], turn: -0.05}));
    ownFace(own.in({at: [2, -76], turn: -0.05}), how);
    crayon(own.in({at: [183, -86], turn: 0.13}));
    limb(own, [70, 60, 150, 70, 172, -10], [58, 52, 40], LIGHT);
    fist(own, {at: [176, -40], turn: -1.4, skin: GLOVE});
    mask(own.in({at: [-124, 84], size: 0.74, turn: -0.16}), how);
    limb(own, [-50, 60, -20, 140, -70, 184], [56, 50, 40], LIGHT);
    fist(own, {at: [-92, 180], turn: 3, flip: 1, skin: GLOVE});
  } else {
    hood(own.in({at: [-34, -80], turn: -0.05}));
    ownFace(own.in({at: [-36, -84], turn: -0.05}), how);
    mask(own.in({at: [116, 6], turn: 0.16, size: 0.94}), how);
    limb(own, [-70, 50, -30, 140, 80, 130], [60, 54, 40], LIGHT);
    fist(own, {at: [100, 118], turn: -0.5, skin: GLOVE, size: 1.1});
  }
});
