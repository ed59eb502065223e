// One of the game's first cards, whose creature wakes and comes out of the torn paper. 0, 0 is the card's middle.
import {circle, Picture, polygon, rect, xy} from '../../lib/draw.mjs';
import {line, touch} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat} from '../card_scenes/kit.mjs';
import {fox} from '../counting_fox.mjs';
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
/** The card: light shines out of its hole. */
function drawCard({picture, place: {x, y, turn, sy}}) {
  const art = new Picture(384, 512);
  setting(art, 'forest dusk', PALETTES.thorn, 7).finish();
  const light = xy([0, '#ffd8f0ff', 0.33, '#c44cdce0', 0.67, '#5a2cc4b0', 1, '#1c1474a0']);
  art.fill(rect(0, 0, 384, 512), {center: [192, 370], radius: 400, stops: light});
  stamp(picture, framed(art, 0, [2, 2, 3]), {x, y, turn, scale: sy * 1.5});
}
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
/** The hole's front edge, whose torn points stand up before the creature. */
function drawEdge(cut, [x, y, wide, high]) {
  /** A point of the edge: how far along it is, how high above it, and how far aside */
  const at = (t, up = 0, aside = 0) => [
    x - Math.cos(t * Math.PI) * wide * 1.03 + aside,
    y + Math.sin(t * Math.PI) * high * 1.1 - up,
  ];
  const tips = [
    [0.07, 30, -16],
    [0.25, 46, -12],
    [0.4, 24, -4],
    [0.56, 40, 5],
    [0.71, 52, 6],
    [0.84, 26, 8],
    [0.95, 36, 16],
  ].map((tip) => at(...tip));
  const dips = [0, 0.17, 0.34, 0.46, 0.64, 0.79, 0.9, 1].map((t, i) => at(t, i % 7 ? 9 + (i % 3) * 3 : 0));
  const low = Array.from({length: 15}, (_, i) => at(1 - i / 14, -5));
  cut(polygon([...dips.flatMap((dip, i) => (i < 7 ? [dip, tips[i]] : [dip])), ...low]), PAPER[0], {shadow: 13});
  tips.forEach((tip, i) => {
    const [from, to] = [dips[i], dips[i + 1]];
    const foot = [from[0] * 0.6 + to[0] * 0.4, Math.max(from[1], to[1]) + 8];
    cut(polygon([tip, to, foot]), PAPER[1], flat); // its fold
  });
}
/** Pieces of the card's paper fly off. */
function scraps(own) {
  for (const [x, y, turn, size] of [
    [-262, -214, 0.4, 0.8],
    [236, -250, 2.2, 0.8],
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
  drawCard(own);
  drawLit(own, picture, (sheet) => drawHole(sheet, HOLE));
  const being = new Picture(picture.width, picture.height);
  drawLit(own, being, (sheet) => {
    scraps(sheet);
    fox(sheet.in({at: [10, -148], size: 0.68}), 'waking');
  });
  touch(
    being,
    line([-100, 92, -50, 118, 10, 128, 60, 118, 110, 88], 44, 52, 52, 52, 44),
    '#0c0830',
    own.place,
    9,
    0.75,
  );
  const [x, y, wide, high] = HOLE; // its lower edge hides the rest of the creature
  const seen = [circle(x, y, wide, high), rect(-900, -900, 1800, 900 + y)].map((path) =>
    picture.cover(path, own.place),
  );
  lay(picture, being, picture.union(seen));
  drawLit(own, picture, (sheet) => drawEdge(sheet, HOLE));
}
