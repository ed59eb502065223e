// Night Digger: he pops out of the ground in front of his opponent, shovel first. Evolved, he has dug up a very cool
// wisp.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, INK, line, many} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';
import {wisp} from './things.mjs';

const SKIN = '#ffc49c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#ff6c1c';
const SHIRT = '#a44cf0';
const HAT = '#b86c34';
const EARTH = '#a4542c';

/** Its handle begins at 0, 0, and the blade is at its upper end. */
function shovel(own) {
  own(line([0, 50, 0, -110], 22, 22), '#ffbc5c', {shadow: 7});
  own('M-56 -110C-20 -122 20 -122 56 -110C64 -180 40 -220 0 -236C-40 -220 -64 -180 -56 -110Z', '#b8ccfc', {shadow: 9});
}

function head(own, {isEvolved, isHurt}) {
  own(
    many(5, (i) => circle(-78 + i * 42, -76 - Math.sin((i * Math.PI) / 4) * 34, 36)),
    HAIR,
    {shadow: 7},
  );
  own('M-84 -40C-80 -90 88 -92 96 -40C104 30 76 80 14 84C-56 80 -92 30 -84 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-50, 16, 82, 12]);
  beard(
    own,
    'M-84 10C-50 40 -20 20 16 16C50 18 80 36 102 4C110 80 70 120 14 146C-50 120 -90 80 -84 10Z',
    HAIR,
    [14, 0],
    7,
  );
  person.mouth(own, {at: [24, 62], size: 0.9, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-26, -26, 56, -30], r: [32, 29], anger: isEvolved ? 0 : 0.8, brow: '#b43c0c'}, {isHurt});
  person.nose(own, [26, 10], [27, 21]);
  own('M-78 -68C-74 -130 80 -136 88 -74Z', HAT, {shadow: 6});
  own(line([-80, -70, 0, -86, 88, -76], 26, 28, 26), '#14bc84', {shadow: 4});
  own(line([-128, -50, 0, -72, 136, -58], 22, 30, 22), HAT, {shadow: 7});
}

function mound(own, isEvolved) {
  own('M-210 240C-216 180 -160 150 -110 160C-80 110 -10 110 20 140C70 106 130 120 150 160C200 160 222 200 214 240Z', EARTH, {shadow: 10}); // prettier-ignore
  if (!isEvolved) return;
  const blades = many(10, (i) => `M${-206 + i * 41} 242L${-190 + i * 41} 176L${-160 + i * 41} 242Z`);
  own(blades, '#3cc454', {shadow: 6});
}

const LIGHT = blend(SHIRT, '#ffffff', 0.14);
const FAR_SHIRT = blend(SHIRT, '#1c0848', 0.3);

const shirt = (own) => {
  own('M-80 50C-50 20 60 20 84 50L110 200H-100Z', SHIRT, {shadow: 9});
};
function coolWisp(own, how) {
  wisp(own, {kind: how.strikes ? 'laughs' : 'smirks', anger: null}, how);
  if (how.isHurt) return;
  own(line([-76, -14, 90, -16], 12, 12), INK, flat);
  for (const x of [-30, 44]) own(`M${x - 38} -20H${x + 38}C${x + 36} 26 ${x - 32} 26 ${x - 38} -20Z`, INK, {shadow: 4});
}

/** The shovel comes down. Evolved, it throws the wisp. */
function striking(all, how) {
  const cut = all.in({at: [-80, 14], size: 0.94});
  const own = cut.in({at: [0, 10], turn: 0.4});
  shirt(own);
  head(own.in({at: [0, -64], turn: -0.16, size: 1.06}), how);
  if (how.isEvolved) coolWisp(cut.in({at: [290, -60], size: 0.9, turn: 0.2}), how);
  shovel(cut.in({at: [150, 60], turn: how.isEvolved ? 1.3 : 1.75, size: 1.1}));
  arm(cut, [70, 90, 110, 130, 170, 80], {sleeve: FAR_SHIRT, skin: SKIN});
  arm(cut, [-30, 90, 0, 150, 84, 76], {sleeve: LIGHT, skin: SKIN, wide: 54});
  mound(cut.in({at: [-40, 0]}), how.isEvolved);
}

/** He is pulled out of the ground like a carrot. */
function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: '#3c6cf4', shoe: EARTH}, how);
  shovel(own.in({at: [-160, 30], turn: -1.1}));
  arm(own, [-60, 70, -110, 90, -150, 40], {sleeve: FAR_SHIRT, skin: SKIN});
  shirt(own.in({size: 0.94}));
  if (how.isEvolved) coolWisp(own.in({at: [-130, -110], size: 0.8, turn: -0.6}), how);
  head(own.in({at: [0, -64], size: 1.06}), how);
  arm(own, [60, 70, 150, 50, 180, -30], {sleeve: LIGHT, skin: SKIN, wide: 54, open: true});
}

export default fighter((own, how) => {
  if (how.strikes) return striking(own, how);
  if (how.isHurt) return falling(own, how);
  const {isEvolved} = how;
  const by = isEvolved ? -50 : 0;
  shovel(own.in({at: [by - 136, isEvolved ? -4 : -30], turn: isEvolved ? -0.1 : -0.28}));
  limb(own, [by - 50, 70, by - 130, 70, by - 140, 0], [58, 52, 44], FAR_SHIRT);
  fist(own, {at: [by - 144, -26], turn: isEvolved ? -0.1 : -0.28, skin: SKIN, size: 1.06}); // around the handle
  shirt(own.in({at: [by, 0]}));
  head(own.in({at: [by, -64], turn: 0.06, size: 1.06}), how);
  if (isEvolved) coolWisp(own.in({at: [132, 60], size: 0.92, turn: 0.08}), how);
  else {
    limb(own, [64, 80, 120, 120, 160, 70], [56, 52, 44], LIGHT);
    fist(own, {at: [172, 52], turn: -0.8, skin: SKIN, size: 1.1});
  }
  mound(own, isEvolved);
  if (!isEvolved) own(circle(-120, 180, 20) + circle(80, 186, 26), blend(EARTH, '#ffd0a0', 0.4), {shadow: 4});
});
