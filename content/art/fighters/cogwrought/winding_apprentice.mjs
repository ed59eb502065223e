// Winding Apprentice: she is about to wind up the opponent. Evolved, she is so tall that she has wound up the moon.
import {fighter} from '../kit.mjs';
import {brush, cheeks, circle, drowsyLids, eyes, GOLD, limb, line, mouth, nose, of} from '../more_parts.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {BRICK, key, TEAL} from './things.mjs';

const SKIN = '#ffc8a0';
const HAIR = '#9a50f0';
const BLUE = '#2f62d8';
const WHITE = '#ffffff';

function goggles(own) {
  limb(own, [-100, -50, 0, -84, 108, -54], [26, 28, 26], '#6a2c40', 'paper');
  of(own, 'paper');
  for (const x of [-34, 54]) {
    own(circle(x, -84, 38), GOLD, {shadow: 8});
    own(circle(x, -84, 24), '#7af0f4', {shadow: 3});
  }
}

function head(own, {isEvolved, isHurt}) {
  for (const side of [-1, 1]) limb(own, [4 + side * 92, -20, 4 + side * 134, 40, 4 + side * 122, 110], [50, 54, 30], HAIR, 'hair'); // prettier-ignore
  of(own, 'hair');
  own(circle(2, -22, 116, 104), HAIR, {shadow: 10});
  of(own, 'skin');
  own('M-92 -30C-80 -70 90 -74 102 -30C116 40 76 92 8 92C-62 92 -104 42 -92 -30Z', SKIN, {shadow: 9});
  cheeks(own, [[-58, 40], [82, 36]], 24); // prettier-ignore
  mouth(own, {at: [20, 56], size: 0.86, kind: isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  eyes(own, {at: [[-32, -8], [58, -12]], r: [38, 35], lids: isEvolved ? 0 : 0.3, skin: '#e89080', anger: isEvolved ? 0.2 : 0.6, brow: '#6a2cb0', iris: TEAL}, {isHurt}); // prettier-ignore
  nose(own, [18, 20], [15, 12], SKIN);
  goggles(own);
}

/** It is asleep, and has a key in its back. */
function moon(own) {
  key(own.in({at: [40, -50], turn: 0.7, size: 0.8}), 70);
  of(own, 'paper');
  own(circle(0, 0, 92), '#ffe45c', {shadow: 12});
  const face = {at: [[-28, -10], [36, -12]], r: [24, 22]}; // prettier-ignore
  eyes(own, {...face, anger: null});
  drowsyLids(own, {...face, skin: '#f0b03c', part: 0.56});
  mouth(own, {at: [8, 42], size: 0.5, kind: 'oh'});
}

function body(own) {
  of(own, 'paper');
  own('M-50 0C-90 30 -84 130 -76 172H78C86 130 92 30 56 0Z', WHITE, {shadow: 11});
  own('M-46 10H-22V66H30V10H54L60 90L80 174H-78L-54 90Z', BLUE, {shadow: 7});
  brush(own)(line([-30, 100, -36, 150], 6, 10), '#9cc4ff', 5, 0.6);
}

export default fighter((cut, how) => {
  const arms = {sleeve: WHITE, skin: SKIN, wide: 44, size: 1.1};
  const legs = {tone: BLUE, shoe: BRICK, wide: 50};
  if (how.isEvolved) {
    const own = cut.in({at: [-50, 0]});
    leg(own, [-36, 150, -50, 190], legs);
    leg(own, [36, 150, 50, 190], legs);
    arm(own, [-60, 60, -130, 50, -140, -10], arms);
    body(own);
    head(own.in({at: [0, -86], turn: -0.08}), how);
    arm(own, [56, 70, 60, 150, 110, 180], {...arms, flip: -1});
    moon(own.in({at: [140, 76]}));
    return;
  }
  const own = cut.in({at: [-82, 0]});
  leg(own, [-30, 150, -90, 184], {...legs, turn: 0.3});
  leg(own, [36, 150, 66, 190], legs);
  body(own);
  head(own.in({at: [10, -86], turn: 0.08}), how);
  key(own.in({at: [150, 170], turn: 0.3, size: 1.2}), 160);
  arm(own, [-56, 70, -40, 130, 20, 150], arms);
  arm(own, [56, 60, 100, 120, 140, 100], arms);
});
