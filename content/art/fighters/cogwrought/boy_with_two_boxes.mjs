// Boy with Two Boxes: the opponent may choose which box hits them. Evolved, he wears both as armour.
import {fighter} from '../kit.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {cheeks, eyes, GOLD, limb, mouth, nose, of, rect, star} from '../parts.mjs';
import {BRICK, clothHead, cog, TEAL} from './things.mjs';

const SKIN = '#b8683c';
const HAIR = '#3c1c34';
const SHIRT = '#fff0d4';
const RED = '#f03c34';
const ORANGE = '#ff8a2c';

/** The front of a box with a rim. Its middle is at 0, 0. */
function box(own, [wide, high], tone) {
  of(own, 'paper');
  own(rect(-wide / 2, -high / 2, wide, high, 8), tone, {shadow: 12});
  own(rect(-wide / 2 - 8, -high / 2 - 6, wide + 16, 26, 8), GOLD, {shadow: 6});
}

function head(own, {isEvolved, isHurt}) {
  of(own, 'hair');
  own('M-108 30C-130 -60 -80 -100 4 -100C90 -100 134 -60 114 30Z', HAIR, {shadow: 8});
  of(own, 'skin');
  own('M-92 -40C-70 -70 80 -74 102 -40C112 40 74 92 8 92C-60 92 -100 40 -92 -40Z', SKIN, {shadow: 9});
  cheeks(own, [[-56, 38], [80, 34]], 24); // prettier-ignore
  mouth(own, {at: [20, 56], size: 0.86, kind: isEvolved ? 'roars' : 'laughs'}, {isHurt});
  eyes(own, {at: [[-32, -8], [58, -12]], r: [38, 35], anger: isEvolved ? 0.8 : 0.3, brow: HAIR, look: isEvolved ? undefined : [0.8, 0.3]}, {isHurt}); // prettier-ignore
  nose(own, [18, 20], [16, 13], SKIN);
}

function cap(own) {
  of(own, 'paper');
  own('M-108 -44C-110 -150 110 -156 112 -50C60 -76 -50 -74 -108 -44Z', RED, {shadow: 9});
  limb(own, [10, -64, 90, -66, 158, -44], [30, 34, 24], '#b81c3c', 'paper');
}

export default fighter((cut, how) => {
  const arms = {sleeve: SHIRT, skin: SKIN, wide: 44, size: 1.1};
  const legs = {tone: '#2f62d8', shoe: RED, wide: 50};
  leg(cut, [-36, 150, -46, 190], legs);
  leg(cut, [36, 150, 46, 190], legs);
  if (how.isEvolved) {
    arm(cut, [-90, 90, -160, 90, -166, 20], arms);
    box(cut.in({at: [0, 112]}), [210, 140], ORANGE);
    of(cut, 'paper');
    cut(star(0, 124, 46, 20, 5), '#fff0d4', {shadow: 6});
    head(cut.in({at: [0, -40]}), how);
    cog(cut.in({at: [4, -186], size: 0.6}), {}, how);
    box(cut.in({at: [4, -122]}), [190, 76], TEAL);
    arm(cut, [90, 90, 160, 90, 170, 20], arms);
    return;
  }
  of(cut, 'paper');
  cut('M-64 -20C-80 80 -76 150 -70 170H72C80 150 82 80 68 -20Z', BRICK, {shadow: 11});
  const face = cut.in({at: [-10, -92], turn: -0.06});
  head(face, how);
  cap(face);
  cog(cut.in({at: [-134, 70], turn: -0.2, size: 0.6}), {}, how);
  box(cut.in({at: [-134, 140], turn: -0.06}), [130, 106], TEAL);
  clothHead(cut.in({at: [128, 54], size: 0.62}), {}, how);
  box(cut.in({at: [128, 136], turn: 0.04}), [176, 124], ORANGE);
  arm(cut, [-60, 60, -60, 150, -96, 150], {...arms, flip: -1});
  arm(cut, [60, 60, 20, 150, 56, 160], arms);
});
