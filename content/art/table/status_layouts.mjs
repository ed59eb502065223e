// The numbers of both sides. Those of hand, deck and cemetery are on the rail of the leader's box, and the evolution points
// on its front. The player's points hang on the rail of the stage (table/footlights.h).
import {FACING, STAGE} from './field.mjs';

const DIGITS = '#FFFBF0';
const label = (name, [x, y], fontSize, width, more) => ({
  name,
  position: [x, y],
  Label: {
    text: '',
    fontSize,
    width,
    height: Math.round(fontSize * 1.4),
    depth: 5,
    color: '#FFFDEB',
    effect: 'Outline8',
    effectColor: '#0D0A1FC0',
    effectDistance: 1.5,
    ...more,
  },
});
const sprite = (name, spriteName, [x, y], [width, height], depth, more) => ({
  name,
  position: [x, y],
  Sprite: {spriteName, width, height, depth, ...more},
});
const anchored = (name, side, children, more) => ({
  name,
  ScreenAnchor: {side, runOnlyOnce: false, ...more},
  ...(children.length && {children}),
});

const PLATE = [54, 28];
const AT_PICTURE = 9; // the number is at its right
const number = (name, [x, y]) => label(name, [x + AT_PICTURE, y], 22, 28, {color: DIGITS});
const plate = (name, what, at) => sprite(name, `battle_count_${what}`, at, PLATE, 4);
/** A number of cards on its plate, in an object of its own. */
export const countOf = (what, plateName, labelName) => [plate(plateName, what, [0, 0]), number(labelName, [0, 0])];

/**
 * The plates lie on the rail of the leader's box, at both sides of the life. life: its place, from a corner of the screen.
 * ShownBattle::LayAtEdges puts the deck's cards behind their number.
 */
const counts = (side, life) => {
  const at = (x) => [life[0] + x, life[1] + 30];
  const [hand, grave, deck] = [-66, 66, 120].map(at);
  const pile = (name, what, place) => ({
    ...number(name, place), // the plate is hidden together with its number
    children: [plate('plate', what, [-AT_PICTURE, 0])],
  });
  const piles = (suffix = '') => [
    pile(`DeckLabel${suffix}`, 'deck', deck),
    pile(`GraveLabel${suffix}`, 'grave', grave),
  ];
  return anchored('counts', side, [
    {name: 'hand', position: hand}, // for Ui/Battle/HandCount
    {name: 'grave', position: grave}, // for the sign of a class that counts it
    {name: 'StatusPanel', children: piles()},
    // Shown while a deck is pressed, and always if the player has chosen that.
    {
      name: 'StatusPanelAllwaysDisp',
      children: [
        ...piles('AlwaysDisp'),
        plate('HandCountIconSpriteAlwaysDisp', 'hand', hand),
        number('HandCountLabelAlwaysDisp', hand),
      ],
    },
  ]);
};

/**
 * The evolution points. The game keeps `atLeader` at the leader, and slides the points in and out around `restsAt`, which is
 * Global::EP_PANEL_POSITION_PLAYER on the player's side. at: where they are seen then, from the leader
 */
const evolution = (restsAt, at, size, collider) => {
  const beside = {
    name: 'besideLeader',
    position: at.map((v, i) => v - size * restsAt[i]),
    scale: [size, size, 1],
    children: [
      {
        name: 'EpPlace',
        position: restsAt,
        children: [
          {
            name: 'EpPanel',
            tag: 'EpPanel',
            ...(collider && {BoxCollider: collider}),
            children: [
              sprite('EpPanelSprite', 'battle_evo_base_01', [0, 0], [78, 34], 3),
              {
                ...sprite('EpIcon', 'battle_icon_evo_on', [0, 0], [88, 88], 5),
                children: [label('EpLabel', [0, 1], 32, 60, {depth: 7})],
              },
              ...[0, 1, 2].map((i) => sprite(`EpList${i}`, 'battle_icon_evo_off_mini', [0, 0], [30, 30], 6)),
            ],
          },
        ],
      },
    ],
  };
  return {name: 'atLeader', children: [beside]};
};

/**
 * A crystal, and beside it the points that a side has, and those that it could have. StatusPanelControl puts one behind
 * the other. Some languages show a word. In the others, StatusPanelControl moves the numbers up by `wordless`, in the
 * panel's own units. These are small, so that the numbers stay beside the crystal in all languages.
 * size, most: the font's size of both numbers; word: where the word is; sign: where the sign behind them is, if it moves
 * with them
 */
const points = (place, {size, most, word, color, crystal, sign}) => {
  const [unit, wordless] = [0.4, 11];
  const number = (name, fontSize, more) =>
    label(
      name,
      [(size * 0.42) / unit, ((fontSize - size) * 0.24) / unit - wordless],
      fontSize / unit,
      (fontSize * 1.4) / unit,
      {pivot: 'Left', color, effectDistance: 1.5 / unit, ...more},
    );
  return {
    name: 'PPPanel',
    position: place,
    scale: [unit, unit, 1],
    children: [
      ...(sign
        ? [
            sprite(
              'sign',
              'battle_points_sign_rival',
              sign.map((v) => v / unit),
              [104 / unit, 44 / unit],
              3,
            ),
          ]
        : []),
      sprite('crystal', 'battle_icon_cost_on', [0, 0], [(size * 0.72) / unit, (size * 0.92) / unit], 4, {
        color: crystal,
      }),
      number('PPLabel', size),
      number('PPLineLabel', most, {text: '/'}),
      number('PPMaxLabel', most),
      {
        name: 'PPIcon',
        position: word.map((v) => v / unit),
        scale: [1 / unit, 1 / unit, 1],
        children: [label('PPSprite', [0, 0], 12, 30, {text: 'PP', color: '#9FE8B4'})],
      },
    ],
  };
};

const player = () =>
  anchored('StatusPanelP', 'Bottom', [
    {
      name: 'panel',
      position: [0, 34],
      PlayerStatusPanelControl: {EpPanel: 'EpPlace'},
      children: [
        evolution([-229, -11.29], [-68, -170], 0.52, {center: [7.6, 30, 0], size: [90, 130, 4]}),
        counts('BottomLeft', [122, 43]),
        {name: 'atSign', children: [points([-34, 0], {size: 42, most: 26, word: [38, 23], color: '#FFFDEB'})]},
        anchored('AnchorBL', 'BottomLeft', [], {pixelOffset: [217, 38]}),
      ],
    },
  ]);
const opponent = () =>
  anchored('StatusPanelE', 'Top', [
    {
      name: 'panel',
      position: [0, 30],
      EnemyStatusPanelControl: {EpPanel: 'EpPlace'},
      children: [
        evolution([235, -90], [-64, -138], 0.52),
        counts('TopRight', [-149, -246]),
        anchored('points', 'TopRight', [
          points([-84, -17], {
            size: 25,
            most: 20,
            word: [24, 11],
            color: '#E6DEF4',
            crystal: '#E0DCEC',
            sign: [30, -2],
          }),
        ]),
        anchored('AnchorTR', 'TopRight', [], {pixelOffset: [-55, -254]}),
      ],
    },
  ]);

/**
 * The player's points, on a sign that hangs on the rail at the front of the stage. ShownBattle::LayAtEdges puts it where
 * neither the hand nor a follower covers it. The number stays at `number`. In the table's units.
 */
const footlights = () => {
  const between = 24;
  const crystals = -99;
  const row = (name, depth, spriteName, y, size, more) => ({
    name,
    position: [0, STAGE.near, 16],
    rotation: FACING,
    Panel: {depth},
    children: Array.from({length: 10}, (_, i) =>
      sprite(`${name}${i}`, spriteName, [(i - 4.5) * between, y], size, 0, more),
    ),
  });
  return {
    name: 'Footlights',
    Footlights: {},
    children: [
      {
        name: 'Sign',
        position: [0, STAGE.near, 16],
        rotation: FACING,
        Panel: {depth: 86},
        children: [sprite('sign', 'battle_points_sign', [0, -64], [276, 128], 0), {name: 'number', position: [0, -44]}],
      },
      row('Light', 87, 'battle_footlight', crystals, [84, 84], {alpha: 0}),
      row('Socket', 88, 'battle_footlight_socket', crystals, [24, 31]), // in front of the followers, behind hands and fights
      row('PPList', 89, 'battle_icon_cost_off', crystals, [24, 31], {alpha: 0}),
    ],
  };
};

export const LAYOUTS = {
  'Ui/Battle/HandCount.template': () => ({children: countOf('hand', 'Icon', 'Label')}),
  'Prefab/UI/StatusPanelP.template': player,
  'Prefab/UI/StatusPanelE.template': opponent,
  'Prefab/Container/Footlights.template': footlights,
};
