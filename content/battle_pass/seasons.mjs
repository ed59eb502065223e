// The battle pass: seasons of four weeks for a whole year, after which the first one returns. Ids start at 2, because
// the client shows no tips for season 1.
const say = (Eng, Jpn) => ({Eng, Jpn});
const [ETHER, CRYSTAL, ITEM, CARD, SLEEVE, EMBLEM, RUPY] = [1, 2, 4, 5, 6, 7, 9];
const ether = (number) => [ETHER, 0, number];
const crystals = (number) => [CRYSTAL, 0, number];
const rupies = (number) => [RUPY, 0, number];
const pack = (number) => [ITEM, 10007, number];
const orbs = (number) => [ITEM, 1000, number];
const shining = (id) => [CARD, id + 1, 1];

/** Rewards of all seasons, by level. Each season has its own sleeve, emblem and cards. */
const free = ({emblem, cards: [card]}) => ({
  2: pack(1),
  4: ether(200),
  6: orbs(1),
  8: ether(300),
  10: [CARD, card, 1],
  12: rupies(200),
  14: pack(1),
  16: crystals(30),
  18: rupies(300),
  20: [EMBLEM, emblem, 1],
  22: pack(2),
  24: rupies(400),
  26: orbs(1),
  28: crystals(50),
  29: pack(3),
});
const premium = ({sleeve, cards: [first, second, third]}) => ({
  2: shining(first),
  3: rupies(150),
  4: pack(1),
  5: ether(400),
  6: crystals(30),
  7: orbs(1),
  8: pack(1),
  9: rupies(200),
  10: [SLEEVE, sleeve, 1],
  11: ether(500),
  12: pack(1),
  13: crystals(40),
  14: orbs(1),
  15: shining(second),
  16: rupies(450),
  17: pack(2),
  18: ether(600),
  19: crystals(50),
  20: pack(2),
  21: orbs(2),
  22: rupies(500),
  23: pack(2),
  24: ether(700),
  25: crystals(60),
  26: orbs(2),
  27: pack(2),
  28: crystals(70),
  29: shining(third),
});
const track = (goods) =>
  Object.entries(goods).map(([level, [type, id, number]]) => ({level: Number(level), type, id, number}));

const SEASONS = [
  {
    id: 2,
    sleeve: 3000024,
    emblem: 100000008,
    cards: [107231010, 107031010, 107041010],
    name: say('Season of Lanterns', '灯りの季節'),
  },
  {
    id: 3,
    sleeve: 3000025,
    emblem: 100000009,
    cards: [107334010, 107131010, 107341010],
    name: say('Season of Letters', '手紙の季節'),
  },
  {
    id: 4,
    sleeve: 3000026,
    emblem: 100000010,
    cards: [107531010, 107831010, 107541010],
    name: say('Season of First Snow', '初雪の季節'),
  },
  {
    id: 5,
    sleeve: 3000027,
    emblem: 100000011,
    cards: [107431010, 107831010, 107541010],
    name: say('Season of Embers', '残り火の季節'),
  },
  {
    id: 6,
    sleeve: 3000028,
    emblem: 100000012,
    cards: [107733010, 107231010, 107841010],
    name: say('Season of Blossoms', '花びらの季節'),
  },
  {
    id: 7,
    sleeve: 3000029,
    emblem: 100000013,
    cards: [107131010, 107531010, 107241010],
    name: say('Season of Rain', '雨の季節'),
  },
  {
    id: 8,
    sleeve: 3000030,
    emblem: 100000014,
    cards: [107431010, 107831010, 107541010],
    name: say('Season of Kites', '凧の季節'),
  },
  {
    id: 9,
    sleeve: 3000031,
    emblem: 100000015,
    cards: [107733010, 107231010, 107841010],
    name: say('Season of Shells', '貝がらの季節'),
  },
  {
    id: 10,
    sleeve: 3000032,
    emblem: 100000016,
    cards: [107131010, 107531010, 107241010],
    name: say('Season of Fireflies', 'ほたるの季節'),
  },
  {
    id: 11,
    sleeve: 3000033,
    emblem: 100000017,
    cards: [107431010, 107831010, 107541010],
    name: say('Season of Leaves', '木の葉の季節'),
  },
  {
    id: 12,
    sleeve: 3000034,
    emblem: 100000018,
    cards: [107733010, 107231010, 107841010],
    name: say('Season of Cranes', '折り鶴の季節'),
  },
  {
    id: 13,
    sleeve: 3000035,
    emblem: 100000019,
    cards: [107131010, 107531010, 107241010],
    name: say('Season of Bells', '鐘の季節'),
  },
  {
    id: 14,
    sleeve: 3000036,
    emblem: 100000020,
    cards: [107431010, 107831010, 107541010],
    name: say('Season of Stars', '星の季節'),
  },
];
/** Fills complete pages of rewards: level 1 has none, and a page shows 7. */
const LEVELS = 29;
const pointsFor = (steps) => 250 * steps + 3 * steps * (steps - 1);

/** Data for the server. */
export const BATTLE_PASS = {
  weeks: 4,
  weeklyLimit: 2500,
  points: {won: 100, played: 30}, // points for a battle
  // Points at which each level is reached. The last one is two steps after the one before.
  levels: Array.from({length: LEVELS}, (_, i) => pointsFor(i === LEVELS - 1 ? i + 1 : i)),
  appeals: [5, 10, 20, LEVELS], // levels at which the client advertises the premium pass
  seasons: SEASONS.map((season) => ({
    id: season.id,
    name: season.name,
    normal: track(free(season)),
    premium: track(premium(season)),
  })),
  products: [
    {
      id: 1,
      price: 500,
      name: say('Premium Pass', 'プレミアムパス'),
      description: say(
        'One more reward for each level of this season, including every level you have already reached.',
        '今シーズンの各レベルに、もうひとつの報酬。\\nすでに達成したレベルの分は、すぐに受け取れます。',
      ),
    },
  ],
  description: say(
    'The premium pass opens the lower row of rewards until the season ends.',
    'プレミアムパスを買うと、シーズン終了まで\\n下の段の報酬も受け取れます。',
  ),
};
