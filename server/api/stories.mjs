// The story: sections, their chapters, and how far each player has come. content/story says what there is.
import {textIn} from '../base/languages.mjs';
import {Refused} from '../base/refused.mjs';

import {CLASSES} from './classes.mjs';

const ENDED = 1352;  // nothing of his is under way any more
const TUTORIAL = 0, TUTORIAL_END = 100;
const KINDS = {
  main: 1,
  limited: 2,
  event: 3
};                         // whose requests a section uses
const READ = 1, DONE = 2;  // a chapter; of one with a battle, the first half was read
const NONE = '0';          // there is no next chapter
const USUAL = {
  player_first_turn: 1,
  player_attach_skill: '',
  enemy_attach_skill: '',
  player_start_pp: 0,
  enemy_start_pp: 0,
  player_start_life: 20,
  enemy_start_life: 20,
  id_override_in_battle_log: '',
  banish_effect_override: '',
  result_skip: 0
};
const first = (list) => list[0];

export default ({battleEnds, cards, goods, rows}) => {
  const sections = () => cards().stories;
  const chaptersOf = (section, leader) =>
      (section.leaders ? section.leaders.find(({chara}) => chara === Number(leader))?.chapters : section.chapters) ??
      [];
  const runs = (section) => section.leaders?.map(({chapters}) => chapters) ?? [section.chapters];
  const find = (story) =>
      sections()
          .flatMap((section) => runs(section).map((chapters) => ({
                                                    section,
                                                    chapters,
                                                    chapter: chapters.find(
                                                        (one) => one.story === Number(story) ||
                                                            one.parts?.some((part) => part.story === Number(story)))
                                                  })))
          .find(({chapter}) => chapter);

  // ---- how far he is
  const state = ({stories}, {story, parts}) => {
    if (!parts) return stories.chapters[story] ?? 0;
    const done = parts.filter((part) => stories.chapters[part.story] === DONE).length;
    return done === parts.length ? DONE : done ? READ : 0;
  };
  const isDone = (player, chapter) => state(player, chapter) === DONE;
  /** The way to it has been walked. */
  const isReleased = (player, chapters, chapter) =>
      chapter === first(chapters) || chapters.some((one) => one.next.includes(chapter.id) && isDone(player, one));
  // A choice opens its way only; where a lock hangs, all ways to it must have been walked.
  const isLocked = (player, chapters, chapter) =>
      (chapter.lock ? chapters.some((one) => one.next.includes(chapter.id) && !isDone(player, one)) :
                      Boolean(chapter.choice) && !player.stories.opened.includes(chapter.story));
  const isOpen = (player, chapters, chapter) =>
      isReleased(player, chapters, chapter) && !isLocked(player, chapters, chapter);
  const isRunDone = (player, chapters) => chapters.some((one) => !one.next.length && isDone(player, one));
  /** All that he could read next. Once he has seen the list, they are no news any more. */
  const unread = (player) => sections().flatMap(runs).flatMap(
      (chapters) =>
          chapters.filter((one) => isOpen(player, chapters, one) && !state(player, one)).map(({story}) => story));
  const hasNews = (player) => unread(player).some((story) => !player.stories.seen?.includes(story));
  const look = (player) => {
    if (hasNews(player)) player.stories.seen = unread(player);
  };

  // ---- what the game is told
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
      story_type_overwrite: KINDS[kind ?? first(section.kinds)],
      chapter_select_type: section.isChart ? 2 : 1,
      is_new: runs(section).every((chapters) => !state(player, first(chapters))),
    };
  };
  const tutorialRow = ({account}) => ({
    section_id: TUTORIAL,
    name: 'story_section_title_00',
    image_name: 'section_00',
    is_leader_select: false,
    is_finished: account.tutorial_step === TUTORIAL_END,
    is_under_maintenance: false,
    released_chara_count: 0,
    finished_chara_count: 0,
    back_ground_id: 0,
    story_type_overwrite: KINDS.main,
    chapter_select_type: 1,
  });
  const noBattle =
      {enemy_chara_id: 0, enemy_class: 0, enemy_ai_id: 0, battle3dfield_id: 0, bgm_id: '0', battle_settings: []};
  const battleRow = ({enemy, clan, ai, stage, leaders}) => ({
    enemy_chara_id: enemy,
    enemy_class: clan,
    enemy_ai_id: ai,
    battle3dfield_id: stage,
    bgm_id: '0',
    battle_settings: leaders ?? CLASSES.map((id) => ({deck_class_id: id})),
  });
  const chapterRow = (player, section, leader, chapters, language) => (chapter) => ({
    story_id: chapter.story,
    section_id: section.id,
    chara_id: Number(leader),
    chapter_id: chapter.id,
    next_chapter_id: chapter.next.join(' ') || NONE,
    ...(chapter.parts && {
      sub_chapters: chapter.parts.map(
          (part) => (
              {story_id: part.story, sub_chapter_id: part.id, is_finish: player.stories.chapters[part.story] === DONE}))
    }),
    battle_exists: Boolean(chapter.battle),
    show_subtitles: Number(Boolean(chapter.hasFilm)),
    is_maintenance_chapter: false,
    is_released: isReleased(player, chapters, chapter),
    is_lock: isLocked(player, chapters, chapter),
    unlock_text: chapter.lock ? textIn(chapter.lock, language) : '',
    is_finish: isDone(player, chapter),
    is_skipped: state(player, chapter) === READ,
    is_skip_enabled: isDone(player, chapter),
    story_reward:
        chapter.rewards.map(({type, id, number}) => ({reward_type: type, reward_detail_id: id, reward_number: number})),
    chapter_clear_text_id: chapter.next.length ? '' : section.farewell,
    selection_display_position: chapter.column ? String(chapter.column) : '',
    selection_text_id: chapter.choice,
    required_chapter_id: '',
    x_coordinate: String(chapter.map?.[0] ?? 0),
    y_coordinate: String(chapter.map?.[1] ?? 0),
    show_coordinate: Number(Boolean(chapter.map)),
    'is_camera_ movable': 1,
    bg_file_name: String(chapter.header ?? 10),
    chapter_effect_path: chapter.effect ?? '',
    ...(chapter.battle ? battleRow(chapter.battle) : noBattle),
  });

  // ---- the requests, the same for each kind of story
  const sectionOf = (kind, id) => {
    const section = sections().find((one) => one.id === Number(id) && one.kinds.includes(kind));
    if (!section) throw new Refused();
    return section;
  };
  const started = (player, kind, stories) => {
    const all = (Array.isArray(stories) ? stories : [stories]).map(Number), places = all.map(find);
    if (!all.length ||
        places.some(
            (place) => !place || !place.section.kinds.includes(kind) || !isOpen(player, place.chapters, place.chapter)))
      throw new Refused();
    player.stories.underWay = all;
    const rules = first(places).chapter.battle?.rules;
    // The game looks for the rules in whatever comes first.
    return {
      battle: rules ? {special_battle_setting: {...USUAL, ...rules}} : {},
      mission_parameter: rows('counted'),
    };
  };
  /** One of his chapters ends. What it brings comes once. */
  const end = (player, story, choice) => {
    const {chapters, chapter} = find(story), isFirst = !isDone(player, chapter);
    player.stories.chapters[story] = DONE;
    if (isFirst && isDone(player, chapter)) goods.give(player, ...chapter.rewards);
    const chosen = choice && chapter.next.includes(choice) && chapters.find((one) => one.id === choice);
    if (chosen && !player.stories.opened.includes(chosen.story)) player.stories.opened.push(chosen.story);
  };
  const ends = (player, stories, isFinish, work) => {
    if (!stories.length || !stories.every((story) => player.stories.underWay.includes(Number(story))))
      throw new Refused(ENDED);
    player.stories.underWay = [];
    if (isFinish) stories.forEach(work);
  };
  const finished =
      (player,
       {story_id: story, is_finish: finish, selection_chapter_id: choice, class_id: classId, total_turn: turns}) => {
        const isWon = Boolean(Number(finish));
        ends(player, [story], isWon, () => end(player, Number(story), choice));
        const experience = classId ? (isWon ? 120 : 40) + 5 * Math.min(20, Number(turns)) : 0;
        return {
          ...battleEnds(player, {kind: 'story', story: Number(story), classId: Number(classId), isWon, experience}),
          story_notification: {is_display_badge: hasNews(player)}
        };
      };
  const requestsOf = (kind) => ({
    [`${kind}_story/section`]: (player) =>
        ({section_list: sections().filter((one) => one.kinds.includes(kind)).map(sectionRow(player, kind))}),
    [`${kind}_story/info`]: (player, {section_id: id, chara_id: leader}, {language}) => {
      const section = sectionOf(kind, id), chapters = chaptersOf(section, leader);
      return {
        maintenance_card_list: [],
        story_master_list: chapters.map(chapterRow(player, section, leader, chapters, language))
      };
    },
    [`${kind}_story/leader_select`]: (player, {section_id: id}) => {
      const {leaders = []} = sectionOf(kind, id);
      return {
        leader_list: leaders.map(({chara, chapters}) => ({
                                   chara_id: chara,
                                   is_finished: isRunDone(player, chapters),
                                   current_chapter: (chapters.find((one) => !isDone(player, one)) ?? chapters.at(-1)).id
                                 })),
        leader_count: leaders.length,
      };
    },
    [`${kind}_story/start`]: (player, {story_ids: stories}) => started(player, kind, stories),
    [`${kind}_story/finish`]: finished,
    [`${kind}_story/all_finish`]: (player, {story_ids: stories = [], is_finish: finish}) =>
        ends(player, [stories].flat().map(Number), Boolean(Number(finish)), (story) => end(player, story)),
  });
  return {
    newcomer: () => ({chapters: {}, opened: [], underWay: [], seen: []}),
    requests: {
      ...Object.assign({}, ...Object.keys(KINDS).map(requestsOf)),
      'story/section': (player) => {
        look(player);
        return {section_list: [tutorialRow(player), ...sections().map((one) => sectionRow(player)(one))]};
      },
    },
    home: (player) => ({story_notification: {is_display_badge: hasNews(player), is_display_ribbon: false}}),
  };
};
