// General Without an Invitation: he kicks in the door, and his opponent is behind it. Evolved, he brings the
// chandelier, too.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, star} from '../kit.mjs';
import {fist, leg, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f8b898';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#fbf8ff';
const BLUE = '#2f5ce0';
const NAVY = '#2c3484';
const RED = '#f0344c';
const TROUSERS = '#93a0ea'; // not white or like skin, because a raised leg must look like one

/** A chandelier makes a good mace. */
function chandelier(own) {
  own(line([0, 90, 0, -60], 24, 24), GOLD, {shadow: 7});
  for (const x of [-84, 0, 84]) {
    own(`M${x - 20} -70V-140H${x + 20}V-70Z`, WHITE, {shadow: 6});
    own(`M${x} -130C${x - 30} -142 ${x - 24} -176 ${x + 4} -206C${x + 28} -176 ${x + 30} -142 ${x} -130Z`, '#ff9a1c', {shadow: 5}); // prettier-ignore
  }
  own('M-124 -84C-60 -66 60 -66 124 -84C120 -30 60 -20 0 -20C-60 -20 -120 -30 -124 -84Z', GOLD, {shadow: 9});
}

function head(own, how) {
  const {isEvolved} = how;
  own(circle(-84, 10, 36, 50) + circle(96, 6, 32, 48), WHITE, {shadow: 8});
  own('M-82 -46C-56 -92 74 -92 96 -46C112 20 84 86 12 94C-70 86 -98 20 -82 -46Z', SKIN, {shadow: 9});
  person.cheeks(own, [-54, 20, 88, 14], 26);
  person.mouth(own, {at: [28, 66], size: 0.9, kind: 'roars'}, how);
  beard(own, 'M28 24C-10 8 -60 26 -94 10C-100 60 -50 80 -4 56C10 50 20 46 28 44C40 50 50 56 64 58C104 74 130 44 122 4C90 24 60 6 28 24Z', WHITE, [28, 0], 7); // prettier-ignore
  person.eyes(
    own,
    {at: [-24, -22, 60, -26], r: [30, 28], look: [0.8, 0], anger: isEvolved ? 0.6 : 1, brow: '#e4dcf8'},
    how,
  );
  person.nose(own, [28, 12], [27, 22]);
  hat(onHead(own, how));
}
function hat(own) {
  own('M40 -120C30 -180 -20 -204 -90 -190C-70 -176 -76 -164 -60 -154C-50 -140 -50 -126 -30 -110Z', WHITE, {shadow: 7});
  own('M-164 -30C-160 -90 -70 -150 8 -150C90 -150 180 -96 184 -36C130 -60 70 -70 10 -70C-60 -70 -110 -58 -164 -30Z', NAVY, {shadow: 10}); // prettier-ignore
  own('M-164 -30C-110 -58 -60 -70 10 -70C70 -70 130 -60 184 -36L182 -56C130 -80 70 -92 10 -92C-60 -92 -110 -80 -162 -52Z', GOLD, {shadow: 4}); // prettier-ignore
  own(star(16, -118, 27, 13, 8), RED, flat);
}

const SLEEVE = blend(BLUE, '#ffffff', 0.14);

function uniform(own) {
  own('M-70 30C-30 6 60 6 80 30C106 80 96 140 70 180C20 200 -50 196 -96 176C-100 120 -96 70 -70 30Z', BLUE, {
    shadow: 10,
  });
  own(
    many(3, (i) => circle(4 - i * 3, 84 + i * 34, 10) + circle(54 - i * 2, 84 + i * 34, 10)),
    GOLD,
    {shadow: 4},
  );
}
function headAndScarf(own, turn, how) {
  own(line([-64, 30, 10, 60, 84, 26], 40, 46, 40), RED, {shadow: 7});
  head(own.in({at: [0, -74], turn}), how);
}

function kickingTheDoor(cut, how) {
  const {isEvolved} = how;
  const own = cut.in({at: [-30, 0]});
  leg(own, [-34, 150, -50, 170, -48, 185], {
    tone: blend(TROUSERS, '#1c0c40', 0.25),
    shoe: '#5a3a7c',
    wide: 60,
    size: 1.1,
  });
  leg(own, [36, 156, 100, 176, 158, 152], {tone: TROUSERS, shoe: '#6a4690', wide: 64, size: 1.25, turn: -1.25});
  limb(own, [-56, 60, -130, 70, -140, 0], [54, 50, 44], blend(BLUE, '#1c1050', 0.25));
  fist(own, {at: [-142, -18], turn: -1.3, skin: WHITE, size: 0.94});
  uniform(own);
  if (isEvolved) chandelier(own.in({at: [184, -60], turn: 0.16, size: 0.8}));
  limb(own, [66, 60, 120, 80, isEvolved ? 166 : 150, isEvolved ? 20 : 50], [54, 50, 44], SLEEVE);
  fist(own, {at: isEvolved ? [178, 0] : [160, 38], turn: -0.4, skin: WHITE, size: 0.94});
  headAndScarf(own, isEvolved ? 0.04 : -0.1, how);
}
/** Now he uses both boots. */
function flying(cut, how) {
  const own = cut.in({at: [-100, 0], turn: -1.05});
  leg(own, [-30, 150, -40, 190, -40, 230], {tone: TROUSERS, shoe: '#5a3a7c', wide: 66, size: 1.4});
  leg(own, [40, 150, 50, 200, 50, 250], {tone: TROUSERS, shoe: '#6a4690', wide: 68, size: 1.6});
  raisedArms(own, {sleeve: SLEEVE, skin: WHITE}, [-1]);
  uniform(own);
  raisedArms(own, {sleeve: SLEEVE, skin: WHITE}, [1]);
  headAndScarf(own, 0.7, how);
}
function smashing(cut, how) {
  const still = cut.in({at: [-80, 0]});
  legs(still, {tone: TROUSERS, shoe: '#6a4690', wide: 60}, how);
  const own = leaning(still, 0.3);
  raisedArms(own, {sleeve: SLEEVE, skin: WHITE}, [-1]);
  uniform(own);
  headAndScarf(own, -0.1, how);
  chandelier(own.in({at: [210, 40], turn: 1.7, size: 0.96}));
  limb(own, [66, 60, 110, 60, 150, 46], [54, 50, 44], SLEEVE);
  fist(own, {at: [166, 42], skin: WHITE});
}
function falling(cut, how) {
  legs(cut, {tone: TROUSERS, shoe: '#6a4690', wide: 60}, how);
  uniform(cut);
  raisedArms(cut, {sleeve: SLEEVE, skin: WHITE});
  headAndScarf(cut, -0.1, how);
}

export default fighter((cut, how) => {
  const draw = how.isHurt ? falling : !how.strikes ? kickingTheDoor : how.isEvolved ? smashing : flying;
  draw(cut, how);
});
