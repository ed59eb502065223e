// Paws, ears and mouths of fighters that are animals. kit.mjs explains `own` and `how`.
import {mouth} from './faces.mjs';
import {blend, brush, line, many, xy} from './kit.mjs';

/** A heavy hind paw. Its toes point to the right, and its sole is at y 0. */
export function hindPaw(own, {at, size = 1, turn = 0, flip = 1, tone}) {
  const put = own.in({at, size, turn, flip});
  put('M-34 -48C-18 -62 14 -60 24 -44C56 -44 72 -22 64 0H-34C-46 -16 -44 -34 -34 -48Z', tone, {shadow: 8});
  brush(put)(
    many(2, (i) => line([34 + i * 18, -26, 38 + i * 17, -4], 3, 6)),
    blend(tone, '#1c0828', 0.7),
    1,
    0.8,
  );
}

/** A forepaw that strikes. It points to the right. claws: their colour; without it, there are none */
export function strikingPaw(own, {at, size = 1, turn = 0, flip = 1, tone, claws}) {
  const put = own.in({at, size, turn, flip});
  if (claws)
    for (const y of [-26, 0, 26])
      put(`M${34 - Math.abs(y) * 0.3} ${y - 11}C56 ${y - 12} 70 ${y - 2} 78 ${y + 12}C62 ${y + 10} 48 ${y + 12} 32 ${y + 10}Z`, claws, {shadow: 4}); // prettier-ignore
  for (const y of [-27, 0, 27]) put(line([-6, y * 0.8, 28 - Math.abs(y) * 0.3, y], 34, 34), tone, {shadow: 5});
  put('M-40 -30C-22 -46 16 -42 20 0C16 42 -22 46 -40 30C-46 12 -46 -12 -40 -30Z', tone, {shadow: 3});
}

/** A pointed ear that stands on y 0. lining: its colour inside */
export function ear(own, {at, size = 1, turn = 0, flip = 1, tone, lining}) {
  const put = own.in({at, size, turn, flip});
  put('M-44 14C-44 -40 -30 -90 -4 -118C26 -90 46 -40 44 14Z', tone, {shadow: 8});
  put('M-22 8C-22 -30 -14 -62 -2 -82C16 -62 26 -30 24 8Z', lining, {shadow: 3});
}

/** The open mouth of a happy dog, 90 wide, without teeth. Its tongue hangs out. */
export function panting(own, place) {
  const put = own.in(place);
  put('M-46 -14C-16 2 22 2 46 -18C52 22 30 46 2 46C-26 46 -50 22 -46 -14Z', '#5c1030', {shadow: 0});
  put('M-18 20C-4 8 24 8 34 18C46 54 42 92 16 94C-12 92 -24 56 -18 20Z', '#ff8a94', {shadow: 5});
  put(line([8, 26, 12, 66], 4, 7), '#d8586c', {shadow: 0});
}
/** Eyes that are shut because a dog is happy. at, r: as for `eyes` */
export function happyEyes(own, {at, r}, tone) {
  at = xy(at);
  for (const [i, [x, y]] of at.entries())
    own(line([x - r[i], y + r[i] * 0.4, x, y - r[i] * 0.6, x + r[i], y + r[i] * 0.4], 9, 14, 9), tone, {shadow: 0});
}

/** A cat's closed mouth, 68 wide. If the cat is hurt, it wails. */
export function catsMouth(own, {at: [x, y], size = 1, tone}, how) {
  if (how.isHurt) mouth(own, {at: [x, y + 14 * size], size: 0.7 * size}, how);
  else own.in({at: [x, y], size})(line([-34, 0, -18, 16, 0, 0, 18, 16, 34, -2], 4, 9, 7, 9, 4), tone, {shadow: 0});
}
