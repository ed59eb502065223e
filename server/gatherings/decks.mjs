// The decks with which members play: those that they have entered, or any of their own.
import {Refused} from '../base/refused.mjs';
import {describeDeck, describeOwn} from '../decks/describe.mjs';
import {decksOf, defaultsOf, formatFor} from '../decks/own.mjs';
import {deckOf} from '../decks/rules.mjs';
import {DECK_CHANGES, drawLeader, shortened} from '../decks/sent.mjs';

import {CODE, decksFor, memberOf} from './gathering.mjs';

/** The decks that the member has entered; nothing if any deck may be played. */
const enteredDecks = (gathering, {viewer_id: id}) => memberOf(gathering, id)?.decks;

export function gatheringDecks(server, timeline) {
  /** In a room that was opened before a new rotation, players go on with the decks that they have built for it. */
  const formatIn = (gathering, player, {gathering: id, deck_format: format} = {}) =>
    id === gathering.id ? formatFor(server, player, format) : gathering.deck_format;
  /** Returns copies of the chosen decks. Refuses them if their number is wrong or one of them can't be played. */
  const entered = (gathering, player, list) => {
    const wanted = Object.values(list ?? {});
    const decks = wanted.map(({deck_no: number}) => deckOf(server, player, gathering.deck_format, number));
    if (decks.length !== decksFor(gathering) || decks.includes(undefined) || new Set(decks).size !== decks.length)
      throw new Refused(CODE.wrongDecks);
    const nameOf = ({deck_name: name}) => (name ? {name: shortened(name)} : {});
    return decks.map((deck, i) => ({...structuredClone(deck), deck_no: i + 1, ...nameOf(wanted[i])}));
  };
  /** Entered decks can always be played, even if a card has left the format. */
  const asEntered = ({deck_format: format}, deck, {language}) =>
    describeDeck(server, deck, format, language, {restricted_card_exists: false});
  const deckList = (player, _, client) => {
    const gathering = timeline.need(player);
    const entered = enteredDecks(gathering, player);
    const format = formatIn(gathering, player, server.store.get('room', player.rooms.id));
    entered?.forEach(drawLeader);
    const describe = (deck) => describeOwn(server, player, deck, format, client.language);
    const playable =
      entered?.map((deck) => asEntered(gathering, deck, client)) ?? decksOf(server, player, format).map(describe);
    const usual = entered ? [] : defaultsOf(server.cards(), format).map(describe);
    if (!memberOf(gathering, player.viewer_id)) throw new Refused(CODE.wrongDecks);
    return {
      deck_format: format,
      deck_list: playable.length ? playable : usual, // with an empty list, the game would return home
      trial_deck_list: [],
      default_deck_list: playable.length ? usual : [],
      maintenance_card_list: [],
    };
  };
  const changeDeck = (apply) => (player, request, client) => {
    const gathering = timeline.need(player);
    const deck = enteredDecks(gathering, player)?.find(({deck_no: number}) => number === Number(request.deck_no));
    if (!deck) throw new Refused();
    apply(player, deck, request);
    return {user_deck: asEntered(gathering, deck, client)};
  };
  return {
    entered,
    deckOf: (gathering, player, number, room) => {
      const decks = enteredDecks(gathering, player);
      if (decks) return decks.find((deck) => deck.deck_no === Number(number));
      return deckOf(server, player, formatIn(gathering, player, room), number);
    },
    requests: {
      'gathering/deck_list': deckList,
      'gathering/confirm_deck_list': deckList,
      ...Object.fromEntries(
        Object.entries(DECK_CHANGES).map(([what, apply]) => [`gathering/update_deck_${what}`, changeDeck(apply)]),
      ),
    },
  };
}
