// Decks as answers contain them.
import {textIn} from '../base/languages.mjs';

import {breaksRules, isComplete, lacksAny} from './rules.mjs';

const nameOfSample = (sample, language) => (sample ? textIn(sample.name, language) : '');
/** A deck as answers contain it. Sample decks are named in `language`. */
export const describeDeck = (server, deck, format, language, more) => ({
  deck_no: deck.deck_no,
  format,
  deck_name: deck.name ?? nameOfSample(server.cards().decks[deck.sample], language),
  class_id: deck.class_id,
  sub_class_id: deck.sub_class_id ?? 0,
  sleeve_id: deck.sleeve_id,
  leader_skin_id: deck.leader_skin_id,
  is_complete_deck: isComplete(server, deck, format),
  is_include_un_possession_card: false,
  restricted_card_exists: breaksRules(server, deck, format),
  ...(deck.rotation_id && {rotation_id: deck.rotation_id}),
  is_recommend: 0,
  create_deck_time: '2024-01-01 00:00:00',
  is_random_leader_skin: deck.random_skins?.length ? 1 : 0,
  leader_skin_id_list: deck.random_skins ?? [],
  card_id_array: deck.cards,
  ...more,
});
/** The same for a deck of the player, with a mark if cards are missing. */
export const describeOwn = (server, player, deck, format, language) =>
  describeDeck(server, deck, format, language, {is_include_un_possession_card: lacksAny(server, player, deck)});
export const emptyDeck = (deck_no, format) => ({
  deck_name: '',
  class_id: 0,
  is_complete_deck: false,
  card_id_array: [],
  deck_no,
  format,
});
