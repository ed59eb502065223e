// A run with sealed decks: what answers tell of it, and how it ends.
import {prizeRow, runsOf} from '../api/arena.mjs';
import {RARITY} from '../base/cards.mjs';
import {Refused} from '../base/refused.mjs';
import {ether, item, packTickets, rupies} from '../base/rewards.mjs';

export const KIND = 'sealed';
export const PRICES = {crystal: 300, rupy: 300, ticket: 2, ticketId: 1};
export const LEAST_CARDS = 30; // in a deck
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

export const isComplete = ({cards: deck}) => deck.length >= LEAST_CARDS;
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
export const describeDeck = (run) => ({card_list: cardList(run), deck_info: {is_completed: isComplete(run)}});
const offerRow = ({class_id: id, lent: [first, second]}) => ({
  class: id,
  card_id_1: first.card_id,
  card_id_2: second.card_id,
});
/** True if the run has at least as many copies of each card. lent: 0 for opened cards, 1 for lent ones. */
export const hasCards = (run, ids, lent) => {
  const copiesOf = (id) => run.opened.filter(isSame({card_id: id, is_phantom: lent})).length;
  return ids.every((id) => copiesOf(id) && ids.filter((other) => other === id).length <= copiesOf(id));
};

export function sealedRuns(server) {
  const {battles} = server;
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

  return {countPerfect, describe, end, finalChoice, hasEnded, runs, runWithClass};
}
