// Ember Moth: at night, a moth flies to a candle. Evolved, it has caught the moon.
import {draw} from '../../fighters/neutral/ember_moth.mjs';
import {stars} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';
import {FLAME, flat, ribbon, shine} from '../kit.mjs';

function candle(cut) {
  cut(...shine([192, 420], 190, '#ffb050', 'e0'), {add: true, ...flat});
  cut(ribbon([[192, 466], [192, 560]], 58, 60), '#ffe8c4', {shadow: 8}); // prettier-ignore
  cut('M196 376C226 412 224 448 192 458C160 448 158 418 180 404C190 396 196 388 196 376Z', '#ffb43c', {glow: 30, glowColor: FLAME, ...flat}); // prettier-ignore
  cut('M194 412C208 430 206 446 192 452C178 446 178 430 194 412Z', '#fffbe0', flat);
}

export default closeUp(
  draw,
  {
    place: {at: [188, 268], size: 0.86},
    face: {x: 194, y: 200, radius: 86},
    light: {tint: '#ffe0a0', shade: '#2c0c40'},
    sky: ['#200c3c', '#4c1850', '#8c3c54'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffb060', {strong: 'b8'});
      hills(cut, [400, '#4c1c50'], [450, '#341444']);
    },
    before: candle,
  },
  {
    place: {at: [188, 280], size: 0.9},
    face: {x: 194, y: 212, radius: 88},
    light: {tint: '#fff0c0', shade: '#0c1048'},
    sky: ['#0c1048', '#243484', '#5c70c0'],
    behind(cut, next) {
      stars(cut, next, 40, 380);
      lightBehind(cut, next, '#fff0b0', {at: [196, 320], far: 290});
    },
  },
);
