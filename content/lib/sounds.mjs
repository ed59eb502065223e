// Builds cue sheets from sounds/cues.csv, which has one cue per row. A cue loops, or is streamed, if that column
// isn't empty. control: the name of a value that code sets during playback, from silence at 0 to full volume at 1.
import {readFileSync} from 'node:fs';

import {writeContainer} from './container.mjs';
import {readTable} from './csv.mjs';
import {oggLength} from './ogg.mjs';

/**
 * Returns [{name: 'b/bgm_mpg_main.acb', data}…]. Sheets without a folder ship inside the application. more: further
 * rows.
 */
export function cueSheets(folder, more = []) {
  const sheets = new Map();
  for (const row of [...readTable(readFileSync(`${folder}/cues.csv`, 'utf8')), ...more])
    sheets.set(row.sheet, [...(sheets.get(row.sheet) ?? []), row]);
  const sounds = new Map();
  const load = (name) => {
    if (!sounds.has(name)) sounds.set(name, readFileSync(`${folder}/${name}.ogg`));
    return sounds.get(name);
  };
  const files = [];
  for (const [sheet, rows] of sheets) {
    const cues = rows.map((row, id) => ({
      name: row.cue,
      id,
      category: row.category,
      sound: row.sound,
      stream: row.stream !== '',
      loop: row.loop !== '',
      loopStart: 0,
      length: oggLength(load(row.sound)),
      volume: 1,
      ...(row.control && {controls: {[row.control]: [0, 1]}}),
    }));
    const blobs = (stream) =>
      [...new Set(rows.filter((row) => (row.stream !== '') === stream).map((row) => row.sound))].map((name) => ({
        path: name,
        kind: 'sound',
        data: load(name),
      }));
    const place = rows[0].folder ? `${rows[0].folder}/` : '';
    files.push({
      name: `${place}${sheet}.acb`,
      data: writeContainer([
        {path: 'cues', kind: 'cues', data: Buffer.from(JSON.stringify({name: sheet, cues}))},
        ...blobs(false),
      ]),
    });
    const streamed = blobs(true);
    if (streamed.length) files.push({name: `${place}${sheet}.awb`, data: writeContainer(streamed)});
  }
  return files;
}
