// Opponents, puzzles, missions and the story of quests, as answers contain them.
import {textIn} from '../base/languages.mjs';

import {AI, bonusOf, COMMON, LEVELS, OPPONENTS, PUZZLE_CHARA, PUZZLES} from './opponents.mjs';
import {countOf, winsOf} from './progress.mjs';

export const WINS = 3; // wins against an opponent until the bonus
const STORY = 21; // the section that belongs to the quests
const WIN_BONUS_STATUS = {before: 0, now: 1, since: 2};
const DIFFICULTIES = {Eng: ['Easy', 'Normal', 'Hard', 'Master'], Jpn: ['やさしい', 'ふつう', 'むずかしい', '超難問']};

/** isNow: the player has just got the bonus. */
export const winBonus = (mine, {stage}, isNow = false) => ({
  win_count: Math.min(WINS, winsOf(mine, stage)),
  required_win_count_for_win_bonus_point: WINS,
  win_bonus_point_status:
    winsOf(mine, stage) < WINS ? WIN_BONUS_STATUS.before : isNow ? WIN_BONUS_STATUS.now : WIN_BONUS_STATUS.since,
});
export const opponentRow = (mine, language) => (opponent) => ({
  name: textIn(opponent.name, language),
  difficulty_name: textIn(LEVELS[opponent.level], language),
  clear_num: mine.done[opponent.stage]?.length ?? 0,
  total_mission_num: opponent.missions.length,
  ...bonusOf(opponent.stage),
  ...winBonus(mine, opponent),
  is_released: 1,
  notice_text_id: opponent.notice ?? '',
  quest_stage_id: opponent.stage,
  is_extra: Number(Boolean(opponent.isExtra)),
  is_mock_battle: 0,
  extra_deck_schedule_id: 0,
  battle3dfield_id: opponent.field,
  bgm_id: '',
  texture_id: opponent.chara,
  enemy_class: opponent.clan,
  enemy_ai_id: AI + opponent.stage,
  enemy_emblem_id: 100000000 + opponent.stage,
  enemy_degree_id: 300003,
  player_emotion_override: 0,
  enemy_emotion_override: 0,
});
/** Members of answers. */
export const puzzleRows = (mine, language) => ({
  puzzle_quest_chara_id: PUZZLE_CHARA,
  is_display_puzzle_new: false,
  puzzle_quest: PUZZLES.map(({id, difficulty}) => ({
    puzzle_id: id,
    puzzle_difficulty: difficulty,
    is_cleared: mine.solved.includes(id),
    is_additional: false,
    is_playable: true,
  })),
  puzzle_difficulty_name_list: Object.fromEntries(
    textIn(DIFFICULTIES, language).map((name, difficulty) => [name, difficulty]),
  ),
});
/** Member of an answer: how much of the quests' story the player has read. */
export const storyRow = ({cards}, {stories}) => {
  const section = cards().stories.find(({id, kinds}) => id === STORY && kinds.includes('event'));
  if (!section) return {};
  const isDone = ({story: id, parts}) => (parts ?? [{story: id}]).every((part) => stories.chapters[part.story] === 2);
  const chapters = section.chapters;
  return {
    event_story: {
      section_id: STORY,
      chapter_total_num: chapters.length,
      unlock_chapter_num: chapters.length,
      is_all_finish: chapters.filter(({next}) => !next.length).some(isDone),
      next_chapter_unlock_point: 0,
    },
  };
};
const missionRow =
  (language) =>
  ({text, points, count}, isClear, done) => ({
    name: textIn(text, language),
    point: points,
    is_clear: isClear,
    ...(count && {progress: {gauge_current_number: Math.min(count, done), gauge_total_number: count}}),
  });
export const missionRows = (mine, language) => {
  const row = missionRow(language);
  return [
    {
      title: {name: textIn({Eng: 'All opponents', Jpn: 'すべての相手'}, language), class_id: 0},
      mission: COMMON.map((mission) =>
        row(mission, countOf(mine, mission.key) >= mission.count, countOf(mine, mission.key)),
      ),
    },
    ...OPPONENTS.map((opponent) => ({
      title: {name: textIn(opponent.name, language), class_id: opponent.clan},
      mission: opponent.missions.map((mission, i) =>
        row(mission, Boolean(mine.done[opponent.stage]?.includes(i)), winsOf(mine, opponent.stage)),
      ),
    })),
  ];
};
