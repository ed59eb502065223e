// Layouts for the screens that move cards between a collection and a row of chosen cards. Small folk carry the chosen
// cards along a road. The collection's cards are in the dark shelf of a market wagon in front of the road. It hides the
// carriers up to the waist, so that there is room for cards whose names can be read on a phone.
import {fixed, picture, sprite, text} from '../lib/parts.mjs';
import {
  CARRIER,
  CLOUD,
  DECK_CARD,
  COMPARTMENT,
  GRIPS,
  ROAD,
  SHELF,
  SHELF_FOOT,
  STAGE,
  STOCK_CARD,
  WAGON,
} from './sizes.mjs';

const WIDEST = 2300; // how wide screens can be: 32:9
export const RIM = -161; // where the land ends
const RAIL = RIM + 42; // the wagon's upper edge
export const DECK_SCALE = 0.71; // how large the chosen cards are
const CARRIER_SCALE = 0.84; // how large the folk are who carry them
const CARD_HEIGHT = Math.round(DECK_CARD[1] * DECK_SCALE);
const DUSK = '#AEA0D4'; // the carriers are in the shade below the lit cards
/** How far above a card's foot the carriers hold it, before the card is scaled. */
export const GRIP = 10;
/** The y of the carriers' hands. */
const HANDS = RIM + ROAD + Math.round(CARRIER[1] * CARRIER_SCALE);
/** The middle of the chosen cards in the middle of the road. */
const ROW = HANDS + Math.round(CARD_HEIGHT / 2 - GRIP * DECK_SCALE);
const SPACING = 111.5; // from one chosen card to the next
const PAGE_SCALE = 0.66; // how large the collection's cards are
const PAGE_CARD = Math.round(STOCK_CARD[1] * PAGE_SCALE); // their height
/** The middle of the collection's cards. They stand on the shelf's lower edge. */
export const ON_PAGE = {position: [0, RAIL - SHELF_FOOT + 20 + PAGE_CARD / 2]};
export const TOOLS = 'Atlas/DeckTools';
export const INK = '#160A22';
export const PAPER = '#FFF1DC';
export const QUIET = '#C9C0E6'; // what is less important

export const anchored = (name, side, ...children) => ({name, ScreenAnchor: {side}, children});
/** An invisible area that can be touched. */
const area = (name, y, width, height, depth, more) => ({
  name,
  position: [0, y],
  Widget: {width, height, depth},
  BoxCollider: {},
  ...more,
});
export const press = {BoxCollider: {}, Button: {pressedScale: 0.95}};
export const line = (name, x, y, fontSize, width, more) =>
  text(name, x, y, fontSize, width, {depth: 22, color: PAPER, effectColor: INK, pivot: 'Left', ...more});

/**
 * The land behind the road. The code sets the class's picture, unless `land` names one. Around it, very wide or high screens
 * show the night.
 */
export const stage = (land) => [
  {...sprite('night', 'white', 0, 0, 100, 100, -9, {color: '#220A60'}), Stretch: {}},
  picture('stage', land, 0, RIM, ...STAGE, -8, {pivot: 'Bottom'}),
];

// ---- the chosen cards
/** One of the small folk, whose hands lie over what it carries. The code chooses who it is, unless a class is given. */
export const carrier = (name, x, depth, handsDepth, {classId, number, scale = 1} = {}) => {
  const part = (partName, kind, at, size, partDepth) =>
    sprite(
      partName,
      classId ? `${kind}_${number}` : '',
      at,
      0,
      ...size.map((v) => (v * CARRIER_SCALE) / scale),
      partDepth,
      {atlas: classId && `Atlas/DeckCarriers_${classId}`, type: 'Simple', pivot: 'Top', color: DUSK},
    );
  return {...part(name, 'carrier', x, CARRIER, depth), children: [part('hands', 'hands', 0, GRIPS, handsDepth)]};
};
const written = {depth: 11, color: '#43243A', effect: 'None'}; // on the sign
/**
 * If no chosen card is visible, the carriers hold up a sign. id: of its text while no card is chosen. The code chooses their
 * class, unless it is given.
 */
export const waitingFolk = (id, classId) => ({
  name: 'hint',
  position: [0, HANDS + 15],
  children: [
    {
      name: 'waiting',
      position: [0, -15],
      Carriers: {step: 3},
      children: Array.from({length: 6}, (_, i) =>
        carrier(`waiting${i}`, 116 * (i - 2.5), 9, 12, {classId, number: i + 1}),
      ),
    },
    sprite('sign', 'title', 0, 0, 720, 62, 10, {atlas: 'Atlas/Dialogs'}),
    fixed('hintText', id, 0, 2, 21, 640, written),
    {...fixed('noMatchText', 'Card_DeckEdit_None', 0, 2, 21, 640, written), active: false}, // the filter hides all
  ],
});
/** The button at an end of the row that scrolls to further cards. It is below them, so that it covers none. */
const endArrow = (name, side, x, flip) => ({
  name,
  active: false,
  ScreenAnchor: {side, pixelOffset: [x, RAIL + 20]},
  Sprite: {atlas: 'Atlas/Shelves', spriteName: 'more', width: 30, height: 30, depth: 6, ...(flip && {flip})},
  BoxCollider: {size: [54, 80]},
  Button: {pressedScale: 0.9},
  // The next card is in the shade. This goes on behind the screen's edge, because it shrinks with the pressed button.
  children: [
    sprite('shade', 'shade', x < 0 ? 7 : -7, ROW - RAIL - 20, 50, CARD_HEIGHT + 44, 5, {
      atlas: TOOLS,
      type: 'Simple',
      ...(flip && {flip}),
    }),
  ],
});
export const chosenCards = () => [
  {
    name: 'scrollView',
    position: [0, ROW],
    Panel: {depth: 1, sortingOrder: 2, clipping: 'SoftClip', clipSize: [WIDEST, 560], clipSoftness: [0, 0]},
    ScrollView: {movement: 'Horizontal', contentPivot: 'Left', restrictWithinPanel: false},
    children: [
      {
        name: 'parentSelectionObj',
        position: [2, 0], // because the first card's cost rises above its left edge
        ParadeRow: {cardHeight: DECK_CARD[1], drop: 8, tilt: 1.2, lift: 2},
      },
    ],
  },
  {
    name: 'rowEnds',
    Panel: {depth: 4, sortingOrder: 2},
    children: [endArrow('moreLeft', 'Left', 17, 'Horizontally'), endArrow('moreRight', 'Right', -17)],
  },
  area('betweenTheCards', (ROW + CARD_HEIGHT / 2 + RIM) / 2, WIDEST, ROW + CARD_HEIGHT / 2 - RIM, 2, {
    DragScrollView: {scrollView: 'scrollView'},
  }),
];

// ---- the collection
/** The y of the board with the search and the filters, from the middle of the cards. */
export const TOOLBAR = SHELF_FOOT - 44 - PAGE_CARD / 2;
/** A button on this board. place: its middle and its width */
export const button = (name, id, [x, width], more) => ({
  ...sprite(name, 'btn_common_01_s_off', x, TOOLBAR, width, 32, 6, {atlas: TOOLS}),
  ...press,
  BoxCollider: {size: [width, 35]},
  ...more,
  children: [fixed(`${name}Caption`, id, 0, 1, 16, width - 20, {depth: 8, color: PAPER, effect: 'None'})],
});
const ARROW = SHELF / 2 + 32; // from the middle to the buttons at the ends
/** The buttons at the ends of the cards, which turn the page. */
const arrow = (name, side) => ({
  ...sprite(name, 'more', side * ARROW, 0, 40, 40, 5, {
    atlas: 'Atlas/Shelves',
    type: 'Simple',
    ...(side < 0 && {flip: 'Horizontally'}),
  }),
  BoxCollider: {size: [60, 120]},
  Button: {pressedScale: 0.9},
});
const search = () => [
  {
    ...sprite('searchInput', 'input', -382, TOOLBAR, 204, 32, 6, {atlas: TOOLS}),
    BoxCollider: {size: [204, 33]},
    TextInput: {label: 'searchText', characterLimit: 24},
    children: [fixed('searchText', 'Card_DeckEdit_Search', -90, 0, 15, 152, {depth: 8, pivot: 'Left', effect: 'None'})],
  },
  {
    ...sprite('searchCancelButton', 'btn_close', -294, TOOLBAR, 24, 24, 9, {type: 'Simple'}),
    active: false,
    BoxCollider: {size: [36, 36]},
    Button: {pressedScale: 0.9},
  },
];
const POOL = SHELF + 12; // the width of the collection's cards
/** beside: what else is on the board, placed from the middle of the cards */
export const collection = (wagon, ...beside) => [
  {
    name: 'wagonFront',
    Panel: {depth: 2, sortingOrder: 2},
    children: [
      picture('wagon', wagon, 0, RAIL, ...WAGON, 0, {pivot: 'Top'}),
      area('PagingDragPanel', RAIL - WAGON[1] / 2, ...WAGON, 1),
      {
        name: 'besideTheCards',
        ...ON_PAGE,
        children: [
          sprite('shelf', 'shelf', 0, -13 - PAGE_CARD / 2, WAGON[0], 26, 2, {atlas: TOOLS, type: 'Simple'}),
          ...search(),
          button('ownFilterButton', 'Card_0021', [-222, 100]),
          ...beside,
          arrow('prevPageBtn', -1),
          arrow('nextPageBtn', 1),
          // beside the button that it belongs to
          text('labelPageInfo', ARROW, -34, 17, 64, {depth: 8, color: QUIET, effectColor: INK}),
        ],
      },
    ],
  },
  {
    name: 'poolView',
    ...ON_PAGE,
    Panel: {depth: 3, sortingOrder: 2, clipping: 'SoftClip', clipSize: [POOL, 320], clipSoftness: [0, 0]},
    children: [
      {name: 'parentPagingObj'},
      {...fixed('noEditCardLabel', 'Card_DeckEdit_None', 0, 0, 22, 700, {depth: 8}), active: false},
    ],
  },
];

// ---- dragging a card
const zone = (name, y, height) => area(name, y, WIDEST, height, 30, {active: false});
/** From the wagon's rail to above the chosen cards. */
const ROAD_HEIGHT = ROW + CARD_HEIGHT / 2 + 13 - RAIL;
const ROAD_MIDDLE = RAIL + ROAD_HEIGHT / 2;
/** A frame around the row in which a dragged card will land. */
const landing = (name, y, width, height, color, ...children) => ({
  ...sprite(name, 'landing', 0, y, width, height, 28, {atlas: TOOLS, color}),
  active: false,
  children,
});
const drag = () => ({
  name: 'stateCardDrag',
  CardSelectListUI_State_CardDrag: {},
  Panel: {depth: 8, sortingOrder: 2},
  children: [
    zone('colliderSelectionArea', RAIL + STAGE[1] / 2, STAGE[1]),
    zone('colliderPagingArea', RAIL - WAGON[1] / 2, WAGON[1]),
    {
      ...sprite('sameCardAddCollider', 'btn_common_02_s_off', 0, ROW + 88, 96, 44, 31, {atlas: TOOLS}),
      Panel: {depth: 10, sortingOrder: 2}, // before the dragged card
      active: false,
      BoxCollider: {},
      children: [text('plusOne', 0, 0, 20, 80, {depth: 32, text: '+1'})],
    },
    landing('insertInfo', ROAD_MIDDLE, WIDEST, ROAD_HEIGHT, '#FFD98A80', {
      ...sprite('collectionsDusk', 'white', 0, RAIL - ROAD_MIDDLE, ...WAGON, 27, {color: '#1E0C54', pivot: 'Top'}),
      AlphaTween: {from: 0, to: 0.5, duration: 0.2},
    }),
    // its lower edge is visible on low screens, too
    landing('removeInfo', ON_PAGE.position[1] + 3, SHELF + 16, PAGE_CARD + 20, '#9CC8FF'),
    {...sprite('darkMask_Grab', 'panel', 0, 0, 150, 200, 27, {color: '#05051AB0'}), active: false},
    {
      name: 'parentClone_Grab',
      active: false,
      Panel: {depth: 9, sortingOrder: 2},
      children: [
        picture('light', 'Images/DeckEditor/light', 0, 0, 600, 730, -9, {shader: 'Additive'}),
        picture('cloud', 'Images/DeckEditor/cloud', 0, 0, ...CLOUD, -8),
      ],
    },
  ],
});

/** The states of the screen. */
export const states = () => [
  {name: 'hideFilter', active: false},
  {name: 'stateDefaultView', CadenceStateBase: {autoNextState: 'stateEdit'}},
  {
    name: 'stateEdit',
    CardSelectListUI_State_Edit: {
      selectionSpacing: SPACING,
      selectionScale: DECK_SCALE,
      pageSpacing: COMPARTMENT,
      pageScale: PAGE_SCALE,
    },
  },
  drag(),
];
