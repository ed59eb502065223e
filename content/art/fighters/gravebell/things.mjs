// What several fighters of the gravebell cards have: skulls, bones and wisps.
import {onto} from '../../leader_heads/faces.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, flat, INK, line, xy} from '../kit.mjs';

const MINT = '#5ff0b8';
const BONE = '#fff4de';

/**
 * A skull, about 190 wide and 220 high. look: as in `eyes`; lids: how far its sockets are closed; jaw: how far it hangs
 */
export function skull(own, {look = [0.6, 0], lids = 0, jaw = 20, anger = 0.5}, {isHurt} = {}) {
  own(`M-42 46H64L58 ${84 + jaw}C40 ${100 + jaw} -14 ${100 + jaw} -34 ${84 + jaw}Z`, blend(BONE, '#a070b0', 0.3), {shadow: 7}); // prettier-ignore
  own(`M-30 54H54L48 ${72 + jaw}C30 ${80 + jaw} -10 ${80 + jaw} -24 ${72 + jaw}Z`, '#5c1030', flat);
  own('M-96 -24C-98 -140 100 -144 98 -28C98 8 82 26 70 32L64 70C30 80 -20 80 -42 70L-50 36C-80 26 -96 4 -96 -24Z', BONE, {shadow: 9}); // prettier-ignore
  for (const x of [-16, 11, 38]) own(line([x, 52, x, 74], 5, 5), '#a88298', flat);
  own('M14 16L-2 42C6 48 24 48 32 42Z', INK, flat);
  const at = [-34, -10, 52, -12];
  if (isHurt) return eyes(own, {at, r: [34, 30], anger: null}, {isHurt});
  xy(at).forEach(([x, y], i) => {
    const wide = i ? 32 : 36;
    own(circle(x, y, wide, wide * 1.1), '#2c1440', flat);
    const [u, v] = [x + look[0] * wide * 0.4, y + look[1] * wide * 0.5];
    own(circle(u, v, wide * 0.52), MINT, flat);
    own(circle(u + 4, v - 5, wide * 0.18), '#ffffff', flat);
    const low = y - wide * 1.2 + lids * wide * 2.4;
    const steep = (i ? 1 : -1) * anger * 12;
    const [left, right] = [x - wide - 4, x + wide + 4];
    own(`M${left} ${y - wide * 1.3}H${right}V${low - steep}L${left} ${low + steep}Z`, BONE, flat);
  });
}

/** A thick bone through points, for arms and legs. */
export function bone(own, points, wide = 24) {
  own(line(points, wide, wide * 0.8, wide), BONE, {shadow: 7});
}
/** A skeleton's hand. Its fingers point up. isPointing: with one finger only */
export function boneHand(own, {at, size = 1, turn = 0, flip = 1, isPointing}) {
  const put = own.in({at, size, turn, flip});
  const long = isPointing ? [14, 72, 18, 12] : [44, 54, 52, 42];
  long.forEach((far, i) => {
    const x = -27 + i * 18;
    put(line([x * 0.7, 0, x * 1.3, -far], 15, 16), BONE, {shadow: 5});
  });
  put(line([-16, 12, -44, -12], 16, 15), BONE, {shadow: 5});
  put(circle(0, 6, 29, 24), BONE, {shadow: 5});
}

/** A blue flame with a face, about 200 wide. Its tip is 200 above the middle of the face. */
export function wisp(own, {kind = 'laughs', anger = 0.5, look, lean = 0}, how = {}) {
  // Its tongues blow to the side where it leans.
  const [tip, low] = [lean, Math.max(-60, Math.min(60, lean * 0.5))];
  const flame =
    `M${tip} -200C${8 + lean * 0.4} -150 ${40 + low * 0.3} -120 62 -84C${74 + low * 0.3} -100 ${84 + low * 0.5} -118 ${84 + low} -142` +
    `C104 -96 122 -40 108 22C98 84 50 104 0 104C-54 104 -108 78 -108 16C-110 -20 ${-100 + low * 0.4} -52 ${-96 + low} -108` +
    `C${-80 + low * 0.5} -92 ${-70 + low * 0.3} -84 -54 -78C${-40 + low * 0.3} -110 ${lean * 0.6 - 20} -140 ${tip} -200Z`;
  own(flame, '#2878dc', {shadow: 9});
  const paint = onto(own, flame);
  paint(line([-86, 60, 0, 100, 90, 56], 16, 34, 16), '#2c2c9c', 0.6, 9);
  paint(line([-58, -30, -40, -80, low * 0.7 - 4, -130], 20, 20, 3) + line([70, -20, 76, -70, 84 + low * 0.6, -110], 14, 12, 2), '#6cc8ff', 0.9, 3); // prettier-ignore
  own(`M${low} -116C10 -80 80 -40 76 18C72 66 38 82 2 82C-42 82 -76 60 -76 16C-76 -34 -24 -66 ${low} -116Z`, '#b4e8f8', flat); // prettier-ignore
  brush(own)(circle(6, 22, 52, 44), '#f8ffff', 14, 0.9);
  mouth(own, {at: [14, 46], size: 0.72, kind}, how);
  eyes(own, {at: [-26, -6, 44, -8], r: [29, 26], anger, look, brow: '#1c3c9c'}, how);
}
