// Matriarch of Lights: no further, she says, in the coat of a captain, and a grandchild hides behind her. Evolved, she conducts
// the choir of her grandchildren.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, star} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {candle} from '../things.mjs';
import {cheeringChild} from './child.mjs';

const SKIN = '#b06c48';
const person = faceOf(SKIN);
const RED = '#d82c48';
const WHITE = '#fffaf2';
const GREEN = '#22a860';

/** Her grandchildren have her skin, and caps in the colours of her crown. */
const CHILDREN = [
  {skin: '#b87450', cap: '#ff4c5c'},
  {skin: '#a4603c', cap: '#2cb868'},
];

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

/** A captain's coat with golden buttons, and a sash. */
const coat = (own) => {
  own('M-90 20C-50 -10 60 -10 96 20C126 80 134 150 126 206C60 220 -70 220 -120 206C-130 150 -124 80 -90 20Z', RED, {shadow: 11}); // prettier-ignore
  own('M-40 16H54L44 206H-30Z', WHITE, {shadow: 5});
  own('M-92 26L-56 10L100 150L112 196Z', GREEN, {shadow: 5});
  for (const y of [64, 112, 160]) own(circle(-56, y + 12, 12) + circle(74, y - 20, 12), GOLD, {shadow: 3});
};
/** Golden fringes on her shoulders */
const epaulettes = (own) => {
  for (const side of [-1, 1]) {
    const put = own.in({at: [4 + side * 92, 40], flip: side});
    put('M-34 -8L-30 30L-16 22L-4 34L10 24L22 34L36 22L38 -4Z', '#e8901c', {shadow: 4});
    put(circle(2, -4, 40, 19), GOLD, {shadow: 5});
  }
};
/** A conductor's baton, whose tip shines. It is held at 0, 0. */
const baton = (own) => {
  own(line([0, 50, 0, -120], 13, 9), WHITE, {shadow: 4});
  own(star(0, -126, 34, 14, 5), '#ffe45a', {shadow: 4});
};

function wards(cut, how) {
  const own = cut.in({at: [-6, 0], turn: 0.05});
  cheeringChild(own.in({at: [-150, 120], size: 0.66, turn: -0.12}), {...CHILDREN[0], look: [0.8, -0.2]});
  boot(own, {at: [-74, 240], tone: '#7a3040'});
  boot(own, {at: [40, 240], tone: '#944050'});
  coat(own);
  limb(own, [-90, 54, -150, 90, -92, 134], [60, 54, 44], blend(RED, '#ffffff', 0.1));
  fist(own, {at: [-78, 136], turn: 0.3, skin: SKIN});
  limb(own, [90, 56, 150, 80, 176, 30], [60, 54, 44], blend(RED, '#ffffff', 0.12));
  epaulettes(own);
  head(own.in({at: [0, -72], turn: 0.08}), how);
  palm(own, {at: [188, 6], turn: 0.25, skin: SKIN, size: 1.35});
}

function conducts(own, how) {
  boot(own, {at: [-64, 240], tone: '#7a3040'});
  boot(own, {at: [36, 240], tone: '#944050'});
  const sleeves = {sleeve: blend(RED, '#ffffff', 0.1), skin: SKIN, wide: 58};
  coat(own);
  baton(own.in({at: [206, -60], turn: 0.2}));
  arm(own, [-86, 50, -170, 50, -196, -20], {...sleeves, open: true});
  arm(own, [90, 50, 176, 50, 196, -30], {...sleeves, holds: 0.2});
  epaulettes(own);
  head(own.in({at: [0, -68], turn: 0.04}), how);
  cheeringChild(own.in({at: [-150, 124], size: 0.66}), CHILDREN[0]);
  cheeringChild(own.in({at: [160, 124], size: 0.66}), {...CHILDREN[1], kind: 'roars'});
}

/** Her crown of candles is a ram. Evolved, her grandchildren cheer behind her. */
function striking(cut, how) {
  const own = bodyOnLegs(cut.in({at: [30, 0]}), {tone: WHITE, shoe: '#944050'}, how);
  const sleeves = {sleeve: blend(RED, '#1c0840', 0.25), skin: SKIN, wide: 60};
  if (how.isEvolved) {
    cheeringChild(own.in({at: [-100, -70], size: 0.64, turn: -0.3}), CHILDREN[0], how);
    cheeringChild(own.in({at: [-180, 50], size: 0.64, turn: -0.3}), CHILDREN[1], how);
  } else arm(own, [-50, 50, -130, 10, -190, 30], {...sleeves, open: true});
  coat(own.in({size: 0.8, at: [0, 20]}));
  epaulettes(own.in({size: 0.8, at: [0, 20]}));
  head(own.in({at: [90, -50], turn: how.isEvolved ? 0.5 : 0.8}), how);
  arm(own, [-50, 70, 0, 130, 110, 112], {...sleeves, sleeve: blend(RED, '#ffffff', 0.1)});
}

/** All candles are out. */
function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: WHITE, shoe: '#944050'}, how);
  const sleeves = {sleeve: blend(RED, '#ffffff', 0.1), skin: SKIN, wide: 60, open: true};
  cheeringChild(own.in({at: [-176, 50], size: 0.64, turn: -0.2}), CHILDREN[0], how);
  coat(own.in({size: 0.86, at: [0, 14]}));
  arm(own, [-80, 60, -130, 110, -110, 170], sleeves);
  arm(own, [80, 60, 160, 60, 190, -10], sleeves);
  epaulettes(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [0, -72]}), how);
}

export default fighter((own, how) => {
  if (how.strikes) striking(own, how);
  else if (how.isHurt) falling(own, how);
  else if (how.isEvolved) conducts(own, how);
  else wards(own, how);
});
