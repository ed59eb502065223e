// The floor of the stage: wooden boards with a painted road, which leads from the set to the audience. Cards stand on
// the road, so it is calm.
import {color, mix, Picture, random} from '../../lib/draw.mjs';

import {STAGE} from './field.mjs';
import {LOOKS, SETS, turnColor} from './sets.mjs';
import {smooth} from './smooth.mjs';

const {half, far, near} = STAGE;
const SCALE = 0.85; // pixels for each unit of the table
/** The size of the picture. */
export const BOARDS = [Math.round(2 * half * SCALE), Math.round((far - near) * SCALE)];
// These are in units of the table. Boards and road get narrower towards the back.
const VANISHING = 1000; // where all boards would meet
const BOARD = 150; // the width of a board at the front
const ROAD = 760; // half the width of the road at the front
const EDGE = 16; // the width of the road's edge at the front

// Beams of the paper sun: where it stands behind the stage, and how many lie on a half circle.
const SUN = [760, 560];
const BEAMS = 13;
/** Returns 1 in a beam, and 0 between two. */
const beamAt = (x, y) => {
  const turn = ((Math.atan2(SUN[1] - y, SUN[0] - x) / Math.PI) * BEAMS) % 1;
  return smooth((0.25 - Math.abs(turn - 0.5)) * 60 + 0.5);
};

/**
 * Returns a function for the brightness of the wood, which is around 0, and lower in the gaps between boards.
 * frontX: where the board under a place begins at the front; scale: how wide boards are at this place, 1 at the front
 */
function wood() {
  const next = random(4);
  const tones = Array.from({length: 40}, next);
  return (frontX, scale) => {
    const board = frontX / BOARD + 20.5; // one board is exactly in the middle
    const index = Math.floor(board);
    const gap = smooth(2.2 - Math.min(board - index, index + 1 - board) * BOARD * scale);
    return 0.09 * (tones.at(index % tones.length) - 0.5) - 0.2 * gap;
  };
}
/** The floor of a set. */
export function boards(name) {
  const {set, turn} = LOOKS[name];
  const woodAt = wood();
  const [road, edge, ground] = SETS[set].floor.map((tone) => color(turnColor(tone, turn)));
  return new Picture(...BOARDS).each((px, py) => {
    const [x, y] = [px / SCALE - half, far - py / SCALE];
    const scale = (VANISHING - y) / (VANISHING - near);
    const frontX = x / scale;
    const inside = (ROAD - Math.abs(frontX)) * scale; // how far inside the road; negative beside it
    const onRoad = smooth(inside * 0.7 + 0.5);
    const onEdge = onRoad * smooth((EDGE * scale - inside) * 0.7 + 0.5);
    const shadow = smooth(1 + inside / 26) * (1 - onRoad); // the road is a sheet of paper on the boards
    const dusk = 0.3 * smooth((Math.abs(x) - 450) / 800) + 0.3 * smooth((y - 90) / 160); // the set throws a shadow
    const light = 0.95 + woodAt(frontX, scale) + 0.09 * beamAt(x, y) - 0.35 * shadow - dusk;
    const [r, g, b] = mix(mix(ground, road, onRoad), edge, onEdge);
    return [r * light ** 0.6, g * light ** 1.1, b * light ** 0.8, 1]; // shade has more colour than light
  });
}

export const PICTURES = Object.fromEntries(
  Object.keys(LOOKS).map((name) => [`app/Images/Stage/boards_${name}.png`, () => boards(name)]),
);
