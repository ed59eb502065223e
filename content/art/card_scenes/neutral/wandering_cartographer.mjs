// Wandering Cartographer: a woman with a rolled map is on her way. Evolved, she flies on the map.
import {draw} from '../../fighters/neutral/wandering_cartographer.mjs';
import {cloud} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [206, 288], size: 0.86},
    face: {x: 222, y: 218, radius: 78},
    sky: ['#e88c5c', '#ffbc80', '#fff0c0'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff8d0');
      hills(cut, [330, '#e0a060'], [380, '#c07c50'], [440, '#94584c']);
    },
  },
  {
    place: {at: [186, 280], size: 0.98},
    face: {x: 204, y: 196, radius: 80},
    sky: ['#3c4ca8', '#7c80d0', '#d0c0f0'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff0e0', {rays: 16});
      for (const [x, y, size] of [[30, 300, 1], [360, 340, 1.1], [190, 470, 1.8]]) cloud(cut, [x, y], size, '#a8a8e4'); // prettier-ignore
    },
  },
);
