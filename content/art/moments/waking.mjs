// Creatures of the game's first cards, which wake and come out of the torn paper. In a card, 0, 0 is its middle.
import {circle, Picture, polygon, rect, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, INK} from '../card_scenes/kit.mjs';
import {fox, tail} from '../counting_fox.mjs';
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
 * A card with a landscape, from which its creature is missing.
 *   landscape  its words for `setting`, and its palette
 *   light      what shines out of the hole: colours from there outwards
 */
function drawCard(own, {landscape: [words, palette], light, rarity, numbers, large: {at, size}}) {
  const art = new Picture(384, 512);
  setting(art, words, PALETTES[palette], 7).finish();
  const stops = light.map((tone, i) => [i / (light.length - 1), `${tone}${['ff', 'e0', 'b0', 'a0'][i]}`]);
  art.fill(rect(0, 0, 384, 512), {center: [192, 370], radius: 400, stops});
  const {x, y, turn, sy} = own.in({at, size}).place;
  stamp(own.picture, framed(art, rarity, numbers), {x, y, turn, scale: sy * 1.5});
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
/** Returns a function that draws a card and its creature. hole: its middle, half its width and half its height */
const waking =
  ({behind, hole, creature, ...card}) =>
  (cut, place) => {
    const own = cut.in(place);
    const {picture} = own;
    if (behind) drawLit(own, picture, behind);
    drawCard(own, card);
    drawLit(own, picture, (sheet) => drawHole(sheet, hole));
    const being = new Picture(picture.width, picture.height);
    drawLit(own, being, creature);
    const [x, y, wide, high] = hole; // its lower edge hides the rest of the creature
    const seen = [circle(x, y, wide, high), rect(-900, -900, 1800, 900 + y)].map((path) =>
      picture.cover(path, own.place),
    );
    lay(picture, being, picture.union(seen));
  };

// ---- the Counting Fox yawns and stretches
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
export const wakingFox = waking({
  landscape: ['forest dusk', 'thorn'],
  light: ['#ffd8f0', '#c44cdc', '#5a2cc4', '#1c1474'],
  rarity: 0,
  numbers: [2, 2, 3],
  large: {at: [0, -14], size: 1.19},
  behind: (own) => tail(own.in({at: [30, 16]})),
  hole: [6, 104, 98, 32],
  creature(own) {
    scraps(own);
    fox(own.in({at: [6, -140], size: 0.68}));
  },
});

// ---- the Three-Wish Sprite still sleeps
const GLOW = '#ffd85a';
const LEAVES = ['#2f9a4a', '#6ac83c'];
function flames(own) {
  own('M-62 -34C-104 -72 -92 -124 -100 -168C-76 -152 -66 -140 -60 -124C-64 -176 -34 -216 8 -246C-2 -208 16 -190 26 -166C40 -182 46 -198 44 -220C82 -180 78 -146 74 -124C88 -132 94 -142 98 -156C116 -112 106 -66 68 -34Z', '#ff6a1c', {shadow: 10}); // prettier-ignore
  own('M-54 -40C-78 -76 -66 -104 -68 -130C-50 -118 -42 -108 -38 -92C-40 -134 -20 -164 2 -186C0 -156 16 -140 22 -118C34 -130 40 -142 40 -160C64 -130 58 -104 54 -88C64 -94 70 -100 74 -110C82 -80 78 -58 58 -38Z', '#ffa828', {shadow: 5}); // prettier-ignore
  own('M-34 -50C-46 -76 -34 -92 -32 -106C-20 -96 -14 -84 -12 -74C-12 -100 -4 -120 8 -132C8 -110 20 -98 24 -80C30 -88 32 -94 34 -102C46 -80 44 -62 36 -48Z', '#ffe46a', {shadow: 3}); // prettier-ignore
}
function sprite(own) {
  // narrow shoulders in a collar of leaves
  own(line([-58, 118, -30, 82, 6, 74, 42, 82, 68, 118], 50, 54, 54, 54, 50), '#ffb02c', {shadow: 8});
  for (const [x, y, turn, tone] of [
    [-46, 66, 0.95, 0],
    [58, 66, -0.95, 0],
    [-22, 72, 0.42, 1],
    [34, 72, -0.42, 1],
    [6, 74, 0, 0],
  ]) {
    const leaf = own.in({at: [x, y], turn});
    leaf('M0 -14C26 4 26 32 0 54C-26 32 -26 4 0 -14Z', LEAVES[tone], {shadow: 5});
    leaf(line([0, -6, 0, 44], 4, 1), '#c8f08a', flat);
  }
  const head = own.in({at: [4, 4], turn: 0.06});
  flames(head);
  for (const side of [-1, 1]) {
    const ear = head.in({at: [side * 62, -2], flip: side});
    ear('M-10 -24C22 -48 56 -60 90 -62C80 -26 48 12 -6 24Z', GLOW, {shadow: 7});
    ear('M6 -14C28 -32 48 -42 68 -46C56 -24 34 -2 6 8Z', '#ff8a3c', {shadow: 2});
  }
  const face = 'M0 -62C46 -66 76 -40 76 -4C74 40 40 84 4 92C-34 84 -72 42 -76 -4C-76 -40 -46 -60 0 -62Z';
  head(face, GLOW, {shadow: 9});
  const paint = onto(head, face);
  for (const x of [-50, 52]) paint(circle(x, 30, 17, 12), '#ff6a3c', 0.65, 5);
  for (const side of [-1, 1]) {
    const x = side * 35;
    head(line([x - 25, -2, x - 14, 13, x, 18, x + 14, 13, x + 25, -2], 5, 9, 10, 9, 5), INK, flat);
    head(line([x - side * 16, -30, x + side * 2, -36, x + side * 20, -28], 4, 8, 4), '#d8641c', flat);
  }
  head(circle(4, 28, 9, 7), '#ff9a3c', {shadow: 2});
  head(line([-18, 46, -8, 54, 4, 56, 16, 54, 26, 45], 3, 6, 6, 6, 3), '#a83434', flat);
  // a lock of fire hangs into its forehead
  head('M-62 -26C-70 -66 -30 -82 8 -80C44 -84 74 -62 66 -24C54 -44 40 -52 26 -52C22 -40 12 -32 2 -28C4 -40 0 -48 -8 -52C-30 -52 -50 -44 -62 -26Z', '#ff9424', {shadow: 5}); // prettier-ignore
  // its hands hold on to the paper
  for (const [x, flip] of xy([-72, 1, 96, -1])) {
    const hand = own.in({at: [x, 74], flip});
    for (const u of [-17, 0, 17]) hand(line([u, -6, u - 1, 12], 19, 18), GLOW, {shadow: 4});
  }
}
export const sleepingSprite = waking({
  landscape: ['forest night', 'thorn'],
  light: ['#f0ffa0', '#3ad070', '#0c8088', '#102c70'],
  rarity: 2,
  numbers: [5, 5, 5],
  large: {at: [0, 0], size: 1},
  hole: [8, 84, 96, 32],
  creature(own) {
    sprite(own.in({at: [-4, 12], size: 1.04}));
  },
});
