// Where a player stands in the Grand Prix.
import {CLASSES} from '../api/classes.mjs';
import {threeOf} from '../base/drafts.mjs';

import {FINAL, GROUP_B, isDraft, isLate, KIND, latestFor, ROUNDS, timeFor} from './event.mjs';

export const winsOf = ({results}) => results.filter(Boolean).length;

/**
 * Notes which round the player has reached with the current run. Returns true if that is a further round than before.
 * hasEnded: the run is over. After a run of the first round, each player reaches at least group B.
 */
export const advance = (mine, hasEnded = false) => {
  const {run} = mine;
  if (!run || run.event !== mine.event) return false;
  const {stage, goal, battles} = ROUNDS[run.round];
  const wins = winsOf(run);
  const next = goal(wins) || (hasEnded && run.round === 1 ? GROUP_B : 0);
  if (stage === FINAL && wins === battles) mine.isChampion = true;
  if (next <= (mine.reached[stage] ?? 0)) return false;
  mine.reached[stage] = next;
  return true;
};
/** The members that a new run has in this event only. */
export const newRun = (event, round) => ({
  round,
  event: event.id,
  rule: event.rule,
  class_id: 0,
  cards: [],
  ...(isDraft(event) && {classes: threeOf(CLASSES)}),
});
/** The player's round in this stage; 0: none. Players who missed the first stage begin in group B. */
export const roundOf = ({reached}, {stage}) => {
  if (stage === 1) return 1;
  return stage === 2 ? (reached[1] ?? GROUP_B) : (reached[2] ?? 0);
};

/** Players who have paid but not played yet keep their entry: the run moves to the round that is played now. */
const carryOver = (server, player) => {
  const {colosseum: mine} = player;
  const {run} = mine;
  const time = timeFor(server, player);
  const round = roundOf(mine, time);
  if (!run || run.results.length || !round || !isLate(run, time) || !time.isOn) return;
  if (server.battles.hasPendingResult(player, KIND)) return; // the first battle has ended, but the client hasn't reported it
  const {isPaid} = run;
  const isFinal = time.stage === FINAL;
  mine.run = run.event === time.event.id ? {...run, round} : {id: run.id, results: [], ...newRun(time.event, round)};
  // The final is free, so the player's next entry costs nothing instead.
  mine.run.isPaid = isPaid && !isFinal;
  mine.isFinalTried ||= isFinal;
  mine.isPaidAhead ||= isPaid && isFinal;
};
/** Brings the player's progress up to date and returns it. reached: by stage, the round that follows it. */
export const progressOf = (server, player) => {
  const {colosseum: mine} = player;
  const {id} = latestFor(server, player);
  if (mine.event !== id)
    Object.assign(mine, {event: id, reached: {}, tries: 0, day: 0, isFinalTried: false, isChampion: false});
  advance(mine);
  carryOver(server, player);
  return mine;
};
/** How often the player can still enter the current round, today or in the final. */
export const triesLeft = ({clock}, mine, time) => {
  const round = ROUNDS[roundOf(mine, time)];
  if (!time.isOn || !round) return 0;
  if (round.stage === FINAL) return Number(!mine.isFinalTried);
  return round.tries - (mine.day === clock.today() ? mine.tries : 0);
};
/** True if the player can enter now, and it costs nothing. */
export const canEnterFree = (server, mine, time) => {
  const {event, stage, isOn} = time;
  const isPlaying = mine.run && !isLate(mine.run, time);
  const isFree = stage === FINAL || Boolean(event.isFree || mine.isPaidAhead);
  return isOn && !isPlaying && triesLeft(server, mine, time) > 0 && isFree;
};
