// The player's daily and weekly missions. Each fills a slot, and the next one follows it.
import {say} from '../base/languages.mjs';
import {crystals, packTickets, rewardRow, rupies} from '../base/rewards.mjs';
import {DAY, WEEK} from '../base/time.mjs';

import {battles, chapters, counted, inArena, inKinds, OTHERS, text, wins, winsWith} from './mission.mjs';

/** By key, as they are stored. needsOthers: it needs other players or the arena. Players can opt out of those. */
const MISSIONS = {
  fixed: {first: {number: 1, name: say('Finish a battle', 'バトルを1回する'), reward: rupies(20), counts: battles}},
  day: {
    win: {number: 2, name: say('Win 2 battles', 'バトルに2回勝つ'), reward: rupies(40), counts: wins},
    green: {
      number: 1,
      name: say('Win with Thornkin or Bannerguard', '茨の民か旗の騎士団で勝つ'),
      reward: rupies(40),
      counts: winsWith(1, 2),
    },
    rune: {
      number: 1,
      name: say('Win with Runewright or Emberclaw', '刻印師か焔の爪で勝つ'),
      reward: rupies(40),
      counts: winsWith(3, 4),
    },
    bell: {
      number: 1,
      name: say('Win with Gravebell or Duskborn', '葬鐘の徒か宵生まれで勝つ'),
      reward: rupies(40),
      counts: winsWith(5, 6),
    },
    cog: {
      number: 1,
      name: say('Win with Lumenary or Cogwrought', '燈守か歯車仕掛けで勝つ'),
      reward: rupies(40),
      counts: winsWith(7, 8),
    },
    followers: {
      number: 20,
      name: say('Put 20 followers into play', 'フォロワーを場に20体出す'),
      reward: rupies(40),
      counts: counted('followers'),
    },
    evolutions: {
      number: 4,
      name: say('Evolve 4 times', 'フォロワーを4回進化させる'),
      reward: rupies(40),
      counts: counted('evolutions'),
    },
    points: {
      number: 60,
      name: say('Use 60 play points', 'PPを60使う'),
      reward: rupies(40),
      counts: counted('play_points'),
    },
    story: {number: 1, name: say('Read a story chapter', 'ストーリーを1章読む'), reward: rupies(40), counts: chapters},
    free: {
      number: 1,
      name: say('Finish a free match', 'フリーマッチを1回する'),
      reward: rupies(40),
      counts: inKinds(battles, 'free'),
      needsOthers: true,
    },
    rank: {
      number: 2,
      name: say('Finish 2 ranked matches', 'ランクマッチを2回する'),
      reward: rupies(50),
      counts: inKinds(battles, 'rank'),
      needsOthers: true,
    },
    arena: {
      number: 1,
      name: say('Win a battle in the arena', 'アリーナで1回勝つ'),
      reward: rupies(50),
      counts: inArena(wins),
      needsOthers: true,
    },
  },
  crystal: {
    crystal_wins: {number: 10, name: say('Win 10 battles', 'バトルに10回勝つ'), reward: crystals(50), counts: wins},
    crystal_followers: {
      number: 150,
      name: say('Put 150 followers into play', 'フォロワーを場に150体出す'),
      reward: crystals(50),
      counts: counted('followers'),
    },
    crystal_points: {
      number: 500,
      name: say('Use 500 play points', 'PPを500使う'),
      reward: crystals(50),
      counts: counted('play_points'),
    },
  },
  week: {
    week_battles: {
      number: 12,
      name: say('Finish 12 battles this week', '今週中にバトルを12回する'),
      reward: packTickets(),
      counts: battles,
    },
    week_evolutions: {
      number: 20,
      name: say('Evolve 20 times this week', '今週中にフォロワーを20回進化させる'),
      reward: packTickets(),
      counts: counted('evolutions'),
    },
    week_wins: {
      number: 6,
      name: say('Win 6 battles this week', '今週中にバトルに6回勝つ'),
      reward: packTickets(),
      counts: wins,
    },
    week_others: {
      number: 4,
      name: say('Play 4 matches against others this week', '今週中に対人戦を4回する'),
      reward: packTickets(),
      counts: inKinds(battles, ...OTHERS),
      needsOthers: true,
    },
  },
};
/**
 * Each player always has one mission per slot. A new crystal or weekly mission only comes at the start of a week, and
 * an unfinished weekly mission ends there.
 */
const SLOTS = ['fixed', 'day', 'day', 'crystal', 'week'];
const FIRST = ['first', 'win', 'followers', 'crystal_wins', 'week_battles'];
/** "lot_type": the picture of a mission's reward. */
const LOT_TYPE = {fixed: 1, day: 1, crystal: 6, week: 2};

export const firstSlots = () => FIRST.map((key, i) => ({id: i + 1, key, count: 0, start: 0}));
const missionOf = (slot, place) => MISSIONS[SLOTS[place]][slot.key];
const isWeekly = (place) => ['crystal', 'week'].includes(SLOTS[place]);
/** When the next mission of a slot starts: at midnight, or with the next week. */
const nextStart = ({clock}, place) =>
  (isWeekly(place) ? Math.floor(clock.today() / WEEK) * WEEK + WEEK : clock.today() + 1) * DAY;
/** Puts a new mission into a slot. */
const drawMission = ({clock}, {missions: mine}, place, start) => {
  const held = mine.slots.map(({key}) => key);
  const all = Object.entries(MISSIONS[SLOTS[place]])
    .filter(([, {needsOthers}]) => !mine.isSolo || !needsOthers)
    .map(([key]) => key);
  const others = all.filter((key) => !held.includes(key));
  const from = others.length ? others : all;
  mine.last++;
  mine.slots[place] = {id: mine.last, key: from[(clock.today() + mine.last * 5) % from.length], count: 0, start};
};

/** Missions as answers contain them. */
export const slotRows = (server, player) =>
  player.missions.slots.map((slot, place) => {
    const {number, name, reward} = missionOf(slot, place);
    const isThere = slot.start <= server.clock.now();
    return {
      id: slot.id,
      mission_id: place,
      mission_status: Number(isThere),
      total_count: slot.count,
      mission_name: text(player, name),
      display_order: place,
      require_number: number,
      ...rewardRow(reward),
      start_time: slot.start,
      default_flag: SLOTS[place] !== 'day',
      lot_type: LOT_TYPE[SLOTS[place]],
      ...(SLOTS[place] === 'week' && {end_time: nextStart(server, place) + (isThere ? 0 : WEEK * DAY)}),
    };
  });
/** Counts a battle. Returns the missions that it has completed. */
export const countForSlots = (server, player, battle) => {
  const done = [];
  player.missions.slots.forEach((slot, place) => {
    const mission = missionOf(slot, place);
    if (slot.start > server.clock.now()) return;
    slot.count += mission.counts(battle);
    if (slot.count < mission.number) return;
    done.push(mission);
    drawMission(server, player, place, nextStart(server, place));
  });
  return done;
};
/** Gives the player a mission by its key, for tests. Returns its id. */
export const takeMission = ({missions: mine}, key) => {
  const place = SLOTS.findIndex((slot) => Object.hasOwn(MISSIONS[slot], key));
  if (place < 0) throw Object.assign(new Error(`there is no mission ${key}`), {status: 400});
  mine.slots[place] = {id: ++mine.last, key, count: 0, start: 0};
  return mine.last;
};
/** Replaces a daily mission. Returns false if the slot doesn't have one. */
export const replaceDaily = (server, player, id) => {
  const place = player.missions.slots.findIndex((slot) => slot.id === id);
  if (SLOTS[place] !== 'day') return false;
  drawMission(server, player, place, 0);
  return true;
};
/** Replaces upcoming missions that need other players, because they were already chosen. */
export const dropUpcomingWithOthers = (server, player) =>
  player.missions.slots.forEach((slot, place) => {
    if (missionOf(slot, place).needsOthers && slot.start > server.clock.now())
      drawMission(server, player, place, slot.start);
  });
/** day: the last day of a week. */
export const endWeek = (server, player, day) =>
  player.missions.slots.forEach((slot, place) => {
    if (SLOTS[place] === 'week' && slot.start < (day + 1) * DAY) drawMission(server, player, place, 0);
  });
