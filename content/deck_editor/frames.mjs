// The frames of the deck editor's cards. Below the picture, they have a plate for the card's name.
import {beam, haunt, sculpt} from '../art/card_frames.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {down, Picture, rect} from '../lib/draw.mjs';
import {DECK_CARD, STOCK_CARD} from './sizes.mjs';

const ROOM = 34; // around the card, for ornaments
const PLATES = [
  ['#57386e', '#2f1c48'],
  ['#34548c', '#1c2c58'],
  ['#8a2834', '#4c1030'],
  ['#5c38b0', '#2c166c'],
]; // by rarity

/** wide: the frame's sides; plate: its height; unit: the size of ornaments */
const DECK = {size: DECK_CARD, wide: 16, plate: 94, unit: 0.6};
const STOCK = {size: STOCK_CARD, wide: 14, plate: 86, unit: 0.5};

function frame(kind, rarity, isPhantom, {size, wide, plate, unit}) {
  const [width, height] = size.map((v) => v * SCALE);
  const p = new Picture(width + 2 * ROOM, height + 2 * ROOM);
  const y = ROOM + height - wide - plate;
  p.fill(rect(ROOM + 8, y, width - 16, plate + 8, 10), down(y, y + plate, ...PLATES[rarity]));
  const box = [ROOM, ROOM, ROOM + width, ROOM + height];
  const corner = kind === 'spell' ? 38 : 24;
  sculpt(p, kind, rarity, {box, wide, corner, unit});
  beam(p, rarity, [ROOM + wide - 4, y - 4, width - 2 * wide + 8, 9], unit);
  if (isPhantom) haunt(p);
  return {picture: p};
}
const atlas = (name, look, isPhantom) => () => {
  const list = {};
  for (const kind of ['unit', 'spell', 'field'])
    for (let rarity = 0; rarity < 4; rarity++)
      list[`frame_card_${kind}_0${rarity}${isPhantom ? '_phantom' : ''}`] = frame(kind, rarity, isPhantom, look);
  const {picture, sprites} = atlasOf(list);
  return {png: picture.png(), index: {texture: `Atlas/${name}_image`, scale: SCALE, sprites}};
};
export const ATLASES = Object.fromEntries(
  Object.entries({DeckCards: DECK, StockCards: STOCK}).flatMap(([name, look]) => [
    [`app/Atlas/${name}`, atlas(name, look, false)],
    [`app/Atlas/${name}Phantom`, atlas(`${name}Phantom`, look, true)],
  ]),
);
