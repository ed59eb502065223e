// Turns the dialogs of lessons into tables and texts.
import {layout} from '../effects/build.mjs';
import {glow} from '../effects/parts.mjs';
import {writeCsv} from '../lib/csv.mjs';

import {DIALOGS, FIRST_LESSONS} from './dialogs.mjs';

const WITH_PICTURE = 0;
const TEXT_ONLY = 3;
// A pulsing ring around the icon of evolution.
const POINTER = 'tutorial_pointer';
const pointer = layout([
  [glow('ring', '#FFE9A8', 190, 1.6, {sortingOrder: 60}), glow('ring', '#FFD27A88', 240, 1.6, {sortingOrder: 61})],
  'loops',
  1,
  'UI',
]);

const LONGEST = 50; // letters that fit into a line of a dialog
/** Breaks long lines into parts of similar length, so that no word is alone in a line. */
const balanced = (text) =>
  text.replace(/.+/g, (line) => {
    const parts = Math.ceil(line.length / LONGEST);
    const words = line.split(' ');
    const lines = [''];
    for (const word of words) {
      const now = lines.at(-1);
      const far = (line.length / parts) * lines.length;
      const read = lines.join(' ').length; // letters so far
      if (now && lines.length < parts && read + word.length / 2 > far) lines.push(word);
      else lines[lines.length - 1] = now ? `${now} ${word}` : word;
    }
    return lines.join('\n');
  });

export function buildLessons() {
  const title = ['popup_id', 'tutorial_id', 'title', 'type', 'effects', 'effect_positions', 'text1', 'text2', 'text3'];
  const tables = {tutorial_master: [title], story_tutorial_master: [title]};
  const texts = {Jpn: {}, Eng: {}};
  const objects = [];
  const say = (key, en, ja) => {
    texts.Eng[key] = balanced(en);
    texts.Jpn[key] = ja;
    return key;
  };
  for (const [number, dialogs] of Object.entries(DIALOGS)) {
    const lesson = Number(number);
    const isFirst = lesson <= FIRST_LESSONS;
    dialogs.forEach(([words, titleEn, titleJa, en, ja], i) => {
      const key = `TUT_${lesson}_${i + 1}`;
      const [sign, isFirstOfTwo] = words.split(' ');
      const hasPointer = isFirst && sign === 'evolve';
      tables[isFirst ? 'tutorial_master' : 'story_tutorial_master'].push([
        i + 1,
        lesson,
        say(`${key}_Title`, titleEn, titleJa),
        words ? WITH_PICTURE : TEXT_ONLY,
        hasPointer ? POINTER : '',
        hasPointer ? `${isFirstOfTwo ? -146 : 0},0` : '',
        say(key, en, ja),
        '',
        '',
      ]);
    });
  }
  objects.push({
    path: `Tutorial/TutorialTextureAtlas/${POINTER}`,
    kind: 'template',
    data: Buffer.from(JSON.stringify(pointer)),
  });
  for (const [name, rows] of Object.entries(tables))
    objects.push({path: `Master/tutorial/${name}`, kind: 'text', data: Buffer.from(writeCsv(rows))});
  objects.push({
    path: 'Master/text/tutorialtext',
    kind: 'text',
    data: Buffer.from(JSON.stringify({tutorialtext: texts}, null, 1)),
  });
  return objects;
}
