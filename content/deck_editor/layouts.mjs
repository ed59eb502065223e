// The deck editor: the deck's cards are on parade. Small folk carry them along a road, and their leader looks over a
// ribbon with the deck's name. The collection's cards are on the dark shelf of a market wagon before the road. All numbers
// of the deck are on one plate in the upper left corner, and its tools are in the upper right one.
import {fixed, picture, sprite, sway, text} from '../lib/parts.mjs';
import {
  anchored,
  button,
  chosenCards,
  collection,
  INK,
  line,
  ON_PAGE,
  PAPER,
  press,
  QUIET,
  RIM,
  stage,
  states,
  TOOLBAR,
  TOOLS,
  waitingFolk,
} from './parade.mjs';
import {LEADER, RIBBON, RIBBON_AT} from './sizes.mjs';

const GOLD = '#FFE3A0';
const SIGNS = 'Atlas/DeckSigns';
/** Where the board before the cards has a button that only some formats have. */
const FURTHER = [120, 130];

// ---- the ribbon with the deck's name, class and format. The leader looks over it
const RIBBON_Y = RIM + RIBBON_AT;
const LEADER_FOOT = RIBBON_Y + 11;
const [TITLE, INFO] = [11, -14]; // from the middle of the ribbon
const onRibbon = (name, ...children) => ({name, position: [0, RIBBON_Y], children});
const title = (name, more) =>
  text(name, 0, TITLE, 31, 290, {
    depth: -3,
    color: '#FFFFFF',
    font: 'Serif',
    effectColor: '#2A0A20',
    effectDistance: 1.8,
    ...more,
  });
const onCloth = {depth: -3, color: '#F4D9B8', effectColor: '#3A081890', effectDistance: 1};
const classSign = (name, x, size = 20) => sprite(name, 'icon_class_color_01', x, 0, size, size, -3, {type: 'Simple'});
/** How many cards a deck with two classes has of each, and how many it needs. */
const twoClasses = () => ({
  name: 'useSubClassRoot',
  active: false,
  position: [-124, INFO],
  children: [
    ['main', 0, '/24'],
    ['sub', 72, '/9'],
  ].flatMap(([kind, x, least]) => [
    classSign(`${kind}ClassIconSprite`, x, 18),
    line(`${kind}ClassCardNumLabel`, x + 28, 0, 15, 18, {...onCloth, pivot: 'Right'}),
    line(`${kind}ClassMin`, x + 29, 0, 15, 26, {...onCloth, text: least}),
  ]),
});
const lettering = () => [
  title('labelDeckName'),
  // Only the class's sign is shown, because most decks are named after their class.
  {...line('labelClassName', -50, INFO, 13, 110, {enabled: false}), children: [classSign('classSign', 0, 19)]},
  {
    ...line('formatName', -8, INFO, 16, 120, onCloth),
    children: [sprite('formatIcon', 'icon_rotation_s', -14, 0, 17, 17, -3, {type: 'Simple'})],
  },
  twoClasses(),
];

// ---- the deck's numbers, and what can be done with it
const COLUMN = 28.5; // from one bar of the chart to the next
const bar = (name, spriteName, more) =>
  sprite(name, spriteName, 0, 0, 19, 36, 3, {pivot: 'Bottom', type: 'Simple', ...more});
const costCurve = () => ({
  name: 'costCurve',
  position: [40, -131],
  CostCurveUI: {m_barWidth: COLUMN},
  children: [
    {
      name: 'original',
      children: [
        {
          name: 'gauge',
          Slider: {direction: 'BottomToTop', background: 'barBack', foreground: 'barFill'},
          children: [
            bar('barBack', 'white', {color: '#0C042880', depth: 21}),
            bar('barFill', 'bar', {atlas: TOOLS, depth: 22, type: 'Filled', fillDirection: 'Vertical'}),
          ],
        },
        text('cost', 0, -9, 14, 24, {depth: 25, color: '#8FCFA0', effect: 'None'}), // green, as on the cards
        text('count', 0, 44, 15, 28, {depth: 25, color: PAPER, effect: 'None'}),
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
    ['labelCharCardNum', 80, 100],
    ['labelSpellCardNum', 180, 84],
    ['labelFieldCardNum', 277, 96],
  ].map(([name, x, width]) => line(name, x, -160, 15, width, {pivot: 'Center', color: QUIET, effect: 'None'}));
const numbers = () =>
  anchored(
    'numbers',
    'TopLeft',
    sprite('plate', 'plate', 180, -123, 330, 112, 18, {atlas: TOOLS}),
    line('labelDeckCardNum', 295, -109, 32, 46, {color: GOLD, pivot: 'Right', effect: 'None'}),
    line('labelDeckCardMaxNum', 298, -113, 16, 36, {color: QUIET, effect: 'None'}),
    ...kinds(),
    costCurve(),
  );

/** A button with a sign. It is golden while its filter is active. place: 0 to 3, in two rows */
const tool = (name, id, sign, place) => ({
  ...sprite(name, 'btn_common_01_s_off', place % 2 ? -89 : -241, place < 2 ? -98 : -146, 148, 44, 20, {atlas: TOOLS}),
  ...press,
  children: [
    sprite('sign', sign, -55, 2, 23, 23, 21, {atlas: SIGNS, type: 'Simple'}),
    fixed(`${name}Caption`, id, -40, 2, 17, 102, {depth: 22, color: PAPER, effect: 'None', pivot: 'Left'}),
  ],
});
const tools = () =>
  anchored(
    'tools',
    'TopRight',
    {
      ...sprite('saveButton', 'btn_common_03_m_off', -84, -34, 136, 54, 22, {atlas: TOOLS}),
      ...press,
      children: [fixed('saveButtonCaption', 'Card_DeckEdit_Save', 0, 1, 23, 112, {depth: 23, effectColor: '#6A300C'})],
    },
    tool('deckViewerButton', 'Card_0083', 'cards', 0),
    tool('selectFilterButton', 'Card_0126', 'filter', 1),
    tool('autoCreateButton', 'Card_DeckEdit_Auto', 'wand', 2),
    tool('craftShortageCardButton', 'Card_DeckEdit_Missing', 'missing', 3),
  );

// ---- what only some formats have
const myRotation = () => ({
  name: 'myRotationRoot',
  active: false,
  children: [
    onRibbon(
      'myRotationOnRibbon',
      {...classSign('myRotationClassIcon', -122), position: [-122, INFO]},
      {
        name: 'myRotationInfo',
        position: [-104, INFO],
        template: 'UI/layoutParts/MyRotation/MyRotationParts',
        Panel: {depth: 1, sortingOrder: 2},
        scale: [0.72, 0.72],
      },
      {
        ...sprite('myRotationChangeButton', 'btn_common_01_s_off', 98, INFO, 92, 22, 9, {atlas: TOOLS}),
        ...press,
        children: [
          fixed('myRotationChangeButtonCaption', 'MyRotation_Change', 0, 0, 16, 82, {depth: 10, effect: 'None'}),
        ],
      },
    ),
    {
      name: 'rotationPacks',
      ...ON_PAGE,
      Panel: {depth: 4, sortingOrder: 2},
      children: [button('myRotationAllPackVisibleToggle', 'MyRotation_AllPacks', FURTHER)],
    },
  ],
});
const sealed = () => ({
  name: 'sealedTools',
  SealedDeckEdit: {},
  children: [
    onRibbon('sealedOnRibbon', {...title('sealedTitle'), StaticTextForUILabel: {m_textID: 'Sealed_0001'}}),
    anchored(
      'sealedNumbers',
      'TopLeft',
      line('leastLabel', 298, -110, 13, 36, {height: 40, color: QUIET, effect: 'None'}),
    ),
    anchored(
      'sealedButtons',
      'TopRight',
      tool('insertAllButton', 'Sealed_DeckEdit_0001', 'in', 2),
      tool('removeAllButton', 'Sealed_DeckEdit_0002', 'out', 3),
    ),
  ],
});

const editor = () => ({
  Panel: {sortingOrder: 2},
  children: [
    ...stage(),
    picture('banner', undefined, 0, RIBBON_Y, ...RIBBON, -5),
    onRibbon('lettering', ...lettering()),
    {
      ...picture('leader', undefined, 0, LEADER_FOOT, ...LEADER, -6, {pivot: 'Bottom', color: '#E4DAF4'}),
      PositionTween: sway([0, LEADER_FOOT - 2, 0], [0, LEADER_FOOT + 1, 0], 1.4),
    },
    numbers(),
    tools(),
    waitingFolk('Card_DeckEdit_Hint'),
    ...chosenCards(),
    ...collection(
      undefined,
      button('craftOffBtn', 'Card_DeckEdit_Owned', [-106, 92]),
      button('craftOnBtn', 'Card_DeckEdit_All', [-12, 92]),
      button('swapClassButton', 'Card_0276', FURTHER),
      {
        name: 'redetherRoot', // what the player owns to create cards with
        position: [388, TOOLBAR],
        children: [
          sprite('redetherIcon', 'icon_ether', 0, 0, 20, 20, 7, {type: 'Simple'}),
          line('redetherNum', 14, 0, 17, 76, {depth: 8, color: QUIET}),
        ],
      },
    ),
    myRotation(),
    sealed(),
    ...states(),
  ],
});

// ---- breaking up cards: whelps carry them to the volcanoes, and they become ether
const DRAGONS = 4;
const ETHER_Y = 228;
const destruction = () => ({
  Panel: {sortingOrder: 2},
  children: [
    ...stage(`Images/DeckEditor/stage_0${DRAGONS}`),
    sprite('redetherIcon', 'icon_ether', 0, ETHER_Y + 50, 76, 76, -5, {type: 'Simple'}),
    sprite('redetherGround', 'ground', 0, ETHER_Y, 250, 38, -5, {atlas: TOOLS}),
    text('redetherNum', -62, ETHER_Y, 22, 100, {depth: -4, color: PAPER, effectColor: INK}),
    line('labelGetRedetherNum', -8, ETHER_Y, 22, 124, {depth: -4, color: GOLD}),
    anchored(
      'destruction',
      'TopRight',
      {
        ...sprite('destructButton', 'btn_common_04_s_off', -104, -32, 180, 50, 22, {atlas: TOOLS}),
        ...press,
        children: [fixed('destructButtonCaption', 'Dia_CardList_002_Button', 0, 1, 22, 162, {depth: 23})],
      },
      {
        ...sprite('selectFilterButton', 'btn_common_01_s_off', -104, -82, 168, 38, 22, {atlas: TOOLS}),
        ...press,
        children: [fixed('selectFilterButtonCaption', 'Card_0172', 0, 1, 16, 148, {depth: 23, effect: 'None'})],
      },
    ),
    waitingFolk('Card_Destruct_Hint', DRAGONS),
    ...chosenCards(),
    ...collection(`Images/DeckEditor/wagon_0${DRAGONS}`),
    ...states(),
  ],
});
export const LAYOUTS = {'Ui/DeckCardEdit.template': editor, 'Ui/CardDestruct.template': destruction};
