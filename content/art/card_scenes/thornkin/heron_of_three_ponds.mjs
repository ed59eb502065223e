// Heron of Three Ponds: a heron practises beside the ponds in which it learns. Evolved, it has a sword and a shield.
import {circle} from '../../../lib/draw.mjs';
import {draw} from '../../fighters/thornkin/heron_of_three_ponds.mjs';
import {bulrush} from '../../fighters/thornkin/things.mjs';
import {disc} from '../backdrops.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';
import {flat} from '../kit.mjs';

/** Three ponds, in which the sky is seen. */
function ponds(cut, tone) {
  for (const [x, y, wide] of [[60, 404, 84], [330, 420, 90], [180, 480, 130]]) cut(circle(x, y, wide, wide * 0.26), tone, flat); // prettier-ignore
}

export default closeUp(
  draw,
  {
    place: {at: [144, 290], size: 0.94},
    face: {x: 152, y: 192, radius: 80},
    isFlat: true,
    light: {shade: '#2a2464'},
    sky: ['#e88c8c', '#ffb8a0', '#ffe4bc'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff0c8', {rays: 0});
      disc(cut, [250, 170], 104, '#fff4d0', '#ffb890');
      hills(cut, [330, '#d88c94'], [374, '#a8607c']);
      ponds(cut, '#ffd0b0');
      bulrush(cut, {at: [28, 420], size: 0.9, turn: -0.05});
    },
  },
  {
    place: {at: [132, 288], size: 0.86},
    face: {x: 140, y: 200, radius: 74},
    isFlat: true,
    light: {shade: '#0c1450'},
    sky: ['#0c4c7c', '#2c9cac', '#a0e4c8'],
    behind(cut, next) {
      lightBehind(cut, next, '#f0ffd8', {rays: 16});
      hills(cut, [340, '#2c8ca0'], [390, '#186c88']);
      ponds(cut, '#a8f0e4');
    },
  },
);
