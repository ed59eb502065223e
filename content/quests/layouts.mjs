// The list of quests and the lobby of the boss rush: wooden boards under lanterns, with notes of paper.
import {button, fixed, gauge, picture, sprite, standing, text} from '../lib/parts.mjs';
import {listInDialog, row} from '../missions/row.mjs';

const left = {pivot: 'Left', alignment: 'Left'};
const GOLD = '#FFE3A0';
const PALE = '#E6D3C0';
const GREEN = '#B4E8A0';
const own = (name, spriteName, ...rest) => {
  const made = sprite(name, spriteName, ...rest);
  made.Sprite.atlas = 'Atlas/Quest';
  return made;
};
const ground = {name: 'ground', Picture: {depth: 0}, Stretch: {style: 'FillKeepingRatio', initialSize: [1280, 720]}};
const frame = (name, width, height, depth) => ({
  ...sprite(name, 'frame_select', 0, 0, width, height, depth, {color: '#FFD98A'}),
  AlphaTween: {from: 0.5, to: 1, duration: 0.7, style: 'PingPong'},
});

// ---- the list of quests
const WIDTH = 548;
const HEIGHT = 100;
const STEP = 106;
/** An entry. more: parts that only this kind has; they can be grayed out. clearAt: where it says that all is done. */
const entry = (component, more = [], clearAt = -258) => ({
  active: false,
  Widget: {width: WIDTH, height: HEIGHT, depth: 1},
  BoxCollider: {},
  DragScrollView: {},
  Button: {pressedScale: 0.98},
  [component]: {},
  ColorTableChoice: {table: 'QuestButton'},
  children: [
    {
      name: 'inside',
      children: [
        sprite('plateGround', 'panel', 0, 0, WIDTH, HEIGHT, 2),
        picture('texture', '', 0, 0, WIDTH - 10, HEIGHT - 10, 3),
        text('nameLabel', -258, 24, 26, 340, {...left, depth: 6}),
        text('kindLabel', -258, -3, 17, 200, {...left, depth: 6, color: PALE}),
        text('statusLabel', -258, -26, 18, 320, {...left, depth: 6, color: GOLD}),
        text('clearLabel', clearAt, -26, 20, 130, {...left, depth: 6, color: GREEN}),
        text('noticeLabel', 258, 28, 16, 220, {pivot: 'Right', alignment: 'Right', depth: 6, color: GOLD}),
        ...more,
      ],
    },
    frame('selectSprite', WIDTH + 4, HEIGHT + 4, 8),
  ],
});
const opponent = () =>
  entry(
    'QuestClassSelectionButton',
    [
      text('extraLabel', 258, 28, 17, 250, {pivot: 'Right', alignment: 'Right', depth: 6, color: GOLD}),
      {name: 'starTable', position: [-152, -28], Grid: {cellWidth: 26, cellHeight: 26, pivot: 'Left'}},
      {...own('starOriginal', 'achievement_star_01', 0, 0, 24, 24, 6, {type: 'Simple'}), active: false},
      {
        name: 'bonusRoot',
        position: [0, -30],
        children: [
          sprite('bonusGround', 'pill', 168, 0, 180, 32, 5, {color: '#0B0C26C8'}),
          fixed('bonusLabel', 'Quest_0029', 148, 0, 15, 96, {
            pivot: 'Right',
            alignment: 'Right',
            depth: 6,
            color: GOLD,
          }),
          {name: 'bonuses', position: [168, 0], Grid: {cellWidth: 30, cellHeight: 30, pivot: 'Left'}},
          {...sprite('bonusOriginal', 'icon_class_color_01', 0, 0, 27, 27, 6, {type: 'Simple'}), active: false},
        ],
      },
      {...own('winBonus', 'point_up_04', 246, 26, 30, 30, 7, {type: 'Simple'}), active: false},
    ],
    -166,
  );
const named = (name, layout) => ({name, ...layout});
const wayOn = standing(
  'wayOn',
  {
    ...sprite('decisionButtonEffect', 'glow', 300, -198, 420, 170, 6, {type: 'Simple', color: '#FFB347'}),
    AlphaTween: {from: 0.25, to: 0.7, duration: 1.1, style: 'PingPong'},
  },
  button('decideButton', 'Quest_0022', 300, -198, 320, 78, 29),
);
const winBonus = () => ({
  name: 'winBonusRoot',
  position: [98, -112],
  children: [
    sprite('winBonusGround', 'panel', 0, 0, 172, 76, 2),
    own('winBonusCountSprite', 'point_up_01', -58, 0, 44, 44, 4, {type: 'Simple'}),
    fixed('winBonusTitle', 'Quest_WinBonus', 24, 17, 15, 108, {color: PALE}),
    text('winBonusCountLabel', 24, -13, 21, 108, {color: GOLD}),
    {
      name: 'winBonusAfterRoot',
      children: [
        sprite('winBonusDone', 'pill', 24, -13, 108, 30, 5, {color: '#3A2028'}),
        fixed('winBonusDoneLabel', 'Quest_WinBonusDone', 24, -13, 17, 104, {depth: 14, color: GREEN}),
      ],
    },
  ],
});
const page = () => ({
  Panel: {},
  children: [
    ground,
    standing('foot', picture('selectCharaTexture', '', 275, 15, 444, 556, 2)),
    {
      name: 'plateView',
      position: [-272, -10],
      Panel: {
        depth: 3,
        sortingOrder: 2,
        clipping: 'SoftClip',
        clipCenter: [0, 0],
        clipSize: [WIDTH + 16, 446],
        clipSoftness: [0, 8],
      },
      ScrollView: {movement: 'Vertical', contentPivot: 'Top', disableDragIfFits: true},
      children: [
        {name: 'plates', position: [0, 168], Grid: {cellWidth: WIDTH, cellHeight: STEP, maxPerLine: 1, pivot: 'Top'}},
        named('questRow', opponent()),
        named('puzzleRow', entry('QuestPuzzleSelectionButton')),
        named('eventStoryRow', entry('QuestEventStorySelectionButton')),
        named('bossRushRow', entry('QuestEventBossRushButton')),
      ],
    },
    {
      name: 'front',
      Panel: {depth: 8, sortingOrder: 2},
      children: [
        sprite('periodGround', 'pill', 300, 222, 470, 34, 1, {color: '#2A1620C8'}),
        text('periodLabel', 300, 222, 17, 450, {color: GOLD}),
        ...[
          ['pointConfirmButton', 'Quest_Points'],
          ['questConfirmButton', 'Quest_0005'],
          ['questBonusDetailButton', 'Quest_Detail'],
        ].map(([name, id], i) => button(name, id, 478, 168 - i * 60, 150, 52, 20, '01')),
        {
          name: 'rewardRecieveNumber',
          position: [544, 190],
          children: [
            {
              name: 'numberGround',
              Sprite: {atlas: 'Atlas/Home', spriteName: 'badge_number', width: 34, height: 34, depth: 12},
            },
            {
              ...text('rewardRecieveNumberLabel', 0, 0, 16, 30, {depth: 13, effect: 'None'}),
              ColorOverwrite: {change: 'No'},
            },
          ],
        },
        winBonus(),
        wayOn,
      ],
    },
  ],
});

/** The titles of rewards keep their colour, while other texts get the colour of quests. */
const rewardRow = ({children, ...more}) => ({
  ...more,
  children: children.map((one) =>
    one.name === 'labelAchievementTitle' ? {...one, ColorOverwrite: {change: 'No'}} : one,
  ),
});
const points = () => ({
  children: [
    text('pointTitleLabel', 0, 158, 17, 700, {color: PALE}),
    text('pointLabel', -120, 126, 22, 400, {color: GOLD}),
    {...fixed('pointCompletedLabel', 'Quest_0009', -120, 126, 22, 400, {color: GREEN}), active: false},
    gauge('pointAmountGauge', -120, 100, 440, 4, 14),
    button('receiveButton', 'Quest_ReceiveAll', 262, 114, 200, 54, 20),
    listInDialog('rewards', {x: 0, y: -54, width: 772, height: 266, step: 88, row: rewardRow(row(752, 82))}),
  ],
});
const line = (name, more = []) => ({
  name,
  active: false,
  children: [
    {...sprite('lineGround', 'panel', 0, 0, 740, 42, 2), BoxCollider: {}, DragScrollView: {}},
    text('name', -352, 0, 20, 330, {...left, depth: 5}),
    text('points', 352, 0, 19, 110, {pivot: 'Right', alignment: 'Right', depth: 5, color: GOLD}),
    fixed('clear', 'Quest_Clear', 188, 0, 18, 96, {depth: 5, color: GREEN}),
    ...more,
  ],
});
const missionTitle = {
  name: 'questItemTitleOriginal',
  active: false,
  children: [
    text('name', -362, -4, 24, 520, {...left, depth: 5}),
    text('points', 362, -4, 21, 190, {pivot: 'Right', alignment: 'Right', depth: 5, color: GOLD}),
    sprite('titleLine', 'line', 0, -24, 740, 3, 3, {type: 'Simple', alpha: 0.6}),
  ],
};
const missions = () => ({
  children: [
    missionTitle,
    line('questItemOriginal'),
    line('questGaugeItemOriginal', [
      gauge('gauge', 54, -6, 120, 4, 10),
      text('gaugeLabel', 54, 10, 14, 110, {depth: 6}),
    ]),
  ],
});

// ---- the boss rush
const skillText = (x, y, width, height, fontSize = 20) => ({
  name: 'skill',
  position: [x, y],
  SpecialSkillText: {},
  children: [
    text('skillText', 0, 0, fontSize, width, {height, depth: 6, overflow: 'ShrinkContent'}),
    {name: 'skillTouch', Widget: {width, height, depth: 7}, BoxCollider: {}},
  ],
});
const small = (name, id, x, y) => button(name, id, x, y, 136, 50, 19, '01');
const lobby = () => ({
  Panel: {},
  children: [
    ground,
    {
      name: 'lobby',
      Panel: {depth: 5, sortingOrder: 2},
      children: [
        standing('foot', picture('leader', '', 392, -10, 444, 556, 3)),
        {
          name: 'run',
          children: [
            sprite('runGround', 'panel', -226, -6, 660, 462, 1),
            text('winCount', -540, 196, 26, 240, {...left, color: GOLD}),
            text('nextBattle', 88, 196, 21, 300, {pivot: 'Right', alignment: 'Right', color: PALE}),
            {name: 'orbs', position: [-226, 98], scale: [0.95, 0.95, 1], template: 'UI/layoutParts/BattleChart'},
            sprite('runLine', 'line', -226, 14, 620, 2, 3, {type: 'Simple', alpha: 0.5}),
            {
              ...sprite('bossPanel', 'panel', -390, -112, 312, 220, 3),
              BoxCollider: {},
              Button: {pressedScale: 0.98},
              children: [
                picture('bossPicture', '', -78, 0, 148, 185, 4),
                text('bossName', 70, 64, 18, 150, {height: 54, depth: 6}),
                {...sprite('bossClass', 'icon_class_color_01', 26, 12, 34, 34, 6, {type: 'Simple'})},
                own('bossHeart', 'heart', 66, 12, 34, 34, 6, {type: 'Simple'}),
                text('bossLife', 108, 11, 27, 50, {depth: 7}),
                fixed('bossMore', 'BossRush_Skill', 70, -58, 17, 140, {height: 50, depth: 6, color: GOLD}),
              ],
            },
            own('lifeHeart', 'heart', -196, -48, 44, 44, 5, {type: 'Simple'}),
            text('life', -168, -48, 28, 44, {...left, color: GOLD}),
            text('maxLife', -122, -50, 21, 60, {...left, color: PALE}),
            button('abilityButton', 'BossRush_0022', -114, -112, 200, 54, 20, '01'),
            button('deck', 'Arena_0009', -114, -176, 200, 54, 20, '01'),
            {name: 'box', position: [46, -100], scale: [0.84, 0.84, 1], template: 'UI/layoutParts/TreasureBox'},
            text('boxNote', 44, -176, 16, 124, {height: 44, color: GOLD}),
            {
              name: 'rewardPreview',
              position: [50, -100],
              Widget: {width: 120, height: 130, depth: 14},
              BoxCollider: {},
              Button: {pressedScale: 0.97},
            },
          ],
        },
        small('detail', 'Quest_Detail', 206, 222),
        small('stage', 'RoomBattle_Stage', 348, 222),
        small('retire', 'Common_0051', 490, 222),
        standing('wayOn', button('battleButton', '', 392, -198, 320, 78, 28)),
      ],
    },
  ],
});
const abilityRow = {
  name: 'abilityOriginal',
  active: false,
  children: [
    sprite('abilityGround', 'panel', 0, 0, 330, 420, 2),
    {name: 'abilityCard', position: [0, 92]},
    text('abilityName', 0, -36, 21, 306, {depth: 6}),
    skillText(0, -98, 300, 88, 18),
    button('select', 'BossRush_Choose', 0, -172, 220, 56, 22),
  ],
};
const abilitySelect = () => ({
  Panel: {depth: 12, sortingOrder: 2},
  children: [
    fixed('abilityTitle', 'BossRush_0010', -100, 226, 25, 560, {color: GOLD}),
    {name: 'abilityCards', CardImageHelpder: {}},
    own('abilityHeart', 'heart', 150, 226, 34, 34, 5, {type: 'Simple'}),
    text('abilityLife', 170, 225, 22, 110, {...left}),
    small('abilityListButton', 'BossRush_0022', 348, 226),
    small('abilityDeckButton', 'Arena_0009', 490, 226),
    {name: 'abilities', position: [0, -14], Grid: {cellWidth: 348, cellHeight: 420, pivot: 'Center'}},
    abilityRow,
  ],
});
const bossDetail = () => ({
  children: [
    picture('bossPicture', '', -250, 0, 240, 300, 3),
    {...sprite('bossClass', 'icon_class_color_01', -92, 116, 42, 42, 5, {type: 'Simple'})},
    text('bossName', -62, 116, 28, 380, {...left, depth: 5}),
    own('bossHeart', 'heart', -90, 66, 38, 38, 5, {type: 'Simple'}),
    text('bossLife', -62, 65, 28, 90, {...left, depth: 5}),
    sprite('skillGround', 'panel', 130, -62, 480, 180, 2),
    skillText(130, -62, 440, 150, 22),
  ],
});
const slot = (name, more) => ({...sprite(name, 'panel', 0, 0, 104, 136, 2), active: false, ...more});
const abilityDetail = () => ({
  children: [
    {name: 'cardLoader', CardImageHelpder: {}},
    {name: 'slots', position: [-170, 6], Grid: {cellWidth: 112, cellHeight: 146, maxPerLine: 3, pivot: 'Center'}},
    slot('slotOriginal', {BoxCollider: {}, Button: {pressedScale: 0.95}}),
    slot('emptyOriginal'),
    frame('selectCursor', 112, 144, 20),
    {name: 'selectCardRoot', position: [214, 72]},
    text('abilityName', 214, -34, 22, 360, {depth: 5}),
    sprite('skillGround', 'panel', 214, -98, 380, 88, 2),
    skillText(214, -98, 356, 80, 18),
  ],
});

export const LAYOUTS = {
  'Ui/QuestSelectionPage.template': page,
  'Ui/Quests/Points.template': points,
  'Ui/Quests/Missions.template': missions,
  'Ui/BossRushLobby.template': lobby,
  'Ui/BossRush/AbilitySelect.template': abilitySelect,
  'Ui/layoutParts/BossRush/BossRushBossDetailDialog.template': bossDetail,
  'Ui/layoutParts/BossRush/BossRushLobbyAbilityDetailDialog.template': abilityDetail,
};
