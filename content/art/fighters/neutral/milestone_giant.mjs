// Milestone Giant: he lifts his foot, and will put it down where the opponent is. Evolved, a traveller on his head shows
// him the way.
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, of} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';

const STONE = '#c4c0e8';
const DARK = blend(STONE, '#3a2070', 0.34);
const MOSS = '#4cd038';

function foot(own, tone) {
  of(own, 'paper');
  own('M-62 -50C-40 -84 44 -84 66 -50C112 -44 126 -20 120 6H-66C-78 -14 -76 -36 -62 -50Z', tone, {shadow: 10});
}

function traveller(own, how) {
  limb(own, [24, 20, 70, 10, 104, -16], [30, 28, 26], '#e8383c');
  of(own, 'paper');
  own('M-50 60C-56 -20 56 -20 54 60Z', '#e8383c', {shadow: 8});
  of(own, 'skin');
  own(circle(6, -36, 50, 46), '#ffc090', {shadow: 7});
  mouth(own, {at: [16, -12], size: 0.34}, how);
  eyes(own, {at: [[-8, -40], [28, -42]], r: [16, 15], anger: null}, how); // prettier-ignore
  of(own, 'paper');
  own('M-50 -48C-56 -114 58 -122 60 -54C26 -68 -16 -64 -50 -48Z', '#2f72e0', {shadow: 6});
}

function face(own, {isEvolved, strikes, isHurt}) {
  cheeks(own, [[-84, 6], [118, 2]], 26); // prettier-ignore
  mouth(
    own,
    {at: [36, 52], size: isEvolved ? 1.1 : 0.9, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  eyes(own, {at: [[-44, -56], [82, -60]], r: [46, 42], lids: isEvolved || strikes ? 0 : 0.34, skin: DARK, anger: 0.5, brow: MOSS, iris: '#2f72e0'}, {isHurt}); // prettier-ignore
  of(own, 'skin');
  own('M10 -56C24 -62 40 -56 42 -44L66 4C64 28 8 28 4 6Z', blend(STONE, '#ffffff', 0.4), {shadow: 7});
}

/**
 * How he leans, the foot on which he stands, his other leg with its foot, both arms, how far their fists are turned, and
 * how large the front one is.
 */
const POSES = {
  stands: {lean: {turn: -0.06}, stand: [-66, 200], leg: [110, 120, 134, 156], foot: {at: [142, 206], turn: -0.42}, rear: [-176, 30, -180, 110, 1.5], front: [184, 10, 190, -40, -1.2], size: 1.4}, // prettier-ignore
  shows: {lean: {turn: -0.06}, stand: [-66, 200], leg: [110, 120, 134, 156], foot: {at: [142, 206], turn: -0.42}, rear: [-176, 30, -180, -60, -1.5], front: [184, 10, 190, -40, -1.2], size: 1.4}, // prettier-ignore
  stamps: {lean: {at: [-70, -10], turn: 0.2}, stand: [-150, 196], leg: [60, 130, 90, 150], foot: {at: [110, 236], size: 1.7}, rear: [-220, 0, -250, -80, -1.8], front: [160, -20, 200, -90, -1.2], size: 1.5}, // prettier-ignore
  punches: {lean: {at: [-70, -10], turn: 0.2}, stand: [-170, 196], leg: [20, 160, 10, 180], foot: {at: [0, 236]}, rear: [-220, 0, -250, -80, -1.8], front: [110, 40, 170, 50, 0.1], size: 2.8}, // prettier-ignore
  falls: {lean: {}, stand: [60, 200], leg: [130, 140, 170, 130], foot: {at: [210, 130], turn: -1.3}, rear: [-180, 0, -210, -80, -1.8], front: [190, -10, 210, -80, -1.2], size: 1.4}, // prettier-ignore
};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const pose = isHurt ? 'falls' : strikes ? (isEvolved ? 'punches' : 'stamps') : isEvolved ? 'shows' : 'stands';
  const {lean, stand, leg, foot: place, rear, front, size} = POSES[pose];
  const cut = isEvolved ? all.in({at: [0, 40], size: 0.84}) : all;
  const arm = (shoulder, [x, y, u, v, turn], tone, large) => {
    limb(cut, [...shoulder, x, y, u, v], [72, 68, 64], tone, 'paper');
    fist(cut, {
      at: [u + (Math.cos(turn) * 30 * large) / 1.4, v + (Math.sin(turn) * 30 * large) / 1.4],
      turn,
      skin: tone,
      size: large,
    });
  };
  limb(cut, [-60, 140, ...stand], [96, 90], DARK, 'paper');
  foot(cut.in({at: [stand[0] - 10, stand[1] + 34], turn: isHurt ? -0.9 : 0}), DARK);
  arm([-110, 30], rear, DARK, 1.4);
  const own = cut.in(lean);
  of(own, 'paper');
  own('M-140 150C-152 60 -154 -40 -144 -120C-134 -200 -70 -226 10 -226C90 -226 144 -190 150 -110C156 -20 154 60 144 150C60 176 -60 176 -140 150Z', STONE, {shadow: 14}); // prettier-ignore
  face(own, how);
  of(own, 'paper');
  own('M-150 -130C-160 -226 -70 -250 10 -250C100 -250 164 -210 156 -126C130 -110 116 -146 86 -150C60 -152 50 -128 20 -130C-10 -132 -14 -156 -50 -154C-90 -152 -106 -112 -150 -130Z', MOSS, {...(isHurt ? {at: [-30, -40], turn: -0.25} : {}), shadow: 9}); // prettier-ignore
  limb(cut, [50, 150, ...leg], [96, 96, 84], STONE, 'paper');
  foot(cut.in(place), STONE);
  arm(strikes ? [60, 20] : [126, 20], front, STONE, size);
  if (isEvolved)
    traveller(own.in(isHurt ? {at: [-60, -320], turn: -0.5} : {at: [0, -290], turn: strikes ? 0.3 : 0}), how);
});
