// Hands of fighters that say something. `own` is a cut function, see kit.mjs of card_scenes.
import {blend, line, of} from './parts.mjs';

/** A hand whose finger points to the right. */
export function pointingHand(own, {at, size = 1, turn = 0, flip = 1, skin}) {
  const put = own.in({at, size, turn, flip});
  of(own, 'skin');
  put(line([0, -16, 76, -18], 26, 22), skin, {shadow: 6});
  put('M-34 -26C-20 -38 10 -36 22 -26C34 -16 32 20 22 30C8 40 -20 38 -34 26C-40 12 -40 -12 -34 -26Z', skin, {
    shadow: 5,
  });
  put(line([-14, -24, 22, -10], 22, 20), blend(skin, '#ffffff', 0.14), {shadow: 5});
}
