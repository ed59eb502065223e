// Monthly rankings of all players. When a month ends, its lists are stored, and master points restart.
import {FORMATS, RANKED} from '../base/formats.mjs';
import {describe} from '../base/person.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {monthOf, spanOfMonth} from '../base/time.mjs';

import {CLASSES} from './classes.mjs';
import {grandMasterPoints, standing} from './ranks.mjs';

const ROWS = 120;
const SEASONS = 12;
const MASTER = 25; // the first rank of masters
const GRAND_SEASONS = 3; // that a grand master's page shows
const MOST_OVER_COMPUTER = 200; // wins per day that count, because a script could win thousands
const RANKED_FORMATS = RANKED.map((name) => FORMATS[name]);
/** What a ranking counts: wins, or runs without a loss. */
const TYPE = {wins: 1, perfectRuns: 2};

const isMaster = (place) => place.rank >= MASTER;

/**
 * The wins of a simulated player from one day until another. About half of them play a given class, or sealed decks.
 */
export const habits = (id, day, from = 0) => {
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
export const mastersDay = (id) => 20 + (id % 90);

/** The points of a player in each ranking. */
const LISTS = {
  ...Object.fromEntries(
    RANKED_FORMATS.flatMap((format) => [
      [`master ${format}`, ({ranks}) => (isMaster(ranks.formats[format]) ? ranks.formats[format].master_point : 0)],
      ...CLASSES.map((id) => [`class ${format} ${id}`, ({rankings}) => rankings.wins[format]?.[id] ?? 0]),
    ]),
  ),
  two_pick: ({rankings}) => rankings.two_pick,
  sealed: ({rankings}) => rankings.sealed,
};

export default ({clock, players, store}) => {
  // Seasons are months, numbered from the server's first one. The lists of past seasons are stored for a year.
  const seasons = () => store.get('server', 'seasons').list;
  const period = ({id, month}, type = TYPE.wins) => ({id, period_num: id, ...spanOfMonth(month), type});
  const periods = (type) =>
    seasons()
      .map((season) => period(season, type))
      .reverse();

  /** [[viewer id, points], …], best first. */
  const listNow = (name) =>
    players
      .all()
      .map((player) => [player.viewer_id, LISTS[name](player)])
      .filter(([, points]) => points > 0)
      .sort(([a, more], [b, points]) => points - more || a - b);
  const placeIn = (list, points) => 1 + list.filter(([, more]) => more > points).length;

  const rankingOf = (name, {period_id: id}, type) => {
    const season = seasons().find((other) => other.id === Number(id));
    if (Number(id) < seasons()[0].id) throw new Refused(EVENT_OVER); // its lists were deleted
    if (!season || !LISTS[name]) throw new Refused();
    const past = store.get('season', season.id);
    const list = past ? (past[name] ?? []) : listNow(name);
    return {
      period: period(season, type),
      ranking: list.slice(0, ROWS).flatMap(([id, score]) => {
        if (!store.get('viewer', id)) return []; // the account was deleted
        return describe(players.get(id), {ranking_rank: placeIn(list, score), score, last_play_time: ''});
      }),
    };
  };

  /** The player's results as a master, by format and season. */
  const histories = (player, kind, formats) => {
    const byFormat = Object.fromEntries(
      formats
        .filter((format) => isMaster(player.ranks.formats[format]) || player.rankings.seasons[format])
        .map((format) => {
          const {rank, master_point: score} = player.ranks.formats[format];
          const now = {rank: score ? placeIn(listNow(`master ${format}`), score) : 0, score, rank_id: rank};
          return [format, {...player.rankings.seasons[format], [seasons().at(-1).id]: now}];
        }),
    );
    return {periods: {[kind]: periods().map((season) => ({...season, is_calculated: true}))}, histories: byFormat};
  };
  const grandMaster = (player, formats) => ({
    user_period_master_point: Object.fromEntries(
      formats.map((format) => [
        format,
        seasons()
          .slice(-GRAND_SEASONS)
          .reverse()
          .map(({id}, i) => {
            const {master_point: points, rank} = player.ranks.formats[format];
            const past = player.rankings.seasons[format]?.[id];
            return {
              ranking_period_id: id,
              ranking_period_num: id,
              master_point: i ? (past?.score ?? 0) : points,
              rank: i ? (past?.rank_id ?? 0) : rank,
            };
          }),
      ]),
    ),
  });

  const endSeason = () => {
    const all = seasons();
    const season = all.at(-1);
    const lists = store.put(
      'season',
      season.id,
      Object.fromEntries(Object.keys(LISTS).map((name) => [name, listNow(name)])),
    );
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
  /** Adds what the simulated players have won today. */
  const endDayOfPeople = (day) => {
    for (const {viewer_id: viewerId, rankings, ranks} of players.people()) {
      const {wins, ...runs} = habits(viewerId, day + 1, day);
      const place = ranks.formats[FORMATS.rotation];
      const winsByClass = (rankings.wins[FORMATS.rotation] ??= {});
      for (const id of CLASSES) winsByClass[id] = (winsByClass[id] ?? 0) + wins[FORMATS.rotation][id];
      for (const mode of Object.keys(runs)) rankings[mode] += runs[mode];
      if (isMaster(place)) place.master_point += mastersDay(viewerId);
    }
  };

  const normal = [FORMATS.rotation, FORMATS.unlimited];
  const crossover = [FORMATS.crossover];
  return {
    newcomer: () => ({wins: {}, two_pick: 0, sealed: 0, seasons: {}, overComputer: 0}),
    requests: {
      'ranking/get_viewable_ranking_period_list': () => ({
        master_point: periods(),
        rank_match: periods(),
        two_pick: periods(),
        sealed: periods(TYPE.perfectRuns),
      }),
      ...Object.fromEntries(
        RANKED.flatMap((name) => [
          [
            `ranking/master_point_${name}_info`,
            (player, parameters) => rankingOf(`master ${FORMATS[name]}`, parameters),
          ],
          [
            `ranking/rank_match_class_win_${name}_info`,
            (player, parameters) => rankingOf(`class ${FORMATS[name]} ${Number(parameters.class_id)}`, parameters),
          ],
        ]),
      ),
      'ranking/two_pick_win_info': (player, parameters) => rankingOf('two_pick', parameters),
      'ranking/sealed_all_win_info': (player, parameters) => rankingOf('sealed', parameters, TYPE.perfectRuns),
      'ranking/my_master_point_histories': (player) => histories(player, 'normal', normal),
      'crossover/my_master_point_histories': (player) => histories(player, 'crossover', crossover),
      'profile/get_grand_master_data': (player) => grandMaster(player, normal),
      'crossover/get_grand_master_data': (player) => grandMaster(player, crossover),
      'rank_battle/get_latest_master_point': ({ranks}) =>
        Object.fromEntries(
          normal.map((format) => {
            const {rank, master_point: points, is_promotion: isSeries} = ranks.formats[format];
            return [
              format,
              {rank, master_point: points, is_promotion: isSeries, ...grandMasterPoints(ranks.formats[format])},
            ];
          }),
        ),
    },
    playersDayEnds: ({rankings}) => {
      if (rankings.overComputer) rankings.overComputer = 0;
    },
    battleEnds: ({rankings}, {kind, format, classId, isWon, isAgainstComputer}) => {
      if (isWon && isAgainstComputer && ++rankings.overComputer > MOST_OVER_COMPUTER) return {};
      if (isWon && kind === 'rank') (rankings.wins[format] ??= {})[classId] = (rankings.wins[format][classId] ?? 0) + 1;
      if (isWon && kind === 'two_pick') rankings.two_pick++;
      return {};
    },
    home: () => ({master_point_ranking_period: {end_time: periods()[0].end_time}}),
    begins: () => {
      if (!store.get('server', 'seasons'))
        store.put('server', 'seasons', {list: [{id: 1, month: monthOf(clock.now())}]});
    },
    dayEnds: (day) => {
      endDayOfPeople(day);
      if (monthOf(clock.now() + 1) !== seasons().at(-1).month) endSeason();
    },
    admin: {
      // {"format": 1, "rank": 25, "master_point": 300, "wins": {"1": 12}}: sets a player's rank, points and wins by
      // class.
      'POST standing': ({format = FORMATS.rotation, rank, master_point: points, wins, viewer_id: id}) => {
        const {ranks, rankings} = players.named(id);
        if (rank) Object.assign(ranks.formats[format], standing(rank));
        if (points !== undefined) ranks.formats[format].master_point = points;
        if (wins) rankings.wins[format] = {...rankings.wins[format], ...wins};
      },
    },
  };
};
