// What a player does with his cards: he protects some, makes others out of ether or breaks them up.
const MOST_COPIES = 3;
const REWARD = { ether: 1, item: 4, card: 5 };  // kinds of goods
export const ORB = 1000;
const REFUSED = { code: 2, data: {} };

export const orbsOf = (player) => player.orbs ?? 10;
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
    // Ordinary copies become premium ones, whose ids are the next ones.
    'card/create_foil_card': (player, { base_card_id: base, create_number: wanted }) => {
      const held = heldCards(cards(), player), id = Number(base), number = Number(wanted), premium = held.get(id + 1);
      const copies = (held.get(id) ?? 0) - number, shining = premium + number;
      if (!Number.isInteger(number) || number < 1 || premium === undefined || copies < 0 || shining > MOST_COPIES || orbsOf(player) < number) return REFUSED;
      player.orbs = orbsOf(player) - number;
      player.cards = { ...player.cards, [id]: copies, [id + 1]: shining };
      players.save();
      return {
        reward_list: [{ reward_type: REWARD.item, reward_id: ORB, reward_num: player.orbs }, { reward_type: REWARD.card, reward_id: id, reward_num: copies },
          { reward_type: REWARD.card, reward_id: id + 1, reward_num: shining }],
      };
    },
    'card/protect': (player, { card_id: id, is_protected: isProtected }) => {
      player.protected = player.protected.filter((one) => one !== Number(id));
      if (Number(isProtected)) player.protected.push(Number(id));
      players.save();
    },
  };
}
