// The contents of card packs. The draw and the page with the drop rates use the same table.
import {randomInt} from 'node:crypto';

const CARDS_IN_PACK = 8;
export const PREMIUM = 8; // percent of the cards that have a premium version become premium
/** Chances in percent: bronze, silver, gold, legendary. */
const RATES = {card: [66, 24, 8, 2], silver: [0, 90, 8, 2], legend: [0, 0, 0, 100], leader: [0, 0, 0, 100]};

/**
 * For each card of a pack: [[probability, cards]] by rarity. last: what the last card is guaranteed to be. pool: [{id,
 * rarity, premium}]; leaders: ids of cards that come with a leader.
 */
export function chances(pool, {last = 'silver', leaders = []} = {}) {
  return Array.from({length: CARDS_IN_PACK}, (_, place) => {
    const kind = place === CARDS_IN_PACK - 1 ? last : 'card';
    const possible = kind === 'leader' ? pool.filter(({id}) => leaders.includes(id)) : pool;
    const found = RATES[kind]
      .map((rate, r) => [rate, possible.filter(({rarity}) => rarity === r + 1)])
      .filter(([rate, cards]) => rate && cards.length);
    const all = found.reduce((sum, [rate]) => sum + rate, 0);
    return found.map(([rate, cards]) => [rate / all, cards]);
  });
}

/**
 * Draws one pack: [{card_id, rarity}]. shining: percentage of premium cards; isVaried: avoids duplicates while other
 * cards are left.
 */
export function draw(pool, {shining = PREMIUM, isVaried = false, ...pack} = {}) {
  const drawn = new Set();
  return chances(pool, pack).map((rarities) => {
    let at = randomInt(1e9) / 1e9;
    const [, cards] = rarities.find(([rate]) => (at -= rate) < 0) ?? rarities.at(-1);
    const others = isVaried ? cards.filter(({id}) => !drawn.has(id)) : cards;
    const from = others.length ? others : cards;
    const card = from[randomInt(from.length)];
    drawn.add(card.id);
    return {card_id: card.premium && randomInt(100) < shining ? card.premium : card.id, rarity: card.rarity};
  });
}
