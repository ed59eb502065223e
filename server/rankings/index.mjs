// Monthly rankings of all players. When a month ends, its lists are stored, and master points restart.
import {grandMasterPoints, isMaster, standing} from '../api/ranks.mjs';
import {FORMATS, RANKED} from '../base/formats.mjs';
import {describe} from '../base/person.mjs';
import {EVENT_OVER, Refused} from '../base/refused.mjs';
import {monthOf, spanOfMonth} from '../base/time.mjs';

import {endDayOfBots} from './bots.mjs';
import {endSeason, listNow, LISTS, placeIn, seasonsOf} from './seasons.mjs';

const ROWS = 120;
const GRAND_SEASONS = 3; // that a grand master's page shows
const MOST_OVER_COMPUTER = 200; // wins per day that count, because a script could win thousands
/** What a ranking counts: wins, or runs without a loss. */
const TYPE = {wins: 1, perfectRuns: 2};
const NORMAL = [FORMATS.rotation, FORMATS.unlimited];
const CROSSOVER = [FORMATS.crossover];

const period = ({id, month}, type = TYPE.wins) => ({id, period_num: id, ...spanOfMonth(month), type});

export default (server) => {
  const {clock, players, store} = server;
  const seasons = () => seasonsOf(server);
  const periods = (type) =>
    seasons()
      .map((season) => period(season, type))
      .reverse();

  const rankingOf = (name, {period_id: id}, type) => {
    const season = seasons().find((other) => other.id === Number(id));
    if (Number(id) < seasons()[0].id) throw new Refused(EVENT_OVER); // its lists were deleted
    if (!season || !LISTS[name]) throw new Refused();
    const past = store.get('season', season.id);
    const list = past ? (past[name] ?? []) : listNow(server, name);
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
          const now = {rank: score ? placeIn(listNow(server, `master ${format}`), score) : 0, score, rank_id: rank};
          return [format, {...player.rankings.seasons[format], [seasons().at(-1).id]: now}];
        }),
    );
    return {periods: {[kind]: periods().map((season) => ({...season, is_calculated: true}))}, histories: byFormat};
  };
  /** The last seasons of a grand master, latest first. */
  const grandMaster = ({ranks, rankings}, formats) => {
    const rowOf = (format) => (season, i) => {
      const {master_point: points, rank} = ranks.formats[format];
      const past = rankings.seasons[format]?.[season.id];
      return {
        ranking_period_id: season.id,
        ranking_period_num: season.id,
        master_point: i ? (past?.score ?? 0) : points,
        rank: i ? (past?.rank_id ?? 0) : rank,
      };
    };
    const last = seasons().slice(-GRAND_SEASONS).reverse();
    return {user_period_master_point: Object.fromEntries(formats.map((format) => [format, last.map(rowOf(format))]))};
  };
  const latestPoints = ({ranks}) =>
    Object.fromEntries(
      NORMAL.map((format) => {
        const {rank, master_point, is_promotion} = ranks.formats[format];
        return [format, {rank, master_point, is_promotion, ...grandMasterPoints(ranks.formats[format])}];
      }),
    );
  /** The rankings of a format: master points, and wins by class. */
  const requestsOf = (name) => ({
    [`ranking/master_point_${name}_info`]: (_, parameters) => rankingOf(`master ${FORMATS[name]}`, parameters),
    [`ranking/rank_match_class_win_${name}_info`]: (_, parameters) =>
      rankingOf(`class ${FORMATS[name]} ${Number(parameters.class_id)}`, parameters),
  });

  return {
    newcomer: () => ({wins: {}, two_pick: 0, sealed: 0, seasons: {}, overComputer: 0}),
    requests: {
      'ranking/get_viewable_ranking_period_list': () => ({
        master_point: periods(),
        rank_match: periods(),
        two_pick: periods(),
        sealed: periods(TYPE.perfectRuns),
      }),
      ...Object.assign({}, ...RANKED.map(requestsOf)),
      'ranking/two_pick_win_info': (player, parameters) => rankingOf('two_pick', parameters),
      'ranking/sealed_all_win_info': (player, parameters) => rankingOf('sealed', parameters, TYPE.perfectRuns),
      'ranking/my_master_point_histories': (player) => histories(player, 'normal', NORMAL),
      'crossover/my_master_point_histories': (player) => histories(player, 'crossover', CROSSOVER),
      'profile/get_grand_master_data': (player) => grandMaster(player, NORMAL),
      'crossover/get_grand_master_data': (player) => grandMaster(player, CROSSOVER),
      'rank_battle/get_latest_master_point': latestPoints,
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
      endDayOfBots(server, day);
      if (monthOf(clock.now() + 1) !== seasons().at(-1).month) endSeason(server);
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
