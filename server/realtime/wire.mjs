// The format of messages on a line: enciphered JSON in MessagePack texts. The hand channel has lists that aren't
// enciphered.
import {encode} from '@msgpack/msgpack';

import {decipherNode, encipherNode} from '../base/cipher.mjs';
import {SafeDecoder} from '../base/decoder.mjs';

const MOST_CHARACTERS = 1 << 16; // of a message from a device
const DEEPEST = 50; // lists and objects within each other; no device needs ten
export const CODE = {success: 1, otherDevice: 30001};

/** Half an emoji. Neither other devices nor the referee could read a message that has it. */
const HALF = /\p{Surrogate}/u;
const refuseHalves = (key, value) => {
  if (HALF.test(key) || (typeof value === 'string' && HALF.test(value))) throw new Error('half a character');
  return value;
};

const decoder = new SafeDecoder();
const decode = (bytes) => decoder.decode(bytes);
/** Counts brackets first, because a message that is nested too deeply could be read, but never written again. */
function parse(text) {
  if (text.length > MOST_CHARACTERS) throw new Error('too long');
  let depth = 0;
  let isQuoted = false;
  for (let i = 0; i < text.length; i++) {
    const letter = text[i];
    if (letter === '"') isQuoted = !isQuoted;
    else if (isQuoted) i += letter === '\\';
    else if (letter === '[' || letter === '{') depth++;
    else if (letter === ']' || letter === '}') depth--;
    if (depth > DEEPEST) throw new Error('nested too deep');
  }
  return JSON.parse(text, refuseHalves);
}

export const read = (bytes) => parse(decipherNode(decode(bytes)));
export const write = (message) => Buffer.from(encode(encipherNode(JSON.stringify(message))));
export const readList = (bytes) => parse(String(decode(bytes)));
export const writeList = (list) => Buffer.from(encode(JSON.stringify(list)));

const LONGEST_ANSWER = 50000; // characters
/** Returns the first messages, as many as a device accepts in one answer. It asks for the others later. */
export function atOnce(messages) {
  let characters = 0;
  const tooLong = messages.findIndex((message) => (characters += JSON.stringify(message).length) > LONGEST_ANSWER);
  return tooLong < 0 ? messages : messages.slice(0, Math.max(1, tooLong));
}
