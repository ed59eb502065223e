// The floor of the stage: wooden boards with a painted road, which leads from the set to the audience. Cards stand on
// the road, so it is calm.
import {color, mix, Picture, random} from '../../lib/draw.mjs';

import {STAGE} from './field.mjs';
import {LOOKS, SETS, turnColors} from './sets.mjs';
import {smooth} from './smooth.mjs';

const {half, far, near} = STAGE;
const SCALE = 0.85; // pixels for each unit of the table
/** The size of the picture. */
export const BOARDS = [Math.round(2 * half * SCALE), Math.round((far - near) * SCALE)];
// in units of the table
const VANISHING = 1000; // how far away all boards would meet
const WIDTH = 150; // of each board at the front
const ROAD = 760; // half the width of the road there
const EDGE = 16;

// Beams of the paper sun: where it stands behind the stage, and how many lie on a half circle.
const SUN = [760, 560];
const BEAMS = 13;
const beamAt = (x, y) => {
  const turn = ((Math.atan2(SUN[1] - y, SUN[0] - x) / Math.PI) * BEAMS) % 1;
  return smooth((0.25 - Math.abs(turn - 0.5)) * 60 + 0.5);
};

/** How bright each board is, and the gaps between them: around 0. */
function wood() {
  const next = random(4);
  const tones = Array.from({length: 40}, next);
  return (along, scale) => {
    const board = along / WIDTH + 20.5; // one board is exactly in the middle
    const index = Math.floor(board);
    const gap = smooth(2.2 - Math.min(board - index, index + 1 - board) * WIDTH * scale);
    return 0.09 * (tones.at(index % tones.length) - 0.5) - 0.2 * gap;
  };
}
/** The floor of a set. */
export function boards(name) {
  const {set, turn} = LOOKS[name];
  const woodAt = wood();
  const [road, edge, ground] = SETS[set].floor.map(color);
  const floor = new Picture(...BOARDS).each((px, py) => {
    const [x, y] = [px / SCALE - half, far - py / SCALE];
    const scale = (VANISHING - y) / (VANISHING - near); // how wide boards are here
    const along = x / scale;
    const inside = (ROAD - Math.abs(along)) * scale;
    const onRoad = smooth(inside * 0.7 + 0.5);
    const onEdge = onRoad * smooth((EDGE * scale - inside) * 0.7 + 0.5);
    const shadow = smooth(1 + inside / 26) * (1 - onRoad); // the road is a sheet of paper
    const dusk = 0.3 * smooth((Math.abs(x) - 450) / 800) + 0.3 * smooth((y - 90) / 160); // the set throws a shadow
    const light = 0.95 + woodAt(along, scale) + 0.09 * beamAt(x, y) - 0.35 * shadow - dusk;
    const [r, g, b] = mix(mix(ground, road, onRoad), edge, onEdge);
    return [r * light ** 0.6, g * light ** 1.1, b * light ** 0.8, 1]; // shade has more colour than light
  });
  return turnColors(floor, turn);
}

export const PICTURES = Object.fromEntries(
  Object.keys(LOOKS).map((name) => [`app/Images/Stage/boards_${name}.png`, () => boards(name)]),
);
