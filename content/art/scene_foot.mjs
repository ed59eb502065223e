// The foot of a scene gets darker while texts are shown, so that their panel stands out. It has no edge, because it would
// cut people off.
import {Picture, rect, xy} from '../lib/draw.mjs';

const HEIGHT = 190;
const PLUM = '#1c0f3a';
function foot() {
  const stops = xy([0, '00', 0.3, '20', 0.5, '60', 0.75, '98', 0.88, 'c0', 0.94, 'ff', 1, 'ff']);
  const paint = {from: [0, 0], to: [0, HEIGHT], stops: stops.map(([at, alpha]) => [at, PLUM + alpha])};
  return new Picture(16, HEIGHT).fill(rect(0, 0, 16, HEIGHT), paint);
}
export const PICTURES = {'app/Images/Story/foot.png': foot};
