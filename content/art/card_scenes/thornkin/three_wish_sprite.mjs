// Three-Wish Sprite: it rises out of a wishing well with a wish in its hand. Evolved, it has one for each hand.
import {circle} from '../../../lib/draw.mjs';
import {draw} from '../../fighters/thornkin/three_wish_sprite.mjs';
import {bushes, closeUp, lightBehind, woods} from '../closeups.mjs';
import {FLAME, flat} from '../kit.mjs';

const well = (cut, tone) => {
  cut(circle(192, 470, 176, 40), tone, {shadow: 10});
  cut(circle(192, 466, 150, 29), '#ffe08a', {glow: 30, glowColor: FLAME, ...flat});
};

export default closeUp(
  draw,
  {
    place: {at: [204, 258], size: 0.88},
    face: {x: 208, y: 214, radius: 78},
    light: {tint: '#fff0b0', shade: '#6a1c2c'},
    sky: ['#0c2c4c', '#145c64', '#3c9478'],
    behind(cut, next) {
      lightBehind(cut, next, '#f8f08c', {at: [198, 220]});
      woods(cut, ['#18645c', '#0c3c4c']);
      well(cut, '#2c5c64');
    },
    before: (cut) => bushes(cut, '#0a2c40', 516),
  },
  {
    place: {at: [192, 260], size: 0.84},
    face: {x: 196, y: 218, radius: 80},
    light: {tint: '#fff0b0', shade: '#6a1440'},
    sky: ['#2c1458', '#6c2c80', '#c05c8c'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffc88c', {at: [198, 220], rays: 16});
      woods(cut, ['#6c2c7c', '#381854']);
      well(cut, '#5c3470');
    },
    before: (cut) => bushes(cut, '#2c1048', 516),
  },
);
