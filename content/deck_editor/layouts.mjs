// The deck editor: the deck's cards are on parade. Small folk carry them along a road, below their leader and a banner with
// the deck's name. The collection's cards stand in a toy chest before the road. The deck's numbers keep to the screen's
// upper corners.
import {fixed, picture, sprite, text} from '../lib/parts.mjs';
import {
  anchored,
  button,
  CARD,
  chosenCards,
  collection,
  INK,
  line,
  onPage,
  PAPER,
  press,
  ROW,
  SIDE,
  stage,
  states,
  TOOLS,
  waitingFolk,
} from './parade.mjs';
import {BANNER, CLOTH} from './sizes.mjs';

const CLOTH_FOOT = ROW + CARD[1] / 2 + 13; // above the deck's cards
const BANNER_FOOT = CLOTH_FOOT - CLOTH.foot;
const QUIET = '#D3DCEC';
const GOLD = '#FFE3A0';

// ---- the banner: the deck's name, class and format
const [TITLE, INFO] = [CLOTH_FOOT + 31, CLOTH_FOOT + 9];
const title = (name, more) =>
  text(name, 0, TITLE, 26, 430, {
    depth: -3,
    color: '#FFF3D0',
    font: 'Serif',
    effectColor: '#2A0A20',
    effectDistance: 1.8,
    ...more,
  });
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
  {...line('labelClassName', -32, INFO, 13, 150, {...onCloth, pivot: 'Right'}), children: [classSign('classSign', 15)]},
  {
    ...line('formatName', 38, INFO, 13, 150, onCloth),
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

const editor = () => ({
  Panel: {sortingOrder: 2},
  children: [
    stage(),
    picture('banner', undefined, 0, BANNER_FOOT, ...BANNER, -5, {pivot: 'Bottom'}),
    ...lettering(),
    picture('leader', undefined, 0, BANNER_FOOT, ...BANNER, -1, {pivot: 'Bottom'}), // the hands hold the banner
    numbers(),
    tools(),
    waitingFolk('emptyDeck', 'Card_DeckEdit_Hint'),
    ...chosenCards(),
    ...collection(
      undefined,
      button('swapClassButton', 'Card_0276', -SIDE, -50),
      button('craftOffBtn', 'Card_DeckEdit_Owned', SIDE, -9),
      button('craftOnBtn', 'Card_DeckEdit_All', SIDE, -50),
    ),
    myRotation(),
    sealed(),
    ...states(),
  ],
});

// ---- breaking up cards: whelps carry them to the volcanoes, and they become ether
const DRAGONS = 4;
const destruction = () => ({
  Panel: {sortingOrder: 2},
  children: [
    stage(`Images/DeckEditor/stage_0${DRAGONS}`),
    sprite('redetherIcon', 'icon_ether', 0, 226, 104, 104, -5, {type: 'Simple'}),
    sprite('redetherGround', 'ground', 0, 146, 250, 38, -5, {atlas: TOOLS}),
    text('redetherNum', -62, 146, 22, 100, {depth: -4, color: PAPER, effectColor: INK}),
    line('labelGetRedetherNum', -8, 146, 22, 124, {depth: -4, color: GOLD}),
    anchored(
      'destruction',
      'TopRight',
      {
        ...sprite('destructButton', 'btn_common_04_s_off', -104, -32, 180, 50, 22),
        ...press,
        children: [fixed('destructButtonCaption', 'Dia_CardList_002_Button', 0, 1, 22, 162, {depth: 23})],
      },
      {
        ...sprite('selectFilterButton', 'btn_common_01_s_off', -104, -82, 168, 38, 22, {atlas: 'Atlas/Shelves'}),
        ...press,
        children: [fixed('selectFilterButtonCaption', 'Card_0172', 0, 1, 16, 148, {depth: 23, effect: 'None'})],
      },
    ),
    waitingFolk('hint', 'Card_Destruct_Hint', DRAGONS),
    ...chosenCards(),
    ...collection(`Images/DeckEditor/chest_0${DRAGONS}`),
    ...states(),
  ],
});
export const LAYOUTS = {'Ui/DeckCardEdit.template': editor, 'Ui/CardDestruct.template': destruction};
