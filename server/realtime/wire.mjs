// What travels on a line: enciphered JSON in packed texts, and the lists of the hand channel.
import {encode} from '@msgpack/msgpack';

import {decipherNode, encipherNode} from '../base/cipher.mjs';
import {SafeDecoder} from '../base/decoder.mjs';

const DEEPEST = 50; // lists and objects within each other; no device needs ten
export const CODE = {success: 1, otherDevice: 30001};

/** Half an emoji: neither another device nor a referee could read what has it, nor anything that is told with it. */
const HALF = /\p{Surrogate}/u;
const whole = (key, value) => {
  if (HALF.test(key) || (typeof value === 'string' && HALF.test(value))) throw new Error('half a letter');
  return value;
};

const decoder = new SafeDecoder();
const decode = (bytes) => decoder.decode(bytes);
/** What is nested too deep for the stack could be read, but never written again. So its brackets are counted first. */
function parse(text) {
  if (text.length > 1 << 16) throw new Error('too long');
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
  return JSON.parse(text, whole);
}

export const read = (bytes) => parse(decipherNode(decode(bytes)));
export const write = (message) => Buffer.from(encode(encipherNode(JSON.stringify(message))));
export const readList = (bytes) => parse(String(decode(bytes)));
export const writeList = (list) => Buffer.from(encode(JSON.stringify(list)));

const LONGEST = 50000; // letters of many messages at once
/** As many of them as a device takes in one answer. It asks for the rest later. */
export function atOnce(messages) {
  let letters = 0;
  const tooLong = messages.findIndex((message) => (letters += JSON.stringify(message).length) > LONGEST);
  return tooLong < 0 ? messages : messages.slice(0, Math.max(1, tooLong));
}
