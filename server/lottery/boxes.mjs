// The boxes of a lottery and its missions, as answers contain them. state: see stateFor() in progress.mjs.
import {knownLanguage, textIn} from '../base/languages.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';

import {
  DAYS_FOR_LAST,
  FIRST_OF_MISSIONS,
  LAST_BOX,
  LAST_PRIZE,
  MISSION_BOX_LOOK,
  PRIZES,
  WINS_MISSION,
} from './content.mjs';
import {CLOSES_AFTER, hasEarnedLast, LAST_OPENS_AFTER} from './progress.mjs';

export const STATE = {open: 1, entered: 2, waiting: 3, ready: 4, received: 5, missed: 6};

/** The address of one of the lottery's pages. */
export const pageAt = ({host, language}, name) =>
  `http://${host}/vantrel/pages/${name}?lang=${knownLanguage(language)}`;

const progressIn = ({mine, length, day}, mission, index) => {
  const count = Math.min(mine.counts[index] ?? 0, mission.number);
  const isDone = count >= mission.number;
  return {count, isDone, isFailed: !isDone && day >= length};
};
const stateOfLast = ({event, mine, day, length}) => {
  const isEarned = hasEarnedLast(event, mine);
  if (day < length) return isEarned ? STATE.entered : STATE.open;
  if (!isEarned) return STATE.missed;
  return day < length + LAST_OPENS_AFTER ? STATE.waiting : STATE.ready;
};
const stateOfMissionBox = (state, index) => {
  const {isDone, isFailed} = progressIn(state, state.missions[index], index);
  return isDone ? STATE.ready : isFailed ? STATE.missed : STATE.open;
};
export const stateOfBox = (state, number) => {
  const {mine, day} = state;
  if (mine.got[number]) return STATE.received;
  if (number === LAST_BOX) return stateOfLast(state);
  if (number >= FIRST_OF_MISSIONS) return stateOfMissionBox(state, number - FIRST_OF_MISSIONS);
  const isEntered = mine.days.includes(number);
  if (number >= day) return isEntered ? STATE.entered : STATE.open;
  return isEntered ? STATE.ready : STATE.missed;
};
/** The look and content of an opened box. */
const prizeIn = (number, {prize}) => {
  if (number === LAST_BOX) return LAST_PRIZE;
  return number >= FIRST_OF_MISSIONS ? MISSION_BOX_LOOK : PRIZES[prize];
};
export const boxRow = (player, client, state, number) => {
  const {mine, event, day} = state;
  const opened = mine.got[number];
  const prize = opened && prizeIn(number, opened);
  return {
    status: stateOfBox(state, number),
    mission_id: event.id * 1000 + number,
    grade_id: prize?.grade ?? 1,
    is_current: Number(number === day),
    lottery_id: prize?.special ?? 0,
    lottery_url: prize?.special ? pageAt(client, 'lottery_prize') : '',
    dialog_message: prize ? textIn(prize.name, player.language) : '',
    description_message: prize?.text ? textIn(prize.text, player.language) : '',
    got_reward_list: (opened?.goods ?? []).map(({type, id = 0, number: count}) => ({
      reward_type: type,
      reward_id: id,
      reward_got_num: count,
    })),
  };
};
export const missionRow = (player, state, mission, index) => {
  const {event, length} = state;
  const {count, isDone, isFailed} = progressIn(state, mission, index);
  return {
    mission_id: event.id * 1000 + FIRST_OF_MISSIONS + index,
    ...rewardRow(mission.reward),
    mission_name: textIn(mission.name, player.language),
    total_count: count,
    require_number: mission.number,
    is_achieved: Number(isDone),
    is_failed: Number(isFailed),
    start_time: (event.day + mission.from) * DAY,
    end_time: (event.day + length) * DAY,
  };
};
/** The whole lottery, as its screen shows it. */
export const describeLottery = ({clock}, player, client, state) => {
  const {event, mine, length, missions} = state;
  const after = (days) => (event.day + days) * DAY;
  const lastBox = boxRow(player, client, state, LAST_BOX);
  const winsForLast = () => missionRow(player, {...state, mine: {counts: [mine.wins]}}, WINS_MISSION, 0);
  return {
    campaign_id: event.id,
    info_url: pageAt(client, 'lottery'),
    campaign_banner: 'lottery_banner',
    campaign_bg_image: 'bg_lottery',
    start_time: clock.text(after(0)),
    end_time: clock.until(after(length)),
    open_time: clock.text(after(length + LAST_OPENS_AFTER)),
    close_time: clock.until(after(length + CLOSES_AFTER)),
    lottery_reward_list: Array.from({length: event.boxes}, (_, number) => boxRow(player, client, state, number)),
    ...(event.isBig
      ? {
          big_chance: {...winsForLast(), open_time: clock.text(after(length + LAST_OPENS_AFTER))},
          big_chance_reward: lastBox,
        }
      : event.boxes && event.boxes <= 10 && {double_chance: {...lastBox, require_num: DAYS_FOR_LAST}}),
    append_mission_info_list: missions.map((mission, index) => missionRow(player, state, mission, index)),
    append_lottery_reward_list: missions.map((_, index) => boxRow(player, client, state, FIRST_OF_MISSIONS + index)),
  };
};
