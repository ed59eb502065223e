// The bingo screen, the animation of its draws, and its dialogs.
import {readFileSync} from 'node:fs';

import {button, fixed, picture, sprite, text} from '../lib/parts.mjs';
import {row} from '../missions/row.mjs';

import {FIGURE} from './pictures.mjs';

const left = {pivot: 'Left', alignment: 'Left'};
const GOLD = '#FFE3A0';
const PALE = '#E6D3C0';
const NIGHT = '#060A1C';
const own = (name, spriteName, ...rest) => {
  const made = sprite(name, spriteName, ...rest);
  made.Sprite.atlas = 'Atlas/Bingo';
  return made;
};
const simple = {type: 'Simple'};
const everywhere = (name, depth, more = {}) => ({
  name,
  Widget: {width: 3000, height: 2000, depth},
  BoxCollider: {size: [3000, 2000, 0]},
  ...more,
});
const shade = (name, depth, alpha) => sprite(name, 'white', 0, 0, 3000, 2000, depth, {color: `${NIGHT}${alpha}`});

// ---- the sheet
const square = {
  name: 'square',
  active: false,
  BingoSheetBlock: {},
  children: [
    own('base', 'bingo_square', 0, 0, 90, 90, 1, simple),
    {
      name: 'number',
      children: [
        own('leftDigit', 'bingo_square_0', 0, 0, 35, 51, 2, simple),
        own('rightDigit', 'bingo_square_0', 0, 0, 35, 51, 2, simple),
      ],
    },
    {
      name: 'treasureBox',
      position: [24, -24],
      Sprite: {atlas: 'Atlas/Arena', spriteName: 'box_2pick_00_close', width: 44, height: 44, depth: 3},
    },
    picture('stamp', '', 0, 0, 84, 84, 4),
    sprite('light', 'white', 0, 0, 82, 82, 5, {color: '#FFF3B0'}),
  ],
};

/** Rows for a narrow list, without gauge and button. */
const PLACES = {
  achievementIconTexture: {position: [-134, 0], Picture: {width: 50, height: 50}},
  labelAchievementTitle: {position: [-102, 14], Label: {fontSize: 20}},
  labelAchievementData: {position: [-102, -14], Label: {fontSize: 16, width: 186}},
  alreadyReceived: {position: [126, 14], Label: {fontSize: 15, width: 76}},
};
function narrow(width, height) {
  const made = row(width, height);
  return {
    ...made,
    children: made.children.map((part) => {
      const {position, ...parts} = PLACES[part.name] ?? {};
      return {
        ...part,
        ...(position && {position}),
        ...Object.fromEntries(Object.entries(parts).map(([kind, fields]) => [kind, {...part[kind], ...fields}])),
      };
    }),
  };
}
const rows = (name, {x, y, width, height, step, plate, grid, view, depth = 1}) => [
  {
    name: view,
    position: [x, y],
    Panel: {
      depth,
      sortingOrder: 2,
      clipping: 'SoftClip',
      clipCenter: [0, 0],
      clipSize: [width, height],
      clipSoftness: [0, 6],
    },
    ScrollView: {movement: 'Vertical', contentPivot: 'Top', disableDragIfFits: true, verticalScrollBar: `${name}Bar`},
    children: [
      {
        name: grid,
        position: [0, (height - step) / 2 - 2],
        Grid: {cellWidth: width, cellHeight: step, maxPerLine: 1, pivot: 'Top'},
      },
    ],
  },
  {
    name: `${name}Bar`,
    position: [x + width / 2 + 2, y],
    Panel: {depth: depth + 1, sortingOrder: 2},
    Widget: {width: 7, height: height - 12, depth: 8},
    ScrollBar: {direction: 'TopToBottom', background: `${name}Track`, foreground: `${name}Thumb`},
    children: [
      sprite(`${name}Track`, 'pill', 0, 0, 7, height - 12, 7, {color: '#0A0B1E', alpha: 0.6}),
      sprite(`${name}Thumb`, 'pill', 0, 0, 7, height - 12, 8, {color: '#E8C47A'}),
    ],
  },
  {name, active: false, AchievementWindowBase: {}, ...plate},
];

const page = () => ({
  comment: 'A bingo: its sheet, tickets, and what lines bring.',
  Panel: {},
  children: [
    {
      name: 'ground',
      Picture: {mainTexture: 'Bingo/ground', depth: 0},
      Stretch: {style: 'FillKeepingRatio', initialSize: [1280, 720]},
    },
    picture('character', '', -392, 8, 352, 440, 2),
    picture('sheet', '', -12, -20, 424, 424, 3),
    {
      name: 'sheetPlace',
      position: [-12, -20],
      scale: [1.2, 1.2, 1],
      Panel: {depth: 3},
      children: [{name: 'sheetGrid', Grid: {pivot: 'Center'}}, square],
    },
    {
      name: 'front',
      Panel: {depth: 8, sortingOrder: 2},
      children: [
        sprite('sheetGround', 'pill', -12, 216, 400, 32, 1, {color: '#2A1620C8'}),
        text('sheetLabel', -12, 216, 18, 380, {color: GOLD}),
        sprite('periodGround', 'pill', 380, 222, 352, 44, 1, {color: '#2A1620C8'}),
        text('periodLabel', 380, 222, 15, 338, {height: 40, color: GOLD}),
        sprite('ticketGround', 'panel', -392, -182, 330, 108, 1),
        picture('ticketPicture', 'Bingo/ticket', -520, -152, 48, 48, 3),
        fixed('ticketName', 'Bingo_Tickets', -488, -152, 19, 130, {...left, color: PALE}),
        text('ticketLabel', -244, -152, 27, 110, {pivot: 'Right', alignment: 'Right', color: GOLD}),
        {
          ...sprite('buyButtonEffect', 'glow', -392, -202, 380, 120, 2, {...simple, color: '#FFB347'}),
          AlphaTween: {from: 0.2, to: 0.7, duration: 1, style: 'PingPong'},
        },
        button('buyButton', 'Bingo_Draw', -392, -202, 300, 60, 25),
        sprite('rewardGround', 'panel', 380, 8, 356, 378, 1),
        fixed('rewardTitle', 'Bingo_LineRewards', 380, 176, 19, 320, {color: PALE}),
        ...[
          ['missionButton', 'Mission_0003'],
          ['rewardButton', 'Bingo_Rewards'],
          ['detailButton', 'Bingo_Details'],
        ].map(([name, id], i) => button(name, id, 262 + i * 118, -208, 114, 50, 17, '01')),
      ],
    },
    ...rows('rewardRow', {
      x: 378,
      y: -10,
      width: 336,
      height: 322,
      step: 78,
      plate: narrow(332, 70),
      grid: 'rewardGrid',
      view: 'rewardView',
      depth: 9,
    }),
  ],
});

// ---- the animation of draws
const ball = {
  name: 'ball',
  active: false,
  BingoBall: {ballMovement: [0, -340], fallTime: 0.32},
  children: [
    {
      name: 'inside',
      children: [
        {
          name: 'trail',
          LineRenderer: {sortingOrder: 9},
          TrailRendererCustom: {
            time: 0.16,
            startWidth: 0.3,
            endWidth: 0.06,
            startColor: '#FFE9A8B0',
            endColor: '#FFB34700',
          },
        },
        own('ballSprite', 'bingo_ball_back', 0, 0, 140, 140, 2, simple),
        own('leftDigit', 'bingo_ball_0', -18, 0, 42, 61, 3, simple),
        own('rightDigit', 'bingo_ball_0', 18, 0, 42, 61, 3, simple),
        {name: 'bottom', position: [0, -64]},
      ],
    },
  ],
};
const shout = (name, id, fontSize, more) => ({
  ...(id ? fixed(name, id, 0, 0, fontSize, 900, more) : text(name, 0, 0, fontSize, 900, more)),
});
const figureSet = () => ({
  name: 'figureSet',
  children: [
    {
      name: 'figureCamera',
      position: [0, 0, -1000],
      Camera: {
        orthographic: true,
        cullingMask: 1 << 28,
        clearFlags: 'SolidColor',
        backgroundColor: '#00000000',
        depth: -20,
      },
    },
    {
      name: 'stage',
      Panel: {},
      children: ['loginFigure', 'purchaseFigure'].map((name) => ({
        name,
        position: [0, -100],
        scale: [1.2, 1.2, 1],
        SkelvaDisplay: {filmWidth: 1138},
      })),
    },
  ],
});
const shouts = () => ({
  name: 'bingo',
  Panel: {depth: 24, sortingOrder: 10},
  AlphaTween: {from: 0, to: 1, duration: 0.25},
  children: [
    shade('bingoDarkness', 0, 'B8'),
    {
      ...picture('lines', '', 0, 20, 1500, 750, 1),
      ScaleTween: {from: [0.9, 0.9, 1], to: [1.06, 1.06, 1], duration: 1.2, style: 'PingPong', ease: 'InOutSine'},
    },
    {
      name: 'bingoAnimation',
      active: false,
      position: [0, 40],
      TweenAnimationGroup: {},
      children: [
        {
          ...shout('word', 'Bingo_Shout', 150, {
            height: 200,
            depth: 12,
            color: '#FFD25A',
            effectColor: '#7A1F2A',
            effectDistance: 4,
          }),
          TweenAnimation: {_duration: 0.4},
          ScaleTween: {from: [0.2, 0.2, 1], to: [1, 1, 1], ease: 'OutBack'},
        },
      ],
    },
    {
      name: 'linesAnimation',
      active: false,
      position: [0, -92],
      TweenAnimationGroup: {},
      children: [
        {
          ...shout('linesWord', '', 48, {
            height: 70,
            depth: 12,
            color: '#FFF4DC',
            effectColor: '#7A1F2A',
            effectDistance: 2,
          }),
          TweenAnimation: {_duration: 0.35},
          ScaleTween: {from: [1.8, 1.8, 1], to: [1, 1, 1], ease: 'OutCubic'},
        },
      ],
    },
  ],
});
const tapStage = () => ({
  name: 'tapStage',
  Panel: {depth: 25, sortingOrder: 24},
  children: [
    everywhere('tapTrigger', 1, {
      active: false,
      Button: {},
      children: [
        {
          ...fixed('tapWord', 'Bingo_Tap', 0, -214, 24, 500, {color: GOLD}),
          AlphaTween: {from: 0.35, to: 1, duration: 0.7, style: 'PingPong'},
        },
      ],
    }),
  ],
});
const show = () => ({
  comment: 'A draw of a bingo, above everything but dialogs.',
  Panel: {depth: 20, sortingOrder: 5},
  children: [
    everywhere('cover', 0),
    {name: 'dark', Panel: {depth: 21, sortingOrder: 6}, children: [shade('darkness', 0, 'D8')]},
    {name: 'figures', Panel: {depth: 22, sortingOrder: 7}, children: [picture('film', '', 0, 0, 1138, 640, 1)]},
    figureSet(),
    {name: 'ballStage', Panel: {depth: 23, sortingOrder: 9}, children: [{name: 'balls'}, {name: 'dust'}, ball]},
    shouts(),
    tapStage(),
    {
      name: 'skip',
      position: [476, 276],
      Panel: {depth: 1},
      children: [button('skipButton', 'Bingo_Skip', 0, 0, 150, 52, 21, '01')],
    },
  ],
});

// ---- dialogs
const wide = {x: 0, width: 772, step: 98, plate: row(752, 88), grid: 'grid', view: 'scrollView'};
const missions = () => ({children: rows('row', {...wide, y: 14, height: 300})});
const rewards = () => ({
  children: [
    ...[0, 1, 2, 3, 4].map((i) => button(`tabs${i}`, '', -304 + i * 152, 138, 146, 46, 19, '01')),
    ...rows('row', {...wide, y: -20, height: 236}),
  ],
});
const line = (name, y) => [
  text(`${name}Label`, -70, y, 20, 110, {...left, color: PALE}),
  text(`${name}NumberLabel`, 56, y, 24, 90, {...left, color: GOLD}),
];
function number() {
  const layout = JSON.parse(
    readFileSync(new URL('../app/Ui/layoutParts/Dialog/SelectBuyNumPopup.template.json', import.meta.url)),
  );
  layout.comment = 'How many squares of a bingo shall open?';
  layout.children = layout.children.map((part) =>
    part.name === 'logo' ? {...picture('logo', 'Bingo/ticket', -250, 70, 150, 150, 3)} : part,
  );
  layout.children.push({
    name: 'lines',
    position: [-250, -45],
    CenteringUIWidget: {offset: 'words'},
    children: [{name: 'words', children: [...line('sheet', 17), ...line('left', -17)]}],
  });
  return layout;
}

const figure = () => ({Skeleton: {figure: FIGURE, depth: 3}, Animator: {}});
export const LAYOUTS = {
  'Ui/Bingo.template': page,
  'Ui/layoutParts/BingoPresentation.template': show,
  'Ui/layoutParts/Dialog/BingoMissionDialog.template': missions,
  'Ui/layoutParts/Dialog/BingoRewardsDialog.template': rewards,
  'Ui/layoutParts/Dialog/BingoSelectBuyNumPopup.template': number,
};
export const BUNDLED = {'Ui/UISpine/Prefab/spine_bingo_01': figure, 'Ui/UISpine/Prefab/spine_bingo_02': figure};
