// Battles of quests: what they bring. Each is only counted once.
import {deckOf} from '../api/decks.mjs';
import {battleName, classIn} from '../api/practice.mjs';
import {textIn as say} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';

import {BONUS_FORMAT, COMMON, opponentOf, PUZZLE_POINTS, REWARDS} from './opponents.mjs';
import {battleHere, beginHere, endHere} from './under_way.mjs';

const ENDED = 1352; // this device has no such battle
const BONUS = 5;
const POINTS = {won: 20, lost: 5};
const WIN_BONUS = 25;
export const WINS = 3; // wins against an opponent until the bonus
const BADGES = ['quest', 'story_notification', 'basic_puzzle', 'receive_friend_apply_count', 'gathering_info'];

export function questBattles(server, {countOf, puzzles, standing, winBonus, winsOf}) {
  const {ask, battleEnds, clock} = server;
  /**
   * The player's class: from the recording, otherwise from the deck, which may have been deleted since the battle
   * began. The number of a lent deck ends with its class.
   */
  const classOf = (player, format, number, recording) =>
    classIn(recording) ??
    deckOf(server, player, format, number)?.class_id ??
    (Number(number) > 90 ? Number(number) % 10 : 0);
  const told = (player, mine, battle, points, client) => {
    const total = Object.values(points).reduce((sum, one) => sum + one, 0);
    const {won = 0, classBonus = 0, formatBonus = 0} = points;
    mine.points += total;
    const home = ask('home', player, {}, client);
    return {
      ...battleEnds(player, battle),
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
  /** If a client was killed after it reported a battle, it reports it again and gets the same answer. */
  const ends = (player, kind, recording, work) => {
    const mine = standing(player);
    const name = recording ? battleName(recording) : '';
    if (name && name === mine.last) return mine.answer;
    const begun = battleHere(player, mine);
    if (begun?.kind !== kind) throw new Refused(ENDED);
    const answer = work(mine, begun);
    endHere(player, mine);
    Object.assign(mine, {last: name, answer});
    return answer;
  };
  const questEnds = (
    player,
    {
      quest_stage_id: sent,
      deck_no: number,
      deck_format: format,
      is_win: won,
      total_turn: turns,
      recovery_data: recording,
    },
    client,
  ) =>
    ends(player, 'quest', recording, (mine, {stage: begun, day: begunOn}) => {
      // Another copy of the client's data may have begun a battle since, so the reported opponent counts. The
      // exception is the extra opponent, who isn't always open.
      const stage = opponentOf(sent).isExtra ? begun : Number(sent);
      const one = opponentOf(stage);
      const isWon = Boolean(Number(won));
      const classId = classOf(player, Number(format), number, recording);
      const {language} = client;
      const before = winsOf(mine, stage);
      const commonBefore = COMMON.map(({key}) => countOf(mine, key));
      if (isWon) {
        mine.wins[stage] = before + 1;
        if (classId && !mine.classes.includes(classId)) mine.classes.push(classId);
        if (one.isExtra) mine.extraDay = Math.max(mine.extraDay, begunOn ?? clock.today());
      }
      const hasBonusClass = isWon && one.classes.includes(classId);
      const hasBonusFormat = isWon && one.classes.length > 0 && Number(format) === BONUS_FORMAT;
      const done = (mine.done[stage] ??= []);
      const now = one.missions.flatMap((mission, i) =>
        !done.includes(i) && mission.isDone({isWon, hasBonusClass, turns: Number(turns), wins: winsOf(mine, stage)})
          ? [i]
          : [],
      );
      done.push(...now);
      const common = COMMON.filter(({key, count}, i) => commonBefore[i] < count && countOf(mine, key) >= count);
      const cleared = (missions) => missions.map(({text, points}) => ({name: say(text, language), point: points}));
      const own = now.map((i) => one.missions[i]);
      const isBonusNow = isWon && mine.wins[stage] === WINS;
      const sum = (missions) => missions.reduce((all, {points}) => all + points, 0);
      const answer = told(
        player,
        mine,
        {kind: 'quest', stage, classId, isWon, experience: (isWon ? 120 : 40) + 5 * Math.min(20, Number(turns))},
        {
          battle: isWon ? POINTS.won : POINTS.lost,
          classBonus: hasBonusClass ? BONUS : 0,
          formatBonus: hasBonusFormat ? BONUS : 0,
          won: isBonusNow ? WIN_BONUS : 0,
          common: sum(common),
          own: sum(own),
        },
        client,
      );
      return {
        ...answer,
        clear_mission_list: {common_mission: cleared(common), character_mission: cleared(own)},
        ...winBonus(mine, one, isBonusNow),
      };
    });
  const puzzleEnds = (player, {puzzle_id: id, is_win: won}, client) =>
    ends(player, 'puzzle', '', (mine) => {
      const isWon = Boolean(Number(won));
      const isFirst = isWon && !mine.solved.includes(Number(id));
      if (isFirst) mine.solved.push(Number(id));
      const answer = told(
        player,
        mine,
        {kind: 'quest_puzzle', isWon, experience: 0},
        {battle: isFirst ? PUZZLE_POINTS : 0},
        client,
      );
      return {
        ...answer,
        clear_mission_list: {common_mission: [], character_mission: []},
        ...puzzles(mine, client.language),
      };
    });
  const begin = (player, kind, more) => {
    beginHere(player, standing(player), {kind, day: clock.today(), ...more});
  };
  return {begin, ends, puzzleEnds, questEnds, told};
}
