// Leaders, sleeves and decks, in series. The newest comes first.
//   price    {crystal, rupy, ticket: [item, number]}: the player chooses one. It is free if crystal and rupy are 0.
//            Don't combine a ticket with crystals, because the game would not offer the ticket.
//   more     what comes with it: goods as [type, id, number]
// Series of leaders:
//   set      its name as a set, which is sold for the series' price; isClosed: not any more
//   reward   for players who have all its leaders
// Decks:
//   first    the price of the first copy; most: how many copies a player can buy
//   star     the card on its picture
//   isLent   cards of the latest set are only lent
//   rewards  of a series: for the first deck that a player buys, for the second, and so on
const say = (Eng, Jpn) => ({Eng, Jpn});
const CARD = 5;
const SLEEVE = 6;
const EMBLEM = 7;
const ITEM = 4;
const CRYSTAL = 2;
const emblem = (id) => [EMBLEM, 100000000 + id, 1];
const sleeve = (id) => [SLEEVE, 3000000 + id, 1];
export const LEADER_TICKET = 70001;
export const DECK_TICKET = 60001;

export const LEADERS = [
  {
    id: 5,
    isNew: true,
    name: say("Clockmakers' Fair", '時計師の祭り'),
    intro: say('She winds the moon. Somebody has to.', '月のねじを巻くのは彼女の役目。'),
    leaders: [
      {
        skin: 500028,
        clan: 8,
        price: {crystal: 0, rupy: 0},
        name: say('Tolly', 'トリー'),
        voice: say('Music box', 'オルゴール'),
        intro: say('Repairs clocks that never asked for it.', '頼まれてもいない時計を直す。'),
      },
    ],
  },
  {
    id: 4,
    name: say('Masks and Mirrors', '仮面と鏡'),
    intro: say('At this ball everybody comes as somebody else.', 'だれもが別のだれかになる舞踏会。'),
    leaders: [
      {
        skin: 500026,
        clan: 6,
        price: {rupy: 3000},
        name: say('Corvina', 'コルヴィナ'),
        voice: say('Cello', 'チェロ'),
        intro: say('Has danced with her own reflection, and led.', '鏡の中の自分と踊り、リードした。'),
        more: [emblem(5)],
      },
    ],
  },
  {
    id: 3,
    set: say('Deep Winter Set', '深い冬セット'),
    price: {crystal: 800, rupy: 7000},
    reward: [sleeve(16), emblem(6)],
    name: say('Deep Winter', '深い冬'),
    intro: say('Two who know each path below the snow.', '雪の下の道を知るふたり。'),
    leaders: [
      {
        skin: 500025,
        clan: 5,
        price: {crystal: 500, rupy: 4000},
        name: say('Iwen', 'イウェン'),
        voice: say('Handbell', 'ハンドベル'),
        intro: say('Rings the bell that only the snow can hear.', '雪にだけ聞こえる鐘を鳴らす。'),
      },
      {
        skin: 500022,
        clan: 2,
        price: {crystal: 500, rupy: 4000},
        name: say('Halvard', 'ハルヴァルド'),
        voice: say('Fiddle', 'フィドル'),
        intro: say('Captain of a regiment of three, and a sledge.', '三人とそり一台の隊長。'),
      },
    ],
  },
  {
    id: 2,
    set: say('Night Market Set', '夜の市セット'),
    price: {crystal: 700},
    isClosed: true,
    reward: [emblem(7)],
    name: say('The Night Market', '夜の市'),
    intro: say(
      'Open until the last lantern falls asleep. The set is sold out.',
      '最後の灯がねむるまで、開いています。セットは売り切れました。',
    ),
    leaders: [
      {
        skin: 500021,
        clan: 1,
        price: {crystal: 400},
        name: say('Fennick', 'フェニック'),
        voice: say('Harp', 'ハープ'),
        intro: say('Sells moss by the ounce and secrets by the pound.', '苔は量り売り、秘密はまとめ売り。'),
      },
      {
        skin: 500024,
        clan: 4,
        price: {ticket: [LEADER_TICKET, 1]},
        name: say('Brisa', 'ブリサ'),
        voice: say('Drum', '太鼓'),
        intro: say('Swallows fire and gives it back politely.', '火を飲み、ていねいに返す。'),
      },
    ],
  },
  {
    id: 1,
    set: say('Wanderers Set', '旅立ちセット'),
    price: {ticket: [LEADER_TICKET, 2]},
    reward: [sleeve(17)],
    name: say('Wanderers', '旅立ち'),
    intro: say('Leaders who took to the road.', '旅に出たリーダーたち。'),
    leaders: [
      {
        skin: 500008,
        clan: 7,
        price: {crystal: 500},
        name: say('Losaria', 'ロサリア'),
        voice: say('Chimes', 'チャイム'),
        intro: say('Somebody watches over her. She waves back.', '見守るだれかに、手をふりかえす。'),
      },
      {
        skin: 500011,
        clan: 3,
        price: {crystal: 500, rupy: 4500},
        name: say('Quilla', 'クイラ'),
        voice: say('Piccolo', 'ピッコロ'),
        intro: say('Folds her letters, and they deliver themselves.', '手紙を折ると、ひとりで飛んでいく。'),
      },
    ],
  },
];

export const SLEEVES = [
  {
    id: 5,
    isNew: true,
    name: say('Far Shores', '遠い岸'),
    intro: say('For decks that have seen the sea.', '海を見たデッキのために。'),
    products: [
      {price: {crystal: 100, rupy: 800}, name: say('Paper Fleet', '紙の艦隊'), goods: [sleeve(22)]},
      {price: {crystal: 250}, name: say('Deep and Shallow', '深みと浅瀬'), goods: [sleeve(21), sleeve(23), emblem(4)]},
    ],
  },
  {
    id: 4,
    name: say('Folded Things', '折りもの'),
    intro: say('Each of them was flat once.', 'どれも、はじめは平らだった。'),
    products: [
      {price: {crystal: 0, rupy: 0}, name: say('A Gift from the Folders', '折り手からの贈りもの'), goods: [sleeve(19)]},
      {
        price: {crystal: 300, rupy: 2500},
        name: say('Herons and Company', '鷺と仲間たち'),
        goods: [sleeve(20), [CARD, 107111010, 3], [CARD, 107411010, 3]],
      },
    ],
  },
  {
    id: 3,
    name: say('Small Lights', '小さな灯'),
    intro: say('For evenings that go on a little longer.', 'もう少しだけ続く夜のために。'),
    products: [
      {price: {crystal: 150}, name: say('Evening Walk', '夕暮れの散歩'), goods: [sleeve(17), emblem(3)]},
      {
        price: {crystal: 400, rupy: 3500},
        name: say('Festival of Lights', '灯の祭り'),
        goods: [sleeve(18), sleeve(16), emblem(4), emblem(5), emblem(6)],
      },
    ],
  },
  {
    id: 2,
    name: say('Beasts of the Road', '道の獣たち'),
    intro: say('They guard your cards and ask for little.', 'あなたのカードを守ります。ごはんは控えめ。'),
    products: [
      {price: {rupy: 600}, name: say('Night Whale', '夜の鯨'), goods: [sleeve(14)]},
      {price: {rupy: 600}, name: say('Ember Fox', '残り火の狐'), goods: [sleeve(15)]},
    ],
  },
  {
    id: 1,
    name: say('First Tales', 'はじまりの物語'),
    intro: say('Sleeves for the start of a journey.', '旅のはじめに似合うスリーブです。'),
    products: [
      {price: {crystal: 80, rupy: 500}, name: say('Moonlit Night', '月夜'), goods: [sleeve(12)]},
      {price: {crystal: 80, rupy: 500}, name: say('Golden Bough', '金枝'), goods: [sleeve(13)]},
    ],
  },
];

/** For decks without new cards. Every player has their cards from the first day. */
const BEGUN_WITH = say(
  'The decks you began with, for more copies of their cards.',
  'はじめから持っているデッキと同じカードが増えます。',
);
// A deck is the sample deck of its class, in which some cards ([id, number]) replace basic ones.
export const DECKS = [
  {
    id: 5,
    isNew: true,
    name: say('By the Next Tide', '次の潮で'),
    intro: say('Decks full of letters from the sea.', '海からの手紙がつまったデッキ。'),
    rewards: [[sleeve(16)], [emblem(6)]],
    decks: [
      {
        clan: 2,
        code: 'fleet',
        price: {crystal: 500},
        first: {crystal: 200},
        most: 3,
        star: 107241010,
        name: say('Ever After at Sea', '海のいつまでも'),
        cards: [
          [107241010, 2],
          [107231010, 2],
          [107221010, 3],
          [107211010, 3],
        ],
        more: [sleeve(22)],
      },
      {
        clan: 8,
        code: 'tides',
        price: {crystal: 500},
        first: {crystal: 200},
        most: 3,
        star: 107841010,
        name: say('Engines Below', '海の下の機関'),
        cards: [
          [107841010, 2],
          [107831010, 2],
          [107821010, 3],
          [107811010, 3],
        ],
        more: [emblem(4)],
      },
    ],
  },
  {
    id: 4,
    name: say('Borrowed Courage', '借りた勇気'),
    intro: say('Their best cards are on loan.', '強いカードは、貸し出しです。'),
    decks: [
      {
        clan: 6,
        code: 'pearl',
        price: {ticket: [DECK_TICKET, 1]},
        most: 1,
        star: 107641010,
        isLent: true,
        name: say('The Red Tide', '赤潮'),
        cards: [
          [107641010, 2],
          [107634010, 2],
          [107621010, 3],
        ],
      },
      {
        clan: 7,
        code: 'shore',
        price: {ticket: [DECK_TICKET, 1]},
        most: 1,
        star: 107741010,
        isLent: true,
        name: say('Toward the Far Shore', '遠い岸へ'),
        cards: [
          [107741010, 2],
          [107733010, 2],
          [107721010, 3],
        ],
      },
    ],
  },
  {
    id: 3,
    name: say('A Helping Hand', '手助け'),
    intro: say('For those who have just arrived.', '着いたばかりのあなたへ。'),
    decks: [
      {
        clan: 1,
        code: 'reeds',
        price: {crystal: 0, rupy: 0},
        most: 1,
        star: 107131010,
        name: say('Lights in the Reeds', '葦の灯'),
        cards: [
          [107131010, 2],
          [107111010, 3],
        ],
      },
    ],
  },
  {
    id: 2,
    name: say('Second Steps', 'つぎの一歩'),
    intro: BEGUN_WITH,
    rewards: [[[ITEM, 10001, 3]], [[CRYSTAL, 0, 50]]],
    decks: [
      {
        clan: 5,
        code: 'knell',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101541010,
        name: say('Last Words', '最後のことば'),
        cards: [],
      },
      {
        clan: 6,
        code: 'dusky',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101611060,
        name: say('Bad Company', 'わるい仲間'),
        cards: [],
      },
      {
        clan: 7,
        code: 'lumen',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101741010,
        name: say('Patience and Light', '忍耐と光'),
        cards: [],
      },
      {
        clan: 8,
        code: 'gears',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101811060,
        name: say('Some Assembly Required', '組み立て式'),
        cards: [],
      },
    ],
  },
  {
    id: 1,
    name: say('First Steps', 'はじめの一歩'),
    intro: BEGUN_WITH,
    rewards: [[[ITEM, 10001, 3]], [[CRYSTAL, 0, 50]]],
    decks: [
      {
        clan: 1,
        code: 'thorn',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101111060,
        name: say('Many Small Friends', '小さな仲間たち'),
        cards: [],
      },
      {
        clan: 2,
        code: 'flags',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101241010,
        name: say('Under the Banner', '旗のもとに'),
        cards: [],
      },
      {
        clan: 3,
        code: 'runes',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101341010,
        name: say('Spells upon Spells', '呪文に呪文'),
        cards: [],
      },
      {
        clan: 4,
        code: 'ember',
        price: {crystal: 300, rupy: 2500},
        most: 3,
        star: 101411070,
        name: say('Slow and Tall', 'ゆっくり、大きく'),
        cards: [],
      },
    ],
  },
];
