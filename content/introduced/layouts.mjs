// Decks that the game introduces, the buttons for them in the deck viewer, and the camera that reads decks.
import {button, fixed, picture, sprite, text} from '../lib/parts.mjs';

const left = {pivot: 'Left', alignment: 'Left'};
const GOLD = '#FFE3A0';
const PALE = '#C8C2E0';
const costCurve = (x, y, step, height) => ({
  name: 'costCurve',
  position: [x, y],
  CostCurveUI: {m_barWidth: step},
  children: [
    {
      name: 'original',
      children: [
        {
          name: 'gauge',
          Slider: {direction: 'BottomToTop', background: 'barBack', foreground: 'barFill'},
          children: [
            sprite('barBack', 'white', 0, 0, 12, height, 6, {type: 'Simple', color: '#15163AC0', pivot: 'Bottom'}),
            sprite('barFill', 'white', 0, 0, 12, height, 7, {type: 'Simple', color: '#E8A24C', pivot: 'Bottom'}),
          ],
        },
        {name: 'cost', position: [0, -9], Label: {fontSize: 12, width: 22, height: 16, depth: 7, color: '#FFFDEB'}},
        {
          name: 'count',
          position: [0, height + 8],
          Label: {fontSize: 12, width: 22, height: 16, depth: 8, color: '#FFFDEB'},
        },
      ],
    },
    {
      name: 'barAdditiveEffect',
      Slider: {direction: 'BottomToTop', foreground: 'flash'},
      children: [sprite('flash', 'white', 0, 0, 12, height, 9, {type: 'Simple', pivot: 'Bottom'})],
    },
  ],
});

const LIST = {x: 132, y: -16, width: 800, height: 392};
const ROW = {width: 784, height: 124};
const count = (name, id, x, wide) => [
  fixed(`${name}Caption`, id, x, -44, 13, wide, {...left, color: PALE, effect: 'None'}),
  text(name, x + wide + 3, -44, 16, 20, {...left, effect: 'None'}),
];
const item = () => ({
  name: 'itemOriginal',
  active: false,
  DeckIntroductionItem: {},
  ...(({Sprite}) => ({Sprite}))(sprite('', 'panel', 0, 0, ROW.width, ROW.height, 3)),
  BoxCollider: {},
  DragScrollView: {scrollView: 'scrollView'},
  Button: {pressedScale: 1.02},
  children: [
    picture('cardTexture', '', -244, 26, 268, 64, 4),
    text('playerName', -376, -20, 18, 264, {...left, color: PALE}),
    ...count('followerCount', 'Card_0044', -376, 66),
    ...count('spellCount', 'Card_0045', -282, 42),
    ...count('amuletCount', 'Card_0046', -212, 80),
    sprite('formatIcon', 'icon_rotation_s', -86, 38, 30, 30, 5, {type: 'Simple'}),
    text('deckName', -64, 38, 23, 284, {...left, color: GOLD}),
    {
      name: 'classInfoParts',
      position: [186, 38],
      ClassInfoParts: {},
      children: [
        sprite('spriteClassIcon', 'icon_class_color_01', 0, 0, 28, 28, 5, {type: 'Simple'}),
        sprite('subClassIconSprite', 'icon_class_color_01', 32, 0, 28, 28, 5, {type: 'Simple'}),
      ],
    },
    text('deckDetail', -100, -16, 18, 296, {...left, height: 74, effect: 'None', overflow: 'ShrinkContent'}),
    costCurve(222, -34, 21, 56),
  ],
});

const tabList = () => ({
  name: 'tabList',
  position: [142, 236],
  TabList: {},
  children: [
    {name: 'grid', Grid: {cellWidth: 96, cellHeight: 56, pivot: 'Center'}},
    {
      ...sprite('partsTab', 'btn_tab_off', 0, 0, 90, 50, 2),
      active: false,
      Tab: {},
      PositionTween: {duration: 0.12, ease: 'OutQuad', enabled: false},
      BoxCollider: {},
      Button: {normalSprite: 'btn_tab_off', pressedScale: 0.96},
      children: [sprite('classIcon', 'icon_class_color_01', 0, 0, 36, 36, 3, {type: 'Simple'})],
    },
    {name: 'transform_tabOff', position: [0, -2]},
    {name: 'transform_tabOn', position: [0, 4]},
  ],
});
const introduction = () => ({
  DeckIntroduction: {},
  children: [
    {name: 'formats', position: [-386, 236]},
    picture('classBackground', '', -404, 14, 250, 324, 1),
    picture('classCharaTexture', '', -404, 30, 250, 292, 2),
    sprite('nameGround', 'pill', -404, -118, 250, 40, 4, {color: '#0B0C26D8'}),
    text('className', -404, -118, 24, 236),
    text('labelAnnotation', -404, -164, 17, 210, {height: 46, color: PALE}),
    tabList(),
    {
      name: 'listPull',
      position: [LIST.x, LIST.y],
      Widget: {width: LIST.width, height: LIST.height},
      BoxCollider: {},
      DragScrollView: {scrollView: 'scrollView'},
    },
    {
      name: 'scrollView',
      position: [LIST.x, LIST.y],
      Panel: {depth: 2, clipping: 'SoftClip', clipSize: [LIST.width, LIST.height], clipSoftness: [0, 6]},
      ScrollView: {movement: 'Vertical', contentPivot: 'Top', disableDragIfFits: true, verticalScrollBar: 'bar'},
      children: [
        {
          name: 'deckListGrid',
          position: [0, (LIST.height - ROW.height) / 2 - 4],
          Grid: {cellWidth: ROW.width, cellHeight: ROW.height + 6, maxPerLine: 1, pivot: 'Top'},
        },
      ],
    },
    {
      name: 'bar',
      position: [LIST.x + LIST.width / 2 + 4, LIST.y],
      Widget: {width: 8, height: LIST.height - 12, depth: 8},
      ScrollBar: {direction: 'TopToBottom', background: 'track', foreground: 'thumb'},
      children: [
        sprite('track', 'pill', 0, 0, 8, LIST.height - 12, 7, {color: '#0A0B1E', alpha: 0.6}),
        sprite('thumb', 'pill', 0, 0, 8, LIST.height - 12, 8, {color: '#E8C47A'}),
      ],
    },
    item(),
  ],
});

const toggle = (name, y) => ({
  name,
  position: [0, y],
  scale: [0.86, 0.86, 1],
  template: 'UI/layoutParts/Settings/Toggle',
});
const options = () => ({
  DeckIntroductionCopyDialog: {},
  children: [
    text('labelCopyConfirm', 0, 122, 23, 740, {height: 60, depth: 3, effect: 'None'}),
    text('labelHint', 0, 46, 18, 740, {height: 50, depth: 3, color: PALE, effect: 'None'}),
    {
      name: 'grid',
      position: [0, -44],
      Grid: {cellWidth: 700, cellHeight: 56, maxPerLine: 1, pivot: 'Center'},
      children: [toggle('copyToMyRotation', 0), toggle('premium', 0), toggle('prize', 0)],
    },
  ],
});

const half = (name, id, x) => ({
  ...sprite(name, 'btn_tab_off', x, -194, 100, 42, 4),
  BoxCollider: {},
  Button: {normalSprite: 'btn_tab_off', pressedScale: 0.96},
  children: [fixed(`${name}Label`, id, 0, 1, 16, 88, {depth: 5})],
});
const tools = () => ({
  IntroducedDeckTools: {},
  children: [
    half('redEtherOffButton', 'Card_0040', -98),
    half('redEtherOnButton', 'Card_Introduced_Missing', 6),
    {
      name: 'redEtherRoot',
      position: [76, -194],
      children: [
        sprite('etherIcon', 'icon_ether', 0, 10, 24, 24, 4, {type: 'Simple'}),
        text('useRedEther', 18, 10, 18, 76, {...left, color: GOLD, depth: 5}),
        text('slash', 98, 10, 16, 14, {text: '/', depth: 5}),
        text('haveRedEther', 108, 10, 18, 80, {...left, depth: 5}),
        text('redEtherState', -10, -13, 15, 204, {...left, depth: 5, effect: 'None'}),
      ],
    },
    button('copyButton', 'Card_0122', 320, -262, 150, 48, 21, '02'),
  ],
});

const shade = (name) => sprite(name, 'white', 0, 0, 10, 10, 4, {type: 'Simple', color: '#05051AB8'});
const camera = () => ({
  Panel: {depth: 60},
  QrCamera: {},
  children: [
    {
      ...sprite('backGroundTexture', 'white', 0, 0, 1280, 720, 0, {type: 'Simple', color: '#05051A'}),
      Stretch: {},
      BoxCollider: {},
    },
    picture('cameraTexture', '', 0, 0, 1024, 576, 2),
    ...['shadeTop', 'shadeBottom', 'shadeLeft', 'shadeRight'].map(shade),
    sprite('blueFrameTexture', 'frame_select', 0, 0, 360, 360, 5, {color: '#8FD4FF'}),
    fixed('descriptionTextLabel', 'Card_QRCode_Hint', 0, 210, 23, 900, {depth: 6}),
    {
      name: 'corner',
      ScreenAnchor: {side: 'BottomRight'},
      children: [button('backButton', 'Common_0005', -120, 60, 180, 58, 23, '01')],
    },
  ],
});

export const LAYOUTS = {
  'Ui/Common/qrCamera.template': camera,
  'Ui/DeckList/DeckIntroduction.template': introduction,
  'Ui/DeckList/DeckIntroductionPreferSelect.template': options,
  'Ui/DeckList/IntroducedDeckTools.template': tools,
};
