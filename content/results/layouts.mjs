// The end of a battle: a stage of paper clouds, the title, the leader, the experience of the class, and buttons to
// continue. Quests and the boss rush have additional parts inside it. Its panel is then 560 wide, with the leader on
// the right.
import {button, gauge, nightWindow, picture, sprite, text} from '../lib/parts.mjs';

import {VICTORY_SIZE} from './lettering.mjs';
import {GRIP, HAND, PEEK} from './medal_leaders.mjs';
import {BOX, PRIZE, SUDS} from './trophy_bath.mjs';

const at = (depth, more = {}) => ({depth, ...more});

const RUST = '#8A3A2C';
/** Written in ink, on light paper. */
const written = (more) => at(14, {color: '#4A1F38', effect: 'None', ...more});

const own = (name, spriteName, x, y, width, height, depth, more) =>
  sprite(name, spriteName, x, y, width, height, depth, {atlas: 'Atlas/Results', type: 'Simple', ...more});
const SHARP = 1.7; // pixels of the leader for each unit
const LEADER = PEEK.map((side) => Math.round(side / SHARP));
/** The leader's hand, from the middle of the picture's foot. */
const HOLD = [(GRIP[0] - PEEK[0] / 2) / SHARP, (PEEK[1] - GRIP[1]) / SHARP];
/** The champion after a defeat or a draw. The leader is behind it and holds its left edge. */
function card() {
  const [size, turn] = [1.5, 4];
  const [c, s] = [Math.cos, Math.sin].map((part) => size * part((turn * Math.PI) / 180));
  const [x, y] = [-99, -67]; // the place on the card that the hand holds
  return {
    name: 'TitleCard',
    position: [HOLD[0] - x * c + y * s, HOLD[1] - x * s - y * c],
    rotation: [0, 0, turn],
    scale: [size, size, size],
    active: false, // until there is one
  };
}
const hand = () => picture('TitleHand', '', ...HOLD, ...HAND.map((side) => Math.round(side / SHARP)), 8);
/** The middle of the leader's foot. */
const STAND = [-146, -212];
const ASIDE = 184; // how much further to the left the leader stands after a victory (result_cards.cpp)
/** After a victory, the leader holds a handle of the trophy. The fox in it holds up the champion. */
function bath() {
  const unit = 720 / 640; // trophy_bath.mjs has smaller units than layouts
  const placed = ([x, y]) => [(x - 640) / unit - STAND[0] + ASIDE, (360 - y) / unit - STAND[1]];
  const sized = (...size) => size.map((side) => Math.round(side / unit));
  const {at: place, turn, size} = PRIZE;
  const [left, top, right, foot] = BOX;
  return {
    name: 'TitleBath',
    active: false,
    children: [
      {
        name: 'TitlePrize',
        position: placed(place),
        rotation: [0, 0, -turn],
        scale: [size / unit, size / unit, size / unit],
        active: false, // until there is a champion
      },
      picture('TitleFox', 'Images/Results/trophy_bath', ...placed([(left + right) / 2, (top + foot) / 2]), ...sized(right - left, foot - top), 6), // prettier-ignore
      ...SUDS.at.map((middle, i) =>
        own(`Suds${i}`, 'suds', ...placed(middle), ...sized(...SUDS.size), 9, i ? {flip: 'Horizontally'} : {}),
      ),
    ],
  };
}
const clouds = () =>
  [
    ['Right', 'None', 1],
    ['Left', 'Horizontally', -1],
  ].map(([pivot, flip, x], i) => own(`Clouds${i}`, 'clouds_win', x, -27, 730, 880, 1, {pivot, flip}));
/** Colour beside the clouds on very wide screens: their outermost tone. */
const skies = () => [-1, 1].map((side, i) => sprite(`Sky${i}`, 'white', side * 1530, -27, 1604, 880, 1));
/** Dark clouds as wide as the screen, and sheets of bright paper. This light moves to the leader. */
const light = () => {
  const paper = (name, file, size, depth, turn) => ({
    ...picture(name, `Gacha/${file}`, 0, -6, size, size, depth),
    RotationTween: {to: [0, 0, turn], duration: 180, style: 'Loop'},
  });
  return {
    name: 'Light',
    position: [0, 46],
    Widget: {width: 10, height: 10, depth: 1},
    children: [
      ...skies(),
      ...clouds(),
      paper('ArcaneOut', 'paper_far', 1060, 4, 360),
      paper('ArcaneIn', 'paper_near', 750, 5, -360),
    ],
  };
};
/** The lower end of the screen. */
const ground = () => ({
  name: 'Ground',
  Widget: {width: 10, height: 10, depth: 1},
  children: ['Horizontally', 'None', 'Horizontally'].map((flip, i) =>
    own(`GroundParts${i}`, i === 1 ? 'cloud_bank' : 'cloud_bank_sides', (i - 1) * 720, 0, 721, 182, 1, {
      pivot: 'Bottom',
      flip,
    }),
  ),
});
export const words = (name, y, fontSize, width, depth, [top, bottom, edge]) =>
  text(name, 0, y, fontSize, width, {
    depth,
    font: 'Serif',
    color: '#FFFFFF',
    gradient: true,
    gradientTop: top,
    gradientBottom: bottom,
    effectColor: edge,
    effectDistance: 2.4,
  });
// Colours of words: their upper and lower end, and their edge.
const PLAIN = ['#FFFFFF', '#FFDC98', '#22123A'];
export const GOLDEN = ['#FFFDF0', '#FFC45E', '#4A0F24'];
const SILVER = ['#FFFFFF', '#BFD2FF', '#131C48'];
/** y: its middle. The ends hang lower than the band. */
const title = (name, ribbon, x, y, width, fontSize, depth, colors, {active = true, ...more} = {}) => ({
  ...own(name, ribbon, x, y, width, Math.round(width * 0.21), depth, more),
  active,
  children: [words(`${name}Label`, Math.round(width * 0.025), fontSize, width * 0.62, depth + 2, colors)],
});
/** Adds the drawn letters that cover the title in some languages (battle_result_ui_controller.cpp). */
const lettered = (ribbon) => ({
  ...ribbon,
  children: [...ribbon.children, {...own('TitleWinLetters', '', 0, 19, ...VICTORY_SIZE, 33), active: false}],
});
/** The filled part has a picture of its own. */
const experience = () => {
  const bar = gauge('ClassGaugeBar', 26, -46, 292, 13, 26, 12);
  const [, fill] = bar.children[0].children;
  Object.assign(fill.Sprite, {atlas: 'Atlas/Results', spriteName: 'experience', height: 36});
  return bar;
};
const classInfo = () => ({
  ...own('ClassInfo', 'certificate', -250, 18, 587, 308, 10),
  children: [
    {
      name: 'ClassInfoParts',
      ClassInfoParts: {labelClassName: 'ClassName', labelCharaName: 'CharaName'},
      children: [text('CharaName', 71, 54, 33, 330, at(14)), text('ClassName', 71, 23, 21, 330, at(14))],
    },
    picture('ClassLvImg', '', -199, 26, 118, 118, 13),
    text('LvCaption', -223, -58, 19, 40, at(14, {text: 'Lv'})),
    text('ClassLvLabel', -184, -57, 32, 52, at(14)),
    text('ClassExpAddLabel', 120, -19, 28, 140, at(14)),
    experience(),
    text('ClassExpNextTitle', -116, -84, 19, 230, written({pivot: 'Left'})),
    text('ClassExpNextLabel', 164, -84, 26, 100, written({pivot: 'Right'})),
  ],
});
const buttonGrid = () => ({
  name: 'ButtonGrid',
  position: [-438, -268],
  active: false,
  Widget: {width: 10, height: 10, depth: 20},
  children: [
    ['Retry', '02'],
    ['Home', '01'],
    ['Mission', '01'],
    ['Report', '01'],
  ].map(([name, look]) => button(`${name}Btn`, '', 0, 0, 184, 76, 24, look)),
});
const result = () => ({
  BattleResultUIController: {},
  children: [
    {
      name: 'MainPanel',
      Panel: {depth: 40, sortingOrder: 8},
      children: [
        {
          name: 'Behind', // effects are between this part and the rest
          Panel: {depth: 39, sortingOrder: 7},
          children: [{...sprite('Bg', 'white', 0, 0, 100, 100, 0), Stretch: {relativeSize: [1.1, 1.1]}}, light()],
        },
        {name: 'Cover', Widget: {width: 2000, height: 900, depth: 0}, BoxCollider: {size: [2000, 900, 0]}},
        {
          name: 'Foot',
          ScreenAnchor: {side: 'Bottom'},
          children: [
            ground(),
            {
              name: 'ClassCharObj',
              position: [312, 291],
              Widget: {width: 510, height: 583, depth: 4},
              children: [
                picture('ClassChar', '', 46, -17, 480, 549, 5),
                {
                  name: 'ClassCard',
                  position: [-176, 22],
                  rotation: [0, 0, 8],
                  scale: [0.56, 0.56, 0.56],
                  active: false,
                },
              ],
            },
            {name: 'LeaderLight', position: [357, 420]},
          ],
        },
        title('ResultTitle', 'result_top_win', -250, 196, 560, 64, 12, PLAIN),
        classInfo(),
        buttonGrid(),
        {
          ...picture('TitleLeader', '', ...STAND, ...LEADER, -150, {pivot: 'Bottom'}),
          children: [
            {
              name: 'TitleCardTurn',
              RotationTween: {from: [0, 0, -0.4], to: [0, 0, 0.4], duration: 4, style: 'PingPong', ease: 'InOutSine'},
              children: [card()],
            },
            bath(),
            hand(),
          ],
        },
        lettered(title('TitleWin', 'result_top_win', 0, -212, 760, 84, 30, GOLDEN, {active: false})),
        title('TitleLose', 'result_top_lose', 0, -212, 760, 76, 30, SILVER, {active: false}),
        title('TitleDraw', 'result_top_lose', 0, -212, 760, 76, 30, SILVER, {active: false, color: '#B8FFD8'}),
        title('TitleMatch', 'result_top_win', 0, 30, 800, 54, 36, GOLDEN),
        sprite('ResultInfo', 'bar', 0, -287, 900, 58, 33), // between the title's band and the edge of a wide window
        {name: 'ResultInfoHolder', position: [0, -287], children: [text('ResultInfoLabel', 0, 0, 28, 840, at(35))]},
        {name: 'AnchorBottom', position: [0, -320]},
        {name: 'NotificationParent'},
      ],
    },
  ],
});

const questPoints = () => ({
  QuestSpecialBattleResult: {},
  children: [
    {
      ...own('questPointInfo', 'sheet', -250, -128, 572, 184, 10, {type: 'Sliced'}),
      children: [
        text('questPointTitle', -250, 54, 21, 230, written({pivot: 'Left', color: RUST})),
        text('questPointAddLabel', 146, 54, 25, 110, at(14, {pivot: 'Right'})),
        text('questPointLabel', 250, 54, 29, 104, written({pivot: 'Right'})),
        gauge('questPointGaugeBar', 0, 20, 500),
        text('questPointNext', -250, -14, 18, 380, written({pivot: 'Left'})),
        text('questPointRestLabel', 250, -14, 22, 110, written({pivot: 'Right'})),
        text('winBonusLabel', -250, -52, 17, 500, written({pivot: 'Left', color: RUST})),
      ],
    },
    {
      name: 'lines', // as high above the ground as the leader, who stands behind them
      ScreenAnchor: {side: 'Bottom'},
      children: [0, 1, 2, 3].map((i) => ({
        ...own(`line${i}`, 'sheet', 318, 174 - i * 44, 450, 48, 16, {type: 'Sliced'}),
        children: [
          text(`line${i}Title`, -206, 2, 18, 320, written({pivot: 'Left', depth: 17})),
          text(`line${i}Points`, 206, 2, 22, 84, written({pivot: 'Right', depth: 17, color: RUST})),
        ],
      })),
    },
  ],
});

/** Other news: a ticket above the title, where it doesn't cover a leader. */
const notice = () => ({
  Panel: {depth: 50},
  ScreenAnchor: {side: 'Top', runOnlyOnce: false},
  NotificatonAnimation: {},
  children: [
    {
      name: 'root',
      position: [-250, -28],
      Panel: {depth: 51, clipping: 'SoftClip', clipSize: [426, 56], clipSoftness: [6, 0]},
      children: [
        own('plate', 'ticket', 0, -1, 420, 46, 0, {type: 'Sliced'}),
        own('seal', 'seal', -180, 1, 42, 42, 2),
        ...[0, 1].map((i) => text(`labels${i}`, 22, 2, 19, 320, {depth: 1, color: '#4A1F38', effect: 'None'})),
      ],
    },
  ],
});

/** A slip of paper with a number on it. */
const slip = (name, x, ...children) => ({...own(name, 'sheet', x, 116, 330, 62, 10, {type: 'Sliced'}), children});
/** Uses the background of its last result. The name of a slot covers the lower edge of its card. */
const runsEnd = () => ({
  BossRushTotalResult: {},
  children: [
    {
      name: 'bossRushCardRoot',
      Panel: {depth: 44, sortingOrder: 12},
      children: [
        {...sprite('bossRushBG', 'white', 0, 0, 100, 100, 0), Stretch: {relativeSize: [1.1, 1.1]}},
        ...clouds(),
        {name: 'Foot', ScreenAnchor: {side: 'Bottom'}, children: [ground(), text('tapLabel', 0, 42, 22, 500, at(30))]},
        {...nightWindow('board', 1020, 330, 4, false), position: [0, -92]},
        title('bossrushFinishTitle', 'result_top_win', 0, 226, 720, 50, 12, PLAIN),
        {
          name: 'bossRushWinCountObj',
          Widget: {width: 10, height: 10, depth: 10},
          children: [
            slip(
              'wins',
              -176,
              text('winCaption', -142, 2, 21, 220, written({pivot: 'Left'})),
              text('bossRushWinCountLabel', 142, 3, 32, 60, written({pivot: 'Right', color: RUST})),
            ),
            slip(
              'life',
              176,
              text('lifeCaption', -142, 2, 21, 160, written({pivot: 'Left'})),
              text('bossRushCurrentLifeLabel', 98, 3, 32, 70, written({pivot: 'Right', color: RUST})),
              text('bossRushMaxLifeLabel', 102, 0, 21, 54, written({pivot: 'Left'})),
            ),
          ],
        },
        {
          name: 'bossRushCardGrid',
          position: [0, -60],
          Widget: {width: 10, height: 10, depth: 10},
          Grid: {cellWidth: 184, cellHeight: 260, pivot: 'Center', hideInactive: true},
          children: [
            {...sprite('bossRushEmptyFrameOriginal', 'panel', 0, 0, 134, 176, 20), active: false},
            {
              name: 'bossRushCardOriginal',
              active: false,
              children: [text('abilityName', 0, -110, 17, 176, at(91, {height: 48}))],
            },
          ],
        },
        {name: 'bossRushTouchCollider', Widget: {width: 3000, height: 2000, depth: 200}, BoxCollider: {}, Button: {}},
      ],
    },
  ],
});

export const LAYOUTS = {
  'Prefab/UI/BattleResult/BattleResultUI.template': result,
  'Prefab/UI/BattleResult/ResultNotice.template': notice,
  'Prefab/UI/BattleResult/QuestSpecialBattleResultUI.template': questPoints,
  'Prefab/UI/BattleResult/BossRushTotalResultUI.template': runsEnd,
};
