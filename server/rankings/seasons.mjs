// Seasons are months, numbered from the server's first one. The lists of past seasons are stored for a year.
import {CLASSES} from '../api/classes.mjs';
import {isMaster, MASTER} from '../api/ranks.mjs';
import {FORMATS, RANKED} from '../base/formats.mjs';
import {monthOf} from '../base/time.mjs';

const SEASONS = 12;
const RANKED_FORMATS = RANKED.map((name) => FORMATS[name]);

/** The points of a player in each ranking. */
export const LISTS = {
  ...Object.fromEntries(
    RANKED_FORMATS.flatMap((format) => [
      [`master ${format}`, ({ranks}) => (isMaster(ranks.formats[format]) ? ranks.formats[format].master_point : 0)],
      ...CLASSES.map((id) => [`class ${format} ${id}`, ({rankings}) => rankings.wins[format]?.[id] ?? 0]),
    ]),
  ),
  two_pick: ({rankings}) => rankings.two_pick,
  sealed: ({rankings}) => rankings.sealed,
};

export const seasonsOf = ({store}) => store.get('server', 'seasons').list;
/** [[viewer id, points], …], best first. */
export const listNow = ({players}, name) =>
  players
    .all()
    .map((player) => [player.viewer_id, LISTS[name](player)])
    .filter(([, points]) => points > 0)
    .sort(([a, more], [b, points]) => points - more || a - b);
export const placeIn = (list, points) => 1 + list.filter(([, more]) => more > points).length;

/** Stores the lists. Master points and wins restart. */
export const endSeason = (server) => {
  const {clock, players, store} = server;
  const all = seasonsOf(server);
  const season = all.at(-1);
  const lists = Object.fromEntries(Object.keys(LISTS).map((name) => [name, listNow(server, name)]));
  store.put('season', season.id, lists);
  for (const player of players.all()) {
    const {rankings, ranks} = player;
    for (const format of RANKED_FORMATS.filter((ranked) => isMaster(ranks.formats[ranked]))) {
      const place = ranks.formats[format];
      const past = (rankings.seasons[format] ??= {});
      past[season.id] = {
        rank: place.master_point ? placeIn(lists[`master ${format}`], place.master_point) : 0,
        score: place.master_point,
        rank_id: place.rank,
      };
      Object.assign(place, {rank: MASTER, master_point: 0, is_grand_master_rank: 0});
    }
    Object.assign(rankings, {wins: {}, two_pick: 0, sealed: 0});
  }
  all.push({id: season.id + 1, month: monthOf(clock.now() + 1)});
  if (all.length > SEASONS) store.remove('season', all.shift().id);
};
