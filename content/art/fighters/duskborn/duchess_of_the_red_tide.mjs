// Duchess of the Red Tide: behind her parasol, she waits for the beach to empty. Evolved, the tide is there, the
// parasol is a boat, and she points at what it will swallow.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, many} from '../kit.mjs';
import {fist, limb, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

export const SKIN = '#f9cba0';
export const HAIR = '#b49cdc';
const DEEP_HAIR = '#7c60b0';
const NOSE = '#f0b88c';
const person = faceOf(SKIN);
const WHITE = '#fbf6ff';
const RED = '#f02c48';
const PLUM = '#8c1c48';
const SEA = '#2c6cf4';

/** An open parasol. Its tip points upwards, and its edge is 280 wide and at y 0. */
function parasol(own) {
  own(line([0, -130, 0, -176], 22, 12), GOLD, {shadow: 6});
  const edge = [-140, -84, -28, 28, 84, 140];
  for (const i of [0, 4, 1, 3, 2]) {
    const [from, to] = [edge[i], edge[i + 1]];
    own(`M0 -144C${from * 0.7} -136 ${from} -70 ${from} 0Q${(from + to) / 2} 26 ${to} 0C${to} -70 ${to * 0.7} -136 0 -144Z`, i % 2 ? '#9a7cc8' : '#54307c', {shadow: 7}); // prettier-ignore
  }
}

function wave(own) {
  own('M-240 240C-250 190 -200 150 -150 176C-110 200 -70 160 -30 170C40 190 110 190 150 130C180 60 250 40 290 90C310 130 280 160 250 144C240 180 270 220 270 240Z', SEA, {shadow: 10}); // prettier-ignore
  own(line([-220, 196, -170, 176, -110, 196, -40, 176, 60, 186, 140, 160, 186, 90, 240, 66, 284, 100], 24, 24, 26, 24, 26, 26, 26, 30, 24), RED, {shadow: 6}); // prettier-ignore
}

export function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  own('M-50 -100C-120 -80 -116 20 -70 60H70C110 20 116 -60 80 -104Z', DEEP_HAIR, {shadow: 10});
  own(line([-66, 30, -104, 62, -78, 96, -104, 136], 30, 34, 28, 6), HAIR, {shadow: 7}); // a curl
  own('M-70 -36C-46 -76 66 -76 86 -36C100 20 76 80 12 90C-56 80 -86 20 -70 -36Z', SKIN, {shadow: 9});
  person.cheeks(own, [-42, 38, 74, 34], 15);
  person.mouth(
    own,
    {at: isAwake ? [18, 50] : [22, 56], size: isAwake ? 0.7 : 0.6, kind: isAwake ? 'roars' : 'smirks'},
    how,
  );
  person.eyes(
    own,
    {
      at: [-24, -6, 52, -10],
      r: [33, 31],
      look: [0.9, 0],
      lids: isAwake ? 0 : 0.08,
      skin: '#b890dc',
      anger: isAwake ? 0.5 : 0.24,
      brow: '#7a5aa4',
      iris: '#e8284c',
    },
    how,
  );
  own('M16 6C22 12 30 20 28 26C24 32 14 31 11 26C10 22 15 16 16 6Z', NOSE, {shadow: 3});
  own('M-76 -8C-122 -60 -96 -142 10 -144C98 -144 124 -84 92 -26C84 -54 56 -66 30 -62C-10 -70 -56 -54 -76 -8Z', HAIR, {shadow: 8}); // prettier-ignore
  for (const way of [
    [-80, -40, -70, -100, 0, -122, 60, -112],
    [-64, -40, -40, -82, 20, -96, 84, -80],
  ])
    own(line(way, 2, 6, 6, 2), DEEP_HAIR, {shadow: 0});
  const crown = own.in({at: [0, -50], size: 0.74});
  crown('M-46 -96L-60 -166L-22 -138L10 -184L42 -138L82 -168L66 -96C30 -108 -10 -108 -46 -96Z', GOLD, {shadow: 8});
}

const SLEEVE = blend(PLUM, '#ffffff', 0.14);

function gown(own) {
  own('M-50 40C-20 20 40 20 60 40C90 110 130 160 144 240H-144C-130 160 -80 110 -50 40Z', PLUM, {shadow: 11});
  own(
    many(7, (i) => circle(-126 + i * 42, 228, 25, 21)),
    WHITE,
    {shadow: 6},
  );
}

function waiting(cut, how) {
  const own = cut.in({at: [-50, 0]});
  gown(own);
  limb(own, [-46, 60, -120, 90, -110, 140], [44, 42, 38], SLEEVE);
  fist(own, {at: [-106, 154], turn: 0.8, skin: SKIN, size: 0.84});
  head(own.in({at: [0, -54], turn: -0.05}), how);
  own(line([100, 100, 170, 82], 18, 18), GOLD, {shadow: 6});
  parasol(own.in({at: [144, 80], turn: 1.4, size: 0.9}));
  limb(own, [56, 64, 84, 120, 106, 110], [46, 44, 40], SLEEVE);
  fist(own, {at: [116, 100], turn: -0.2, skin: SKIN, size: 0.9});
}
function poking(cut, how) {
  const own = leaning(cut.in({at: [-100, 0]}), 0.3, [60, 230]);
  raisedArms(own, {sleeve: SLEEVE, skin: SKIN}, [-1]);
  gown(own);
  head(own.in({at: [0, -54], turn: -0.16}), how);
  own(line([130, 50, 250, 30], 20, 20), GOLD, {shadow: 6});
  parasol(own.in({at: [214, 36], turn: 1.4, size: 1.1}));
  limb(own, [56, 64, 110, 80, 156, 50], [46, 44, 40], SLEEVE);
  fist(own, {at: [166, 44], turn: -0.1, skin: SKIN});
}
function falling(cut, how) {
  legs(cut, {tone: WHITE, shoe: RED, wide: 44}, how);
  gown(cut.in({at: [0, 10], size: 0.86}));
  cut(line([180, -40, 214, -120], 18, 18), GOLD, {shadow: 6});
  parasol(cut.in({at: [216, -110], turn: 0.6, size: 0.8}));
  raisedArms(cut, {sleeve: SLEEVE, skin: SKIN}, [-1]);
  limb(cut, [56, 64, 140, 40, 176, -30], [46, 44, 40], SLEEVE);
  fist(cut, {at: [182, -44], turn: -1, skin: SKIN});
  head(cut.in({at: [0, -54], turn: -0.14}), how);
}

function sailing(all, how) {
  const {strikes} = how;
  const cut = strikes ? all.in({at: [-40, -70], turn: 0.2}) : all;
  cut('M-60 20C-30 0 50 0 76 20C100 70 100 110 90 150H-80C-96 110 -90 70 -60 20Z', PLUM, {shadow: 10});
  limb(cut, [-56, 40, -130, 50, -150, -20], [46, 44, 40], SLEEVE);
  fist(cut, {at: [-152, -36], turn: -1.4, skin: SKIN, flip: -1, size: 0.9});
  parasol(cut.in({at: [0, strikes ? 70 : 58], turn: Math.PI}));
  wave(strikes ? all.in({at: [-40, -72], size: 1.3}) : cut.in({at: [-10, 36], size: 0.85}));
  limb(cut, [66, 40, 120, 54, 150, 10], [46, 44, 40], SLEEVE);
  pointingHand(cut, {at: [162, 0], turn: -0.1, skin: SKIN});
  head(cut.in({at: [0, -70], turn: 0.04, size: 1.06}), how);
}

export default fighter((cut, how) => {
  const draw = how.isHurt ? falling : how.isEvolved ? sailing : how.strikes ? poking : waiting;
  draw(cut, how);
});
