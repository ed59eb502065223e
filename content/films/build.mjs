// Builds the films from pictures and subtitles. Their sound is with the music, and content/tools/film.mjs draws the
// pictures.
import {readFileSync} from 'node:fs';

import {writeContainer} from '../lib/container.mjs';
import {writeCsv} from '../lib/csv.mjs';
import {inEach, textIn} from '../lib/languages.mjs';

/** Subtitles: start and end in milliseconds, and the text. */
const FILMS = {
  nameless_light: [
    [1400, 5600, {Eng: 'On the Lantern Road, every light is a memory.', Jpn: '灯火の道では、どの灯も誰かの記憶。'}],
    [6600, 10200, {Eng: 'One night, one of them fell from the sky.', Jpn: 'ある夜、そのひとつが空から落ちてきた。'}],
    [11200, 14600, {Eng: 'It had forgotten its own name.', Jpn: '灯は、自分の名前を忘れていた。'}],
    [15400, 18800, {Eng: 'Carry it home before dawn.', Jpn: '夜が明けるまでに、届けなければ。'}],
  ],
};

export function buildFilms(here) {
  const all = Object.entries(FILMS);
  return {
    objects: all.map(([id, lines]) => ({
      path: `Storylang/MovieSubtitles/movie_subtitles_${id}`,
      kind: 'text',
      languages: inEach((language) => {
        const said = lines.map(([from, to, text]) => [textIn(text, language), from, to]);
        return Buffer.from(writeCsv([['text', 'from', 'to'], ...said]));
      }),
    })),
    files: all.map(([id]) => {
      // its header has the frame rate and the number of pictures
      const pictures = readFileSync(`${here}/films/${id}.ivf`);
      const info = {
        framerateN: (pictures.readUInt32LE(16) * 1000) / pictures.readUInt32LE(20),
        totalFrames: pictures.readUInt32LE(24),
      };
      return {
        name: `m/${id}.usm`,
        manifest: 'moviemanifest',
        data: writeContainer([
          {path: 'movie', kind: 'movie', data: Buffer.from(JSON.stringify(info))},
          {path: 'sound', kind: 'sound', data: readFileSync(`${here}/sounds/film_${id}.ogg`)},
          {path: 'pictures', kind: 'pictures', data: pictures},
        ]),
      };
    }),
  };
}
