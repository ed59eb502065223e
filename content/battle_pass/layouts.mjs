// The battle pass: the season at the top, the row of rewards below, and the dialogs for buying the premium pass.
import {button, fixed, gauge, nightWindow, picture, sprite, text, windowTitle} from '../lib/parts.mjs';
import {listInDialog} from '../missions/row.mjs';

const own = (name, spriteName, x, y, width, height, depth, more) =>
  sprite(name, spriteName, x, y, width, height, depth, {atlas: 'Atlas/BattlePass', ...more});
const icon = (name, spriteName, x, y, size, depth) => own(name, spriteName, x, y, size, size, depth, {type: 'Simple'});
const LEFT = {pivot: 'Left'};
const RIGHT = {pivot: 'Right'};
const SOFT = {color: '#C8C2E0'};
const GOLD = {color: '#FFE3A0'};

// ---- a level's reward: 132 wide, with the level above it in the upper row
const WIDTH = 138;
const HEIGHT = 144;
const cell = (isPremium) => ({
  name: 'rewardItem',
  active: false,
  BattlePassRewardItem: {},
  children: [
    ...(isPremium
      ? []
      : [
          sprite('line', 'white', WIDTH / 2, 89, WIDTH - 56, 3, 1, {color: '#E8C47A90'}),
          own('levelGround', 'pass_free', 0, 89, 60, 32, 2),
          own('levelReached', 'pass_premium', 0, 89, 60, 32, 3),
          text('level', 0, 90, 19, 48, {...GOLD, depth: 4}),
        ]),
    {
      name: 'reward',
      children: [
        own('ground', isPremium ? 'pass_premium' : 'pass_free', 0, 0, 132, HEIGHT, 1),
        {name: 'card', position: [0, 10], scale: [0.42, 0.42, 1]},
        picture('thumbnail', '', 0, 12, 76, 76, 4),
        picture('sleeve', '', 0, 12, 74, 98, 4),
        picture('emblem', '', 0, 12, 86, 86, 4),
        text('count', 0, -56, 19, 118, {depth: 21}),
        {
          name: 'obtained',
          children: [
            icon('check', 'pass_done', 50, 56, 34, 22),
            sprite('obtainedBand', 'pill', 0, -32, 124, 24, 20, {color: '#0B0C26C8'}),
            text('obtainedLabel', 0, -32, 17, 114, {color: '#9CF0B8', effect: 'None', depth: 21}),
          ],
        },
        ...(isPremium ? [icon('lock', 'pass_lock', 50, 54, 32, 22)] : []),
      ],
    },
  ],
});
const row = (name, y, isPremium) => ({
  name,
  position: [0, y],
  BattlePassUnitData: {},
  children: [{name: 'rewards', Grid: {cellWidth: WIDTH, cellHeight: HEIGHT, pivot: 'Center'}}, cell(isPremium)],
});
const side = (name, y, id, sign, plate) => ({
  name,
  position: [-520, y],
  children: [
    own(`${name}Ground`, plate, 0, 0, 88, HEIGHT, 1),
    icon(`${name}Sign`, sign, 0, 18, 62, 2),
    fixed(`${name}Title`, id, 0, -40, 17, 74, {...GOLD, depth: 3}),
  ],
});
const turn = (name, x, scale) => ({
  ...sprite(name, 'arrow', x, -29, 46, 46, 8, {type: 'Simple'}),
  scale: [scale, 1, 1],
  BoxCollider: {size: [60, 220]},
  Button: {pressedScale: 0.9},
});

const sides = () => ({
  name: 'sides',
  Panel: {depth: 12},
  children: [
    sprite('sidesGround', 'pill', -520, 136, 96, 34, 1, {color: '#0B0C26C0'}),
    text('pageHeadline', -522, 136, 16, 44, {...SOFT, ...RIGHT, effect: 'None'}),
    text('pageNumber', -518, 136, 17, 42, {...LEFT, effect: 'None'}),
    side('freeSide', 47, 'BattlePass_Free', 'icon_battlepass_normal', 'pass_free'),
    side('premiumSide', -105, 'BattlePass_Premium', 'icon_battlepass_premium', 'pass_premium'),
    {...turn('prevButton', -520, 1), children: [sprite('prevGround', 'pill', 0, -2, 46, 34, 7, {color: '#0B0C26'})]},
    turn('nextButton', 528, -1),
  ],
});
const screen = () => ({
  Panel: {},
  children: [
    {...picture('poster', '', 0, 213, 1138, 214, 0), Stretch: {style: 'Horizontal'}},
    {...picture('ground', 'BattlePass/road', 0, -107, 1138, 428, 0), Stretch: {style: 'Horizontal'}},
    {...sprite('shore', 'white', 0, 106, 1138, 3, 1, {color: '#E8C47A'}), Stretch: {style: 'Horizontal'}},
    {
      name: 'header',
      position: [-250, 182],
      Panel: {depth: 4},
      BattlePassHeader: {},
      children: [
        sprite('headerGround', 'panel', 0, 0, 600, 128, 1),
        icon('passIcon', 'icon_battlepass_normal', -246, 12, 92, 2),
        text('seasonName', -186, 42, 25, 290, {...LEFT, ...GOLD}),
        text('seasonTime', 284, 43, 19, 180, RIGHT),
        text('level', -246, -42, 23, 90, {depth: 11}),
        gauge('levelGauge', 48, 10, 468, 3),
        text('nextLevelTitle', -186, -18, 18, 200, {...LEFT, ...SOFT}),
        text('nextLevelPoint', 24, -18, 20, 60, {...LEFT}),
        fixed('weeklyTitle', 'BattlePass_0017', -186, -44, 18, 200, {...LEFT, ...SOFT}),
        text('weeklyPoint', 24, -44, 20, 108, LEFT),
        button('missionButton', 'BattlePass_Missions', 214, -32, 150, 50, 20, '01'),
      ],
    },
    {
      name: 'sale',
      position: [448, 148],
      Panel: {depth: 4},
      children: [button('premiumButton', 'BattlePass_Buy', 0, 0, 220, 62, 23, '03')],
    },
    {
      name: 'contents',
      position: [0, -64],
      BattlePassContents: {},
      children: [
        {name: 'dragArea', position: [0, 0], Widget: {width: 1138, height: 336, depth: 0}, BoxCollider: {}},
        {
          name: 'pagePlace',
          position: [14, 0],
          children: [
            {name: 'pageView', Panel: {depth: 5}, children: [row('free', 47, false), row('premium', -105, true)]},
          ],
        },
        sides(),
      ],
    },
    {name: 'cardPool', BattlePassCardPool: {}},
  ],
});

// ---- buying
const product = () => ({
  name: 'productOrigin',
  active: false,
  BattlePassPurchaseProductView: {},
  children: [
    sprite('productGround', 'panel', 0, 0, 700, 300, 1),
    {...picture('productPoster', '', 0, 28, 676, 228, 2), BoxCollider: {}, Button: {pressedScale: 0.99}},
    text('productName', -330, -116, 25, 300, {...LEFT, ...GOLD}),
    sprite('priceIcon', 'icon_crystal', 62, -116, 34, 34, 4, {type: 'Simple'}),
    text('price', 86, -116, 26, 80, LEFT),
    button('buyButton', 'Shop_0095', 248, -116, 170, 54, 22, '03'),
  ],
});
const purchase = () => ({
  children: [
    text('description', 0, 176, 21, 800, {height: 64}),
    {name: 'products', position: [0, -10], Grid: {cellWidth: 720, cellHeight: 310, maxPerLine: 1, pivot: 'Center'}},
    product(),
    {...fixed('noProduct', 'BattlePass_None', 0, 0, 24, 700), active: false},
    fixed('haveTitle', 'BattlePass_Have', -10, -186, 20, 300, {...SOFT, ...RIGHT}),
    sprite('haveIcon', 'icon_crystal', 16, -186, 30, 30, 4, {type: 'Simple'}),
    text('haveCrystal', 38, -186, 22, 120, LEFT),
  ],
});
const detail = () => ({
  children: [
    picture('detailPoster', '', 0, 44, 620, 237, 2),
    text('detailDescription', 0, -112, 21, 620, {height: 66}),
  ],
});

// ---- what the premium pass would have brought so far
const appealItem = () => ({
  name: 'itemOrigin',
  BattlePassAppealRewardItem: {},
  children: [
    own('itemGround', 'pass_premium', 0, 0, 132, 128, 1),
    {name: 'card', position: [0, 10], scale: [0.38, 0.38, 1]},
    picture('thumbnail', '', 0, 12, 70, 70, 4),
    picture('sleeve', '', 0, 12, 66, 88, 4),
    picture('emblem', '', 0, 12, 78, 78, 4),
    text('count', 0, -48, 19, 118, {depth: 21}),
  ],
});
const appeal = () => ({
  children: [
    picture('appealPoster', '', 0, 134, 620, 135, 2),
    text('appealDescription', 70, 134, 22, 460, {height: 70, depth: 5}),
    listInDialog('rewards', {
      x: 0,
      y: -56,
      width: 620,
      height: 232,
      step: 116,
      row: {
        children: [
          {name: 'items', scale: [0.86, 0.86, 1], Grid: {cellWidth: 166, cellHeight: 130, pivot: 'Center'}},
          {...appealItem(), active: false},
        ],
      },
      more: {BattlePassAppealItemPlate: {}},
    }),
    {name: 'appealPool', BattlePassCardPool: {}},
  ],
});

// ---- after a battle
const source = (name) => ({
  name,
  children: [
    text(`${name}Title`, -237, 0, 24, 320, {...LEFT, depth: 12}),
    text(`${name}Point`, 237, 0, 28, 120, {...RIGHT, ...GOLD, depth: 12}),
  ],
});
/** Sparks that fly from the gauge's head while it fills. */
const withSparks = (bar) => ({
  ...bar,
  children: [
    ...bar.children,
    {
      name: 'gaugeSparks',
      active: false,
      ParticleSystem: {
        loop: true,
        duration: 1,
        burst: 0,
        emissionRate: 40,
        startLifetime: 0.5,
        startSize: 18,
        startSpeed: 90,
        radius: 8,
        sortingOrder: 13,
        endSize: 0.2,
      },
    },
  ],
});
const result = () => ({
  Panel: {depth: 60, sortingOrder: 12},
  children: [
    {...sprite('resultShade', 'white', 0, 0, 3000, 2000, 0, {color: '#060718B0'})},
    {
      name: 'touchArea',
      Widget: {width: 3000, height: 2000, depth: 1},
      BoxCollider: {size: [3000, 2000, 0]},
      Button: {},
    },
    nightWindow('resultGround', 760, 500, 2),
    ...windowTitle('resultTitle', 'BattlePass_0012', 231, 320),
    sprite('guest', 'guest_bear', -282, -164, 180, 136, 3, {atlas: 'Atlas/Dialogs', type: 'Simple'}),
    {
      name: 'sources',
      position: [77, 152],
      Grid: {cellWidth: 480, cellHeight: 46, maxPerLine: 1, pivot: 'Top'},
      children: ['battle', 'daily', 'mission'].map(source),
    },
    {
      name: 'gauge',
      position: [0, -16],
      BattlePassGuage: {},
      children: [
        icon('resultIcon', 'icon_battlepass_normal', -262, 130, 150, 3),
        fixed('resultLevelTitle', 'BattlePass_Level', -262, 44, 19, 140, {...SOFT, depth: 12}),
        text('resultLevel', -262, 8, 44, 140, {depth: 12}),
        withSparks(gauge('resultGauge', 74, 0, 480, 3)),
        text('resultNextTitle', -160, -34, 20, 260, {...LEFT, ...SOFT, depth: 12}),
        text('resultNextPoint', 314, -34, 24, 130, {...RIGHT, depth: 12}),
      ],
    },
    text('weeklyTitle', -160, -80, 20, 260, {...LEFT, ...SOFT, depth: 12}),
    text('weeklyPoint', 314, -80, 22, 170, {...RIGHT, depth: 12}),
    fixed('tapLabel', 'BattlePass_Tap', 0, -280, 22, 600, {depth: 12}),
  ],
});

export const LAYOUTS = {
  'Ui/BattlePass.template': screen,
  'Ui/layoutParts/BattlePass/DialogBattlePassPurchase.template': purchase,
  'Ui/layoutParts/BattlePass/DialogBattlePassProductDetail.template': detail,
  'Ui/layoutParts/BattlePass/BattlePassAppealDialog.template': appeal,
  'Prefab/UI/BattleResult/BattlePassResultPanel.template': result,
};
