// Lantern Guardian: it slams its door in the opponent's face. Evolved, a child cheers on its shoulder.
import {bodyOnLegs} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, rect} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {cheeringChild} from './child.mjs';

const BRONZE = '#d0a040';
const COPPER = '#f07a2c';
const MOSS = '#3cb054';
const WOOD = '#c8503c';
const IRON = '#4a4290';

/** Its head is a lantern, and the flame in it has a face. */
function lantern(own, {isEvolved, isHurt}) {
  own(circle(4, -176, 30) + circle(4, -176, -14), COPPER, {shadow: 6, holes: true});
  own('M-100 -90L-84 90H92L108 -90Z', '#ffd23c', {shadow: 9});
  own('M10 -92C50 -60 94 -30 90 30C80 90 -60 90 -76 30C-80 -30 -20 -50 10 -92Z', '#fff6c0', flat);
  mouth(own, {at: [26, 50], size: 0.72, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(
    own,
    {kind: 'lamp', at: [-24, -18, 62, -22], r: [37, 34], anger: isEvolved ? 0.3 : 1, brow: '#c8501c', iris: '#ffb02c'},
    {isHurt},
  );
  own(line([-104, -90, -88, 90], 20, 20) + line([112, -90, 96, 90], 20, 20), COPPER, {shadow: 5});
  own('M-124 -84C-90 -130 -50 -150 4 -152C60 -150 100 -130 134 -84C60 -70 -50 -70 -124 -84Z', COPPER, {shadow: 9});
  own(line([-100, 92, 108, 92], 34, 34), COPPER, {shadow: 8});
}

function door(own) {
  own('M-84 140V-90C-80 -150 80 -150 84 -90V140Z', IRON, {shadow: 11});
  own('M-66 124V-84C-60 -128 60 -128 66 -84V124Z', WOOD, {shadow: 5});
  own(line([-22, -114, -22, 120], 6, 6) + line([24, -114, 24, 120], 6, 6), blend(WOOD, INK, 0.5), flat);
  own(rect(-76, -40, 152, 26, 6) + rect(-76, 70, 152, 26, 6), IRON, {shadow: 5});
  own(circle(44, 26, 17), GOLD, {shadow: 6});
}

const body = (own) => {
  own('M-130 10C-80 -30 90 -30 136 10C160 90 140 160 110 206C40 222 -50 222 -110 206C-140 160 -156 90 -130 10Z', BRONZE, {shadow: 12}); // prettier-ignore
  own(circle(-118, 26, 56, 38) + circle(124, 24, 56, 38), MOSS, {shadow: 9});
};

const LIGHT = blend(BRONZE, '#ffffff', 0.1);

/** The door slams, or falls on its owner. Evolved, the child cheers behind it. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: BRONZE, shoe: '#a45a48', wide: 70, size: 1.1}, how);
  const far = {sleeve: blend(BRONZE, '#5a2048', 0.3), skin: BRONZE, wide: 80, size: 1.3};
  const near = {...far, sleeve: LIGHT};
  const child = (place) => cheeringChild(own.in({size: 0.72, ...place}), {cap: '#2fa8e8', kind: 'roars'}, how);
  if (strikes && isEvolved) child({at: [-130, -70], turn: -0.3});
  arm(own, strikes ? [90, 20, 160, -50, 220, -90] : [-110, 50, -170, 90, -200, 50], far);
  body(own.in({size: 0.84, at: [0, 14]}));
  lantern(own.in({at: [-4, -68], size: 0.94}), how);
  if (!strikes) {
    if (isEvolved) child({at: [-160, -120], turn: -0.6});
    else door(own.in({at: [-30, -220], turn: 1.4, size: 0.8}));
    arm(own, [100, 60, 170, 50, 190, -20], near);
  } else if (isEvolved) arm(own, [-60, 80, 50, 140, 210, 40], {...near, size: 2});
  else {
    door(own.in({at: [250, -10], turn: 0.1, size: 1.25}));
    arm(own, [-70, 80, 20, 130, 120, 60], near);
  }
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({at: [isEvolved ? 0 : -20, 0], turn: isEvolved ? 0 : 0.06});
  boot(own, {at: [-86, 240], tone: '#8a4a3c', size: 1.15});
  boot(own, {at: [40, 240], tone: '#a45a48', size: 1.15});
  body(own);
  if (isEvolved) cheeringChild(own.in({at: [176, -130], size: 0.7, turn: 0.1}), {cap: '#2fa8e8'});
  lantern(own.in({at: [-4, -68], turn: 0.04, size: 0.98}), how);
  limb(own, [-124, 50, -196, 90, isEvolved ? -196 : -160, isEvolved ? 10 : 150], [86, 78, 60], LIGHT);
  fist(own, {at: isEvolved ? [-198, -14] : [-160, 166], turn: isEvolved ? -1.6 : 1, skin: BRONZE, size: 1.3});
  if (isEvolved) {
    limb(own, [126, 50, 196, 90, 190, 50], [86, 78, 60], LIGHT);
    fist(own, {at: [182, 30], turn: -1.9, skin: BRONZE, size: 1.3});
    return;
  }
  limb(own, [120, 50, 160, 90, 180, 90], [86, 78, 60], LIGHT);
  door(own.in({at: [184, 92], turn: 0.06, size: 1.04}));
  fist(own, {at: [112, 106], turn: 0.1, skin: BRONZE, size: 1.2});
});
