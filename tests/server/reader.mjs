// Reads all messages that the server has sent to clients, and reports hidden cards that a client could see in them.
//     QUIVEL_SUBJECT=tests/server/reader.mjs node server/main.mjs …     then GET admin/reader
const OPEN = [20, 30, 40, 60, 90]; // places where all players see cards: in play, cemetery, banished, fused, united
const STAND_INS = [100011010, 100011020]; // ids that stand for hidden cards
const FIRST_CARD = 100000000;
const FIRST_TOKEN = 900000000;

/** Returns what `seat` was told but may not know. other: the opponent's seat. */
export function findLeaks(seat, other) {
  const deckOf = (of) => new Set(of.sent.find(([{uri}]) => uri === 'Matched')?.[0].selfDeck.map(({cardId}) => cardId));
  const own = deckOf(seat);
  const shown = new Set(STAND_INS);
  const leaks = [];
  for (const [{selfInfo, oppoInfo, selfDeck, idxChangeSeed, time, ...message}] of seat.sent) {
    for (const {cardId} of message.keyAction ?? []) shown.add(cardId); // a card that is played in another form
    for (const {idx, cardId, to, isSelf} of message.knownList ?? []) {
      if (OPEN.includes(to) || idx === message.playIdx) shown.add(cardId);
      else if (cardId && isSelf) leaks.push(`${message.uri}: card ${idx} is ${cardId}, and lies at ${to}`);
    }
    const text = JSON.stringify(message);
    for (const [number] of text.matchAll(/\b\d{9}\b/g)) {
      const id = Number(number);
      if (id >= FIRST_CARD && id < FIRST_TOKEN && !shown.has(id) && !own.has(id))
        leaks.push(`${message.uri} names ${id}`);
    }
    for (const word of [other.udid, 'uuid', 'orderList', 'battleCode'])
      if (word && text.includes(word)) leaks.push(`${message.uri} has ${word}`);
  }
  return leaks;
}

export default ({cards, lines}) => {
  const told = {players: 0, messages: 0, leaks: []};
  const remove = lines.remove.bind(lines);
  const read = (seat) => {
    if (!seat.opponent || seat.isRead) return;
    seat.isRead = true;
    told.players++;
    told.messages += seat.sent.length;
    told.leaks.push(...findLeaks(seat, seat.opponent));
  };
  lines.remove = (seat) => {
    read(seat);
    remove(seat);
  };
  return {
    admin: {
      'GET reader': () => {
        lines.seats().forEach(read);
        return told;
      },
      'POST new_cards': () => {
        // as after an update of the cards
        cards().hash += '+';
      },
    },
  };
};
