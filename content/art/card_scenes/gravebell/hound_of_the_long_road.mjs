// Hound of the Long Road: a dog runs home with a stick. Evolved, it has fetched the moon.
import {draw} from '../../fighters/gravebell/hound_of_the_long_road.mjs';
import {disc, stars} from '../backdrops.mjs';
import {bushes, closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [122, 286], size: 0.94},
    face: {x: 184, y: 220, radius: 90},
    light: {shade: '#1c1454'},
    sky: ['#44246c', '#a05094', '#ffb098'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffdcb0', {rays: 0});
      disc(cut, [236, 150], 88, '#fff0c8', '#ffa890');
      hills(cut, [360, '#944c8c'], [410, '#64387c']);
    },
    before: (cut) => bushes(cut, '#34205c', 512),
  },
  {
    place: {at: [122, 286], size: 0.9},
    face: {x: 180, y: 216, radius: 86},
    light: {shade: '#1c1454'},
    sky: ['#341c5c', '#6c3c8c', '#c880a8'],
    behind(cut, next) {
      stars(cut, next, 50, 300);
      lightBehind(cut, next, '#ffe8b0', {at: [280, 280]});
      hills(cut, [390, '#643c84'], [440, '#442868']);
    },
  },
);
