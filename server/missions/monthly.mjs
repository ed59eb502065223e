// Monthly missions, which bring points for the battle pass.
import {say} from '../base/languages.mjs';
import {packTickets, rewardRow, rupies} from '../base/rewards.mjs';
import {monthOf, spanOfMonth} from '../base/time.mjs';

import {battles, counted, text, wins} from './mission.mjs';

/** points: for the battle pass. Rewards are optional here. */
const MONTHLY = [
  {number: 10, name: say('Finish 10 battles', 'バトルを10回する'), counts: battles, points: 100},
  {number: 15, name: say('Win 15 battles', 'バトルに15回勝つ'), counts: wins, points: 200},
  {
    number: 200,
    name: say('Put 200 followers into play', 'フォロワーを場に200体出す'),
    counts: counted('followers'),
    points: 200,
    reward: rupies(100),
  },
  {number: 40, name: say('Evolve 40 times', 'フォロワーを40回進化させる'), counts: counted('evolutions'), points: 200},
  {
    number: 60,
    name: say('Finish 60 battles', 'バトルを60回する'),
    counts: battles,
    points: 400,
    reward: packTickets(2),
  },
];

/** The player's progress with each of them in this month. */
const countsNow = ({clock}, {missions: mine}) => {
  const month = monthOf(clock.now());
  if (mine.month.name !== month) mine.month = {name: month, counts: MONTHLY.map(() => 0)};
  return mine.month.counts;
};
/** "battle_pass_monthly_mission" */
export const describeMonthly = (server, player) => {
  const counts = countsNow(server, player);
  const {begin_time: begin, end_time: end} = spanOfMonth(player.missions.month.name);
  return {
    start_date: begin,
    end_date: end,
    mission_list: MONTHLY.map(({number, name, points, reward}, i) => ({
      name: text(player, name),
      is_cleared: counts[i] >= number,
      battle_pass_point: points,
      require_number: number,
      done_number: counts[i],
      ...(reward && {reward_info: rewardRow(reward)}),
    })),
  };
};
/** Counts a battle. Returns the missions that it has completed. */
export const countForMonth = (server, player, battle) => {
  const counts = countsNow(server, player);
  return MONTHLY.filter((mission, i) => {
    const before = counts[i];
    counts[i] = Math.min(mission.number, before + mission.counts(battle));
    return before < mission.number && counts[i] === mission.number;
  });
};
