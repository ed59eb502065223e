// Draws followers as they stand on the stage of a battle, side by side: plain, striking and hurt, and evolved the same.
//   node content/tools/fighter_sheet.mjs FILE.png FOLLOWER…
// FOLLOWER: a class (lumenary), a follower (lumenary/bell_ringer), or a part of such a name.
import {readdirSync, writeFileSync} from 'node:fs';

import {cutFromCardboard} from '../art/cardboard.mjs';
import {lay} from '../art/paper.mjs';
import {Picture} from '../lib/draw.mjs';

const [file, ...wanted] = process.argv.slice(2);
const folder = new URL('../art/fighters/', import.meta.url);
const names = readdirSync(folder, {recursive: true}).filter((name) => wanted.some((part) => name.includes(part)));
const modules = await Promise.all(names.map((name) => import(new URL(name, folder))));
const fighters = modules.map((module) => module.default).filter(Boolean); // others have parts of several
if (!fighters.length) throw new Error('Name the file to write, and followers that have a figure');

const LOOKS = [false, true].flatMap((isEvolved) => [
  {isEvolved},
  {isEvolved, strikes: true},
  {isEvolved, isHurt: true},
]);
const rows = fighters.map(({picture}) =>
  LOOKS.map((look) => {
    const figure = cutFromCardboard(picture(look), 1);
    return lay(new Picture(figure.width, figure.height, '#8a6a9a'), figure).half();
  }),
);
const {width, height} = rows[0][0];
const sheet = new Picture(LOOKS.length * width, rows.length * height);
rows.forEach((row, y) => row.forEach((tile, x) => sheet.put(tile, x * width, y * height)));
writeFileSync(file, sheet.png());
