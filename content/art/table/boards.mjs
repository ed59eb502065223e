// The floor of the stage: warm wooden boards that run towards the sun. They are calm, and darker where cards stand.
import {color, mix, noise2, Picture, random} from '../../lib/draw.mjs';

import {coarse, STAGE} from './field.mjs';
import {smooth} from './smooth.mjs';

const {half, far, near} = STAGE;
const SCALE = 0.85; // pixels for each unit of the table
export const FLOOR = [Math.round(2 * half * SCALE), Math.round((far - near) * SCALE)];
/** How far away all boards would meet, and how wide each is at the front. */
const VANISHING = 535;
const BOARD = 107;
/** Rows of cards: their middle on the table, and how far the shade around them reaches. */
const ROWS = [
  [110, 74],
  [-160, 96],
];

const [DARK, BRIGHT, GAP, NIGHT, GOLD] = ['#984434', '#cc7448', '#35143c', '#34103f', '#ffbc68'].map(color);

/** Returns the colour of the boards at a place on the table. */
function wood() {
  const next = random(4);
  const boards = Array.from({length: 64}, () => ({tone: next(), joint: far - (far - near) * (0.15 + 0.8 * next())}));
  const grain = noise2(31);
  return (x, y) => {
    const scale = (VANISHING - y) / (VANISHING - near); // how wide boards are here
    const along = x / scale / BOARD + 32.5; // one board is exactly in the middle
    const index = Math.floor(along);
    const {tone, joint} = boards.at(index % boards.length);
    const edge = Math.min(along - index, index + 1 - along) * BOARD * scale;
    const gap = Math.max(smooth(1.9 - edge), 0.8 * smooth(2 - Math.abs(y - joint)));
    const streaks = grain(along * 7 + index * 13, y / 150, 2);
    return mix(mix(DARK, BRIGHT, 0.12 + 0.5 * tone + 0.5 * (streaks - 0.3)), GAP, 0.72 * gap);
  };
}
/** How much light falls on a place: the sun's at the back, and that of the footlights. */
function lightAt(x, y) {
  const aside = Math.abs(x) / 880;
  const pool = smooth(1.25 - Math.hypot(aside, (y + 40) / 620));
  const sun = Math.exp(-((x / 420) ** 2)) * smooth((y - 60) / 190);
  const shade = ROWS.reduce((sum, [at, reach]) => sum + Math.exp(-(((y - at) / reach) ** 2)), 0);
  return {pool, sun, front: smooth((near + 90 - y) / 90), shade: shade * smooth((1.02 - aside) * 3)};
}
export function boards() {
  const p = new Picture(...FLOOR);
  const woodAt = wood();
  p.each((px, py) => {
    const [x, y] = [px / SCALE - half, far - py / SCALE];
    const {pool, sun, front, shade} = lightAt(x, y);
    const lit = mix(NIGHT, woodAt(x, y), 0.3 + 0.7 * pool);
    return mix(mix(lit, GOLD, 0.2 * pool ** 2 + 0.46 * sun + 0.3 * front), NIGHT, 0.2 * Math.min(1, shade));
  });
  return coarse(p);
}

export const PICTURES = {'app/Images/Stage/boards.png': boards};
