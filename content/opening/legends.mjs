// The figures of legendary cards as giants: when packs are opened, they leave their cards, evolved, and fill the left of
// the stage. GachaObj::LetFigureOut shows them.
import {extentOf} from '../art/card_figures.mjs';
import {paintOn} from '../art/card_paint.mjs';
import {HEIGHT, WIDTH} from '../art/cards.mjs';
import {drawnCard, rowsOf} from '../cards/tables.mjs';
import {Picture, random} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

// In pixels of a screen of 1920 x 1080, whose upper left corner is also that of the picture. layouts.mjs repeats the size.
const STAGE = {width: 1800, height: 1150};
const SHARP = 0.8; // the picture's pixels for each of those
const SCREEN = 1080;
const MARGIN = 24;
const CARD = 960; // where the card begins, which must not hide the face
const FACE = 520; // the usual place of the face
const MIST = 130; // the height in which the feet disappear
const ROOM = 340; // around the card's picture, for wings
const LARGEST = {standing: 3.1, floating: 4.4};
const WIDEST = 1350; // of those that don't swim behind the card to the other side
/** How far figures are turned, so that they swim across the whole screen. */
const TURNS = {'neutral/whale_of_the_night_sky': -0.62};

const clamp = (v, least, most) => Math.max(least, Math.min(most, v));

/** The figure turned about the card's upper left corner. */
function turned({draw, face, light, place}, turn) {
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  const around = ({x, y}) => ({x: x * cos - y * sin, y: x * sin + y * cos});
  return {draw, light, turn, face: {...face, ...around(face)}, place: {...place, ...around(place)}};
}

/** Draws the figure. x, y: the place of the card's upper left corner */
function put(picture, {draw, face, light, place, turn}, {x, y, scale}) {
  const at = {x: x + face.x * scale, y: y + face.y * scale, radius: face.radius * scale};
  paintOn(picture, {light, face: at, size: scale}, (sheet) =>
    draw(sheet, {x: x + place.x * scale, y: y + place.y * scale, scale: scale * place.scale, turn}),
  );
}

/** How large the figure can be, and where the card's corner is then. */
function fit(figure) {
  const sketch = new Picture(WIDTH + 2 * ROOM, HEIGHT + ROOM);
  put(sketch, figure, {x: ROOM, y: ROOM, scale: 1});
  const extent = extentOf(sketch);
  const [left, top, width] = [extent.left - ROOM, extent.top - ROOM, extent.right - extent.left];
  const height = extent.bottom - extent.top;
  const {x, radius} = figure.face;
  const isStanding = extent.bottom - ROOM > HEIGHT - 40;
  const scale = Math.min(
    isStanding ? LARGEST.standing : LARGEST.floating,
    (figure.turn ? STAGE.width - 2 * MARGIN : WIDEST) / width,
    (CARD - MARGIN) / (x + radius - left),
  );
  const free = isStanding ? MARGIN : Math.max(MARGIN, (SCREEN - height * scale) / 2); // above the figure
  const most = Math.max(MARGIN, STAGE.width - MARGIN - width * scale);
  return {x: clamp(FACE - (x - left) * scale, MARGIN, most) - left * scale, y: free - top * scale, scale};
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

function giant(figure) {
  const {x, y, scale} = fit(figure);
  const picture = new Picture(STAGE.width * SHARP, STAGE.height * SHARP);
  put(picture, figure, {x: x * SHARP, y: y * SHARP, scale: scale * SHARP});
  const {width, height, data} = picture;
  for (let i = (height - MIST * SHARP) * width * 4; i < data.length; i++)
    data[i] *= (height - Math.floor(i / 4 / width)) / (MIST * SHARP);
  roughen(picture);
  return {png: cutOut(picture)};
}

const pictureOf = (card) =>
  Object.assign(
    async () => {
      const {evolvedFigure} = (await import(`../art/card_scenes/${card.scene}.mjs`)).default;
      return giant(turned(evolvedFigure, TURNS[card.scene] ?? 0));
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
      return ids.map((id) => [`Card/${folder}/Textures/giant_${id}0.png`, pictureOf(card)]);
    }),
);
