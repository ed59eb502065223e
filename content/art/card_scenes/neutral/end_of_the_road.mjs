// End of the Road: a knight has walked on where the road ends, and looks down.
import {blend, line, polygon, xy} from '../../fighters/kit.mjs';
import {arm} from '../../fighters/limbs.mjs';
import {helmet} from '../../fighters/neutral/road_guard.mjs';
import {cloud} from '../backdrops.mjs';
import {closeUp, lightBehind, personsHead} from '../closeups.mjs';

const SKIN = '#f0b890';
const BLUE = '#4c6cc8';
const RED = '#d8343c';

/** A signpost that points down, where the road breaks off. */
function sign(cut) {
  cut(line([64, 60, 68, 420], 22, 22), '#8c543c', {shadow: 9});
  cut('M-20 404L96 396L124 420L92 450L104 500L60 560H-20Z', '#a86c60', {shadow: 12});
  cut('M-20 392L100 384L124 420L-20 430Z', '#ffdca0', {shadow: 5});
  const own = cut.in({at: [64, 130], turn: -0.06});
  own(polygon(xy([-42, -70, 42, -70, 42, 12, 74, 12, 0, 86, -74, 12, -42, 12])), '#ffe8b8', {shadow: 11});
  own(polygon(xy([-26, -54, 26, -54, 26, 28, 38, 28, 0, 64, -38, 28, -26, 28])), RED, {shadow: 2});
}

/** He hangs in the air, with his arms spread. */
function knight(cut) {
  sign(cut);
  const own = cut.in({at: [222, 286], size: 0.94, turn: 0.06});
  arm(own, [-70, 60, -120, 40, -146, -10], {sleeve: blend(BLUE, '#1c0c40', 0.2), skin: SKIN, open: true, wide: 50});
  own('M-80 44C-44 14 56 14 88 44C106 110 108 160 112 200H-104C-100 160 -98 110 -80 44Z', BLUE, {shadow: 11});
  own(line([-106, 186, 4, 200, 114, 186], 30, 32, 30), RED, {shadow: 6});
  arm(own, [76, 60, 126, 40, 150, -16], {sleeve: blend(BLUE, '#ffffff', 0.12), skin: SKIN, open: true, wide: 50});
  const head = own.in({at: [-6, -54]});
  personsHead(head, {skin: SKIN, kind: 'oh', look: [0, 1.5], anger: -0.9, brow: '#5a3024', iris: '#3c80c0'});
  helmet(head.in({at: [0, 2]}));
}

export default closeUp(knight, {
  face: {x: 216, y: 228, radius: 86},
  light: {shade: '#2c1050'},
  sky: ['#8c4c94', '#e0889c', '#ffd4b0'],
  behind(cut, next) {
    lightBehind(cut, next, '#ffecc8');
    for (const [x, y, size] of [[330, 400, 1.3], [210, 470, 1.8]]) cloud(cut, [x, y], size, '#e8a0b0'); // prettier-ignore
  },
  before: (cut) => cloud(cut, [290, 510], 1.8, '#ffd8d0'),
});
