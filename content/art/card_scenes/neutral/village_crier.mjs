// Village Crier: he has news, and a bell. Evolved, both are louder.
import {draw} from '../../fighters/neutral/village_crier.mjs';
import {town} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [200, 286], size: 0.9},
    face: {x: 214, y: 208, radius: 76},
    sky: ['#2c8c9c', '#74c8b8', '#e8f4c0'],
    behind(cut, next) {
      lightBehind(cut, next, '#fffcd8');
      town(cut, 360, 1.6, '#5cac9c');
      hills(cut, [366, '#3c9490'], [424, '#247480']);
    },
  },
  {
    place: {at: [180, 288], size: 0.96},
    face: {x: 196, y: 206, radius: 80},
    sky: ['#542c7c', '#b06098', '#ffc0a0'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffe8b8', {rays: 16});
      town(cut, 370, 1.6, '#84508c');
      hills(cut, [376, '#7c4884'], [430, '#583470']);
    },
  },
);
