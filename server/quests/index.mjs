// Quests: special opponents for two weeks, whose points bring rewards, and also puzzles, a story and the boss rush.
import {textIn} from '../base/languages.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {countRow, receivedRows} from '../base/rewards.mjs';
import {USUAL_BATTLE} from '../base/usual_battle.mjs';

import {beginBattle, endPuzzle, endQuest} from './battles.mjs';
import {bossRush, leaveBoss, rushInfo} from './boss_rush.mjs';
import {ABOUT, NOTICES} from './notices.mjs';
import {opponentOf, OPPONENTS, REWARDS} from './opponents.mjs';
import {
  beginTime,
  endTime,
  firstDay,
  isExtraOpen,
  isLastDay,
  newProgress,
  progressOf,
  readyRewards,
} from './progress.mjs';
import {missionRows, opponentRow, puzzleRows, storyRow} from './rows.mjs';
import {battleHere, endHere} from './under_way.mjs';

const STATUS = {reached: 1, received: 2};
const NAMES = {Eng: 'Lantern Road Quests', Jpn: '灯火の道クエスト'};
const hasReward = (mine) => readyRewards(mine).length > 0;

export default (server) => {
  const {goods, players, rows} = server;
  const info = (player, _, {language}) => {
    const mine = progressOf(server, player);
    return {
      quest_id: mine.id,
      announce_id: String(ABOUT.quests),
      start_time: beginTime(server),
      end_time: endTime(server),
      is_last_day: isLastDay(server),
      is_open_extra: isExtraOpen(server, mine),
      unreceived_reward_count: readyRewards(mine).length,
      is_display_badge: hasReward(mine),
      opponent_list: OPPONENTS.map(opponentRow(mine, language)),
      ...puzzleRows(mine, language),
      ...storyRow(server, player),
      bossrush_info: rushInfo(mine),
    };
  };
  const points = (player) => {
    const mine = progressOf(server, player);
    return {
      start_time: beginTime(server),
      end_time: endTime(server),
      total_point: mine.points,
      max_point: REWARDS.at(-1)[0],
      reward_list: REWARDS.map(([point, reward], i) => {
        const isReceived = mine.received.includes(i + 1);
        return {
          id: i + 1,
          point,
          ...countRow(goods.due(player, reward, isReceived, firstDay(server))),
          status: isReceived ? STATUS.received : Number(mine.points >= point),
        };
      }),
    };
  };
  /** Gives the rewards that were reached and are wanted. isWanted: by id. */
  const receive = (player, isWanted) => {
    const mine = progressOf(server, player);
    const ready = readyRewards(mine).filter(({id}) => isWanted(id));
    if (!ready.length) throw new Refused(EVENT_OVER);
    mine.received.push(...ready.map(({id}) => id));
    return {total_receive_count_list: receivedRows(goods.award(player, ...ready.map(({reward}) => reward)))};
  };
  const start = (player, {quest_stage_id: stage}) => {
    const opponent = opponentOf(stage);
    if (opponent.isExtra && !isExtraOpen(server, progressOf(server, player))) throw new Refused(EVENT_OVER);
    beginBattle(server, player, 'quest', {stage: opponent.stage});
    return {mission_parameter: rows('counted'), special_battle_setting: {...USUAL_BATTLE, ...opponent.rules}};
  };

  return {
    newcomer: () => newProgress(0),
    notices: NOTICES,
    requests: {
      'quest/info': info,
      'quest/point': points,
      'quest/mission': (player, _, {language}) => missionRows(progressOf(server, player), language),
      'quest/receive_reward': (player, {reward_id: id}) => receive(player, (rewardId) => rewardId === Number(id)),
      'quest/receive_reward_all': (player) => receive(player, () => true),
      'quest/start': start,
      'quest/finish': (...request) => endQuest(server, ...request),
      'quest/open_puzzle_dialog': (player, _, {language}) => ({
        is_display_badge: hasReward(progressOf(server, player)),
        ...puzzleRows(progressOf(server, player), language),
      }),
      'quest/puzzle_start': (player) => beginBattle(server, player, 'puzzle'),
      'quest/puzzle_finish': (...request) => endPuzzle(server, ...request),
      ...bossRush(server),
    },
    meanwhile: (player, path) => {
      if (path === 'mypage/index') progressOf(server, player); // this may send gifts, so it must happen before they are counted
      const mine = player.quests;
      const isOther = /^practice\/start$|_story\/start$/.test(path);
      // the client has never begun that battle
      if (isOther && battleHere(player, mine)?.kind === 'boss') endHere(player, mine);
    },
    /** Called when a battle that was broken off won't continue. */
    leaves: {
      quests: (player) => {
        const mine = progressOf(server, player);
        leaveBoss(player, mine);
        endHere(player, mine);
      },
    },
    home: (player, _, {language}) => ({
      quest: {
        is_open: true,
        is_display_badge: hasReward(progressOf(server, player)),
        name: textIn(NAMES, language),
        end_time: endTime(server),
      },
    }),
    admin: {
      'POST quests': ({viewer_id: id, ...more}) => {
        Object.assign(progressOf(server, players.named(id)), more);
      },
    },
  };
};
