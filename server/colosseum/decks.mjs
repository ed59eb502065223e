// Decks that the server lends, for runs in the colosseum and for battles in rooms.
import {sleeveOf} from '../api/classes.mjs';
import {textIn} from '../base/languages.mjs';

export const HALL_OF_FAME = 31;
export const WINDFALL = 33;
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
