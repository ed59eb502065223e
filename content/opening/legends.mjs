// The figures of legendary cards as giants: when packs are opened, they burst out of their cards, evolved, and fill the
// left of the stage. Behind them is the hole in the card (card_hole.mjs). GachaObj::LetFigureOut shows them.
import {paintOn} from '../art/card_paint.mjs';
import {HEIGHT, WIDTH} from '../art/cards.mjs';
import {edge} from '../art/paper.mjs';
import {drawnCard, rowsOf} from '../cards/tables.mjs';
import {Picture, random} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {BLANK, curl} from './card_hole.mjs';

// In pixels of a screen of 1920 x 1080, whose upper left corner is also that of the picture.
export const GIANT = {width: 1900, height: 1150};
const MARGIN = 24; // free at the left and above
const FACE_END = 1000; // on the right of it, the card's values cover the figure
const RIGHT_END = 1480; // of figures
const LOWER_END = 1120;
const MIST = 130; // the height in which the feet disappear
/**
 * Torn paper in front of the feet. figure: the row where the figure's width is measured; root: the row where the paper
 * begins; left: where it ends, because the number of packs is written beside it
 */
const TEAR = {figure: 1010, root: 1110, left: 380};
const SHARP = 0.8; // the picture's pixels for each of the screen's

const ROOM = 340; // around the card's picture, for wings
const LARGEST = 3.2; // size, if 1 is the one on the card
const GLOW = {tint: '#ffe0a0', wide: 9, from: [0.95, -0.3], alpha: 0.6}; // the light from the card, on figures' edges
/** For figures that their scene draws for the opening, on a screen of 480 x 270. They already have the card's light. */
const WHOLE_SCREEN = {x: 0, y: 0, scale: 4, isLit: true};

/** Draws the figure. x, y: the place of the card's upper left corner */
function put(picture, {draw, face, light, place}, {x, y, scale}) {
  const at = {x: x + face.x * scale, y: y + face.y * scale, radius: face.radius * scale};
  paintOn(picture, {light, face: at, size: scale}, (sheet) =>
    draw(sheet, {x: x + place.x * scale, y: y + place.y * scale, scale: scale * place.scale}),
  );
}

/** The part that has something in it: {left, right, top, bottom}. */
function extentOf({width, height, data}) {
  const extent = {left: width, right: 0, top: height, bottom: 0};
  for (let y = 0, k = 3; y < height; y++)
    for (let x = 0; x < width; x++, k += 4)
      if (data[k] > 0.06) {
        extent.left = Math.min(extent.left, x);
        extent.right = Math.max(extent.right, x + 1);
        extent.top = Math.min(extent.top, y);
        extent.bottom = y + 1;
      }
  return extent;
}

/** How large the figure can be, and where the card's upper left corner is then. */
function fit(figure) {
  const sketch = new Picture(WIDTH + 2 * ROOM, HEIGHT + ROOM);
  put(sketch, figure, {x: ROOM, y: ROOM, scale: 1});
  const extent = extentOf(sketch);
  const [left, top, width] = [extent.left - ROOM, extent.top - ROOM, extent.right - extent.left];
  const height = extent.bottom - extent.top;
  const {x, radius} = figure.face;
  const scale = Math.min(LARGEST, (RIGHT_END - MARGIN) / width, (FACE_END - MARGIN) / (x + radius - left));
  const free = Math.max(MARGIN, LOWER_END - height * scale); // above the figure
  const start = Math.min(RIGHT_END - width * scale, FACE_END - (x + radius - left) * scale);
  return {x: start - left * scale, y: free - top * scale, scale};
}

/** Cut-outs have few steps of transparency, which would be seen as rings in soft light. Grain hides them. */
function roughen({data}) {
  const next = random(7);
  const step = 1 / 31;
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3];
    if (alpha < 0.004 || alpha > 1 - step) continue;
    const part = Math.max(0, alpha + (next() - 0.5) * step) / alpha;
    for (let c = i; c < i + 4; c++) data[c] *= part;
  }
}

/** Adds the light that shines out of the card. */
function lightUp(figure) {
  const {width, height, data} = figure;
  const form = Float32Array.from({length: width * height}, (_, i) => data[i * 4 + 3]);
  edge(figure, {x: 0, y: 0, width, height, data: form}, GLOW.tint, GLOW.wide, GLOW.from, GLOW.alpha);
}

/** Torn paper at the screen's lower edge, as if the figure came through it. */
function tearBelow(picture) {
  const {width, data} = picture;
  const row = Math.round(TEAR.figure * SHARP) * width;
  const solid = Array.from({length: width}, (_, x) => x).filter((x) => data[(row + x) * 4 + 3] > 0.5);
  if (!solid.length) return;
  const [from, to] = [Math.max(TEAR.left * SHARP, solid[0]), solid.at(-1)];
  const next = random(17);
  const count = Math.round((to - from) / (SHARP * 62)) + 2;
  // mixed, so that neighbours overlap in both directions
  const places = Array.from({length: count}, (_, i) => i).sort((a, b) => ((a * 5) % 7) - ((b * 5) % 7));
  for (const i of places) {
    const part = i / (count - 1);
    const x = from + (to - from) * part;
    const long = SHARP * (62 + 74 * next() + 50 * Math.abs(part - 0.5));
    curl(picture, {
      root: [x, TEAR.root * SHARP],
      tip: [x + (part - 0.5) * 200 * SHARP, TEAR.root * SHARP - long],
      way: [1, 0],
      wide: SHARP * (52 + 30 * next()),
      hook: (next() < 0.5 ? -1 : 1) * SHARP * (20 + 40 * next()),
      paper: BLANK,
    });
  }
}

function giant(figure, {x, y, scale, isLit}) {
  const picture = new Picture(GIANT.width * SHARP, GIANT.height * SHARP);
  put(picture, figure, {x: x * SHARP, y: y * SHARP, scale: scale * SHARP});
  if (!isLit) lightUp(picture);
  const {width, height, data} = picture;
  for (let i = (height - MIST * SHARP) * width * 4; i < data.length; i++)
    data[i] *= (height - Math.floor(i / 4 / width)) / (MIST * SHARP);
  if (!isLit) tearBelow(picture);
  roughen(picture);
  return {png: cutOut(picture)};
}

const pictureOf = (card) =>
  Object.assign(
    async () => {
      const {evolvedFigure, wholeScreenFigure} = (await import(`../art/card_scenes/${card.scene}.mjs`)).default;
      return wholeScreenFigure ? giant(wholeScreenFigure, WHOLE_SCREEN) : giant(evolvedFigure, fit(evolvedFigure));
    },
    {cards: [card]},
  );
export const PICTURES = Object.fromEntries(
  rowsOf('cards')
    .filter(({rarity}) => rarity === 'legend')
    .flatMap((row) => {
      const card = drawnCard(row);
      const folder = row.type === 'follower' ? 'Field' : 'Spell';
      const ids = row.foil ? [card.id, card.id + 1] : [card.id]; // also for premium cards
      const picture = pictureOf(card);
      return ids.map((id) => [`Card/${folder}/Textures/giant_${id}0.png`, picture]);
    }),
);
