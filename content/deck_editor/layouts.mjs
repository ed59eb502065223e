// The deck editor: the deck's cards are on parade. Small folk carry them along a road, below their leader and a banner with
// the deck's name. The collection's cards stand in a toy chest before the road. The deck's numbers keep to the screen's
// upper corners.
import {fixed, picture, sprite, sway, text} from '../lib/parts.mjs';
import {BANNER, CARRIER, CHEST, CLOTH, ROAD, STAGE} from './sizes.mjs';

const RIM = -130; // the chest's upper edge, where the land ends
const DECK_SCALE = 0.69;
const CARD = [150 * DECK_SCALE, 200 * DECK_SCALE];
const HANDS = RIM + ROAD + CARRIER[1];
const ROW = HANDS - 11 + CARD[1] / 2; // the middle of the deck's cards in the middle of the road
const SPACING = 110; // of the deck's cards
const BANNER_FOOT = ROW + CARD[1] / 2 + 13 - CLOTH.foot;
const PLACES = 119; // of the collection's cards
const PAGE_SCALE = 0.77;
/** The middle of the collection's cards. On narrow screens, the chest is higher. */
const onPage = (by = 0) => ({ScreenAnchor: {side: 'Bottom', relativeOffset: [0, 0.25], pixelOffset: [0, by - 61]}});
const TOOLS = 'Atlas/DeckTools';
const INK = '#160A22';
const PAPER = '#FFF1DC';
const QUIET = '#D3DCEC';
const GOLD = '#FFE3A0';

const anchored = (name, side, ...children) => ({name, ScreenAnchor: {side}, children});
const area = (name, y, width, height, depth, more) => ({
  name,
  position: [0, y],
  Widget: {width, height, depth},
  BoxCollider: {},
  ...more,
});
const press = {BoxCollider: {}, Button: {pressedScale: 0.95}};
const line = (name, x, y, fontSize, width, more) =>
  text(name, x, y, fontSize, width, {depth: 22, color: PAPER, effectColor: INK, pivot: 'Left', ...more});

// ---- the banner: the deck's name, class and format
const [TITLE, INFO] = [BANNER_FOOT + CLOTH.foot + 29, BANNER_FOOT + CLOTH.foot + 9];
const title = (name, more) =>
  text(name, 0, TITLE, 27, 430, {depth: -3, color: '#FFF3D0', font: 'Serif', effectDistance: 1.8, ...more});
const onCloth = {depth: -3, color: '#FFE6BC', effectColor: '#3A0818'};
const classSign = (name, x, size = 20) => sprite(name, 'icon_class_color_01', x, 0, size, size, -3, {type: 'Simple'});
/** How many cards a deck with two classes has of each, and how many it needs. */
const twoClasses = () => ({
  name: 'useSubClassRoot',
  active: false,
  position: [-142, INFO],
  children: [
    ['main', 0, '/24'],
    ['sub', 72, '/9'],
  ].flatMap(([kind, x, least]) => [
    classSign(`${kind}ClassIconSprite`, x),
    line(`${kind}ClassCardNumLabel`, x + 14, 0, 14, 20, onCloth),
    line(`${kind}ClassMin`, x + 32, 0, 14, 28, {...onCloth, text: least}),
  ]),
});
const lettering = () => [
  title('labelDeckName'),
  {
    ...line('labelClassName', -32, INFO, 14, 150, {...onCloth, pivot: 'Right'}),
    children: [classSign('classSign', 15)],
  },
  {
    ...line('formatName', 38, INFO, 14, 150, onCloth),
    children: [sprite('formatIcon', 'icon_rotation_s', -14, 0, 17, 17, -3, {type: 'Simple'})],
  },
  twoClasses(),
];

// ---- the deck's numbers
const bar = (name, spriteName, more) =>
  sprite(name, spriteName, 0, 0, 24, 39, 3, {pivot: 'Bottom', type: 'Simple', ...more});
const costCurve = () => ({
  name: 'costCurve',
  position: [36, -146],
  CostCurveUI: {m_barWidth: 30},
  children: [
    {
      name: 'original',
      children: [
        {
          name: 'gauge',
          Slider: {direction: 'BottomToTop', background: 'barBack', foreground: 'barFill'},
          children: [
            bar('barBack', 'white', {color: '#0A061870', depth: 21}),
            bar('barFill', 'bar', {atlas: TOOLS, depth: 22}),
          ],
        },
        sprite('costSeat', 'orb_cost', 0, -11, 20, 20, 24, {atlas: 'Atlas/CardPages', type: 'Simple'}),
        text('cost', 0, -10, 13, 24, {depth: 25, effectColor: '#003300'}),
        text('count', 0, 47, 14, 28, {depth: 23, color: PAPER, effectColor: INK}),
      ],
    },
    {
      name: 'barAdditiveEffect',
      Slider: {direction: 'BottomToTop', foreground: 'flash'},
      children: [bar('flash', 'white', {depth: 24})],
    },
  ],
});
/** Followers, spells and amulets. */
const kinds = () =>
  [
    ['labelCharCardNum', 62],
    ['labelSpellCardNum', 144],
    ['labelFieldCardNum', 220],
  ].map(([name, x]) => text(name, x, -76, 13, 84, {depth: 22, color: QUIET, effectColor: INK}));
const numbers = () =>
  anchored(
    'numbers',
    'TopLeft',
    sprite('numbersGround', 'ground', 12, -64, 262, 108, 20, {atlas: TOOLS, pivot: 'TopLeft'}),
    ...kinds(),
    costCurve(),
    {
      name: 'redetherRoot', // what the player owns to create cards with
      position: [176, -34],
      children: [
        sprite('redetherGround', 'ground', 34, 0, 108, 30, 20, {atlas: TOOLS}),
        sprite('redetherIcon', 'icon_ether', 0, 0, 25, 25, 22, {type: 'Simple'}),
        line('redetherNum', 18, 0, 15, 66),
      ],
    },
  );

// ---- what can be done with the deck
/** A round key with its caption below. It is golden while its filter is active. place: 0 to 3 */
const tool = (name, id, sign, place) => ({
  ...sprite(name, 'btn_common_01_s_off', -272 + 77 * place, -90, 50, 50, 20, {atlas: TOOLS, type: 'Simple'}),
  BoxCollider: {size: [72, 70]},
  Button: {pressedScale: 0.95},
  children: [
    sprite('sign', sign, 0, 0, 29, 29, 21, {atlas: TOOLS, type: 'Simple'}),
    fixed(`${name}Caption`, id, 0, -35, 12.5, 73, {depth: 22, color: PAPER, effectColor: INK}),
  ],
});
const tools = () =>
  anchored(
    'tools',
    'TopRight',
    {
      ...sprite('saveButton', 'btn_common_03_m_off', -74, -31, 122, 44, 22),
      ...press,
      children: [fixed('saveButtonCaption', 'Card_DeckEdit_Save', 0, 1, 22, 104, {depth: 23, effectColor: '#1B1633'})],
    },
    line('labelDeckCardNum', -196, -30, 36, 60, {color: GOLD, pivot: 'Right'}),
    line('labelDeckCardMaxNum', -192, -35, 18, 46),
    tool('deckViewerButton', 'Card_0083', 'cards', 0),
    tool('selectFilterButton', 'Card_0126', 'filter', 1),
    tool('autoCreateButton', 'Card_DeckEdit_Auto', 'wand', 2),
    tool('craftShortageCardButton', 'Card_DeckEdit_Missing', 'missing', 3),
  );

// ---- the deck
/** Before the deck has cards, the carriers hold up a hint. */
const emptyDeck = () => ({
  name: 'emptyDeck',
  position: [0, HANDS + 18],
  children: [
    {
      name: 'waiting',
      position: [0, -25],
      Carriers: {step: 5},
      children: Array.from({length: 11}, (_, i) => ({
        ...sprite(`waiting${i}`, '', 62 * (i - 5), 0, ...CARRIER, 9, {atlas: TOOLS, type: 'Simple', pivot: 'Top'}),
      })),
    },
    sprite('sign', 'title', 0, 0, 720, 62, 10, {atlas: 'Atlas/Dialogs'}),
    fixed('hint', 'Card_DeckEdit_Hint', 0, 2, 21, 640, {depth: 11, color: '#43243A', effect: 'None'}),
  ],
});
/** An arrow at an end of the row. */
const more = (name, side, x, flip) => ({
  name: `${name}Anchor`,
  ScreenAnchor: {side, pixelOffset: [x, ROW - 12]},
  children: [
    {
      name,
      active: false,
      Sprite: {atlas: 'Atlas/Shelves', spriteName: 'more', width: 34, height: 34, depth: 6, ...(flip && {flip})},
    },
  ],
});
const deck = () => [
  emptyDeck(),
  {
    name: 'scrollView',
    position: [0, ROW],
    Panel: {depth: 1, sortingOrder: 2, clipping: 'SoftClip', clipSize: [1700, 560], clipSoftness: [0, 0]},
    ScrollView: {movement: 'Horizontal', contentPivot: 'Left', restrictWithinPanel: false},
    children: [{name: 'parentSelectionObj', ParadeRow: {drop: 27, tilt: 2.6}}],
  },
  {
    name: 'rowEnds',
    Panel: {depth: 4, sortingOrder: 2},
    children: [more('moreLeft', 'Left', 20, 'Horizontally'), more('moreRight', 'Right', -20)],
  },
  area('betweenTheCards', (ROW + CARD[1] / 2 + RIM) / 2, 1520, ROW + CARD[1] / 2 - RIM, 2, {
    DragScrollView: {scrollView: 'scrollView'},
  }),
];

// ---- the collection
const SIDE = 522; // the middle of the buttons beside the cards
const button = (name, id, x, y, more) => ({
  ...sprite(name, 'btn_common_01_s_off', x, y, 85, 36, 6, {atlas: 'Atlas/Shelves'}),
  ...press,
  ...more,
  children: [fixed(`${name}Caption`, id, 0, 1, 15, 74, {depth: 7, color: '#F4ECFF', effect: 'None'})],
});
const arrow = (name, x, flip) => ({
  ...sprite(name, 'arrow', x, 32, 26, 30, 5, {type: 'Simple', ...(flip && {flip})}),
  BoxCollider: {size: [44, 50]},
  Button: {pressedScale: 0.9},
});
const search = () => [
  {
    ...sprite('searchInput', 'input', -SIDE, 32, 85, 34, 6),
    BoxCollider: {},
    TextInput: {label: 'searchText', characterLimit: 24},
    children: [fixed('searchText', 'Card_DeckEdit_Search', -36, 0, 13, 73, {depth: 7, pivot: 'Left', effect: 'None'})],
  },
  {
    ...sprite('searchCancelButton', 'btn_close', -SIDE + 38, 48, 24, 24, 9, {type: 'Simple'}),
    active: false,
    BoxCollider: {size: [36, 36]},
    Button: {pressedScale: 0.9},
  },
];
const collection = () => [
  {
    name: 'chestFront', // covers the feet of carriers who are far from the middle
    Panel: {depth: 2, sortingOrder: 2},
    children: [
      picture('chest', undefined, 0, RIM, ...CHEST, 0, {pivot: 'Top'}),
      area('PagingDragPanel', RIM - CHEST[1] / 2, ...CHEST, 1),
      {
        name: 'besideTheCards',
        ...onPage(),
        children: [
          ...search(),
          button('ownFilterButton', 'Card_0021', -SIDE, -9),
          button('swapClassButton', 'Card_0276', -SIDE, -50),
          button('craftOffBtn', 'Card_DeckEdit_Owned', SIDE, -9),
          button('craftOnBtn', 'Card_DeckEdit_All', SIDE, -50),
          arrow('prevPageBtn', SIDE - 31),
          arrow('nextPageBtn', SIDE + 31, 'Horizontally'),
          text('labelPageInfo', SIDE, 32, 15, 36, {depth: 5, effectColor: INK}),
        ],
      },
    ],
  },
  {
    name: 'poolView',
    ...onPage(),
    Panel: {depth: 3, sortingOrder: 2, clipping: 'SoftClip', clipSize: [8 * PLACES + 12, 300], clipSoftness: [6, 0]},
    children: [{name: 'parentPagingObj'}, {...fixed('noEditCardLabel', 'Card_DeckEdit_None', 0, 0, 22, 700, {depth: 6}), active: false}],
  },
];

// ---- what only some formats have
const myRotation = () => ({
  name: 'myRotationRoot',
  active: false,
  children: [
    {...classSign('myRotationClassIcon', -150), position: [-150, INFO]},
    {
      name: 'myRotationInfo',
      position: [-130, INFO],
      template: 'UI/layoutParts/MyRotation/MyRotationParts',
      Panel: {depth: 1, sortingOrder: 2},
      scale: [0.72, 0.72],
    },
    {
      ...sprite('myRotationChangeButton', 'btn_common_01_s_off', 124, INFO, 92, 26, 9, {atlas: 'Atlas/Shelves'}),
      ...press,
      children: [
        fixed('myRotationChangeButtonCaption', 'MyRotation_Change', 0, 1, 14, 76, {depth: 10, effect: 'None'}),
      ],
    },
    {
      name: 'rotationPacks',
      ...onPage(),
      Panel: {depth: 4, sortingOrder: 2},
      children: [button('myRotationAllPackVisibleToggle', 'MyRotation_AllPacks', -SIDE, -50)],
    },
  ],
});
const sealed = () => ({
  name: 'sealedTools',
  SealedDeckEdit: {},
  children: [
    {...title('sealedTitle'), StaticTextForUILabel: {m_textID: 'Sealed_0001'}},
    anchored(
      'sealedButtons',
      'TopRight',
      line('leastLabel', -192, -35, 13, 54),
      tool('insertAllButton', 'Sealed_DeckEdit_0001', 'in', 2),
      tool('removeAllButton', 'Sealed_DeckEdit_0002', 'out', 3),
    ),
  ],
});

// ---- dragging a card
const zone = (name, y, height) => area(name, y, 1600, height, 30, {active: false});
/** A frame around the row in which a dragged card will land. */
const landing = (name, y, width, height, color) => ({
  ...sprite(name, 'frame_select', 0, y, width, height, 28, {color}),
  active: false,
});
const drag = () => ({
  name: 'stateCardDrag',
  CardSelectListUI_State_CardDrag: {},
  Panel: {depth: 8, sortingOrder: 2},
  children: [
    zone('colliderSelectionArea', RIM + 225, 450),
    zone('colliderPagingArea', RIM - CHEST[1] / 2, CHEST[1]),
    {
      ...sprite('sameCardAddCollider', 'pill', 0, ROW + 88, 96, 44, 31, {color: '#2E7BD6F0'}),
      active: false,
      BoxCollider: {},
      children: [text('plusOne', 0, 0, 20, 80, {depth: 32, text: '+1'})],
    },
    landing('insertInfo', ROW - 12, 1130, CARD[1] + 44, '#FFD98A'),
    {...landing('removeInfo', 0, 8 * PLACES + 16, 184, '#9CC8FF'), ...onPage(-6)},
    {...sprite('darkMask_Grab', 'panel', 0, 0, 150, 200, 27, {color: '#05051AB0'}), active: false},
    {name: 'parentClone_Grab', Panel: {depth: 9, sortingOrder: 2}},
  ],
});

const editor = () => ({
  Panel: {sortingOrder: 2},
  children: [
    {
      ...picture('stage', undefined, 0, RIM, ...STAGE, -8, {pivot: 'Bottom'}),
    },
    picture('banner', undefined, 0, BANNER_FOOT, ...BANNER, -5, {pivot: 'Bottom'}),
    ...lettering(),
    {
      ...picture('leader', undefined, 0, BANNER_FOOT, ...BANNER, -1, {pivot: 'Bottom'}), // the hands hold the banner
    },
    numbers(),
    tools(),
    ...deck(),
    ...collection(),
    myRotation(),
    sealed(),
    {name: 'hideFilter', active: false},
    {name: 'stateDefaultView', CadenceStateBase: {autoNextState: 'stateEdit'}},
    {
      name: 'stateEdit',
      CardSelectListUI_State_Edit: {
        selectionSpacing: SPACING,
        selectionScale: DECK_SCALE,
        pageSpacing: PLACES,
        pageScale: PAGE_SCALE,
      },
    },
    drag(),
  ],
});
export const LAYOUTS = {'Ui/DeckCardEdit.template': editor};
