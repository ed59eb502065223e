// The deck editor. Above, the deck lies before its leader, who stands in the land of the class. Below is a counter with
// the collection. Headers keep to the screen's upper corners, and the collection's buttons to its lower edge.
import {fixed, picture, sprite, sway, text} from '../lib/parts.mjs';

const ROW = 31; // the middle of the deck's cards
const SHELF = -61; // the counter's upper edge
const FLOOR = -78; // the stage's lower edge, behind the counter
const SPACING = 107; // of the deck's cards, as in state_edit.cpp
/** The middle of the collection's cards. On narrow screens, the counter is higher. */
const onCounter = (by = 0) => ({ScreenAnchor: {side: 'Bottom', relativeOffset: [0, 0.25], pixelOffset: [0, by + 8]}});
const TOOLS = 'Atlas/DeckTools';
const INK = '#160A22';
const PAPER = '#FFF1DC';
const QUIET = '#E2CEC8';
const [TITLE, TEXT] = [29, 17]; // sizes of the header's texts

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

// ---- the deck's name and numbers, on the left
const [FIRST, SECOND] = [18, 176];
const classSign = (name, x, size = 26) => sprite(name, 'icon_class_color_01', x, 0, size, size, 22, {type: 'Simple'});
/** How many cards a deck with two classes has of each, and how many it needs. */
const twoClasses = () => ({
  name: 'useSubClassRoot',
  active: false,
  position: [FIRST - 2, -112],
  children: [
    ['main', 14, '/24'],
    ['sub', 96, '/9'],
  ].flatMap(([kind, x, least]) => [
    classSign(`${kind}ClassIconSprite`, x),
    line(`${kind}ClassCardNumLabel`, x + 16, 0, TEXT, 24),
    line(`${kind}ClassMin`, x + 39, 0, TEXT, 30, {text: least}),
  ]),
});
const counts = () => ({
  name: 'counts',
  position: [FIRST, -184],
  children: [
    line('labelDeckCardNum', 34, 0, TITLE, 46, {color: '#FFE3A0', pivot: 'Right'}),
    line('labelDeckCardMaxNum', 39, -3, TEXT, 50),
  ],
});
/** Followers, spells and amulets, in one line. */
const kinds = () =>
  [
    ['labelCharCardNum', 0, 118],
    ['labelSpellCardNum', 122, 78],
    ['labelFieldCardNum', 204, 130],
  ].map(([name, x, width]) => line(name, FIRST + x, -138, TEXT, width, {color: QUIET}));
const bar = (name, more) => sprite(name, 'white', 0, 0, 13, 30, 3, {pivot: 'Bottom', type: 'Simple', ...more});
const costCurve = () => ({
  name: 'costCurve',
  position: [FIRST + 108, -200],
  CostCurveUI: {m_barWidth: 18},
  children: [
    {
      name: 'original',
      children: [
        {
          name: 'gauge',
          Slider: {direction: 'BottomToTop', background: 'barBack', foreground: 'barFill'},
          children: [bar('barBack', {color: '#FFFFFF12', depth: 21}), bar('barFill', {color: '#FFD9A0B0', depth: 22})],
        },
        text('cost', 0, -10, 13, 30, {depth: 22, color: QUIET, effectColor: INK}),
        text('count', 0, 38, 13, 30, {depth: 23, color: QUIET, effectColor: INK}),
      ],
    },
    {
      name: 'barAdditiveEffect',
      Slider: {direction: 'BottomToTop', foreground: 'flash'},
      children: [bar('flash', {depth: 24})],
    },
  ],
});
const left = () =>
  anchored(
    'headerLeft',
    'TopLeft',
    {
      name: 'redetherRoot',
      position: [SECOND + 13, -33],
      children: [
        sprite('redetherIcon', 'icon_ether', 0, 0, 28, 28, 22, {type: 'Simple'}),
        line('redetherNum', 20, 0, TEXT, 90),
      ],
    },
    line('labelDeckName', FIRST, -81, TITLE, 336, {color: '#FFF6DC', font: 'Serif', effectDistance: 1.6}),
    {
      ...line('labelClassName', FIRST + 30, -112, TEXT, SECOND - FIRST - 36, {color: '#FFD9A0'}),
      children: [classSign('classSign', -17)],
    },
    {
      ...line('formatName', SECOND + 24, -112, TEXT, 140, {color: '#FFD9A0'}),
      children: [sprite('formatIcon', 'icon_rotation_s', -14, 0, 20, 20, 22, {type: 'Simple'})],
    },
    twoClasses(),
    ...kinds(),
    counts(),
    costCurve(),
  );

// ---- what can be done with the deck, on the right: one column
const COLUMN = 150;
/** A sign with its caption beside it. Behind the sign of an active filter is a golden disc. place: 0 to 3, from above */
const tool = (name, id, sign, place) => ({
  ...sprite(name, 'btn_common_01_s_off', -COLUMN, -82 - place * 36, 34, 34, 20, {atlas: TOOLS, type: 'Simple'}),
  BoxCollider: {size: [COLUMN, 36], center: [COLUMN / 2 - 18, 0]},
  Button: {pressedScale: 0.95},
  children: [
    sprite('sign', sign, 0, 0, 20, 20, 21, {atlas: TOOLS, type: 'Simple'}),
    fixed(`${name}Caption`, id, 22, 0, TEXT, COLUMN - 40, {
      height: 36,
      pivot: 'Left',
      depth: 22,
      color: PAPER,
      effectColor: INK,
    }),
  ],
});
const right = () =>
  anchored(
    'headerRight',
    'TopRight',
    {
      ...sprite('saveButton', 'btn_common_03_m_off', -18 - COLUMN / 2, -34, COLUMN, 54, 22),
      ...press,
      children: [fixed('saveButtonCaption', 'Card_DeckEdit_Save', 0, 1, 24, 124, {depth: 23, effectColor: '#1B1633'})],
    },
    tool('deckViewerButton', 'Card_0083', 'cards', 0),
    tool('selectFilterButton', 'Card_0126', 'filter', 1),
    tool('autoCreateButton', 'Card_DeckEdit_Auto', 'wand', 2),
    tool('craftShortageCardButton', 'Card_DeckEdit_Missing', 'missing', 3),
  );

// ---- the deck's best cards, beside its leader
const value = (name, x, y, effectColor, depth) => text(name, x, y, 26, 36, {depth, effectColor, effectDistance: 1.6});
const star = (name, x, y, size, turn, depth) => ({
  name,
  active: false,
  position: [x, y],
  rotation: [0, 0, turn],
  scale: [size, size],
  DeckStar: {},
  BoxCollider: {size: [150, 200]},
  Button: {pressedScale: 0.96},
  children: [
    sprite('shadow', 'shadow', 0, -6, 186, 236, depth, {atlas: 'Atlas/Shelves'}),
    {
      name: 'starFigure',
      CardFigure: {widest: 0.74},
      children: [
        {name: 'art', position: [0, 95], Picture: {width: 141, height: 191, depth: depth + 1, pivot: 'Top'}},
        {
          name: 'risenShadow',
          Picture: {pivot: 'Top', depth: depth + 3, shader: 'Quivel/Silhouette', color: '#0C061490'},
        },
        {name: 'risen', Picture: {pivot: 'Top', depth: depth + 4}},
      ],
    },
    sprite('starFrame', 'frame_card_unit_03', 0, 0, 170, 200, depth + 2, {atlas: 'Atlas/CardTiles', type: 'Simple'}),
    // covers the frame's own circle behind the cost, because the figure may rise above that one
    sprite('costSeat', 'orb_cost', -56, 81, 40, 40, depth + 5, {atlas: 'Atlas/CardPages', type: 'Simple'}),
    value('starCost', -56, 82, '#003300', depth + 6),
    value('starAttack', -56, -81, '#333366', depth + 6),
    value('starLife', 56, -81, '#663333', depth + 6),
  ],
});
/** The best one is in the middle, before the others. */
const stars = () => ({
  name: 'stars',
  position: [215, 201],
  children: [
    sprite('light', 'glow', 0, 0, 620, 420, -2, {type: 'Simple', color: '#FFEFB4B0'}),
    star('bestCard', 0, 0, 0.88, 0, 16),
    star('secondCard', -120, -10, 0.74, 4, 0),
    star('thirdCard', 116, -10, 0.74, -4, 8),
  ],
});

// ---- the deck
/** The places of its first cards. */
const emptyDeck = () => ({
  name: 'emptyDeck',
  position: [0, ROW],
  children: [
    ...Array.from({length: 10}, (_, i) =>
      sprite(`place${i + 1}`, 'place', (i - 4.5) * SPACING, 0, 96, 128, 0, {atlas: 'Atlas/Shelves', type: 'Simple'}),
    ),
    fixed('hint', 'Card_DeckEdit_Hint', 0, -76, 20, 1000, {depth: 2, color: PAPER, effectColor: INK}),
  ],
});
/** An arrow beside the ten visible cards. */
const more = (name, x, flip) => ({
  name,
  active: false,
  position: [x, ROW],
  Sprite: {atlas: 'Atlas/Shelves', spriteName: 'more', width: 32, height: 32, depth: 6, ...(flip && {flip})},
});
const deck = () => [
  emptyDeck(),
  {
    name: 'scrollView',
    position: [0, ROW],
    Panel: {depth: 1, sortingOrder: 2, clipping: 'SoftClip', clipSize: [1700, 300], clipSoftness: [0, 0]},
    ScrollView: {movement: 'Horizontal', contentPivot: 'Left', restrictWithinPanel: false},
    children: [{name: 'parentSelectionObj'}],
  },
  {
    name: 'rowEnds',
    Panel: {depth: 4, sortingOrder: 2},
    children: [more('moreLeft', -552, 'Horizontally'), more('moreRight', 552)],
  },
  area('betweenTheCards', ROW - 8, 1136, 186, 2, {DragScrollView: {scrollView: 'scrollView'}}),
];

// ---- the collection
const button = (name, id, x, width, more) => ({
  ...sprite(name, 'btn_common_01_s_off', x, 24, width, 40, 6, {atlas: 'Atlas/Drawer'}),
  ...press,
  ...more,
  children: [fixed(`${name}Caption`, id, 0, 1, 17, width - 20, {depth: 7, color: '#E6E0F4', effect: 'None'})],
});
const arrow = (name, x, flip) => ({
  ...sprite(name, 'arrow', x, 24, 40, 40, 5, {type: 'Simple', ...(flip && {flip})}),
  BoxCollider: {size: [90, 54]},
  Button: {pressedScale: 0.9},
});
const search = () => [
  {
    ...sprite('searchInput', 'pill', -440, 24, 236, 36, 6, {color: '#38231F'}),
    BoxCollider: {},
    TextInput: {label: 'searchText', characterLimit: 24},
    children: [
      fixed('searchText', 'Card_DeckEdit_Search', -104, 0, 17, 184, {depth: 7, pivot: 'Left', effect: 'None'}),
    ],
  },
  {
    ...sprite('searchCancelButton', 'btn_close', -340, 24, 30, 30, 9, {type: 'Simple'}),
    active: false,
    BoxCollider: {size: [44, 42]},
    Button: {pressedScale: 0.9},
  },
];
const collection = () => [
  picture('counter', 'Images/DeckEditor/counter', 0, SHELF, 1700, 370, -2, {pivot: 'Top'}),
  area('PagingDragPanel', SHELF - 150, 1136, 300, 1),
  {
    name: 'poolView',
    ...onCounter(),
    scale: [1.08, 1.08],
    Panel: {depth: 2, sortingOrder: 2, clipping: 'SoftClip', clipSize: [1600, 352], clipSoftness: [0, 0]},
    children: [{name: 'parentPagingObj'}],
  },
  {...fixed('noEditCardLabel', 'Card_DeckEdit_None', 0, 0, 22, 700, {depth: 6}), ...onCounter(), active: false},
  anchored(
    'footer',
    'Bottom',
    sprite('rail', 'white', 0, 23, 1700, 50, 3, {type: 'Simple', color: '#190E14'}),
    ...search(),
    button('ownFilterButton', 'Card_0021', -262, 108),
    button('craftOffBtn', 'Card_DeckEdit_Owned', 388, 110),
    button('craftOnBtn', 'Card_DeckEdit_All', 502, 110),
    button('swapClassButton', 'Card_0276', 246, 150),
    {
      name: 'pageButtons',
      Panel: {depth: 4, sortingOrder: 2},
      children: [
        arrow('prevPageBtn', -90),
        arrow('nextPageBtn', 90, 'Horizontally'),
        text('labelPageInfo', 0, 24, 21, 130, {depth: 5, effect: 'None'}),
      ],
    },
  ),
];

// ---- what only some formats have
const myRotation = () => ({
  name: 'myRotationRoot',
  active: false,
  children: [
    anchored(
      'rotationInfo',
      'TopLeft',
      {...classSign('myRotationClassIcon', 30, 24), position: [FIRST + 12, -112]},
      {
        name: 'myRotationInfo',
        position: [FIRST + 40, -113],
        template: 'UI/layoutParts/MyRotation/MyRotationParts',
        Panel: {depth: 4, sortingOrder: 2},
        scale: [0.86, 0.86],
      },
      {
        ...sprite('myRotationChangeButton', 'btn_common_01_s_off', SECOND + 124, -112, 104, 34, 22, {
          atlas: 'Atlas/Shelves',
        }),
        ...press,
        children: [
          fixed('myRotationChangeButtonCaption', 'MyRotation_Change', 0, 1, 15, 86, {depth: 23, effect: 'None'}),
        ],
      },
    ),
    anchored('rotationPacks', 'Bottom', button('myRotationAllPackVisibleToggle', 'MyRotation_AllPacks', 246, 150)),
  ],
});
const sealed = () => ({
  name: 'sealedTools',
  SealedDeckEdit: {},
  children: [
    anchored(
      'sealedTitles',
      'TopLeft',
      {
        ...line('sealedTitle', FIRST, -82, TITLE, 336, {color: '#FFF6DC', font: 'Serif'}),
        StaticTextForUILabel: {m_textID: 'Sealed_0001'},
      },
      line('leastLabel', FIRST + 39, -187, TEXT, 60),
    ),
    anchored(
      'sealedButtons',
      'TopRight',
      tool('insertAllButton', 'Sealed_DeckEdit_0001', 'in', 2),
      tool('removeAllButton', 'Sealed_DeckEdit_0002', 'out', 3),
    ),
  ],
});

// ---- dragging a card
const zone = (name, y, height) => area(name, y, 1600, height, 30, {active: false});
/** A frame around the row in which a dragged card will land. */
const landing = (name, y, height, color) => ({
  ...sprite(name, 'frame_select', 0, y, 1130, height, 28, {color}),
  active: false,
});
const drag = () => ({
  name: 'stateCardDrag',
  CardSelectListUI_State_CardDrag: {},
  Panel: {depth: 8, sortingOrder: 2},
  children: [
    zone('colliderSelectionArea', SHELF + 150, 300),
    zone('colliderPagingArea', SHELF - 160, 320),
    {
      ...sprite('sameCardAddCollider', 'pill', 0, ROW + 102, 96, 44, 31, {color: '#2E7BD6F0'}),
      active: false,
      BoxCollider: {},
      children: [text('plusOne', 0, 0, 20, 80, {depth: 32, text: '+1'})],
    },
    landing('insertInfo', ROW - 12, 180, '#FFD98A'),
    {...landing('removeInfo', 0, 190, '#9CC8FF'), ...onCounter(-22)},
    {...sprite('darkMask_Grab', 'panel', 0, 0, 150, 200, 27, {color: '#05051AB0'}), active: false},
    {name: 'parentClone_Grab', Panel: {depth: 9, sortingOrder: 2}},
  ],
});

const editor = () => ({
  Panel: {sortingOrder: 2},
  children: [
    {
      // The stage fills this frame, which is as wide as the screen and always equally high.
      name: 'stageFrame',
      position: [0, FLOOR],
      Widget: {width: 1138, height: 510, depth: -8, pivot: 'Bottom'},
      Stretch: {style: 'Horizontal'},
    },
    {
      ...picture('stage', undefined, 0, FLOOR, 1138, 500, -7, {pivot: 'Bottom'}),
      Stretch: {style: 'FillKeepingRatio', initialSize: [1138, 500], container: 'stageFrame'},
    },
    {
      ...picture('leader', undefined, -103, FLOOR, 600, 460, -6, {pivot: 'Bottom'}),
      ScaleTween: sway([1, 1, 1], [1.003, 1.01, 1], 1.9), // breath
    },
    sprite('dusk', 'dusk', 0, FLOOR, 1700, 230, -5, {atlas: TOOLS, type: 'Simple', pivot: 'Bottom'}),
    sprite('cloth', 'cloth_1', 0, SHELF + 54, 17 * SPACING, 72, -1, {atlas: TOOLS, type: 'Tiled', pivot: 'Top'}),
    left(),
    right(),
    stars(),
    ...deck(),
    ...collection(),
    myRotation(),
    sealed(),
    {name: 'hideFilter', active: false},
    {name: 'stateDefaultView', CadenceStateBase: {autoNextState: 'stateEdit'}},
    {name: 'stateEdit', CardSelectListUI_State_Edit: {}},
    drag(),
  ],
});
export const LAYOUTS = {'Ui/DeckCardEdit.template': editor};
