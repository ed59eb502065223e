// The event of the colosseum: its stages and rounds, and where a player stands in them.
import {CLASSES} from '../api/classes.mjs';
import {threeOf} from '../api/two_pick.mjs';
import {textIn} from '../base/languages.mjs';

import {HALL_OF_FAME, WINDFALL} from './decks.mjs';

const KIND = 'colosseum';
const DAY = 86400;
export const RULE = {rotation: 1, unlimited: 2, twoPick: 3, chaos: 4, hallOfFame: HALL_OF_FAME, windfall: WINDFALL};
const EVENTS = [RULE.rotation, RULE.twoPick, RULE.hallOfFame, RULE.unlimited, RULE.chaos, RULE.windfall];
const NAMES = [
  {Eng: 'Lantern Cup', Jpn: '灯火杯'},
  {Eng: 'Harbor Cup', Jpn: '港町杯'},
  {Eng: 'Ember Cup', Jpn: '残り火杯'},
];
const GROUP = {A: {Eng: 'Group A', Jpn: 'Aグループ'}, B: {Eng: 'Group B', Jpn: 'Bグループ'}};
/** Days of an event: from the one to the other. After the last stage it rests until the next event begins. */
const STAGES = [
  [0, 5],
  [6, 9],
  [10, 12],
];
const LENGTH = 14;
/** goal(wins): the round that he has reached; none: not yet. losses: so many end it. */
export const ROUNDS = {
  1: {stage: 1, battles: 5, wins: 3, tries: 2, goal: (wins) => (wins >= 3 ? 3 : 0)},
  2: {stage: 2, group: 'B', battles: 5, wins: 3, tries: 2, goal: (wins) => (wins >= 3 ? 4 : 0)},
  3: {stage: 2, group: 'A', battles: 5, wins: 4, tries: 2, goal: (wins) => (wins >= 4 ? 5 : wins >= 3 ? 4 : 0)},
  4: {stage: 3, group: 'B', battles: 3, wins: 3, tries: 1, losses: 1, goal: () => 0},
  5: {stage: 3, group: 'A', battles: 3, wins: 3, tries: 1, losses: 1, goal: () => 0},
};
export const FINAL = 3;
export const LOSSES = 1;
export const NOT_ADVANCED = -1;

export const isDraft = ({rule}) => rule === RULE.twoPick || rule === RULE.chaos;
const nameOfGroup = (group, language) => (group ? textIn(GROUP[group], language) : '');
const nameOf = ({id}, language) => textIn(NAMES[(id - 1) % NAMES.length], language);
export const winsOf = ({results}) => results.filter(Boolean).length;
/** What the wins of his run have brought him. Answers whether that leads on to another round. */
export const advance = (mine, hasEnded = false) => {
  const {run} = mine;
  if (!run || run.event !== mine.event) return false;
  const {stage, goal, battles: all} = ROUNDS[run.round];
  const wins = winsOf(run);
  const next = goal(wins) || (hasEnded && run.round === 1 ? 2 : 0);
  if (stage === FINAL && wins === all) mine.isChampion = true;
  if (next <= (mine.reached[stage] ?? 0)) return false;
  mine.reached[stage] = next;
  return true;
};
export const begin = ({one}, round) => ({
  round,
  event: one.id,
  rule: one.rule,
  class_id: 0,
  cards: [],
  ...(isDraft(one) && {classes: threeOf(CLASSES)}),
});
/** Who comes late begins in group B; the final has to be reached. */
export const roundOf = ({reached}, {stage}) => (stage === 1 ? 1 : stage === 2 ? (reached[1] ?? 2) : (reached[2] ?? 0));

export function colosseumEvent({battles, clock, store}) {
  const event = () => {
    const one = store.get('server', KIND) ?? store.put('server', KIND, {id: 1, day: clock.today(), rule: EVENTS[0]});
    for (; clock.today() >= one.day + LENGTH; one.day += LENGTH)
      Object.assign(one, {
        rule: EVENTS[one.id % EVENTS.length],
        id: one.id + 1,
        isFree: false,
        isSpecial: (one.id + 1) % 3 === 0,
      });
    return one;
  };
  /** The stage that is on or comes next; 0 when all is over. */
  const now = (one = event()) => {
    const day = clock.today() - one.day;
    const stage = STAGES.findIndex(([, end]) => day < end) + 1;
    const [begin, end] = STAGES[(stage || FINAL) - 1];
    return {
      one,
      stage,
      isOn: stage > 0 && day >= begin,
      isLastDay: day === end - 1,
      begin: (one.day + begin) * DAY,
      end: (one.day + end) * DAY,
    };
  };

  // ---- where he stands
  /** Its round isn't on. */
  const isLate = (run, time = now()) =>
    run.event !== time.one.id || !time.isOn || time.stage !== ROUNDS[run.round].stage;
  /** Who has paid and not played yet hasn't lost his entry: it counts for the round that is on now. */
  const carryOver = (player) => {
    const {colosseum: mine} = player;
    const {run} = mine;
    const time = now();
    const round = roundOf(mine, time);
    if (!run || run.results.length || !round || !isLate(run, time) || !time.isOn) return;
    if (battles.hasPendingResult(player, KIND)) return; // he has played: he only hasn't heard yet how it ended
    const {isPaid} = run;
    const isFinal = time.stage === FINAL;
    mine.run = run.event === time.one.id ? {...run, round} : {id: run.id, results: [], ...begin(time, round)};
    // Nobody pays for a final: then his next entry costs nothing.
    Object.assign(mine.run, {isPaid: isPaid && !isFinal});
    mine.isFinalTried ||= isFinal;
    mine.isPaidAhead ||= isPaid && isFinal;
  };
  /** reached: by stage, the round that follows it. */
  const standing = (player) => {
    const {colosseum: mine} = player;
    const {id} = event();
    if (mine.event !== id)
      Object.assign(mine, {event: id, reached: {}, tries: 0, day: 0, isFinalTried: false, isChampion: false});
    advance(mine);
    carryOver(player);
    return mine;
  };
  const triesLeft = (mine, time = now()) => {
    const round = ROUNDS[roundOf(mine, time)];
    if (!time.isOn || !round) return 0;
    if (round.stage === FINAL) return Number(!mine.isFinalTried);
    return round.tries - (mine.day === clock.today() ? mine.tries : 0);
  };
  /** He could enter for nothing: nobody enters a round in which he already is. */
  const isFree = (mine, time) => {
    const {one, stage, isOn} = time;
    const isIn = mine.run && !isLate(mine.run, time);
    return isOn && !isIn && triesLeft(mine) > 0 && (stage === FINAL || Boolean(one.isFree || mine.isPaidAhead));
  };

  const info = (player, language) => {
    const time = now();
    const {one, stage, isOn} = time;
    const mine = standing(player);
    if (!stage && !mine.run) return {is_colosseum_period: false};
    return {
      is_colosseum_period: true,
      is_round_period: isOn,
      deck_format: one.rule,
      colosseum_name: nameOf(one, language),
      colosseum_id: one.id,
      is_special_mode: Number(Boolean(one.isSpecial)),
      is_display_tips: 0,
      is_all_card_enabled: 0,
      now_round: stage,
      next_round: stage || 1, // after the last one comes the next event
      start_time: clock.text(stage ? time.begin : (one.day + LENGTH) * DAY),
      end_time: clock.until(time.end),
    };
  };
  const status = (player, language) => {
    const mine = standing(player);
    const time = now();
    const {one, stage, isOn} = time;
    const round = mine.run?.round ?? roundOf(mine, time);
    const played = mine.run && ROUNDS[mine.run.round].stage;
    const isPast = played === 2 && stage !== 2;
    const second = mine.reached[1] ?? 2;
    const final = mine.reached[2] ?? NOT_ADVANCED;
    const next = isPast
      ? final
      : isOn
        ? [0, mine.reached[1], played === 1 ? second : final, final][stage]
        : [0, 0, second, final][stage];
    return {
      ...(round && {now_round_id: round}),
      rest_entry_num: triesLeft(mine),
      is_last_day: !isOn || time.isLastDay || stage === FINAL, // no more tries come tomorrow
      ...(next && {next_round_id: next}),
      ...(stage === FINAL && isOn && {is_champion: mine.isChampion, colosseum_name: nameOf(one, language)}),
    };
  };
  /** All of its rounds. */
  const overview = (player, _, {language}) => {
    const {one, stage, isOn} = now();
    const row = ({group, battles: all, wins, tries}) => ({
      group: nameOfGroup(group, language),
      max_battle_count: all,
      breakthrough_number: wins,
      entry_number: tries,
    });
    const details = (number) =>
      Object.values(ROUNDS)
        .filter((round) => round.stage === number)
        .map(row);
    const stages = STAGES.map(([from, to], i) => [
      i + 1,
      {
        start_time: clock.text((one.day + from) * DAY),
        end_time: clock.until((one.day + to) * DAY),
        is_now_round: isOn && stage === i + 1,
        round_detail: details(i + 1),
      },
    ]);
    return {
      colosseum_info: {
        format: one.rule,
        start_time: clock.text(one.day * DAY),
        end_time: clock.until((one.day + STAGES.at(-1)[1]) * DAY),
        announce_id: null,
        final_round_eliminate_count: LOSSES,
      },
      ...Object.fromEntries(stages),
      colosseum_status: status(player, language),
    };
  };
  return {event, info, isFree, isLate, now, overview, standing, status, triesLeft};
}
