// What bots win each day, so that players find others in the rankings.
import {CLASSES} from '../api/classes.mjs';
import {isMaster} from '../api/ranks.mjs';
import {FORMATS} from '../base/formats.mjs';

/** A bot's wins from one day until another. About half of the bots play a given class, or sealed decks. */
export const winsOfBot = (id, day, from = 0) => {
  const some = (most, kind) => {
    const aDay = most * Math.max(0, ((id * (kind + 3)) % 97) / 48 - 1);
    return Math.floor(day * aDay) - Math.floor(from * aDay);
  };
  return {
    wins: {[FORMATS.rotation]: Object.fromEntries(CLASSES.map((classId) => [classId, some(6, classId)]))},
    two_pick: day - from + some(5, 0),
    sealed: some(2, 9),
  };
};
/** The master points that a bot gets each day. */
export const dailyMasterPoints = (id) => 20 + (id % 90);

export const endDayOfBots = ({players}, day) => {
  for (const {viewer_id: viewerId, rankings, ranks} of players.bots()) {
    const {wins, ...runs} = winsOfBot(viewerId, day + 1, day);
    const place = ranks.formats[FORMATS.rotation];
    const winsByClass = (rankings.wins[FORMATS.rotation] ??= {});
    for (const id of CLASSES) winsByClass[id] = (winsByClass[id] ?? 0) + wins[FORMATS.rotation][id];
    for (const mode of Object.keys(runs)) rankings[mode] += runs[mode];
    if (isMaster(place)) place.master_point += dailyMasterPoints(viewerId);
  }
};
