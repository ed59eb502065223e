// Lanternling: a small lantern can't wait to fight. Evolved, it kicks with the boots that it has run after all its life.
import {draw} from '../../fighters/neutral/lanternling.mjs';
import {stars} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [204, 214], size: 0.9},
    face: {x: 210, y: 212, radius: 86},
    light: {tint: '#ffe4a8', shade: '#2c1050'},
    sky: ['#1c1c5c', '#44408c', '#8c6cac'],
    behind(cut, next) {
      stars(cut, next, 40, 300);
      lightBehind(cut, next, '#ffc070', {at: [204, 230]});
      hills(cut, [386, '#44307c'], [430, '#2c205c']);
    },
  },
  {
    place: {at: [166, 262], size: 0.84},
    face: {x: 150, y: 222, radius: 72},
    light: {tint: '#ffe4a8', shade: '#4c1040'},
    sky: ['#5c1c5c', '#b0446c', '#ffa870'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffd890', {rays: 16});
      hills(cut, [400, '#843068'], [446, '#5c2058']);
    },
  },
);
