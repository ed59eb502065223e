// Gull with a Letter: a gull has brought a love letter over the sea. Evolved, it has found a treasure.
import {draw} from '../../fighters/neutral/gull_with_a_letter.mjs';
import {cloud} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [184, 304], size: 1.14},
    face: {x: 196, y: 186, radius: 86},
    isFlat: true,
    sky: ['#e0707c', '#ffa890', '#ffe4bc'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff4d4');
      cloud(cut, [40, 170], 0.9, '#ffd0b8');
      hills(cut, [340, '#d87c88'], [390, '#ac5c80'], [444, '#7c4474']);
    },
  },
  {
    place: {at: [194, 286], size: 0.98},
    face: {x: 204, y: 204, radius: 82},
    isFlat: true,
    sky: ['#146c84', '#3cb0ac', '#c8f0c4'],
    behind(cut, next) {
      lightBehind(cut, next, '#fffcd0', {rays: 16});
      hills(cut, [380, '#34a0a0'], [430, '#20788c']);
    },
  },
);
