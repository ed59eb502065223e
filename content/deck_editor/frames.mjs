// The frames of the deck editor's cards. Below the picture, they have a plate for the card's name.
import {beam, haunt, outline, sculpt} from '../art/card_frames.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, down, Picture, rect} from '../lib/draw.mjs';
import {DECK_CARD, STOCK_CARD} from './sizes.mjs';

const ROOM = 34; // around the card, for ornaments
const PLATES = [
  ['#57386e', '#2f1c48'],
  ['#34548c', '#1c2c58'],
  ['#8a2834', '#4c1030'],
  ['#5c38b0', '#2c166c'],
]; // by rarity, as the next ones
const RIMS = ['#d6a266', '#a4bcdc', '#ecbc5c', '#bca2f4']; // of plain frames

/** wide: the frame's sides; plate: its height; unit: the size of ornaments. Without it, the frame is plain */
const DECK = {size: DECK_CARD, wide: 16, plate: 106, unit: 0.6};
const STOCK = {size: STOCK_CARD, wide: 10, plate: 112};

function frame(kind, rarity, isPhantom, {size, wide, plate, unit}) {
  const [width, height] = size.map((v) => v * SCALE);
  const p = new Picture(width + 2 * ROOM, height + 2 * ROOM);
  const y = ROOM + height - wide - plate;
  p.fill(rect(ROOM + 8, y, width - 16, plate + 8, 10), down(y, y + plate, ...PLATES[rarity]));
  const box = [ROOM, ROOM, ROOM + width, ROOM + height];
  const corner = kind === 'spell' ? 38 : 24;
  if (unit) {
    sculpt(p, kind, rarity, {box, wide, corner, unit});
    beam(p, rarity, [ROOM + wide - 4, y - 4, width - 2 * wide + 8, 9], unit);
  } else {
    const tone = blend(RIMS[rarity], '#2a2054', 0.15);
    const rim = outline(kind, box, corner) + outline(kind, box, corner, wide);
    p.fill(rim, down(ROOM, ROOM + height, tone, blend(tone, '#1c0c24', 0.25)), {place: {holes: true}});
    p.fill(rect(ROOM + wide, y - 2, width - 2 * wide, 4), tone);
  }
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
