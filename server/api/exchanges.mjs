// Exchanging goods for others, lending cards for spot points, and the history of received goods. content/shop/more.mjs
// defines the offers.
import {MOST_COPIES} from '../base/cards.mjs';
import {GOODS} from '../base/goods.mjs';
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {releaseOf} from '../base/release.mjs';
import {countRow, spotPoints} from '../base/rewards.mjs';
import {monthOf} from '../base/time.mjs';

import {heldCards} from './cards.mjs';
import {CLASSES} from './classes.mjs';

const EARLY_CARDS = 5; // of a set that isn't released yet
const MOST_HISTORY = 50;
const STATUS = {enabled: 0, full: 2}; // "exchange_status"
const OFFER_CHANGED = 4305; // since the player saw it; the other offers can still be used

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

  const spotPrice = ({rarity}) => cards().shop.spotPrices[rarity];
  const lendable = () => cards().ordinary.filter(({id}) => cards().ether[id]);
  const earlyLeft = ({exchanges}) => EARLY_CARDS - exchanges.early;
  const spotRow = (player) => {
    /** Counts all versions of a card, owned and lent, because a deck can't use more. */
    const copies = new Map();
    const {about} = cards();
    const baseOf = (id) => about.get(Number(id))?.base;
    for (const [id, number] of [...heldCards(cards(), player), ...Object.entries(player.cards.lent)])
      copies.set(baseOf(id), (copies.get(baseOf(id)) ?? 0) + number);
    return (card) => ({
      card_id: card.id,
      class: card.clan,
      exchange_point: spotPrice(card),
      is_pre_release: releaseOf(server).isEarly && card.set === releaseOf(server).latest,
      exchange_status: (copies.get(baseOf(card.id)) ?? 0) < MOST_COPIES ? STATUS.enabled : STATUS.full,
    });
  };
  const spotTop = (player) => {
    const {isEarly} = releaseOf(server);
    const row = spotRow(player);
    return {
      spot_point: player.purse.spot_point,
      soon_cycle_out_card_set_id: '',
      pre_relase_info: {
        is_pre_release: isEarly,
        pre_release_spot_card_exchange_limit: EARLY_CARDS,
        pre_release_spot_card_exchange_count: player.exchanges.early,
      },
      exchangeable_card_list: [0, ...CLASSES].map((clan) => {
        const sets = {};
        for (const card of lendable().filter((other) => other.clan === clan)) (sets[card.set] ??= []).push(row(card));
        return sets;
      }),
    };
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
      'spot_card_exchange/top': spotTop,
      'spot_card_exchange/exchange': (player, {card_id: id, exchange_point: price}) => {
        const card = lendable().find((other) => other.id === Number(id));
        const offer = card && spotRow(player)(card);
        if (
          !offer ||
          offer.exchange_status !== STATUS.enabled ||
          offer.exchange_point !== Number(price) ||
          (offer.is_pre_release && earlyLeft(player) < 1)
        )
          throw new Refused(OFFER_CHANGED);
        goods.take(player, spotPoints(offer.exchange_point));
        goods.give(player, {type: GOODS.spotCard, id: card.id, number: 1});
        if (offer.is_pre_release) player.exchanges.early++;
      },
    },
  };
};
