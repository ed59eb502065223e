// A player's progress in the current quests, which last two weeks.
import {sendRewards} from '../api/gifts.mjs';
import {DAY} from '../base/time.mjs';

import {BOSSES, BOX} from './bosses.mjs';
import {OPPONENTS, REWARDS} from './opponents.mjs';
import {isAtBoss} from './under_way.mjs';

const DAYS = 14;
const LEFT = {Eng: 'From the last quests', Jpn: '前回のクエストの報酬'};
/**
 * - wins, done: by opponent, the number of wins and the places of completed missions
 * - classes: with which the player has won; solved: ids of puzzles
 * - extraDay: the last day whose extra opponent the player has beaten
 * - underWay: see under_way.mjs; last, answer: see endBattle() in battles.mjs
 * - rush: the run against the bosses; runs: how many have begun
 */
export const newProgress = (id) => ({
  id,
  points: 0,
  received: [],
  wins: {},
  classes: [],
  done: {},
  extraDay: -1,
  solved: [],
  underWay: [],
  last: '',
  answer: null,
  rush: null,
  runs: 0,
  isBoxReceived: false,
});

const periodOf = ({clock}) => Math.floor(clock.today() / DAYS);
export const firstDay = (server) => periodOf(server) * DAYS;
export const isLastDay = ({clock}) => clock.today() % DAYS === DAYS - 1;
export const beginTime = (server) => server.clock.text(firstDay(server) * DAY);
export const endTime = (server) => server.clock.until((firstDay(server) + DAYS) * DAY);

export const winsOf = ({wins}, stage) => wins[stage] ?? 0;
export const beaten = (mine) => OPPONENTS.filter(({stage}) => winsOf(mine, stage));
export const isExtraOpen = ({clock}, mine) => beaten(mine).length > 0 && mine.extraDay !== clock.today();
/** How far the player is with a mission of COMMON, by its key. */
export const countOf = (mine, key) =>
  ({
    wins: () => OPPONENTS.reduce((sum, {stage}) => sum + winsOf(mine, stage), 0),
    classes: () => mine.classes.length,
    opponents: () => beaten(mine).length,
  })[key]();
/** The rewards for points that the player can collect: [{id, reward}]. */
export const readyRewards = ({points, received}) =>
  REWARDS.flatMap(([need, reward], i) => (points >= need && !received.includes(i + 1) ? [{id: i + 1, reward}] : []));
/** Contents of the boss rush's box if the player has won but not opened it. */
const unopenedBox = ({rush, isBoxReceived}) =>
  rush && !rush.isLost && rush.wins === BOSSES.length && !isBoxReceived ? BOX : [];

/** The player's progress in this period. Rewards that weren't collected in the last one are sent as gifts. */
export const progressOf = (server, player) => {
  const {quests} = player;
  const period = periodOf(server);
  if (quests.id === period) return quests;
  const left = [...readyRewards(quests).map(({reward}) => reward), ...unopenedBox(quests)];
  sendRewards(player, LEFT, left, server.clock.text());
  // Battles that have begun continue, and so does their boss rush. The last reported battle may be reported again.
  const {underWay, last, answer} = quests;
  const isBoss = isAtBoss(quests) && quests.rush;
  return Object.assign(quests, newProgress(period), {underWay, last, answer}, isBoss && {rush: quests.rush, runs: 1});
};
