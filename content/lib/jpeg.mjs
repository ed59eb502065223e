// Writes opaque pictures as JPEG, which needs half the space of a PNG, and reads them. Cut-outs are such pictures whose
// transparency follows after the picture (src/engine/assets/photo.cpp reads it).
import {deflateSync} from 'node:zlib';

const SIDE = 8; // of the blocks that a picture is divided into
const SIZE = SIDE * SIDE;
const LONGEST_CODE = 16;

/** The order of a block's numbers in the file: along its diagonals, from coarse to fine waves. */
const ORDER = Array.from({length: SIZE}, (_, i) => ({i, x: i % SIDE, y: Math.floor(i / SIDE)}))
  .sort((a, b) => a.x + a.y - b.x - b.y || ((a.x + a.y) % 2 ? a.y - b.y : a.x - b.x))
  .map(({i}) => i);

/** How coarsely each wave is stored. Eyes hardly see errors in fine waves, and even less in those of colours. */
const steps = (finest, growth) =>
  Uint8Array.from({length: SIZE}, (_, i) => Math.round(finest + growth * ((i % SIDE) + Math.floor(i / SIDE))));
const STEPS = [steps(2, 1.2), steps(3, 2.4)];
export const COARSE_STEPS = [steps(4, 3), steps(6, 6)]; // for cut-outs and scenes behind them
/** Brightness, and the two channels of colour: which STEPS and codes they use. */
const CHANNELS = [0, 1, 1];

/** COSINES[k * SIDE + x]: wave k at place x. */
const COSINES = Float32Array.from({length: SIZE}, (_, i) => {
  const k = Math.floor(i / SIDE);
  return Math.cos(((2 * (i % SIDE) + 1) * k * Math.PI) / (2 * SIDE)) * (k ? 0.5 : Math.SQRT1_2 / 2);
});
const TRANSPOSED = COSINES.map((_, i) => COSINES[(i % SIDE) * SIDE + Math.floor(i / SIDE)]);
const rows = new Float32Array(SIZE);
/** Replaces the strength of each wave in a block by the block's values. */
function fromWaves(block) {
  for (let y = 0; y < SIZE; y += SIDE)
    for (let k = 0; k < SIDE; k++) {
      let sum = 0;
      for (let x = 0; x < SIDE; x++) sum += block[y + x] * TRANSPOSED[k * SIDE + x];
      rows[y + k] = sum;
    }
  for (let k = 0; k < SIDE; k++)
    for (let x = 0; x < SIDE; x++) {
      let sum = 0;
      for (let y = 0; y < SIDE; y++) sum += rows[y * SIDE + x] * TRANSPOSED[k * SIDE + y];
      block[k * SIDE + x] = sum;
    }
}

/**
 * Replaces eight values by the strength of each wave in them. Half of the waves are the same from both sides, and the
 * others change their sign there, so that four products are enough for each.
 */
function toWaves(block, start, step) {
  const [one, two, three] = [start + step, start + 2 * step, start + 3 * step];
  const end = start + 7 * step;
  const sum0 = block[start] + block[end];
  const sum1 = block[one] + block[end - step];
  const sum2 = block[two] + block[end - 2 * step];
  const sum3 = block[three] + block[end - 3 * step];
  const change0 = block[start] - block[end];
  const change1 = block[one] - block[end - step];
  const change2 = block[two] - block[end - 2 * step];
  const change3 = block[three] - block[end - 3 * step];
  for (let k = 0, at = start; k < SIZE; k += 2 * SIDE, at += 2 * step) {
    block[at] = sum0 * COSINES[k] + sum1 * COSINES[k + 1] + sum2 * COSINES[k + 2] + sum3 * COSINES[k + 3];
    const odd = k + SIDE;
    block[at + step] =
      change0 * COSINES[odd] + change1 * COSINES[odd + 1] + change2 * COSINES[odd + 2] + change3 * COSINES[odd + 3];
  }
}

const byte = (v) => (v <= 0 ? 0 : v >= 1 ? 255 : v * 255);
/** Reads a block's channels, each around 0. Beyond the picture, its last pixels are repeated. */
function readBlock({width, height, data}, left, top, [light, blue, red]) {
  for (let i = 0; i < SIZE; i++) {
    const x = Math.min(width - 1, left + (i % SIDE));
    const y = Math.min(height - 1, top + Math.floor(i / SIDE));
    const k = (y * width + x) * 4;
    const [r, b] = [byte(data[k]), byte(data[k + 2])];
    const brightness = 0.299 * r + 0.587 * byte(data[k + 1]) + 0.114 * b;
    light[i] = brightness - 128;
    blue[i] = (b - brightness) / 1.772;
    red[i] = (r - brightness) / 1.402;
  }
}

const END_OF_BLOCK = 0x00; // only zeros follow
const SIXTEEN_ZEROS = 0xf0;
const bitsOf = (value) => 32 - Math.clz32(Math.abs(value));

/**
 * The picture as symbols. The lower four bits of a symbol say how many bits follow it. There are four alphabets: first
 * and other numbers of a block, for brightness and for colours.
 */
class Symbols {
  #list = [];
  counts = Array.from({length: 4}, () => new Uint32Array(256));
  #add(alphabet, symbol, value = 0) {
    const bits = value < 0 ? value + (1 << (symbol & 15)) - 1 : value;
    this.counts[alphabet][symbol]++;
    this.#list.push((alphabet << 24) | (symbol << 16) | bits);
  }
  /** before: the first number of the channel's last block. */
  addBlock(block, kind, before) {
    const difference = block[0] - before;
    this.#add(kind, bitsOf(difference), difference);
    let zeros = 0;
    for (let i = 1; i < SIZE; i++) {
      const value = block[ORDER[i]];
      if (!value) {
        zeros++;
        continue;
      }
      for (; zeros > 15; zeros -= 16) this.#add(kind + 2, SIXTEEN_ZEROS);
      this.#add(kind + 2, zeros * 16 + bitsOf(value), value);
      zeros = 0;
    }
    if (zeros) this.#add(kind + 2, END_OF_BLOCK);
  }
  /** codes: one for each alphabet. */
  write(codes) {
    const out = Buffer.alloc(this.#list.length * 6 + 8);
    let at = 0;
    let waiting = 0;
    let count = 0;
    const put = (bits, length) => {
      waiting = (waiting << length) | bits; // at most 7 + 16 bits
      for (count += length; count >= 8; count -= 8) {
        out[at++] = waiting >> (count - 8);
        if (out[at - 1] === 0xff) at++; // a zero shows that it is no mark
      }
      waiting &= (1 << count) - 1;
    };
    for (const entry of this.#list) {
      const symbol = (entry >> 16) & 255;
      const {bits, lengths} = codes[entry >> 24];
      put(bits[symbol], lengths[symbol]);
      put(entry & 0xffff, symbol & 15);
    }
    put((1 << 7) - 1, 7); // fills the last byte
    return out.subarray(0, at);
  }
}

/** How long the code of each symbol is: the more frequent, the shorter (Huffman). */
function codeLengths(counts) {
  // The symbol 256 never occurs. It gets the code that has only ones, which isn't allowed.
  let trees = [{count: 0, symbols: [256]}];
  counts.forEach((count, symbol) => count && trees.push({count, symbols: [symbol]}));
  const lengths = new Uint8Array(257);
  while (trees.length > 1) {
    trees.sort((a, b) => b.count - a.count);
    const [a, b] = [trees.pop(), trees.pop()];
    const symbols = [...a.symbols, ...b.symbols];
    for (const symbol of symbols) lengths[symbol]++;
    trees.push({count: a.count + b.count, symbols});
  }
  const isTooLong = Math.max(...lengths) > LONGEST_CODE;
  return isTooLong ? codeLengths(counts.map((count) => Math.ceil(count / 2))) : lengths;
}
function codeOf(counts) {
  const lengths = codeLengths(counts);
  const symbols = [...lengths.keys()].filter((symbol) => lengths[symbol]);
  symbols.sort((a, b) => lengths[a] - lengths[b] || a - b);
  const bits = new Uint16Array(257);
  let next = 0;
  symbols.forEach((symbol, i) => {
    if (i) next = (next + 1) << (lengths[symbol] - lengths[symbols[i - 1]]);
    bits[symbol] = next;
  });
  const used = symbols.filter((symbol) => symbol < 256);
  const ofEachLength = Array.from({length: LONGEST_CODE}, (_, i) => used.filter((s) => lengths[s] === i + 1).length);
  return {bits, lengths, table: [...ofEachLength, ...used]};
}

const MARK = {picture: 0xc0, code: 0xc4, data: 0xda, steps: 0xdb, transparency: 0xe9};
const word = (n) => [n >> 8, n & 255];
const segment = (mark, bytes) => Buffer.from([0xff, mark, ...word(bytes.length + 2), ...bytes]);

/** picture: a Picture without transparent parts. steps: how coarsely it is stored. */
export function jpeg(picture, steps = STEPS) {
  const {width, height} = picture;
  const blocks = CHANNELS.map(() => new Float32Array(SIZE));
  const numbers = new Int16Array(SIZE);
  const before = [0, 0, 0];
  const symbols = new Symbols();
  for (let top = 0; top < height; top += SIDE)
    for (let left = 0; left < width; left += SIDE) {
      readBlock(picture, left, top, blocks);
      blocks.forEach((block, channel) => {
        const kind = CHANNELS[channel];
        for (let i = 0; i < SIZE; i += SIDE) toWaves(block, i, 1);
        for (let i = 0; i < SIDE; i++) toWaves(block, i, SIDE);
        const finest = steps[kind];
        for (let i = 0; i < SIZE; i++) numbers[i] = Math.round(block[i] / finest[i]);
        symbols.addBlock(numbers, kind, before[channel]);
        before[channel] = numbers[0];
      });
    }
  const codes = symbols.counts.map(codeOf);
  const channels = CHANNELS.map((kind, i) => [i + 1, kind]);
  return Buffer.concat([
    Buffer.from([0xff, 0xd8]),
    ...steps.map((table, i) => segment(MARK.steps, [i, ...ORDER.map((at) => table[at])])),
    segment(MARK.picture, [
      8,
      ...word(height),
      ...word(width),
      3,
      ...channels.flatMap(([id, kind]) => [id, 0x11, kind]),
    ]),
    ...codes.map(({table}, i) => segment(MARK.code, [(i >> 1) * 16 + (i & 1), ...table])),
    segment(MARK.data, [3, ...channels.flatMap(([id, kind]) => [id, kind * 0x11]), 0, SIZE - 1, 0]),
    symbols.write(codes),
    Buffer.from([0xff, 0xd9]),
  ]);
}

/** A picture with transparent parts. They get the mean colour of their block, which needs the least space. */
export function cutOut(picture) {
  const {width, height, data} = picture;
  const alpha = Buffer.alloc(width * height);
  const filled = {width, height, data: new Float32Array(data.length)};
  for (let top = 0; top < height; top += SIDE)
    for (let left = 0; left < width; left += SIDE) {
      const sum = [0, 0, 0, 0];
      const places = [];
      for (let y = top; y < Math.min(height, top + SIDE); y++)
        for (let x = left; x < Math.min(width, left + SIDE); x++) places.push(y * width + x);
      for (const i of places) for (let c = 0; c < 4; c++) sum[c] += data[i * 4 + c];
      for (const i of places) {
        const own = data[i * 4 + 3];
        alpha[i] = Math.round(Math.min(1, own) * 31) * (255 / 31);
        for (let c = 0; c < 3; c++)
          filled.data[i * 4 + c] = alpha[i] ? data[i * 4 + c] / own : sum[3] > 0.01 ? sum[c] / sum[3] : 0.5;
      }
    }
  const packed = deflateSync(alpha, {level: 9});
  const length = Buffer.alloc(4);
  length.writeUInt32BE(packed.length);
  return Buffer.concat([jpeg(filled, COARSE_STEPS), packed, length, Buffer.from([0xff, MARK.transparency])]);
}

/** The symbol of each code. A 1 before a code's bits shows how many they are. */
function symbolsIn(table) {
  const symbols = new Map();
  let code = 1;
  let next = LONGEST_CODE;
  for (const count of table.subarray(0, LONGEST_CODE)) {
    code *= 2;
    for (let i = 0; i < count; i++) symbols.set(code++, table[next++]);
  }
  return symbols;
}
function bitsFrom(file, start) {
  let at = start;
  let byte = 0;
  let left = 0;
  return () => {
    if (!left) {
      byte = file[at++];
      if (byte === 0xff) at++; // the zero after it
      left = 8;
    }
    return (byte >> --left) & 1;
  };
}

/** Reads a picture that jpeg() has written: {width, height, size: 3, pixels}. */
export function readJpeg(file) {
  const parts = {[MARK.steps]: [], [MARK.code]: []};
  let at = 2;
  for (; file[at + 1] !== MARK.data; at += 2 + file.readUInt16BE(at + 2)) {
    const [mark, bytes] = [file[at + 1], file.subarray(at + 4, at + 2 + file.readUInt16BE(at + 2))];
    if (mark === MARK.picture) parts[mark] = bytes;
    else parts[mark].push(bytes.subarray(1));
  }
  const [height, width] = [1, 3].map((place) => parts[MARK.picture].readUInt16BE(place));
  const codes = parts[MARK.code].map(symbolsIn);
  const nextBit = bitsFrom(file, at + 2 + file.readUInt16BE(at + 2));
  const nextSymbol = (alphabet) => {
    let code = 1;
    do code = code * 2 + nextBit();
    while (!codes[alphabet].has(code));
    return codes[alphabet].get(code);
  };
  const nextNumber = (length) => {
    let bits = 0;
    for (let i = 0; i < length; i++) bits = bits * 2 + nextBit();
    return bits >> (length - 1) ? bits : bits - (1 << length) + 1;
  };
  const before = [0, 0, 0];
  const blocks = CHANNELS.map(() => new Float32Array(SIZE));
  const readBlock = (block, channel) => {
    const kind = CHANNELS[channel];
    const steps = parts[MARK.steps][kind];
    before[channel] += nextNumber(nextSymbol(kind));
    block.fill(0);
    block[0] = before[channel] * steps[0];
    for (let i = 1; i < SIZE; i++) {
      const symbol = nextSymbol(kind + 2);
      if (symbol === END_OF_BLOCK) break;
      i += symbol >> 4;
      if (symbol !== SIXTEEN_ZEROS) block[ORDER[i]] = nextNumber(symbol & 15) * steps[i];
    }
    fromWaves(block);
  };
  const pixels = new Uint8ClampedArray(width * height * 3);
  for (let top = 0; top < height; top += SIDE)
    for (let left = 0; left < width; left += SIDE) {
      blocks.forEach(readBlock);
      for (let i = 0; i < SIZE; i++) {
        const [x, y] = [left + (i % SIDE), top + Math.floor(i / SIDE)];
        if (x >= width || y >= height) continue;
        const brightness = blocks[0][i] + 128;
        const [r, b] = [brightness + 1.402 * blocks[2][i], brightness + 1.772 * blocks[1][i]];
        pixels.set([r, (brightness - 0.299 * r - 0.114 * b) / 0.587, b], (y * width + x) * 3);
      }
    }
  return {width, height, size: 3, pixels};
}
