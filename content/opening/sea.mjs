// A row of waves for the sea around a giant (sea_layout.mjs). Many of them lie side by side, so its edges fit together.
import {ribbon} from '../art/card_scenes/kit.mjs';
import {circle, Picture, polygon, random, star} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

/** Its size in pixels. crest: the mean height of the water */
export const WAVES = {width: 2048, height: 512, crest: 92};
const {width: WIDTH, height: HEIGHT} = WAVES;
const FOAM = '#f6fcff';
const SHALLOW = '#86d0ff';
const turns = (x) => (2 * Math.PI * x) / WIDTH;
/** The height of the water, which is lowest at the picture's edges. */
const crest = (x) => WAVES.crest + 12 + 38 * Math.cos(turns(x)) + 13 * Math.cos(turns(3 * x) + 0.9);
/** A line below the water's edge, which also goes beyond the picture. */
const line = (from, to, down) => {
  const count = Math.ceil((to - from) / 24);
  return Array.from({length: count + 1}, (_, i) => {
    const x = from + ((to - from) * i) / count;
    return [x, crest(x) + down];
  });
};
/** Where waves curl over: [from x, how long, how high]. The last one goes on at the other edge. */
const CURLS = [
  [60, 250, 44],
  [330, 190, 30],
  [540, 270, 54],
  [830, 200, 36],
  [1050, 290, 60],
  [1370, 210, 38],
  [1600, 250, 48],
  [1870, 210, 30],
];
/** A wave of paper whose tip curls over to the right. */
function curl([x, long, high], down) {
  const at = (u, v) => {
    const place = x + u * long;
    return `${place.toFixed(1)} ${(crest(place) + down - v * high).toFixed(1)}`;
  };
  return (
    `M${at(0, -0.1)}C${at(0.34, 0)} ${at(0.46, 0.98)} ${at(0.76, 1)}C${at(0.95, 1)} ${at(1.01, 0.66)} ${at(0.92, 0.42)}` +
    `C${at(0.92, 0.66)} ${at(0.81, 0.74)} ${at(0.75, 0.55)}C${at(0.7, 0.3)} ${at(0.84, 0)} ${at(1, -0.1)}L${at(1, -1)}L${at(0, -1)}Z`
  );
}

/** Sheets of paper, one before the other. Each shows the edge of the one behind it. */
function waves() {
  const p = new Picture(WIDTH, HEIGHT);
  const next = random(5);
  const sheet = (down, aside = 0) =>
    polygon([...line(-120, WIDTH + 120, down), [WIDTH + 120, HEIGHT + 90], [-120, HEIGHT + 90]]) +
    [-WIDTH, 0, WIDTH].flatMap((by) => CURLS.map(([x, ...size]) => curl([x + by + aside, ...size], down))).join('');
  const deep = (top, from, to) => ({from: [0, top], to: [0, HEIGHT], stops: [[0, from], [1, to]]}); // prettier-ignore
  p.fill(sheet(0), FOAM, {shadow: 14});
  p.fill(sheet(11, -5), SHALLOW, {shadow: 4});
  p.fill(sheet(22, -9), deep(60, '#3f90fa', '#1c3494'), {shadow: 4});
  // gentle waves before them
  for (const [down, high, count, phase, tones] of [
    [74, 13, 7, 0.4, ['#5cacff', '#2f72ea', '#1c3494']],
    [150, 16, 5, 2.1, ['#3f86f0', '#2450c4', '#182c86']],
  ]) {
    const edge = (by) =>
      polygon([
        ...line(-120, WIDTH + 120, down).map(([x, y]) => [x, y + by - high * Math.abs(Math.sin(turns(x * count) / 2 + phase)) ** 1.4]), // prettier-ignore
        [WIDTH + 120, HEIGHT + 90],
        [-120, HEIGHT + 90],
      ]);
    p.fill(edge(0), tones[0], {shadow: 8});
    p.fill(edge(6), deep(90 + down, tones[1], tones[2]));
  }
  const spray = CURLS.flatMap(([x, long, high]) =>
    [0, 1, 2].map((i) => {
      const at = x + long * (0.9 + 0.07 * i + 0.04 * next());
      return circle(at % WIDTH, crest(at) - high * (1.15 + 0.3 * next()) + i * 7, 6 - i * 1.4);
    }),
  );
  p.fill(spray.join(''), FOAM, {shadow: 2});
  return {png: cutOut(p)};
}
/**
 * Foam in front of a card that floats: it rises beside the card's name, and stays below the text. In units of the card,
 * with 0, 0 in the middle of the picture.
 */
function foamOfCard() {
  const [width, height, sharp] = [230, 110, 2];
  const p = new Picture(width * sharp, height * sharp);
  const next = random(12);
  const place = {x: (width / 2) * sharp, y: (height / 2) * sharp, scale: sharp};
  const upTo = (from, to, x) => Math.max(0, Math.min(1, (Math.abs(x) - from) / (to - from)));
  const level = (x) => 14 - 32 * upTo(66, 82, x) + 36 * upTo(86, 110, x) ** 2 + 3 * Math.sin(x / 9);
  const fade = (x) => 1 - 0.6 * upTo(86, 110, x);
  const edge = Array.from({length: 45}, (_, i) => [i * 5 - 110, level(i * 5 - 110)]);
  const bubbles = (count, down, size) =>
    Array.from({length: count}, (_, i) => {
      const x = ((i + next()) / count) * 212 - 106;
      return circle(x, level(x) + down + 5 * next(), Math.max(0.5, size * (0.45 + 0.6 * next()) * fade(x)));
    }).join('');
  const water = {from: [0, place.y], to: [0, place.y + 44 * sharp], stops: [[0, '#3f8cf4'], [0.5, '#2a5fd8b0'], [1, '#2043b000']]}; // prettier-ignore
  p.fill(polygon([...edge, [70, 50], [-70, 50]]), water, {place});
  p.fill(bubbles(44, 8, 8), '#7cc4f2', {place, shadow: 3});
  p.fill(bubbles(50, 1, 7.5), FOAM, {place, shadow: 4});
  const spray = Array.from({length: 26}, () => {
    const side = next() < 0.5 ? -1 : 1;
    return circle(side * (80 + 30 * next()), -24 - 26 * next() ** 1.5, 0.8 + 2.4 * next() ** 2);
  });
  p.fill(spray.join(''), FOAM, {place});
  return {png: cutOut(p)};
}
export const PICTURES = {'app/Gacha/waves.png': waves, 'app/Gacha/foam.png': foamOfCard};
