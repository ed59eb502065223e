// Achievements. Each has levels, and players collect the reward of each level themselves.
import {say, textIn} from '../base/languages.mjs';
import {crystals, ether, item, packTickets, receivedRows, rewardRow, rupies} from '../base/rewards.mjs';

import {battles, chapters, counted, inArena, inKinds, text, wins, winsWith} from './mission.mjs';

/** By type. levels: the reward by the number that it needs, for which {0} stands in the name. */
const ACHIEVEMENTS = {
  1: {
    name: say('Battles finished: {0}', 'バトルを{0}回する'),
    counts: battles,
    levels: {
      1: packTickets(),
      10: rupies(50),
      50: rupies(100),
      100: rupies(200),
      300: crystals(100),
      1000: item(90001),
    },
  },
  2: {
    name: say('Battles won: {0}', 'バトルに{0}回勝つ'),
    counts: wins,
    levels: {5: rupies(50), 25: rupies(100), 75: rupies(200), 200: crystals(100), 500: item(90001)},
  },
  3: {
    name: say('Followers put into play: {0}', 'フォロワーを場に{0}体出す'),
    counts: counted('followers'),
    levels: {100: rupies(50), 500: rupies(100), 2000: crystals(50)},
  },
  4: {
    name: say('Evolutions: {0}', 'フォロワーを{0}回進化させる'),
    counts: counted('evolutions'),
    levels: {20: rupies(50), 100: rupies(100), 500: crystals(50)},
  },
  5: {
    name: say('Play points used: {0}', 'PPを{0}使う'),
    counts: counted('play_points'),
    levels: {300: rupies(50), 2000: rupies(100), 10000: crystals(50)},
  },
  6: {
    name: say('Ranked matches finished: {0}', 'ランクマッチを{0}回する'),
    counts: inKinds(battles, 'rank'),
    levels: {1: rupies(50), 30: rupies(100), 100: crystals(100)},
  },
  7: {
    name: say('Battles won in the arena: {0}', 'アリーナで{0}回勝つ'),
    counts: inArena(wins),
    levels: {1: item(1), 10: item(1), 50: crystals(100)},
  },
  8: {
    name: say('Story chapters read: {0}', 'ストーリーを{0}章読む'),
    counts: chapters,
    levels: {1: rupies(50), 10: rupies(100), 30: ether(500)},
  },
  9: {
    name: say('Won with Thornkin or Bannerguard: {0}', '茨の民か旗の騎士団で{0}回勝つ'),
    counts: winsWith(1, 2),
    levels: {10: rupies(50), 50: rupies(100)},
  },
  10: {
    name: say('Won with Runewright or Emberclaw: {0}', '刻印師か焔の爪で{0}回勝つ'),
    counts: winsWith(3, 4),
    levels: {10: rupies(50), 50: rupies(100)},
  },
  11: {
    name: say('Battles in rooms: {0}', 'ルームで{0}回バトルする'),
    counts: inKinds(battles, 'room'),
    levels: {1: rupies(50), 10: rupies(100)},
  },
  12: {
    name: say('Free matches finished: {0}', 'フリーマッチを{0}回する'),
    counts: inKinds(battles, 'free'),
    levels: {1: rupies(50), 20: rupies(100)},
  },
};
/** "achievement_status" */
const STATUS = {open: 0, reached: 1, allReceived: 2};
const ACHIEVED = say('', 'アチーブメント達成：'); // the English texts need no prefix

/** The progress is stored with the player's missions: {level, total} by type. */
export function achievements({goods}) {
  const achievementOf = ({missions: {achievements}}, type) => {
    const {name, levels: rewards} = ACHIEVEMENTS[type];
    const levels = Object.entries(rewards);
    const {level, total} = achievements[type] ?? {level: 1, total: 0};
    const isOver = level > levels.length;
    const [number, reward] = levels[Math.min(level, levels.length) - 1];
    const need = Number(number);
    return {
      name,
      levels,
      level: Math.min(level, levels.length),
      total,
      need,
      reward,
      status: isOver ? STATUS.allReceived : total >= need ? STATUS.reached : STATUS.open,
    };
  };
  const receivable = (player) =>
    Object.keys(ACHIEVEMENTS).filter((type) => achievementOf(player, type).status === STATUS.reached);

  return {
    achievementOf,
    receivable,
    rows: (player) =>
      Object.keys(ACHIEVEMENTS)
        .map((type) => {
          const {name, levels, level, total, need, reward, status} = achievementOf(player, type);
          return {
            achievement_type: Number(type),
            achievement_status: status,
            level,
            max_level: levels.length,
            total_count: total,
            achievement_name: text(player, name, need),
            require_number: need,
            ...rewardRow(reward),
          };
        })
        .sort((a, b) => (b.achievement_status === STATUS.reached) - (a.achievement_status === STATUS.reached)),
    /** Counts a battle. Returns the texts of achievements that have reached a level with it. */
    count: (player, battle) => {
      const achieved = [];
      const {missions: mine} = player;
      for (const [type, {name, counts}] of Object.entries(ACHIEVEMENTS)) {
        const more = counts(battle);
        const {status, level} = achievementOf(player, type);
        if (!more || status === STATUS.allReceived) continue;
        mine.achievements[type] = {level, total: (mine.achievements[type]?.total ?? 0) + more};
        const now = achievementOf(player, type);
        if (now.status > status) achieved.push(textIn(ACHIEVED, player.language) + text(player, name, now.need));
      }
      return achieved;
    },
    /** type 0: all of them. A level that was already received brings nothing more. */
    receive: (player, {achievement_type: type, level}) => {
      const received = [];
      for (const achievement of receivable(player)) {
        const isAll = !Number(type);
        const {level: now} = achievementOf(player, achievement);
        if (!isAll && (Number(type) !== Number(achievement) || Number(level) !== now)) continue;
        do {
          const {level: reached, total, reward} = achievementOf(player, achievement);
          player.missions.achievements[achievement] = {level: reached + 1, total};
          goods.give(player, reward);
          received.push(reward);
        } while (isAll && achievementOf(player, achievement).status === STATUS.reached);
      }
      return receivedRows(received);
    },
  };
}
