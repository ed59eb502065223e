// What is in a card pack. The same table serves the draw and the page that tells players the rates.
import { randomInt } from 'node:crypto';

export const CARDS_IN_PACK = 8;
/** Of a hundred cards, so many are bronze, silver, gold and legends; the last card of a pack is never bronze. */
export const RATES = { card: [66, 24, 8, 2], last: [0, 90, 8, 2] };
export const PREMIUM = 8;  // of a hundred cards that have a shining twin

/** pool: [{id, rarity, premium}], each card with its rarity from 1 to 4 and the id of its shining twin. */
export function draw(pool, random = randomInt) {
  const byRarity = [1, 2, 3, 4].map((rarity) => pool.filter((card) => card.rarity === rarity));
  return Array.from({ length: CARDS_IN_PACK }, (_, i) => {
    const rates = RATES[i === CARDS_IN_PACK - 1 ? 'last' : 'card'].map((rate, r) => (byRarity[r].length ? rate : 0));
    let at = random(rates.reduce((a, b) => a + b));
    const cards = byRarity[rates.findIndex((rate) => (at -= rate) < 0)], card = cards[random(cards.length)];
    return { card_id: card.premium && random(100) < PREMIUM ? card.premium : card.id, rarity: card.rarity };
  });
}
