// Gravetender: he holds back his favourite rose, because it wants to bite. Evolved, it has outgrown him, and he loves
// it.
import {bodyOnLegs} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, line, many} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffb48c';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#fffaf4';
const BLUE = '#2c7ce0';
const RED = '#ff3c34';
const ROSE = '#f41c50';
const STEM = '#1ca850';
const SHOE = '#9c5024';

/** About 220 wide. */
function rose(own, {isHurt}) {
  const petals = (n, far, r, from) =>
    many(n, (i) => circle(Math.cos(from + (i * 6.283) / n) * far, Math.sin(from + (i * 6.283) / n) * far, r));
  own(petals(8, 78, 40, 0) + circle(0, 0, 84), ROSE, {shadow: 9});
  own(petals(7, 54, 34, 0.4) + circle(0, 0, 60), '#ff5c80', {shadow: 6});
  own(circle(6, 4, 72, 70), '#ffa0b0', {shadow: 5});
  mouth(own, {at: [16, 38], size: 0.95, kind: 'roars'}, {isHurt});
  eyes(own, {at: [-20, -18, 42, -22], r: [24, 22], anger: 1, brow: '#9c0c3c', iris: '#3c7c3c'}, {isHurt});
}

function head(own, {isEvolved, isHurt}) {
  own(circle(-86, 6, 40, 46), WHITE, {shadow: 7});
  own('M-88 -40C-84 -96 92 -98 98 -40C108 30 80 84 14 88C-60 84 -94 30 -88 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-52, 24, 84, 18]);
  person.mouth(own, {at: [22, 64], size: 0.66, kind: isEvolved ? 'laughs' : 'grits'}, {isHurt});
  person.eyes(
    own,
    {at: [-24, -22, 56, -26], r: [29, 26], look: isEvolved ? [1, -0.3] : [0.5, 0.2], anger: -0.7, brow: '#d8ccec'},
    {isHurt},
  );
  beard(own, 'M22 24C-10 10 -50 24 -74 56C-40 62 0 62 22 44C46 60 84 56 110 44C90 14 50 10 22 24Z', WHITE, [22, 6], 7);
  person.nose(own, [26, 12], [32, 26]);
  own('M-82 -60C-84 -150 84 -156 90 -66Z', '#ffc83c', {shadow: 6});
  own(line([-82, -66, 0, -84, 90, -72], 28, 30, 28), RED, {shadow: 4});
  own('M-146 -34C-90 -84 90 -92 150 -46C140 -24 60 -58 0 -54C-60 -52 -130 -14 -146 -34Z', '#ffc83c', {shadow: 8});
}

const boots = (own) => {
  boot(own, {at: [-66, 238], tone: SHOE, turn: 0.1});
  boot(own, {at: [40, 240], tone: SHOE});
};
const body = (own) => {
  own('M-74 30C-50 0 60 0 80 30C104 80 106 160 90 206H-88C-106 160 -100 80 -74 30Z', RED, {shadow: 10});
  own('M-66 92C-30 104 50 104 84 88C104 130 100 180 90 206H-88C-104 180 -100 130 -66 92Z', BLUE, {shadow: 6});
  own(line([-40, 20, -30, 100], 26, 28), BLUE, {shadow: 5});
  own(line([60, 20, 54, 100], 26, 28), BLUE, {shadow: 5});
};

const LIGHT = blend(RED, '#ffffff', 0.14);

/** The rose bites, and he flies along behind it. */
function striking(cut, how) {
  const own = cut.in({at: [-30, 0], size: 0.94});
  const him = own.in({at: [-104, -6], turn: 0.9, size: 0.8});
  boots(him);
  body(him);
  head(own.in({at: [-50, -70], turn: 0.3}), how);
  own(line([-40, 130, 40, 150, 110, 100, 180, 20], 30, 34, 32, 30), STEM, {shadow: 8});
  rose(own.in({at: [206, 0], turn: 0.24, size: how.isEvolved ? 1.5 : 1.24}), how);
  arm(own, [-100, 60, -70, 130, 0, 136], {sleeve: LIGHT, skin: SKIN, wide: 52});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: BLUE, shoe: SHOE}, how);
  own(line([-210, 60, -170, 20, -170, -50], 32, 34, 30), STEM, {shadow: 8});
  rose(own.in({at: [-170, -100], turn: -0.4, size: how.isEvolved ? 1.1 : 0.84}), how);
  arm(own, [-70, 60, -120, 90, -160, 40], {sleeve: blend(RED, '#5c1040', 0.3), skin: SKIN, wide: 52});
  body(own.in({size: 0.92}));
  head(own.in({at: [10, -70], turn: 0.1}), how);
  arm(own, [70, 70, 160, 60, 190, -10], {sleeve: LIGHT, skin: SKIN, wide: 52, open: true});
}

export default fighter((own, how) => {
  if (how.strikes) return striking(own, how);
  if (how.isHurt) return falling(own, how);
  if (how.isEvolved) {
    const him = own.in({at: [-104, 48], size: 0.8});
    boots(him);
    body(him);
    head(own.in({at: [-116, -4], turn: 0.12, size: 1.04}), how);
    own(line([104, 232, 134, 150, 130, 40], 44, 38, 34), STEM, {shadow: 8});
    rose(own.in({at: [150, -90], size: 1.36, turn: 0.06}), how);
    limb(own, [-146, 116, -90, 176, 70, 140], [54, 52, 44], LIGHT);
    fist(own, {at: [100, 134], turn: -0.3, skin: SKIN, size: 1.1});
    return;
  }
  const him = own.in({at: [-30, 0]});
  boots(him);
  body(him);
  head(own.in({at: [-44, -70], turn: -0.1, size: 1.12}), how);
  own(line([30, 186, 100, 190, 134, 140, 150, 60], 30, 34, 32, 28), STEM, {shadow: 8});
  rose(own.in({at: [148, 20], turn: 0.1, size: 0.94}), how);
  limb(own, [-86, 70, -80, 150, 60, 158], [54, 52, 44], LIGHT);
  fist(own, {at: [98, 164], turn: -0.3, skin: SKIN, size: 1.1});
});
