// Paper Golem: tiny and brave, it hides from the rain behind its umbrella, not from the opponent. Evolved, the umbrella
// is its sword.
import {cheeks, eyes, mouth} from '../faces.mjs';
import {brush, circle, fighter, flat, GOLD, line, polygon, star, xy} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const WHITE = '#fffdf6';
const FOLD = '#b8ccf4';
const TEAL = '#18b0b8';
const WOOD = '#a8603c';

const sheet = (own, numbers, tone = WHITE, shadow = 8) => own(polygon(xy(numbers)), tone, {shadow: shadow});
const arm = (own, way) => limb(own, way, [46, 40, 44], WHITE);

function head(own, how) {
  const isWild = how.isEvolved || how.strikes;
  sheet(own, [-130, -150, -10, -60, 140, -154, 126, 30, 40, 110, -30, 110, -120, 30], WHITE, 12);
  sheet(own, [-130, -150, -10, -60, -116, -20], FOLD, 0);
  sheet(own, [140, -154, -10, -60, 124, -24], '#dfe8ff', 0);
  sheet(own, [-60, -96, -10, -60, 62, -104, 4, -14], TEAL, 4);
  brush(own)(circle(14, 40, 92, 50), '#ffffff', 24, 0.75);
  cheeks(own, [-66, 46, 98, 42], 20);
  eyes(own, {kind: 'painted', at: [-42, 8, 58, 4], r: [38, 35], anger: 0.8, iris: '#1c5c7c'}, how);
  mouth(own, {at: [16, 66], size: isWild ? 0.76 : 0.6, kind: isWild ? 'laughs' : 'grits'}, how);
}

function body(own) {
  sheet(own, [-70, 170, -10, 170, -14, 240, -84, 240], FOLD);
  sheet(own, [12, 170, 70, 170, 90, 240, 16, 240], FOLD);
  dress(own);
}
function dress(own) {
  sheet(own, [-56, 60, 56, 60, 100, 196, 0, 210, -96, 196], WHITE, 12);
  own(star(-4, 146, 40, 14, 4), TEAL, {shadow: 4});
}

/** The umbrella is open, and its tip points to the right. */
function shield(own) {
  own(line([-130, 0, 40, 0], 17, 17), WOOD, {shadow: 8});
  own(line([60, 0, 108, 0], 19, 10), WOOD, {shadow: 5});
  own('M0 -176C70 -150 96 -70 96 0C96 70 70 150 0 176C20 130 20 100 4 62C22 30 22 -30 4 -62C20 -100 20 -130 0 -176Z', TEAL, {shadow: 12}); // prettier-ignore
  own('M4 -62C30 -60 70 -40 96 0C70 40 30 60 4 62C22 30 22 -30 4 -62Z', '#8af0e8', flat);
}
/** The umbrella is shut, and its tip points to the right. */
function sword(own) {
  own(line([-70, 0, 60, 0], 20, 20) + line([-70, 0, -104, 14, -92, 50], 20, 20, 18), WOOD, {shadow: 8});
  own(line([180, 0, 256, 0], 20, 8), GOLD, {shadow: 5});
  own('M30 0C30 -40 60 -48 90 -44L220 -8V8L90 44C60 48 30 40 30 0Z', TEAL, {shadow: 10});
  own('M34 -20C60 -30 120 -16 220 -4L220 4C120 10 60 12 34 10Z', '#8af0e8', flat);
}

function hides(own, how) {
  body(own);
  arm(own, [-60, 90, -130, 110, -140, 50]);
  head(own.in({at: [-20, -50]}), how);
  shield(own.in({at: [126, 76], turn: -0.12, size: 1.02}));
  arm(own, [40, 96, 60, 140, 26, 98]);
}

function fences(own, how) {
  const he = own.in({at: [-66, 0], turn: 0.1});
  arm(he, [-60, 90, -150, 60, -160, -30]);
  body(he);
  head(he.in({at: [-10, -54]}), how);
  sword(own.in({at: [64, 76], turn: -0.42, size: 0.86}));
  arm(own, [-20, 100, 16, 124, 58, 82]);
}

/** It leaps at the opponent, with the umbrella first. */
function leaps(cut, how) {
  const own = cut.in({at: [-110, -20], turn: 0.34});
  arm(own, [-60, 90, -140, 90, -180, 20]);
  sheet(own, [-80, 160, -20, 190, -90, 260, -150, 236], FOLD);
  sheet(own, [20, 170, 80, 150, 140, 200, 84, 240], FOLD);
  dress(own);
  head(own.in({at: [-10, -50], turn: -0.14}), how);
  if (how.isEvolved) sword(own.in({at: [160, 60], turn: -0.24, size: 1.06}));
  else shield(own.in({at: [230, 26], turn: -0.2, size: 1.1}));
  arm(own, [46, 96, 90, 110, how.isEvolved ? 150 : 130, 62]);
}

function falls(own, how) {
  arm(own, [-60, 90, -140, 90, -190, 10]);
  sheet(own, [-40, 170, 20, 160, 90, 220, 50, 260], FOLD);
  sheet(own, [40, 150, 70, 100, 180, 130, 170, 190], FOLD);
  (how.isEvolved ? sword : shield)(own.in({at: [210, -30], turn: -0.9, size: 0.8}));
  arm(own, [50, 90, 130, 90, 180, 10]);
  dress(own);
  head(own.in({at: [-10, -50]}), how);
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  (isHurt ? falls : strikes ? leaps : isEvolved ? fences : hides)(cut, how);
});
