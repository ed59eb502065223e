// The friendly face of the red dragon, which looks to the left: at home, and on the title. `own` is a cut function.
import {blend, circle} from '../lib/draw.mjs';

import {flat, INK} from './card_scenes/kit.mjs';

export const SKIN = '#e2492c';
export const BELLY = '#ffcf86';
export const WHITE = '#fffbe8';
export const SHADE = blend(SKIN, '#4a0a2a', 0.45);

/** Skull and upper jaw, in the head's own units. */
export const SKULL =
  'M60 -38C44 -66 4 -76 -22 -58C-40 -44 -54 -38 -74 -42C-88 -54 -108 -48 -116 -26C-122 -8 -114 6 -98 6C-76 5 -52 6 -24 20C0 36 46 46 66 24C82 4 78 -18 60 -38Z';

/** Upper teeth, nostril and cheek. */
export function snout(own) {
  own('M-104 5L-96 21L-87 4ZM-83 3L-78 12L-72 3ZM-68 3L-61 16L-53 5ZM-48 6L-43 14L-37 10Z', WHITE, {shadow: 2});
  own('M-109 -28C-98 -42 -84 -44 -70 -35C-84 -36 -96 -34 -105 -22Z', blend(SKIN, '#ffc080', 0.6), {
    ...flat,
    alpha: 0.7,
  });
  own(circle(-98, -19, 7, 5), SHADE, flat);
  own(circle(8, 12, 17, 11), '#ff9a5a', {...flat, alpha: 0.6});
  own(circle(34, -8, 4) + circle(46, 4, 3.4) + circle(40, -24, 3), BELLY, {...flat, alpha: 0.7});
}
/** Both eyes look down at the animal in front of it. */
export function eyes(own) {
  own(circle(-52, -48, 15, 17), WHITE, {shadow: 3});
  own(circle(-57, -40, 7.5, 8.5), INK, flat);
  own(circle(-59, -44, 2.6), '#ffffff', flat);
  own(circle(-14, -36, 25, 28), WHITE, {shadow: 5});
  own(circle(-21, -25, 15, 16.5), '#f0a020', flat);
  own(circle(-24, -21, 10, 12), INK, flat);
  own(circle(-27, -27, 4.4, 5) + circle(-19, -15, 2.2), '#ffffff', flat);
  own('M-41 -52C-34 -77 9 -73 15 -37C4 -56 -20 -65 -41 -52Z', SHADE, {shadow: 3});
}
