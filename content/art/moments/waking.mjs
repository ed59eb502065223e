// Cards that wake: one creature still snores in its picture, others are about to come out, and the Counting Fox has torn
// his card. Each is drawn around 0, 0, which is near its card's middle. All have the same size, so callers pass a cut
// function that makes them smaller.
import {blend, circle, Picture, polygon, rect, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat} from '../card_scenes/kit.mjs';
import {fox, tail} from '../counting_fox.mjs';
import {cheeks, eyes} from '../fighters/faces.mjs';
import {fur, shaggy} from '../fighters/materials.mjs';
import {FUR as BEAR, head as bearHead, paw as bearPaw, snores} from '../fighters/neutral/cliff_bear.mjs';
import {leaf} from '../fighters/thornkin/things.mjs';
import {lay} from '../paper.mjs';
import {setting} from '../places.mjs';
import {PALETTES} from '../scenery.mjs';
import {framedLarge, stampCard} from '../shown_cards.mjs';

const LIGHT = {tint: '#ffe9b8', way: [-0.7, -0.6], shade: '#1c1048', strong: 0.7};
const PAPER = ['#fff6e2', '#f0d0a4'];
const DARK = '#2a0c26'; // inside a card

/** Draws on a picture in the light of Losaria's lantern, at the place of a cut function. */
function drawLit({place}, picture, draw) {
  const scale = Math.abs(place.sy);
  paintOn(picture, {light: LIGHT, size: scale, grain: 0.3}, (sheet) => draw(cutter(sheet, {...place, scale}, LIGHT)));
}
/**
 * A card with a landscape. tones: of the light in it, from its middle outwards; numbers: cost, attack and defense;
 * draw(cut): what else is painted on its picture of 384 x 512
 */
function drawCard(own, {place = 'forest dusk', palette = 'thorn', tones, numbers, draw}) {
  const art = new Picture(384, 512);
  setting(art, place, PALETTES[palette], 7).finish();
  art.fill(rect(0, 0, 384, 512), {center: [192, 370], radius: 400, stops: xy(tones.flatMap((tone, i) => [i / 3, tone]))}); // prettier-ignore
  if (draw) drawLit({place: {x: 0, y: 0, sx: 1, sy: 1, turn: 0}}, art, draw);
  const {x, y, turn, sy} = own.place;
  stampCard(own.picture, framedLarge(art, 0, numbers), {x, y, turn, scale: sy * 0.89});
}
/**
 * A hole whose torn paper bends towards the viewer: its middle, half its width and half its height. count: pieces of
 * paper around it; light: a gradient that lies on its dark inside
 */
function drawHole(cut, [x, y, wide, high], {count = 13, light} = {}) {
  const around = (angle, far, down = 0) => [x + Math.cos(angle) * wide * far, y + Math.sin(angle) * high * far + down];
  const half = (Math.PI / count) * 1.28;
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * Math.PI * 2;
    const tip = around(angle + 0.1, 1.28 + ((i * 5) % 4) * 0.08, high * 0.8 * Math.sin(angle) ** 3);
    const [from, to] = [around(angle - half, 0.94), around(angle + half, 0.94)];
    cut(polygon([from, tip, to]), PAPER[i % 2], {shadow: 6});
    cut(polygon([around(angle + 0.02, 0.94), tip, to]), PAPER[1 - (i % 2)], flat); // its fold
  }
  cut(circle(x, y, wide, high), DARK, flat);
  if (light) cut(circle(x, y, wide, high), light, flat);
}
/** Draws what comes out of a hole, whose lower edge hides the rest. Right of `beside`, it hangs over that edge. */
function emerge(own, [x, y, wide, high], draw, beside = 900) {
  const being = new Picture(own.picture.width, own.picture.height);
  drawLit(own, being, draw);
  const shapes = [circle(x, y, wide, high), rect(-900, -900, 1800, 900 + y), rect(x + beside, -900, 900, 1800)];
  lay(own.picture, being, own.picture.union(shapes.map((path) => own.picture.cover(path, own.place))));
}

/** Cliff Bear is still a picture, and snores. */
export function sleepingBear(own) {
  drawCard(own, {
    place: 'pass night',
    palette: 'ember',
    tones: ['#8a7ae050', '#5a4cc080', '#2c2488b0', '#1c1468d0'],
    numbers: [4, 4, 4],
    draw(cut) {
      const bear = cut.in({at: [186, 278], size: 1.12});
      fur(bear, shaggy([-60, -60, 30, -80, 110, -40, 160, 50, 170, 220, -170, 220, -160, 60, -120, -20], 18), blend(BEAR, '#1c1458', 0.3)); // prettier-ignore
      bearHead(bear.in({at: [-4, 10], turn: 0.16}), {isAsleep: true});
      for (const x of [-76, 74]) bearPaw(bear, {at: [x, 140], turn: x / 900, size: 0.9});
    },
  });
  drawLit(own, own.picture, (cut) =>
    snores(cut, [
      [16, -222, 0.6, 0.2],
      [-36, -282, 0.84, -0.1],
      [-84, -358, 1.1, 0.14],
    ]),
  );
}

/** Moss Light peeps over the frame with one eye. */
export function peepingMoss(own) {
  const {picture} = own;
  drawLit(own, picture, (sheet) => {
    const moss = sheet.in({at: [0, -268], size: 1.1});
    leaf(moss, {at: [14, -120], turn: 0.9, size: 1.2});
    leaf(moss, {at: [-4, -120], turn: -0.5}, '#6ac83c');
    const around = Array.from({length: 14}, (_, i) => (i / 14) * 2 * Math.PI - 1.5).flatMap((a) => [Math.cos(a) * 142, Math.sin(a) * 140]); // prettier-ignore
    fur(moss, shaggy(around, 20), '#94c83c', {from: [20, 0], step: 48});
    eyes(moss, {at: [-48, -24], r: [50], anger: null, look: [-0.4, 0.6], iris: '#d87c1c'});
    moss(line([28, -14, 48, -30, 72, -32, 98, -16], 4, 10, 10, 4), '#1c2c20', flat);
    cheeks(moss, [100, 16], 20);
  });
  drawCard(own, {tones: ['#e8ffa0ff', '#6ac870d0', '#28609cb0', '#1c1474a0'], numbers: [1, 1, 1]});
  drawLit(own, picture, (sheet) => {
    for (const x of [-112, 112])
      for (const by of [-26, 0, 26]) sheet(line([x + by, -246, x + by * 1.1, -206], 30, 28), '#7ab83c', {shadow: 6});
  });
}

const SLIT = [0, 40, 84, 40];
/** Only a wing of White Heron has come through the paper. */
export function wavingHeron(own) {
  drawCard(own, {place: 'sea dusk', palette: 'neutral', tones: ['#c8f0ffff', '#5a9cf0d0', '#3a50c0b0', '#1c1474a0'], numbers: [4, 3, 4]}); // prettier-ignore
  drawLit(own, own.picture, (sheet) => drawHole(sheet, SLIT, {count: 11}));
  emerge(own, SLIT, (sheet) => {
    const wing = sheet.in({at: [-6, 34], turn: -0.3, size: 1.16});
    const feathers = (tips, tone) =>
      tips.forEach(([x, y], i) => {
        const [u, v] = [-34 + i * 6, -130 + i * 30];
        const way = [u, v, (u + x) / 2 - 8, (v + y) / 2 - 16, u + (x - u) * 0.8, v + (y - v) * 0.8 - 8, x, y];
        wing(line(way, 52 * 0.7, 52, 52 * 0.8, 2), tone, {shadow: 8});
        wing(line(way, 2, 4, 3, 1), blend(tone, '#1c1c80', 0.35), flat); // its shaft
      });
    feathers([[34, -316], [106, -290], [162, -240], [196, -180], [204, -112], [176, -50]], '#4a74ff'); // prettier-ignore
    feathers([[22, -232], [76, -204], [114, -158], [128, -104], [112, -50]], '#f8f6ff'); // prettier-ignore
    const edge = 'M-30 60C-60 0 -84 -70 -66 -130C-54 -176 -24 -206 10 -222C2 -190 20 -170 16 -146C34 -136 34 -112 26 -98C46 -84 44 -62 34 -50C50 -30 44 -6 30 10C40 30 36 50 30 60Z'; // prettier-ignore
    wing(edge, '#f8f6ff', {shadow: 8});
  });
}

/** Pieces of the card's paper fly off. */
function scraps(own) {
  for (const [x, y, turn, size] of [
    [-262, -196, 0.4, 0.8],
    [236, -214, 2.2, 0.8],
  ]) {
    const piece = own.in({at: [x, y], turn, size});
    piece('M-20 -12L22 -4L-2 16Z', PAPER[0], flat);
    piece('M-20 -12L4 -2L-2 16Z', PAPER[1], flat);
  }
}
const HOLE = [4, 108, 126, 40];
export const foxCard = (own) =>
  drawCard(own.in({at: [0, -14]}), {tones: ['#ffd8f0ff', '#c44cdce0', '#5a2cc4b0', '#1c1474a0'], numbers: [2, 2, 3]});
/** The Counting Fox yawns and stretches. He tears his card, and his tail comes through the same hole. */
export function wakingFox(own) {
  const light = {from: [-116, 0], to: [-56, 0], stops: xy([0, '#fffbe6', 0.4, '#ffd068', 1, '#f0601800'])};
  drawLit(own, own.picture, (sheet) => drawHole(sheet, HOLE, {light}));
  emerge(own, HOLE, (sheet) => tail(sheet.in({at: [86, -46], turn: 0.3, size: 0.95})), 112);
  drawLit(own, own.picture, (sheet) => sheet('M84 138L134 106L146 182Z', PAPER[0], {shadow: 6})); // it lies on the tail
  emerge(own, HOLE, (sheet) => {
    scraps(sheet);
    fox(sheet.in({at: [4, -142], size: 0.74}));
  });
}
