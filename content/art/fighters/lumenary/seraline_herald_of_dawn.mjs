// Seraline, Herald of Dawn: she is about to cut the night in two. Evolved, she has rolled it up and carries it away.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, of, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {wing} from './lights.mjs';

const SKIN = '#a0603c';
const person = faceOf(SKIN);
const HAIR = '#fbf6ff';
const SUN = '#ffd02e';
const DRESS = '#f4eeff';
const NIGHT = '#2c34b4';

function head(own, {isEvolved, isHurt}) {
  of(own, 'paper');
  own(star(0, -20, 168, 128, 16) + circle(0, -20, -104, 104), SUN, {shadow: 8, holes: true});
  of(own, 'hair');
  own('M-40 -120C40 -150 110 -100 104 -10L40 40C-40 90 -80 150 -200 130C-170 110 -180 90 -220 70C-130 60 -130 -80 -40 -120Z', HAIR, {shadow: 9}); // prettier-ignore
  of(own, 'skin');
  own('M-74 -50C-40 -94 74 -98 96 -50C116 20 100 88 32 102C-40 98 -94 40 -74 -50Z', SKIN, {shadow: 8});
  person.cheeks(own, [-34, 38, 82, 34], 15);
  person.mouth(own, {at: [34, 64], size: 0.82, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(
    own,
    {at: [-14, -6, 68, -10], r: [38, 35], iris: '#ffb01c', anger: isEvolved ? 0.5 : 1, brow: '#ffffff'},
    {isHurt},
  );
  person.nose(own, [36, 26], [17, 14]);
  of(own, 'hair');
  own('M-92 30C-120 -90 -40 -144 40 -130C104 -118 120 -60 106 -24C100 -56 70 -80 34 -92C-10 -84 -70 -50 -92 30Z', HAIR, {shadow: 8}); // prettier-ignore
}

function sword(own) {
  of(own, 'paper');
  own('M-40 0V-200L0 -256L40 -200V0Z', SUN, {shadow: 10});
  own('M-16 -8V-190L0 -214L16 -190V-8Z', '#fffbdc', flat);
  own(line([-66, 0, 0, 12, 66, 0], 26, 32, 26), '#f09a1c', {shadow: 7});
  own(line([0, 10, 0, 70], 26, 26), '#8a4a3c', {shadow: 5});
}

function rolledNight(own) {
  of(own, 'paper');
  own(line([-130, 0, 130, 0], 96, 96), NIGHT, {shadow: 10});
  own(circle(134, 0, 48, 50), '#4a58e0', {shadow: 6});
  own(line([134, 4, 128, -14, 148, -20, 158, 6, 136, 24, 112, 6], 8, 10, 10, 10, 10, 8), '#1c1c70', flat);
  own(star(-90, -8, 26, 10, 4) + star(20, 14, 22, 9, 4) + star(66, -18, 16, 7, 4), '#fff2a0', flat);
}

const dress = (own) => {
  of(own, 'paper');
  own('M-66 20C-30 0 50 0 72 20C84 80 104 130 100 180C40 200 -40 200 -96 180C-98 130 -78 80 -66 20Z', DRESS, {shadow: 11}); // prettier-ignore
  own('M-62 16C-30 0 44 0 68 16C74 50 60 80 6 92C-50 80 -68 50 -62 16Z', SUN, {shadow: 7});
  own(circle(-62, 36, 40, 30) + circle(70, 34, 38, 30), SUN, {shadow: 7});
};
const ARM = {sleeve: SKIN, skin: SKIN, wide: 48};

/** The sword comes down. Evolved, the night is a club. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: SKIN, shoe: GOLD}, how);
  wing(own.in({at: [-30, 30], turn: 0.9, size: 1.1}));
  wing(own.in({at: [-40, 50], turn: -0.1, size: 1.1}));
  if (how.isEvolved) {
    sword(own.in({at: [180, -70], turn: 1.2, size: 0.8}));
    arm(own, [50, 40, 90, -40, 130, -80], ARM);
  }
  dress(own.in({size: 0.92, at: [0, 8]}));
  head(own.in({at: [0, -84], size: 0.94}), how);
  if (how.isEvolved) rolledNight(own.in({at: [240, 40], turn: 0.5}));
  else sword(own.in({at: [180, 36], turn: 1.5}));
  arm(own, [-50, 60, 10, 120, ...(how.isEvolved ? [150, 0] : [110, 50])], ARM);
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: SKIN, shoe: GOLD}, how);
  wing(own.in({at: [-40, 50], turn: -0.7}));
  wing(own.in({at: [50, 40], flip: -1, turn: -0.1}));
  sword(own.in({at: [-190, 10], turn: -1, size: 0.7}));
  arm(own, [-50, 50, -120, 80, -170, 30], ARM);
  dress(own.in({size: 0.92, at: [0, 8]}));
  head(own.in({at: [0, -84], size: 0.94}), how);
  arm(own, [60, 50, 140, 60, 180, -10], {...ARM, open: true});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  const own = cut.in({at: [-4, 10], turn: isEvolved ? 0 : 0.06});
  wing(own.in({at: [-50, 40], turn: 0.2}));
  if (isEvolved) wing(own.in({at: [60, 40], flip: -1, turn: -0.16}));
  limb(own, [-30, 160, -60, 180, -64, 206], [48, 42, 36], SKIN);
  boot(own, {at: [-72, 230], tone: GOLD});
  limb(own, [34, 160, 76, 170, 84, 200], [48, 42, 36], SKIN);
  boot(own, {at: [80, 222], turn: isEvolved ? 0 : -0.2, tone: GOLD});
  if (isEvolved) {
    limb(own, [-60, 46, -140, 60, -184, 10], [48, 44, 38], SKIN, 'skin');
    sword(own.in({at: [-206, -24], turn: -0.4, size: 0.76}));
    fist(own, {at: [-192, -2], turn: -1.9, skin: SKIN});
  }
  dress(own);
  head(own.in({at: [0, -84], turn: 0.06, size: 0.94}), how);
  limb(own, [60, 46, 110, 80, 150, 50], [48, 44, 38], SKIN, 'skin');
  if (isEvolved) {
    rolledNight(own.in({at: [70, 116], turn: -0.12}));
    limb(own, [66, 50, 130, 70, 110, 110], [50, 46, 40], blend(SKIN, '#ffffff', 0.06), 'skin');
    fist(own, {at: [100, 122], turn: 2, skin: SKIN});
    return;
  }
  sword(own.in({at: [158, 20], turn: 0.16, size: 1.02}));
  fist(own, {at: [148, 66], skin: SKIN, size: 0.95});
  limb(own, [-58, 56, -118, 100, -62, 132], [48, 44, 38], SKIN, 'skin');
  fist(own, {at: [-52, 132], turn: 0.2, skin: SKIN, size: 0.8});
});
