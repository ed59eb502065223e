// Milestone Giant: he lifts his foot, and will put it down where the opponent is. Evolved, a traveller on his head shows
// him the way.
import {fighter} from '../kit.mjs';
import {blend, cheeks, circle, eyes, fist, limb, mouth, of} from '../parts.mjs';

const STONE = '#c4c0e8';
const DARK = blend(STONE, '#3a2070', 0.34);
const MOSS = '#4cd038';

function foot(own, tone) {
  of(own, 'paper');
  own('M-62 -50C-40 -84 44 -84 66 -50C112 -44 126 -20 120 6H-66C-78 -14 -76 -36 -62 -50Z', tone, {shadow: 10});
}

function traveller(own) {
  limb(own, [24, 20, 70, 10, 104, -16], [30, 28, 26], '#e8383c');
  of(own, 'paper');
  own('M-50 60C-56 -20 56 -20 54 60Z', '#e8383c', {shadow: 8});
  of(own, 'skin');
  own(circle(6, -36, 50, 46), '#ffc090', {shadow: 7});
  mouth(own, {at: [16, -12], size: 0.34});
  eyes(own, {at: [[-8, -40], [28, -42]], r: [16, 15], anger: null}); // prettier-ignore
  of(own, 'paper');
  own('M-50 -48C-56 -114 58 -122 60 -54C26 -68 -16 -64 -50 -48Z', '#2f72e0', {shadow: 6});
}

function face(own, {isEvolved, isHurt}) {
  cheeks(own, [[-84, 6], [118, 2]], 26); // prettier-ignore
  mouth(own, {at: [36, 52], size: isEvolved ? 1.1 : 0.9, kind: isEvolved ? 'laughs' : 'grits'}, {isHurt});
  eyes(own, {at: [[-44, -56], [82, -60]], r: [46, 42], lids: isEvolved ? 0 : 0.34, skin: DARK, anger: 0.5, brow: MOSS, iris: '#2f72e0'}, {isHurt}); // prettier-ignore
  of(own, 'skin');
  own('M10 -56C24 -62 40 -56 42 -44L66 4C64 28 8 28 4 6Z', blend(STONE, '#ffffff', 0.4), {shadow: 7});
}

export default fighter((all, how) => {
  const {isEvolved} = how;
  const cut = isEvolved ? all.in({at: [0, 40], size: 0.84}) : all;
  limb(cut, [-60, 140, -66, 200], [96, 90], DARK, 'paper');
  foot(cut.in({at: [-76, 234]}), DARK);
  const hand = isEvolved ? -60 : 110;
  limb(cut, [-110, 30, -176, 30, -180, hand], [72, 68, 64], DARK, 'paper');
  fist(cut, {at: [-180, hand + (isEvolved ? -30 : 20)], turn: isEvolved ? -1.5 : 1.5, skin: DARK, size: 1.4});
  const own = cut.in({turn: -0.06});
  of(own, 'paper');
  own('M-140 150C-152 60 -154 -40 -144 -120C-134 -200 -70 -226 10 -226C90 -226 144 -190 150 -110C156 -20 154 60 144 150C60 176 -60 176 -140 150Z', STONE, {shadow: 14}); // prettier-ignore
  face(own, how);
  of(own, 'paper');
  own('M-150 -130C-160 -226 -70 -250 10 -250C100 -250 164 -210 156 -126C130 -110 116 -146 86 -150C60 -152 50 -128 20 -130C-10 -132 -14 -156 -50 -154C-90 -152 -106 -112 -150 -130Z', MOSS, {shadow: 9}); // prettier-ignore
  limb(cut, [50, 150, 110, 120, 134, 156], [96, 96, 84], STONE, 'paper');
  foot(cut.in({at: [142, 206], turn: -0.42}), STONE);
  limb(cut, [126, 20, 184, 10, 190, -40], [72, 68, 64], STONE, 'paper');
  fist(cut, {at: [194, -76], turn: -1.2, skin: STONE, size: 1.4});
  if (isEvolved) traveller(cut.in({at: [0, -290]}));
});
