// A quiet view of each class's land, as background for its leader among the introduced decks.
import {CLASSES} from '../art/goods.mjs';
import {setting} from '../art/places.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {Picture, rect} from '../lib/draw.mjs';

const W = 400;
const H = 520;
const LANDS = [
  'forest leaves',
  'camp dawn',
  'library lamp',
  'pass fire',
  'belfry dusk',
  'graves moonless',
  'clouds day',
  'workshop lamp',
];
function land(i) {
  const p = new Picture(W, H);
  setting(p, LANDS[i], PALETTES[CLASSES[i]], 70 + i, {level: 0.62}).finish();
  // Far away, and darker at the bottom, where the name is.
  return p.fill(rect(0, 0, W, H), '#1a1c3c66').fill(rect(0, 0, W, H), {
    from: [0, H * 0.5],
    to: [0, H],
    stops: [
      [0, '#0b0c2600'],
      [1, '#0b0c26d8'],
    ],
  });
}
export const PICTURES = Object.fromEntries(
  LANDS.map((_, i) => [`Ui/Background/bg_deck_info_${String(i + 1).padStart(2, '0')}.png`, () => land(i)]),
);
