// The decks that players register for an official event. Players don't need to own the cards.
import {MOST_COPIES} from '../base/cards.mjs';
import {Refused} from '../base/refused.mjs';
import {allowedIn, isAllowed} from '../base/rotations.mjs';
import {describeDeck, emptyDeck} from '../decks/describe.mjs';
import {samplesOf} from '../decks/own.mjs';
import {isComplete} from '../decks/rules.mjs';
import {DECK_CHANGES, drawLeader, sentDeck, sortDecks} from '../decks/sent.mjs';

import {findEvent, STATUS} from './event.mjs';

const PLACES = 4; // for decks
const SAMPLES = 2; // decks of a player who has registered none
const HAS_BEGUN = 5517; // result code

/**
 * Registered decks may only have cards that the format allows. After the event has begun, only the number of copies
 * is checked, because the format may have changed.
 */
const keepsRules = (server, {deck_format: format, status}, {cards: list}) => {
  const cards = server.cards();
  const ofAnyTime = {sets: list.map((id) => cards.about.get(id)?.set), reprints: []};
  return isAllowed(cards, status === STATUS.playing ? ofAnyTime : allowedIn(server, format), list);
};
const canPlay = (server, event) => (deck) =>
  isComplete(server, deck, event.deck_format) && keepsRules(server, event, deck);
/** The registered decks. Without any, or if none of them can be played when the event begins, two sample decks. */
const decksOf = (server, player, event) => {
  const registered = player.official_events.decks[event.id];
  const isEnough = event.status === STATUS.entry ? registered : registered?.some(canPlay(server, event));
  return isEnough ? registered : samplesOf(server.cards()).slice(0, SAMPLES);
};
/** A deck that the player can use in a room of the event. */
export const playableDeck = (server, player, event, number) => {
  const deck = decksOf(server, player, event).find(({deck_no: place}) => place === Number(number));
  return deck && canPlay(server, event)(deck) ? deck : undefined;
};
/** The ids of all cards that the format allows. */
const cardsFor = (server, {deck_format: format}) => {
  const cards = server.cards();
  const allowed = allowedIn(server, format);
  return cards.ordinary.map(({id}) => id).filter((id) => isAllowed(cards, allowed, [id]));
};
const mayRegister = (server, event, {deck_no: number, cards: list}) => {
  const known = new Set(cardsFor(server, event));
  return (
    Number.isInteger(number) &&
    number >= 1 &&
    number <= PLACES &&
    list.every((id) => known.has(id) && list.filter((other) => other === id).length <= MOST_COPIES)
  );
};

export function eventDecks(server) {
  const describe =
    (event, {language}) =>
    (deck) => {
      const breaksRules = !keepsRules(server, event, deck);
      return describeDeck(server, deck, event.deck_format, language, {restricted_card_exists: breaksRules});
    };
  const list = (player, event, client) => {
    const decks = decksOf(server, player, event);
    const used = decks.map((deck) => deck.deck_no);
    const free = Array.from({length: PLACES}, (_, i) => i + 1).filter((number) => !used.includes(number));
    return {
      user_deck_list: [
        ...decks.map(describe(event, client)),
        ...free.map((number) => emptyDeck(number, event.deck_format)),
      ],
    };
  };
  /** Decks can't be changed after the event has begun. apply() may return the answer; by default, this is the list. */
  const changes = (apply) => (player, parameters, client) => {
    const event = findEvent(server, parameters.tournament_id);
    if (event.status !== STATUS.entry) throw new Refused(HAS_BEGUN);
    const decks = (player.official_events.decks[event.id] ??= decksOf(server, player, event));
    return apply({parameters, client, decks, event, player}) ?? list(player, event, client);
  };
  const changeOne = (apply) =>
    changes(({parameters, client, decks, event, player}) => {
      const deck = decks.find(({deck_no: number}) => number === Number(parameters.deck_no));
      if (!deck) throw new Refused();
      apply(player, deck, parameters);
      return {user_deck: describeDeck(server, deck, event.deck_format, client.language)};
    });
  const remove = (decks, numbers) =>
    decks.splice(0, decks.length, ...decks.filter(({deck_no: number}) => !numbers.includes(number)));
  /** Players don't need to own cards: they can use all that the format allows. */
  const update = ({parameters, decks, event, player}) => {
    const deck = sentDeck(player, parameters);
    if (!parameters.is_delete && !mayRegister(server, event, deck)) throw new Refused();
    const at = decks.findIndex(({deck_no: number}) => number === deck.deck_no);
    decks.splice(at < 0 ? decks.length : at, Number(at >= 0), ...(parameters.is_delete ? [] : [deck]));
  };

  return {
    'offline_event/deck_info': (player, {tournament_id: id}, client) => {
      const event = findEvent(server, id);
      player.official_events.decks[event.id]?.forEach(drawLeader);
      return {tournament_card_list: cardsFor(server, event), ...list(player, event, client)};
    },
    'offline_event/deck_update': changes(update),
    'offline_event/delete_deck_list': changes(({parameters, decks}) => {
      remove(decks, [parameters.deck_no_list ?? []].flat().map(Number));
    }),
    'offline_event/update_order': changes(({parameters, decks}) => {
      sortDecks(decks, parameters.deck_order);
    }),
    'offline_event/update_deck_name': changeOne(DECK_CHANGES.name),
    ...Object.fromEntries(
      ['sleeve', 'leader_skin', 'random_leader_skin'].map((what) => [
        `offline_event/update_${what}`,
        changeOne(DECK_CHANGES[what]),
      ]),
    ),
  };
}
