// A row of waves for the sea around a giant (sea_layout.mjs). Many of them lie side by side, so its edges fit together.
import {ribbon} from '../art/card_scenes/kit.mjs';
import {circle, Picture, polygon, random, star} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

/** Its size in pixels. crest: the mean height of the water */
export const WAVES = {width: 2048, height: 512, crest: 92};
const {width: WIDTH, height: HEIGHT} = WAVES;
const FOAM = '#f4fbff';
const turns = (x) => (2 * Math.PI * x) / WIDTH;
/** The height of the water, which is lowest at the picture's edges. */
const crest = (x) =>
  WAVES.crest +
  40 * Math.cos(turns(x)) +
  15 * Math.cos(turns(3 * x) + 0.9) +
  7 * Math.sin(turns(7 * x)) +
  3 * Math.sin(turns(13 * x));
/** How much foam there is: most of it is on high waves. */
const foam = (x) => 0.75 - 0.5 * Math.tanh((crest(x) - WAVES.crest) / 30);
/** A line below the water's edge, which also goes beyond the picture. */
const line = (from, to, down) => {
  const count = Math.ceil((to - from) / 24);
  return Array.from({length: count + 1}, (_, i) => {
    const x = from + ((to - from) * i) / count;
    return [x, crest(x) + down];
  });
};
/** Shapes at random places, which continue at the other edge. make: gets x */
const scattered = (count, next, make) =>
  Array.from({length: count}, (_, i) => {
    const x = ((i + next()) / count) * WIDTH;
    const shape = make(next);
    return [x - WIDTH, x, x + WIDTH]
      .filter((at) => at > -60 && at < WIDTH + 60)
      .map((at) => shape(at))
      .join('');
  }).join('');

function waves() {
  const p = new Picture(WIDTH, HEIGHT);
  const next = random(5);
  const all = line(-120, WIDTH + 120, 0);
  p.fill(
    polygon([...all, [WIDTH + 120, HEIGHT + 90], [-120, HEIGHT + 90]]),
    {
      from: [0, 50],
      to: [0, HEIGHT],
      stops: [
        [0, '#3f8cf4'],
        [0.16, '#2a5fd8'],
        [0.5, '#2043b0'],
        [1, '#182c86'],
      ],
    },
    {shadow: 16},
  );
  const lights = Array.from({length: 9}, (_, i) => {
    const from = i * 228 + 40 * next();
    const down = 52 + 26 * (i % 3) + 12 * next();
    const way = line(from, from + 150 + 120 * next(), down);
    return [0, -WIDTH]
      .map((by) =>
        ribbon(
          way.map(([x, y]) => [x + by, y]),
          0.5,
          ...way.slice(2).map(() => 3),
          0.5,
        ),
      )
      .join('');
  });
  p.fill(lights.join(''), '#9adcff', {alpha: 0.5});
  const bubbles = (down, size) =>
    scattered(150, next, () => {
      const [high, radius] = [down + 8 * (next() - 0.5), size * (0.35 + 0.75 * next() ** 2)];
      return (x) => circle(x, crest(x) + high * foam(x), radius * foam(x));
    });
  p.fill(bubbles(19, 15), '#7cc4f2', {shadow: 3});
  p.fill(ribbon(all, ...all.map(([x]) => 4 + 7 * foam(x))), FOAM, {shadow: 5});
  p.fill(bubbles(3, 16), FOAM);
  const stars = scattered(11, next, () => {
    const [high, size, turn] = [90 + 110 * next(), 7 + 9 * next(), next()];
    return (x) => star(x, crest(x) + high, size, size * 0.44, 5, turn);
  });
  p.fill(stars, '#fff6c8', {glow: 9, glowColor: '#ffb04a'});
  const spray = scattered(70, next, () => {
    const [high, radius] = [12 + 50 * next() ** 2, 1.2 + 3.4 * next() ** 3];
    return (x) => circle(x, crest(x) - high, radius);
  });
  p.fill(spray, FOAM, {alpha: 0.9});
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
