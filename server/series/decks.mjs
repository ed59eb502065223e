// The shop for built decks. Each can be bought several times. The first purchase may be cheaper, and brings more.
import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {releaseOf} from '../base/release.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {pay} from '../base/sales.mjs';
import {enterLottery} from '../lottery/progress.mjs';

import {dueRewards, findProduct, pricesAs, seriesOnSale, ticketCost} from './shop.mjs';

const boughtTimes = ({series}, {product}) => series.decks[product] ?? 0;
const priceFor = (player, deck) => (deck.first && !boughtTimes(player, deck) ? deck.first : deck.price);
const isSoldOut = (player, deck) => boughtTimes(player, deck) >= deck.most;
const hasNews = (player, {isNew, products}) => isNew && products.some((deck) => !isSoldOut(player, deck));

export function deckShop(server) {
  const {cards, goods} = server;
  /** Number of decks bought in a series. This includes decks that aren't sold now. */
  const boughtIn = (player, {id}) =>
    cards()
      .shop.decks.find((series) => series.id === id)
      .products.reduce((sum, deck) => sum + boughtTimes(player, deck), 0);
  const deckRow = (player) => (deck) => {
    const times = boughtTimes(player, deck);
    return {
      product_id: deck.product,
      product_name: deck.name,
      leader_id: deck.clan,
      deck_code: deck.code,
      featured_card_id: deck.star,
      purchase_num_max: deck.most,
      purchase_num_current: times,
      is_first_price: Boolean(deck.first) && !times,
      sales_period_info: {},
      rewards: dueRewards(server, player, deck.more, times > 0).map(rewardRow), // only the first purchase brings them
      ...pricesAs(priceFor(player, deck), {
        crystal: 'price_crystal',
        rupy: 'price_rupy',
        ticket: 'price_ticket',
        ticketId: 'ticket_id',
      }),
    };
  };
  const seriesRow = (player) => (series) => ({
    series_id: series.id,
    is_new: hasNews(player, series),
    products: series.products.map(deckRow(player)),
    series_rewards: series.rewards.map((rewards, i) => {
      const isReceived = boughtIn(player, series) > i;
      return {reward_list: dueRewards(server, player, rewards, isReceived).map(rewardRow), is_get: isReceived};
    }),
  });
  /**
   * The cards that the buyer gets. Basic cards are left out, because everybody has them. A lent deck only lends the
   * cards of the latest set.
   */
  const cardsIn = ({cards: list, isLent}) => {
    const {latest} = releaseOf(server);
    return list
      .filter(([id]) => cards().ether[id])
      .map(([id, copies]) => ({
        type: isLent && cards().about.get(id).set === latest ? GOODS.spotCard : GOODS.card,
        id,
        number: copies,
      }));
  };
  const buy = (player, {product_id: id, sales_type: way}) => {
    const deck = findProduct(server, 'decks', id);
    const series = seriesOnSale(server, 'decks').find(({products}) => products.includes(deck));
    if (!deck || isSoldOut(player, deck)) throw new Refused();
    const times = boughtTimes(player, deck);
    pay(goods, player, priceFor(player, deck), way);
    player.series.decks[deck.product] = times + 1;
    goods.give(player, ...cardsIn(deck), ...(times ? [] : deck.more));
    const rewards = dueRewards(server, player, series.rewards[boughtIn(player, series) - 1] ?? []);
    goods.give(player, ...rewards);
    return {...enterLottery(server, player), series_rewards: rewards.map(rewardRow)};
  };
  return {
    hasNews,
    /** The tickets of this kind that all decks cost which the player can still buy. */
    ticketsNeeded: (player, ticketId) =>
      seriesOnSale(server, 'decks')
        .flatMap(({products}) => products)
        .reduce((sum, deck) => sum + ticketCost(deck, ticketId) * (deck.most - boughtTimes(player, deck)), 0),
    requests: {
      'build_deck/info': (player) => seriesOnSale(server, 'decks').map(seriesRow(player)),
      'build_deck/buy': buy,
      'build_deck/get_purchase_count': (player, {product_id: id}) => {
        const deck = findProduct(server, 'decks', id);
        if (!deck) throw new Refused();
        return {purchase_num_max: deck.most, purchase_num_current: boughtTimes(player, deck)};
      },
    },
  };
}
