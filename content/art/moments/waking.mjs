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

/** Draws sheets of paper on a picture, in the light of Losaria's lantern. */
function painted({place}, picture, draw) {
  const scale = Math.abs(place.sy);
  paintOn(picture, {light: LIGHT, size: scale, grain: 0.3}, (sheet) => draw(cutter(sheet, {...place, scale}, LIGHT)));
}
/**
 * A card with a landscape, from which its creature is missing.
 *   setting  the landscape, and its palette
 *   light    what shines out of the hole: colours from there outwards
 */
function drawCard(own, {setting: [words, palette], light, rarity, numbers}) {
  const art = new Picture(384, 512);
  setting(art, words, PALETTES[palette], 7).finish();
  const stops = light.map((tone, i) => [i / (light.length - 1), `${tone}${['ff', 'e0', 'b0', 'a0'][i]}`]);
  art.fill(rect(0, 0, 384, 512), {center: [192, 370], radius: 400, stops});
  const {x, y, turn, sy} = own.place;
  stamp(own.picture, framed(art, rarity, numbers), {x, y, turn, scale: sy * 1.5});
}
/** A hole whose paper bends towards us. */
function drawHole(cut, [x, y, wide, high]) {
  const around = (angle, far, down = 0) => [x + Math.cos(angle) * wide * far, y + Math.sin(angle) * high * far + down];
  const count = 13;
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * Math.PI * 2;
    const tip = around(angle + 0.1, 1.28 + ((i * 5) % 4) * 0.08, high * 0.7 * Math.sin(angle));
    cut(polygon([around(angle - 0.31, 0.94), tip, around(angle + 0.31, 0.94)]), PAPER[i % 2], {shadow: 6});
  }
  cut(circle(x, y, wide, high), DARK, flat);
}
/** Returns what draws a card at a place, and its creature. hole: its middle, half its width and height */
const waking =
  ({behind, hole, creature, ...card}) =>
  (cut, place) => {
    const own = cut.in(place);
    const {picture} = own;
    if (behind) painted(own, picture, behind);
    drawCard(own, card);
    painted(own, picture, (sheet) => drawHole(sheet, hole));
    const being = new Picture(picture.width, picture.height);
    painted(own, being, creature);
    const [x, y, wide, high] = hole; // the creature isn't seen below its lower edge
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
    const ear = own.in({at: [side * 92, -84], turn: side * 0.32, flip: side, size: 1.15});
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
/** One eye is awake already. */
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
/** An open paw with its pads. */
function paw(own) {
  for (const [x, y] of xy([-40, -24, -15, -46, 16, -46, 41, -24])) own(circle(x, y, 20, 24), SOCK, {shadow: 5});
  own(circle(0, 8, 46, 42), SOCK, {shadow: 5});
  for (const [x, y] of xy([-40, -26, -15, -49, 16, -49, 41, -26])) own(circle(x, y, 10.5, 13), PAD, {shadow: 2});
  own('M0 -18C17 -18 32 4 30 20C25 36 10 28 0 28C-10 28 -25 36 -30 20C-32 4 -17 -18 0 -18Z', PAD, {shadow: 2});
}
function arms(own) {
  for (const [side, way] of [
    [-1, [-70, 250, -150, 240, -212, 176, -232, 84]],
    [1, [70, 250, 152, 238, 220, 180, 246, 104]],
  ]) {
    const [x, y] = way.slice(-2);
    own(line(way, 110, 104, 80, 58), FUR, {shadow: 9});
    const wrist = [x - side * 1, y + 34, x, y, x + side * 5, y - 30];
    own(line(wrist, 64, 60, 54), SOCK, {shadow: 3});
    paw(own.in({at: [x + side * 7, y - 52], turn: side * 0.16, size: 1.12}));
  }
}
function chest(own) {
  own('M-84 460C-104 380 -142 300 -124 206C-70 150 70 150 124 206C142 300 104 380 84 460Z', FUR, {shadow: 10});
  // the waistcoat
  for (const side of [-1, 1]) {
    const half = own.in({flip: side});
    half('M70 176C84 250 66 320 4 372L4 470H90C108 380 140 300 126 214C112 190 92 180 70 176Z', COAT, {shadow: 7});
    half(line([70, 176, 80, 240, 62, 316, 4, 372], 9, 10, 10, 8), GOLD, {shadow: 3});
  }
  own('M-92 150C-100 180 -98 206 -108 232L-78 226L-82 262L-52 250L-48 290L-23 274L0 322L23 274L48 290L52 250L82 262L78 226L108 232C98 206 100 180 92 150Z', CREAM, {shadow: 7}); // prettier-ignore
  own(circle(0, 398, 9) + circle(0, 438, 9), GOLD, {shadow: 4});
}
/** It is behind the card. */
function tail(own) {
  own(line([60, 150, 130, 168, 180, 116, 186, 34, 152, -40], 50, 76, 98, 92, 10), FUR, {shadow: 10});
  own('M233 46C241 -8 200 -54 136 -62C160 -34 150 0 140 46C155 34 166 38 174 58C184 38 197 38 206 60C214 40 222 38 233 46Z', CREAM, {shadow: 4}); // prettier-ignore
}
function fox(own) {
  arms(own);
  chest(own);
  const head = own.in({turn: -0.08});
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
    // prettier-ignore
    const piece = own.in({at: [x, y], turn, size});
    piece('M-20 -12L22 -4L-2 16Z', PAPER[0], flat);
    piece('M-20 -12L4 -2L-2 16Z', PAPER[1], flat);
  }
}
export const wakingFox = waking({
  setting: ['forest dusk', 'thorn'],
  light: ['#ffd8f0', '#c44cdc', '#5a2cc4', '#1c1474'],
  rarity: 0,
  numbers: [2, 2, 3],
  behind: (own) => tail(own.in({at: [20, 20]})),
  hole: [0, 104, 84, 26],
  creature(own) {
    scraps(own);
    fox(own.in({at: [0, -176], size: 0.68}));
  },
});

// ---- the Three-Wish Sprite looks out
const GLOW = '#ffd85a';
const FLAME = '#ff7a1c';
function sprite(own) {
  own('M-90 -30C-120 -90 -80 -130 -84 -180C-60 -164 -50 -150 -44 -136C-36 -180 -10 -206 20 -226C10 -190 30 -170 40 -146C52 -162 60 -172 60 -194C100 -150 120 -90 90 -30Z', FLAME, {shadow: 10}); // prettier-ignore
  own('M-70 -6C-110 -50 -140 -56 -176 -54C-156 -10 -120 26 -70 30ZM80 -6C110 -44 134 -52 166 -54C152 -10 124 26 80 30Z', GLOW, {shadow: 8}); // prettier-ignore
  own('M-94 -30C-84 -90 84 -94 98 -30C110 20 70 90 14 96C-50 92 -104 30 -94 -30Z', GLOW, {shadow: 9});
  const face = onto(own, circle(4, 20, 92, 70));
  for (const x of [-62, 74]) face(circle(x, 36, 18, 13), '#ff6a3c', 0.6, 5);
  for (const x of [-38, 44]) {
    own(circle(x, -6, 33, 38), '#fffdf6', {shadow: 4});
    own(circle(x + 8, -8, 21, 25), '#2fb060', flat);
    own(circle(x + 9, -9, 13, 16), INK, flat);
    own(circle(x + 14, -17, 6), '#ffffff', flat);
  }
  own('M-18 48C-6 54 18 54 28 46C30 66 18 76 6 76C-8 76 -18 66 -18 48Z', '#7a1a34', flat);
  own('M-84 -44C-80 -90 -40 -100 -30 -112C-24 -96 -12 -88 0 -84C10 -104 30 -116 50 -124C46 -100 84 -90 90 -44C60 -74 -50 -76 -84 -44Z', '#ffb02c', {shadow: 5}); // prettier-ignore
}
export const peepingSprite = waking({
  setting: ['forest night', 'thorn'],
  light: ['#f0ffa0', '#3ad070', '#0c8088', '#102c70'],
  rarity: 2,
  numbers: [5, 5, 5],
  hole: [0, 76, 84, 34],
  creature: (own) => sprite(own.in({at: [0, 14], size: 0.96})),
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
function golem(own) {
  gem(own, [-104, -40, -60, -100, 20, -112, 96, -70, 112, 10, 70, 88, -10, 100, -86, 66], [4, -50], GLASS);
  for (const [x, low] of xy([-40, -18, 50, 12])) {
    const eye = circle(x, 4, 36, 38);
    own(eye, '#fffdf6', {shadow: 4});
    const paint = onto(own, eye);
    paint(circle(x - 8, 10, 21, 23), '#3a5af0');
    paint(circle(x - 8, 11, 13, 15), INK);
    paint(circle(x - 2, 4, 5.4), '#ffffff');
    paint(`M${x - 50} -50H${x + 50}V${low}C${x + 20} ${low + 10} ${x - 20} ${low + 10} ${x - 50} ${low}Z`, '#9ae4ff');
    const half = Math.sqrt(1 - ((low - 4) / 38) ** 2) * 36 + 3;
    own(line([x - half, low + 2, x, low + 8, x + half, low + 2], 4, 9, 4), '#1c3a9a', flat);
  }
}
export const drowsyGolem = waking({
  setting: ['library dusk', 'rune'],
  light: ['#ffe0ff', '#b468f8', '#5a38d0', '#201878'],
  rarity: 0,
  numbers: [4, 4, 3],
  hole: [0, 56, 92, 36],
  creature: (own) => golem(own.in({at: [0, 8], size: 0.96, turn: -0.08})),
});
