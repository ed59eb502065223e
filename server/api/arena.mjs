// Runs of the arena. Each belongs to its player: paid once, a deck of its own, some battles, and a box that is worth
// more with each win. A mode is a subject of its own. It keeps its run as player[part].run, where `part` is that
// subject's name, and adds what only it has: offers, picks, packs.
import {GOODS} from '../base/goods.mjs';
import {Refused} from '../base/refused.mjs';

const SLEEVE = 3000011;
const CRYSTAL = 1;
const TICKET = 3;
const RUPY = 4; // "consume_item_type"
export const rewardRow = ({type, id = 0, number}) => ({
  reward_type: type,
  reward_detail_id: id,
  reward_number: number,
  reward_count: number,
  item_type: 0,
  is_usable: false,
});

/** prices: {crystal, rupy, ticket, ticketId}; boxes: for each number of wins what is in it, as {type, id, number}. */
export const runsOf = ({battles: matches, goods}, {part, prices, battles = 5, boxes}) => {
  const costs = {
    [CRYSTAL]: {type: GOODS.crystal, number: prices.crystal},
    [RUPY]: {type: GOODS.rupy, number: prices.rupy},
    [TICKET]: {type: GOODS.item, id: prices.ticketId, number: prices.ticket},
  };
  const winsOf = ({results}) => results.filter(Boolean).length;
  const of = (player) => {
    const {run} = player[part];
    if (!run) throw new Refused();
    return run;
  };
  /** What he plays on another device is over once he has paid, and counts for the run that he has by then. */
  const pay = (player, {consume_item_type: way}, isFree = false) => {
    const cost = costs[Number(way)];
    if (!isFree && !(cost?.number > 0)) throw new Refused();
    if (!isFree) goods.take(player, cost);
    matches.last(player).leaveOtherDevice();
  };
  return {
    of,
    pay,
    terms: (player) => ({is_join: Boolean(player[part].run), rupy_cost: prices.rupy, ticket_cost: prices.ticket}),
    // Whoever has a run keeps it, and pays nothing for it. begin(): what only this mode has. isFree: nobody pays now.
    enter(player, parameters, begin, isFree = false) {
      const mine = player[part];
      const cost = costs[Number(parameters.consume_item_type)];
      if (!mine.run) {
        pay(player, parameters, isFree);
        mine.run = {id: (mine.entries = (mine.entries ?? 0) + 1), results: [], ...begin()};
      } else if (cost?.number > 0) {
        goods.give(player, {...cost, number: 0});
      }
      return mine.run;
    },
    entryInfo: (run) => ({id: run.id, reward_schedule_id: 1, max_battle_count: battles, is_retire: 0}),
    results: (run) => ({win_count: winsOf(run), result_list: run.results}),
    // For `battles.matching`: what he plays his next battle with. Nothing while his deck isn't whole, nor after the
    // last battle.
    deckOf: (isWhole) => (player) => {
      const {
        [part]: {run},
        challenge: {config},
      } = player;
      return (
        run &&
        run.results.length < battles &&
        isWhole(run) && {
          class_id: run.class_id,
          cards: run.cards,
          sleeve_id: config[`challenge_${part}_sleeve_id`] ?? SLEEVE,
          leader_skin_id: 0,
        }
      );
    },
    /** For `battleEnds`: a battle without a result is played again. */
    count({[part]: {run}}, {isWon, isNoContest}) {
      if (run && !isNoContest && run.results.length < battles) run.results.push(Number(isWon));
    },
    isOver: (run) => run.results.length >= battles,
    boxOf: (run) => boxes[winsOf(run)],
    /** Gives what is in the box, and more; the run is over. Before its last battle only who retires may do that. */
    finish(player, {isRetired = false, more = []} = {}) {
      const run = of(player);
      const box = [...boxes[winsOf(run)], ...more];
      if (!isRetired && run.results.length < battles) throw new Refused();
      goods.give(player, ...box);
      player[part].run = null;
      return {rewards: box.map(rewardRow)};
    },
  };
};

export default ({players}) => ({
  admin: {
    // {"mode": "two_pick", "results": [1, 0]}: a player's run is as if he had won and lost these battles. Without
    // results it is over.
    'POST run': ({mode, results, viewer_id: id = players.withDevice()[0]?.viewer_id}) => {
      const mine = players.get(id)[mode];
      if (!mine?.run) throw new Refused();
      if (results) mine.run.results = results.map(Number);
      else mine.run = null;
    },
  },
});
