// The floor of the stage: wooden boards with a painted road, which leads from the set to the audience. Cards stand on
// the road, so it is calm.
import {blend, color, mix, noise2, Picture, random} from '../../lib/draw.mjs';

import {STAGE} from './field.mjs';
import {LOOKS, SETS, turnColor} from './sets.mjs';
import {between, smooth} from './smooth.mjs';

const {half, far, near} = STAGE;
const SCALE = 0.85; // pixels for each unit of the table
/** The size of the picture. */
export const BOARDS = [Math.round(2 * half * SCALE), Math.round((far - near) * SCALE)];
// These are in units of the table. Boards and road get narrower towards the back.
const VANISHING = 1000; // where all boards would meet
const BOARD = 150; // the width of a board at the front
const ROAD = 860; // half the width of the road at the front
const EDGE = 16; // the width of the road's edge at the front
const LENGTH = 14; // how fast the wood's veins get longer towards the front
const JOINTS = 9; // between the ends of boards

// Where the light of the theatre falls: its middle and how far it reaches, both in units of the table.
const POOL = {at: [0, -40], reach: [820, 560]};
// The paper sun behind the opponent's leader throws two soft beams over the boards: their middle at the front, and half
// their width.
const BEAMS = [
  [-330, 210],
  [280, 120],
];
const SLANT = 1.15; // how far a beam moves to the right for each unit towards the back
// A soft light on the boards at the left of the road, where only small things stand.
const LEFT = {at: [-760, 40], reach: [460, 420], tone: color('#cc6888'), strong: 0.9};
const HONEY = '#f0943c'; // a tinge of all paint
/** The road in the dark, in more and more light, and in the brightest. Its own colour is between the last two. */
const [NIGHT, PLUM, ROSE, SHINE] = ['#2c2080', '#6a2478', '#d84c60', '#fff0c4'];

/** Returns how much of the sun's light falls on a place, from 0 to 1. */
function sunlight(x, y) {
  const atFront = x - SLANT * (y - near);
  const inBeam = ([middle, wide]) => smooth(1.5 - Math.abs(atFront - middle) / wide);
  return Math.max(...BEAMS.map(inBeam));
}

/**
 * Returns a function for the brightness of the wood, which is around 0, and lower in the gaps between boards.
 * frontX: where the board under a place begins at the front; scale: how wide boards are at this place, 1 at the front
 */
function wood() {
  const next = random(4);
  const tones = Array.from({length: 40}, next);
  const [broad, fine] = [noise2(11), noise2(12)];
  return (frontX, scale) => {
    const board = frontX / BOARD + 20.5; // one board is exactly in the middle
    const index = Math.floor(board);
    const tone = tones.at(index % tones.length);
    const along = LENGTH / scale + 40 * tone; // how far back this is, from another place of each board's tree
    const joint = (along / JOINTS) % 1; // boards end here
    const aside = Math.min(board - index, index + 1 - board) * BOARD * scale; // from the board's edge
    const before = (Math.min(joint, 1 - joint) * JOINTS * scale ** 2 * (VANISHING - near)) / LENGTH; // from its end
    const gap = smooth(2.4 - Math.min(aside, before));
    const worn = smooth(1.6 - Math.min(aside, before) / 7); // edges are round
    // Veins bend around knots.
    const bend = broad(frontX * 0.01 + 90, along * 0.3 + 60, 2) - 0.5;
    const veins = Math.sin(frontX * 0.13 + bend * 34 + tone * 9);
    const fibres = fine(frontX * 0.2 + 400, along * 0.5 + 20, 2) - 0.5;
    return 0.2 * (tone - 0.5) - 0.24 * gap - 0.05 * worn + scale * (0.035 * veins + 0.13 * fibres) + 0.12 * bend;
  };
}
/** The floor of a set. */
export function boards(name) {
  const {set, turn} = LOOKS[name];
  const woodAt = wood();
  const [road, edge, ground] = SETS[set].floor.map((tone) => blend(turnColor(tone, turn), HONEY, 0.6));
  const quiet = color(blend(ground, NIGHT, 0.8)); // nobody stands beside the road
  const onPaint = between([NIGHT, blend(PLUM, road, 0.15), blend(ROSE, road, 0.35), road, blend(road, SHINE, 0.6)]);
  return new Picture(...BOARDS).each((px, py) => {
    const [x, y] = [px / SCALE - half, far - py / SCALE];
    const scale = (VANISHING - y) / (VANISHING - near);
    const frontX = x / scale;
    const inside = (ROAD - Math.abs(frontX)) * scale; // how far inside the road; negative beside it
    const onRoad = smooth(inside / 70 + 0.5);
    const onEdge = onRoad * smooth((EDGE * scale - inside) * 0.7 + 0.5);
    const shadow = smooth(1 + inside / 26) * (1 - onRoad); // the road is a sheet of paper on the boards
    const away = Math.hypot((x - POOL.at[0]) / POOL.reach[0], (y - POOL.at[1]) / POOL.reach[1]);
    const outside = smooth((away - 0.25) / 0.9); // the theatre looks at the middle
    const grain = (1 - 0.5 * outside) * woodAt(frontX, scale);
    const light = 0.45 - 0.34 * outside + 0.1 * (1 - outside) * sunlight(x, y) + 0.6 * grain;
    const lit = mix(onPaint(light), color(edge), onEdge * 0.5 * (1 - outside));
    const beside = Math.max(0.1, 1 - 0.35 * outside + grain - 0.4 * shadow);
    const aside = Math.hypot((x - LEFT.at[0]) / LEFT.reach[0], (y - LEFT.at[1]) / LEFT.reach[1]);
    const [r, g, b] = mix(
      mix(quiet, LEFT.tone, LEFT.strong * smooth(1 - aside)).map((v) => v * beside),
      lit,
      onRoad,
    );
    return [r, g, b, 1];
  });
}

export const PICTURES = Object.fromEntries(
  Object.keys(LOOKS).map((name) => [`app/Images/Stage/boards_${name}.png`, () => boards(name)]),
);
