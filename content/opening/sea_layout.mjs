// The sea in which a giant and its torn card stand. It reaches beyond both edges of the widest screens, and below the other
// cards.
import {light, picture} from './box_layout.mjs';
import {WAVES} from './sea.mjs';
import {at, NEAR, size, swaying} from './stage.mjs';

/**
 * A row of waves across the widest screens. y: its height on a 1280 x 720 screen; start: the part of a wave that is left
 * out at the screen's left edge; large: 1 is as wide as that screen
 */
const waves = ([y, start, large, color], i) => {
  const [wide, high, repeats] = [1280 * large, (1280 * large * WAVES.height) / WAVES.width, 3];
  const middle = y + high * (0.5 - WAVES.crest / WAVES.height);
  const aside = i % 2 ? 22 : -22;
  return {
    name: `waves${i}`,
    ...picture('waves', size(wide * repeats, NEAR), size(high, NEAR), 5 + i, {
      color,
      uvFrom: [start, 0.004], // without the outermost pixels, which would mix with those of the opposite edge
      uvSize: [repeats, 0.992],
    }),
    ...swaying(at(640 - aside, middle - 3, NEAR), at(640 + aside, middle + 3, NEAR), 3.4 + (i % 3) * 0.7),
  };
};
/** Waves behind the card and its giant, and in front of both. */
export const sea = [
  {
    name: 'behindCard',
    children: [
      [496, 0.1, 1, '#6a68c0'],
      [546, 0.45, 1, '#a0a6f0'],
    ].map(waves),
  },
  {
    name: 'beforeGiant',
    Panel: {sortingOrder: 21, depth: 1}, // StarOrder in card_places.h
    children: [
      [597, 0.78, 1, '#ffffff'],
      [690, 0.25, 1.1, '#b8bcf4'],
      [790, 0.6, 1.25, '#686cba'],
      [910, 0.1, 1.4, '#3c4088'],
      [1050, 0.5, 1.5, '#282a64'],
    ]
      .map(waves)
      .concat({
        name: 'shineOfCard',
        position: at(880, 628, NEAR),
        ...picture('glow', size(760, NEAR), size(150, NEAR), 10, {...light, color: '#FFB860B0'}),
      }),
  },
];
