// Achievements. Each has levels, and players collect the reward of each level themselves.
import {GOODS} from '../base/goods.mjs';
import {textIn} from '../base/languages.mjs';

import {
  battles,
  chapters,
  crystal,
  inArena,
  item,
  of,
  rewardRow,
  rupy,
  say,
  text,
  told,
  wins,
  winsWith,
} from './mission.mjs';

const steps = (...list) => list;
/** By type: text with the level's number, what counts, and the levels as [required number, reward]. */
const ACHIEVEMENTS = {
  1: [
    say('Battles finished: {0}', 'バトルを{0}回する'),
    battles,
    steps(
      [1, item(10007)],
      [10, rupy(50)],
      [50, rupy(100)],
      [100, rupy(200)],
      [300, crystal(100)],
      [1000, item(90001)],
    ),
  ],
  2: [
    say('Battles won: {0}', 'バトルに{0}回勝つ'),
    wins,
    steps([5, rupy(50)], [25, rupy(100)], [75, rupy(200)], [200, crystal(100)], [500, item(90001)]),
  ],
  3: [
    say('Followers put into play: {0}', 'フォロワーを場に{0}体出す'),
    told('followers'),
    steps([100, rupy(50)], [500, rupy(100)], [2000, crystal(50)]),
  ],
  4: [
    say('Evolutions: {0}', 'フォロワーを{0}回進化させる'),
    told('evolutions'),
    steps([20, rupy(50)], [100, rupy(100)], [500, crystal(50)]),
  ],
  5: [
    say('Play points used: {0}', 'PPを{0}使う'),
    told('play_points'),
    steps([300, rupy(50)], [2000, rupy(100)], [10000, crystal(50)]),
  ],
  6: [
    say('Ranked matches finished: {0}', 'ランクマッチを{0}回する'),
    of(battles, 'rank'),
    steps([1, rupy(50)], [30, rupy(100)], [100, crystal(100)]),
  ],
  7: [
    say('Battles won in the arena: {0}', 'アリーナで{0}回勝つ'),
    inArena(wins),
    steps([1, item(1)], [10, item(1)], [50, crystal(100)]),
  ],
  8: [
    say('Story chapters read: {0}', 'ストーリーを{0}章読む'),
    chapters,
    steps([1, rupy(50)], [10, rupy(100)], [30, {type: GOODS.ether, number: 500}]),
  ],
  9: [
    say('Won with Thornkin or Bannerguard: {0}', '茨の民か旗の騎士団で{0}回勝つ'),
    winsWith(1, 2),
    steps([10, rupy(50)], [50, rupy(100)]),
  ],
  10: [
    say('Won with Runewright or Emberclaw: {0}', '刻印師か焔の爪で{0}回勝つ'),
    winsWith(3, 4),
    steps([10, rupy(50)], [50, rupy(100)]),
  ],
  11: [
    say('Battles in rooms: {0}', 'ルームで{0}回バトルする'),
    of(battles, 'room'),
    steps([1, rupy(50)], [10, rupy(100)]),
  ],
  12: [
    say('Free matches finished: {0}', 'フリーマッチを{0}回する'),
    of(battles, 'free'),
    steps([1, rupy(50)], [20, rupy(100)]),
  ],
};
const ACHIEVED = say('', 'アチーブメント達成：'); // the English texts need no prefix

/** The progress is stored with the player's missions: {level, total} by type. */
export function achievements({goods}) {
  const achievementOf = ({missions: {achievements}}, type) => {
    const [words, , levels] = ACHIEVEMENTS[type];
    const {level, total} = achievements[type] ?? {level: 1, total: 0};
    const isOver = level > levels.length;
    const [need, reward] = levels[Math.min(level, levels.length) - 1];
    return {
      words,
      levels,
      level: Math.min(level, levels.length),
      total,
      need,
      reward,
      status: isOver ? 2 : Number(total >= need),
    };
  };
  const receivable = (player) => Object.keys(ACHIEVEMENTS).filter((type) => achievementOf(player, type).status === 1);

  return {
    achievementOf,
    receivable,
    rows: (player) =>
      Object.keys(ACHIEVEMENTS)
        .map((type) => {
          const {words, levels, level, total, need, reward, status} = achievementOf(player, type);
          return {
            achievement_type: Number(type),
            achievement_status: status,
            level,
            max_level: levels.length,
            total_count: total,
            achievement_name: text(player, words, need),
            require_number: need,
            ...rewardRow(reward),
          };
        })
        .sort((a, b) => (b.achievement_status === 1) - (a.achievement_status === 1)),
    /** Counts a battle. Returns the texts of achievements that have reached a level with it. */
    count: (player, battle) => {
      const achieved = [];
      const {missions: mine} = player;
      for (const [type, [words, number]] of Object.entries(ACHIEVEMENTS)) {
        const more = number(battle);
        const {status, level} = achievementOf(player, type);
        if (!more || status === 2) continue;
        mine.achievements[type] = {level, total: (mine.achievements[type]?.total ?? 0) + more};
        const now = achievementOf(player, type);
        if (now.status > status) achieved.push(textIn(ACHIEVED, player.language) + text(player, words, now.need));
      }
      return achieved;
    },
    /** type 0: all of them. A level that was already received brings nothing more. */
    receive: (player, {achievement_type: type, level}) => {
      const sums = new Map();
      for (const one of receivable(player)) {
        const isAll = !Number(type);
        const {level: now} = achievementOf(player, one);
        if (!isAll && (Number(type) !== Number(one) || Number(level) !== now)) continue;
        do {
          const {level: reached, total, reward} = achievementOf(player, one);
          const key = `${reward.type} ${reward.id}`;
          player.missions.achievements[one] = {level: reached + 1, total};
          goods.give(player, reward);
          sums.set(key, {...reward, number: reward.number + (sums.get(key)?.number ?? 0)});
        } while (isAll && achievementOf(player, one).status === 1);
      }
      return [...sums.values()].map(({type: kind, id = 0, number}) => ({
        reward_type: kind,
        reward_detail_id: id,
        reward_count: number,
        is_usable: true,
      }));
    },
  };
}
