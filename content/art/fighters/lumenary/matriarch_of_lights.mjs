// Matriarch of Lights: no further, she says, and a child hides behind her. Evolved, she opens her shawl, and all her
// children shout along.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {candle} from '../things.mjs';
import {childsHead} from './child.mjs';

const SKIN = '#b06c48';
const person = faceOf(SKIN);
const RED = '#d82c48';
const WHITE = '#fffaf2';
const GREEN = '#22a860';
const SHAWL = '#8a2a90';

/** The child's head is at 0, 0. */
function child(own, looks, how) {
  own('M-46 70C-30 52 34 52 48 70L66 146C30 156 -30 156 -64 146Z', blend(looks.cap ?? '#8a5ad0', '#ffffff', 0.2), {
    shadow: 8,
  });
  childsHead(own, looks, how);
}

function head(own, {isEvolved, isHurt}) {
  own(circle(-4, -96, 50, 40), '#efe8ff', {shadow: 7});
  // white curls on both sides
  for (const [x, y, r] of [[-104, 62, 36], [-122, 14, 42], [-108, -38, 42], [112, 60, 32], [124, 14, 38], [112, -36, 40]]) own(circle(x, y, r), '#efe8ff', {shadow: 6}); // prettier-ignore
  own(circle(0, -14, 106, 94), '#efe8ff', {shadow: 9});
  own('M-84 -30C-50 -76 74 -80 94 -34C116 30 108 96 24 104C-56 102 -106 40 -84 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-52, 42, 92, 38], 15);
  person.mouth(own, {at: [30, 66], size: 0.84, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-20, -6, 66, -10], r: [36, 33], anger: 1, brow: '#efe8ff'}, {isHurt});
  person.nose(own, [32, 26], [30, 24]);
  for (const [x, y] of [[-80, -116], [-27, -138], [38, -140], [95, -120]]) candle(own, {at: [x, y], turn: x * 0.002, wide: 15, tall: 54, isOut: isHurt}); // prettier-ignore
  own(line([-98, -46, -40, -76, 20, -82, 70, -74, 108, -50], 32, 34, 36, 34, 32), GREEN, {shadow: 7});
  own(circle(-50, -70, 13) + circle(14, -82, 13) + circle(76, -70, 13), RED, {shadow: 3});
}

const dress = (own) => {
  own('M-90 20C-50 -10 60 -10 96 20C140 80 150 150 132 206C60 224 -70 224 -126 206C-146 150 -136 80 -90 20Z', RED, {shadow: 11}); // prettier-ignore
};
const chain = (own) => {
  own(line([-58, 34, -20, 64, 36, 64, 74, 34], 13, 13, 13, 13) + circle(8, 78, 19), GOLD, {shadow: 5});
};

function wards(cut, how) {
  const own = cut.in({at: [-6, 0], turn: 0.05});
  child(own.in({at: [-136, 136], size: 0.68, turn: -0.2}), {skin: SKIN, kind: 'oh', look: [0.8, -0.2]});
  boot(own, {at: [-74, 240], tone: '#7a3040'});
  boot(own, {at: [40, 240], tone: '#944050'});
  dress(own);
  limb(own, [-90, 54, -150, 90, -92, 134], [60, 54, 44], blend(RED, '#ffffff', 0.1));
  fist(own, {at: [-78, 136], turn: 0.3, skin: SKIN});
  chain(own);
  head(own.in({at: [0, -72], turn: 0.08}), how);
  limb(own, [90, 56, 150, 80, 176, 30], [60, 54, 44], blend(RED, '#ffffff', 0.12));
  palm(own, {at: [188, 6], turn: 0.25, skin: SKIN, size: 1.35});
}

function shelters(own, how) {
  boot(own, {at: [-74, 240], tone: '#7a3040'});
  boot(own, {at: [40, 240], tone: '#944050'});
  limb(own, [-70, 30, -150, 40, -196, -6], [56, 50, 44], RED);
  limb(own, [70, 30, 150, 40, 200, -10], [56, 50, 44], RED);
  own('M-70 0C-120 40 -170 40 -214 10C-230 90 -220 170 -190 214C-60 236 70 236 190 214C226 170 236 90 218 6C170 40 120 40 76 0Z', SHAWL, {shadow: 12}); // prettier-ignore
  own('M-60 30C-110 66 -150 72 -186 56C-194 110 -190 160 -168 196C-60 212 70 212 168 196C194 160 200 110 190 54C150 72 110 66 66 30Z', '#ffd060', {shadow: 4}); // prettier-ignore
  dress(own.in({size: 0.8, at: [0, 20]}));
  child(own.in({at: [-158, 132], size: 0.74}), {skin: '#f2c49c', cap: '#2fa8e8', kind: 'laughs'});
  child(own.in({at: [166, 132], size: 0.74}), {skin: '#8a5038', cap: '#ff8a2c', kind: 'roars'});
  fist(own, {at: [-200, -20], turn: -1.9, skin: SKIN});
  fist(own, {at: [206, -24], turn: -1.2, skin: SKIN});
  head(own.in({at: [0, -68], turn: 0.04}), how);
}

/** Her crown of candles is a ram. Evolved, her children cheer behind her. */
function striking(cut, how) {
  const own = bodyOnLegs(cut.in({at: [30, 0]}), {tone: WHITE, shoe: '#944050'}, how);
  const sleeves = {sleeve: blend(RED, '#1c0840', 0.25), skin: SKIN, wide: 60};
  if (how.isEvolved) {
    child(own.in({at: [-120, -40], size: 0.72, turn: -0.3}), {skin: '#f2c49c', cap: '#2fa8e8'}, how);
    child(own.in({at: [-170, 70], size: 0.72, turn: -0.3}), {skin: '#c8855c', cap: '#3cc070'}, how);
  } else arm(own, [-50, 50, -130, 10, -190, 30], {...sleeves, open: true});
  dress(own.in({size: 0.8, at: [0, 20]}));
  head(own.in({at: [90, -50], turn: how.isEvolved ? 0.5 : 0.8}), how);
  arm(own, [-60, 70, -100, 130, -170, 140], {...sleeves, sleeve: blend(RED, '#ffffff', 0.1)});
}

/** All candles are out. */
function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: WHITE, shoe: '#944050'}, how);
  const sleeves = {sleeve: blend(RED, '#ffffff', 0.1), skin: SKIN, wide: 60, open: true};
  child(own.in({at: [-170, 60], size: 0.7, turn: -0.4}), {skin: SKIN}, how);
  dress(own.in({size: 0.86, at: [0, 14]}));
  chain(own);
  head(own.in({at: [0, -72]}), how);
  arm(own, [-80, 60, -130, 110, -110, 170], sleeves);
  arm(own, [80, 60, 160, 60, 190, -10], sleeves);
}

export default fighter((own, how) => {
  if (how.strikes) striking(own, how);
  else if (how.isHurt) falling(own, how);
  else if (how.isEvolved) shelters(own, how);
  else wards(own, how);
});
