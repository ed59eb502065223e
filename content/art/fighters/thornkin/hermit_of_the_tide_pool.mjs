// Hermit of the Tide Pool: he was asleep, and now somebody is at his door. He has a nightcap, a house on his back, and
// a claw. Evolved, he has two of them, and sunglasses.
import {leaning, legs, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, INK, line, rect} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const RED = '#ff5a34';
const HOUSE = '#f6d8a4';
const BLUE = '#3a78e8';

function house(own) {
  own('M-34 -150V-236H24V-150Z', '#c0603c', {shadow: 7});
  own(rect(-44, -250, 78, 30, 8), '#e8804c', {shadow: 6});
  own('M-180 190C-220 40 -160 -170 0 -176C130 -176 190 -40 180 190Z', HOUSE, {shadow: 12});
  own(line([-150, 90, -150, -40, -60, -130], 20, 26, 16), '#e0b074', flat);
  own(circle(-92, 10, 52), '#8a3c34', {shadow: 6});
  own(circle(-92, 10, 38), '#ffe86a', flat);
  own(rect(-98, -30, 12, 80) + rect(-132, 4, 80, 12), '#8a3c34', flat);
}

/** A claw that opens upwards. */
function claw(own, place) {
  const put = own.in(place);
  put('M10 -20C50 -20 90 -60 62 -146C50 -120 36 -110 6 -96Z', blend(RED, '#a01c3c', 0.25), {shadow: 8});
  put('M-50 20C-90 -30 -80 -120 -16 -152C-20 -110 -4 -90 16 -70C40 -50 44 -10 30 20C10 40 -30 40 -50 20Z', RED, {shadow: 8}); // prettier-ignore
  brush(put)(line([-50, -30, -52, -80, -34, -116], 8, 16, 6), '#ffd0a0', 4, 0.8);
}

function sunglasses(own) {
  own(line([-60, -60, 90, -66], 16, 16), INK, {shadow: 4});
  for (const x of [-34, 64]) {
    own(`M${x - 48} -84H${x + 46}C${x + 50} -20 ${x + 26} -6 ${x} -6C${x - 28} -6 ${x - 52} -20 ${x - 48} -84Z`, '#2a2a5c', {shadow: 6}); // prettier-ignore
    brush(own)(line([x - 26, -30, x + 8, -72], 12, 12), '#8ad8ff', 1, 0.9);
  }
}

function head(own, how) {
  const {isEvolved, isHurt} = how;
  for (const [x, from] of [[-34, -30], [64, 40]]) limb(own, [from, 20, x, -70], [36, 34], RED); // prettier-ignore
  own('M-110 40C-100 -20 100 -24 116 40C120 110 60 130 4 130C-60 130 -114 110 -110 40Z', RED, {shadow: 11});
  if (isEvolved) mouth(own, {at: [14, 68], size: 1.1, kind: 'laughs'}, how);
  else mouth(own, {at: [14, 66], size: 0.96, kind: how.strikes ? 'roars' : 'grits'}, how);
  if (isEvolved && !isHurt) return sunglasses(own);
  own(circle(-34, -70, 48, 50) + circle(64, -74, 46, 48), RED, {shadow: 7});
  eyes(
    own,
    {
      kind: 'dark',
      iris: '#3c5cc0',
      at: [-34, -70, 64, -74],
      r: [38, 36],
      look: [0.7, 0.2],
      lids: 0.46,
      skin: '#ff8a54',
      anger: 0.9,
      brow: '#8a1c34',
    },
    how,
  );
}

function nightcap(own) {
  own('M-76 -92C-60 -170 20 -190 110 -150C170 -120 190 -60 180 -20C150 -50 130 -70 100 -88Z', BLUE, {shadow: 9});
  own(line([-78, -94, 14, -108, 104, -92], 36, 40, 36), '#f4f8ff', {shadow: 7});
  own(circle(180, -14, 26), '#f4f8ff', {shadow: 6});
}

/** The arms without their shoulders, and their claws. */
const POSES = {
  stands: {rear: [-130, 170, -140, 150], rearClaw: {at: [-150, 170], turn: -0.5, size: 0.7, flip: -1}, front: [150, 170, 184, 150], claw: {at: [190, 140], turn: 0.3, size: 0.86}}, // prettier-ignore
  strikes: {rear: [-130, 150, -190, 90], rearClaw: {at: [-194, 80], turn: -0.8, size: 0.9, flip: -1}, front: [150, 130, 196, 100], claw: {at: [212, 96], turn: 1.3, size: 1.3}}, // prettier-ignore
  falls: {rear: [-130, 130, -180, 60], rearClaw: {at: [-186, 50], turn: -0.9, flip: -1}, front: [160, 110, 190, 20], claw: {at: [196, 0], turn: 0.3}}, // prettier-ignore
  evolved: {
    stands: {rear: [-130, 170, -140, 80], rearClaw: {at: [-134, 70], turn: -0.4, flip: -1}, front: [150, 170, 184, 130], claw: {at: [190, 110], turn: 0.2, size: 0.9}}, // prettier-ignore
    strikes: {rear: [20, 200, 130, 190], rearClaw: {at: [150, 190], turn: 1.5, size: 1.1, flip: -1}, front: [150, 60, 190, 30], claw: {at: [206, 26], turn: 1.2, size: 1.3}}, // prettier-ignore
  },
};

export default fighter((all, how) => {
  const {strikes, isHurt} = how;
  const {rear, rearClaw, front, claw: frontClaw} = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-76, 0]}) : all;
  const cut = strikes ? leaning(still, 0.2, [60, 220]) : still;
  const legs = () => {
    for (const [x, to] of [
      [-90, -150],
      [-40, -70],
      [60, 84],
      [110, 160],
    ])
      // prettier-ignore
      limb(still, isHurt ? [x, 180, to + 30, 260, to + 100, 240] : [x, 180, to, 190, to + 6, 234], [34, 30, 18], blend(RED, '#a01c3c', 0.3));
  };
  house(cut.in({at: [-40, 10], turn: -0.1, size: 0.92}));
  legs();
  const rearArm = () => {
    limb(cut, [-60, 150, ...rear], [42, 40, 40], RED);
    claw(cut, rearClaw);
  };
  if (!strikes) rearArm();
  const own = cut.in({at: [10, 66]});
  head(own, how);
  nightcap(own.in({at: isHurt ? [0, -30] : [28, -34], flip: -1, turn: isHurt ? -0.4 : 0}));
  if (strikes) rearArm();
  limb(cut, [100, 150, ...front], [46, 44, 44], RED);
  claw(cut, frontClaw);
});
