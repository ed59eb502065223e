// Ferryman Who Turned Back: he rams his boat forward and swings the oar. Evolved, a ghost sits in front and cheers.
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#b86c40';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#fbf8ff';
const COAT = '#7c44d0';
const STRAW = '#d8803c';
const WOOD = '#c8602c';
const GHOST = '#5ce8c4';

const oar = (own) => {
  own(line([0, 110, 0, -130], 20, 20), '#ffc46c', {shadow: 6});
  own('M-30 -110C-34 -190 -26 -222 0 -226C26 -222 34 -190 30 -110C20 -96 -20 -96 -30 -110Z', '#ffc46c', {shadow: 7});
};

function head(own, {isEvolved, isHurt}) {
  own('M-84 -50C-80 -92 90 -92 96 -50C104 10 80 60 10 64C-60 60 -90 10 -84 -50Z', SKIN, {shadow: 8});
  beard(own, 'M-96 -50C-70 0 -30 10 10 6C50 10 84 0 104 -54C130 60 90 150 30 190C-60 160 -120 60 -96 -50Z', WHITE, [10, -20], 9); // prettier-ignore
  person.mouth(own, {at: [26, 52], size: 0.9, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-28, -18, 54, -22], r: [30, 27], anger: isEvolved ? -0.1 : 0.8, brow: WHITE}, {isHurt});
  person.nose(own, [24, 10], [30, 22]);
  own('M-78 -72C-76 -162 80 -168 86 -78Z', STRAW, {shadow: 6});
  own(line([-80, -78, 0, -94, 88, -84], 28, 30, 28), '#12c4a4', {shadow: 4});
  own('M-150 -46C-90 -96 90 -104 154 -60C150 -40 60 -70 0 -66C-60 -64 -130 -26 -150 -46Z', STRAW, {shadow: 8});
}

function ghost(own, {isHurt}) {
  limb(own, [50, 60, 100, 30, 104, -40], [38, 34, 32], GHOST);
  own('M-70 110C-90 -110 90 -110 74 110Z', GHOST, {shadow: 9});
  mouth(own, {at: [18, 34], size: 0.8, kind: 'laughs'}, {isHurt});
  eyes(own, {at: [-20, -14, 44, -16], r: [25, 23], anger: -0.2, brow: '#0c8c7c'}, {isHurt});
  own('M-46 -46C-46 -110 56 -114 56 -52Z', '#f4343c', {shadow: 5});
  own(line([-78, -40, 4, -56, 86, -46], 18, 24, 18), '#ff5c5c', {shadow: 5});
}

const FAR_COAT = blend(COAT, '#1c0848', 0.3);
const LIGHT = blend(COAT, '#ffffff', 0.12);

const body = (own) => {
  own('M-84 40C-60 0 70 0 88 40L110 170H-110Z', COAT, {shadow: 9});
};
function boat(own) {
  own('M-216 104C-120 150 120 150 238 76C236 160 170 236 90 240H-100C-170 234 -212 170 -216 104Z', WOOD, {shadow: 10});
  own(line([-216, 110, -90, 142, 90, 138, 238, 82], 24, 26, 26, 24), GOLD, {shadow: 6});
  own(circle(150, 166, 17), '#fff4dc', {shadow: 4});
}

/** The oar comes down over the bow. Evolved, the ghost jumps at somebody. */
function striking(all, how) {
  const cut = all.in({at: [-90, 0], turn: 0.16, size: 0.94});
  const own = cut.in({turn: 0.24});
  body(own);
  if (how.isEvolved) {
    oar(own.in({at: [-170, -10], turn: -0.9}));
    arm(own, [-60, 50, -130, 70, -160, 10], {sleeve: FAR_COAT, skin: SKIN, wide: 54});
    ghost(cut.in({at: [226, -50], size: 1.2, turn: 0.6}), how);
  }
  head(own.in({at: [0, -84]}), how);
  if (!how.isEvolved) {
    oar(own.in({at: [190, 16], turn: 1.36, size: 1.2}));
    arm(own, [-60, 70, -10, 110, 60, 60], {sleeve: LIGHT, skin: SKIN, wide: 54});
    arm(own, [64, 80, 110, 90, 150, 44], {sleeve: LIGHT, skin: SKIN, wide: 52});
  }
  boat(cut);
}

/** He goes overboard. */
function falling(all, how) {
  const cut = all.in({at: [30, 0], size: 0.94});
  const own = cut.in({at: [-60, -20], turn: -0.4});
  oar(own.in({at: [-160, -60], turn: 0.2, size: 0.9}));
  arm(own, [-60, 50, -120, 50, -160, -20], {sleeve: FAR_COAT, skin: SKIN, wide: 54, open: true});
  body(own);
  if (how.isEvolved) ghost(cut.in({at: [130, 0], turn: 0.3}), how);
  if (!how.isEvolved) arm(own, [60, 50, 150, 60, 190, 0], {sleeve: LIGHT, skin: SKIN, wide: 52, open: true});
  head(own.in({at: [0, -90]}), how);
  boat(cut);
}

export default fighter((own, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(own, how);
  if (how.isHurt) return falling(own, how);
  oar(own.in(isEvolved ? {at: [-170, -36], turn: -0.25} : {at: [-150, -50], turn: -0.6}));
  limb(own, [-60, 50, -130, 70, -156, 0], [56, 52, 44], FAR_COAT);
  fist(own, {at: [-158, -24], turn: -1.4, skin: SKIN});
  body(own);
  if (isEvolved) ghost(own.in({at: [138, 24], size: 1.02, turn: 0.08}), how);
  head(own.in({at: isEvolved ? [-40, -90] : [10, -78], turn: 0.06}), how);
  if (!isEvolved) {
    limb(own, [70, 60, 130, 100, 170, 60], [52, 50, 42], LIGHT);
    fist(own, {at: [184, 42], turn: -0.7, skin: SKIN});
  }
  boat(own);
});
