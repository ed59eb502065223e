// Missions for a player's first weeks, some of them with friends. Rewards are given automatically.
import {say, textIn} from '../base/languages.mjs';
import {describe} from '../base/person.mjs';
import {item, packTickets, rewardRow, rupies} from '../base/rewards.mjs';
import {DAY} from '../base/time.mjs';
import {areAtRest, battles, chapters, doneText, inKinds, wins} from '../missions/mission.mjs';

import {sendRewards} from './gifts.mjs';

const DAYS = 30;
const MISSIONS = [
  {number: 3, name: say('Finish 3 battles', 'バトルを3回する'), reward: rupies(50), counts: battles},
  {number: 3, name: say('Win 3 battles', 'バトルに3回勝つ'), reward: packTickets(), counts: wins},
  {number: 3, name: say('Read 3 story chapters', 'ストーリーを3章読む'), reward: rupies(100), counts: chapters},
  {
    number: 3,
    name: say('Finish 3 free or ranked matches', 'フリー・ランクマッチを3回する'),
    reward: packTickets(),
    counts: inKinds(battles, 'free', 'rank'),
  },
  {number: 15, name: say('Finish 15 battles', 'バトルを15回する'), reward: packTickets(2), counts: battles},
];
/** For the first, second and third friend. Friendships that have ended still count. */
const FRIENDS = [
  {number: 1, name: say('Make your first friend', 'はじめてのフレンドをつくる'), reward: packTickets()},
  {number: 2, name: say('Make a second friend', '2人目のフレンドをつくる'), reward: rupies(100)},
  {number: 3, name: say('Make a third friend', '3人目のフレンドをつくる'), reward: item(1)},
];
const DESCRIPTION = say('Every lamp is lit once.', '灯はひとつずつともります。');
const WITH_FRIENDS = say('Two see further than one.', 'ふたりなら遠くまで見える。');

/** True if missions are left for the player. */
export const hasMissions = ({clock}, {newcomers: {end, counts}}) =>
  clock.now() < end && MISSIONS.some(({number}, i) => counts[i] < number);
/** Gives the rewards for new friends and returns them. */
export const payFriends = ({clock, goods}, player, give = (reward) => goods.give(player, reward)) => {
  const {newcomers: mine, friends} = player;
  if (clock.now() >= mine.end) return [];
  mine.made = [...new Set([...mine.made, ...friends.ids])];
  const due = FRIENDS.filter(({number}) => mine.made.length >= number && mine.friends < number);
  for (const {number, reward} of due) {
    mine.friends = number;
    give(reward);
  }
  return due.map(({reward}) => rewardRow(reward));
};
/** The same for players who haven't opened the missions: rewards are sent as gifts. */
export const sendForFriends = (server, player) =>
  payFriends(server, player, (reward) =>
    sendRewards(player, say('For a new friend', '新しいフレンドのお祝い'), [reward], server.clock.text()),
  );

export default (server) => {
  const {act, clock, goods, players, store} = server;
  const text = ({language}, words) => textIn(words, language);
  const isOpen = ({newcomers: {end}}) => clock.now() < end;
  const personOf = (player, place) => {
    const {ids, asked: sentTo} = player.friends;
    const friend = ids[place];
    const id = friend ?? sentTo[place - ids.length];
    return id && {...describe(players.get(id)), ...(!friend && {apply_id: id})};
  };
  return {
    newcomer: () => ({begin: 0, end: 0, counts: MISSIONS.map(() => 0), made: [], friends: 0}),
    playersDayEnds: (player) => {
      sendForFriends(server, player);
    },
    meanwhile: (player, path) => {
      // Ends at midnight, so that the end of the day still pays for the last friends.
      if (path === 'load/index' && !player.newcomers.begin)
        Object.assign(player.newcomers, {begin: Math.floor(clock.now()), end: (clock.today() + 1 + DAYS) * DAY});
    },
    requests: {
      'beginner_mission/info': (player) => {
        payFriends(server, player);
        const {
          newcomers: {begin, end, counts, made, friends: paid},
        } = player;
        const friendRow = ({number, name, reward}, place) => ({
          require_number: number,
          total_count: paid >= number ? number : Math.min(number, made.length),
          mission_name: text(player, name),
          reward_list: [rewardRow(reward)],
          user_info: personOf(player, place) ?? null,
        });
        return {
          schedule: {id: 1, begin_time: clock.text(begin), end_time: clock.until(end)},
          beginner_mission_info: {
            description: text(player, DESCRIPTION),
            mission_list: [
              friendRow(FRIENDS[0], 0),
              ...MISSIONS.map(({number, name, reward}, i) => ({
                require_number: number,
                total_count: counts[i],
                mission_name: text(player, name),
                reward_list: [rewardRow(reward)],
              })),
            ],
          },
          // The first mission with a friend is already in the upper list. Twice, it would promise its reward twice.
          friend_mission_info: {description: text(player, WITH_FRIENDS), mission_list: FRIENDS.map(friendRow).slice(1)},
        };
      },
      'beginner_mission/send_apply': (player, {friend_id: id}) => {
        const answer = act(player, 'friend/send_apply', {friend_id: id});
        const request =
          answer.code === 1 &&
          players.get(Number(id)).friends.asking.find(({id: sender}) => sender === player.viewer_id);
        if (request) request.isMission = true;
        return answer;
      },
    },
    battleEnds: (player, battle) => {
      const {kind, isNoContest} = battle;
      if (isNoContest || kind === 'puzzle' || !isOpen(player) || areAtRest(store)) return {};
      const {counts} = player.newcomers;
      const done = MISSIONS.filter((mission, i) => {
        const before = counts[i];
        counts[i] = Math.min(mission.number, before + mission.counts(battle));
        return before < mission.number && counts[i] === mission.number;
      });
      if (!done.length) return {};
      goods.give(player, ...done.map(({reward}) => reward));
      return {
        achieved_info: {
          achieved_beginner_mission_list: done.map(({name}) => ({
            achieved_message: doneText(player.language, text(player, name)),
          })),
          achieved_beginner_mission_reward_list: done.map(({reward}) => rewardRow(reward)),
        },
      };
    },
  };
};
