// The cards of the deck editor, with their name inside the frame: those in the deck, and those of the collection. The
// screen that breaks up cards uses them, too.
import {sprite, sway, text} from '../lib/parts.mjs';
import {carrier, DECK_SCALE, GRIP} from './parade.mjs';
import {DECK_CARD, STOCK_CARD} from './sizes.mjs';

const ORBS = 'Atlas/CardPages';
const PAPER = '#FFF3DC'; // as on the cards of other lists
const WRITTEN = '#F4EEFF'; // on the collection's cards
const WRITING = 8; // the depth of names and numbers
/**
 * The two kinds of cards: those in the deck, and those of the collection
 *   art     the picture's distance from the card's upper edge, and its height
 *   widest  how much of the picture's width is shown at most. Less makes the picture larger, so that it fills its height
 *   name    the y of the plate with the name, and its text
 *   count   the number of copies, in the corner opposite the cost
 *   shade   the colour of the card's shadow
 *   light   the colours that make its picture and its frame darker
 */
const CHOSEN = {
  frames: 'Atlas/DeckCards',
  size: DECK_CARD,
  art: [7, 201],
  widest: 0.8,
  name: [-93, {fontSize: 20, width: 130, height: 54, spacingY: -5, maxLineCount: 2}],
  count: {at: [40, DECK_CARD[1] / 2 - 27], size: [50, 36], fontSize: 24, color: '#FFE3A0'},
  shade: '#FFFFFF',
  light: ['#FFFFFF', '#FFFFFF'],
};
const STOCK = {
  frames: 'Atlas/StockCards',
  size: STOCK_CARD,
  art: [4, 182], // the whole picture, so that no head rises above the frame. The plate covers its foot
  widest: 1,
  name: [-66, {fontSize: 20, width: 130, height: 50, spacingY: -6, maxLineCount: 2, color: WRITTEN}],
  count: {at: [42, STOCK_CARD[1] / 2 - 24], size: [46, 34], fontSize: 21, color: WRITTEN},
  shade: '#FFFFFF70',
  light: ['#DCD4EE', '#A89EC4'], // less than on the deck
};

/** A number on an orb. */
const value = (name, kind, x, y, size, effectColor) => ({
  ...text(`${name}Label`, x, y, 0.6 * size, size, {depth: WRITING, effectColor, effectDistance: 1.6}),
  children: [sprite('seat', `orb_${kind}`, 0, -0.5, size, size, 6, {atlas: ORBS, type: 'Simple'})],
});
/** The number of copies. It exists twice, because favourites look different. */
const copies = (name, {at, size, fontSize, color}) => ({
  name: `${name}Root`,
  position: at,
  children: [
    sprite('seat', 'count', 0, 0, ...size, WRITING + 1, {atlas: 'Atlas/DeckTools'}),
    text(`${name}Label`, 0, 0, fontSize, size[0] - 8, {depth: WRITING + 2, color, effect: 'None'}),
  ],
});
/** A part that the game expects in each card, but that these cards don't show. */
const hidden = (name, more) => ({name, active: false, ...more});

/** countText: id of the text with the number of copies. "" for ×3 */
const face = (
  {
    frames,
    size: [width, height],
    art: [artTop, artHeight],
    widest,
    name: [nameY, name],
    count,
    shade,
    light: [artLight, frameLight],
  },
  countText,
  ...values
) => ({
  CardListTemplate: {frameAtlas: frames, countText},
  CardFigure: {art: 'cardTexture', widest},
  Widget: {width, height},
  children: [
    sprite('shadow', 'shadow', 0, -5, width + 34, height + 34, -3, {atlas: 'Atlas/Shelves', color: shade}),
    {
      name: 'cardTexture',
      position: [0, height / 2 - artTop],
      Picture: {width: 137, height: artHeight, depth: 1, pivot: 'Top', color: artLight},
    },
    {name: 'frameSprite', Sprite: {width: width + 34, height: height + 34, depth: 2, color: frameLight}},
    {name: 'risenShadow', Picture: {pivot: 'Top', depth: 3, shader: 'Quivel/Silhouette', color: '#0C061490'}},
    {name: 'risen', Picture: {pivot: 'Top', depth: 4}},
    {
      name: 'tag', // the plate is part of the frame
      position: [0, nameY],
      Sprite: {enabled: false},
      children: [text('nameLabel', 0, 0, name.fontSize, name.width, {depth: WRITING, color: PAPER, ...name})],
    },
    value('cost', 'cost', -62, height / 2 - 12, 44, '#003300'),
    ...values,
    copies('normalNum', count),
    {...copies('favoriteNum', {...count, color: '#FF9CB4'}), active: false},
    hidden('classIconTexture', {Picture: {}}),
    hidden('infoRoot', {children: [text('infoLabel', 0, 0, 16, 132)]}),
    {
      ...text('newLabel', 44, height / 2 - 56, 13, 40, {depth: 10, text: 'NEW'}),
      active: false,
      children: [sprite('ribbon', 'pill', 0, 0, 46, 20, 9, {color: '#D8404AF0'})],
    },
  ],
});
const strength = (y, apart, size) => [
  value('atk', 'attack', -apart, y, size, '#1C2C66'),
  value('life', 'life', apart, y, size, '#661C26'),
];
const chosen = () => face(CHOSEN, '', ...strength(-54, 53, 34)); // each card covers its neighbour's edge
const stock = () => face(STOCK, 'Card_DeckEdit_Left', ...strength(-25, 54, 34));

/**
 * What is said about a card: a text, a veil over cards that can't be taken, and a frame around the chosen one.
 * frame: by how much that is larger than the card
 */
const useInfo = ([cardWidth, cardHeight], info, width, badge, veil, frame) => ({
  CardUseInfo: {},
  children: [
    {
      ...sprite('BlackoutPanel', 'veil', 0, 0, cardWidth, cardHeight, 9, {atlas: 'Atlas/Shelves', color: veil}),
      active: false,
    },
    {
      ...sprite('Info', ...info, width, 32, 12, badge),
      active: false,
      children: [text('Text', 0, 1, 20, width - 12, {depth: 13, color: PAPER, effect: 'None'})],
    },
    {
      ...sprite('Cursor', 'frame_select', 0, 0, cardWidth + frame, cardHeight + frame, 11, {color: '#9CE0FF'}),
      active: false,
      AlphaTween: sway(1, 0.5, 0.6),
    },
  ],
});

const carriers = () => ({
  position: [0, GRIP - DECK_CARD[1] / 2],
  Carriers: {step: 3},
  children: [carrier('carrier', 0, -4, WRITING - 1, {scale: DECK_SCALE})],
});
export const LAYOUTS = {
  'Prefab/Cards/ChosenCard.template': chosen,
  'Prefab/Cards/StockCard.template': stock,
  'Ui/layoutParts/ChosenUseInfo.template': () =>
    useInfo(CHOSEN.size, ['pill', 0, -46], 136, {color: '#C22C3EF6'}, '#FFFFFF6C', 18),
  // its frame is narrow, because low screens end just below these cards
  'Ui/layoutParts/StockUseInfo.template': () =>
    useInfo(STOCK.size, ['badge', 0, 28], 112, {atlas: 'Atlas/DeckTools'}, '#FFFFFFB0', 6),
  'Ui/layoutParts/CardCarriers.template': carriers,
};
