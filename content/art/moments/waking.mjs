// The Counting Fox wakes in its card, and comes out of the torn paper. 0, 0 is near the card's middle.
import {circle, Picture, polygon, rect, xy} from '../../lib/draw.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat} from '../card_scenes/kit.mjs';
import {fox, tail} from '../counting_fox.mjs';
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
/** A card with a landscape, from which the fox is missing. Light shines out of the hole. */
function drawCard(own) {
  const art = new Picture(384, 512);
  setting(art, 'forest dusk', PALETTES.thorn, 7).finish();
  const stops = xy([0, '#ffd8f0ff', 0.33, '#c44cdce0', 0.67, '#5a2cc4b0', 1, '#1c1474a0']);
  art.fill(rect(0, 0, 384, 512), {center: [192, 370], radius: 400, stops});
  const {x, y, turn, sy} = own.place;
  stamp(own.picture, framed(art, 0, [2, 2, 3]), {x, y, turn, scale: sy * 1.785});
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
/** Pieces of the card's paper fly off. */
function scraps(own) {
  for (const [x, y, turn, size] of [
    [-214, -66, 2.6, 0.7],
    [-250, -176, 0.4, 0.8],
    [206, -204, 2.2, 0.8],
    [-216, -226, 1.2, 0.5],
  ]) {
    const piece = own.in({at: [x, y], turn, size});
    piece('M-20 -12L22 -4L-2 16Z', PAPER[0], flat);
    piece('M-20 -12L4 -2L-2 16Z', PAPER[1], flat);
  }
}
const HOLE = [6, 104, 98, 32]; // its middle, half its width and half its height
/** The Counting Fox yawns and stretches. */
export function wakingFox(cut, place) {
  const own = cut.in(place);
  const {picture} = own;
  drawLit(own, picture, (sheet) => tail(sheet.in({at: [30, 16]})));
  drawCard(own.in({at: [0, -14]}));
  drawLit(own, picture, (sheet) => drawHole(sheet, HOLE));
  const being = new Picture(picture.width, picture.height);
  drawLit(own, being, (sheet) => {
    scraps(sheet);
    fox(sheet.in({at: [6, -140], size: 0.68}));
  });
  const [x, y, wide, high] = HOLE; // its lower edge hides the rest of the fox
  const seen = [circle(x, y, wide, high), rect(-900, -900, 1800, 900 + y)].map((path) =>
    picture.cover(path, own.place),
  );
  lay(picture, being, picture.union(seen));
}
