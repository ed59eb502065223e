// Runs in the Grand Prix: their boxes, their battles, and how they end.
import {runsOf} from '../api/arena.mjs';
import {draftSleeve} from '../api/challenge.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {item, packTickets, rupies} from '../base/rewards.mjs';

import {NOT_ADVANCED, statusOf} from './describe.mjs';
import {FINAL, isDraft, isLate, KIND, latestFor, ROUNDS, RULE, timeFor} from './event.mjs';
import {advance, progressOf, winsOf} from './progress.mjs';

const NOBODY_YET = 3008; // the client then asks by the second path, see `search`
/** A draft as a battle: its type and format. */
const DRAFT = {battleType: 22, format: 10};
const DRAFT_KIND = {plain: 1, chaos: 4}; // "two_pick_type"
export const PRICES = {crystal: 150, rupy: 150, ticket: 1, ticketId: 2};
/** Contents of the box by number of wins, and the grades that they have. */
const BOXES = [
  [rupies(30)],
  [rupies(60)],
  [rupies(90), packTickets()],
  [rupies(150), packTickets()],
  [rupies(250), packTickets(2)],
  [rupies(400), packTickets(2), item(2)],
];
const FINAL_BOXES = [
  [rupies(200)],
  [rupies(300), packTickets()],
  [rupies(500), packTickets(3)],
  [rupies(1000), packTickets(5), item(2, 3)],
];
const GRADES = [1, 2, 3, 4, 5, 6];
const FINAL_GRADES = [3, 4, 5, 6];
export const gradesIn = (stage) => (stage === FINAL ? FINAL_GRADES : GRADES);

export function colosseumRuns(server, drafts) {
  const {battles} = server;
  const usualRuns = runsOf(server, {part: KIND, prices: PRICES, boxes: BOXES});
  const finalRuns = runsOf(server, {part: KIND, prices: PRICES, battles: ROUNDS[4].battles, boxes: FINAL_BOXES});
  const runsIn = (round) => (ROUNDS[round]?.stage === FINAL ? finalRuns : usualRuns);
  const runOf = (player) => {
    progressOf(server, player);
    return usualRuns.of(player);
  };
  const hasDeck = (run) => (isDraft(run) ? drafts.isComplete(run) : Boolean(run.cards.length));
  /** True if no battles are left in this run. */
  const isOver = (player, run) => {
    const {battles: most, losses = Infinity} = ROUNDS[run.round];
    const played = run.results.length;
    return played >= most || played - winsOf(run) >= losses || (played > 0 && isLate(run, timeFor(server, player)));
  };
  const end = (player, {language}, isRetired) => {
    if (!isOver(player, runOf(player)) && !isRetired) throw new Refused();
    battles.last(player).leaveOtherDevice(); // it may be a battle of this run, and then counts for it
    const run = runOf(player);
    const mine = progressOf(server, player);
    const {stage} = ROUNDS[run.round];
    const isTooLate = isLate(run, timeFor(server, player));
    advance(mine, true);
    // The player has paid, but the round ended before the first battle. So the next entry is free.
    mine.isPaidAhead ||= run.isPaid && !run.results.length && isTooLate;
    const answer = runsIn(run.round).finish(player, {isRetired: isRetired || isOver(player, run)});
    const status = statusOf(server, player, language);
    // A run of the last event leads nowhere. The client needs to know how often the player can enter this event.
    if (run.event !== mine.event) return {...answer, colosseum_status: {...status, next_round_id: 0}};
    const isNextOver = ![stage, stage + 1].includes(timeFor(server, player).stage);
    const ofRun = {
      now_round_id: run.round, // even if that round is over by now
      ...(stage !== FINAL && {next_round_id: isNextOver ? 0 : (mine.reached[stage] ?? NOT_ADVANCED)}),
      ...(isTooLate && {rest_entry_num: 0, is_last_day: true}),
    };
    return {...answer, colosseum_status: {...status, ...ofRun}};
  };
  const sleeveOf = (player, run) => (isDraft(run) ? draftSleeve(player) : run.sleeve_id);

  // ---- battles
  /** For `battles.matching`: undefined if the player can't fight now. */
  const battleDeck = (player) => {
    const {run} = player.colosseum;
    if (run && isLate(run, timeFor(server, player))) throw new Refused(EVENT_OVER);
    if (!run || !hasDeck(run) || isOver(player, run)) return undefined;
    const {class_id, cards: list, leader_skin_id = 0, chaos_id} = run;
    return {class_id, cards: list, sleeve_id: sleeveOf(player, run), leader_skin_id, chaos_id};
  };
  const formatOf = (run) => (isDraft(run) ? DRAFT.format : run.rule);
  const draftRule = ({rule}) => ({
    battle_type: DRAFT.battleType,
    two_pick_type: rule === RULE.chaos ? DRAFT_KIND.chaos : DRAFT_KIND.plain,
  });
  const battleRule = ({colosseum: {run, isBySecondPath}}) => ({
    ...(run && isDraft(run) && draftRule(run)),
    deck_format: run ? formatOf(run) : RULE.rotation,
    ...(run && {round_id: run.round}),
    ...(isBySecondPath && {is_colosseum_rank_battle: 1}),
  });
  const matchingByRule = Object.fromEntries(
    Object.values(RULE).map((rule) => {
      const options = {kind: KIND, deckOf: battleDeck, firstState: NOBODY_YET, ruleOf: battleRule};
      return [rule, battles.matching({...options, format: formatOf({rule})})];
    }),
  );
  /** If the client finds nobody at first, it continues the same search with another request: the second path. */
  const search =
    (isBySecondPath) =>
    (player, ...request) => {
      player.colosseum.isBySecondPath = isBySecondPath;
      return matchingByRule[player.colosseum.run?.rule ?? latestFor(server, player).rule](player, ...request);
    };
  return {end, hasDeck, isOver, runOf, runsIn, search, sleeveOf};
}
