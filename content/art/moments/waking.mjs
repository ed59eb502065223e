// One of the game's first cards: its creature wakes and comes out of the torn paper. In the card, 0, 0 is its middle.
import {circle, Picture, polygon, rect, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat} from '../card_scenes/kit.mjs';
import {fox} from '../counting_fox.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {lay, stamp} from '../paper.mjs';
import {setting} from '../places.mjs';
import {PALETTES} from '../scenery.mjs';
import {framed} from '../shown_cards.mjs';

const LIGHT = {tint: '#ffe9b8', way: [-0.7, -0.6], shade: '#1c1048', strong: 0.7};
const PAPER = ['#fff6e2', '#f0d0a4'];
const DARK = '#2a0c26'; // inside a card

/** Draws sheets of paper in the light of Losaria's lantern. */
function drawLit({place}, picture, draw) {
  const scale = Math.abs(place.sy);
  paintOn(picture, {light: LIGHT, size: scale, grain: 0.3}, (sheet) => draw(cutter(sheet, {...place, scale}, LIGHT)));
}
/**
 * A card with a landscape.
 *   landscape  its words for `setting`, and its palette
 *   paint      paints on the landscape
 */
function drawCard(own, {landscape: [words, palette], paint, rarity, numbers}) {
  const art = new Picture(384, 512);
  setting(art, words, PALETTES[palette], 7).finish();
  paint(art);
  const {x, y, turn, sy} = own.place;
  stamp(own.picture, framed(art, rarity, numbers), {x, y, turn, scale: sy * 1.5});
}
const ALL = rect(0, 0, 384, 512);
/** A hole whose torn paper bends towards the viewer. */
function drawHole(cut, [x, y, wide, high]) {
  const around = (angle, far, down = 0) => [x + Math.cos(angle) * wide * far, y + Math.sin(angle) * high * far + down];
  const count = 13;
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * Math.PI * 2;
    if (Math.sin(angle) > 0.4) continue; // `drawPoints` draws the front
    const tip = around(angle + 0.1, 1.28 + ((i * 5) % 4) * 0.08, high * 0.8 * Math.sin(angle) ** 3);
    const [from, to] = [around(angle - 0.31, 0.94), around(angle + 0.31, 0.94)];
    cut(polygon([from, tip, to]), PAPER[i % 2], {shadow: 6});
    cut(polygon([around(angle + 0.02, 0.94), tip, to]), PAPER[1 - (i % 2)], flat); // its fold
  }
  cut(circle(x, y, wide, high), DARK, flat);
}
/** Torn points of the card's face, in front of the creature. card: the picture before the card was torn */
function drawPoints(own, card, [x, y, wide, high]) {
  const {picture, place} = own;
  const torn = (inset, low) => {
    const foot = `C${x + wide} ${y + low} ${x - wide} ${y + low} ${x - wide - 6} ${y}Z`;
    const tips = POINTS.map(([u, v]) => [x + u * wide, y + v * high + inset]);
    return `M${x - wide - 6} ${y}L${tips.flat().join(' ')}L${x + wide + 6} ${y}${foot}`;
  };
  const clothes = onto(own, rect(x - wide * 0.9, y - 90, wide * 1.8, 90 + high));
  clothes(
    line(
      POINTS.flatMap(([u, v]) => [x + u * wide, y + v * high]),
      34,
      34,
    ),
    '#1c0830',
    0.5,
    7,
  );
  drawLit(own, picture, (sheet) => sheet(torn(0, high * 1.4), PAPER[0], {shadow: 10}));
  lay(picture, card, picture.cover(torn(7, high * 3), place)); // it hides the lower shadow
}
// ---- the Counting Fox yawns and stretches
/** Pieces of the card's paper fly off. */
function scraps(own) {
  for (const [x, y, turn, size] of [
    [-214, -66, 2.6, 0.7],
    [-250, -176, 0.4, 0.8],
    [206, -204, 2.2, 0.8],
    [-150, -236, 1.2, 0.5],
  ]) {
    const piece = own.in({at: [x, y], turn, size});
    piece('M-20 -12L22 -4L-2 16Z', PAPER[0], flat);
    piece('M-20 -12L4 -2L-2 16Z', PAPER[1], flat);
  }
}
// The torn edge in front, from left to right: parts of the hole's half width and height
const POINTS = xy([-0.9, 0.35, -0.78, -0.7, -0.6, 0.5, -0.42, -0.1, -0.3, 0.62, -0.06, -0.95, 0.14, 0.6, 0.3, 0.05, 0.44, 0.56, 0.68, -0.8, 0.84, 0.4]); // prettier-ignore
const HOLE = [0, 102, 104, 31]; // its middle, half its width and half its height
export function wakingFox(cut, place) {
  const own = cut.in(place);
  const {picture} = own;
  const light = xy([0, '#ffd8f0ff', 0.33, '#c44cdce0', 0.67, '#5a2cc4b0', 1, '#1c1474a0']); // shines out of the hole
  drawCard(own, {
    landscape: ['forest dusk', 'thorn'],
    paint: (art) => art.fill(ALL, {center: [192, 370], radius: 400, stops: light}),
    rarity: 0,
    numbers: [2, 2, 3],
  });
  const card = new Picture(picture.width, picture.height);
  card.data.set(picture.data);
  drawLit(own, picture, (sheet) => drawHole(sheet, HOLE));
  const being = new Picture(picture.width, picture.height);
  drawLit(own, being, (sheet) => {
    scraps(sheet);
    fox(sheet.in({at: [0, -140], size: 0.72}), 'yawning');
  });
  const [x, y, wide, high] = HOLE; // its lower edge hides the rest of the creature
  const seen = [circle(x, y, wide, high), rect(-900, -900, 1800, 900 + y)].map((path) =>
    picture.cover(path, own.place),
  );
  lay(picture, being, picture.union(seen));
  drawPoints(own, card, HOLE);
}
