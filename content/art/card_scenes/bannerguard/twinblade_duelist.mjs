// Twinblade Duelist: a swordswoman with two blades, one of them bent like a question mark. Evolved, she doesn't even
// look.
import {draw} from '../../fighters/bannerguard/twinblade_duelist.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [186, 288], size: 0.98},
    face: {x: 180, y: 216, radius: 74},
    sky: ['#c84844', '#f48c54', '#ffe0a0'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff0b8');
      hills(cut, [380, '#c8504c'], [430, '#94304c']);
    },
  },
  {
    place: {at: [186, 288], size: 0.98},
    face: {x: 180, y: 216, radius: 74},
    sky: ['#142c6c', '#3c6cb0', '#a0d0e0'],
    behind(cut, next) {
      lightBehind(cut, next, '#e8f8ff', {rays: 16});
      hills(cut, [390, '#345ca0'], [436, '#203c80']);
    },
  },
);
