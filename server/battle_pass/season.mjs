// The current season of the battle pass, and the player's points, level and rewards in it.
import {rewardRow} from '../base/rewards.mjs';
import {WEEK} from '../base/time.mjs';

export const FRESH = {points: 0, isPremium: false, week: 0, weekPoints: 0};

export const tableOf = ({cards}) => cards().battlePass;
/**
 * The current season: {number, id, name, normal, premium, begins, week}. Seasons are counted from the server's first
 * day.
 */
export const seasonNow = (server) => {
  const {clock, store} = server;
  const {seasons, weeks} = tableOf(server);
  const first = store.get('battle_pass', 'first') ?? store.put('battle_pass', 'first', clock.today());
  const day = clock.today() - first;
  const number = Math.floor(day / (weeks * WEEK)) + 1;
  const begins = first + (number - 1) * weeks * WEEK;
  return {...seasons[(number - 1) % seasons.length], number, begins, week: Math.floor((clock.today() - begins) / WEEK)};
};
/** The player's progress. It restarts with each season, and the weekly points restart each week. */
export const passOf = ({battle_pass: pass}, season) => {
  if (pass.season !== season.number) Object.assign(pass, FRESH, {season: season.number});
  if (pass.week !== season.week) Object.assign(pass, {week: season.week, weekPoints: 0});
  return pass;
};
export const levelAt = (server, points) => tableOf(server).levels.filter((needed) => needed <= points).length;
export const gauge = (server, pass) => ({
  current_point: pass.points,
  current_level: levelAt(server, pass.points),
  weekly_battle_pass_point: pass.weekPoints,
  weekly_limit_point: tableOf(server).weeklyLimit,
});

/** Gives the rewards of these tracks for the levels after `above`, up to `upTo`. */
export const giveRewards = ({goods}, player, tracks, above, upTo) => {
  const reached = tracks
    .flat()
    .filter(({level}) => level > above && level <= upTo)
    .map((reward) => goods.due(player, reward));
  goods.give(player, ...reached);
  return reached.map(rewardRow);
};
/** Adds points, and returns the rewards that they bring. */
export const raise = (server, player, season, points) => {
  const pass = passOf(player, season);
  const level = levelAt(server, pass.points);
  pass.points = Math.min(pass.points + points, tableOf(server).levels.at(-1));
  const tracks = pass.isPremium ? [season.normal, season.premium] : [season.normal];
  return giveRewards(server, player, tracks, level, levelAt(server, pass.points));
};
