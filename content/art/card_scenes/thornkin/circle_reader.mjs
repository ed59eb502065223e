// Circle Reader: her ring of moss shows her what will happen, and she smiles about it. Evolved, the ring is golden.
import {draw} from '../../fighters/thornkin/circle_reader.mjs';
import {bushes, closeUp, hills, lightBehind, woods} from '../closeups.mjs';
import {flat, shine} from '../kit.mjs';

const ringLight = (cut, tone) => cut(...shine([332, 210], 130, tone, 'e0'), {add: true, ...flat});

export default closeUp(
  draw,
  {
    place: {at: [168, 264], size: 0.94},
    face: {x: 152, y: 220, radius: 84},
    light: {tint: '#f4ffd0', shade: '#0c1448'},
    sky: ['#0c4c50', '#2c8c74', '#a0dc98'],
    behind(cut, next) {
      lightBehind(cut, next, '#e0ffa8');
      woods(cut, ['#2c8474', '#105058']);
      hills(cut, [400, '#1c6458']);
      ringLight(cut, '#c8ff90');
    },
    before: (cut) => bushes(cut, '#0c404c', 512),
  },
  {
    place: {at: [160, 264], size: 0.94},
    face: {x: 144, y: 220, radius: 84},
    light: {shade: '#3a1454'},
    sky: ['#5c2c7c', '#b85c88', '#ffc088'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffe4a0', {rays: 16});
      woods(cut, ['#a8507c', '#642c6c']);
      hills(cut, [400, '#7c3870']);
      ringLight(cut, '#ffe080');
    },
    before: (cut) => bushes(cut, '#4c2060', 512),
  },
);
