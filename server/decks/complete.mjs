// Completes decks that a player has begun.
import {MOST_COPIES} from '../base/cards.mjs';
import {FORMATS} from '../base/formats.mjs';
import {allowedIn, isAllowed} from '../base/rotations.mjs';

import {ROTATION} from './formats.mjs';
import {copiesFor, DECK_SIZE, LEAST} from './rules.mjs';
import {idsIn} from './sent.mjs';

const FIRST_PRIZE = 700000000; // cards with higher ids are versions of others with another picture

/** Which version of a card the player wants: premium cards and other pictures can be preferred. */
const versionsFor = ({byId, versions}, {is_foil_preferred: isFoil, is_prize_preferred: isPrize}) => {
  const withPremium = (id) => {
    const premium = byId.get(id)?.premium;
    return isFoil ? [premium, id] : [id, premium];
  };
  return (id) => {
    const prize = isPrize && versions.get(id)?.find((other) => other >= FIRST_PRIZE && byId.has(other));
    return [...(prize ? withPremium(prize) : []), ...withPremium(id)];
  };
};
/**
 * Completes a deck: the chosen cards first, then those of the class's sample deck, then neutral ones. It only uses
 * cards that the player has and the format allows. At official events, everybody has all normal cards. A deck with two
 * classes gets the required number of each.
 */
export const completeDeck = (server, player, sent) => {
  const {class_id: main, sub_class_id: sub, chosen_card_ids: chosen, rotation_id: rotation} = sent;
  const format = Number(sent.deck_format ?? ROTATION);
  const isEvent = Boolean(Number(sent.tournament_id));
  const cards = server.cards();
  const allowed = allowedIn(server, format, rotation);
  const copiesOf = isEvent ? (id) => (cards.byId.has(id) ? MOST_COPIES : 0) : copiesFor(server, player);
  const deck = [];
  const used = new Map();
  const isLeft = (id) => (used.get(id) ?? 0) < Math.min(MOST_COPIES, copiesOf(id));
  /** Adds at most `most` of these cards, each in the first version that is left. */
  const add = (list, most = DECK_SIZE, versionsOf = versionsFor(cards, isEvent ? {} : player.options)) => {
    const end = Math.min(DECK_SIZE, deck.length + most);
    for (const wanted of list) {
      if (deck.length >= end) return;
      const id = versionsOf(wanted).find(isLeft);
      if (id === undefined || (allowed && !isAllowed(cards, allowed, [...deck, id]))) continue;
      used.set(id, (used.get(id) ?? 0) + 1);
      deck.push(id);
    }
  };
  const allCopiesOf = (clan) =>
    cards.ordinary.filter((card) => card.clan === Number(clan)).flatMap(({id}) => Array(MOST_COPIES).fill(id));
  const sampleOf = (clan) => cards.decks.find(({class_id: id}) => id === Number(clan))?.cards ?? [];
  const countOf = (clan) => deck.filter((id) => cards.about.get(id)?.clan === Number(clan)).length;

  add(idsIn(chosen), DECK_SIZE, versionsFor(cards, {})); // the player may have turned their copies into premium ones
  if (sub) {
    for (const [clan, least] of [
      [main, LEAST.main],
      [sub, LEAST.sub],
    ]) {
      const ofClass = sampleOf(clan).filter((id) => cards.byId.get(id)?.clan === Number(clan));
      add([...ofClass, ...allCopiesOf(clan)], least - countOf(clan));
    }
  } else {
    add(sampleOf(main));
  }
  if (format === FORMATS.my_rotation) add(allCopiesOf(main));
  add(allCopiesOf(0));
  return deck;
};
