// The boxes of a lottery and its missions, as answers contain them. state: see stateFor() in progress.mjs.
import {knownLanguage, textIn} from '../base/languages.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';

import {FIRST_OF_MISSIONS, LAST_BOX, LAST_PRIZE, MISSION_BOX_LOOK, PRIZES} from './content.mjs';
import {hasEarnedLast, LAST_OPENS_AFTER} from './progress.mjs';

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
