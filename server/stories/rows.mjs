// Sections and chapters as answers contain them.
import {CLASSES} from '../api/classes.mjs';
import {textIn} from '../base/languages.mjs';
import {rewardRow} from '../base/rewards.mjs';
import {TUTORIAL} from '../base/tutorial.mjs';

import {DONE, READ} from './progress.mjs';

const TUTORIAL_SECTION = 0;
/** The requests that a section uses, by their first word. */
export const KINDS = {main: 1, limited: 2, event: 3};
const NONE = '0'; // no next chapter
/** How to open the path that the player didn't choose. */
const OTHER_WAY = {
  Eng: 'Read chapter {0} again and choose this path.',
  Jpn: 'チャプター{0}をもう一度読んで、この道を選ぶと開きます。',
};

export function storyRows(goods, {isDone, isLocked, isReleased, isRunDone, runs, state}) {
  const sectionRow = (player, kind) => (section) => {
    const done = runs(section).filter((chapters) => isRunDone(player, chapters)).length;
    return {
      section_id: section.id,
      name: section.title,
      image_name: section.picture,
      is_leader_select: Boolean(section.leaders),
      is_finished: done === runs(section).length,
      is_under_maintenance: false,
      released_chara_count: section.leaders?.length ?? 0,
      finished_chara_count: done,
      back_ground_id: section.background,
      story_type_overwrite: KINDS[kind ?? section.kinds[0]],
      chapter_select_type: section.isChart ? 2 : 1,
      is_new: runs(section).every((chapters) => !state(player, chapters[0])),
    };
  };
  const tutorialRow = ({account}) => ({
    section_id: TUTORIAL_SECTION,
    name: 'story_section_title_00',
    image_name: 'section_00',
    is_leader_select: false,
    is_finished: account.tutorial_step === TUTORIAL.end,
    is_under_maintenance: false,
    released_chara_count: 0,
    finished_chara_count: 0,
    back_ground_id: 0,
    story_type_overwrite: KINDS.main,
    chapter_select_type: 1,
  });
  const noBattle = {
    enemy_chara_id: 0,
    enemy_class: 0,
    enemy_ai_id: 0,
    battle3dfield_id: 0,
    bgm_id: '0',
    battle_settings: [],
  };
  const battleRow = ({enemy, clan, ai, stage, leaders}) => ({
    enemy_chara_id: enemy,
    enemy_class: clan,
    enemy_ai_id: ai,
    battle3dfield_id: stage,
    bgm_id: '0',
    battle_settings: leaders ?? CLASSES.map((id) => ({deck_class_id: id})),
  });
  /** The text after the last chapter. The last leader whose story is finished can have another one. */
  const farewellOf = (player, {farewell, lastFarewell, leaders}, leader) =>
    lastFarewell && leaders.every(({chara, chapters}) => chara === Number(leader) || isRunDone(player, chapters))
      ? lastFarewell
      : farewell;
  const unlockText = (player, chapters, chapter, language) => {
    if (chapter.lock) return textIn(chapter.lock, language);
    const fork = chapters.find((other) => other.next.includes(chapter.id) && isDone(player, other));
    return fork && isLocked(player, chapters, chapter) ? textIn(OTHER_WAY, language).replace('{0}', fork.id) : '';
  };
  const chapterRow = (player, section, leader, chapters, language) => (chapter) => ({
    story_id: chapter.story,
    section_id: section.id,
    chara_id: Number(leader),
    chapter_id: chapter.id,
    next_chapter_id: chapter.next.join(' ') || NONE,
    ...(chapter.parts && {
      sub_chapters: chapter.parts.map((part) => ({
        story_id: part.story,
        sub_chapter_id: part.id,
        is_finish: player.stories.chapters[part.story] === DONE,
      })),
    }),
    battle_exists: Boolean(chapter.battle),
    show_subtitles: Number(Boolean(chapter.hasFilm)),
    is_maintenance_chapter: false,
    is_released: isReleased(player, chapters, chapter),
    is_lock: isLocked(player, chapters, chapter),
    unlock_text: unlockText(player, chapters, chapter, language),
    is_finish: isDone(player, chapter),
    is_skipped: state(player, chapter) === READ,
    is_skip_enabled: isDone(player, chapter),
    story_reward: chapter.rewards.map((reward) => goods.due(player, reward, isDone(player, chapter))).map(rewardRow),
    chapter_clear_text_id: chapter.next.length ? '' : farewellOf(player, section, leader),
    selection_display_position: chapter.column ? String(chapter.column) : '',
    selection_text_id: chapter.choice,
    required_chapter_id: '',
    x_coordinate: String(chapter.map?.[0] ?? 0),
    y_coordinate: String(chapter.map?.[1] ?? 0),
    show_coordinate: Number(Boolean(chapter.map)),
    'is_camera_ movable': 1, // the space belongs to the name
    bg_file_name: String(chapter.header ?? 10),
    chapter_effect_path: chapter.effect ?? '',
    ...(chapter.battle ? battleRow(chapter.battle) : noBattle),
  });
  return {chapterRow, sectionRow, tutorialRow};
}
