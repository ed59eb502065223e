// Sealed decks. The player chooses one of three classes, and opens packs whose cards are only for this run. With these
// and some lent cards, the player builds a deck for five battles. In the end the player keeps one of the lent cards.
import {CLASSES} from '../api/classes.mjs';
import {RARITY} from '../base/cards.mjs';
import {threeOf} from '../base/drafts.mjs';
import {GOODS} from '../base/goods.mjs';
import {draw} from '../base/odds.mjs';
import {Refused} from '../base/refused.mjs';

import {cardsFrom, drawLent, ratesPage, setsOfPacks} from './packs.mjs';
import {describeDeck, hasCards, isComplete, KIND, LEAST_CARDS, PRICES, sealedRuns} from './run.mjs';

const FORMAT = 20;

export default (server) => {
  const {battles, players} = server;
  const {countPerfect, describe, end, finalChoice, hasEnded, runs, runWithClass} = sealedRuns(server);
  const beginRun = () => ({
    classes: threeOf(CLASSES).map((id) => ({class_id: id, lent: drawLent(server, id)})),
    class_id: 0,
    opened: [],
    deck: [[], []],
    cards: [],
  });
  const openPacks = (run, {class_id: classId, lent}) => {
    const packs = setsOfPacks(server);
    const drawn = packs.flatMap((set) => draw(cardsFrom(server, classId, [set])));
    Object.assign(run, {
      class_id: classId,
      packs,
      opened: [...drawn.map((card) => ({...card, is_phantom: 0})), ...lent],
    });
  };
  /** If the player has chosen already, this returns the opened cards again. */
  const selectClass = (player, {class_id: id}) => {
    const run = runs.of(player);
    const offer = run.classes.find((candidate) => candidate.class_id === Number(id));
    if (!offer || (run.class_id && run.class_id !== offer.class_id)) throw new Refused();
    if (!run.class_id) openPacks(run, offer);
    return {
      cards: run.opened,
      rewards: [],
      is_special_effect: run.opened.some((card) => !card.is_phantom && card.rarity === RARITY.legendary),
      ...describeDeck(run),
    };
  };
  /** card_id_array: [opened cards, lent cards] */
  const updateDeck = (player, {card_id_array: wanted}) => {
    const run = runWithClass(player);
    const deck = [0, 1].map((lent) => (wanted?.[lent] ?? []).map(Number));
    if (hasEnded(run) || !deck.every((ids, lent) => hasCards(run, ids, lent))) throw new Refused();
    Object.assign(run, {deck, cards: deck.flat()});
    return describeDeck(run);
  };
  /** The player keeps one of the lent cards, which ends the run. */
  const keepCard = (player, {select_card_id: id}) => {
    const run = runWithClass(player);
    const card = {type: GOODS.card, id: Number(id), number: 1};
    if (!hasEnded(run) || !finalChoice(run).acquire_phantom_cards.includes(card.id)) throw new Refused();
    countPerfect(player, run);
    return runs.finish(player, {isRetired: run.isRetired, more: [card]});
  };
  /** Members of answers: what a run costs, and which packs it has. */
  const terms = (player) => {
    const {rupy, ticket: tickets, crystal} = PRICES;
    return {
      sealed_info: {
        is_join: Boolean(player.sealed.run),
        crystal_cost: crystal,
        rupy_cost: rupy,
        ticket_cost: tickets,
        schedule_id: 1,
        deck_using_num_min: LEAST_CARDS,
        pack_info: player.sealed.run?.packs ?? setsOfPacks(server), // the client refuses cards of other sets
      },
    };
  };

  return {
    routes: [
      ['GET', /^vantrel\/(?:pages\/sealed|webview2\/index\/open6rate)$/, (request) => ratesPage(server, request)],
    ],
    newcomer: () => ({run: null}),
    requests: {
      'arena_sealed/top': (player) => (player.sealed.run ? describe(player, player.sealed.run) : {entry_info: null}),
      'arena_sealed/entry': (player, parameters) => describe(player, runs.enter(player, parameters, beginRun)),
      'arena_sealed/select_class': selectClass,
      'arena_sealed/pack_info': (...request) => server.rows('requests')['pack/info'](...request),
      'arena_sealed/get_card_list': (player) => describeDeck(runWithClass(player)),
      'arena_sealed/get_card_maintenance_list': () => ({maintenance_card_list: []}),
      'arena_sealed/update_deck': updateDeck,
      'arena_sealed/retire': (player) => end(player, true),
      'arena_sealed/finish': (player) => end(player, false),
      'arena_sealed/select_phantom_card': keepCard,
      'arena_sealed_battle/do_matching': battles.matching({
        kind: KIND,
        format: FORMAT,
        deckOf: runs.deckOf((run) => !run.isRetired && isComplete(run)),
      }),
      'arena_sealed_battle/finish': battles.finish({kind: KIND}),
    },
    load: terms,
    home: terms,
    battleEnds: (player, battle) => {
      const {run} = player.sealed;
      if (battle.kind !== KIND || !run) return {};
      runs.count(player, battle);
      countPerfect(player, run);
      return {};
    },
    admin: {
      // Chooses the first class for a player, unless there is one, and puts all opened and lent cards into the deck.
      'POST sealed': ({viewer_id: id}) => {
        const player = players.named(id);
        const run = runs.of(player);
        selectClass(player, {class_id: run.class_id || run.classes[0].class_id});
        const idsOf = (lent) => run.opened.filter((card) => card.is_phantom === lent).map((card) => card.card_id);
        updateDeck(player, {card_id_array: [idsOf(0), idsOf(1)]});
      },
    },
  };
};
