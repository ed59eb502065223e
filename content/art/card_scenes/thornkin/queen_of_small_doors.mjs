// Queen of Small Doors: she is at home in a tree, and the light is on. Evolved, she has come out with the key to all doors.
import {draw} from '../../fighters/thornkin/queen_of_small_doors.mjs';
import {bushes, closeUp, hills, lightBehind, woods} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [188, 284], size: 1.12},
    face: {x: 198, y: 220, radius: 84},
    isFlat: true,
    light: {tint: '#ffe8b0', shade: '#2c1040'},
    sky: ['#0c3c4c', '#1c6c64', '#5cac80'],
    behind(cut, next) {
      lightBehind(cut, next, '#d8f0a0');
      woods(cut, ['#1c6c64', '#0c444c']);
    },
    before: (cut) => bushes(cut, '#0c3440', 520),
  },
  {
    place: {at: [158, 292], size: 0.92},
    face: {x: 162, y: 214, radius: 80},
    isFlat: true,
    light: {tint: '#fff0c0', shade: '#0c0c3c'},
    sky: ['#141c5c', '#2c5c9c', '#7cbcc0'],
    behind(cut, next) {
      lightBehind(cut, next, '#f8f0b8', {rays: 16});
      woods(cut, ['#2c5c98', '#183470']);
      hills(cut, [420, '#204880']);
    },
    before: (cut) => bushes(cut, '#101c50', 520),
  },
);
