// Sealed decks. The player chooses one of three classes, and opens packs whose cards are only for this run. With these
// and some lent cards, the player builds a deck for five battles. In the end the player keeps one of the lent cards.
import {prizeRow, runsOf} from '../api/arena.mjs';
import {CLASSES} from '../api/classes.mjs';
import {threeOf} from '../api/two_pick.mjs';
import {RARITY} from '../base/cards.mjs';
import {GOODS} from '../base/goods.mjs';
import {draw} from '../base/odds.mjs';
import {Refused} from '../base/refused.mjs';
import {ether, item, packTickets, rupies} from '../base/rewards.mjs';

import {cardsFrom, drawLent, ratesPage, setsOfPacks} from './packs.mjs';

const KIND = 'sealed';
const FORMAT = 20;
const PRICES = {crystal: 300, rupy: 300, ticket: 2, ticketId: 1};
const LEAST_CARDS = 30; // in a deck
/** Without this limit, entering and giving up would be the cheapest way to legendary cards. */
const WINS_FOR_LEGENDARY = 2;
/** Contents of the box by number of wins. */
const BOXES = [
  [rupies(100)],
  [rupies(150)],
  [rupies(200), packTickets()],
  [rupies(300), packTickets(2)],
  [rupies(400), packTickets(2), ether(400)],
  [rupies(600), packTickets(3), item(1, 2)],
];

const isComplete = ({cards: deck}) => deck.length >= LEAST_CARDS;
const isSame = (card) => (other) => card.card_id === other.card_id && card.is_phantom === other.is_phantom;
/** The opened and lent cards, with their copies in the run and in the deck. */
const cardList = ({opened, deck}) =>
  opened
    .filter((card, i) => opened.findIndex(isSame(card)) === i)
    .map((card) => ({
      card_id: card.card_id,
      is_phantom: card.is_phantom,
      num: opened.filter(isSame(card)).length,
      deck_using_num: deck[card.is_phantom].filter((id) => id === card.card_id).length,
    }));
const describeDeck = (run) => ({card_list: cardList(run), deck_info: {is_completed: isComplete(run)}});
const offerRow = ({class_id: id, lent: [first, second]}) => ({
  class: id,
  card_id_1: first.card_id,
  card_id_2: second.card_id,
});
/** True if the run has at least as many copies of each card. lent: 0 for opened cards, 1 for lent ones. */
const hasCards = (run, ids, lent) => {
  const copiesOf = (id) => run.opened.filter(isSame({card_id: id, is_phantom: lent})).length;
  return ids.every((id) => copiesOf(id) && ids.filter((other) => other === id).length <= copiesOf(id));
};

export default (server) => {
  const {battles, players} = server;
  const runs = runsOf(server, {part: KIND, prices: PRICES, boxes: BOXES});
  const describe = ({classes}, run) => {
    const {class_id: chosen} = run;
    return {
      entry_info: {
        ...runs.entryInfo(run),
        is_retire: Number(run.isRetired ?? 0),
        selected_class: chosen || null,
        ...(chosen && {leader_skin_id: classes.leaders[chosen]?.skin ?? chosen}),
      },
      ...(chosen ? describeDeck(run) : {candidate_class: run.classes.map(offerRow)}),
      battle_results: runs.results(run),
    };
  };
  /** The player's run, after a class was chosen. */
  const runWithClass = (player) => {
    const run = runs.of(player);
    if (!run.class_id) throw new Refused();
    return run;
  };
  /** A run without a loss counts for the ranking of the month in which its last battle was played. */
  const countPerfect = ({rankings}, run) => {
    if (run.isCounted || !runs.isOver(run) || !run.results.every(Boolean)) return;
    run.isCounted = true;
    rankings.sealed++;
  };
  const hasEnded = (run) => run.isRetired || runs.isOver(run);
  /** The lent cards of which the player can keep one, and the other rewards. The run lasts until the player chooses. */
  const finalChoice = (run) => {
    const rarest = runs.results(run).win_count < WINS_FOR_LEGENDARY ? RARITY.gold : RARITY.legendary;
    return {
      acquire_phantom_cards: run.opened
        .filter((card) => card.is_phantom && card.rarity <= rarest)
        .map((card) => card.card_id),
      rewards: runs.boxOf(run).map(prizeRow),
    };
  };
  const end = (player, isRetired) => {
    const run = runWithClass(player);
    run.isRetired ||= isRetired;
    if (!hasEnded(run)) throw new Refused();
    battles.last(player).leaveOtherDevice(); // it may be a battle of this run, and then counts for it
    return finalChoice(run);
  };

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
