// The formats in which rooms are played beside rotation and unlimited, and with which decks.
import {completeDeck, FORMATS, isPlayable, samplesOf} from '../api/decks.mjs';
import {crossoverOf} from '../base/release.mjs';
import {periodOf, rotationFor} from '../base/rotations.mjs';
import {HALL_OF_FAME, lentDecks, WINDFALL} from '../colosseum/decks.mjs';

/** Everybody gets the same decks there. */
export const isLent = (format) => format === HALL_OF_FAME || format === WINDFALL;

/**
 * As home tells them; what always stays has no end. Only those whose decks can be had: rotation's successor the game
 * knows by itself.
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

/** The first four have no class in common: a series asks for such decks. One that he likes is among them. */
const apart = (pairs, likes) =>
  [0, 1]
    .map((rest) => pairs.filter((_, i) => i % 2 === rest))
    .sort((a, b) => b.some(likes) - a.some(likes))
    .flat();
/**
 * What somebody without a device plays with: the sample's decks, first the one of his own class. Where players choose
 * their rotation, each for one that takes it; where two classes meet, each with the next one.
 */
export function decksOfPeople(server, person, format) {
  const cards = server.cards();
  const samples = samplesOf(cards);
  if (isLent(format)) return lentDecks(cards, format);
  const pair = (deck, i) => {
    const classes = {class_id: deck.class_id, sub_class_id: samples[(i + 1) % samples.length].class_id};
    return {...deck, ...classes, cards: completeDeck(server, person, {...classes, deck_format: format})};
  };
  const [own] = Object.keys(person.classes.leaders).map(Number); // his decks may be those of a former room
  const likes = (deck) => deck.class_id === own;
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
