// What all missions share. A mission is a row such as
//   {number: 2, name: say('Win 2 battles', 'バトルに2回勝つ'), reward: rupies(40), counts: wins}
// number: how much is needed; counts(battle): how much a battle brings. Below are functions for `counts`.
import {say, textIn} from '../base/languages.mjs';

/** numbers: replace {0}, {1} and so on. */
export const text = ({language}, words, ...numbers) =>
  numbers.reduce((line, number, i) => line.replace(`{${i}}`, number.toLocaleString('en-US')), textIn(words, language));

/**
 * What clients count in a battle, in the words of card texts. The tables in src/battle/skill/filters define these words.
 */
export const COUNTED = {
  followers: '{me.inplay.class.rally_count}',
  evolutions: '{me.evolved_card_list.count}', // includes evolutions that cost no point
  play_points: '{me.inplay.class.game_used_pp_count}',
};
// ---- for `counts`
export const battles = ({classId}) => Number(classId > 0);
export const wins = ({isWon, classId}) => Number(isWon && classId > 0);
export const chapters = ({isRead}) => Number(Boolean(isRead)); // of the story
export const winsWith =
  (...ids) =>
  ({isWon, classId}) =>
    Number(isWon && ids.includes(classId));
/** What the client has counted, by a name in COUNTED. */
export const counted = (name) => (battle) => battle.counted(name);
/** Counts only battles of these kinds, such as 'rank'. Battles in which the computer plays as an opponent count, too. */
export const inKinds =
  (count, ...kinds) =>
  (battle) =>
    kinds.includes(battle.kind) ? count(battle) : 0;
const ARENA = ['two_pick', 'sealed', 'colosseum', 'competition'];
export const OTHERS = ['free', 'rank', 'room', ...ARENA];
/** All battles that the arena leads to, including rooms of gatherings and official events. */
export const inArena = (count) => (battle) => (ARENA.includes(battle.kind) || battle.isInArena ? count(battle) : 0);

/** A mission's name reads like an instruction, so results say that it is done. */
const DONE = say('Done: ', '達成：');
export const doneText = (language, name) => textIn(DONE, language) + name;

/** True if battles don't count for missions, and days bring no stamp. Admin requests and tests can set this. */
export const areAtRest = (store) => store.get('server', 'missions')?.rest ?? process.env.QUIVEL_MISSIONS === 'rest';
