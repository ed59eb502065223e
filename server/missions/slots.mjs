// The player's daily and weekly missions. Each fills a slot, and the next one follows it.
import {say} from '../base/languages.mjs';
import {crystals, packTickets, rewardRow, rupies} from '../base/rewards.mjs';
import {DAY, WEEK} from '../base/time.mjs';

import {battles, chapters, counted, inArena, inKinds, OTHERS, text, wins, winsWith} from './mission.mjs';

/** Marks missions that need other players or the arena. Players can opt out of those. */
const notAlone = true;
/** By key: required number, text, reward, what counts. */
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
    free: [1, say('Finish a free match', 'フリーマッチを1回する'), rupies(40), inKinds(battles, 'free'), notAlone],
    rank: [2, say('Finish 2 ranked matches', 'ランクマッチを2回する'), rupies(50), inKinds(battles, 'rank'), notAlone],
    arena: [1, say('Win a battle in the arena', 'アリーナで1回勝つ'), rupies(50), inArena(wins), notAlone],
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
      notAlone,
    ],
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
    .filter(([, [, , , , needsOthers]]) => !mine.isSolo || !needsOthers)
    .map(([key]) => key);
  const others = all.filter((key) => !held.includes(key));
  const from = others.length ? others : all;
  mine.last++;
  mine.slots[place] = {id: mine.last, key: from[(clock.today() + mine.last * 5) % from.length], count: 0, start};
};

/** Missions as answers contain them. */
export const slotRows = (server, player) =>
  player.missions.slots.map((slot, place) => {
    const [need, words, reward] = missionOf(slot, place);
    const isThere = slot.start <= server.clock.now();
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
      lot_type: LOT_TYPE[SLOTS[place]],
      ...(SLOTS[place] === 'week' && {end_time: nextStart(server, place) + (isThere ? 0 : WEEK * DAY)}),
    };
  });
/** Counts a battle. Returns the missions that it has completed: [[text, reward], …]. */
export const countForSlots = (server, player, battle) => {
  const done = [];
  player.missions.slots.forEach((slot, place) => {
    const [need, words, reward, number] = missionOf(slot, place);
    if (slot.start > server.clock.now()) return;
    slot.count += number(battle);
    if (slot.count < need) return;
    done.push([words, reward]);
    drawMission(server, player, place, nextStart(server, place));
  });
  return done;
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
    const [, , , , needsOthers] = missionOf(slot, place);
    if (needsOthers && slot.start > server.clock.now()) drawMission(server, player, place, slot.start);
  });
/** day: the last day of a week. */
export const endWeek = (server, player, day) =>
  player.missions.slots.forEach((slot, place) => {
    if (SLOTS[place] === 'week' && slot.start < (day + 1) * DAY) drawMission(server, player, place, 0);
  });
