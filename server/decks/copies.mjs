// What happens to a player's decks when the player gets or loses copies of a card.
import {PREVIEW, ROTATION, UNLIMITED} from './formats.mjs';
import {decksOf, storedDecks} from './own.mjs';
import {breaksRules, copiesFor} from './rules.mjs';

/**
 * All cards in the player's decks, and their other versions. Players may break up thousands of cards at once, and only
 * for these does replaceMissing() do anything.
 */
export const versionsInDecks = (server, player) => {
  const {about, decks: samples, versions} = server.cards();
  const used = new Set([...samples, ...Object.values(player.decks).flat()].flatMap(({cards}) => cards));
  return new Set([...used].flatMap((id) => versions.get(about.get(id)?.base) ?? []));
};
const isInAnyDeck = (server, player, id) => {
  const {decks: samples} = server.cards();
  return (
    samples.some(({cards}) => cards.includes(id)) ||
    Object.values(player.decks).some((decks) => decks.some(({cards}) => cards.includes(id)))
  );
};
/**
 * If a player's decks use more copies of a card than the player has, other versions replace it as far as the player has
 * them, its premium or normal version first. This includes sample decks. Premium copies that are still missing become
 * normal ones, because players can create those.
 */
export const replaceMissing = (server, player, id) => {
  if (!isInAnyDeck(server, player, id)) return;
  const {about, byId, byPremium, versions} = server.cards();
  const copies = copiesFor(server, player);
  const {id: plain, premium} = byId.get(id) ?? byPremium.get(id) ?? {};
  const isTwin = (version) => version === plain || version === premium;
  const others = versions
    .get(about.get(id).base)
    .filter((version) => version !== id)
    .sort((a, b) => isTwin(b) - isTwin(a));
  const usedIn = (deck, card) => deck.cards.filter((other) => other === card).length;
  for (const format of [ROTATION, UNLIMITED])
    if (decksOf(server, player, format).some((deck) => usedIn(deck, id) > copies(id)))
      storedDecks(server, player, format);
  for (const [format, decks] of Object.entries(player.decks))
    for (const deck of decks) {
      const replace = (count, other) => {
        deck.cards = deck.cards.map((card) => (card === id && count-- > 0 ? other : card));
      };
      for (const other of others) {
        const count = Math.min(usedIn(deck, id) - copies(id), copies(other) - usedIn(deck, other));
        const isFitting = () =>
          isTwin(other) || !breaksRules(server, {...deck, cards: [other]}, deck.isPreview ? PREVIEW : format);
        if (count > 0 && isFitting()) replace(count, other);
      }
      if (id === premium) replace(usedIn(deck, id) - copies(id), plain);
    }
};
/** The player has more copies of a card, so they can replace other versions that the decks lack. */
export const useNewCopies = (server, player, id) => {
  const {about, versions} = server.cards();
  for (const other of versions.get(about.get(id)?.base) ?? []) if (other !== id) replaceMissing(server, player, other);
};
