// Turns written scenes (scenes/*.txt, road/*.txt) into the tables that the game plays. These are the lines of a scene.
// "none" in place of a name ends weather, space, show, still and around.
//
//   @ place hill             a backdrop
//   @ music road             music
//   @ weather snow           weather
//   @ in losaria left        a person enters; also: @ out losaria, @ move losaria middle
//   @ space lamps            things that float in space
//   @ fly 0 200 300 4        the camera flies through that space: to x, y, z, in so many seconds
//   @ do losaria greet       a gesture
//   @ feel losaria sad       a mood without words: face and hands
//   @ shake soft             the ground shakes
//   @ show lamp falls        a thing, and what happens to it (things.mjs); people who are there react to it
//   @ show lamp comes high   the same, but higher, so that it stays above three choices
//   @ still dawn             a picture in front of everything (art/story_stills.mjs)
//   @ play TitleLogoEnding   an animation in front of everything (UI/layoutParts/Scenario2/Animation), last in a scene.
//                            It waits for a tap, unless "! end" follows.
//   @ dark 1, @ light 1      fades to black and back, in so many seconds
//   @ wait 1                 waits so many seconds
//   @ film nameless_light    a film
//   @ around wind            the sounds of a place
//   @ sound bell             a single sound
//   losaria happy: English | Japanese
//                            a line; face and hands show the mood, and listeners react to it
//   | English | Japanese     narration
//   ? 3a | 3b | 3c           a choice between the next chapters
//   ? text | text => tag ; text | text => tag
//                            a choice within the scene, which continues at "# tag"
//   ! end, ! fail            the scene ends here, well or badly
//   ---                      a battle, then the second half
//   ===                      the next episode
import {readFileSync} from 'node:fs';

import {writeCsv} from '../lib/csv.mjs';
import {textIn} from '../lib/languages.mjs';

import {ANSWERS, FACES, INSTRUMENTS, PEOPLE} from './people.mjs';
import {HAPPENINGS, THINGS} from './things.mjs';

const MUSIC = {road: 'bgm_scn_road', home: 'bgm_scn_home', battle: 'bgm_scn_battle'};
const SIDES = {left: -0.85, middle: 0, right: 0.85};
const WEATHER = {
  snow: 'scn_weather_snow',
  rain: 'scn_weather_rain',
  lights: 'scn_weather_lights',
  leaves: 'scn_weather_leaves',
};
const SPACE = {snow: 'scn_depth_snow', leaves: 'scn_depth_leaves', lamps: 'scn_depth_lamps'};
const IN_FRONT = 0;
const BEHIND = 2;
const CAMERA_3D = 28;
const EFFECT_3D = 29;
const FILLED = 950; // distance from the camera to the middle of a filled space
const BGM = 1;
const BACKGROUND = 10;
const CHARACTER = 11;
const EFFECT = 12;
const MESSAGE = 15;
const WAIT = 16;
const LIGHTEN = 17;
const DARKEN = 18;
const ANIMATION = 22;
const SHAKE = 27;
const END = 32;
const TAG = 33;
const CHOICE = 35;
const NARRATION = 36;
const PLACE_SOUND = 5;
const PLACE_SOUND_END = 6;
const VOICE = 7;
const SOUND = 8;
const FILM = 25;
// In these tables, 0 means true.
const TRUE = 0;
const FALSE = 1;
const BESIDE = 200; // distance of a thing from the middle if a single person is there
const ABOVE_CHOICES = 90; // how much higher than usual
const looksRight = (side) => (side === 'right' ? FALSE : TRUE);
const UNTIL_FILM_ENDS = 1;
const VIEW = 31;
const WITHOUT_TEXTS = 1;

/**
 * Converts one half of a scene. Returns {params, texts: [[id, {Eng, Jpn}]]}. ways: texts for the choice between
 * chapters.
 */
function half(source, ways) {
  const rows = [];
  const texts = [];
  const people = new Set();
  const places = new Set();
  const music = new Set();
  const weather = new Set();
  const stills = new Set();
  const lines = source.split('\n').filter((line) => line.trim());
  const command = (type, ...args) => rows.push([11, type, ...args]);
  const step = () => {
    rows.push([12]);
    busy.clear();
  };
  const text = (both) => {
    const [Eng, Jpn] = both.split(' | ').map((one) => one.trim());
    texts.push([`t${texts.length + 1}`, {Eng, Jpn}]);
    return `t${texts.length}`;
  };
  const endsBadly = (tag) => {
    const at = lines.indexOf(`# ${tag}`);
    return lines.slice(at).find((line) => line.startsWith('!')) === '! fail';
  };
  const around = new Set();
  const voices = new Set();
  const space = new Set();
  let eye = [0, 0, 0];
  let shown;
  let told = 0;
  // the people who are there, and those who already make a gesture in this step
  const sides = new Map();
  const busy = new Set();
  const feel = (who, mood, face = FACES[mood], hands = mood) =>
    command(CHARACTER, 0, who, 9, face, ...(busy.has(who) ? [] : [10, hands]));
  const others = (speaker) => [...sides.keys()].filter((who) => who !== speaker);
  for (const [index, line] of lines.entries()) {
    const [first, second, third, fourth, fifth] = line.split(/\s+/);
    if (first === '@') {
      if (second === 'place') {
        places.add(third);
        command(BACKGROUND, 0, third);
      }
      if (second === 'music') {
        music.add(third);
        command(BGM, 0, third, 2, 1.5);
      }
      if (second === 'in') {
        people.add(third);
        sides.set(third, SIDES[fourth]);
        command(CHARACTER, 0, third, 1, TRUE, 4, SIDES[fourth], 7, looksRight(fourth), 9, FACES.plain);
      }
      if (second === 'move') {
        sides.set(third, SIDES[fourth]);
        command(CHARACTER, 0, third, 4, SIDES[fourth], 7, looksRight(fourth));
      }
      if (second === 'do') {
        busy.add(third);
        command(CHARACTER, 0, third, 10, fourth);
      }
      if (second === 'feel') feel(third, fourth);
      if (second === 'show') {
        if (shown && shown !== third) command(CHARACTER, 0, shown, 1, FALSE);
        shown = third === 'none' ? undefined : third;
        if (shown) {
          if (!THINGS[shown] || !HAPPENINGS[fourth]) throw new Error(`a scene shows what there isn't: ${line}`);
          stills.add(shown);
          // beside a single person, even if that person enters later
          const next = lines
            .slice(index)
            .find((one) => one.startsWith('@ in '))
            ?.split(/\s+/)[3];
          const [side = SIDES[next]] = sides.values();
          const isAlone = sides.size < 2 && side !== undefined;
          const x = !isAlone ? 0 : side > 0 ? -BESIDE : BESIDE;
          const height = fifth === 'high' ? [5, ABOVE_CHOICES] : [];
          command(CHARACTER, 0, shown, 1, TRUE, 4, x, ...height, 6, BEHIND, 10, fourth);
          for (const who of sides.keys()) feel(who, HAPPENINGS[fourth]);
        }
      }
      if (second === 'shake') command(SHAKE, 0, third);
      if (second === 'play') {
        command(VIEW, 0, WITHOUT_TEXTS);
        command(ANIMATION, 0, third);
        step();
      }
      if (second === 'still') {
        for (const old of stills) command(CHARACTER, 0, old, 1, FALSE);
        if (third !== 'none') {
          stills.add(third);
          command(CHARACTER, 0, third, 1, TRUE, 6, IN_FRONT);
        }
      }
      if (second === 'weather') {
        for (const old of weather) command(EFFECT, 0, 0, 1, old, 2, FALSE);
        if (third !== 'none') {
          weather.add(third);
          command(EFFECT, 0, 0, 1, third, 2, TRUE);
        }
      }
      if (second === 'space') {
        for (const old of space) command(EFFECT_3D, 0, old, 1, FALSE);
        if (third !== 'none') {
          space.add(third);
          command(CAMERA_3D, 0, TRUE);
          command(EFFECT_3D, 0, third, 1, TRUE, 5, FILLED);
        }
      }
      // a command moves the camera at once, so this needs many small steps, slower at both ends
      if (second === 'fly') {
        const to = line.split(/\s+/).slice(2, 5).map(Number);
        const seconds = Number(line.split(/\s+/)[5]);
        const steps = Math.ceil(seconds * 30);
        for (let i = 1; i <= steps; i++) {
          const there = (1 - Math.cos((i / steps) * Math.PI)) / 2;
          const at = eye.map((from, axis) => Math.round(from + (to[axis] - from) * there));
          command(CAMERA_3D, 1, at[0], 2, at[1], 3, at[2], 10, (i / 30).toFixed(2));
        }
        eye = to;
      }
      if (['dark', 'light', 'wait'].includes(second)) {
        if (second !== 'wait') command(second === 'dark' ? DARKEN : LIGHTEN, 0, third);
        command(WAIT, 1, third);
        step();
      }
      if (second === 'out') {
        sides.delete(third);
        command(CHARACTER, 0, third, 1, FALSE);
      }
      if (second === 'film') {
        command(FILM, 0, third);
        command(WAIT, 0, UNTIL_FILM_ENDS);
        step();
      }
      if (second === 'sound') command(SOUND, 0, `se_scn_${third}`);
      if (second === 'around') {
        for (const old of around) command(PLACE_SOUND_END, 0, old);
        if (third !== 'none') {
          around.add(third);
          command(PLACE_SOUND, 0, third);
        }
      }
    } else if (first === '#') {
      command(TAG, 0, second);
    } else if (first === '!') {
      if (second === 'fail') {
        command(ANIMATION, 0, 'BadEnding');
        step();
      }
      command(END);
      step();
    } else if (first === '|') {
      command(NARRATION, 0, text(line.slice(1)));
      step();
    } else if (first === '?') {
      if (line.includes('=>')) {
        for (const choice of line.slice(1).split(' ; ')) {
          const [both, tag] = choice.split('=>').map((one) => one.trim());
          command(CHOICE, 0, text(both), 1, tag, 2, endsBadly(tag) ? TRUE : FALSE);
        }
      } else {
        for (const id of line
          .slice(1)
          .split('|')
          .map((one) => one.trim())) {
          texts.push([`way_${id}`, ways[id]]);
          command(CHOICE, 0, `way_${id}`, 1, 'end', 2, FALSE, 3, id);
        }
        step();
        command(TAG, 0, 'end');
        command(END);
      }
      step();
    } else {
      const [, who, face = 'plain', both] = /^(\w+)(?: (\w+))?: (.*)$/.exec(line) ?? [];
      if (!PEOPLE[who] || !FACES[face]) throw new Error(`a scene has a line that nobody can say: ${line}`);
      feel(who, face, `${FACES[face]}_02`, face === 'plain' && told++ % 2 ? 'smile' : face); // varies the hands
      for (const other of others(who)) feel(other, ANSWERS[face], FACES[ANSWERS[face]], 'idle');
      const sheet =
        // an instrument in place of a voice; it plays longer for longer texts
        `vo_scn_${INSTRUMENTS[PEOPLE[who].clan]}`;
      voices.add(sheet);
      command(VOICE, 0, `${sheet}_${Math.min(5, Math.ceil(both.split(' | ')[0].length / 35))}`);
      command(MESSAGE, 0, who, 1, text(both));
      step();
    }
  }
  const all = [
    ...people,
    ...Object.keys(PEOPLE).filter(
      (who) => !people.has(who) && lines.some((line) => line.startsWith(`${who} `) || line.startsWith(`${who}:`)),
    ),
  ];
  const definitions = [
    [0, 'SCENARIO_INDIVIDUAL_DATA', '01_04'],
    [1, music.size, ...[...music].flatMap((id) => [id, MUSIC[id]])],
    [5, places.size, ...[...places].flatMap((id) => [id, `bg_scene_${id}`, '-', '-'])],
    [
      6,
      all.length + stills.size,
      ...all.flatMap((who) => [who, `chara_${PEOPLE[who].id}`, 'people']),
      ...[...stills].flatMap((id) => [id, `pf_st_${id}`, '-']),
    ],
    [7, 0, weather.size, ...[...weather].flatMap((id) => [id, WEATHER[id], 1])],
    [15, space.size, ...[...space].flatMap((id) => [id, SPACE[id], 1.5])],
    [10, all.length, ...all.flatMap((who) => [who, 0, `name_${who}`, who])],
  ];
  definitions.push([2, around.size, ...[...around].flatMap((id) => [id, `se_env_${id}`])], [3, voices.size, ...voices]);
  return {params: writeCsv([['type'], ...definitions, ...rows]), texts};
}

/**
 * spoken(path, of): creates an object that differs by language; plain(path, data): one that doesn't; classOf: a
 * leader's class.
 */
export function buildScenes(sections, {spoken, plain, classOf}) {
  const names = spoken('Storylang/Text/scenario_text_name', (language) =>
    writeCsv([
      ['id', 'text'],
      ...Object.entries(PEOPLE).map(([who, {name}]) => [`name_${who}`, textIn(name, language)]),
    ]),
  );
  const files = (section, chapter, clans) => {
    const ways = Object.fromEntries((section.chapters ?? []).map((one) => [one.id, one.choice]));
    const source =
      chapter.scene ?? readFileSync(new URL(`scenes/${section.id}_${chapter.id}.txt`, import.meta.url), 'utf8');
    // Episodes can be played one by one, or all in a row.
    const episodes = chapter.parts ? source.split(/^===$/m) : [];
    const whole = source.replace(/^===$/gm, '');
    const all = [
      ...whole.split(/^---$/m).map((part, i) => [part, i + 1]),
      ...episodes.map((part, i) => [part, `1_subchapter${i + 1}`]),
    ];
    return all.flatMap(([part, place]) => {
      const {params, texts} = half(part, ways);
      return clans.flatMap((clan) => {
        const id = `${section.id}_${clan}_${chapter.id}_${place}`;
        return [
          plain(`Story/Param/scenario_param_${id}`, params),
          spoken(`Storylang/Text/scenario_text_${id}`, (language) =>
            writeCsv([['id', 'text'], ...texts.map(([key, both]) => [key, textIn(both, language)])]),
          ),
        ];
      });
    });
  };
  const shakes = plain(
    'Story/Param/scenario_param_swing_bg',
    writeCsv([
      ['id', 'times', 'cycle', 'x', 'y'],
      ['name', 'count', 'seconds', 'units', 'units'],
      ['soft', 4, 0.12, 4, 3],
      ['hard', 8, 0.08, 12, 9],
      ['long', '-', 0.1, 5, 4],
    ]),
  );
  // By number: speed of texts, volumes of music, places and films, and seconds for fading.
  const common = [
    [1, 34],
    [2, 1],
    [3, 1],
    [4, 1],
    [7, 2],
    [8, 1],
    [9, 1.5],
    [11, 1],
    [12, 0.2],
    [13, 0.3],
    [14, 60],
    [15, 0.3],
    [16, 1000],
    [19, 1.08],
  ];
  const shared = plain(
    'Story/Param/scenario_param_common',
    writeCsv([['number', 'value'], [0, 'SCENARIO_COMMON_DATA'], ...common]),
  );
  return [
    names,
    shakes,
    shared,
    // The file's name contains the class that fights. If players can choose it, each class needs a file.
    ...sections.flatMap((section) =>
      runsOf(section).flatMap(({clan, chapters}) =>
        chapters.flatMap((chapter) =>
          files(
            section,
            chapter,
            clan
              ? [clan]
              : chapter.battle?.charas
                ? [classOf(chapter.battle.charas[0])]
                : chapter.battle
                  ? [1, 2, 3, 4, 5, 6, 7, 8]
                  : [0],
          ),
        ),
      ),
    ),
  ];
}
/** The chapters of a section, for each leader who plays them. clan 0: no particular leader. */
export const runsOf = ({leaders, chapters}) => leaders ?? [{clan: 0, chapters}];
