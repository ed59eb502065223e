// What several fighters of the wood wear and carry.
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, line, xy} from '../kit.mjs';
import {shaggy} from '../materials.mjs';

export const LIGHT = '#a4d43c';
const LEAVES = ['#2f9a4a', '#6ac83c'];

/** A leaf, 100 high. It grows upwards from `at`. */
export function leaf(own, place, tone = LEAVES[0]) {
  const put = own.in(place);
  put('M0 4C-34 -16 -36 -62 0 -100C36 -62 34 -16 0 4Z', tone, {shadow: 6});
  brush(put)(line([0, -10, 0, -78], 5, 2), blend(tone, '#ffffff', 0.6), 1, 0.7);
}
/** Leaves around a head, as a crown. wide: half of its width */
export function crownOfLeaves(own, {at: [x, y], wide, size = 0.7, count = 7}) {
  for (let i = 0; i < count; i++) {
    const aside = (i / (count - 1)) * 2 - 1;
    leaf(
      own,
      {at: [x + aside * wide, y + aside * aside * wide * 0.3], turn: (aside || 0.2) < 0 ? -1.2 : 1.2, size},
      LEAVES[i % 2],
    );
  }
}

/** A Moss Light, 100 wide. It has the mouth `kind`. */
export function mossLight(own, place, {kind = 'roars', anger = 0.7} = {}, how) {
  const put = own.in(place);
  leaf(put, {at: [4, -44], turn: 0.8, size: 0.42});
  leaf(put, {at: [-2, -44], turn: -0.7, size: 0.36}, LEAVES[1]);
  put(
    shaggy([0, -52, 30, -42, 46, -18, 50, 8, 38, 34, 16, 46, -14, 46, -36, 34, -48, 8, -44, -18, -28, -42], 9),
    LIGHT,
    {shadow: 7},
  );
  brush(put)(circle(6, 4, 34, 32), '#f8ffb0', 12, 0.9);
  mouth(put, {at: [8, 24], size: 0.32, kind}, how);
  eyes(put, {at: [-12, -6, 24, -8], r: [13, 12], anger, brow: '#2c5a20'}, how);
}
/** A bulrush with long leaves. It stands on 0, 0, and is 270 high. */
export function bulrush(own, place) {
  const put = own.in(place);
  put('M-8 10C-40 -50 -70 -80 -80 -150C-40 -110 -10 -60 8 10Z', LEAVES[0], {shadow: 6});
  put('M-8 10C20 -60 50 -70 66 -120C66 -70 40 -20 8 10Z', LEAVES[1], {shadow: 6});
  put(line([0, 40, 0, -270], 20, 14, 6), LEAVES[1], {shadow: 6});
  put(line([0, -110, 0, -216], 44, 46, 40), '#9a4a24', {shadow: 8});
  brush(put)(line([10, -114, 10, -208], 7, 7), '#ffb070', 3, 0.8);
}
/** Spots on cloth, or freckles. places: x, y, x, y and so on */
export function spots(own, places, r, tone) {
  const put = brush(own);
  for (const [x, y] of xy(places)) put(circle(x, y, r), tone, 1, 1);
}
