// What a player does with his cards: he protects some, makes others out of ether or breaks them up.
const MOST_COPIES = 3;
const REWARD = { ether: 1, item: 4, card: 5 };  // kinds of goods
export const ORB = 1000;
const REFUSED = { code: 2, data: {} };

export const orbsOf = (player) => player.orbs ?? 10;
/** Copies by card id. Who came before newcomers had to collect has begun with all cards. */
export const heldCards = (cards, player) => new Map([...(player.collects ? cards.starter : cards.collection), ...Object.entries(player.cards ?? {}).map(([id, number]) => [Number(id), number])]);

export function cardBook({ cards, players }) {
  // {"card id": "copies,copies held"}: all of it or nothing. When an answer is lost, the game asks again, or later, with the
  // copies that it still believes in. What is done already is not done twice: it only hears of it.
  const trade = (isMaking) => (player, { card_id_number_array: wanted }) => {
    const held = heldCards(cards(), player), changed = [];
    let ether = player.red_ether;
    for (const [key, value] of Object.entries(typeof wanted === 'string' ? JSON.parse(wanted) : wanted)) {
      const id = Number(key), [number, believed] = String(value).split(',').map(Number), [gained, spent] = cards().ether[id] ?? [0, 0];
      const left = believed + (isMaking ? number : -number), worth = isMaking ? -spent : gained;
      if (!Number.isInteger(number) || number < 1 || !worth || !(left >= 0) || (isMaking && left > MOST_COPIES)) return REFUSED;
      ether += worth * number;
      changed.push([id, left, believed]);
    }
    const isAll = (test) => changed.length > 0 && changed.every(test);
    if (isAll(([id, left]) => held.get(id) === left)) ether = player.red_ether;
    else if (ether < 0 || !isAll(([id, , believed]) => (held.get(id) ?? 0) === believed && (isMaking || !player.protected.includes(id)))) return REFUSED;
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
    'card/create_foil_card': (player, { base_card_id: base, base_card_number: believed, create_number: wanted }) => {
      const held = heldCards(cards(), player), id = Number(base), number = Number(wanted), left = Number(believed) - number;
      if (!Number.isInteger(number) || number < 1 || !(left >= 0) || !held.has(id + 1)) return REFUSED;
      if (held.get(id) !== left) {
        const shining = held.get(id + 1) + number;
        if (held.get(id) !== Number(believed) || shining > MOST_COPIES || orbsOf(player) < number) return REFUSED;
        player.orbs = orbsOf(player) - number;
        player.cards = { ...player.cards, [id]: left, [id + 1]: shining };
        players.save();
      }
      return {
        reward_list: [{ reward_type: REWARD.item, reward_id: ORB, reward_num: orbsOf(player) },
          ...[id, id + 1].map((one) => ({ reward_type: REWARD.card, reward_id: one, reward_num: heldCards(cards(), player).get(one) }))],
      };
    },
    'card/protect': (player, { card_id: id, is_protected: isProtected }) => {
      player.protected = player.protected.filter((one) => one !== Number(id));
      if (Number(isProtected)) player.protected.push(Number(id));
      players.save();
    },
  };
}
