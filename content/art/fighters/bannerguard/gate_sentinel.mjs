// Gate Sentinel: he has brought his gate along, and holds out a hand for cheese. Evolved, the cheese is his shield.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, many, rect} from '../kit.mjs';
import {boot, fist, limb, palm} from '../limbs.mjs';
import {ironHat} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#e89a68';
const person = faceOf(SKIN, {hasLashes: false});
const BLUE = '#3a5cc8';
const WOOD = '#b8602c';
const IRON = '#4a4290';
const CHEESE = '#ffc928';

function head(own, {isEvolved, strikes, isHurt}) {
  own('M-84 -40C-50 -76 74 -80 94 -40C116 20 108 96 24 98C-60 98 -106 40 -84 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-52, 34, 90, 30]);
  person.mouth(
    own,
    {at: [22, 66], size: isEvolved ? 0.6 : 0.66, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'oh'},
    {isHurt},
  );
  person.eyes(own, {at: [-22, -10, 64, -14], r: [38, 35], look: [0.7, 0], anger: 0.3, brow: '#5a2a24'}, {isHurt});
  person.nose(own, [28, 26], [25, 20]);
  ironHat(onHead(own, {isHurt}).in({at: [-2, -8], size: 0.9}));
}

/** A gate with a window, out of which he looks. */
function gate(own, how) {
  own('M-140 -170C-80 -236 80 -236 140 -170V190H-140Z', WOOD, {shadow: 12});
  own(line([-50, 60, -50, 186], 7, 7) + line([46, 60, 46, 186], 7, 7), blend(WOOD, INK, 0.45), flat);
  own(rect(-112, -152, 224, 178, 22), '#2c1c50', {shadow: 4});
  head(own.in({at: [-4, -40], size: 0.68}), how);
  const frame = rect(-124, -164, 248, 202, 26) + 'M-98 -124V-2Q-98 14 -82 14H82Q98 14 98 -2V-124Q98 -140 82 -140H-82Q-98 -140 -98 -124Z'; // prettier-ignore
  own(frame, IRON, {shadow: 8, holes: true});
  own(rect(-148, 100, 296, 36, 8), IRON, {shadow: 7});
  own(circle(-110, 118, 11) + circle(0, 118, 11) + circle(110, 118, 11), GOLD, {shadow: 3});
  own(
    many(4, (i) => line([-96 + i * 26, 8, -96 + i * 26, 44], 24, 22)),
    SKIN,
    {shadow: 6},
  );
}

function cheese(own) {
  own(circle(-10, 6, 122), '#e08a1c', {shadow: 10});
  own('M0 0L40 -116C94 -96 122 -50 122 0C122 68 68 122 0 122C-68 122 -122 68 -122 0C-122 -68 -68 -122 -20 -120Z', CHEESE, {shadow: 6}); // prettier-ignore
  own(circle(-60, 10, 24) + circle(16, 66, 28) + circle(74, 6, 18) + circle(-44, -60, 15), '#e89a1c', flat);
}

const BOOT = '#a84a38';
const boots = (own) => {
  boot(own, {at: [-70, 240], tone: '#8a3c30'});
  boot(own, {at: [46, 240], tone: BOOT});
};

/** When he strikes, the gate falls on the opponent. */
function hasGate(cut, how) {
  const {strikes, isHurt} = how;
  const own = strikes ? cut.in({at: [-150, 220], turn: 0.56}).in({at: [0, -240]}) : cut;
  if (isHurt) {
    raisedArms(own.in({size: 1.1}), {sleeve: BLUE, skin: SKIN});
    legs(own.in({size: 1.1}), {tone: BLUE, shoe: BOOT}, how);
  } else {
    boots(own);
    const hand = strikes ? [224, 0] : [206, 70];
    limb(own, [90, 80, 170, strikes ? 60 : 100, ...hand], [56, 50, 42], BLUE);
    palm(own, {at: [hand[0] + 16, hand[1] - 20], turn: 0.9, skin: SKIN, size: strikes ? 1.4 : 1.1});
  }
  gate(own.in({at: [-30, 10], turn: 0.05, size: 1.02}), how);
}

const body = (own) => {
  own('M-86 20C-40 -10 60 -10 90 20C110 90 104 160 90 206H-88C-106 150 -106 80 -86 20Z', BLUE, {shadow: 11});
};

/** When he strikes, he rams with the cheese. */
function hasCheese(cut, how) {
  const {strikes} = how;
  const own = strikes ? cut.in({at: [-96, 0], turn: 0.3}) : cut;
  if (strikes) legs(own, {tone: BLUE, shoe: BOOT, lean: 0.3}, how);
  else {
    limb(own, [-30, 170, -70, 190, -80, 216], [54, 48, 42], BLUE);
    boots(own);
  }
  limb(own, [-70, 50, -150, 50, -170, -10], [56, 50, 42], BLUE);
  own(line([-176, 160, -176, -150], 20, 20), '#b06a3c', {shadow: 6});
  own('M-180 -140C-230 -160 -250 -110 -250 -70C-220 -80 -200 -70 -180 -60ZM-206 -150L-176 -236L-146 -150Z', '#c4ccf4', {shadow: 8}); // prettier-ignore
  fist(own, {at: [-172, -16], turn: -1.6, skin: SKIN});
  body(own);
  head(own.in({at: [-6, -82], turn: 0.04}), how);
  if (strikes) limb(own, [60, 60, 90, 110, 130, 70], [56, 50, 42], BLUE);
  cheese(own.in(strikes ? {at: [226, 30], turn: 0.6, size: 1.1} : {at: [92, 126], turn: 0.1}));
  fist(own, {at: strikes ? [132, 60] : [4, 130], turn: 0.1, skin: SKIN});
}

function drops(own, how) {
  cheese(own.in({at: [190, -60], size: 0.9}));
  raisedArms(own, {sleeve: BLUE, skin: SKIN});
  legs(own, {tone: BLUE, shoe: BOOT}, how);
  body(own);
  head(own.in({at: [-6, -82]}), how);
}

export default fighter((cut, how) => (!how.isEvolved ? hasGate : how.isHurt ? drops : hasCheese)(cut, how));
