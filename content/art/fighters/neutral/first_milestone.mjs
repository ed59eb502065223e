// First Milestone: it has waited since the road began, and can wait for an opponent, too. Evolved, spring has come, and
// it hugs everybody.
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, INK, line, many, ring, xy} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {stone} from '../materials.mjs';

const STONE = '#c0b8d0';
const DARK = blend(STONE, '#4a3490', 0.4);
const SNOW = '#ffffff';
const GREEN = '#64a03c';

function wreath(own) {
  own(line([-116, -110, -60, -160, 10, -176, 80, -160, 130, -114], 50, 56, 56, 56, 50), GREEN, {shadow: 9});
  [
    [-104, -116, '#ff5a9c'],
    [-40, -166, '#ffd02c'],
    [42, -170, '#ff5a9c'],
    [112, -122, '#ffffff'],
  ].forEach(([x, y, tone]) => {
    own(
      many(5, (i) => circle(x + Math.cos(i * 1.257) * 24, y + Math.sin(i * 1.257) * 24, 20)),
      tone,
      {shadow: 6},
    );
    own(circle(x, y, 14), tone === '#ffd02c' ? '#f0642c' : '#ffc01c', {shadow: 3});
  });
}

const snowCap = (own, place) => {
  own('M-160 -166C-170 -210 -160 -236 -124 -238H134C170 -236 180 -210 172 -166C160 -140 130 -146 116 -162C80 -166 60 -146 30 -156C0 -170 -40 -164 -66 -150C-90 -140 -100 -160 -120 -150C-136 -140 -154 -146 -160 -166Z', SNOW, {...place, shadow: 10}); // prettier-ignore
};

function face(own, {isEvolved, isHurt}) {
  cheeks(own, [-78, 20, 104, 16], 28);
  mouth(own, {at: [20, 50], size: isEvolved ? 1.1 : 0.8, kind: isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  const at = [-42, -26, 72, -30];
  if (isEvolved || isHurt) eyes(own, {at, r: [42, 39], anger: 0, brow: GREEN, iris: '#2ca84c'}, {isHurt});
  else {
    for (const [x, y] of xy(at)) {
      own(line([x - 40, y, x, y + 24, x + 40, y], 8, 17, 8), INK, {shadow: 0});
      own(line([x - 38, y - 40, x, y - 54, x + 38, y - 40], 12, 26, 12), GREEN, {shadow: 5});
    }
  }
  own('M8 -34C20 -40 34 -34 36 -24L52 10C50 32 4 32 4 10Z', blend(STONE, '#ffffff', 0.5), {shadow: 7});
}

/** Where it stands, and both arms. It falls on somebody without waking up, or hugs them. */
const POSES = {
  stands: {rear: [-120, 70, -180, 110, -164, 150], front: [130, 80, 180, 90, 196, 30]},
  strikes: {place: {at: [-10, 20], turn: 0.9, size: 0.94}, rear: [-120, 60, -190, 50, -200, -10], front: [130, 60, 190, 40, 200, -20]}, // prettier-ignore
  falls: {rear: [-120, 60, -190, 40, -200, -30], front: [130, 60, 190, 40, 210, -30]},
  evolved: {
    stands: {rear: [-120, 60, -180, 40, -190, -20], front: [130, 60, 184, 40, 196, -20]},
    strikes: {
      place: {at: [-80, 0], turn: 0.2},
      rear: [110, 10, 200, -30, 250, 20],
      front: [60, 100, 160, 130, 240, 90],
    },
  },
};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {place = {}, rear, front} = poseOf(POSES, how);
  const cut = all.in(place);
  const arms = {sleeve: DARK, skin: STONE, wide: 62, size: 1.3, open: true};
  arm(cut, rear, {...arms, open: isEvolved || strikes || isHurt});
  stone(cut, 'M-170 240L-148 150L-140 -180L-110 -212H122L152 -180L160 150L184 240Z', STONE, 14); // prettier-ignore
  cut(ring(6, 172, 50, 26), DARK, {shadow: 0, holes: true});
  if (isEvolved) wreath(cut);
  else snowCap(cut, isHurt ? {at: [-20, -36], turn: -0.14} : {});
  face(cut.in({at: [0, -6]}), how);
  arm(cut, front, {...arms, sleeve: STONE});
});
