// The foot of a scene while texts are shown: it gets dark, so that nobody's coat is seen below the panel.
import {Picture, rect, xy} from '../lib/draw.mjs';

const HEIGHT = 128;
const PLUM = '#1c0f3a';
function foot() {
  const stops = xy([0, `${PLUM}00`, 0.35, `${PLUM}60`, 0.8, `${PLUM}e8`, 1, PLUM]);
  return new Picture(16, HEIGHT).fill(rect(0, 0, 16, HEIGHT), {from: [0, 0], to: [0, HEIGHT * 0.94], stops});
}
export const PICTURES = {'app/Images/Story/foot.png': foot};
