// Apprentice Runewright: her rune has made a chair again, so she keeps the opponent away with it, like a lion tamer.
// Evolved, the chair is on fire at last.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, GOLD, line} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {fire} from '../things.mjs';

const SKIN = '#f6c8a4';
const person = faceOf(SKIN);
const HAIR = '#f07a2c';
const PURPLE = '#6a48c8';
const WOOD = '#e09a4c';
const DARK_WOOD = '#a85c34';

/** It is seen from the side. Its legs point down, and its back is at the left. */
function chair(own, isBurning) {
  own(line([-40, 20, -36, 112], 22, 20) + line([84, 20, 92, 112], 22, 20), DARK_WOOD, {shadow: 8});
  own(line([-66, 10, -84, -170], 28, 28), WOOD, {shadow: 8});
  own(line([-30, -4, -46, -164], 24, 24), DARK_WOOD, {shadow: 8});
  own(line([-80, -156, -42, -150], 44, 40) + line([-74, -84, -36, -78], 32, 30), WOOD, {shadow: 8});
  own(line([-62, 20, -72, 128], 28, 24) + line([62, 20, 70, 128], 28, 24), WOOD, {shadow: 8});
  own('M-80 -20C-40 -34 60 -34 96 -20L90 30H-84Z', '#ffc074', {shadow: 8});
  if (isBurning) for (const x of [-72, 0, 72]) fire(own, {at: [x, x ? 104 : 60], size: 1.2, turn: Math.PI});
}

function head(own, {isEvolved, strikes, isHurt}) {
  const isWild = isEvolved || strikes;
  own(circle(-92, 26, 33, 28) + circle(-112, 68, 30, 27) + circle(-128, 108, 25), HAIR, {shadow: 8});
  own(circle(0, 6, 100, 92), SKIN, {shadow: 9});
  person.cheeks(own, [-46, 42, 78, 38]);
  person.mouth(
    own,
    {at: [26, 60], size: isWild ? 0.86 : 0.66, turn: -0.08, kind: isWild ? 'laughs' : 'grits'},
    {isHurt},
  );
  person.eyes(
    own,
    {at: [-18, 4, 62, 0], r: [34, 31], anger: isWild ? 0.5 : -0.4, brow: '#a8441c', iris: '#2faa5a'},
    {isHurt},
  );
  person.nose(own, [26, 28], [17, 14]);
  const hat = onHead(own, {isHurt});
  hat(circle(-118, -170, 27), GOLD, {shadow: 8});
  hat('M-84 -62C-84 -114 -92 -156 -122 -176C-50 -210 66 -190 92 -72C40 -54 -40 -50 -84 -62Z', PURPLE, {shadow: 10});
  hat('M-88 -54C-90 -70 -88 -86 -84 -96C-30 -80 40 -84 88 -102L98 -64Z', GOLD, {shadow: 5});
  hat('M-136 -44C-100 -80 100 -94 148 -66C110 -40 -80 -26 -136 -44Z', PURPLE, {shadow: 10});
}

const SHOE = '#e0603c';
const robe = (own) => own('M-50 20H54C70 90 92 150 104 200C40 220 -50 220 -108 200C-92 140 -70 90 -50 20Z', PURPLE, {shadow: 10}); // prettier-ignore

function tames(own, how) {
  boot(own, {at: [-66, 240], tone: '#b84a30'});
  boot(own, {at: [46, 240], tone: SHOE});
  robe(own);
  limb(own, [44, 76, 96, 66, 130, 50], [42, 40, 38], blend(PURPLE, '#2a0c50', 0.3));
  fist(own, {at: [140, 40], skin: SKIN, size: 0.8});
  head(own.in({at: [0, -48], turn: 0.05}), how);
  chair(own.in({at: [180, 84], turn: -1.46, size: 0.96}), how.isEvolved);
  limb(own, [-36, 90, -10, 146, 60, 132], [48, 46, 42], blend(PURPLE, '#ffffff', 0.18));
  fist(own, {at: [86, 126], skin: SKIN, size: 0.92});
}

/** She holds the chair by its back, and hits with its legs. */
function smashes(own, how) {
  legs(own, {tone: PURPLE, shoe: SHOE, lean: 0.3}, how);
  limb(own, [-30, 70, 60, -60, 130, -70], [46, 44, 40], blend(PURPLE, '#2a0c50', 0.3));
  robe(own);
  head(own.in({at: [0, -48], turn: -0.1}), how);
  chair(own.in({at: [276, 0], turn: -1.24, size: 0.92}), how.isEvolved);
  fist(own, {at: [150, -50], turn: 0.6, skin: SKIN, size: 0.95});
  limb(own, [44, 76, 110, 80, 140, 40], [48, 46, 42], blend(PURPLE, '#ffffff', 0.18));
  fist(own, {at: [154, 24], turn: -0.4, skin: SKIN, size: 0.95});
}

function falls(own, how) {
  chair(own.in({at: [200, -70], turn: 0.9, size: 0.74}));
  raisedArms(own, {sleeve: PURPLE, skin: SKIN});
  legs(own, {tone: PURPLE, shoe: SHOE}, how);
  robe(own);
  head(own.in({at: [0, -48]}), how);
}

export default fighter((cut, how) => {
  const own = cut.in(how.isHurt ? {} : how.strikes ? {at: [-120, -10], turn: 0.3} : {at: [-60, 0]});
  (how.isHurt ? falls : how.strikes ? smashes : tames)(own, how);
});
