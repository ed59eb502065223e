// Loads the subjects of the server: each file of server/api, and each folder of the server with an index.mjs.
import {existsSync, readdirSync} from 'node:fs';
import {pathToFileURL} from 'node:url';

const home = new URL('../', import.meta.url);

/**
 * Returns [[name, subject, file]], sorted by name. Subjects are called in this order, and some rely on it, such as
 * battle_pass, which has to count a battle before missions. docs/server.md lists the members that a subject can have.
 */
export async function findSubjects(server) {
  const files = readdirSync(new URL('api/', home))
    .filter((name) => name.endsWith('.mjs'))
    .map((name) => [name.slice(0, -4), `api/${name}`]);
  const folders = readdirSync(home)
    .map((name) => [name, `${name}/index.mjs`])
    .filter(([, path]) => existsSync(new URL(path, home)));
  const ofTests = (process.env.QUIVEL_SUBJECT ?? '')
    .split(':')
    .filter(Boolean)
    .map((path) => [path, pathToFileURL(path)]);
  const all = [...files, ...folders, ...ofTests].sort(([a], [b]) => (a < b ? -1 : 1));
  const modules = await Promise.all(all.map(([, path]) => import(new URL(path, home))));
  return all.map(([name, path], i) => [name, modules[i].default(server), String(path)]);
}

/** Merges what all subjects have under `key` into one table. Throws if two subjects have the same entry. */
export function rowsOf(subjects, key) {
  const rows = {};
  const from = {};
  for (const [name, subject] of subjects) {
    for (const [row, value] of Object.entries(subject[key] ?? {})) {
      if (Object.hasOwn(rows, row)) throw new Error(`both ${from[row]} and ${name} have ${row}`);
      rows[row] = value;
      from[row] = name;
    }
  }
  return rows;
}
/** The file that defines each entry: {entry: file}. */
export const filesOf = (subjects, key) =>
  Object.fromEntries(
    subjects.flatMap(([, subject, file]) => Object.keys(subject[key] ?? {}).map((row) => [row, file])),
  );
export const hooksOf = (subjects, key) =>
  subjects.filter(([, subject]) => subject[key]).map(([name, subject]) => [name, subject[key]]);

/** Merges the answers of several subjects: lists are joined, objects are merged, and other conflicts throw. */
export function merge(into, more, path = '') {
  for (const [key, value] of Object.entries(more ?? {})) {
    const old = into[key];
    if (old === undefined) into[key] = value;
    else if (Array.isArray(old) && Array.isArray(value)) into[key] = [...old, ...value];
    else if (old && value && typeof old === 'object' && typeof value === 'object')
      into[key] = merge({...old}, value, `${path}${key}.`);
    else throw new Error(`two subjects say what ${path}${key} is`);
  }
  return into;
}
