// Checks the names of files, classes and options in README.md and docs/. Lists each name in `backticks` that doesn't
// exist in the sources. Words in CAPITALS are placeholders, and "…" stands for the rest of a word.
// Also checks that README.md, --help and the program have the same options and the same lines of scripts.
import {execFileSync} from 'node:child_process';
import {readFileSync} from 'node:fs';

const OUTSIDE = ['perf', 'diff', 'regex', 'CCACHE_RECACHE']; // names of other programs that aren't in our sources
const files = execFileSync('git', ['ls-files', '-z'], {encoding: 'utf8'}).split('\0').filter(Boolean);
const pages = files.filter((file) => file.endsWith('.md'));
const sources = files.filter((file) => !pages.includes(file));
const words = new Set([
  ...OUTSIDE,
  ...sources.flatMap((file) => `${file} ${readFileSync(file, 'utf8')}`.match(/\w+/g)),
]);
for (const file of sources) {
  // test programs are named after their folder, benchmarks after their file
  const [, kind, name] = /^tests\/(?:(bench)\/)?(\w+)/.exec(file) ?? [];
  if (name) words.add(`${kind ?? 'test'}_${name}`);
}

const isSource = (name) => /^[\w.*/-]+\.(cpp|h|inc|mjs|cmake|csv|md)$/.test(name) && !/[A-Z]{3}/.test(name);
const exists = (name) => {
  const wanted = new RegExp(`(^|/)${name.replaceAll('.', '\\.').replaceAll('*', '[^/]*')}$`);
  return files.some((file) => wanted.test(file));
};
const isThere = ([, word, more]) => (more ? [...words].some((one) => one.startsWith(word)) : words.has(word));
const missing = (name) => {
  if (isSource(name)) return exists(name) ? [] : [name];
  const parts = [...name.matchAll(/\b([A-Za-z_]\w{2,})(…?)/g)].filter(([, word]) => !/^[A-Z]+$/.test(word));
  return parts.filter((part) => !isThere(part)).map(([, word]) => word);
};

for (const page of pages) {
  for (const [row, line] of readFileSync(page, 'utf8').split('\n').entries()) {
    for (const [, name] of line.matchAll(/`([^`]+)`/g)) {
      const unknown = missing(name);
      if (!unknown.length) continue;
      console.log(`${page}:${row + 1}: \`${name}\`: the sources have no ${unknown.join(', ')}`);
      process.exitCode = 1;
    }
  }
}

const named = (...places) =>
  new Set(places.flatMap(([file, row]) => [...readFileSync(file, 'utf8').matchAll(row)].map(([, name]) => name)));
const known = named(['src/app/options.cpp', /"(--[\w-]+)"/g], ['src/app/script.cpp', /verb == "(\w+)"/g]);
for (const [where, told] of [
  ['README.md', named(['README.md', /^\| `(--[\w-]+|[a-z]+)/gm])],
  ['--help', named(['src/app/options.cpp', /^ {2}(--[\w-]+|[a-z]+) /gm])],
]) {
  const wrong = [...known].filter((name) => !told.has(name)).concat([...told].filter((name) => !known.has(name)));
  if (!wrong.length) continue;
  console.log(`${where} and the program differ in ${wrong.join(', ')}`);
  process.exitCode = 1;
}
