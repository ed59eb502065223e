// Road Guard: an old guard greets a stone, because every stone on the road is his friend. Evolved, he rides the largest.
import {draw} from '../../fighters/neutral/road_guard.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

const road = (cut, tone) => cut('M60 560C120 440 250 390 262 322H280C290 400 330 440 350 560Z', tone, {shadow: 4});

export default closeUp(
  draw,
  {
    place: {at: [184, 272], size: 0.9},
    face: {x: 166, y: 212, radius: 80},
    isFlat: true,
    light: {shade: '#2a2050'},
    sky: ['#e89c4c', '#f8c878', '#fff0bc'],
    behind(cut, next) {
      lightBehind(cut, next, '#fffbe0');
      hills(cut, [304, '#e0ac68'], [352, '#b88450'], [420, '#8a5c48']);
      road(cut, '#f0cc90');
    },
  },
  {
    place: {at: [214, 300], size: 1.12},
    face: {x: 190, y: 164, radius: 62},
    isFlat: true,
    light: {shade: '#4a1858'},
    sky: ['#7c2c7c', '#e0646c', '#ffc478'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffe0a0', {rays: 16});
      hills(cut, [330, '#b8486c'], [400, '#7c2c64']);
    },
  },
);
