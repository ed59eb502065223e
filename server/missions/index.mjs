// Daily and weekly missions, achievements, and the monthly missions of the battle pass. Battles count for all of them.
// Missions give their rewards automatically, but players collect those of achievements themselves.
import {Refused} from '../base/refused.mjs';
import {missionRewardRow} from '../base/rewards.mjs';
import {merge} from '../base/subjects.mjs';
import {DAY, WEEK} from '../base/time.mjs';

import {achievements} from './achievements.mjs';
import {areAtRest, COUNTED, doneText, text} from './mission.mjs';
import {countForMonth, describeMonthly} from './monthly.mjs';
import {
  countForSlots,
  dropUpcomingWithOthers,
  endWeek,
  firstSlots,
  replaceDaily,
  slotRows,
  takeMission,
} from './slots.mjs';

const MOST = 999; // a battle never counts more, whatever the client reports

export default (server) => {
  const {clock, goods, passPoints, players, store} = server;
  const achieving = achievements(server);
  const info = (player) => {
    const {missions: mine} = player;
    const today = clock.today();
    const canExchange = mine.exchanged !== today;
    const canChange = mine.changed !== today;
    return {
      is_change_mission: canExchange,
      ...(!canExchange && {can_change_mission_time: (today + 1) * DAY}),
      user_mission_list: slotRows(server, player),
      user_achievement_list: achieving.rows(player),
      battle_pass_monthly_mission: describeMonthly(server, player),
      has_beginner_mission: clock.now() < player.newcomers.end, // shows the button that leads to them
      mission_receive_type: Number(mine.isSolo),
      is_change_receive_type: canChange,
      ...(!canChange && {can_change_receive_type_time: (today + 1) * DAY}),
    };
  };
  const exchange = (player, {id}) => {
    const {missions: mine} = player;
    if (mine.exchanged === clock.today() || !replaceDaily(server, player, Number(id))) throw new Refused();
    mine.exchanged = clock.today();
    return info(player);
  };
  /** Players can opt out of missions that need other players. */
  const chooseKind = (player, {mission_receive_type: type}) => {
    const {missions: mine} = player;
    if (mine.changed === clock.today()) throw new Refused();
    Object.assign(mine, {isSolo: Number(type) === 1, changed: clock.today()});
    if (mine.isSolo) dropUpcomingWithOthers(server, player);
    return info(player);
  };

  /** Counts a battle. Returns what it has completed. */
  const count = (player, battle) => {
    const done = [...countForSlots(server, player, battle), ...countForMonth(server, player, battle)];
    const achieved = achieving.count(player, battle);
    const rewards = done.flatMap(({reward = []}) => reward);
    const points = done.reduce((sum, mission) => sum + (mission.points ?? 0), 0); // for the battle pass
    goods.give(player, ...rewards);
    return {done, achieved, rewards, points};
  };
  const countBattle = (player, battle) => {
    if (battle.isNoContest || battle.kind === 'puzzle' || areAtRest(store)) return {};
    const valueOf = (name) => Math.min(MOST, Math.max(0, Math.floor(Number(player.counted?.[name]) || 0)));
    const {done, achieved, rewards, points} = count(player, {...battle, counted: valueOf});
    if (!done.length && !achieved.length) return {};
    const starts = info(player).user_mission_list.filter(({mission_status: isThere}) => !isThere);
    const achieved_info = {
      achieved_mission_list: done.map(({name}) => ({achieved_message: doneText(player.language, text(player, name))})),
      achieved_mission_reward_list: rewards.map(missionRewardRow),
      achieved_achievement_list: achieved.map((message) => ({achieved_message: message, achievement_android: null})),
      mission_start_data: starts.map(({start_time, lot_type, mission_name}) => ({start_time, lot_type, mission_name})),
    };
    return merge({achieved_info}, points ? passPoints(player, points) : {});
  };

  return {
    newcomer: () => ({
      slots: firstSlots(),
      last: firstSlots().length,
      achievements: {},
      month: {name: '', counts: []},
      isSolo: false,
      exchanged: 0,
      changed: 0,
    }),
    counted: COUNTED,
    requests: {
      'mission/info': info,
      'mission/retire': exchange,
      'mission/change_receive_setting': chooseKind,
      'achievement/receive_reward': (player, parameters) => {
        const received = achieving.receive(player, parameters);
        return {...info(player), reward_list: [], total_receive_count_list: received};
      },
    },
    home: (player) => ({unreceived_mission_reward_count: achieving.receivable(player).length}),
    battleEnds: countBattle,
    playersDayEnds: (player, day) => {
      if ((day + 1) % WEEK === 0) endWeek(server, player, day);
    },
    admin: {
      // {"counts": {"1": 30}}: sets the progress of achievements. {"mission": "rank"}: the player has this daily or
      // weekly mission now; the answer has its id. {"rest": true}: battles no longer count for anything here.
      'POST missions': ({viewer_id: id, counts = {}, mission, rest}) => {
        if (rest !== undefined) store.put('server', 'missions', {rest});
        for (const [type, total] of Object.entries(counts))
          players.named(id).missions.achievements[type] = {
            level: achieving.achievementOf(players.named(id), type).level,
            total,
          };
        return mission && {id: takeMission(players.named(id), mission)};
      },
    },
  };
};
