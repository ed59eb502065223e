// The floor of the stage: wooden boards that run towards the sun. They are bright where cards stand, and dark at
// the sides. A thin inlay parts the two players.
import {color, mix, noise2, Picture, random} from '../../lib/draw.mjs';

import {coarse, STAGE} from './field.mjs';
import {smooth} from './smooth.mjs';

const {half, far, near} = STAGE;
const SCALE = 0.85; // pixels for each unit of the table
/** The size of the picture. */
export const BOARDS = [Math.round(2 * half * SCALE), Math.round((far - near) * SCALE)];
// in units of the table
const VANISHING = 610; // how far away all boards would meet
const WIDTH = 132; // of each board at the front
/** Where the inlay lies, how thick it is, and how far it reaches to both sides. */
const INLAY = {at: 36, thick: 3.2, reach: 640};

const [DARK, BRIGHT, GAP, EDGE, NIGHT, GOLD, BRASS] = [
  '#c06a40',
  '#f0a45c',
  '#4a1c34',
  '#ffd2a0',
  '#24103f',
  '#ffe6aa',
  '#7a3430',
].map(color);

/** Returns the colour of the boards at a place on the table. */
function wood() {
  const next = random(4);
  const boards = Array.from({length: 64}, () => ({tone: next(), joint: far - (far - near) * (0.15 + 0.8 * next())}));
  const grain = noise2(31);
  return (x, y) => {
    const scale = (VANISHING - y) / (VANISHING - near); // how wide boards are here
    const along = x / scale / WIDTH + 32.5; // one board is exactly in the middle
    const index = Math.floor(along);
    const {tone, joint} = boards.at(index % boards.length);
    const [left, right] = [along - index, index + 1 - along].map((part) => part * WIDTH * scale);
    const gap = Math.max(smooth(1.7 - Math.min(left, right)), 0.7 * smooth(1.8 - Math.abs(y - joint)));
    const shine = smooth((4.5 - left) / 2.5); // the edge that catches the light
    const streaks = grain(along * 6 + index * 13, y / 190, 2);
    const plank = mix(DARK, BRIGHT, 0.14 + 0.56 * tone + 0.42 * (streaks - 0.3));
    return mix(mix(plank, EDGE, 0.2 * shine), GAP, 0.66 * gap);
  };
}
/** How much a place is covered by the inlay, which fades towards the sides. */
const inlayAt = (x, y) =>
  smooth((INLAY.thick - Math.abs(y - INLAY.at)) / 2 + 0.5) * smooth((INLAY.reach - Math.abs(x)) / 160);
/** The light on a place, up to 1. pool: from the lamps above; sun: from the back; front: footlights; dusk: shade */
function lightAt(x, y) {
  const [aside, away] = [x / 900, (y + 10) / 520];
  return {
    dusk: smooth((Math.hypot(aside, away) - 0.44) / 0.5),
    pool: Math.exp(-1.6 * ((x / 700) ** 2 + ((y + 20) / 360) ** 2)),
    sun: Math.exp(-((x / 400) ** 2)) * smooth((y - 90) / 200),
    front: smooth((near + 80 - y) / 80),
  };
}
export function boards() {
  const p = new Picture(...BOARDS);
  const woodAt = wood();
  p.each((px, py) => {
    const [x, y] = [px / SCALE - half, far - py / SCALE];
    const {dusk, pool, sun, front} = lightAt(x, y);
    const floor = mix(woodAt(x, y), BRASS, 0.6 * inlayAt(x, y));
    const shine = 1 - (1 - 0.78 * pool) * (1 - 0.4 * sun) * (1 - 0.3 * front);
    return [...mix(mix(floor, NIGHT, 0.92 * dusk), GOLD, shine).slice(0, 3), 1];
  });
  return coarse(p);
}

export const PICTURES = {'app/Images/Stage/boards.png': boards};
