// Creatures of the game's first cards, which wake and come out of the torn paper. In a card, 0, 0 is its middle.
import {blend, circle, Picture, polygon, rect, ring, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD, INK, many} from '../card_scenes/kit.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {lay, stamp} from '../paper.mjs';
import {setting} from '../places.mjs';
import {PALETTES} from '../scenery.mjs';
import {framed} from '../shown_cards.mjs';
import {drop} from '../tears.mjs';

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
function drawCard(own, {landscape: [words, palette], light, rarity, numbers}) {
  const art = new Picture(384, 512);
  setting(art, words, PALETTES[palette], 7).finish();
  const stops = light.map((tone, i) => [i / (light.length - 1), `${tone}${['ff', 'e0', 'b0', 'a0'][i]}`]);
  art.fill(rect(0, 0, 384, 512), {center: [192, 370], radius: 400, stops});
  const {x, y, turn, sy} = own.place;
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
const FUR = '#f47a28';
const CREAM = '#fff2da';
const SOCK = '#7a2c40';
const PAD = '#ffb4a0';
const COAT = '#1f9a80';
const CAP = '#5a4ce0';

const HEAD =
  'M0 -128C70 -130 128 -92 142 -34C150 0 176 26 208 36C194 50 182 56 168 58C182 70 188 82 190 96C170 98 154 98 140 94C118 146 62 172 0 172C-62 172 -118 146 -140 94C-154 98 -170 98 -190 96C-188 82 -182 70 -168 58C-182 56 -194 50 -208 36C-176 26 -150 0 -142 -34C-128 -92 -70 -130 0 -128Z';
const CHEEKS =
  'M0 -22C16 -4 40 -2 66 4C110 14 150 34 208 36C194 50 182 56 168 58C182 70 188 82 190 96C170 98 154 98 140 94C118 146 62 172 0 172C-62 172 -118 146 -140 94C-154 98 -170 98 -190 96C-188 82 -182 70 -168 58C-182 56 -194 50 -208 36C-150 34 -110 14 -66 4C-40 -2 -16 -4 0 -22Z';
const MOUTH = 'M0 36C22 48 52 46 70 34C92 62 82 152 0 156C-82 152 -92 62 -70 34C-52 46 -22 48 0 36Z';

function ears(own) {
  for (const side of [-1, 1]) {
    const ear = own.in({at: [side * 92, -84], turn: side * 0.42, flip: side, size: side < 0 ? 1.06 : 0.96});
    ear('M-48 18C-50 -40 -22 -98 12 -124C40 -90 56 -30 50 22Z', FUR, {shadow: 9});
    ear('M-24 -82C-12 -104 0 -116 12 -124C28 -106 40 -82 46 -56L28 -72L16 -58L2 -78L-10 -68Z', SOCK, flat);
    ear('M-24 12C-24 -14 -12 -36 6 -50C22 -34 30 -10 26 14Z', '#c8485a', {shadow: 3});
  }
}
function mouth(own) {
  own(MOUTH, '#5c1030', {shadow: 3});
  const inside = onto(own, MOUTH);
  inside(circle(0, 62, 50, 30), '#3a0824', 0.8, 8);
  own('M-50 132C-56 96 -30 84 -4 94C24 82 54 98 50 132C34 150 -34 150 -50 132Z', '#f4707c', {shadow: 4});
  inside(line([0, 100, 2, 120, 0, 140], 3, 6, 2), '#b83c54', 0.8, 1);
  own('M-54 42L-42 72L-30 46ZM54 42L42 72L30 46Z', '#fffdf4', {shadow: 3});
  own(line([-70, 34, -52, 46, -22, 48, 0, 34, 22, 48, 52, 46, 70, 34], 3, 6, 6, 5, 6, 6, 3), SOCK, flat);
}
/** Behind its glasses, one eye is awake already. */
function eyes(own) {
  const [x, y] = [-66, -40];
  own(circle(x, y, 40, 44), '#fffdf6', {shadow: 4});
  own(circle(x - 8, y + 2, 25, 28), '#2f9a58', flat);
  own(circle(x - 8, y + 12, 18, 14), '#8ae070', flat);
  own(circle(x - 8, y + 1, 15, 18), INK, flat);
  own(circle(x - 1, y - 8, 7.4, 8.4) + circle(x - 15, y + 12, 3.6), '#ffffff', flat);
  own(line([28, -26, 44, -44, 68, -50, 92, -42, 106, -24], 5, 11, 12, 11, 5), INK, flat);
  drop(own, [128, -24], 1.3);
  own(line([-104, -98, -76, -112, -40, -100], 6, 15, 8) + line([38, -84, 70, -92, 102, -76], 7, 14, 6), SOCK, flat);
  for (const [u, v, r] of [[-66, -40, 55], [68, -38, 52]]) own(ring(u, v, r + 5, r - 5), GOLD, {shadow: 5}); // prettier-ignore
  own(line([-12, -46, 0, -54, 16, -46], 8, 9, 8), GOLD, {shadow: 4});
}
/** A nightcap, whose end swings aside. */
function cap(own) {
  const cloth =
    'M-60 -112C-52 -180 34 -214 108 -204C186 -198 246 -158 252 -92L232 -88C216 -132 182 -148 146 -136C136 -124 136 -106 138 -84C84 -118 0 -132 -60 -112Z'; // prettier-ignore
  own(cloth, CAP, {shadow: 9});
  const paint = onto(own, cloth);
  const stripes = [
    [-14, -210, 26, -170, 44, -100],
    [70, -230, 96, -180, 104, -90],
    [146, -230, 150, -180, 140, -120],
    [220, -200, 200, -160, 180, -120],
    [264, -146, 240, -132, 210, -126],
  ];
  for (const stripe of stripes) paint(line(stripe, 21, 21, 19), '#7ad4e8', 0.95);
  const cuff = line([-66, -102, 0, -130, 72, -124, 138, -80], 24, 32, 32, 24);
  own(cuff, '#8a7cf8', {shadow: 7});
  const ribs = many(11, (i) => line([-62 + i * 19.6, -150, -60 + i * 19.6, -70], 4, 4));
  onto(own, cuff)(ribs, CAP, 0.6, 1);
  own(star(244, -64, 34, 15, 5, 0.3), '#ffd84a', {shadow: 7});
}
/** An open paw. */
function paw(own) {
  for (const [x, y] of xy([-40, -24, -15, -46, 16, -46, 41, -24])) own(circle(x, y, 20, 24), SOCK, {shadow: 5});
  own(circle(0, 8, 46, 42), SOCK, {shadow: 5});
  for (const [x, y] of xy([-40, -26, -15, -49, 16, -49, 41, -26])) own(circle(x, y, 10.5, 13), PAD, {shadow: 2});
  own('M0 -18C17 -18 32 4 30 20C25 36 10 28 0 28C-10 28 -25 36 -30 20C-32 4 -17 -18 0 -18Z', PAD, {shadow: 2});
}
/** A short arm that comes out of the waistcoat, with tufts at its elbow and shoulder. side: 1 for the right one */
function arm(own, side, [x, y]) {
  const on = own.in({flip: side});
  const limb = [84, 236, 150, 246, 196, 204, x, y];
  const tufts = [
    [150, 262, 176, 284, 206, 286],
    [176, 246, 206, 262, 236, 256],
    [196, 222, 228, 230, 254, 214],
    [116, 272, 134, 296, 160, 304],
  ];
  const fur = line(limb, 104, 106, 98, 70) + tufts.map((way) => line(way, 50, 34, 2)).join('');
  on(fur, FUR, {shadow: 9});
  const paint = onto(on, fur);
  paint(line([90, 292, 160, 298, 226, 262, x + 44, y], 30, 44, 40, 12), '#a8243c', 0.62, 10);
  paint(line([104, 196, 150, 200, 172, 172, x - 18, y + 10], 8, 18, 18, 8), '#ffc060', 0.75, 6);
  for (const [u, v] of xy([118, 226, 150, 250, 176, 214, 200, 240, 212, 182, 146, 210, 232, 206]))
    paint(line([u - 8, v - 6, u, v + 3, u + 11, v + 5], 1, 6, 1), '#d0401c', 0.6, 1);
  // the sock of dark fur ends in tufts
  const sock = [[-30, 52], [-4, 62], [24, 50]].map(([u, v]) => line([x + u * 0.7, y + 10, x + u, y + v], 34, 3)).join(''); // prettier-ignore
  on(line([x, y + 22, x + 2, y - 40], 70, 60) + sock, SOCK, {shadow: 4});
  paw(on.in({at: [x + 5, y - 50], turn: 0.16, size: 1.2}));
}
/** A pocket with its flap, on the right half of the waistcoat. */
function pocket(half) {
  half('M54 338L104 326L100 384C84 394 66 394 52 388Z', blend(COAT, '#0c5a68', 0.3), {shadow: 4});
  half('M48 334L110 318L109 342L82 356L50 356Z', blend(COAT, '#8af0b0', 0.22), {shadow: 5});
  half(circle(82, 345, 5), GOLD, {shadow: 3});
}
function chest(own) {
  own('M-96 470C-116 390 -150 300 -130 214C-76 150 76 150 130 214C150 300 116 390 96 470Z', FUR, {shadow: 10});
  for (const side of [-1, 1]) {
    const half = own.in({flip: side});
    const cloth = 'M66 170C84 244 66 312 4 360L4 480H100C118 390 152 310 138 222C122 190 94 174 66 170Z';
    half(cloth, COAT, {shadow: 8});
    const paint = onto(half, cloth);
    // woven stripes, the seam at its side, and folds
    for (let x = 16; x < 150; x += 19) paint(line([x + 12, 160, x + 10, 300, x - 8, 480], 2.6, 2.6, 2.6), '#8af0c0', 0.34, 0.6); // prettier-ignore
    for (let y = 184; y < 480; y += 19) paint(line([0, y + 8, 150, y - 8], 2, 2), '#0a4a5c', 0.34, 0.6);
    paint(line([112, 300, 96, 390, 84, 480], 3, 4, 3), '#0a4a50', 0.8, 1);
    paint(line([140, 280, 124, 390, 104, 480], 10, 34, 30), '#0a3a60', 0.55, 9);
    // the armhole's hem, and that of the front
    half(line([92, 178, 124, 196, 141, 234, 138, 276], 9, 14, 14, 8), blend(COAT, '#063c50', 0.4), {shadow: 5});
    half(line([66, 170, 80, 234, 60, 306, 4, 360], 11, 13, 13, 10), GOLD, {shadow: 4});
    for (let i = 0; i < 5; i++) paint(line([94 - i * 3, 222 + i * 22, 93 - i * 4, 232 + i * 22], 3, 3), '#f8e8a0', 0.9);
    pocket(half);
  }
  own('M-96 146C-104 180 -102 204 -114 232L-82 226L-86 264L-54 250L-50 290L-24 272L0 318L24 272L50 290L54 250L86 264L82 226L114 232C102 204 104 180 96 146Z', CREAM, {shadow: 9}); // prettier-ignore
  for (const way of [[-70, 196, -66, 220, -70, 240], [-36, 214, -34, 240, -38, 264], [0, 220, 2, 256, 0, 290], [36, 214, 36, 240, 38, 264], [70, 196, 68, 220, 70, 240]]) own(line(way, 1, 5, 1), '#d8a8b0', {alpha: 0.5, ...flat}); // prettier-ignore
  // the watch's chain, from a button to a pocket
  const chain = xy([6, 392, 22, 406, 40, 410, 58, 404, 72, 390, 80, 372]);
  for (const [x, y] of chain) own(ring(x, y, 9, 5), '#ffe27a', {shadow: 3});
  for (const y of [384, 424]) {
    own(circle(0, y, 11), GOLD, {shadow: 5});
    own(circle(-3, y - 3, 4), '#fffbe0', flat);
  }
}
/** It is behind the card. */
function tail(own) {
  const tufts = [[200, 110, 226, 118, 246, 106], [180, 140, 206, 158, 230, 154], [150, 164, 172, 188, 198, 192]]; // prettier-ignore
  const fur = line([60, 150, 130, 168, 180, 116, 186, 34, 152, -40], 50, 76, 98, 92, 10);
  own(fur + tufts.map((way) => line(way, 44, 26, 2)).join(''), FUR, {shadow: 10});
  const paint = onto(own, fur);
  for (const [x, y] of xy([160, 104, 184, 92, 172, 134, 202, 74, 146, 148, 196, 112]))
    paint(line([x - 4, y - 12, x + 1, y + 2, x - 4, y + 14], 1, 6, 1), '#c8381c', 0.6, 1);
  own('M233 46C241 -8 200 -54 136 -62C160 -34 150 0 140 46C155 34 166 38 174 58C184 38 197 38 206 60C214 40 222 38 233 46Z', CREAM, {shadow: 4}); // prettier-ignore
}
export function fox(own) {
  arm(own, -1, [240, 100]);
  arm(own, 1, [250, 112]);
  chest(own);
  const head = own.in({at: [0, 10], turn: -0.08});
  ears(head);
  head(HEAD, FUR, {shadow: 12});
  head(CHEEKS, CREAM, {shadow: 4});
  mouth(head);
  head('M-34 0C-26 -20 26 -20 34 0C32 20 14 32 0 32C-14 32 -32 20 -34 0Z', INK, {shadow: 5});
  head(circle(-11, -3, 10, 5.4), '#ffffff', {...flat, alpha: 0.85});
  eyes(head);
  cap(head);
}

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
export const wakingFox = waking({
  landscape: ['forest dusk', 'thorn'],
  light: ['#ffd8f0', '#c44cdc', '#5a2cc4', '#1c1474'],
  rarity: 0,
  numbers: [2, 2, 3],
  behind: (own) => tail(own.in({at: [0, 16]})),
  hole: [0, 102, 94, 31],
  creature(own) {
    scraps(own);
    fox(own.in({at: [0, -148], size: 0.68}));
  },
});

// ---- the Three-Wish Sprite looks out, with its first wish
const GLOW = '#ffd85a';
const LEAVES = ['#2f9a4a', '#6ac83c'];
function flames(own) {
  own('M-62 -34C-104 -72 -92 -124 -100 -168C-76 -152 -66 -140 -60 -124C-64 -176 -34 -216 8 -246C-2 -208 16 -190 26 -166C40 -182 46 -198 44 -220C82 -180 78 -146 74 -124C88 -132 94 -142 98 -156C116 -112 106 -66 68 -34Z', '#ff6a1c', {shadow: 10}); // prettier-ignore
  own('M-54 -40C-78 -76 -66 -104 -68 -130C-50 -118 -42 -108 -38 -92C-40 -134 -20 -164 2 -186C0 -156 16 -140 22 -118C34 -130 40 -142 40 -160C64 -130 58 -104 54 -88C64 -94 70 -100 74 -110C82 -80 78 -58 58 -38Z', '#ffa828', {shadow: 5}); // prettier-ignore
  own('M-34 -50C-46 -76 -34 -92 -32 -106C-20 -96 -14 -84 -12 -74C-12 -100 -4 -120 8 -132C8 -110 20 -98 24 -80C30 -88 32 -94 34 -102C46 -80 44 -62 36 -48Z', '#ffe46a', {shadow: 3}); // prettier-ignore
}
/** A round wish with a heart in it. */
function wish(own) {
  own(circle(0, 0, 36), '#f2388c', {glow: 12, glowColor: '#ff5aa0', ...flat});
  onto(own, circle(0, 0, 36))(circle(-4, -8, 26, 22), '#ff8ac0', 0.8, 7);
  own('M0 22C-38 -2 -21 -30 0 -12C21 -30 38 -2 0 22Z', '#fff8ec', {shadow: 3});
  own(line([-25, -8, -19, -20, -8, -27], 2, 6, 2), '#ffffff', flat);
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
    const x = side * 33;
    head(circle(x, -6, 28, 33), '#fffdf6', {shadow: 4});
    head(circle(x + 8, -8, 19, 24), '#1f9a50', flat);
    head(circle(x + 8, 0, 14, 13), '#7ae080', flat);
    head(circle(x + 9, -9, 11, 15), INK, flat);
    head(circle(x + 14, -17, 6), '#ffffff', flat);
    head(line([x - side * 20, -50, x + side * 2, -59, x + side * 24, -47], 5, 10, 4), '#c03c10', flat);
  }
  head(line([2, 22, 10, 28, 16, 23], 2, 6, 2), '#e0762c', flat);
  const mouth = 'M-22 38C-8 44 18 44 32 36C32 58 18 72 4 72C-10 70 -20 56 -22 38Z';
  head(mouth, '#7a1a34', flat);
  onto(head, mouth)(circle(6, 70, 18, 12), '#ff7a80');
  head('M-10 41L-2 53L5 43Z', '#ffffff', flat);
  // a lock of fire hangs into its forehead
  head('M-62 -26C-70 -66 -30 -82 8 -80C44 -84 74 -62 66 -24C54 -44 40 -52 26 -52C22 -40 12 -32 2 -28C4 -40 0 -48 -8 -52C-30 -52 -50 -44 -62 -26Z', '#ff9424', {shadow: 5}); // prettier-ignore
  // its hands hold on to the paper
  for (const [x, flip] of xy([-86, 1, 96, -1])) {
    const hand = own.in({at: [x, 74], flip});
    for (const u of [-17, 0, 17]) hand(line([u, -6, u - 1, 12], 19, 18), GLOW, {shadow: 4});
  }
}
export const peepingSprite = waking({
  landscape: ['forest night', 'thorn'],
  light: ['#f0ffa0', '#3ad070', '#0c8088', '#102c70'],
  rarity: 2,
  numbers: [5, 5, 5],
  hole: [0, 84, 104, 32],
  creature(own) {
    sprite(own.in({at: [-4, 2], size: 1.04}));
    wish(own.in({at: [132, -128], size: 0.92, turn: 0.14}));
  },
});

// ---- the Glass Golem is still half asleep
const GLASS = '#5ac8f8';
const GLINTS = [0.5, 0.12, 0.3, 0.2];
/** A cut stone. numbers: its corners; middle: where its facets meet */
function gem(own, numbers, middle, tone) {
  const corners = xy(numbers);
  own(polygon(corners), tone, {shadow: 9});
  corners.forEach((corner, i) => {
    const facet = polygon([corner, corners[(i + 1) % corners.length], middle]);
    own(facet, blend(tone, i % 2 ? '#ffffff' : '#2048c0', GLINTS[i % 4]), flat);
  });
}
/** The mouse that lives with it sleeps on its head, in a helmet. */
function mouse(own) {
  own(line([40, 20, 70, 30, 84, 14], 9, 7, 3), '#ffb4c8', {shadow: 3});
  own('M-30 34C-34 2 0 -14 34 -4C58 4 62 24 56 36Z', '#d8d0ea', {shadow: 6});
  for (const x of [-42, 10]) {
    own(circle(x, -22, 17), '#e6e0f4', {shadow: 4});
    own(circle(x + 1, -21, 10), '#ff9ab8', flat);
  }
  own('M-58 14C-56 -14 -38 -24 -16 -24C8 -24 22 -8 20 12C16 30 0 36 -18 36C-38 36 -54 30 -58 14Z', '#fbf8ff', {shadow: 6}); // prettier-ignore
  own('M-50 -6C-48 -42 12 -44 14 -6C-6 -14 -32 -14 -50 -6Z', '#ffc030', {shadow: 5});
  own(line([-44, 8, -36, 14, -28, 9], 3, 6, 3) + line([-8, 9, 0, 14, 8, 8], 3, 6, 3), INK, flat);
  own(circle(-19, 20, 7, 5), '#f0607c', flat);
}
function golem(own) {
  // shoulders, and what is written on its chest: handle with care
  gem(own, [-116, 110, -96, 50, -40, 34, 50, 34, 100, 50, 116, 110, 90, 170, -90, 170], [0, 96], '#3a8ae8');
  const head = own.in({at: [2, -30], turn: -0.02});
  gem(head, [-108, -24, -84, -92, -34, -116, 34, -118, 88, -88, 108, -22, 92, 46, 52, 92, -50, 94, -94, 48], [2, -44], GLASS); // prettier-ignore
  // its jaw
  gem(head, [-66, 42, -24, 34, 32, 34, 70, 40, 52, 94, 0, 108, -50, 96], [2, 60], '#8ae0ff');
  head('M-34 60C-14 52 18 54 38 60C34 84 16 90 2 90C-16 90 -30 82 -34 60Z', '#1c2a7c', {shadow: 3});
  head('M-20 58L-16 72L-4 71L-3 56ZM8 57L10 70L20 70L24 58Z', '#ffffff', flat);
  head('M-16 82C-6 74 12 74 20 82C12 90 -8 90 -16 82Z', '#ff7aa0', flat);
  for (const [x, low] of xy([-46, -14, 50, 14])) {
    const eye = circle(x, 0, 35, 37);
    head(eye, '#fffdf6', {shadow: 5});
    const paint = onto(head, eye);
    paint(circle(x - 7, 8, 21, 23), '#3a5af0');
    paint(circle(x - 7, 16, 15, 12), '#7ab0ff', 0.9, 2);
    paint(circle(x - 7, 8, 12, 15), INK);
    paint(circle(x - 1, 1, 6), '#ffffff');
    paint(`M${x - 50} -50H${x + 50}V${low}C${x + 20} ${low + 10} ${x - 20} ${low + 10} ${x - 50} ${low}Z`, '#8adcff');
    const half = Math.sqrt(1 - (low / 37) ** 2) * 35 + 3;
    head(line([x - half, low + 2, x, low + 8, x + half, low + 2], 4, 9, 4), '#1c3a9a', flat);
  }
  for (const side of [-1, 1]) {
    head(polygon(xy([side * 12, -44, side * 48, -60, side * 90, -46, side * 84, -28, side * 46, -40, side * 16, -24])), '#2a5ad0', {shadow: 5}); // prettier-ignore
    head(polygon(xy([side * 12, -44, side * 48, -60, side * 90, -46, side * 46, -50])), '#7ab8ff', flat);
  }
  for (const [x, y, r] of [
    [-76, -78, 20],
    [88, 34, 15],
  ])
    head(star(x, y, r, r * 0.2, 4), '#ffffff', flat);
  mouse(head.in({at: [14, -142], size: 0.94, turn: 0.04}));
}
export const drowsyGolem = waking({
  landscape: ['library dusk', 'rune'],
  light: ['#ffe0ff', '#b468f8', '#5a38d0', '#201878'],
  rarity: 0,
  numbers: [4, 4, 3],
  hole: [0, 76, 110, 34],
  creature: (own) => golem(own.in({at: [0, -4], size: 0.92, turn: -0.08})),
});
