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
//   @ still dawn             a picture in front of everything (art/moments/)
//   @ look 1.4               the texts leave for so many seconds, so that the whole picture is seen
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

import {commandRow, STEP_END} from './commands.mjs';
import {ANSWERS, FACES, INSTRUMENTS, PEOPLE} from './people.mjs';
import {HAPPENINGS, HIGH, THINGS} from './things.mjs';

const MUSIC = {road: 'bgm_scn_road', home: 'bgm_scn_home', battle: 'bgm_scn_battle'};
const SIDES = {left: -0.78, middle: 0, right: 0.78};
const WEATHER = {
  snow: 'scn_weather_snow',
  rain: 'scn_weather_rain',
  lights: 'scn_weather_lights',
  leaves: 'scn_weather_leaves',
};
const SPACE = {snow: 'scn_depth_snow', leaves: 'scn_depth_leaves', lamps: 'scn_depth_lamps'};
const IN_FRONT = 0;
const BEHIND = 2;
const OF_THE_SCENE = 0; // the type of effects that follow no person
const FILLED = 950; // distance from the camera to the middle of a filled space
const THING_ASIDE = 200; // distance of a thing from the middle if a single person is there
const ABOVE_CHOICES = 240; // how much higher than usual a thing is
// People who are drawn from head to foot are smaller. They stand farther from the middle, and things float above the road.
const isWhole = (who) => Boolean(PEOPLE[who]?.figure);
const WHOLE_ASIDE = 1.3; // distance from the middle, compared with others
const THING_TOWARDS_WHOLE = 68; // distance of a thing from the middle, on that person's side
const ABOVE_ROAD = 122; // how much higher than usual a thing is
const FILM_ENDS = 1;
const WITHOUT_TEXTS = 1; // a view
const wordsOf = (line) => line.split(/\s+/);

/** Collects the commands of one half of a scene, and what they use. */
class Half {
  rows = [];
  texts = [];
  used = Object.fromEntries(
    ['people', 'places', 'music', 'weather', 'stills', 'around', 'voices', 'space'].map((kind) => [kind, new Set()]),
  );
  sides = new Map(); // the people who are there, and their distance from the middle
  busy = new Set(); // people who already make a gesture in this step
  eye = [0, 0, 0]; // the camera in the space
  shown; // a thing between the people
  plainLines = 0;

  constructor(source, ways) {
    this.lines = source.split('\n').filter((line) => line.trim());
    this.ways = ways;
  }
  command(name, args = {}) {
    this.rows.push(commandRow(name, args));
  }
  /** Ends a group of commands that begin together. */
  step() {
    this.rows.push(STEP_END);
    this.busy.clear();
  }
  wait(seconds) {
    this.command('Wait', {Seconds: seconds});
    this.step();
  }
  text(both) {
    const [Eng, Jpn] = both.split(' | ').map((one) => one.trim());
    this.texts.push([`t${this.texts.length + 1}`, {Eng, Jpn}]);
    return `t${this.texts.length}`;
  }
  feel(who, mood, face = FACES[mood], hands = mood) {
    this.command('Character', {DefineId: who, Skin: face, ...(!this.busy.has(who) && {Motion: hands})});
  }
  hide(who) {
    this.command('Character', {DefineId: who, IsActive: false});
  }
  /** Ends what is there of a kind, and notes what comes instead. Returns whether anything does. */
  replace(kind, id, end) {
    for (const old of this.used[kind]) end(old);
    if (id !== 'none') this.used[kind].add(id);
    return id !== 'none';
  }
}

/** Returns the first person who is there, or will enter, and the distance from the middle. */
function firstPerson({sides, lines}, index) {
  if (sides.size) return [...sides][0];
  const entrance = lines.slice(index).find((line) => line.startsWith('@ in '));
  const [, , who, side] = entrance ? wordsOf(entrance) : [];
  return [who, SIDES[side]];
}
/** The place of a thing: between two people, or beside a single person. */
function placeOfThing(half, thing, index) {
  const [who, side] = firstPerson(half, index);
  const isAboveRoad = isWhole(who) && thing !== 'lamp';
  const isBesideOne = half.sides.size < 2 && side !== undefined;
  const wouldHideBear = thing === 'lamp' && half.used.places.has('lamps'); // the one on the Lantern Road's backdrop
  const aside = isAboveRoad ? -THING_TOWARDS_WHOLE : THING_ASIDE;
  return {
    PositionX: !isBesideOne || wouldHideBear ? 0 : side > 0 ? -aside : aside,
    ...(isAboveRoad && {PositionY: ABOVE_ROAD}),
  };
}
function show(half, [thing, happening, height], index) {
  if (half.shown && half.shown !== thing) half.hide(half.shown);
  half.shown = thing === 'none' ? undefined : thing;
  if (!half.shown) return;
  if (!THINGS[thing] || !HAPPENINGS[happening]) throw new Error(`a scene shows what there isn't: ${half.lines[index]}`);
  half.used.stills.add(thing);
  half.command('Character', {
    DefineId: thing,
    IsActive: true,
    ...placeOfThing(half, thing, index),
    ...(height === 'high' && {PositionY: ABOVE_CHOICES, Skin: HIGH}),
    SortingLayerIndex: BEHIND,
    Motion: happening,
  });
  for (const who of half.sides.keys()) half.feel(who, HAPPENINGS[happening]);
}
/** A command moves the camera at once, so a flight needs many small steps, slower at both ends. */
function fly(half, words) {
  const [x, y, z, seconds] = words.map(Number);
  const to = [x, y, z];
  const steps = Math.ceil(seconds * 30);
  for (let i = 1; i <= steps; i++) {
    const there = (1 - Math.cos((i / steps) * Math.PI)) / 2;
    const [PositionX, PositionY, PositionZ] = half.eye.map((from, axis) =>
      Math.round(from + (to[axis] - from) * there),
    );
    half.command('Camera3d', {PositionX, PositionY, PositionZ, ExecutionDelayTime: (i / 30).toFixed(2)});
  }
  half.eye = to;
}
/** The place of a person, who looks to the middle. */
const placeOfPerson = (who, side) => ({
  PositionX: SIDES[side] * (isWhole(who) ? WHOLE_ASIDE : 1),
  IsHorizontalDirectionDefault: side !== 'right',
});
/** What the lines that begin with "@" do: (half, the words that follow, the line's index). */
const DIRECTIONS = {
  place(half, [id]) {
    half.used.places.add(id);
    half.command('Background', {DefineId: id});
  },
  music(half, [id]) {
    half.used.music.add(id);
    half.command('BgmPlay', {DefineId: id, FadeInTime: 1.5});
  },
  in(half, [who, side]) {
    half.used.people.add(who);
    half.sides.set(who, SIDES[side]);
    half.command('Character', {DefineId: who, IsActive: true, ...placeOfPerson(who, side), Skin: FACES.plain});
  },
  move(half, [who, side]) {
    half.sides.set(who, SIDES[side]);
    half.command('Character', {DefineId: who, ...placeOfPerson(who, side)});
  },
  out(half, [who]) {
    half.sides.delete(who);
    half.hide(who);
  },
  do(half, [who, gesture]) {
    half.busy.add(who);
    half.command('Character', {DefineId: who, Motion: gesture});
  },
  feel: (half, [who, mood]) => half.feel(who, mood),
  show,
  shake: (half, [how]) => half.command('BackgroundShake', {DefineId: how}),
  play(half, [animation]) {
    half.command('ViewChange', {View: WITHOUT_TEXTS});
    half.command('Animation', {Name: animation});
    half.step();
  },
  still(half, [id]) {
    if (half.replace('stills', id, (old) => half.hide(old)))
      half.command('Character', {DefineId: id, IsActive: true, SortingLayerIndex: IN_FRONT});
  },
  look(half, [seconds]) {
    half.command('MessageWindowShow', {IsActive: false});
    half.wait(seconds);
    half.command('MessageWindowShow', {IsActive: true});
  },
  weather(half, [id]) {
    const fall = (DefineId, IsActive) => half.command('Effect', {Type: OF_THE_SCENE, DefineId, IsActive});
    if (half.replace('weather', id, (old) => fall(old, false))) fall(id, true);
  },
  space(half, [id]) {
    if (!half.replace('space', id, (old) => half.command('Effect3d', {DefineId: old, IsActive: false}))) return;
    half.command('Camera3d', {IsActive: true});
    half.command('Effect3d', {DefineId: id, IsActive: true, PositionZ: FILLED});
  },
  fly,
  wait: (half, [seconds]) => half.wait(seconds),
  dark(half, [seconds]) {
    half.command('FadeOutBlack', {Seconds: seconds});
    half.wait(seconds);
  },
  light(half, [seconds]) {
    half.command('FadeInBlack', {Seconds: seconds});
    half.wait(seconds);
  },
  film(half, [id]) {
    half.command('MoviePlay', {Name: id});
    half.command('Wait', {Until: FILM_ENDS});
    half.step();
  },
  sound: (half, [id]) => half.command('SePlay', {Cue: `se_scn_${id}`}),
  around(half, [id]) {
    if (half.replace('around', id, (old) => half.command('EnvironmentSoundStop', {DefineId: old})))
      half.command('EnvironmentSoundPlay', {DefineId: id});
  },
};

/** A choice within the scene, or between the next chapters. */
function choose(half, choices) {
  const endsBadly = (tag) => {
    const at = half.lines.indexOf(`# ${tag}`);
    return half.lines.slice(at).find((line) => line.startsWith('!')) === '! fail';
  };
  if (choices.includes('=>')) {
    for (const choice of choices.split(' ; ')) {
      const [both, tag] = choice.split('=>').map((one) => one.trim());
      half.command('Choice', {TextId: half.text(both), JumpDestinationTag: tag, IsFailure: endsBadly(tag)});
    }
  } else {
    for (const id of choices.split('|').map((one) => one.trim())) {
      half.texts.push([`way_${id}`, half.ways[id]]);
      half.command('Choice', {TextId: `way_${id}`, JumpDestinationTag: 'end', IsFailure: false, UnlockChapterId: id});
    }
    half.step();
    half.command('TagRegister', {Tag: 'end'});
    half.command('ForceEnd');
  }
  half.step();
}
function end(half, how) {
  if (how === 'fail') {
    half.command('Animation', {Name: 'BadEnding'});
    half.step();
  }
  half.command('ForceEnd');
  half.step();
}
/** Somebody speaks, and the others listen. */
function say(half, line) {
  const [, who, mood = 'plain', both] = /^(\w+)(?: (\w+))?: (.*)$/.exec(line) ?? [];
  if (!PEOPLE[who] || !FACES[mood]) throw new Error(`a scene has a line that nobody can say: ${line}`);
  half.feel(who, mood, `${FACES[mood]}_02`, mood === 'plain' && half.plainLines++ % 2 ? 'smile' : mood); // varies the hands
  for (const other of half.sides.keys())
    if (other !== who) half.feel(other, ANSWERS[mood], FACES[ANSWERS[mood]], 'idle');
  // an instrument in place of a voice; it plays longer for longer texts
  const sheet = `vo_scn_${INSTRUMENTS[PEOPLE[who].clan]}`;
  half.used.voices.add(sheet);
  half.command('VoicePlay', {Cue: `${sheet}_${Math.min(5, Math.ceil(both.split(' | ')[0].length / 35))}`});
  half.command('Message', {Speaker: who, TextId: half.text(both)});
  half.step();
}

/** The rows that say which files the commands mean. All rows begin with their RowType (scene_script.cpp). */
function definitions({lines, used}) {
  const {people, places, music, weather, stills, around, voices, space} = used;
  const isSpeaking = (who) => lines.some((line) => line.startsWith(`${who} `) || line.startsWith(`${who}:`));
  const all = [...people, ...Object.keys(PEOPLE).filter((who) => !people.has(who) && isSpeaking(who))];
  return [
    [0, 'SCENARIO_INDIVIDUAL_DATA', '01_04'],
    [1, music.size, ...[...music].flatMap((id) => [id, MUSIC[id]])],
    [5, places.size, ...[...places].flatMap((id) => [id, `bg_scene_${id}`, '-', '-'])],
    [
      6,
      all.length + stills.size,
      ...all.flatMap((who) => [who, `chara_${PEOPLE[who].figure ?? PEOPLE[who].id}`, 'people']),
      ...[...stills].flatMap((id) => [id, `pf_st_${id}`, '-']),
    ],
    [7, 0, weather.size, ...[...weather].flatMap((id) => [id, WEATHER[id], 1])],
    [15, space.size, ...[...space].flatMap((id) => [id, SPACE[id], 1.5])],
    [10, all.length, ...all.flatMap((who) => [who, 0, `name_${who}`, who])],
    [2, around.size, ...[...around].flatMap((id) => [id, `se_env_${id}`])],
    [3, voices.size, ...voices],
  ];
}
/**
 * Converts one half of a scene. Returns {params, texts: [[id, {Eng, Jpn}]]}. ways: texts for the choice between
 * chapters.
 */
function convert(source, ways) {
  const half = new Half(source, ways);
  for (const [index, line] of half.lines.entries()) {
    const [first, second, ...more] = wordsOf(line);
    if (first === '@') {
      if (!DIRECTIONS[second]) throw new Error(`a scene has an unknown direction: ${line}`);
      DIRECTIONS[second](half, more, index);
    } else if (first === '#') half.command('TagRegister', {Tag: second});
    else if (first === '!') end(half, second);
    else if (first === '?') choose(half, line.slice(1));
    else if (first === '|') {
      half.command('Narration', {TextId: half.text(line.slice(1))});
      half.step();
    } else say(half, line);
  }
  return {params: writeCsv([['type'], ...definitions(half), ...half.rows]), texts: half.texts};
}

// By number: speed of texts, volumes of music, places and films, and seconds for fading.
const COMMON = [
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
const SHAKES = [
  ['id', 'times', 'cycle', 'x', 'y'],
  ['name', 'count', 'seconds', 'units', 'units'],
  ['soft', 4, 0.12, 4, 3],
  ['hard', 8, 0.08, 12, 9],
  ['long', '-', 0.1, 5, 4],
];
/** The classes that can fight in a chapter. Its files' names contain the class, so each needs files of its own. */
const clansOf = ({battle}, clan, classOf) =>
  clan ? [clan] : battle?.charas ? [classOf(battle.charas[0])] : battle ? [1, 2, 3, 4, 5, 6, 7, 8] : [0];

/**
 * spoken(path, of): creates an object that differs by language; plain(path, data): one that doesn't; classOf: a
 * leader's class.
 */
export function buildScenes(sections, {spoken, plain, classOf}) {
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
      const {params, texts} = convert(part, ways);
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
  return [
    spoken('Storylang/Text/scenario_text_name', (language) =>
      writeCsv([
        ['id', 'text'],
        ...Object.entries(PEOPLE).map(([who, {name}]) => [`name_${who}`, textIn(name, language)]),
      ]),
    ),
    plain('Story/Param/scenario_param_swing_bg', writeCsv(SHAKES)),
    plain('Story/Param/scenario_param_common', writeCsv([['number', 'value'], [0, 'SCENARIO_COMMON_DATA'], ...COMMON])),
    ...sections.flatMap((section) =>
      runsOf(section).flatMap(({clan, chapters}) =>
        chapters.flatMap((chapter) => files(section, chapter, clansOf(chapter, clan, classOf))),
      ),
    ),
  ];
}
/** The chapters of a section, for each leader who plays them. clan 0: no particular leader. */
export const runsOf = ({leaders, chapters}) => leaders ?? [{clan: 0, chapters}];
