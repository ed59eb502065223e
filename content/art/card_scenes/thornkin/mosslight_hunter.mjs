// Mosslight Hunter: she shoots Moss Lights with her bow. Evolved, they sit on her cap.
import {draw} from '../../fighters/thornkin/mosslight_hunter.mjs';
import {bushes, closeUp, hills, lightBehind, woods} from '../closeups.mjs';
import {flat, shine} from '../kit.mjs';

const mossLightsLight = (cut, at) => cut(...shine(at, 110, '#d8ff80', 'd0'), {add: true, ...flat});

export default closeUp(
  draw,
  {
    place: {at: [196, 284], size: 0.86},
    face: {x: 150, y: 210, radius: 80},
    isFlat: true,
    light: {shade: '#1c1050'},
    sky: ['#3c2c7c', '#8c5ca4', '#f0b0a8'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffe0b0', {at: [170, 180]});
      woods(cut, ['#7c4c98', '#3c2c78']);
      hills(cut, [410, '#54388c']);
      mossLightsLight(cut, [326, 290]);
    },
    before: (cut) => bushes(cut, '#2c1c5c', 514),
  },
  {
    place: {at: [184, 290], size: 0.86},
    face: {x: 156, y: 216, radius: 80},
    light: {shade: '#0c1448'},
    sky: ['#0c3c64', '#1c7c8c', '#7cccac'],
    behind(cut, next) {
      lightBehind(cut, next, '#d8ffb0', {rays: 16});
      woods(cut, ['#1c7488', '#0c3c60']);
      hills(cut, [410, '#145878']);
      mossLightsLight(cut, [310, 300]);
    },
    before: (cut) => bushes(cut, '#0c2c50', 514),
  },
);
