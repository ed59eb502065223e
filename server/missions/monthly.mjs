// Monthly missions, which bring points for the battle pass.
import {say} from '../base/languages.mjs';
import {packTickets, rewardRow, rupies} from '../base/rewards.mjs';
import {monthOf, spanOfMonth} from '../base/time.mjs';

import {battles, counted, text, wins} from './mission.mjs';

/** Required number, text, what counts, points for the battle pass, and an optional reward. */
const MONTHLY = [
  [10, say('Finish 10 battles', 'バトルを10回する'), battles, 100],
  [15, say('Win 15 battles', 'バトルに15回勝つ'), wins, 200],
  [200, say('Put 200 followers into play', 'フォロワーを場に200体出す'), counted('followers'), 200, rupies(100)],
  [40, say('Evolve 40 times', 'フォロワーを40回進化させる'), counted('evolutions'), 200],
  [60, say('Finish 60 battles', 'バトルを60回する'), battles, 400, packTickets(2)],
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
    mission_list: MONTHLY.map(([need, words, , points, reward], i) => ({
      name: text(player, words),
      is_cleared: counts[i] >= need,
      battle_pass_point: points,
      require_number: need,
      done_number: counts[i],
      ...(reward && {reward_info: rewardRow(reward)}),
    })),
  };
};
/** Counts a battle. Returns the missions that it has completed, [[text, reward], …], and their points. */
export const countForMonth = (server, player, battle) => {
  const counts = countsNow(server, player);
  const done = [];
  let points = 0;
  MONTHLY.forEach(([need, words, number, pass, reward], i) => {
    const before = counts[i];
    counts[i] = Math.min(need, before + number(battle));
    if (before === need || counts[i] < need) return;
    points += pass;
    done.push([words, reward]);
  });
  return {done, points};
};
