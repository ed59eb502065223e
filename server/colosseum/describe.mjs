// The Grand Prix as home and its own screens show it.
import {DAY} from '../base/time.mjs';

import {FINAL, GROUP_B, LENGTH, LOSSES, nameOf, nameOfGroup, ROUNDS, STAGES, timeFor} from './event.mjs';
import {progressOf, roundOf, triesLeft} from './progress.mjs';

export const NOT_ADVANCED = -1;

/** "colosseum_info" */
export const eventInfo = (server, player, language) => {
  const {clock} = server;
  const time = timeFor(server, player);
  const {event, stage, isOn} = time;
  const mine = progressOf(server, player);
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
/** "colosseum_status" */
export const statusOf = (server, player, language) => {
  const mine = progressOf(server, player);
  const time = timeFor(server, player);
  const {event, stage, isOn} = time;
  const round = mine.run?.round ?? roundOf(mine, time);
  const next = nextRoundOf(mine, time);
  return {
    ...(round && {now_round_id: round}),
    rest_entry_num: triesLeft(server, mine, time),
    is_last_day: !isOn || time.isLastDay || stage === FINAL, // no more tries come tomorrow
    ...(next && {next_round_id: next}),
    ...(stage === FINAL && isOn && {is_champion: mine.isChampion, colosseum_name: nameOf(event, language)}),
  };
};
/** The page about the event, with all its rounds. */
export const overview = (server, player, language) => {
  const {clock} = server;
  const {event, stage, isOn} = timeFor(server, player);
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
    colosseum_status: statusOf(server, player, language),
  };
};
