// Decks that players can copy. They come in series, for each format and class, with a comment by their player.
import {MOST_COPIES} from '../base/cards.mjs';
import {FORMATS} from '../base/formats.mjs';
import {say, textIn} from '../base/languages.mjs';
import {crossoverOf, releaseOf} from '../base/release.mjs';
import {isAllowed, ROTATIONS} from '../base/rotations.mjs';

import {sleeveOf} from './classes.mjs';

const LETTERS = 2;
const LANTERN = 1;
const SERIES = {
  [LETTERS]: say('Letters from the Sea', '海からの手紙'),
  [LANTERN]: say('The First Lantern', '最初の灯火'),
};

/** Comments on the sample decks, by class. */
const SAMPLES = {
  1: {
    by: 'Maelin',
    text: say('Fill the board with small friends, then make them large.', '小さな仲間を並べて、まとめて大きくしよう。'),
  },
  2: {
    by: 'Torben',
    text: say('Plain, quick and proud. A good deck to begin with.', '素直で速い。はじめての一つにどうぞ。'),
  },
  3: {
    by: 'しおり',
    text: say('Keep a spell for each turn. They grow while they wait.', '毎ターン呪文を。待つほど強くなります。'),
  },
  4: {
    by: 'Grumbold',
    text: say('Slow to wake. Give it seven turns and stand back.', '寝起きが悪い。7ターン待って、離れて見よう。'),
  },
  5: {
    by: 'Esra',
    text: say('Nothing here minds being destroyed. Quite the opposite.', '破壊されても平気。むしろ歓迎です。'),
  },
  6: {
    by: '夜更かし',
    text: say(
      'Keep their cards quiet. Four guests at the last ball win.',
      '相手のカードを封じ、終わりの夜会に4体そろえれば勝ちです。',
    ),
  },
  7: {
    by: 'Aurel',
    text: say('Light the candles early. The end of the battle is yours.', '灯は早めに。終盤はあなたのものです。'),
  },
  8: {
    by: 'Pim',
    text: say(
      'Small parts, many of them. Somebody will put them together.',
      '部品は小さく、たくさん。だれかが組み立てます。',
    ),
  },
};
const FROM_SHOP = say(
  'Ready for battle, and a good start for ideas of your own.',
  'このまま戦えて、自分なりの工夫もしやすいデッキです。',
);
const PAIRS = [
  {
    main: 1,
    sub: 2,
    by: 'Maelin & Torben',
    name: say('Moss and Banners', '苔と旗'),
    text: say('Her friends, his orders.', '仲間は彼女、号令は彼。'),
  },
  {
    main: 6,
    sub: 7,
    by: '夜更かし',
    name: say('Dusk and Candles', '夕闇とろうそく'),
    text: say('What one side spends, the other one mends.', '片方が使い、片方が直す。'),
  },
];

export default (server) => {
  const {cards, players} = server;
  /** The rarest card of the main class. */
  const bestOf = (clan, list) =>
    cards()
      .ordinary.filter((card) => card.clan === clan && list.includes(card.id))
      .sort((a, b) => b.rarity - a.rarity)[0].id;
  const describe =
    (format, language) =>
    ({class_id: classId, sub_class_id: sub = 0, name, by, text, list}) => {
      const rotation = ROTATIONS.findLast((rotation) => isAllowed(cards(), rotation, list));
      return {
        deck_no: 0,
        format,
        deck_name: textIn(name, language),
        class_id: classId,
        sub_class_id: sub,
        sleeve_id: sleeveOf(classId),
        leader_skin_id: 0,
        card_id_array: list,
        ...(rotation && !sub && {rotation_id: rotation.id}),
        player_name: by,
        introduction: textIn(text, language),
        thumbnail_card_id: bestOf(classId, list),
      };
    };
  const samples = () =>
    cards().decks.map(({class_id: classId, name, cards: list}) => ({
      ...SAMPLES[classId],
      class_id: classId,
      name,
      list,
    }));
  /** Decks from the shop, with newer or older cards. */
  const ofShop = (isNew) =>
    cards()
      .shop.decks.flatMap(({products}) => products)
      .filter(({star}) => cards().about.get(star)?.set > 10001 === isNew)
      .map(({clan, title, cards: list}) => ({
        class_id: clan,
        name: title,
        by: players.bots()[clan * 7].account.name,
        text: FROM_SHOP,
        list: list.flatMap(([id, copies]) => Array(copies).fill(id)),
      }));
  const pairs = () =>
    PAIRS.map(({main, sub, ...more}) => {
      const cardsOf = (clan, count) =>
        cards()
          .ordinary.filter((card) => card.clan === clan && cards().sets.includes(card.set))
          .flatMap(({id}) => Array(MOST_COPIES).fill(id))
          .slice(0, count);
      const list = [...cardsOf(main, 27), ...cardsOf(sub, 13)];
      return {class_id: main, sub_class_id: sub, list, ...more};
    });
  /** The series whose cards are used for Unlimited, so that players can play a copied deck at once. */
  const unlimited = () => (releaseOf(server).isEarly ? LANTERN : LETTERS);
  const CONTENTS = {
    [LETTERS]: (player, language) => [
      ...samples().map(describe(FORMATS.rotation, language)),
      ...ofShop(unlimited() === LETTERS).map(describe(FORMATS.unlimited, language)),
      ...(crossoverOf(server, player).isOpen ? pairs().map(describe(FORMATS.crossover, language)) : []),
    ],
    [LANTERN]: (_, language) => ofShop(false).map(describe(FORMATS.rotation, language)),
  };
  return {
    requests: {
      'introduce_deck/info': (player, {series_id: wanted}, {language}) => {
        const id = Object.hasOwn(CONTENTS, wanted) ? Number(wanted) : LETTERS;
        return {
          series_id: id,
          display_format: FORMATS.rotation,
          display_deck_list: CONTENTS[id](player, language),
          series_list: [LETTERS, LANTERN].map((seriesId) => ({
            series_id: seriesId,
            series_name: textIn(SERIES[seriesId], language),
          })),
          // The decks of a format may belong to another series. For Unlimited, they are the shop's latest ones.
          ...(id === LETTERS && {
            alternative_list: [
              {alternative_format: FORMATS.unlimited, alternative_series_name: textIn(SERIES[unlimited()], language)},
            ],
          }),
        };
      },
    },
  };
};
