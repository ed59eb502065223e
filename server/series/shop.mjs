// What the shops for leaders, sleeves and built decks have in common. content/shop/series.mjs defines their products.
import {GOODS} from '../base/goods.mjs';
import {releaseOf} from '../base/release.mjs';

/**
 * Everything of a kind that is sold now, by series. Players must be able to use what they buy, so products with cards
 * of an unreleased set aren't sold yet.
 */
export function seriesOnSale(server, kind) {
  const {isEarly, latest} = releaseOf(server);
  const {about, shop} = server.cards();
  if (!isEarly) return shop[kind];
  const isOut = (id) => about.get(id).set !== latest;
  const isSoldNow = ({cards: deck = [], more}) =>
    deck.every(([id]) => isOut(id)) && more.every(({type, id}) => type !== GOODS.card || isOut(id));
  return shop[kind]
    .map((series) => ({...series, products: series.products.filter(isSoldNow)}))
    .filter(({products}) => products.length);
}
export const findProduct = (server, kind, id) =>
  seriesOnSale(server, kind)
    .flatMap(({products}) => products)
    .find(({product}) => product === Number(id));

export const owns = ({goods}, player, type, id) => goods.count(player, {type, id}) > 0;
/** True for things that the player owns already and can't own twice. */
export const isOwned =
  (server, player) =>
  ({type, id}) =>
    [GOODS.sleeve, GOODS.emblem, GOODS.leader].includes(type) && owns(server, player, type, id);
/** Gives everything that a product contains, except what the player owns already and can't own twice. */
export const giveContents = (server, player, contents) =>
  server.goods.give(
    player,
    ...contents.map((reward) => (isOwned(server, player)(reward) ? {...reward, number: 0} : reward)),
  );
/** What the player really gets for completing a series, or for the first deck of a kind. */
export const dueRewards = ({goods}, player, rewards, isReceived) =>
  rewards.map((reward) => goods.due(player, reward, isReceived));

export const ticketsOf = ({goods}, player, ticketId) =>
  ticketId ? goods.count(player, {type: GOODS.item, id: ticketId}) : 0;
/** The number of these tickets that something costs. */
export const ticketCost = ({price}, ticketId) => (price.ticketId === ticketId ? price.ticket : 0);

/** Only the prices that exist, renamed for the answer. */
export const pricesAs = (price, names) =>
  Object.fromEntries(
    Object.entries(names)
      .filter(([key]) => price[key] !== undefined)
      .map(([key, name]) => [name, price[key]]),
  );
