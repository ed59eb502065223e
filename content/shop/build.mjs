// Turns the products of all shops into tables and texts for the game, and into data for the server.
import {LATEST_SET, PACK_SETS, REPRINTS, setOf} from '../cards/tables.mjs';
import {writeCsv} from '../lib/csv.mjs';

import {CRYSTALS, EXCHANGES, GIFTS, SPOT_PRICES} from './more.mjs';
import {PACKS, WITH_LEADERS} from './packs.mjs';
import {DECK_TICKET, DECKS, LEADER_TICKET, LEADERS, SLEEVES} from './series.mjs';

const text = (path, data) => ({path: `Master/${path}`, kind: 'text', data: Buffer.from(data)});
/** texts: {key: {Eng, Jpn}} */
function texts(name, all) {
  const of = (language) => Object.fromEntries(Object.entries(all).map(([key, both]) => [key, both[language]]));
  return text(`text/${name}`, JSON.stringify({[name]: {Jpn: of('Jpn'), Eng: of('Eng')}}, null, 1));
}
const goods = (list = []) => list.map(([type, id, number]) => ({type, id, number}));
const rewardsOf = ({rewards}) => rewards?.map(([count, ...list]) => [count, goods(list)]);
const earlyOf = ({early}) => early && {...early, rewards: rewardsOf(early), filled: goods([early.filled])};
const priceOf = ({ticket, ...money} = {}) => ({...money, ...(ticket && {ticket: ticket[1], ticketId: ticket[0]})});

/** A shop with series: the table and texts of the series. */
function series(list, {table, prefix, columns = []}) {
  const row = ({id}) => [
    id,
    `${prefix}S_${id}_name`,
    ...columns.map((name) => `${prefix}S_${id}_${name}`),
    `${prefix}S_${id}_intro`,
    `${table}_series_${id}_title`,
    `${table}_series_${id}_drumroll`,
  ];
  return {
    rows: [
      ['id', 'name', ...columns.map((name) => `${name}_name`), 'introduction', 'title_path', 'drumroll_path'],
      ...list.map(row),
    ],
    texts: Object.fromEntries(
      list.flatMap(({id, name, intro, set = name}) =>
        [
          [`${prefix}S_${id}_name`, name],
          [`${prefix}S_${id}_set`, set],
          [`${prefix}S_${id}_intro`, intro],
        ].filter(([key]) => columns.includes('set') || !key.endsWith('_set')),
      ),
    ),
  };
}
const numbered = (id, list) => list.map((product, i) => ({product: id * 100 + i + 1, ...product}));

/** The sample deck of a class as [[card, number]], in which `cards` replace basic cards. */
function deckOf(sample, cards) {
  const deck = new Map();
  for (const id of sample.cards) deck.set(id, (deck.get(id) ?? 0) + 1);
  let room = cards.reduce((sum, [, number]) => sum + number, 0);
  for (const id of [...deck.keys()].sort((a, b) => a - b)) {
    const goes = Math.min(room, deck.get(id));
    room -= goes;
    deck.set(id, deck.get(id) - goes);
  }
  return [...cards, ...[...deck].filter(([, number]) => number)];
}

/** The products of all series in a list. key: the member that has them. */
const productsOf = (list, key) =>
  list.flatMap((one) => numbered(one.id, one[key]).map((product) => ({series: one.id, ...product})));
/** Built decks with their cards. samples: the decks of the sample. */
const builtDecks = (samples) =>
  productsOf(DECKS, 'decks').map((deck) => {
    const sample = samples.find(({class_id: id}) => id === deck.clan);
    return {...deck, list: deckOf(sample, deck.cards)};
  });

/** The names of products, and what `more` adds for each. */
const productTexts = (name, list, more = () => []) =>
  texts(name, Object.fromEntries(list.flatMap((one) => [[`P_${one.product}`, one.name], ...more(one)])));
function tablesAndTexts(built) {
  const leaders = series(LEADERS, {table: 'skin', prefix: 'LS', columns: ['set']});
  const sleeves = series(SLEEVES, {table: 'sleeve', prefix: 'SS'});
  const decks = series(DECKS, {table: 'build_deck', prefix: 'BD'});
  leaders.rows.forEach((row, i) => row.push(i ? 0 : 'large_image'));
  const cardsInDecks = built.flatMap(({product, list, isLent}) =>
    list.map(([card, number]) => [product, card, number, Number(Boolean(isLent) && setOf(card) === LATEST_SET)]),
  );
  return [
    text('skin/leader_skin_series_master', writeCsv(leaders.rows)),
    text('sleeve/sleeve_series_master', writeCsv(sleeves.rows)),
    text('builddeck/build_deck_series_master', writeCsv(decks.rows)),
    text('builddeck/build_deck_package_master', writeCsv([['deck', 'card', 'count', 'spot'], ...cardsInDecks])),
    texts('leaderskinseriestext', leaders.texts),
    texts('sleeveseriestext', sleeves.texts),
    texts('builddeckseriestext', decks.texts),
    productTexts('leaderskinproducttext', productsOf(LEADERS, 'leaders'), (one) => [
      [`P_${one.product}_intro`, one.intro],
      [`P_${one.product}_voice`, one.voice],
    ]),
    productTexts('sleeveproducttext', productsOf(SLEEVES, 'products')),
    productTexts('builddeckproducttext', built),
  ];
}

/** A product as the server knows it. */
const sold = (one, more) => ({
  product: one.product,
  name: `P_${one.product}`,
  price: priceOf(one.price),
  more: goods(one.more),
  ...more,
});
const soldDeck = (deck) =>
  sold(deck, {
    clan: deck.clan,
    code: deck.code,
    first: deck.first,
    most: deck.most,
    star: deck.star,
    title: deck.name,
    cards: deck.list,
    isLent: Boolean(deck.isLent),
  });
const dataForServer = (cards, built) => ({
  packs: PACKS.map((pack) => ({...pack, rewards: rewardsOf(pack), early: earlyOf(pack)})),
  withLeaders: WITH_LEADERS,
  leaders: LEADERS.map((one) => ({
    id: one.id,
    isNew: Boolean(one.isNew),
    set: one.set ? (one.isClosed ? 2 : 1) : 0,
    price: priceOf(one.price),
    reward: goods(one.reward),
    products: numbered(one.id, one.leaders).map((leader) => sold(leader, {leader: leader.skin})),
  })),
  sleeves: SLEEVES.map((one) => ({
    id: one.id,
    isNew: Boolean(one.isNew),
    products: numbered(one.id, one.products).map((product) => sold({...product, more: product.goods})),
  })),
  decks: DECKS.map((one) => ({
    id: one.id,
    isNew: Boolean(one.isNew),
    rewards: (one.rewards ?? []).map(goods),
    products: built.filter((deck) => deck.series === one.id).map(soldDeck),
  })),
  tickets: {leaders: LEADER_TICKET, decks: DECK_TICKET},
  exchanges: EXCHANGES.map((one) => ({...one, get: goods([one.get])[0], pay: goods([one.pay])[0]})),
  spotPrices: SPOT_PRICES,
  names: Object.fromEntries(
    cards
      .filter(({id}) => [...PACK_SETS, REPRINTS].includes(setOf(id)))
      .map((card) => [card.id, {Eng: card.name_en, Jpn: card.name_ja}]),
  ),
  crystals: CRYSTALS,
  gifts: GIFTS.map((one) => ({...one, goods: goods([one.goods])})),
});

/**
 * cards: all cards of the sample; samples: its decks. Returns {objects: [{path, kind, data}], api: data for the
 * server}.
 */
export function buildShop(cards, samples) {
  const built = builtDecks(samples);
  return {objects: tablesAndTexts(built), api: dataForServer(cards, built)};
}
