// Old Lighthouse Keeper: an old man waves to the ships, and has his tea. Evolved, he takes the lighthouse with him.
import {draw} from '../../fighters/neutral/old_lighthouse_keeper.mjs';
import {stars} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [180, 290], size: 0.98},
    face: {x: 184, y: 212, radius: 84},
    light: {tint: '#ffe8b0', shade: '#2c1050'},
    sky: ['#6c3c84', '#cc7890', '#ffd0a0'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff0b8', {strong: 'f0'});
      hills(cut, [390, '#a05c8c'], [436, '#6c4078']);
    },
  },
  {
    place: {at: [192, 290], size: 0.98},
    face: {x: 204, y: 224, radius: 78},
    isFlat: true,
    light: {tint: '#ffe8b0', shade: '#0c1048'},
    sky: ['#0c1c54', '#2c5c9c', '#84bcd0'],
    behind(cut, next) {
      stars(cut, next, 40, 300);
      lightBehind(cut, next, '#fff4c0', {at: [110, 110], rays: 16});
      hills(cut, [390, '#24508c'], [436, '#183870']);
    },
  },
);
