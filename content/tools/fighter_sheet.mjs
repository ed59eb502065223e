// Draws a row for each follower, as it looks on the stage of a battle: it stands, strikes and is hurt, and does the same
// evolved.
//   node content/tools/fighter_sheet.mjs FILE.png FOLLOWER…
// FOLLOWER: a class (lumenary), a follower (lumenary/bell_ringer), or any part of such a name.
import {readdirSync, writeFileSync} from 'node:fs';

import {lay} from '../art/paper.mjs';
import {Picture} from '../lib/draw.mjs';

const [file, ...wanted] = process.argv.slice(2);
const folder = new URL('../art/fighters/', import.meta.url);
const files = readdirSync(folder, {recursive: true}).filter((name) => name.endsWith('.mjs'));
const names = files.filter((name) => wanted.some((part) => name.includes(part)));
const modules = await Promise.all(names.map((name) => import(new URL(name, folder))));
const fighters = modules.map((module) => module.default).filter(Boolean); // files without one have parts for others
if (!fighters.length) throw new Error('Name the file to write, and followers that have a figure');

const POSES = [false, true].flatMap((isEvolved) => [
  {isEvolved},
  {isEvolved, strikes: true},
  {isEvolved, isHurt: true},
]);
const rows = fighters.map(({onStage}) =>
  POSES.map((how) => {
    const figure = onStage(how);
    return lay(new Picture(figure.width, figure.height, '#8a6a9a'), figure).half();
  }),
);
const {width, height} = rows[0][0];
const sheet = new Picture(POSES.length * width, rows.length * height);
rows.forEach((row, y) => row.forEach((tile, x) => sheet.put(tile, x * width, y * height)));
writeFileSync(file, sheet.png());
