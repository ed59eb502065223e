// The foot of a scene gets dark while texts are shown. It has no edge, so that it doesn't cut people off.
import {Picture, rect, xy} from '../lib/draw.mjs';

const HEIGHT = 190;
const PLUM = '#1c0f3a';
function foot() {
  const stops = xy([0, `${PLUM}00`, 0.2, `${PLUM}20`, 0.44, `${PLUM}90`, 0.66, `${PLUM}d0`, 1, `${PLUM}f0`]);
  return new Picture(16, HEIGHT).fill(rect(0, 0, 16, HEIGHT), {from: [0, 0], to: [0, HEIGHT], stops});
}
export const PICTURES = {'app/Images/Story/foot.png': foot};
