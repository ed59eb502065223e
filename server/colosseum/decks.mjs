// Lent decks and the leaders of the chaos draft, for runs in the colosseum and for battles in rooms.
import {sleeveOf} from '../api/classes.mjs';
import {textIn} from '../base/languages.mjs';

export const HALL_OF_FAME = 31;
export const WINDFALL = 33;
/**
 * Leaders of the chaos draft, and the classes whose cards they use. Their counters in battles are in
 * class_info_list.csv.
 */
export const CHAOS = [
  [1, 1, [1, 5]],
  [2, 4, [4, 6]],
  [3, 7, [7, 8]],
].map(([id, leader, classes]) => ({
  chaos_id: id,
  main_class_id: leader,
  leader_skin_id: leader,
  usable_class_ids: classes,
}));

/** The sample decks, which are lent. In Windfall, decks have only 30 cards. */
export const lentDecks = (cards, format) =>
  cards.decks.map((deck) => ({
    deck_no: deck.class_id,
    name: deck.name,
    class_id: deck.class_id,
    sleeve_id: sleeveOf(deck.class_id),
    leader_skin_id: 0,
    cards: format === WINDFALL ? deck.cards.slice(0, 30) : deck.cards,
  }));
const nameIn = (name, language) => (typeof name === 'object' ? textIn(name, language) : (name ?? ''));
export const deckRow = (cards, deck, {language}) => ({
  deck_no: deck.deck_no,
  deck_name: nameIn(deck.name ?? cards.decks[deck.sample]?.name, language),
  class_id: deck.class_id,
  sub_class_id: deck.sub_class_id ?? 0,
  sleeve_id: deck.sleeve_id,
  leader_skin_id: deck.leader_skin_id,
  is_complete_deck: true,
  restricted_card_exists: false,
  is_random_leader_skin: 0,
  card_id_array: deck.cards,
});
