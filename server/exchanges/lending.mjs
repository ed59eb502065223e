// Lending cards for spot points. Lent cards can be put into decks, but not broken up.
import {heldCards} from '../api/cards.mjs';
import {CLASSES} from '../api/classes.mjs';
import {MOST_COPIES} from '../base/cards.mjs';
import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';
import {releaseOf} from '../base/release.mjs';
import {spotPoints} from '../base/rewards.mjs';

const EARLY_CARDS = 5; // of a set that isn't released yet
const STATUS = {enabled: 0, full: 2}; // "exchange_status"
export const OFFER_CHANGED = 4305; // since the player saw it; the other offers can still be used

/** The requests. */
export function cardLending(server) {
  const {cards, goods} = server;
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
  };
}
