// Points for battles and missions, and how their results show them.
import {gauge, levelAt, passOf, raise, seasonNow, tableOf} from './season.mjs';

/** What brings points, by the gauge's member that shows them. */
const SOURCE = {battle: 'battle_result_point', mission: 'battle_pass_mission_point'};

/** Members for the answer to a battle's end. */
const answerWith = ({gauge: shown, given}) => ({
  ...(shown && {battle_pass_gauge_info: shown}),
  ...(given.length && {achieved_info: {battle_pass_reward_list: given}}),
});

export function countPoints(server) {
  const {store} = server;
  const table = () => tableOf(server);
  /**
   * Adds points for a battle or a mission and returns {gauge, given}. Returns undefined if the last level is reached,
   * or the weekly limit, which only applies to battles.
   */
  const gain = (player, source, points) => {
    const season = seasonNow(server);
    const pass = passOf(player, season);
    const isBattle = source === SOURCE.battle;
    const before = {points: pass.points, level: levelAt(server, pass.points)};
    const left = isBattle ? table().weeklyLimit - pass.weekPoints : points;
    const sum = Math.min(points, left, table().levels.at(-1) - pass.points);
    if (sum <= 0) return undefined;
    if (isBattle) pass.weekPoints += sum;
    const given = raise(server, player, season, sum);
    return {
      given,
      gauge: {
        before_current_point: before.points,
        before_target_level: before.level,
        battle_result_point: 0,
        daily_mission_point: 0,
        battle_pass_mission_point: 0,
        ...gauge(server, pass),
        point_add: sum,
        is_premium: pass.isPremium,
        [source]: sum,
      },
    };
  };

  const battleGauges = new WeakMap(); // by player: the gauge in the answer to the current battle's end
  // Not areAtRest(), because tests of other subjects only stop missions.
  const countBattle = (player, {kind, classId, isWon, isNoContest}) => {
    if (!classId || kind === 'puzzle' || isNoContest || store.get('server', 'missions')?.rest) return {};
    const gained = gain(player, SOURCE.battle, table().points[isWon ? 'won' : 'played']);
    battleGauges.set(player, gained?.gauge);
    return gained ? answerWith(gained) : {};
  };
  /**
   * Missions are settled later, because subjects are called in the order of their names. The client shows one gauge, so
   * their points are added to the battle's gauge.
   */
  const countMissions = (player, points) => {
    const gained = gain(player, SOURCE.mission, points);
    const shown = battleGauges.get(player);
    if (!gained || !shown) return gained ? answerWith(gained) : {};
    const {
      before_current_point: _,
      before_target_level: __,
      battle_result_point: ___,
      point_add: more,
      ...now
    } = gained.gauge;
    Object.assign(shown, now, {point_add: shown.point_add + more});
    return answerWith({given: gained.given});
  };

  return {countBattle, countMissions};
}
