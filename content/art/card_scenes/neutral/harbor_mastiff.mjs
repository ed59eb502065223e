// Harbor Mastiff: a huge dog sits in the harbour, and no wave gets past her. Evolved, she has fetched an anchor.
import {draw} from '../../fighters/neutral/harbor_mastiff.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';

export default closeUp(
  draw,
  {
    place: {at: [194, 288], size: 0.92},
    face: {x: 194, y: 194, radius: 84},
    isFlat: true,
    light: {shade: '#3c1850'},
    sky: ['#1c5c98', '#4ca4c8', '#c0ecdc'],
    behind(cut, next) {
      lightBehind(cut, next, '#f8ffe0');
      hills(cut, [300, '#3c94b8'], [350, '#2874a0'], [420, '#1c5888']);
    },
  },
  {
    place: {at: [180, 292], size: 0.98},
    face: {x: 182, y: 192, radius: 88},
    isFlat: true,
    light: {shade: '#3c1850'},
    sky: ['#3c2c7c', '#9c5ca0', '#ffb8a0'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffe4b8', {rays: 16});
      hills(cut, [340, '#84508c'], [410, '#54387c']);
    },
  },
);
