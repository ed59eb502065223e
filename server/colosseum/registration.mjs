// How players register the deck of a run: one of their own, or one that the server lends.
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {deckOf} from '../decks/rules.mjs';

import {deckRow, lentDecks} from './decks.mjs';
import {latestFor, RULE} from './event.mjs';

export function registrations(server, {hasDeck, runOf}) {
  const {cards} = server;
  const lentList = (player, _, client) =>
    lentDecks(cards(), latestFor(server, player).rule).map((deck) => deckRow(cards(), deck, client));
  /**
   * Registers one deck for the whole run. rules: of the events that use this request. find(player, run, number): the
   * deck.
   */
  const register =
    (rules, find) =>
    (player, {deck_no_list: numbers, is_published: isPublished = false}) => {
      const run = runOf(player);
      const [, number] = /^\[(\d+)\]$/.exec(numbers) ?? [];
      if (!rules.includes(run.rule)) throw new Refused(EVENT_OVER);
      if (hasDeck(run)) return;
      const deck = find(player, run, Number(number));
      if (!deck) throw new Refused();
      Object.assign(run, {...JSON.parse(JSON.stringify(deck)), isPublished: Boolean(isPublished)});
    };
  const findOwn = (player, {rule}, number) => deckOf(server, player, rule, number);
  const findLent = (_, {rule}, number) => lentDecks(cards(), rule).find((deck) => deck.deck_no === number);

  return {
    'arena_colosseum/register_deck': register([RULE.rotation, RULE.unlimited], findOwn),
    'arena_colosseum/get_hof_deck_list': lentList,
    'arena_colosseum/register_hof_deck': register([RULE.hallOfFame], findLent),
    'arena_colosseum/get_windfall_deck_list': lentList,
    'arena_colosseum/register_windfall_deck': register([RULE.windfall], findLent),
  };
}
