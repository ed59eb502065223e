// The Grand Prix: its stages and rounds, and where a player stands in them.
//   event   one Grand Prix, with a rule of its own
//   stage   1 and 2 are played before the final, which is stage 3. Between stages there is a day without battles.
//   round   what a player plays in a stage. Stages 2 and 3 have two rounds, for groups A and B.
//   run     a player's battles in a round, with one deck. It ends with a box.
import {CLASSES} from '../api/classes.mjs';
import {threeOf} from '../api/two_pick.mjs';
import {isOpenTo} from '../base/events.mjs';
import {say, textIn} from '../base/languages.mjs';
import {DAY} from '../base/time.mjs';

import {HALL_OF_FAME, WINDFALL} from './decks.mjs';

export const KIND = 'colosseum';
export const RULE = {rotation: 1, unlimited: 2, twoPick: 3, chaos: 4, hallOfFame: HALL_OF_FAME, windfall: WINDFALL};
/** The rules of the events that follow each other. */
const RULES = [RULE.rotation, RULE.twoPick, RULE.hallOfFame, RULE.unlimited, RULE.chaos, RULE.windfall];
const SPECIAL_EVERY = 3; // every third event looks special
const NAMES = [say('Lantern Cup', '灯火杯'), say('Harbor Cup', '港町杯'), say('Ember Cup', '残り火杯')];
const GROUPS = {A: say('Group A', 'Aグループ'), B: say('Group B', 'Bグループ')};
/** Days of the event on which each stage begins and has ended. */
const STAGES = [
  [0, 5],
  [6, 9],
  [10, 12],
];
const LENGTH = 14; // days until the next event
/**
 * By id, as clients know it. tries: a day, or for the final in all. goal(wins): the round that a player with so many
 * wins has reached; 0: none yet. losses: so many end the run early.
 */
export const ROUNDS = {
  1: {stage: 1, battles: 5, wins: 3, tries: 2, goal: (wins) => (wins >= 3 ? 3 : 0)},
  2: {stage: 2, group: 'B', battles: 5, wins: 3, tries: 2, goal: (wins) => (wins >= 3 ? 4 : 0)},
  3: {stage: 2, group: 'A', battles: 5, wins: 4, tries: 2, goal: (wins) => (wins >= 4 ? 5 : wins >= 3 ? 4 : 0)},
  4: {stage: 3, group: 'B', battles: 3, wins: 3, tries: 1, losses: 1, goal: () => 0},
  5: {stage: 3, group: 'A', battles: 3, wins: 3, tries: 1, losses: 1, goal: () => 0},
};
export const FINAL = 3;
const GROUP_B = 2; // round 2: for players who haven't reached group A
export const LOSSES = 1;
export const NOT_ADVANCED = -1;

export const isDraft = ({rule}) => rule === RULE.twoPick || rule === RULE.chaos;
const nameOfGroup = (group, language) => (group ? textIn(GROUPS[group], language) : '');
const nameOf = ({id}, language) => textIn(NAMES[(id - 1) % NAMES.length], language);
export const winsOf = ({results}) => results.filter(Boolean).length;

/**
 * Notes which round the player has reached with the current run. Returns true if that is a further round than before.
 * hasEnded: whoever ends a run of the first round has at least reached group B.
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

/** Before the first event, it is as if one had ended long ago. */
const NONE = {id: 0, day: 0, rule: RULE.rotation};

export function colosseumEvent({battles, clock, store}) {
  const latest = () => store.get('server', KIND) ?? NONE;
  const latestFor = (player) => (isOpenTo(player, latest()) ? latest() : NONE);
  const begin = (turn) => store.put('server', KIND, {id: latest().id + 1, ...turn});
  const beginNext = (turn) => {
    const {id, day} = latest();
    if (turn.day < day + STAGES.at(-1)[1]) return;
    const isSpecial = (id + 1) % SPECIAL_EVERY === 0;
    begin({...turn, rule: RULES[id % RULES.length], isSpecial});
  };
  /**
   * The event, and the stage that is on or comes next; 0 after the last one. isOn: false between stages. begin, end: of
   * this stage.
   */
  const timeFor = (player) => {
    const event = latestFor(player);
    const day = clock.today() - event.day;
    const stage = STAGES.findIndex(([, end]) => day < end) + 1;
    const [first, end] = STAGES[(stage || FINAL) - 1];
    return {
      event,
      stage,
      isOn: stage > 0 && day >= first,
      isLastDay: day === end - 1,
      begin: (event.day + first) * DAY,
      end: (event.day + end) * DAY,
    };
  };

  // ---- the player's progress
  /** True if the run's round isn't played now. */
  const isLate = (run, {event, isOn, stage}) => run.event !== event.id || !isOn || stage !== ROUNDS[run.round].stage;
  /** Players who have paid but not played yet keep their entry: the run moves to the round that is played now. */
  const carryOver = (player) => {
    const {colosseum: mine} = player;
    const {run} = mine;
    const time = timeFor(player);
    const round = roundOf(mine, time);
    if (!run || run.results.length || !round || !isLate(run, time) || !time.isOn) return;
    if (battles.hasPendingResult(player, KIND)) return; // the first battle has ended, but the client hasn't reported it
    const {isPaid} = run;
    const isFinal = time.stage === FINAL;
    mine.run = run.event === time.event.id ? {...run, round} : {id: run.id, results: [], ...newRun(time.event, round)};
    // The final is free, so the player's next entry costs nothing instead.
    mine.run.isPaid = isPaid && !isFinal;
    mine.isFinalTried ||= isFinal;
    mine.isPaidAhead ||= isPaid && isFinal;
  };
  /** Brings the player's progress up to date and returns it. reached: by stage, the round that follows it. */
  const progressOf = (player) => {
    const {colosseum: mine} = player;
    const {id} = latestFor(player);
    if (mine.event !== id)
      Object.assign(mine, {event: id, reached: {}, tries: 0, day: 0, isFinalTried: false, isChampion: false});
    advance(mine);
    carryOver(player);
    return mine;
  };
  const triesLeft = (mine, time) => {
    const round = ROUNDS[roundOf(mine, time)];
    if (!time.isOn || !round) return 0;
    if (round.stage === FINAL) return Number(!mine.isFinalTried);
    return round.tries - (mine.day === clock.today() ? mine.tries : 0);
  };
  /** True if the player can enter now, and it costs nothing. */
  const canEnterFree = (mine, time) => {
    const {event, stage, isOn} = time;
    const isPlaying = mine.run && !isLate(mine.run, time);
    const isFree = stage === FINAL || Boolean(event.isFree || mine.isPaidAhead);
    return isOn && !isPlaying && triesLeft(mine, time) > 0 && isFree;
  };

  // ---- members of answers
  const info = (player, language) => {
    const time = timeFor(player);
    const {event, stage, isOn} = time;
    const mine = progressOf(player);
    if (!stage && !mine.run) return {is_colosseum_period: false};
    return {
      is_colosseum_period: true,
      is_round_period: isOn,
      deck_format: event.rule,
      colosseum_name: nameOf(event, language),
      colosseum_id: event.id,
      is_special_mode: Number(Boolean(event.isSpecial)),
      is_display_tips: 0,
      is_all_card_enabled: 0,
      now_round: stage,
      next_round: stage || 1, // after the last stage, the next event follows
      start_time: clock.text(stage ? time.begin : (event.day + LENGTH) * DAY),
      end_time: clock.until(time.end),
    };
  };
  /** The round that follows for the player, as far as it is known: its id, 0 or NOT_ADVANCED. */
  const nextRoundOf = (mine, {stage, isOn}) => {
    const played = mine.run && ROUNDS[mine.run.round].stage;
    const second = mine.reached[1] ?? GROUP_B;
    const final = mine.reached[2] ?? NOT_ADVANCED;
    if (played === 2 && stage !== 2) return final;
    const nextByStage = isOn ? [0, mine.reached[1], played === 1 ? second : final, final] : [0, 0, second, final];
    return nextByStage[stage];
  };
  const status = (player, language) => {
    const mine = progressOf(player);
    const time = timeFor(player);
    const {event, stage, isOn} = time;
    const round = mine.run?.round ?? roundOf(mine, time);
    const next = nextRoundOf(mine, time);
    return {
      ...(round && {now_round_id: round}),
      rest_entry_num: triesLeft(mine, time),
      is_last_day: !isOn || time.isLastDay || stage === FINAL, // no more tries come tomorrow
      ...(next && {next_round_id: next}),
      ...(stage === FINAL && isOn && {is_champion: mine.isChampion, colosseum_name: nameOf(event, language)}),
    };
  };
  /** The page about the event, with all its rounds. */
  const overview = (player, _, {language}) => {
    const {event, stage, isOn} = timeFor(player);
    const roundRow = ({group, battles: most, wins, tries}) => ({
      group: nameOfGroup(group, language),
      max_battle_count: most,
      breakthrough_number: wins,
      entry_number: tries,
    });
    const stageRow = ([first, end], i) => ({
      start_time: clock.text((event.day + first) * DAY),
      end_time: clock.until((event.day + end) * DAY),
      is_now_round: isOn && stage === i + 1,
      round_detail: Object.values(ROUNDS)
        .filter((round) => round.stage === i + 1)
        .map(roundRow),
    });
    return {
      colosseum_info: {
        format: event.rule,
        start_time: clock.text(event.day * DAY),
        end_time: clock.until((event.day + STAGES.at(-1)[1]) * DAY),
        announce_id: null,
        final_round_eliminate_count: LOSSES,
      },
      ...Object.fromEntries(STAGES.map((stageDays, i) => [i + 1, stageRow(stageDays, i)])),
      colosseum_status: status(player, language),
    };
  };
  return {begin, beginNext, canEnterFree, info, isLate, latestFor, overview, progressOf, status, timeFor, triesLeft};
}
