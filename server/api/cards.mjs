// What a player does with his cards: he protects some, makes others out of ether or breaks them up.
const MOST_COPIES = 3;
const REWARD = { ether: 1, card: 5 };  // kinds of goods
const REFUSED = { code: 2, data: {} };

/** Copies by card id. */
export const heldCards = (cards, player) => new Map([...cards.collection, ...Object.entries(player.cards ?? {}).map(([id, number]) => [Number(id), number])]);

export function cardBook({ cards, players }) {
  // {"card id": "copies,copies held"}; all of it or nothing
  const trade = (isMaking) => (player, { card_id_number_array: wanted }) => {
    const held = heldCards(cards(), player), changed = [];
    let ether = player.red_ether;
    for (const [key, value] of Object.entries(typeof wanted === 'string' ? JSON.parse(wanted) : wanted)) {
      const id = Number(key), number = Number(String(value).split(',')[0]), [gained, spent] = cards().ether[id] ?? [0, 0];
      const left = (held.get(id) ?? 0) + (isMaking ? number : -number), worth = isMaking ? -spent : gained;
      if (!Number.isInteger(number) || number < 1 || !worth || left < 0 || (isMaking && left > MOST_COPIES)) return REFUSED;
      ether += worth * number;
      changed.push([id, left]);
    }
    if (ether < 0) return REFUSED;
    player.red_ether = ether;
    player.cards = { ...player.cards, ...Object.fromEntries(changed) };
    players.save();
    return {
      reward_list: [{ reward_type: REWARD.ether, reward_id: 0, reward_num: ether },
        ...changed.map(([id, number]) => ({ reward_type: REWARD.card, reward_id: id, reward_num: number }))],
    };
  };
  return {
    'card/create': trade(true),
    'card/destruct': trade(false),
    'card/protect': (player, { card_id: id, is_protected: isProtected }) => {
      player.protected = player.protected.filter((one) => one !== Number(id));
      if (Number(isProtected)) player.protected.push(Number(id));
      players.save();
    },
  };
}
