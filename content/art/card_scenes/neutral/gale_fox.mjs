// Gale Fox: a fox races across a meadow, faster than the wind. Evolved, it stands on its own whirlwind.
import {draw} from '../../fighters/neutral/gale_fox.mjs';
import {cloud} from '../backdrops.mjs';
import {bushes, closeUp, hills, lightBehind, wind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [126, 266], size: 0.96, turn: 0.04},
    face: {x: 166, y: 190, radius: 92},
    light: {shade: '#3a1440'},
    sky: ['#1c7cc0', '#5cc0dc', '#c8f0dc'],
    behind(cut, next) {
      lightBehind(cut, next, '#f4ffdc', {at: [250, 150]});
      cloud(cut, [330, 110], 0.8, '#e4f8ff');
      hills(cut, [300, '#6cc4b4'], [348, '#3c9c94'], [410, '#1f7478']);
      wind(cut, '#ffffff', [-20, 120, 190], [-30, 168, 130, 12], [-20, 240, 100]);
    },
    before(cut) {
      bushes(cut, '#145460', 506);
      wind(cut, '#ffffff', [-20, 410, 330, 12], [170, 452, 240]);
    },
  },
  {
    place: {at: [176, 274], size: 1.02},
    face: {x: 184, y: 204, radius: 92},
    light: {tint: '#e8ecff', shade: '#1c0c4c'},
    sky: ['#1c1c68', '#3c58c0', '#8cc4f0'],
    behind(cut, next) {
      lightBehind(cut, next, '#b8e4ff', {rays: 16});
      for (const [x, y, size] of [[40, 130, 1], [360, 170, 1.1], [20, 330, 1.3], [372, 380, 1.4]]) cloud(cut, [x, y], size, '#4c64c4'); // prettier-ignore
      wind(cut, '#e4f4ff', [-20, 220, 150, 14], [250, 110, 160, 12], [270, 300, 150, 14]);
    },
    before(cut) {
      bushes(cut, '#24307c', 512);
    },
  },
);
