// What quests and boss rushes add to the result of a battle. Their parts lie within it: its panel is 560 wide, its
// leader stands on the right.
import {gauge, sprite, text} from '../lib/parts.mjs';

const GOLD = '#FFE0A0';
const at = (depth, more = {}) => ({depth, ...more});

const questPoints = () => ({
  QuestSpecialBattleResult: {},
  children: [
    {
      ...sprite('questPointInfo', 'panel', -250, -128, 560, 176, 10),
      children: [
        text('questPointTitle', -256, 56, 21, 230, at(14, {pivot: 'Left', color: GOLD})),
        text('questPointAddLabel', 146, 56, 25, 110, at(14, {pivot: 'Right', color: '#FFC000'})),
        text('questPointLabel', 256, 56, 29, 104, at(14, {pivot: 'Right'})), gauge('questPointGaugeBar', 0, 20, 512),
        text('questPointNext', -256, -14, 18, 380, at(14, {pivot: 'Left'})),
        text('questPointRestLabel', 256, -14, 22, 110, at(14, {pivot: 'Right'})),
        text('winBonusLabel', -256, -54, 17, 512, at(14, {pivot: 'Left', color: '#C8C2E0'}))
      ]
    },
    ...[0, 1, 2, 3].map((i) => ({
                          ...sprite(`line${i}`, 'pill', 326, -150 - i * 42, 440, 36, 16, {color: '#0B0C26D8'}),
                          children: [
                            text(`line${i}Title`, -206, 0, 18, 320, at(17, {pivot: 'Left'})),
                            text(`line${i}Points`, 206, 0, 22, 84, at(17, {pivot: 'Right', color: '#FFC000'}))
                          ]
                        }))
  ]
});

/** A slot's name lies over the lower edge of its card. */
const runsEnd = () => ({
  BossRushTotalResult: {},
  children: [{
    name: 'bossRushCardRoot',
    Panel: {depth: 44, sortingOrder: 12},
    children: [
      {...sprite('bossRushBG', 'white', 0, 0, 100, 100, 0, {color: '#0A0820F4'}), Stretch: {relativeSize: [1.1, 1.1]}},
      {
        name: 'bossrushFinishTitle',
        position: [0, 242],
        Sprite: {spriteName: 'img_your_turn_panel_01', width: 560, height: 111, depth: 12, color: '#FFE7A8'},
        children: [text('titleLabel', 0, 3, 46, 420, at(14))]
      },
      {
        name: 'bossRushWinCountObj',
        position: [0, 140],
        Widget: {width: 10, height: 10, depth: 10},
        children: [
          text('winCaption', -40, 0, 24, 250, at(14, {pivot: 'Right', color: GOLD})),
          text('bossRushWinCountLabel', -28, 2, 42, 70, at(14, {pivot: 'Left'})),
          text('lifeCaption', 140, 0, 24, 110, at(14, {pivot: 'Right', color: GOLD})),
          text('bossRushCurrentLifeLabel', 216, 2, 42, 70, at(14, {pivot: 'Right'})),
          text('bossRushMaxLifeLabel', 220, -3, 24, 90, at(14, {pivot: 'Left', color: '#C8C2E0'}))
        ]
      },
      {
        name: 'bossRushCardGrid',
        position: [0, -60],
        Widget: {width: 10, height: 10, depth: 10},
        Grid: {cellWidth: 184, cellHeight: 260, pivot: 'Center', hideInactive: true},
        children: [
          {...sprite('bossRushEmptyFrameOriginal', 'panel', 0, 0, 134, 176, 20), active: false}, {
            name: 'bossRushCardOriginal',
            active: false,
            children: [text('abilityName', 0, -110, 17, 176, at(91, {height: 48}))]
          }
        ]
      },
      text('tapLabel', 0, -266, 22, 500, at(30, {color: '#C8C2E0'})),
      {name: 'bossRushTouchCollider', Widget: {width: 3000, height: 2000, depth: 200}, BoxCollider: {}, Button: {}}
    ]
  }]
});

export const LAYOUTS = {
  'Prefab/UI/BattleResult/QuestSpecialBattleResultUI.template': questPoints,
  'Prefab/UI/BattleResult/BossRushTotalResultUI.template': runsEnd
};
