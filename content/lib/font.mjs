// Text as shapes, for pictures with words. The font is the game's own bold one, in a collection of OpenType faces. Each
// glyph in it is a small program (a Type 2 charstring).
import {existsSync, readFileSync} from 'node:fs';

const FOLDERS = ['/usr/share/fonts/opentype/noto/', '/usr/share/fonts/noto-cjk/', '/usr/local/share/fonts/'];
const FILE = 'NotoSansCJK-Bold.ttc';

function readFont() {
  const folder = FOLDERS.find((place) => existsSync(place + FILE));
  if (!folder) throw new Error(`${FILE} is missing: tools/setup installs it`);
  return readFileSync(folder + FILE);
}

/** The positions of the first face's tables. */
function tablesOf(font) {
  const face = font.readUInt32BE(12);
  return Object.fromEntries(
    Array.from({length: font.readUInt16BE(face + 4)}, (_, i) => {
      const row = face + 12 + i * 16;
      return [font.toString('latin1', row, row + 4).trim(), font.readUInt32BE(row + 8)];
    }),
  );
}

/** The number of a character's glyph, from the table of 32-bit characters (format 12). */
function glyphOf(font, cmap, character) {
  const map = Array.from(
    {length: font.readUInt16BE(cmap + 2)},
    (_, i) => cmap + font.readUInt32BE(cmap + 8 + i * 8),
  ).find((at) => font.readUInt16BE(at) === 12);
  for (let i = 0, row = map + 16; i < font.readUInt32BE(map + 12); i++, row += 12) {
    const [first, last, glyph] = [0, 4, 8].map((at) => font.readUInt32BE(row + at));
    if (character >= first && character <= last) return glyph + character - first;
  }
  throw new Error(`no letter for ${String.fromCodePoint(character)}`);
}

/** A list of blocks of bytes: how many there are, each block, and where the list ends. */
function blocksAt(font, at) {
  const count = font.readUInt16BE(at);
  const size = count && font[at + 2];
  const data = at + 2 + (count + 1) * size;
  const start = (i) => data + font.readUIntBE(at + 3 + i * size, size);
  return {count, block: (i) => font.subarray(start(i), start(i + 1)), end: count ? start(count) : at + 2};
}

/** A number in a charstring or a dictionary, and where it ends. Both encode numbers alike. */
function numberAt(data, at) {
  const first = data[at];
  if (first === 28) return [data.readInt16BE(at + 1), at + 3];
  if (first < 247) return [first - 139, at + 1];
  if (first < 251) return [(first - 247) * 256 + data[at + 1] + 108, at + 2];
  return [(251 - first) * 256 - data[at + 1] - 108, at + 2];
}

/** The numbers of a dictionary, by operator. Operators of two bytes start at 1200. */
function dictionary(data) {
  const entries = {};
  for (let at = 0, numbers = []; at < data.length;) {
    const first = data[at];
    if (first === 29) {
      numbers.push(data.readInt32BE(at + 1));
      at += 5;
    } else if (first === 30) {
      // a decimal number, which isn't needed here
      while ((data[++at] & 15) !== 15) continue;
      numbers.push(NaN);
      at++;
    } else if (first === 28 || first > 31) {
      const [number, end] = numberAt(data, at);
      numbers.push(number);
      at = end;
    } else {
      entries[first === 12 ? 1200 + data[at + 1] : first] = numbers;
      at += first === 12 ? 2 : 1;
      numbers = [];
    }
  }
  return entries;
}

/** Draws from x, with y pointing down. Each point is relative to the one before. */
function penAt(x) {
  const path = [];
  let y = 0;
  const go = (dx, dy) => `${(x += dx)} ${-(y += dy)}`;
  return {
    path,
    move: (dx, dy) => path.push(`M${go(dx, dy)}`),
    line: (dx, dy) => path.push(`L${go(dx, dy)}`),
    curve: (a, b, c, d, e, f) => path.push(`C${go(a, b)} ${go(c, d)} ${go(e, f)}`),
  };
}

/** What the operators of charstrings draw with the numbers on the stack. */
function operatorsOf(stack, {move, line, curve}) {
  const take = (count) => stack.splice(0, count);
  const lines = (left) => {
    while (stack.length > left) line(...take(2));
  };
  const curves = (left) => {
    while (stack.length > left) curve(...take(6));
  };
  const steps = (isFlat) => stack.forEach((by, i) => (isFlat === (i % 2 === 0) ? line(by, 0) : line(0, by)));
  // Curves that begin and end in the same direction. Only the first one can begin at an angle.
  const swings = (isFlat) => {
    for (let [aslant = 0] = take(stack.length % 4); stack.length; aslant = 0) {
      const [a, b, c, d] = take(4);
      if (isFlat) curve(a, aslant, b, c, d, 0);
      else curve(aslant, a, b, c, 0, d);
    }
  };
  // Curves that begin in the direction in which the previous one ended. Only the last one can end at an angle.
  const bends = (isFlat) => {
    for (; stack.length; isFlat = !isFlat) {
      const [a, b, c, d] = take(4);
      const [aslant] = stack.length === 1 ? take(1) : [0];
      if (isFlat) curve(a, 0, b, c, aslant, d);
      else curve(0, a, b, c, d, aslant);
    }
  };
  return {
    4: () => move(0, stack.at(-1)),
    5: () => lines(0),
    6: () => steps(true),
    7: () => steps(false),
    8: () => curves(0),
    14: () => {}, // end of the glyph
    21: () => move(...stack.slice(-2)),
    22: () => move(stack.at(-1), 0),
    24: () => (curves(2), lines(0)),
    25: () => (lines(6), curves(0)),
    26: () => swings(false),
    27: () => swings(true),
    30: () => bends(false),
    31: () => bends(true),
  };
}

const [CALL_OWN, RETURN, CALL_SHARED] = [10, 11, 29];
const HINTS = [1, 3, 18, 23];
const MASKS = [19, 20]; // hints, and then a bit for each hint so far
/** The outline that a charstring draws from x. own, shared: its subroutines. */
function outline(program, {own, shared}, x) {
  const stack = [];
  const pen = penAt(x);
  const operators = operatorsOf(stack, pen);
  let hints = 0;
  const call = (parts) =>
    run(parts.block(stack.pop() + (parts.count < 1240 ? 107 : parts.count < 33900 ? 1131 : 32768)));
  const run = (code) => {
    for (let at = 0; at < code.length;) {
      const operator = code[at];
      if (operator === 255) {
        // a number with a fraction
        stack.push(code.readInt32BE(at + 1) / 65536);
        at += 5;
        continue;
      }
      if (operator === 28 || operator > 31) {
        const [number, end] = numberAt(code, at);
        stack.push(number);
        at = end;
        continue;
      }
      at++;
      if (operator === RETURN) return;
      if (operator === CALL_OWN || operator === CALL_SHARED) {
        call(operator === CALL_OWN ? own : shared);
        continue;
      }
      if (HINTS.includes(operator) || MASKS.includes(operator)) hints += stack.length >> 1;
      else operators[operator]();
      if (MASKS.includes(operator)) at += (hints + 7) >> 3;
      stack.length = 0;
    }
  };
  run(program);
  return pen.path.join('') + 'Z';
}

/** A line of text as a shape that begins at (0, 0), with 1000 units per em. Returns its path and width. */
export function lineOf(text) {
  const font = readFont();
  const {cmap, hhea, hmtx, CFF} = tablesOf(font);
  const names = blocksAt(font, CFF + font[CFF + 2]);
  const tops = blocksAt(font, names.end);
  const strings = blocksAt(font, tops.end);
  const top = dictionary(tops.block(0));
  const shared = blocksAt(font, strings.end);
  const glyphs = blocksAt(font, CFF + top[17][0]);
  const parts = blocksAt(font, CFF + top[1236][0]);
  const choice = CFF + top[1237][0];
  const partOf = (glyph) => {
    // the font has several parts with their own subroutines; ranges of glyphs belong to each
    let row = choice + 3;
    while (font.readUInt16BE(row + 3) <= glyph) row += 3;
    return dictionary(parts.block(font[row + 2]))[18];
  };
  const widths = font.readUInt16BE(hhea + 34);
  let width = 0;
  const path = Array.from(text, (letter) => {
    const glyph = glyphOf(font, cmap, letter.codePointAt(0));
    const [size, at] = partOf(glyph);
    const start = CFF + at;
    const {19: [offset] = []} = dictionary(font.subarray(start, start + size));
    const x = width;
    width += font.readUInt16BE(hmtx + Math.min(glyph, widths - 1) * 4);
    return outline(glyphs.block(glyph), {own: offset && blocksAt(font, start + offset), shared}, x);
  });
  return {path: path.join(''), width};
}
