// Gatehouse Heron: a heron with a guard's cap bars the way. Evolved, it takes a visitor home, and their suitcase.
import {rect} from '../../../lib/draw.mjs';
import {draw} from '../../fighters/neutral/gatehouse_heron.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

const tower = (cut, tone, x) => cut(rect(x - 60, 60, 120, 500, 10) + rect(x - 76, 40, 152, 50, 10), tone, {shadow: 8}); // prettier-ignore

export default closeUp(
  draw,
  {
    place: {at: [164, 290], size: 0.98},
    face: {x: 160, y: 200, radius: 84},
    sky: ['#d8745c', '#ffac78', '#ffe8b4'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff4cc');
      tower(cut, '#c87860', 16);
      hills(cut, [386, '#c87458'], [436, '#944c54']);
    },
  },
  {
    place: {at: [172, 290], size: 0.88},
    face: {x: 172, y: 208, radius: 76},
    sky: ['#2c3c8c', '#6c74c0', '#c8bce8'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff0d8', {rays: 16});
      tower(cut, '#5c64b0', 366);
      hills(cut, [400, '#4c549c'], [446, '#343c80']);
    },
  },
);
