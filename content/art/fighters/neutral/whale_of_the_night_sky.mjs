// Whale of the Night Sky: it fights in its sleep, and has won so far. Evolved, somebody has woken it.
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, INK, line, star, xy} from '../kit.mjs';

const NIGHT = '#3a5cf0';
const DARK = blend(NIGHT, '#1c0c60', 0.4);
const PALE = '#dce8ff';
const GOLD = '#ffe04a';

function fluke(own) {
  own(line([60, 110, -20, 60, -40, -40, -20, -110], 150, 110, 70, 44), NIGHT, {shadow: 10});
  own('M-20 -90C-60 -90 -110 -120 -120 -180C-70 -180 -30 -160 -14 -130C0 -170 40 -200 90 -200C90 -140 40 -90 -20 -90Z', DARK, {shadow: 10}); // prettier-ignore
}

function spout(own) {
  own(line([0, 0, -6, -60, -60, -90, -80, -50], 34, 40, 40, 20), '#8ae4ff', {shadow: 7});
  own(line([0, 0, 10, -64, 64, -90, 84, -50], 34, 40, 40, 20), '#8ae4ff', {shadow: 7});
}

/** Eyes that are shut in sleep. */
function lashes(own, places) {
  for (const [x, y] of xy(places)) own(line([x - 34, y, x, y + 20, x + 34, y], 6, 15, 6), INK, {shadow: 0});
}

function face(own, jaws, {isEvolved, isHurt}) {
  const at = [10, 0, 130, -6];
  cheeks(own, [-30, 46, 168, 38], 26);
  mouth(own, {...jaws, kind: isEvolved ? 'roars' : 'oh'}, {isHurt});
  if (isEvolved || isHurt) return eyes(own, {at, r: [46, 42], anger: 0.9, brow: GOLD, iris: GOLD}, {isHurt});
  lashes(own, at);
  own(circle(104, 84, 46), '#b4ecff', {shadow: 7}); // a bubble at its nose
  brush(own)(circle(118, 66, 12, 8), '#ffffff', 2, 0.9);
}

/** Its place, and its mouth. Asleep, it falls on somebody. Awake, it bites. */
const POSES = {
  stands: {place: {}, jaws: {at: [76, 70], size: 0.9}},
  strikes: {place: {turn: 0.85}, jaws: {at: [76, 70], size: 0.9}},
  falls: {place: {turn: -0.3, size: 0.94}, jaws: {at: [76, 70], size: 0.9}},
  evolved: {
    stands: {jaws: {at: [76, 70], size: 1.5}},
    strikes: {place: {turn: 0.2, size: 1.08}, jaws: {at: [76, 104], size: 2.4}},
    falls: {jaws: {at: [76, 70], size: 1.5}},
  },
};

export const draw = (all, how) => {
  const {place, jaws} = poseOf(POSES, how);
  const cut = all.in(place);
  fluke(cut.in({at: [-130, -10]}));
  if (how.isEvolved || how.isHurt) spout(cut.in({at: [50, -140]}));
  cut('M-210 70C-200 -60 -90 -150 50 -150C170 -150 240 -70 236 40C230 160 110 226 -30 220C-140 214 -216 160 -210 70Z', NIGHT, {shadow: 14}); // prettier-ignore
  cut('M-170 140C-60 160 -20 80 70 80C150 80 190 40 236 50C226 166 110 226 -30 220C-90 218 -140 190 -170 140Z', PALE, {shadow: 8}); // prettier-ignore
  for (const [x, y, r] of [
    [-110, 30, 34],
    [-30, -80, 28],
    [110, -106, 22],
  ])
    cut(star(x, y, r, r * 0.44, 5), GOLD, {shadow: 5});
  face(cut.in({at: [20, -10]}), jaws, how);
  cut('M-60 110C-20 130 10 170 -10 240C-70 236 -120 190 -120 130C-110 106 -80 100 -60 110Z', DARK, {
    ...(how.isHurt ? {at: [48, 183], turn: 1.4} : {}),
    shadow: 10,
  });
};
export default fighter(draw);
