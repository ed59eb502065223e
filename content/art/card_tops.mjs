// In battles, a card's figure rises above its frame, as in a small theatre. This file decides which part of the card's
// picture is visible there, and which part of the figure covers the frame.
import {Picture} from '../lib/draw.mjs';

import {finishLight, PaintedPicture} from './card_paint.mjs';
import {HEIGHT, WIDTH} from './cards.mjs';

// A card in play, in units from its middle upwards: its picture, the window of its frame, and the frame's upper edge.
const SEEN = {width: 187, height: 219};
const WINDOW = {side: 84, top: 101};
const EDGE = 115;
// The size of this picture in units, and its pixels per unit. table/card_layouts.mjs and card_figure.cpp repeat `top` and
// the scale 1 / SHARP, so change all three together.
const SHEET = {width: 272, top: 160, height: 164};
const SHARP = 1.25;
const RISE = 33; // height above the frame
const FACE = 64; // size of faces
const WIDEST = 124;
const HIGHEST = 156;
const LEAST = 4; // limits in width and height; below LEAST, nothing rises
const FADE = 26;

const isSolid = (picture, x, y) => picture.data[(y * picture.width + x) * 4 + 3] > 0.85;
const rowAt = (up) => Math.round((SHEET.top - up) * SHARP);

/** Draws the figure as large as if the card's picture lay at x, y and were `scale` times as large. */
function stage(picture, {draw, place}, {x, y, scale}, isBare) {
  draw(picture, {x: x + place.x * scale, y: y + place.y * scale, scale: place.scale * scale}, {isBare});
  return picture;
}

/** An empty sheet in the figure's light. place: as in `stage` */
const paperFor = ({light, face}, {x, y, scale}) =>
  new PaintedPicture(SHEET.width * SHARP, SHEET.height * SHARP, light, {
    x: x + face.x * scale,
    y: y + face.y * scale,
    radius: face.radius * scale,
  });

/** How far the figure stands above its face, in the card's picture. */
function heightOf(figure) {
  const {x, y, radius} = figure.face;
  const scale = 0.25;
  const above = 200;
  const picture = new Picture(WIDTH * scale, (HEIGHT + above) * scale);
  stage(picture, figure, {x: 0, y: above * scale, scale}, true);
  const from = Math.max(0, Math.floor((x - 1.4 * radius) * scale));
  const to = Math.min(picture.width, (x + 1.4 * radius) * scale);
  for (let row = 0; row < picture.height; row++)
    for (let column = from; column < to; column++) if (isSolid(picture, column, row)) return y + above - row / scale;
  return 0;
}

/** How wide and high the figure is above the frame. */
function reachOf(sheet) {
  let side = 0;
  let top = 0;
  for (let y = rowAt(WINDOW.top); y >= 0; y--)
    for (let x = 0; x < sheet.width; x++)
      if (isSolid(sheet, x, y)) {
        side = Math.max(side, Math.abs((x + 0.5) / SHARP - SHEET.width / 2));
        top = SHEET.top - y / SHARP;
      }
  return {side, top};
}

/** The row where the figure can continue in the picture below: from there on, its outline is inside the window. */
function seamOf(sheet) {
  const beside = (SHEET.width / 2 - WINDOW.side) * SHARP;
  const isWithin = (y) => {
    for (let x = 0; x < beside; x++) if (isSolid(sheet, x, y) || isSolid(sheet, sheet.width - 1 - x, y)) return false;
    return true;
  };
  for (let good = 0, y = rowAt(WINDOW.top - 14); y < sheet.height; y++) {
    good = isWithin(y) ? good + 1 : 0;
    if (good >= FADE * SHARP) return y + 1 - good;
  }
  return undefined;
}

/** The figure with its shadow on the frame, down to where it stands in front of it. */
function cutOut(figure, seam) {
  const {width, height} = figure;
  const sheet = new Picture(width, height);
  const solid = new Float32Array(width * height);
  for (let i = 0; i < solid.length; i++) solid[i] = figure.data[i * 4 + 3] > 0.85 ? 1 : 0;
  const shadow = sheet.blur({x: 0, y: 0, width, height, data: solid}, 12);
  const down = 6;
  shadow.data.fill(0, 0, (rowAt(EDGE - 1) - down) * width);
  sheet.paint(shadow, '#0a0818', {alpha: 0.6, down});

  const start = seam ?? rowAt(WINDOW.top - 14);
  let [side, bottom] = [0, 0];
  for (let y = 0; y < height; y++) {
    const t = Math.max(0, Math.min(1, (y - start) / (FADE * SHARP)));
    const keep = 1 - t * t * (3 - 2 * t);
    for (let x = 0; x < width; x++) {
      const away = Math.abs(x + 0.5 - width / 2);
      const isOver = seam !== undefined || y < rowAt(WINDOW.top);
      const part = keep * (isOver ? 1 : Math.max(0, Math.min(1, 0.5 + WINDOW.side * SHARP - away)));
      const k = (y * width + x) * 4;
      const under = 1 - figure.data[k + 3];
      for (let c = k; c < k + 4; c++) sheet.data[c] = (sheet.data[c] * under + figure.data[c]) * part;
      // Fewer tones and steps of transparency save a third of the space.
      const alpha = sheet.data[k + 3];
      const step = alpha > 0.97 ? 1 : Math.round(alpha * 32) / 32;
      for (let c = k; alpha && c < k + 3; c++) sheet.data[c] = (Math.round((sheet.data[c] / alpha) * 63) / 63) * step;
      sheet.data[k + 3] = step;
      if (step) [side, bottom] = [Math.max(side, Math.ceil(away)), y + 1];
    }
  }
  return sheet.part(width / 2 - side, 0, side * 2, bottom);
}

/**
 * The zoom: as large as a good face needs. Then it is limited, so that the face stays in view and the picture fills its
 * part. up: height of the face above the card's middle.
 */
function nearness({face, tall}) {
  const lowest = 12;
  const highest = 56;
  const wish = (zoom) => EDGE + RISE - tall * zoom;
  const up = (zoom) => Math.min(zoom < 1 ? highest : 88, wish(zoom), (HEIGHT - face.y) * zoom - SEEN.height / 2);
  let zoom = Math.min(FACE / face.radius, 1);
  if (wish(zoom) < lowest) zoom = (EDGE + RISE - lowest) / tall;
  if (wish(zoom) > highest) zoom = Math.min((EDGE + RISE - highest) / tall, 74 / face.radius, 1);
  while (up(zoom) < Math.min(highest, wish(zoom)) - 1) zoom += 0.01;
  return {zoom, up};
}

/**
 * Returns
 *   png     the part in front of the frame. Its upper edge always has the same position
 *   window  {hasTop, part}: whether there is such a part, and which part of the card's picture is visible,
 *           {x, y, width, height}. Without `part`, it is the usual one
 */
export function topOf(figure) {
  const {face} = figure;
  const nothing = {png: new Picture(1, 1), window: {hasTop: false}};
  if (figure.isFlat) return nothing;

  const near = nearness({face, tall: heightOf(figure)});
  for (let zoom = near.zoom, least = SEEN.width / WIDTH; ; zoom *= 0.93) {
    zoom = Math.max(zoom, least);
    const width = SEEN.width / zoom;
    const height = SEEN.height / zoom;
    const within = (at, most) => Math.max(0, Math.min(most, at));
    const x = within(face.x - width / 2, WIDTH - width);
    const y = within(face.y - height / 2 + near.up(zoom) / zoom, HEIGHT - height);
    const place = {
      x: (SHEET.width / 2 - SEEN.width / 2 - x * zoom) * SHARP,
      y: (SHEET.top - SEEN.height / 2 - y * zoom) * SHARP,
      scale: zoom * SHARP,
    };
    for (const isBare of [false, true]) {
      // what they hold may be too wide, or stand half behind the frame
      const sheet = stage(paperFor(figure, place), figure, place, isBare);
      const {side, top} = reachOf(sheet);
      const seam = seamOf(sheet);
      if (side > WIDEST || top > HIGHEST || (seam === undefined && !isBare)) continue;
      const hasTop = top >= EDGE + LEAST;
      if (hasTop) finishLight(sheet, {width: WIDTH, height: HEIGHT, face, ...place, isSmooth: true});
      return {png: hasTop ? cutOut(sheet, seam) : nothing.png, window: {hasTop, part: {x, y, width, height}}};
    }
    if (zoom === least) return nothing;
  }
}
