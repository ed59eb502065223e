// Amulets on the stage of a battle: an arch of cardboard shows the land of the card's scene. The scene's figure stands in
// front of it and is larger than on the card. New amulets need no drawing of their own.
import {blend, Picture, xy} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {PaintedPicture} from './card_paint.mjs';
import {cutFromCardboard, SOLID} from './cardboard.mjs';
import {HEIGHT as CARD_HEIGHT, WIDTH as CARD_WIDTH} from './cards.mjs';
import {lightOnStage} from './fighters/stage_light.mjs';
import {lay, within, without} from './paper.mjs';

// table/card_layouts.mjs repeats the picture's size and where the arch stands.
const [WIDTH, HEIGHT] = [304, 380];
const ARCH = {left: 26, right: 278, top: 64, foot: 366, round: 0.94};
const BAND = 17; // its border
const THICK = 1.7; // its cardboard, relative to that of figures
const FIGURE = {wide: 284, high: 338, foot: 358, largest: 1.15}; // largest: relative to the card's picture
const LAND = (ARCH.right - ARCH.left) / CARD_WIDTH; // its size, relative to the card
const PAPER = {bronze: '#d88a58', silver: '#c4d2ea', gold: '#ffc548', legend: '#a474ee'};
const [SHADE, RIM] = ['#0c0424', '#2c1238'];

/** The outline of the arch, `by` pixels inside its edge. */
function outline(by) {
  const [left, right, top, foot] = [ARCH.left + by, ARCH.right - by, ARCH.top + by, ARCH.foot - by];
  const half = (right - left) / 2;
  const [middle, shoulder, bend] = [left + half, top + half * ARCH.round, half * 0.552];
  const rise = (shoulder - top) * 0.552;
  return (
    `M${left} ${foot}V${shoulder}C${left} ${shoulder - rise} ${middle - bend} ${top} ${middle} ${top}` +
    `C${middle + bend} ${top} ${right} ${shoulder - rise} ${right} ${shoulder}V${foot}Z`
  );
}

/** What is behind the card's figure. It is copied from the card at the moment when the scene begins with the figure. */
function landOf(scene, card, look) {
  let land;
  const paper = (...how) => {
    const picture = new PaintedPicture(...how);
    picture.startFigure = () => (land = picture.part(0, 0, CARD_WIDTH, CARD_HEIGHT));
    return picture;
  };
  scene.art(card, {...look, paper});
  return land;
}

/** Where the figure is solid, in the card's pixels. It may be larger than the card. */
function extentOf(figure) {
  const [scale, beyond] = [0.25, 200];
  const sheet = new Picture((CARD_WIDTH + 2 * beyond) * scale, (CARD_HEIGHT + 2 * beyond) * scale);
  figure.draw(sheet, {x: beyond * scale, y: (beyond + figure.place.y) * scale, scale});
  let [left, top, right, foot] = [sheet.width, sheet.height, 0, 0];
  for (let y = 0, k = 3; y < sheet.height; y++)
    for (let x = 0; x < sheet.width; x++, k += 4) {
      if (sheet.data[k] <= SOLID) continue;
      [left, top, right, foot] = [Math.min(left, x), Math.min(top, y), Math.max(right, x + 1), Math.max(foot, y + 1)];
    }
  const [x, y, x2, y2] = [left, top, right, foot].map((at) => at / scale - beyond);
  return {x, y, width: x2 - x, height: y2 - y};
}

/** The scene's figure, as large as there is room for it. */
function figureInFront(figure) {
  const extent = extentOf(figure);
  const scale = Math.min(FIGURE.wide / extent.width, FIGURE.high / extent.height, FIGURE.largest);
  // It stands where it is in the scene, as far as there is room, so that what is beside it stays in sight.
  const middle = extent.x + extent.width / 2;
  const room = Math.max(0, (FIGURE.wide - extent.width * scale) / 2);
  const aside = Math.max(-room, Math.min(room, (middle - CARD_WIDTH / 2) * LAND));
  const place = {x: WIDTH / 2 + aside - middle * scale, y: FIGURE.foot - (extent.y + extent.height) * scale, scale};
  const {face, light} = figure;
  const at = {x: place.x + face.x * scale, y: place.y + face.y * scale, radius: face.radius * scale};
  const sheet = new PaintedPicture(WIDTH, HEIGHT, light, at);
  figure.draw(sheet, {...place, y: place.y + figure.place.y * scale});
  return sheet.finish(0);
}

/** The land, smaller, as the arch shows it. */
function backdrop(land) {
  const top = ARCH.foot - CARD_HEIGHT * LAND;
  const at = (x, y, c) => land.data[(y * CARD_WIDTH + x) * 4 + c];
  const out = new Picture(WIDTH, HEIGHT);
  for (let y = 0, k = 0; y < HEIGHT; y++)
    for (let x = 0; x < WIDTH; x++, k += 4) {
      const u = Math.max(0, Math.min(CARD_WIDTH - 2, (x - ARCH.left) / LAND));
      const v = Math.max(0, Math.min(CARD_HEIGHT - 2, (y - top) / LAND));
      const [i, j] = [Math.floor(u), Math.floor(v)];
      for (let c = 0; c < 3; c++)
        out.data[k + c] = (at(i, j, c) + at(i + 1, j, c) + at(i, j + 1, c) + at(i + 1, j + 1, c)) / 4;
      out.data[k + 3] = 1;
    }
  return out;
}

/** Draws the arch of paper with the land in it, and returns the arch's mask. */
function drawArch(picture, tone, land) {
  const whole = picture.cover(outline(0), undefined, 20);
  const window = picture.cover(outline(BAND), undefined, 20);
  const stops = xy([0, blend(tone, '#fff6dc', 0.7), 0.5, blend(tone, '#fff6dc', 0.25), 1, tone]);
  picture.paint(whole, {from: [ARCH.right, ARCH.top], to: [ARCH.left, ARCH.foot], stops});
  lay(picture, backdrop(land), window);
  const bandShadow = picture.blur(without(whole, window), 14);
  picture.paint(within(bandShadow, window), SHADE, {alpha: 0.9});
  return whole;
}
/** Puts the figure before the arch, with its shadow on that and a dark edge. */
function putFigure(picture, figure, whole) {
  const solid = {x: 0, y: 0, width: WIDTH, height: HEIGHT, data: new Float32Array(WIDTH * HEIGHT)};
  for (let i = 0; i < solid.data.length; i++) solid.data[i] = figure.data[i * 4 + 3] > SOLID ? 1 : 0;
  picture.paint(within(picture.blur(solid, 20), whole), SHADE, {alpha: 0.7});
  const edge = picture.blur(solid, 6);
  picture.paint({...edge, data: edge.data.map((part) => Math.min(1, part * 5))}, RIM);
  lay(picture, figure);
}

/** card: as drawnCard returns it; rarity: its name in the table; look: {foil} */
export async function arch(card, rarity, look) {
  const scene = (await import(`./card_scenes/${card.scene}.mjs`)).default;
  const picture = new Picture(WIDTH, HEIGHT);
  const whole = drawArch(picture, PAPER[rarity], landOf(scene, card, look));
  putFigure(picture, figureInFront(scene.figure), whole);
  return {png: cutOut(lightOnStage(cutFromCardboard(picture, THICK), 1))};
}
