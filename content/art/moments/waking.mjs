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
    const tip = around(angle + 0.1, 1.28 + ((i * 5) % 4) * 0.08, high * 0.8 * Math.sin(angle) ** 3);
    const [from, to] = [around(angle - 0.31, 0.94), around(angle + 0.31, 0.94)];
    cut(polygon([from, tip, to]), PAPER[i % 2], {shadow: 6});
    cut(polygon([around(angle + 0.02, 0.94), tip, to]), PAPER[1 - (i % 2)], flat); // its fold
  }
  cut(circle(x, y, wide, high), DARK, flat);
}
/** The paper in front of the creature bends up, and lies on its clothes. */
function drawFlaps(cut, [x, y, wide, high]) {
  const rim = (t) => [x - Math.cos(t * Math.PI) * wide * 1.04, y + Math.sin(t * Math.PI) * high * 1.1];
  const clothes = onto(cut, `M${x - wide} ${y - 70}H${x + wide}V${y}C${x + wide} ${y + high * 1.3} ${x - wide} ${y + high * 1.3} ${x - wide} ${y}Z`); // prettier-ignore
  const edge = Array.from({length: 9}, (_, i) => rim(i / 8)).flat();
  clothes(line(edge, 40, 56, 56, 40), '#1c0830', 0.6, 9);
  const tips = [26, 40, 30, 48, 28, 44, 34, 24];
  tips.forEach((long, i) => {
    const [from, to] = [rim((i - 0.15) / tips.length), rim((i + 1.15) / tips.length)];
    const tip = [(from[0] + to[0]) / 2 + ((i * 5) % 3) * 5 - 5, (from[1] + to[1]) / 2 - long];
    const fold = [tip[0] + 5, Math.max(from[1], to[1]) + 5];
    cut(polygon([from, tip, to, fold]), PAPER[0], {shadow: 10});
    cut(polygon([tip, to, fold]), PAPER[1], flat);
  });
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
const HOLE = [0, 102, 94, 31]; // its middle, half its width and half its height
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
  drawLit(own, picture, (sheet) => drawFlaps(sheet, HOLE));
}
