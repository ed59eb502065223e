// Turns the stories into tables and texts for the game, and into data for the server.
import {SIMPLE} from '../cards/deck_numbers.mjs';
import {writeCsv} from '../lib/csv.mjs';
import {inEach, textIn} from '../lib/languages.mjs';

import {buildScenes, runsOf} from './scenes.mjs';
import {LESSONS, SECTIONS} from './tales.mjs';
import {buildTalks} from './talk.mjs';

const text = (path, data) => ({path, kind: 'text', data: Buffer.from(data)});
/** An object with different data for each language. */
const spoken = (path, of) => ({path, kind: 'text', languages: inEach((language) => Buffer.from(of(language)))});
const two = (number) => String(number).padStart(2, '0');
const storyId = (section, clan, place) => section.chapters?.[place].story ?? section.id * 100 + clan * 10 + place + 1;
const partId = (section, place, part) => storyId(section, 0, place) * 10 + part + 1;

const summaries = (section) =>
  spoken(`Storylang/Text/scenario_text_summary_${section.id}`, (language) =>
    writeCsv([
      ['class', 'chapter', 'sub_chapter', 'title', 'past', 'before', 'after'],
      ...runsOf(section).flatMap(({clan, chapters}) =>
        chapters.flatMap((one) => {
          const told = (from) =>
            ['past', 'before', 'after'].map((part) => (from[part] ? textIn(from[part], language) : ''));
          return [
            [clan, one.id, '', `${parseInt(one.id, 10)} ${textIn(one.title, language)}`, ...told(one)],
            ...(one.parts ?? []).map((part, i) => [clan, one.id, i + 1, textIn(part.title, language), ...told(part)]),
          ];
        }),
      ),
    ]),
  );

// Opponents play the deck of their class, as in practice. A leader's first opponent has a simple deck and hardly
// thinks.
const AI = 100;
const SIMPLE_AI = 200;
const FIRST_LEADERS = [1, 2, 3, 4, 5, 6, 7, 8];
/** The number of an opponent's AI. Other leaders keep the last two digits of their ids, so these must differ. */
const aiOf = (enemy, isSimple) =>
  (isSimple ? SIMPLE_AI : AI) + (FIRST_LEADERS.includes(enemy) ? enemy : 20 + (enemy % 100));
const battleOf = ({battle: {clans, charas, isSimple, talk, ...battle}}, classOf) => ({
  ...battle,
  clan: classOf(battle.enemy),
  ai: aiOf(battle.enemy, isSimple),
  leaders:
    charas?.map((id) => ({deck_class_id: classOf(id), deck_skin_id_override: id, skin_id_override: id})) ??
    clans?.map((clan) => ({
      deck_class_id: clan,
      ...(talk && {player_emotion_override: talk.number, enemy_emotion_override: talk.number}),
    })),
});

const chapterOf = (section, clan, classOf) => (chapter, place) => ({
  hasFilm: chapter.hasFilm,
  story: storyId(section, clan, place),
  id: chapter.id,
  next: chapter.next,
  column: chapter.column,
  map: chapter.map,
  header: chapter.header,
  choice: chapter.choice ? `Story_Choice_${section.id}_${chapter.id}` : '',
  lock: chapter.lock,
  effect: chapter.effect,
  parts: chapter.parts?.map((_, part) => ({story: partId(section, place, part), id: part + 1})),
  rewards: chapter.rewards.map(([type, id, number]) => ({type, id, number})),
  battle: chapter.battle && battleOf(chapter, classOf),
});
/** What the server reads about a section. */
const sectionOf = (one, classOf) => ({
  id: one.id,
  kinds: one.kinds ?? ['main'],
  title: `story_section_title_${two(one.id)}`,
  picture: one.picture,
  isChart: Boolean(one.isChart),
  background: one.background ?? 0,
  farewell: one.farewell ? `Story_Clear_${one.id}` : '',
  ...(one.lastFarewell && {lastFarewell: `Story_Clear_${one.id}_All`}),
  ...(one.leaders
    ? {
        leaders: one.leaders.map(({chara, clan, chapters}) => ({
          chara,
          chapters: chapters.map(chapterOf(one, clan, classOf)),
        })),
      }
    : {chapters: one.chapters.map(chapterOf(one, 0, classOf))}),
});

/** A table of texts: all is [[key, {Eng, Jpn}]]. */
const texts = (name, all) =>
  text(
    `Master/text/${name}`,
    JSON.stringify(
      {[name]: inEach((language) => Object.fromEntries(all.map(([key, both]) => [key, textIn(both, language)])))},
      null,
      1,
    ),
  );
const titlesOf = (one) => [
  [`story_section_no_${two(one.id)}`, one.number],
  [`story_section_title_${two(one.id)}`, one.title],
  ...(one.about
    ? [
        [`story_section_summary_title_${two(one.id)}`, one.title],
        [`story_section_summary_text_${two(one.id)}`, one.about],
      ]
    : []),
];
const farewellsAndWays = (one) => [
  ...(one.farewell ? [[`Story_Clear_${one.id}`, one.farewell]] : []),
  ...(one.lastFarewell ? [[`Story_Clear_${one.id}_All`, one.lastFarewell]] : []),
  ...(one.chapters ?? []).flatMap((chapter) => [
    ...(chapter.choice ? [[`Story_Choice_${one.id}_${chapter.id}`, chapter.choice]] : []),
    ...(chapter.way ? [[`Route_${one.id}_0_${chapter.id.replace(/\d+/, '')}`, chapter.way]] : []),
  ]),
];
/** How the computer plays the opponents: each has a full and a simple deck. */
const opponents = (enemies, classOf) =>
  text(
    'Master/ai/story_ai_setting',
    writeCsv([
      ['enemy_ai', 'deck', 'style', 'emote', 'logic', 'inner_emote'],
      ...enemies.flatMap((enemy) =>
        [false, true].map((isSimple) => [
          aiOf(enemy, isSimple),
          (isSimple ? SIMPLE : 0) + classOf(enemy), // the deck
          1,
          enemy,
          Number(!isSimple),
          1,
        ]),
      ),
    ]),
  );

/** classOf: a leader's class. {objects, words: what leaders say in battles, api: what the server reads} */
export function buildStory(classOf) {
  const chapters = SECTIONS.flatMap((section) => runsOf(section).flatMap((run) => run.chapters));
  const enemies = [...new Set([...FIRST_LEADERS, ...chapters.flatMap(({battle}) => battle?.enemy ?? [])])];
  const talks = buildTalks(chapters.flatMap(({battle}) => battle?.talk ?? []));
  const all = [LESSONS, ...SECTIONS];
  return {
    words: talks.words,
    objects: [
      ...talks.objects,
      ...all.map(summaries),
      ...buildScenes(all, {spoken, plain: text, classOf}),
      texts('storysectiontitletext', all.flatMap(titlesOf)),
      texts('storyroottext', SECTIONS.flatMap(farewellsAndWays)),
      opponents(enemies, classOf),
    ],
    api: SECTIONS.map((one) => sectionOf(one, classOf)),
  };
}
