// The screens for daily things: rows on the left, and the wishing tree on the right.
import {button, fixed, nightWindow, picture, sprite, standing, text} from '../lib/parts.mjs';

import {list, row} from './row.mjs';

const WIDTH = 752;
const STEP = 82;
/** Lanterns on its branches, from left to right. */
const LANTERNS = [
  [256, 64],
  [300, 138],
  [352, 86],
  [392, 162],
  [428, 74],
  [470, 130],
  [510, 56],
  [322, -8],
];
const lantern = ([x, y], i) => ({
  name: `lantern${i}`,
  position: [x, y],
  RotationTween: {style: 'PingPong', ease: 'InOutSine', from: [0, 0, -3], to: [0, 0, 3], duration: 2.2 + (i % 3) * 0.4},
  children: [
    sprite(`cord${i}`, 'white', 0, -8, 1, 22, 3, {type: 'Simple', color: '#E8C47A'}),
    picture(`unlit${i}`, 'Rooms/not_ready', 0, -36, 62, 67, 4),
    picture(`lit${i}`, 'Rooms/ready', 0, -36, 62, 67, 5),
  ],
});
const tab = (name, id, x) => ({
  ...sprite(name, 'btn_tab_off', x, 214, 178, 52, 4),
  BoxCollider: {},
  Button: {pressedScale: 0.95, normalSprite: 'btn_tab_off'},
  children: [fixed(`${name}Caption`, id, 0, 1, 21, 160, {depth: 6})],
});

const ground = {
  name: 'ground',
  Picture: {mainTexture: 'Missions/night', depth: 0},
  Stretch: {style: 'FillKeepingRatio', initialSize: [1280, 720]},
};
const crane = (i, [x, y], width, height, from, to, duration, more) => ({
  ...picture(`crane${i}`, 'Missions/crane', x, y, width, height, 6),
  PositionTween: {style: 'PingPong', ease: 'InOutSine', from, to, duration},
  ...more,
});
const wishes = () => [
  ground,
  standing(
    'hill',
    picture('tree', 'Missions/tree', 384, -4, 400, 480, 1),
    picture('box', 'Missions/box', 384, -128, 112, 112, 6),
    crane(0, [238, -70], 60, 48, [238, -76, 0], [244, -56, 0], 3.1),
    crane(1, [528, -84], 50, 40, [528, -92, 0], [520, -70, 0], 2.6, {scale: [-1, 1, 1]}),
    ...LANTERNS.map(lantern),
  ),
];
const noteAt = (y) => ({
  ...sprite('noteGround', 'pill', 384, y, 348, 40, 1, {color: '#0B0C26C0'}),
  children: [text('note', 0, 0, 18, 330, {color: '#FFE3A0'})],
});
const rows = (height, y) =>
  list('list', {x: -179, y, width: WIDTH + 16, height, step: STEP, row: row(WIDTH, STEP - 5)});

const solo = {
  ...sprite('soloButton', 'panel', 384, -208, 350, 50, 7),
  BoxCollider: {},
  Button: {pressedScale: 0.97},
  children: [
    sprite('soloOff', 'btn_check_off', -146, 0, 36, 36, 8, {type: 'Simple'}),
    sprite('soloOn', 'btn_check_on', -146, 0, 36, 36, 9, {type: 'Simple'}),
    fixed('soloCaption', 'Mission_Solo', -118, 0, 19, 180, {pivot: 'Left'}),
    text('soloWait', 164, 0, 15, 96, {pivot: 'Right', color: '#C8C2E0'}),
  ],
};
const below = standing(
  'below',
  solo,
  button('receiveAllButton', 'Mission_ReceiveAll', 384, -204, 260, 58, 25),
  button('passButton', 'BattlePass_0012', 384, -204, 260, 58, 25),
);
const mission = () => ({
  Panel: {},
  children: [
    ...wishes(),
    tab('missionTab', 'Mission_0001', -466),
    tab('achievementTab', 'Mission_0002', -276),
    tab('monthlyTab', 'Mission_Monthly', -86),
    {
      name: 'receivable',
      position: [-196, 236],
      children: [
        {
          name: 'receivableGround',
          Sprite: {atlas: 'Atlas/Home', spriteName: 'badge_number', width: 34, height: 34, depth: 8},
        },
        text('receivableNumber', 0, 0, 17, 30, {depth: 9, effect: 'None'}),
      ],
    },
    rows(414, -27),
    text('empty', -179, -20, 24, 640),
    {
      name: 'side',
      Panel: {depth: 5},
      children: [noteAt(216), button('beginnerButton', 'Mission_0066', 464, 172, 204, 42, 16, '01'), below],
    },
  ],
});

const beginner = () => ({
  Panel: {},
  children: [
    ...wishes(),
    tab('missionTab', 'Mission_0001', -466),
    tab('friendTab', 'OtherFriend_0001', -276),
    text('description', -550, 166, 19, 560, {pivot: 'Left', color: '#FFE3A0'}),
    text('cleared', 192, 166, 19, 170, {pivot: 'Right'}),
    rows(378, -45),
    {name: 'side', Panel: {depth: 5}, children: [noteAt(216)]},
  ],
});

const history = () => ({
  children: [list('list', {x: 0, y: 8, width: 768, height: 380, step: 95, row: row()}), text('empty', 0, 8, 23, 700)],
});

// ---- the daily stamp
const place = () => ({
  name: 'itemOriginal',
  active: false,
  LoginBonusItem: {},
  children: [
    sprite('placeGround', 'white', 0, 0, 128, 138, 2, {color: '#FFF4DC'}),
    sprite('placeInside', 'white', 0, 6, 114, 112, 3, {color: '#E9D5B0'}),
    picture('picture', '', 0, 12, 84, 84, 4),
    text('count', 0, -54, 21, 118, {color: '#5A2A3A', effect: 'None'}),
    {
      name: 'stamp',
      children: [
        picture('stampPicture', 'Missions/stamp', 0, 8, 96, 96, 6, {alpha: 0.9}),
        text('obtained', 0, -54, 17, 118, {depth: 12, color: '#B8343C', effect: 'None'}),
      ],
    },
    {
      name: 'nextMark',
      children: [
        sprite('nextFrame', 'frame_select', 0, 0, 138, 148, 7, {color: '#E8C47A'}),
        sprite('nextPlate', 'pill', 0, 74, 84, 26, 8, {color: '#B8343C'}),
        text('next', 0, 74, 16, 78, {effect: 'None'}),
      ],
    },
  ],
});
const touchPrompt = () => ({
  name: 'touchPrompt',
  position: [0, -290],
  Panel: {depth: 7},
  children: [
    {name: 'touchArea', position: [0, 290], Widget: {width: 2400, height: 1400, depth: 0}, BoxCollider: {}, Button: {}},
    {
      ...fixed('touchText', 'LoginBonus_Tap', 0, 0, 24, 400),
      AlphaTween: {style: 'PingPong', from: 1, to: 0.3, duration: 0.8},
    },
  ],
});
const cover = () => ({
  name: 'coverPanel',
  Panel: {depth: 20},
  children: [
    {
      name: 'cover',
      Sprite: {
        atlas: 'Atlas/Common',
        spriteName: 'white',
        type: 'Sliced',
        width: 2400,
        height: 1400,
        depth: 0,
        color: '#05061A',
        alpha: 0,
      },
    },
  ],
});
const loginBonus = () => ({
  Panel: {},
  children: [
    {name: 'background', Picture: {depth: 0}, Stretch: {style: 'FillKeepingRatio', initialSize: [1280, 720]}},
    {
      name: 'shade',
      Sprite: {
        atlas: 'Atlas/Common',
        spriteName: 'white',
        type: 'Sliced',
        width: 2400,
        height: 1400,
        depth: 1,
        color: '#0A0B2270',
      },
    },
    {
      name: 'heading',
      Panel: {depth: 3},
      children: [
        {
          ...text('title', 0, 222, 30, 420, {color: '#43243A', effect: 'None'}),
          children: [sprite('titlePaper', 'title', 0, -3, 520, 60, 0, {atlas: 'Atlas/Dialogs'})],
        },
        text('period', 0, 178, 18, 700, {color: '#FFE3A0'}),
      ],
    },
    {
      name: 'card',
      Panel: {depth: 2},
      children: [
        nightWindow('cardBoard', 930, 420, 0),
        {name: 'column', position: [0, -12], Grid: {cellWidth: 760, cellHeight: 160, maxPerLine: 1, pivot: 'Center'}},
        {name: 'rowOriginal', active: false, Grid: {cellWidth: 146, cellHeight: 150, maxPerLine: 5, pivot: 'Center'}},
        place(),
      ],
    },
    {
      name: 'nextInfo',
      position: [0, -238],
      Panel: {depth: 6},
      children: [
        sprite('nextGround', 'pill', 0, 0, 1400, 54, 0, {color: '#0B0C26D0'}),
        text('nextText', 0, 0, 25, 800, {color: '#FFE3A0'}),
      ],
    },
    touchPrompt(),
    {name: 'ways', Panel: {depth: 8}, children: [button('skipButton', 'Scenario_0003', 486, 276, 140, 52, 22, '01')]},
    cover(),
  ],
});

export const LAYOUTS = {
  'Ui/layoutParts/AchievementWindow.template': () => row(),
  'Ui/Mission.template': mission,
  'Ui/BeginnerMission.template': beginner,
  'Ui/LoginBonus.template': loginBonus,
  'Ui/layoutParts/Dialog/ItemHistory.template': history,
};
