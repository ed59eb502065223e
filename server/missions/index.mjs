// Daily and weekly missions, achievements, and the monthly missions of the battle pass. Battles count for all of them.
// Missions give their rewards automatically, but players collect those of achievements themselves.
import {merge} from '../base/subjects.mjs';
import {say} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {crystals, missionRewardRow, packTickets, rewardRow, rupies} from '../base/rewards.mjs';
import {DAY, monthOf, WEEK} from '../base/time.mjs';

import {achievements} from './achievements.mjs';
import {
  areAtRest,
  battles,
  chapters,
  COUNTED,
  counted,
  doneText,
  inArena,
  inKinds,
  OTHERS,
  text,
  wins,
  winsWith,
} from './mission.mjs';

const MOST = 999; // a battle never counts more, whatever the client reports

/**
 * By key: required number, text, reward, what counts. The last member marks missions that need other players. Players
 * can opt out of those.
 */
const MISSIONS = {
  fixed: {first: [1, say('Finish a battle', 'バトルを1回する'), rupies(20), battles]},
  day: {
    win: [2, say('Win 2 battles', 'バトルに2回勝つ'), rupies(40), wins],
    green: [1, say('Win with Thornkin or Bannerguard', '茨の民か旗の騎士団で勝つ'), rupies(40), winsWith(1, 2)],
    rune: [1, say('Win with Runewright or Emberclaw', '刻印師か焔の爪で勝つ'), rupies(40), winsWith(3, 4)],
    bell: [1, say('Win with Gravebell or Duskborn', '葬鐘の徒か宵生まれで勝つ'), rupies(40), winsWith(5, 6)],
    cog: [1, say('Win with Lumenary or Cogwrought', '燈守か歯車仕掛けで勝つ'), rupies(40), winsWith(7, 8)],
    followers: [20, say('Put 20 followers into play', 'フォロワーを場に20体出す'), rupies(40), counted('followers')],
    evolutions: [4, say('Evolve 4 times', 'フォロワーを4回進化させる'), rupies(40), counted('evolutions')],
    points: [60, say('Use 60 play points', 'PPを60使う'), rupies(40), counted('play_points')],
    story: [1, say('Read a story chapter', 'ストーリーを1章読む'), rupies(40), chapters],
    free: [1, say('Finish a free match', 'フリーマッチを1回する'), rupies(40), inKinds(battles, 'free'), true],
    rank: [2, say('Finish 2 ranked matches', 'ランクマッチを2回する'), rupies(50), inKinds(battles, 'rank'), true],
    arena: [1, say('Win a battle in the arena', 'アリーナで1回勝つ'), rupies(50), inArena(wins), true],
  },
  crystal: {
    crystal_wins: [10, say('Win 10 battles', 'バトルに10回勝つ'), crystals(50), wins],
    crystal_followers: [
      150,
      say('Put 150 followers into play', 'フォロワーを場に150体出す'),
      crystals(50),
      counted('followers'),
    ],
    crystal_points: [500, say('Use 500 play points', 'PPを500使う'), crystals(50), counted('play_points')],
  },
  week: {
    week_battles: [12, say('Finish 12 battles this week', '今週中にバトルを12回する'), packTickets(), battles],
    week_evolutions: [
      20,
      say('Evolve 20 times this week', '今週中にフォロワーを20回進化させる'),
      packTickets(),
      counted('evolutions'),
    ],
    week_wins: [6, say('Win 6 battles this week', '今週中にバトルに6回勝つ'), packTickets(), wins],
    week_others: [
      4,
      say('Play 4 matches against others this week', '今週中に対人戦を4回する'),
      packTickets(),
      inKinds(battles, ...OTHERS),
      true,
    ],
  },
};
/**
 * Each player always has one mission per slot. A new crystal or weekly mission only comes at the start of a week, and
 * an unfinished weekly mission ends there.
 */
const SLOTS = ['fixed', 'day', 'day', 'crystal', 'week'];
const FIRST = ['first', 'win', 'followers', 'crystal_wins', 'week_battles'];
const GEM = 6;
const lotOf = {fixed: 1, day: 1, crystal: GEM, week: 2};

/** Monthly missions: required number, text, what counts, points for the battle pass, and an optional reward. */
const MONTHLY = [
  [10, say('Finish 10 battles', 'バトルを10回する'), battles, 100],
  [15, say('Win 15 battles', 'バトルに15回勝つ'), wins, 200],
  [200, say('Put 200 followers into play', 'フォロワーを場に200体出す'), counted('followers'), 200, rupies(100)],
  [40, say('Evolve 40 times', 'フォロワーを40回進化させる'), counted('evolutions'), 200],
  [60, say('Finish 60 battles', 'バトルを60回する'), battles, 400, packTickets(2)],
];

export default ({clock, goods, passPoints, players, store}) => {
  const achieving = achievements({goods});
  const missionOf = (slot, place) => MISSIONS[SLOTS[place]][slot.key];
  const isWeekly = (place) => ['crystal', 'week'].includes(SLOTS[place]);
  /** When the next mission of a slot starts: at midnight, or with the next week. */
  const nextStart = (place) =>
    (isWeekly(place) ? Math.floor(clock.today() / WEEK) * WEEK + WEEK : clock.today() + 1) * DAY;
  /** Puts a new mission into a slot. */
  const draw = ({missions: mine}, place, start) => {
    const held = mine.slots.map(({key}) => key);
    const all = Object.entries(MISSIONS[SLOTS[place]])
      .filter(([, [, , , , needsOthers]]) => !mine.isSolo || !needsOthers)
      .map(([key]) => key);
    const others = all.filter((key) => !held.includes(key));
    const from = others.length ? others : all;
    mine.last++;
    mine.slots[place] = {id: mine.last, key: from[(clock.today() + mine.last * 5) % from.length], count: 0, start};
  };
  const monthly = ({missions: mine}) => {
    const month = monthOf(clock.now());
    if (mine.month.name !== month) mine.month = {name: month, counts: MONTHLY.map(() => 0)};
    return mine.month.counts;
  };
  const info = (player) => {
    const {missions: mine} = player;
    const today = clock.today();
    const counts = monthly(player);
    const [year, month] = mine.month.name.split('-').map(Number);
    const canExchange = mine.exchanged !== today;
    const canChange = mine.changed !== today;
    return {
      is_change_mission: canExchange,
      ...(!canExchange && {can_change_mission_time: (today + 1) * DAY}),
      user_mission_list: mine.slots.map((slot, place) => {
        const [need, words, reward] = missionOf(slot, place);
        const isThere = slot.start <= clock.now();
        return {
          id: slot.id,
          mission_id: place,
          mission_status: Number(isThere),
          total_count: slot.count,
          mission_name: text(player, words),
          display_order: place,
          require_number: need,
          ...rewardRow(reward),
          start_time: slot.start,
          default_flag: SLOTS[place] !== 'day',
          lot_type: lotOf[SLOTS[place]],
          ...(SLOTS[place] === 'week' && {end_time: nextStart(place) + (isThere ? 0 : WEEK * DAY)}),
        };
      }),
      user_achievement_list: achieving.rows(player),
      battle_pass_monthly_mission: {
        start_date: `${mine.month.name}-01 00:00:00`,
        end_date: clock.text(Date.UTC(year, month, 1) / 1000 - 1),
        mission_list: MONTHLY.map(([need, words, , points, reward], i) => ({
          name: text(player, words),
          is_cleared: counts[i] >= need,
          battle_pass_point: points,
          require_number: need,
          done_number: counts[i],
          ...(reward && {reward_info: rewardRow(reward)}),
        })),
      },
      has_beginner_mission: clock.now() < player.newcomers.end, // shows the button that leads to them
      mission_receive_type: Number(mine.isSolo),
      is_change_receive_type: canChange,
      ...(!canChange && {can_change_receive_type_time: (today + 1) * DAY}),
    };
  };

  /** Counts a battle. Returns what it has completed. */
  const count = (player, battle) => {
    const {missions: mine} = player;
    const done = [];
    let points = 0;
    mine.slots.forEach((slot, place) => {
      const [need, words, reward, number] = missionOf(slot, place);
      if (slot.start > clock.now()) return;
      slot.count += number(battle);
      if (slot.count < need) return;
      done.push([words, reward]);
      draw(player, place, nextStart(place));
    });
    const counts = monthly(player);
    MONTHLY.forEach(([need, words, number, pass, reward], i) => {
      const before = counts[i];
      counts[i] = Math.min(need, before + number(battle));
      if (before === need || counts[i] < need) return;
      points += pass;
      done.push([words, reward]);
    });
    const achieved = achieving.count(player, battle);
    const rewards = done.map(([, reward]) => reward).filter(Boolean);
    goods.give(player, ...rewards);
    return {done, achieved, rewards, points};
  };

  return {
    newcomer: () => ({
      slots: FIRST.map((key, i) => ({id: i + 1, key, count: 0, start: 0})),
      last: FIRST.length,
      achievements: {},
      month: {name: '', counts: []},
      isSolo: false,
      exchanged: 0,
      changed: 0,
    }),
    counted: COUNTED,
    requests: {
      'mission/info': info,
      'mission/retire': (player, {id}) => {
        const {missions: mine} = player;
        const place = mine.slots.findIndex((slot) => slot.id === Number(id));
        if (SLOTS[place] !== 'day' || mine.exchanged === clock.today()) throw new Refused();
        draw(player, place, 0);
        mine.exchanged = clock.today();
        return info(player);
      },
      'mission/change_receive_setting': (player, {mission_receive_type: type}) => {
        const {missions: mine} = player;
        if (mine.changed === clock.today()) throw new Refused();
        Object.assign(mine, {isSolo: Number(type) === 1, changed: clock.today()});
        // Upcoming missions were already chosen, so replace those that need other players.
        mine.slots.forEach((slot, place) => {
          const [, , , , needsOthers] = missionOf(slot, place);
          if (mine.isSolo && needsOthers && slot.start > clock.now()) draw(player, place, slot.start);
        });
        return info(player);
      },
      'achievement/receive_reward': (player, parameters) => {
        const received = achieving.receive(player, parameters);
        return {...info(player), reward_list: [], total_receive_count_list: received};
      },
    },
    home: (player) => ({unreceived_mission_reward_count: achieving.receivable(player).length}),
    battleEnds: (player, battle) => {
      if (battle.isNoContest || battle.kind === 'puzzle' || areAtRest(store)) return {};
      const valueOf = (name) => Math.min(MOST, Math.max(0, Math.floor(Number(player.counted?.[name]) || 0)));
      const {done, achieved, rewards, points} = count(player, {...battle, counted: valueOf});
      if (!done.length && !achieved.length) return {};
      const starts = info(player).user_mission_list.filter(({mission_status: isThere}) => !isThere);
      return merge(
        {
          achieved_info: {
            achieved_mission_list: done.map(([words]) => ({
              achieved_message: doneText(player.language, text(player, words)),
            })),
            achieved_mission_reward_list: rewards.map(missionRewardRow),
            achieved_achievement_list: achieved.map((message) => ({
              achieved_message: message,
              achievement_android: null,
            })),
            mission_start_data: starts.map(({start_time, lot_type, mission_name}) => ({
              start_time,
              lot_type,
              mission_name,
            })),
          },
        },
        points ? passPoints(player, points) : {},
      );
    },
    playersDayEnds: (player, day) => {
      if ((day + 1) % WEEK) return;
      player.missions.slots.forEach((slot, place) => {
        if (SLOTS[place] === 'week' && slot.start < (day + 1) * DAY) draw(player, place, 0);
      });
    },
    admin: {
      // {"counts": {"1": 30}}: sets the progress of achievements. {"rest": true}: battles no longer count for anything
      // here.
      'POST missions': ({viewer_id: id, counts = {}, rest}) => {
        if (rest !== undefined) store.put('server', 'missions', {rest});
        for (const [type, total] of Object.entries(counts))
          players.named(id).missions.achievements[type] = {
            level: achieving.achievementOf(players.named(id), type).level,
            total,
          };
      },
    },
  };
};
