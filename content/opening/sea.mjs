// A row of waves for the sea around a giant (sea_layout.mjs). Many of them lie side by side, so its edges fit together.
import {Picture, polygon} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

/** Its size in pixels. crest: how far from the top the water begins, on average */
export const WAVES = {width: 2048, height: 512, crest: 92};
const {width: WIDTH, height: HEIGHT} = WAVES;
const FOAM = '#f6fcff';
const SHALLOW = '#84e4dc';
/** An angle that turns once around from the left edge to the right one. */
const turns = (x) => (2 * Math.PI * x) / WIDTH;
/** How far from the top the water begins. It is lowest at the picture's edges. */
const crest = (x) => WAVES.crest + 12 + 38 * Math.cos(turns(x)) + 13 * Math.cos(turns(3 * x) + 0.9);
const STEP = 16; // WIDTH is a multiple of it, so that both edges fit
const BEYOND = 8 * STEP; // drawn at both sides of the picture, so that no shadow begins at its edges
/** Points along the crest, but lower by `down`. */
const lineBelowCrest = (down) =>
  Array.from({length: (WIDTH + 2 * BEYOND) / STEP + 1}, (_, i) => i * STEP - BEYOND).map((x) => [x, crest(x) + down]);
/** Everything below a line. */
const waterBelow = (line) => polygon([...line, [WIDTH + BEYOND, HEIGHT + 90], [-BEYOND, HEIGHT + 90]]);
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
  // a place on the wave, as parts of its length and its height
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
  const sheet = (down, aside = 0) =>
    waterBelow(lineBelowCrest(down)) +
    [-WIDTH, 0, WIDTH].flatMap((by) => CURLS.map(([x, ...size]) => curl([x + by + aside, ...size], down))).join('');
  const deep = (top, from, to) => ({from: [0, top], to: [0, HEIGHT], stops: [[0, from], [1, to]]}); // prettier-ignore
  p.fill(sheet(0), FOAM, {shadow: 14});
  p.fill(sheet(11, -5), SHALLOW, {shadow: 4});
  p.fill(sheet(22, -9), deep(60, '#1e9ca8', '#12406c'), {shadow: 4});
  // gentle waves before them
  for (const [down, high, count, phase, tones] of [
    [74, 13, 7, 0.4, ['#4cc4c4', '#16808e', '#12406c']],
    [150, 16, 5, 2.1, ['#2a9ca8', '#12607c', '#10305c']],
  ]) {
    const edge = (by) =>
      waterBelow(
        lineBelowCrest(down).map(([x, y]) => [x, y + by - high * Math.abs(Math.sin(turns(x * count) / 2 + phase)) ** 1.4]), // prettier-ignore
      );
    p.fill(edge(0), tones[0], {shadow: 8});
    p.fill(edge(6), deep(90 + down, tones[1], tones[2]));
  }
  return {png: cutOut(p)};
}
/**
 * Foam in front of a card that floats: it rises beside the card's name, and stays below the text. In units of the card,
 * with 0, 0 in the middle of the picture.
 */
function foamOfCard() {
  const [width, height, sharp] = [230, 110, 2];
  const p = new Picture(width * sharp, height * sharp);
  const place = {x: (width / 2) * sharp, y: (height / 2) * sharp, scale: sharp};
  // the right half of a sheet, which curls away from the card
  const half =
    'M-1 12C6 5 14 5 20 12C27 5 35 5 41 12C47 6 54 6 60 11C72 10 74 -20 91 -21C104 -21 110 -10 104 1C103 -7 95 -10 92 -3' +
    'C89 9 97 18 112 22C102 30 88 44 70 54H-1Z';
  for (const [aside, down, tone] of [
    [0, 0, FOAM],
    [3, 7, SHALLOW],
    [5, 14, '#1e9ca8'],
  ]) {
    const both = [-1, 1].map((side) => p.cover(half, {x: place.x - side * aside * sharp, y: place.y + down * sharp, sx: side * sharp, sy: sharp}, 12)); // prettier-ignore
    const sheet = p.union(both);
    p.paint(p.blur(sheet, 6), '#050814', {alpha: 0.4, down: 2}).paint(sheet, tone);
  }
  // below, it is one with the sea
  for (let i = 0; i < p.data.length; i++) {
    const down = (Math.floor(i / 4 / p.width) - place.y) / sharp;
    p.data[i] *= Math.max(0, Math.min(1, (46 - down) / 20));
  }
  return {png: cutOut(p)};
}
export const PICTURES = {'app/Gacha/waves.png': waves, 'app/Gacha/foam.png': foamOfCard};
