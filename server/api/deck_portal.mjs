// Codes and pictures of decks, for those who pass them on. Anybody may ask; nothing here is enciphered.
import { Decoder, encode } from '@msgpack/msgpack';
import { randomInt } from 'node:crypto';
import { inflateSync } from 'node:zlib';
import { readContainer } from '../../content/lib/container.mjs';
import { Picture, circle, rect } from '../../content/lib/draw.mjs';

const MOST_CARDS = 50, MOST_CODES = 10000;
const LETTERS = 'abcdefghjkmnpqrstuvwxyz23456789';
const BAD_CODE = 3;
const decoder = new Decoder();
const COLUMNS = 8, TILE = [104, 136], GAP = 6;

function deckOf(body) {
  const { clan, sub_clan: sub, deck_format: format, cardID: cards, rotation_id: rotation } = decoder.decode(body);
  const ids = (Array.isArray(cards) ? cards : []).map(Number).filter(Number.isSafeInteger).slice(0, MOST_CARDS);
  return { clan: Number(clan), ...(sub !== undefined && { sub_clan: Number(sub) }), deck_format: Number(format), cardID: ids, rotation_id: rotation ?? null };
}
const answer = (data, code = 1) => ({
  type: 'text/plain',
  body: Buffer.from(encode({ data_headers: { result_code: code, servertime: Math.floor(Date.now() / 1000) }, data })).toString('base64'),
});

/** content: the packed bundles, for the cards' pictures. */
export function deckPortal(content) {
  const codes = new Map();
  const keep = (deck) => {
    let code;
    do code = Array.from({ length: 5 }, () => LETTERS[randomInt(LETTERS.length)]).join(''); while (codes.has(code));
    codes.set(code, deck);
    if (codes.size > MOST_CODES) codes.delete(codes.keys().next().value);  // the oldest
    return code;
  };
  const picture = (id) => {
    const file = content.files.find(({ name }) => name === `card_${id}0.pakrel`);
    const texture = file && readContainer(content.read((file.small ?? file).hash)).find(({ path, kind }) => kind === 'texture' && path.endsWith(`/${id}0`));
    return texture && readPng(texture.data);
  };
  return [
    ['POST', /^api\/v1\/game_api\/deck_code$/, ({ body }) => answer({ deck_code: keep(deckOf(body)) })],
    ['POST', /^api\/v1\/game_api\/deck$/, ({ body }) => {
      const deck = codes.get(String(decoder.decode(body).deck_code).toLowerCase());
      return deck ? answer({ deck }) : answer({}, BAD_CODE);
    }],
    ['POST', /^api\/v1\/game_api\/deck_image$/, ({ body, url }) => {
      const { cardID: cards } = deckOf(body);
      const text = url.searchParams.get('lang') === 'jpn' ? 'このデッキで遊んでいます。' : 'This is the deck I play.';
      return { type: 'image/png', headers: { 'X-TWITTER-MESSAGE': Buffer.from(text).toString('base64') }, body: drawDeck(cards, picture) };
    }],
  ];
}

/** One tile for each card, with a dot for each copy. */
function drawDeck(cards, picture) {
  const counts = new Map();
  for (const id of cards) counts.set(id, (counts.get(id) ?? 0) + 1);
  const [width, height] = TILE, lines = Math.max(1, Math.ceil(counts.size / COLUMNS));
  const all = new Picture(GAP + COLUMNS * (width + GAP), GAP + lines * (height + GAP + 12));
  all.fill(rect(0, 0, all.width, all.height), '#15163a');
  [...counts].forEach(([id, count], i) => {
    const left = GAP + (i % COLUMNS) * (width + GAP), top = GAP + Math.floor(i / COLUMNS) * (height + GAP + 12);
    const art = picture(id) ?? picture(id - 1);  // premium cards have the pictures of the ordinary ones
    if (art) {
      for (let y = 0; y < height; y++)
        for (let x = 0; x < width; x++) {
          const from = (Math.floor((y * art.height) / height) * art.width + Math.floor((x * art.width) / width)) * 4;
          for (let c = 0; c < 3; c++) all.data[((top + y) * all.width + left + x) * 4 + c] = art.pixels[from + c] / 255;
        }
    } else {
      all.fill(rect(left, top, width, height, 6), '#3d62b8');
    }
    for (let n = 0; n < count; n++) all.fill(circle(left + 6 + n * 14, top + height + 8, 5), '#ffe3a0');
  });
  return all.png();
}

/** Pictures as the content's drawings are written: four bytes a pixel, each the difference from the pixel before. */
function readPng(file) {
  const data = [];
  for (let at = 8; at < file.length; at += file.readUInt32BE(at) + 12)
    if (file.toString('latin1', at + 4, at + 8) === 'IDAT') data.push(file.subarray(at + 8, at + 8 + file.readUInt32BE(at)));
  const width = file.readUInt32BE(16), height = file.readUInt32BE(20), line = width * 4;
  const raw = inflateSync(Buffer.concat(data)), pixels = Buffer.alloc(line * height);
  for (let y = 0; y < height; y++)
    for (let x = 0; x < line; x++) pixels[y * line + x] = raw[y * (line + 1) + 1 + x] + (x >= 4 ? pixels[y * line + x - 4] : 0);
  return { width, height, pixels };
}
