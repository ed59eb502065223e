// Marshal Orveld: he comes on a sledge, boots first. Evolved, he comes on a snowball with a face.
import {legs, raisedArms} from '../acting.mjs';
import {eyes, mouth, onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, rect} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#cc8a60';
const person = faceOf(SKIN, {hasLashes: false});
const RED = '#e2303c';
const FUR = '#7a4434';
const SCARF = '#2c58c8';
const WHITE = '#fffaf4';
const GLOVE = '#2fa87c';
const WOOD = '#d8843c';
const SNOW = '#eef2ff';

function head(own, how) {
  own(line([-40, 84, -130, 60, -200, 84, -250, 40], 56, 60, 52, 30), SCARF, {shadow: 8});
  own('M-80 -30C-50 -66 74 -70 90 -34C104 10 90 72 26 84C-40 80 -92 30 -80 -30Z', SKIN, {shadow: 8});
  person.cheeks(own, [-48, 30, 86, 26]);
  person.mouth(own, {at: [30, 64], size: 0.8, kind: how.isEvolved ? 'laughs' : 'roars'}, how);
  person.eyes(own, {at: [-20, -6, 64, -10], r: [34, 31], anger: 0.9, brow: '#8a80b8'}, how);
  beard(own, 'M34 20C0 6 -40 20 -70 10C-100 0 -120 -20 -130 -10C-130 40 -60 70 34 46C60 60 110 50 140 20C110 26 70 6 34 20Z', WHITE, [30, 0], 7); // prettier-ignore
  person.nose(own, [36, 14], [24, 19]);
  const hat = onHead(own, how);
  hat('M-100 -36C-124 -100 -110 -170 -50 -180C20 -190 90 -180 106 -130C112 -100 110 -70 104 -44C50 -70 -40 -66 -100 -36Z', FUR, {shadow: 9}); // prettier-ignore
  hat('M-84 -160C-120 -210 -190 -190 -204 -120C-160 -150 -120 -130 -100 -100Z', RED, {shadow: 8});
  hat(circle(22, -112, 34), GOLD, {shadow: 5});
  hat(circle(22, -112, 19), SCARF, {shadow: 3});
}

/** He holds his baton like a sabre. */
function baton(own) {
  own(line([-20, 0, 120, 0], 34, 38), SCARF, {shadow: 7});
  own(line([112, 0, 128, 0], 48, 48) + line([30, 0, 40, 0], 44, 44), GOLD, {shadow: 5});
}
const coat = 'M-74 0C-50 -30 50 -30 74 0C90 50 84 100 70 120H-70C-90 90 -90 40 -74 0Z';

const drift = (own) => {
  own('M-230 244C-214 214 -170 222 -140 208C-90 196 -30 214 20 206C80 196 150 204 190 214C220 218 240 230 244 244Z', SNOW, {shadow: 8}); // prettier-ignore
};
const sledge = (own) => {
  const runner = [-190, 214, 0, 218, 130, 214, 206, 190, 220, 130, 180, 104];
  own(line(runner, 20, 22, 22, 22, 20, 18), blend(WOOD, '#4a1440', 0.4), {at: [10, -26], shadow: 6});
  own(line([-130, 160, -130, 210], 20, 20) + line([96, 160, 96, 210], 20, 20), WOOD, {shadow: 5});
  own(rect(-184, 138, 340, 34, 10), WOOD, {shadow: 8});
  own(line([-176, 155, 146, 155], 5, 5), blend(WOOD, '#4a1440', 0.5), flat);
  own(line(runner, 20, 24, 24, 24, 22, 18), GOLD, {shadow: 7});
};
const SLEEVE = blend(RED, '#ffffff', 0.12);

/** When he strikes, his boots come first. */
function onSledge(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {turn: -0.1, at: [-50, -20]} : {turn: 0.16, at: [6, -26]});
  sledge(own);
  drift(own);
  own(coat, RED, {shadow: 10, at: [-50, 44]});
  if (strikes) {
    limb(own, [-20, 130, 70, 70, 180, 56], [60, 58, 50], '#f4eee4');
    boot(own, {at: [262, 40], turn: -1.5, tone: '#6a3a30', size: 1.5});
    limb(own, [-40, 150, 60, 130, 160, 144], [60, 58, 50], '#fffaf0');
    boot(own, {at: [244, 146], turn: -1.35, tone: '#7c4638', size: 1.5});
  } else {
    limb(own, [-20, 140, 50, 100, 100, 146], [58, 54, 44], '#f4eee4');
    boot(own, {at: [124, 156], turn: -1.05, tone: '#6a3a30', size: 1.1});
    limb(own, [-50, 150, 10, 116, 44, 160], [58, 54, 44], '#fffaf0');
    boot(own, {at: [68, 176], turn: -0.95, tone: '#7c4638', size: 1.1});
  }
  head(own.in({at: [-42, -54], turn: -0.1, size: 0.96}), how);
  const hand = strikes ? [104, -56] : [40, 54];
  limb(own, [-70, 70, ...(strikes ? [20, 60] : [-50, 116]), hand[0] - 20, hand[1] + 6], [52, 46, 40], SLEEVE);
  baton(own.in({at: [hand[0] + 10, hand[1] - 4], turn: strikes ? -0.9 : -0.5}));
  fist(own, {at: hand, turn: -0.5, skin: GLOVE, size: 0.95});
}

/** His recruits have given it a face with a carrot. */
function snowFace(own, how) {
  mouth(own, {at: [8, 44], size: 0.8, kind: 'laughs'}, how);
  eyes(own, {at: [-34, -22, 46, -24], r: [20, 19], anger: null, iris: '#3c78c8'}, how);
  own('M-6 -12C30 -14 60 0 92 14C60 20 20 28 -6 18Z', '#ff8a2c', {shadow: 6});
}

/** When he strikes, it rolls over the opponent. */
function onSnowball(cut, how) {
  const {strikes} = how;
  const own = strikes ? cut.in({at: [-20, 116], turn: 0.56}).in({at: [0, -116]}) : cut;
  own(circle(0, 116, 138, 128), SNOW, {shadow: 11});
  snowFace(own.in({at: [14, 146]}), how);
  limb(own, [-30, -20, -50, 10, -40, 20], [50, 44, 38], '#f4eee4');
  boot(own, {at: [-46, 32], turn: -0.2, tone: '#6a3a30', size: 0.8});
  limb(own, [30, -20, 70, -10, 84, 10], [50, 44, 38], '#fffaf0');
  boot(own, {at: [76, 24], turn: 0.1, tone: '#7c4638', size: 0.8});
  limb(own, [-40, -50, -110, -40, -150, -80], [46, 42, 36], blend(RED, '#40103c', 0.2));
  fist(own, {at: [-156, -92], turn: -1.2, skin: GLOVE, size: 0.9});
  own(coat, RED, {shadow: 10, at: [0, -66], size: 0.76});
  head(own.in({at: [-4, -126], size: 0.84}), how);
  const [hand, turn] = strikes ? [[160, -20], 0.3] : [[156, -90], -0.9]; // prettier-ignore
  limb(own, [44, -50, 110, -36, hand[0] - 6, hand[1] + 10], [46, 42, 36], SLEEVE);
  baton(own.in({at: [hand[0] + 8, hand[1] - 6], turn, size: strikes ? 1.2 : 1}));
  fist(own, {at: hand, turn, skin: GLOVE, size: 0.9});
}

function falls(own, how) {
  sledge(own.in({at: [30, -20], turn: 0.2}));
  drift(own);
  baton(own.in({at: [170, -60], turn: -1}));
  raisedArms(own, {sleeve: RED, skin: GLOVE});
  legs(own, {tone: '#fffaf0', shoe: '#7c4638'}, how);
  own(coat, RED, {shadow: 10, at: [0, 44]});
  head(own.in({at: [0, -60], size: 0.96}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.isEvolved ? onSnowball : onSledge)(cut, how));
