// Grandfather Thicket: birds nest in the beard of an old bear, so nobody gets past him. Evolved, they have a house there,
// and he has a lantern.
import {draw} from '../../fighters/thornkin/grandfather_thicket.mjs';
import {bushes, closeUp, lightBehind, woods} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [184, 298], size: 0.94},
    face: {x: 178, y: 200, radius: 86},
    light: {shade: '#2c1840'},
    sky: ['#b8a03c', '#e4d070', '#fff4b8'],
    behind(cut, next) {
      lightBehind(cut, next, '#fffbd0');
      woods(cut, ['#d0b45c', '#94803c']);
    },
    before: (cut) => bushes(cut, '#5c5c34', 520),
  },
  {
    place: {at: [164, 296], size: 0.88},
    face: {x: 158, y: 204, radius: 82},
    isFlat: true,
    light: {tint: '#ffe0a0', shade: '#0a1444'},
    sky: ['#0c1848', '#2c4c8c', '#6c8cc0'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffe4a0', {at: [260, 200]});
      woods(cut, ['#2c4c8c', '#142860']);
    },
    before: (cut) => bushes(cut, '#0c1844', 520),
  },
);
