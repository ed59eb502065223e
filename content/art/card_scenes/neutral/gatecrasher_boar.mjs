// Gatecrasher Boar: a boar breaks through a wall. Evolved, it still wears the gate.
import {rect} from '../../../lib/draw.mjs';
import {draw} from '../../fighters/neutral/gatecrasher_boar.mjs';
import {closeUp, hills, lightBehind} from '../closeups.mjs';
import {many} from '../kit.mjs';

/** What is left of the wall, around the hole. */
function brokenWall(cut, tone) {
  const places = [[20, 90], [4, 148], [24, 206], [0, 264], [344, 100], [372, 158], [350, 216], [376, 274], [70, 40], [150, 16], [232, 20], [312, 44]]; // prettier-ignore
  cut(
    many(places.length, (i) => rect(places[i][0] - 46, places[i][1] - 25, 92, 50, 8)),
    tone,
    {shadow: 8},
  );
}

export default closeUp(
  draw,
  {
    place: {at: [166, 262], size: 1},
    face: {x: 200, y: 206, radius: 92},
    isFlat: true,
    sky: ['#5c80b8', '#94b8dc', '#e0ecf4'],
    behind(cut, next) {
      lightBehind(cut, next, '#ffffff', {at: [196, 190]});
      brokenWall(cut, '#5c70ac');
      hills(cut, [420, '#6478ac']);
    },
    before(cut) {
      for (const [x, y, turn, size] of [[52, 420, 0.5, 1], [344, 404, -0.4, 0.9], [208, 478, 0.2, 1.1]]) cut(rect(-40, -24, 80, 48, 9), '#8094cc', {at: [x, y], turn, size, shadow: 10}); // prettier-ignore
    },
  },
  {
    place: {at: [174, 268], size: 0.98},
    face: {x: 202, y: 212, radius: 90},
    isFlat: true,
    sky: ['#e0803c', '#ffb860', '#fff0b0'],
    behind(cut, next) {
      lightBehind(cut, next, '#fff8d0', {rays: 16});
      hills(cut, [380, '#d08444'], [436, '#a05c40']);
    },
  },
);
