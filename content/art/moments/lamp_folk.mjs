// Lamps of all kinds that have come to see somebody. Places are relative to the middle of a lamp's face.
import {circle, rect, xy} from '../../lib/draw.mjs';
import {flat, FLAME, GOLD, many, ribbon, shine} from '../card_scenes/kit.mjs';

import {blush, faceOn} from './things.mjs';

export const IRON = '#5a3a4c';
/** What glows: bright in the middle, and `rim` at its edge. */
const lit = (own, shape, radius, rim, middle = '#ffe08a') => {
  own(...shine([0, 0], radius * 2.4, rim, 'a0'), {add: true, ...flat});
  const tones = {center: [0, 6], radius, stops: xy([0, '#fffbe0', 0.5, middle, 1, rim])};
  own(shape, tones, {glow: 24, glowColor: FLAME, ...flat});
};
/** Thin arms, each with a round hand at its end. ways: points of each */
export const arms = (own, tone, ...ways) => {
  // A negative width reverses the circle, which would cut a hole into the ribbon.
  for (const way of ways.map(xy)) own(ribbon(way, 11, 9, 10) + circle(...way.at(-1), -12, 12), tone, {shadow: 5});
};
const feet = (own, y, tone = IRON) => {
  for (const s of [-1, 1]) own(ribbon(xy([s * 22, y, s * 26, y + 26, s * 40, y + 28]), 10, 9, 11), tone, {shadow: 4});
};

/** A round paper lantern that laughs until it shakes. */
export function paperLantern(cut, place) {
  const own = cut.in(place);
  feet(own, 70);
  arms(own, '#a83c44', [-74, 10, -112, -20, -104, -72], [74, 14, 104, 34, 62, 56]);
  lit(own, circle(0, 0, 84, 72), 92, '#f0603c', '#ffb45c');
  const rib = (y) => {
    const half = 84 * Math.sqrt(1 - (y / 74) ** 2);
    return ribbon(xy([-half, y * 0.92, 0, y * 1.1, half, y * 0.92]), 2, 3, 2);
  };
  own([-58, -40, 50, 62].map(rib).join(''), '#c8402c', {alpha: 0.6, ...flat});
  own(rect(-34, -84, 68, 18, 6) + rect(-34, 64, 68, 16, 6), '#7a2438', {shadow: 5});
  faceOn(own.in({size: 1.25}), 'smile', 'laugh');
  blush(own.in({size: 1.7}), 26, 4);
}

/** An old ship's lantern with a moustache. It greets like an admiral. */
export function shipLantern(cut, place) {
  const own = cut.in(place);
  feet(own, 84);
  own('M-52 -66H52L64 66H-64Z', '#2c6a78', {shadow: 10});
  lit(own, rect(-48, -56, 96, 112, 26), 78, '#4cc0a8', '#d8f4b0');
  own(ribbon(xy([-60, 68, 0, 76, 60, 68]), 20, 20, 20), GOLD, {shadow: 5});
  own('M-62 -56C-50 -108 50 -108 62 -56C30 -68 -30 -68 -62 -56Z', '#26366c', {shadow: 7}); // a cap
  own('M-58 -62C-20 -78 40 -78 76 -54C40 -58 -20 -62 -54 -50Z', '#141c40', {shadow: 4});
  own(circle(2, -84, 10), GOLD, {shadow: 3});
  faceOn(own, 'glad', 'small', [-0.5, 0]);
  own('M0 10C-12 2 -34 6 -50 28C-34 26 -14 30 0 20C14 30 34 26 50 28C34 6 12 2 0 10Z', '#fff6e8', {shadow: 4});
  arms(own, '#2c6a78', [58, 30, 112, 10, 66, -52], [-58, 30, -90, 50, -64, 66]);
}

/** A candle that has melted a little with joy. */
export function candle(cut, place) {
  const own = cut.in(place);
  own(circle(0, 84, 74, 16), GOLD, {shadow: 8});
  own(ribbon(xy([66, 84, 108, 74, 100, 46, 70, 58]), 8, 9, 9, 8), GOLD, {shadow: 4});
  lit(own, 'M-40 -50C-30 -58 30 -60 40 -50V80H-40Z', 88, '#ffb078', '#fff0d0');
  own('M-44 -52C-20 -66 24 -64 44 -52V-20C44 -8 32 -8 32 -20C30 -34 20 -34 18 -26C16 -14 4 -18 4 -32C-8 -40 -18 -36 -20 -12C-22 6 -36 6 -38 -10Z', '#fffaf0', {shadow: 4}); // prettier-ignore
  own('M0 -62C-30 -84 -16 -108 2 -140C10 -112 32 -92 0 -62Z', '#ff9a3c', {glow: 30, glowColor: FLAME, ...flat});
  own('M0 -64C-14 -80 -6 -92 2 -110C6 -94 16 -80 0 -64Z', '#fff4b0', flat);
  faceOn(own.in({at: [0, 18], size: 0.9}), 'wide', 'smile');
  arms(own, '#f4d8b8', [-38, 40, -70, 30, -84, -10], [38, 40, 70, 30, 84, -10]);
}

/** A street lamp bends down from above. way: its long neck, down to the shade */
export function streetLamp(cut, place, way) {
  cut(ribbon(xy(way), 34, 26, 20, 16, 16), '#3c4c7c', {shadow: 14});
  const own = cut.in(place);
  lit(own, circle(0, 14, 58, 62), 74, '#ffc060');
  own('M-84 -12C-76 -92 76 -92 84 -12C40 -30 -40 -30 -84 -12Z', '#4a5c94', {shadow: 10});
  own(ribbon(xy([-84, -12, 0, -34, 84, -12]), 10, 12, 10), GOLD, {shadow: 4});
  faceOn(own.in({at: [0, 20], size: 1.1}), 'wide', 'oh', [-0.4, 0.4]);
  own(
    many(2, (i) => circle(i * 72 - 36, 36, 9, 6)),
    '#ff7a6a',
    {alpha: 0.5, ...flat},
  );
}
