// Battles of quests: what they bring. Each is only counted once.
import {experienceFor} from '../api/classes.mjs';
import {battleName, classIn} from '../api/practice.mjs';
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';
import {SAMPLE} from '../decks/own.mjs';
import {deckOf} from '../decks/rules.mjs';

import {BONUS_FORMAT, COMMON, opponentOf, PUZZLE_POINTS, REWARDS} from './opponents.mjs';
import {countOf, progressOf, winsOf} from './progress.mjs';
import {puzzleRows, winBonus, WINS} from './rows.mjs';
import {battleHere, beginHere, endHere} from './under_way.mjs';

const NOT_HERE = 1352; // this device has no such battle
const BONUS = 5; // points for a bonus class, and for the bonus format
const POINTS = {won: 20, lost: 5};
const WIN_BONUS = 25;
/** Members of the home answer that the result of a battle also contains. */
const BADGES = ['quest', 'story_notification', 'basic_puzzle', 'receive_friend_apply_count', 'gathering_info'];

const sumOf = (missions) => missions.reduce((sum, {points}) => sum + points, 0);

/**
 * The player's class: from the recording, otherwise from the deck, which may have been deleted since the battle
 * began. The number of a lent deck ends with its class.
 */
const classOf = (server, player, format, number, recording) =>
  classIn(recording) ??
  deckOf(server, player, format, number)?.class_id ??
  (Number(number) > SAMPLE ? Number(number) % 10 : 0);
/** Adds the points of a battle, and returns its result. points: by what they are for. */
export const resultOf = (server, player, mine, battle, points, client) => {
  const total = Object.values(points).reduce((sum, part) => sum + part, 0);
  const {won = 0, classBonus = 0, formatBonus = 0} = points;
  mine.points += total;
  const home = server.ask('home', player, {}, client);
  return {
    ...server.battleEnds(player, battle),
    current_point: mine.points,
    add_point: total,
    class_bonus_point: classBonus,
    format_bonus_point: formatBonus,
    win_bonus_point: won,
    point_reward_list: REWARDS.map(([point]) => ({point})),
    is_special_result: false,
    is_special_effect: false,
    ...Object.fromEntries(BADGES.filter((key) => key in home).map((key) => [key, home[key]])),
    shop_notification: Object.fromEntries(
      Object.entries(home.shop_notification ?? {}).map(([shop, {can_free_gacha: isFree = false}]) => [shop, isFree]),
    ),
  };
};

export const beginBattle = (server, player, kind, more) =>
  beginHere(player, progressOf(server, player), {kind, day: server.clock.today(), ...more});
/**
 * Ends the battle of this kind that the player has begun on this device. work(progress, battle) returns the answer. A
 * client that was killed after its report reports the battle again, and gets the same answer.
 */
export const endBattle = (server, player, kind, recording, work) => {
  const mine = progressOf(server, player);
  const name = recording ? battleName(recording) : '';
  if (name && name === mine.last) return mine.answer;
  const begun = battleHere(player, mine);
  if (begun?.kind !== kind) throw new Refused(NOT_HERE);
  const answer = work(mine, begun);
  endHere(player, mine);
  Object.assign(mine, {last: name, answer});
  return answer;
};

/**
 * Counts a battle against an opponent, and returns the missions that it has completed: {common, ofOpponent}. report:
 * {isWon, classId, turns, hasBonusClass, day}; day: on which the battle began.
 */
const countBattle = (mine, opponent, {isWon, classId, turns, hasBonusClass, day}) => {
  const {stage, missions, isExtra} = opponent;
  const countsBefore = COMMON.map(({key}) => countOf(mine, key));
  if (isWon) {
    mine.wins[stage] = winsOf(mine, stage) + 1;
    if (classId && !mine.classes.includes(classId)) mine.classes.push(classId);
    if (isExtra) mine.extraDay = Math.max(mine.extraDay, day);
  }
  const done = (mine.done[stage] ??= []);
  const battle = {isWon, hasBonusClass, turns, wins: winsOf(mine, stage)};
  const doneNow = missions.flatMap((mission, i) => (!done.includes(i) && mission.isDone(battle) ? [i] : []));
  done.push(...doneNow);
  return {
    common: COMMON.filter(({key, count}, i) => countsBefore[i] < count && countOf(mine, key) >= count),
    ofOpponent: doneNow.map((i) => missions[i]),
  };
};
export const endQuest = (server, player, report, client) =>
  endBattle(server, player, 'quest', report.recovery_data, (mine, {stage: begun, day = server.clock.today()}) => {
    const {quest_stage_id: reported, deck_no: number, deck_format: format, recovery_data: recording} = report;
    // Another copy of the client's data may have begun a battle since, so the reported opponent counts. The
    // exception is the extra opponent, who isn't always open.
    const stage = opponentOf(reported).isExtra ? begun : Number(reported);
    const opponent = opponentOf(stage);
    const isWon = Boolean(Number(report.is_win));
    const turns = Number(report.total_turn);
    const classId = classOf(server, player, Number(format), number, recording);
    const hasBonusClass = isWon && opponent.classes.includes(classId);
    const hasBonusFormat = isWon && opponent.classes.length > 0 && Number(format) === BONUS_FORMAT;
    const {common, ofOpponent} = countBattle(mine, opponent, {isWon, classId, turns, hasBonusClass, day});
    const isBonusNow = isWon && mine.wins[stage] === WINS;
    const missionRow = ({text, points}) => ({name: textIn(text, client.language), point: points});
    return {
      ...resultOf(
        server,
        player,
        mine,
        {kind: 'quest', stage, classId, isWon, experience: experienceFor(isWon, turns)},
        {
          battle: isWon ? POINTS.won : POINTS.lost,
          classBonus: hasBonusClass ? BONUS : 0,
          formatBonus: hasBonusFormat ? BONUS : 0,
          won: isBonusNow ? WIN_BONUS : 0,
          missions: sumOf([...common, ...ofOpponent]),
        },
        client,
      ),
      clear_mission_list: {common_mission: common.map(missionRow), character_mission: ofOpponent.map(missionRow)},
      ...winBonus(mine, opponent, isBonusNow),
    };
  });
export const endPuzzle = (server, player, {puzzle_id: id, is_win: won}, client) =>
  endBattle(server, player, 'puzzle', '', (mine) => {
    const isWon = Boolean(Number(won));
    const isFirst = isWon && !mine.solved.includes(Number(id));
    if (isFirst) mine.solved.push(Number(id));
    const battle = {kind: 'quest_puzzle', isWon, experience: 0};
    return {
      ...resultOf(server, player, mine, battle, {battle: isFirst ? PUZZLE_POINTS : 0}, client),
      clear_mission_list: {common_mission: [], character_mission: []},
      ...puzzleRows(mine, client.language),
    };
  });
