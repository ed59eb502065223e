// Rooms in which players use several decks or draft them.
import {button, fixed, picture, sprite, text} from '../lib/parts.mjs';

import {deck, kickButton, room, stampButton} from './layouts.mjs';

const MAIN = [0, -116, 290, 74]; // the usual place of the "ready" button
const step = {...button('stepButton', '', ...MAIN, 26, '02')};
const mark = (name, id, color, more = {}) => ({
  ...sprite(name, 'pill', 0, 0, 120, 30, 9, {color}),
  ...more,
  children: [fixed(`${name}Text`, id, 0, 0, 17, 110, {depth: 10})],
});
const winner = {
  ...sprite('winner', 'btn_common_03_m_off', 0, 0, 210, 46, 2),
  AlphaTween: {style: 'PingPong', from: 1, to: 0.75, duration: 0.8},
  children: [fixed('winnerText', 'RoomBattle_Winner', 0, 1, 24, 190)],
};

// ---- several decks: small plates, two per row
const WIDTH = 200;
const HEIGHT = 76;
const small = (owner, i) => ({
  name: `${owner}Deck${i}`,
  RoomDeckDisplay: {},
  children: [
    sprite('back', 'panel', 0, 0, WIDTH, HEIGHT, 2),
    {
      name: 'plate',
      Widget: {width: WIDTH, height: HEIGHT, depth: 3},
      BoxCollider: {},
      DeckUI: {},
      children: [
        {
          name: 'rootNormalDeckView',
          children: [
            picture('classTexture', '', 0, 0, WIDTH - 8, HEIGHT - 8, 3),
            {...picture('sleeve', '', 0, 0, 44, 60, 4), active: false}, // hidden, because there is no room for it
            text('deckName', -92, 21, 18, 184, {depth: 6, pivot: 'Left'}),
            {
              name: 'classInfoParts',
              position: [52, -20],
              ClassInfoParts: {},
              children: [
                sprite('spriteClassIcon', 'icon_class_color_01', 0, 0, 26, 26, 6),
                sprite('subClassIconSprite', 'icon_class_color_01', 30, 0, 26, 26, 6),
              ],
            },
          ],
        },
      ],
    },
    {name: 'none', children: [picture('noDeck', 'Rooms/back', 0, 0, 44, 60, 4, {color: '#FFFFFF90'})]},
    sprite('frame', 'frame_select', 0, 0, WIDTH + 10, HEIGHT + 10, 8),
    mark('win', 'RoomBattle_Won', '#B8862BE8', {position: [36, -18]}),
    mark('ban', 'RoomBattle_Banned', '#A22338E8', {position: [36, -18]}),
    button('viewButton', 'RoomBattle_Cards', -62, -19, 66, 32, 15, '01'),
  ],
});
const decks = (owner) => ({decks: Array.from({length: 4}, (_, i) => small(owner, i + 1)), rise: 44, marks: [winner]});
/** The plates are in a grid. Those that a rule doesn't need are left out. */
const laid = (layout) => {
  const lay = (node) => {
    if (/^(own|other)Decks$/.test(node.name))
      Object.assign(node, {
        position: [0, -186],
        children: [
          sprite(`${node.name}Ground`, 'panel', 0, 0, 412, 166, 1),
          {
            name: `${node.name}Grid`,
            Grid: {cellWidth: WIDTH + 4, cellHeight: HEIGHT + 4, maxPerLine: 2, pivot: 'Center', hideInactive: true},
            children: node.children,
          },
        ],
      });
    node.children?.forEach(lay);
  };
  lay(layout);
  return layout;
};
const kickBelowFriend = button('kickButton', 'RoomBattle_Kick', 130, 192, 150, 38, 16, '01');
const multiDeck = () =>
  laid(
    room({
      own: {...decks('own'), more: [stampButton]},
      opponent: {...decks('other'), more: [kickBelowFriend]},
      center: [step],
    }),
  );
const banConfirm = () => ({children: [{...deck('deck', {}), position: [0, 10]}]});

// ---- drafted decks
const marks = (owner) => [
  winner,
  ...Array.from({length: 3}, (_, i) =>
    sprite(`${owner}WinClass${i + 1}`, 'icon_class_color_01', -180 + i * 38, 0, 36, 36, 3),
  ),
];
const notice = (name, id) => ({
  ...sprite(name, 'pill', 0, -280, 380, 44, 1, {color: '#0B0C26E0'}),
  active: false,
  children: [fixed(`${name}Text`, id, 0, 0, 19, 360)],
});
/** series: parts that only a series has on the player's side. */
const drafted = (series) => () => {
  const markOf = (owner) => (series ? marks(owner) : []);
  const layout = room({
    own: {
      decks: [deck('ownDeck', {})],
      marks: markOf('own'),
      more: [
        stampButton,
        button('reCreateButton', 'RoomBattle_DraftAgain', 148, -181, 100, 46, 17, '01'),
        ...(series ?? []),
      ],
    },
    opponent: {decks: [deck('otherDeck', {})], marks: markOf('other'), more: [kickButton]},
    center: [step],
  });
  layout.children.push({
    name: 'draftNotices',
    active: false,
    Panel: {depth: 61},
    children: [notice('mineAliveCheck', 'RoomBattle_Offline'), notice('enemyAliveCheck', 'RoomBattle_Away')],
  });
  return layout;
};

// ---- the decks of a finished series
const played = () => ({
  children: [
    {
      name: 'list',
      SimpleScrollViewUI: {
        scrollView: 'view',
        wrapContent: 'plates',
        wrapContentScrollBarSize: 'listLength',
        SCROLL_OBJECT_NUM: 5,
      },
      children: [
        {
          name: 'view',
          position: [0, 8],
          Panel: {depth: 1, clipping: 'SoftClip', clipSize: [780, 364], clipSoftness: [0, 8]},
          ScrollView: {movement: 'Vertical', contentPivot: 'Top', disableDragIfFits: true},
          children: [
            {
              name: 'listStart',
              position: [0, 116],
              children: [
                {name: 'listLength', Widget: {width: 760}, WrapContentsScrollBarSize: {wrapContent: 'plates'}},
              ],
            },
            {name: 'plates', position: [0, 116], WrapList: {itemSize: 130}},
          ],
        },
        {
          name: 'plateOriginal',
          active: false,
          Widget: {width: 760, height: 130},
          RoomResultDeckListItem: {},
          BoxCollider: {},
          DragScrollView: {},
          children: [
            sprite('ground', 'panel_row', 0, 0, 752, 122, 1),
            {
              name: 'plateSize',
              position: [-222, 0],
              scale: [0.84, 0.8, 1],
              children: [{name: 'plate', template: 'UI/layoutParts/DeckPlate'}],
            },
            text('number', -60, 24, 24, 260, {pivot: 'Left', color: '#FFE3A0'}),
            text('opponentClass', -60, -18, 20, 300, {pivot: 'Left'}),
            mark('win', 'Battle_Orb_Win', '#B8862BE8', {position: [294, 0]}),
            mark('lose', 'Battle_Orb_Lose', '#3A3F78E8', {position: [294, 0]}),
          ],
        },
      ],
    },
  ],
});

export const LAYOUTS = {
  'Ui/Rooms/MultiDeck.template': multiDeck,
  'Ui/Rooms/MultiDeckBan.template': multiDeck,
  'Ui/Rooms/BanConfirm.template': banConfirm,
  'Ui/Rooms/ResultDecks.template': played,
  'Ui/Rooms/TwoPick.template': drafted(),
  'Ui/Rooms/TwoPickDraft.template': drafted(),
  'Ui/Rooms/TwoPickMultiDeck.template': drafted([
    button('deckListButton', 'RoomBattle_0129', 50, -208, 230, 56, 21, '01'),
  ]),
};
