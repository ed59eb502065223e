// The land behind a deck: the leader's light, a landmark of the class on each side, and the road on which its folk carry
// the cards.
import {paintOn} from '../art/card_paint.mjs';
import {beams, cutter, flat, many, ribbon, shine} from '../art/card_scenes/kit.mjs';
import {setBack} from '../art/set_back.mjs';
import {blend, circle, down, Picture, polygon, random, rect, star, xy} from '../lib/draw.mjs';
import {LANDS} from './lands.mjs';
import {DENSITY, LEADER_AT, STAGE} from './sizes.mjs';

const [WIDTH, HEIGHT] = STAGE.map((v) => Math.round(v * DENSITY));
// Places are in pixels, from the middle of the picture's foot.
const SIDE = WIDTH / 2 + 20;
const TOP = -HEIGHT - 20;
const [HILL, TOP_OF_HILL] = [LEADER_AT[0], -LEADER_AT[1]].map((v) => v * DENSITY); // on which the leader stands
const LIGHT = [HILL, TOP_OF_HILL - 190];
const SUN = 190;
const ALL = `M${-SIDE} ${TOP}H${SIDE}V20H${-SIDE}Z`;

/** Land below a line that is `low` in the middle and sinks by `slope` to the sides of a usual screen. */
const level = (x, low, slope) => low + (x / 960) ** 2 * slope;
function ground(low, slope) {
  const steps = 60;
  const line = Array.from({length: steps + 1}, (_, i) => (i / steps - 0.5) * 2 * SIDE);
  return polygon([...line.map((x) => [x, level(x, low, slope)]), [SIDE, 20], [-SIDE, 20]]);
}
/** Land with two hills, so that the middle is free for the leader. */
const valley = (side, middle) => {
  const half = SIDE / 2;
  return (
    `M${-SIDE} 20V${side + 20}C${-half - 300} ${side - 40} ${-half} ${side} ${-half + 160} ${(side + middle) / 2}` +
    `C-240 ${middle} 240 ${middle} ${half - 160} ${(side + middle) / 2}` +
    `C${half} ${side} ${half + 300} ${side - 40} ${SIDE} ${side + 20}V20Z`
  );
};

function stars(cut, count) {
  const next = random(11);
  const one = (i) => {
    const [x, y, r] = [(next() - 0.5) * 2 * SIDE, TOP + next() ** 1.3 * 620, 1 + next() ** 3 * 2.6];
    return i % 7 ? circle(x, y, r) : star(x, y, r * 4.5, r * 0.8, 4);
  };
  cut(many(count, one), '#fff8e8', {alpha: 0.85, ...flat});
}
/** The sun or moon behind the leader, with its beams. */
function light(cut, {rays, glow, sun}) {
  const {picture, place} = cut;
  const even = () => 0.5;
  const shape = beams(even, LIGHT, 1700, 12, -Math.PI * 1.02, Math.PI * 0.02);
  const center = [place.x + LIGHT[0], place.y + LIGHT[1]];
  const stops = xy([0, `${rays}b0`, 0.25, `${rays}60`, 0.6, `${rays}30`, 1, `${rays}00`]);
  picture.paint(picture.blur(picture.cover(shape, place, 20), 10), {center, radius: 1250, stops}, {add: true});
  cut(...shine(LIGHT, 640, glow, 'ff'), flat);
  cut(...shine(LIGHT, 330, sun, 'ff'), flat);
  cut(circle(...LIGHT, SUN), sun, {alpha: 0.97, ...flat});
  cut(circle(...LIGHT, SUN) + circle(...LIGHT, SUN - 4), '#fffbe8', {holes: true, ...flat});
}

const CLOUD =
  circle(0, 0, 62, 52) + circle(70, 8, 52, 44) + circle(-74, 12, 50, 40) + circle(-134, 28, 36, 26) + circle(126, 26, 40, 28) + rect(-160, 18, 320, 36, 18); // prettier-ignore
function clouds(cut, tones) {
  for (const [x, y, size, i] of [
    [540, -470, 1, 0],
    [1180, -500, 1.1, 1],
    [900, -440, 1.25, 1],
    [730, -398, 1.1, 2],
    [1130, -400, 1.2, 0],
  ])
    for (const s of [-1, 1])
      cut.in({at: [s * (x + (s < 0 ? 0 : 14)), y], size})(CLOUD, down(-50, 56, ...tones[i]), {shadow: 12});
}

const blades = (next, count, low, slope, tall) =>
  many(count, () => {
    const x = (next() - 0.5) * 2 * SIDE;
    const y = level(x, low, slope) + 4;
    const high = tall * (0.5 + next());
    const lean = (next() - 0.5) * high * 0.9;
    return (
      `M${x - 3} ${y}Q${x + lean * 0.3} ${y - high * 0.6} ${x + lean} ${y - high}` +
      `Q${x + lean * 0.4 + 3} ${y - high * 0.5} ${x + 4} ${y}Z`
    );
  });
const scattered = (next, count, from, to, draw) =>
  many(count, () => {
    const x = (next() - 0.5) * 2 * SIDE;
    return draw(x, level(x, from + next() * (to - from), 46));
  });

const petals = (x, y) => many(5, (i) => circle(x + Math.cos(i * 1.257) * 4.6, y + Math.sin(i * 1.257) * 4, 3.6, 3.2));

/** The road with its grass. The carriers' feet are on it. */
function road(cut, {grass, road: way, front, flowers}) {
  const next = random(4);
  cut(blades(next, 560, -150, 50, 20), blend(grass[0], front, 0.6), {shadow: 3});
  cut(ground(-152, 50), blend(grass[1], front, 0.6), {shadow: 14});
  cut(ground(-102, 46), way, {shadow: 4});
  const pebble = (wide) => (x, y) => circle(x, y, 2 + next() * wide, 1.4 + next() * 2.2);
  cut(scattered(next, 95, -94, -50, pebble(7)), '#3a1c30', {alpha: 0.32, ...flat});
  cut(scattered(next, 70, -96, -52, pebble(5)), '#fff0c8', {alpha: 0.5, ...flat});
  cut(blades(next, 700, -42, 44, 22), front, {shadow: 3});
  cut(ground(-44, 44), front, {shadow: 8});
  cut(blades(next, 500, -12, 40, 15), grass[0], {shadow: 3});
  for (const tone of flowers) {
    const seed = Math.floor(next() * 1e6);
    const bloom = (size) => scattered(random(seed), 11, -32, -14, size);
    cut(bloom(petals), tone, {shadow: 3});
    cut(
      bloom((x, y) => circle(x, y, 2.6, 2.2)),
      '#c87020',
      flat,
    );
  }
}

function trees(cut, {tree, trees: tones}) {
  const next = random(7);
  for (let i = 0; i < 44; i++) {
    const x = (i % 2 ? 1 : -1) * (360 + next() * 900);
    const y = -205 - Math.min(1, Math.abs(x) / 960) * 70 + next() * 30;
    cut.in({at: [x, y], size: 0.7 + next() * 0.8})(tree, tones[i % 3 ? 0 : 1], {shadow: 3});
  }
}

/** The leader's hill, and the way to it. */
const KNOLL =
  `M${HILL - 560} -250C${HILL - 300} -270 ${HILL - 190} ${TOP_OF_HILL - 4} ${HILL} ${TOP_OF_HILL - 4}` +
  `C${HILL + 190} ${TOP_OF_HILL - 4} ${HILL + 300} -270 ${HILL + 560} -250V20H${HILL - 560}Z`;
const WAY = xy([HILL - 330, -120, HILL - 60, -190, HILL + 80, -250, HILL - 20, -320, HILL + 10, TOP_OF_HILL + 6]);

/** Covers everything around the leader's light, so that the parade in front of it stands out. */
const dusk = ({shade}) => {
  const dark = blend(shade, '#0a0424', 0.5).slice(0, 7); // without its alpha
  return {center: LIGHT, radius: 900, stops: xy([0.22, `${dark}00`, 0.5, `${dark}90`, 1, `${dark}b8`])};
};
/** The land of a class. */
export function stage(clan) {
  const land = LANDS[clan - 1];
  const onLand = {tint: land.sun, way: [0, -1], strong: 0.6, wide: 3, shade: land.shade};
  const place = {x: WIDTH / 2, y: HEIGHT, scale: 1};
  const p = new Picture(WIDTH, HEIGHT);
  const cut = cutter(p, place, onLand);
  cut(ALL, down(TOP + 100, -170, ...land.sky), flat);
  stars(cut, land.stars ?? 0);
  light(cut, land);
  clouds(cut, land.clouds);
  cut(valley(-385, -345), down(-380, -170, ...land.far), {shadow: 10});
  for (const s of [-1, 1]) land.landmark(cut.in({at: [s * 500, -318], flip: s, size: 0.66}));
  cut(valley(-312, -290), down(-330, -130, ...land.near), {shadow: 12});
  cut(KNOLL, down(TOP_OF_HILL, -130, land.grass[1], ...land.near), {shadow: 12});
  cut(ribbon(WAY, 110, 76, 50, 34, 24), down(-350, -150, land.far[0], land.grass[1]), {shadow: 5});
  trees(cut, land);
  setBack(p);
  cut(ALL, dusk(land), flat);
  const face = {x: WIDTH / 2, y: HEIGHT - 160, radius: 200};
  paintOn(p, {light: onLand, face}, (sheet) => road(cutter(sheet, place, onLand), land));
  return p;
}
