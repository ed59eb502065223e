// Paper Boat: a star cheers in a paper boat. Evolved, it is a captain.
import {draw} from '../../fighters/neutral/paper_boat.mjs';
import {disc, stars} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [190, 268], size: 0.92},
    face: {x: 196, y: 208, radius: 84},
    isFlat: true,
    light: {shade: '#3c1450'},
    sky: ['#142864', '#2c6ca8', '#7cc4cc'],
    behind(cut, next) {
      stars(cut, next, 40, 300);
      lightBehind(cut, next, '#d8f4d8');
      hills(cut, [370, '#24649c'], [420, '#184880']);
    },
    before: (cut) => hills(cut, [484, '#143c74']),
  },
  {
    place: {at: [196, 268], size: 0.9},
    face: {x: 202, y: 210, radius: 82},
    isFlat: true,
    light: {shade: '#4c1440'},
    sky: ['#b8485c', '#f48c64', '#ffe0a0'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff4c0', {rays: 16});
      disc(cut, [280, 150], 60, '#fff4d0', '#ffb080');
      hills(cut, [380, '#c45868'], [430, '#8c3c64']);
    },
    before: (cut) => hills(cut, [484, '#6c3060']),
  },
);
