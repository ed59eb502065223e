// The deck editor: the camp of the deck's leader, who presents the deck's best card. Before the leader hangs a cloth with
// the deck's cards behind its windows. The collection lies on the table below. Opposite the leader hangs a banner with the
// deck's numbers. It keeps to the screen's upper corner, and the collection's buttons keep to the lower edge.
import {fixed, picture, sprite, sway, text} from '../lib/parts.mjs';
import {FIGURE, STAGE} from './stage.mjs';

const CORD = 116; // the cloth's upper edge; the leader stands behind it
const ROW = CORD - 31; // the middle of the windows with the deck's cards
const EDGE = CORD - 87; // the cloth's lower edge
const CLOTH = 118;
const FLOOR = CORD - 53; // the stage's lower edge, behind the cloth
const SPACING = 110; // of the deck's cards
const PLACES = 141; // of the collection's cards
const LEADER = -238; // the middle of the leader's picture
const HAND = [-68, 210]; // the card above the leader's hand
/** The middle of the collection's cards. On narrow screens, the collection is higher. */
const onPage = (by = 0) => ({ScreenAnchor: {side: 'Bottom', relativeOffset: [0, 0.25], pixelOffset: [0, by + 68]}});
const TOOLS = 'Atlas/DeckTools';
const INK = '#160A22';
const PAPER = '#FFF1DC';
const QUIET = '#D3DCEC';
const GOLD = '#FFE3A0';
const [TITLE, TEXT] = [28, 15]; // sizes of the banner's texts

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

// ---- the banner: the deck's name and numbers, and what can be done with the deck
const BANNER = [500, 216];
/** Anchors parts to the banner. Their positions are relative to its upper left corner. */
const onBanner = (name, ...children) =>
  anchored(name, 'TopRight', {name: `${name}Parts`, position: [-BANNER[0] - 4, 0], children});
const [FIRST, SECOND, THIRD] = [32, 184, 354];
const classSign = (name, x, size = 24) => sprite(name, 'icon_class_color_01', x, 0, size, size, 22, {type: 'Simple'});
/** How many cards a deck with two classes has of each, and how many it needs. */
const twoClasses = () => ({
  name: 'useSubClassRoot',
  active: false,
  position: [FIRST - 2, -60],
  children: [
    ['main', 14, '/24'],
    ['sub', 88, '/9'],
  ].flatMap(([kind, x, least]) => [
    classSign(`${kind}ClassIconSprite`, x),
    line(`${kind}ClassCardNumLabel`, x + 16, 0, TEXT, 20),
    line(`${kind}ClassMin`, x + 36, 0, TEXT, 28, {text: least}),
  ]),
});
const counts = () => ({
  name: 'counts',
  position: [THIRD, -85],
  children: [
    line('labelDeckCardNum', 54, 4, 40, 52, {color: GOLD, pivot: 'Right'}),
    line('labelDeckCardMaxNum', 58, -1, 18, 44),
  ],
});
/** Followers, spells and amulets. */
const kinds = () =>
  ['labelCharCardNum', 'labelSpellCardNum', 'labelFieldCardNum'].map((name, i) =>
    line(name, THIRD + 8, -111 - 16 * i, 13, 110, {color: QUIET, height: 16}),
  );
const bar = (name, spriteName, more) =>
  sprite(name, spriteName, 0, 0, 28, 41, 3, {pivot: 'Bottom', type: 'Simple', ...more});
const costCurve = () => ({
  name: 'costCurve',
  position: [FIRST + 14, -132],
  CostCurveUI: {m_barWidth: 38},
  children: [
    {
      name: 'original',
      children: [
        {
          name: 'gauge',
          Slider: {direction: 'BottomToTop', background: 'barBack', foreground: 'barFill'},
          children: [
            bar('barBack', 'white', {color: '#0A061850', depth: 21}),
            bar('barFill', 'bar', {atlas: TOOLS, depth: 22}),
          ],
        },
        sprite('costSeat', 'orb_cost', 0, -10, 21, 21, 24, {atlas: 'Atlas/CardPages', type: 'Simple'}),
        text('cost', 0, -9, 14, 24, {depth: 25, effectColor: '#003300'}),
        text('count', 0, 49, 16, 32, {depth: 23, color: PAPER, effectColor: INK}),
      ],
    },
    {
      name: 'barAdditiveEffect',
      Slider: {direction: 'BottomToTop', foreground: 'flash'},
      children: [bar('flash', 'white', {depth: 24})],
    },
  ],
});
const numbers = () =>
  onBanner(
    'numbers',
    line('labelDeckName', FIRST, -34, TITLE, 300, {color: '#FFF6DC', font: 'Serif', effectDistance: 1.6}),
    {
      ...line('labelClassName', FIRST + 25, -60, TEXT, SECOND - FIRST - 32, {color: QUIET}),
      children: [classSign('classSign', -14, 20)],
    },
    {
      ...line('formatName', SECOND + 22, -60, TEXT, 110, {color: QUIET}),
      children: [sprite('formatIcon', 'icon_rotation_s', -13, 0, 18, 18, 22, {type: 'Simple'})],
    },
    twoClasses(),
    ...kinds(),
    counts(),
    costCurve(),
  );
/** What the player owns to create cards with, below the button that leads back. */
const ether = () =>
  anchored('etherCorner', 'TopLeft', {
    name: 'redetherRoot',
    position: [34, -80],
    children: [
      sprite('redetherGround', 'pill', 36, 0, 112, 30, 20, {color: '#160A2290'}),
      sprite('redetherIcon', 'icon_ether', 0, 0, 26, 26, 22, {type: 'Simple'}),
      line('redetherNum', 18, 0, TEXT, 70),
    ],
  });

/** A key of the toolbar: a sign above its caption. It is golden while its filter is active. place: 0 to 3 */
const tool = (name, id, sign, place) => ({
  ...sprite(name, 'btn_common_01_s_off', 250 + 112 * (place - 1.5), -175, 109, 36, 20, {atlas: TOOLS}),
  ...press,
  children: [
    sprite('sign', sign, 0, 8, 18, 18, 21, {atlas: TOOLS, type: 'Simple'}),
    fixed(`${name}Caption`, id, 0, -9, 12.5, 101, {depth: 22, color: '#FFFFFF', effect: 'None'}),
  ],
});
const tools = () =>
  onBanner(
    'tools',
    {
      ...sprite('saveButton', 'btn_common_03_m_off', 410, -36, 122, 42, 22),
      ...press,
      children: [fixed('saveButtonCaption', 'Card_DeckEdit_Save', 0, 1, 22, 104, {depth: 23, effectColor: '#1B1633'})],
    },
    tool('deckViewerButton', 'Card_0083', 'cards', 0),
    tool('selectFilterButton', 'Card_0126', 'filter', 1),
    tool('autoCreateButton', 'Card_DeckEdit_Auto', 'wand', 2),
    tool('craftShortageCardButton', 'Card_DeckEdit_Missing', 'missing', 3),
  );

// ---- the deck's best card, above the leader's hand
const value = (name, x, y, effectColor, depth) => text(name, x, y, 26, 36, {depth, effectColor, effectDistance: 1.6});
const bestCard = () => ({
  name: 'bestCard',
  active: false,
  rotation: [0, 0, -4],
  scale: [0.95, 0.95],
  DeckStar: {},
  BoxCollider: {size: [150, 200]},
  Button: {pressedScale: 0.96},
  children: [
    sprite('halo', 'glow', 0, 0, 440, 460, -1, {type: 'Simple', color: '#FFF2B8D0'}),
    sprite('shadow', 'shadow', 0, -6, 186, 236, 0, {atlas: 'Atlas/Shelves'}),
    {
      name: 'starFigure',
      CardFigure: {widest: 0.74},
      children: [
        {name: 'art', position: [0, 95], Picture: {width: 141, height: 191, depth: 1, pivot: 'Top'}},
        {name: 'risenShadow', Picture: {pivot: 'Top', depth: 3, shader: 'Quivel/Silhouette', color: '#0C061490'}},
        {name: 'risen', Picture: {pivot: 'Top', depth: 4}},
      ],
    },
    sprite('starFrame', 'frame_card_unit_03', 0, 0, 170, 241, 2, {atlas: 'Atlas/CardTiles', type: 'Simple'}),
    // covers the frame's own circle behind the cost, because the figure may rise above that one
    sprite('costSeat', 'orb_cost', -56, 81, 40, 40, 5, {atlas: 'Atlas/CardPages', type: 'Simple'}),
    value('starCost', -56, 82, '#003300', 6),
    value('starAttack', -56, -81, '#333366', 6),
    value('starLife', 56, -81, '#663333', 6),
  ],
});
const stars = () => ({
  name: 'stars',
  position: HAND,
  PositionTween: sway([HAND[0], HAND[1] - 2, 0], [HAND[0], HAND[1] + 3, 0], 2.2),
  children: [bestCard()],
});

// ---- the deck
const emptyDeck = () => ({
  name: 'emptyDeck',
  position: [0, ROW],
  children: [fixed('hint', 'Card_DeckEdit_Hint', 0, 0, 20, 1000, {depth: 11, color: PAPER, effectColor: INK})],
});
/** An arrow beside the ten visible cards. */
const more = (name, x, flip) => ({
  name,
  active: false,
  position: [x, ROW],
  Sprite: {atlas: 'Atlas/Shelves', spriteName: 'more', width: 32, height: 32, depth: 6, ...(flip && {flip})},
});
const deck = () => [
  sprite('slots', 'slot', 0, CORD, 10 * SPACING, 59, 10, {atlas: TOOLS, type: 'Tiled', pivot: 'Top'}),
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
    children: [more('moreLeft', -554, 'Horizontally'), more('moreRight', 554)],
  },
  area('betweenTheCards', (CORD + EDGE) / 2, 1136, CORD - EDGE, 2, {DragScrollView: {scrollView: 'scrollView'}}),
];

// ---- the collection
const BAR = 22; // the middle of the buttons at the lower edge
const button = (name, id, x, width, more) => ({
  ...sprite(name, 'btn_common_01_s_off', x, BAR, width, 38, 6, {atlas: 'Atlas/Shelves'}),
  ...press,
  ...more,
  children: [fixed(`${name}Caption`, id, 0, 1, 17, width - 20, {depth: 7, color: '#E6E0F4', effect: 'None'})],
});
const arrow = (name, x, flip) => ({
  ...sprite(name, 'arrow', x, BAR, 36, 36, 5, {type: 'Simple', ...(flip && {flip})}),
  BoxCollider: {size: [90, 54]},
  Button: {pressedScale: 0.9},
});
const search = () => [
  {
    ...sprite('searchInput', 'input', -441, BAR, 236, 36, 6),
    BoxCollider: {},
    TextInput: {label: 'searchText', characterLimit: 24},
    children: [
      fixed('searchText', 'Card_DeckEdit_Search', -104, 0, 17, 184, {depth: 7, pivot: 'Left', effect: 'None'}),
    ],
  },
  {
    ...sprite('searchCancelButton', 'btn_close', -340, BAR, 28, 28, 9, {type: 'Simple'}),
    active: false,
    BoxCollider: {size: [44, 42]},
    Button: {pressedScale: 0.9},
  },
];
const collection = () => [
  area('PagingDragPanel', EDGE - 150, 1136, 300, 1),
  {
    name: 'poolView',
    ...onPage(),
    Panel: {depth: 2, sortingOrder: 2, clipping: 'SoftClip', clipSize: [1700, 380], clipSoftness: [0, 0]},
    children: [{name: 'parentPagingObj'}],
  },
  {...fixed('noEditCardLabel', 'Card_DeckEdit_None', 0, 0, 22, 700, {depth: 6}), ...onPage(), active: false},
  anchored(
    'footer',
    'Bottom',
    picture('foot', 'Images/DeckEditor/foot', 0, 0, 1700, 50, 3, {pivot: 'Bottom'}),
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
        text('labelPageInfo', 0, BAR, 20, 130, {depth: 5, effect: 'None'}),
      ],
    },
  ),
];

// ---- what only some formats have
const myRotation = () => ({
  name: 'myRotationRoot',
  active: false,
  children: [
    onBanner(
      'rotationInfo',
      {...classSign('myRotationClassIcon', 30, 24), position: [FIRST + 12, -60]},
      {
        name: 'myRotationInfo',
        position: [FIRST + 38, -60],
        template: 'UI/layoutParts/MyRotation/MyRotationParts',
        Panel: {depth: 4, sortingOrder: 2},
        scale: [0.78, 0.78],
      },
      {
        ...sprite('myRotationChangeButton', 'btn_common_01_s_off', SECOND + 76, -60, 92, 27, 22, {
          atlas: 'Atlas/Shelves',
        }),
        ...press,
        children: [
          fixed('myRotationChangeButtonCaption', 'MyRotation_Change', 0, 1, 14, 76, {depth: 23, effect: 'None'}),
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
    onBanner(
      'sealedTitles',
      {
        ...line('sealedTitle', FIRST, -35, TITLE, 268, {color: '#FFF6DC', font: 'Serif'}),
        StaticTextForUILabel: {m_textID: 'Sealed_0001'},
      },
      line('leastLabel', THIRD + 58, -85, 14, 68),
    ),
    onBanner(
      'sealedButtons',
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
    zone('colliderSelectionArea', EDGE + 200, 400),
    zone('colliderPagingArea', EDGE - 170, 340),
    {
      ...sprite('sameCardAddCollider', 'pill', 0, ROW + 70, 96, 44, 31, {color: '#2E7BD6F0'}),
      active: false,
      BoxCollider: {},
      children: [text('plusOne', 0, 0, 20, 80, {depth: 32, text: '+1'})],
    },
    landing('insertInfo', (CORD + EDGE) / 2, CORD - EDGE + 6, '#FFD98A'),
    {...landing('removeInfo', 0, 288, '#9CC8FF'), ...onPage(-34)},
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
      Widget: {width: STAGE[0], height: STAGE[1], depth: -8, pivot: 'Bottom'},
      Stretch: {style: 'Horizontal'},
    },
    {
      ...picture('stage', undefined, 0, FLOOR, ...STAGE, -7, {pivot: 'Bottom'}),
      Stretch: {style: 'FillKeepingRatio', initialSize: STAGE, container: 'stageFrame'},
    },
    {
      ...picture('leader', undefined, LEADER, FLOOR, ...FIGURE, 8, {pivot: 'Bottom'}), // the hand is before the card
      ScaleTween: sway([1, 1, 1], [1.003, 1.01, 1], 1.9), // breath
    },
    picture('page', undefined, 0, EDGE, 1700, 500, -5, {pivot: 'Top'}),
    picture('boards', 'Images/DeckEditor/boards', 0, EDGE, 1700, 500, -4, {pivot: 'Top'}),
    sprite('cloth', 'cloth_1', 0, CORD, 16 * SPACING, CLOTH, 9, {atlas: TOOLS, type: 'Tiled', pivot: 'Top'}),
    {
      ...picture('banner', undefined, 0, 0, ...BANNER, 18, {pivot: 'TopRight'}),
      ScreenAnchor: {side: 'TopRight', pixelOffset: [-4, 0]},
    },
    stars(),
    numbers(),
    ether(),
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
        selectionScale: SPACING / 160,
        pageSpacing: PLACES,
        pageScale: 0.89,
      },
    },
    drag(),
  ],
});
export const LAYOUTS = {'Ui/DeckCardEdit.template': editor};
