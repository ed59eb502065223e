// What burns and bangs. kit.mjs explains `own`.
import {onto} from '../leader_heads/faces.mjs';

import {flat, INK, line, many, rect, star} from './kit.mjs';

/** A wild fire, 100 high. It stands at `at`. */
export function fire(own, place) {
  const put = own.in(place);
  put('M0 6C-40 4 -48 -34 -28 -58C-26 -46 -20 -40 -14 -40C-20 -66 -4 -88 10 -100C8 -78 26 -68 30 -50C34 -54 36 -60 36 -66C54 -36 42 4 0 6Z', '#f0401c', flat); // prettier-ignore
  put('M2 4C-26 2 -32 -22 -18 -38C-14 -30 -8 -28 -4 -30C-6 -48 2 -62 12 -72C12 -54 26 -46 28 -26C28 -8 20 4 2 4Z', '#ffa020', flat); // prettier-ignore
  put('M4 2C-10 0 -14 -14 -4 -26C2 -34 8 -38 10 -46C20 -30 22 -4 4 2Z', '#fff0a0', flat);
}
/** A calm flame, 100 high. It stands at `at`. */
export function flame(own, place) {
  const put = own.in(place);
  put('M4 -100C14 -70 46 -50 40 -16C34 12 -34 12 -40 -16C-44 -46 -6 -60 4 -100Z', '#ff9a1c', {shadow: 6});
  put('M2 -56C8 -40 24 -28 20 -10C16 4 -16 4 -20 -10C-22 -26 -4 -36 2 -56Z', '#fff2a0', flat);
}
/**
 * A striped candle, as on a cake. Its top is at `at`.
 *   wide         half of its width
 *   isOut        it doesn't burn
 *   tone, stripe its colours
 */
export function candle(own, {wide, tall, isOut, tone = '#fffaf0', stripe = '#ffb43c', ...place}) {
  const put = own.in(place);
  if (isOut) put(line([0, 4, 3, -22], 7, 6), INK, flat);
  else flame(put, {at: [0, -4], size: wide / 24});
  const stick = rect(-wide, 0, 2 * wide, tall, 3);
  put(stick, tone, {shadow: 7});
  const stripes = many(Math.ceil(tall / wide / 1.4) + 1, (i) =>
    line([-wide * 1.2, (i * 1.4 + 0.4) * wide, wide * 1.2, (i * 1.4 - 0.7) * wide], wide * 0.56, wide * 0.56),
  );
  onto(put, stick)(stripes, stripe);
}

/** An explosion as comics draw it: a star, 260 wide. */
export function bang(own, place) {
  const put = own.in(place);
  put(star(0, 0, 130, 84, 11), '#ff4c8c', {shadow: 9});
  put(star(0, 0, 92, 58, 11), '#fff06c', {shadow: 4});
}
