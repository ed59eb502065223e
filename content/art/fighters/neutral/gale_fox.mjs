// Gale Fox: it is so fast that its ears lie flat. Evolved, it has become the storm itself.
import {poseOf} from '../acting.mjs';
import {strikingPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, INK, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';

export const FUR = '#ff7a24';
export const DARK = blend(FUR, '#7a1040', 0.3);
const WHITE = '#fff6e6';
const SOCK = '#6a1c40';

/** It swings up from 0, 0. */
export function tail(own) {
  fur(own, 'M20 20C-60 30 -150 -20 -160 -130C-164 -210 -110 -270 -30 -290C-60 -240 -20 -210 10 -170C50 -110 70 -40 20 20Z', FUR, {from: [20, 20], step: 50}); // prettier-ignore
  own('M-150 -190C-134 -240 -90 -276 -30 -290C-60 -240 -20 -210 4 -178C-20 -166 -50 -190 -70 -170C-90 -196 -120 -164 -150 -190Z', WHITE, {shadow: 6}); // prettier-ignore
}

function head(own, {isEvolved, strikes, isHurt}) {
  const ears = isEvolved
    ? [[-50, -66, 0.9], [50, -76, 1.5]] // prettier-ignore
    : [[-10, -82, 0.5], [-60, -50, 0.1]]; // prettier-ignore
  for (const [x, y, turn] of ears) {
    const ear = own.in({at: [x, y], turn});
    ear('M30 -34C-30 -60 -90 -60 -124 -36C-100 6 -40 34 24 34Z', FUR, {shadow: 8});
    ear('M6 -20C-30 -38 -70 -40 -98 -28C-76 0 -40 16 0 18Z', SOCK, {shadow: 3});
  }
  fur(own, 'M-112 30C-124 -60 -50 -108 20 -104C76 -100 108 -60 120 -18C154 -10 176 10 174 34C164 76 104 98 30 100C-10 102 -40 96 -64 90L-134 104L-112 66L-156 46Z', FUR, {from: [110, 20]}); // prettier-ignore
  own('M-156 46C-90 50 -66 30 -24 30C30 34 60 0 116 8C154 6 174 20 172 38C154 80 104 98 30 100C-10 102 -40 96 -64 90L-134 104L-112 66Z', WHITE, {shadow: 6}); // prettier-ignore
  mouth(own, {at: [66, 58], size: 0.84, turn: -0.1, kind: isEvolved || strikes ? 'roars' : 'laughs'}, {isHurt});
  eyes(own, {kind: 'slit', at: [-14, -26, 78, -34], r: [40, 35], anger: 0.9, brow: SOCK, iris: '#ffb42c'}, {isHurt});
  own(circle(160, 8, 28, 22), INK, {shadow: 5});
  brush(own)(circle(166, 0, 9, 5), '#ffffff', 2, 0.8);
}

export const leg = (own, points, tone = FUR) => {
  limb(own, points, [66, 52, 44], tone);
  limb(own, points.slice(-4), [48, 50, 52], SOCK);
};

/** The whirlwind on which it stands. */
function whirl(own) {
  [
    [6, 214, 34],
    [-10, 180, 66],
    [12, 136, 100],
    [-4, 84, 136],
  ].forEach(([x, y, wide], i) =>
    own(line([x - wide, y - 12, x, y + 20, x + wide, y - 16], 44, 64, 44), i % 2 ? '#b4f4ff' : '#2ca4dc', {shadow: 9}),
  );
}

/** A foreleg with its claws out. */
function strike(own, points, tone) {
  const [x, y, u, v] = points.slice(-4);
  limb(own, points, [66, 52, 44], tone);
  strikingPaw(own, {at: [u, v], turn: Math.atan2(v - y, u - x), tone: SOCK, claws: WHITE});
}

function storm(all, how) {
  const {strikes} = how;
  const cut = all.in(strikes ? {at: [-40, 0], size: 0.94} : {at: [0, 24], size: 0.88});
  tail(cut.in({at: [-40, 90], turn: strikes ? -0.7 : -0.2}));
  whirl(strikes ? cut.in({at: [-50, 30], turn: 1.1}) : cut);
  if (strikes) strike(cut, [60, 30, 150, 50, 220, 40], DARK);
  else leg(cut, [-60, 30, -140, 20, -180, -50], DARK);
  fur(cut, 'M-80 0C-90 70 -60 110 0 110C70 110 100 70 90 0Z', FUR, {step: 52});
  if (strikes) strike(cut, [30, 70, 110, 130, 190, 140], FUR);
  else leg(cut, [80, 40, 150, 60, 200, 10]);
  head(cut.in({at: [0, -80]}), how);
}

/** Its place, its legs from the farthest to the nearest, and how its head and tail are turned. */
const POSES = {
  stands: {place: {at: [10, 24], turn: -0.12, size: 0.94}, far: [[-90, 90, -150, 120, -190, 160], [50, 90, 130, 130, 190, 110]], near: [[-90, 100, -100, 160, -150, 176], [20, 100, 80, 170, 150, 180]], nod: 0.1, wag: -0.1}, // prettier-ignore
  strikes: {place: {at: [-10, 0], turn: 0.3, size: 0.9}, far: [[-90, 80, -150, 50, -200, 70], [60, 70, 150, 70, 216, 50]], near: [[-90, 100, -140, 130, -180, 160], [30, 100, 110, 130, 180, 120]], nod: -0.2, wag: -0.5}, // prettier-ignore
  falls: {place: {at: [-20, 10], turn: -0.9, size: 0.94}, far: [[-120, 100, -170, 150, -180, 200], [40, 90, 30, 170, 50, 220]], near: [[-80, 110, -80, 170, -70, 220], [60, 90, 110, 140, 150, 170]], nod: 0.8, wag: 0.4}, // prettier-ignore
};

export const draw = (all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isEvolved && !isHurt) return storm(all, how);
  const {place, far, near, nod, wag} = poseOf(POSES, how);
  const own = all.in(place);
  const foreleg = strikes ? strike : leg;
  tail(own.in({at: [-80, 90], turn: wag}));
  leg(own, far[0], DARK);
  foreleg(own, far[1], DARK);
  fur(own, 'M-150 70C-140 0 -60 -20 40 0C110 20 110 130 40 140C-40 160 -150 140 -150 70Z', FUR, {from: [200, 0]});
  leg(own, near[0]);
  foreleg(own, near[1], FUR);
  head(own.in({at: [40, -50], turn: nod}), how);
};
export default fighter(draw);
