// The night behind a deck: golden paper clouds behind the cards, a cloud of its own behind the leader, and the dark ground.
// The wagon hides the road itself.
import {blend, circle, down, Picture, polygon, random, rect, xy} from '../lib/draw.mjs';
import {NIGHTS} from './class_colors.mjs';
import {DENSITY, STAGE} from './sizes.mjs';

const [WIDTH, HEIGHT] = STAGE.map((v) => Math.round(v * DENSITY));
const CARDS = [HEIGHT - 494, HEIGHT - 172]; // the upper and lower edge of the cards in the middle
const LEADER_Y = HEIGHT - 661; // the middle of the leader's head
/** The clouds behind the cards, from top to bottom. */
const DAWN = ['#ffeeb0', '#fcc068', '#ec8c4c', '#bc5450', '#7c3054'];

/** The ground rolls a little, and sinks to the sides like the parade. */
function ground() {
  const steps = 90;
  const line = Array.from({length: steps + 1}, (_, i) => {
    const x = (i / steps) * WIDTH;
    const hill = Math.sin(x / 190 + 1) + 0.6 * Math.sin(x / 83 + 2);
    return [x, HEIGHT - 150 + ((x - WIDTH / 2) / 960) ** 2 * 17 - hill * 9];
  });
  return polygon([...line, [WIDTH, HEIGHT + 20], [0, HEIGHT + 20]]);
}
function stars(p) {
  const next = random(11);
  for (let i = 0; i < 90; i++) {
    const r = 0.8 + next() ** 3 * 1.8;
    p.fill(circle(next() * WIDTH, next() ** 1.4 * CARDS[0], r), '#fff8e8', {alpha: 0.2 + 0.5 * next()});
  }
}
/** A bank of paper clouds. high, aside: how far above the cards it ends, in the middle and at the sides */
function clouds(high, aside, wide, seed) {
  const next = random(seed);
  const puffs = [];
  for (let x = -wide * next(); x < WIDTH + wide; x += wide * (0.8 + 0.3 * next())) {
    const far = Math.min(1, Math.abs(x - WIDTH / 2) / 900);
    const top = CARDS[0] - aside - (high - aside) * Math.cos((far * Math.PI) / 2) ** 1.5 + 22 * far ** 2;
    const r = wide * (0.62 + 0.16 * next());
    puffs.push(circle(x, top + r, r), rect(x - r, top + r, 2 * r, CARDS[1] - top));
  }
  return puffs.join('');
}
/** A round paper cloud behind the leader. It isn't golden, because some leaders have golden hair. */
function cloudlet(size) {
  const puffs = Array.from({length: 11}, (_, i) => {
    const way = (i / 11) * 2 * Math.PI;
    return circle(WIDTH / 2 + 112 * size * Math.sin(way), LEADER_Y - 84 * size * Math.cos(way), 48 * size);
  });
  return puffs.join('') + circle(WIDTH / 2, LEADER_Y, 112 * size, 84 * size);
}
/** The land of a class. */
export function stage(clan) {
  const [dark, lit] = NIGHTS[clan - 1];
  const p = new Picture(WIDTH, HEIGHT, down(CARDS[0] - 257, CARDS[1], dark, blend(dark, lit, 0.5)));
  stars(p);
  const top = CARDS[0] - 260;
  p.fill(clouds(236, 90, 190, 3), down(top, CARDS[1], blend(dark, lit, 0.5), blend(dark, lit, 0.3)), {shadow: 26});
  p.fill(clouds(150, 46, 150, 5), down(top, CARDS[1], lit, blend(dark, lit, 0.6)), {shadow: 26});
  const behindLeader = (light) => down(LEADER_Y - 150, LEADER_Y + 150, blend(lit, '#b8b0ff', light), lit);
  p.fill(cloudlet(1.22), behindLeader(0.04), {shadow: 20}).fill(cloudlet(1), behindLeader(0.2), {shadow: 20});
  const gold = clouds(74, -4, 120, 8);
  p.fill(gold, '#ffd884', {shadow: 22, glow: 40, glowColor: '#a8542c'});
  p.fill(gold, down(CARDS[0] - 74, CARDS[1], '#f8a83c', '#c8602c'), {place: {x: 0, y: 5}});
  DAWN.forEach((tone, i) => {
    const high = 26 - 62 * i;
    const soft = down(CARDS[0] - high, CARDS[0] - high + 130, tone, DAWN[i + 1] ?? tone);
    p.fill(clouds(high, i ? high : -28, 110 + 22 * i, 9 + i), soft, {shadow: 10});
  });
  // At the sides, the clouds sink into a violet night.
  const night = xy([0, '#220a60f0', 0.12, '#220a6070', 0.26, '#220a6000', 0.74, '#220a6000', 0.88, '#220a6070', 1, '#220a60f0']); // prettier-ignore
  p.fill(rect(0, 0, WIDTH, HEIGHT), {from: [0, 0], to: [WIDTH, 0], stops: night});
  return p.fill(ground(), down(HEIGHT - 200, HEIGHT - 60, blend(dark, lit, 0.3), dark), {shadow: 20});
}
