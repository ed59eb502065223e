// Keeper of the Far Shore: she is going to hug the opponent, and nobody can stop her. Evolved, she has caught two.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, INK, line, many, of} from '../kit.mjs';
import {arm, boot, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {childsHead} from './child.mjs';
import {wing} from './lights.mjs';

const SKIN = '#9c5c38';
const person = faceOf(SKIN);
const HAIR = '#6a3428';
const WHITE = '#fbf6ff';
const BLUE = '#48a0f0';
const FEATHERS = '#ffc4e4';

function head(own, {isHurt}) {
  of(own, 'hair');
  own(
    many(13, (i) => circle(Math.cos(i * 0.483) * 100, -30 + Math.sin(i * 0.483) * 84, 42)) + circle(0, -30, 108, 92),
    HAIR,
    {shadow: 10},
  );
  of(own, 'paper');
  const halo = isHurt ? {at: [-60, -20], turn: -0.5} : {};
  own(circle(10, -118, 78, 26) + circle(10, -118, -52, 11), '#ffd23c', {shadow: 6, holes: true, ...halo});
  of(own, 'skin');
  own('M-78 -36C-50 -72 74 -76 92 -36C110 20 96 84 28 94C-40 92 -92 40 -78 -36Z', SKIN, {shadow: 8});
  person.cheeks(own, [-46, 30, 88, 26], 26);
  person.mouth(own, {at: [30, 52], size: 0.94, kind: 'laughs'}, {isHurt});
  if (isHurt) person.eyes(own, {at: [-20, -10, 64, -14], r: [34, 31], anger: null}, {isHurt});
  else own(line([-54, 2, -22, -28, 10, 0], 9, 16, 9) + line([36, -2, 66, -32, 94, -6], 9, 16, 9), INK, flat);
  person.nose(own, [30, 12], [21, 17]);
}

const dress = (own) => {
  of(own, 'paper');
  own('M-70 20C-30 0 50 0 74 20C96 80 120 140 110 186C40 206 -50 206 -110 186C-110 140 -90 80 -70 20Z', WHITE, {shadow: 11}); // prettier-ignore
  own('M-16 8C0 2 30 2 44 8C64 70 74 140 70 196C40 202 10 202 -24 200C-30 140 -30 70 -16 8Z', BLUE, {shadow: 5});
};

const SLEEVE = {sleeve: WHITE, skin: SKIN, wide: 56};
const FAR = {...SLEEVE, sleeve: blend(WHITE, '#a890e0', 0.25)};

/** Her hug is like a trap. Evolved, two children look on from behind her. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: SKIN, shoe: '#d88c4c'}, how);
  wing(own.in({at: [-50, 40], turn: 0.7, size: 1.1}), FEATHERS);
  wing(own.in({at: [-30, 60], turn: -0.2, size: 1.1}), FEATHERS);
  if (how.isEvolved) {
    childsHead(own.in({at: [-130, 20], size: 0.74, turn: -0.3}), {skin: '#8a5038', cap: '#3cb070'}, how);
    childsHead(own.in({at: [-120, 130], size: 0.74, turn: -0.2}), {skin: '#ffc8a4', cap: '#f0503c'}, how);
  }
  arm(own, [50, 30, 130, -80, 210, -100], {...FAR, open: true, size: 1.6});
  dress(own.in({size: 0.9, at: [0, 10]}));
  head(own.in({at: [0, -82]}), how);
  arm(own, [-40, 70, 60, 130, 190, 50], {...SLEEVE, open: true, size: 1.6});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: SKIN, shoe: '#d88c4c'}, how);
  wing(own.in({at: [-40, 60], turn: -0.6}), FEATHERS);
  wing(own.in({at: [50, 40], flip: -1, turn: -0.2}), FEATHERS);
  arm(own, [-50, 50, -130, 80, -190, 50], {...FAR, open: true});
  dress(own.in({size: 0.9, at: [0, 10]}));
  head(own.in({at: [0, -82]}), how);
  arm(own, [60, 60, 150, 60, 180, -10], {...SLEEVE, open: true});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  const own = cut.in(isEvolved ? {at: [0, 0]} : {at: [-20, 0], turn: 0.1});
  wing(own.in({at: [-50, 50], turn: 0.1, size: 1.05}), FEATHERS);
  if (isEvolved) wing(own.in({at: [60, 50], flip: -1, turn: -0.1, size: 1.05}), FEATHERS);
  limb(own, [-30, 170, -70, 184, isEvolved ? -60 : -110, isEvolved ? 212 : 190], [48, 42, 36], SKIN, 'skin');
  boot(own, isEvolved ? {at: [-66, 240], tone: '#c87a3c'} : {at: [-124, 216], turn: 0.6, tone: '#c87a3c'});
  limb(own, [34, 170, 54, 190, 50, 212], [48, 42, 36], SKIN, 'skin');
  boot(own, {at: [46, 240], tone: '#d88c4c'});
  if (!isEvolved) {
    limb(own, [60, 40, 130, 0, 170, -40], [54, 50, 42], FAR.sleeve);
    palm(own, {at: [182, -56], turn: 0.5, skin: SKIN, size: 1.15});
    dress(own);
    head(own.in({at: [0, -82], turn: 0.04}), how);
    limb(own, [-50, 60, 30, 110, 130, 90], [56, 52, 44], WHITE);
    palm(own, {at: [158, 84], turn: 1.2, skin: SKIN, size: 1.15});
    return;
  }
  dress(own);
  head(own.in({at: [0, -90], turn: 0.04}), how);
  childsHead(own.in({at: [-54, 76], size: 0.74, turn: 0.16}), {skin: '#8a5038', cap: '#3cb070'});
  childsHead(own.in({at: [62, 76], size: 0.74, turn: -0.12}), {skin: '#ffc8a4', cap: '#f0503c'});
  limb(own, [-76, 40, -144, 90, -110, 172, -40, 182], [56, 54, 50, 44], WHITE);
  limb(own, [80, 40, 150, 90, 116, 172, 50, 182], [56, 54, 50, 44], WHITE);
  palm(own, {at: [-22, 180], turn: 1.5, skin: SKIN});
  palm(own, {at: [40, 184], turn: -1.5, flip: -1, skin: SKIN});
});
