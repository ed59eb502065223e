// Campaigns: the lottery and the votes. Positions are those of a picture of 1280 x 720.
import {button, fixed, picture, sprite, text} from '../lib/parts.mjs';

const FIT = 1138 / 1280;
const ground = {
  name: 'backGround',
  Picture: {depth: 0},
  Stretch: {style: 'FillKeepingRatio', initialSize: [1280, 720]},
};
const pulse = (from, duration) => ({AlphaTween: {style: 'PingPong', from, to: 1, duration}});

/** A box of the lottery. scale: the last box is larger; invitation: where the text asks to open it. */
const box = (name, x = 0, y = 0, scale = 1, invitation = -70) => ({
  name,
  position: [x, y],
  scale: [scale, scale, 1],
  LotteryTreasureBox: {},
  children: [
    {...sprite('button', 'panel', 0, 0, 138, 178, 2), BoxCollider: {}, Button: {pressedScale: 0.95}},
    {...sprite('effectCurrentBox', 'frame_select', 0, 0, 140, 180, 9, {color: '#FFD27A'}), ...pulse(0.4, 0.8)},
    text('labelInfoText', 0, 70, 17, 126, {effect: 'None', color: '#FFE3A0'}),
    picture('textureRewardImage', '', 0, 6, 96, 96, 4),
    text('labelRewardNum', 56, -30, 20, 70, {pivot: 'Right'}),
    text('labelStatus', 0, -70, 16, 126, {effect: 'None'}),
    {...fixed('touchObject', 'Common_0009', 0, invitation, 17, 126, {color: '#FFE3A0'}), ...pulse(0.45, 0.6)},
  ],
});
const lottery = () => ({
  comment: 'A lottery: boxes of days, of missions, and a last one.',
  Panel: {},
  children: [
    ground,
    {
      name: 'inside',
      scale: [FIT, FIT, 1],
      Panel: {depth: 2},
      children: [
        picture('textureTopImage', '', -366, 222, 500, 100, 2),
        sprite('topImageFrame', 'frame_select', -366, 222, 506, 106, 3, {color: '#E8C47A'}),
        sprite('periodGround', 'pill', 154, 222, 516, 64, 1, {color: '#0B0C26C0'}),
        text('labelCampaignPeriod', -96, 222, 18, 500, {pivot: 'Left', alignment: 'Left', height: 60, effect: 'None'}),
        button('missionFactorButton', 'Mission_0003', 530, 246, 190, 48, 20, '01'),
        button('rewardSiteButton', 'Mission_0049', 530, 190, 190, 48, 18, '01'),
        {
          name: 'itemListRoot',
          children: [
            sprite('treasureBoxBackGround', 'panel', 0, 0, 908, 396, 1),
            {name: 'gridTreasureBox', Grid: {pivot: 'Center'}},
          ],
        },
        {
          name: 'missionListRoot',
          children: [
            sprite('missionBoxBackGround', 'panel', 0, 0, 349, 396, 1),
            {name: 'missionListParent', Grid: {pivot: 'Center'}},
          ],
        },
        box('doubleChanceTreasureBox', 180, -54, 1.2),
        box('bigChanceTreasureBox', 378, -154, 1.05, 70), // the text below says that the player has earned it
        {...box('treasureBox'), active: false},
      ],
    },
  ],
});

// ---- votes
const scaled = (scale, name, x, y) => ({name, position: [x, y], scale: [scale, scale, 1]});
const marked = (width, height, more = []) => ({
  ...sprite('selectedMark', 'frame_select', 0, 0, width, height, 9, {color: '#FFD27A'}),
  active: false,
  ...pulse(0.45, 0.7),
  children: more,
});
const arrow = (name, x, y, turn) => ({
  ...sprite(name, 'arrow', x, y, 44, 44, 9, {type: 'Simple'}),
  rotation: [0, 0, turn],
  BoxCollider: {size: [80, 120, 0]},
  Button: {pressedScale: 0.92},
});
const upright = (name, y, turn) => ({
  ...sprite(name, 'arrow', 0, y, 30, 30, 9, {type: 'Simple'}),
  rotation: [0, 0, turn],
  BoxCollider: {size: [120, 56, 0]},
  Button: {pressedScale: 0.92},
});

const slotName = (x, height) =>
  text('cardNameLabel', x, 0, 16, 134, {height, depth: 4, effect: 'None', color: '#FFE3A0'});
/** A class's place, with its candidate. */
const classSlot = (name, more = {}) => ({
  name,
  Widget: {width: 256, height: 78},
  VoteCell: {},
  ...more,
  children: [
    sprite(`${name}Plate`, 'panel', 0, 0, 252, 74, 1),
    picture('thumbnailTexture', '', -42, 0, 48, 64, 2),
    sprite('classIconSprite', '', -96, 0, 44, 44, 3, {type: 'Simple'}),
    slotName(54, 60),
  ],
});
const leaderItem = {
  name: 'itemTemplate',
  active: false,
  VoteCell: {},
  children: [
    sprite('itemPlate', 'panel', 0, 0, 200, 340, 1),
    scaled(1, 'cardRoot', 0, 52),
    marked(202, 342),
    button('button', 'Vote_Choose', 0, -130, 168, 50, 20),
  ],
};
const leaderResult = {
  name: 'resultItemTemplate',
  active: false,
  VoteCell: {},
  children: [scaled(0.7, 'cardRoot', 0, 14), sprite('classIconSprite', '', -80, 0, 38, 38, 12, {type: 'Simple'})],
};

const neutralItem = {
  name: 'itemTemplate',
  active: false,
  VoteCell: {isMedium: true},
  children: [
    {...sprite('button', 'panel', 0, 0, 292, 172, 1), BoxCollider: {}, Button: {pressedScale: 0.97}},
    picture('thumbnailTexture', '', -84, 0, 112, 150, 2),
    text('cardNameLabel', 57, 46, 20, 164, {height: 56, effect: 'None', color: '#FFE3A0'}),
    text('characterVoiceLabel', 56, -2, 15, 148, {height: 40, effect: 'None', color: '#C8C2E0'}),
    button('voicePlayButton', 'Vote_Listen', 56, -50, 128, 40, 17, '01'),
    marked(294, 174, [
      sprite('markGround', 'pill', -128, 68, 34, 34, 10, {color: '#B8453F'}),
      text('markRank', -128, 68, 22, 32, {depth: 11}),
    ]),
  ],
};
const rankSlot = {
  name: 'slotTemplate',
  active: false,
  VoteCell: {},
  children: [
    {...sprite('button', 'panel', 0, 0, 246, 88, 1), BoxCollider: {}, Button: {pressedScale: 0.97}},
    picture('thumbnailTexture', '', -42, 0, 57, 76, 2),
    slotName(54, 70),
    sprite('rankGround', 'pill', -96, 0, 38, 38, 3, {color: '#B8453F'}),
    text('rankIcon', -96, 0, 24, 36, {depth: 4}),
    marked(248, 90),
  ],
};
const neutralResult = {
  name: 'resultItemTemplate',
  active: false,
  VoteCell: {isMedium: true},
  children: [
    sprite('resultPlate', 'panel', 0, 0, 196, 292, 1),
    picture('thumbnailTexture', '', 0, 26, 150, 200, 2),
    sprite('rankGround', 'pill', -68, 118, 40, 40, 4, {color: '#B8453F'}),
    text('rankIcon', -68, 118, 25, 38, {depth: 5}),
    text('cardNameLabel', 0, -96, 18, 180, {height: 30, effect: 'None', color: '#FFE3A0'}),
    text('characterVoiceLabel', 0, -124, 14, 180, {effect: 'None', color: '#C8C2E0'}),
  ],
};
const results =
  (item, perLine, cellWidth, cellHeight, textPlace, ground = []) =>
  () => ({
    VoteResults: {},
    children: [
      ...ground,
      {name: 'resultItemGrid', position: [0, 10], Grid: {cellWidth, cellHeight, maxPerLine: perLine, pivot: 'Center'}},
      item,
      fixed('letsShareText', 'PopularityVote_LetsShare', 0, textPlace, 18, 700, {effect: 'None', color: '#FFE3A0'}),
    ],
  });

const controls = (page, x) => ({
  name: 'controls',
  Panel: {depth: 8},
  children: [
    arrow('previousPageButton', x - page.cell[0] * 2 - 20, page.y, 0),
    arrow('nextPageButton', x + page.cell[0] * 2 + 20, page.y, 180),
    {name: 'paginationDotsRoot', position: [x, page.dots], Grid: {cellWidth: 24, cellHeight: 24, pivot: 'Center'}},
    {...sprite('paginationDot', 'carousel_marker_off', 0, 0, 20, 20, 2, {type: 'Simple'}), active: false},
    button('okButton', 'Vote_Send', 500, -216, 240, 70, 26),
  ],
});
const vote =
  ({isNeutral, maxItemNum, items, slots, page, x}) =>
  () => ({
    comment: 'A vote: places, candidates, and later what was chosen.',
    Panel: {},
    PopularityVote: {isNeutral, maxItemNum},
    children: [
      {...ground, Picture: {mainTexture: 'Campaigns/stage', depth: 0}},
      {
        name: 'inside',
        scale: [FIT, FIT, 1],
        Panel: {depth: 2},
        children: [
          sprite('periodGround', 'pill', -330, 252, 580, 40, 1, {color: '#0B0C26C0'}),
          text('periodLabel', -330, 252, 20, 560, {effect: 'None', color: '#FFE3A0'}),
          button('detailButton', 'PopularityVote_Notice', 530, 252, 190, 48, 19, '01'),
          {
            name: 'beforeView',
            children: [
              {
                name: 'pageView',
                Panel: {depth: 3},
                children: [
                  {
                    name: 'page',
                    position: [0, page.y],
                    Widget: {width: 10, height: 10},
                    children: [
                      {
                        name: 'dragArea',
                        position: [x, 0],
                        Widget: {width: page.cell[0] * 4, height: 350, depth: 0},
                        BoxCollider: {},
                      },
                      {
                        name: 'itemGrid',
                        position: [x, 0],
                        Grid: {cellWidth: page.cell[0], cellHeight: page.cell[1], maxPerLine: 4, pivot: 'Center'},
                      },
                    ],
                  },
                ],
              },
              controls(page, x),
              ...slots,
            ],
          },
          items,
          {name: 'afterView', position: [0, -10], Panel: {depth: 4}},
        ],
      },
    ],
  });

const drum = {
  name: 'drumroll',
  position: [-490, -16],
  DrumrollScrollManager: {itemCenter: 'items'},
  children: [
    {
      name: 'drumPanel',
      Panel: {depth: 10},
      children: [
        {
          name: 'drumEdges',
          Panel: {depth: 12},
          children: [
            sprite('middle', 'frame_select', 0, 0, 264, 86, 6, {color: '#FFE3A0'}),
            upright('upButton', 240, -90),
            upright('downButton', -240, 90),
          ],
        },
        {
          name: 'scroll',
          Panel: {depth: 11, clipping: 'SoftClip', clipSize: [268, 430], clipSoftness: [2, 24]},
          ScrollView: {movement: 'Vertical', restrictWithinPanel: false},
          children: [
            {
              name: 'items',
              Grid: {arrangement: 'Vertical', cellWidth: 256, cellHeight: 84, sorting: 'Alphabetic'},
              CenterOnChild: {},
              children: [classSlot('itemOriginal', {active: false, BoxCollider: {}, DragScrollView: {}})],
            },
          ],
        },
      ],
    },
  ],
};
const leaderVote = vote({
  isNeutral: false,
  maxItemNum: 4,
  x: 130,
  items: leaderItem,
  page: {y: 30, cell: [212, 350], dots: -166},
  slots: [drum, {name: 'slotTemplate', active: false}],
});
const neutralVote = vote({
  isNeutral: true,
  maxItemNum: 8,
  x: 0,
  items: neutralItem,
  page: {y: 42, cell: [300, 180], dots: -152},
  slots: [
    {
      name: 'places',
      Panel: {depth: 10},
      children: [{name: 'slotGrid', position: [-210, -214], Grid: {cellWidth: 256, cellHeight: 96, pivot: 'Center'}}],
    },
    rankSlot,
  ],
});

export const LAYOUTS = {
  'Ui/LotteryPage.template': lottery,
  'Ui/Common/lotteryApply.template': () => ({
    comment: 'He is in the draw of a lottery.',
    children: [
      sprite('bannerFrame', 'panel', 0, 78, 676, 146, 2),
      picture('banner', '', 0, 78, 660, 132, 3),
      text('message', 0, -70, 27, 660, {height: 130, effect: 'None', spacingY: 8}),
    ],
  }),
  'Ui/Common/campaignTweet.template': () => ({
    comment: 'He may tell others of a campaign.',
    children: [
      fixed('tell', 'Campaign_Tell', 0, 106, 22, 560, {effect: 'None'}),
      picture('banner', '', 0, 34, 480, 96, 3),
      button('tweetButton', 'Card_0161', 0, -52, 240, 56, 21),
    ],
  }),
  'Ui/Common/lotterySpecialReward.template': () => ({
    comment: 'Something special was in the box.',
    children: [
      picture('prize', 'Campaigns/lantern', 0, 84, 150, 150, 3),
      text('description', 0, -36, 23, 640, {height: 76, effect: 'None'}),
      button('siteButton', 'Lottery_Prize', 0, -106, 260, 52, 20, '03'),
    ],
  }),
  'Ui/layoutParts/Dialog/LotteryMissionDialog.template': () => ({
    comment: 'What brings boxes of the lottery.',
    children: [{name: 'grid', Grid: {cellWidth: 752, cellHeight: 112, maxPerLine: 1, pivot: 'Center'}}],
  }),
  'Ui/LeaderPopularityVote.template': leaderVote,
  'Ui/NeutralPopularityVote.template': neutralVote,
  'Ui/Votes/LeaderResults.template': results(leaderResult, 4, 214, 176, -186, [
    picture('classBgTexture', '', 0, 10, 880, 372, 0),
  ]),
  'Ui/Votes/NeutralResults.template': results(neutralResult, 3, 220, 300, -162),
  'Ui/Votes/TweetImage.template': () => ({
    comment: 'What others see of a vote.',
    Panel: {},
    children: [picture('tweetBase', '', 0, 0, 1138, 640, 0)],
  }),
};
