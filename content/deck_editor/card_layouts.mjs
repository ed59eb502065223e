// The cards of the deck editor, with their name inside the frame: those in the deck, and those of the collection. The
// screen that breaks up cards uses them, too. A card is 150 x 200 before it is scaled.
import {sprite, sway, text} from '../lib/parts.mjs';
import {DECK_SCALE, GRIP, TOOLS} from './parade.mjs';
import {CARRIER} from './sizes.mjs';

const FRAMES = 'Atlas/SmallCards';
const ORBS = 'Atlas/CardPages';
const PAPER = '#FFF3DC'; // as on the cards of other lists
const NAME = -76; // the middle of the plate with the name
const WRITING = 8; // the depth of names and numbers. The dusk over the collection is below them

/** A number on an orb. */
const value = (name, kind, x, y, size, effectColor) => ({
  ...text(`${name}Label`, x, y, 0.6 * size, size, {depth: WRITING, effectColor, effectDistance: 1.6}),
  children: [sprite('seat', `orb_${kind}`, 0, -0.5, size, size, 6, {atlas: ORBS, type: 'Simple'})],
});
/** A part that the game expects in each card, but that these cards don't show. */
const hidden = (name, more) => ({name, active: false, ...more});

/**
 * countText: id of the text with the number of copies. "" for ×3
 * count(name): the place of that text. It exists twice, because favourites look different
 */
const face = (countText, count, ...values) => ({
  CardListTemplate: {frameAtlas: FRAMES, countText},
  CardFigure: {art: 'cardTexture', widest: 0.86},
  Widget: {width: 150, height: 200},
  children: [
    sprite('shadow', 'shadow', 0, -5, 184, 234, -3, {atlas: 'Atlas/Shelves'}),
    {name: 'cardTexture', position: [0, 93], Picture: {width: 137, height: 154, depth: 1, pivot: 'Top'}},
    {name: 'frameSprite', Sprite: {width: 184, height: 234, depth: 2}},
    {name: 'risenShadow', Picture: {pivot: 'Top', depth: 3, shader: 'Quivel/Silhouette', color: '#0C061490'}},
    {name: 'risen', Picture: {pivot: 'Top', depth: 4}},
    {
      name: 'tag', // the plate is part of the frame
      position: [0, NAME],
      Sprite: {enabled: false},
      children: [text('nameLabel', 0, 0, 16, 131, {depth: WRITING, height: 37, spacingY: -4, color: PAPER})],
    },
    value('cost', 'cost', -62, 88, 44, '#003300'),
    ...values,
    count('normalNum'),
    {...count('favoriteNum'), active: false},
    hidden('classIconTexture', {Picture: {}}),
    hidden('infoRoot', {children: [text('infoLabel', 0, 0, 16, 132)]}),
    {
      ...text('newLabel', 50, 68, 13, 40, {depth: 10, text: 'NEW'}),
      active: false,
      children: [sprite('ribbon', 'pill', 0, 0, 46, 20, 9, {color: '#D8404AF0'})],
    },
  ],
});
const tab = (name) => ({
  ...sprite(`${name}Root`, name === 'favoriteNum' ? 'tab_favorite' : 'tab', 38, 88, 44, 31, 6, {
    atlas: FRAMES,
    type: 'Simple',
  }),
  children: [text(`${name}Label`, 0, 2, 19, 36, {depth: WRITING, effectColor: '#5A1020'})],
});
const left = (name) => ({
  name: `${name}Root`,
  position: [0, -113],
  children: [
    text(`${name}Label`, 0, 0, 16, 66, {
      depth: WRITING,
      color: name === 'favoriteNum' ? '#FFB8D0' : '#FFEBCB',
      effectColor: '#1A0A22',
    }),
  ],
});
/** apart: how far attack and life are from the middle */
const strength = (apart, size) => [
  value('atk', 'attack', -apart, -46, size, '#1C2C66'),
  value('life', 'life', apart, -46, size, '#661C26'),
];
const chosen = () => face('', tab, ...strength(51, 36)); // each card covers its neighbour's edge
const stock = () => face('Card_DeckEdit_Left', left, ...strength(59, 39));

/** What is said about a card: a text, a veil over cards that can't be taken, and a frame around the chosen one. */
const useInfo = (info, width) => ({
  CardUseInfo: {},
  children: [
    {
      ...sprite('BlackoutPanel', 'veil', 0, 0, 150, 200, 9, {atlas: 'Atlas/Shelves', color: '#FFFFFF6C'}),
      active: false,
    },
    {
      ...sprite('Info', 'pill', ...info, width, 24, 12, {color: '#C22C3EF6'}),
      active: false,
      children: [text('Text', 0, 0, 15, width - 10, {depth: 13, color: PAPER, effect: 'None'})],
    },
    {
      ...sprite('Cursor', 'frame_select', 0, 0, 168, 218, 11, {color: '#9CE0FF'}),
      active: false,
      AlphaTween: sway(1, 0.5, 0.6),
    },
  ],
});

const carriers = () => ({
  position: [0, GRIP - 100],
  Carriers: {apart: 46, step: 5},
  children: ['first', 'second', 'third'].map((name) =>
    sprite(name, '', 0, 0, ...CARRIER.map((v) => v / DECK_SCALE), -5, {atlas: TOOLS, type: 'Simple', pivot: 'Top'}),
  ),
});
export const LAYOUTS = {
  'Prefab/Cards/ChosenCard.template': chosen,
  'Prefab/Cards/StockCard.template': stock,
  'Ui/layoutParts/ChosenUseInfo.template': () => useInfo([0, -46], 136),
  'Ui/layoutParts/StockUseInfo.template': () => useInfo([33, -113], 84),
  'Ui/layoutParts/CardCarriers.template': carriers,
};
