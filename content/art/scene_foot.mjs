// The foot of a scene gets dark while texts are shown. It has no edge, so that it doesn't cut people off, but nothing
// shines through behind the texts.
import {Picture, rect, xy} from '../lib/draw.mjs';

const HEIGHT = 190;
const PLUM = '#1c0f3a';
function foot() {
  const stops = xy([0, '00', 0.2, '28', 0.38, 'a0', 0.47, 'f0', 0.56, 'fc', 1, 'ff']);
  const paint = {from: [0, 0], to: [0, HEIGHT], stops: stops.map(([at, alpha]) => [at, PLUM + alpha])};
  return new Picture(16, HEIGHT).fill(rect(0, 0, 16, HEIGHT), paint);
}
export const PICTURES = {'app/Images/Story/foot.png': foot};
