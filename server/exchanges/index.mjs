// Exchanging goods for others, and the history of received goods. content/shop/more.mjs defines the offers.
import {GOODS} from '../base/goods.mjs';
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {countRow} from '../base/rewards.mjs';
import {monthOf} from '../base/time.mjs';

import {cardLending, OFFER_CHANGED} from './lending.mjs';

const MOST_HISTORY = 50;

export default (server) => {
  const {cards, clock, goods, rows} = server;
  /** Under this key, the player's uses of an offer are counted. Monthly offers have another one each month. */
  const keyOf = ({id, monthly}) => (monthly ? `${id} ${monthOf(clock.now())}` : String(id));
  /**
   * How often the player can still use this offer. Tickets for leaders and decks are limited to those that the player
   * can still spend.
   */
  const rest = (player, offer) => {
    const left = offer.rest - (player.exchanges.done[keyOf(offer)] ?? 0);
    const {type, id} = offer.get;
    const isForSeries = type === GOODS.item && Object.values(cards().shop.tickets).includes(id);
    return isForSeries ? Math.max(0, Math.min(left, rows('tickets').missing(player, id))) : left;
  };
  goods.given = ({exchanges}, {type, id, number}) => {
    if (type === GOODS.card) return;
    exchanges.history.unshift({
      ...countRow({type, id, number}),
      message: '',
      acquire_type: 1,
      acquire_time: clock.text(),
    });
    exchanges.history.length = Math.min(exchanges.history.length, MOST_HISTORY);
  };

  return {
    newcomer: () => ({done: {}, early: 0, history: []}),
    requests: {
      'item_purchase/info': (player, _, {language}) => ({
        item_purchase_info: cards()
          .shop.exchanges.map((offer) => ({
            purchase_id: offer.id,
            purchase_item_type: offer.get.type,
            purchase_item_id: offer.get.id,
            purchase_item_num: offer.get.number,
            purchase_name: offer.name ? textIn(offer.name, language) : '',
            require_item_type: offer.pay.type,
            require_item_id: offer.pay.id,
            require_item_num: offer.pay.number,
            is_monthly_reset: Number(Boolean(offer.monthly)),
            rest: rest(player, offer),
          }))
          .filter(
            (offer) =>
              offer.purchase_item_type !== GOODS.sleeve ||
              !goods.count(player, {type: GOODS.sleeve, id: offer.purchase_item_id}),
          ),
        user_card_pack_ticket_list: Object.entries(player.purse.items)
          .filter(([id]) => (id > 10000 && id < 60000) || id > 90000) // pack tickets
          .map(([id, number]) => ({item_id: Number(id), number})),
      }),
      // `rest`: the number that the player saw. If it is outdated, the request was repeated, or the offer has changed.
      'item_purchase/purchase': (player, {purchase_id: id, rest: seen}) => {
        const offer = cards().shop.exchanges.find((exchange) => exchange.id === Number(id));
        if (!offer || rest(player, offer) < 1 || rest(player, offer) !== Number(seen)) throw new Refused(OFFER_CHANGED);
        goods.take(player, offer.pay);
        goods.give(player, offer.get);
        player.exchanges.done[keyOf(offer)] = (player.exchanges.done[keyOf(offer)] ?? 0) + 1;
      },
      'item_acquire_history/info': ({exchanges}) => ({histories: exchanges.history}),
      ...cardLending(server),
    },
  };
};
