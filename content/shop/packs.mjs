// The card packs on sale. server/base/odds.mjs has the drop rates.
//   set      the sets that its cards come from
//   base     the normal version of this pack. This one is only offered after the player has opened a normal one
//   kind     0  ordinary
//            1  with a legendary card, for a ticket
//            2  ten at once, with a special last card
//            3  the same in limited numbers
//            4  free, maybe with a leader
//            5  ten at once, with cards of one class
//            6  ten at once; some legendary cards bring a leader
//            7  free, with a legendary card and its leader
//   ways     how it is paid, see below. type_detail: one of WAY in server/packs/sale.mjs
//   hides    hidden from players who can't pay it, except in the tutorial
//   shining  percentage of premium cards, if it isn't the usual one
//   days     how long the sale lasts; then it restarts with new limits
//   limit    packs for each player in that time; isOnce: a free pack is there once in that time, not every day
//   leaders  some legendary cards bring a leader (WITH_LEADERS); 'sure': the last card always does
//   sleeve   the back of the last card
//   rewards  for a number of opened packs: goods as [type, id, number]
//   last     the guaranteed last card: of each pack, or of the last one if ten are sold at once
//   early    sales before the release of the set. limit: packs for each player; others: how many of them for tickets or
//            rupies; points: size of the gauge that fills when players pay with crystals; filled: its reward
//   show     a set whose box and sounds are used
const say = (Eng, Jpn) => ({Eng, Jpn});
const crystals = (cost) => ({type_detail: 2, cost});
const rupies = (cost) => ({type_detail: 7, cost});
const tickets = (item_id) => ({type_detail: 5, cost: 1, item_id});
/** One pack a day. */
const daily = (cost, points) => ({type_detail: 3, cost, is_daily_single: true, override_increase_gacha_point: points});
/** packs: how many are free each day. */
const free = (packs, campaign, name) => ({
  type_detail: packs > 1 ? 10 : 11,
  cost: 1,
  daily_free_gacha_count: packs,
  free_gacha_campaign_id: campaign,
  campaign_name: name,
});
const ITEM = 4;
const SLEEVE = 6;
const EMBLEM = 7;
const RUPY = 9;

export const PACKS = [
  {
    id: 10007,
    set: [10007],
    kind: 0,
    isNew: true,
    text: say('Eight cards, one silver or better.', '8枚入り。1枚はシルバー以上。'),
    ways: [crystals(100), daily(50, 20), rupies(100), tickets(10007)],
    banners: [
      ['card_pack_10007_banner_1', 'Shop_Banner_1'],
      ['card_pack_10007_banner_2', 'Shop_Banner_2'],
    ],
    early: {
      limit: 30,
      others: 10,
      points: 200,
      filled: [ITEM, 90001, 1],
      text: say('Crystals fill the gauge: a Legend Ticket!', 'クリスタルでためて、レジェンドチケット！'),
      rewards: [
        [10, [EMBLEM, 100000003, 1]],
        [20, [ITEM, 10007, 3]],
        [30, [SLEEVE, 3000014, 1]],
      ],
    },
  },
  {
    id: 93001,
    set: [10007],
    kind: 4,
    show: 10007,
    days: 30,
    leaders: 'one',
    text: say(
      'A free pack a day, maybe with a leader.\\n{remaining_purchase_time} left',
      '1日1パック無料。リーダー付きも。\\nあと{remaining_purchase_time}',
    ),
    ways: [free(1, 15, say('Welcome', 'ようこそ'))],
  },
  {
    id: 94001,
    set: [10007],
    kind: 7,
    show: 90001,
    days: 7,
    leaders: 'sure',
    last: 'legend',
    isOnce: true,
    text: say(
      'One free pack with a legend and a leader.\\n{remaining_purchase_time} left',
      'レジェンドとリーダー付き。無料！\\nあと{remaining_purchase_time}',
    ),
    ways: [free(1, 16, say('Festival of Letters', '手紙の祭り'))],
  },
  {
    id: 15007,
    base: 10007,
    set: [10007],
    kind: 0,
    show: 10007,
    shining: 50,
    text: say('Far more premium cards.', 'きらめくカードが出やすい。'),
    ways: [crystals(200), daily(150, 20), rupies(300)],
  },
  {
    id: 10001,
    set: [10001],
    kind: 0,
    text: say('Eight cards, one silver or better.', '8枚入り。1枚はシルバー以上。'),
    ways: [crystals(100), daily(50, 20), rupies(100), tickets(10001)],
  },
  {
    id: 10002,
    set: [10002],
    kind: 0,
    text: say('Older cards, for Unlimited decks.', '昔のカード。アンリミテッド用。'),
    ways: [crystals(100), daily(50, 20), rupies(80), tickets(10002)],
  },
  {
    id: 90001,
    set: [10001, 10007],
    kind: 1,
    show: 90001,
    hides: true,
    last: 'legend',
    text: say('The last card is a legend.', '8枚目はレジェンドです。'),
    ways: [tickets(90001)],
  },
  {
    id: 91001,
    set: [10001, 10007],
    kind: 2,
    show: 90001,
    days: 14,
    limit: 20,
    last: 'legend',
    sleeve: 3000013,
    text: say(
      'Ten packs, one legend guaranteed.\\n{remaining_purchase_time} left, {0} to buy',
      '10パック。レジェンド1枚確定。\\nあと{remaining_purchase_time}・残り{0}回',
    ),
    ways: [{type_detail: 8, cost: 75}],
    rewards: [
      [10, [SLEEVE, 3000015, 1]],
      [20, [RUPY, 0, 1000]],
    ],
  },
  {
    id: 91002,
    set: [10007],
    kind: 3,
    show: 10007,
    days: 7,
    limit: 10,
    last: 'legend',
    sleeve: 3000013,
    text: say(
      'Letters from the Sea: ten packs a week.\\n{remaining_purchase_time} left',
      '「海からの手紙」10パック。週に1回。\\nあと{remaining_purchase_time}',
    ),
    ways: [{type_detail: 8, cost: 50}],
    rewards: [[10, [EMBLEM, 100000004, 1], [RUPY, 0, 200]]],
  },
  {
    id: 92001,
    set: [10001, 10007],
    kind: 5,
    show: 10001,
    limit: 20,
    text: say('Ten packs for a class of your choice.\\n{0} left to buy', '好きなクラスの10パック。\\n残り{0}回'),
    ways: [{type_detail: 12, cost: 50}],
  },
  {
    id: 95001,
    set: [10007],
    kind: 6,
    show: 10007,
    days: 14,
    leaders: 'many',
    text: say(
      'Ten packs. Some legends bring a leader.\\n{remaining_purchase_time} left',
      '10パック。リーダー付きのレジェンドも。\\nあと{remaining_purchase_time}',
    ),
    ways: [{type_detail: 9, cost: 100}],
  },
];
/** Legendary cards that bring a leader, by class. They only do that in packs with leaders. */
export const WITH_LEADERS = {
  1: [107141010, 500021],
  2: [107241010, 500022],
  3: [107341010, 500011],
  4: [107441010, 500024],
  5: [107541010, 500025],
  6: [107641010, 500026],
  7: [107741010, 500008],
  8: [107841010, 500028],
};
