// Which decks can be played in a format, and whether the player has their cards.
import {copiesHeld} from '../api/cards.mjs';
import {CLASSES} from '../api/classes.mjs';
import {allowedIn, isAllowed} from '../base/rotations.mjs';

import {CROSSOVER} from './formats.mjs';
import {listedDeck} from './own.mjs';

export const DECK_SIZE = 40;
/** The cards that a deck with two classes needs of each. */
export const LEAST = {main: 24, sub: 9};

/** True if the deck has cards that its format doesn't allow, or too many copies of one. */
export const breaksRules = (server, {rotation_id: id, cards: list}, format) => {
  const allowed = allowedIn(server, Number(format), id);
  return !allowed || !isAllowed(server.cards(), allowed, list);
};
export const isComplete = (server, {class_id: main, sub_class_id: sub, cards: list}, format) => {
  const {about} = server.cards();
  const clans = Number(format) === CROSSOVER ? [Number(main), Number(sub)] : [Number(main)];
  const countOf = (clan) => list.filter((id) => about.get(id)?.clan === clan).length;
  const hasEnoughOfEach = clans.length === 1 || (countOf(clans[0]) >= LEAST.main && countOf(clans[1]) >= LEAST.sub);
  return (
    clans.every((clan) => CLASSES.includes(clan)) &&
    list.length === DECK_SIZE &&
    list.every((id) => [0, ...clans].includes(about.get(id)?.clan)) &&
    hasEnoughOfEach
  );
};
export const isPlayable = (server, deck, format) =>
  isComplete(server, deck, format) && !breaksRules(server, deck, format);
/** How many copies of a card the player can put into a deck: owned and lent ones. */
export const copiesFor = (server, player) => {
  const cards = server.cards();
  const mine = player.cards;
  return (id) => copiesHeld(cards, mine, id) + (mine.lent[id] ?? 0);
};
/** True if the deck needs more copies than the player has. Unchanged sample decks are lent completely. */
export const lacksAny = (server, player, {cards: list, sample}) => {
  const copies = copiesFor(server, player);
  const used = new Map();
  for (const id of list) used.set(id, (used.get(id) ?? 0) + 1);
  return sample === undefined && [...used].some(([id, number]) => number > copies(id));
};
/**
 * A deck that the player can use in a battle. Undefined if it doesn't exist, is incomplete, breaks the rules, or needs
 * cards that the player lacks.
 */
export const deckOf = (server, player, format, number) => {
  const deck = listedDeck(server, player, format, number);
  return deck && isPlayable(server, deck, format) && !lacksAny(server, player, deck) ? deck : undefined;
};
