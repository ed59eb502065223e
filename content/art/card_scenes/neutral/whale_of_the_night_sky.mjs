// Whale of the Night Sky: a whale sleeps above the clouds. Evolved, it is awake.
import {draw} from '../../fighters/neutral/whale_of_the_night_sky.mjs';
import {cloud, disc, stars} from '../backdrops.mjs';
import {closeUp, lightBehind} from '../closeups.mjs';

import {laughingWhale} from './laughing_whale.mjs';

const clouds = (cut, tone) => {
  for (const [x, y, size] of [[40, 430, 1.5], [210, 470, 2], [360, 420, 1.4]]) cloud(cut, [x, y], size, tone); // prettier-ignore
};

export default closeUp(
  draw,
  {
    place: {at: [182, 250], size: 0.84},
    face: {x: 230, y: 214, radius: 92},
    isFlat: true,
    light: {shade: '#1c0c50'},
    sky: ['#44206c', '#9c4c94', '#f4a4a8'],
    behind(cut, next) {
      stars(cut, next, 50, 260);
      lightBehind(cut, next, '#ffd0b8', {rays: 0});
      disc(cut, [290, 130], 66, '#fff0d0', '#ffb0a0');
      clouds(cut, '#b86ca4');
    },
    before: (cut) => cloud(cut, [70, 500], 1.9, '#d894b8'),
    opening: laughingWhale,
  },
  {
    place: {at: [182, 266], size: 0.86},
    face: {x: 222, y: 230, radius: 92},
    isFlat: true,
    light: {shade: '#1c0c50'},
    sky: ['#e07450', '#ffb070', '#fff0b8'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff8d0', {rays: 16});
      clouds(cut, '#f0a880');
    },
    before: (cut) => cloud(cut, [70, 506], 1.9, '#ffd0a8'),
  },
);
