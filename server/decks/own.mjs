// The decks of each player. Until a player changes them, they are the sample decks, named in the player's language.
import {sleeveOf} from '../api/classes.mjs';
import {releaseOf} from '../base/release.mjs';

import {formatNow, hasSamples, PREVIEW, ROTATION} from './formats.mjs';

const MOST_DECKS = 36; // of a format
const FOR_BEGINNERS = 2; // the class whose deck comes first, because its cards are simple
/**
 * Sample decks that are offered beside the player's own have this number plus their class. Decks that a story lends
 * have higher numbers, which also end with the class.
 */
export const SAMPLE = 90;

const isSimple = (deck) => deck.class_id === FOR_BEGINNERS;
// leader_skin_id 0: the deck shows the leader that the player has chosen for its class.
export const samplesOf = (cards) =>
  cards.decks
    .map((deck, i) => ({
      sample: i,
      class_id: deck.class_id,
      sleeve_id: sleeveOf(deck.class_id),
      leader_skin_id: 0,
      cards: deck.cards,
    }))
    .sort((a, b) => isSimple(b) - isSimple(a))
    .map((deck, i) => ({deck_no: i + 1, ...deck}));
/** One sample deck per class, for players without a deck of their own. */
export const defaultsOf = (cards, format) =>
  hasSamples(format) ? samplesOf(cards).map((deck) => ({...deck, deck_no: SAMPLE + deck.class_id})) : [];

/**
 * Before a card set is released, players can build decks with it, for a preview of the next rotation. These are stored
 * among the decks for Rotation, with the mark isPreview and higher numbers. So nothing happens to them when the set is
 * released: Rotation simply lists them, too.
 */
export const storedUnder = (format) => (Number(format) === PREVIEW ? ROTATION : Number(format));
export const decksOf = (server, player, format) => {
  const decks = player.decks[storedUnder(format)] ?? (hasSamples(format) ? samplesOf(server.cards()) : []);
  if (Number(format) === PREVIEW) return decks.filter(({isPreview}) => isPreview);
  return decks.some(({isPreview}) => isPreview) && releaseOf(server).isEarly
    ? decks.filter(({isPreview}) => !isPreview)
    : decks;
};
/** The stored list, for changes. Sample decks become decks of the player. */
export const storedDecks = (server, player, format) => {
  const key = storedUnder(format);
  return (player.decks[key] ??= decksOf(server, player, key));
};
/** Replaces a bot's decks for this format. They have the numbers from 1 on. */
export const giveDecks = ({decks: own}, format, decks) => {
  if (Number(format) !== PREVIEW) own[format] = decks;
  else own[ROTATION] = [...own[ROTATION].filter(({isPreview}) => !isPreview), ...decks.map(forPreview)];
};
/** Places without a deck. After a release, an open editor may use one that freeNumbers() no longer offers. */
export const unusedNumbers = (server, player, format) => {
  const [first, last] = Number(format) === PREVIEW ? [MOST_DECKS + 1, SAMPLE] : [1, MOST_DECKS];
  const decks = player.decks[storedUnder(format)] ?? decksOf(server, player, format);
  const used = new Set(decks.map((deck) => deck.deck_no));
  return Array.from({length: last - first + 1}, (_, i) => first + i).filter((number) => !used.has(number));
};
/** The numbers that the player can give to new decks. */
export const freeNumbers = (server, player, format) =>
  unusedNumbers(server, player, format).slice(0, Math.max(0, MOST_DECKS - decksOf(server, player, format).length));
/** Any deck that the player can select, even if it can't be played. */
export const listedDeck = (server, player, format, number) => {
  const stored = player.decks[storedUnder(format)] ?? decksOf(server, player, format);
  const wanted = currentNumber(format, number);
  return [...stored, ...defaultsOf(server.cards(), format)].find((deck) => deck.deck_no === wanted);
};
/** The format whose decks a player uses in a room: the preview, until the client has learnt about the release. */
export const formatFor = (server, player, format) =>
  decksOf(server, player, format).length ? format : formatNow(server, format);
/** Called when the client has learnt about the release. If it has just started, the decks get numbers like others. */
export const endPreview = (server, player, isStart) => {
  if (releaseOf(server).isEarly) return;
  for (const deck of player.decks[ROTATION] ?? []) {
    if (deck.isPreview) delete deck.isPreview;
    if (isStart && deck.deck_no > MOST_DECKS) deck.deck_no = unusedNumbers(server, player, ROTATION)[0] ?? deck.deck_no;
  }
};
/** A deck with a usual number, as it is stored for the preview. */
const forPreview = (deck) => ({...deck, isPreview: true, deck_no: deck.deck_no + MOST_DECKS});
/** Earlier versions stored the decks for the preview separately. */
export const adoptPreview = (server, player) => {
  const {[PREVIEW]: former} = player.decks;
  if (!former) return;
  const decks = storedDecks(server, player, ROTATION);
  decks.push(...former.map(forPreview));
  delete player.decks[PREVIEW];
};
/** Devices that were started before the server's update still count the decks for the preview from 1. */
export const currentNumber = (format, number) =>
  Number(format) === PREVIEW && number >= 1 && number <= MOST_DECKS ? Number(number) + MOST_DECKS : Number(number);
