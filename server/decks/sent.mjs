// Decks and changes that clients send.
import {DEFAULT_SLEEVE} from '../api/classes.mjs';
import {Refused} from '../base/refused.mjs';
import {rotationOf} from '../base/rotations.mjs';

const MOST_CARDS = 50; // in an incomplete deck
const LONGEST_NAME = 24;

export const shortened = (name) => [...String(name)].slice(0, LONGEST_NAME).join('');
export const idsIn = (list) => (Array.isArray(list) ? list : []).map(Number).filter(Number.isSafeInteger);
/** 0: the leader that the player has chosen for the class. */
const leaderIn = ({leader_skin_id: id}) => {
  if (!(Number.isSafeInteger(Number(id)) && id >= 0)) throw new Refused();
  return Number(id);
};
/** Removes leaders and sleeves that the player doesn't own, because a copied deck may contain them. */
const dress = ({belongings: {leaders, sleeves}}, deck) => {
  if (!sleeves.includes(deck.sleeve_id)) deck.sleeve_id = DEFAULT_SLEEVE;
  if (!leaders.includes(deck.leader_skin_id)) deck.leader_skin_id = 0;
  deck.random_skins = deck.random_skins?.filter((id) => leaders.includes(id));
  return deck;
};
export const sentDeck = (player, sent) =>
  dress(player, {
    deck_no: Number(sent.deck_no),
    class_id: Number(sent.class_id),
    sub_class_id: Number(sent.sub_class_id ?? 0),
    sleeve_id: Number(sent.sleeve_id),
    leader_skin_id: leaderIn(sent),
    random_skins: sent.is_random_leader_skin ? idsIn(sent.leader_skin_id_list).slice(0, MOST_CARDS) : [],
    name: shortened(sent.deck_name),
    cards: idsIn(sent.card_id_array).slice(0, MOST_CARDS),
    ...(rotationOf(sent.rotation_id) && {rotation_id: String(sent.rotation_id)}),
  });
export const anyOf = (list = []) => list[Math.floor(Math.random() * list.length)];
/** A random leader changes each time when the player looks at their decks. */
export const drawLeader = (deck) => {
  deck.leader_skin_id = anyOf(deck.random_skins) ?? deck.leader_skin_id;
};
const CHANGES = {
  name: (deck, {deck_name: name}) => {
    deck.name = shortened(name);
  },
  sleeve: (deck, {sleeve_id: id}) => {
    deck.sleeve_id = Number(id);
  },
  leader_skin: (deck, sent) => {
    Object.assign(deck, {leader_skin_id: leaderIn(sent), random_skins: []});
  },
  random_leader_skin: (deck, {leader_skin_id_list: skins}) => {
    deck.random_skins = idsIn(skins).slice(0, MOST_CARDS);
    drawLeader(deck);
  },
};
/** Changes to a single deck, by the last word of the request. */
export const DECK_CHANGES = Object.fromEntries(
  Object.entries(CHANGES).map(([what, apply]) => [
    what,
    (player, deck, sent) => {
      apply(deck, sent);
      dress(player, deck);
    },
  ]),
);
/** Sorts by these numbers. Decks that aren't listed come last. */
export const sortDecks = (decks, numbers) => {
  const order = idsIn(numbers);
  const place = (deck) => (order.includes(deck.deck_no) ? order.indexOf(deck.deck_no) : order.length);
  return decks.sort((a, b) => place(a) - place(b));
};
