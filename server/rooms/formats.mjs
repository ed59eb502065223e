// Formats that only rooms have, or that aren't always open, and the decks that bots use in rooms.
import {FORMATS} from '../base/formats.mjs';
import {crossoverOf} from '../base/release.mjs';
import {periodOf, rotationFor} from '../base/rotations.mjs';
import {HALL_OF_FAME, lentDecks, WINDFALL} from '../colosseum/decks.mjs';
import {completeDeck} from '../decks/complete.mjs';
import {samplesOf} from '../decks/own.mjs';
import {isPlayable} from '../decks/rules.mjs';

/** Does the server lend the decks for this format? */
export const isLent = (format) => format === HALL_OF_FAME || format === WINDFALL;

/**
 * The open ones, for home. Formats that always stay have no end. The game knows by itself when the next rotation begins.
 */
export function offeredFormats(server, player) {
  const {clock} = server;
  const always = {isOpen: true};
  const all = [
    [FORMATS.crossover, crossoverOf(server, player)],
    [FORMATS.my_rotation, periodOf(server)],
    [HALL_OF_FAME, always],
    [WINDFALL, always],
  ];
  const open = all.filter(([, {isOpen}]) => isOpen);
  return open.map(([format, {end}]) => ({deck_format: format, ...(end && {end_time: clock.text(end)})}));
}

/**
 * Sorts decks of two classes so that the first four have no class in common, as a series needs. A liked deck is among
 * them.
 */
const apart = (pairs, likes) =>
  [0, 1]
    .map((rest) => pairs.filter((_, i) => i % 2 === rest))
    .sort((a, b) => b.some(likes) - a.some(likes))
    .flat();
/**
 * A bot's decks: those of the sample, beginning with the bot's own class. If players choose their rotation, each deck
 * gets one that allows it. If decks have two classes, the second one is that of the sample's next deck.
 */
export function decksOfBot(server, bot, format) {
  const cards = server.cards();
  const samples = samplesOf(cards);
  if (isLent(format)) return lentDecks(cards, format);
  const pair = (deck, i) => {
    const classes = {class_id: deck.class_id, sub_class_id: samples[(i + 1) % samples.length].class_id};
    return {...deck, ...classes, cards: completeDeck(server, bot, {...classes, deck_format: format})};
  };
  const [ownClass] = Object.keys(bot.classes.leaders).map(Number); // not by its decks, which may be those of a former room
  const likes = (deck) => deck.class_id === ownClass;
  const decks =
    format === FORMATS.crossover
      ? apart(samples.map(pair), likes)
      : format === FORMATS.my_rotation
        ? samples.map((deck) => ({...deck, rotation_id: rotationFor(cards, deck.cards)}))
        : samples;
  return decks
    .filter((deck) => isPlayable(server, deck, format))
    .sort((a, b) => likes(b) - likes(a))
    .map((deck, i) => ({...deck, deck_no: i + 1}));
}
