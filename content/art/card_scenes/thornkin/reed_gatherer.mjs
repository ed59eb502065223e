// Reed Gatherer: she comes from the pond with her reeds. Evolved, a Moss Light sits on one of them.
import {draw} from '../../fighters/thornkin/reed_gatherer.mjs';
import {disc} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';
import {flat, shine} from '../kit.mjs';

export default closeUp(
  draw,
  {
    place: {at: [188, 294], size: 1.08},
    face: {x: 194, y: 212, radius: 80},
    isFlat: true,
    light: {shade: '#1c1c54'},
    sky: ['#e08858', '#ffbc80', '#fff0b8'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff8d0', {rays: 0});
      disc(cut, [214, 170], 112, '#fff8d8', '#ffc890');
      hills(cut, [360, '#d89058'], [410, '#a8684c']);
    },
  },
  {
    place: {at: [170, 294], size: 1},
    face: {x: 180, y: 214, radius: 76},
    isFlat: true,
    light: {shade: '#0c1448'},
    sky: ['#0c4c60', '#28908c', '#98d8a4'],
    behind(cut, next) {
      lightBehind(cut, next, '#d8ffb8', {rays: 16});
      hills(cut, [380, '#208080'], [426, '#145c6c']);
      cut(...shine([250, 100], 110, '#d8ff80', 'd0'), {add: true, ...flat});
    },
  },
);
