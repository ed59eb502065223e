// The Wood Forgets: a soldier looks at his hand, which turns into leaves.
import {blend, brush, GOLD, line, rect} from '../../fighters/kit.mjs';
import {limb, palm} from '../../fighters/limbs.mjs';
import {helmet} from '../../fighters/neutral/road_guard.mjs';
import {leaf} from '../../fighters/thornkin/things.mjs';
import {bushes, closeUp, hills, lightBehind, personsHead, woods} from '../closeups.mjs';

const SKIN = '#e8b08a';
const STEEL = '#a8b0cc';
const RED = '#d8343c';

function soldiersHead(own) {
  personsHead(own, {skin: SKIN, kind: 'oh', look: [1, 0.3], anger: -0.9, brow: '#7a3c28', iris: '#3c8c4c'});
  own(line([-88, -30, -90, 10, -78, 30], 22, 24, 6) + line([100, -34, 102, 6, 92, 26], 18, 20, 6), '#7a3c28', {shadow: 4}); // prettier-ignore
  helmet(own.in({at: [0, 6]}));
}

function armour(own) {
  own('M-90 44C-50 8 60 8 98 44C110 110 96 160 104 240H-96C-88 160 -102 110 -90 44Z', STEEL, {shadow: 11});
  brush(own)(line([6, 60, 8, 150], 7, 7), blend(STEEL, '#2c1c5c', 0.6), 2, 0.6);
  own(line([-96, 160, 4, 174, 104, 160], 30, 30, 30), '#8c4a30', {shadow: 7});
  own(rect(-18, 150, 46, 42, 8), GOLD, {shadow: 5});
  for (const [x, turn] of [[-98, -0.3], [106, 0.3]]) own('M-52 40C-56 -20 -20 -40 6 -38C40 -34 56 0 50 40C20 54 -24 54 -52 40Z', blend(STEEL, '#ffffff', 0.2), {at: [x, 62], turn, shadow: 9}); // prettier-ignore
  own(line([-72, 40, 4, 84, 80, 40], 36, 42, 36), RED, {shadow: 7});
}

/** His raised hand, and the leaves that it becomes. They fly up to the light, and get smaller. */
function handOfLeaves(cut) {
  limb(cut, [250, 366, 310, 352, 304, 290], [62, 56, 50], STEEL);
  palm(cut, {at: [300, 252], turn: 0.1, size: 1, flip: -1, skin: SKIN});
  const tones = ['#6ac83c', '#ffb83c', '#8ade4a', '#ff8c3c'];
  for (const [i, [x, y, turn, size]] of [
    [274, 226, -0.5, 0.6],
    [294, 214, -0.1, 0.74],
    [316, 214, 0.3, 0.74],
    [334, 232, 0.8, 0.6],
    [326, 128, 1, 0.62],
    [284, 112, -0.4, 0.54],
    [318, 72, 0.5, 0.48],
  ].entries())
    leaf(cut, {at: [x, y], turn, size}, tones[i % 4]);
}

function soldier(cut) {
  armour(cut.in({at: [146, 290]}));
  soldiersHead(cut.in({at: [142, 234], turn: 0.06, size: 0.92}));
}

export default closeUp(soldier, {
  place: {at: [4, -14]},
  face: {x: 156, y: 218, radius: 88},
  light: {tint: '#f8ffc8', shade: '#1c1c54'},
  sky: ['#1c6c5c', '#54a874', '#d0ec98'],
  behind(cut, next) {
    lightBehind(cut, next, '#f4ffb0', {at: [270, 150]});
    woods(cut, ['#4c9c74', '#1c6458']);
    hills(cut, [410, '#2c7c5c']);
  },
  before(cut) {
    handOfLeaves(cut);
    bushes(cut, '#14484c', 520);
  },
});
