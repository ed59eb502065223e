// Pairs whoever comes to the same battle, and passes on what they play.
export default ({ lines }) => ({
  messages: {
    InitBattle(seat) {
      const [first, second] = lines.seats(seat.battleId);
      if (!second) return;
      first.opponent = second;
      second.opponent = first;
      for (const each of [first, second]) each.send({ uri: 'Matched', bid: seat.battleId });
    },
    PlayActions: (seat, { n }) => seat.opponent.send({ uri: 'PlayActions', n }),
  },
});
