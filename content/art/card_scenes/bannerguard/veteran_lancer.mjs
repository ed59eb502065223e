// Veteran Lancer: an old woman rides into battle on a bored horse. Evolved, both of them enjoy it.
import {draw} from '../../fighters/bannerguard/veteran_lancer.mjs';
import {bushes, closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [190, 296], size: 1.06},
    face: {x: 158, y: 180, radius: 66},
    sky: ['#3c84b8', '#84c4d0', '#e8f4c8'],
    behind(cut, next) {
      lightBehind(cut, next, '#fffce0');
      hills(cut, [350, '#84bc8c'], [400, '#4c9480']);
    },
    before: (cut) => bushes(cut, '#24645c', 500),
  },
  {
    place: {at: [190, 296], size: 1.06},
    face: {x: 158, y: 180, radius: 66},
    sky: ['#b04054', '#f08c64', '#ffe4a8'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff4c0', {rays: 16});
      hills(cut, [380, '#c05858'], [430, '#8c3854']);
    },
  },
);
