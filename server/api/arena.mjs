// Runs of the arena. A player pays once, then plays some battles with a deck of its own, and gets a box that is worth
// more with each win. Each mode, such as a draft, is a subject of its own. It keeps the player's run as
// player[part].run, where `part` is the subject's name, and adds what only this mode has, such as picks or packs.
import {Refused} from '../base/refused.mjs';
import {countRow, crystals, item, rewardRow, rupies} from '../base/rewards.mjs';

import {DEFAULT_SLEEVE} from './classes.mjs';

const PAY_WITH = {crystal: 1, ticket: 3, rupy: 4}; // "consume_item_type"
/** The lobby shows what a run can bring, the result what it has brought. Both read the same row. */
export const prizeRow = (reward) => ({...rewardRow(reward), ...countRow(reward), item_type: 0, is_usable: false});

/**
 * prices: {crystal, rupy, ticket, ticketId}; battles: their number in a run; boxes: by number of wins, the contents as
 * [{type, id, number}].
 */
export const runsOf = ({battles: allBattles, goods}, {part, prices, battles = 5, boxes}) => {
  const costs = {
    [PAY_WITH.crystal]: crystals(prices.crystal),
    [PAY_WITH.rupy]: rupies(prices.rupy),
    [PAY_WITH.ticket]: item(prices.ticketId, prices.ticket),
  };
  const costOf = ({consume_item_type: way}) => costs[Number(way)];
  const winsOf = ({results}) => results.filter(Boolean).length;
  const isOver = ({results}) => results.length >= battles;
  /** The player's run. Refused if there is none. */
  const of = (player) => {
    const {run} = player[part];
    if (!run) throw new Refused();
    return run;
  };
  /** Also ends a battle that the player plays on another device. It then counts for the run to which it belongs. */
  const pay = (player, parameters, isFree = false) => {
    const cost = costOf(parameters);
    if (!isFree && !(cost?.number > 0)) throw new Refused();
    if (!isFree) goods.take(player, cost);
    allBattles.last(player).leaveOtherDevice();
  };
  return {
    of,
    pay,
    isOver,
    terms: (player) => ({is_join: Boolean(player[part].run), rupy_cost: prices.rupy, ticket_cost: prices.ticket}),
    /**
     * Returns the player's run, or begins a new one, which must be paid unless isFree is true. begin(): the members that
     * a new run has in this mode only.
     */
    enter(player, parameters, begin, isFree = false) {
      const mine = player[part];
      const cost = costOf(parameters);
      if (!mine.run) {
        pay(player, parameters, isFree);
        mine.entries = (mine.entries ?? 0) + 1;
        mine.run = {id: mine.entries, results: [], ...begin()};
      } else if (cost?.number > 0) {
        goods.give(player, {...cost, number: 0}); // a repeated request: only report what the player has
      }
      return mine.run;
    },
    entryInfo: (run) => ({id: run.id, reward_schedule_id: 1, max_battle_count: battles, is_retire: 0}),
    results: (run) => ({win_count: winsOf(run), result_list: run.results}),
    /** For `battles.matching`: the deck, or nothing if it isn't complete or no battle is left. */
    deckOf: (isComplete) => (player) => {
      const {run} = player[part];
      return (
        run &&
        !isOver(run) &&
        isComplete(run) && {
          class_id: run.class_id,
          cards: run.cards,
          sleeve_id: player.challenge.config[`challenge_${part}_sleeve_id`] ?? DEFAULT_SLEEVE,
          leader_skin_id: 0,
        }
      );
    },
    /** For `battleEnds`. A battle without a result is played again. */
    count({[part]: {run}}, {isWon, isNoContest}) {
      if (run && !isNoContest && !isOver(run)) run.results.push(Number(isWon));
    },
    boxOf: (run) => boxes[winsOf(run)],
    /** Ends the run and gives its box, and `more`. Refused if battles are left, unless the player gives up. */
    finish(player, {isRetired = false, more = []} = {}) {
      const run = of(player);
      const contents = [...boxes[winsOf(run)], ...more];
      if (!isRetired && !isOver(run)) throw new Refused();
      goods.give(player, ...contents);
      player[part].run = null;
      return {rewards: contents.map(prizeRow)};
    },
  };
};

export default ({players}) => ({
  admin: {
    // {"mode": "two_pick", "results": [1, 0]}: sets the results of a player's run. Without results, the run is deleted.
    'POST run': ({mode, results, viewer_id: id}) => {
      const mine = players.named(id)[mode];
      if (!mine?.run) throw new Refused();
      if (results) mine.run.results = results.map(Number);
      else mine.run = null;
    },
  },
});
