// The counts and points of both sides: at the right edge of the screen a group for each, with the deck and the cemetery,
// and each side's evolution points beside its leader. The decks themselves lie on the table
// (ShownBattle::LayAtEdges has their places).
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

/** The middle of each group, measured from the screen's right edge. */
const COLUMN = -92;
/**
 * The deck's number lies on the corner of its pile, the cemetery's on a gravestone. The gravestone is a child of its
 * number, so that both are hidden together where a class panel shows the cemetery.
 */
const counts = (suffix = '') => [
  sprite(`deck${suffix}`, 'battle_count', [-8, -26], [38, 38], 3),
  label(`DeckLabel${suffix}`, [-8, -25], 20, 34),
  {
    ...label(`GraveLabel${suffix}`, [45, -2], 27, 46),
    children: [sprite(`grave${suffix}`, 'battle_tomb', [0, 3], [72, 77], 3)],
  },
];
const COUNTS_HEIGHT = 54;
/** Only for players who have chosen to see all counts always. */
const handCount = (y) => [
  sprite('HandCountIconSpriteAlwaysDisp', 'battle_icon_hand', [-16, y], [26, 26], 4),
  label('HandCountLabelAlwaysDisp', [2, y], 20, 30, {pivot: 'Left'}),
];
const countsOf = (up, side, handRow) =>
  anchored('counts', side, [
    {name: 'StatusPanel', position: [COLUMN, up * COUNTS_HEIGHT], children: counts()},
    {
      name: 'StatusPanelAllwaysDisp',
      position: [COLUMN, up * COUNTS_HEIGHT],
      children: [...counts('AlwaysDisp'), ...handCount(handRow)],
    },
  ]);

/**
 * The evolution points. The game keeps `atLeader` at the leader, and slides the points in and out around `restsAt`, which is
 * Global::EP_PANEL_POSITION_PLAYER on the player's side. at: where they are seen then, from the leader
 */
const evolution = (restsAt, at, collider) => {
  const size = 0.6;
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
              ...[0, 1, 2].map((i) => sprite(`EpList${i}`, 'battle_icon_evo_off_mini', [0, 0], [22, 22], 6)),
            ],
          },
        ],
      },
    ],
  };
  return {name: 'atLeader', children: [beside]};
};

/** The points that a side has, and those that it could have. Some languages show the word above them. */
const points = (x, y, size, word) => [
  label('PPLabel', [x - size * 0.24, y], size, size * 1.4, {pivot: 'Right'}),
  label('PPLineLabel', [x, y], size * 0.8, size * 0.6, {text: '/'}),
  label('PPMaxLabel', [x + size * 0.24, y], size, size * 1.4, {pivot: 'Left'}),
  {name: 'PPIcon', position: word, children: [label('PPSprite', [0, 0], 12, 30, {text: 'PP', color: '#9FE8B4'})]},
];

const player = () =>
  anchored('StatusPanelP', 'Bottom', [
    {
      name: 'panel',
      position: [0, 34],
      PlayerStatusPanelControl: {EpPanel: 'EpPlace'},
      children: [
        evolution([-229, -11.29], [-81, -173], {center: [7.6, 30, 0], size: [90, 130, 4]}),
        countsOf(1, 'BottomRight', 68),
        anchored('points', 'Right', [
          {
            name: 'PPPanel',
            position: [COLUMN, -44],
            children: [
              ...points(0, -24, 25, [0, 0]),
              ...Array.from({length: 10}, (_, i) => sprite(`PPList${i}`, 'battle_icon_cost_on', [0, 0], [16, 20], 4)),
            ],
          },
        ]),
        anchored('AnchorBL', 'BottomLeft', [], {pixelOffset: [206, 38]}),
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
        evolution([235, -90], [-66, -136]),
        countsOf(-1, 'TopRight', -88),
        anchored('points', 'TopRight', [
          {
            name: 'PPPanel',
            position: [COLUMN, -110],
            children: [
              sprite('crystal', 'battle_icon_cost_on', [-32, 0], [22, 28], 4),
              ...points(10, -11, 25, [10, 16]),
            ],
          },
        ]),
        anchored('AnchorTR', 'TopRight', [], {pixelOffset: [-57, -267]}),
      ],
    },
  ]);

export const LAYOUTS = {'Prefab/UI/StatusPanelP.template': player, 'Prefab/UI/StatusPanelE.template': opponent};
