// Leaders, sleeves and built decks, which are sold in series. Each has a shop in a file of its own.
import {deckShop} from './decks.mjs';
import {leaderShop} from './leaders.mjs';
import {seriesOnSale, ticketsOf} from './shop.mjs';
import {sleeveShop} from './sleeves.mjs';

export default (server) => {
  const leaders = leaderShop(server);
  const sleeves = sleeveShop(server);
  const decks = deckShop(server);
  const newsIn = (player, kind, {hasNews}) => ({
    is_new: seriesOnSale(server, kind).some((series) => hasNews(player, series)),
  });
  const news = (player) => ({
    shop_notification: {
      leader_skin: newsIn(player, 'leaders', leaders),
      sleeve: newsIn(player, 'sleeves', sleeves),
      build_deck: newsIn(player, 'decks', decks),
    },
  });
  return {
    newcomer: () => ({sleeves: [], decks: {}, claimed: []}),
    tickets: {
      /** How many tickets of this kind the player still needs to buy everything that they can pay for. */
      missing: (player, ticketId) =>
        leaders.ticketsNeeded(player, ticketId) +
        decks.ticketsNeeded(player, ticketId) -
        ticketsOf(server, player, ticketId),
    },
    home: news,
    refresh: news,
    requests: {...leaders.requests, ...sleeves.requests, ...decks.requests},
  };
};
