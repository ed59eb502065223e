// The land behind a deck: an evening sky whose light is behind the cards, hills, and the sunlit road on which small folk
// carry the cards.
import {blend, circle, down, Picture, polygon, random, rect} from '../lib/draw.mjs';
import {LANDS} from './lands.mjs';
import {DENSITY, LEADER_AT, STAGE} from './sizes.mjs';

const [WIDTH, HEIGHT] = STAGE.map((v) => Math.round(v * DENSITY));
const LIGHT = HEIGHT - 531; // the upper edge of the cards in the middle

const DUSK = '#20143c';

/** Land whose edge is `high` above the picture's foot in the middle, and sinks to the sides like the parade. */
function ground(high, rolling = 0, phase = 0) {
  const steps = 90;
  const line = Array.from({length: steps + 1}, (_, i) => {
    const x = (i / steps) * WIDTH;
    const hill = Math.sin(x / 190 + phase) + 0.6 * Math.sin(x / 83 + 2 * phase);
    return [x, HEIGHT - high + ((x - WIDTH / 2) / 960) ** 2 * 17 - hill * rolling];
  });
  return polygon([...line, [WIDTH, HEIGHT + 20], [0, HEIGHT + 20]]);
}
function stars(p) {
  const next = random(11);
  for (let i = 0; i < 110; i++) {
    const r = 0.8 + next() ** 3 * 1.8;
    p.fill(circle(next() * WIDTH, next() ** 1.4 * LIGHT, r), '#fff8e8', {alpha: 0.25 + 0.4 * next()});
  }
}
/** The hill on which the leader stands. If there are cards, they cover it. */
function lookout() {
  const [x, high] = LEADER_AT.map((v) => v * DENSITY);
  const foot = HEIGHT - 145;
  const top = HEIGHT - high - 4;
  const [middle, wide] = [WIDTH / 2 + x, 500];
  const side = (s) => `C${middle + s * 150} ${top} ${middle + s * 190} ${foot} ${middle + s * wide} ${foot}`;
  return `M${middle} ${top}${side(1)}H${middle - wide}C${middle - 190} ${foot} ${middle - 150} ${top} ${middle} ${top}Z`;
}
/** The land of a class. */
export function stage(clan) {
  const {sky, hills, road} = LANDS[clan - 1];
  const p = new Picture(WIDTH, HEIGHT, down(0, LIGHT + 60, ...sky));
  stars(p);
  const center = [WIDTH / 2, LIGHT + 260];
  const stops = [
    [0, `${sky[2]}38`],
    [0.4, `${sky[2]}20`],
    [1, `${sky[2]}00`],
  ];
  p.fill(circle(...center, 900), {center, radius: 900, stops}, {add: true});
  const [far, near] = hills;
  p.fill(lookout(), down(LIGHT, HEIGHT - 180, blend(far, sky[2], 0.35), far));
  p.fill(ground(182, 9, 1), down(HEIGHT - 196, HEIGHT - 106, far, near));
  p.fill(ground(146, 7, 4), down(HEIGHT - 158, HEIGHT - 78, blend(near, far, 0.35), near));
  p.fill(ground(91), blend(road, '#fff4cc', 0.5));
  p.fill(ground(88), down(HEIGHT - 88, HEIGHT, road, blend(road, '#b0583c', 0.4)));
  // dusk below the cards, so that these are the brightest
  return p.fill(rect(0, HEIGHT - 330, WIDTH, 330), down(HEIGHT - 330, HEIGHT, `${DUSK}00`, `${DUSK}70`, `${DUSK}74`));
}
